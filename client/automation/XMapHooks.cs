namespace Quorvane.Automation;

/// <summary>Where the travel automation listens to the game.</summary>
public static class XMapHooks
{
    public static void onInfo(string text) { }
    public static void onTeleportList() { }
    public static void onMapInfoError() { }
}
