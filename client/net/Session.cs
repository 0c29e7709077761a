namespace Quorvane.Net;

/// <summary>A session with a game server: queues requests, keeps at most one connection, hands received messages to the main thread.</summary>
public sealed class Session : ISession
{
    public readonly bool isMainSession;

    internal Session(bool isMainSession)
    {
        this.isMainSession = isMainSession;
    }

    /// <summary>True from the call of <see cref="connect"/> until the link is closed or lost.</summary>
    public bool isConnected() => default;

    /// <summary>True while the connection is being opened.</summary>
    public bool isConnecting() => default;

    public void setHandler(IMessageHandler handler) { }

    public void connect(string host, int port) { }

    public void sendMessage(Message message) { }

    public void close() { }

    /// <summary>Hands the received messages to the handler, oldest first; main thread.</summary>
    public void update() { }

    public void clearSendQueue() { }

    public void clearReceived() { }
}
