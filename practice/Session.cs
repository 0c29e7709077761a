namespace Quorvane.Practice;

/// <summary>One client on the server: who it is and what it has got already.</summary>
sealed class Session(PracticeServer server, Connection connection, int language)
{
    public readonly PracticeServer server = server;
    public readonly Connection connection = connection;
    public readonly int language = language;

    /// <summary>All pictures are made for the client's zoom level; 0 until it has told it.</summary>
    public int zoom;

    /// <summary>The last one made for this link. Who asks again before playing gets the same: accounts are kept for good.</summary>
    public Account? guest;

    /// <summary>Set by a login.</summary>
    public Account? account;

    /// <summary>The account's character, once it is in the world.</summary>
    public Player? player;

    /// <summary>Has been told that the disk refuses what is played.</summary>
    public bool knowsRefusal;

    Action? longWork;

    public TemplateBlocks templates => server.templatesIn(language);

    public void send(Packet packet) => connection.send(packet);

    /// <summary>A text that ends whatever the player waits for.</summary>
    public void refuse(Text reason) => send(new Packet(-26).u(reason[language]));

    /// <summary>A line at the edge of the screen.</summary>
    public void notify(Text text) => send(new Packet(-25).u(text[language]));

    /// <summary>Does what takes its time once the request is served: the link's next one waits for it, but nobody else.</summary>
    public void later(Action work) => longWork = work;

    public void doLongWork()
    {
        (Action? work, longWork) = (longWork, null);
        work?.Invoke();
    }

    /// <summary>The link has ended.</summary>
    public void leave()
    {
        Player? gone = player;
        (player, account) = (null, null);
        if (gone == null)
            return;
        gone.bout?.end(null); // both recover before anything is kept
        gone.keep();
        server.save();
        gone.deal?.leave(gone);
        gone.pupil?.leave();
        gone.zone.remove(gone);
        PeopleRequests.tellFriends(server, gone.id, isHere: false);
        server.log.line($"{gone.name} leaves");
    }
}
