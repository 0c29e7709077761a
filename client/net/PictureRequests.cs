namespace Quorvane.Net;

/// <summary>Asks for a map's pictures one by one: on a slow line every other answer would wait behind them.</summary>
static class PictureRequests
{
    /// <summary>A server may not have a picture, and say nothing.</summary>
    const int LongestWait = 15_000, ShortWait = 1000;
    /// <summary>It has done so once: the others don't wait as long again.</summary>
    static bool hasGaps;

    static readonly List<Action> waiting = [];
    /// <summary>The current map's stand before those that earlier maps still want.</summary>
    static int newest;
    static Action? asked;
    static long askedTime;

    public static void add(Action ask) => waiting.Insert(newest++, ask);

    public static void startMap() => (newest, asked) = (0, null);

    /// <summary>On every step, and never at once: what else a new map needs goes first.</summary>
    public static void update()
    {
        long now = SystemUtil.currentTimeMillis();
        if (asked != null && now - askedTime >= LongestWait && RequestSender.gI().leaveSecondServer())
            return; // it has a key, and yet says nothing
        if (waiting.Count == 0 || asked != null && now - askedTime < (hasGaps ? ShortWait : LongestWait))
            return;
        hasGaps |= asked != null;
        (asked, askedTime) = (waiting[0], now);
        waiting.RemoveAt(0);
        newest = Math.Max(0, newest - 1);
        asked();
    }

    public static void pictureCame() => asked = null;

    /// <summary>Whoever was asked last is gone.</summary>
    public static void askAgain()
    {
        if (asked != null)
            waiting.Insert(0, asked);
        asked = null;
    }

    public static void reset()
    {
        waiting.Clear();
        hasGaps = false;
        newest = 0;
        asked = null;
    }
}
