namespace Quorvane.Net;

/// <summary>A connection to a game server as screens and requests see it.</summary>
public interface ISession
{
    bool isConnected();
    void setHandler(IMessageHandler handler);
    void connect(string host, int port);
    void sendMessage(Message message);
    void close();
}
