namespace Quorvane.App;

/// <summary>A small question in the corner that goes away by itself.</summary>
public class CountdownDialog : IActionListener
{
    public CommandButton? command, command2;
    public string[]? lines;
    public int x, y, w = 120, h;
    public int secondsLeft;
    public long lastTick;

    public void show(string text, CommandButton command, CommandButton command2) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void perform(int actionId, object? parameter) { }
}
