using System.Diagnostics;

namespace Quorvane.Bench;

static class Frames
{
    /// <summary>Median milliseconds of a step with its frame, and bytes allocated for one.</summary>
    public static (double millis, double bytes) measure(Main client, int count)
    {
        run(client, 200);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        var times = run(client, count);
        return (median(times), (double)(GC.GetAllocatedBytesForCurrentThread() - allocated) / count);
    }

    public static double median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }

    static List<double> run(Main client, int count)
    {
        var times = new List<double>(count);
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            client.receive();
            client.step();
            client.paint();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }
}
