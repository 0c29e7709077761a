using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>What the special skill can become; a tab for each group.</summary>
public sealed class SpecialSkillList : PanelView
{
    const int TextWidth = 128, LineHeight = 11;

    public (short icon, string text)[][] groups = [];

    (short icon, string text)[] choices => groups.ElementAtOrDefault(panel.currentTab) ?? [];

    public override int rowCount => choices.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, PanelRow.WornCell);
        PanelRow.icon(g, panel, y, choices[row].icon);
        string[] lines = PanelRow.linesInTurn(choices[row].text, TextFont.regularGrey, TextWidth);
        int top = y + (lines.Length > 1 ? 1 : 6);
        for (int i = 0; i < lines.Length; i++)
            TextFont.regularGrey.drawString(g, lines[i], panel.listX + PanelRow.TextLeft, top + i * LineHeight, TextFont.alignLeft);
    }

    /// <summary>The automation rolls until the choice is as good as it gets.</summary>
    public override void choose(int row)
    {
        if (row >= 0)
            offer(new CommandButton("Mở max", AutoOptionRoll.getInstance(), AutoOptionRoll.StartAction, choices[row].text));
    }
}

public static class SpecialSkillListOpener
{
    public static void openItemOptionList(this GamePanel panel, string[][] titles, (short icon, string text)[][] groups)
    {
        panel.view<SpecialSkillList>().groups = groups;
        panel.tabNamesByType[PanelKind.Options] = titles;
        panel.openAtFirstTab(PanelKind.Options);
    }
}
