namespace Quorvane.Practice;

/// <summary>Friends, enemies, the strongest, and what everybody may ask of somebody else.</summary>
static class PeopleRequests
{
    const int MostFriends = 50, MostRanked = 20, Beside = 40;

    public static readonly RequestTable table = new()
    {
        [-118] = challenge,
        [-99, 0] = (session, _) => sendEnemies(session),
        [-99, 1] = revenge,
        [-99, 2] = forgive,
        [-96] = (_, r) => { r.readUTF(); r.readByte(); }, // our rankings don't ask for a choice
        [-80, 0] = (session, _) => sendFriends(session),
        [-80, 1] = befriend,
        [-80, 2] = forget,
        [-79] = tellPower,
        [18] = visit,
    };

    static readonly Text
        ranking = new("Ai mạnh nhất vùng?", "Who is the strongest?", "Siapa yang terkuat?"),
        nowFriends = new("đã nhận lời kết bạn", "is your friend now", "sekarang temanmu"),
        notHere = new("Người ấy đang đi đâu đó, không ai biết.", "They're away, and nobody knows where.", "Dia sedang pergi, entah ke mana."),
        later = new("Để lát nữa đi, mình vừa ăn no!", "Later! I've only just had lunch.", "Nanti saja, aku baru makan!"),
        found = new("Tìm mình hả? Mình đây!", "Looking for me? Here I am!", "Mencariku? Aku di sini!");

    static int badge(PracticeServer server, int id) => server.clans.of(id) is { } clan ? Emblems.badge(clan.emblem) : -1;

    static Person[] known(Session session, List<int> ids) => [.. ids.Select(id => Person.find(session.server, id)).OfType<Person>()];

    // ---- friends

    static void sendFriends(Session session)
    {
        if (session.player is not { character: { } c })
            return;
        const int noPack = 255;
        Person[] friends = known(session, c.friends);
        session.send(new Packet(-80).b(0, friends.Length).each(friends, (p, who) => who.writeLook(p.i(who.id)).b(noPack).u(who.name).z(who.isHere)
            .u(Person.points(who.power)).s(badge(session.server, who.id), -1)));
    }

    static void befriend(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player is not { character: { } c } || id == c.id || c.friends.Count >= MostFriends || Person.find(session.server, id) is not { } friend)
            return;
        if (!c.friends.Contains(id))
            c.friends.Add(id);
        session.notify($"{friend.name} {nowFriends[session.language]}");
    }

    static void forget(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player?.character.friends.Remove(id) == true)
            session.send(new Packet(-80).b(2).i(id));
    }

    /// <summary>Somebody has come or gone: those who call them a friend see it.</summary>
    public static void tellFriends(PracticeServer server, int id, bool isHere)
    {
        foreach (Player player in server.world.players)
            if (player.character.friends.Contains(id))
                player.send(new Packet(-80).b(3).i(id).z(isHere));
    }

    static void visit(Session session, ByteReader r) => goTo(session, r.readInt());

    /// <summary>Null when the other one is on no map.</summary>
    static Figure? goTo(Session session, int id)
    {
        if (session.player is not { isDead: false } player)
            return null;
        if (Person.find(session.server, id)?.figure is { } figure && figure != player && !figure.zone.isFull)
        {
            player.goTo(figure.zone, figure.x + (figure.x > Beside * 2 ? -Beside : Beside), figure.y);
            return figure;
        }
        session.refuse(notHere);
        return null;
    }

    // ---- enemies

    static void sendEnemies(Session session)
    {
        if (session.player is not { character: { } c })
            return;
        Person[] enemies = known(session, c.enemies);
        session.send(new Packet(-99).b(0, enemies.Length).each(enemies, (p, who) => who.writeLook(p.i(who.id)).s(-1).u(who.name)
            .u(Person.points(who.power)).z(who.isHere).s(badge(session.server, who.id), -1)));
    }

    static void revenge(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player?.character.enemies.Contains(id) == true && goTo(session, id) is Inhabitant enemy)
            session.server.world.after(2000, () => enemy.say(found));
    }

    static void forgive(Session session, ByteReader r)
    {
        session.player?.character.enemies.Remove(r.readInt());
        sendEnemies(session);
    }

    // ---- the strongest

    public static void sendRanking(Player player)
    {
        PracticeServer server = player.session.server;
        IEnumerable<int> all = [.. server.accounts.characters.Select(c => c.id),
            .. Enumerable.Range(Inhabitants.FirstId, Inhabitants.all.Length), .. Enumerable.Range(Clans.FirstWanderer, Clans.wanderers.Length)];
        Person[] best = [.. known(player.session, [.. all]).OrderByDescending(who => who.power).Take(MostRanked)];
        int rank = 0, language = player.session.language;
        player.send(new Packet(-96).b(0).u(ranking[language]).b(best.Length).each(best, (p, who) => who.writeLook(p.i(++rank, who.id)).u(who.name)
            .u(Person.points(who.power)).u(Ranks.all[Ranks.of(who.power)].title[language])));
    }

    /// <summary>A closed ranking is told with the number -1.</summary>
    static void challenge(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player is { } player && id != player.id && Person.find(session.server, id) is { isPlayed: false } other)
            session.server.world.after(1000, () => player.send(other.says(session.server, later[session.language])));
    }

    static void tellPower(Session session, ByteReader r)
    {
        int id = r.readInt();
        long power = Person.find(session.server, id)?.power ?? 0;
        session.send(new Packet(-79).i(id).l(power).u(Ranks.all[Ranks.of(power)].title[session.language]));
    }
}
