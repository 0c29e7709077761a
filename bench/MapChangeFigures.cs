namespace Quorvane.Bench;

/// <summary>How long the picture stands still when the hero enters a map.</summary>
static class MapChangeFigures
{
    const int Changes = 9;

    public static void measure(Table table)
    {
        foreach (string size in (string[])["1024x600", "1920x1080"])
        {
            using var world = new PracticeWorld();
            var client = PracticeWorld.enter(world.folder, world.port, size);
            var stops = new List<double>();
            for (int i = 0; i < Changes; i++)
                stops.Add(enter(world, client, i % 2 == 0 ? Practice.Maps.Field : Practice.Maps.Village));
            table.add($"map change at {size}: longest frame, first time", stops[0], "ms");
            table.add($"map change at {size}: longest frame, median of later ones", Frames.median(stops[2..]), "ms", 33);
        }
    }

    static double enter(PracticeWorld world, Main client, int map)
    {
        PracticeWorld.playUntil(client, () => world.travel(map));
        var times = PracticeWorld.playUntil(client, () => TileMap.mapId == map && !Char.awaitingMap);
        times.AddRange(Frames.run(client, 30));
        return times.Max();
    }
}
