using System.Text;

namespace Quorvane.Tests;

/// <summary>A started client in talk with a scripted server: hands it messages, notes its requests and its log.</summary>
sealed class ServerTalk : IDisposable
{
    readonly ClientHost host;
    readonly ScriptedServer server = new();
    readonly StringWriter log = new();
    readonly TextWriter usualLog = ErrorLog.output;

    public ServerTalk(ClientHost host)
    {
        this.host = host;
        host.start();
        ErrorLog.reset();
        ErrorLog.output = TextWriter.Synchronized(log);
        connect();
    }

    /// <summary>The log since the start, without what a connection always says.</summary>
    public string[] logLines => [.. log.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => !line.Contains("onnect") && !line.StartsWith("host:") && !line.StartsWith("port:"))];

    void connect()
    {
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

    public void says(int command, Bytes? payload = null) => says(command, payload?.toArray() ?? []);

    public void says(int command, byte[] payload) =>
        host.run(() => Controller.gI().onMessage(new Message(command, (sbyte[])(Array)payload)));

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
