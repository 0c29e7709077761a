namespace Quorvane.Practice;

/// <summary>Who belongs to which clan, and what it looks like.</summary>
static class ClanRequests
{
    const int ShortestName = 3, LongestName = 20, LongestSlogan = 80, MostFound = 20;
    // what becomes of a member
    const int Expelled = -1;
    // what a client is told of its members
    const int Came = 0, Left = 1, Changed = 2;

    public static readonly RequestTable table = new()
    {
        [-62] = emblemPictures,
        [-57, 0] = invite,
        [-57, 1] = acceptInvitation,
        [-57, 2] = (_, r) => r.position += 8,
        [-56] = changeRole,
        [-55] = leave,
        [-50] = showMembers,
        [-47] = search,
        [-46, 1] = (session, _) => offerEmblems(session, 1),
        [-46, 2] = found,
        [-46, 3] = (session, _) => offerEmblems(session, 3),
        [-46, 4] = change,
    };

    public static readonly Text isFull = new("Bang đã đủ người.", "The clan is full.", "Clan sudah penuh.");

    static readonly Text
        badName = new("Tên bang dài từ 3 đến 20 ký tự, chỉ gồm chữ và số.", "A clan's name has 3 to 20 letters or digits.", "Nama clan terdiri dari 3 sampai 20 huruf dan angka."),
        nameTaken = new("Đã có bang tên đó rồi.", "There is a clan of that name.", "Sudah ada clan dengan nama itu."),
        tooExpensive = new("Bạn chưa đủ tiền cho biểu tượng này.", "You can't afford this emblem yet.", "Uangmu belum cukup untuk lambang ini."),
        hasClan = new("Người ấy đã có bang rồi.", "They have a clan already.", "Dia sudah punya clan."),
        expelled = new("Bạn không còn ở trong bang nữa.", "You're no longer in the clan.", "Kamu tidak lagi di clan."),
        invites = new("mời bạn vào bang", "invites you to the clan", "mengundangmu ke clan");

    // ---- telling

    public static IEnumerable<Player> present(PracticeServer server, Clan clan) => server.world.players.Where(player => clan.find(player.id) != null);

    static void tellAll(PracticeServer server, Clan clan, Packet packet)
    {
        foreach (Player player in present(server, clan))
            player.send(packet);
    }

    static int seconds(DateTime time) => (int)new DateTimeOffset(time).ToUnixTimeSeconds();

    static Packet writeMember(Packet p, PracticeServer server, ClanMember member, bool withOwnCapsules)
    {
        Person person = Person.find(server, member.id) ?? new Person(member.id, "?", 0, 57, 58, 0, null);
        p.i(member.id).s(person.head, -1, person.legs, person.body).u(person.name).b(member.role).u(Person.points(person.power)).i(member.beansGiven, member.beansReceived, member.capsules);
        if (withOwnCapsules)
            p.i(member.beansGiven);
        return p.i(seconds(member.joined));
    }

    static string strength(PracticeServer server, Clan clan) => Person.points(clan.members.Sum(member => Person.find(server, member.id)?.power ?? 0));

    static string leaderOf(PracticeServer server, Clan clan) => Person.find(server, clan.leader.id)?.name ?? "?";

    /// <summary>Everything of the own clan, or that there is none.</summary>
    public static void tellOwn(Player player)
    {
        PracticeServer server = player.session.server;
        int language = player.session.language;
        if (server.clans.of(player.id) is not { } clan)
        {
            player.send(new Packet(-53).i(-1));
            return;
        }
        player.send(new Packet(-53).i(clan.id).u(clan.name).u(clan.slogan[language]).b(clan.emblem).u(strength(server, clan)).u(leaderOf(server, clan))
            .b(clan.members.Count, Clan.MostMembers, clan.find(player.id)!.role).i(clan.capsules).b(clan.level)
            .each(clan.members, (p, member) => writeMember(p, server, member, withOwnCapsules: true))
            .b(clan.board.Count).each(clan.board, (p, entry) => BoardRequests.write(p, clan, entry, language, isNew: false)));
    }

    /// <summary>Nothing else takes an entry off the clients' boards, or changes the points and the leader's name above them.</summary>
    public static void tellEverything(PracticeServer server, Clan clan)
    {
        foreach (Player player in present(server, clan))
            tellOwn(player);
    }

