namespace Quorvane.Automation;

/// <summary>Switches for automatic revival and automatic login.</summary>
public static class AutoReviveAndPickup
{
    public static readonly Switch autoRevive = new();
    /// <summary>While set, the canvas logs the stored account in again by itself.</summary>
    public static readonly Switch autoLogin = new();

    public static void update() { }

    public static void reset() => autoLogin.reset();
}
