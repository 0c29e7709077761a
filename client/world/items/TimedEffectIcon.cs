namespace Quorvane.World;

/// <summary>A countdown on the game screen: the icon of an item effect, or a line of text.</summary>
public sealed class TimedEffectIcon
{
    public short id;
    public int seconds, minutes;
    public long now, lastTick;
    public bool isText, isPermanent;
    public string? text;
    public bool isProgressBar;
    public int totalSeconds, remainingSeconds;
    public int percent = 100;

    public TimedEffectIcon() { }
    public TimedEffectIcon(short id, int seconds) { }

    public void setText(sbyte id, string text, int seconds) { }
    public void setTime(int seconds) { }
    public void update() { }
    public void paint(DrawContext g, int x, int y) { }
    public void paintText(DrawContext g, int x, int y) { }

    public static TimedEffectIcon? findIcon(int id) => null;
    public static bool hasIcon(int id) => false;
    public static TimedEffectIcon? findText(int id) => null;
    public static bool hasText(int id) => false;
}
