using static Quorvane.Art.Tiles;

namespace Quorvane.Art;

/// <summary>
/// Maps drawn as text: # ground, = walk, ~ water, _ low ground, blank air. The fitting tile follows from the neighbours.
/// The last row goes on down to the lower border.
/// </summary>
public sealed class TileLayout(int firstRow, int rows, params string[] drawing)
{
    readonly int columns = drawing[0].Length;
    /// <summary>For each column, and one more at either side.</summary>
    int[]? deepRows;

    /// <summary>Where no way leads out, the outermost column stops everybody. The client's view leaves it out, and who went there would be out of sight.</summary>
    public bool closedLeft, closedRight;

    char at(int column, int row)
    {
        if (row < firstRow)
            return ' ';
        string line = drawing[Math.Min(row - firstRow, drawing.Length - 1)];
        return line[Math.Clamp(column, 0, columns - 1)];
    }

    bool solid(int column, int row) => at(column, row) is '#' or '_';

    /// <summary>Water, or a bridge right above it.</summary>
    bool isPond(int column, int row) => at(column, row) == '~' || at(column, row) == '=' && at(column, row + 1) == '~';

    bool isTop(int column, int row) => row > 0 && at(column, row) == '#' && at(column, row - 1) is ' ' or '=';

    /// <summary>
    /// The row where deep soil begins: two below the ground that one can stand on, and lower before a step down.
    /// It doesn't rise into narrow hills: it would look like a way in.
    /// </summary>
    int deepRow(int column) => (deepRows ??= [.. Enumerable.Range(-1, columns + 2).Select(findDeepRow)])[column + 1];

    int findDeepRow(int column) => Enumerable.Range(column - 5, 11).Min(middle => Enumerable.Range(middle - 7, 15).Max(firstDeepRow));

    int firstDeepRow(int column)
    {
        int row = firstRow + drawing.Length - 1;
        while (solid(column, row - 1))
            row--;
        return at(column, row - 1) == '~' ? row + 1 : row + 2;
    }

    /// <summary>Columns, rows, then the tile ids row by row, one byte each.</summary>
    public byte[] bytes()
    {
        if (drawing.Any(line => line.Length != columns))
            throw new FormatException("a map whose rows differ in length: " + drawing.First(line => line.Length != columns));
        var w = new BigEndian().int8(columns).int8(rows);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                w.int8(tileFor(column, row));
        return w.bytes;
    }

    /// <summary>The first and the last column of each pond, the row of its bed, and whether a bridge leads over it.</summary>
    public IEnumerable<(int first, int last, int bed, bool isBridged)> ponds()
    {
        for (int row = firstRow; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                if (at(column, row) != '~' || at(column, row - 1) == '~')
                    continue;
                int first = column, bed = row;
                while (at(first, bed) == '~')
                    bed++;
                while (column + 1 < columns && at(column + 1, row) == '~')
                    column++;
                yield return (first, column, bed, at(first, row - 1) == '=');
            }
    }

    int tileFor(int c, int r) => at(c, r) switch
    {
        '=' when isPond(c, r) => Bridge,
        '=' => at(c - 1, r) == '=' ? at(c + 1, r) == '=' ? Walk : WalkRight : at(c + 1, r) == '=' ? WalkLeft : WalkAlone,
        '~' => at(c, r - 1) == '~' ? Water : WaterTop,
        '_' => LowTop,
        '#' => ground(c, r),
        _ => closedLeft && c == 0 || closedRight && c == columns - 1 ? Soil : 0,
    };

    int ground(int c, int r)
    {
        bool openLeft = !solid(c - 1, r) && !isPond(c - 1, r), openRight = !solid(c + 1, r) && !isPond(c + 1, r);
        if (at(c, r - 1) is ' ' or '=' && r > 0)
            return openLeft ? BankLeft : openRight ? BankRight
                : isPond(c + 1, r) ? shore(c + 1, r, ShoreLeft) : isPond(c - 1, r) ? shore(c - 1, r, ShoreRight)
                : variant(c, r, TopCurl, Top, Top3, Top2);
        if (r < rows - 1 && at(c, r + 1) is ' ' or '=')
            return openLeft ? UnderLeft : openRight ? UnderRight : Under;
        if (at(c, r - 1) == '~')
            return at(c - 1, r - 1) != '~' ? BedLeft : at(c + 1, r - 1) != '~' ? BedRight : Bed;
        if (isPond(c - 1, r) || isPond(c + 1, r))
            return isPond(c + 1, r) ? lowShore(c + 1, r, LowShoreLeft) : lowShore(c - 1, r, LowShoreRight);
        if (hangsOver(c - 1, r) || hangsOver(c + 1, r))
            return hangsOver(c - 1, r) ? CeilingStepLeft : CeilingStepRight;
        if (r >= deepRow(c))
            return openLeft ? DeepWallLeft : openRight ? DeepWallRight : deep(c, r);
        if (openLeft || openRight)
            return openLeft ? WallLeft : WallRight;
        return isTop(c - 1, r) ? FootLeft : isTop(c + 1, r) ? FootRight : variant(c, r, SoilCurl, Soil, Soil, Soil2, Soil, Soil3);
    }

    /// <summary>The ceiling of a cave.</summary>
    bool hangsOver(int c, int r) => solid(c, r) && r < rows - 1 && at(c, r + 1) is ' ' or '=';

    /// <summary>Grown ground beside the water at that place; the given one beside a bridge.</summary>
    int shore(int c, int r, int besideBridge)
    {
        int right = besideBridge - ShoreLeft;
        return at(c, r) != '~' ? besideBridge : right + (at(c, r + 1) == '~' ? DeepPondLeft : PondLeft);
    }

    int lowShore(int c, int r, int besideBridge)
    {
        int right = besideBridge - LowShoreLeft;
        return at(c, r) != '~' ? besideBridge : right + (at(c, r - 1) == '~' ? PondFootLeft : at(c, r + 1) == '~' ? PondHeadLeft : PondSideLeft);
    }

    int deep(int c, int r)
    {
        int first = deepRow(c), left = deepRow(c - 1), right = deepRow(c + 1);
        if (r <= right && right > first)
            return r == first ? DeepCornerRight : r == right ? DeepFootRight : DeepSideRight;
        if (r <= left && left > first)
            return r == first ? DeepCornerLeft : r == left ? DeepFootLeft : DeepSideLeft;
        return r == first ? DeepEdge : variant(c, r, DeepCurl, Deep, Deep, Deep2);
    }

    /// <summary>Variants in no order that shows; a curl now and then, never two side by side.</summary>
    static int variant(int c, int r, int curl, params int[] others)
    {
        if ((c * 4 + r * 7) % 13 == 0)
            return curl;
        uint mixed = ((uint)c * 73856093 ^ (uint)r * 19349663 ^ 0x5BD1E995) * 2654435761;
        return others[(mixed >> 16) % others.Length];
    }
}
