using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quorvane.Net;

/// <summary>A session with a game server: queues requests, keeps at most one connection, hands received messages to the main thread.</summary>
public sealed class Session : ISession
{
    /// <summary>A link that dies sooner than this after opening counts as a failed connection, in milliseconds.</summary>
    const int ShortestLink = 500;

    /// <summary>What messages may take of a step, which is a few times as long.</summary>
    const int MillisPerStep = 10;

    public readonly bool isMainSession;

    /// <summary>Milliseconds that only grow; a test has a clock of its own.</summary>
    internal Func<long> clock = static () => Environment.TickCount64;

    readonly Lock gate = new();
    readonly ConcurrentQueue<Message> receivedQueue = new();
    internal readonly SendQueue sendQueue = new();
    IMessageHandler? handler;
    Message? announced;
    Connection? connection;
    long received;

    public Session(bool isMainSession)
    {
        this.isMainSession = isMainSession;
        ErrorLog.line("init Session_ME");
    }

    /// <summary>True from the call of <see cref="connect"/> until the link is closed or lost.</summary>
    public bool isConnected() => Volatile.Read(ref connection) != null;

    /// <summary>True while the connection is being opened.</summary>
    public bool isConnecting() => Volatile.Read(ref connection) is { isOpen: false };

    /// <summary>The server has given its key: it hears what it is asked.</summary>
    public bool isReady => Volatile.Read(ref connection) is { keyReady: true };

    /// <summary>Where the link goes, or went: the server sits there, whatever it says of itself.</summary>
    public (string host, int port) server { get; private set; } = ("", 0);
    public string address => $"{server.host}:{server.port}";

    /// <summary>What the server was told first.</summary>
    public Message? greeting => Volatile.Read(ref connection)?.greeting;

    /// <summary>Bytes that have come since the start, over all links.</summary>
    public long receivedBytes => Interlocked.Read(ref received);

    public void setHandler(IMessageHandler handler) => this.handler = handler;

    public void connect(string host, int port) => connect(host, port, null);

    /// <summary>Starts an attempt and returns at once; does nothing while there is a connection. The greeting leaves before all that wait.</summary>
    public void connect(string host, int port, Message? greeting)
    {
        lock (gate)
        {
            if (connection != null)
                return;
            server = (host, port);
            connection = new Connection(this, host, port) { greeting = greeting };
            handler?.onStateChange(isMainSession, isConnecting: true);
            ErrorLog.line("connecting...!");
            ErrorLog.line("host: " + host);
            ErrorLog.line("port: " + port);
            connection.start();
        }
    }

    /// <summary>Queues a request; it leaves when a connection has its key.</summary>
    public void sendMessage(Message message)
    {
        if (SystemUtil.isDebug)
            GameUtil.log("SEND MSG: " + message.command);
        sendQueue.add(message);
    }

    /// <summary>Ends the connection or the attempt; nobody is told.</summary>
    public void close()
    {
        if (Volatile.Read(ref connection) is { } current)
            drop(current);
    }

    /// <summary>Hands the received messages to the handler, oldest first; main thread. Behind those that took long the others wait for the next step.</summary>
    public void update()
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisPerStep && receivedQueue.TryPeek(out Message? next))
        {
            if (next != announced)
                handler?.onNext(announced = next);
            if (handler?.isHolding() == true)
                return;
            receivedQueue.TryDequeue(out _);
            handler?.onMessage(next);
        }
    }

    public void clearSendQueue() => sendQueue.clear();

    /// <summary>Empties the queue of what the handler hasn't had yet, oldest first.</summary>
    public Message[] takeReceived()
    {
        var messages = new List<Message>();
        while (receivedQueue.TryDequeue(out Message? message))
            messages.Add(message);
        return [.. messages];
    }

    public void reset()
    {
        close();
        clearSendQueue();
        takeReceived();
        handler = null;
    }

    internal void opened(Connection from) => ifCurrent(from, () => handler?.onConnectOK(isMainSession));

    internal void secondServerNamed(Connection from, string host, int port, bool enabled) =>
        ifCurrent(from, () => handler?.onSecondServer(isMainSession, host, port, enabled));

    internal void heard(int bytes) => Interlocked.Add(ref received, bytes);

    internal int waitingMessages => receivedQueue.Count;

    internal void onReceive(Connection from, Message message) => ifCurrent(from, () => receivedQueue.Enqueue(message));

    /// <summary>The link is gone, or never came. What the client closed itself is no news.</summary>
    internal void lost(Connection from, long openMillis) => ifCurrent(from, () =>
    {
        drop(from);
        if (openMillis > ShortestLink)
            handler?.onDisconnected(isMainSession);
        else
            handler?.onConnectionFail(isMainSession);
    });

    void drop(Connection old) => ifCurrent(old, () =>
    {
        connection = null;
        old.cleanNetwork();
        handler?.onStateChange(isMainSession, isConnecting: false);
    });

    /// <summary>What a link reports comes before the next one begins, or not at all.</summary>
    void ifCurrent(Connection from, Action action)
    {
        lock (gate)
            if (connection == from)
                action();
    }
}
