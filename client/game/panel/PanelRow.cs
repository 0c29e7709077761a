namespace Quorvane.Game;

/// <summary>One row as most lists draw it: an icon cell, two lines, and something at the right edge.</summary>
public static class PanelRow
{
    public const int CellWidth = 34, TextLeft = 41;
    public const int Selected = 0xF9FF4A, Plain = 0xEFECE7, Worn = 0xE7DFD2;
    public const int SelectedCell = 0x919600, PlainCell = 0xB49F84, WornCell = 0x987B55;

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
    public static void plain(DrawContext g, GamePanel panel, int y, bool isSelected)
    {
        g.setColor(isSelected ? Selected : Plain);
        g.fillRect(panel.listX, y, panel.listWidth, panel.list.rowHeight - 1);
    }

    public static void icon(DrawContext g, GamePanel panel, int y, int icon) =>
        IconImageStore.drawIcon(g, icon, panel.listX + CellWidth / 2, y + panel.list.rowHeight / 2, 0, AnchorConst.VCENTER_HCENTER);

    /// <summary>The upper line is bold green, the lower one blue, unless the list has its own fonts.</summary>
    public static void lines(DrawContext g, GamePanel panel, int y, string upper, string lower, TextFont? upperFont = null, TextFont? lowerFont = null)
    {
        (upperFont ?? TextFont.boldDarkGreen).drawString(g, upper, panel.listX + TextLeft, y + 1, TextFont.alignLeft);
        (lowerFont ?? TextFont.regularBlue).drawString(g, lower, panel.listX + TextLeft, y + 11, TextFont.alignLeft);
    }

    /// <summary>A single line in the middle of a row without an icon.</summary>
    public static void label(DrawContext g, GamePanel panel, int y, string text) =>
        TextFont.boldDarkGreen.drawString(g, text, panel.listX + panel.listWidth / 2, y + panel.list.rowHeight / 2 - 6, TextFont.alignCenter);
}
