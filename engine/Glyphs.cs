using static StbTrueTypeSharp.StbTrueType;

namespace Quorvane.Engine;

/// <summary>One font at one size. Each glyph is drawn once into memory; whole lines of text are kept as pictures.</summary>
public sealed unsafe class Glyphs
{
    static readonly Dictionary<string, stbtt_fontinfo> fonts = [];

    /// <summary>A glyph's coverage, 0 to 255 a pixel, and where it stands from the pen.</summary>
    internal sealed record Glyph(byte[] coverage, int width, int height, int left, int top, float advance);

    readonly stbtt_fontinfo font;
    readonly float scaleX, scaleY;
    // by character: a page for each 256
    readonly Glyph?[]?[] pages = new Glyph?[]?[256];
    readonly TextLines lines;

    /// <summary>Pixels from the top of one line to the top of the next.</summary>
    public int lineHeight { get; }
    /// <summary>Pixels from the top of a line to the foot of its letters.</summary>
    internal int baseline { get; }

    /// <summary>A TrueType file at the size that gives this line height.</summary>
    public Glyphs(string file, int lineHeight)
    {
        this.lineHeight = lineHeight;
        if (!fonts.TryGetValue(file, out var loaded))
            fonts[file] = loaded = CreateFont(FontFile.read(file), 0) ?? throw new InvalidDataException("No font: " + file);
        font = loaded;

        scaleX = scaleY = stbtt_ScaleForPixelHeight(font, lineHeight);
        // small letters that are a whole number of pixels high have sharp tops
        int x0, y0, x1, y1;
        stbtt_GetCodepointBox(font, 'x', &x0, &y0, &x1, &y1);
        if (y1 > 0)
            scaleY = MathF.Round(y1 * scaleX) / y1;

        int ascent, descent, gap;
        stbtt_GetFontVMetrics(font, &ascent, &descent, &gap);
        baseline = (int)MathF.Round(ascent * scaleX);
        lines = new TextLines(this);
    }

    /// <summary>The width of a text in pixels.</summary>
    public float measure(ReadOnlySpan<char> text)
    {
        float width = 0;
        foreach (char character in text)
            width += advance(character);
        return width;
    }

    public float advance(char character) => glyph(character).advance;

    /// <summary>Draws a text with its top left corner at the place, cut to the clip.</summary>
    public void draw(Painter painter, string text, int x, int y, in TextColor color, in Area clip)
    {
        // most lines of a long text lie above or below its box: nobody needs pictures of them
        if (text.Length == 0 || y + 2 * lineHeight < clip.y || y - lineHeight > clip.y + clip.h)
            return;
        var line = lines.get(text, color);
        float left = Math.Max(x - line.margin, clip.x), top = Math.Max(y - line.margin, clip.y);
        float right = Math.Min(x - line.margin + line.texture.width, clip.x + clip.w);
        float bottom = Math.Min(y - line.margin + line.texture.height, clip.y + clip.h);
        if (right <= left || bottom <= top)
            return;
        painter.draw(line.texture, new Area(left - x + line.margin, top - y + line.margin, right - left, bottom - top),
            new Area(left, top, right - left, bottom - top));
    }

    internal Glyph glyph(char character)
    {
        var page = pages[character >> 8] ??= new Glyph?[256];
        return page[character & 255] ??= rasterize(character);
    }

    Glyph rasterize(char character)
    {
        int index = stbtt_FindGlyphIndex(font, character);
        int advance, bearing, x0, y0, x1, y1;
        stbtt_GetGlyphHMetrics(font, index, &advance, &bearing);
        stbtt_GetGlyphBitmapBox(font, index, scaleX, scaleY, &x0, &y0, &x1, &y1);
        var coverage = new byte[Math.Max(x1 - x0, 0) * Math.Max(y1 - y0, 0)];
        if (coverage.Length > 0)
            fixed (byte* pixels = coverage)
                stbtt_MakeGlyphBitmap(font, pixels, x1 - x0, y1 - y0, x1 - x0, scaleX, scaleY, index);
        return new Glyph(coverage, x1 - x0, y1 - y0, x0, y0, MathF.Round(advance * scaleX));
    }
}

/// <summary>The colour of a text and, where it has one, of the line around it, outline pixels thick.</summary>
public readonly record struct TextColor(Rgba fill, int outline = 0, Rgba outlineFill = default);
