using System.Net.Sockets;
using Quorvane.Practice;

namespace Quorvane.Bench;

/// <summary>What a frame costs in a crowd: the practice server's village, with a whole battle in one view.</summary>
static class BusyMapFigures
{
    const int Seconds = 60;

    public static void measure(Table table)
    {
        string folder = Directory.CreateTempSubdirectory("quorvane-bench").FullName;
        using (var server = open(folder, out int port))
        {
            server.readyName = "Bench";
            var client = Frames.start(folder, "1024x600", "--server", $"Bench:127.0.0.1:{port}:{Practice.Text.English}");
            enter(client);
            Crowd.arrive();
            var (times, bytes) = Frames.measure(client, Seconds * Main.StepsPerSecond, Crowd.keepBusy);
            table.add("busy map: tick and paint, median", Frames.median(times), "ms", 12);
            table.add($"busy map: tick and paint, slowest of {times.Count}", times.Max(), "ms", 33);
            table.add("busy map: allocated for a frame", bytes / 1000, "kB", 16);
            MainSession.gI().close();
        }
        Directory.Delete(folder, true);
    }

    static PracticeServer open(string folder, out int port)
    {
        while (true)
        {
            port = Random.Shared.Next(20_000, 32_000);
            try
            {
                return new PracticeServer(folder, TextWriter.Null, new Door(port, Practice.Text.English, "Bench"));
            }
            catch (SocketException)
            {
                // taken
            }
        }
    }

    static void enter(Main client)
    {
        for (long end = Environment.TickCount64 + 20_000; GameCanvas.currentScreen is not GameScreen || Char.awaitingMap; Thread.Sleep(2))
        {
            if (Environment.TickCount64 > end)
                throw new TimeoutException("The client didn't get into the practice world.");
            Frames.run(client, 1);
        }
    }
}
