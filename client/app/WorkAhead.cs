using System.Diagnostics;

namespace Quorvane.App;

/// <summary>
/// What would stop the game if it were done at once: some of it in each step, such as the large pictures of the place that comes next.
/// Meanwhile the server's messages wait.
/// </summary>
static class WorkAhead
{
    const int MillisPerStep = 10;

    static readonly Queue<(Func<bool> isReady, Action work)> queue = [];

    static bool hasWorked;

    /// <summary>Also in the step that did the last of it, which has done enough.</summary>
    public static bool isBusy => hasWorked || queue.Count > 0;

    public static void add(Action work) => queue.Enqueue((static () => true, work));

    /// <summary>Another core decodes the picture before it is loaded; false when there is none.</summary>
    public static bool addPicture(string path, Action load)
    {
        if (!PackedImage.expect(path))
            return false;
        queue.Enqueue((() => PackedImage.isReady(path), load));
        return true;
    }

    public static void update()
    {
        hasWorked = false;
        long start = Stopwatch.GetTimestamp();
        while (queue.TryPeek(out var next) && next.isReady() && Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisPerStep)
        {
            hasWorked = true;
            queue.Dequeue();
            next.work();
        }
    }

    public static void reset()
    {
        queue.Clear();
        hasWorked = false;
    }
}
