using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The colours of this world. Everything else is computed from them, so that all pictures share one light.</summary>
public static class Palette
{
    public const uint Ink = 0x38213A, BrownLine = 0x5A331C;
    public const uint Paper = 0xFFF6DF, Cream = 0xF2DFB8, Sun = 0xFFD25A, Saffron = 0xF29F33, Vermilion = 0xE4573D, Wine = 0xA8324A;
    public const uint Plum = 0x7A4484, Indigo = 0x3D5296, Lake = 0x2F8FB0, Sky = 0x8FDCEB, Leaf = 0x7DBE4B;
    public const uint Moss = 0x47904F, Pine = 0x2B6660, Teal = 0x3E9C8C, Clay = 0xC27C4E, Umber = 0x8A4F3E, Bamboo = 0xE0B566;
    public const uint Wood = 0xB97B45, Stone = 0xB9A99B, SkinA = 0xF7C08F, SkinB = 0xAEDDB0, Rust = 0xB5483A;

    // fills that the client paints by itself; pictures join them without a seam
    public static readonly uint Panel = painted(0xDAC9B4), Separator = painted(0xCE5E0C), FramedBox = painted(0xFFE5C7), FramedBoxGreen = painted(0xB7E8B0);
    public static readonly uint MessageBox = painted(0xF0E6C3), MessageEdge = painted(0xDFD08F), MessageLine = painted(0x8E855B);

    /// <summary>The client divides each channel by 256, so that its fills come out one step darker than written.</summary>
    static uint painted(uint rgb) => (rgb >> 16) * 255 / 256 << 16 | (rgb >> 8 & 255) * 255 / 256 << 8 | (rgb & 255) * 255 / 256;

    public static SKColor colour(uint rgb, int alpha = 255) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)alpha);

    public static uint rgb(SKColor c) => (uint)(c.Red << 16 | c.Green << 8 | c.Blue);

    public static SKColor mix(SKColor a, SKColor b, float part) => new(
        (byte)(a.Red + (b.Red - a.Red) * part), (byte)(a.Green + (b.Green - a.Green) * part), (byte)(a.Blue + (b.Blue - a.Blue) * part), a.Alpha);

    public static uint mix(uint a, uint b, float part) => rgb(mix(colour(a), colour(b), part));

    /// <summary>Turns the hue part of the way to a target, scales the strength, lifts (+) or lowers (-) the lightness.</summary>
    public static SKColor shift(SKColor c, float hue, float part, float chroma, float light)
    {
        c.ToHsl(out float h, out float s, out float l);
        float turn = (hue - h + 540) % 360 - 180;
        if (hue > 200 && h > 64 && h < hue)
            turn = hue - h; // greens cool down through teal, never through yellow
        float strength = s * (1 - Math.Abs(l / 50 - 1)) * chroma; // of the colour, not the HSL saturation
        l = light > 0 ? l + (100 - l) * light : l * (1 + light);
        s = Math.Min(88, strength / Math.Max(.05f, 1 - Math.Abs(l / 50 - 1)));
        return SKColor.FromHsl((h + turn * part + 360) % 360, s, l, c.Alpha);
    }
}

/// <summary>The tones of one dyed cloth or paper.</summary>
public sealed class Ramp
{
    public readonly SKColor light, main, shade, deep, line;

    public Ramp(uint rgb)
    {
        var bruise = Palette.colour(0x4A2A50);
        main = Palette.colour(rgb);
        light = Palette.shift(main, 52, .16f, .82f, .42f);
        shade = Palette.mix(Palette.shift(main, 278, .1f, .94f, -.18f), bruise, .07f);
        deep = Palette.mix(Palette.shift(main, 278, .18f, .84f, -.34f), bruise, .12f);
        line = Palette.mix(deep, Palette.colour(Palette.Ink), .6f);
    }

    public static implicit operator Ramp(uint rgb) => new(rgb);
}
