namespace Quorvane.Graphics;

/// <summary>The screen size in pixels, taken once at start: resizing the window scales the picture, not the game.</summary>
public static class GuiScale
{
    public static float screenWidth;
    public static float screenHeight;

    public static void captureScreenSize(int width, int height) => (screenWidth, screenHeight) = (width, height);
}
