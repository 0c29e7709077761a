namespace Quorvane.Practice;

/// <summary>Requests that need no answer here, and wishes that this small world doesn't grant.</summary>
static class OtherRequests
{
    public static readonly RequestTable table = new()
    {
        [-121] = swallow(""), // pings: the client would send the next one at once
        [-120] = swallow(""),
        [-114] = swallow(""), // the last bean is eaten
        [-111] = imageSources,
        [-78] = swallow("i"), // how fast the client moves
        [-63] = noBag,
        [-41] = swallow("b"), // titles come with the character
        [126] = swallow("u"), // the device
    };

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

    static void noBag(Session session, ByteReader r) => session.send(new Packet(-63).b(r.readByte(), 0));
}
