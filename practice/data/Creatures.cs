namespace Quorvane.Practice;

public enum Gait { Still, Walks = 1, Flies = 4, Hops = 5 }

/// <summary>A kind of monster. Its id is its place in the list; cards in saved bags go by it, so new ones come last.</summary>
/// <param name="range">how far it strays from home, in pixels</param>
/// <param name="shot">what it throws at somebody out of its reach, by the client's list of darts</param>
/// <param name="isGreat">one for several players; it has its own frames and blows</param>
public sealed record MonsterKind(Text name, Gait gait, int hp, int damage, int power, int level, int range = 0, int speed = 0, int shot = 0, int trophy = -1, bool isGreat = false);

/// <summary>Somebody to talk to. The client treats some ids in its own ways: 3 is a chest, 4 a tree, 5 to 11 come and go.</summary>
/// <param name="head">the first of three parts: body and legs follow; -1 for what isn't a person</param>
/// <param name="portrait">the icon of their face: one after another, as the art draws them</param>
public sealed record PersonKind(int id, Text name, int head = -1, int portrait = 0);

public static class Creatures
{
    public const int Post = 0, Chestnut = 1, Kite = 2, Turnip = 3, Lantern = 4, Umbrella = 5, Steamer = 6, Millstone = 7;
    public const int Elder = 0, Trader = 1, Guide = 2, GiftChest = 3, BeanTree = 4, StorageKeeper = 12, Smith = 13, StallKeeper = 14, WheelKeeper = 54;

    public const int BeanTreeIcon = 270;
    /// <summary>Where the beans hang, from the picture's upper left corner.</summary>
    public static readonly (int x, int y)[] BeanPlaces = [(9, 35), (17, 38), (27, 40), (37, 41), (47, 38), (55, 35), (23, 28), (43, 29)];

    public static readonly MonsterKind[] monsters =
    [
        new(new("Cọc tập võ", "Training post", "Tiang latihan"), Gait.Still, 120, 0, 20, 1),
        new(new("Dẻ gai", "Grumpy chestnut", "Kastanye gusar"), Gait.Walks, 110, 12, 120, 2, 60, 1, shot: 3, trophy: Items.Burr),
        new(new("Diều đứt dây", "Runaway kite", "Layang-layang lepas"), Gait.Flies, 170, 24, 300, 4, 70, 1, shot: 4, trophy: Items.KiteTail),
        new(new("Củ cải cau có", "Surly turnip", "Lobak cemberut"), Gait.Walks, 180, 17, 190, 3, 50, 1, shot: 1, trophy: Items.TurnipTop),
        new(new("Lồng đèn lạc hội", "Stray lantern", "Lampion tersesat"), Gait.Flies, 480, 40, 320, 5, 60, 1, shot: 5, trophy: Items.LanternFlame),
        new(new("Ô bỏ quên", "Forgotten umbrella", "Payung terlupakan"), Gait.Hops, 400, 34, 270, 5, 50, 1, shot: 4, trophy: Items.UmbrellaRib),
        new(new("Xửng hấp bí ẩn", "Mystery steamer", "Kukusan misterius"), Gait.Walks, 900, 55, 470, 6, 50, 1, shot: 6, trophy: Items.Dumpling),
        new(new("Cối đá lăn", "Rolling millstone", "Batu giling"), Gait.Walks, 3000, 55, 2000, 9, 120, 3, trophy: Items.MillstoneChip, isGreat: true),
    ];

    public static readonly PersonKind[] people =
    [
        new(Elder, new("Già làng", "Village elder", "Tetua desa"), 77, 249),
        new(Trader, new("Cô Sáu Gùi", "Sau Gui", "Sau Gui"), 80, 250),
        new(Guide, new("Chị dẫn đường", "Guide", "Pemandu"), 83, 251),
        new(GiftChest, new("Rương quà", "Gift chest", "Peti hadiah")),
        new(BeanTree, new("Cây đậu", "Bean tree", "Pohon kacang")),
        new(StorageKeeper, new("Bà giữ kho", "Storehouse keeper", "Penjaga gudang"), 86, 252),
        new(Smith, new("Thợ rèn", "Smith", "Pandai besi"), 89, 253),
        new(StallKeeper, new("Anh ký gửi", "Stallkeeper", "Penjaga lapak"), 92, 254),
        new(WheelKeeper, new("Cô quay số", "Wheel keeper", "Penjaga roda"), 95, 255),
    ];

    public static PersonKind person(int id) => people.First(person => person.id == id);
}
