namespace Quorvane.World;

// In flight: steered, drifting, hovering, or hanging where there is no ground.
public partial class Char
{
    /// <summary>Farther than this from the point last sent, a flight reports its position.</summary>
    const int ReportX = 96, ReportY = 24;

    /// <summary>Height at which the flight began; 0 none.</summary>
    public int flyStartY;
    /// <summary>Hangs in the air and bobs by bobOffset.</summary>
    public bool bobUp;
    public int bobTicks, bobOffset;

    public void startFly()
    {
        vy = animTicks = targetX = 0;
        statusMe = StateFly;
        flyStartY = cy;
        vx = 4 * dir;
        cy = snap(cy) + 12;
        reportFlight();
    }

    public void reportFlight()
    {
        if (isMe && positionChanged() && (Math.Abs(cx - xSent) > ReportX || Math.Abs(cy - ySent) > ReportY))
            sendMove();
    }

    void fly()
    {
        checkMountSummon();
        if (headAtCeiling())
        {
            if (cy - height < 0)
                cy = height;
            vx = targetX = 0;
            frame = 7;
            statusMe = StateFall;
            currentMovePoint = null;
            return;
        }
        if (++animTicks > 8)
        {
            animTicks = 0;
            speedBonus = 0;
            if (!isMe)
                vx = vy = 0;
        }
        frame = 8;
        if (isMe)
            poseInFlight();
        else
            driftInFlight();

        if (wallAhead(heading(), cy - 1))
        {
            standAtWall();
            if (isMe && vy == 0)
                currentMovePoint = null;
        }
        int oldY = cy;
        cx += vx;
        cy += vy;
        if (!mountOld && cy == oldY)
            hover();
        if (isMe)
            endFlightInTime();
    }

    void poseInFlight()
    {
        if (Math.Abs(vx) > 4)
            return;
        if (currentMovePoint is { } p)
        {
            int dx = Math.Abs(p.x - cx), dy = Math.Abs(p.y - cy);
            bool level = dy * 10 < dx || (dy > 32 && dx > 48 && dy < dx);
            frame = level ? 8 : 7;
        }
        else
        {
            vy = Math.Clamp(vy, 0, 16);
            frame = 7;
        }
    }

    void driftInFlight()
    {
        if (Math.Abs(vx) <= 1)
            vx = 2 * dir;
        if (vy != 0)
            frame = 7;
        if (Math.Abs(vx) <= 2 && ++targetX > 32)
        {
            vx = vy = 0;
            statusMe = StateFall;
        }
    }

    void hover()
    {
        bob();
        if (++idleTicks <= 20)
            return;
        hoverTicks = 10;
        if (GameCanvas.gameTick % 3 == 0)
        {
            int x = dir == 1 ? cx - 17 : cx + 27;
            EffectInstance.create(111, x, cy + bobOffset + 13, 1, dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR);
        }
    }

    void bob()
    {
        bobOffset += bobUp ? -1 : 1;
        if (++bobTicks >= 10)
        {
            bobTicks = 0;
            bobUp = !bobUp;
        }
    }

    void endFlightInTime()
    {
        vx -= Math.Sign(vx);
        if (vx == 0 && vy == 0)
        {
            statusMe = StateFall;
            hoverIfNoGround();
            sendMove();
        }
        if (groundAt(cx, cy + 20) || groundAt(cx, cy + 40))
        {
            if (vy == 0)
                hoverTicks = 0;
            flyStartY = vx = 0;
            startFall(0);
            addGroundEffect(3);
        }
        reportFlight();
    }

    /// <summary>Over an abyss the character hangs in the air a while before it falls.</summary>
    public void hoverIfNoGround()
    {
        for (int k = 0; k <= 6 * TileMap.tileSize; k += TileMap.tileSize)
        {
            if (k > TileMap.pixelHeight - TileMap.tileSize - cy || groundAt(cx, cy + k))
                return;
        }
        hoverTicks = 40;
    }

    /// <summary>Floats down slowly.</summary>
    void hang()
    {
        idleTicks = 0;
        animTicks++;
        if (wallAhead(heading(), cy - wallProbeHeight))
            vx = 0;
        if (cy > height && TileMap.hasFlagsAt(cx, cy - height + 24, TileMap.CEILING))
        {
            if (groundAt(cx, cy))
                cy = snap(cy);
            else
                startFall(1);
        }
        cx += vx;
        cy += vy;
        if (cy < 0)
            cy = vy = 0;
        if (vy < 0)
        {
            vy++;
            if (vy == 0)
                vy = 1;
        }
        else if (vy > 0)
        {
            if (vy > 19)
                vy = 3;
            else if (animTicks % 5 == 0)
                vy = Math.Min(vy + 1, 3);
            if (groundAt(cx, cy + 3) && snap(cy + 3) >= cy)
            {
                vx = vy = 0;
                cy = snap(cy + 3);
            }
        }
        if (vy == 0 && !groundAt(cx, cy))
        {
            startFall(0);
            vx = dir * (runSpeed / 2);
        }
        vx -= Math.Sign(vx);
    }
}
