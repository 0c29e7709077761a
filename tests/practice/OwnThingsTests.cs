using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The player's own things, handled in the panel's lists: whatever is done, server and client agree on it.</summary>
[Collection("client")]
public sealed class OwnThingsTests(ClientHost host) : IDisposable
{
    const int StrawHat = 57, Wreath = 58, Gloves = 18, FestivalGloves = 19;

    readonly PracticePlayer player = new(host);
    static Char me => Char.myCharacter();

    public void Dispose() => player.Dispose();

    [Fact]
    public void thingsAreWornComparedStoredAndDropped()
    {
        enterWith(new Stack(StrawHat, 1), new Stack(Gloves, 1) { level = 9, starSlots = 2 }, new Stack(FestivalGloves, 1), new Stack(Wreath, 1));
        openBag();
        choose(StrawHat, () => TextTable.use);
        untilWorn(StrawHat);
        choose(Gloves, () => TextTable.use);
        untilWorn(Gloves);
        choose(FestivalGloves);
        Assert.Equal(player.ask(_ => Items.find(FestivalGloves).effect(ItemOptions.Attack)) - player.ask(p => p.character.worn[2]!.effect(ItemOptions.Attack)),
            host.run(() => GameCanvas.panel.selectedItem!.compareValue));
        closeMenu();
        choose(StrawHat, () => TextTable.getOut);
        untilCarried(StrawHat);

        openBox();
        choose(Wreath, () => TextTable.moveToChestCaption);
        untilServer(p => holds(p.character.box, Wreath) && !holds(p.character.bag, Wreath));
        choose(Gloves, () => TextTable.moveToChest);
        untilServer(p => holds(p.character.box, Gloves) && !holds(p.character.worn, Gloves));
        choose(Wreath, () => TextTable.getOut);
        untilCarried(Wreath);
        choose(Gloves, () => TextTable.moveOut);
        player.untilMessage("Throw away");
        player.click(() => TextTable.yes);
        untilServer(p => p.zone.items.Exists(item => item.kind.id == Gloves) && !holds(p.character.box, Gloves));

        comeBack();
        agree();
        Assert.Empty(player.faults);
    }

    [Fact]
    public void aPupilWearsWhatItIsGivenAndObeys()
    {
        enterWith(new Stack(StrawHat, 1));
        player.ask(p => p.character.power = 5000);
        player.ask(p => { DiscipleRequests.ask(p); return 0; });
        player.until(() => me.hasDisciple && Char.currentSpeech != null, "a disciple");
        player.until(() => { GameCanvas.keyPressed[KeySlot.fire] = GameCanvas.gameTick % 10 == 0; return SpeechPopup.current == null; }, "the end of the talk");
        host.run(() => { GameCanvas.panel.open(PanelKind.Disciple); RequestSender.gI().requestDiscipleInfo(); });
        untilAgreed(() => Char.myDisciple().bodyItems.Length > 0, "its clothes");

        choose(StrawHat, () => TextTable.useForDisciple);
        untilServer(p => holds(p.character.disciple!.worn, StrawHat) && !holds(p.character.bag, StrawHat));
        choose(StrawHat, () => TextTable.moveOut);
        untilCarried(StrawHat);

        host.run(() => GameCanvas.panel.selectTab(1));
        tapRow(GameCanvas.panel, (int)Order.Attack);
        player.untilServer(p => p.character.disciple!.order == Order.Attack, "an order");
        Assert.Equal((sbyte)Order.Attack, host.run(() => Char.myDisciple().discipleStatus));
        Assert.Empty(player.faults);
    }

    /// <summary>The bag may come anew while a menu is open: a command never reaches what lies there now.</summary>
    [Fact]
    public void aCommandForAThingThatHasGoneDoesNothing()
    {
        enterWith(new Stack(StrawHat, 1));
        openBag();
        choose(StrawHat);
        int slot = host.run(() => GameCanvas.panel.selectedItem!.index);
        player.ask(p =>
        {
            p.character.bag[slot] = new Stack(Wreath, 1);
            ItemLists.sendBag(p);
            return 0;
        });
        player.until(() => me.bagItems[slot]?.template.id == Wreath, "the other hat");
        player.choose(() => TextTable.moveOut);
        player.until(() => !GameCanvas.menu.showing, "the end of the menu");
        host.step(10);
        Assert.Equal("", host.run(PracticePlayer.message));
        Assert.DoesNotContain("request -43", player.serverTold);
    }

