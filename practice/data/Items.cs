using static Quorvane.Practice.ItemOptions;

namespace Quorvane.Practice;

/// <summary>Everything that can be owned.</summary>
public static class Items
{
    public const int Everybody = 3, FirstIcon = 100;

    /// <summary>The second suit of each people.</summary>
    public static readonly int[] FineShirts = [6, 10, 14], FineTrousers = [7, 11, 15];

    public const int PracticeGloves = 18, Bean = 24, GoldenBean = 25, Tea = 27, Gold = 28, Gem = 29, Ruby = 30, Burr = 31, KiteTail = 32;
    public const int TurnipTop = 33, LanternFlame = 34, UmbrellaRib = 35, Dumpling = 36, MillstoneChip = 37, StrawHat = 57, FestivalDrum = 64;
    public const int LuckyTicket = 68, ChickenLeg = 74, RiceBall = 43;
    public const int LakeWindStone = 39, EmberWindStone = 40, ForestWindStone = 41, StarShard = 42, EmberStar = 65, LakeStar = 66, LeafStar = 67;
    /// <summary>The card of each monster, in their order.</summary>
    public const int FirstCard = 100;
    /// <summary>The card of each inhabitant.</summary>
    public const int FirstFriendCard = 120;
    /// <summary>A book for each skill of each people, in their order.</summary>
    public const int FirstBook = 150;
    /// <summary>By the number of the flag; the first takes it down.</summary>
    public const int FirstFlag = 160;
    // the client closes its panel when one of these is used
    public const int Capsule = 193, EndlessCapsule = 194;

    static readonly Text
        plain = new("Mặc từ nhỏ, vá đôi chỗ, nhưng gió không lùa được.", "Worn since childhood and patched twice, but no wind gets through.", "Dipakai sejak kecil, sudah ditambal, tapi angin tak tembus."),
        fine = new("Thợ may ở chợ phiên khâu, đường chỉ chắc như lời hứa.", "Sewn at the hill market, with seams as firm as a promise.", "Jahitan pasar bukit, sekuat janji."),
        festive = new("Để dành cho ngày hội thả diều. Và cho những trận ra trò.", "Kept for the kite festival. And for fights worth watching.", "Disimpan untuk pesta layang-layang. Dan untuk duel yang seru."),
        stormy = new("Rèn từ gió của Hang Đốm Sáng.", "Forged from the winds of Glimmer Cave.", "Ditempa dari angin Gua Kerlip.");

