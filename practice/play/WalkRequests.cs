namespace Quorvane.Practice;

/// <summary>Steps, exits, maps and their zones.</summary>
static class WalkRequests
{
    /// <summary>The client reports its place only now and then: it may be this far from the exit that it enters.</summary>
    const int ExitSlack = 48;

    public static readonly RequestTable table = new()
    {
        [-28, 10] = tiles,
        [-39] = mapLoaded,
        [-33] = useExit,
        [-23] = useExit,
        [-7] = move,
        [21] = changeZone,
        [29] = listZones,
    };

    static readonly Text
        zoneFull = new("Khu này đông quá rồi. Thử khu khác nhé!", "That zone is full. Try another one!", "Zona itu penuh. Coba yang lain, ya!"),
        arrives = new("đã đến Làng Đón Gió", "has come to Windgate", "tiba di Gerbang Angin");

    /// <summary>The character as it was left, on its map.</summary>
    public static void enterWorld(Session session, Character character)
    {
        var player = session.player = new Player(session, character);
        player.send(ItemLists.describe(player));
        player.showPack();
        player.send(player.points());
        player.send(new Packet(-41).b(Ranks.all.Length).each(Ranks.all, (p, rank) => p.u(rank.title[session.language])));
        player.send(SkillRequests.bar(player));
        player.send(Errands.describe(player, isAnnounced: character.errand == Errands.last));
        DiscipleRequests.introduce(player);
        player.send(SpecialSkillRequests.own(player));
        player.send(News.all(session.language));
        player.send(LoginRequests.offerDeletion);

        World world = session.server.world;
        Zone zone = world.findZone(character.map);
        bool isNew = character is { x: 0, y: 0 };
        player.goTo(zone, isNew ? Maps.Start.x : character.x, isNew ? Maps.Start.y : character.y);
        session.server.log.line($"{character.name} enters {zone.map.name[Text.English]}");
        ClanRequests.tellOwn(player);
        BoardRequests.live(player);
        PeopleRequests.tellFriends(session.server, player.id, isHere: true);
        foreach (Player other in world.players)
            if (other != player)
                other.send(new Packet(93).u($"{character.name} {arrives[other.session.language]}"));
    }

    static void tiles(Session session, ByteReader r)
    {
        int map = r.readUnsignedByte();
        if (Maps.all.Any(kind => kind.id == map))
            session.send(new Packet(-28).b(10).raw(session.server.world.zonesOf(map)[0].terrain.grid));
    }

    static void mapLoaded(Session session, ByteReader r)
    {
        if (session.player is not { } player)
            return;
        player.zone.introduce(player);
        if (player.character.flag != 0)
            player.send(FlagRequests.show(player));
        Errands.remind(player);
    }

    static void move(Session session, ByteReader r)
    {
        bool inAir = r.readBoolean();
        int x = r.readShort();
        int? y = r.available() > 0 ? r.readShort() : null;
        // a step on the last map may arrive after the player has left it
        if (session.player is not { isDead: false, isPresent: true } player)
            return;
        if (inAir)
            player.payForFlight();
        if (x < 0 || x > player.zone.terrain.width || y > player.zone.terrain.height)
        {
            player.send(new Packet(46).s(player.x, player.y));
            return;
        }
        player.moveTo(x, y ?? player.y);
    }

    /// <summary>The client is locked until it gets the next map or is put back.</summary>
    static void useExit(Session session, ByteReader r)
    {
        if (session.player is not { } player)
            return;
        if (!player.isDead && Array.Find(player.zone.map.exits, exit => exit.isNear(player.x, player.y, ExitSlack)) is { } exit)
        {
            player.goTo(session.server.world.findZone(exit.target, player.zone.number), exit.x + Random.Shared.Next(-15, 16), exit.y);
            return;
        }
        int inside = player.x + (player.x < player.zone.terrain.width / 2 ? 60 : -60);
        player.send(new Packet(46).s(inside, player.zone.terrain.outOfGround(inside, player.y)));
    }

    static void listZones(Session session, ByteReader r)
    {
        if (session.player is not { } player)
            return;
        Zone[] zones = session.server.world.zonesOf(player.zone.map.id);
        session.send(new Packet(29).b(zones.Length).each(zones, (p, zone) =>
        {
            int count = zone.players.Count();
            p.b(zone.number, count * 3 / (Zone.MostPlayers + 1), count, Zone.MostPlayers, 0);
        }));
    }

    static void changeZone(Session session, ByteReader r)
    {
        int number = r.readByte();
        if (session.player is not { } player)
            return;
        Zone[] zones = session.server.world.zonesOf(player.zone.map.id);
        if ((uint)number < (uint)zones.Length && !zones[number].isFull && !player.isDead)
            player.goTo(zones[number], player.x, player.y);
        else
            session.refuse(zoneFull);
    }
}
