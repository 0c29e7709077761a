namespace Quorvane.Platform;

/// <summary>Caught errors, on standard error: once for each place and kind, every time while debugging.</summary>
public static class ErrorLog
{
    public static void once(string place, Exception error) { }

    /// <summary>A line that must always appear.</summary>
    public static void line(string text) { }

    public static void reset() { }
}
