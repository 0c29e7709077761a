namespace Quorvane.Game;

/// <summary>Where speech bubbles and signs stand in this frame, on the screen: a later bubble rises above those it would cover.</summary>
static class BubbleRoom
{
    static readonly List<Box> boxes = [];

    public static void startFrame() => boxes.Clear();

    /// <summary>How much higher the box has to stand, on the screen; it stays inside the view.</summary>
    public static int liftOf(int left, int top, int width, int height)
    {
        var free = new Box(left, top, width, height);
        foreach (var box in boxes)
            if (free.meets(box))
                free = free with { top = box.top - height - 2 };
        if (free.top < 1)
            free = free with { top = top };
        boxes.Add(free);
        return top - free.top;
    }

    /// <summary>A sign on the map takes its place before those who speak.</summary>
    public static void take(int left, int top, int width, int height) => boxes.Add(new Box(left, top, width, height));

    /// <summary>Somebody's words stand there: what the HUD would write over them has to wait.</summary>
    public static bool isTaken(int left, int top, int width, int height)
    {
        foreach (var box in boxes)
            if (box.meets(new Box(left, top, width, height)))
                return true;
        return false;
    }

    public static IEnumerable<Box> all => boxes;

    public static void reset() => boxes.Clear();
}
