using System.Text;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>What two players do with each other's things: nothing is ever there twice, and nothing is lost.</summary>
public sealed class DealTests : IDisposable
{
    const int Tea = Items.Tea, Jacket = 8, Burr = Items.Burr;
    const int Invite = 0, Accept = 1, LayDown = 2, Leave = 3, Lock = 5, Agree = 7, Money = -1;

    readonly string folder = Directory.CreateTempSubdirectory("quorvane-deals").FullName;
    readonly PracticeServer server;
    readonly SocketPlayer seller, buyer;

    public DealTests()
    {
        int port;
        (server, port) = SocketPlayer.openServer(folder);
        (seller, buyer) = (new SocketPlayer(server, port, "Seller"), new SocketPlayer(server, port, "Buyer"));
        give(seller, new Stack(Tea, 9), new Stack(Jacket, 1) { level = 5, stars = 1, starSlots = 2 });
        give(buyer, new Stack(Burr, 20));
    }

    public void Dispose()
    {
        seller.Dispose();
        buyer.Dispose();
        server.Dispose();
        Directory.Delete(folder, true);
    }

    static void give(SocketPlayer player, params Stack[] things) => player.ask(p =>
    {
        Array.Clear(p.character.bag);
        things.CopyTo(p.character.bag, 0);
        return p.character.gold = 1000;
    });

    /// <summary>All that both own, wherever it lies; those who have left are in the book.</summary>
    string allThings()
    {
        lock (server.sync)
        {
            Character[] all = [.. server.accounts.characters];
            var things = all.SelectMany(c => c.bag.Concat(c.offers.Where(offer => !offer.isSold).Select(offer => offer.stack))).OfType<Stack>()
                .GroupBy(stack => stack with { quantity = 0 }).Select(group => $"{group.Key.item}+{group.Key.level} x{group.Sum(stack => stack.quantity)}").Order();
            return $"{string.Join(", ", things)}, gold {all.Sum(c => c.gold + c.offers.Where(offer => offer.isSold && offer.money == Practice.Money.Gold).Sum(offer => offer.price))}";
        }
    }

    static void trade(SocketPlayer who, int action, int number = 0, int index = 0)
    {
        var request = new Bytes().b(action);
        who.says(-86, action switch { Invite or Accept => request.i(number), LayDown => request.b(index).i(number), _ => request });
    }

    void openTrade()
    {
        trade(seller, Invite, buyer.id);
        buyer.hears(-86, Invite);
        trade(buyer, Accept, seller.id);
        seller.hears(-86, TradeRequests.Opens);
        buyer.hears(-86, TradeRequests.Opens);
    }

    void showThings()
    {
        trade(seller, LayDown, number: 4, index: 0);
        trade(seller, LayDown, number: 0, index: 1);
        trade(buyer, LayDown, number: 300, index: Money);
        seller.hears(-86, TradeRequests.Shows);
        buyer.hears(-86, TradeRequests.Shows);
        buyer.hears(-86, TradeRequests.Shows);
    }

    void lockBoth()
    {
        trade(seller, Lock);
        buyer.hears(-86, TradeRequests.Locks);
        trade(buyer, Lock);
        seller.hears(-86, TradeRequests.Locks);
    }

    [Fact]
    public void whatBothHaveAgreedToChangesHandsAtOnce()
    {
        string before = allThings();
        openTrade();
        showThings();
        trade(seller, Agree);
        lockBoth();
        trade(seller, LayDown, number: 5, index: 0); // locked: too late for another offer
        trade(seller, Agree);
        Assert.Equal(1000, seller.ask(p => p.character.gold));
        trade(buyer, Agree);
        buyer.hears(-86, TradeRequests.IsDone);
        seller.hears(-86, TradeRequests.IsDone);

        Assert.Equal((1300, 700), (seller.ask(p => p.character.gold), buyer.ask(p => p.character.gold)));
        Assert.Equal([new Stack(Tea, 5)], seller.ask(p => p.character.bag.OfType<Stack>().ToArray()));
        Assert.Equal([new Stack(Burr, 20), new Stack(Tea, 4), new Stack(Jacket, 1) { level = 5, stars = 1, starSlots = 2 }], buyer.ask(p => p.character.bag.OfType<Stack>().ToArray()));
        Assert.Equal(before, allThings());
        Assert.Contains("\"gold\": 1300", File.ReadAllText(Path.Combine(folder, "accounts.json"))); // also after a crash
    }

