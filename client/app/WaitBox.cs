namespace Quorvane.App;

/// <summary>The notice and please-wait box at the top centre.</summary>
public static class WaitBox
{
    public static bool isShowing;
    public static string text = "";
    public static string? subText;
    public static int framesLeft;
    public static bool isWaiting;

    public static void startWait() { }
    public static void show(string? text, string? subText, int frames) { }
    public static void hide() { }
    public static void update() { }
    public static void paint(DrawContext g) { }
    public static void reset() { }
}
