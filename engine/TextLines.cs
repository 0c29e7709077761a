using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>Texts that were drawn lately, each as one picture. The longest unused go first.</summary>
sealed class TextLines(Glyphs glyphs)
{
    /// <summary>Pixels of one font's kept lines: 4 MB. What the last two frames show stays in any case.</summary>
    const int MaxPixels = 1 << 20;

    internal sealed record Line(Texture texture, int margin)
    {
        internal int lastFrame;
    }

    // composing happens here, so that texts which change all the time leave no garbage
    static byte[] letterBuffer = [], outlineBuffer = [], fadeBuffer = [], pixelBuffer = [];

    readonly Dictionary<(string, TextColor), LinkedListNode<((string, TextColor) key, Line line)>> known = [];
    readonly LinkedList<((string, TextColor) key, Line line)> byUse = [];
    int pixels;

    internal Line get(string text, in TextColor color)
    {
        var key = (text, color);
        if (known.TryGetValue(key, out var node))
        {
            if (node != byUse.First)
            {
                byUse.Remove(node);
                byUse.AddFirst(node);
            }
            node.Value.line.lastFrame = Window.frame;
            return node.Value.line;
        }

        var line = compose(text, color);
        line.lastFrame = Window.frame;
        known[key] = byUse.AddFirst((key, line));
        pixels += line.texture.width * line.texture.height;
        while (pixels > MaxPixels && byUse.Last!.Value.line.lastFrame < Window.frame - 1)
            dropLast();
        return line;
    }

    void dropLast()
    {
        var (key, line) = byUse.Last!.Value;
        byUse.RemoveLast();
        known.Remove(key);
        pixels -= line.texture.width * line.texture.height;
        line.texture.Dispose();
    }

    Line compose(string text, in TextColor color)
    {
        // letters may lean out of their box, and stacked accents rise above the line
        int margin = glyphs.lineHeight / 4 + color.outline;
        int width = Math.Min((int)MathF.Ceiling(glyphs.measure(text)) + 2 * margin, Texture.MaxSide);
        int height = glyphs.lineHeight + 2 * margin;
        var letters = cleared(ref letterBuffer, width * height);
        float pen = margin;
        foreach (char character in text)
        {
            var glyph = glyphs.glyph(character);
            add(letters, width, height, glyph, (int)MathF.Round(pen) + glyph.left, margin + glyphs.baseline + glyph.top);
            pen += glyph.advance;
        }

        var around = color.outline > 0 ? widen(letters, width, height, color.outline) : letters;
        var rgba = cleared(ref pixelBuffer, width * height * 4);
        var output = MemoryMarshal.Cast<byte, Rgba>(rgba);
        for (int i = 0; i < output.Length; i++)
            if (around[i] > 0)
                output[i] = color.outline > 0 ? blend(color, letters[i], around[i]) : color.fill with { a = letters[i] };
        return new Line(Texture.createForDrawing(width, height, rgba), margin);
    }

    static Span<byte> cleared(ref byte[] buffer, int length)
    {
        if (buffer.Length < length)
            buffer = new byte[length * 2];
        var part = buffer.AsSpan(0, length);
        part.Clear();
        return part;
    }

    static void add(Span<byte> letters, int width, int height, Glyphs.Glyph glyph, int x, int y)
    {
        for (int row = Math.Max(0, -y); row < glyph.height && y + row < height; row++)
            for (int column = Math.Max(0, -x); column < glyph.width && x + column < width; column++)
            {
                ref byte pixel = ref letters[(y + row) * width + x + column];
                pixel = (byte)Math.Min(pixel + glyph.coverage[row * glyph.width + column], 255);
            }
    }

    /// <summary>Each pixel becomes the strongest of a disc around it, whose rim fades over a pixel.</summary>
    static Span<byte> widen(ReadOnlySpan<byte> letters, int width, int height, int radius)
    {
        var wide = cleared(ref outlineBuffer, letters.Length);
        var faded = cleared(ref fadeBuffer, letters.Length);
        for (int squared = 0; squared <= (radius + 1) * (radius + 1); squared++)
        {
            float strength = Math.Min(radius + 0.5f - MathF.Sqrt(squared), 1);
            if (strength <= 0)
                break;

            var source = letters;
            for (int dy = -radius; dy <= radius; dy++)
                for (int dx = -radius; dx <= radius; dx++)
                {
                    if (dx * dx + dy * dy != squared)
                        continue;
                    if (strength < 1 && source == letters)
                        source = fade(letters, faded, (int)(strength * 256));
                    int from = Math.Max(0, -dx), to = width - Math.Max(0, dx);
                    for (int row = Math.Max(0, -dy); row < height - Math.Max(0, dy); row++)
                        strongest(wide.Slice((row + dy) * width + dx + from, to - from), source.Slice(row * width + from, to - from));
                }
        }
        return wide;
    }

    static ReadOnlySpan<byte> fade(ReadOnlySpan<byte> letters, Span<byte> faded, int strength)
    {
        for (int i = 0; i < letters.Length; i++)
            faded[i] = (byte)(letters[i] * strength >> 8);
        return faded;
    }

    static void strongest(Span<byte> wide, ReadOnlySpan<byte> letters)
    {
        int i = 0;
        for (; i <= wide.Length - Vector<byte>.Count; i += Vector<byte>.Count)
            Vector.Max(new Vector<byte>(wide[i..]), new Vector<byte>(letters[i..])).CopyTo(wide[i..]);
        for (; i < wide.Length; i++)
            wide[i] = Math.Max(wide[i], letters[i]);
    }

    /// <summary>The letters over their outline.</summary>
    static Rgba blend(in TextColor color, int letter, int around)
    {
        int share = letter * 255 / around;
        return new Rgba(mix(color.outlineFill.r, color.fill.r), mix(color.outlineFill.g, color.fill.g),
            mix(color.outlineFill.b, color.fill.b), (byte)around);

        byte mix(int from, int to) => (byte)(from + (to - from) * share / 255);
    }
}
