namespace Quorvane.Platform;

/// <summary>The mouse or the finger, as whatever is drawn sees it. The canvas keeps it up to date.</summary>
public static class Pointer
{
    public static int x, y;
    public static bool isDown;
    /// <summary>Released in this frame, and nobody has used it yet.</summary>
    public static bool isClick;

    /// <summary>It is down or was released in this frame, and lies in the rectangle; edges count.</summary>
    public static bool isIn(int left, int top, int w, int h) =>
        (isDown || isClick) && left <= x && x <= left + w && top <= y && y <= top + h;

    public static void reset()
    {
        x = y = 0;
        isDown = isClick = false;
    }
}
