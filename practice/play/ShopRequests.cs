namespace Quorvane.Practice;

/// <summary>What the trader sells and buys, and what the books teach.</summary>
static class ShopRequests
{
    // how the client shows a shop, and what each ware's price looks like there
    const int Goods = 0, Lessons = 1, OtherMoney = 3, Stacks = 8;
    const int AskFirst = 0;

    public static readonly RequestTable table = new()
    {
        [6] = buy,
        [7] = sell,
    };

    static readonly (Text title, ItemType[] types)[] tabs =
    [
        (new("Quần\náo", "Clothes", "Baju"), [ItemType.Shirt, ItemType.Trousers, ItemType.Hat, ItemType.Pack]),
        (new("Găng\ngiày", "Gear", "Aksesori"), [ItemType.Gloves, ItemType.Shoes, ItemType.Charm]),
        (new("Ăn\nuống", "Food", "Bekal"), [ItemType.Bean, ItemType.Food, ItemType.Tonic]),
        (new("Đá và\nđồ lạ", "Stones\n& more", "Batu\ndll."), [ItemType.WindStone, ItemType.StarStone, ItemType.Ticket, ItemType.Capsule]),
    ];

    /// <summary>Cheaper by the armful; the price for all of it, in gold and in gems.</summary>
    static readonly (Stack stack, int gold, int gems)[] armfuls =
    [
        (new(Items.Bean, 20), 320, 4), (new(Items.RiceBall, 10), 200, 0), (new(Items.Tea, 10), 140, 2),
        (new(Items.StarShard, 7), 0, 11), (new(Items.Capsule, 5), 240, 3),
    ];

    public static readonly Text waitedFor = new("Mấy thứ đó có người đang chờ cháu mang về đấy.", "Somebody is waiting for you to bring these home.", "Ada yang menunggu kamu membawanya pulang.");

    static readonly Text
        tooDear = new("Bạn chưa đủ tiền.", "You can't afford that yet.", "Uangmu belum cukup."),
        tooHard = new("Bạn chưa đủ tiềm năng.", "You need more potential.", "Potential-mu belum cukup."),
        noTrophies = new("Cháu có chiến lợi phẩm nào đâu!", "But you have no trophies!", "Tapi kamu tidak punya hasil buruan!"),
        thanks = new("Vỏ để nhóm bếp, đuôi để buộc quà, còn lại rồi cũng có việc dùng. Cảm ơn nhé!", "Burrs for the stove, tails for presents, and I'll find a use for the rest. Thank you!", "Kulit untuk tungku, ekor untuk pita kado, sisanya pasti ada gunanya. Terima kasih!"),
        sold = new("Mua bán vui vẻ nhé!", "A pleasure doing business!", "Senang berbisnis denganmu!"),
        armful = new("Mua\nsỉ", "By the\narmful", "Borongan"),
        rarities = new("Hàng\nhiếm", "Rare\nthings", "Barang\nlangka"),
        books = new("Sách\nkỹ năng", "Skill\nbooks", "Kitab\njurus");

    static bool suits(Player player, ItemKind item) => item.race == Items.Everybody || item.race == player.race;

    // ---- what lies on the counter

    public static void open(Player player)
    {
        ItemKind[] all = [.. Items.all.Where(item => (item.gold > 0 || item.gems > 0) && suits(player, item))];
        show(player, Goods, buyGoods, [.. tabs.Select(tab => (tab.title, all.Where(item => tab.types.Contains(item.type)).ToArray()))],
            (p, item) => p.s(item.id).i(item.gold, item.gems));
    }

    /// <summary>The icon beside a price.</summary>
    const int SmallRuby = 7224;

    public static void openRarities(Player player) =>
        show(player, OtherMoney, buyGoods, [(rarities, [.. Items.all.Where(item => item.rubies > 0 && suits(player, item))])],
            (p, item) => p.s(item.id).s(SmallRuby).i(item.rubies));

    public static void openArmfuls(Player player) =>
        show(player, Stacks, buyArmful, [(armful, armfuls)], (p, ware) => p.s(ware.stack.item).i(ware.gold, ware.gems, ware.stack.quantity), ware => ware.stack.kind);

    public static void openLessons(Player player)
    {
        (ItemKind book, int level, long price)[] offered =
            [.. Enumerable.Range(0, Skills.Whirl + 1).Select(kind => lesson(player, kind)).OfType<(ItemKind, int, long)>()];
        show(player, Lessons, buyLesson, [(books, offered)], (p, ware) => p.s(ware.book.id).l(ware.price), ware => ware.book);
    }

    /// <summary>The next level of a skill; null when all is learnt.</summary>
    static (ItemKind book, int level, long price)? lesson(Player player, int kind)
    {
        int next = Skills.levelOf(player.character, kind) + 1;
        ItemKind book = Items.find(Items.FirstBook + player.race * (Skills.Whirl + 1) + kind);
        return Skills.priceOfBook(next) is { } price ? (book with { effects = [(ItemOptions.Teaches, next)] }, next, price) : null;
    }

    static void show(Player player, int kind, Action<Player, int, int, int> counter, (Text, ItemKind[])[] tabs, Action<Packet, ItemKind> writePrice) =>
        show(player, kind, counter, tabs, writePrice, item => item);

