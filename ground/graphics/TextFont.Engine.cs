using Quorvane.Engine;

namespace Quorvane.Graphics;

// Fonts above zoom level 1.
public partial class TextFont
{
    /// <summary>Device pixels of a line for each zoom level: with 2 more, a line is 12 logical pixels high.</summary>
    static readonly int[] lineHeights = [0, 10, 22, 34, 46];

    /// <summary>By style. Reds, greens and blues are those of dyed cloth: they read on the paper of the panels.</summary>
    static readonly int[] colorTable =
    [
        0x000000, 0xC9361F, 0x4A5CC0, 0xFFFFFF, 0xB06A00, 0x532905, 0x005325, 0x2C8A2C,
        0x70B474, 0xFFEACC, 0x000000, 0x8FDCEB, 0x005325, 0xFFE27A, 0x555555, 0xC24A38,
        0x1F62B0, 0x4B8720, 0xEFEBEF, 0x7A1125, 0xFFDF2F, 0xE44A55, 0x3EF0E3, 0x474747,
        0xF59C38, 0xFF0000, 0xFFAA00, 0x00CC00, 0xFFFFFF, 0x637DFF, 0xF59C38,
    ];

    /// <summary>Text and outline of styles 25 to 31.</summary>
    static readonly (int text, int outline)[] outlinedColors =
    [
        (0xF2503A, Ink), (0xFFD25A, Ink), (0x8FE05A, Ink), (0xFFF6DF, Ink),
        (0x5CC4E8, Ink), (0xF59C38, Ink), (Ink, Ink),
    ];

    const int Ink = 0x38213A;
    static int WorldOutline => DrawContext.zoomLevel;

    /// <summary>Colours of names in the light of the world, by style.</summary>
    static readonly Dictionary<int, int> worldColors = new()
    {
        [1] = 0xFF9C86, [2] = 0x9DB8FF, [4] = 0xFFD25A, [5] = 0xE9BE7A, [6] = 0x7FD08A, [7] = 0x8FE05A,
        [11] = 0x8FDCEB, [13] = 0xFFD25A, [15] = 0xFF9C86, [17] = 0xA8E06A, [18] = 0xFFF6DF, [21] = 0xFF6B5A,
    };

    // bold for captions, a lighter cut for running text and numbers
    const string BoldFile = "OpenSans_SemiCondensed-Bold.ttf", RegularFile = "OpenSans_SemiCondensed-SemiBold.ttf";

    /// <summary>A font file's letters stand this much lower than those of a sheet.</summary>
    const int engineYOffset = 1;

    static readonly Dictionary<string, Glyphs> openFonts = [];

    readonly sbyte style;
    readonly Glyphs? glyphs;
    readonly int yAdjust;

    /// <summary>An engine font by its style, 0 to 31.</summary>
    public TextFont(sbyte style)
    {
        this.style = style;
        bool bold = style is >= 1 and <= 9 or 19 or >= FirstOutlinedStyle;
        yAdjust = style is >= 1 and <= 9 or 19 ? 1 : style is >= 10 and <= 18 ? 2 : 0;
        glyphs = openFont(bold ? BoldFile : RegularFile) ?? openFont(bold ? RegularFile : BoldFile);
        height = lineHeights[DrawContext.zoomLevel] + 2;
    }

    public int getWidthGUI(string text) => glyphs == null ? getWidthFallback(text) : toLogical(glyphs.measure(text));

    /// <summary>A guess for a client without any font file: texts keep their places.</summary>
    public int getWidthFallback(string text) => text.Length * height / 2 / DrawContext.zoomLevel;

    /// <summary>Draws in the colour of another style when one above 0 is given; outlined styles keep their own.</summary>
    public void drawStringImpl(DrawContext g, string text, int x, int y, int align, sbyte styleOverride)
    {
        if (style >= FirstOutlinedStyle)
            drawStringGUI(g, text, x, y, align, styleColor(style));
        else
            drawStringGUI(g, text, x, y, align, new TextColor(tableColor(styleOverride >= 1 ? styleOverride : style)));
    }

    /// <summary>With a line around it in the border font's colour; an outlined font has one of its own already.</summary>
    public void drawStringBorder(DrawContext g, string text, int x, int y, int align, TextFont? border)
    {
        if (usesSheets)
            drawSheetString(g, text, x, y, align, border);
        else if (style >= FirstOutlinedStyle)
            drawStringGUI(g, text, x, y, align, styleColor(style));
        else
            drawStringGUI(g, text, x, y, align, new TextColor(tableColor(style), DrawContext.zoomLevel, tableColor(border?.style ?? 0)));
    }

    /// <summary>Bolder, and with an edge of ink: it reads before every background.</summary>
    public void drawOverWorld(DrawContext g, string text, int x, int y, int align)
    {
        if (usesSheets || openFont(BoldFile) is not { } bold)
        {
            drawStringBorder(g, text, x, y, align, regularBlack);
            return;
        }
        var fill = worldColors.TryGetValue(style, out int softer) ? Rgba.of(softer) : tableColor(style);
        g.drawString(text, x - 1, y - yAdjust + engineYOffset, new LabelStyle(bold, align, new TextColor(fill, WorldOutline, Rgba.of(Ink))));
    }

    void drawStringGUI(DrawContext g, string text, int x, int y, int align, in TextColor color)
    {
        if (glyphs != null)
            g.drawString(text, x - 1, y - yAdjust + engineYOffset, new LabelStyle(glyphs, align, color));
    }

    static Rgba tableColor(int index) => Rgba.of(index < colorTable.Length ? colorTable[index] : 0);

    /// <summary>Of an outlined style.</summary>
    static TextColor styleColor(sbyte style)
    {
        var (text, outline) = outlinedColors[style - FirstOutlinedStyle];
        return new TextColor(Rgba.of(text), DrawContext.zoomLevel, Rgba.of(outline));
    }

    static Glyphs? openFont(string file)
    {
        if (openFonts.TryGetValue(file, out var font))
            return font;
        try
        {
            return openFonts[file] = new Glyphs(Path.Combine(ResourceLoader.root, "fonts", file), lineHeights[DrawContext.zoomLevel]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or IndexOutOfRangeException)
        {
            ErrorLog.once("font " + file, e);
            return null;
        }
    }
}
