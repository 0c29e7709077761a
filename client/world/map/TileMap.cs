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

    public static int columns;
    public static int rows;
    public static int pixelWidth;
    public static int pixelHeight;
    public static int tileSet;
    public static int loadedTileSet = -1;

    /// <summary>0 is empty, n shows picture n - 1 of the set; row by row.</summary>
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
    public static int mapInfoByte;
    public static bool serverMapFlag;
    public static int loadedBackgroundId = -1;
    public static int loadedBackgroundType = -1;

    /// <summary>The game panel's: which planet's map it shows.</summary>
    public static sbyte shownPlanetId = -1;

    public static ObjectList<Waypoint> waypoints = new("waypoints");
    public static ObjectList<MapDecor> decorTemplates = new("decorTemplates");
    public static ObjectList<MapDecor> decors = new("decors");
    public static string[] mapNames = [];

    /// <summary>By tile set (the map's number - 1): flag values, and for each of them the tiles that carry it.</summary>
    public static int[][] flagValuesBySet = [];
    public static int[][][] flagTileIdsBySet = [];
    public static readonly int[] mapSetTable = [21, 22, 23, 39, 40, 41];

    // a wider range of cells around the camera, kept by the game screen
    public static int outerCol0;
    public static int outerRow0;
    public static int outerCol1;
    public static int outerRow1;
    public static int outerColSpan;
    public static int outerRowSpan;

    /// <summary>Raises an error and leaves the grid alone when the map isn't packed with the client.</summary>
    public static void loadMapFile(int mapId) { }
    public static void loadTileFlags(int tileSet) { }
    public static void addFlagIfListed(int cell, int[] ids, int flag) { }

    public static int flagsAtTile(int column, int row) => default;
    public static int flagsAtPixel(int x, int y) => default;

    /// <summary>True when the cell has every flag of the mask; false outside the grid.</summary>
    public static bool hasFlagsAt(int x, int y, int mask) => default;
    public static void addFlagsAt(int x, int y, int flags) { }
    public static void removeFlagsAt(int x, int y, int flags) { }
    public static int snapToTile(int v) => default;

    public static MapDecor? findDecorTemplate(int id) => null;

    /// <summary>Decorations that stand on a map more than twice are mirrored by turns.</summary>
    public static bool isFrequentDecor(int id) => default;

    public static bool inMapSetA() => default;
    public static bool inMapSetB() => default;
    public static bool inMapSetC() => default;

    /// <summary>Maps whose scenery is mirrored.</summary>
    public static bool inMapSetD() => default;
    public static bool inMapSetE() => default;
    public static bool hasWaterLine() => default;
    public static bool isWarMap() => default;

    public static void reset() { }
}
