/*
 * Sets up a server in this process and brings a client into its world. The constructor prepares
 * the hero, enter starts a client that connects to him by the port, and playUntil runs frames
 * until something has happened. travel moves the hero from the server's side, so the client must
 * be played on before it shows the new map. Dispose ends both and removes their shared folder.
 */
using System.Net.Sockets;
using Quorvane.Practice;

namespace Quorvane.Bench;

/// <summary>A practice server with a strong hero, and the folder for its records and the client's.</summary>
sealed class PracticeWorld : IDisposable
{
    public const string Hero = "Bench";

    public readonly string folder = Directory.CreateTempSubdirectory("quorvane-bench").FullName;
    public readonly PracticeServer server;
    public readonly int port;

    public PracticeWorld()
    {
        server = open(folder, out port);
        var (x, y) = Practice.Maps.Start;
        server.accounts.addGuest().character = new() { id = 1, name = Hero, x = x, y = y, map = Practice.Maps.Village, power = 2_000_000_000 };
        server.readyName = Hero;
    }

    /// <summary>
    /// Tries random ports from 20,000 to 31,999 until one can be opened; failures other than a
    /// socket's are passed on.
    /// </summary>
    static PracticeServer open(string folder, out int port)
    {
        while (true)
        {
            port = Random.Shared.Next(20_000, 32_000);
            try
            {
                return new PracticeServer(folder, TextWriter.Null, new Door(port, Practice.Text.English, Hero));
            }
            catch (SocketException)
            {
                // taken
            }
        }
    }

    /// <summary>
    /// Static, so that a process without a server of its own can reach one by its port.
    /// </summary>
    public static string[] options(int port) => ["--server", $"{Hero}:127.0.0.1:{port}:{Practice.Text.English}"];

    /// <summary>The client at its first screen, played on until it stands in the world.</summary>
    public static Main enter(string folder, int port, string size)
    {
        var client = Frames.start(folder, size, options(port));
        playUntil(client, () => GameCanvas.currentScreen is GameScreen && !Char.awaitingMap);
        return client;
    }

    /// <summary>
    /// Returns the time of each frame played, none if the condition already holds. It gives up
    /// after 20 seconds of real time.
    /// </summary>
    public static List<double> playUntil(Main client, Func<bool> condition)
    {
        var times = new List<double>();
        for (long end = Environment.TickCount64 + 20_000; !condition();)
        {
            if (Environment.TickCount64 > end)
                throw new TimeoutException("The client doesn't get on in the practice world.");
            // The empty action makes run keep the game's pace; without one it wouldn't wait
            // between frames.
            times.AddRange(Frames.run(client, 1, static () => { }));
        }
        return times;
    }

    /// <summary>False while the hero isn't in the world, or is there already.</summary>
    public bool travel(int map)
    {
        lock (server.sync)
        {
            if (server.world.players.SingleOrDefault() is not { isPresent: true } hero || hero.zone.map.id == map)
                return false;
            // The hero arrives where the first exit that leads to the map would put him, whichever
            // map that exit is on. At least one must lead there, or First throws.
            Exit way = Practice.Maps.all.SelectMany(kind => kind.exits).First(exit => exit.target == map);
            hero.goTo(server.world.findZone(map), way.x, way.y);
            return true;
        }
    }

    /// <summary>
    /// The folder goes last, after the session and the server that use it.
    /// </summary>
    public void Dispose()
    {
        MainSession.gI().close();
        server.Dispose();
        Directory.Delete(folder, true);
    }
}
