namespace Quorvane.Automation;

// The exits of the current map: which lie left, in the middle and right, and how to leave by one.
public sealed partial class AutoMap
{
    public const int Left = 0, Right = 1, Centre = 2;

    /// <summary>An exit this near to the map's side belongs to that side, in pixels.</summary>
    const int SideWidth = 60;
    const int ExitMargin = 15;

    const int FirstJewelKeeper = 30, LastJewelKeeper = 36, JewelInBag = 2322;

    /// <summary>Where to stand to leave the map; (0, 0) where there is no exit.</summary>
    public static (int x, int y) leftExit, centreExit, rightExit;

    public static void goLeftExit() => goToExit(Left);
    public static void goCentreExit() => goToExit(Centre);
    public static void goRightExit() => goToExit(Right);

    static void goToExit(int side)
    {
        if (Char.myCharacter().isDying())
            return;
        if (JewelMaps.isHere && side == Centre)
        {
            goForJewel();
            return;
        }
        computeExitPoints();
        var (x, y) = side switch { Left => leftExit, Right => rightExit, _ => centreExit };
        bool isExit = !JewelMaps.isHere && y != 0;
        if (!isExit || x == 0) // nobody can stand at the map's very end: beside it
        {
            x = side switch { Left => SideWidth, Right => TileMap.pixelWidth - SideWidth, _ => TileMap.pixelWidth / 2 };
            y = TileMap.surfaceNear(x, Char.myCharacter().cy) ?? Char.myCharacter().cy;
        }
        moveTo(x, y);
        if (!JewelMaps.isHere)
            Char.askForNextMap(offline: TileMap.mapId is 0 or 7 or 14, isAtExit: isExit);
    }

    /// <summary>Two exits are left and right of each other, wherever they lie; of others the place decides, and the last of a side counts.</summary>
    public static void computeExitPoints()
    {
        leftExit = centreExit = rightExit = (0, 0);
        var exits = TileMap.waypoints;
        if (exits.size() == 2)
        {
            Waypoint a = exits.elementAt(0)!, b = exits.elementAt(1)!;
            int rightSide = TileMap.pixelWidth - SideWidth;
            bool isSwapped = (a.maxX >= SideWidth || b.maxX >= SideWidth) && (a.minX <= rightSide || b.minX <= rightSide) && a.maxX >= b.maxX;
            var (left, right) = isSwapped ? (b, a) : (a, b);
            (leftExit, rightExit) = ((left.minX, left.maxY), (right.maxX, right.maxY));
            return;
        }
        for (int i = 0; i < exits.size(); i++)
        {
            Waypoint exit = exits.elementAt(i)!;
            if (exit.maxX < SideWidth)
                leftExit = (exit.minX, exit.maxY);
            else if (exit.maxX <= TileMap.pixelWidth - SideWidth)
                centreExit = (exit.minX, exit.maxY);
            else
                rightExit = (exit.maxX, exit.maxY);
        }
    }

    /// <summary>Goes through the exit that bears the name of the map; without one nothing happens.</summary>
    public static void leaveTo(int map)
    {
        if (findExitTo(map) is not { } exit)
            return;
        if (exit.maxY == -1)
        {
            ModHub.report("Có lỗi xảy ra");
            return;
        }
        int x = exit.maxX < SideWidth ? ExitMargin
            : exit.minX > TileMap.pixelWidth - SideWidth ? TileMap.pixelWidth - ExitMargin
            : (exit.minX + exit.maxX) / 2;
        moveTo(x, exit.maxY);
        Char.askForNextMap(exit.enterAlt);
    }

    static Waypoint? findExitTo(int map)
    {
        for (int i = 0; i < TileMap.waypoints.size(); i++)
            if (TileMap.waypoints.elementAt(i) is { label.lines: { } lines } exit && string.Join(' ', lines).Trim() == TileMap.mapNames[map])
                return exit;
        return null;
    }

    /// <summary>Servers take a jump for true when they hear of the place a third time.</summary>
    static void moveTo(int x, int y)
    {
        if (GameScreen.autoAttackOn)
            AutoSkill.teleportTo(x, y);
        else
            AutoSkill.teleportToChar(x, y);
    }

    // ---- jewels

    /// <summary>To the keeper with a jewel, without one to the next that lies about.</summary>
    static void goForJewel()
    {
        var me = Char.myCharacter();
        if (me.bag >= 0 && ShortIdRegistry.bagFrames.get(me.bag) is { } frames && Array.IndexOf(frames, (short)JewelInBag) >= 0)
        {
            if (GameScreen.npcsOnMap.find(static npc => npc.npcTemplate?.id is >= FirstJewelKeeper and <= LastJewelKeeper) is not { } keeper)
                return;
            me.npcFocus = keeper;
            moveTo(keeper.cx, keeper.cy - 3);
        }
        else if (GameScreen.itemsOnMap.find(JewelMaps.isJewel) is { } jewel)
        {
            me.itemFocus = jewel;
            moveTo(jewel.x, jewel.y);
        }
    }
}
