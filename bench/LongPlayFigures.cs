using System.Diagnostics;
using System.Globalization;
using Quorvane.Engine;

namespace Quorvane.Bench;

/// <summary>Memory after ten minutes of play in fast motion: a hero who runs from map to map and fights, in a process of its own.</summary>
static class LongPlayFigures
{
    const int Steps = 10 * 60 * Main.StepsPerSecond;
    /// <summary>To the far end of two maps, in steps.</summary>
    const int Way = 900;

    public static void measure(Table table)
    {
        using var world = new PracticeWorld();
        var info = new ProcessStartInfo(Environment.ProcessPath!, ["play", world.folder, world.port.ToString(CultureInfo.InvariantCulture)]) { RedirectStandardOutput = true };
        using var player = Process.Start(info)!;
        string[] figures = player.StandardOutput.ReadToEnd().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        table.add($"ten minutes of play over {figures[0]} maps: memory", double.Parse(figures[1], CultureInfo.InvariantCulture), "MB", 130);
    }

    /// <summary>The other process.</summary>
    public static void play(string folder, int port)
    {
        var client = PracticeWorld.enter(folder, port, "1024x600");
        int maps = 1, lastMap = TileMap.mapId;
        for (int step = 0; step < Steps; step++)
        {
            // there, back through the middle to the other end, and back again
            bool isRight = step / Way % 4 is 0 or 3;
            switch (step % 60)
            {
                case 0:
                    push(InputKind.keyUp, isRight ? Keys.left : Keys.right);
                    push(InputKind.keyDown, isRight ? Keys.right : Keys.left);
                    break;
                case 40: push(InputKind.keyUp, isRight ? Keys.right : Keys.left); break;
                case 42: tap(Keys.tab); break;
                case 45 or 50: tap(Keys.enter); break;
            }
            Frames.run(client, 1);
            if (TileMap.mapId != lastMap)
                (lastMap, maps) = (TileMap.mapId, maps + 1);
        }
        using var self = Process.GetCurrentProcess();
        Console.WriteLine(FormattableString.Invariant($"{maps} {self.WorkingSet64 / 1e6:0.0}"));
        MainSession.gI().close();
    }

    static void tap(int key)
    {
        push(InputKind.keyDown, key);
        push(InputKind.keyUp, key);
    }

    static void push(InputKind kind, int key) => Main.window.push(new InputEvent(kind) { key = key });
}
