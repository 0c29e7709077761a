namespace Quorvane.Game;

/// <summary>The list of past chat lines with their links and names.</summary>
public sealed partial class GameScreen
{
    public static bool chatHistoryOpen;
    public static int chatHistoryIndex = -1;
    public static readonly ScrollList chatHistoryList = new();
    public static readonly ObjectList<string> chatLines = new();
    public string chatLinkUrl = "", chatMentionName = "";
}
