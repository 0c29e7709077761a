namespace Quorvane.Platform;

/// <summary>The clock, the debug switch, the client type and other small services that everything shares.</summary>
public static partial class SystemUtil
{
    public const int JAVA = 1, ANDROID = 2, IP_JB = 3, PC = 4, IP_APPSTORE = 5, WINDOWSPHONE = 6, GOOGLEPLAY = 7;

    public static bool isDebug;
    public static int clientType = 4;

    /// <summary>Milliseconds since 1970-01-01 UTC.</summary>
    public static long currentTimeMillis() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    public static void freeMemory() { }
    public static string formatMoneyShort(long amount) => "";
    public static string formatTimeLeft(long endTime, int extraSeconds, bool secondsOnly, bool compact) => "";
    public static void openHomePage() { }
    public static void markConnected() { }
    public static void markConnectFailed() { }
    public static void markDisconnected() { }
    public static Image? getImageByName(string path) => null;
    public static FrameStrip? getFrameStripByName(string name) => null;
    public static void paintShade(DrawContext g, int x, int y, int w, int h) { }
    public static void paintFloatingTexts(DrawContext g) { }

    public static void reset() => (isDebug, clientType) = (false, 4);
}
