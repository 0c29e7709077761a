namespace Quorvane.World;

/// <summary>The three backdrop maps of the character-creation screen, filled when it opens.</summary>
public static class StaticTables
{
    public static int[] mapWidth = new int[3];
    public static int[] mapHeight = new int[3];
    public static int[] mapValue1 = new int[3];
    public static int[] mapValue2 = new int[3];
    public static int[] mapValue3 = new int[3];
    public static int[]?[] mapTiles = new int[]?[3];
    public static int[]?[] mapTileTypes = new int[]?[3];
    public static ObjectList<MapDecor>?[] mapObjects = new ObjectList<MapDecor>?[3];

    public static void reset() { }
}
