/*
 * Moves a character by one step: stepState picks a handler by statusMe, and a state without a case
 * does nothing there. A handler shifts cx and cy by vx and vy, sets frame and may write statusMe,
 * which takes effect at the next step. The own character (isMe) ends its runs, leaps and falls by
 * itself and reports its place, while another one heads for currentMovePoint and goes back to
 * StateFollow when it arrives or is stopped. The states share animTicks and targetY as counters,
 * so a new state has to start from values that suit it.
 */
namespace Quorvane.World;

// One step of the movement state. Speeds are pixels a step, and shifts round toward minus infinity.
public partial class Char
{
    const int MaxFallSpeed = 8;

    public int hoverTicks;
    public int autoJumpStep;

    protected virtual void stepState()
    {
        switch (statusMe)
        {
            case StateStand: stand(); break;
            case StateRun: run(); break;
            case StateJump: jump(); break;
            case StateFall: fall(); break;
            case StateDying: dyingFlight(); break;
            case StateFollow: follow(); break;
            case StateAutoJump: autoJump(); break;
            case StateFly: fly(); break;
            case StateFloat: hang(); break;
            case StateDead: breathe(); break;
            case StateReturn: returnFlight(); break;
        }
    }

    static int snap(int v) => TileMap.snapToTile(v);

    /// <summary>Where the body goes: by its speed, else where it looks.</summary>
    int heading() => vx > 0 ? 1 : vx < 0 ? -1 : dir;

    /// <summary>The frame of a character at rest.</summary>
    protected void breathe()
    {
        // animTicks runs from 0 to 30. Frame 1 shows for ticks 5 to 14 and 20 to 29, frame 0 for
        // the rest.
        if (++animTicks >= 31)
            animTicks = 0;
        frame = animTicks % 15 > 4 ? 1 : 0;
    }

    void waitForOrders()
    {
        // Zeroing targetY also restarts the count by which follow() later gives up the move point.
        vx = vy = animTicks = targetX = targetY = 0;
        statusMe = StateFollow;
    }

    void startFall(int vy)
    {
        // The parameter hides the field vy, hence "this.vy" below.
        statusMe = StateFall;
        this.vy = vy;
        animTicks = targetX = 0;
    }

    // --- on the ground ---

    void stand()
    {
        if (gliding)
            return;
        breathe();
        vx = vy = 0;
        markGrass();
        if (isMe)
        {
            // The last 4 pixels of the map carry a character without ground. fall() stops at the
            // same bound, so without this test the body would switch between standing and falling
            // there.
            if (!groundAt(cx, cy) && cy + 4 < TileMap.pixelHeight)
                startFall(0);
            if (TileMap.mapId == 50)
                leadEscort();
        }
        else if (++targetY > 50)
        {
            targetY = 0;
            currentMovePoint = null;
        }
        updateIdleEffects();
    }

    void run()
    {
        if (!isOutOfScreenX())
            SoundAndOptions.gI().playRunStep(runSoundVolume());
        endRecovery();
        idleTicks = 0;
        blinkNow = false;
        showRun();

        int oldX = cx;
        bool slow = (TileMap.flagsAtPixel(cx, cy - 1) & TileMap.WATER_SURFACE) != 0;
        // The halved speed is lower to the right than to the left: 5 gives 2, but -5 gives -3.
        int step = slow ? vx >> 1 : vx;
        // Decided before the move, so that the last step ends exactly on the point instead of
        // passing it.
        bool arrives = !isMe && currentMovePoint is { } goal && Math.Abs(goal.x - cx) <= Math.Abs(step);
        cx = arrives ? currentMovePoint!.x : cx + step;
        if (wallAhead(heading(), cy - wallProbeHeight))
        {
            if (isMe)
                standAtWall();
            else
                waitForOrders();
        }
        // After standAtWall() vx is 0, so slowDown() ends the run in this same step. The ground
        // test comes later because a missing floor must win over StateStand.
        if (isMe)
            slowDown();
        if (!groundAt(cx, cy))
            leaveLedge();
        // A body that is farther from its point after the step than before it runs the wrong way
        // or was carried past, and stops as well.
        if (arrives || (!isMe && currentMovePoint is { } p && Math.Abs(p.x - cx) > Math.Abs(p.x - oldX)))
            waitForOrders();
        DustPuff.start(dir, cx - 8 * dir, cy);
        markGrass();
        addGroundEffect(2);
    }

    void showRun()
    {
        // Ticks 0 to 9 give frames 2 to 6, two steps for each.
        if (++animTicks >= 10)
        {
            animTicks = 0;
            speedBonus = 0;
        }
        frame = animTicks / 2 + 2;
    }

    /// <summary>A run ends by itself unless the player keeps it up.</summary>
    void slowDown()
    {
        // One pixel of speed is lost a step: from vx 3 the body goes 3, 2 and 1 pixels outside
        // water, then stands.
        vx -= Math.Sign(vx);
        if (vx != 0)
            return;
        if (cx != xSent)
            sendMove();
        statusMe = StateStand;
        speedBonus = 0;
    }

