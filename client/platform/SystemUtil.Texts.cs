/*
 * Formats amounts and remaining times as short texts, and draws the flying texts held in
 * GameScreen's parallel fly arrays. A negative amount is formatted through its positive
 * counterpart; long.MinValue is first raised by one, since its negation doesn't fit in a long.
 */
namespace Quorvane.Platform;

// Short texts for amounts and times, and the game screen's flying texts.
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
        // The long factor keeps large extraSeconds from overflowing int. Division drops part
        // seconds, so 1500 ms left counts as 1 and 999 ms gives an empty text.
        long left = (endTime + extraSeconds * 1000L - currentTimeMillis()) / 1000;
        if (left < 1)
            return "";
        // Comes before the units, so compact has no effect here.
        if (secondsOnly)
            return left.ToString();

        // Each unit is what remains below the next larger one: 93784 seconds are 1 day, 2 hours, 3
        // minutes and 4 seconds, shown as "1d02h".
        long days = left / 86400, hours = left / 3600 % 24, minutes = left / 60 % 60, seconds = left % 60;
        if (days > 0)
            return compact || hours == 0 ? days + "d" : $"{days}d{hours:00}h";
        if (hours > 0)
            return compact || minutes == 0 ? hours + "h" : $"{hours}h{minutes:00}m";
        // Unlike the larger units, zero seconds are kept: 300 gives "5m00", while 10800 gives just
        // "3h".
        if (minutes > 0)
            return compact ? minutes + "m" : $"{minutes}m{seconds:00}";
        return compact ? seconds + "s" : seconds.ToString("00");
    }

    public static void paintFloatingTexts(DrawContext g)
    {
        for (int i = 0; i < GameScreen.flyText.Length; i++)
        {
            // A distance of -1 marks a slot with nothing to draw; slots without text or outside
            // the view are skipped too.
            if (GameScreen.flyDist[i] == -1 || GameScreen.flyText[i] is not { } text
                || !GameCanvas.isInGameView(GameScreen.flyX[i], GameScreen.flyY[i]))
                continue;
            // A null outline selects the overload without an outline font. For an unknown kind the
            // font is null as well, so nothing is drawn.
            var (font, outline) = floatingFonts(GameScreen.flyColor[i]);
            if (outline == null)
                font?.drawStringOutline(g, text, GameScreen.flyX[i], GameScreen.flyY[i], TextFont.alignCenter);
            else
                font?.drawStringOutline(g, text, GameScreen.flyX[i], GameScreen.flyY[i], TextFont.alignCenter, outline);
        }
    }

    /// <summary>No font for a kind that isn't known.</summary>
    static (TextFont? font, TextFont? outline) floatingFonts(int kind) => kind switch
    {
        TextFont.kindRed => (TextFont.outlineRed, null),
        TextFont.kindYellow => (TextFont.outlineYellow, null),
        TextFont.kindGreen => (TextFont.outlineGreen, null),
        TextFont.kindYellowOutline or TextFont.kindYellowOutline2 => (TextFont.outlineYellow, TextFont.outlineBlack),
        TextFont.kindWhiteOnGrey => (TextFont.outlineWhite, TextFont.regularGrey),
        TextFont.kindOrange => (TextFont.outlineRed2, null),
        TextFont.kindWhiteOutline => (TextFont.outlineWhite, TextFont.outlineBlack),
        TextFont.kindGreenOutline => (TextFont.outlineGreen, TextFont.outlineBlack),
        TextFont.kindRedOutline => (TextFont.outlineRed, TextFont.outlineBlack),
        TextFont.kindBlueOutline => (TextFont.outlineBlue, TextFont.outlineBlack),
        _ => (null, null),
    };
}