    public static void tellChanged(PracticeServer server, Clan clan, ClanMember member) =>
        tellAll(server, clan, writeMember(new Packet(-52).b(Changed), server, member, withOwnCapsules: false));

    /// <summary>Everybody near sees whose colours somebody wears.</summary>
    static void showColours(PracticeServer server, int person)
    {
        if (Person.find(server, person)?.figure is not { } figure)
            return;
        figure.zone.tellOthers(figure, new Packet(-61).i(person, server.clans.of(person)?.id ?? -1));
        if (figure is Player player)
            player.changeLook();
        else
            figure.zone.tellOthers(figure, figure.newLook());
    }

    // ---- coming and going

    public static void join(PracticeServer server, Clan clan, int person)
    {
        var member = new ClanMember { id = person };
        tellAll(server, clan, writeMember(new Packet(-52).b(Came), server, member, withOwnCapsules: false));
        clan.members.Add(member);
        clan.board.RemoveAll(entry => entry.kind == BoardEntry.Application && entry.sender == person);
        tellEverything(server, clan);
        showColours(server, person);
        if (server.world.players.FirstOrDefault(player => player.id == person) is { } newcomer)
            Errands.did(newcomer, Errands.Clan);
        BoardRequests.welcome(server, clan, person);
        server.save();
    }

    public static void remove(PracticeServer server, Clan clan, int person)
    {
        int place = clan.members.FindIndex(member => member.id == person);
        ClanMember member = clan.members[place];
        clan.members.RemoveAt(place);
        if (clan.members.Count == 0)
            server.clans.all.Remove(clan);
        tellAll(server, clan, new Packet(-52).b(Left, place));
        if (member.role == ClanMember.Leader && clan.members.MinBy(other => (Person.find(server, other.id) is not { isPlayed: true }, other.role)) is { } next)
            next.role = ClanMember.Leader;
        clan.board.RemoveAll(entry => entry.kind == BoardEntry.Beans && entry.sender == person);
        tellEverything(server, clan);
        if (server.world.findPlayer(person) is { } player)
            tellOwn(player);
        showColours(server, person);
        server.save();
    }

    static void leave(Session session, ByteReader r)
    {
        if (session.player is { } player && session.server.clans.of(player.id) is { } clan)
            remove(session.server, clan, player.id);
    }

    static void changeRole(Session session, ByteReader r)
    {
        int person = r.readInt(), role = r.readByte();
        PracticeServer server = session.server;
        if (session.player is not { } player || server.clans.of(player.id) is not { } clan
            || clan.find(player.id) is not { } own || clan.find(person) is not { } member || own.role >= member.role)
            return;
        if (role == Expelled)
        {
            remove(server, clan, person);
            server.world.findPlayer(person)?.session.notify(expelled);
        }
        else if (role is ClanMember.Leader or ClanMember.Member && own.role != ClanMember.Leader || role is < ClanMember.Leader or > ClanMember.Member)
            return;
        else
        {
            member.role = role;
            if (role == ClanMember.Leader)
            {
                own.role = ClanMember.Deputy;
                tellEverything(server, clan);
            }
            else
                tellChanged(server, clan, member);
            server.save();
        }
    }

    static void invite(Session session, ByteReader r)
    {
        int person = r.readInt();
        PracticeServer server = session.server;
        if (session.player is not { } player || server.clans.of(player.id) is not { } clan || clan.find(player.id)!.role > ClanMember.Deputy)
            return;
        if (clan.isFull || server.clans.of(person) != null)
            session.notify(clan.isFull ? isFull : hasClan);
        else if (server.world.findPlayer(person) is { } guest)
        {
            guest.clansThatInvite.Add(clan.id);
            guest.send(new Packet(-57).u($"{player.name} {invites[guest.session.language]} {clan.name}.").i(clan.id, player.id));
            session.notify(TradeRequests.asked);
        }
        else if (Person.find(server, person) is { isPlayed: false })
            server.world.after(1500, () => joinIfFree(server, clan, person));
    }

    static void acceptInvitation(Session session, ByteReader r)
    {
        int clanId = r.readInt();
        r.readInt();
        if (session.player is { } player && player.clansThatInvite.Remove(clanId) && session.server.clans.find(clanId) is { } clan)
            joinIfFree(session.server, clan, player.id);
    }

