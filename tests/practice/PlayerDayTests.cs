using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>A day in the village: buys, wears, stores, sells, goes to the smith, trades with another player and changes the zone. Server and client agree all along.</summary>
[Collection("client")]
public sealed class PlayerDayTests(ClientHost host) : IDisposable
{
    const int StrawHat = 57, Stone = Items.ForestWindStone, Trophy = Items.KiteTail;

    readonly PracticePlayer player = new(host);
    PanelHand hand => player.hand;

    static Char me => Char.myCharacter();
    static GamePanel panel => GameCanvas.panel;

    public void Dispose() => player.Dispose();

    [Fact]
    public void aPlayerDealsWithEverybodyAndKeepsWhatIsLeft()
    {
        player.enterAs();
        player.onServer(p =>
        {
            p.character.gold = 5000;
            p.character.take(Items.find(Trophy), 3);
            ItemLists.sendBag(p);
            ItemLists.sendMoney(p);
        });

        buyAHatAndStones();
        sellTrophies();
        letTheSmithWork();
        wearAndStore();
        tradeWithSomebody();
        changeZone();

        player.restartClient();
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn("Nang Som"), "the world again");
        hand.untilAgreed(() => me.bodyItems[(int)ItemType.Hat] != null, "the same things after a new login");
        Assert.Equal("Straw hat [+1]", host.run(() => ItemLabel.of(me.bodyItems[(int)ItemType.Hat]!).name));
        Assert.Empty(player.faults);
    }

    void untilOpen(int type) => player.until(() => panel.isShown && panel.type == type && panel.slideX == 0 && GameCanvas.panel2 is { slideX: 0 }, "panel " + type);

    void close() => player.until(() =>
    {
        if (panel is { isShown: true, slideX: 0 })
            panel.hide();
        return !panel.isShown;
    }, "the end of the panel");

    static Func<string> price(int gold) => () => $"{TextTable.buyWith}\n{gold}\n{TextTable.gold}";
    static Func<string> gems(int gems) => () => $"{TextTable.buyWith}\n{gems}\n{TextTable.gem}";

    void buyAHatAndStones()
    {
        player.onServer(ShopRequests.open);
        untilOpen(PanelKind.Shop);
        hand.choose(StrawHat, price(350), inMainPanel: true);
        hand.untilServer(p => PanelHand.holds(p.character.bag, StrawHat) && p.character.gold == 4650, "a hat for gold");
        host.run(() => panel.selectTab(3));
        hand.choose(Stone, price(250), inMainPanel: true);
        hand.untilServer(p => PanelHand.holds(p.character.bag, Stone) && p.character.gold == 4400, "a stone for gold");
        hand.choose(Items.EmberStar, gems(3), inMainPanel: true);
        hand.untilServer(p => PanelHand.holds(p.character.bag, Items.EmberStar), "a star for gems");
    }

    /// <summary>The elder waits for none of them yet.</summary>
    void sellTrophies()
    {
        hand.choose(Trophy, () => TextTable.sale);
        player.untilMessage("Sell 3 Kite tail for 75 gold?");
        player.click(() => TextTable.yes);
        hand.untilServer(p => !PanelHand.holds(p.character.bag, Trophy) && p.character.gold == 4475, "gold for trophies");
        close();
    }

    void letTheSmithWork()
    {
        player.onServer(CombineRequests.choices[0].answer);
        untilOpen(PanelKind.Combine);
        hand.choose(StrawHat, () => TextTable.useForCombine);
        hand.choose(Stone, () => TextTable.useForCombine);
        player.until(() => panel.list.rowCount == 3, "both things on the anvil");
        hand.tapRow(panel, 2);
        player.until(() => panel.layer is CombineScene, "the smith at work");
        player.until(() => panel.layer == null, "his work done");
        hand.untilServer(p => p.character.bag.Any(stack => stack is { item: StrawHat, level: 1 }) && !PanelHand.holds(p.character.bag, Stone), "a better hat");
        player.until(() => panel.view<CombineList>().items.size() == 1, "the hat alone on the anvil");
        close();
    }

    void wearAndStore()
    {
        player.onServer(MoveRequests.openBox);
        untilOpen(PanelKind.Box);
        hand.choose(StrawHat, () => TextTable.moveToChestCaption);
        hand.untilServer(p => PanelHand.holds(p.character.box, StrawHat), "the hat in the chest");
        hand.choose(StrawHat, () => TextTable.getOut);
        hand.untilServer(p => PanelHand.holds(p.character.bag, StrawHat), "the hat in the bag");
        hand.choose(StrawHat, () => TextTable.use);
        hand.untilServer(p => PanelHand.holds(p.character.worn, StrawHat), "the hat on the head");
        close();
    }

    void tradeWithSomebody()
    {
        using var other = new SocketPlayer(player.server, player.door.port, "Dong Hanh");
        other.ask(p => p.character.take(Items.find(Items.Tea), 4));
        int slot = other.ask(p => p.character.slotOf(Items.Tea));
        player.until(() => GameScreen.findChar(other.id) != null, "the other on the map");
        int id = player.ask(p => p.id);
        other.says(-86, new Bytes().b(0).i(id));
        player.until(() => GameScreen.getInstance().inviteDialog != null, "an invitation");
        host.key('y');
        untilOpen(PanelKind.Trade);
        other.says(-86, new Bytes().b(2, slot).i(4));
        player.until(() => panel.view<OwnOfferList>().theirs.items is [{ quantity: 4 }], "the other's tea");

        hand.choose(Items.Bean, () => TextTable.useForTrade);
        player.until(() => panel.isPrompting, "a question");
        host.type("2");
        host.key(Keys.enter);
        other.until(p => p.deal!.other(p.deal.sideOf(p)).things.Count == 1);
        host.run(() => panel.selectTab(1));
        hand.tapRow(panel, 2);
        player.until(() => panel.view<OwnOfferList>().mine.isLocked, "the own offer locked");
        other.hears(-86, TradeRequests.Locks);
        other.says(-86, new Bytes().b(5));
        player.until(() => panel.view<OwnOfferList>().theirs.isLocked, "both offers locked");
        hand.tapRow(panel, 3);
        player.click(() => TextTable.yes);
        other.says(-86, new Bytes().b(7));
        other.hears(-86, TradeRequests.IsDone);
        hand.untilServer(p => p.character.bag.Any(stack => stack is { item: Items.Tea, quantity: 4 }), "tea for beans");
        Assert.Equal(7, other.ask(p => p.character.bag.Sum(stack => stack?.item == Items.Bean ? stack.quantity : 0)));
        player.until(() => !panel.isShown, "the end of the trade");
    }

    void changeZone()
    {
        host.run(RequestSender.gI().openZoneList);
        player.until(() => panel is { isShown: true, type: PanelKind.Zones, slideX: 0 }, "the zones");
        host.step(20); // a panel that has just opened can't close yet
        hand.tapRow(panel, 1);
        player.untilServer(p => p.zone.number == 1 && p.isPresent, "another zone");
        player.until(() => !Char.awaitingMap && TileMap.zoneId == 1, "the same zone in the client");
    }
}
