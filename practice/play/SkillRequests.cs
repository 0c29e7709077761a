namespace Quorvane.Practice;

/// <summary>Blows, death and revival.</summary>
static class SkillRequests
{
    const int BarLength = 10;

    public static readonly RequestTable table = new()
    {
        [-113] = storeBar,
        [-30, 16] = raise,
        [-16] = reviveHere,
        [-15] = goHome,
        [34] = select,
        [54] = strike,
        [-60] = strikePeople,
    };

    static readonly Text noGem = new("Bạn hết ngọc rồi.", "You have no gems left.", "Gem-mu habis.");

    /// <summary>Names the client's button.</summary>
    public static readonly Text afterFall = new(
        "Ngã rồi! Bấm \"Kiệt sức\" bên dưới: về nhà, hay đứng dậy ngay với 1 ngọc.",
        "Down you go! \"Exhausted\" below takes you home, or back to life for a gem.",
        "Kamu jatuh! Klik \"Darah habis\" di bawah: pulang, atau bangkit lagi dengan 1 gem.");

    public static Packet bar(Player player)
    {
        var packet = new Packet(-113);
        for (int place = 0; place < BarLength; place++)
            packet.b(player.character.skillBar?[place] ?? (place <= Skills.Whirl && Skills.levelOf(player.character, place) > 0 ? Skills.template(player.race, place) : -1));
        return packet;
    }

    static void storeBar(Session session, ByteReader r)
    {
        var bar = new sbyte[BarLength];
        for (int place = 0; place < BarLength; place++)
            bar[place] = r.readByte();
        if (session.player is { } player)
            player.character.skillBar = bar;
    }

    static void raise(Session session, ByteReader r)
    {
        int value = r.readByte(), times = r.readShort();
        session.player?.raise(value, times);
    }

    static void select(Session session, ByteReader r)
    {
        int template = r.readShort();
        if (session.player is not { } player)
            return;
        foreach (var (kind, _) in Skills.of(player.character))
            if (Skills.template(player.race, kind) == template)
                player.skill = kind;
    }

    /// <summary>The struck monsters, then the side to which the character turns.</summary>
    static void strike(Session session, ByteReader r)
    {
        var targets = new List<Monster>();
        while (r.available() > 1)
        {
            int index = r.readByte();
            if (session.player is { } player && (uint)index < (uint)player.zone.monsters.Length)
                targets.Add(player.zone.monsters[index]);
        }
        r.readByte();
        session.player?.strike(targets);
    }

    /// <summary>The struck people, then the side to which the character turns. Only rivals can be hurt, and whoever is in a bout.</summary>
    static void strikePeople(Session session, ByteReader r)
    {
        var targets = new List<Figure>();
        while (r.available() > 1)
        {
            int id = r.readInt();
            if (session.player is not { } player || player.zone.figures.Find(figure => figure.id == id) is not { } target)
                continue;
            BoutRequests.meet(player, target);
            if (target.canBeStruckBy(player))
                targets.Add(target);
        }
        r.readByte();
        if (targets.Count > 0)
            session.player!.strike(targets);
        else if (session.player is { isDead: false } striker)
            striker.correct();
    }

    static void reviveHere(Session session, ByteReader r)
    {
        if (session.player is not { isDead: true } player)
            return;
        if (!player.character.payAnyGems(1))
        {
            session.notify(noGem);
            player.stayDown();
            return;
        }
        player.revive();
        player.zone.tellOthers(player, new Packet(84).i(player.id).s(player.x, player.y));
    }

    static void goHome(Session session, ByteReader r)
    {
        if (session.player is not { isDead: true } player)
            return;
        player.revive();
        player.goTo(session.server.world.findZone(Maps.Village), Maps.Start.x, Maps.Start.y);
    }
}
