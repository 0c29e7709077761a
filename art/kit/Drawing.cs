using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Shapes in order, back to front: one common ink outline first, then every shape in three flat tones.</summary>
public sealed class Drawing
{
    /// <summary>Light of pictures that the game mirrors.</summary>
    public static readonly Point FromAbove = (-.22f, -.97f);

    readonly record struct Piece(SKPath path, Ramp? ramp, SKColor flat, float shade, float rim, float line, bool inked);
    readonly List<Piece> pieces = [];

    /// <summary>Towards the light.</summary>
    public Point light = (-.55f, -.83f);
    /// <summary>Outline outside the silhouette.</summary>
    public float ink = .95f;
    public SKColor inkColour = Palette.colour(Palette.Ink);
    /// <summary>Line between two shapes.</summary>
    public float inner = .42f;

    /// <summary>A solid form: base, a shade crescent away from the light, a rim towards it.</summary>
    public Drawing add(SKPath path, Ramp ramp, float shade = 1.5f, float rim = .55f, float line = -1, bool inked = true)
    {
        pieces.Add(new(path, ramp, default, shade, rim, line < 0 ? inner : line, inked));
        return this;
    }

    /// <summary>A flat mark without outline: patterns, eyes, folds. The form keeps it inside.</summary>
    public Drawing mark(SKPath path, SKColor colour, SKPath? form = null)
    {
        pieces.Add(new(form == null ? path : path.and(form), null, colour, 0, 0, 0, false));
        return this;
    }

    public Drawing mark(SKPath path, uint rgb, SKPath? form = null) => mark(path, Palette.colour(rgb), form);

    internal void paint(Canvas g)
    {
        if (ink > 0)
            foreach (var p in pieces)
                if (p.inked)
                    g.fillWide(p.path, ink, inkColour, isInk: true);
        foreach (var p in pieces)
        {
            if (p.ramp == null)
            {
                g.fill(p.path, p.flat);
                continue;
            }
            if (p.line > 0)
                g.fillWide(p.path, p.line, p.ramp.line);
            g.fill(p.path, p.ramp.main);
            if (p.shade > 0)
                g.fill(p.path.cut(p.path.move(light.x * p.shade, light.y * p.shade)), p.ramp.shade);
            if (p.rim > 0)
                g.fill(p.path.cut(p.path.move(-light.x * p.rim, -light.y * p.rim)), p.ramp.light);
        }
    }
}
