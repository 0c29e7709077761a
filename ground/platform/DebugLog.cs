namespace Quorvane.Platform;

/// <summary>Diagnostic lines; silent while SystemUtil.isDebug is off.</summary>
public static class DebugLog
{
    public static int lineCounter;

    /// <summary>Successive lines begin differently, so that they are easy to tell apart.</summary>
    public static void log(string text)
    {
        if (!SystemUtil.isDebug)
            return;
        logPlain((lineCounter % 2 == 0 ? ">>>--- " : "***--- ") + text);
        lineCounter++;
    }

    public static void logPlain(string text)
    {
        if (SystemUtil.isDebug)
            ErrorLog.line(text);
    }

    public static void logWarning(string text) => logPlain(text);
    public static void logError(string text) => logPlain(text);
    public static void noLog(string text) { }

    public static void reset() => lineCounter = 0;
}
