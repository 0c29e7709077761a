using System.Net;
using System.Net.Sockets;

namespace Quorvane.Practice;

/// <summary>A small game server for this machine: one world, and a port for each language.</summary>
public sealed class PracticeServer : IDisposable
{
    public static readonly Door[] doors =
    [
        new(14445, Text.Vietnamese, "Làng Đón Gió"),
        new(14446, Text.English, "Windgate"),
        new(14447, Text.Indonesian, "Gerbang Angin"),
    ];

    static readonly RequestTable requests = new();

    public static readonly Text notSaved = new("Máy chủ không lưu được: ổ đĩa từ chối ghi", "The server can't save your game: its disk refuses to write", "Server tidak bisa menyimpan permainan: disknya menolak");

    /// <summary>Each link takes threads and files, which end for all of this machine.</summary>
    const int MostLinks = 100;

    readonly List<TcpListener> listeners = [];
    readonly List<Session> sessions = [];
    readonly TemplateBlocks[] templates;

    /// <summary>Whoever looks at the accounts, the sessions or the world holds this.</summary>
    public readonly Lock sync = new();

    public readonly AccountBook accounts;
    public readonly ClanBook clans;
    internal readonly WorldFiles files = new(Path.Combine(AppContext.BaseDirectory, "world"));
    public readonly ServerLog log;
    internal readonly World world;
    volatile bool isClosing;
    bool isClosed;

    /// <summary>The first client plays this character at once, without a login.</summary>
    public string? readyName;

    static PracticeServer()
    {
        foreach (RequestTable topic in new[]
        {
            DataRequests.table, LoginRequests.table, WalkRequests.table, SkillRequests.table,
            ItemRequests.table, MoveRequests.table, DiscipleRequests.table, ShopRequests.table, TalkRequests.table, BeanRequests.table, CapsuleRequests.table,
            WheelRequests.table, CardRequests.table, JourneyRequests.table, FormRequests.table,
            ClanRequests.table, BoardRequests.table, PeopleRequests.table, RewardRequests.table,
            CombineRequests.table, MarketRequests.table, TradeRequests.table, LockRequests.table, FlagRequests.table, BoutRequests.table,
            SpecialSkillRequests.table, OtherRequests.table,
        })
            requests.add(topic);
    }

    /// <summary>Open from here on. Throws SocketException when a port is taken, IOException when the folder is.</summary>
    public PracticeServer(string folder, TextWriter output, params Door[] doors)
    {
        log = new ServerLog(output);
        accounts = new AccountBook(folder, log);
        clans = new ClanBook(folder, log);
        templates = [.. Enumerable.Range(0, 3).Select(language => new TemplateBlocks(files, language))];
        world = new World(this);
        try
        {
            foreach (Door door in doors)
                open(door);
        }
        catch (SocketException)
        {
            Dispose();
            throw;
        }
    }

    void open(Door door)
    {
        var listener = new TcpListener(IPAddress.Loopback, door.port);
        listener.Start();
        listeners.Add(listener);
        new Thread(() => welcome(listener, door.language)) { Name = "practice door", IsBackground = true }.Start();
    }

    void welcome(TcpListener listener, int language)
    {
        while (!isClosing)
            try
            {
                start(new Connection(listener.AcceptTcpClient()), language);
            }
            catch (Exception e) when (e is SocketException or IOException or InvalidOperationException)
            {
                Thread.Sleep(10); // the door is closed, or a caller has gone already: the next one is welcome
            }
    }

    void start(Connection connection, int language)
    {
        var session = new Session(this, connection, language);
        lock (sync)
        {
            // who only listens makes room for whoever wants to play
            if (sessions.Count >= MostLinks && (sessions.Find(other => other.account == null) ?? sessions.Find(other => other.player == null)) is { } idle)
            {
                sessions.Remove(idle);
                idle.connection.Dispose();
            }
            if (isClosed || sessions.Count >= MostLinks)
            {
                connection.Dispose();
                return;
            }
            sessions.Add(session);
        }
        connection.start((command, payload) => serve(session, command, payload), fault => end(session, fault));
    }

