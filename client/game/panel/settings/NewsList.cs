namespace Quorvane.Game;

/// <summary>The news that the player hasn't read; what was shown counts as read.</summary>
public sealed class NewsList : PanelView
{
    readonly List<(string text, TextFont font)> lines = [];

    public override int rowCount => lines.Count;
    public override int rowHeight => 15;

    /// <summary>The server has sent something that wasn't shown yet.</summary>
    public static bool hasUnread()
    {
        for (int i = 0; i < GamePanel.noticeList.size(); i++)
        {
            if (GamePanel.noticeList.elementAt(i) is { read: false })
                return true;
        }
        return false;
    }

    public override void open()
    {
        lines.Clear();
        for (int i = 0; i < GamePanel.noticeList.size(); i++)
        {
            if (GamePanel.noticeList.elementAt(i) is not { read: false } entry)
                continue;
            write(entry.title, TextFont.boldBrown);
            write(entry.body, TextFont.regularDarkGreen);
            entry.read = true;
            RecordStore.saveInt(entry.id.ToString(), 1);
        }
    }

    void write(string text, TextFont font)
    {
        foreach (string line in font.splitFontArray(text, panel.listWidth - 14))
            lines.Add((line, font));
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected) =>
        lines[row].font.drawString(g, lines[row].text, panel.listX + 5, y + 2, TextFont.alignLeft);
}
