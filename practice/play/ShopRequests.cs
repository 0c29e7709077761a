namespace Quorvane.Practice;

/// <summary>What the trader sells and buys.</summary>
static class ShopRequests
{
    public static readonly RequestTable table = new()
    {
        [6] = buy,
        [7] = sell,
    };

    static readonly (Text title, Func<ItemKind, bool> holds)[] tabs =
    [
        (new("Quần\náo", "Clothes\n ", "Baju\n "), item => item.type is ItemType.Shirt or ItemType.Trousers),
        (new("Găng\ngiày", "Gear\n ", "Alat\n "), item => item.type is ItemType.Gloves or ItemType.Shoes or ItemType.Charm),
        (new("Ăn\nuống", "Food\n ", "Bekal\n "), item => item.type is ItemType.Bean or ItemType.Food or ItemType.Tonic or ItemType.Capsule),
    ];

    static readonly Text
        tooDear = new("Bạn chưa đủ tiền.", "You can't afford that yet.", "Uangmu belum cukup."),
        onlyLooking = new("Tôi xem thôi", "Just looking", "Lihat-lihat saja"),
        comeAgain = new("Lần sau lại ghé nhé!", "Come again!", "Mampir lagi, ya!"),
        noTrophies = new("Gùi bạn trống trơn mà!", "But you have no trophies!", "Tapi kamu tidak punya apa-apa!"),
        thanks = new("Vỏ dẻ để nhóm bếp, đuôi diều để buộc quà. Cảm ơn nhé!", "Burrs to light the stove, tails to tie up presents. Thank you!", "Kulit untuk tungku, ekor untuk pita kado. Terima kasih!"),
        waitedFor = new("Mấy thứ đó có người đang chờ bạn mang về đấy.", "Somebody is waiting for you to bring these home.", "Ada yang menunggu kamu membawanya pulang."),
        sold = new("Mua bán vui vẻ nhé!", "A pleasure doing business!", "Senang berbisnis denganmu!"),
        gold = new("vàng", "gold", "emas"), gems = new("ngọc", "gems", "permata"), rubies = new("ngọc đỏ", "red gems", "permata merah");

    static bool sells(Player player, ItemKind item) => (item.gold > 0 || item.gems > 0) && item.type != ItemType.Trophy
        && (item.race == Items.Everybody || item.race == player.race);

    /// <summary>Beans, and of everything that is worn the next better piece.</summary>
    static IEnumerable<(ItemKind item, int quantity, Text name)> wares(Player player)
    {
        yield return (Items.find(Items.Bean), 5, new("5 hạt đậu", "5 beans", "5 kacang"));
        for (ItemType type = ItemType.Shirt; type <= ItemType.Charm; type++)
            if (Items.all.FirstOrDefault(item => item.type == type && sells(player, item) && item.power <= player.character.power
                    && item.id > (player.character.worn[(int)type]?.item ?? -1)) is { } better)
                yield return (better, 1, better.name);
    }

    /// <summary>All wares for the client's shop panel, and a choice of them in the talk for clients that have none.</summary>
    public static void open(Player player)
    {
        int language = player.session.language;
        player.send(new Packet(-44).b(0).b(tabs.Length).each(tabs, (p, tab) =>
        {
            ItemKind[] items = [.. Items.all.Where(item => tab.holds(item) && sells(player, item))];
            p.u(tab.title[language]).b(items.Length).each(items, (p, item) => p.s(item.id).i(item.gold, item.gems)
                .b(item.effects.Length).each(item.effects, (p, effect) => p.b(effect.option).i(effect.value)).b(0, 0));
        }));
        offerChoice(player);
    }

    /// <summary>The wares lie in the menu of the talk; what is worn is put on at once.</summary>
    static void offerChoice(Player player)
    {
        Character c = player.character;
        Text purse = new(
            $"{c.gold} vàng, {c.gems} ngọc. Lấy món nào?",
            $"{c.gold} gold, {c.gems} gems. What will it be?",
            $"{c.gold} emas, {c.gems} permata. Mau yang mana?");
        Talk.offer(player, Creatures.Trader, purse,
            [new(onlyLooking, _ => Talk.say(player, Creatures.Trader, comeAgain)), .. wares(player).Select(ware => new Talk.Choice(priced(ware.name, ware.item, ware.quantity), _ => hand(player, ware.item, ware.quantity)))]);
    }

    static Text priced(Text name, ItemKind item, int quantity)
    {
        int price = item.price.amount * quantity;
        Text money = item.price.money switch { Money.Gold => gold, Money.Gems => gems, _ => rubies };
        return new($"{name.vietnamese}\n{price} {money.vietnamese}", $"{name.english}\n{price} {money.english}", $"{name.indonesian}\n{price} {money.indonesian}");
    }

    static void hand(Player player, ItemKind item, int quantity)
    {
        if (trade(player, item, quantity, item.price.money) && item.isWorn)
            MoveRequests.putOn(player, item);
        ItemLists.sendMoney(player);
        offerChoice(player);
    }

    static void buy(Session session, ByteReader r)
    {
        var money = (Money)r.readByte();
        int kind = r.readShort();
        int quantity = Math.Clamp(r.available() > 0 ? r.readShort() : 1, (short)1, (short)99);
        if (session.player is not { } player)
            return;
        if (Items.tryFind(kind) is { } item && sells(player, item))
            trade(player, item, quantity, money);
        ItemLists.sendMoney(player);
    }

    static bool trade(Player player, ItemKind item, int quantity, Money money)
    {
        Character c = player.character;
        long price = (long)item.price.amount * quantity;
        bool canPay = money == item.price.money && price > 0 && price <= c.purse(money), isBought = canPay && c.take(item, quantity);
        if (isBought)
        {
            c.pay(money, price);
            ItemLists.sendBag(player);
        }
        player.session.notify(isBought ? sold : canPay ? ItemRequests.bagFull : tooDear);
        return isBought;
    }

    static void sell(Session session, ByteReader r)
    {
        r.readByte();
        int list = r.readByte(), slot = r.readShort();
        if (session.player is not { character: { } c } player)
            return;
        if (list == ItemLists.Bag && (uint)slot < (uint)c.bag.Length && c.bag[slot] is { } stack)
        {
            int quantity = Errands.spare(c, stack);
            if (quantity < stack.quantity)
                session.notify(waitedFor);
            c.earn(Money.Gold, quantity * stack.kind.worth);
            c.remove(slot, quantity);
            ItemLists.sendBag(player);
        }
        ItemLists.sendMoney(player);
    }

    /// <summary>All that no errand waits for.</summary>
    public static void sellTrophies(Player player)
    {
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
