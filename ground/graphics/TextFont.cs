namespace Quorvane.Graphics;

/// <summary>
/// Measures and draws text. At zoom level 1 glyphs are cut from a sheet; above it a font file is drawn at device size.
/// </summary>
public partial class TextFont
{
    public const int alignLeft = 0, alignRight = 1, alignCenter = 2;

    // colour kinds of the floating texts
    public const int kindRed = 0, kindYellow = 1, kindGreen = 2, kindYellowOutline = 3, kindWhiteOnGrey = 4, kindOrange = 5,
        kindYellowOutline2 = 6, kindWhiteOutline = 7, kindGreenOutline = 8, kindRedOutline = 9, kindBlueOutline = 10;

    const int FirstOutlinedStyle = 25;

    static bool usesSheets => DrawContext.zoomLevel == 1;

    public int getWidth(string text) => usesSheets ? sheetWidth(text) : getWidthGUI(text);

    /// <summary>The text, or as much of it as there is room for.</summary>
    public string shorten(string text, int room)
    {
        if (getWidth(text) <= room)
            return text;
        const string more = "...";
        room -= getWidth(more);
        int length = 0;
        for (float width = 0; length < text.Length && toLogical(width += pixelWidth(text[length])) <= room;)
            length++;
        return text[..length].TrimEnd() + more;
    }

    public int getHeight() => usesSheets ? height : height / DrawContext.zoomLevel;

    public void drawString(DrawContext g, string text, int x, int y, int align)
    {
        if (usesSheets)
            drawSheetString(g, text, x, y, align, null);
        else
            drawStringImpl(g, text, x, y, align, 0);
    }

    /// <summary>With a shadow below it in another font's colour.</summary>
    public void drawString(DrawContext g, string text, int x, int y, int align, TextFont? shadow)
    {
        if (usesSheets)
        {
            drawSheetString(g, text, x, y, align, shadow);
            return;
        }
        if (shadow != null)
            drawStringImpl(g, text, x, y + 1, align, shadow.style);
        drawStringImpl(g, text, x, y, align, 0);
    }

    public void drawStringOutline(DrawContext g, string text, int x, int y, int align) => drawString(g, text, x, y, align);

    /// <summary>With a line around it in another font's colour; only a shadow at zoom level 1.</summary>
    public void drawStringOutline(DrawContext g, string text, int x, int y, int align, TextFont? outline) =>
        drawStringBorder(g, text, x, y, align, outline);

    /// <summary>Lines no wider than maxWidth, cut at spaces where there are any, or else behind a hyphen.</summary>
    public string[] splitFontArray(string text, int maxWidth)
    {
        var list = splitFontList(text, maxWidth);
        var lines = new string[list.size()];
        for (int i = 0; i < lines.Length; i++)
            lines[i] = list.elementAt(i)!;
        return lines;
    }

    /// <summary>As few lines as splitFontArray gives, but of even length: a short text doesn't end in a lonely word.</summary>
    public string[] splitEvenly(string text, int maxWidth)
    {
        const int MostLines = 4;
        string[] lines = splitFontArray(text, maxWidth);
        if (lines.Length is < 2 or > MostLines)
            return lines;
        int low = Math.Min(maxWidth, text.Split(' ', '\n').Max(getWidth) + 1), high = maxWidth;
        while (low < high)
        {
            int middle = (low + high) / 2;
            string[] narrower = splitFontArray(text, middle);
            if (narrower.Length > lines.Length)
                low = middle + 1;
            else
                (high, lines) = (middle, narrower);
        }
        return lines;
    }

    public ObjectList<string> splitFontList(string text, int maxWidth)
    {
        var lines = new ObjectList<string>();
        int start = 0, lastSpace = -1, behindHyphen = -1;
        float width = 0;
        for (int i = 0; i < text.Length; i++)
        {
            char character = text[i];
            if (character is '\n' or '\b')
            {
                endLine(i, i + 1);
                continue;
            }

            if (character == ' ')
                lastSpace = i;
            if (i > 0 && text[i - 1] == '-')
                behindHyphen = i;
            width += pixelWidth(character);
            // a letter wider than the line has it for itself
            if (toLogical(width) <= maxWidth || i == start)
                continue;
            if (lastSpace >= 0)
                endLine(lastSpace, lastSpace + 1);
            else if (behindHyphen > start + 1) // no sign of a number
                endLine(behindHyphen, behindHyphen);
            else
                endLine(i, i);
            // measured anew from where the next line begins
            i = start - 1;
        }

        if (!string.IsNullOrWhiteSpace(text[start..]))
            lines.addElement(text[start..]);
        return lines;

        void endLine(int end, int next)
        {
            lines.addElement(text[start..end]);
            (start, lastSpace, width) = (next, -1, 0);
        }
    }

    float pixelWidth(char character) => usesSheets ? sheetAdvance(character) : glyphs?.advance(character) ?? 0;

    static int toLogical(float pixels) => (int)pixels / DrawContext.zoomLevel;
}
