/*
 * Holds the maps as drawings in text with hand-placed decorations, and writes them out with the
 * walking rules of the tiles. For each map, draw stores the layout's bytes and a table of
 * decorations; the three packed maps go to the resources, the others to the world folder. The
 * tables come from allDecorations, which adds to the hand-placed ones what springs and ponds bring
 * along. The flags are written once, since they belong to the tile sets and not to a map.
 */
using static Quorvane.Art.Tiles;

namespace Quorvane.Art;

/// <summary>The maps we bring ourselves: three packed ones behind the creation screen, the others for a first small world.</summary>
public static class Maps
{
    /// <summary>
    /// The height given to most layouts; the terraced fields and the cave take 22, the hall 24. The
    /// number before it is the row of the first line of text, so a line's row is that number plus
    /// its place, counted from 0. Home starts at 10, and its fourth line is row 13.
    /// </summary>
    const int Rows = 20;

    /// <summary>Decorations as kind, column and row of the tile on whose upper edge they stand.</summary>
    sealed record Map(int id, TileLayout layout, params (int kind, int column, int row)[] decorations)
    {
        /// <summary>
        /// Kinds that the code itself has to know, numbered like those in the lists below. Only
        /// springs are placed by hand: the one at (11, 49, 10) brings (32, 49, 10) along, at the
        /// same column and row. Each pond adds two more on its bed, wet stones at its last column
        /// and, at its first, wet stones if it is bridged or else reeds. Kinds 29, 30 and 32
        /// therefore need no entry by hand, and one would come on top of those added here.
        /// </summary>
        const int Spring = 11, Reeds = 29, WetStones = 30, SpringEnds = 32;

        /// <summary>With the stones at the ends of a spring, and what grows and lies at the sides of its ponds.</summary>
        public (int kind, int column, int row)[] allDecorations() =>
        [
            .. decorations,
            .. decorations.Where(d => d.kind == Spring).Select(d => d with { kind = SpringEnds }),
            .. layout.ponds().SelectMany(pond => new[] { (pond.isBridged ? WetStones : Reeds, pond.first, pond.bed), (WetStones, pond.last, pond.bed) }),
        ];
    }

    // The creation screen's figure stands in the middle of the view, at y 395: on low ground.
    static readonly TileLayout demo = new(16, Rows,
        "________________________________________________",
        "################################################");

    /// <summary>
    /// All three share the one demo layout and differ in their decorations only, which stand on row
    /// 16, its upper line. The field demo has to stay above this one: static fields are set in the
    /// order of the text, and the maps would otherwise be built with no layout. The kinds are
    /// written here as in the world's maps; table shifts them when it writes.
    /// </summary>
    static readonly Map[] packed =
    [
        new(39, demo, (14, 2, 16), (5, 6, 16), (12, 8, 16), (0, 16, 16), (18, 19, 16), (17, 22, 16), (0, 28, 16), (14, 34, 16), (25, 9, 16), (24, 13, 16)),
        new(40, demo, (15, 2, 16), (19, 6, 16), (26, 9, 16), (2, 16, 16), (15, 19, 16), (19, 22, 16), (2, 28, 16), (15, 34, 16), (24, 13, 16)),
        new(41, demo, (27, 2, 16), (22, 6, 16), (24, 9, 16), (3, 16, 16), (23, 19, 16), (22, 22, 16), (3, 28, 16), (27, 34, 16), (23, 13, 16)),
    ];

