namespace Quorvane.Game;

/// <summary>The news that the player hasn't read; what was shown counts as read.</summary>
public sealed class NewsList : TextPage
{
    readonly List<(string text, TextFont font)> lines = [];

    /// <summary>All that the server has sent.</summary>
    public TextPairRecord[] news = [];

    public bool hasUnread => news.Any(entry => !entry.read);

    public override int rowCount => lines.Count;
    public override int rowHeight => 15;

    public override void open()
    {
        lines.Clear();
        foreach (var entry in news.Where(entry => !entry.read))
        {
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
