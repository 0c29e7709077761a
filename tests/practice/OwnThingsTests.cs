using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The player's own things, handled in the panel's lists: whatever is done, server and client agree on it.</summary>
[Collection("client")]
public sealed class OwnThingsTests(ClientHost host) : IDisposable
{
    const int StrawHat = 57, Wreath = 58, Gloves = 18, FestivalGloves = 19;

    readonly PracticePlayer player = new(host);
    PanelHand hand => player.hand;
    static Char me => Char.myCharacter();

    public void Dispose() => player.Dispose();

    [Fact]
    public void thingsAreWornComparedStoredAndDropped()
    {
        enterWith(new Stack(StrawHat, 1), new Stack(Gloves, 1) { level = 9, starSlots = 2 }, new Stack(FestivalGloves, 1), new Stack(Wreath, 1));
        openBag();
        hand.choose(StrawHat, () => TextTable.use);
        untilWorn(StrawHat);
        hand.choose(Gloves, () => TextTable.use);
        untilWorn(Gloves);
        hand.choose(FestivalGloves);
        Assert.Equal(player.ask(_ => Items.find(FestivalGloves).effect(ItemOptions.Attack)) - player.ask(p => p.character.worn[2]!.effect(ItemOptions.Attack)),
            host.run(() => GameCanvas.panel.selectedItem!.compareValue));
        closeMenu();
        hand.choose(StrawHat, () => TextTable.getOut);
        untilCarried(StrawHat);

        openBox();
        hand.choose(Wreath, () => TextTable.moveToChestCaption);
        hand.untilServer(p => PanelHand.holds(p.character.box, Wreath) && !PanelHand.holds(p.character.bag, Wreath));
        hand.choose(Gloves, () => TextTable.moveToChest);
        hand.untilServer(p => PanelHand.holds(p.character.box, Gloves) && !PanelHand.holds(p.character.worn, Gloves));
        hand.choose(Wreath, () => TextTable.getOut);
        untilCarried(Wreath);
        hand.choose(Gloves, () => TextTable.throwItem);
        player.untilMessage("Throw away");
        player.click(() => TextTable.yes);
        hand.untilServer(p => p.zone.items.Exists(item => item.kind.id == Gloves) && !PanelHand.holds(p.character.box, Gloves));

        comeBack();
        hand.agree();
        Assert.Empty(player.faults);
    }

    [Fact]
    public void aPupilWearsWhatItIsGivenAndObeys()
    {
        enterWith(new Stack(StrawHat, 1));
        player.ask(p => p.character.power = 5000);
        player.onServer(DiscipleRequests.ask);
        player.until(() => me.hasDisciple && Char.currentSpeech != null, "a disciple");
        player.endTalk();
        host.run(() => { GameCanvas.panel.open(PanelKind.Disciple); RequestSender.gI().requestDiscipleInfo(); });
        hand.untilAgreed(() => Char.myDisciple().bodyItems.Length > 0, "its clothes");

        hand.choose(StrawHat, () => TextTable.useForDisciple);
        hand.untilServer(p => PanelHand.holds(p.character.disciple!.worn, StrawHat) && !PanelHand.holds(p.character.bag, StrawHat));
        hand.choose(StrawHat, () => TextTable.moveOut);
        untilCarried(StrawHat);

        host.run(() => GameCanvas.panel.selectTab(1));
        hand.tapRow(GameCanvas.panel, (int)Order.Attack);
        player.untilServer(p => p.character.disciple!.order == Order.Attack, "an order");
        Assert.Equal((sbyte)Order.Attack, host.run(() => Char.myDisciple().discipleStatus));
        Assert.Empty(player.faults);
    }

    [Fact]
    public void lockedThingsStayUntilTheSamePasswordComes()
    {
        const string code = "048213";
        enterWith(new Stack(Items.KiteTail, 1));
        typeCode(code);
        player.untilMessage("are locked");
        player.click(() => TextTable.ok);

        openBag();
        hand.choose(Items.KiteTail, () => TextTable.throwItem);
        player.untilMessage("Enter your security password first");
        player.click(() => TextTable.ok);
        player.onServer(ShopRequests.open);
        player.until(() => GameCanvas.panel is { type: PanelKind.Shop, slideX: 0 }, "the shop");
        hand.choose(Items.KiteTail, () => TextTable.sale);
        player.untilMessage("Enter your security password first");
        player.click(() => TextTable.ok);

        typeCode("048214");
        player.untilMessage("Wrong password");
        player.click(() => TextTable.ok);
        player.onServer(p => p.character.nextCode = 0);
        typeCode(code);
        player.untilMessage("are unlocked");
        player.click(() => TextTable.ok);
        host.key(Keys.f1); // still at the bag
        hand.choose(Items.KiteTail, () => TextTable.throwItem);
        player.untilMessage("Throw away");
        Assert.DoesNotContain(int.Parse(code).ToString("X8"), player.serverTold);
        Assert.Empty(player.faults);
    }

