using Quorvane.Engine;

namespace Quorvane.Platform;

/// <summary>From the engine's key codes to the client's: printable keys are their characters, control keys small negative numbers.</summary>
public static class KeyCodeMap
{
    static readonly Dictionary<int, int> controlKeys = new()
    {
        [Keys.up] = -1, [Keys.down] = -2, [Keys.left] = -3, [Keys.right] = -4, [Keys.enter] = -5, [Keys.backspace] = -8,
        [Keys.f1] = -21, [Keys.f1 + 1] = -22, [Keys.f1 + 2] = -23, ['='] = -25, [Keys.tab] = -26,
    };

    /// <summary>0 for a key that has no meaning here.</summary>
    public static int map(int engineKey) =>
        engineKey is >= 'a' and <= 'z' or >= '0' and <= '9' or ' ' or '-' or '.' or '@'
            ? engineKey
            : controlKeys.GetValueOrDefault(engineKey);
}

/// <summary>Numbers of the canvas's key flags for callers from outside; the client itself goes by KeySlot.</summary>
public static class KeyConstants
{
    /// <summary>Entry n holds n, but for four entries that a desktop moves.</summary>
    public static readonly int[] keys = [.. Enumerable.Range(0, 21)];

    public static void applyDesktopKeys()
    {
        for (int i = 12; i <= 15; i++)
            keys[i] = i + 3;
    }

    public static void reset()
    {
        for (int i = 0; i < keys.Length; i++)
            keys[i] = i;
    }
}