    void enterWith(params Stack[] things)
    {
        player.server.readyName = "Nang Som";
        player.untilInWorld("Nang Som");
        player.untilServer(p => p.isPresent, "the hero on the map");
        player.ask(p =>
        {
            p.character.power = 200_000;
            foreach (Stack thing in things)
                Character.put(p.character.bag, thing);
            ItemLists.sendBag(p);
            return 0;
        });
        untilAgreed(() => true, "the things in the bag");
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
        player.ask(p => { MoveRequests.openBox(p); return 0; });
        player.until(() => GameCanvas.panel is { type: PanelKind.Box, slideX: 0 } && GameCanvas.panel2 is { slideX: 0 }, "the box beside the bag");
    }

    /// <summary>Taps the thing wherever a list shows it, then the command.</summary>
    void choose(int kind, Func<string>? caption = null)
    {
        player.until(() => !GameCanvas.menu.showing && GameCanvas.currentDialog == null && !WaitBox.isWaiting, "a free hand");
        var (panel, row) = host.run(() => new[] { GameCanvas.panel, GameCanvas.panel2 }.OfType<GamePanel>()
            .Select(panel => (panel, row: rowOf(panel.list, kind))).First(found => found.row >= 0));
        tapRow(panel, row);
        player.until(() => GameCanvas.menu is { showing: true } menu && !menu.isSliding(), "its menu");
        Assert.Contains(host.run(() => panel.itemInfoPopup!.lines), line => line.Contains(Items.find(kind).name.english));
        if (caption != null)
            player.choose(caption);
    }

    static int rowOf(PanelView list, int kind)
    {
        Item?[] slots = list switch
        {
            BagList => [.. me.bodyItems, .. me.bagItems],
            BoxList => me.boxItems,
            _ => Char.myDisciple().bodyItems,
        };
        int slot = Array.FindIndex(slots, item => item?.template.id == kind);
        return slot < 0 || list is DiscipleGear ? slot : slot + 1;
    }

    void tapRow(GamePanel panel, int row)
    {
        var (x, y) = host.run(() =>
        {
            panel.scroll.moveTo(row * panel.list.rowHeight - panel.listHeight / 2);
            return (panel.listX + 60, panel.listY + row * panel.list.rowHeight - panel.scroll.offset + 10);
        });
        host.tap(x, y);
    }

    void closeMenu()
    {
        host.key(Keys.f1 + 1);
        player.until(() => !GameCanvas.menu.showing, "the end of the menu");
    }

    void comeBack()
    {
        player.ask(p => { p.session.connection.Dispose(); return 0; });
        player.untilMessage(TextTable.lostConnection.Trim());
        player.until(() => GameCanvas.currentScreen is ServerListScreen, "the end of the game");
        player.click(() => TextTable.ok);
        player.openServerList();
        player.click(() => TextTable.continuePlay);
        player.untilInWorld("Nang Som");
    }

    static bool holds(Stack?[] slots, int kind) => slots.Any(stack => stack?.item == kind);

    void untilWorn(int kind) => untilServer(p => holds(p.character.worn, kind) && !holds(p.character.bag, kind));

    void untilCarried(int kind) => untilServer(p => holds(p.character.bag, kind) && !holds(p.character.worn, kind) && !holds(p.character.box, kind));

    void untilServer(Func<Player, bool> condition)
    {
        player.untilServer(condition, "a change on the server");
        untilAgreed(() => true, "the same in the client");
    }

    void untilAgreed(Func<bool> condition, string what) => player.until(() => condition() && player.ask(differences) == "", what);

    void agree() => Assert.Equal("", player.ask(differences));

    /// <summary>Each slot as both sides see it: kind, quantity and values.</summary>
    static string differences(Player p)
    {
        var sides = new (Stack?[] server, Item?[] client)[]
        {
            (p.character.worn, me.bodyItems), (p.character.bag, me.bagItems), (p.character.box, me.boxItems),
            (p.character.disciple?.worn ?? [], p.character.disciple == null ? [] : Char.myDisciple().bodyItems),
        };
        return string.Join('\n', sides.Select(side => (server: string.Join(' ', side.server.Select(tell)), client: string.Join(' ', side.client.Select(tell))))
            .Where(side => side.server != side.client));
    }

    static string tell(Stack? stack) => stack == null ? "-" : $"{stack.item}x{stack.quantity}({string.Join(',', stack.options().Select(option => option.value))})";
    static string tell(Item? item) => item == null ? "-" : $"{item.template.id}x{item.quantity}({string.Join(',', item.options!.Select(option => option.param))})";
}
