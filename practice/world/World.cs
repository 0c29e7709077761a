namespace Quorvane.Practice;

/// <summary>All maps, and the beat that keeps them alive. Whoever touches it holds the server's lock.</summary>
sealed class World
{
    const int Zones = 3, SaveEvery = 10_000;

    /// <summary>A trial in fast motion brings its own time, and wants more beats of it.</summary>
    public volatile Func<long> clock = () => Environment.TickCount64;
    public volatile int millisPerBeat = 100;

    public readonly PracticeServer server;
    readonly Dictionary<int, Zone[]> maps;
    readonly PriorityQueue<Action, long> planned = new();
    public readonly Challenge challenge;
    public readonly Market market;
    volatile bool isStopped;
    long nextSave = Environment.TickCount64 + SaveEvery;

    public long now { get; private set; } = Environment.TickCount64;

    public World(PracticeServer server)
    {
        this.server = server;
        maps = Maps.all.ToDictionary(map => map.id, map =>
        {
            var terrain = new Terrain(server.files, map.id, map.tileSet);
            return Enumerable.Range(0, Zones).Select(number => new Zone(this, map, number, terrain)).ToArray();
        });
        foreach (InhabitantKind kind in Inhabitants.all)
            new Inhabitant(kind).enter(maps[kind.map][0]);
        market = new Market(this);
        challenge = new Challenge(this);
        challenge.plan();
        new Thread(live) { Name = "practice world", IsBackground = true }.Start();
    }

    void live()
    {
        while (!isStopped)
        {
            Thread.Sleep(millisPerBeat);
            server.guard("the world", tick);
        }
    }

    public Zone[] zonesOf(int map) => maps[map];

    public IEnumerable<Player> players => maps.Values.SelectMany(zones => zones).SelectMany(zone => zone.players);

    public Player? findPlayer(int id) => players.FirstOrDefault(player => player.id == id);

    public Inhabitant? findInhabitant(int id) =>
        maps.Values.SelectMany(zones => zones[0].figures).OfType<Inhabitant>().FirstOrDefault(inhabitant => inhabitant.id == id);

    /// <summary>Does it on the first beat after so many milliseconds.</summary>
    public void after(int millis, Action action) => planned.Enqueue(action, now + millis);

    void tick()
    {
        now = clock();
        while (planned.TryPeek(out Action? action, out long due) && due <= now)
        {
            planned.Dequeue();
            action();
        }
        foreach (Zone[] zones in maps.Values)
            foreach (Zone zone in zones)
                zone.tick();
        if (now >= nextSave)
            save();
    }

    /// <summary>However a game ends, it costs no more than the last seconds.</summary>
    void save()
    {
        nextSave = now + SaveEvery;
        foreach (Player player in players)
            player.keep();
        server.saveSoon();
    }

    /// <summary>The preferred zone, or the first with room.</summary>
    public Zone findZone(int map, int preferred = 0)
    {
        Zone[] zones = maps[map];
        return preferred < zones.Length && !zones[preferred].isFull ? zones[preferred] : zones.FirstOrDefault(zone => !zone.isFull) ?? zones[0];
    }

    public void stop() => isStopped = true;
}
