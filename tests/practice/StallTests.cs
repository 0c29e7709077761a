using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Somebody with little money deals with everybody through the panel, and gets what each button said.</summary>
[Collection("client")]
public sealed class StallTests(ClientHost host) : IDisposable
{
    const int Jacket = 8;

    readonly PracticePlayer player = new(host);
    PanelHand hand => player.hand;
    static Char me => Char.myCharacter();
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
            (c.bag[0], c.bag[1], c.bag[2], c.bag[3]) = (new(Jacket, 1), new(Jacket, 1), new(Jacket, 1) { level = 5 }, new(Items.Burr, 7));
            c.bag[4] = new(Items.Tea, 3);
            ItemLists.sendBag(p);
            p.refresh();
            p.correct();
            ShopRequests.openArmfuls(p);
        });
        untilOpen(PanelKind.Shop);
        hand.choose(Items.Bean, () => $"{TextTable.buyWith}\n320\n{TextTable.gold}", inMainPanel: true);
        hand.untilServer(p => p.character.gold == 0 && count(p, Items.Bean) == 20, "an armful for the last coin");

        close();

        player.onServer(ShopRequests.open);
        untilOpen(PanelKind.Shop);
        host.run(() => panel.selectTab(3)); // where nobody sells jackets
        hand.choose(Jacket, () => TextTable.saleMany);
        hand.untilServer(p => count(p, Jacket) == 1 && p.character.bag[2] is { level: 5 }, "gold for the plain jackets");
        player.until(() => !ItemActionQueue.working, "the end of the sale");
        hand.agree();
        Assert.Equal(1, player.ask(p => count(p, Jacket)));
        close();
        player.onServer(ShopRequests.sellTrophies);
        player.endTalk();
        hand.untilServer(p => count(p, Items.Burr) == 5, "the burrs that the elder waits for");


        Offer bargain = player.ask(p => p.zone.world.market.offersFor(p.character).First(offer => offer.money == Money.Gems && offer.stack.kind.type is ItemType.Bean or ItemType.Food or ItemType.Tonic));
        player.onServer(MarketRequests.open);
        untilOpen(PanelKind.Market);
        host.run(() => panel.selectTab(2));
        hand.choose(bargain.stack.item, () => $"{TextTable.buyWith}\n{bargain.price}\n{TextTable.gem}", inMainPanel: true);
        hand.untilServer(p => p.character.gems == 1000 - bargain.price, "a bargain for gems");
        close();

        int hp = player.ask(p => p.maxHp);
        host.run(() => { panel.open(PanelKind.Character); panel.selectTab(2); });
        player.until(() => panel is { isShown: true, slideX: 0, list: SkillTab }, "the own values");
        hand.tapRow(panel, 0);
        player.click(() => TextTable.increase);
        player.untilServer(p => p.maxHp == hp + 20, "more life");
        close();

        for (int times = 0; times < 2; times++) // the second begins anew
            trade();
        Assert.Empty(player.faults);
    }

    void trade()
    {
        using var other = new SocketPlayer(player.server, player.door.port, "Dong Hanh" + Random.Shared.Next(1000));
        player.until(() => GameScreen.findChar(other.id) != null, "the other on the map");
        other.says(-86, new Bytes().b(0).i(player.ask(p => p.id)));
        player.until(() => GameScreen.getInstance().inviteDialog != null, "an invitation");
        host.key('y');
        untilOpen(PanelKind.Trade);
        host.run(() => panel.selectTab(1));
        hand.tapRow(panel, 1);
        player.until(() => panel.view<OwnOfferList>().mine.isLocked, "the own offer locked", seconds: 10);
        other.hears(-86, TradeRequests.Locks);
        other.says(-86, new Bytes().b(3));
        player.until(() => !panel.isShown, "the end of the trade");
    }

    void untilOpen(int type) => player.until(() => panel.isShown && panel.type == type && panel.slideX == 0 && GameCanvas.panel2 is { slideX: 0 }, "panel " + type);

    void close() => player.until(() =>
    {
        if (panel is { isShown: true, slideX: 0 })
            panel.hide();
        return !panel.isShown;
    }, "the end of the panel");
}