    public static readonly ItemKind[] all =
    [
        // three peoples, what they start with
        new(0, ItemType.Shirt, new("Áo vải chàm", "Indigo jacket", "Baju nila"), plain, 0, 2, 40, effects: [(Armor, 2)]),
        new(1, ItemType.Trousers, new("Quần vải chàm", "Indigo trousers", "Celana nila"), plain, 0, 1, 40, effects: [(Hp, 20)]),
        new(2, ItemType.Shirt, new("Áo lá mận", "Plum leaf tunic", "Tunik daun prem"), plain, 1, 13, 40, effects: [(Armor, 2)]),
        new(3, ItemType.Trousers, new("Quần lá mận", "Plum leaf trousers", "Celana daun prem"), plain, 1, 12, 40, effects: [(Hp, 20)]),
        new(4, ItemType.Shirt, new("Áo lông đỏ gạch", "Rust fleece vest", "Rompi wol merah bata"), plain, 2, 8, 40, effects: [(Armor, 2)]),
        new(5, ItemType.Trousers, new("Quần thùng đỏ gạch", "Rust wide trousers", "Celana lebar merah bata"), plain, 2, 7, 40, effects: [(Hp, 20)]),
        // two better suits each
        new(6, ItemType.Shirt, new("Áo cánh diều đỏ", "Red kite jacket", "Baju layangan merah"), fine, 0, 65, 600, effects: [(Armor, 6)]),
        new(7, ItemType.Trousers, new("Quần cánh diều đỏ", "Red kite trousers", "Celana layangan merah"), fine, 0, 66, 500, effects: [(Hp, 60)]),
        new(8, ItemType.Shirt, new("Áo hội lam sẫm", "Deep blue festival jacket", "Baju pesta biru tua"), festive, 0, 67, gems: 12, power: 15_000, effects: [(Armor, 14), (Rare, 2)]),
        new(9, ItemType.Trousers, new("Quần hội lam sẫm", "Deep blue festival trousers", "Celana pesta biru tua"), festive, 0, 68, gems: 10, power: 15_000, effects: [(Hp, 150), (Rare, 2)]),
        new(10, ItemType.Shirt, new("Áo lá non", "Young leaf tunic", "Tunik daun muda"), fine, 1, 69, 600, effects: [(Armor, 6)]),
        new(11, ItemType.Trousers, new("Quần lá non", "Young leaf trousers", "Celana daun muda"), fine, 1, 70, 500, effects: [(Hp, 60)]),
        new(12, ItemType.Shirt, new("Áo hội cánh sen", "Lotus festival tunic", "Tunik pesta teratai"), festive, 1, 71, gems: 12, power: 15_000, effects: [(Armor, 14), (Rare, 2)]),
        new(13, ItemType.Trousers, new("Quần hội cánh sen", "Lotus festival trousers", "Celana pesta teratai"), festive, 1, 72, gems: 10, power: 15_000, effects: [(Hp, 150), (Rare, 2)]),
        new(14, ItemType.Shirt, new("Áo lông xanh hồ", "Lake fleece vest", "Rompi wol danau"), fine, 2, 73, 600, effects: [(Armor, 6)]),
        new(15, ItemType.Trousers, new("Quần thùng xanh hồ", "Lake wide trousers", "Celana lebar danau"), fine, 2, 74, 500, effects: [(Hp, 60)]),
        new(16, ItemType.Shirt, new("Áo hội lông tím", "Plum festival vest", "Rompi pesta ungu"), festive, 2, 75, gems: 12, power: 15_000, effects: [(Armor, 14), (Rare, 2)]),
        new(17, ItemType.Trousers, new("Quần hội lông tím", "Plum festival trousers", "Celana pesta ungu"), festive, 2, 76, gems: 10, power: 15_000, effects: [(Hp, 150), (Rare, 2)]),
        // for everybody
        new(PracticeGloves, ItemType.Gloves, new("Găng tập võ", "Practice gloves", "Sarung tangan latihan"), new("Êm với người, không êm với cọc gỗ.", "Kind to people, less so to posts.", "Lembut pada orang, tidak pada tiang."), gold: 300, effects: [(Attack, 8)]),
        new(19, ItemType.Gloves, new("Găng hội võ", "Festival gloves", "Sarung tangan pesta"), festive, gems: 8, power: 15_000, effects: [(Attack, 25), (Rare, 2)]),
        new(20, ItemType.Shoes, new("Giày cỏ bện", "Woven shoes", "Sepatu anyam"), new("Nhẹ đến mức quên là đang đi.", "So light that you forget you're walking.", "Ringan sampai lupa sedang berjalan."), gold: 260, effects: [(Mp, 40)]),
        new(21, ItemType.Shoes, new("Giày vượt đồi", "Hill boots", "Sepatu bukit"), fine, gems: 6, power: 15_000, effects: [(Mp, 120)]),
        new(22, ItemType.Charm, new("Bùa gió nhẹ", "Breeze charm", "Jimat sepoi"), new("Kêu leng keng khi sắp đổi gió.", "Tinkles when the wind is about to turn.", "Berdenting saat angin hendak berubah."), gold: 450, effects: [(Critical, 3)]),
        new(23, ItemType.Charm, new("Bùa gió mận", "Plum wind charm", "Jimat angin prem"), festive, gems: 9, power: 15_000, effects: [(Critical, 8), (Rare, 2)]),
        new(24, ItemType.Bean, new("Đậu thần nhà trồng", "Home-grown bean", "Kacang kebun"), new("Một hạt là lại sức.", "One bean, and you're on your feet again.", "Sebutir saja, tenaga pulih."), gold: 20, effects: [(Heals, 200), (Refreshes, 200)]),
        new(25, ItemType.Bean, new("Đậu vàng", "Golden bean", "Kacang emas"), new("Một hạt bằng năm hạt thường.", "Worth five of the common ones.", "Satu butir setara lima butir biasa."), gems: 1, effects: [(Heals, 1000), (Refreshes, 1000)]),
        new(26, ItemType.Food, new("Bầu nước mát", "Gourd of cool water", "Labu air sejuk"), new("Múc từ khe đá trong hang.", "Drawn from the spring in the cave.", "Diambil dari mata air gua."), gold: 12, effects: [(Refreshes, 80)]),
        new(27, ItemType.Food, new("Trà gừng", "Ginger tea", "Teh jahe"), new("Ấm bụng, ấm cả nắm đấm.", "Warms the belly, and the fists.", "Menghangatkan perut, juga tinju."), gold: 18, effects: [(Heals, 120)]),
        new(28, ItemType.Gold, new("Vàng", "Gold", "Gold"), ""),
        new(29, ItemType.Gem, new("Ngọc", "Gem", "Gem"), ""),
        new(30, ItemType.Ruby, new("Hồng ngọc", "Ruby", "Ruby"), ""),
        new(Burr, ItemType.Trophy, new("Vỏ dẻ gai", "Chestnut burr", "Kulit kastanye"), new("Còn gai. Cứ 5 cái già làng đổi 2 viên ngọc.", "Still prickly. The elder swaps every five of them for two gems.", "Masih berduri. Tetua menukar setiap lima dengan dua gem."), gold: 15),
        new(KiteTail, ItemType.Trophy, new("Đuôi diều", "Kite tail", "Ekor layang-layang"), new("Vẫn ngoe nguẩy khi có gió.", "It still wags when the wind blows.", "Masih bergoyang kalau ada angin."), gold: 25),
        // what other monsters leave
        new(TurnipTop, ItemType.Trophy, new("Lá củ cải", "Turnip top", "Daun lobak"), new("Còn tươi, còn cau có.", "Still fresh, and still surly.", "Masih segar, masih cemberut."), gold: 18),
        new(LanternFlame, ItemType.Trophy, new("Đốm lửa đèn", "Lantern flame", "Api lampion"), new("Ấm tay mà không bỏng.", "Warms the hand and never burns it.", "Menghangatkan tangan tanpa membakar."), gold: 40),
        new(UmbrellaRib, ItemType.Trophy, new("Gọng ô", "Umbrella rib", "Rusuk payung"), new("Thợ rèn dùng để vá ống bễ.", "The smith mends his bellows with it.", "Pandai besi menambal peniup apinya dengan ini."), gold: 32),
        new(Dumpling, ItemType.Food, new("Bánh bao bí ẩn", "Mystery dumpling", "Bakpao misterius"), new("Không ai biết nhân gì. Ngon là được.", "Nobody knows what's inside. It tastes good.", "Tak ada yang tahu isinya. Yang penting enak."), gold: 30, effects: [(Heals, 220)]),
        new(MillstoneChip, ItemType.Trophy, new("Mảnh cối đá", "Millstone chip", "Serpihan batu giling"), new("Nặng như một lời hứa cũ.", "As heavy as an old promise.", "Seberat janji lama."), gold: 400),
        // for the smith
        new(LakeWindStone, ItemType.WindStone, new("Đá gió hồ", "Lake wind stone", "Batu angin danau"), new("Thợ rèn ép vào áo và quần.", "The smith works it into jackets and trousers.", "Pandai besi menempanya ke baju dan celana."), gold: 250),
        new(EmberWindStone, ItemType.WindStone, new("Đá gió lửa", "Ember wind stone", "Batu angin bara"), new("Thợ rèn ép vào găng và bùa.", "The smith works it into gloves and charms.", "Pandai besi menempanya ke sarung tangan dan jimat."), gold: 250),
        new(ForestWindStone, ItemType.WindStone, new("Đá gió rừng", "Forest wind stone", "Batu angin hutan"), new("Thợ rèn ép vào giày, mũ và đồ đeo lưng.", "The smith works it into shoes, hats and packs.", "Pandai besi menempanya ke sepatu, topi, dan barang punggung."), gold: 250),
        new(StarShard, ItemType.StarStone, new("Mảnh sao", "Star shard", "Serpihan bintang"), new("Thợ rèn dùng để mở ô sao. Bảy mảnh thành một ngôi sao.", "Opens star slots at the smith's. Seven of them make a star.", "Pandai besi membuka slot bintang dengannya. Tujuh serpihan jadi satu bintang."), gems: 2),
        new(EmberStar, ItemType.StarStone, new("Sao lửa", "Ember star", "Bintang bara"), star("găng hay bùa", "gloves or a charm", "sarung tangan atau jimat"), gems: 3),
        new(LakeStar, ItemType.StarStone, new("Sao hồ", "Lake star", "Bintang danau"), star("áo hay quần", "a jacket or trousers", "baju atau celana"), gems: 3),
        new(LeafStar, ItemType.StarStone, new("Sao lá", "Leaf star", "Bintang daun"), star("giày, mũ hay đồ đeo lưng", "shoes, a hat or a pack", "sepatu, topi, atau barang punggung"), gems: 3),
        // more from the basket
        new(RiceBall, ItemType.Food, new("Cơm nắm", "Rice ball", "Nasi kepal"), new("Gói lá chuối, còn ấm.", "Wrapped in a leaf and still warm.", "Dibungkus daun, masih hangat."), gold: 25, effects: [(Heals, 180)]),
        new(44, ItemType.Food, new("Đào chín", "Ripe peach", "Persik matang"), new("Cắn một miếng, ngọt chảy tới khuỷu tay.", "Sweet down to the elbows.", "Sekali gigit, manisnya menetes sampai siku."), gold: 45, effects: [(Heals, 200), (Refreshes, 150)]),
        new(45, ItemType.Food, new("Mì nóng", "Hot noodles", "Mi panas"), new("Húp hết mới được đứng dậy.", "Nobody gets up before the bowl is empty.", "Habiskan dulu, baru berdiri."), gold: 70, effects: [(Heals, 450)]),
        new(46, ItemType.Food, new("Trà sen", "Lotus tea", "Teh teratai"), new("Uống chậm thôi, gió không chạy mất đâu.", "Sip it slowly. The wind won't run away.", "Minum pelan-pelan, angin tak akan lari."), gold: 40, effects: [(Refreshes, 220)]),
        new(47, ItemType.Tonic, new("Mật gió", "Wind honey", "Madu angin"), new("Trong hai phút, nắm đấm nặng như cối đá.", "For two minutes your fists weigh like millstones.", "Selama dua menit tinjumu seberat batu giling."), gold: 80, effects: [(Attack, 30)]),
        new(ChickenLeg, ItemType.Food, new("Đùi gà", "Chicken leg", "Paha ayam"), new("Ở nhà lúc nào cũng có người nấu thừa một cái.", "Somebody at home always cooks one too many.", "Di rumah selalu ada yang memasak kelebihan satu."), effects: [(Heals, 300), (Refreshes, 100)]),
        // hats, and what is carried on the back
        new(StrawHat, ItemType.Hat, new("Nón lá", "Straw hat", "Caping"), new("Che nắng, che mưa, che cả ngủ gật.", "Keeps off sun and rain, and hides a nap.", "Menahan panas dan hujan, juga menutupi kantuk."), part: 0, gold: 350, effects: [(Hp, 30)]),
        new(58, ItemType.Hat, new("Vòng hoa đồi", "Hill wreath", "Mahkota bunga bukit"), new("Hoa hái sớm nay, ong vẫn còn theo.", "Picked this morning. The bees came along.", "Dipetik tadi pagi, lebahnya masih ikut."), part: 1, gold: 420, effects: [(Mp, 40)]),
        new(59, ItemType.Hat, new("Mũ lông đỏ", "Plumed helmet", "Helm berjambul"), festive, part: 2, gems: 8, power: 15_000, effects: [(Armor, 8), (Rare, 2)]),
        new(63, ItemType.Pack, new("Diều đeo lưng", "Kite for the back", "Layang-layang punggung"), new("Có gió đẩy giúp một tay.", "Lets the wind lend a hand.", "Angin ikut mendorong."), part: 0, gold: 800, effects: [(Mp, 60)]),
        new(FestivalDrum, ItemType.Pack, new("Trống hội", "Festival drum", "Genderang pesta"), festive, part: 3, gems: 10, power: 15_000, effects: [(Hp, 120), (Rare, 2)]),
        // for those who have been through the cave
        new(69, ItemType.Gloves, new("Găng bão", "Storm gloves", "Sarung tangan badai"), stormy, rubies: 6, power: 60_000, effects: [(Attack, 60), (Rare, 3), (EmberSeal, 1)]),
        new(70, ItemType.Shoes, new("Giày bão", "Storm boots", "Sepatu badai"), stormy, rubies: 5, power: 60_000, effects: [(Mp, 300), (Rare, 3), (LakeSeal, 1)]),
        new(71, ItemType.Charm, new("Bùa bão", "Storm charm", "Jimat badai"), stormy, rubies: 7, power: 60_000, effects: [(Critical, 14), (Rare, 3), (LeafSeal, 1)]),
        // fun and travel
        new(LuckyTicket, ItemType.Ticket, new("Vé vòng quay", "Lucky-wheel ticket", "Tiket roda hoki"), new("Một vé, một lần thử vận.", "One ticket, one try at luck.", "Satu tiket, satu kali coba peruntungan."), gems: 1),
        .. Creatures.monsters.Select((monster, i) => new ItemKind(FirstCard + i, ItemType.Card,
            new($"Thẻ {monster.name.vietnamese.ToLower()}", $"Card: {monster.name.english}", $"Kartu: {monster.name.indonesian}"),
            new("Dùng để xếp vào bộ sưu tập.", "Use it to put it into your collection.", "Gunakan untuk memasukkannya ke koleksi."), picture: 280 + i)),
        .. Inhabitants.all.Select((friend, i) => new ItemKind(FirstFriendCard + i, ItemType.Card,
            new($"Thẻ {friend.name}", $"Card: {friend.name}", $"Kartu: {friend.name}"),
            new("Dùng để xếp vào bộ sưu tập.", "Use it to put it into your collection.", "Gunakan untuk memasukkannya ke koleksi."), picture: 380 + Ranks.placeOf(friend.head))),
        .. Skills.peoples.SelectMany((people, race) => people.skills.Select((skill, kind) => new ItemKind(FirstBook + race * people.skills.Length + kind, ItemType.Book,
            new($"Sách {skill.name.vietnamese}", $"Book: {skill.name.english}", $"Kitab {skill.name.indonesian}"),
            new("Đọc xong là biết, khỏi chờ đủ sức mạnh.", "Read it, and you needn't wait until you're strong enough.", "Baca saja, tak perlu menunggu cukup kuat."), race, picture: 50))),
        .. Flags.all.Select((flag, i) => new ItemKind(FirstFlag + i, ItemType.Flag, flag.name, "", picture: flag.icon - FirstIcon, effects: [(flag.option, 1)])),
        new(Capsule, ItemType.Capsule, new("Ống gió", "Wind capsule", "Kapsul angin"), new("Mở nắp, nói tên nơi muốn đến.", "Open it and say where you want to go.", "Buka dan sebut tempat tujuanmu."), gold: 60, picture: 72),
        new(EndlessCapsule, ItemType.Capsule, new("Ống gió vô tận", "Endless wind capsule", "Kapsul angin abadi"), new("Như ống gió thường, nhưng không bao giờ cạn.", "Like the common one, but it never runs out.", "Seperti yang biasa, tapi tak pernah habis."), rubies: 3, picture: 73),
    ];

    static readonly Dictionary<int, ItemKind> byId = all.ToDictionary(item => item.id);

    /// <summary>Throws KeyNotFoundException for a number that no item has.</summary>
    public static ItemKind find(int id) => byId[id];

    public static ItemKind? tryFind(int id) => byId.GetValueOrDefault(id);

    static Text star(string vietnamese, string english, string indonesian) => new(
        $"Thợ rèn gắn vào ô sao còn trống của {vietnamese}: mọi chỉ số tăng 5%.",
        $"In an empty star slot of {english}, it makes all values 5% better.",
        $"Dipasang di slot bintang kosong pada {indonesian}, semua nilainya naik 5%.");
}
