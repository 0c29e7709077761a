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
        sold = new("Mua bán vui vẻ nhé!", "A pleasure doing business!", "Senang berbisnis denganmu!");

    static bool sells(Player player, ItemKind item) => (item.gold > 0 || item.gems > 0) && item.type != ItemType.Trophy
        && (item.race == Items.Everybody || item.race == player.race);

    public static void open(Player player)
    {
        int language = player.session.language;
        player.send(new Packet(-44).b(0).b(tabs.Length).each(tabs, (p, tab) =>
        {
            ItemKind[] items = [.. Items.all.Where(item => tab.holds(item) && sells(player, item))];
            p.u(tab.title[language]).b(items.Length).each(items, (p, item) => p.s(item.id).i(item.gold, item.gems)
                .b(item.effects.Length).each(item.effects, (p, effect) => p.b(effect.option).i(effect.value)).b(0, 0));
        }));
    }

    static void buy(Session session, ByteReader r)
    {
        int currency = r.readByte(), kind = r.readShort();
        int quantity = Math.Clamp(r.available() > 0 ? r.readShort() : 1, (short)1, (short)99);
        if (session.player is not { character: { } c } player)
            return;
        if ((uint)kind < (uint)Items.all.Length && Items.all[kind] is { } item && sells(player, item))
        {
            long gold = currency == ForGold ? (long)item.gold * quantity : 0;
            int gems = currency == ForGems ? item.gems * quantity : 0;
            if (gold + gems == 0 || gold > c.gold || gems > c.gems)
                session.notify(tooDear);
            else if (!c.take(item, quantity))
                session.notify(ItemRequests.bagFull);
            else
            {
                (c.gold, c.gems) = (c.gold - gold, c.gems - gems);
                ItemRequests.sendBag(player);
                session.notify(sold);
            }
        }
        sendMoney(player);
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
