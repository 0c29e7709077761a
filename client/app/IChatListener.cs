namespace Quorvane.App;

/// <summary>Receives the line typed into the chat-input popup.</summary>
public interface IChatListener
{
    void onChatFromMe(string text, string caption);
    void onCancelChat();
}
