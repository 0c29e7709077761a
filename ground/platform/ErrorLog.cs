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
            line($"{place}: {describe(error)}");
    }

    /// <summary>A line that must always appear.</summary>
    public static void line(string text)
    {
        try
        {
            output.WriteLine(text);
        }
        catch (IOException)
        {
            // a full disk or a closed terminal: the game goes on without its lines
        }
    }

    public static void reset()
    {
        seen.Clear();
        output = Console.Error;
    }

    /// <summary>A broken file speaks for itself; anything else is a fault in the code, so its place matters.</summary>
    static string describe(Exception error) =>
        error is IOException or UnauthorizedAccessException or InvalidDataException
            ? error.Message
            : $"{error.GetType().Name}: {error.Message} {error.StackTrace?.Split('\n')[0].Trim()}";
}