    /// <summary>
    /// Each map's first number names its files, so it must be unique within this list. A
    /// decoration's column counts characters from 0 and its row follows from the layout's first
    /// number: in map 21, (5, 14, 13) stands on the fourth line, at the first column where the
    /// slope above has ended. Nothing here moves decorations when the ground is redrawn. A line
    /// added on top therefore needs a first number lower by one, which leaves the rows below as
    /// they are; a column put in shifts everything to its right.
    /// </summary>
    static readonly Map[] world =
    [
        // home on the hillside
        new(21, new(10, Rows,
            "                            =====           ",
            "############                                ",
            "##############                          ####",
            "############################################",
            "############################################") { closedLeft = true },
            (8, 1, 11), (1, 4, 11), (12, 7, 11), (25, 9, 11), (26, 11, 11), (5, 14, 13), (24, 16, 13), (25, 19, 13), (9, 24, 13), (18, 27, 13), (13, 30, 13), (26, 33, 13), (16, 35, 13), (6, 38, 13), (24, 39, 13), (7, 41, 12)),
        // bamboo lane
        new(0, new(8, Rows,
            "                                            =====                       ",
            "                                                                        ",
            "                                 =====                     ######       ",
            "#########                                                 ########      ",
            "###########                   ########                  ############    ",
            "########################====##########====##############################",
            "########################~~~~##########~~~~##############################",
            "########################################################################") { closedLeft = true },
            (15, 1, 11), (0, 4, 11), (12, 7, 11), (15, 12, 13), (25, 14, 13), (18, 16, 13), (15, 19, 13), (26, 21, 13), (24, 23, 13), (15, 31, 12), (23, 33, 12), (25, 35, 12), (19, 43, 13), (15, 45, 13), (24, 47, 13), (8, 49, 13), (18, 52, 13), (27, 62, 10), (25, 60, 10), (26, 66, 12), (15, 68, 13), (7, 70, 13)),
        // lotus landing
        new(1, new(9, Rows,
            "                          ======                                                ",
            "                                              #######                           ",
            "                 ======                      #########            =====         ",
            "                                            ############                        ",
            "#############====##########======###############################====############",
            "#############~~~~##########~~~~~~###############################~~~~############",
            "#############~~~~##########~~~~~~###############################################",
            "################################################################################"),
            (7, 2, 13), (19, 6, 13), (25, 8, 13), (12, 10, 13), (19, 12, 13), (6, 18, 13), (24, 20, 13), (15, 22, 13), (19, 25, 13), (26, 34, 13), (15, 37, 13), (24, 40, 13), (23, 42, 13), (11, 49, 10), (25, 51, 10), (18, 57, 13), (15, 60, 13), (19, 62, 13), (9, 70, 13), (26, 73, 13), (25, 75, 13), (7, 77, 13)),
        // village
        new(2, new(9, Rows,
            "                             =======                            ",
            "                                                                ",
            "##########                                                      ",
            "############                                                    ",
            "##################################====##########################",
            "##################################~~~~##########################",
            "################################################################"),
            (7, 0, 11), (0, 4, 11), (12, 8, 11), (24, 9, 11), (5, 15, 13), (25, 14, 13), (4, 19, 13), (18, 21, 13), (6, 24, 13), (26, 28, 13), (28, 30, 13), (24, 33, 13), (17, 38, 13), (1, 41, 13), (9, 46, 13), (25, 48, 13), (13, 58, 13), (26, 59, 13), (6, 60, 13), (7, 62, 13)),
        // terraced fields
        new(3, new(8, 22,
            "                                                            =====                                   ",
            "                                 ======                                                       ######",
            "        ======                                                                                ######",
            "                                           ############                      ====             ######",
            "                                           ############                ====                   ######",
            "                              ###~~~~~~~###########################                           ######",
            "                ###~~~~~~~~###########################################                        ######",
            "######################################################################~~~~~~~~~~~~##################",
            "####################################################################################################") { closedRight = true },
            (7, 2, 15), (13, 6, 15), (25, 10, 15), (16, 14, 15), (15, 17, 14), (19, 22, 15), (24, 27, 14), (18, 29, 14), (14, 31, 13), (19, 36, 14), (26, 41, 13), (27, 44, 11), (17, 48, 11), (5, 52, 11), (24, 50, 11), (3, 58, 13), (12, 61, 13), (25, 64, 13), (18, 68, 14), (19, 74, 16), (19, 79, 16), (14, 83, 15), (26, 85, 15), (23, 88, 15), (10, 91, 15)),
        // cave
        new(4, new(0, 22,
            "##################################################################################################",
            "##################################################################################################",
            "###################     #######            ##########             ##########                ######",
            "##############                             ##########             ##########                ######",
            "                                                                      ######                ######",
            "                                                                                            ######",
            "                                                                                                  ",
            "                            =====                                                                 ",
            "                                                                                                  ",
            "                                      =====          =====                                        ",
            "                                                                                                  ",
            "                                                                               =====      =====   ",
            "                     #######    =====         ====           ########                             ",
            "                     #######                                 ########                             ",
            "                  #############                          ##############                           ",
            "#############################################~~~~~~###############################################",
            "#############################################~~~~~~###############################################",
            "##################################################################################################") { closedLeft = true, closedRight = true },
            (10, 3, 15), (20, 7, 15), (21, 11, 15), (23, 15, 15), (27, 23, 12), (21, 26, 12), (20, 33, 15), (11, 39, 15), (24, 36, 15), (20, 43, 15), (21, 53, 15), (25, 55, 15), (27, 62, 12), (20, 66, 12), (21, 72, 15), (23, 77, 15), (20, 81, 15), (27, 88, 15), (10, 93, 15)),
        // hall of the lucky wheel, behind the cave: level, for the balls fall to one height
        new(5, new(0, 24,
            "##################################",
            "##################################",
            "##################################",
            "##################################",
            "##################################",
            "##################################",
            "##########      ##################",
            "#######            ###############",
            "####                    ##########",
            "##                          ######",
            "                                  ",
            "                                  ",
            "                                  ",
            "                                  ",
            "                                  ",
            "                                  ",
            "                                  ",
            "##################################",
            "##################################") { closedLeft = true, closedRight = true },
            (10, 3, 17), (6, 7, 17), (20, 10, 17), (31, 14, 17), (6, 22, 17), (4, 27, 17), (5, 30, 17), (27, 32, 17)),
    ];

