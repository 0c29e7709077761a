namespace Quorvane.Automation;

/// <summary>The world as the travel to named places knows it; it has some maps that the other lacks.</summary>
static class XMapGraph
{
    /// <summary>From, to, person, line of the menu, and the line of a second menu where there is one.</summary>
    static readonly int[][] guides =
    [
        [24, 25, 10, 0], [25, 24, 11, 0], [45, 48, 19, 3], [48, 45, 20, 3, 0], [48, 50, 20, 3, 1], [50, 48, 44, 0], [24, 26, 10, 1], [26, 24, 12, 0],
        [25, 26, 11, 1], [26, 25, 12, 1], [24, 84, 10, 2], [25, 84, 11, 2], [26, 84, 12, 2], [19, 68, 12, 1], [68, 19, 12, 0], [80, 131, 60, 0],
        [27, 102, 38, 1], [28, 102, 38, 1], [29, 102, 38, 1], [102, 24, 38, 1], [27, 53, 25, 0], [52, 129, 23, 3], [0, 149, 67, 3, 0],
        [139, 25, 63, 1], [139, 26, 63, 2], [24, 139, 63, 0], [139, 24, 63, 0], [19, 126, 53, 0], [126, 19, 53, 0], [0, 122, 49, 0], [80, 160, 60, 0],
    ];

    /// <summary>Homes, and where their doors lead. Nobody travels there by name.</summary>
    static readonly (int from, int to)[] waysOut = [(21, 0), (22, 7), (23, 14)];

    /// <summary>Ways on foot lead in both directions.</summary>
    static readonly int[][] chains =
    [
        [42, 0, 1, 2, 3, 4, 5, 6], [3, 27, 28, 29, 30], [2, 24], [1, 47, 46, 45], [5, 29], [47, 111],
        [53, 58, 59, 60, 61, 62, 55, 56, 54, 57], [53, 27],
        [43, 7, 8, 9, 11, 12, 13, 10], [11, 31, 32, 33, 34], [9, 25], [13, 33],
        [52, 44, 14, 15, 16, 17, 18, 20, 19], [17, 35, 36, 37, 38], [16, 26], [20, 37],
        [68, 69, 70, 71, 72, 64, 65, 63, 66, 67, 73, 74, 75, 76, 77, 81, 82, 83, 79, 80],
        [102, 92, 93, 94, 96, 97, 98, 99, 100, 103],
        [109, 108, 107, 110, 106], [109, 105], [109, 106], [106, 107], [108, 105], [131, 132, 133], [80, 105],
        [160, 161, 162, 163], [139, 140], [149, 147, 152, 151, 148], [122, 123, 124],
    ];

    /// <summary>Built for the first journey.</summary>
    static readonly Lazy<MapGraph> built = new(build);
    public static MapGraph links => built.Value;

    static MapGraph build()
    {
        var graph = new MapGraph();
        foreach (int[] way in guides)
            graph.addLink(way[0], new(way[1], way[2], way[3], way.Length > 4 ? way[4] : -1));
        foreach (int[] chain in chains)
            graph.addChain(chain);
        foreach (var (home, door) in waysOut)
            graph.addLink(home, new(door));
        return graph;
    }

    /// <summary>Every place that this server has.</summary>
    public static int[] places() => [.. chains.SelectMany(chain => chain).Concat(guides.Select(way => way[1])).Distinct().Where(TileMap.hasMap).Order()];
}
