namespace Quorvane.Graphics;

/// <summary>The screen size in pixels, taken once at start.</summary>
public static class GuiScale
{
    public static float screenWidth;
    public static float screenHeight;

    public static void captureScreenSize() { }
}
