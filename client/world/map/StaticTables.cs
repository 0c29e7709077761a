namespace Quorvane.World;

/// <summary>The three backdrop maps of the character-creation screen, filled when it opens.</summary>
public static class StaticTables
{
    /// <summary>Tiles.</summary>
    public static readonly int[] mapWidth = new int[3], mapHeight = new int[3];
    public static readonly int[]?[] mapTiles = new int[]?[3];
    /// <summary>Flags of the tiles.</summary>
    public static readonly int[]?[] mapTileTypes = new int[]?[3];
    public static readonly ObjectList<MapDecor>?[] mapObjects = new ObjectList<MapDecor>?[3];

    public static void reset()
    {
        foreach (Array table in new Array[] { mapWidth, mapHeight, mapTiles, mapTileTypes, mapObjects })
            Array.Clear(table);
    }
}
