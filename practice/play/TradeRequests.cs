namespace Quorvane.Practice;

/// <summary>Trades between two players, or with an inhabitant who has something to spare.</summary>
static class TradeRequests
{
    // what the clients are told
    const int Invites = 0;
    public const int Opens = 1, Leaves = 3, Locks = 5, Shows = 6, IsDone = 7;

    const int Earshot = 300, Money = -1;
    /// <summary>In milliseconds, also for a bout.</summary>
    public const int InvitationLasts = 30_000;

    public static readonly RequestTable table = new()
    {
        [-86, 0] = invite,
        [-86, 1] = accept,
        [-86, 2] = layDown,
        [-86, 3] = (session, _) => session.player?.deal?.leave(session.player),
        [-86, 4] = takeBack,
        [-86, 5] = lockOffer,
        [-86, 7] = agree,
    };

    public static readonly Text
        fallen = new("Ai ngã thì đứng dậy đã nhé.", "Whoever has fallen must get up first.", "Yang jatuh harus bangun dulu."),
        tooFar = new("Người đó ở xa quá.", "They're too far away.", "Orangnya terlalu jauh."),
        asked = new("Đã hỏi, đợi trả lời nhé.", "You've asked. Wait for an answer.", "Sudah ditanya, tunggu jawabannya.");

    static readonly Text
        busy = new("Người đó đang giao dịch với người khác.", "They're trading with somebody else.", "Dia sedang bertukar dengan orang lain."),
        tooLate = new("Lời mời đã hết hạn.", "That invitation has expired.", "Undangannya sudah kedaluwarsa.");

    /// <summary>Somebody else who is near enough to be asked for something. Whose client still loads the map can see nobody, and couldn't begin anything.</summary>
    public static Figure? findNear(Player player, int id) => !player.isPresent ? null
        : player.zone.figures.Find(other => other.id == id && other != player && other is not Player { isPresent: false } && other.isNear(player.x, player.y, Earshot));

    static void invite(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player is not { isDead: false } player || LockRequests.keeps(player))
            return;
        switch (findNear(player, id))
        {
            case Inhabitant neighbour:
                Bargain.begin(player, neighbour);
                break;
            case Player { isDead: true }:
                session.notify(fallen);
                break;
            case Player { deal: not null }:
                session.notify(busy);
                break;
            case Player other:
                player.invited = (id, player.zone.now);
                other.send(new Packet(-86).b(Invites).i(player.id));
                session.notify(asked);
                break;
            default:
                session.notify(tooFar);
                break;
        }
    }

    static void accept(Session session, ByteReader r)
    {
        int id = r.readInt();
        if (session.player is not { } player || LockRequests.keeps(player))
            return;
        if (player.isDead)
            session.notify(fallen);
        else if (findNear(player, id) is not Player { isDead: false } other || other.invited.id != player.id || player.zone.now - other.invited.time > InvitationLasts)
            session.notify(tooLate);
        else if (other.deal != null)
        {
            if (other.deal != player.deal) // both have asked, and both say yes
                session.notify(busy);
        }
        else
        {
            other.invited = default;
            _ = new Deal(other, player);
        }
    }

    /// <summary>A thing of the bag, or gold.</summary>
    static void layDown(Session session, ByteReader r)
    {
        int slot = r.readByte(), number = r.readInt();
        if (session.player is not { deal: { } deal, character: { } c } player)
            return;
        if (slot == Money && number >= 0 && number <= c.gold)
            deal.giveMoney(player, number);
        else if ((uint)slot < (uint)c.bag.Length && c.bag[slot] is { } stack && Math.Max(1, number) is var quantity && quantity <= stack.quantity)
            deal.layDown(player, slot, stack with { quantity = quantity });
        else
            deal.leave(player, tellSelf: true); // the client shows something else than what is there
        Bargain.answer(player, deal);
    }

    static void takeBack(Session session, ByteReader r)
    {
        int slot = r.readByte();
        if (session.player is { deal: { } deal } player)
        {
            deal.takeBack(player, slot);
            Bargain.answer(player, deal);
        }
    }

    static void lockOffer(Session session, ByteReader r)
    {
        if (session.player is { deal: { } deal } player)
        {
            deal.lockOffer(player);
            Bargain.answer(player, deal);
        }
    }

    static void agree(Session session, ByteReader r)
    {
        if (session.player is { deal: { } deal } player)
            deal.agree(player);
    }
}
