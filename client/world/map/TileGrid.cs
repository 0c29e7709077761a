namespace Quorvane.World;

/// <summary>The tiles of a map, row by row: 0 is empty, n shows picture n - 1 of the map's set.</summary>
public sealed record TileGrid(int columns, int rows, int[] tileIds)
{
    /// <summary>Raises an error when the grid is empty or cut short.</summary>
    public static TileGrid read(ByteReader input)
    {
        int columns = input.readUnsignedByte(), rows = input.readUnsignedByte();
        var tileIds = new int[columns * rows];
        if (tileIds.Length == 0 || tileIds.Length > input.available())
            throw new InvalidDataException($"a map of {columns} x {rows} tiles in {input.available()} bytes");
        for (int i = 0; i < tileIds.Length; i++)
            tileIds[i] = input.readUnsignedByte();
        return new TileGrid(columns, rows, tileIds);
    }
}
