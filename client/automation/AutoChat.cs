namespace Quorvane.Automation;

/// <summary>Repeats one chat line.</summary>
public static class AutoChat
{
    const string Command = "/atc|";
    const int PauseMillis = 5001;

    public static readonly Switch enabled = new();
    static string message = "";
    static long lastSentAt;

    /// <summary>The command with a text sets the line and turns the switch.</summary>
    public static void chatCommand(string text)
    {
        if (!text.StartsWith(Command, StringComparison.Ordinal))
            return;
        if (text.Length == Command.Length)
        {
            ModHub.report("Chưa nhập nội dung chat");
            return;
        }
        message = text[Command.Length..];
        enabled.toggle();
        ModHub.report("Tự động chat: " + OnOffText.onOff(enabled));
    }

    public static void update()
    {
        if (!enabled || SystemUtil.currentTimeMillis() - lastSentAt < PauseMillis)
            return;
        // the line may be a command itself, and one that fails must wait for its turn, too
        lastSentAt = SystemUtil.currentTimeMillis();
        RequestSender.gI().chat(message);
    }

    public static void reset() => (message, lastSentAt) = ("", 0);
}
