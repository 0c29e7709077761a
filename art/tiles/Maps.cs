using static Quorvane.Art.Tiles;

namespace Quorvane.Art;

/// <summary>The maps we bring ourselves: three packed ones behind the creation screen, three for a first small world.</summary>
public static class Maps
{
    const int Rows = 20;

    /// <summary>Decorations as kind, column and row of the tile on whose upper edge they stand.</summary>
    record Map(int id, TileLayout layout, params (int kind, int column, int row)[] decorations);

    // The creation screen's figure stands in the middle of the view, at y 395: on low ground.
    static readonly TileLayout demo = new(16, Rows,
        "________________________________________________",
        "################################################");

    static readonly Map[] packed =
    [
        new(39, demo, (14, 2, 16), (5, 6, 16), (12, 8, 16), (0, 16, 16), (18, 19, 16), (17, 22, 16), (0, 28, 16), (14, 34, 16), (25, 9, 16), (24, 13, 16)),
        new(40, demo, (15, 2, 16), (19, 6, 16), (26, 9, 16), (2, 16, 16), (15, 19, 16), (19, 22, 16), (2, 28, 16), (15, 34, 16), (24, 13, 16)),
        new(41, demo, (27, 2, 16), (22, 6, 16), (24, 9, 16), (3, 16, 16), (23, 19, 16), (22, 22, 16), (3, 28, 16), (27, 34, 16), (23, 13, 16)),
    ];

    static readonly Map[] world =
    [
        // village
        new(2, new(9, Rows,
            "                  =====                 ",
            "                                        ",
            "                                        ",
            "            ######                      ",
            "########################################"),
            (0, 6, 13), (12, 9, 13), (5, 11, 13), (17, 14, 12), (18, 16, 12), (4, 21, 13), (6, 25, 13), (9, 28, 13), (1, 33, 13), (7, 37, 13), (8, 2, 13), (24, 18, 13), (25, 11, 13), (26, 30, 13)),
        // field
        new(3, new(7, Rows,
            "                                        ",
            "                       ====             ",
            "                                        ",
            "         ====                           ",
            "                 ####                   ",
            "              #########      ====       ",
            "##########################~~~~~~########",
            "########################################"),
            (7, 2, 13), (13, 6, 13), (14, 12, 13), (16, 18, 11), (18, 21, 12), (15, 24, 13), (19, 28, 14), (17, 33, 13), (10, 36, 13), (25, 8, 13), (26, 16, 12), (24, 34, 13)),
        // cave
        new(4, new(0, Rows,
            "########################################",
            "########################################",
            "##########     ########      ###########",
            "######            ###             ######",
            "##                                    ##",
            "                                        ",
            "                                        ",
            "               ====                     ",
            "                          ====          ",
            "        ====                            ",
            "                     ===                ",
            "                ####                    ",
            "              #######          ####     ",
            "########################################"),
            (10, 3, 13), (20, 7, 13), (21, 12, 13), (27, 18, 11), (20, 23, 13), (23, 27, 13), (21, 33, 12), (20, 37, 13)),
    ];

    public static bool isPacked(int decoration) => packed.Any(map => map.decorations.Any(d => d.kind == decoration));

    public static void draw(Output o)
    {
        foreach (var map in packed)
        {
            o.res.file("mymap/" + map.id, map.layout.bytes);
            o.res.file("mymap/mapTable" + map.id, () => table(map, Decorations.LowKinds));
        }
        foreach (var map in world)
        {
            o.world.file("maps/" + map.id, map.layout.bytes);
            o.world.file($"maps/{map.id}.decorations", () => table(map));
        }
        o.world.file("tileflags", flags);
    }

    /// <summary>Count, then kind, column and row of each, as the map message has them too.</summary>
    static byte[] table(Map map, int firstKind = 0)
    {
        var w = new BigEndian().int16(map.decorations.Length);
        foreach (var (kind, column, row) in map.decorations)
            w.int16(firstKind + kind).int16(column).int16(row);
        return w.bytes;
    }

    /// <summary>What each tile means for walking, as a server sends it: sets; for each set its flags; for each flag the tiles that carry it.</summary>
    static byte[] flags()
    {
        int[] tops = [Top, Top2, Top3, TopCurl, LowTop], walks = [Walk, WalkLeft, WalkRight, WalkAlone];
        int[] fills = [Soil, Soil2, Soil3, SoilCurl, DeepEdge, Deep, Deep2, DeepCurl, WallLeft, WallRight, DeepWallLeft, DeepWallRight, Under, UnderLeft, UnderRight];
        (int flag, int[] tiles)[] meaning =
        [
            (2, [.. tops, .. walks, BankLeft, BankRight, .. fills]), // can be stood on
            (4, [.. fills, BankLeft]), // stops who moves right
            (8, [.. fills, BankRight]), // stops who moves left
            (32, [Water]),
            (64, [WaterTop]), // wave above, slow to wade through
            (128, [WaterTop]),
            (8192, fills), // stops heads
        ];
        var w = new BigEndian().int8(TileSet.all.Length);
        foreach (var _ in TileSet.all)
        {
            w.int8(meaning.Length);
            foreach (var (flag, tiles) in meaning)
            {
                w.int32(flag).int8(tiles.Length);
                foreach (int tile in tiles)
                    w.int8(tile);
            }
        }
        return w.bytes;
    }
}
