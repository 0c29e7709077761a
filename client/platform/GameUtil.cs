namespace Quorvane.Platform;

/// <summary>Integer geometry, random numbers and short texts for amounts.</summary>
public static partial class GameUtil
{
    public static void initTables() { }

    public static int abs(int n) => default;
    public static int normalizeAngle(int angle) => default;

    /// <summary>Sine of whole degrees, x1024.</summary>
    public static int sin(int degrees) => default;

    /// <summary>Cosine of whole degrees, x1024.</summary>
    public static int cos(int degrees) => default;

    /// <summary>Direction of a vector in whole degrees; 90 points down.</summary>
    public static int angleOf(int dx, int dy) => default;

    public static int isqrt(int n) => default;
    public static int distance(int x1, int y1, int x2, int y2) => default;
    public static int vectorLength(int dx, int dy) => default;
    public static bool inRect(int x, int y, int w, int h, int px, int py) => default;

    /// <summary>0 to n - 1.</summary>
    public static int random(int n) => default;

    /// <summary>a to b - 1; b when both are equal.</summary>
    public static int randomRange(int a, int b) => default;
    public static int randomSign(int a, int b) => default;

    /// <summary>1 to n - 1, for n from 2 on.</summary>
    public static int randomNonZero(int n) => default;
}