    /// <summary>Every request must be known and read to its last byte.</summary>
    void serve(Session session, sbyte command, byte[] payload)
    {
        var reader = new ByteReader((sbyte[])(Array)payload);
        if (log.isDetailed)
            log.line("request " + describe(command, payload));
        try
        {
            lock (sync)
            {
                if (isClosed)
                    return; // the accounts may belong to the next server by now
                if (requests.find(command, reader) is { } row)
                    row(session, reader);
                else
                {
                    log.fault($"request {describe(command, payload)} is unknown");
                    return;
                }
            }
            if (reader.available() > 0)
                log.fault($"request {describe(command, payload)}: {reader.available()} bytes left over");
            session.doLongWork();
        }
        catch (Exception e)
        {
            log.fault($"request {describe(command, payload)}: {e.GetType().Name}: {e.Message}");
        }
    }

    /// <summary>Does it while nobody else touches the world; a fault costs a line.</summary>
    internal void guard(string what, Action action)
    {
        try
        {
            lock (sync)
                if (!isClosed)
                    action();
        }
        catch (Exception e)
        {
            log.fault($"{what}: {e}");
        }
    }

    /// <summary>Passwords, codes, personal data and cards are never written down.</summary>
    static bool isSecret(sbyte command, byte[] payload) => command is -29 or 42 or -104 or -125 || command == -28 && payload is [16, ..];

    static string describe(sbyte command, byte[] payload) =>
        isSecret(command, payload) ? $"{command}/{(payload.Length > 0 ? payload[0] : -1)}" : $"{command} [{Convert.ToHexString(payload.AsSpan(0, Math.Min(payload.Length, 40)))}]";

    void end(Session session, Exception? fault)
    {
        if (fault != null)
            log.fault($"a link ended: {fault.Message}");
        guard("the end of a link", () =>
        {
            sessions.Remove(session);
            session.leave();
        });
    }

    /// <summary>The clans first: a crash between the two may leave a clan that nobody has paid for, but nobody who has paid for none.</summary>
    internal void save()
    {
        clans.save();
        accounts.save();
        tellRefusal();
    }

    /// <summary>Without a wait for the disk.</summary>
    internal void saveSoon()
    {
        clans.saveSoon();
        accounts.saveSoon();
        tellRefusal();
    }

    /// <summary>Once to everybody who plays, also to those who come later.</summary>
    void tellRefusal()
    {
        bool isRefused = accounts.isRefused || clans.isRefused;
        foreach (Session session in sessions)
            if (session.player != null)
            {
                if (isRefused && !session.knowsRefusal)
                    session.notify(notSaved);
                session.knowsRefusal = isRefused;
            }
    }

    /// <summary>Above all that anybody remembers, or a newcomer would inherit a clan or friends.</summary>
    internal int nextCharacterId() => 1 + accounts.characters.SelectMany(c => (int[])[c.id, .. c.friends, .. c.enemies])
        .Concat(clans.all.SelectMany(clan => clan.members.Select(member => member.id).Concat(clan.board.Select(entry => entry.sender))))
        .Append(AccountBook.FirstCharacterId - 1).Max();

    internal TemplateBlocks templatesIn(int language) => templates[language];

    internal Session? findSession(Account account) => sessions.Find(session => session.account == account);

    /// <summary>Closes the ports and all links; the characters are saved.</summary>
    public void Dispose()
    {
        isClosing = true;
        foreach (TcpListener listener in listeners)
            listener.Dispose();
        world.stop();
        lock (sync)
        {
            foreach (Session session in sessions)
                guard("a goodbye", session.leave); // one that fails must not cost the others what they have played
            isClosed = true;
            foreach (Session session in sessions)
                session.connection.Dispose();
            clans.close();
            accounts.Dispose();
        }
    }
}

/// <summary>A port, the language that is spoken there, and its name in the client's list.</summary>
public sealed record Door(int port, int language, string name);
