namespace Quorvane.World;

// Where a character is and where it goes: the player's walk target, the server's queued positions, map exits.
public partial class Char
{
    /// <summary>A flight reports its position at most this often.</summary>
    const int WaitInTheAir = 25;
    /// <summary>The view leaves out a tile at each side of the map; nearer to it nothing is seen of the player.</summary>
    const int VisibleSide = 36;

    /// <summary>Foot point in map pixels.</summary>
    public int cx = 24, cy = 24;
    public int vx, vy;
    /// <summary>1 right, -1 left.</summary>
    public int dir = 1;
    public int statusMe = StateFollow;
    /// <summary>Body frame shown, 0 to 32.</summary>
    public int frame;
    public int animTicks;
    /// <summary>End point of the dying and return flights; counters in the states that don't fly to a point.</summary>
    public int targetX, targetY;
    public int runSpeed = 4;
    /// <summary>Extra run speed from the keys, until the run or fly counter wraps.</summary>
    public int speedBonus;
    public int bodyHalfWidth = 11, wallProbeHeight = 16;
    /// <summary>Ground below the feet.</summary>
    public int groundX, groundY;

    public readonly ObjectList<MovePoint> movePoints = new();
    public MovePoint? currentMovePoint;
    /// <summary>Performed when the walk target is reached.</summary>
    public CommandButton? exitButton;
    public int stateBeforeMove;
    /// <summary>This step's pose and place come from the way to the move point, not from the state.</summary>
    bool gliding;

    /// <summary>Position last sent to the server.</summary>
    public int xSent, ySent;
    public bool lockMove;
    /// <summary>No position reports, as during a dash.</summary>
    public bool moveBlocked;
    public bool canFly = true;
    /// <summary>Aboard an airship.</summary>
    public bool isTravelling;
    /// <summary>A ship takes the character off the map.</summary>
    public bool leavingByShip;

    public int trailX, trailY, trailTicks;

    static bool groundAt(int x, int y) => TileMap.hasFlagsAt(x, y, TileMap.GROUND);

    /// <summary>A wall at the edge of the body that faces dir.</summary>
    bool wallAhead(int dir, int y) => dir == 1
        ? TileMap.hasFlagsAt(cx + bodyHalfWidth, y, TileMap.WALL_RIGHTWARD)
        : TileMap.hasFlagsAt(cx - bodyHalfWidth - 1, y, TileMap.WALL_LEFTWARD);

    bool positionChanged() => cx != xSent || cy != ySent;

    static void sendMove() => RequestSender.gI().charMove();

    public void sendMoveIfChanged()
    {
        if (isMe && positionChanged())
            sendMove();
    }

    /// <summary>A new position for another character: it walks there from the last one, on a slow line from behind; what lies too far away is taken at once.</summary>
    public void moveTo(int x, int y, int type)
    {
        const int LongestStep = 100, LongestFall = 300, FarthestBehind = 300;
        MovePoint? last = movePoints.elementAt(movePoints.size() - 1) ?? currentMovePoint;
        var (fromX, fromY) = last != null ? (last.x, last.y) : (cx, cy);
        if (type == 1 || Math.Abs(x - fromX) > LongestStep || Math.Abs(y - fromY) > LongestFall || Math.Abs(x - cx) > FarthestBehind)
        {
            setTrail(cx, cy, 10);
            cx = x;
            cy = y;
            movePoints.removeAllElements();
            currentMovePoint = null;
            targetY = 0;
            statusMe = StateFollow;
            frame = 25;
            return;
        }
        int kind = y < fromY ? MovePoint.Up : y > fromY ? MovePoint.Down : x != fromX ? MovePoint.Walk : MovePoint.Stay;
        movePoints.addElement(new MovePoint(x, y, kind, Math.Sign(x - fromX)));
        if (statusMe != StateFollow)
            stateBeforeMove = statusMe;
        targetY = 0;
        statusMe = StateFollow;
    }

    /// <summary>Looks up to 30 tiles down for the ground under the character.</summary>
    public void findGround()
    {
        setGroundToFeet();
        if (groundAt(cx, cy))
            return;
        for (int i = 0; i < 30; i++)
        {
            groundY += TileMap.tileSize;
            if (groundAt(groundX, groundY))
            {
                groundY -= groundY % TileMap.tileSize;
                return;
            }
        }
    }

