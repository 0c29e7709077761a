using System.Text.Json;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>What is refused costs nothing, what is asked twice counts once, and what is locked stays.</summary>
public sealed class LedgerTests : IDisposable
{
    const int Jacket = 8, Hat = Items.StrawHat;
    // requests
    const int Buy = 6, Sell = 7, PickUp = -20, Revive = -16, Carry = -40, Use = -43, Claim = -76, Combine = -81, Trade = -86, Market = -100, Form = -125, Wheel = -127;
    // places in the bag
    const int Shards = 0, Stones = 1, Burrs = 2, Goods = 9;

    readonly string folder = Directory.CreateTempSubdirectory("quorvane-ledger").FullName;
    readonly PracticeServer server;
    readonly int port;
    readonly SocketPlayer player;

    public LedgerTests()
    {
        (server, port) = SocketPlayer.openServer(folder);
        player = new SocketPlayer(server, port, "Nang Som");
    }

    public void Dispose()
    {
        player.Dispose();
        server.Dispose();
        Directory.Delete(folder, true);
    }

    void onServer(Action<Player> change) => player.ask(p =>
    {
        change(p);
        return 0;
    });

    /// <summary>All that can be gained or lost.</summary>
    string belongings => player.ask(p => p.character is var c
        ? JsonSerializer.Serialize(new { c.gold, c.gems, c.rubies, c.bag, c.worn, c.box, pupil = c.disciple?.worn, c.offers, c.gifts, c.beans, c.errand }) : "");

    /// <summary>Until the server has served all that was asked before.</summary>
    void settle()
    {
        const int searchClans = -47;
        player.says(searchClans, new Bytes().u(""));
        player.hears(searchClans);
    }

    static void fillBag(Player p)
    {
        Character c = p.character;
        Array.Fill(c.bag, new Stack(Jacket, 1));
        (c.bag[Shards], c.bag[Stones], c.bag[Burrs]) = (new(Items.StarShard, 9), new(Items.EmberWindStone, 2), new(Items.Burr, 9));
    }

    void buyAtTheMarket(int? price = null)
    {
        Offer offer = player.ask(p => p.zone.world.market.offersFor(p.character).First(offer => offer.money == Practice.Money.Gold));
        player.says(Market, new Bytes().b(3).s(offer.id).b(0).i(price ?? offer.price));
    }

    void at(Action<Player> counter, int money, int row)
    {
        onServer(counter);
        player.says(Buy, new Bytes().b(money).s(row));
    }

    void letTheSmith(int job, int slot)
    {
        onServer(CombineRequests.choices[job].answer);
        player.says(Combine, new Bytes().b(1, 1, slot));
    }

    void fillInTheForm() => player.says(Form, new Bytes().b(3).u("me").u("rice").u("1"));

    void undressPupil() => player.says(Carry, new Bytes().b(7, (int)ItemType.Shirt));

    /// <summary>Everything that brings something into the bag.</summary>
    static readonly (string what, Action<LedgerTests> ask)[] waysIntoTheBag =
    [
        ("a bargain", t => t.buyAtTheMarket()),
        ("the own offer", t => t.player.says(Market, new Bytes().b(1).s(t.player.ask(p => p.character.offers[0].id)))),
        ("a gift", t => t.at(GiftRequests.open, money: 0, row: 0)),
        ("all gifts", t => t.at(GiftRequests.open, money: 2, row: 0)),
        ("a ware", t => t.at(ShopRequests.open, money: 0, Hat)),
        ("an armful", t => t.at(ShopRequests.openArmfuls, money: 0, row: 1)),
        ("a thing from the box", t => t.player.says(Carry, new Bytes().b(0, 0))),
        ("the worn jacket", t => t.player.says(Carry, new Bytes().b(5, (int)ItemType.Shirt))),
        ("the pupil's jacket", t => t.undressPupil()),
        ("ripe beans", t => t.player.says(22, new Bytes().b(Creatures.BeanTree, 0, 0))),
        ("a new star", t => t.letTheSmith(job: 2, Shards)),
        ("another stone", t => t.letTheSmith(job: 3, Stones)),
        ("an errand's reward", t => t.onServer(p => Errands.meet(p, Creatures.Elder))),
        ("the gift of the day", t => t.fillInTheForm()),
        ("a find", t => t.player.says(PickUp, new Bytes().s(t.player.ask(p => p.zone.lay(new Stack(Hat, 1), p.x, p.y).id)))),
    ];

