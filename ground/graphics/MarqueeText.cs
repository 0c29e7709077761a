namespace Quorvane.Graphics;

/// <summary>One line of text in a box. A line that is too long scrolls; there is one such line at a time.</summary>
public static class MarqueeText
{
    /// <summary>Paint passes that the text stands still before and after a run.</summary>
    const int PausePasses = 50;

    public static string text = "";
    public static int textWidth;
    /// <summary>Pixels to the left; negative while the text slides back in.</summary>
    public static int offset;
    public static int pauseCounter;
    public static bool returning;

    public static void paint(DrawContext g, string s, int x, int y, int w, int h, TextFont font)
    {
        int width = font.getWidth(s);
        if (textWidth != width || text != s)
        {
            (text, textWidth) = (s, width);
            reset();
        }

        g.setClip(x, y, w, h);
        if (w < textWidth)
            font.drawString(g, s, x - offset, y, TextFont.alignLeft);
        else
            font.drawString(g, s, x + w / 2, y, TextFont.alignCenter);
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        g.setClip(0, 0, (int)GuiScale.screenWidth, (int)GuiScale.screenHeight);

        if (w < textWidth)
            advance(w);
    }

    static void advance(int boxWidth)
    {
        if (returning)
        {
            if (offset < 0)
                offset = Math.Min(0, offset + ((boxWidth + offset) >> 1));
            if (offset == 0 && ++pauseCounter == PausePasses)
                (pauseCounter, returning) = (0, false);
            return;
        }
        if (++pauseCounter > PausePasses)
            offset++;
        if (offset == textWidth)
            (offset, pauseCounter, returning) = (30 - boxWidth, 0, true);
    }

    /// <summary>The text starts again from the left.</summary>
    public static void reset() => (offset, pauseCounter, returning) = (0, 0, false);
}
