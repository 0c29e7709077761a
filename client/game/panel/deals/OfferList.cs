namespace Quorvane.Game;

/// <summary>What one side of a trade gives.</summary>
public sealed class TradeOffer
{
    public Item?[] items = [];
    public long money;
    public bool isLocked;
}

/// <summary>What somebody gives in a trade: the things, then the money, then whether it stands.</summary>
public abstract class OfferList : PanelView
{
    protected abstract TradeOffer side { get; }

    /// <summary>What is locked can't change any more, and looks like it.</summary>
    protected abstract bool isFrozen { get; }

    protected int moneyRow => side.items.Length;
    protected int lockRow => moneyRow + 1;

    public override int rowCount => lockRow + 1;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (row < moneyRow)
            ItemRow.paint(g, panel, y, side.items[row], isSelected, isFrozen ? ItemRowStyle.Frozen : ItemRowStyle.Stored);
        else if (row == moneyRow)
            paintMoney(g, y, isSelected);
        else
            paintLock(g, row, y, isSelected);
    }

    void paintMoney(DrawContext g, int y, bool isSelected)
    {
        if (isFrozen)
            ItemRow.paint(g, panel, y, null, false, ItemRowStyle.Frozen);
        else
            PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, PanelRow.WornCell);
        g.drawImage(MoneySign.gold.get(), panel.listX + PanelRow.CellWidth / 2, y + rowHeight / 2, AnchorConst.VCENTER_HCENTER);
        PanelRow.lines(g, panel, y, TextTable.tradeAmount, FormatUtil.formatThousands(side.money) + " " + TextTable.gold);
    }

    protected abstract void paintLock(DrawContext g, int row, int y, bool isSelected);

    /// <summary>A thing that lies there can be looked at.</summary>
    protected void inspect(int row)
    {
        if (row < 0 || row >= moneyRow || side.items[row] is not { } item)
            return;
        var offered = new ObjectList<CommandButton>();
        offered.addElement(command(TextTable.close, CloseMenu));
        panel.openItemMenu(item, offered);
    }
}

/// <summary>What the partner gives.</summary>
public sealed class PartnerOfferList : OfferList
{
    protected override TradeOffer side => GameCanvas.panel.view<OwnOfferList>().theirs;
    protected override bool isFrozen => side.isLocked;

    protected override void paintLock(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.plain(g, panel, y, false);
        PanelRow.label(g, panel, y, side.isLocked ? TextTable.tradeLocked : TextTable.tradeNotLocked);
    }

    public override void choose(int row) => inspect(row);
}
