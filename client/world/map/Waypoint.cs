namespace Quorvane.World;

/// <summary>An exit of the current map, with a name label above it that can be tapped.</summary>
public sealed class Waypoint : IActionListener
{
    const int WalkThere = 1;
    const int Enter = 2;

    public short minX;
    public short minY;
    public short maxX;
    public short maxY;

    /// <summary>Entered by a request; the others by walking into them.</summary>
    public bool canEnter;

    /// <summary>Chooses the enter request.</summary>
    public bool enterAlt;

    /// <summary>Null when the exit is closed to this character.</summary>
    public PopupPainter? label;

    /// <summary>Joins the exits of the map, and its label the labels, in the same order; a closed exit joins neither.</summary>
    public Waypoint(short minX, short minY, short maxX, short maxY, bool canEnter, bool enterAlt, string name)
    {
        (this.minX, this.minY, this.maxX, this.maxY) = (minX, minY, maxX, maxY);
        (this.canEnter, this.enterAlt) = (canEnter, enterAlt);
        if (isClosed())
            return;

        (int x, int y, int action) = labelPlace();
        label = new PopupPainter(GameUtil.identity(name), x, y)
        {
            command = new CommandButton(null, this, action, this),
            delayedShow = true,
            visible = false,
        };
        PopupPainter.addLabel(label);
        TileMap.waypoints.addElement(this);
    }

    public void perform(int actionId, object? parameter)
    {
        // who leaves strikes no more
        GameScreen.getInstance().endRepeatedAttack();
        if (actionId == WalkThere)
        {
            Char.myCharacter().wasPutHere = false; // whoever stands there already means it
            walkTo(middle, minY + 24 < maxY ? (minY + maxY) / 2 : maxY);
            RequestSender.gI().charMove();
        }
        else if (actionId == Enter)
            enter(parameter as MovePoint);
    }

    bool isClosed()
    {
        bool isInFirstMapsCorner = TileMap.mapId is 21 or 22 or 23 && (ushort)minX < 25;
        bool isOtherRacesHome = enterAlt && TileMap.mapId is 0 or 7 or 14 && Char.myCharacter().race != TileMap.mapId / 7;
        return isInFirstMapsCorner || isOtherRacesHome || TileMap.inMapSetA() && minY > 150;
    }

    (int x, int y, int action) labelPlace()
    {
        if (TileMap.inMapSetA() || TileMap.mapId == 47)
            return (middle, maxY - (minX < 101 ? 48 : 24), WalkThere);
        if (!canEnter && !enterAlt)
            return (minX, minY - 24, WalkThere);
        if (TileMap.inMapSetB())
            return (minX, minY - 16, Enter);
        return (middle, minY == 0 ? 32 : minY - 16, Enter);
    }

    /// <summary>From inside an exit at once, from elsewhere after the walk to it; not again after a walk that led nowhere.</summary>
    void enter(MovePoint? start)
    {
        Char me = Char.myCharacter();
        if (Char.isLeaving)
            return;
        if ((me.offlineExitUnder() ?? me.enterExitUnder()) is { } exit)
        {
            RequestSender.gI().charMove();
            Char.askForNextMap(exit.enterAlt);
        }
        else if (!me.isStillAt(start))
        {
            walkTo(wayDown(me) ?? middle, maxY);
            me.exitButton = new CommandButton(null, this, Enter, new MovePoint(me.cx, me.cy));
        }
    }

    int middle => (minX + maxX) / 2;

    /// <summary>From a ledge right above the exit a straight walk would end on it: the nearest place beside it. Null from anywhere else.</summary>
    int? wayDown(Char me)
    {
        if (me.cy >= minY || !TileMap.isSurface(middle, me.cy))
            return null;
        for (int distance = TileMap.tileSize; distance < TileMap.pixelWidth; distance += TileMap.tileSize)
            foreach (int x in (ReadOnlySpan<int>)[middle + distance, middle - distance])
                if (x > 0 && x < TileMap.pixelWidth && !TileMap.hasFlagsAt(x, me.cy + 1, TileMap.GROUND))
                    return x;
        return null;
    }

    static void walkTo(int x, int y)
    {
        Char me = Char.myCharacter();
        me.currentMovePoint = new MovePoint(x, y);
        me.exitButton = null;
        me.dir = me.cx > x ? -1 : 1;
    }
}
