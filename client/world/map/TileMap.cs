namespace Quorvane.World;

/// <summary>The one current map: its grid, its exits and its scenery.</summary>
public static partial class TileMap
{
    // flags of a cell, as the server's table gives them to the tiles of a set
    public const int GROUND = 2;
    public const int WALL_RIGHTWARD = 4;
    public const int WALL_LEFTWARD = 8;
    public const int PARALLAX = 16;
    public const int WATER = 32;
    public const int WATER_SURFACE = 64;
    public const int WATER_TOP = 128;
    public const int HIDDEN = 256;
    public const int DOUBLED = 512;
    public const int DOUBLING = 1024;
    public const int CEILING = 8192;

    /// <summary>What the flag queries answer outside the grid.</summary>
    public const int OUTSIDE = 1000;

    public const sbyte tileSize = 24;

    static readonly int[] neverMirroredDecors = [156, 330, 334, 345];

    public static int columns;
    public static int rows;
    public static int pixelWidth;
    public static int pixelHeight;
    public static int tileSet;

    /// <summary>As in a <see cref="TileGrid"/>.</summary>
    public static int[] tileIds = [];
    public static int[] tileFlags = [];

    public static int mapId;
    public static int zoneId;
    public static sbyte planetId;
    public static string mapName = "";

    /// <summary>The map's own background; the one now loaded is <see cref="loadedBackgroundId"/>.</summary>
    public static int backgroundId;

    /// <summary>Variant of the background's pictures and colour cast of the scenery.</summary>
    public static int backgroundType;
    /// <summary>Comes with each map; the client makes nothing of it.</summary>
    public static int mapInfoByte;
    public static bool serverMapFlag;
    public static int loadedBackgroundId = -1;
    public static int loadedBackgroundType = -1;

    public static ObjectList<Waypoint> waypoints = new("waypoints");
    public static ObjectList<MapDecor> decorTemplates = new("decorTemplates");
    public static ObjectList<MapDecor> decors = new("decors");
    public static string[] mapNames = [];

    /// <summary>By tile set (the map's number - 1): flag values, and for each of them the tiles that carry it.</summary>
    public static int[][] flagValuesBySet = [];
    public static int[][][] flagTileIdsBySet = [];
    public static readonly int[] mapSetTable = [21, 22, 23, 39, 40, 41];

    /// <summary>Raises an error and leaves the grid alone when the map isn't packed with the client, or not whole.</summary>
    public static void loadMapFile(int mapId) => setGrid(readMapFile(mapId));

    public static TileGrid readMapFile(int mapId) =>
        TileGrid.read((ResourceLoader.openStream("/mymap/" + mapId) ?? throw new FileNotFoundException("no grid for map " + mapId)).reader);

    /// <summary>Replaces the tiles; they have no flags yet.</summary>
    public static void setGrid(TileGrid grid)
    {
        (columns, rows, tileIds) = (grid.columns, grid.rows, grid.tileIds);
        (pixelWidth, pixelHeight) = (columns * tileSize, rows * tileSize);
        tileFlags = new int[tileIds.Length];
    }

    /// <summary>
    /// Gives every cell the flags of its tile. Without a table for the set nobody could stand on the map: the player
    /// is then led back to the server list, and the answer is false.
    /// </summary>
    public static bool loadTileFlags(int tileSet)
    {
        DebugLog.log("load tile ID= " + tileSet);

        int set = tileSet - 1;
        if (set < 0 || set >= flagValuesBySet.Length || set >= flagTileIdsBySet.Length)
        {
            leaveGame("Error Load Map");
            return false;
        }

        int[] values = flagValuesBySet[set];
        for (int cell = 0; cell < tileIds.Length; cell++)
        {
            for (int i = 0; i < values.Length; i++)
                addFlagIfListed(cell, flagTileIdsBySet[set][i], values[i]);
        }
        return true;
    }

    public static void addFlagIfListed(int cell, int[] ids, int flag)
    {
        if (Array.IndexOf(ids, tileIds[cell]) >= 0)
            tileFlags[cell] |= flag;
    }

    public static int flagsAtTile(int column, int row) => flagsOf(column + row * columns);

    public static int flagsAtPixel(int x, int y) => flagsOf(cellAt(x, y));

    /// <summary>True when the cell has every flag of the mask; false outside the grid.</summary>
    public static bool hasFlagsAt(int x, int y, int mask)
    {
        int cell = cellAt(x, y);
        return (uint)cell < (uint)tileFlags.Length && (mask & ~tileFlags[cell]) == 0;
    }

