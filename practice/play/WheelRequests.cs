namespace Quorvane.Practice;

/// <summary>The lucky wheel in its hall. A ball costs a ticket, or gold or gems, as the spin was opened.</summary>
static class WheelRequests
{
    const int Balls = 7;
    /// <summary>The client asks for the next spin with the kind of money, and for its prizes with this.</summary>
    const int TakePrizes = 2;
    // what is told: a new spin, or what its balls held
    const int Spin = 0, Prizes = 1;

    /// <summary>Where the client puts whoever plays.</summary>
    static readonly (int x, int y) place = (470, 408);

    public static readonly RequestTable table = new()
    {
        [-127] = serve,
    };

    static readonly Dictionary<Money, int> prices = new() { [Money.Gold] = 150, [Money.Gems] = 1 };

    /// <summary>What a ball may hold, and how many of a hundred do.</summary>
    static readonly (int item, int quantity, int chance)[] prizes =
    [
        (Items.Gold, 80, 22), (Items.Gold, 400, 8), (Items.Gem, 1, 12), (Items.Gem, 5, 2), (Items.Ruby, 1, 4),
        (Items.Bean, 3, 14), (Items.GoldenBean, 1, 8), (Items.Tea, 2, 10), (Items.LuckyTicket, 1, 6),
        .. Creatures.monsters.Select((_, kind) => (Items.FirstCard + kind, 1, 1)),
        .. Inhabitants.all.Select((_, i) => (Items.FirstFriendCard + i, 1, 2)),
    ];

    static readonly Text
        fromTheWheel = new("Cô quay số: cháu quay trúng đấy!", "The wheel keeper: you won this!", "Penjaga roda: ini hasil putaranmu!"),
        notHere = new("Vòng quay ở trong sảnh mà!", "The wheel is in its hall!", "Rodanya ada di aulanya!"),
        tooPoor = new("Ví bạn nhẹ quá, không đủ quay!", "Your purse is too light for a spin!", "Dompetmu terlalu tipis untuk putar!");

    /// <summary>Leads into the hall first, from wherever the player is.</summary>
    public static void play(Player player, Money money)
    {
        if (player.zone.map.id != Maps.Hall)
            player.goTo(player.zone.world.findZone(Maps.Hall, player.zone.number), place.x, place.y);
        open(player, money);
    }

    static void serve(Session session, ByteReader r)
    {
        int action = r.readByte(), count = r.available() > 0 ? r.readByte() : 0;
        if (session.player is not { } player || player.mustGetUp())
            return;
        if (player.zone.map.id != Maps.Hall)
            session.refuse(notHere);
        else if (action != TakePrizes)
            open(player, action == 0 ? Money.Gold : Money.Gems);
        else if (count is > 0 and <= Balls)
            hand(player, count);
    }

    static void open(Player player, Money money)
    {
        player.wheelMoney = money;
        fill(player);
        player.hear(new Packet(-127).b(Spin, Balls).each(player.wheelBalls, (p, ball) => p.s(ball.kind.icon))
            .b((int)money).i(prices[money]).s(Items.LuckyTicket));
    }

    static void fill(Player player)
    {
        if (player.wheelBalls.Length == 0)
            player.wheelBalls = [.. Enumerable.Range(0, Balls).Select(_ => draw())];
    }

    static void hand(Player player, int count)
    {
        Character c = player.character;
        int slot = c.slotOf(Items.LuckyTicket);
        int tickets = slot < 0 ? 0 : Math.Min(c.bag[slot]!.quantity, count), price = prices[player.wheelMoney];
        bool isForGold = player.wheelMoney == Money.Gold;
        // the client lets quick hands pick more than they can pay
        count = (int)Math.Min(count, tickets + (isForGold ? c.gold : c.allGems) / price);
        if (count == 0)
        {
            player.session.refuse(tooPoor);
            open(player, player.wheelMoney);
            return;
        }
        int cost = (count - tickets) * price;
        _ = isForGold ? c.pay(Money.Gold, cost) : c.payAnyGems(cost);
        if (tickets > 0)
            c.remove(slot, tickets);
        fill(player);
        Random.Shared.Shuffle(player.wheelBalls);
        Stack[] won = [.. player.wheelBalls.Take(count).Select((ball, i) => i < tickets || isForGold ? ball : twice(ball))];
        player.wheelBalls = [];
        bool hadRoom = true;
        foreach (Stack prize in won)
            hadRoom &= give(player.character, prize);
        if (!hadRoom)
            player.session.notify(GiftRequests.keptForYou);
        player.send(new Packet(-127).b(Prizes, won.Length).each(won, (p, prize) => p.s(prize.kind.icon)));
        ItemLists.sendBag(player);
        player.correct();
    }

    static Stack draw()
    {
        int left = Random.Shared.Next(prizes.Sum(prize => prize.chance));
        var (item, quantity, _) = prizes.First(prize => (left -= prize.chance) < 0);
        return new Stack(item, quantity);
    }

    /// <summary>What a gem buys; more gems or tickets for it would pay for the next spin.</summary>
    static Stack twice(Stack prize) => prize.kind.type is ItemType.Gem or ItemType.Ruby or ItemType.Ticket ? prize : prize with { quantity = prize.quantity * 2 };

    /// <summary>False when there was no room in the bag, and the prize has gone to the gift chest.</summary>
    static bool give(Character c, Stack prize)
    {
        Money? money = prize.kind.type switch { ItemType.Gold => Money.Gold, ItemType.Gem => Money.Gems, ItemType.Ruby => Money.Rubies, _ => null };
        if (money != null)
            c.earn(money.Value, prize.quantity);
        else if (!c.take(prize.kind, prize.quantity))
        {
            c.receive(new Gift(prize, fromTheWheel));
            return false;
        }
        return true;
    }
}
