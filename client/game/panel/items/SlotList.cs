namespace Quorvane.Game;

/// <summary>Slots of the player in pages of twenty. Row 0 is the bar of page buttons; it stays above the rows when they scroll.</summary>
public abstract class SlotList : PanelView
{
    const int PageSize = 20, BarHeight = 21;
    const int ChosenPage = 0xF9FF4A, OtherPage = 0xEFECE7, Underline = 0xCE5E0C;

    int page;

    protected abstract int slotCount { get; }

    /// <summary>What the button of the first page says.</summary>
    protected virtual int firstPageLabel => 1;

    int pageCount => Math.Max(1, (slotCount + PageSize - 1) / PageSize);
    int shownPage => Math.Min(page, pageCount - 1);
    int buttonWidth => panel.listWidth / pageCount;

    public override int rowCount => 1 + Math.Min(PageSize, slotCount - shownPage * PageSize);
    public override bool hasButtonBar => true;

    /// <summary>The slot behind a row below the bar.</summary>
    int slotAt(int row) => shownPage * PageSize + row - 1;

    public override int rowAt(int y) => y < panel.listY + BarHeight ? 0 : base.rowAt(y);

    public override void touched(int row, int pointerX)
    {
        if (row == 0)
            turnTo((pointerX - panel.listX) / buttonWidth);
    }

    /// <summary>Where the keys have no tabs to change, they turn pages from any row.</summary>
    public override bool moveColumn(int step)
    {
        int next = shownPage + step;
        bool isOnBar = panel.selected == 0 || panel.selected > 0 && panel.tabNames.Length < 2;
        if (!isOnBar || next < 0 || next >= pageCount)
            return false;
        turnTo(next);
        panel.selected = 0;
        return true;
    }

    void turnTo(int wanted)
    {
        page = Math.Clamp(wanted, 0, pageCount - 1);
        panel.scroll.moveTo(0);
        panel.refreshRows();
    }

    public override void choose(int row)
    {
        if (row < 1 || row >= rowCount)
            return;
        if (Char.myCharacter().isDying())
        {
            GameCanvas.startOKDlg(TextTable.notWhileDying);
            return;
        }
        if (placeAt(slotAt(row)) is not { } place)
            return;
        var commands = new ObjectList<CommandButton>();
        offerFor(place, commands);
        panel.openItemMenu(place.item, commands);
    }

    /// <summary>Null for an empty slot.</summary>
    protected abstract ItemPlace? placeAt(int slot);

    /// <summary>Adds the commands for a thing that was chosen.</summary>
    protected abstract void offerFor(ItemPlace place, ObjectList<CommandButton> commands);

    protected abstract void paintSlot(DrawContext g, int slot, int y, bool isSelected);

    protected sealed override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (row > 0)
            paintSlot(g, slotAt(row), y, isSelected);
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        g.setColor(GamePanel.Paper);
        g.fillRect(panel.listX, panel.listY - 1, panel.listWidth, BarHeight + 1);
        bool isLifted = panel.markedRow == 0 && GameCanvas.gameTick % 10 < 7;
        for (int i = 0; i < pageCount; i++)
            paintPageButton(g, i, isLifted);
    }

    void paintPageButton(DrawContext g, int index, bool isLifted)
    {
        int width = buttonWidth, left = panel.listX + index * width, top = panel.listY - 1;
        bool isChosen = index == shownPage;
        if (isChosen && isLifted)
            top--;
        g.setColor(isChosen ? ChosenPage : OtherPage);
        g.fillRect(left, top, width - 1, BarHeight);
        if (isChosen)
        {
            g.setColor(Underline);
            g.fillRect(left, top + BarHeight - 3, width - 1, 3);
        }
        TextFont.regularGrey.drawString(g, (index + firstPageLabel).ToString(), left + width / 2, top + 3, TextFont.alignCenter);
    }
}
