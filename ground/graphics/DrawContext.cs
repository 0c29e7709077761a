using Quorvane.Engine;

namespace Quorvane.Graphics;

/// <summary>
/// Everything on the screen is drawn through this, in logical pixels: each operation multiplies by the zoom level once, on entry.
/// </summary>
public partial class DrawContext
{
    public const int ANCHOR_HCENTER = 1, ANCHOR_VCENTER = 2, ANCHOR_LEFT = 4, ANCHOR_RIGHT = 8,
        ANCHOR_TOP = 16, ANCHOR_BOTTOM = 32, ANCHOR_BASELINE = 64;

    /// <summary>Device pixels for one logical pixel.</summary>
    public static int zoomLevel = 1;
    /// <summary>How far the view is lifted above a touch-screen keyboard.</summary>
    public static int offsetY;
    /// <summary>What carries the drawing out; Main sets it with the window.</summary>
    public static Painter painter = null!;

    float red, green, blue, opacity;

    // device pixels from here on
    (int x, int y, int w, int h) clipRect;
    (int x, int y) clipOrigin;
    bool clipping;
    bool translated = true;
    int translateX, translateY;

    public void translate(int dx, int dy)
    {
        translateX += dx * zoomLevel;
        translateY += dy * zoomLevel;
        translated = translateX != 0 || translateY != 0;
    }

    public int getTranslateX() => translateX / zoomLevel;

    /// <summary>Counts the lift, so that painters who go back to the origin end up lifted.</summary>
    public int getTranslateY() => offsetY + translateY / zoomLevel;

    public void setClip(int x, int y, int w, int h)
    {
        clipRect = (x * zoomLevel, y * zoomLevel, w * zoomLevel, h * zoomLevel);
        clipOrigin = (translateX, translateY);
        clipping = true;
    }

    public void reset()
    {
        clipping = translated = false;
        translateX = translateY = 0;
    }

    /// <summary>0xRRGGBB, opaque. Channels are parts of 256, so white is a shade below full.</summary>
    public void setColor(int rgb) => setColor(rgb, 255);

    public void setColor(int rgb, float opacity)
    {
        red = (rgb >> 16 & 255) / 256f;
        green = (rgb >> 8 & 255) / 256f;
        blue = (rgb & 255) / 256f;
        this.opacity = opacity;
    }

    public void fillRect(int x, int y, int w, int h)
    {
        if (w < 0 || h < 0)
            return;
        var area = cutToClip(originX() + x * zoomLevel, originY() + y * zoomLevel, w * zoomLevel, h * zoomLevel);
        if (area.w > 0 && area.h > 0)
            painter.fill(area.x, area.y, area.w, area.h, new Rgba(level(red), level(green), level(blue), level(opacity)));
    }

    /// <summary>Always half transparent, whatever the last argument says.</summary>
    public void fillRect(int x, int y, int w, int h, int rgb, int opacity)
    {
        setColor(rgb, 0.5f);
        fillRect(x, y, w, h);
    }

    /// <summary>An outline of w + 1 by h + 1 pixels.</summary>
    public void drawRect(int x, int y, int w, int h)
    {
        fillRect(x, y, w, 1);
        fillRect(x, y, 1, h);
        fillRect(x + w, y, 1, h + 1);
        fillRect(x, y + h, w + 1, 1);
    }

    /// <summary>Straight lines are a logical pixel thick, slanted ones a device pixel.</summary>
    public void drawLine(int x1, int y1, int x2, int y2)
    {
        if (y1 == y2)
        {
            fillRect(Math.Min(x1, x2), y1, Math.Abs(x2 - x1), 1);
            return;
        }
        if (x1 == x2)
        {
            fillRect(x1, Math.Min(y1, y2), 1, Math.Abs(y2 - y1));
            return;
        }

        if (clipping)
        {
            var clip = effectiveClip();
            painter.clip(clip.x, clip.y, Math.Max(clip.w, 0), Math.Max(clip.h, 0));
        }
        painter.line(originX() + x1 * zoomLevel, originY() + y1 * zoomLevel, originX() + x2 * zoomLevel, originY() + y2 * zoomLevel,
            new Rgba(level(red), level(green), level(blue)));
        if (clipping)
            painter.unclip();
    }

    /// <summary>A line of text with its top at y; x is its left edge, right edge or centre. Only the fonts call this.</summary>
    public void drawString(string text, int x, int y, in LabelStyle style)
    {
        int left = originX() + x * zoomLevel;
        if (style.align != TextFont.alignLeft)
        {
            int width = (int)style.glyphs.measure(text);
            left -= style.align == TextFont.alignRight ? width : width / 2;
        }

        var clip = clipping ? effectiveClip() : everything;
        style.glyphs.draw(painter, text, left, originY() + y * zoomLevel, style.color, new Area(clip.x, clip.y, clip.w, clip.h));
    }

    static readonly (int x, int y, int w, int h) everything = (-1 << 20, -1 << 20, 1 << 21, 1 << 21);

    int originX() => translated ? translateX : 0;
    int originY() => translated ? translateY : 0;

    /// <summary>The clip remembers where it was set, but forgets it when the origin has gone back to the corner.</summary>
    (int x, int y, int w, int h) effectiveClip() =>
        translated ? (clipRect.x + clipOrigin.x, clipRect.y + clipOrigin.y, clipRect.w, clipRect.h) : clipRect;

    (int x, int y, int w, int h) cutToClip(int x, int y, int w, int h)
    {
        if (!clipping)
            return (x, y, w, h);
        var clip = effectiveClip();
        int left = Math.Max(x, clip.x), top = Math.Max(y, clip.y);
        return (left, top, Math.Min(x + w, clip.x + clip.w) - left, Math.Min(y + h, clip.y + clip.h) - top);
    }

    static byte level(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}

/// <summary>How a label is drawn: font, alignment and colours.</summary>
public readonly record struct LabelStyle(Glyphs glyphs, int align, TextColor color);
