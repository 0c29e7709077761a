namespace Quorvane.Practice;

/// <summary>The tiles of a map, and where one can stand on them.</summary>
sealed class Terrain
{
    public const int TileSize = 24;
    const int Ground = 2;

    /// <summary>Columns, rows, then the tiles row by row: as clients get them.</summary>
    public readonly byte[] grid;
    public readonly int columns, rows;
    readonly HashSet<byte> solid;

    public int width => columns * TileSize;
    public int height => rows * TileSize;

    public Terrain(WorldFiles files, int map, int tileSet)
    {
        grid = files.read("maps/" + map);
        (columns, rows) = (grid[0], grid[1]);
        solid = tilesWith(Ground, tileSet, new ByteReader((sbyte[])(Array)files.read("tileflags")));
    }

    static HashSet<byte> tilesWith(int wanted, int tileSet, ByteReader r)
    {
        var found = new HashSet<byte>();
        int sets = r.readByte();
        for (int set = 1; set <= sets; set++)
            for (int left = r.readByte(); left > 0; left--)
            {
                int flag = r.readInt();
                for (int tiles = r.readByte(); tiles > 0; tiles--)
                {
                    byte tile = (byte)r.readByte();
                    if (set == tileSet && flag == wanted)
                        found.Add(tile);
                }
            }
        return found;
    }

    bool isSolid(int column, int row) =>
        column >= 0 && column < columns && row >= 0 && row < rows && solid.Contains(grid[2 + row * columns + column]);

    /// <summary>Height of the ground nearest to y at this place, or null when nobody could step there from y.</summary>
    public int? groundNear(int x, int y, int reach = 2)
    {
        int column = x / TileSize, from = y / TileSize;
        for (int away = 0; away <= reach; away++)
            foreach (int row in new[] { from + away, from - away })
                if (row > 0 && isSolid(column, row) && !isSolid(column, row - 1))
                    return row * TileSize;
        return null;
    }

    /// <summary>The same height, or for somebody inside solid ground the nearest one to stand on.</summary>
    public int outOfGround(int x, int y) => isSolid(x / TileSize, (y - 1) / TileSize) ? groundNear(x, y, rows) ?? y : y;

    /// <summary>Where something lands that falls from here.</summary>
    public int groundBelow(int x, int y)
    {
        int column = Math.Clamp(x / TileSize, 0, columns - 1), row = Math.Max(0, y / TileSize);
        while (row < rows - 1 && !isSolid(column, row))
            row++;
        return row * TileSize;
    }
}
