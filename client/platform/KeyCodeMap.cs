namespace Quorvane.Platform;

/// <summary>From the engine's key codes to the client's: printable keys are their characters, control keys small negative numbers.</summary>
public static class KeyCodeMap
{
    /// <summary>0 for a key that has no meaning here.</summary>
    public static int map(int engineKey) => 0;
}

/// <summary>Numbers of the canvas's key flags.</summary>
public static class KeyConstants
{
    /// <summary>Entry n holds n, but for four entries that desktop moves.</summary>
    public static readonly int[] keys = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20];

    public static void applyDesktopKeys() { }

    public static void reset() { }
}
