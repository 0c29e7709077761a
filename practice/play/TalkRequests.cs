namespace Quorvane.Practice;

/// <summary>Talk with villagers, and chat.</summary>
static class TalkRequests
{
    const int TalkReach = 120, Earshot = 220, LongestLine = 200;
    /// <summary>In gems, as the client says it.</summary>
    const int WorldChatPrice = 5;

    public static readonly RequestTable table = new()
    {
        [-72] = whisper,
        [-71] = tellWorld,
        [32] = choose,
        [33] = greet,
        [44] = chat,
    };

    static readonly Text
        tooFar = new("Lại gần đây nói cho rõ nào!", "Come closer, I can't hear you!", "Mendekatlah, aku tidak dengar!"),
        tooPoor = new("Nói cho cả thế giới nghe tốn 5 ngọc.", "It takes 5 gems to tell the whole world.", "Perlu 5 gem untuk bicara ke seluruh dunia.");

    /// <summary>Null, with an answer to the client that waits, when nobody of that kind is near. The wheel keeper hears everybody: the client's panel calls her.</summary>
    static Talk.Villager? partner(Player player, int person)
    {
        if (player.mustGetUp())
            return null;
        if (Villagers.all.TryGetValue(person, out Talk.Villager? villager)
            && (person == Creatures.WheelKeeper || isBeside(player, person)))
            return villager;
        player.session.refuse(tooFar);
        return null;
    }

    public static bool isBeside(Player player, int person) =>
        player.zone.map.people.Any(stand => stand.kind == person && player.isNear(stand.x, stand.y, TalkReach));

    static void greet(Session session, ByteReader r)
    {
        int person = r.readShort();
        if (person == Creatures.BeanTree)
        {
            BeanRequests.openMenu(session);
            return;
        }
        if (session.player is not { } player || partner(player, person) is not { } villager || Errands.meet(player, person))
            return;
        Talk.offer(player, person, villager.greetings[Random.Shared.Next(villager.greetings.Length)],
            player.zone.map.id == Maps.Hall ? [.. villager.choices, Villagers.homeFromTheHall] : villager.choices);
    }

    static void choose(Session session, ByteReader r)
    {
        int person = r.readShort(), line = r.readByte();
        if (session.player is { } player && partner(player, person) != null && (uint)line < (uint)player.choices.Length)
            player.choices[line].answer(player);
    }

    static void chat(Session session, ByteReader r)
    {
        string line = cut(r.readUTF());
        if (session.player is not { } player || line == "")
            return;
        player.say(line);
        player.zone.figures.OfType<Inhabitant>().FirstOrDefault(other => other.isNear(player.x, player.y, Earshot))?.answer();
    }

    static void tellWorld(Session session, ByteReader r)
    {
        string line = cut(r.readUTF());
        if (session.player is not { } player || line == "")
            return;
        if (!player.character.payAnyGems(WorldChatPrice))
        {
            session.notify(tooPoor);
            return;
        }
        player.correct();
        foreach (Player other in session.server.world.players)
            other.send(Person.find(session.server, player.id)!.says(session.server, line, toAll: true));
    }

    static void whisper(Session session, ByteReader r)
    {
        int id = r.readInt();
        string line = cut(r.readUTF());
        if (session.player is not { } player || line == "")
            return;
        if (session.server.world.findPlayer(id) is { } reader)
            reader.send(Person.find(session.server, player.id)!.says(session.server, line));
        else if (Person.find(session.server, id) is { isPlayed: false } other)
            session.server.world.after(Random.Shared.Next(1500, 4000), () =>
                player.send(other.says(session.server, Inhabitants.answers[Random.Shared.Next(Inhabitants.answers.Length)][session.language])));
    }

    /// <summary>What somebody says is one line, and not too long.</summary>
    public static string cut(string text)
    {
        string line = string.Concat(text.Select(c => char.IsControl(c) ? ' ' : c)).Trim();
        return line.Length > LongestLine ? line[..LongestLine] : line;
    }
}