    /// <summary>A ware: its number and price, what it can do, and how it would look on the player.</summary>
    static void show<T>(Player player, int kind, Action<Player, int, int, int> counter, (Text title, T[] wares)[] tabs, Action<Packet, T> writePrice, Func<T, ItemKind> kindOf)
    {
        player.counter = counter;
        player.send(new Packet(-44).b(kind, tabs.Length).each(tabs, (p, tab) => p
            .u(tab.title[player.session.language]).b(tab.wares.Length).each(tab.wares, (p, ware) =>
            {
                writePrice(p, ware);
                ItemKind item = kindOf(ware);
                p.b(item.effects.Length).each(item.effects, (p, effect) => p.b(effect.option).i(effect.value)).b(0);
                writeLook(p, player, item);
            })));
    }

    public static void writeLook(Packet p, Player player, ItemKind item)
    {
        p.z(item.part >= 0);
        if (item.part >= 0)
            p.s(item.type == ItemType.Hat ? Ranks.inHat(player.character.head, item.part) : -1,
                item.type == ItemType.Shirt ? item.part : -1, item.type == ItemType.Trousers ? item.part : -1, item.type == ItemType.Pack ? item.part : -1);
    }

    // ---- buying

    /// <summary>Without an open counter the trader serves: things can be ordered from afar.</summary>
    static void buy(Session session, ByteReader r)
    {
        int money = r.readByte(), ware = r.readShort();
        int quantity = Math.Clamp(r.available() > 0 ? r.readShort() : 1, (short)1, (short)99);
        if (session.player is not { } player)
            return;
        (player.counter ?? buyGoods)(player, money, ware, quantity);
        ItemLists.sendMoney(player);
    }

    static void buyGoods(Player player, int money, int number, int quantity)
    {
        if (Items.tryFind(number) is { } item && suits(player, item) && item.type != ItemType.Trophy && item.price.money == (Money)money)
            hand(player, new Stack(item.id, quantity), item.price.money, (long)item.price.amount * quantity);
    }

    static void buyArmful(Player player, int money, int row, int quantity)
    {
        if ((uint)row >= (uint)armfuls.Length || (Money)money is not (Money.Gold or Money.Gems))
            return;
        var (stack, gold, gems) = armfuls[row];
        hand(player, stack, (Money)money, money == (int)Money.Gold ? gold : gems);
    }

    static void hand(Player player, Stack goods, Money money, long price)
    {
        Character c = player.character;
        bool canPay = price > 0 && price <= c.purse(money), isBought = canPay && c.take(goods.kind, goods.quantity);
        if (isBought)
        {
            c.pay(money, price);
            ItemLists.sendBag(player);
        }
        player.session.notify(isBought ? sold : canPay ? ItemRequests.bagFull : tooDear);
        if (isBought)
            Errands.did(player, Errands.Shopping);
    }

    static void buyLesson(Player player, int money, int number, int quantity)
    {
        int kind = number - Items.FirstBook - player.race * (Skills.Whirl + 1);
        if ((uint)kind > Skills.Whirl || lesson(player, kind) is not var (_, level, price))
            return;
        if (player.character.potential < price)
        {
            player.session.notify(tooHard);
            return;
        }
        player.character.potential -= price;
        player.learn(kind, level);
        player.refresh();
        openLessons(player);
    }

    // ---- selling

    /// <summary>First the price is named; what the player agrees to must still be the same.</summary>
    static void sell(Session session, ByteReader r)
    {
        int action = r.readByte(), list = r.readByte(), slot = r.readShort();
        if (session.player is not { } player || list == ItemLists.Box || ItemLists.find(player.character, list) is not { } slots
            || (uint)slot >= (uint)slots.Length || slots[slot] is not { } stack || LockRequests.keeps(player))
            return;
        Stack goods = stack with { quantity = Errands.spare(player.character, stack) };
        if (goods.quantity == 0)
            session.notify(waitedFor);
        else if (action == AskFirst)
        {
            player.wantsToSell = (list, slot, goods);
            session.send(new Packet(7).b(list).s(slot).u(question(goods)[session.language]));
        }
        else if (player.wantsToSell == (list, slot, goods))
        {
            player.wantsToSell = null;
            player.character.earn(Money.Gold, worth(goods));
            Character.remove(slots, slot, goods.quantity);
            ItemLists.send(player, list);
            if (list == ItemLists.Worn)
                player.changeLook();
            ItemLists.sendMoney(player);
        }
    }

    /// <summary>What a smith has done to it counts, too.</summary>
    public static long worth(Stack stack) => stack.quantity * stack.kind.worth * (10 + stack.level * 2 + stack.stars * 3) / 10;

    static Text question(Stack goods)
    {
        string number = goods.quantity > 1 ? goods.quantity + " " : "";
        Text name = goods.kind.name;
        return new($"Bán {number}{name.vietnamese} lấy {worth(goods)} vàng?", $"Sell {number}{name.english} for {worth(goods)} gold?", $"Jual {number}{name.indonesian} seharga {worth(goods)} gold?");
    }

    /// <summary>All that no errand waits for.</summary>
    public static void sellTrophies(Player player)
    {
        if (LockRequests.keeps(player))
            return;
        Character c = player.character;
        long earned = 0;
        bool isKept = false;
        for (int slot = 0; slot < c.bag.Length; slot++)
            if (c.bag[slot] is { kind.type: ItemType.Trophy } stack)
            {
                int quantity = Errands.spare(c, stack);
                earned += quantity * stack.kind.worth;
                isKept |= quantity < stack.quantity;
                c.remove(slot, quantity);
            }
        if (earned > 0)
        {
            c.earn(Money.Gold, earned);
            ItemLists.sendBag(player);
            player.send(new Packet(95).i((int)earned));
        }
        Talk.say(player, Creatures.Trader, earned > 0 ? thanks : isKept ? waitedFor : noTrophies);
    }
}
