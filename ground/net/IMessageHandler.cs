namespace Quorvane.Net;

/// <summary>Receives the messages of both sessions on the main thread, and their events on any thread.</summary>
public interface IMessageHandler
{
    /// <summary>True as long as the next message, and all behind it, must wait in the queue.</summary>
    bool isHolding(Message next);

    void onMessage(Message message);
    void onConnectionFail(bool isMainSession);
    void onDisconnected(bool isMainSession);
    void onConnectOK(bool isMainSession);

    /// <summary>An attempt begins, or the link is gone for whatever reason.</summary>
    void onStateChange(bool isMainSession, bool isConnecting);

    /// <summary>The server names another one for pictures and data; to be used when it is enabled.</summary>
    void onSecondServer(bool isMainSession, string host, int port, bool enabled);
}
