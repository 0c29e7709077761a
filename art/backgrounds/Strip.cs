using SkiaSharp;

namespace Quorvane.Art;

/// <summary>One background layer: flat paper cuts without ink on a strip that repeats sideways without a seam.</summary>
public sealed class Strip(Canvas g, Mood mood, int height)
{
    public const int Width = 256;
    public readonly Mood mood = mood;
    public readonly int height = height;

    public Strip hazy(float part) => new(g, mood.hazy(part), height);

    public void fill(SKPath shape, SKColor colour) => g.wrap(Width, () => g.fill(shape, colour));
    public void fill(SKPath shape, uint rgb, int alpha = 255) => fill(shape, colour(rgb, alpha));

    /// <summary>A cut-out with a pale upper edge.</summary>
    public void paper(SKPath shape, uint rgb, uint edge, float width = .9f)
    {
        fill(shape, edge);
        fill(shape.and(shape.move(0, width)), rgb);
    }

    public void island(float x, float y, float w, bool tree) => g.wrap(Width, () => Places.skyIsland(g, mood, x, y, w, tree));

    /// <summary>A flat band over the whole width.</summary>
    public void band(float y, float h, uint rgb) => g.box(0, y, Width, h, rgb);

    /// <summary>Solid from a row down: for layers under which the client fills nothing.</summary>
    public void floor(float row, uint rgb) =>
        paper(ground(height - row, height - row + 1.6f, height - row, height - row + 2), rgb, mix(rgb, mood.rock.edge, .3f));

    /// <summary>Ground below a wavy line; its heights, counted up from the lower border, are spread evenly over the width.</summary>
    public SKPath ground(params float[] ups)
    {
        int n = ups.Length;
        var points = new List<Point> { (-Width, height + 90) };
        for (int i = -n; i <= 2 * n; i++)
            points.Add(((i + .5f) * Width / n, height - ups[(i + n) % n]));
        points.Add((2 * Width, height + 90));
        return curve(true, .5f, [.. points]).and(box(-20, -200, Width + 40, height + 260));
    }

    /// <summary>Ground whose last rows are flat, as the client goes on with the colour of the lowest one.</summary>
    public void land(uint rgb, uint edge, params float[] ups)
    {
        paper(ground(ups), rgb, edge);
        band(height - 2, 2, rgb);
    }
}
