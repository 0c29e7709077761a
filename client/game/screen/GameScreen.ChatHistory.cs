namespace Quorvane.Game;

/// <summary>The list of past chat lines with their links and names.</summary>
public sealed partial class GameScreen
{
    const int ActionOpenLink = 12000, ActionChooseName = 12009;

    public static bool chatHistoryOpen;
    public static int chatHistoryIndex = -1;
    public static readonly ScrollList chatHistoryList = new();
    public static readonly ObjectList<string> chatLines = new();
    public string chatLinkUrl = "", chatMentionName = "";

    void updateChatHistory()
    {
        if (!chatHistoryOpen || GameCanvas.currentDialog != null || chatLines.size() == 0)
            return;
        bool chosen = moveHistorySelection();
        if (GameCanvas.isTouch && chatHistoryList.handlePointer() is { tapped: true, selected: >= 0 } hit)
        {
            chatHistoryIndex = hit.selected;
            chosen = true;
        }
        if (chosen && chatLines.elementAt(chatHistoryIndex) is { } line)
            offerLineCommand(line);
    }

    static bool moveHistorySelection()
    {
        int step = Input.takeKey(KeySlot.up) ? 1 : Input.takeKey(KeySlot.down) ? -1 : 0;
        if (step == 0)
            return false;
        int count = chatLines.size();
        chatHistoryIndex = (chatHistoryIndex + step + count) % count;
        chatHistoryList.scrollTo(chatHistoryIndex * chatHistoryList.itemSize);
        GameCanvas.dropKeys();
        GameCanvas.clearKeyHold();
        return true;
    }

    /// <summary>A link can be opened, a name after "@" can be chosen.</summary>
    internal void offerLineCommand(string line)
    {
        chatLinkUrl = chatMentionName = "";
        center = null;
        int link = line.IndexOf("http://", StringComparison.Ordinal);
        if (link >= 0)
        {
            DebugLog.log("currentLine: " + line);
            chatLinkUrl = line[link..];
            center = new CommandButton(TextTable.openLink, ActionOpenLink);
        }
        else if (mentionedName(line) is { Length: > 0 } name && name != Char.myCharacter().name)
        {
            chatMentionName = name;
            center = new CommandButton(TextTable.select, ActionChooseName, name);
        }
        ChatInputPopup.getInstance().center = GameCanvas.isTouch ? null : center;
    }

    /// <summary>The word after the "@"; a line begins with two characters of its own.</summary>
    static string? mentionedName(string line)
    {
        string text = line.Length > 2 ? line[2..].Trim() : "";
        int start = text.IndexOf('@') + 1;
        if (start == 0)
            return null;
        int end = text.IndexOf(' ', start);
        return end < 0 ? text[start..] : text[start..end];
    }
}
