using System.Diagnostics.CodeAnalysis;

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

    /// <summary>The pointer went up in this frame and had not been dragged.</summary>
    public static bool isTap => GameCanvas.isPointerClick && GameCanvas.isPointerJustDown;

    /// <summary>A tap, wherever it was.</summary>
    public static bool takeTap()
    {
        if (!isTap)
            return false;
        GameCanvas.isPointerClick = GameCanvas.isPointerJustDown = false;
        return true;
    }

    /// <summary>The rectangle was tapped: pressed and released without a drag.</summary>
    public static bool takeTap(int x, int y, int w, int h) => GameCanvas.isPointerHoldIn(x, y, w, h) && takeTap();

    /// <summary>
    /// The command was chosen, by its key or by a tap. One that can't be seen has its key only: it may lie under a visible button.
    /// </summary>
    public static bool takeCommand([NotNullWhen(true)] CommandButton? command, int key, bool isVisible = true)
    {
        if (command == null || !takeKey(key) && !(isVisible && Screen.isCommandTouched(command)))
            return false;
        takeTap();
        Screen.selectedCommand = -1;
        return true;
    }

    public static void perform(CommandButton? command, int key, bool isVisible = true)
    {
        if (takeCommand(command, key, isVisible))
            command.performAction();
    }

    /// <summary>The commands at the lower edge. Without a caption the middle one can't be seen.</summary>
    public static void performBar(CommandButton? left, CommandButton? center, CommandButton? right)
    {
        perform(center, KeySlot.fire, isVisible: !string.IsNullOrEmpty(center?.caption));
        perform(left, KeySlot.leftSoft);
        perform(right, KeySlot.rightSoft);
    }

    /// <summary>The code of the last printable key, 0 when there is none or somebody has taken it.</summary>
    public static int takePrintableKey()
    {
        int code = GameCanvas.lastPrintableKey;
        GameCanvas.lastPrintableKey = 0;
        return code;
    }
}
