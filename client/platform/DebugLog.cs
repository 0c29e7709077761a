/*
 * Groups static logging methods by level around one shared public lineCounter, which reset puts
 * back to 0.
 */
namespace Quorvane.Platform;

/// <summary>Diagnostic lines; silent while SystemUtil.isDebug is off.</summary>
public static class DebugLog
{
    public static int lineCounter;

    public static void log(string text) { }
    public static void logPlain(string text) { }
    public static void logWarning(string text) { }
    public static void logError(string text) { }
    public static void noLog(string text) { }

    public static void reset() => lineCounter = 0;
}
