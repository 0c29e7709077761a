namespace Quorvane.Automation;

/// <summary>Repeats one chat line.</summary>
public static class AutoChat
{
    public static readonly Switch enabled = new();

    public static void update() { }
}
