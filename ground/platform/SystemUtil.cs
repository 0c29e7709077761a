namespace Quorvane.Platform;

/// <summary>The clock, the debug switch, the client type and other small services that everything shares.</summary>
public static partial class SystemUtil
{
    public const int JAVA = 1, ANDROID = 2, IP_JB = 3, PC = 4, IP_APPSTORE = 5, WINDOWSPHONE = 6, GOOGLEPLAY = 7;

    public static bool isDebug;
    /// <summary>What the server is told; Main.typeClient is what the client itself goes by.</summary>
    public static int clientType = PC;

    /// <summary>Tests stop it, and let time pass as they need it.</summary>
    internal static Func<long> clock = machineTime;

    /// <summary>Milliseconds since 1970-01-01 UTC.</summary>
    public static long currentTimeMillis() => clock();

    /// <summary>What the machine's clock says now, also when it was set back.</summary>
    public static long timeOfDay() => currentTimeMillis() - setBack;

    static long machineTime() => steadyTime((DateTime.UtcNow.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond);

    static readonly Lock timeLock = new();
    static long latestTime, setBack;

    /// <summary>When the machine's clock is set back, skills, beans and countdowns must not stand still for as long.</summary>
    internal static long steadyTime(long machineTime)
    {
        lock (timeLock)
        {
            setBack = Math.Max(setBack, latestTime - machineTime);
            return latestTime = machineTime + setBack;
        }
    }

    public static void freeMemory() => GC.Collect();

    /// <summary>The strip of a picture that the server sends by name; null until it has arrived.</summary>
    public static FrameStrip? getFrameStripByName(string name)
    {
        var entry = NamedImageCache.getEntry(name, NamedImageCache.entries);
        if (entry.image is not { } image)
            return null;
        if (entry.strip?.image == image)
            return entry.strip;
        int frameHeight = image.getHeight() / Math.Max((int)entry.frameCount, 1);
        return entry.strip = new FrameStrip(image, image.getWidth(), Math.Max(frameHeight, 1));
    }

    public static void reset()
    {
        (isDebug, clientType, clock) = (false, PC, machineTime);
        latestTime = setBack = 0;
    }
}
