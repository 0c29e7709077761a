namespace Quorvane.Screens;

/// <summary>Where the parts of the album stand on the canvas. A low canvas gets them side by side.</summary>
public sealed class RadarLayout
{
    const int LowerThan = 240;
    const int PanelWidth = 200, PanelHeight = 219;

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
            (width, height) = (344, 142);
            (x, y) = ((canvasWidth - width) / 2, (canvasHeight - height) / 2 + 6);
            (headerX, headerY) = (x + 108, y);
            window = (x + 10, y + 14, 196, 82);
            (previewX, previewY) = (x + 108, y + 88);
            (infoX, infoY) = (x + 213, y + 9);
            (titleX, titleY, numberX, numberY) = (x + 108, y + 16, x + 18, y + 28);
            (barX, barY, badgeX, badgeY) = (x + 190, y + 20, x + 170, y + 20);
            buttons = [(x + 232, y + 113), (x + 267, y + 113), (x + 302, y + 113)];
            arrows = [(x + 12, y + 118), (x + 194, y + 118)];
            cells = [.. Enumerable.Range(0, 5).Select(i => (x + 27 + i * 33, y + 108))];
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
