using System.Runtime.CompilerServices;

namespace Quorvane.Platform;

/// <summary>Integer geometry, random numbers and short texts for amounts.</summary>
public static partial class GameUtil
{
    // 0 to 90 degrees, x1024
    static readonly short[] sinTable = sines();
    static readonly short[] cosTable = [.. sinTable.Reverse()];
    static readonly int[] tanTable = tangents();
    static readonly RandomSource generator = new();

    /// <summary>Has the tables ready before the first frame.</summary>
    public static void initTables() => RuntimeHelpers.RunClassConstructor(typeof(GameUtil).TypeHandle);

    public static int abs(int n) => n < 0 ? -n : n;

    /// <summary>Folds once: right for -360 to 719.</summary>
    public static int normalizeAngle(int angle)
    {
        if (angle > 359)
            angle -= 360;
        return angle < 0 ? angle + 360 : angle;
    }

    /// <summary>Sine of whole degrees, x1024.</summary>
    public static int sin(int degrees)
    {
        int a = normalizeAngle(degrees % 360);
        return a switch
        {
            < 90 => sinTable[a],
            < 180 => sinTable[180 - a],
            < 270 => -sinTable[a - 180],
            _ => -sinTable[360 - a],
        };
    }

    /// <summary>Cosine of whole degrees, x1024.</summary>
    public static int cos(int degrees)
    {
        int a = normalizeAngle(degrees % 360);
        return a switch
        {
            < 90 => cosTable[a],
            < 180 => -cosTable[180 - a],
            < 270 => -cosTable[a - 180],
            _ => cosTable[360 - a],
        };
    }

    /// <summary>Direction of a vector in whole degrees, 0 to 360; 90 points down.</summary>
    public static int angleOf(int dx, int dy)
    {
        if (dx == 0)
            return dy > 0 ? 90 : 270;

        long tangent = Math.Abs(dy * 1024L / dx);
        int a = 0;
        while (tanTable[a] < tangent && a < 90)
            a++;
        if (dy >= 0)
            return dx > 0 ? a : 180 - a;
        return dx > 0 ? 360 - a : 180 + a;
    }

    /// <summary>Whole root, at times one too small.</summary>
    public static int isqrt(int n) => root(n);

    public static int distance(int x1, int y1, int x2, int y2) => vectorLength(x1 - x2, y1 - y2);

    public static int vectorLength(int dx, int dy) => root((long)dx * dx + (long)dy * dy);

    /// <summary>All four edges lie inside.</summary>
    public static bool inRect(int x, int y, int w, int h, int px, int py) => px >= x && px <= x + w && py >= y && py <= y + h;

    /// <summary>0 to n - 1.</summary>
    public static int random(int n) => generator.nextInt(n);

    /// <summary>a to b - 1; b when both are equal.</summary>
    public static int randomRange(int a, int b) => a == b ? b : a + generator.nextInt(b - a);

    /// <summary>As <see cref="randomRange"/>, negative half of the time.</summary>
    public static int randomSign(int a, int b)
    {
        int v = a + generator.nextInt(b - a);
        return random(2) == 0 ? -v : v;
    }

    /// <summary>1 to n - 1, for n from 2 on.</summary>
    public static int randomNonZero(int n) => 1 + generator.nextInt(n - 1);

    static int root(long n)
    {
        if (n < 1)
            return 0;

        long a = (n + 1) / 2;
        while (true)
        {
            long next = n / (2 * a) + a / 2;
            if (Math.Abs(a - next) <= 1)
                return (int)next;
            a = next;
        }
    }

    static short[] sines()
    {
        var table = new short[91];
        for (int i = 0; i <= 90; i++)
            table[i] = (short)Math.Round(Math.Sin(i * Math.PI / 180) * 1024);
        return table;
    }

    static int[] tangents()
    {
        var table = new int[91];
        for (int i = 0; i < 90; i++)
            table[i] = sinTable[i] * 1024 / cosTable[i];
        table[90] = int.MaxValue;
        return table;
    }
}