    public void setGroundToFeet()
    {
        groundX = cx;
        groundY = cy;
    }

    /// <summary>Grass bends under the feet and rises again beside them.</summary>
    public void markGrass()
    {
        if (GameCanvas.lowGraphic)
            return;
        if ((TileMap.flagsAtPixel(cx, cy + 1) & TileMap.DOUBLING) != 0)
        {
            TileMap.addFlagsAt(cx, cy + 1, TileMap.DOUBLED);
            TileMap.addFlagsAt(cx, cy - 2, TileMap.DOUBLED);
        }
        raiseGrass(cx - TileMap.tileSize);
        raiseGrass(cx + TileMap.tileSize);
    }

    void raiseGrass(int x)
    {
        if ((TileMap.flagsAtPixel(x, cy + 1) & TileMap.DOUBLED) == 0)
            return;
        TileMap.removeFlagsAt(x, cy + 1, TileMap.DOUBLED);
        TileMap.removeFlagsAt(x, cy - 2, TileMap.DOUBLED);
    }

    public float runSoundVolume() => isMe || Math.Abs(cx - myCharacter().cx) < 50 ? 0.1f : 0.05f;

    // --- map exits ---

    public bool isAtMapExit() => !isTravelling && !isOccupied && !isDying() && leadsOut(cx, cy);

    /// <summary>Whoever stands there leaves the map.</summary>
    public bool leadsOut(int x, int y)
    {
        bool edgeMap = TileMap.inMapSetA();
        if (edgeMap && y >= TileMap.pixelHeight - 48)
            return true;
        for (int i = 0; i < TileMap.waypoints.size(); i++)
        {
            var exit = TileMap.waypoints.elementAt(i);
            if (exit == null)
                continue;
            if ((edgeMap || TileMap.mapId == 47) && exit.minY + exit.maxY >= y && exit.minX < x && x < exit.maxX)
                return !edgeMap || typePk == 0;
            if (isIn(exit, x, y) && !exit.canEnter)
                return true;
        }
        return false;
    }

    /// <summary>Also where a door waits for Enter.</summary>
    public static bool isInExit(int x, int y) => TileMap.waypoints.find(exit => exit != null && isIn(exit, x, y)) != null;

    static bool isIn(Waypoint exit, int x, int y) => exit.minX <= x && x <= exit.maxX && exit.minY <= y && y <= exit.maxY;

    /// <summary>The exit under the character that is entered by a tap or the fire key.</summary>
    public Waypoint? enterExitUnder() => entryUnder(false);

    /// <summary>The same for exits with the other enter request.</summary>
    public Waypoint? offlineExitUnder() => entryUnder(true);

    Waypoint? entryUnder(bool alternative)
    {
        if (myCharacter().task is { id: 0, step: < 6 })
            return null;
        for (int i = 0; i < TileMap.waypoints.size(); i++)
        {
            var exit = TileMap.waypoints.elementAt(i);
            if (exit == null)
                continue;
            if (exit.label is { visible: false })
                return null;
            if (isIn(exit, cx, cy) && exit.canEnter && exit.enterAlt == alternative)
                return exit;
        }
        return null;
    }

    /// <summary>By the server: an exit right there counts only once the character has left it and comes back.</summary>
    public bool wasPutHere;

    public void putAt(int x, int y) => (cx, cy, wasPutHere) = (x, y, true);

    /// <summary>Whoever comes into an exit asks for the next map; false everywhere else.</summary>
    bool leaveByExit()
    {
        // a jump in place leaves no exit, a flight over an abyss does
        wasPutHere = wasPutHere && (leadsOut(cx, cy) || groundAt(cx, groundY) && leadsOut(cx, groundY));
        if (wasPutHere || isLeaving || !isAtMapExit())
            return false;
        sendMove();
        askForNextMap(offline: TileMap.inMapSetB());
        return true;
    }

    /// <summary>Only once: a second request would take the character back. At an exit it waits for the answer.</summary>
    public static void askForNextMap(bool offline, bool isAtExit = true)
    {
        if (isLeaving)
            return;
        if (offline)
            RequestSender.gI().requestChangeMapOffline();
        else
            RequestSender.gI().requestChangeMap();
        if (!isAtExit)
            return;
        waitingMapChange = inputLocked = true;
        GameCanvas.clearKeys();
        WaitBox.startWait();
    }