    void standAtWall()
    {
        // The front edge of the body is set flush with the wall. On the left, the 1 keeps an edge
        // that already touches the wall in the wall's tile: with 24 pixel tiles and an edge at 48,
        // 47 snaps to 24, and 24 more gives 48 again.
        cx = heading() == 1
            ? snap(cx + bodyHalfWidth) - bodyHalfWidth
            : snap(cx - bodyHalfWidth - 1) + TileMap.tileSize + bodyHalfWidth;
        vx = 0;
    }

    void leaveLedge()
    {
        if (!isMe)
        {
            waitForOrders();
            return;
        }
        // Reported before the fall begins, so the server learns the last place on the ground.
        sendMoveIfChanged();
        frame = 7;
        hoverTicks = 0;
        statusMe = StateFall;
        vx = 3 * dir;
        targetX = 0;
    }

    // --- in the air ---

    void jump()
    {
        checkMountSummon();
        idleTicks = 0;
        blinkNow = false;
        endRecovery();
        addGroundEffect(3);
        cx += vx;
        cy += vy;
        int top = isMe ? highestFlight() : 0;
        if (cy < top)
        {
            // With vy at -1 the next line makes it 0, so reaching the top ends the leap in this
            // step.
            cy = top;
            vy = -1;
        }
        // Gravity takes 1 a step and stops at 0: a leap with vy -10 rises 10, 9, down to 1, in all
        // 55 pixels in ten steps.
        vy = Math.Min(vy + 1, 0);
        stopAtMovePoint();
        keepOutOfWalls();
        if (vy == 0)
        {
            if (isMe)
                startFly();
            else
                waitForOrders();
        }
        // The exit is tried first; when it takes the own character, the ceiling must not throw him
        // back down.
        if ((!isMe || !leaveByExit()) && headAtCeiling())
            fallFromCeiling();
        if (targetY < 0)
            targetY++;
        frame = 7;
        // Comes last and so overrides a fall from the ceiling too, once the body is higher than
        // its point.
        if (!isMe && currentMovePoint is { } p && cy < p.y)
            statusMe = StateFollow;
    }

    /// <summary>The player sees himself whole also at the top of the map, unless a way out lies up there.</summary>
    public static int highestFlight()
    {
        const int Whole = 60, AtTheExit = TileMap.tileSize / 2;
        if (TileMap.inMapSetA() || TileMap.mapId == 47)
            return AtTheExit;
        // One exit with minY below 60 anywhere on the map lowers the limit for the whole map.
        for (int i = 0; i < TileMap.waypoints.size(); i++)
            if (TileMap.waypoints.elementAt(i) is { minY: < Whole })
                return AtTheExit;
        return Whole;
    }

    /// <summary>Another character doesn't pass the point that it was sent to.</summary>
    void stopAtMovePoint()
    {
        if (isMe || currentMovePoint == null)
            return;
        int rest = currentMovePoint.x - cx;
        // Runs after cx has moved and trims the next step: with vx 5 and 3 pixels left, vx becomes
        // 3. Past the point, rest has the other sign and leads the body back.
        if (vx > 0 ? rest < vx : vx < 0 && rest > vx)
            vx = rest;
    }

    /// <summary>Pushes the body back out of a wall that it has entered by no more than half a tile.</summary>
    void keepOutOfWalls()
    {
        // that is the floor, and beside it may stand a real wall
        if (groundAt(cx, cy))
            return;
        if (heading() == 1)
        {
            int edge = snap(cx + bodyHalfWidth);
            // The depth is measured at the centre: cx may be at most 12 pixels beyond the tile's
            // left edge. A body deeper inside is left where it is.
            if ((TileMap.flagsAtPixel(cx + bodyHalfWidth, cy - 1) & TileMap.WALL_RIGHTWARD) != 0 && edge + 12 >= cx)
            {
                cx = edge - bodyHalfWidth;
                vx = 0;
            }
        }
        else if ((TileMap.flagsAtPixel(cx - bodyHalfWidth, cy - 1) & TileMap.WALL_LEFTWARD) != 0
            && cx >= snap(cx - bodyHalfWidth) + 12)
        {
            cx = snap(cx - bodyHalfWidth + TileMap.tileSize) + bodyHalfWidth;
            vx = 0;
        }
    }

    /// <summary>
    /// The probe lies 24 pixels below the top of the figure, so it depends on height, which
    /// measure() sets while painting: cy - 8 for a height of 32, cy - 36 for 60.
    /// </summary>
    bool headAtCeiling() => cy < 0 || TileMap.hasFlagsAt(cx, cy - height + 24, TileMap.CEILING);

    void fallFromCeiling()
    {
        startFall(1);
        hoverTicks = 0;
        // Puts the feet on a tile border below: with 24 pixel tiles, 50 becomes 72. A cy above the
        // map counts as 0 and becomes 24.
        cy = snap(Math.Max(cy, 0) + 25);
        if (isMe)
            GameCanvas.clearKeyPressed();
    }

