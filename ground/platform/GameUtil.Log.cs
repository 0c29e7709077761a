namespace Quorvane.Platform;

public static partial class GameUtil
{
    public static void log(string text) => DebugLog.logPlain(text);
    public static void logError(string text) => DebugLog.logPlain(text);
    public static void noLog(string text) { }
}