    public static void addFlagsAt(int x, int y, int flags)
    {
        int cell = cellAt(x, y);
        if ((uint)cell < (uint)tileFlags.Length)
            tileFlags[cell] |= flags;
    }

    public static void removeFlagsAt(int x, int y, int flags)
    {
        int cell = cellAt(x, y);
        if ((uint)cell < (uint)tileFlags.Length)
            tileFlags[cell] &= ~flags;
    }

    /// <summary>Names come for all ids up to the highest; a map that the server doesn't have has none.</summary>
    public static string nameOf(int map) => (uint)map < (uint)mapNames.Length ? mapNames[map] : "";

    public static bool hasMap(int map) => nameOf(map) != "";

    public static int snapToTile(int v) => v / tileSize * tileSize;

    /// <summary>Somebody can stand there.</summary>
    public static bool isSurface(int x, int y) => hasFlagsAt(x, y + 1, GROUND) && !hasFlagsAt(x, y - 1, GROUND);

    /// <summary>The ground of a column that is nearest to the height.</summary>
    public static int? surfaceNear(int x, int y)
    {
        int? nearest = null;
        for (int surface = tileSize; surface < pixelHeight; surface += tileSize)
            if (isSurface(x, surface) && (nearest == null || Math.Abs(surface - y) < Math.Abs(nearest.Value - y)))
                nearest = surface;
        return nearest;
    }

    public static MapDecor? findDecorTemplate(int id)
    {
        for (int i = 0; i < decorTemplates.size(); i++)
        {
            if (decorTemplates.elementAt(i)?.id == id)
                return decorTemplates.elementAt(i);
        }
        return null;
    }

    /// <summary>Decorations that stand on a map more than twice are mirrored by turns.</summary>
    public static bool isFrequentDecor(int id)
    {
        if (Array.IndexOf(neverMirroredDecors, id) >= 0 || mapId is >= 54 and <= 59 or 103)
            return false;

        int count = 0;
        for (int i = 0; i < decors.size(); i++)
        {
            if (decors.elementAt(i)?.id == id)
                count++;
        }
        return count > 2;
    }

    /// <summary>Maps left over an edge; their scenery keeps its own colours.</summary>
    public static bool inMapSetA() => mapId is 45 or 46 or 48;

    /// <summary>The first map of each race.</summary>
    public static bool inMapSetB() => mapId is 39 or 40 or 41;

    /// <summary>Maps where no skill is used.</summary>
    public static bool inMapSetC() => Array.IndexOf(mapSetTable, mapId) >= 0;

    /// <summary>Maps whose scenery is mirrored.</summary>
    public static bool inMapSetD() => serverMapFlag || inMapSetA()
        || mapId is 51 or 52 or 103 or 112 or 113 or 115 or 117 or 118 or 119 or 120 or 121 or 125 or 129 or 130;

    /// <summary>Maps without mounts.</summary>
    public static bool inMapSetE() => mapId is 51 or 103 or 112 or 113 or 129 or 130;

    public static bool hasWaterLine() => mapId is not (54 or 55 or 56 or 57 or 138);

    public static bool isWarMap() => GameScreen.warInfo is { } war && war.warId == mapId;

    public static void reset()
    {
        (columns, rows, pixelWidth, pixelHeight, tileSet) = (0, 0, 0, 0, 0);
        (tileIds, tileFlags) = ([], []);
        (mapId, zoneId, planetId, mapName) = (0, 0, 0, "");
        (backgroundId, backgroundType, mapInfoByte, serverMapFlag) = (0, 0, 0, false);
        (loadedBackgroundId, loadedBackgroundType) = (-1, -1);
        waypoints.removeAllElements();
        decorTemplates.removeAllElements();
        decors.removeAllElements();
        (mapNames, flagValuesBySet, flagTileIdsBySet) = ([], [], []);
        resetPictures();
    }

    // an x beyond the right edge falls into the next row, as the server reckons too
    static int cellAt(int x, int y) => x / tileSize + y / tileSize * columns;

    static int flagsOf(int cell) => (uint)cell < (uint)tileFlags.Length ? tileFlags[cell] : OUTSIDE;

    static void leaveGame(string reason)
    {
        ErrorLog.line(reason);
        GameCanvas.resetToLoginPending = true;
        GameCanvas.startOKDlg(TextTable.errorRestart);
    }
}
