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
    public const int Village = 2, Field = 3, Cave = 4;

    /// <summary>Where newcomers arrive, and whoever returns home.</summary>
    public static readonly (int x, int y) Start = (300, 312);

    public static readonly MapKind[] all =
    [
        new(Village, new("Làng Đón Gió", "Windgate Village", "Desa Gerbang Angin"), 1, 0, 0, [1],
            [new(912, 240, 960, 336, Field, 90, 312)],
            [new(Creatures.Elder, 8, 13), new(Creatures.Trader, 22, 13), new(Creatures.Guide, 35, 13)],
            [new(Creatures.Post, 31, 13)]),
        new(Field, new("Ruộng Diều Bay", "Kite Terraces", "Sawah Layang-Layang"), 1, 0, 1, [2],
            [new(0, 240, 48, 336, Village, 870, 312), new(864, 264, 912, 336, Cave, 90, 312, isDoor: true)],
            [],
            [new(Creatures.Chestnut, 8, 13), new(Creatures.Chestnut, 12, 13), new(Creatures.Chestnut, 34, 13), new(Creatures.Kite, 24, 10), new(Creatures.Kite, 30, 10)]),
        new(Cave, new("Hang Đốm Sáng", "Glimmer Cave", "Gua Kerlip"), 4, 11, 0, [],
            [new(48, 264, 96, 336, Field, 820, 312, isDoor: true)],
            [],
            [new(Creatures.Chestnut, 10, 13), new(Creatures.Chestnut, 25, 13), new(Creatures.Kite, 20, 8), new(Creatures.Kite, 32, 9)]),
    ];

    public static MapKind find(int id) => all.First(map => map.id == id);
}
