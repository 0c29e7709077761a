using System.Diagnostics;

namespace Quorvane.World;

/// <summary>
/// The large pictures of the place that comes next. Other cores decode them; the window gets them a few in each step,
/// so that nothing stands still. Meanwhile the server's messages wait.
/// </summary>
static class ComingPictures
{
    const int MillisPerStep = 10;

    static readonly Queue<(string path, Action load)> coming = [];

    static bool hasWorked;

    /// <summary>The step that got the last ones has done enough, too.</summary>
    public static bool isBusy => hasWorked || coming.Count > 0;

    /// <summary>False when there is no such picture.</summary>
    public static bool add(string path, Action load)
    {
        if (!PackedImage.expect(path))
            return false;
        coming.Enqueue((path, load));
        return true;
    }

    /// <summary>Something else for one of the next steps, as this one has enough to do.</summary>
    public static void addWork(Action work) => coming.Enqueue(("", work));

    public static void update()
    {
        hasWorked = false;
        long start = Stopwatch.GetTimestamp();
        while (coming.TryPeek(out var next) && PackedImage.isReady(next.path) && Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisPerStep)
        {
            hasWorked = true;
            coming.Dequeue();
            next.load();
        }
    }

    public static void reset()
    {
        coming.Clear();
        hasWorked = false;
    }
}