    /// <summary>Falls one step; a fall that began in flight lands only at or below the height where the flight began.</summary>
    void fall()
    {
        if (showLink)
            return;
        idleTicks = 0;
        // The bottom of the map ends a fall even without ground, and before any tile is asked.
        if (cy + 4 >= TileMap.pixelHeight)
        {
            statusMe = StateStand;
            if (isMe)
                SoundAndOptions.gI().playLanding();
            vx = vy = 0;
            targetY = 0;
            return;
        }
        if (cy % TileMap.tileSize == 0 && groundAt(cx, cy))
        {
            hoverTicks = 0;
            land();
            if (isMe)
                return;
        }
        if (hoverTicks > 0)
        {
            // While hoverTicks last, neither vx nor gravity acts.
            swayInPlace();
            return;
        }
        cx += vx;
        stopAtMovePoint();
        // Speed grows by 1 up to 8, and a higher value is cut to 8 at once.
        vy = vy >= MaxFallSpeed - 1 ? MaxFallSpeed : vy + 1;
        // During a skill the height is held, but vy keeps growing, so the fall goes on faster
        // afterwards.
        if (skillPaint == null)
            cy += vy;
        keepOutOfWalls();
        int floor = snap(cy + 3);
        // From rest, vy passes 3 in the fourth step, so no landing happens before that. The floor
        // may lie on either side of the feet: with 24 pixel tiles, 46 and 50 both land on 48. A
        // flyStartY of 0 sets no limit.
        if (vy > 3 && groundAt(cx, cy + 3) && (flyStartY == 0 || floor >= flyStartY))
        {
            cy = floor;
            if (isMe)
            {
                SoundAndOptions.gI().playLanding();
                DustPuff.startBoth(cx, cy);
                addGroundEffect(1);
            }
            land();
        }
        else
        {
            showFall();
        }
        targetY = 0;
    }

    /// <summary>Between flight and fall.</summary>
    void swayInPlace()
    {
        hoverTicks--;
        // Of ten ticks, four go down and six up, so the body ends 2 pixels higher.
        cy += hoverTicks % 10 > 5 ? 1 : -1;
    }

    void showFall()
    {
        frame = 12;
        if (isMe)
            return;
        if (groundAt(cx, cy + 1))
            frame = 0;
        if (currentMovePoint is { } p && cy > p.y)
            statusMe = StateFollow;
    }

    void land()
    {
        // Lifts the height limit that fall() keeps for a fall out of flight.
        flyStartY = 0;
        vx = vy = animTicks = targetX = targetY = 0;
        if (isMe)
        {
            statusMe = StateStand;
            sendMoveIfChanged();
            return;
        }
        statusMe = StateFollow;
        frame = 0;
        DustPuff.startBoth(cx, cy);
        addGroundEffect(1);
    }

    // --- the other states ---

    /// <summary>A short leap in place whose poses count with its steps.</summary>
    void autoJump()
    {
        blinkNow = false;
        endRecovery();
        // Here vx counts along the view, so a positive value goes forward; in run() and jump() its
        // sign is the direction.
        cx += vx * dir;
        cy += autoJumpStep;
        frame = animTicks != 0 ? 23 : 7;
        // The state ends at step -1, so autoJumpStep must be negative on entry. From -4 the body
        // rises 4, 3, 2 and 1 pixels in frames 8 to 11.
        int step = autoJumpStep++;
        if (step is >= -4 and <= -1)
            frame = step + 12;
        if (step != -1)
            return;
        targetY = animTicks = 0;
        vy = 1;
        statusMe = StateFollow;
        if (movePoints.size() > 0)
            movePoints.firstElement().kind = MovePoint.Down;
    }

    /// <summary>Waits for the next position from the server.</summary>
    void follow()
    {
        if (!gliding)
            waitInPlace();
        // For others targetY counts the steps without news: ten are waited out, then a body
        // without ground sinks 5 pixels a step, and at 51 the point is dropped.
        if (isMe || ++targetY <= 10)
            return;
        if (!groundAt(cx, cy))
            cy += 5;
        else if (gliding)
            frame = 0;
        if (targetY > 50)
        {
            targetY = 0;
            currentMovePoint = null;
        }
    }

    void waitInPlace()
    {
        if (attackPoseTicks <= 0)
        {
            breathe();
        }
        else if (stateBeforeMove == StateFly)
        {
            cx += vx;
        }
        else if (frame <= 1)
        {
            // A cycle of eleven steps: six in frame 1, five in frame 0.
            frame = ++animTicks < 7 ? 1 : 0;
            if (animTicks > 10)
                animTicks = 0;
        }
        // Frames 7 and 12 keep a body in the air from falling. They can be met here only during an
        // attack pose, as breathe() has just set 0 or 1 otherwise.
        if (frame is 7 or 12 || groundAt(cx, cy + 1))
            return;
        vx = vy = 0;
        statusMe = StateFall;
        frame = 7;
    }
}
