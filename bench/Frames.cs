using System.Diagnostics;
using Quorvane.Engine;

namespace Quorvane.Bench;

static class Frames
{
    /// <summary>A client with its own records, on its first screen, in a window that isn't there.</summary>
    public static Main start(string data, string size, params string[] options)
    {
        bool isFirst = Main.window == null;
        if (!isFirst)
            Main.reset();
        var client = new Main();
        client.start(StartOptions.parse(["--data", data, "--window", size, .. options]), offScreen: true);
        run(client, 10);
        if (isFirst)
            EarlyCompiler.start(); // as the program does
        return client;
    }

    /// <summary>Milliseconds of each step with its frame, and bytes allocated for one, once all pictures are there.</summary>
    public static (List<double> millis, double bytes) measure(Main client, int count, Action? betweenFrames = null)
    {
        run(client, 200, betweenFrames);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        var times = run(client, count, betweenFrames);
        return (times, (double)(GC.GetAllocatedBytesForCurrentThread() - allocated) / count);
    }

    public static double median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    /// <summary>As fast as it can; at the game's pace where something is to be done between the frames.</summary>
    public static List<double> run(Main client, int count, Action? betweenFrames = null)
    {
        var times = new List<double>(count);
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            client.receive();
            client.step();
            client.paint();
            Sound.update();
            var taken = Stopwatch.GetElapsedTime(start);
            times.Add(taken.TotalMilliseconds);
            if (betweenFrames == null)
                continue;
            betweenFrames();
            var left = TimeSpan.FromSeconds(1.0 / Main.StepsPerSecond) - taken;
            if (left > TimeSpan.Zero)
                Thread.Sleep(left);
        }
        return times;
    }
}
