namespace Quorvane.Practice;

/// <summary>The master and his pupils turn up somewhere, and everybody hears of it; when he is beaten or tired of waiting they move on.</summary>
sealed class Challenge(World world)
{
    const int FirstAfter = 40_000, NextAfter = 150_000, StaysFor = 300_000;

    static readonly Text appears = new("vừa xuất hiện tại", "appear at", "appear at");

    readonly List<Rival> rivals = [];
    int round, lastMap = -1;

    public void plan() => world.after(FirstAfter, beginSomewhere);

    /// <summary>Never twice on the same map.</summary>
    void beginSomewhere()
    {
        (int map, int x, int y)[] others = Array.FindAll(Rivals.haunts, haunt => haunt.map != lastMap);
        begin(others[Random.Shared.Next(others.Length)]);
    }

    public void begin((int map, int x, int y) haunt)
    {
        end();
        lastMap = haunt.map;
        Zone zone = world.zonesOf(haunt.map)[0];
        foreach (var (i, kind) in Rivals.all.Index())
        {
            var rival = new Rival(kind, this);
            rivals.Add(rival);
            rival.enter(zone, haunt.x + (i + 1) / 2 * (i % 2 == 0 ? -70 : 70), haunt.y);
        }
        // the client makes a list of notices that begin so
        foreach (Player player in world.players)
            player.send(new Packet(93).u($"BOSS {Rivals.all[0].name} {appears[player.session.language]} {zone.map.name[player.session.language]}"));

        int thisRound = ++round;
        world.after(StaysFor, () =>
        {
            if (round == thisRound)
                moveOn();
        });
    }

    /// <summary>The pupils go with their master.</summary>
    public void beaten(Rival rival)
    {
        rivals.Remove(rival);
        if (rival.kind.isMaster)
            moveOn();
    }

    void moveOn()
    {
        end();
        round++;
        world.after(NextAfter, beginSomewhere);
    }

    void end()
    {
        foreach (Rival rival in rivals)
            rival.zone.remove(rival);
        rivals.Clear();
    }
}
