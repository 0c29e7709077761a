namespace Quorvane.Automation;

/// <summary>The spine of the automation layer: the game screen calls it, it calls the features.</summary>
public static class ModHub
{
    public static void update() { }
    public static void updateKey() { }
    public static void chatCommand(string text) { }
}
