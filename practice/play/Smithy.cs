namespace Quorvane.Practice;

/// <summary>What the smith can do: each job says what it needs, and what becomes of it.</summary>
static class Smithy
{
    /// <summary>How the client plays the end of a job.</summary>
    public enum Scene { Risen = 2, Broken = 3, Joined = 4, Melted = 5, Changed = 6, Surprise = 7, Smoke = 8 }

    /// <param name="work">takes the slots that the player has chosen; gives the end, or the reason why it can't begin</param>
    public sealed record Job(Text caption, Text title, Text hint, Func<Player, int[], Outcome> work);

    /// <param name="icon">of what has come out</param>
    /// <param name="firstIcon">of what it was before, where the scene shows it</param>
    public sealed record Outcome(Scene scene, int icon = -1, int firstIcon = -1, Text? refusal = null)
    {
        public static implicit operator Outcome(Text refusal) => new(default, refusal: refusal);
    }

    public const int HighestLevel = 14, MostSlots = 8, ShardsForStar = 7, FeeForLevel = 40, FeeForChange = 30, LeastInPot = 3;

    /// <summary>Which stones fit which things, by the winds that they come from.</summary>
    static readonly (int stone, int star, ItemType[] fits)[] winds =
    [
        (Items.LakeWindStone, Items.LakeStar, [ItemType.Shirt, ItemType.Trousers]),
        (Items.EmberWindStone, Items.EmberStar, [ItemType.Gloves, ItemType.Charm]),
        (Items.ForestWindStone, Items.LeafStar, [ItemType.Shoes, ItemType.Hat, ItemType.Pack]),
    ];

    static readonly int[] surprises =
        [Items.LuckyTicket, Items.Capsule, Items.StarShard, Items.GoldenBean, Items.EmberWindStone, Items.LakeWindStone, Items.ForestWindStone, Items.Gem, Items.ChickenLeg];

    static readonly Text
        onePiece = new("Đặt đúng một món đồ mặc và một loại đá thôi.", "Lay down one thing to wear and one kind of stone.", "Letakkan satu barang pakai dan satu jenis batu."),
        wrongStone = new("Loại đá này không hợp với món đó.", "That stone doesn't suit this piece.", "Batu itu tidak cocok untuk barang ini."),
        highest = new("Món này không thể tốt hơn được nữa!", "This piece can't get any better!", "Barang ini tidak bisa lebih baik lagi!"),
        noSlot = new("Chưa có ô sao trống. Mở bằng mảnh sao trước đã.", "There is no free star slot. Open one with star shards first.", "Belum ada slot bintang kosong. Buka dulu dengan serpihan."),
        sevenShards = new("Chú cần bảy mảnh sao.", "I need seven star shards.", "Aku butuh tujuh serpihan bintang."),
        oneStone = new("Đặt một loại đá gió thôi.", "Lay down one kind of wind stone.", "Letakkan satu jenis batu angin."),
        moreThings = new("Ba món trở lên, nồi mới sôi.", "The pot wants three things or more.", "Kualinya mau tiga barang atau lebih."),
        noMoney = new("Bạn không đủ tiền trả công.", "You can't pay for the work.", "Uangmu tak cukup untuk upahnya.");

    public static readonly Job[] jobs =
    [
        new(new("Nâng\ncấp", "Make it\nbetter", "Tingkat-\nkan"), new("Nâng cấp đồ", "A better piece", "Barang yang lebih baik"),
            new("Đặt một món đồ và đá gió hợp với nó: hồ cho áo quần, lửa cho găng và bùa, rừng cho thứ khác. Cấp càng cao càng tốn đá và càng cần may mắn.",
                "Lay down a piece and wind stones that suit it: lake for jackets and trousers, ember for gloves and charms, forest for the rest. High levels take more stones, and more luck.",
                "Letakkan barang dan batu angin yang cocok: danau untuk baju dan celana, bara untuk sarung tangan dan jimat, hutan untuk lainnya. Makin tinggi, makin banyak batu dan hoki."), upgrade),
        new(new("Gắn\nsao", "Set\nstars", "Pasang\nbintang"), new("Ô sao và sao", "Slots and stars", "Slot dan bintang"),
            new("Mảnh sao mở một ô mới trên món đồ. Sao gắn vào ô trống làm nó mạnh thêm.", "Star shards open a new slot in a piece. A star in a free slot makes it stronger.", "Serpihan bintang membuka slot baru. Bintang di slot kosong menambah kekuatan."), setStar),
        new(new("Đúc\nsao", "Cast\na star", "Cetak\nbintang"), new("Bảy mảnh, một sao", "Seven shards, one star", "Tujuh serpihan, satu bintang"),
            new("Đặt bảy mảnh sao.", "Lay down seven star shards.", "Letakkan tujuh serpihan bintang."), meltStar),
        new(new("Đổi\nđá", "Change\na stone", "Ubah\nbatu"), new("Đổi gió trong đá", "Another wind", "Angin yang lain"),
            new("Đặt một viên đá gió, nó sẽ thành loại khác.", "Lay down a wind stone: it becomes another.", "Letakkan batu angin: ia jadi jenis lain."), changeStone),
        new(new("Nồi\nmay rủi", "The lucky\npot", "Kuali\nhoki"), new("Nồi may rủi", "The lucky pot", "Kuali hoki"),
            new("Bỏ ba món trở lên, mỗi thứ một cái. Có khi ra món lạ, có khi ra khói.", "Throw in three things or more, one of each. Sometimes it's a surprise, sometimes smoke.", "Masukkan tiga barang atau lebih, satu-satu. Kadang kejutan, kadang cuma asap."), stir),
    ];

