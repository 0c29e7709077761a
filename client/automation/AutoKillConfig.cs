namespace Quorvane.Automation;

/// <summary>Settings of automatic training and the chat commands that change them.</summary>
public static class AutoKillConfig
{
    public static bool trainingOn;

    public static void reset() => trainingOn = false;

    /// <summary>Whether the chat text was a command for the automation; such a text is not sent.</summary>
    public static bool parseCommand(string text) => false;

    public static void onMonsterUpdate(Monster monster) { }
    public static void onMonsterDie(Monster monster) { }
}
