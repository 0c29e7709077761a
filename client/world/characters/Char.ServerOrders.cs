namespace Quorvane.World;

// What the server orders a character to do or to suffer.
public partial class Char
{
    public bool showLink;
    public Char? linkChar;
    public Monster? linkMonster;
    /// <summary>Whose skill holds the character in place.</summary>
    public Char? heldBy;
    /// <summary>The skill, 0 for none.</summary>
    public int isPetrified => heldBy != null ? HoldMessages.Held : 0;
    public bool headEffectOn;
    public bool burstPending;
    public bool isStunned;
    public bool isTrapped;
    public bool isFrozenByServer;
    public bool isOccupied;
    public bool showBomb;

    /// <summary>A teleport is pending.</summary>
    public bool offScreenFlag;
    public int teleportWait;
    public short teleportX, teleportY;
    public sbyte teleportKind;
    /// <summary>A jump in progress: ticks, x, y.</summary>
    public short[]? hideFlags;

    /// <summary>Where the errand's goal is on this map; 0 for nowhere.</summary>
    public short arrowTargetX, arrowTargetY;

    public void forgetArrow() => arrowTargetX = arrowTargetY = 0;

    // --- places ---

    /// <summary>The server doesn't accept the position: back to this point.</summary>
    public void returnTo(int x, int y)
    {
        WaitBox.hide();
        currentMovePoint = null;
        inputLocked = moveBlocked = false;
        if (y == cy || isDying())
        {
            putAt(x, y);
            waitingMapChange = false;
            return;
        }
        targetX = x;
        targetY = y;
        statusMe = StateReturn;
        animTicks = 0;
        xSent = x;
        ySent = y;
    }

    /// <summary>By a cloud, a ship or a hand: nobody sees the character, and the player can't move it.</summary>
    public bool isTakenAway => hiddenByEffect || isTravelling || cameraOnly;

    public void comeBack()
    {
        hiddenByEffect = isTravelling = false;
        releaseFromCarry();
    }

    /// <summary>No next map comes: the character goes on here, beside the exit, or on the ground under whatever was to take it away.</summary>
    public void stayOnMap()
    {
        const int BesideExit = 60;
        comeBack();
        int x = !leadsOut(cx, cy) ? cx : cx < TileMap.pixelWidth / 2 ? cx + BesideExit : cx - BesideExit;
        returnTo(x, TileMap.surfaceNear(x, cy) ?? cy);
    }

    public void revive()
    {
        setHp(hpMax);
        mp = mpMax;
        animTicks = targetX = targetY = 0;
        statusMe = StateStand;
        dieOnNextHit = false;
        // an effect may have held the death back, others the dead
        setPendingDeathPoint(0, 0);
        endHolds();
        releaseFromCarry();
        EffectInstance.create(109, this, 2);
        if (!isMe)
            return;
        // what the dead asked for in vain, and what they could choose
        lockMove = false;
        forgetNextMap();
        GameScreen.getInstance().center = null;
        GameCanvas.menu.drop();
        GameScreen.ownCharAlive = true;
    }

    public void setPendingDeathPoint(int x, int y)
    {
        pendingDeathX = (short)x;
        pendingDeathY = (short)y;
    }

    public void setTrail(int x, int y, int ticks)
    {
        trailX = x;
        trailY = y;
        trailTicks = ticks;
    }

    public void startTeleport(int x, int y, int kind)
    {
        offScreenFlag = true;
        teleportX = (short)x;
        teleportY = (short)y;
        teleportKind = (sbyte)kind;
        teleportWait = 0;
        if (isMe)
            GameCanvas.panel.giveWay();
    }

    void finishTeleport()
    {
        offScreenFlag = false;
        putAt(teleportX, teleportY);
        if (teleportKind == 1)
        {
            if (isMe)
            {
                xSent = cx;
                ySent = cy;
            }
            currentMovePoint = null;
            moveBlocked = false;
        }
        EffectInstance.create(teleportKind == 1 ? 173 : 60, cx, cy, 1);
        if (isDying())
            return;
        targetX = targetY = animTicks = 0;
        statusMe = groundAt(cx, cy) ? StateStand : StateFall;
    }

    /// <summary>Vanishes, and ten steps later strikes at another point.</summary>
    void updateJumpRecord()
    {
        if (hideFlags is not { Length: >= 3 } jump)
            return;
        if (jump[0] == 0)
            EffectInstance.create(60, this, 1);
        if (jump[0] < 10)
        {
            jump[0]++;
            return;
        }
        putAt(jump[1], jump[2]);
        hideFlags = null;
        EffectInstance.create(60, this, 1);
        if (!isMe || isDying())
            return;
        bool grounded = groundAt(cx, cy);
        if (grounded)
            sendMove();
        else
            statusMe = StateFall;
        if (animationAt(38) is { } strike)
            setSkillPaint(strike, grounded ? 0 : 1);
    }

    // --- links and holds ---

    public void linkToChar(Char other)
    {
        dir = cx < other.cx ? 1 : -1;
        linkChar = other;
        showLink = true;
    }

    public void linkToMonster(Monster mob)
    {
        dir = cx < mob.x ? 1 : -1;
        linkMonster = mob;
        showLink = true;
    }

    void holdLink()
    {
        bool isEmpty = linkChar is { } held && (held.isPetrified == 0 || held.isDying() || !held.isOnMap())
            || linkMonster is { } monster && (monster.holdEffectId == 0 || monster.isGone());
        if (isEmpty)
            clearLink();
        if (isMe && currentMovePoint != null)
        {
            clearLink();
            mobFocus = null;
            charFocus = null;
        }
        frame = groundAt(cx, cy) ? 16 : 31;
    }

    public void clearLink()
    {
        if (showLink)
            showLink = false;
        else
            heldBy = null;
        linkChar = null;
        linkMonster = null;
    }

    public void endLinks()
    {
        heldBy = null;
        showLink = false;
        linkChar = null;
        linkMonster = null;
        endHeadEffect();
        endStun();
        endTrap();
    }

    /// <summary>Nothing keeps the character from moving any more, whoever began it.</summary>
    public void endHolds()
    {
        endLinks();
        isFrozenByServer = blinkNow = noBlink = moveBlocked = hideArrow = drawAtFixed = false;
        stopChargedSkill();
    }

    public void endHeadEffect()
    {
        headEffectOn = false;
        charEffect = null;
    }

    public void endBurst() => burstPending = false;
    public void endStun() => isStunned = false;
    public void endTrap() => isTrapped = false;

    void updateStatusEffects()
    {
        if (isTrapped && everyTick(10))
            AnimEffectLayers.add(new AnimEffect(41, cx, cy, 3, 1, 1));
        if (burstPending)
        {
            burstPending = false;
            AnimEffectLayers.add(new AnimEffect(39, cx, cy, 3, 3, 1));
        }
        if (isStunned && everyTick(5))
            EffectInstance.create(113, this, 1);
        if (headEffectOn && everyTick(5))
            charEffect = new AnimEffect(33, cx, headTopY + 73, 3, 3, 1);
        if (charEffect != null)
        {
            charEffect.update();
            charEffect.x = cx;
            charEffect.y = headTopY + 73;
        }
        if (isFused && everyTick(25))
            EffectInstance.create(114, this, 1);
    }
}
