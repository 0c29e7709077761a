namespace Quorvane.Graphics;

/// <summary>One line of text in a box; scrolls when it is too long.</summary>
public static class MarqueeText
{
    public static string text = "";
    public static int textWidth, offset, pauseCounter;
    public static bool returning;

    public static void paint(DrawContext g, string s, int x, int y, int w, int h, TextFont font) { }
    public static void reset() { }
}