    static void forgetNextMap()
    {
        if (waitingMapChange)
            WaitBox.hide();
        waitingMapChange = inputLocked = false;
    }

    /// <summary>A walk that began there has led nowhere. To try again in every frame would take all keys and taps from the player.</summary>
    public bool isStillAt(MovePoint? start) => start != null && Math.Abs(cx - start.x) + Math.Abs(cy - start.y) < 8;

    /// <summary>Takes the command that waited for the arrival and performs it.</summary>
    public void dropExitButton()
    {
        var command = exitButton;
        exitButton = null;
        command?.performByItself();
    }

    // --- the own character: the player's walk target ---

    /// <summary>False when the character leaves the map and its step ends here.</summary>
    bool steerOwn()
    {
        if (charFocus != null && !GameScreen.charsOnMap.contains(charFocus))
            charFocus = null;
        if (!isFlown)
        {
            keepOnTheMap();
            if (leaveByExit())
                return false;
        }
        if (statusMe != StateFall && Math.Abs(cx - xSent) + Math.Abs(cy - ySent) > 69 && cy - ySent < 1)
            sendMove();
        if (lockMove)
            currentMovePoint = null;
        if (currentMovePoint != null)
            walkTo(currentMovePoint);
        return true;
    }

    void keepOnTheMap()
    {
        int side = wasPutHere || isAboveExits() ? VisibleSide : 10;
        if (cx >= side && cx <= TileMap.pixelWidth - side)
            return;
        int outward = cx < side ? -1 : 1;
        cx = outward < 0 ? side : TileMap.pixelWidth - side;
        wasPutHere &= statusMe != StateRun || Math.Sign(vx) != outward; // whoever runs on wants to leave
        vx = 0;
    }

    /// <summary>In the air at a height where no way leads out.</summary>
    bool isAboveExits()
    {
        if (statusMe is not (StateFly or StateJump or StateFall) || currentMovePoint != null)
            return false;
        for (int i = 0; i < TileMap.waypoints.size(); i++)
            if (TileMap.waypoints.elementAt(i) is { } exit && exit.minY <= cy && cy <= exit.maxY)
                return false;
        return true;
    }

    void walkTo(MovePoint p)
    {
        if (Math.Abs(cx - p.x) <= 16 && Math.Abs(cy - p.y) <= 16)
        {
            cx = (p.x + cx) / 2;
            cy = groundAt(cx, p.y) ? snap(p.y) : p.y; // the point may lie a little below the surface
            endWalk();
            if (groundAt(cx, cy))
                statusMe = StateStand;
            else
                startFly();
            return;
        }
        if (p.isOutOfReach(cx, cy))
        {
            endWalk();
            return;
        }
        dir = cx < p.x ? 1 : -1;
        // whoever flies over ground keeps flying, or lands on it
        if (groundAt(cx, cy) && statusMe != StateFly)
            runTo(p);
        else
            flyTo(p);
    }

    void runTo(MovePoint p)
    {
        statusMe = StateRun;
        vx = runSpeed * dir;
        vy = 0;
        if (Math.Abs(cx - p.x) <= 10)
        {
            int probeX = p.x + bodyHalfWidth * dir;
            if (p.y > cy && (groundAt(probeX, cy) || groundAt(probeX, cy + wallProbeHeight)))
            {
                endWalkHere();
                return;
            }
            if (p.y > cy)
            {
                // over the edge beside the point; a leap from here would end here again
                GameUtil.log("Jum lun");
                statusMe = StateFall;
                cx = probeX;
                vx = 0;
                return;
            }
            SoundAndOptions.gI().playJump();
            statusMe = StateFly;
            cx = p.x;
            vx = 0;
            vy = -5;
        }
        if (wallAhead(dir, cy - wallProbeHeight))
        {
            statusMe = StateFly;
            vx = runSpeed * dir;
            vy = -5;
        }
    }

    /// <summary>Walls of three tiles are passed, too.</summary>
    const int JumpHeight = 84;

