namespace Quorvane.Practice;

/// <summary>Challenges between two players, or to an inhabitant.</summary>
static class BoutRequests
{
    const int ThinksFor = 900;
    /// <summary>As the client calls it; the other kind is practice within a clan.</summary>
    const int Challenge = 3, Practice = 4;

    public static readonly RequestTable table = new()
    {
        [-59, 0] = ask,
        [-59, 1] = accept,
        [-59, 2] = giveUp,
    };

    static readonly Text
        busy = new("Người đó đang bận đấu.", "They're fighting already.", "Dia sedang bertarung."),
        oneAtATime = new("Đấu xong trận này đã!", "One bout at a time!", "Satu duel dulu!"),
        asked = new("Đã thách đấu, đợi trả lời nhé.", "You've challenged them. Wait for an answer.", "Sudah ditantang, tunggu jawabannya."),
        tooLate = new("Lời thách đã hết hạn.", "That challenge has expired.", "Tantangannya sudah kedaluwarsa."),
        agreed = new("Được thôi, vào đi!", "All right, show me!", "Baik, ayo!"),
        challenges = new(" thách bạn so tài.", " challenges you to a friendly bout.", " menantangmu adu jurus.");

    static Figure? findNear(Player player, int id) => TradeRequests.findNear(player, id) is { isDead: false } other ? other : null;

    static bool areOfOneClan(Player player, int id) => player.session.server.clans is var clans && clans.of(player.id) is { } clan && clans.of(id) == clan;

    static void ask(Session session, ByteReader r)
    {
        int kind = r.readByte(), id = r.readInt();
        if (session.player is not { } player)
            return;
        session.send(player.points()); // the client waits for an answer
        if (player.isDead || kind != Challenge && !(kind == Practice && areOfOneClan(player, id)))
            return;
        switch (findNear(player, id))
        {
            case not null when player.bout != null:
                session.notify(oneAtATime);
                break;
            case { bout: not null }:
                session.notify(busy);
                break;
            case Inhabitant neighbour:
                neighbour.say(agreed);
                player.zone.world.after(ThinksFor, () => begin(player, neighbour, kind));
                break;
            case Player other:
                player.challenged = (id, kind, player.zone.now);
                other.send(new Packet(-59).b(kind).i(player.id, 0).u(player.name + challenges[other.session.language]));
                session.notify(asked);
                break;
            default:
                session.notify(TradeRequests.tooFar);
                break;
        }
    }

    static void accept(Session session, ByteReader r)
    {
        int kind = r.readByte(), id = r.readInt();
        if (session.player is not { } player)
            return;
        if (player.isDead)
        {
            session.notify(TradeRequests.fallen);
            return;
        }
        if (findNear(player, id) is not Player other || (other.challenged.id, other.challenged.kind) != (player.id, kind)
            || player.zone.now - other.challenged.time > TradeRequests.InvitationLasts)
        {
            session.notify(tooLate);
            return;
        }
        other.challenged = default;
        begin(other, player, kind);
    }

    /// <summary>Much may have happened since one was asked.</summary>
    static void begin(Player player, Figure other, int kind, bool isUnderWay = false)
    {
        if (player is { isDead: false, bout: null } && other is { isDead: false, bout: null } && findNear(player, other.id) == other)
            _ = new Bout(player, other, kind, isUnderWay);
    }

    /// <summary>Enemy flags need no words: a blow begins it, if both are free.</summary>
    public static void meet(Player player, Figure other)
    {
        if (other is Player { isPresent: true, deal: null } && player.deal == null && Flags.areEnemies(player.flag, other.flag))
            begin(player, other, Challenge, isUnderWay: true);
    }

    static void giveUp(Session session, ByteReader r)
    {
        r.position += r.available();
        session.player?.bout?.end(session.player);
    }
}
