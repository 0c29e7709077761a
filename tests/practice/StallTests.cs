using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Somebody with little money deals with everybody through the panel, and gets what each button said.</summary>
[Collection("client")]
public sealed class StallTests(ClientHost host) : IDisposable
{
    const int Jacket = 8;

    readonly PracticePlayer player = new(host);
    PanelHand hand => player.hand;
    static GamePanel panel => GameCanvas.panel;

    public void Dispose() => player.Dispose();

    static int count(Player p, int kind) => p.character.bag.Where(stack => stack?.item == kind).Sum(stack => stack!.quantity);

    [Fact]
    public void eachButtonDoesWhatItSays()
    {
        player.enterAs();
        player.onServer(p =>
        {
            Character c = p.character;
            (c.gold, c.gems, c.potential, c.errand) = (320, 1000, 1300, Errands.BurrsHome);
            Array.Clear(c.bag);
            new Stack[] { new(Jacket, 1), new(Jacket, 1), new(Jacket, 1) { level = 5 }, new(Items.Burr, 7), new(Items.Tea, 3) }.CopyTo(c.bag, 0);
            ItemLists.sendBag(p);
            p.refresh();
            p.correct();
        });
        buyAnArmfulForTheLastCoin();
        sellPlainJacketsAlone();
        sellTrophiesThatNobodyWaitsFor();
        buyForGems();
        growStronger();
        tradeTwiceWithAFriend();
        Assert.Empty(player.faults);
    }

    void buyAnArmfulForTheLastCoin()
    {
        visit(ShopRequests.openArmfuls, PanelKind.Shop);
        hand.choose(Items.Bean, () => $"{TextTable.buyWith}\n320\n{TextTable.gold}", inMainPanel: true);
        hand.untilServer(p => p.character.gold == 0 && count(p, Items.Bean) == 20, "20 beans");
        close();
    }

    void sellPlainJacketsAlone()
    {
        const int stones = 3; // nobody sells jackets there
        visit(ShopRequests.open, PanelKind.Shop);
        host.run(() => panel.selectTab(stones));
        hand.choose(Jacket, () => TextTable.saleMany);
        hand.untilServer(p => count(p, Jacket) == 1, "gold for the plain jackets");
        player.until(() => !ItemActionQueue.working, "the end of the sale");
        hand.agree();
        Assert.Equal(5, player.ask(p => p.character.bag.Single(stack => stack?.item == Jacket)!.level));
        close();
    }

    void sellTrophiesThatNobodyWaitsFor()
    {
        player.onServer(ShopRequests.sellTrophies);
        player.endTalk();
        hand.untilServer(p => count(p, Items.Burr) == 5, "the burrs that the elder waits for");
    }

    void buyForGems()
    {
        const int food = 2;
        Offer bargain = player.ask(p => p.zone.world.market.offersFor(p.character)
            .First(offer => offer.money == Money.Gems && offer.stack.kind.type is ItemType.Bean or ItemType.Food or ItemType.Tonic));
        visit(MarketRequests.open, PanelKind.Market);
        host.run(() => panel.selectTab(food));
        hand.choose(bargain.stack.item, () => $"{TextTable.buyWith}\n{bargain.price}\n{TextTable.gem}", inMainPanel: true);
        hand.untilServer(p => p.character.gems == 1000 - bargain.price, "a bargain");
        close();
    }

    void growStronger()
    {
        const int skills = 2, life = 0;
        int before = player.ask(p => p.maxHp);
        host.run(() => { panel.open(PanelKind.Character); panel.selectTab(skills); });
        player.until(() => panel is { isShown: true, slideX: 0, list: SkillTab }, "the own values");
        hand.tapRow(panel, life);
        player.click(() => TextTable.increase);
        player.untilServer(p => p.maxHp == before + 20, "more life");
        close();
    }

    /// <summary>The second one begins anew: nothing lies there, and nothing is locked.</summary>
    void tradeTwiceWithAFriend()
    {
        const int invite = 0, leave = 3;
        using var friend = new SocketPlayer(player.server, player.door.port, "Dong Hanh");
        player.until(() => GameScreen.findChar(friend.id) != null, "the friend on the map");
        for (int times = 0; times < 2; times++)
        {
            friend.says(-86, new Bytes().b(invite).i(player.ask(p => p.id)));
            player.until(() => GameScreen.getInstance().inviteDialog != null, "an invitation");
            host.key('y');
            untilOpen(PanelKind.Trade);
            host.run(() => panel.selectTab(1));
            hand.tapRow(panel, 1);
            player.until(() => panel.view<OwnOfferList>().mine.isLocked, "the own offer locked", seconds: 10);
            friend.hears(-86, TradeRequests.Locks);
            friend.says(-86, new Bytes().b(leave));
            player.until(() => !panel.isShown, "the end of the trade");
        }
    }

    void visit(Action<Player> counter, int panelKind)
    {
        player.onServer(counter);
        untilOpen(panelKind);
    }

    void untilOpen(int kind) => player.until(() => panel.isShown && panel.type == kind && panel.slideX == 0 && GameCanvas.panel2 is { slideX: 0 }, "panel " + kind);

    void close() => player.until(() =>
    {
        if (panel is { isShown: true, slideX: 0 })
            panel.hide();
        return !panel.isShown;
    }, "the end of the panel");
}