    [Fact]
    public void whoHasNoRoomLosesNothing()
    {
        onServer(p =>
        {
            Character c = p.character;
            fillBag(p);
            c.box[0] = new(Hat, 1);
            c.offers.Add(new(1, new(Items.Tea, 2), Practice.Money.Gold, 9999, DateTime.UtcNow));
            (c.gold, c.power, c.beans, c.errand) = (9999, 5000, 5, Errands.BurrsHome);
            DiscipleRequests.ask(p);
        });
        string before = belongings;
        foreach (var (what, ask) in waysIntoTheBag)
        {
            ask(this);
            settle();
            Assert.True(before == belongings, $"{what}:\n{before}\n{belongings}");
        }
        Assert.Empty(server.log.faults);
    }

    /// <summary>Only a doctored client would ask for these.</summary>
    static readonly (string what, Action<LedgerTests> ask)[] tricks =
    [
        ("a ware for notes", t => t.at(ShopRequests.open, money: 2, Items.Bean)),
        ("a rare thing for notes", t => t.at(ShopRequests.openRarities, money: 2, Items.EndlessCapsule)),
        ("an armful for notes", t => t.at(ShopRequests.openArmfuls, money: 2, row: 0)),
        ("a bargain at the buyer's price", t => t.buyAtTheMarket(price: 1)),
        ("the price of what nobody has bought", t => t.player.says(Market, new Bytes().b(2).s(1))),
        ("an offer of less than nothing", t => t.player.says(Market, new Bytes().b(0).s(0).b(0).i(50, -3))),
        ("more balls than the purse can pay", t => t.player.says(Wheel, new Bytes().b(2, 7))),
    ];

    [Fact]
    public void whoAsksForWhatNoButtonOffersGetsNothing()
    {
        onServer(p =>
        {
            (p.character.gold, p.character.bag[0]) = (149, new(Items.Bean, 5));
            p.character.offers.Add(new(1, new(Items.Tea, 2), Practice.Money.Gold, 9999, DateTime.UtcNow));
            WheelRequests.play(p, Practice.Money.Gold);
        });
        string before = belongings;
        foreach (var (what, ask) in tricks)
        {
            ask(this);
            settle();
            Assert.True(before == belongings, $"{what}:\n{before}\n{belongings}");
        }
    }

    /// <summary>The client has one key for all beans.</summary>
    [Fact]
    public void onlyWhoIsBadlyHurtEatsTheGoldenBeans()
    {
        foreach (var (share, common, golden) in new[] { (2, 4, 5), (10, 5, 4) })
        {
            onServer(p => (p.hp, p.character.bag[0], p.character.bag[1]) = (p.maxHp / share, new(Items.Bean, 5), new(Items.GoldenBean, 5)));
            player.says(Use, new Bytes().b(0, ItemLists.Bag, -1).s(Items.Bean));
            settle();
            Assert.Equal((common, golden), player.ask(p => (p.character.bag[0]!.quantity, p.character.bag[1]!.quantity)));
        }
    }

    /// <summary>A spin is paid before anybody knows what it brings.</summary>
    [Fact]
    public void whatTheWheelGivesWaitsForAFullBag()
    {
        const int balls = 7, spins = 20;
        onServer(p =>
        {
            fillBag(p);
            p.character.gifts.Clear();
            p.character.gold = 1_000_000;
            WheelRequests.play(p, Practice.Money.Gold);
        });
        int won = 0;
        HashSet<string> spun = [];
        for (int spin = 0; spin < spins; spin++)
        {
            spun.Add(player.ask(p => string.Join(' ', p.wheelBalls.Select(ball => ball.item).Order())));
            won += player.ask(p => p.wheelBalls.Where(ball => !ball.kind.isMoney).Sum(ball => ball.quantity));
            player.says(Wheel, new Bytes().b(2, balls));
            player.hears(Wheel, 1);
            player.says(Wheel, new Bytes().b(0, 0));
            settle();
        }
        Gift[] gifts = player.ask(p => p.character.gifts.ToArray());
        Assert.True(spun.Count > 1, "the same balls for ever");
        Assert.Equal(won, gifts.Sum(gift => gift.stack.quantity));
        Assert.Equal(gifts.Length, gifts.DistinctBy(gift => gift.stack.item).Count());
    }

