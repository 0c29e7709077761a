namespace Quorvane.Graphics;

/// <summary>Everything on the screen is drawn through this, in logical pixels.</summary>
public partial class DrawContext
{
    public const int ANCHOR_HCENTER = 1, ANCHOR_VCENTER = 2, ANCHOR_LEFT = 4, ANCHOR_RIGHT = 8,
        ANCHOR_TOP = 16, ANCHOR_BOTTOM = 32, ANCHOR_BASELINE = 64;
    public const int LINE_SOLID = 0, LINE_DOTTED = 1;

    /// <summary>Device pixels for one logical pixel.</summary>
    public static int zoomLevel = 1;
    /// <summary>How far the view is lifted above a touch-screen keyboard.</summary>
    public static int offsetY;

    public void translate(int dx, int dy) { }
    public int getTranslateX() => 0;
    public int getTranslateY() => 0;
    public void setClip(int x, int y, int w, int h) { }
    public void reset() { }

    public void setColor(int rgb) { }
    public void setColor(int rgb, float opacity) { }

    public void fillRect(int x, int y, int w, int h) { }
    /// <summary>Always half transparent, whatever the last argument says.</summary>
    public void fillRect(int x, int y, int w, int h, int rgb, int opacity) { }
    public void drawRect(int x, int y, int w, int h) { }
    public void dimRect(Image? image, int x, int y, int w, int h) { }
    public void fillRoundRect(int x, int y, int w, int h, int arcW, int arcH) { }
    public void drawLine(int x1, int y1, int x2, int y2) { }

    public void prepareLineMaterial() { }
}
