namespace Quorvane.World;

// Flights that nobody steers: to where the dead lie, back to where the server wants the character, up out of the map.
public partial class Char
{
    /// <summary>Where the server let the character die; 0, 0 when it didn't, or when the flight there has begun.</summary>
    public short pendingDeathX, pendingDeathY;
    public bool isLeavingUp;

    /// <summary>To a place that the server has named: past every exit, and as near to the map's end as it may be.</summary>
    bool isFlown => statusMe is StateDying or StateReturn;

    public bool isKilled => pendingDeathX != 0 || pendingDeathY != 0;

    /// <summary>Knocked off its feet: the character flies in a bow to the point where it will lie.</summary>
    public void startDeathFlight(short x, short y)
    {
        targetX = x;
        targetY = y;
        animTicks = 0;
        hp = 0;
        opponentIdA = opponentIdB = NoOpponent;
        statusMe = StateDying;
        typePk = 0;
        noBlink = blinkNow = dieOnNextHit = false;
        if (!isMe)
            return;
        lockMove = true;
        releaseFromCarry();
        forgetNextMap(); // the dead aren't let through, and nobody says so
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
        {
            if (GameScreen.charsOnMap.elementAt(i) is { } other)
                other.opponentIdB = NoOpponent;
        }
        GameCanvas.panel.selectedItem = null;
        GameCanvas.panel2?.selectedItem = null;
        if (mySkill?.template.id != 14)
            stopChargedSkill();
    }

    /// <summary>Rises for seven steps, then closes a quarter of the way in each; true on arrival.</summary>
    bool flyToTarget()
    {
        cx += (targetX - cx) / 4;
        int step = animTicks++;
        frame = 23;
        if (step < 7)
        {
            cy += step - 9;
            return false;
        }
        cy += (targetY - cy) / 4;
        if (Math.Abs(targetX - cx) > 3 || Math.Abs(targetY - cy) > 9)
            return false;
        putAt(targetX, targetY);
        return true;
    }

    void dyingFlight()
    {
        blinkNow = false;
        endRecovery();
        if (!flyToTarget())
            return;
        statusMe = StateDead;
        if (isMe)
        {
            GameScreen.getInstance().resetFocus();
            sendMove();
        }
    }

    void returnFlight()
    {
        WaitBox.hide();
        GameCanvas.clearKeys();
        GameCanvas.clearAllPointerEvent();
        currentMovePoint = null;
        if (!flyToTarget())
            return;
        targetY = 0;
        statusMe = StateStand;
        waitingMapChange = false;
        // steps that crossed the order on their way have told the server of another place
        xSent = ySent = -1;
        sendMove();
    }

    void leaveUpward()
    {
        statusMe = StateJump;
        vy = -8;
        if (isMe)
            inputLocked = true;
        // a low map ends before that height
        if (cy > Math.Max(TileMap.pixelHeight - 240, isMe ? highestFlight() : 0))
            return;
        isLeavingUp = false;
        if (isMe)
        {
            statusMe = StateFall;
            inputLocked = false;
        }
        else
        {
            statusMe = StateStand;
            vy = 0;
        }
    }
}
