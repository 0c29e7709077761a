namespace Quorvane.Automation;

/// <summary>Switches for automatic revival and automatic login.</summary>
public static class AutoReviveAndPickup
{
    /// <summary>While set, the canvas logs the stored account in again by itself.</summary>
    public static bool isAutoLogin;

    public static void reset() => isAutoLogin = false;
}
