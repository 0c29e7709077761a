namespace Quorvane.Game;

/// <summary>What the disciple wears, and what it has learnt.</summary>
public sealed class DiscipleGear : PanelView
{
    static Char disciple => Char.myDisciple();

    public override int rowCount => disciple.bodyItems.Length + disciple.skillArray.Length;
    public override int rowHeight => 30;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        int worn = disciple.bodyItems.Length;
        if (row < worn)
            ItemRow.paint(g, panel, y, disciple.bodyItems[row], isSelected, ItemRowStyle.Worn);
        else
            paintSkill(g, disciple.skillArray[row - worn], y, isSelected);
    }

    void paintSkill(DrawContext g, Skill? skill, int y, bool isSelected)
    {
        PanelRow.ground(g, panel, y, isSelected);
        g.drawImage(GameScreen.slotFrameImage, panel.listX + PanelRow.CellWidth / 2, y + rowHeight / 2, AnchorConst.VCENTER_HCENTER);
        if (skill == null)
        {
            TextFont.regularDarkGreen.drawString(g, TextTable.notLearnt, panel.listX + PanelRow.TextLeft, y + 8, TextFont.alignLeft);
            return;
        }
        PanelRow.icon(g, panel, y, skill.template.iconId);
        PanelRow.lines(g, panel, y + 3, skill.template.name, $"{TextTable.skillLevel}: {skill.level}", TextFont.regularBlue, TextFont.regularDarkGreen);
    }

    public override void choose(int row)
    {
        if (row < 0 || ItemPlace.at(ItemPlace.Disciple, row) is not { } place)
            return;
        var commands = new ObjectList<CommandButton>();
        commands.addElement(ItemCommands.takeFromDisciple(place));
        panel.openItemMenu(place.item, commands);
    }

    public static void header(GamePanel panel, DrawContext g)
    {
        PanelHeader.avatar(panel, g, disciple.getAvatarImageId());
        PanelHeader.numbers(panel, g, 0, FormatUtil.formatThousands, static number => $"{TextTable.power}: {number(disciple.power)}");
        if (disciple.power > 0)
            PanelHeader.line(panel, g, 1, disciple.getPowerTitle());
        if (disciple.damage > 0)
            PanelHeader.line(panel, g, 2, $"{TextTable.attack}: {disciple.damage}");
        if (disciple.maxStamina > 0)
            PanelHeader.line(panel, g, 3, $"{TextTable.vitality}: {disciple.stamina}/{disciple.maxStamina}");
    }
}
