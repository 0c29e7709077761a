namespace Quorvane.Game;

/// <summary>Where speech bubbles and signs stand in this frame, on the screen: a later bubble rises above those it would cover.</summary>
static class BubbleRoom
{
    static readonly List<Box> boxes = [];
    /// <summary>Those of them that stay: speech is gone in a moment.</summary>
    static readonly List<Box> signs = [];

    public static void startFrame()
    {
        boxes.Clear();
        signs.Clear();
    }

    /// <summary>Where the box, which is on the screen, covers no other: above them, or beside them where a low window has no room there.</summary>
    public static Box roomFor(in Box wanted)
    {
        Box free = wanted;
        foreach (var box in boxes)
            if (free.meets(box))
                free = free with { top = box.top - free.height - 2 };
        if (free.top < 1)
            free = beside(wanted);
        boxes.Add(free);
        return free;
    }

    /// <summary>As near as can be; farther away than it is wide nobody would know whose it is.</summary>
    static Box beside(in Box wanted)
    {
        int firstLeft = Math.Max(InfoBubble.leftEdge, GameScreen.getInstance().freeLeft(wanted.top, wanted.height));
        int lastLeft = GameScreen.freeRight(wanted.top, wanted.height) - wanted.width;
        Box nearest = wanted;
        int distance = wanted.width;
        foreach (var box in boxes)
            foreach (int left in (ReadOnlySpan<int>)[box.left - wanted.width - 1, box.left + box.width + 1])
                if (left >= firstLeft && left <= lastLeft && Math.Abs(left - wanted.left) < distance && !isTaken(wanted with { left = left }))
                    (nearest, distance) = (wanted with { left = left }, Math.Abs(left - wanted.left));
        return nearest;
    }

    /// <summary>A sign on the map takes its place before those who speak.</summary>
    public static void take(int left, int top, int width, int height)
    {
        var sign = new Box(left, top, width, height);
        boxes.Add(sign);
        signs.Add(sign);
    }

    /// <summary>Somebody's words stand there: what the HUD would write over them has to wait.</summary>
    public static bool isTaken(in Box place) => isIn(boxes, place);

    public static bool isTaken(int left, int top, int width, int height) => isTaken(new Box(left, top, width, height));

    /// <summary>A sign stays there: what would cover it needs another place.</summary>
    public static bool hasSign(in Box place) => isIn(signs, place);

    static bool isIn(List<Box> taken, in Box place)
    {
        foreach (var box in taken)
            if (box.meets(place))
                return true;
        return false;
    }

    public static IEnumerable<Box> all => boxes;

    public static void reset() => startFrame();
}