    void flyTo(MovePoint p)
    {
        bool isThere = Math.Abs(cx - p.x) < 11;
        if (!isThere && (wallAhead(dir, cy - 1) || wallAhead(dir, cy + 10)) && !wallAhead(dir, cy - JumpHeight))
        {
            // well over its top: at the height of a point behind the wall the walk would end here
            statusMe = StateFly;
            vx = runSpeed * dir;
            vy = -5;
            return;
        }
        if (p.y < cy + 10)
        {
            statusMe = StateFly;
            vy = -5;
            if (Math.Abs(cy - p.y) < 11)
            {
                vy = 0;
                cy = p.y;
            }
            vx = isThere ? 0 : runSpeed * dir;
        }
        else if (groundAt(cx, cy))
        {
            cy = snap(cy);
            endWalkHere();
            return;
        }
        else
        {
            if (statusMe is StateRun or StateFly)
                vy = 0;
            statusMe = StateFall;
            vx = isThere ? 0 : runSpeed * dir;
        }
        if (p.y > cy && wallAhead(dir, cy - wallProbeHeight))
        {
            endWalk();
            statusMe = StateFall;
        }
    }

    /// <summary>On ground that lies in the way.</summary>
    void endWalkHere()
    {
        endWalk();
        statusMe = StateStand;
    }

    /// <summary>The server hears where the hero stands before it is asked for what was to be done there.</summary>
    void endWalk()
    {
        currentMovePoint = null;
        GameScreen.getInstance().walkMarkerOn = false;
        vx = vy = 0;
        sendMove();
        dropExitButton();
    }

    // --- other characters: the positions that the server sent ---

    void steerOther()
    {
        gliding = false;
        if (statusMe is not (StateFollow or StateStand))
            return;
        if (currentMovePoint is { } p)
        {
            if (Math.Abs(p.x - cx) <= 16 && Math.Abs(p.y - cy) < 25)
            {
                arriveAt(p);
                return;
            }
            if ((stateBeforeMove != StateFly && frame != 8) || movePoints.size() == 0)
            {
                glideTo(p);
                return;
            }
        }
        if (movePoints.size() > 0)
            setOutForNext();
    }

    void setOutForNext()
    {
        var next = movePoints.firstElement();
        movePoints.removeElementAt(0);
        hoverTicks = 0;
        setOutFor(next);
    }

    /// <summary>Goes on at once while more points wait; in the air it hangs a moment for the next one.</summary>
    void arriveAt(MovePoint p)
    {
        cx = p.x;
        cy = p.y;
        currentMovePoint = null;
        if (movePoints.size() > 0)
        {
            setOutForNext();
            return;
        }
        if (groundAt(cx, cy))
        {
            targetY = 0;
            statusMe = StateStand;
            DustPuff.startBoth(cx, cy);
        }
        else
        {
            statusMe = StateFall;
            vx = vy = animTicks = 0;
            hoverTicks = WaitInTheAir;
        }
    }

    /// <summary>Closes half of the rest of the way in each step.</summary>
    void glideTo(MovePoint p)
    {
        gliding = true;
        int oldX = cx;
        cx = (cx + p.x) / 2;
        if (cy == p.y)
        {
            if (cx != oldX)
                frame = GameCanvas.gameTick % 5 + 2;
        }
        else if (p.y > cy)
        {
            frame = 12;
            vy = Math.Max(vy, 0);
            cy += vy;
            if (groundAt(cx, cy))
                DustPuff.startBoth(cx, cy);
            vy++;
            if (vy > 16)
                cy = (cy + p.y) / 2;
        }
        else
        {
            frame = 7;
            cy = (cy + p.y) / 2;
        }
    }

    void setOutFor(MovePoint p)
    {
        currentMovePoint = p;
        int toward = p.x == cx ? dir : Math.Sign(p.x - cx);
        int distance = Math.Abs(p.x - cx);
        switch (p.kind)
        {
            case MovePoint.Down:
                dir = toward;
                statusMe = StateFall;
                vx = dir * (distance / 9);
                vy = 0;
                break;
            case MovePoint.Up when groundAt(cx, cy + 23):
                dir = toward;
                statusMe = StateJump;
                DustPuff.startBoth(cx, cy);
                vx = dir * (distance / 10);
                vy = -10;
                break;
            case MovePoint.Walk when groundAt(cx, cy + 12):
                dir = toward;
                statusMe = StateRun;
                vx = dir * runSpeed;
                vy = 0;
                break;
            case MovePoint.Up or MovePoint.Walk:
                dir = toward;
                statusMe = StateFly;
                animTicks = targetX = 0;
                vx = (p.x - cx) / 10;
                vy = (p.y - cy) / 10;
                break;
            default:
                cx = p.x;
                cy = p.y;
                currentMovePoint = null;
                break;
        }
    }
}