    /// <summary>Much may have happened since somebody was asked.</summary>
    public static void joinIfFree(PracticeServer server, Clan clan, int person)
    {
        if (!clan.isFull && server.clans.of(person) == null && server.clans.all.Contains(clan))
            join(server, clan, person);
    }

    // ---- looking around

    static void search(Session session, ByteReader r)
    {
        string name = r.readUTF().Trim();
        PracticeServer server = session.server;
        Clan[] found = [.. server.clans.all.Where(clan => clan.name.Contains(name, StringComparison.CurrentCultureIgnoreCase)).Take(MostFound)];
        session.send(new Packet(-47).b(found.Length).each(found, (p, clan) => p.i(clan.id).u(clan.name).u(clan.slogan[session.language]).b(clan.emblem)
            .u(strength(server, clan)).u(leaderOf(server, clan)).b(clan.members.Count, Clan.MostMembers).i(seconds(clan.founded))));
    }

    static void showMembers(Session session, ByteReader r)
    {
        List<ClanMember> members = session.server.clans.find(r.readInt())?.members ?? [];
        session.send(new Packet(-50).b(members.Count).each(members, (p, member) => writeMember(p, session.server, member, withOwnCapsules: false)));
    }

    // ---- name, emblem, slogan

    static void offerEmblems(Session session, int kind)
    {
        int id = Emblems.First;
        session.send(new Packet(-46).b(kind, Emblems.all.Length).each(Emblems.all, (p, emblem) => p.b(id++).u(emblem.name[session.language]).i(emblem.gold, emblem.gems)));
    }

    static void emblemPictures(Session session, ByteReader r)
    {
        int id = r.readUnsignedByte();
        int[] frames = Emblems.isOne(id) ? Emblems.shield(id) : [];
        session.send(new Packet(-62).b(id, frames.Length).s(frames));
    }

    static bool pay(Player player, int emblem)
    {
        var (_, gold, gems) = Emblems.all[emblem - Emblems.First];
        if (!player.character.pay(gold > 0 ? Money.Gold : Money.Gems, gold > 0 ? gold : gems))
        {
            player.session.refuse(tooExpensive);
            return false;
        }
        ItemLists.sendMoney(player);
        return true;
    }

    static void found(Session session, ByteReader r)
    {
        int emblem = r.readUnsignedByte();
        string name = Names.tidy(r.readUTF());
        PracticeServer server = session.server;
        if (session.player is not { } player || server.clans.of(player.id) != null || !Emblems.isOne(emblem))
            return;
        if (name.Length is < ShortestName or > LongestName || !Names.isReadable(name))
            session.refuse(badName);
        else if (server.clans.all.Any(clan => string.Equals(clan.name, name, StringComparison.CurrentCultureIgnoreCase)))
            session.refuse(nameTaken);
        else if (pay(player, emblem))
        {
            server.clans.all.Add(new Clan { id = server.clans.nextId(), name = name, emblem = emblem, members = [new() { id = player.id, role = ClanMember.Leader }] });
            tellOwn(player);
            showColours(server, player.id);
            Errands.did(player, Errands.Clan);
            server.save();
            BoardRequests.sendApplicant(server, server.clans.of(player.id)!);
        }
    }

    /// <summary>An emblem, a slogan, or both; an empty text keeps the slogan.</summary>
    static void change(Session session, ByteReader r)
    {
        int emblem = r.readUnsignedByte();
        string slogan = r.readUTF().Trim();
        PracticeServer server = session.server;
        if (session.player is not { } player || server.clans.of(player.id) is not { } clan || clan.leader.id != player.id || !Emblems.isOne(emblem)
            || emblem != clan.emblem && !pay(player, emblem))
            return;
        bool isNewEmblem = emblem != clan.emblem;
        clan.emblem = emblem;
        if (slogan != "")
            clan.slogan = slogan.Length > LongestSlogan ? slogan[..LongestSlogan] : slogan;
        foreach (Player member in present(server, clan))
            member.send(new Packet(-46).b(4, emblem).u(clan.slogan[member.session.language]));
        if (isNewEmblem)
            clan.members.ForEach(member => showColours(server, member.id));
        server.save();
    }
}
