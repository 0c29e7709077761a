namespace Quorvane.Tests;

/// <summary>A started client in talk with a scripted server: hands it messages, notes its requests and its log.</summary>
sealed class ServerTalk : IDisposable
{
    readonly ClientHost host;
    readonly ScriptedServer server = new();
    readonly Transcript log = new();
    readonly TextWriter usualLog = ErrorLog.output;

    /// <param name="isStarted">Takes over the client that runs; else starts one.</param>
    public ServerTalk(ClientHost host, bool isStarted = false)
    {
        this.host = host;
        if (!isStarted)
            host.start();
        ErrorLog.reset();
        ErrorLog.output = log;
        connect();
    }

    /// <summary>The client's since the start.</summary>
    public string[] faults => log.clientFaults;

    /// <summary>A new link; whatever the client still thinks of an old one is over before.</summary>
    public void connect()
    {
        host.run(() => MainSession.gI().close());
        host.step(3);
        host.run(() =>
        {
            MainSession.gI().close();
            MainSession.gI().clearSendQueue();
            MainSession.gI().connect("127.0.0.1", server.port);
        });
        server.accept().giveKey([0]);
    }

    /// <summary>The program ends and starts again with the records that it left.</summary>
    public void restartClient()
    {
        host.restart();
        connect();
    }

    public int says(int command, Bytes? payload = null) => says(command, payload?.toArray() ?? []);

    /// <summary>Gives back how many bytes the client left unread.</summary>
    public int says(int command, byte[] payload) => host.run(() =>
    {
        var message = new Message(command, payload.toSbyteArray());
        Controller.gI().onMessage(message);
        return message.reader.available();
    });

    /// <summary>A new key comes with the address of a second server.</summary>
    public void namesSecondServer(int port) => server.giveKey([0], port);

    /// <summary>Through the socket, as the client receives it in play.</summary>
    public void sends(int command, byte[] payload)
    {
        if (command is -87 or -74 or -67 or -66 or -32 or 11 or 66)
            server.sendLong(command, payload);
        else
            server.send(command, payload);
    }

    /// <summary>A small set of templates: a class, nine NPCs, a monster, an item, a decoration.</summary>
    public void sendTemplates()
    {
        var map = new Bytes().b(6, 1).b(0).b(9);
        for (int i = 0; i < 9; i++)
            map.u("npc" + i).s(0, 0, 0).b(0);
        says(-28, map.b(1).b(0).u("post").i(60).b(0, 0, 0));
        says(-28, new Bytes().b(7, 1).b(0).b(1).u("Earth").b(0));
        says(-28, new Bytes().b(8, 1, 1).s(1).b(0, 1).u("Shirt").u("").b(1).i(0).s(0, 0).b(0));
        says(-31, new Bytes().s(1).s(0).b(1).s(0, 0).b(0));
    }

    /// <summary>The next requests, one by one as "command payload in hex", up to the one that marks the end.</summary>
    public List<string> requests()
    {
        const int mark = 99;
        host.run(() => MainSession.gI().sendMessage(new Message(mark)));
        var requests = new List<string>();
        while (server.receive() is var (command, payload) && command != mark)
            requests.Add($"{command} {Convert.ToHexString(payload)}".TrimEnd());
        return requests;
    }

    public void Dispose()
    {
        host.run(() => MainSession.gI().close());
        server.Dispose();
        ErrorLog.output = usualLog;
    }
}
