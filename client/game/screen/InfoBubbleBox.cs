namespace Quorvane.Game;

/// <summary>A queue of messages and the speech bubble that shows the first of them.</summary>
public sealed class InfoBubbleBox : IActionListener
{
    public readonly ObjectList<InfoMessage> messages = new();
    public InfoMessage? current;
    public int textWidth = 100, tailDy;
    public string[]? lines;
    public int anchorX, anchorY, anchorLift;
    public int shownFrames, idleCountdown, type;
    public int boxLeft, boxTop, boxWidth, boxHeight;
    public static Image? tailImage;

    public void addInfo(string text, int type, Char? sender, bool isHighlighted) { }
    public void layout() { }
    public void update() { }
    public void paint(DrawContext g, int x, int y, int dir) { }
    public void clear() { }
    public void perform(int actionId, object? parameter) { }
}
