using System.Diagnostics;
using System.Globalization;

namespace Quorvane.Bench;

/// <summary>How long the picture stands still when the hero enters a map, at the game's pace.</summary>
static class MapChangeFigures
{
    const int Journeys = 3, FramesOnMap = 30;

    // the first one follows the login
    static readonly int[] newMaps =
    [
        Practice.Maps.Village, Practice.Maps.Field, Practice.Maps.Cave, Practice.Maps.Hall, Practice.Maps.Landing, Practice.Maps.Lane, Practice.Maps.Home,
    ];
    static readonly int[] backAndForth = [Practice.Maps.Lane, Practice.Maps.Home, Practice.Maps.Lane, Practice.Maps.Home];

    public static void measure(Table table)
    {
        foreach (string size in (string[])["1024x600", "1920x1080"])
        {
            var journeys = Enumerable.Range(0, Journeys).Select(_ => travelElsewhere(size)).ToList();
            // the slowest map, but not the slowest moment of a busy machine
            double[] longest = [.. journeys[0].Select((_, i) => Frames.median([.. journeys.Select(stops => stops[i])]))];
            table.add($"map change at {size}: longest frame, from the logo to the first map", longest[0], "ms", 50);
            table.add($"map change at {size}: longest frame, new maps", longest[1..newMaps.Length].Max(), "ms", 50);
            table.add($"map change at {size}: longest frame, back and forth", longest[newMaps.Length..].Max(), "ms", 33);
        }
    }

    /// <summary>In a process of its own, where nothing has been loaded yet: for each map the longest frame.</summary>
    static double[] travelElsewhere(string size)
    {
        var info = new ProcessStartInfo(Environment.ProcessPath!, ["travel", size]) { RedirectStandardOutput = true };
        using var traveller = Process.Start(info)!;
        return [.. traveller.StandardOutput.ReadToEnd().Split(' ').Select(time => double.Parse(time, CultureInfo.InvariantCulture))];
    }

    /// <summary>The other process.</summary>
    public static void travel(string size)
    {
        using var world = new PracticeWorld();
        var client = Frames.start(world.folder, size, PracticeWorld.options(world.port));
        var stops = new List<double>();
        foreach (int map in newMaps.Concat(backAndForth))
        {
            if (stops.Count > 0)
                PracticeWorld.playUntil(client, () => world.travel(map));
            var times = PracticeWorld.playUntil(client, () => GameCanvas.currentScreen is GameScreen && TileMap.mapId == map && !Char.awaitingMap);
            times.AddRange(Frames.run(client, FramesOnMap, static () => { }));
            stops.Add(times.Max());
        }
        Console.Write(string.Join(' ', stops.Select(time => time.ToString("0.0", CultureInfo.InvariantCulture))));
    }
}
