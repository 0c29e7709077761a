namespace Quorvane.Game;

/// <summary>One row for people, wherever they are listed: the head, the name with its sign, a second line, and more at the right edge.</summary>
public static class PersonRow
{
    const int SignWidth = 12, Gap = 4;

    public static void paint(DrawContext g, GamePanel panel, int y, bool isSelected, int head, int headIcon,
        string name, TextFont nameFont, string text, TextFont textFont, int nameIcon = 0, int roomLess = 0)
    {
        PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, PanelRow.WornCell);
        paintHead(g, panel, y, head, headIcon);
        if (nameIcon > 0)
            name = PanelRow.shorten(name, nameFont, SignWidth);
        PanelRow.lines(g, panel, y, name, text, nameFont, textFont, roomLess);
        if (nameIcon > 0)
            IconImageStore.drawIcon(g, nameIcon, panel.listX + PanelRow.TextLeft + nameFont.getWidth(name) + 2, y, 0, AnchorConst.TOP_LEFT);
    }

    public static void paint(DrawContext g, GamePanel panel, int y, bool isSelected, Char who, TextFont nameFont, string text, TextFont textFont) =>
        paint(g, panel, y, isSelected, who.head, who.avatar, who.name, nameFont, text, textFont, who.nameIcon);

    /// <summary>What stands at the right edge of the second line, as far as the line leaves room for it.</summary>
    public static void right(DrawContext g, GamePanel panel, int y, string text, TextFont font, int lineWidth) =>
        font.drawString(g, PanelRow.shorten(text, font, lineWidth + Gap), PanelRow.rightEnd(panel), y + 11, TextFont.alignRight);

    /// <summary>A head is larger than its cell: the face is in the middle.</summary>
    static void paintHead(DrawContext g, GamePanel panel, int y, int head, int headIcon)
    {
        int icon = headIcon >= 0 ? headIcon : Char.faceIcon(head);
        if (icon < 0)
            return;
        PanelRow.clip(g, panel, panel.listX, y, PanelRow.CellWidth);
        PanelRow.icon(g, panel, y, icon);
        PanelRow.unclip(g, panel);
    }

    /// <summary>Tells more of somebody above the open menu. The figure stands beside the first three lines.</summary>
    public static void showDetail(GamePanel panel, Char who, string text)
    {
        const int figureX = 24, figureY = 41, standing = 0;
        panel.showDetail(text, (g, x, y) => who.paintBody(g, x + figureX, y + figureY, 1, standing, false));
    }
}
