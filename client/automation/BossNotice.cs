namespace Quorvane.Automation;

/// <summary>A notice that a boss has appeared.</summary>
public class BossNotice(string text)
{
    /// <summary>The overlay draws lines to the bosses on the map.</summary>
    public static readonly Switch drawBossLines = new();

    public readonly string text = text;

    public static void reset() => drawBossLines.reset();
}