    /// <summary>What goes into it is gone.</summary>
    [Fact]
    public void whatComesOutOfTheSmithsPotWaitsForAFullBag()
    {
        const int pot = 4, times = 20;
        onServer(p =>
        {
            fillBag(p);
            foreach (int slot in (int[])[Shards, Stones, Burrs])
                p.character.bag[slot] = p.character.bag[slot]! with { quantity = 99 };
        });
        int before = things(), surprises = 0;
        for (int i = 0; i < times; i++)
        {
            onServer(CombineRequests.choices[pot].answer);
            player.says(Combine, new Bytes().b(1, 3, Shards, Stones, Burrs));
            player.hears(Combine, 0);
            surprises += player.hears(Combine)[0] == (int)Smithy.Scene.Surprise ? 1 : 0;
        }
        Assert.Equal(before - 3 * times + surprises, things());

        int things() => player.ask(p => p.character.gems + p.character.bag.Concat(p.character.gifts.Select(gift => gift.stack)).Sum(stack => stack!.quantity));
    }

    /// <summary>The second time nothing is left to do.</summary>
    static readonly (string what, Action<Player> prepare, Action<LedgerTests> ask)[] once =
    [
        ("a reward", p => p.character.power = 5000, t => t.player.says(Claim, new Bytes().b(4))),
        ("the pupil's jacket", DiscipleRequests.ask, t => t.undressPupil()),
        ("new strength", p => p.hp = 0, t => t.player.says(Revive, new Bytes())),
        ("the gift of the day", _ => { }, t => t.fillInTheForm()),
        ("a sale", p => (p.character.bag[Goods], p.wantsToSell) = (new(Hat, 1), (ItemLists.Bag, Goods, new(Hat, 1))), t => t.sellWhatLiesThere()),
    ];

    /// <summary>What comes to lie in the same place isn't for sale.</summary>
    void sellWhatLiesThere()
    {
        player.says(Sell, new Bytes().b(1, ItemLists.Bag).s(Goods));
        player.until(p => p.wantsToSell == null);
        onServer(p => p.character.bag[Goods] = new(Jacket, 1) { level = 9 });
    }

    [Fact]
    public void whatIsAskedTwiceCountsOnce()
    {
        foreach (var (what, prepare, ask) in once)
        {
            onServer(prepare);
            string first = belongings;
            ask(this);
            settle();
            string second = belongings;
            Assert.NotEqual(first, second);
            ask(this);
            settle();
            Assert.True(second == belongings, $"{what}:\n{second}\n{belongings}");
        }
        Assert.Empty(server.log.faults);
    }

    [Fact]
    public void lockedThingsStayWhateverIsAsked()
    {
        const int tails = 1, throwAway = 2, invite = 0, accept = 1;
        using var other = new SocketPlayer(server, port, "Partner");
        onServer(p => (p.character.bag[tails], p.character.lockCode) = (new(Items.KiteTail, 3), Secret.of("000001")));
        string before = belongings;
        player.says(Use, new Bytes().b(throwAway, ItemLists.Bag, tails));
        player.says(Sell, new Bytes().b(0, ItemLists.Bag).s(tails));
        player.says(Sell, new Bytes().b(1, ItemLists.Bag).s(tails));
        player.says(Market, new Bytes().b(0).s(tails).b(0).i(50, 1));
        onServer(ShopRequests.sellTrophies);
        other.says(Trade, new Bytes().b(invite).i(player.id));
        player.hears(Trade, invite);
        player.says(Trade, new Bytes().b(accept).i(other.id));
        player.says(Trade, new Bytes().b(invite).i(other.id));
        settle();
        Assert.Equal(before, belongings);
        Assert.Null(player.ask(p => p.deal));
    }
}
