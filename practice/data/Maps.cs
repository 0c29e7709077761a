namespace Quorvane.Practice;

/// <summary>A way to another map, in pixels. A door is entered on purpose, other exits by walking into them.</summary>
public sealed record Exit(int minX, int minY, int maxX, int maxY, int target, int x, int y, bool isDoor = false)
{
    public bool isNear(int atX, int atY, int distance) =>
        minX - distance <= atX && atX <= maxX + distance && minY - distance <= atY && atY <= maxY + distance;
}

/// <summary>Where a monster lives or somebody stands, by the tile whose upper edge is under the feet.</summary>
public sealed record Spawn(int kind, int column, int row)
{
    public int x => column * 24 + 12;
    public int y => row * 24;
}

/// <param name="background">the client's design, in the light of a variant</param>
/// <param name="weather">kinds of weather that the client knows</param>
public sealed record MapKind(int id, Text name, int tileSet, int background, int variant, int[] weather, Exit[] exits, Spawn[] people, Spawn[] monsters);

public static class Maps
{
    public const int Lane = 0, Landing = 1, Village = 2, Field = 3, Cave = 4, Hall = 5, Home = 21;

    /// <summary>Where newcomers arrive, and whoever returns home.</summary>
    public static readonly (int x, int y) Start = (372, 312);

    public static readonly MapKind[] all =
    [
        new(Home, new("Nhà Sườn Đồi", "Hillside Home", "Rumah Lereng Bukit"), 1, 0, 0, [],
            [new(1008, 240, 1056, 312, Lane, 150, 264)],
            [new(Creatures.BeanTree, 21, 13)],
            []),
        new(Lane, new("Ngõ Tre Xanh", "Bamboo Lane", "Jalan Bambu"), 1, 1, 0, [1],
            [new(84, 216, 132, 288, Home, 930, 312, isDoor: true), new(1680, 264, 1728, 336, Landing, 90, 312)],
            [],
            [
                new(Creatures.Chestnut, 17, 13), new(Creatures.Turnip, 22, 13), new(Creatures.Chestnut, 34, 12), new(Creatures.Kite, 40, 8),
                new(Creatures.Turnip, 48, 13), new(Creatures.Chestnut, 54, 13), new(Creatures.Turnip, 61, 10),
            ]),
        new(Landing, new("Bến Sen", "Lotus Landing", "Dermaga Teratai"), 2, 4, 0, [],
            [new(0, 264, 48, 336, Lane, 1640, 312), new(1872, 264, 1920, 336, Village, 90, 264)],
            [],
            [
                new(Creatures.Turnip, 9, 13), new(Creatures.Umbrella, 23, 13), new(Creatures.Kite, 30, 8), new(Creatures.Umbrella, 41, 13),
                new(Creatures.Kite, 50, 6), new(Creatures.Turnip, 58, 13), new(Creatures.Umbrella, 71, 13),
            ]),
        new(Village, new("Làng Đón Gió", "Windgate Village", "Desa Gerbang Angin"), 1, 0, 0, [1],
            [new(1488, 264, 1536, 336, Field, 90, 360), new(0, 216, 48, 288, Landing, 1830, 312)],
            [
                new(Creatures.GiftChest, 2, 11), new(Creatures.StorageKeeper, 7, 11), new(Creatures.Elder, 12, 13), new(Creatures.Trader, 18, 13),
                new(Creatures.StallKeeper, 22, 13), new(Creatures.BeanTree, 26, 13), new(Creatures.Smith, 32, 13), new(Creatures.WheelKeeper, 43, 13), new(Creatures.Guide, 57, 13),
            ],
            [new(Creatures.Post, 50, 13), new(Creatures.Post, 53, 13)]),
        new(Field, new("Ruộng Diều Bay", "Kite Terraces", "Sawah Layang-Layang"), 1, 0, 1, [2],
            [new(0, 312, 48, 384, Village, 1440, 312), new(2152, 288, 2240, 384, Cave, 160, 360, isDoor: true)],
            [],
            [
                new(Creatures.Chestnut, 8, 15), new(Creatures.Chestnut, 12, 15), new(Creatures.Kite, 23, 10), new(Creatures.Kite, 37, 8),
                new(Creatures.Turnip, 46, 11), new(Creatures.Turnip, 51, 11), new(Creatures.Chestnut, 58, 13), new(Creatures.Chestnut, 62, 13),
                new(Creatures.Kite, 73, 9), new(Creatures.Kite, 79, 8), new(Creatures.Turnip, 86, 15), new(Creatures.Post, 65, 13),
            ]),
        new(Cave, new("Hang Đốm Sáng", "Glimmer Cave", "Gua Kerlip"), 4, 11, 0, [],
            [new(60, 288, 120, 384, Field, 2080, 360, isDoor: true), new(2200, 288, 2288, 384, Hall, 160, 408, isDoor: true)],
            [],
            [
                new(Creatures.Turnip, 10, 15), new(Creatures.Umbrella, 15, 15), new(Creatures.Lantern, 24, 8), new(Creatures.Steamer, 34, 15),
                new(Creatures.Umbrella, 41, 15), new(Creatures.Lantern, 47, 9), new(Creatures.Steamer, 65, 12), new(Creatures.Lantern, 64, 7), new(Creatures.Umbrella, 72, 15), new(Creatures.Millstone, 86, 15),
            ]),
        // the client places whoever plays there at 470, 408
        new(Hall, new("Sảnh Đèn Quay", "Hall of Whirling Lanterns", "Aula Lampion Berputar"), 4, 11, 0, [],
            [new(60, 336, 120, 432, Cave, 2130, 360, isDoor: true)],
            [new(Creatures.WheelKeeper, 25, 17)],
            []),
    ];

    public static MapKind find(int id) => all.First(map => map.id == id);

    /// <summary>The exit with which the shortest way begins; null when there is none.</summary>
    public static Exit? wayTo(MapKind from, int target)
    {
        var ways = new Queue<(MapKind map, Exit? first)>([(from, null)]);
        var seen = new HashSet<int> { from.id };
        while (ways.TryDequeue(out var way))
        {
            if (way.map.id == target)
                return way.first;
            foreach (Exit exit in way.map.exits)
                if (seen.Add(exit.target))
                    ways.Enqueue((find(exit.target), way.first ?? exit));
        }
        return null;
    }
}
