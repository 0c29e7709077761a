namespace Quorvane.Net;

/// <summary>Receives the messages and events of both sessions. Only <see cref="onMessage"/> runs on the main thread.</summary>
public interface IMessageHandler
{
    void onMessage(Message message);
    void onConnectionFail(bool isMainSession);
    void onDisconnected(bool isMainSession);
    void onConnectOK(bool isMainSession);
}