    /// <summary>
    /// Looks at the hand-placed decorations only, not at those that allDecorations adds. Kind 14
    /// gives true, as map 39 has it; kind 11, which only the world's maps use, gives false.
    /// </summary>
    public static bool isPacked(int decoration) => packed.Any(map => map.decorations.Any(d => d.kind == decoration));

    public static void draw(Output o)
    {
        foreach (var map in packed)
        {
            o.res.file("mymap/" + map.id, map.layout.bytes);
            // The packed maps' kinds are raised by LowKinds, so kind 14 is written as LowKinds +
            // 14. The world's tables below start from 0 and keep the numbers as they stand above.
            o.res.file("mymap/mapTable" + map.id, () => table(map, Decorations.LowKinds));
        }
        foreach (var map in world)
        {
            o.world.file("maps/" + map.id, map.layout.bytes);
            o.world.file($"maps/{map.id}.decorations", () => table(map));
        }
        // One file serves all maps, as a tile means the same in each of them.
        o.world.file("tileflags", flags);
    }

    /// <summary>Count, then kind, column and row of each, as the map message has them too.</summary>
    static byte[] table(Map map, int firstKind = 0)
    {
        // Fetched once, so that the count and the entries written after it come from the same
        // list, with the added stones and reeds in both.
        var decorations = map.allDecorations();
        var w = new BigEndian().int16(decorations.Length);
        // Three numbers of 16 bits for each, after a count of 16 bits: ten decorations make 62
        // bytes. The order of the fields is part of the format.
        foreach (var (kind, column, row) in decorations)
            w.int16(firstKind + kind).int16(column).int16(row);
        return w.bytes;
    }

    /// <summary>What each tile means for walking, as a server sends it: sets; for each set its flags; for each flag the tiles that carry it.</summary>
    static byte[] flags()
    {
        // The groups differ in what they stop. Tops and walks can be stood on and stop nobody from
        // the side or from below. Each of the eight edges stops one direction only, so it appears
        // in exactly one of the lists for 4 and 8; a new edge has to be entered there as well as
        // here.
        int[] tops = [Top, Top2, Top3, TopCurl, LowTop], walks = [Walk, WalkLeft, WalkRight, WalkAlone, Bridge], edges = [BankLeft, BankRight, ShoreLeft, ShoreRight, PondLeft, PondRight, DeepPondLeft, DeepPondRight];
        // The inside of the ground: these 36 stop movement from both sides and heads from below,
        // and can be stood on. A tile such as Soil thus stands in four lists, with flags that add
        // up to 2 + 4 + 8 + 8192 = 8206, while BankLeft gets 2 + 4 = 6.
        int[] fills = [Soil, Soil2, Soil3, SoilCurl, DeepEdge, Deep, Deep2, DeepCurl, WallLeft, WallRight, DeepWallLeft, DeepWallRight, Under, UnderLeft, UnderRight, Bed, LowShoreLeft, LowShoreRight,
            DeepCornerLeft, DeepCornerRight, DeepSideLeft, DeepSideRight, DeepFootLeft, DeepFootRight, FootLeft, FootRight,
            PondFootLeft, PondFootRight, PondSideLeft, PondSideRight, PondHeadLeft, PondHeadRight, BedLeft, BedRight, CeilingStepLeft, CeilingStepRight];
        (int flag, int[] tiles)[] meaning =
        [
            (2, [.. tops, .. walks, .. edges, .. fills]), // can be stood on
            // shadows end at tiles that stop anybody, so plain tops don't
            (4, [.. fills, BankLeft, ShoreRight, PondRight, DeepPondRight]), // stops who moves right
            (8, [.. fills, BankRight, ShoreLeft, PondLeft, DeepPondLeft]), // stops who moves left
            (32, [Water]),
            (64, [WaterTop]), // wave above, slow to wade through
            (128, [WaterTop]),
            (8192, fills), // stops heads
        ];
        var w = new BigEndian().int8(TileSet.all.Length);
        // Every set gets the same table, for the tile numbers mean the same in all of them; only
        // the number of sets matters here. One table takes 209 bytes: 1 for the count of flags, 7
        // * 5 for the flags with their counts, and 173 for the tiles.
        foreach (var _ in TileSet.all)
        {
            w.int8(meaning.Length);
            foreach (var (flag, tiles) in meaning)
            {
                // The flag needs the wider number, as 8192 does not fit one byte. The count and
                // the tiles have one byte each, so a list has to stay short enough for that; the
                // longest, for flag 2, has 54.
                w.int32(flag).int8(tiles.Length);
                foreach (int tile in tiles)
                    w.int8(tile);
            }
        }
        return w.bytes;
    }
}
