namespace Quorvane.Platform;

/// <summary>Numbers and times as the screens show them.</summary>
public static class FormatUtil
{
    // times change their form at these seconds, a little after the full hour and day
    const long HoursFrom = 3660;
    const long DaysFrom = 90_000;

    /// <summary>"1.234.567"; empty from -1000 down.</summary>
    public static string formatThousands(long amount)
    {
        if (amount <= -1000)
            return "";

        string groups = "";
        for (; amount >= 1000; amount /= 1000)
            groups = "." + (amount % 1000).ToString("000") + groups;
        return amount + groups;
    }

    /// <summary>Seconds as "mm:ss", "1h2'" or "1d3h".</summary>
    public static string formatDuration(long seconds)
    {
        if (seconds >= HoursFrom)
            return hoursOrDays(seconds);

        seconds = Math.Max(seconds, 0);
        return seconds <= 60 ? "00:" + seconds.ToString("00") : (seconds / 60).ToString("00") + ":" + (seconds % 60).ToString("00");
    }

    /// <summary>Seconds as "5ph", "1h2'" or "1d3h".</summary>
    public static string formatMinutes(long seconds)
    {
        if (seconds >= HoursFrom)
            return hoursOrDays(seconds);
        return (seconds <= 60 ? 1 : seconds / 60) + "ph";
    }

    /// <summary>Milliseconds since 1970 as hour and minute at UTC+7.</summary>
    public static string formatClock(long millis)
    {
        DateTimeOffset time = DateTimeOffset.FromUnixTimeMilliseconds(millis).AddHours(7);
        return time.Hour + "h" + time.Minute + "m";
    }

    /// <summary>Seconds since 1970 as day, month, year and hour in UTC.</summary>
    public static string formatDateHour(long seconds)
    {
        DateTimeOffset time = DateTimeOffset.FromUnixTimeSeconds(seconds);
        return time.Day + "/" + time.Month + "/" + time.Year + " " + time.Hour + "h";
    }

    public static string replace(string text, string old, string with) => text.Replace(old, with);

    /// <summary>A blob behind its int length; null, with the rest of the data skipped, when the length can't be true.</summary>
    public static sbyte[]? readByteArray(ByteReader reader)
    {
        sbyte[]? blob = readBlob(reader);
        if (blob == null)
            DebugLog.logError("a byte array longer than its data");
        return blob;
    }

    public static sbyte[]? readByteArray(Message message) => readBlob(message.reader);

    static sbyte[]? readBlob(ByteReader reader)
    {
        int length = reader.available() < 4 ? -1 : reader.readInt();
        if (length < 0 || length > reader.available())
        {
            reader.position += reader.available();
            return null;
        }
        var blob = new sbyte[length];
        reader.read(blob);
        return blob;
    }

    static string hoursOrDays(long seconds) => seconds >= DaysFrom
        ? seconds / 86_400 + "d" + seconds / 3600 % 24 + "h"
        : seconds / 3600 + "h" + seconds / 60 % 60 + "'";
}
