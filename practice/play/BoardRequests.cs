namespace Quorvane.Practice;

/// <summary>The boards of the clans, and the life that inhabitants bring to them.</summary>
static class BoardRequests
{
    const int Accept = 0;
    const int BeansWanted = 5, BoardEpoch = 1_000_000_000;
    const int AnswersAfter = 2500, HelpsAfter = 2500, DecidesAfter = 2500, ApplicantAfter = 8000;
    const int WishesEvery = 90_000, FirstWish = 20_000;

    public static readonly RequestTable table = new()
    {
        [-54] = giveBean,
        [-51, 0] = write,
        [-51, 1] = askForBeans,
        [-51, 2] = apply,
        [-49] = decide,
    };

    static readonly Text
        applied = new("Đã gửi lời xin vào bang.", "The clan knows that you want to join.", "Permintaan bergabung sudah dikirim."),
        alreadyAsked = new("Lời xin đậu của bạn vẫn còn trên bảng.", "Your request for beans is still on the board.", "Permintaan kacangmu masih di papan."),
        noBean = new("Bạn không còn hạt đậu nào.", "You have no beans left.", "Kamu tak punya kacang lagi."),
        keptBean = new("Túi người ấy đầy rồi. Bạn giữ lại hạt đậu nhé.", "They have no room for a bean. You keep it.", "Tasnya penuh. Simpan dulu kacangmu."),
        gaveBean = new("cho bạn một hạt đậu", "gives you a bean", "memberimu sebutir kacang");

    static T any<T>(IReadOnlyList<T> choices) => choices[Random.Shared.Next(choices.Count)];

    // ---- telling

    public static void write(Packet p, Clan clan, BoardEntry entry, int language, bool isNew)
    {
        const int stranger = 3;
        p.b(entry.kind).i(entry.id, entry.sender).u(entry.senderName).b(clan.find(entry.sender)?.role ?? stranger)
            .i((int)(new DateTimeOffset(entry.time).ToUnixTimeSeconds() - BoardEpoch));
        if (entry.kind == BoardEntry.Line)
            p.u(entry.text[language]).b(0);
        if (entry.kind == BoardEntry.Beans)
            p.b(entry.received, entry.wanted).z(isNew);
    }

    static void tell(PracticeServer server, Clan clan, BoardEntry entry, bool isNew = true)
    {
        foreach (Player player in ClanRequests.present(server, clan))
        {
            var packet = new Packet(-51);
            write(packet, clan, entry, player.session.language, isNew);
            player.send(packet);
        }
    }

    static BoardEntry post(PracticeServer server, Clan clan, int kind, int sender, Text text, int wanted = 0)
    {
        BoardEntry entry = clan.write(new BoardEntry(kind, sender, Person.find(server, sender)?.name ?? "?", text) { wanted = wanted });
        tell(server, clan, entry);
        return entry;
    }

    // ---- requests

    static bool find(Session session, out Player player, out Clan clan)
    {
        player = session.player!;
        clan = player != null ? session.server.clans.of(player.id)! : null!;
        return clan != null;
    }

    static void write(Session session, ByteReader r)
    {
        string line = TalkRequests.cut(r.readUTF());
        if (!find(session, out Player player, out Clan clan) || line == "")
            return;
        post(session.server, clan, BoardEntry.Line, player.id, line);
        answer(session.server, clan, Clans.answers);
    }

    static void askForBeans(Session session, ByteReader r)
    {
        if (!find(session, out Player player, out Clan clan))
            return;
        if (clan.board.Exists(entry => entry.kind == BoardEntry.Beans && entry.sender == player.id && entry.isOpen))
            session.notify(alreadyAsked);
        else
            help(session.server, clan, post(session.server, clan, BoardEntry.Beans, player.id, "", BeansWanted));
    }

    static void giveBean(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (!find(session, out Player player, out Clan clan) || clan.board.Find(entry => entry.id == id) is not { kind: BoardEntry.Beans, isOpen: true } wish || wish.sender == player.id)
            return;
        int slot = player.character.slotOf(Items.Bean);
        if (slot < 0)
        {
            session.notify(noBean);
            return;
        }
        if (!give(session.server, clan, wish, player.id))
        {
            session.notify(keptBean);
            return;
        }
        player.character.remove(slot);
        player.character.beansGiven++;
        ItemLists.sendBag(player);
        ClanRequests.tellOwn(player); // its capsules
        if (!wish.isOpen && Person.find(session.server, wish.sender) is { isPlayed: false })
            session.server.world.after(AnswersAfter, () => post(session.server, clan, BoardEntry.Line, wish.sender, any(Clans.thanks)));
        session.server.save();
    }

