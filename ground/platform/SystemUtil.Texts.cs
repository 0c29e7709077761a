namespace Quorvane.Platform;

// Short texts for amounts and times.
public static partial class SystemUtil
{
    /// <summary>Up to two decimals, cut off: 1234 is "1,23k".</summary>
    public static string formatMoneyShort(long amount) => amount switch
    {
        < 0 => "-" + formatMoneyShort(-Math.Max(amount, -long.MaxValue)),
        < 1000 => amount.ToString(),
        < GameUtil.Million => GameUtil.withDecimals(amount, 1000, "k"),
        < GameUtil.Billion => GameUtil.withDecimals(amount, GameUtil.Million, "m"),
        _ => GameUtil.withDecimals(amount, GameUtil.Billion, "b"),
    };

    /// <summary>How long until endTime plus some seconds: "2d05h", "3h07m", "5m07", "45"; compact shows the largest unit only.</summary>
    public static string formatTimeLeft(long endTime, int extraSeconds, bool secondsOnly, bool compact)
    {
        long left = (endTime + extraSeconds * 1000L - currentTimeMillis()) / 1000;
        if (left < 1)
            return "";
        if (secondsOnly)
            return left.ToString();

        long days = left / 86400, hours = left / 3600 % 24, minutes = left / 60 % 60, seconds = left % 60;
        if (days > 0)
            return compact || hours == 0 ? days + "d" : $"{days}d{hours:00}h";
        if (hours > 0)
            return compact || minutes == 0 ? hours + "h" : $"{hours}h{minutes:00}m";
        if (minutes > 0)
            return compact ? minutes + "m" : $"{minutes}m{seconds:00}";
        return compact ? seconds + "s" : seconds.ToString("00");
    }
}
