namespace Quorvane.Platform;

/// <summary>Numbers and times as the screens show them.</summary>
public static class FormatUtil
{
    /// <summary>"1.234.567".</summary>
    public static string formatThousands(long amount) => "";

    /// <summary>Seconds as "mm:ss", "1h2'" or "1d3h".</summary>
    public static string formatDuration(int seconds) => "";

    /// <summary>Seconds as "5ph", "1h2'" or "1d3h".</summary>
    public static string formatMinutes(int seconds) => "";

    /// <summary>Milliseconds since 1970 as hour and minute at UTC+7.</summary>
    public static string formatClock(long millis) => "";

    /// <summary>Seconds since 1970 as day, month, year and hour in UTC.</summary>
    public static string formatDateHour(long seconds) => "";

    public static string replace(string text, string old, string with) => text;

    public static int randomOnce(int n) => default;

    /// <summary>A blob with an int length in front; null when the length can't be true.</summary>
    public static sbyte[]? readByteArray(ByteReader reader) => null;

    public static sbyte[]? readByteArray(Message message) => null;
}