    /// <summary>Whoever gives one earns a capsule for the clan. False when the one who asked has no room for it.</summary>
    static bool give(PracticeServer server, Clan clan, BoardEntry wish, int giver)
    {
        if (clan.find(giver) is not { } from || clan.find(wish.sender) is not { } to
            || server.accounts.characters.FirstOrDefault(c => c.id == wish.sender)?.take(Items.find(Items.Bean)) == false)
            return false;
        wish.received++;
        (from.beansGiven, from.capsules, to.beansReceived) = (from.beansGiven + 1, from.capsules + 1, to.beansReceived + 1);
        if (server.world.findPlayer(wish.sender) is { } player)
        {
            ItemLists.sendBag(player);
            player.session.notify($"{Person.find(server, giver)?.name} {gaveBean[player.session.language]}");
        }
        ClanRequests.tellChanged(server, clan, from);
        ClanRequests.tellChanged(server, clan, to);
        tell(server, clan, wish, isNew: false);
        return true;
    }

    static void apply(Session session, ByteReader r)
    {
        int id = r.readInt();
        PracticeServer server = session.server;
        if (session.player is not { } player || server.clans.of(player.id) != null || server.clans.find(id) is not { } clan)
            return;
        if (clan.isFull)
        {
            session.notify(ClanRequests.isFull);
            return;
        }
        if (!clan.board.Exists(entry => entry.kind == BoardEntry.Application && entry.sender == player.id))
            post(server, clan, BoardEntry.Application, player.id, "");
        session.notify(applied);
        if (Person.find(server, clan.leader.id) is { isPlayed: false })
            server.world.after(DecidesAfter, () => ClanRequests.joinIfFree(server, clan, player.id));
    }

    static void decide(Session session, ByteReader r)
    {
        int id = r.readInt(), choice = r.readByte();
        if (!find(session, out Player player, out Clan clan) || clan.leader.id != player.id
            || clan.board.Find(entry => entry.id == id) is not { kind: BoardEntry.Application } application)
            return;
        if (choice == Accept)
            ClanRequests.joinIfFree(session.server, clan, application.sender);
        if (clan.board.Remove(application))
            ClanRequests.tellEverything(session.server, clan);
    }

    // ---- the life of the others

    static int[] helpers(PracticeServer server, Clan clan) => [.. clan.members.Select(member => member.id).Where(id => Person.find(server, id) is { isPlayed: false })];

    /// <summary>Somebody of the clan has something to say to that.</summary>
    static void answer(PracticeServer server, Clan clan, Text[] lines)
    {
        if (helpers(server, clan) is { Length: > 0 } others)
            server.world.after(AnswersAfter, () => post(server, clan, BoardEntry.Line, any(others), any(lines)));
    }

    public static void welcome(PracticeServer server, Clan clan, int newcomer)
    {
        if (Person.find(server, newcomer) is { isPlayed: true })
            answer(server, clan, Clans.welcomes);
        else
            server.world.after(AnswersAfter, () => post(server, clan, BoardEntry.Line, newcomer, any(Clans.greetings)));
    }

    /// <summary>One after another gives a bean, until there are enough.</summary>
    static void help(PracticeServer server, Clan clan, BoardEntry wish, int turn = 0) => server.world.after(HelpsAfter, () =>
    {
        int[] others = helpers(server, clan);
        if (others.Length == 0 || !wish.isOpen || !clan.board.Contains(wish))
            return;
        give(server, clan, wish, others[turn % others.Length]);
        help(server, clan, wish, turn + 1);
    });

    /// <summary>A new clan doesn't stay alone for long.</summary>
    public static void sendApplicant(PracticeServer server, Clan clan) => server.world.after(ApplicantAfter, () =>
    {
        int[] free = [.. Enumerable.Range(Clans.FirstWanderer, Clans.wanderers.Length).Where(id => server.clans.of(id) == null)];
        if (free.Length > 0 && server.clans.all.Contains(clan))
            post(server, clan, BoardEntry.Application, any(free), "");
    });

    /// <summary>While a member plays, now and then another one of its clan asks for beans.</summary>
    public static void live(Player player, int pause = FirstWish) => player.zone.world.after(pause, () =>
    {
        PracticeServer server = player.session.server;
        if (player.session.player != player)
            return;
        if (server.clans.of(player.id) is { } clan && helpers(server, clan) is { Length: > 0 } others
            && !clan.board.Exists(entry => entry.kind == BoardEntry.Beans && entry.sender != player.id && entry.isOpen))
            post(server, clan, BoardEntry.Beans, any(others), "", wanted: 2);
        live(player, WishesEvery);
    });
}
