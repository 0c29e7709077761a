namespace Quorvane.Practice;

public enum ItemType { Shirt, Trousers, Gloves, Shoes, Charm = 4, Bean = 6, Gold = 9, Gem = 10, Trophy = 27, Food = 29 }

/// <summary>A kind of item. Its id is its place in the list; its picture lies at the same place among the item icons.</summary>
/// <param name="race">who can wear it: 0 to 2, or 3 for everybody</param>
/// <param name="part">what shirt and trousers look like on their wearer</param>
/// <param name="effects">option and value</param>
public sealed record ItemKind(ItemType type, Text name, Text description, int race = Items.Everybody, int part = -1,
    int gold = 0, int gems = 0, int power = 0, params (int option, int value)[] effects)
{
    public int id => Array.IndexOf(Items.all, this);
    public int icon => Items.FirstIcon + id;
    public bool isMoney => type is ItemType.Gold or ItemType.Gem;
    public bool isWorn => type <= ItemType.Charm;
    public bool isStacked => !isWorn;

    public int effect(int option) => effects.Where(effect => effect.option == option).Sum(effect => effect.value);
}

public static class Items
{
    public const int Everybody = 3, FirstIcon = 100;

    // options, by their place in the list of names
    public const int Attack = 0, Armor = 1, Critical = 2, Heals = 3, Refreshes = 4, Hp = 6, Mp = 7;

    /// <summary>The second suit of each people.</summary>
    public static readonly int[] FineShirts = [6, 10, 14], FineTrousers = [7, 11, 15];

    public const int Bean = 24, Gold = 28, Gem = 29, Burr = 31, KiteTail = 32;

    /// <summary>"#" is the value.</summary>
    public static readonly Text[] options =
    [
        new("Sức đánh +#", "Attack +#", "Serangan +#"),
        new("Giáp +#", "Armour +#", "Pertahanan +#"),
        new("Chí mạng +#%", "Critical +#%", "Kritis +#%"),
        new("Hồi # HP", "Restores # HP", "Memulihkan # HP"),
        new("Hồi # KI", "Restores # KI", "Memulihkan # KI"),
        new("Cấp #", "Level #", "Tingkat #"),
        new("HP +#", "HP +#", "HP +#"),
        new("KI +#", "KI +#", "KI +#"),
    ];

    static readonly Text
        plain = new("Mặc từ nhỏ, vá đôi chỗ, nhưng gió không lùa được.", "Worn since childhood and patched twice, but no wind gets through.", "Dipakai sejak kecil, sudah ditambal, tapi angin tak tembus."),
        fine = new("Thợ may ở chợ phiên khâu, đường chỉ chắc như lời hứa.", "Sewn at the hill market, with seams as firm as a promise.", "Jahitan pasar bukit, sekuat janji."),
        festive = new("Để dành cho ngày hội thả diều. Và cho những trận ra trò.", "Kept for the kite festival. And for fights worth watching.", "Disimpan untuk pesta layang-layang. Dan untuk duel yang seru.");

