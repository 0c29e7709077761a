namespace Quorvane.Automation;

/// <summary>The spine of the automation layer: the game screen calls it, it calls the features.</summary>
public static class ModHub
{
    /// <summary>The last five notices of bosses that appeared.</summary>
    public static readonly ObjectList<BossNotice> bossNotices = new();

    public static void update() { }
    public static void updateKey() { }
    public static void chatCommand(string text) { }
}
