using System.Collections.Concurrent;

namespace Quorvane.Platform;

/// <summary>Caught errors, on standard error: once for each place and kind, every time while debugging.</summary>
public static class ErrorLog
{
    static readonly ConcurrentDictionary<(string, Type), bool> seen = [];

    /// <summary>Where the lines go; tests listen here.</summary>
    public static TextWriter output = Console.Error;

    public static void once(string place, Exception error)
    {
        bool isNew = seen.TryAdd((place, error.GetType()), true);
        if (SystemUtil.isDebug)
            line($"{place}: {error}");
        else if (isNew)
            line($"{place}: {error.GetType().Name}: {error.Message}{firstFrame(error)}");
    }

    /// <summary>A line that must always appear.</summary>
    public static void line(string text) => output.WriteLine(text);

    public static void reset() => seen.Clear();

    static string firstFrame(Exception error)
    {
        string? trace = error.StackTrace;
        return trace == null ? "" : " " + trace.Split('\n')[0].Trim();
    }
}
