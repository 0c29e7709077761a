namespace Quorvane.Automation;

/// <summary>What is used again when its effect ends; a chosen row leaves the list.</summary>
public sealed class AutoItemList : PanelView
{
    const int TextLeft = 30;

    public override int rowCount => AutoItemUse.items.Count;

    public override void paint(DrawContext g)
    {
        if (rowCount == 0)
        {
            g.setColor(0);
            g.fillRect(panel.listX, panel.listY, panel.listWidth - 1, rowHeight - 1);
            paintName(g, "Bạn chưa thêm item nào", panel.listX + 5, panel.listY);
        }
        base.paint(g);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        var (iconId, name) = AutoItemUse.items[row];
        ModPanelTab.shade(g, panel, y);
        ModPanelTab.shade(g, panel, y);
        IconImageStore.drawIcon(g, iconId, panel.listX + 2, y + 2, DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT);
        paintName(g, name, panel.listX + TextLeft, y);
        TextFont.boldRed.drawString(g, "ẤN ĐỂ XÓA KHỎI DANH SÁCH ! ! !", panel.listX + TextLeft, y + 11, TextFont.alignLeft);
    }

    static void paintName(DrawContext g, string name, int x, int y)
    {
        if (DrawContext.zoomLevel == 1)
            TextFont.boldGreen.drawString(g, name, x, y, TextFont.alignLeft);
        else
            TextFont.regularWhite.drawStringBorder(g, name, x, y, TextFont.alignLeft, TextFont.regularBlack);
    }

    /// <summary>The item must still be there.</summary>
    public override void choose(int row)
    {
        if (row < 0)
            return;
        var (iconId, name) = AutoItemUse.items[row];
        if (AutoItemUse.countByIcon(iconId) == 0)
            ModHub.report("Bạn Không Có Item!");
        else if (Array.Find(Char.myCharacter().bagItems, item => item?.template.name == name) is { } held)
            AutoItemUse.toggleAutoUse(held);
    }
}
