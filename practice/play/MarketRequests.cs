namespace Quorvane.Practice;

/// <summary>The stallkeeper's goods in the client's panel: four tabs with pages, and a fifth with the player's own things.</summary>
static class MarketRequests
{
    const int Kind = 2, OwnTab = 4, RowsOfPage = 10, FeeForTop = 20, MostOffers = 12;
    // how the client shows an own thing
    const int Unlisted = 0, OnSale = 1, Sold = 2;
    const int NoPrice = -1;

    public static readonly RequestTable table = new()
    {
        [-100, 0] = offer,
        [-100, 1] = takeBack,
        [-100, 2] = fetchMoney,
        [-100, 3] = buy,
        [-100, 4] = turnPage,
        [-100, 5] = toTheTop,
    };

    static readonly (Text title, Func<ItemKind, bool> holds)[] tabs =
    [
        (new("Quần\náo", "Clothes", "Baju"), item => item.type is ItemType.Shirt or ItemType.Trousers or ItemType.Hat or ItemType.Pack),
        (new("Găng\ngiày", "Gear", "Aksesori"), item => item.type is ItemType.Gloves or ItemType.Shoes or ItemType.Charm),
        (new("Ăn\nuống", "Food", "Bekal"), item => item.type is ItemType.Bean or ItemType.Food or ItemType.Tonic),
        (new("Đồ\nkhác", "Other\nthings", "Barang\nlain"), item => !item.isWorn && item.type is not (ItemType.Bean or ItemType.Food or ItemType.Tonic)),
        (new("Đồ\ncủa bạn", "Your\nthings", "Barang-\nmu"), _ => false),
    ];

    static readonly Text
        gone = new("Món này vừa có người mua mất rồi.", "Somebody was faster than you.", "Ada yang lebih cepat darimu."),
        noMoney = new("Bạn chưa đủ tiền.", "You can't afford that yet.", "Uangmu belum cukup."),
        badOffer = new("Anh ký gửi lắc đầu: không bán thế được.", "The stallkeeper shakes his head: not like that.", "Penjaga lapak menggeleng: tidak bisa begitu."),
        fullStall = new("Quầy hết chỗ cho đồ của bạn rồi.", "There's no more room for your things.", "Tak ada tempat lagi untuk barangmu."),
        found = new("Có người vừa mua đồ bạn ký gửi!", "Somebody has bought something of yours!", "Ada yang membeli barang titipanmu!"),
        bought = new("Mua được món hời!", "What a bargain!", "Dapat barang murah!");

    static Market market(Player player) => player.zone.world.market;

    // ---- what the client shows

    public static void open(Player player)
    {
        Market.sellToInhabitants(player.character);
        player.send(new Packet(-44).b(Kind, tabs.Length).each(Enumerable.Range(0, tabs.Length), (p, tab) =>
        {
            var (rows, pages, _) = page(player, tab, 0);
            p.u(tabs[tab].title[player.session.language]).b(pages, rows.Length).each(rows, (p, row) =>
            {
                writeRow(p, player, row, () => p.b(0));
            });
        }));
    }

    /// <param name="status">and price of what nobody has offered yet are none</param>
    readonly record struct Row(int id, Stack stack, int status, Money money, int price, bool isOnTop = false)
    {
        public static Row of(Offer offer) => new(offer.id, offer.stack, offer.isSold ? Sold : OnSale, offer.money, offer.price, offer.isOnTop);
    }

    static (Row[] rows, int pages, int page) page(Player player, int tab, int wanted)
    {
        if (tab == OwnTab)
            return ([.. ownRows(player.character)], 1, 0);
        Offer[] all = [.. market(player).offersFor(player.character).Where(offer => tabs[tab].holds(offer.stack.kind))];
        int pages = Math.Max(1, (all.Length + RowsOfPage - 1) / RowsOfPage), page = Math.Clamp(wanted, 0, pages - 1);
        return ([.. all.Skip(page * RowsOfPage).Take(RowsOfPage).Select(Row.of)], pages, page);
    }

    /// <summary>What has found a buyer, what is for sale, then all that could be.</summary>
    static IEnumerable<Row> ownRows(Character c) =>
    [
        .. c.offers.OrderByDescending(offer => offer.isSold).Select(Row.of),
        .. c.bag.Select((stack, slot) => (stack, slot)).Where(place => place.stack != null).Select(place => new Row(place.slot, place.stack!, Unlisted, Money.Gold, NoPrice)),
    ];

    static void writeRow(Packet p, Player player, Row row, Action? beforeLook = null)
    {
        bool isForGold = row.money == Money.Gold;
        p.s(row.stack.item).s(row.id).i(isForGold ? row.price : NoPrice, isForGold ? NoPrice : row.price).b(row.status).i(row.stack.quantity).z(row.isOnTop);
        var options = row.stack.options().ToList();
        if (row.status == Unlisted && isWorthGems(row.stack))
            options.Add((ItemOptions.ForGems, 1));
        p.b(options.Count).each(options, (p, effect) => p.b(effect.option).i(effect.value));
        beforeLook?.Invoke();
        ShopRequests.writeLook(p, player, row.stack.kind);
    }

