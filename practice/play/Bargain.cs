namespace Quorvane.Practice;

/// <summary>How an inhabitant trades: something from the own kitchen, and gold for the rest of what the things are worth.</summary>
static class Bargain
{
    const int ThinkFor = 900;

    /// <summary>Each has something else to spare.</summary>
    static readonly int[] homemade = [Items.RiceBall, Items.Tea, Items.GoldenBean];

    static readonly Text welcome = new("Giao dịch hả? Cho mình xem bạn có gì nào!", "A trade? Show me what you've got!", "Tukar barang? Coba lihat punyamu!");

    public static void begin(Player player, Inhabitant neighbour)
    {
        _ = new Deal(neighbour, player);
        neighbour.say(welcome);
    }

    /// <summary>After a moment's thought the neighbour's side fits what lies there by then.</summary>
    public static void answer(Player player, Deal deal)
    {
        if (deal.other(deal.sideOf(player)).who is Inhabitant neighbour)
            player.zone.world.after(ThinkFor, () =>
            {
                if (player.deal == deal)
                    decide(deal, deal.sideOf(player), neighbour);
            });
    }

    static void decide(Deal deal, Deal.Side offered, Inhabitant neighbour)
    {
        Deal.Side own = deal.sideOf(neighbour);
        if (own.isLocked)
            return;
        Stack gift = new(homemade[Math.Abs(neighbour.id) % homemade.Length], 1);
        long rest = Math.Max(0, offered.worth - ShopRequests.worth(gift));
        if (rest > 0 && own.things.Count == 0)
            deal.layDown(neighbour, 0, gift);
        if (rest == 0 && own.things.Count > 0)
            deal.takeBack(neighbour, 0); // what it was for is gone
        if (own.gold != rest)
            deal.giveMoney(neighbour, rest);
        if (!offered.isLocked)
            return;
        deal.lockOffer(neighbour);
        deal.agree(neighbour);
    }
}
