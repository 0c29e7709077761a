namespace Quorvane.App;

/// <summary>Chooses the zoom level once, from the screen's pixel count.</summary>
public class DisplayZoom
{
    /// <summary>The least that screens are made for, in canvas pixels.</summary>
    public const int SmallestWidth = 240, SmallestHeight = 160;

    public static DisplayZoom instance = null!;

    public static void chooseZoom(int width, int height)
    {
        int pixels = width * height;
        if (Main.isWindowsPhone)
            DrawContext.zoomLevel = pixels switch { > 2_073_599 => 4, > 384_000 => 3, _ => 2 };
        else if (Main.isPC)
            DrawContext.zoomLevel = pixels switch { > 2_073_599 => 4, > 691_199 => 3, _ => 2 };
        else if (Main.isIpod)
            DrawContext.zoomLevel = 2;
        else
            DrawContext.zoomLevel = pixels switch { > 2_073_599 => 4, > 691_199 => 3, > 153_600 => 2, _ => DrawContext.zoomLevel };
    }

    public int getCanvasWidth() => toCanvas(getWidth());
    public int getCanvasHeight() => toCanvas(getHeight());
    public int getWidth() => (int)GuiScale.screenWidth;
    public int getHeight() => (int)GuiScale.screenHeight;

    /// <summary>A last pixel that is only partly seen counts, or a strip at the edge would stay black.</summary>
    static int toCanvas(int pixels) => (pixels + DrawContext.zoomLevel - 1) / DrawContext.zoomLevel;
}
