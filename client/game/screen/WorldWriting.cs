namespace Quorvane.Game;

/// <summary>
/// Names and numbers over the world, in map pixels. What stands still keeps its place; a name that would lie on another one
/// stands higher, and so does a number that would begin or stay on anything that is to be read.
/// </summary>
public static class WorldWriting
{
    const int LineHeight = 11, MostLifts = 4, BarRoom = 10, Spare = 3;
    /// <summary>Letters. A server may send thousands, and it takes long to outline them.</summary>
    const int LongestName = 100;
    /// <summary>Room for the outline on both sides: without it two names would read as one.</summary>
    const int OutlineRoom = 4;

    // those who stay are painted last: who walks gives way to their places in the frame before
    static readonly List<Box> fixedNames = [], movingNames = [], settledNames = [];
    static readonly List<Box> others = [];
    // on the screen; the HUD is painted after the names
    static readonly List<Box> hudLines = [], lastHudLines = [];

    /// <summary>The name of somebody who stays where they are.</summary>
    public static void paintFixedName(DrawContext g, TextFont font, string name, int x, int y) => paint(g, font, name, x, y, fixedNames);

    /// <summary>The name of somebody who walks: it gives way to the others. Gives how much higher it stands for that.</summary>
    /// <param name="lift">how much higher it stood in the frame before</param>
    public static int paintName(DrawContext g, TextFont font, string name, int x, int y, int lift) => paint(g, font, name, x, y, movingNames, lift);

    /// <summary>The same for a name that begins at x, behind a small bar.</summary>
    public static int paintNameBesideBar(DrawContext g, TextFont font, string name, int x, int y, int lift) =>
        paint(g, font, name, x, y, movingNames, lift, isBesideBar: true);

    static int paint(DrawContext g, TextFont font, string name, int x, int y, List<Box> own, int lift = 0, bool isBesideBar = false)
    {
        name = cut(name);
        int width = font.getWidth(name) + OutlineRoom;
        var place = isBesideBar ? new Box(x - BarRoom, y, BarRoom + width, LineHeight) : new Box(x - width / 2, y, width, LineHeight);
        // names nod with their heads: one that has given way comes down only where there is room to spare
        var wanted = lift > 0 ? place with { top = y - Spare, height = LineHeight + 2 * Spare } : place;
        for (int i = 0; i < MostLifts && nameAt(i == 0 ? wanted : place, own) is { } other; i++)
            place = place with { top = Math.Min(place.top, other.top - LineHeight) };
        own.Add(place);
        if (firstAt(place.onScreen, lastHudLines) == null)
            font.drawOverWorld(g, name, x, place.top, isBesideBar ? TextFont.alignLeft : TextFont.alignCenter);
        return y - place.top;
    }

    /// <summary>A line of the HUD. Names that would lie under it are left out: neither could be read.</summary>
    public static void paintHudLine(DrawContext g, TextFont font, string text, int x, int y, int align)
    {
        text = cut(text);
        int width = font.getWidth(text);
        int left = align == TextFont.alignLeft ? x : align == TextFont.alignRight ? x - width : x - width / 2;
        cover(new Box(left, y, width, LineHeight));
        font.drawOverWorld(g, text, x, y, align);
    }

    static string cut(string text) => text.Length <= LongestName ? text : text[..LongestName];

    /// <summary>Something on the screen that names would lie under.</summary>
    internal static void cover(in Box place) => hudLines.Add(place);

    static Box? nameAt(in Box place, List<Box> own) => firstAt(place, own) ?? (own == movingNames ? firstAt(place, settledNames) : null);

    static Box? firstAt(in Box place, List<Box> boxes)
    {
        foreach (var other in boxes)
            if (place.meets(other))
                return other;
        return null;
    }

    /// <summary>A frame begins, whatever the game's steps do: more than one may show the same step.</summary>
    public static void startFrame()
    {
        settledNames.Clear();
        settledNames.AddRange(fixedNames);
        fixedNames.Clear();
        movingNames.Clear();
        others.Clear();
        lastHudLines.Clear();
        lastHudLines.AddRange(hudLines);
        hudLines.Clear();
    }

    /// <summary>Something else that numbers keep away from.</summary>
    public static void take(int left, int top, int width, int height) => others.Add(new Box(left, top, width, height));

    /// <summary>
    /// Where a number begins that rises so far from the point: above the names there, and so that it stays on no name, bar, sign,
    /// speech or other number, nor on a line of the HUD if that is near. Below the view's upper edge it can always be read.
    /// </summary>
    public static int above(string text, int x, int y, int rise)
    {
        const int Far = 45; // nobody would know whose number it is
        Box[] names = [.. fixedNames, .. movingNames];
        Box[] world = [.. names, .. others, .. GameScreen.restingTexts(), .. BubbleRoom.all.Select(static box => box.onMap)];
        var place = placeOf(text, x, y);
        int top = beginOf(place, rise, names, [.. world, .. hudLines.Select(static line => line.onMap)]);
        if (y - top > Far)
            top = beginOf(place, rise, names, world);
        return y < GameScreen.camY ? top : Math.Max(top, GameScreen.camY + rise);
    }

    /// <summary>The lowest place that is clear of the names there, and of everything where the number stays.</summary>
    static int beginOf(Box place, int rise, Box[] names, Box[] all)
    {
        int before;
        do
        {
            before = place.top;
            place = place with { top = clearOf(names, place) };
            place = place with { top = clearOf(all, place with { top = place.top - rise }) + rise };
        }
        while (place.top != before);
        return place.top;
    }

    /// <summary>The place's upper edge, or one above the first thing that it would cover.</summary>
    static int clearOf(Box[] taken, Box place)
    {
        foreach (var box in taken)
            if (box.meets(place))
                return box.top - place.height;
        return place.top;
    }

    /// <summary>Of a number that is centred on x, with its outline.</summary>
    internal static Box placeOf(string text, int x, int y)
    {
        int width = TextFont.outlineRed.getWidth(text) + OutlineRoom;
        return new Box(x - width / 2, y, width, LineHeight);
    }

    public static void reset()
    {
        fixedNames.Clear();
        movingNames.Clear();
        settledNames.Clear();
        others.Clear();
        hudLines.Clear();
        lastHudLines.Clear();
    }
}
