namespace Quorvane.Game;

/// <summary>One row as most lists draw it: an icon cell, two lines, and something at the right edge.</summary>
public static class PanelRow
{
    public const int CellWidth = 34, TextLeft = 41;
    public const int Selected = 0xF9FF4A, Plain = 0xEFECE7, Worn = 0xE7DFD2;
    public const int ButtonWidth = 40, ButtonFocused = 0x67D988, ButtonPlain = 0xFFF0B0, Underline = 0xCE5E0C;
    public const int SelectedCell = 0x919600, PlainCell = 0xB49F84, WornCell = 0x987B55;

    public static readonly SharedImage newSign = new("/mainImage/new.png");

    /// <summary>What stands at the right edge leaves the arrows of a list that scrolls their place.</summary>
    public static int rightMargin(GamePanel panel) => panel.scroll.max > 0 || panel.list.hasPages ? ArrowMargin : EdgeMargin;
    /// <summary>Where that ends.</summary>
    public static int rightEnd(GamePanel panel) => panel.listX + panel.listWidth - rightMargin(panel);
    public const int EdgeMargin = 4;
    const int ArrowMargin = 14;

    /// <summary>The text, or as much of it as a row has room for after its icon.</summary>
    public static string shorten(string text, TextFont font, int roomLess = 0) =>
        font.shorten(text, GamePanel.panelWidth - 2 * GamePanel.BorderWidth - TextLeft - ArrowMargin - roomLess);

    /// <summary>The two lines that a row has room for. What is longer shows the next two after a while, and begins again.</summary>
    public static string[] linesInTurn(string text, TextFont font, int width)
    {
        string[] lines = font.splitFontArray(text, width);
        var (first, end) = Turns.of(lines.Length, room: 2);
        return lines[first..end];
    }

    /// <summary>Ground of a row with an icon cell.</summary>
    public static void ground(DrawContext g, GamePanel panel, int y, bool isSelected, int body = Plain, int cell = PlainCell)
    {
        int height = panel.list.rowHeight - 1;
        g.setColor(isSelected ? Selected : body);
        g.fillRect(panel.listX + CellWidth + 2, y, panel.listWidth - CellWidth - 2, height);
        g.setColor(isSelected && cell == PlainCell ? SelectedCell : cell);
        g.fillRect(panel.listX, y, CellWidth, height);
    }

    /// <summary>Ground of a row without an icon.</summary>
    public static void plain(DrawContext g, GamePanel panel, int y, bool isSelected, int body = Worn)
    {
        g.setColor(isSelected ? Selected : body);
        g.fillRect(panel.listX, y, panel.listWidth, panel.list.rowHeight - 1);
    }

    public static void icon(DrawContext g, GamePanel panel, int y, int icon) =>
        IconImageStore.drawIcon(g, icon, panel.listX + CellWidth / 2, y + panel.list.rowHeight / 2, 0, AnchorConst.VCENTER_HCENTER);

    /// <summary>The upper line is bold green, the lower one blue, unless the list has its own fonts. Both end before what the list paints at the right.</summary>
    public static void lines(DrawContext g, GamePanel panel, int y, string upper, string lower, TextFont? upperFont = null, TextFont? lowerFont = null,
        int roomLess = 0)
    {
        line(upperFont ?? TextFont.boldDarkGreen, upper, y + 1);
        line(lowerFont ?? TextFont.regularBlue, lower, y + 11);

        void line(TextFont font, string text, int y) => font.drawString(g, shorten(text, font, roomLess), panel.listX + TextLeft, y, TextFont.alignLeft);
    }

    /// <summary>Above the rows that it is about.</summary>
    public static void title(DrawContext g, GamePanel panel, int y, string text) => TextFont.boldBrown.drawString(g,
        TextFont.boldBrown.shorten(text, panel.listWidth - 2 * EdgeMargin), panel.listX + panel.listWidth / 2, y, TextFont.alignCenter);

    /// <summary>Stands in an empty list, below so many rows.</summary>
    public static void note(DrawContext g, GamePanel panel, string text, int rowsAbove = 0) =>
        TextFont.regularDarkGreen.drawString(g, text, panel.listX + panel.listWidth / 2,
            panel.listY + (panel.listHeight + rowsAbove * panel.list.rowHeight) / 2 - 6, TextFont.alignCenter);

    /// <summary>One of the buttons that share a row above a list.</summary>
    public static void barButton(DrawContext g, int x, int y, int width, int height, bool isSelected)
    {
        g.setColor(isSelected ? Selected : Plain);
        g.fillRect(x, y, width, height);
        if (!isSelected)
            return;
        g.setColor(Underline);
        g.fillRect(x, y + height - 2, width, 2);
    }

    /// <summary>A small button inside a row, around its middle.</summary>
    public static void button(DrawContext g, string label, int middleX, int y, bool isFocused)
    {
        PopupPainter.paintPopupBox(g, middleX - ButtonWidth / 2, y + 2, ButtonWidth, 19, isFocused ? ButtonFocused : ButtonPlain, false);
        (isFocused ? TextFont.boldDarkGreen : TextFont.boldBrown).drawString(g, label, middleX, y + 5, TextFont.alignCenter);
    }

    /// <summary>Keeps what follows inside a part of the row at y; the list's own edges hold too.</summary>
    public static void clip(DrawContext g, GamePanel panel, int x, int y, int width)
    {
        int top = Math.Max(y, panel.listY + panel.scroll.offset), bottom = Math.Min(y + panel.list.rowHeight - 1, panel.listY + panel.scroll.offset + panel.listHeight);
        g.setClip(x, top, width, Math.Max(0, bottom - top));
    }

    /// <summary>Back to the whole list.</summary>
    public static void unclip(DrawContext g, GamePanel panel) =>
        g.setClip(panel.listX, panel.listY + panel.scroll.offset, panel.listWidth, panel.listHeight);

    /// <summary>A single line in the middle of a row without an icon.</summary>
    public static void label(DrawContext g, GamePanel panel, int y, string text) =>
        TextFont.boldDarkGreen.drawString(g, text, panel.listX + panel.listWidth / 2, y + panel.list.rowHeight / 2 - 6, TextFont.alignCenter);
}
