namespace Quorvane.Automation;

/// <summary>A notice that a boss has appeared.</summary>
public class BossNotice(string text)
{
    public readonly string text = text;
}