    void typeCode(string code)
    {
        host.run(() => { GameCanvas.panel.close(); GameCanvas.panel.open(PanelKind.Account); });
        player.until(() => GameCanvas.panel is { type: PanelKind.Account, slideX: 0 }, "the account's list");
        hand.tapRow(GameCanvas.panel, 0);
        player.until(() => GameCanvas.panel.isPrompting, "a question");
        host.type(code);
        host.key(Keys.enter);
    }

    /// <summary>The bag may come anew while a menu is open: a command never reaches what lies there now.</summary>
    [Fact]
    public void aCommandForAThingThatHasGoneDoesNothing()
    {
        enterWith(new Stack(StrawHat, 1));
        openBag();
        hand.choose(StrawHat);
        int slot = host.run(() => GameCanvas.panel.selectedItem!.index);
        player.onServer(p =>
        {
            p.character.bag[slot] = new Stack(Wreath, 1);
            ItemLists.sendBag(p);
        });
        player.until(() => me.bagItems[slot]?.template.id == Wreath, "the other hat");
        player.choose(() => TextTable.throwItem);
        player.until(() => !GameCanvas.menu.showing, "the end of the menu");
        host.step(10);
        Assert.Equal("", host.run(PracticePlayer.message));
        Assert.DoesNotContain("request -43", player.serverTold);
    }

    /// <summary>The button that clears it stands between two that take it.</summary>
    [Fact]
    public void aPresentIsThrownAwayOnlyByWhoeverSaysSo()
    {
        enterWith();
        player.onServer(p =>
        {
            p.x = p.zone.map.people.First(stand => stand.kind == Creatures.GiftChest).x;
            p.character.gifts.Clear();
            p.character.gifts.Add(new(new(StrawHat, 1), "A hat"));
            GiftRequests.open(p);
        });
        clear();
        host.key(Keys.escape);
        Assert.Equal(1, player.ask(p => p.character.gifts.Count));
        clear();
        player.choose(() => "Throw it away");
        player.until(() => player.ask(p => p.character.gifts.Count) == 0, "the end of the hat");
        Assert.Empty(player.faults);
    }

    void clear()
    {
        player.until(() => !GameCanvas.menu.showing && GameCanvas.panel is { isShown: true, slideX: 0, type: PanelKind.Shop }, "the gifts");
        hand.tapRow(GameCanvas.panel, 0);
        player.choose(() => TextTable.clear);
        player.until(() => Char.currentSpeech != null && !GameCanvas.menu.isSliding(), "a question");
    }

    void enterWith(params Stack[] things)
    {
        player.enterAs();
        player.onServer(p =>
        {
            p.character.power = 200_000;
            foreach (Stack thing in things)
                Character.put(p.character.bag, thing);
            ItemLists.sendBag(p);
        });
        hand.untilAgreed(() => true, "the things in the bag");
    }

    void openBag()
    {
        host.key(Keys.f1);
        player.until(() => GameCanvas.panel is { isShown: true, slideX: 0 }, "the panel");
        host.key(Keys.right);
        player.until(() => GameCanvas.panel.list is BagList, "the bag");
    }

    /// <summary>As the storekeeper does it.</summary>
    void openBox()
    {
        player.until(() => !GameCanvas.menu.showing, "the end of the menu");
        player.onServer(MoveRequests.openBox);
        player.until(() => GameCanvas.panel is { type: PanelKind.Box, slideX: 0 } && GameCanvas.panel2 is { slideX: 0 }, "the box beside the bag");
    }

    void closeMenu()
    {
        host.key(Keys.f1 + 1);
        player.until(() => !GameCanvas.menu.showing, "the end of the menu");
    }

    void comeBack()
    {
        player.loseLine();
        player.until(() => GameCanvas.currentScreen is ServerListScreen, "the end of the game");
        player.click(() => TextTable.ok);
        player.openServerList();
        player.click(() => TextTable.continuePlay);
        player.untilInWorld("Nang Som");
    }

    void untilWorn(int kind) => hand.untilServer(p => PanelHand.holds(p.character.worn, kind) && !PanelHand.holds(p.character.bag, kind));

    void untilCarried(int kind) => hand.untilServer(p => PanelHand.holds(p.character.bag, kind) && !PanelHand.holds(p.character.worn, kind) && !PanelHand.holds(p.character.box, kind));
}
