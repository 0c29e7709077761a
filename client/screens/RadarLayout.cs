namespace Quorvane.Screens;

/// <summary>Where the parts of the album stand on the canvas. A low canvas gets them side by side.</summary>
public sealed class RadarLayout
{
    const int LowerThan = 240;
    const int PanelWidth = 200, PanelHeight = 219, FlatWidth = 344;

    public readonly bool isFlat;
    /// <summary>The album itself, and the middle of its header.</summary>
    public readonly int x, y, width, height, headerX, headerY;
    /// <summary>Where the card's figure stands, and the window that it is seen through.</summary>
    public readonly int previewX, previewY;
    public readonly (int x, int y, int w, int h) window;
    public readonly int titleX, titleY, numberX, numberY, barX, barY, badgeX, badgeY;
    public readonly int infoX, infoY;
    /// <summary>View, use, back.</summary>
    public readonly (int x, int y)[] buttons;
    public readonly (int x, int y)[] arrows, cells;

    public RadarLayout(int canvasWidth, int canvasHeight)
    {
        isFlat = canvasHeight < LowerThan;
        if (isFlat)
        {
            // a narrow one gets a smaller window for the figure, and the cards closer together
            int less = Math.Clamp(FlatWidth - canvasWidth, 0, 44), step = 33 - less / 11;
            (width, height) = (FlatWidth - less, 142);
            (x, y) = ((canvasWidth - width) / 2, (canvasHeight - height) / 2 + 6);
            int middle = x + 108 - less / 2, right = x - less;
            (headerX, headerY) = (middle, y);
            window = (x + 10, y + 14, 196 - less, 82);
            (previewX, previewY) = (middle, y + 88);
            (infoX, infoY) = (right + 213, y + 9);
            (titleX, titleY, numberX, numberY) = (middle, y + 16, x + 18, y + 28);
            (barX, barY, badgeX, badgeY) = (right + 190, y + 20, right + 170, y + 20);
            buttons = [(right + 232, y + 113), (right + 267, y + 113), (right + 302, y + 113)];
            cells = [.. Enumerable.Range(0, 5).Select(i => (x + 27 + i * step, y + 108))];
            arrows = [(x + 12, y + 118), (cells[4].x + step + 2, y + 118)];
            return;
        }
        (width, height) = (PanelWidth, PanelHeight);
        (x, y) = (canvasWidth / 2 - 120, canvasHeight / 2 - 109);
        (headerX, headerY) = (x + 100, y - 2);
        window = (x + 30, y + 13, 140, 109);
        (previewX, previewY) = (x + 73, y + PanelHeight / 2 + 5);
        (infoX, infoY) = (x + 119, y + 29);
        (titleX, titleY, numberX, numberY) = (x + 100, y + 15, x + 30, infoY - 2);
        (barX, barY, badgeX, badgeY) = (x + 36, infoY + 10, x + 48, infoY + 12);
        int buttonY = y + PanelHeight - 22, arrowY = y + PanelHeight - 42;
        buttons = [(x + 12, buttonY), (x + 92, buttonY), (x + 172, buttonY)];
        arrows = [(x + 34, arrowY), (x + PanelWidth - 41, arrowY)];
        cells = [(x + 25, y + 137), (x + 57, y + 157), (x + 86, y + 117), (x + 115, y + 157), (x + 147, y + 137)];
    }
}
