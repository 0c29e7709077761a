/*
 * Runs a client in a second process while this one keeps the practice server. measure starts the
 * player with folder and port, then sends the hero from map to map until that process ends. play
 * steers the hero with made-up key events and at last prints its memory, the one number that
 * measure reads.
 */
using System.Diagnostics;
using System.Globalization;
using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Bench;

/// <summary>Memory after ten minutes of play in fast motion: a hero who runs, fights and travels, in a process of its own.</summary>
static class LongPlayFigures
{
    /// <summary>
    /// Steps are ten minutes at the game's pace, but each only waits MillisPerStep after its frame;
    /// MillisPerMap is real time.
    /// </summary>
    const int Steps = 10 * 60 * Main.StepsPerSecond, MillisPerStep = 3, MillisPerMap = 2000;

    public static void measure(Table table)
    {
        using var world = new PracticeWorld();
        var info = new ProcessStartInfo(Environment.ProcessPath!, ["play", world.folder, world.port.ToString(CultureInfo.InvariantCulture)]) { RedirectStandardOutput = true };
        using var player = Process.Start(info)!;
        int journeys = 0;
        // WaitForExit is both the pause between journeys and the test for the end. Only a journey
        // that took place counts, so a refused one is tried again with the same map.
        while (!player.WaitForExit(MillisPerMap))
            if (world.travel(Practice.Maps.all[journeys % Practice.Maps.all.Length].id))
                journeys++;
        table.add($"ten minutes of play, {journeys} journeys: memory", double.Parse(player.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture), "MB", 140);
    }

    /// <summary>The other process.</summary>
    public static void play(string folder, int port)
    {
        var client = PracticeWorld.enter(folder, port, "1024x600");
        for (int step = 0; step < Steps; step++)
        {
            bool isRight = step / 150 % 2 == 0;
            // A round of 50 steps: run for 30, pick a target at 32, strike at 35 and 40 if there
            // is one. The direction turns every 150 steps, so at step 150 right is let go and left
            // pressed.
            switch (step % 50)
            {
                case 0:
                    push(InputKind.keyUp, isRight ? Keys.left : Keys.right);
                    push(InputKind.keyDown, isRight ? Keys.right : Keys.left);
                    break;
                case 30: push(InputKind.keyUp, isRight ? Keys.right : Keys.left); break;
                case 32: tap(Keys.tab); break;
                case 35 or 40 when Char.myCharacter().mobFocus != null: tap(Keys.enter); break;
            }
            Frames.run(client, 1);
            Thread.Sleep(MillisPerStep);
        }
        // Read before the session closes, while the game is still loaded.
        using var self = Process.GetCurrentProcess();
        Console.WriteLine((self.WorkingSet64 / 1e6).ToString(CultureInfo.InvariantCulture));
        MainSession.gI().close();
    }

    static void tap(int key)
    {
        push(InputKind.keyDown, key);
        push(InputKind.keyUp, key);
    }

    static void push(InputKind kind, int key) => Main.window.push(new InputEvent(kind) { key = key });
}
