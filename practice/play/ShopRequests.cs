namespace Quorvane.Practice;

/// <summary>What the trader sells and buys.</summary>
static class ShopRequests
{
    const int ForGold = 0, ForGems = 1;
    const int FromBag = 1;
    /// <summary>The trader pays one part in so many of the price; trophies bring all of it.</summary>
    const int SecondHand = 4;

    public static readonly RequestTable table = new()
    {
        [6] = buy,
        [7] = sell,
    };

    static readonly (Text title, Func<ItemKind, bool> holds)[] tabs =
    [
        (new("Quần\náo", "Clothes\n ", "Baju\n "), item => item.type is ItemType.Shirt or ItemType.Trousers),
        (new("Găng\ngiày", "Gear\n ", "Alat\n "), item => item.type is ItemType.Gloves or ItemType.Shoes or ItemType.Charm),
        (new("Ăn\nuống", "Food\n ", "Bekal\n "), item => item.type is ItemType.Bean or ItemType.Food),
    ];

    static readonly Text
        tooDear = new("Bạn chưa đủ tiền.", "You can't afford that yet.", "Uangmu belum cukup."),
        sold = new("Mua bán vui vẻ nhé!", "A pleasure doing business!", "Senang berbisnis denganmu!"),
        gold = new("vàng", "gold", "emas"), gems = new("ngọc", "gems", "permata");

    static bool sells(Player player, ItemKind item) => (item.gold > 0 || item.gems > 0) && item.type != ItemType.Trophy
        && (item.race == Items.Everybody || item.race == player.race);

    /// <summary>Beans, and of everything that is worn the next better piece.</summary>
    static IEnumerable<(ItemKind item, int quantity, Text name)> wares(Player player)
    {
        yield return (Items.all[Items.Bean], 5, new("5 hạt đậu", "5 beans", "5 kacang"));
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
            $"Bạn có {c.gold} vàng và {c.gems} ngọc. Lấy món nào đây?",
            $"You have {c.gold} gold and {c.gems} gems. What will it be?",
            $"Kamu punya {c.gold} emas dan {c.gems} permata. Mau yang mana?");
        Talk.offer(player, Creatures.Trader, purse,
            [.. wares(player).Select(ware => new Talk.Choice(priced(ware.name, ware.item, ware.quantity), _ => hand(player, ware.item, ware.quantity)))]);
    }

    static Text priced(Text name, ItemKind item, int quantity)
    {
        int price = (item.gold > 0 ? item.gold : item.gems) * quantity;
        Text money = item.gold > 0 ? gold : gems;
        return new($"{name.vietnamese}\n{price} {money.vietnamese}", $"{name.english}\n{price} {money.english}", $"{name.indonesian}\n{price} {money.indonesian}");
    }

    static void hand(Player player, ItemKind item, int quantity)
    {
        if (trade(player, item, quantity, item.gold > 0 ? ForGold : ForGems) && item.isWorn)
            ItemRequests.putOn(player, item);
        sendMoney(player);
        offerChoice(player);
    }

    static void buy(Session session, ByteReader r)
    {
        int currency = r.readByte(), kind = r.readShort();
        int quantity = Math.Clamp(r.available() > 0 ? r.readShort() : 1, (short)1, (short)99);
        if (session.player is not { } player)
            return;
        if ((uint)kind < (uint)Items.all.Length && Items.all[kind] is { } item && sells(player, item))
            trade(player, item, quantity, currency);
        sendMoney(player);
    }

    static bool trade(Player player, ItemKind item, int quantity, int currency)
    {
        Character c = player.character;
        long gold = currency == ForGold ? (long)item.gold * quantity : 0;
        int gems = currency == ForGems ? item.gems * quantity : 0;
        bool canPay = gold + gems > 0 && gold <= c.gold && gems <= c.gems, isBought = canPay && c.take(item, quantity);
        if (isBought)
        {
            (c.gold, c.gems) = (c.gold - gold, c.gems - gems);
            ItemRequests.sendBag(player);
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
        if (list == FromBag && (uint)slot < (uint)c.bag.Length && c.bag[slot] is { } stack)
        {
            c.gold += (long)stack.quantity * (stack.kind.type == ItemType.Trophy ? stack.kind.gold : Math.Max(1, stack.kind.gold / SecondHand));
            c.bag[slot] = null;
            ItemRequests.sendBag(player);
        }
        sendMoney(player);
    }

    /// <summary>Ends the client's waiting, too.</summary>
    static void sendMoney(Player player) => player.send(new Packet(6).l(player.character.gold).i(player.character.gems, 0));
}
