namespace Quorvane.App;

public partial class GameCanvas
{
    public static bool[] keyPressed = new bool[30], keyReleased = new bool[30], keyHold = new bool[30];
    public static int lastPrintableKey;
    public static long lastInputTime;
    public static bool isPointerDown, isPointerJustDown, isPointerClick, isPointerMove, isPointerInUse;
    public static int px, py, pxFirst, pyFirst, pxLast, pyLast, pxMouse, pyMouse;
    public static (int x, int y)[] dragPoints = new (int, int)[4];
    public static int dragIndex;
    public static int wheelDelta;

    public void onKeyPressed(int code) { }
    public void onKeyReleased(int code) { }
    public void textTyped(string text) { }
    public void pointerPressed(int x, int y) { }
    public void pointerDragged(int x, int y) { }
    public void pointerReleased(int x, int y) { }
    public void pointerHover(int x, int y) { }
    public void scrollWheel(int delta) { }

    public static void clearKeyPressed() { }
    public static void clearKeyHold() { }
    public static void clearAllPointerEvent() { }
    public static bool isPointerHoldIn(int x, int y, int w, int h) => default;
    public static bool isPointerInRect(int x, int y, int w, int h) => default;
    public static bool isMouseIn(int x, int y, int w, int h) => default;
    public static bool isInGameView(int x, int y) => default;
}