    // ---- the jobs

    public static int chanceOf(int level) => Math.Max(25, 100 - 10 * (level - 1));

    static Outcome upgrade(Player player, int[] slots)
    {
        if (split(player, slots, ItemType.WindStone) is not var (piece, stone))
            return onePiece;
        Character c = player.character;
        int next = c.bag[piece]!.level + 1;
        if (next > HighestLevel)
            return highest;
        if (windOf(c.bag[piece]!.kind).stone != c.bag[stone]!.item)
            return wrongStone;
        if (c.bag[stone]!.quantity < next)
            return new Text($"Lần này cần {next} viên đá.", $"This time it takes {next} stones.", $"Kali ini perlu {next} batu.");
        if (!c.pay(Money.Gold, next * FeeForLevel))
            return noMoney;
        c.remove(stone, next);
        if (Random.Shared.Next(100) >= chanceOf(next))
            return new(Scene.Broken);
        c.bag[piece] = c.bag[piece]! with { level = next };
        return new(Scene.Risen);
    }

    static Outcome setStar(Player player, int[] slots)
    {
        if (split(player, slots, ItemType.StarStone) is not var (piece, stone))
            return onePiece;
        Character c = player.character;
        Stack thing = c.bag[piece]!;
        if (c.bag[stone]!.item == Items.StarShard)
        {
            int shards = thing.starSlots + 1;
            if (shards > MostSlots)
                return highest;
            if (c.bag[stone]!.quantity < shards)
                return new Text($"Ô tiếp theo cần {shards} mảnh sao.", $"The next slot takes {shards} star shards.", $"Slot berikutnya perlu {shards} serpihan.");
            c.remove(stone, shards);
            c.bag[piece] = thing with { starSlots = shards };
        }
        else
        {
            if (thing.stars >= thing.starSlots)
                return noSlot;
            if (windOf(thing.kind).star != c.bag[stone]!.item)
                return wrongStone;
            c.remove(stone);
            c.bag[piece] = thing with { stars = thing.stars + 1 };
        }
        return new(Scene.Joined, thing.kind.icon);
    }

    static Outcome meltStar(Player player, int[] slots)
    {
        Character c = player.character;
        if (slots is not [var slot] || c.bag[slot] is not { item: Items.StarShard, quantity: >= ShardsForStar })
            return sevenShards;
        int star = winds[Random.Shared.Next(winds.Length)].star;
        return exchange(c, slot, ShardsForStar, star) ? new Outcome(Scene.Melted, Items.find(star).icon) : ItemRequests.bagFull;
    }

    static Outcome changeStone(Player player, int[] slots)
    {
        Character c = player.character;
        if (slots is not [var slot] || c.bag[slot] is not { kind.type: ItemType.WindStone } stone)
            return oneStone;
        if (c.gold < FeeForChange)
            return noMoney;
        int next = winds[(Array.FindIndex(winds, wind => wind.stone == stone.item) + 1) % winds.Length].stone;
        if (!exchange(c, slot, 1, next))
            return ItemRequests.bagFull;
        c.pay(Money.Gold, FeeForChange);
        return new(Scene.Changed, Items.find(next).icon, stone.kind.icon);
    }

    static Outcome stir(Player player, int[] slots)
    {
        Character c = player.character;
        if (slots.Length < LeastInPot)
            return moreThings;
        if (slots.Any(slot => Errands.spare(c, c.bag[slot]!) == 0))
            return ShopRequests.waitedFor;
        foreach (int slot in slots)
            c.remove(slot);
        if (Random.Shared.Next(3) == 0)
            return new(Scene.Smoke);
        ItemKind prize = Items.find(surprises[Random.Shared.Next(surprises.Length)]);
        if (prize.type == ItemType.Gem)
            c.earn(Money.Gems, 1);
        else if (!c.take(prize))
        {
            c.receive(new Gift(new Stack(prize.id, 1), new("Thợ rèn: từ nồi của chú đấy!", "The smith: out of my pot!", "Pandai besi: dari kualiku!")));
            player.session.notify(GiftRequests.keptForYou);
        }
        return new(Scene.Surprise, prize.icon);
    }

    // ---- what they share

    /// <summary>The one thing to wear and the one stone among the chosen slots.</summary>
    static (int piece, int stone)? split(Player player, int[] slots, ItemType stone)
    {
        Stack?[] bag = player.character.bag;
        if (slots.Length != 2)
            return null;
        int piece = Array.Find(slots, slot => bag[slot]!.kind.isWorn), other = slots[0] == piece ? slots[1] : slots[0];
        return bag[piece]!.kind.isWorn && bag[other]!.kind.type == stone ? (piece, other) : null;
    }

    static (int stone, int star, ItemType[] fits) windOf(ItemKind piece) => Array.Find(winds, wind => wind.fits.Contains(piece.type));

    /// <summary>False, with nothing changed, when there is no room for the new thing.</summary>
    static bool exchange(Character c, int slot, int quantity, int item)
    {
        Stack before = c.bag[slot]!;
        c.remove(slot, quantity);
        if (c.take(Items.find(item)))
            return true;
        c.bag[slot] = before;
        return false;
    }
}
