namespace Quorvane.Net;

/// <summary>Asks for a map's pictures one by one: on a slow line every other answer would wait behind them.</summary>
static class PictureRequests
{
    /// <summary>The commands that ask for pictures and bring them.</summary>
    public const int Decor = -32, Monster = 11;

    /// <summary>A server may not have a picture, and say nothing. A second one must be asked for the next before it counts as silent.</summary>
    const int LongestWait = ServerWait.LongestSilence - 500;
    /// <summary>Once it has left one out, the others wait this much longer than the slowest that came.</summary>
    const int SpareWait = 1000;

    sealed record Request(int command, int id, Action ask)
    {
        public long time;
    }

    static readonly List<Request> waiting = [], unanswered = [];
    /// <summary>The current map's stand before those that earlier maps still want.</summary>
    static int newest;
    static Request? last;
    static bool hasGaps;
    static long slowest;

    static long longestWait => hasGaps ? Math.Min(slowest + SpareWait, LongestWait) : LongestWait;

    public static void add(int command, int id, Action ask) => waiting.Insert(newest++, new Request(command, id, ask));

    /// <summary>It doesn't wait for what another map still owes.</summary>
    public static void startMap() => (newest, last) = (0, null);

    /// <summary>On every step, and never at once: what else a new map needs goes first.</summary>
    public static void update()
    {
        long now = SystemUtil.currentTimeMillis();
        if (waiting.Count == 0 || last != null && now - last.time < longestWait)
            return;
        hasGaps |= last != null;
        last = waiting[0];
        last.time = now;
        waiting.RemoveAt(0);
        newest = Math.Max(0, newest - 1);
        unanswered.Add(last);
        last.ask();
    }

    /// <summary>Perhaps late: the next may have been asked for by then.</summary>
    public static void pictureCame(int command, int id)
    {
        if (unanswered.FindLast(isIt) is not { } answered)
            return;
        unanswered.RemoveAll(isIt);
        slowest = Math.Max(slowest, SystemUtil.currentTimeMillis() - answered.time);
        if (last == answered)
            last = null;

        bool isIt(Request request) => request.command == command && request.id == id;
    }

    /// <summary>The second server is gone: the main one is asked for the decorations that it owes.</summary>
    public static void askAgain()
    {
        Request[] owed = [.. unanswered.Where(request => request.command == Decor)];
        unanswered.RemoveAll(owed.Contains);
        waiting.InsertRange(0, owed);
        newest += owed.Length;
        last = null;
    }

    public static void reset()
    {
        waiting.Clear();
        unanswered.Clear();
        (newest, last, hasGaps, slowest) = (0, null, false, 0);
    }
}
