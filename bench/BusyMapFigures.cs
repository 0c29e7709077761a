namespace Quorvane.Bench;

/// <summary>What a frame costs in a crowd: the practice server's village, with a whole battle in one view.</summary>
static class BusyMapFigures
{
    const int Seconds = 60;

    public static void measure(Table table)
    {
        using var world = new PracticeWorld();
        var client = PracticeWorld.enter(world.folder, world.port, "1024x600");
        Crowd.arrive();
        var (times, bytes) = Frames.measure(client, Seconds * Main.StepsPerSecond, Crowd.keepBusy);
        table.add("busy map: tick and paint, median", Frames.median(times), "ms", 12);
        table.add($"busy map: tick and paint, slowest of {times.Count}", times.Max(), "ms", 33);
        table.add("busy map: allocated for a frame", bytes / 1000, "kB", 16);
    }
}
