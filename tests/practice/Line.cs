using System.Net;
using System.Net.Sockets;

namespace Quorvane.Tests;

/// <summary>The line between a client and a server: it can stop, drop, and end in the middle of a message.</summary>
sealed class Line : IDisposable
{
    readonly TcpListener listener = ScriptedServer.listen();
    readonly int serverPort;
    readonly List<TcpClient> ends = [];
    readonly ManualResetEventSlim flow = new(true);
    int bytesLeft = int.MaxValue;

    /// <summary>Called for each drop that ended a link.</summary>
    public Action? dropped;

    public Line(int serverPort)
    {
        this.serverPort = serverPort;
        start(accept);
    }

    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Nothing passes any more, and nobody is told.</summary>
    public void stop() => flow.Reset();

    public void goOn() => flow.Set();

    /// <summary>Ends the links of now, after so many more bytes for the client; later links are whole.</summary>
    public void drop(int afterBytes = 0)
    {
        lock (ends)
        {
            bytesLeft = afterBytes;
            if (afterBytes == 0)
                end();
        }
    }

    void end()
    {
        if (ends.Count > 0)
            dropped?.Invoke();
        foreach (TcpClient end in ends)
            end.Dispose();
        ends.Clear();
        bytesLeft = int.MaxValue;
    }

    static void start(Action job) => new Thread(() => runUntilAnEndHasGone(job)) { IsBackground = true, Name = "line" }.Start();

    static void runUntilAnEndHasGone(Action job)
    {
        try
        {
            job();
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // that is all it waited for
        }
    }

    void accept()
    {
        while (true)
        {
            TcpClient client = listener.AcceptTcpClient(), server = new();
            lock (ends)
                ends.AddRange([client, server]);
            start(() =>
            {
                using (client)
                using (server)
                {
                    server.Connect(IPAddress.Loopback, serverPort);
                    start(() => carry(client, server, toClient: false));
                    carry(server, client, toClient: true);
                }
            });
        }
    }

    void carry(TcpClient from, TcpClient to, bool toClient)
    {
        using (from)
        using (to)
        {
            var bytes = new byte[4096];
            for (int count; (count = from.GetStream().Read(bytes)) > 0;)
            {
                flow.Wait();
                lock (ends)
                {
                    int passing = toClient ? Math.Min(count, bytesLeft) : count;
                    to.GetStream().Write(bytes, 0, passing);
                    if (!toClient || bytesLeft == int.MaxValue)
                        continue;
                    bytesLeft -= passing;
                    if (bytesLeft == 0)
                        end();
                }
            }
        }
    }

    public void Dispose()
    {
        listener.Dispose();
        flow.Set();
        drop();
    }
}
