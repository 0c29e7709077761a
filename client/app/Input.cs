namespace Quorvane.App;

/// <summary>Keys and taps are asked for here. Whoever gets one has used it up: it acts once, whoever takes it.</summary>
public static class Input
{
    /// <summary>The key went down since the last frame; see <see cref="KeySlot"/>.</summary>
    public static bool takeKey(int slot)
    {
        bool pressed = GameCanvas.keyPressed[slot];
        GameCanvas.keyPressed[slot] = false;
        return pressed;
    }

    /// <summary>The rectangle was tapped: pressed and released without a drag.</summary>
    public static bool takeTap(int x, int y, int w, int h)
    {
        if (!GameCanvas.isPointerClick || !GameCanvas.isPointerJustDown || !GameCanvas.isPointerHoldIn(x, y, w, h))
            return false;
        GameCanvas.isPointerClick = GameCanvas.isPointerJustDown = false;
        return true;
    }

    /// <summary>The code of the last printable key, 0 when there is none or somebody has taken it.</summary>
    public static int takePrintableKey()
    {
        int code = GameCanvas.lastPrintableKey;
        GameCanvas.lastPrintableKey = 0;
        return code;
    }
}
