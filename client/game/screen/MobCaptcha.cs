namespace Quorvane.Game;

/// <summary>The small creature that carries the picture question to the player.</summary>
public static class MobCaptcha
{
    public static Image? image;
    public static int targetX;
    public static int targetY;
    public static int x;
    public static int y;
    public static bool arriving;
    public static bool leaving;
    public static int frame;
    public static int facing;

    public static void loadImages() { }

    /// <summary>px, py: the player's position on the map.</summary>
    public static void paint(DrawContext g, int px, int py) { }

    public static void update() { }
    public static void reset() { }
}
