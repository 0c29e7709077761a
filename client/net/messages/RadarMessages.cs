namespace Quorvane.Net;

/// <summary>The collection of cards, and what changes on one of them.</summary>
static class RadarMessages
{
    /// <summary>Bytes of a monster's card without texts or options: nothing is shorter.</summary>
    const int ShortestCard = 17, OptionSize = 4;

    public static readonly MessageTable table = new()
    {
        [127, 0] = collection,
        [127, 1] = used,
        [127, 2] = level,
        [127, 3] = amount,
        [127, 4] = wornBy,
    };

    static void collection(Message m)
    {
        RadarCard[] read = m.reader.readEach(m.reader.readShort(), ShortestCard, readCard);
        var cards = new ObjectList<RadarCard>();
        foreach (RadarCard card in read)
            cards.addElement(card);
        RadarScreen.gI().setCardList(cards, owned(cards));
        RadarScreen.gI().switchToMe();
    }

    static RadarCard readCard(ByteReader r, int place)
    {
        short id = r.readShort(), icon = r.readShort();
        sbyte grade = r.readByte(), amount = r.readByte(), maxAmount = r.readByte(), isCharacter = r.readByte();
        Char? character = isCharacter == 0 ? null : RadarCard.makePreviewCharacter(r.readShort(), r.readShort(), r.readShort(), r.readShort());
        int monster = isCharacter == 0 ? r.readShort() : -1;
        string name = r.readUTF(), title = r.readUTF();
        sbyte level = r.readByte(), used = r.readByte();
        ItemOption[] options = r.readEach(r.readByte(), OptionSize,
            (entry, _) => new ItemOption(entry.readUnsignedByte(), entry.readUnsignedShort()) { activeLevel = entry.readByte() });

        var card = new RadarCard();
        card.setCardData(id, place + 1, icon, grade, isCharacter, monster, name, title, character, options.Length == 0 ? null : options);
        card.setLevel(level);
        card.setUsed(used);
        card.setAmount(amount, maxAmount);
        return card;
    }

    static int owned(ObjectList<RadarCard> cards)
    {
        int count = 0;
        for (int i = 0; i < cards.size(); i++)
            if (cards.elementAt(i)!.level > 0)
                count++;
        return count;
    }

    static void used(Message m)
    {
        RadarCard? card = RadarCard.findById(RadarScreen.allCards, m.reader.readShort());
        sbyte used = m.reader.readByte();
        card?.setUsed(used);
        RadarScreen.rebuildUsedList();
    }

    static void level(Message m)
    {
        short id = m.reader.readShort();
        sbyte level = m.reader.readByte();
        for (int i = 0; i < RadarScreen.allCards.size(); i++)
            if (RadarScreen.allCards.elementAt(i) is { } card && card.id == id)
                card.setLevel(level);
        RadarScreen.setCounts(owned(RadarScreen.allCards));
    }

    static void amount(Message m)
    {
        RadarCard? card = RadarCard.findById(RadarScreen.allCards, m.reader.readShort());
        sbyte amount = m.reader.readByte(), maxAmount = m.reader.readByte();
        card?.setAmount(amount, maxAmount);
    }

    /// <summary>Everybody sees the power of a card in use.</summary>
    static void wornBy(Message m)
    {
        Char? wearer = GameScreen.findCharOrMe(m.reader.readInt());
        (short aura, sbyte set) = (m.reader.readShort(), m.reader.readByte());
        if (wearer != null)
            (wearer.auraId, wearer.setEffectId) = (aura, set);
    }
}
