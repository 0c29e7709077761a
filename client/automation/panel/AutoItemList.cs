namespace Quorvane.Automation;

/// <summary>What is used again when its effect ends; a chosen row leaves the list.</summary>
public sealed class AutoItemList : PanelView
{
    public override int rowCount => AutoItemUse.items.Count;

    public override void paint(DrawContext g)
    {
        if (rowCount == 0)
            PanelRow.note(g, panel, "Bạn chưa thêm item nào");
        base.paint(g);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        var (iconId, name) = AutoItemUse.items[row];
        PanelRow.ground(g, panel, y, isSelected);
        PanelRow.icon(g, panel, y, iconId);
        PanelRow.lines(g, panel, y, name, "ẤN ĐỂ XÓA KHỎI DANH SÁCH ! ! !", lowerFont: TextFont.regularRed);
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
