using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>A game on the practice server in fast motion: client and server share a clock that each step moves on.</summary>
sealed class FastMotion : IDisposable
{
    const int MillisPerStep = 33;
    /// <summary>Answers take as long as ever: in a faster game they would come too late.</summary>
    const int MostSpeed = 25;
    /// <summary>Real milliseconds that a step may be late and the next ones make up for; a busy machine loses more, and they stay lost.</summary>
    const int CatchUp = 5;
    /// <summary>Milliseconds of the game that the server's world may be behind.</summary>
    const int LongestBeat = 500;

    readonly ClientHost host;
    public readonly PracticePlayer player;
    long time;
    /// <summary>Real time at which the next step may end.</summary>
    double due = Environment.TickCount64;

    /// <summary>A blow moves on when it is painted; a walk doesn't need it.</summary>
    public bool isPainted = true;

    public long now => time;

    /// <summary>The errands are done; the map is entered at the place given.</summary>
    public FastMotion(ClientHost host, int map, int x, int y, Action<Character>? prepare = null)
    {
        this.host = host;
        player = new PracticePlayer(host);
        lock (player.server.sync)
        {
            var character = Character.create(1, "Nang Som", 0, Ranks.heads[0][0]);
            (character.map, character.x, character.y, character.errand) = (map, x, y, Errands.Millstone);
            prepare?.Invoke(character);
            player.server.accounts.addGuest().character = character;
            player.server.readyName = character.name;
        }
        player.untilInWorld("Nang Som");
        // the client remembers when it last did things, by its own clock
        time = host.run(SystemUtil.currentTimeMillis);
        player.server.world.clock = () => Volatile.Read(ref time);
        player.server.world.millisPerBeat = 2;
        host.run(() => SystemUtil.clock = () => time);
    }

    public void Dispose() => player.Dispose();

    public void play(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            host.step();
            if (isPainted)
                host.paint();
            Volatile.Write(ref time, time + MillisPerStep);
            due = Math.Max(due, Environment.TickCount64 - CatchUp) + (double)MillisPerStep / MostSpeed;
            while (Environment.TickCount64 < due || player.server.world.now < time - LongestBeat)
                Thread.Sleep(1);
        }
    }

    /// <summary>False when it hasn't come true after so many seconds of the game.</summary>
    public bool playUntil(Func<bool> condition, int seconds)
    {
        for (long end = time + seconds * 1000; !host.run(condition);)
        {
            if (time > end)
                return false;
            play(1);
        }
        return true;
    }
}
