namespace Quorvane.Practice;

/// <summary>One client on the server: who it is and what it has got already.</summary>
sealed class Session(PracticeServer server, Connection connection, int language)
{
    public readonly PracticeServer server = server;
    public readonly Connection connection = connection;
    public readonly int language = language;

    /// <summary>All pictures are made for the client's zoom level; 0 until it has told it.</summary>
    public int zoom;

    /// <summary>Set by a login.</summary>
    public Account? account;

    /// <summary>The account's character, once it is in the world.</summary>
    public Player? player;

    public TemplateBlocks templates => server.templatesIn(language);

    public void send(Packet packet) => connection.send(packet);

    /// <summary>A text that ends whatever the player waits for.</summary>
    public void refuse(Text reason) => send(new Packet(-26).u(reason[language]));

    /// <summary>A line at the edge of the screen.</summary>
    public void notify(Text text) => send(new Packet(-25).u(text[language]));

    /// <summary>The link has ended.</summary>
    public void leave()
    {
        if (player != null)
        {
            player.deal?.leave(player);
            player.bout?.end(null); // both recover before anything is kept
            player.keep();
            player.pupil?.leave();
            player.zone.remove(player);
            PeopleRequests.tellFriends(server, player.id, isHere: false);
            server.log.line($"{player.name} leaves");
            server.save();
        }
        (player, account) = (null, null);
    }
}
