namespace Quorvane.Automation;

/// <summary>Switches that a press turns.</summary>
public sealed class SwitchList : PanelView
{
    static readonly ModCommand[] rows = [.. ModCommands.all.Where(command => command.tabRow >= 0).OrderBy(command => command.tabRow)];
    static readonly string[] captions = [.. rows.Select((command, row) => $"{row + 1}. {command.tabCaption ?? command.caption}")];
    static readonly string on = "Trạng thái: " + OnOffText.statusOnOff(true), off = "Trạng thái: " + OnOffText.statusOnOff(false);

    public override int rowCount => rows.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        bool isOn = rows[row].turns!;
        PanelRow.plain(g, panel, y, isSelected, isOn ? PanelRow.ButtonPlain : PanelRow.Plain);
        int x = panel.listX + 5;
        TextFont.boldDarkGreen.drawString(g, captions[row], x, y + 1, TextFont.alignLeft);
        (isOn ? TextFont.regularBlue : TextFont.regularGrey).drawString(g, isOn ? on : off, x, y + 11, TextFont.alignLeft);
    }

    public override void choose(int row)
    {
        if (row < 0 || rows[row].turns is not { } chosen)
            return;
        chosen.toggle();
        ModHub.report(labelOf(rows[row]) + OnOffText.onOff(chosen));
    }

    static string labelOf(ModCommand row) => row.tabReport ?? $"{row.tabCaption ?? row.caption}: ";
}
