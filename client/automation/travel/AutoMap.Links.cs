namespace Quorvane.Automation;

// The world as the travel knows it.
public sealed partial class AutoMap
{
    const int FerryGroup = 4;

    /// <summary>Ways on foot lead in both directions.</summary>
    static readonly int[][] chains =
    [
        [0, 21], [1, 47], [47, 111], [2, 24], [5, 29], [7, 22], [9, 25], [13, 33], [14, 23], [16, 26], [20, 37], [39, 21], [40, 22], [41, 23],
        [109, 105], [109, 106], [106, 107], [108, 105], [80, 105],
        [3, 27, 28, 29, 30], [11, 31, 32, 33, 34], [17, 35, 36, 37, 38],
        [109, 108, 107, 110, 106], [47, 46, 45, 48], [131, 132, 133],
        [42, 0, 1, 2, 3, 4, 5, 6], [43, 7, 8, 9, 11, 12, 13, 10], [52, 44, 14, 15, 16, 17, 18, 20, 19],
        [53, 58, 59, 60, 61, 62, 55, 56, 54, 57],
        [68, 69, 70, 71, 72, 64, 65, 63, 66, 67, 73, 74, 75, 76, 77, 81, 82, 83, 79, 80],
        [102, 92, 93, 94, 96, 97, 98, 99, 100, 103],
    ];

    /// <summary>Who takes travellers where, by which line of the menu.</summary>
    static readonly (int from, int to, int npc, int option)[] guides =
    [
        (19, 68, 12, 1), (19, 109, 12, 0), (24, 25, 10, 0), (24, 26, 10, 1), (24, 84, 10, 2), (25, 24, 11, 0), (25, 26, 11, 1), (25, 84, 11, 2),
        (26, 24, 12, 0), (26, 25, 12, 1), (26, 84, 12, 2), (27, 102, 38, 1), (27, 53, 25, 0), (28, 102, 38, 1), (29, 102, 38, 1), (45, 46, 19, 3),
        (52, 127, 44, 0), (52, 129, 23, 3), (52, 113, 23, 2), (68, 19, 12, 0), (80, 131, 60, 0), (102, 27, 38, 1), (113, 52, 22, 4), (127, 52, 44, 2),
        (129, 52, 23, 3), (131, 80, 60, 1),
    ];

    public static readonly MapGraph links = buildLinks();

    /// <summary>What the travel menu offers first.</summary>
    public static readonly (string caption, int[] maps)[] groups =
    [
        ("Vùng Đồi Gió", [42, 21, 0, 1, 2, 3, 4, 5, 6, 27, 28, 29, 30, 47, 42, 24, 46, 45, 48, 53, 58, 59, 60, 61, 62, 55, 56, 54, 57]),
        ("Rừng Lá Mận", [43, 22, 7, 8, 9, 11, 12, 13, 10, 31, 32, 33, 34, 43, 25]),
        ("Cao Nguyên Than", [44, 23, 14, 15, 16, 17, 18, 20, 19, 35, 36, 37, 38, 52, 44, 26, 84, 113, 127, 129]),
        ("Đảo Mây", [68, 69, 70, 71, 72, 64, 65, 63, 66, 67, 73, 74, 75, 76, 77, 81, 82, 83, 79, 80, 131, 132, 133]),
        ("Thành Phố Mai", [102, 92, 93, 94, 96, 97, 98, 99, 100, 103]),
        ("Xứ Băng", [109, 108, 107, 110, 106, 105]),
    ];

    static MapGraph buildLinks()
    {
        var graph = new MapGraph();
        foreach (int[] chain in chains)
            graph.addChain(chain);
        foreach (var (from, to, npc, option) in guides)
            graph.addLink(from, new(to, npc, option));
        return graph;
    }
}
