namespace Quorvane.Practice;

/// <summary>Requests that need no answer here, and a few that belong nowhere else.</summary>
static class OtherRequests
{
    public static readonly RequestTable table = new()
    {
        [-121] = swallow(""), // pings: the client would send the next one at once
        [-120] = swallow(""),
        [-114] = swallow(""), // the last bean is eaten
        [-111] = imageSources,
        [-78] = swallow("i"), // how fast the client moves
        [-63] = pack,
        [-45] = (_, r) => r.position += r.available(), // recovery, charges and great skills: no people here knows any
        [-41] = swallow("b"), // titles come with the character
        [-30, 63] = noCommands,
        [126] = swallow("u"), // the device
    };

    /// <summary>What the server would offer to do with another player.</summary>
    static void noCommands(Session session, ByteReader r)
    {
        r.readInt();
        session.send(new Packet(-30).b(63, 0));
    }

    /// <summary>Reads the payload: b byte, s short, i int, u text.</summary>
    static Action<Session, ByteReader> swallow(string layout) => (session, r) =>
    {
        foreach (char field in layout)
            switch (field)
            {
                case 'b': r.readByte(); break;
                case 's': r.readShort(); break;
                case 'i': r.readInt(); break;
                case 'u': r.readUTF(); break;
            }
    };

    static void imageSources(Session session, ByteReader r)
    {
        for (int left = r.readShort(); left > 0; left--)
            r.readUTF();
    }

    /// <summary>Two pictures that take turns as their owner walks. Members of a clan carry its emblem.</summary>
    static void pack(Session session, ByteReader r)
    {
        const int firstIcon = 300, count = 4;
        int pack = r.readUnsignedByte();
        int[] frames = pack < count ? [firstIcon + pack * 2, firstIcon + pack * 2 + 1] : Emblems.isOne(pack) ? Emblems.shield(pack) : [];
        session.send(new Packet(-63).b(pack, frames.Length).s(frames));
    }
}
