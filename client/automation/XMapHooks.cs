namespace Quorvane.Automation;

/// <summary>Where the travel to named places listens to the game.</summary>
public static class XMapHooks
{
    public static void onInfo(string text) { }
    public static void onTeleportList() { }
    public static void onMapInfoError() { }

    /// <summary>The player chose a row of the list of places.</summary>
    public static void onTeleportChoice(int index) => RequestSender.gI().requestMagicTree(index);
}
