namespace Quorvane.Practice;

/// <summary>One copy of a map, with all who are in it. Those in another zone are out of sight.</summary>
sealed class Zone
{
    public const int MostPlayers = 12;
    const int ItemsLieFor = 60_000;
    /// <summary>The client counts them in a signed byte.</summary>
    const int MostListed = sbyte.MaxValue;
    const int CallEvery = 20_000;
    /// <summary>The client puts people so much lower than it is told.</summary>
    const int Sink = 3;

    public readonly World world;
    public readonly MapKind map;
    public readonly int number;
    public readonly Terrain terrain;
    public readonly Monster[] monsters;
    public readonly List<Figure> figures = [];
    public readonly List<GroundItem> items = [];

    readonly Kitchen? kitchen;
    short lastItemId;
    long nextCall;

    public Zone(World world, MapKind map, int number, Terrain terrain)
    {
        (this.world, this.map, this.number, this.terrain) = (world, map, number, terrain);
        kitchen = map.id == Maps.Home ? new Kitchen(this) : null;
        monsters = [.. map.monsters.Select((spawn, i) => Creatures.monsters[spawn.kind] is { isGreat: true } great
            ? new GreatMonster(this, i, great, spawn.x, spawn.y) : new Monster(this, i, Creatures.monsters[spawn.kind], spawn.x, spawn.y))];
    }

    public long now => world.now;

    public IEnumerable<Player> players => figures.OfType<Player>();

    public bool isFull => players.Count() >= MostPlayers;

    // ---- telling

    public void tell(Packet packet) => tellOthers(null, packet);

    public void tell(Func<int, Packet> inLanguage)
    {
        foreach (Player player in players)
            if (player.isPresent)
                player.send(inLanguage(player.session.language));
    }

    public void tellOthers(Figure? one, Packet packet)
    {
        foreach (Player player in players)
            if (player != one)
                player.hear(packet);
    }

    // ---- coming and going

    public void add(Figure figure, int x, int y)
    {
        figure.zone = this;
        (figure.x, figure.y) = (x, y);
        figures.Add(figure);
    }

    public void remove(Figure figure)
    {
        if (figures.Remove(figure))
            tellOthers(figure, new Packet(-6).i(figure.id));
    }

    /// <summary>The client has loaded the map: from now on it sees the others, and they see it.</summary>
    public void introduce(Player player)
    {
        if (player.isPresent)
            return;
        player.arrive();
        tellOthers(player, player.appearance());
        foreach (Figure figure in figures)
            if (figure != player && figure is not Player { isPresent: false })
                player.send(figure.appearance());
    }

    // ---- things on the ground

    /// <summary>What a beaten monster leaves, for the one who beat it.</summary>
    public GroundItem[] drop(Monster monster, Figure winner)
    {
        var found = new List<(int item, int quantity)> { (Items.Gold, Random.Shared.Next(4, 10) * monster.kind.level) };
        if (monster.kind.trophy >= 0 && (monster.kind.isGreat || Random.Shared.Next(100) < 60))
            found.Add((monster.kind.trophy, 1));
        if (Random.Shared.Next(100) < 12)
            found.Add((Items.Bean, 1));
        if (Random.Shared.Next(100) < 8)
            found.Add((Items.LuckyTicket, 1));
        if (monster.kind.isGreat || Random.Shared.Next(100) < 6)
            found.Add((Items.FirstCard + Array.IndexOf(Creatures.monsters, monster.kind), 1));
        if (monster.kind.isGreat || Random.Shared.Next(100) < 4)
            found.Add((Items.Gem, monster.kind.isGreat ? 3 : 1));

        var dropped = new GroundItem[found.Count];
        for (int i = 0; i < dropped.Length; i++)
        {
            int x = monster.x + Random.Shared.Next(-18, 19) + i * 14;
            dropped[i] = lay(new Stack(found[i].item, found[i].quantity), x, monster.y, winner.id);
        }
        return dropped;
    }

    /// <summary>On the ground below; the clients aren't told yet.</summary>
    public GroundItem lay(Stack stack, int x, int y, int owner = -1)
    {
        x = Math.Clamp(x, Terrain.TileSize, terrain.width - Terrain.TileSize);
        var item = new GroundItem(++lastItemId, stack, x, terrain.groundBelow(x, y - 1), owner, now + ItemsLieFor);
        items.Add(item);
        return item;
    }

    /// <summary>Everybody sees it lie there.</summary>
    public void show(GroundItem item) => tell(appearanceOf(item));

    static Packet appearanceOf(GroundItem item) => new Packet(68).s(item.id, item.kind.id, item.x, item.y).i(item.owner);

    /// <summary>What the map's description has no room for.</summary>
    public void showRest(Player player)
    {
        foreach (GroundItem item in items.SkipLast(MostListed))
            player.hear(appearanceOf(item));
    }

    public void tick()
    {
        if (players.Any())
        {
            kitchen?.tick();
            foreach (Monster monster in monsters)
                monster.tick();
            foreach (Figure figure in figures.ToArray())
                figure.tick();
            if (now >= nextCall)
                callOut();
        }
        for (int i = items.Count - 1; i >= 0; i--)
            if (now >= items[i].until)
            {
                tell(new Packet(-21).s(items[i].id));
                items.RemoveAt(i);
            }
    }

    /// <summary>Now and then a villager has something to say to whoever passes.</summary>
    void callOut()
    {
        nextCall = now + Random.Shared.Next(CallEvery, CallEvery * 2);
        Spawn[] speakers = Array.FindAll(map.people, stand => Creatures.person(stand.kind).head >= 0);
        if (speakers.Length == 0)
            return;
        Talk.Villager villager = Villagers.all[speakers[Random.Shared.Next(speakers.Length)].kind];
        Text line = villager.greetings[Random.Shared.Next(villager.greetings.Length)];
        tell(language => new Packet(124).s(villager.person).u(line[language]));
    }

    // ---- the whole map for a newcomer

    public Packet describe(Player player)
    {
        int language = player.session.language;
        Packet p = new Packet(-24).b(map.id, 0, map.tileSet, map.background, 0).u(map.name[language]).b(number).s(player.x, player.y);
        p.b(map.exits.Length).each(map.exits, (p, exit) => p.s(exit.minX, exit.minY, exit.maxX, exit.maxY).z(exit.isDoor).z(false).u(Maps.find(exit.target).name[language]));
        p.b(monsters.Length).each(monsters, (p, monster) => monster.writeTo(p));
        p.b(0);
        p.b(map.people.Length).each(map.people, (p, stand) => p.b(1).s(stand.x, stand.kind == Creatures.BeanTree ? stand.y : stand.y - Sink).b(stand.kind).s(Creatures.person(stand.kind).portrait));
        GroundItem[] listed = [.. items.TakeLast(MostListed)];
        p.b(listed.Length).each(listed, (p, item) => p.s(item.id, item.kind.id, item.x, item.y).i(item.owner));
        p.raw(world.server.files.read($"maps/{map.id}.decorations"));
        p.s(map.weather.Length).each(map.weather, (p, kind) => p.u("beff").u(kind.ToString()));
        return p.b(map.variant, 0, 0);
    }
}
