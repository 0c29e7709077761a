namespace Quorvane.Net;

/// <summary>Friends, enemies, rankings, and what this player is rewarded for.</summary>
static class PeopleMessages
{
    public static readonly MessageTable table = new()
    {
        [-99] = MessageTable.ignored, // what the player asked for is done, and no list changes
        [-99, 0] = enemies,
        [-96] = ranking,
        [-80] = MessageTable.ignored,
        [-80, 0] = friends,
        [-80, 2] = friendRemoved,
        [-80, 3] = friendComesOrGoes,
        [-79] = powerOfViewed,
        [-76, 0] = rewards,
        [-76, 1] = rewardClaimed,
    };

    static void enemies(Message m)
    {
        InfoMessage[] enemies = m.reader.readEach(m.reader.readUnsignedByte(), 23, static (r, _) =>
        {
            Char who = readPerson(r);
            who.bag = r.readShort();
            who.name = r.readUTF();
            return withSign(r, new InfoMessage(powerLine(r)) { sender = who, online = r.readBoolean() });
        });
        GameCanvas.panel.openEnemyList(enemies);
    }

    static void friends(Message m)
    {
        InfoMessage[] friends = m.reader.readEach(m.reader.readUnsignedByte(), 22, static (r, _) =>
        {
            Char who = readPerson(r);
            who.bag = LookMessages.bagFrom(r.readUnsignedByte());
            who.name = r.readUTF();
            bool online = r.readBoolean();
            return withSign(r, new InfoMessage(powerLine(r)) { sender = who, online = online });
        });
        GameCanvas.panel.openFriendList(friends);
    }

    static string powerLine(ByteReader r) => TextTable.power + ": " + r.readUTF();

    /// <summary>Somebody who is listed but not on the map.</summary>
    static Char readPerson(ByteReader r) =>
        new() { charId = r.readInt(), head = r.readShort(), avatar = r.readShort(), body = r.readShort(), leg = r.readShort() };

    /// <summary>The icon beside the name.</summary>
    static InfoMessage withSign(ByteReader r, InfoMessage person)
    {
        person.sender!.nameIcon = r.readShort();
        r.readShort();
        return person;
    }

    static void friendRemoved(Message m)
    {
        int id = m.reader.readInt();
        GameCanvas.panel.view<FriendList>().remove(id);
    }

    static void friendComesOrGoes(Message m)
    {
        if (GameCanvas.panel.view<FriendList>().find(m.reader.readInt()) is { } friend)
            friend.online = m.reader.readBoolean();
    }

    static void ranking(Message m)
    {
        ByteReader r = m.reader;
        bool tellsChoice = r.readByte() != 0;
        string title = r.readUTF();
        PlayerListEntry[] players = r.readEach(Math.Max(0, (int)r.readByte()), 22, static (row, _) => new PlayerListEntry
        {
            rank = row.readInt(), playerId = row.readInt(),
            head = row.readShort(), headIcon = row.readShort(), body = row.readShort(), leg = row.readShort(),
            name = row.readUTF(), score = row.readUTF(), detail = row.readUTF(),
        });
        GameCanvas.panel.openPlayerList(title, players, tellsChoice);
    }

    /// <summary>The answer for the player whose menu is open.</summary>
    static void powerOfViewed(Message m)
    {
        m.reader.readInt();
        var (power, text) = (m.reader.readLong(), m.reader.readUTF());
        if (GameCanvas.panel.viewedChar is { } who)
            (who.power, who.infoText) = (power, text);
    }

    static void rewards(Message m)
    {
        CharTextEntry[] entries = m.reader.readEach(Math.Max(0, (int)m.reader.readByte()), 8, static (r, i) => new CharTextEntry
        {
            title = $"{i + 1}. {r.readUTF()}", detail = r.readUTF(), reward = r.readShort(), isDone = r.readBoolean(), isClaimed = r.readBoolean(),
        });
        if (entries.Length == 0)
            return;
        Char.myCharacter().textEntries = entries;
        GameCanvas.panel.openTextEntryList();
    }

    static void rewardClaimed(Message m) => Char.myCharacter().textEntries[m.reader.readUnsignedByte()].isClaimed = true;
}
