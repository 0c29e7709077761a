namespace Quorvane.Game;

/// <summary>A bubble that floats beside the player (notices) or in the top right corner (private chat).</summary>
public sealed class InfoBubble
{
    static InfoBubble? instance;

    /// <summary>For each race: two frames of the speaker's portrait, and the portrait of the race's guide.</summary>
    public readonly int[][] portraitIds = [new int[3], new int[3], new int[3]];
    public readonly InfoBubbleBox box = new();
    public int dir, frame, frameTicks;
    public int targetY, y, yFrac, targetX, x, xFrac;
    public bool leaving;
    public bool enabled = true;
    public int openChatDelay;
    public int partnerId;
    public CommandButton? replyCommand;

    public static InfoBubble getInstance() => instance ??= new();

    /// <summary>Posts a short notice to the player. Type 0 for nearly all; the text may begin with a colour prefix like "|5|".</summary>
    public void addInfo(string text, int type) { }
    public void addChatInfo(string text, Char sender, bool isHighlighted) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void clear() { }
    public void resetPortraits() { }
}