    [Fact]
    public void twoWhoAskEachOtherAndBothSayYesTrade()
    {
        trade(buyer, Invite, seller.id);
        seller.hears(-86, Invite);
        openTrade();
        trade(seller, Accept, buyer.id);
        trade(seller, Invite, -1);
        Assert.Equal(TradeRequests.tooFar.english, Encoding.UTF8.GetString(seller.hears(-25)[2..])); // the first complaint
        Assert.True(seller.ask(p => p.deal != null));
    }

    /// <summary>A client that still loads the map knows nobody there, and would open no trade.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aYesOnTheWayToTheNextMapLeavesNobodyWaiting(bool isAskerLate)
    {
        var (late, there) = isAskerLate ? (seller, buyer) : (buyer, seller);
        trade(seller, Invite, buyer.id);
        buyer.hears(-86, Invite);
        foreach (SocketPlayer player in new[] { late, there })
            player.ask(p => { p.goTo(server.world.findZone(Practice.Maps.Field), 300, 300); return 0; });
        there.says(-39, new Bytes());
        there.until(p => p.isPresent);
        trade(buyer, Accept, seller.id);
        buyer.hears(-25);
        Assert.True(buyer.ask(p => p.deal == null));

        late.says(-39, new Bytes());
        late.until(p => p.isPresent);
        openTrade();
    }

    public static readonly TheoryData<string, Action<DealTests>> troubles = new()
    {
        { "a side leaves", t => trade(t.buyer, Leave) },
        { "a line drops", t => t.buyer.Dispose() },
        { "a thing was eaten", t => { t.seller.ask(p => { p.character.remove(0, 7); return 0; }); trade(t.buyer, Agree); } },
        { "a thing was made better", t => { t.seller.ask(p => p.character.bag[1] = p.character.bag[1]! with { level = 6 }); trade(t.buyer, Agree); } },
        { "the money was spent", t => { t.buyer.ask(p => p.character.gold = 299); trade(t.buyer, Agree); } },
        { "a bag is full", t => { t.buyer.ask(p => { Array.Fill(p.character.bag, new Stack(Jacket, 1)); return 0; }); trade(t.buyer, Agree); } },
        { "a side gives less than nothing", t => trade(t.buyer, LayDown, number: -300, index: Money) },
        { "a side locks its things", t => t.seller.says(-104, new Bytes().i(48213)) },
        { "a side walks away", t => t.buyer.ask(p => { p.goTo(t.server.world.findZone(Practice.Maps.Field), 300, 300); return 0; }) },
    };

    /// <summary>Also when one has said yes already.</summary>
    [Theory]
    [MemberData(nameof(troubles))]
    public void whenSomethingComesBetweenNothingChangesHands(string what, Action<DealTests> trouble)
    {
        openTrade();
        showThings();
        lockBoth();
        trade(seller, Agree);
        trouble(this);
        seller.hears(-86, TradeRequests.Leaves);
        Assert.True(seller.ask(p => p.character.gold == 1000 && p.deal == null && p.character.bag[1]?.item == Jacket), what);
    }

    /// <summary>A hat that was only shown is worth nothing.</summary>
    [Fact]
    public void aNeighbourGivesNothingForNothing()
    {
        const int takeBack = 4;
        string before = allThings();
        int neighbour = seller.ask(p =>
        {
            Inhabitant near = p.zone.figures.OfType<Inhabitant>().First();
            (p.x, p.y) = (near.x, near.y);
            return near.id;
        });
        trade(seller, Invite, neighbour);
        seller.hears(-86, TradeRequests.Opens);
        trade(seller, LayDown, index: 1);
        seller.until(p => p.deal!.other(p.deal.sideOf(p)).worth > 0);
        seller.says(-86, new Bytes().b(takeBack, 1));
        trade(seller, Lock);
        seller.hears(-86, TradeRequests.Locks);
        trade(seller, Agree);
        seller.hears(-86, TradeRequests.IsDone);
        Assert.Equal(before, allThings());
    }

