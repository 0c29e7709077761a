using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>What lies on the smith's anvil; the row below it lets him begin.</summary>
public sealed class CombineList : PanelView, ITakesFromBag
{
    const int Add = 6000, TakeBack = 6001, ChooseStars = 8010;
    const int LineHeight = 14;

    public readonly ObjectList<Item> items = new();
    /// <summary>What the smith asks for; shown while nothing lies there.</summary>
    public string[] hints = [], title = [];
    /// <summary>When a thing was last taken away, and whether others lay below it.</summary>
    long movedTime;
    bool movedUp;

    readonly Dictionary<int, Action<object?>> commands;

    public CombineList() => commands = new()
    {
        [Add] = place => add((ItemPlace)place!),
        [TakeBack] = item => takeBack((Item)item!),
        [ChooseStars] = item => BagLookup.askStars(panel, (Item)item!),
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    public override int rowCount => items.size() == 0 ? 0 : items.size() + 1;

    /// <summary>A bag that came anew holds other objects.</summary>
    public bool hasTaken(Item item) => items.find(taken => taken.index == item.index && taken.template == item.template) != null;

    /// <summary>The bag may have been sent anew: what lies there now counts.</summary>
    public override void update()
    {
        if (WaitBox.isWaiting) // the smith's work shows what was given to him, though the bag may come first
            return;
        for (int i = items.size() - 1; i >= 0; i--)
        {
            var item = items.elementAt(i)!;
            var now = Char.myCharacter().bagItems.ElementAtOrDefault(item.index);
            if (now?.template != item.template)
                change(items, 0, () => items.removeElementAt(i));
            else if (now != item)
                items.setElementAt(now, i);
        }
    }

    public void offerFor(ItemPlace place, ObjectList<CommandButton> offered)
    {
        if (place.list == ItemPlace.Bag)
            offered.addElement(command(TextTable.useForCombine, Add, place));
        else
            ItemCommands.offerUses(place, offered);
    }

    void add(ItemPlace place)
    {
        if (!place.isStillThere)
            return;
        if (hasTaken(place.item))
        {
            GameCanvas.startOKDlg(TextTable.alreadyHaveItem);
            return;
        }
        items.addElement(place.item);
    }

    void takeBack(Item item)
    {
        (movedTime, movedUp) = (SystemUtil.currentTimeMillis(), items.elementAt(items.size() - 1) != item);
        items.removeElement(item);
        panel.selected = -1; // the next thing, or the smith's work, is there now
    }

    /// <summary>
    /// The smith's row has come under a click that was meant for the thing that lay there. Where the last thing lay only he can be meant,
    /// unless the menu was there: near the lower edge it lies over its row.
    /// </summary>
    public override void touched(int row, int pointerX)
    {
        const int Glance = 200;
        if (row < items.size() || Sight.lastActTime - movedTime >= Glance || !movedUp && !GameCanvas.menu.isPointerOnRow())
            return;
        panel.selected = -1;
        Sight.endPress(); // also for whoever goes on clicking
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (row < items.size())
        {
            ItemRow.paint(g, panel, y, items.elementAt(row), isSelected, ItemRowStyle.Stored);
            return;
        }
        int centre = panel.listX + panel.listWidth / 2, middle = y + rowHeight / 2;
        g.drawImage(isSelected ? GameScreen.commandPressedImage : GameScreen.commandImage, centre, middle + 1, AnchorConst.VCENTER_HCENTER);
        (isSelected ? TextFont.boldDarkGreen : TextFont.boldBrown).drawString(g, TextTable.upgrade, centre, middle - (isSelected ? 4 : 6), TextFont.alignCenter);
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (items.size() > 0)
            return;
        int top = panel.listY + panel.listHeight / 2 - hints.Length * LineHeight / 2;
        for (int i = 0; i < hints.Length; i++)
            TextFont.boldBrown.drawString(g, hints[i], panel.listX + panel.listWidth / 2, top + i * LineHeight, TextFont.alignCenter);
    }

    public override void choose(int row)
    {
        if (row < 0)
            return;
        if (row >= items.size())
        {
            panel.selected = -1;
            WaitBox.startOrder();
            RequestSender.gI().combine(1, items);
            return;
        }
        var item = items.elementAt(row)!;
        var offered = new ObjectList<CommandButton>();
        offered.addElement(command(TextTable.getOut, TakeBack, item));
        if (BagLookup.armed)
            offered.addElement(command("Chọn Số Sao Cần Đập", ChooseStars, item));
        panel.openItemMenu(item, offered);
    }

    public static void header(GamePanel panel, DrawContext g)
    {
        var list = panel.view<CombineList>();
        PanelHeader.host(panel, g);
        for (int i = 0; i < list.title.Length && i < 4; i++)
            PanelHeader.line(panel, g, i, list.title[i]);
    }
}

public static class CombineOpener
{
    public static void openCombine(this GamePanel panel, string title, string hint)
    {
        var list = panel.view<CombineList>();
        list.items.removeAllElements();
        list.title = TextFont.boldWhite.splitFontArray(title, GamePanel.panelWidth - 80);
        list.hints = TextFont.boldBrown.splitEvenly(hint, GamePanel.panelWidth - 16);
        panel.openAtFirstTab(PanelKind.Combine);
    }

    /// <summary>The server says which things of the bag lie there now.</summary>
    public static void setCombineRows(this GamePanel panel, int[] bagSlots)
    {
        var list = panel.view<CombineList>();
        list.change(list.items, 0, () =>
        {
            list.items.removeAllElements();
            foreach (int slot in bagSlots)
                if (Char.myCharacter().bagItems.ElementAtOrDefault(slot) is { } item)
                    list.items.addElement(item);
        });
    }
}