    public static readonly ItemKind[] all =
    [
        // three peoples, what they start with
        new(ItemType.Shirt, new("Áo vải chàm", "Indigo jacket", "Baju nila"), plain, 0, 2, 40, effects: [(Armor, 2)]),
        new(ItemType.Trousers, new("Quần vải chàm", "Indigo trousers", "Celana nila"), plain, 0, 1, 40, effects: [(Hp, 20)]),
        new(ItemType.Shirt, new("Áo lá mận", "Plum leaf tunic", "Tunik daun prem"), plain, 1, 13, 40, effects: [(Armor, 2)]),
        new(ItemType.Trousers, new("Quần lá mận", "Plum leaf trousers", "Celana daun prem"), plain, 1, 12, 40, effects: [(Hp, 20)]),
        new(ItemType.Shirt, new("Áo lông đỏ gạch", "Rust fleece vest", "Rompi wol karat"), plain, 2, 8, 40, effects: [(Armor, 2)]),
        new(ItemType.Trousers, new("Quần thùng đỏ gạch", "Rust wide trousers", "Celana lebar karat"), plain, 2, 7, 40, effects: [(Hp, 20)]),
        // two better suits each
        new(ItemType.Shirt, new("Áo cánh diều đỏ", "Red kite jacket", "Baju layang merah"), fine, 0, 65, 600, effects: [(Armor, 6)]),
        new(ItemType.Trousers, new("Quần cánh diều đỏ", "Red kite trousers", "Celana layang merah"), fine, 0, 66, 500, effects: [(Hp, 60)]),
        new(ItemType.Shirt, new("Áo hội lam sẫm", "Deep blue festival jacket", "Baju pesta biru tua"), festive, 0, 67, gems: 12, power: 15_000, effects: [(Armor, 14)]),
        new(ItemType.Trousers, new("Quần hội lam sẫm", "Deep blue festival trousers", "Celana pesta biru tua"), festive, 0, 68, gems: 10, power: 15_000, effects: [(Hp, 150)]),
        new(ItemType.Shirt, new("Áo lá non", "Young leaf tunic", "Tunik daun muda"), fine, 1, 69, 600, effects: [(Armor, 6)]),
        new(ItemType.Trousers, new("Quần lá non", "Young leaf trousers", "Celana daun muda"), fine, 1, 70, 500, effects: [(Hp, 60)]),
        new(ItemType.Shirt, new("Áo hội cánh sen", "Lotus festival tunic", "Tunik pesta teratai"), festive, 1, 71, gems: 12, power: 15_000, effects: [(Armor, 14)]),
        new(ItemType.Trousers, new("Quần hội cánh sen", "Lotus festival trousers", "Celana pesta teratai"), festive, 1, 72, gems: 10, power: 15_000, effects: [(Hp, 150)]),
        new(ItemType.Shirt, new("Áo lông xanh hồ", "Lake fleece vest", "Rompi wol danau"), fine, 2, 73, 600, effects: [(Armor, 6)]),
        new(ItemType.Trousers, new("Quần thùng xanh hồ", "Lake wide trousers", "Celana lebar danau"), fine, 2, 74, 500, effects: [(Hp, 60)]),
        new(ItemType.Shirt, new("Áo hội lông tím", "Plum festival vest", "Rompi pesta ungu"), festive, 2, 75, gems: 12, power: 15_000, effects: [(Armor, 14)]),
        new(ItemType.Trousers, new("Quần hội lông tím", "Plum festival trousers", "Celana pesta ungu"), festive, 2, 76, gems: 10, power: 15_000, effects: [(Hp, 150)]),
        // for everybody
        new(ItemType.Gloves, new("Găng tập võ", "Practice gloves", "Sarung tangan latihan"), new("Êm với người, không êm với cọc gỗ.", "Kind to people, less so to posts.", "Lembut pada orang, tidak pada tiang."), gold: 300, effects: [(Attack, 8)]),
        new(ItemType.Gloves, new("Găng hội võ", "Festival gloves", "Sarung tangan pesta"), festive, gems: 8, power: 15_000, effects: [(Attack, 25)]),
        new(ItemType.Shoes, new("Giày cỏ bện", "Woven shoes", "Sepatu anyam"), new("Nhẹ đến mức quên là đang đi.", "So light that you forget you're walking.", "Ringan sampai lupa sedang berjalan."), gold: 260, effects: [(Mp, 40)]),
        new(ItemType.Shoes, new("Giày vượt đồi", "Hill boots", "Sepatu bukit"), fine, gems: 6, power: 15_000, effects: [(Mp, 120)]),
        new(ItemType.Charm, new("Bùa gió nhẹ", "Breeze charm", "Jimat sepoi"), new("Kêu leng keng khi sắp đổi gió.", "Tinkles when the wind is about to turn.", "Berdenting saat angin hendak berubah."), gold: 450, effects: [(Critical, 3)]),
        new(ItemType.Charm, new("Bùa gió mận", "Plum wind charm", "Jimat angin prem"), festive, gems: 9, power: 15_000, effects: [(Critical, 8)]),
        new(ItemType.Bean, new("Đậu xanh nhà trồng", "Home-grown bean", "Kacang kebun"), new("Một hạt là lại sức.", "One bean, and you're on your feet again.", "Sebutir saja, tenaga pulih."), gold: 20, effects: [(Heals, 200), (Refreshes, 200)]),
        new(ItemType.Bean, new("Đậu vàng", "Golden bean", "Kacang emas"), new("Cây chỉ cho vài hạt mỗi mùa.", "The tree gives only a few each season.", "Pohonnya hanya memberi beberapa tiap musim."), gems: 1, effects: [(Heals, 1000), (Refreshes, 1000)]),
        new(ItemType.Food, new("Bầu nước mát", "Gourd of cool water", "Labu air sejuk"), new("Múc từ khe đá trong hang.", "Drawn from the spring in the cave.", "Diambil dari mata air gua."), gold: 12, effects: [(Refreshes, 80)]),
        new(ItemType.Food, new("Trà gừng", "Ginger tea", "Teh jahe"), new("Ấm bụng, ấm cả nắm đấm.", "Warms the belly, and the fists.", "Menghangatkan perut, juga tinju."), gold: 18, effects: [(Heals, 120)]),
        new(ItemType.Gold, new("Vàng", "Gold", "Emas"), ""),
        new(ItemType.Gem, new("Ngọc", "Gem", "Permata"), ""),
        new(ItemType.Gem, new("Ngọc đỏ", "Red gem", "Permata merah"), ""),
        new(ItemType.Trophy, new("Vỏ dẻ gai", "Chestnut burr", "Kulit kastanye"), new("Còn gai. Cô hàng rong mua với giá tốt.", "Still prickly. The trader pays well for it.", "Masih berduri. Pedagang mau membelinya."), gold: 15),
        new(ItemType.Trophy, new("Đuôi diều", "Kite tail", "Ekor layang-layang"), new("Vẫn ngoe nguẩy khi có gió.", "It still wags when the wind blows.", "Masih bergoyang kalau ada angin."), gold: 25),
    ];
}
