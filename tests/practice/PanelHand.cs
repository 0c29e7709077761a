using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Taps things in the panel's lists, and compares what server and client think that the player owns.</summary>
sealed class PanelHand(PracticePlayer player)
{
    static Char me => Char.myCharacter();

    /// <summary>Taps the thing wherever a list shows it, then the command.</summary>
    public void choose(int kind, Func<string>? caption = null, bool inMainPanel = false)
    {
        player.until(() => !GameCanvas.menu.showing && GameCanvas.currentDialog == null && !WaitBox.isWaiting && !Char.awaitingMap, "a free hand");
        GamePanel?[] panels = inMainPanel ? [GameCanvas.panel] : [GameCanvas.panel, GameCanvas.panel2];
        player.until(() => panels.OfType<GamePanel>().Any(panel => panel.slideX == 0 && rowOf(panel.list, kind) >= 0), "a row with " + Items.find(kind).name.english);
        var (panel, row) = player.host.run(() => panels.OfType<GamePanel>().Select(panel => (panel, row: rowOf(panel.list, kind))).First(found => found.row >= 0));
        tapRow(panel, row);
        player.until(() => GameCanvas.menu is { showing: true } menu && !menu.isSliding(), "its menu");
        Assert.Contains(player.host.run(() => panel.itemInfoPopup!.lines), line => line.Contains(Items.find(kind).name.english));
        if (caption != null)
            player.choose(caption);
    }

    static int rowOf(PanelView list, int kind)
    {
        Item?[] slots = list switch
        {
            BagList => [.. me.bodyItems, .. me.bagItems],
            BoxList => me.boxItems,
            DiscipleGear => Char.myDisciple().bodyItems,
            ShopList => me.shopTabItems[GameCanvas.panel.currentTab],
            ConsignedList => me.shopTabItems[^1],
            _ => [],
        };
        int slot = Array.FindIndex(slots, item => item?.template.id == kind);
        return slot < 0 || list is not SlotList ? slot : slot + 1;
    }

    public void tapRow(GamePanel panel, int row)
    {
        var (x, y) = player.host.run(() =>
        {
            panel.scroll.moveTo(row * panel.list.rowHeight - panel.listHeight / 2);
            return (panel.listX + 60, panel.listY + row * panel.list.rowHeight - panel.scroll.offset + 10);
        });
        player.host.tap(x, y);
    }

    /// <summary>Until the server has changed, and the client knows it.</summary>
    public void untilServer(Func<Player, bool> condition, string what = "a change on the server")
    {
        player.untilServer(condition, what);
        untilAgreed(() => true, "the same in the client");
    }

    public void untilAgreed(Func<bool> condition, string what) => player.until(() => condition() && player.ask(differences) == "", what);

    public void agree() => Assert.Equal("", player.ask(differences));

    public static bool holds(Stack?[] slots, int kind) => slots.Any(stack => stack?.item == kind);

    /// <summary>Each slot as both sides see it: kind, quantity and values; and the purse.</summary>
    static string differences(Player p)
    {
        Character c = p.character;
        var sides = new (Stack?[] server, Item?[] client)[]
        {
            (c.worn, me.bodyItems), (c.bag, me.bagItems), (c.box, me.boxItems), (c.disciple?.worn ?? [], c.disciple == null ? [] : Char.myDisciple().bodyItems),
        };
        return string.Join('\n', sides.Select(side => (server: string.Join(' ', side.server.Select(tell)), client: string.Join(' ', side.client.Select(tell))))
            .Append((server: $"{c.gold} {c.gems} {c.rubies}", client: $"{me.gold} {me.gems} {me.bonusGems}"))
            .Where(side => side.server != side.client));
    }

    static string tell(Stack? stack) => stack == null ? "-" : $"{stack.item}x{stack.quantity}({string.Join(',', stack.options().Select(option => option.value))})";
    static string tell(Item? item) => item == null ? "-" : $"{item.template.id}x{item.quantity}({string.Join(',', item.options!.Select(option => option.param))})";
}
