namespace Quorvane.Game;

/// <summary>
/// Names and numbers over the world. What stands still keeps its place; a name that would lie on another one stands higher,
/// and so does a number that would begin on a name.
/// </summary>
public static class WorldWriting
{
    const int LineHeight = 11, MostLifts = 4;

    readonly record struct Place(int left, int top, int width)
    {
        public bool meets(in Place other) => left < other.left + other.width && other.left < left + width && Math.Abs(top - other.top) < LineHeight;
    }

    // those who stay are painted last: who walks gives way to their places in the frame before
    static readonly List<Place> fixedNames = [], movingNames = [], settledNames = [];

    /// <summary>The name of somebody who stays where they are.</summary>
    public static void paintFixedName(DrawContext g, TextFont font, string name, int x, int y) => paint(g, font, name, x, y, fixedNames);

    /// <summary>The name of somebody who walks: it gives way to the others. Gives how much higher it stands for that.</summary>
    public static int paintName(DrawContext g, TextFont font, string name, int x, int y) => paint(g, font, name, x, y, movingNames);

    static int paint(DrawContext g, TextFont font, string name, int x, int y, List<Place> own)
    {
        int width = font.getWidth(name);
        var place = new Place(x - width / 2, y, width);
        for (int i = 0; i < MostLifts && isTaken(place, own); i++)
            place = place with { top = place.top - LineHeight };
        own.Add(place);
        font.drawOverWorld(g, name, x, place.top, TextFont.alignCenter);
        return y - place.top;
    }

    static bool isTaken(in Place place, List<Place> own) => meets(place, own) || own == movingNames && meets(place, settledNames);

    static bool meets(in Place place, List<Place> others)
    {
        foreach (var other in others)
            if (place.meets(other))
                return true;
        return false;
    }

    /// <summary>A frame begins, whatever the game's steps do: more than one may show the same step.</summary>
    public static void startFrame()
    {
        settledNames.Clear();
        settledNames.AddRange(fixedNames);
        fixedNames.Clear();
        movingNames.Clear();
    }

    /// <summary>Where a number above the point begins, so that it rises from above the names there.</summary>
    public static int above(string text, int x, int y)
    {
        int width = TextFont.outlineRed.getWidth(text);
        var place = new Place(x - width / 2, y, width);
        for (int i = 0; i < MostLifts && (meets(place, movingNames) || meets(place, settledNames) || meets(place, fixedNames)); i++)
            place = place with { top = place.top - LineHeight };
        return place.top;
    }

    public static void reset()
    {
        fixedNames.Clear();
        movingNames.Clear();
        settledNames.Clear();
    }
}
