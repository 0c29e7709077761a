namespace Quorvane.Net;

/// <summary>Clans: those one can join, the own one with its members and its board, and the emblems.</summary>
static class ClanMessages
{
    /// <summary>The server counts the seconds of a clan's board from here.</summary>
    const int BoardEpoch = 1_000_000_000;

    public static readonly MessageTable table = new()
    {
        [-53] = ownClan,
        [-52, 0] = m => tab.members.add(readMember(m.reader)),
        [-52, 1] = memberLeft,
        [-52, 2] = m => tab.members.update(readMember(m.reader)),
        [-51] = boardEntry,
        [-50] = members,
        [-47] = found,
        [-46] = emblems,
    };

    static ClanTab tab => GameCanvas.panel.view<ClanTab>();

    // ---- the own clan

    static void ownClan(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        int id = r.readInt();
        if (id == -1)
        {
            me.clan = null;
            tab.forget();
            return;
        }
        var clan = new ClanRecord
        {
            id = id, name = r.readUTF(), description = r.readUTF(), iconId = r.readUnsignedByte(), powerText = r.readUTF(), leaderName = r.readUTF(),
            memberCount = r.readUnsignedByte(), maxMembers = r.readUnsignedByte(),
        };
        sbyte role = r.readByte();
        (clan.clanPoints, clan.level) = (r.readInt(), r.readByte());
        RaceText[] members = r.readEach(clan.memberCount, 37, static (row, _) => readMember(row, knowsOwnCapsules: true));
        InboxEntry[] entries = r.readEach(r.readUnsignedByte(), 16, (row, _) => readEntry(row, role).entry);

        (me.clan, me.clanRole) = (clan, role);
        tab.setOwnClan(members, entries);
    }

    static RaceText readMember(ByteReader r) => readMember(r, knowsOwnCapsules: false);

    static RaceText readMember(ByteReader r, bool knowsOwnCapsules)
    {
        var member = new RaceText
        {
            id = r.readInt(), head = r.readShort(), headIcon = r.readShort(), body = r.readShort(), leg = r.readShort(),
            name = r.readUTF(), role = r.readByte(), powerText = r.readUTF(), beansGiven = r.readInt(), beansReceived = r.readInt(), clanCapsules = r.readInt(),
        };
        if (knowsOwnCapsules)
            member.ownCapsules = r.readInt();
        member.joinedText = FormatUtil.formatDateHour(r.readInt());
        return member;
    }

    static void memberLeft(Message m)
    {
        int index = m.reader.readByte();
        if (index >= 0 && index < tab.members.own.size())
            tab.members.removeAt(index);
    }

    // ---- its board

    static void boardEntry(Message m)
    {
        Char me = Char.myCharacter();
        var (entry, isNews, toTop) = readEntry(m.reader, me.clan != null ? me.clanRole : RaceText.Leader);
        tab.messages.add(entry, toTop: toTop);
        GameScreen.clanNotice = (GameScreen.clanNotice || isNews) && GameCanvas.currentScreen is GameScreen && !tab.isShown;
    }

    static (InboxEntry entry, bool isNews, bool toTop) readEntry(ByteReader r, int ownRole)
    {
        var entry = new InboxEntry
        {
            type = r.readByte(), id = r.readInt(), playerId = r.readInt(), playerName = r.readUTF(), role = r.readByte(), time = (long)r.readInt() + BoardEpoch,
        };
        bool isNews = false, toTop = false;
        switch (entry.type)
        {
            case InboxEntry.Chat:
                entry.lines = wrap(r.readUTF());
                entry.isHighlighted = r.readByte() != 0;
                isNews = true;
                break;
            case InboxEntry.BeanRequest:
                (entry.received, entry.wanted) = (r.readByte(), r.readByte());
                isNews = toTop = r.readByte() == 1;
                if (entry.playerId != Char.myCharacter().charId && entry.received < entry.wanted)
                    entry.actions = [TextTable.donate];
                break;
            case InboxEntry.JoinRequest when ownRole == RaceText.Leader:
                entry.actions = [TextTable.cancel, TextTable.accept];
                isNews = true;
                break;
        }
        return (entry, isNews, toTop);
    }

    /// <summary>The first line stands in the list, beside the time.</summary>
    static string[] wrap(string text) => TextFont.regularGrey.getWidth(text) > GamePanel.panelWidth - 60
        ? TextFont.regularGrey.splitFontArray(text, GamePanel.panelWidth - 10) : [text];

    // ---- other clans

    static void members(Message m)
    {
        RaceText[] members = m.reader.readEach(Math.Max(0, (int)m.reader.readByte()), 33, static (r, _) => readMember(r));
        tab.members.showViewed(members);
    }

    static void found(Message m)
    {
        ClanRecord[] clans = m.reader.readEach(m.reader.readByte(), 19, static (r, _) => new ClanRecord
        {
            id = r.readInt(), name = r.readUTF(), description = r.readUTF(), iconId = r.readUnsignedByte(), powerText = r.readUTF(), leaderName = r.readUTF(),
            memberCount = r.readUnsignedByte(), maxMembers = r.readUnsignedByte(), foundedAt = r.readInt(),
        });
        tab.search.fill(clans);
    }

    // ---- emblems

    static void emblems(Message m)
    {
        ByteReader r = m.reader;
        int kind = r.readByte();
        if (kind is 1 or 3)
            offerEmblems(r.readEach(r.readUnsignedByte(), 11, static (row, _) =>
                new ShortIdRegistry { id = row.readUnsignedByte(), name = row.readUTF(), goldPrice = row.readInt(), gemPrice = row.readInt() }));
        else if (kind == 4 && Char.myCharacter().clan is { } clan)
        {
            (clan.iconId, clan.description) = (r.readUnsignedByte(), r.readUTF());
            tab.refresh();
        }
    }

    static void offerEmblems(ShortIdRegistry[] offered)
    {
        ShortIdRegistry.emblems.removeAllElements();
        foreach (ShortIdRegistry emblem in offered)
            if (ShortIdRegistry.find(emblem.id) is { } twice)
                (twice.name, twice.goldPrice, twice.gemPrice) = (emblem.name, emblem.goldPrice, emblem.gemPrice);
            else
                ShortIdRegistry.add(emblem);
        if (Char.myCharacter().clan != null)
            GameCanvas.panel.openEmblemPicker();
    }
}
