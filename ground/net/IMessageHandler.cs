namespace Quorvane.Net;

/// <summary>Receives the messages of both sessions on the main thread, and their events on any thread.</summary>
public interface IMessageHandler
{
    /// <summary>The message is the next in its queue: told once, before it is handed over, though it may have to wait there.</summary>
    void onNext(Message message);

    /// <summary>True as long as all messages must wait in the queue.</summary>
    bool isHolding();

    void onMessage(Message message);
    void onConnectionFail(bool isMainSession);
    void onDisconnected(bool isMainSession);
    void onConnectOK(bool isMainSession);

    /// <summary>An attempt begins, or the link is gone for whatever reason.</summary>
    void onStateChange(bool isMainSession, bool isConnecting);

    /// <summary>The server names another one for pictures and data; to be used when it is enabled.</summary>
    void onSecondServer(bool isMainSession, string host, int port, bool enabled);
}
