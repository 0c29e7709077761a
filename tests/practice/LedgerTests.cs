using System.Text.Json;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>What is refused costs nothing, and what is asked twice counts once.</summary>
public sealed class LedgerTests : IDisposable
{
    const int Jacket = 8, Hat = Items.StrawHat, Shards = 0, Stones = 1, Burrs = 2;

    readonly string folder = Directory.CreateTempSubdirectory("quorvane-full").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>Everything that brings something into the bag.</summary>
    static readonly Dictionary<string, Action<SocketPlayer>> ways = new()
    {
        ["a thing of the market"] = p => { Offer offer = p.ask(own => own.zone.world.market.offersFor(own.character).First(o => o.money == Practice.Money.Gold)); p.says(-100, new Bytes().b(3).s(offer.id).b(0).i(offer.price)); },
        ["the own offer"] = p => p.says(-100, new Bytes().b(1).s(p.ask(own => own.character.offers[0].id))),
        ["a gift"] = p => { p.ask(own => { GiftRequests.open(own); return 0; }); p.says(6, new Bytes().b(0).s(0)); },
        ["all gifts"] = p => { p.ask(own => { GiftRequests.open(own); return 0; }); p.says(6, new Bytes().b(2).s(0)); },
        ["a ware"] = p => { p.ask(own => { ShopRequests.open(own); return 0; }); p.says(6, new Bytes().b(0).s(Hat)); },
        ["an armful"] = p => { p.ask(own => { ShopRequests.openArmfuls(own); return 0; }); p.says(6, new Bytes().b(0).s(1)); },
        ["a thing of the chest"] = p => p.says(-40, new Bytes().b(0, 0)),
        ["the worn jacket"] = p => p.says(-40, new Bytes().b(5, (int)ItemType.Shirt)),
        ["the pupil's jacket"] = p => p.says(-40, new Bytes().b(7, (int)ItemType.Shirt)),
        ["ripe beans"] = p => p.says(22, new Bytes().b(Creatures.BeanTree, 0, 0)),
        ["a star of the smith"] = p => { p.ask(own => { CombineRequests.choices[2].answer(own); return 0; }); p.says(-81, new Bytes().b(1, 1, Shards)); },
        ["another stone"] = p => { p.ask(own => { CombineRequests.choices[3].answer(own); return 0; }); p.says(-81, new Bytes().b(1, 1, Stones)); },
        ["an errand's reward"] = p => p.ask(own => Errands.meet(own, Creatures.Elder)),
        ["the gift chest"] = p => p.says(-125, new Bytes().b(3).u("me").u("rice").u("1")),
        ["a find"] = p => p.says(-20, new Bytes().s(p.ask(own => own.zone.lay(new Stack(Hat, 1), own.x, own.y).id))),
    };

    [Fact]
    public void whoHasNoRoomLosesNothing()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Full bag");
            player.ask(p =>
            {
                Character c = p.character;
                Array.Fill(c.bag, new Stack(Jacket, 1));
                (c.bag[Shards], c.bag[Stones], c.bag[Burrs]) = (new(Items.StarShard, 9), new(Items.EmberWindStone, 2), new(Items.Burr, 9));
                c.box[0] = new(Hat, 1);
                c.offers.Add(new(1, new(Items.Tea, 2), Practice.Money.Gold, 9999, DateTime.UtcNow));
                (c.gold, c.power, c.beans, c.errand) = (9999, 5000, 5, Errands.BurrsHome);
                DiscipleRequests.ask(p);
                return 0;
            });
            foreach (var (what, ask) in ways)
            {
                string before = player.ask(belongings);
                ask(player);
                settle(player);
                Assert.True(before == player.ask(belongings), $"{what}:\n{before}\n{player.ask(belongings)}");
            }
            Assert.Empty(server.log.faults);
        }
    }

    /// <summary>The second time nothing is left to do.</summary>
    static readonly Dictionary<string, (Action<Player> before, Action<SocketPlayer> ask)> once = new()
    {
        ["a reward"] = (p => p.character.power = 5000, p => p.says(-76, new Bytes().b(4))),
        ["the pupil's jacket"] = (DiscipleRequests.ask, p => p.says(-40, new Bytes().b(7, (int)ItemType.Shirt))),
        ["new strength"] = (p => p.hp = 0, p => p.says(-16, new Bytes())),
        ["the gift chest"] = (_ => { }, p => p.says(-125, new Bytes().b(3).u("me").u("rice").u("1"))),
        ["a sale"] = (p => { p.character.bag[9] = new(Hat, 1); p.wantsToSell = (ItemLists.Bag, 9, new(Hat, 1)); },
            p => { p.says(7, new Bytes().b(1, 1).s(9)); p.until(own => own.wantsToSell == null); p.ask(own => own.character.bag[9] = new(Jacket, 1) { level = 9 }); }
        ),
    };

    static void settle(SocketPlayer player)
    {
        player.says(-47, new Bytes().u("")); // its answer comes after all that
        player.hears(-47);
    }

    [Fact]
    public void whatIsAskedTwiceCountsOnce()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Impatient");
            foreach (var (what, (prepare, ask)) in once)
            {
                player.ask(p => { prepare(p); return 0; });
                string first = player.ask(belongings);
                ask(player);
                settle(player);
                string second = player.ask(belongings);
                Assert.NotEqual(first, second);
                ask(player);
                settle(player);
                Assert.True(second == player.ask(belongings), $"{what}:\n{second}\n{player.ask(belongings)}");
            }
            Assert.Empty(server.log.faults);
        }
    }

    /// <summary>Every way out of the bag.</summary>
    [Fact]
    public void lockedThingsStayWhateverIsAsked()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Careful");
            using var other = new SocketPlayer(server, port, "Partner");
            player.ask(p => { p.character.bag[1] = new(Items.KiteTail, 3); p.character.lockCode = Secret.of("000001"); return 0; });
            string before = player.ask(belongings);
            player.says(-43, new Bytes().b(2, 1, 1));
            player.says(7, new Bytes().b(0, 1).s(1));
            player.says(7, new Bytes().b(1, 1).s(1));
            player.says(-100, new Bytes().b(0).s(1).b(0).i(50, 1));
            player.ask(p => { ShopRequests.sellTrophies(p); return 0; });
            other.says(-86, new Bytes().b(0).i(player.id));
            player.hears(-86, 0);
            player.says(-86, new Bytes().b(1).i(other.id));
            player.says(-86, new Bytes().b(0).i(other.id));
            settle(player);
            Assert.True(player.ask(p => p.deal == null && belongings(p) == before));
        }
    }

    static string belongings(Player p) => p.character is var c ? JsonSerializer.Serialize(new { c.gold, c.gems, c.rubies, c.bag, c.worn, c.box, pupil = c.disciple?.worn, c.offers, c.gifts, c.beans, c.errand }) : "";
}
