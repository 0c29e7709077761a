namespace Quorvane.App;

/// <summary>Chooses the zoom level once, from the screen's pixel count.</summary>
public class DisplayZoom
{
    public static DisplayZoom instance = null!;
    public GameCanvas? canvas;

    public static void chooseZoom(int width, int height) { }
    public int getCanvasWidth() => 0;
    public int getCanvasHeight() => 0;
    public int getWidth() => 0;
    public int getHeight() => 0;
}
