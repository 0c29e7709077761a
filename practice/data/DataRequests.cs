namespace Quorvane.Practice;

/// <summary>What clients download: pictures, tables and templates.</summary>
static class DataRequests
{
    const int StartDownload = 1, SendFiles = 2;

    public static readonly RequestTable table = new()
    {
        [-29, 2] = clientInfo,
        [-74] = resourceFiles,
        [-87] = (session, _) => sendAll(session, session.templates.data),
        [-28, 6] = (session, _) => sendAll(session, session.templates.maps),
        [-28, 7] = (session, _) => sendAll(session, session.templates.skills),
        [-28, 8] = (session, _) => sendAll(session, session.templates.items),
        [-67] = icon,
        [-32] = decoration,
        [-66] = effect,
        [11] = monster,
        [66] = namedPicture,
    };

    static void sendAll(Session session, Packet[] packets)
    {
        foreach (Packet packet in packets)
            session.send(packet);
    }

    /// <summary>Once for each link: what the client must know before anything else.</summary>
    static void clientInfo(Session session, ByteReader r)
    {
        r.readByte();
        int zoom = r.readByte();
        r.readBoolean();
        r.readInt();
        r.readInt();
        r.readBoolean();
        r.readBoolean();
        r.readUTF();
        r.readUTF();
        if (session.zoom != 0)
            return;

        session.zoom = Math.Clamp(zoom, 2, 4);
        WorldFiles files = session.server.files;
        byte[] icons = files.lengths(session.zoom, "icon"), decorations = files.lengths(session.zoom, "decoration");
        session.send(new Packet(-77).s(icons.Length).raw(icons));
        session.send(new Packet(-93).s(decorations.Length).raw(decorations));
        session.send(new Packet(-31).raw(files.read("decorations")));
        session.send(new Packet(-82).raw(files.read("tileflags")));
        session.send(new Packet(-74).b(0).i(files.downloadVersion(session.zoom)));

        if (session.server.readyName is { } name)
        {
            session.server.readyName = null;
            sendFiles(session);
            LoginRequests.sendReadyGuest(session, name);
        }
    }

    static void resourceFiles(Session session, ByteReader r)
    {
        int step = r.readByte();
        for (int left = r.readShort(); left > 0; left--)
            r.readShort();

        if (step == StartDownload)
            session.send(new Packet(-74).b(1).s(session.server.files.downloads(session.zoom).Length));
        if (step == SendFiles)
            sendFiles(session);
    }

    static void sendFiles(Session session)
    {
        foreach (var (name, file) in session.server.files.downloads(session.zoom))
            session.send(new Packet(-74).b(2).u(name).blob(file));
        session.send(new Packet(-74).b(3).i(session.server.files.downloadVersion(session.zoom)));
    }

    static void icon(Session session, ByteReader r)
    {
        int id = r.readInt();
        session.send(new Packet(-67).i(id).blob(session.server.files.picture(session.zoom, "icon", id) ?? WorldFiles.noPicture));
    }

    static void decoration(Session session, ByteReader r)
    {
        int id = r.readShort();
        session.send(new Packet(-32).s(id).blob(session.server.files.picture(session.zoom, "decoration", id) ?? WorldFiles.noPicture));
    }

    /// <summary>The client goes on without an effect that doesn't exist.</summary>
    static void effect(Session session, ByteReader r)
    {
        int id = r.readShort();
        WorldFiles files = session.server.files;
        if (files.find("effect/" + id) is { } data && files.picture(session.zoom, "effect", id) is { } picture)
            session.send(new Packet(-66).s(id).blob(data).b(0).blob(picture));
    }

    static void monster(Session session, ByteReader r)
    {
        int id = r.readByte();
        WorldFiles files = session.server.files;
        if (files.find("monster/" + id) is { } data && files.picture(session.zoom, "monster", id) is { } picture)
        {
            // a great monster brings its own table of frames
            byte[]? frames = files.find($"monster/{id}.frames");
            session.send(new Packet(11).b(id, 0).blob(data).blob(picture).z(frames != null).raw(frames ?? []));
        }
    }

    static void namedPicture(Session session, ByteReader r)
    {
        string name = r.readUTF();
        WorldFiles files = session.server.files;
        if (!name.Contains("..") && files.find("named/" + name) is { } frames && files.find($"x{session.zoom}/named/{name}.png") is { } picture)
            session.send(new Packet(66).u(name).raw(frames).blob(picture));
    }
}
