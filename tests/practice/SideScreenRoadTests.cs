using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The lucky wheel, the album, far journeys and forms, played on the practice server.</summary>
[Collection("client")]
public sealed class SideScreenRoadTests : IDisposable
{
    readonly PracticePlayer player;
    static LuckyWheelScreen wheel => LuckyWheelScreen.gI();
    static Char me => Char.myCharacter();

    public SideScreenRoadTests(ClientHost host)
    {
        player = new(host);
        player.enterAs();
    }

    ClientHost host => player.host;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(Money.Gold, 2, false)]
    [InlineData(Money.Gold, 0, false)]
    [InlineData(Money.Gems, 1, true)]
    public void aSpinCostsWhatItSaysAndGivesWhatItShows(Money money, int tickets, bool isLowGraphic)
    {
        const int picked = 3;
        host.run(() => GameCanvas.lowGraphic = isLowGraphic);
        player.onServer(p =>
        {
            p.character.earn(money, 1000);
            if (tickets > 0)
                p.character.take(Items.find(Items.LuckyTicket), tickets);
            ItemLists.sendBag(p);
            p.correct();
            WheelRequests.play(p, money);
        });
        player.until(() => GameCanvas.currentScreen is LuckyWheelScreen && wheel.phase == LuckyWheelScreen.Picking, "standing balls");
        Assert.All(wheel.balls, ball => Assert.True(ball.x > 300 && ball.y > 200, "a ball outside its ring"));
        long before = player.ask(p => p.character.purse(money));
        for (int i = 1; i <= picked; i++)
            host.key('0' + i);
        player.until(() => wheel.balls.Count(ball => ball.landed) == picked, "three balls on the ground");
        host.step();
        int paid = Math.Max(0, picked - tickets), price = wheel.price;
        Assert.Equal((picked - paid, paid * price), host.run(() => (wheel.ticketsUsed(), wheel.totalCost)));

        host.key(Keys.f1);
        Assert.Equal(LuckyWheelScreen.Picking, wheel.phase);
        host.key(Keys.f1);
        player.until(() => wheel.phase == LuckyWheelScreen.Finished && wheel.balls.All(ball => !ball.visible || ball.y < 0), "the prizes");
        Assert.True(player.ask(p => p.character.purse(money)) >= before - paid * price, "more was paid than was said");

        host.step(40); // the box with the prizes comes down
        lock (player.server.sync) // the answer comes late
        {
            host.key(Keys.f1);
            host.hammer(Keys.f1);
        }
        player.until(() => wheel.phase == LuckyWheelScreen.Turning, "the next spin");
        host.key(Keys.f1 + 1);
        host.key(Keys.f1 + 1);
        player.until(() => GameCanvas.currentScreen is GameScreen && me.cx == 470, "the hall");
        Assert.Single(player.serverTold.Split('\n'), line => line.EndsWith($"request -127 [0{(int)money}]"));
        host.run(() => RequestSender.gI().openNpcMenu(Creatures.WheelKeeper));
        player.choose(() => "Back to the village");
        player.until(() => TileMap.mapId == Practice.Maps.Village, "the village");
        Assert.Empty(player.faults);
    }

    /// <summary>One piece makes the card, two more its second level; in use it makes its owner stronger, and everybody sees that.</summary>
    [Fact]
    public void aFoundCardGoesIntoTheAlbumAndLendsItsPower()
    {
        const int card = Items.FirstCard + Creatures.Millstone;
        player.onServer(p =>
        {
            p.character.take(Items.find(card), 3);
            ItemLists.sendBag(p);
        });
        int life = player.ask(p => p.maxHp);
        for (int i = 0; i < 3; i++)
            host.run(() => RequestSender.gI().useItem(0, 1, -1, card));
        player.untilServer(p => p.character.cards.GetValueOrDefault(card) is { level: 2 }, "a card of the second level");
        player.until(() => me.hpMax > life, "more life");

        host.run(() => RequestSender.gI().radarRequest(0, -1));
        player.until(() => GameCanvas.currentScreen is RadarScreen { selectedCard: not null }, "the album");
        while (host.run(() => RadarScreen.gI().selectedCard!.id) != card)
            host.key(Keys.right);
        host.key(Keys.enter);
        player.until(() => RadarScreen.gI().selectedCard is { level: 2, used: 1 }, "the card in use");
        player.until(() => me.auraId >= 0, "its light");
        Assert.Empty(player.faults);
    }

    /// <summary>Who pays is there at once, and so is who dives; an unpaid hurry leads nowhere.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aJourneyEndsOnAnotherMap(bool byShip)
    {
        int gems = player.ask(p => p.character.gems), target = byShip ? Practice.Maps.Home : Practice.Maps.Landing;
        player.onServer(p => JourneyRequests.leave(p, target, byShip ? JourneyRequests.Vessel.Airship : JourneyRequests.Vessel.Diver));
        player.until(() => GameCanvas.currentScreen is TransportScreen, "the journey");
        if (byShip)
        {
            host.key(Keys.enter);
            player.until(() => GameCanvas.currentDialog != null, "the question");
            player.click(() => TextTable.yes);
        }
        player.until(() => GameCanvas.currentScreen is GameScreen && TileMap.mapId == target, "the other map");
        Assert.Equal(byShip ? gems - 1 : gems, player.ask(p => p.character.gems));
        player.until(() => me.gems == player.ask(p => p.character.gems), "the same purse in the client");
        Assert.Empty(player.faults);
    }

    /// <summary>The client got up on the other map, and the server let nobody act who had fallen.</summary>
    [Fact]
    public void whoFallsOnAJourneyLiesWhereItEnds()
    {
        player.onServer(p => JourneyRequests.leave(p, Practice.Maps.Landing, JourneyRequests.Vessel.Diver));
        player.until(() => GameCanvas.currentScreen is TransportScreen, "the journey");
        player.onServer(p => p.lose(p.hp * 9));
        player.until(() => GameCanvas.currentScreen is GameScreen && TileMap.mapId == Practice.Maps.Landing && me.statusMe == Char.StateDead, "the fall");
        host.run(RequestSender.gI().returnHome);
        player.until(() => TileMap.mapId == Practice.Maps.Village && !me.isDying(), "the way home");
        Assert.Empty(player.faults);
    }

    [Theory]
    [InlineData("wheel")]
    [InlineData("album")]
    [InlineData("journey")]
    [InlineData("fields")]
    [InlineData("identity")]
    [InlineData("card")]
    [InlineData("shop")]
    [InlineData("smith")]
    [InlineData("trade")]
    public void aLostLineLeadsBackToTheStart(string screen)
    {
        player.onServer(p =>
        {
            switch (screen)
            {
                case "wheel": WheelRequests.play(p, Money.Gold); break;
                case "album": CardRequests.showAlbum(p.session); break;
                case "journey": JourneyRequests.leave(p, Practice.Maps.Home, JourneyRequests.Vessel.Airship); break;
                case "fields": FormRequests.askForGift(p); break;
                case "identity": FormRequests.askForIdentity(p); break;
                case "card": FormRequests.askForCard(p); break;
                case "shop": ShopRequests.open(p); break;
                case "smith": CombineRequests.choices[0].answer(p); break;
                case "trade": _ = new Deal(p, p.zone.figures.OfType<Inhabitant>().First()); break;
            }
        });
        player.until(() => GameCanvas.panel.isShown || GameCanvas.currentScreen is LuckyWheelScreen or RadarScreen or TransportScreen or FormScreen, "the screen");
        host.run(WaitBox.startWait); // a purchase, a spin or a piece of work is under way
        player.loseLine();
        player.until(() => GameCanvas.currentScreen is ServerListScreen, "the start"); // a panel that closes keeps the tap of that step
        player.click(() => TextTable.ok);
        player.openServerList();
        player.click(() => TextTable.continuePlay);
        player.untilInWorld("Nang Som");
        Assert.False(host.run(() => GameScreen.hudHidden || GameScreen.dimBackground || GameCanvas.panel.isShown || WaitBox.isWaiting));
        int start = host.run(() => me.cx);
        host.keyDown(Keys.right);
        player.until(() => me.cx > start + 20, "a walk");
        host.keyUp(Keys.right);
    }

    /// <summary>What is typed into a form is written down nowhere.</summary>
    [Fact]
    public void formsLeadBackIntoTheWorldAndLeaveNoTraceInTheLog()
    {
        player.onServer(FormRequests.askForIdentity);
        player.until(() => GameCanvas.currentScreen is IdentityFormScreen, "the register");
        for (int i = 0; i < 9; i++)
        {
            host.type("secret");
            host.key(Keys.tab);
        }
        host.key(Keys.enter);
        player.untilInWorld("Nang Som");

        player.onServer(FormRequests.askForGift);
        player.until(() => GameCanvas.currentScreen is InputFormScreen, "the chest's questions");
        foreach (string answer in new[] { "secret", "secret", "2" })
        {
            host.type(answer);
            host.key(Keys.tab);
        }
        host.key(Keys.enter);
        player.untilServer(p => Array.Exists(p.character.bag, stack => stack?.item == Items.LuckyTicket), "a gift");
        Assert.DoesNotContain(Convert.ToHexString("secret"u8), player.serverTold);
        Assert.Empty(player.faults);
    }
}
