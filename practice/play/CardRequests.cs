namespace Quorvane.Practice;

/// <summary>The album of cards: found cards go into it, and those in use lend their powers.</summary>
static class CardRequests
{
    // what is asked, and what is told
    const int Album = 0, Use = 1, Level = 2, Pieces = 3, Aura = 4;

    public static readonly RequestTable table = new()
    {
        [127, Album] = (session, _) => showAlbum(session),
        [127, Use] = use,
    };

    static readonly Text
        complete = new("Thẻ này đã đủ bộ rồi.", "That card is complete already.", "Kartu ini sudah lengkap."),
        notOwned = new("Bạn chưa có thẻ này.", "You don't own that card yet.", "Kamu belum punya kartu ini.");

    static OwnedCard owned(Player player, CardKind card) => player.character.cards.GetValueOrDefault(card.item) ?? new();

    public static void showAlbum(Session session)
    {
        if (session.player is not { } player)
            return;
        int language = session.language;
        player.send(new Packet(127).b(Album).s(Cards.all.Length).each(Cards.all, (p, card) =>
        {
            OwnedCard own = owned(player, card);
            p.s(card.item, card.icon).b(card.grade, own.collected, Cards.piecesFor(own.level), card.friend == null ? 0 : 1);
            if (card.friend is { } friend)
                p.s(friend.head, friend.body, friend.legs, -1);
            else
                p.s(card.monster);
            p.u(card.name[language]).u(card.title[language]).b(own.level).z(own.isUsed)
                .b(card.powers.Length).each(card.powers, (p, power) => p.b(power.option).s(power.value).b(power.level));
        }));
    }

    /// <summary>Puts a card to use, or away again.</summary>
    static void use(Session session, ByteReader r)
    {
        int number = r.readShort();
        if (session.player is not { } player || Cards.find(number) is not { } card)
            return;
        OwnedCard own = owned(player, card);
        if (own.level == 0)
        {
            session.refuse(notOwned); // the album hides a notice
            return;
        }
        player.character.cards[number] = own = own with { isUsed = !own.isUsed };
        player.send(new Packet(127).b(Use).s(number).z(own.isUsed));
        showPower(player);
    }

    static void showPower(Player player)
    {
        player.changeLook();
        player.send(new Packet(127).b(Aura).i(player.id).s(player.aura).b(-1));
    }

    /// <summary>A card from the bag is one piece of it.</summary>
    public static void collect(Player player, int list, int slot)
    {
        if (Cards.find(ItemLists.find(player.character, list)![slot]!.item) is not { } card)
            return;
        OwnedCard own = owned(player, card);
        if (own.level == Cards.HighestLevel && own.collected == Cards.piecesFor(own.level))
        {
            player.session.notify(complete);
            return;
        }
        ItemRequests.useUp(player, list, slot);
        own = own with { collected = own.collected + 1 };
        bool rises = own.level < Cards.HighestLevel && own.collected == Cards.piecesFor(own.level);
        if (rises)
            own = own with { level = own.level + 1, collected = 0 };
        player.character.cards[card.item] = own;

        player.send(new Packet(127).b(Pieces).s(card.item).b(own.collected, Cards.piecesFor(own.level)));
        string progress = rises ? $"Lv.{own.level}" : $"{own.collected}/{Cards.piecesFor(own.level)}";
        player.session.notify(new($"{card.name.vietnamese}: {progress}", $"{card.name.english}: {progress}", $"{card.name.indonesian}: {progress}"));
        if (!rises)
            return;
        player.send(new Packet(127).b(Level).s(card.item).b(own.level));
        showPower(player);
    }
}
