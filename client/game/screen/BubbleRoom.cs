namespace Quorvane.Game;

/// <summary>Where speech bubbles stand in this frame: a later one rises above those it would cover.</summary>
static class BubbleRoom
{
    readonly record struct Box(int left, int top, int width, int height);

    static readonly List<Box> boxes = [];
    static int frame;

    /// <summary>How much higher the box has to stand, on the screen; it stays inside the view.</summary>
    public static int liftOf(int left, int top, int width, int height)
    {
        startFrame();
        int free = top;
        foreach (var box in boxes)
            if (left < box.left + box.width && box.left < left + width && free < box.top + box.height && box.top < free + height)
                free = box.top - height - 2;
        if (free < 1)
            free = top;
        boxes.Add(new Box(left, free, width, height));
        return top - free;
    }

    /// <summary>A sign on the map takes its place before those who speak.</summary>
    public static void take(int left, int top, int width, int height)
    {
        startFrame();
        boxes.Add(new Box(left, top, width, height));
    }

    static void startFrame()
    {
        if (frame == GameCanvas.gameTick)
            return;
        frame = GameCanvas.gameTick;
        boxes.Clear();
    }

    /// <summary>Somebody's words stand there: what the HUD would write over them has to wait.</summary>
    public static bool isTaken(int left, int top, int width, int height)
    {
        if (frame == GameCanvas.gameTick)
            foreach (var box in boxes)
                if (left < box.left + box.width && box.left < left + width && top < box.top + box.height && box.top < top + height)
                    return true;
        return false;
    }

    public static void reset()
    {
        boxes.Clear();
        frame = 0;
    }
}