    [Fact]
    public void whatLiesInTheMarketIsSoldOnceAndPaidOnce()
    {
        const int runningLine = 93;
        // its number is the highest that a request can hold
        buyer.ask(p => { p.character.offers.Add(new Offer(short.MaxValue, new Stack(Burr, 1), Practice.Money.Gold, 9, DateTime.UtcNow)); return 0; });
        string before = allThings();
        seller.says(-100, new Bytes().b(0).s(0).b(0).i(250, 6));
        int offer = 0;
        seller.until(p => (offer = p.character.offers.SingleOrDefault()?.id ?? 0) != 0);
        Assert.Equal(3, seller.ask(p => p.character.bag[0]!.quantity));
        Assert.Equal(before, allThings());

        for (int twice = 0; twice < 2; twice++)
            buyer.says(-100, new Bytes().b(3).s(offer).b(0).i(250));
        buyer.until(p => p.character.bag.Any(stack => stack is { item: Tea, quantity: 6 }));
        seller.hears(runningLine); // a notice would end what the seller waits for
        for (int twice = 0; twice < 2; twice++)
            seller.says(-100, new Bytes().b(2).s(offer));
        seller.until(p => p.character.gold == 1250);
        seller.says(-100, new Bytes().b(1).s(offer));
        seller.hears(-100);
        Assert.Equal(before, allThings());
    }

    [Fact]
    public void aBeanForTheClanArrivesOrStaysAndALeaversWishLeaves()
    {
        const int notice = -25;
        var clan = new Clan { id = 99, name = "Kites", members = [new() { id = buyer.id, role = ClanMember.Leader }, new() { id = seller.id }] };
        lock (server.sync)
            server.clans.all.Add(clan);
        give(buyer, new Stack(Items.Bean, 3));
        seller.ask(p => { Array.Fill(p.character.bag, new Stack(Jacket, 1)); return 0; });
        seller.says(-51, new Bytes().b(1));
        buyer.hears(-51);

        buyer.says(-54, new Bytes().i(clan.board[0].id));
        buyer.hears(notice);
        Assert.Equal((3, 0), (buyer.ask(p => p.character.bag[0]!.quantity), clan.board[0].received));
        seller.ask(p => p.character.bag[5] = null);
        buyer.says(-54, new Bytes().i(clan.board[0].id));
        seller.until(p => p.character.bag[5] is { item: Items.Bean, quantity: 1 });
        Assert.Equal((2, 1), (buyer.ask(p => p.character.bag[0]!.quantity), clan.board[0].received));

        lock (server.sync)
            clan.members.Insert(1, new() { id = Inhabitants.FirstId + 3, role = ClanMember.Deputy });
        buyer.says(-55, new Bytes());
        seller.until(p => clan.leader.id == p.id);
        seller.says(-55, new Bytes());
        seller.until(_ => clan.members.Count == 1);
        Assert.Empty(clan.board);
    }

    [Fact]
    public void aDeletedCharacterLeavesTheVillageAndItsClan()
    {
        Clan clan = server.clans.all[0];
        lock (server.sync)
            clan.members.Add(new ClanMember { id = seller.id });
        int members = clan.members.Count;
        seller.says(69, new Bytes());
        seller.hears(-26);
        buyer.hears(-6);
        lock (server.sync)
        {
            Assert.Equal(members - 1, clan.members.Count);
            Assert.Equal(["Buyer"], server.accounts.characters.Select(c => c.name));
            server.accounts.characters.Single().friends.Add(5000); // deleted long ago
            Assert.Equal(5001, server.nextCharacterId());
        }
    }
}