    static bool isWorthGems(Stack stack) => stack.kind.price.money != Money.Gold;

    static void showPage(Player player, int tab, int wanted)
    {
        var (rows, pages, page) = MarketRequests.page(player, tab, wanted);
        player.send(new Packet(-100).b(tab, pages, page).b(rows.Length).each(rows, (p, row) => writeRow(p, player, row)));
    }

    /// <summary>After each deal: the own things, the bag and the purse.</summary>
    static void showAll(Player player)
    {
        ItemLists.sendBag(player);
        ItemLists.sendMoney(player);
        showPage(player, OwnTab, 0);
    }

    // ---- selling

    static void offer(Session session, ByteReader r)
    {
        int slot = r.readShort();
        Money money = r.readByte() == 0 ? Money.Gold : Money.Gems;
        int price = r.readInt(), quantity = r.readInt();
        if (session.player is not { character: { } c } player || LockRequests.keeps(player))
            return;
        if (c.offers.Count >= MostOffers)
        {
            session.refuse(fullStall);
            return;
        }
        if ((uint)slot >= (uint)c.bag.Length || c.bag[slot] is not { } stack || price <= 0 || quantity < 1 || quantity > Errands.spare(c, stack)
            || (money == Money.Gold) == isWorthGems(stack))
        {
            session.refuse(badOffer);
            return;
        }
        c.remove(slot, quantity);
        market(player).add(c, stack with { quantity = quantity }, money, price);
        market(player).expectBuyers(() => tellOfBuyers(player));
        showAll(player);
    }

    static void tellOfBuyers(Player player)
    {
        if (player.session.player == player && Market.sellToInhabitants(player.character))
            tellOfSale(player);
    }

    /// <summary>In the running line, and in the list where it can be open: to the client, a notice or a page answers whatever it waits for.</summary>
    static void tellOfSale(Player seller)
    {
        seller.send(new Packet(93).u(found[seller.session.language]));
        if (TalkRequests.isBeside(seller, Creatures.StallKeeper))
            showPage(seller, OwnTab, 0);
    }

    static void withOwn(Session session, ByteReader r, bool isSold, Action<Player, Offer> act)
    {
        int id = r.readShort();
        if (session.player is not { } player)
            return;
        if (player.character.offers.Find(offer => offer.id == id && offer.isSold == isSold) is { } own)
            act(player, own);
        showAll(player);
    }

    static void takeBack(Session session, ByteReader r) => withOwn(session, r, isSold: false, (player, own) =>
    {
        if (Character.put(player.character.bag, own.stack))
            player.character.offers.Remove(own);
        else
            session.notify(ItemRequests.bagFull);
    });

    /// <summary>Gems turn red on their way.</summary>
    static void fetchMoney(Session session, ByteReader r) => withOwn(session, r, isSold: true, (player, own) =>
    {
        player.character.offers.Remove(own);
        player.character.earn(own.money == Money.Gold ? Money.Gold : Money.Rubies, own.price);
    });

    static void toTheTop(Session session, ByteReader r) => withOwn(session, r, isSold: false, (player, own) =>
    {
        if (player.character.pay(Money.Gold, FeeForTop))
        {
            player.character.offers[player.character.offers.IndexOf(own)] = own with { since = DateTime.UtcNow, isOnTop = true };
            market(player).expectBuyers(() => tellOfBuyers(player));
        }
        else
            session.notify(noMoney);
    });

    // ---- buying

    static void turnPage(Session session, ByteReader r)
    {
        int tab = r.readByte(), wanted = r.readByte();
        if (session.player is { } player && (uint)tab < (uint)tabs.Length)
            showPage(player, tab, wanted);
    }

    /// <summary>For the price that the player has seen.</summary>
    static void buy(Session session, ByteReader r)
    {
        int id = r.readShort();
        Money money = r.readByte() == 0 ? Money.Gold : Money.Gems;
        int price = r.readInt();
        if (session.player is not { character: { } c } player)
            return;
        Offer? offer = market(player).offersFor(c).FirstOrDefault(offer => offer.id == id && offer.money == money && offer.price == price);
        if (offer == null)
            session.notify(gone);
        else if (price > c.purse(money))
            session.notify(noMoney);
        else if (!market(player).buy(c, offer))
            session.notify(ItemRequests.bagFull);
        else
        {
            c.pay(money, price);
            session.notify(bought);
            if (player.zone.world.players.FirstOrDefault(other => other.character.offers.Exists(own => own.id == offer.id)) is { } seller)
                tellOfSale(seller);
        }
        showAll(player);
        if (offer != null)
            showPage(player, Array.FindIndex(tabs, tab => tab.holds(offer.stack.kind)), 0);
    }
}
