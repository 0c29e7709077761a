using SkiaSharp;

namespace Quorvane.Art;

/// <summary>
/// One background layer: flat paper cuts without ink on a strip that repeats sideways without a seam. It holds everything twice,
/// the second time in other sizes and places, so that a view hardly ever shows the same hill or kite again.
/// </summary>
public sealed class Strip(Canvas g, Mood mood, int height)
{
    /// <summary>What is drawn fills this much, the picture twice as much.</summary>
    public const int Width = 256, PictureWidth = 2 * Width;
    public readonly Mood mood = mood;
    public readonly int height = height;

    // how the second one differs: size, seen from a fixed point, and place
    (float x, float y, float size, float dx, float dy) second = (0, 0, 1, 0, 0);

    public Strip hazy(float part) => new(g, mood.hazy(part), height) { second = second };

    /// <summary>With less light of its own: what shines behind must not outshine what one walks on.</summary>
    public Strip dim(float part) => new(g, mood with { accent = mix(mood.accent, mood.mist, part) }, height) { second = second };

    /// <summary>For something that stands on the lower border and reaches so high.</summary>
    public Strip standing(float x, float up)
    {
        float largest = Math.Min(1.4f, height * .94f / up);
        return new(g, mood, height) { second = (x, height, .66f + (largest - .66f) * chance(x), (chance(x + 7) - .5f) * 24, 0) };
    }

    /// <summary>For something that keeps its size, as what stands beside it does.</summary>
    public Strip aside(float x) => new(g, mood, height) { second = (0, 0, 1, (chance(x) - .5f) * 44, 0) };

    /// <summary>For something in the sky.</summary>
    public Strip floating(float x, float y) =>
        new(g, mood, height) { second = (x, y, .72f + .42f * chance(x), (chance(x + 3) - .5f) * 80, (chance(x + 5) - .5f) * height * .2f) };

    /// <summary>For something that the picture holds only once.</summary>
    public Strip once() => new(g, mood, height) { second = default };

    static float chance(float x) => x * .618034f % 1;

    public void fill(SKPath shape, SKColor colour) => everywhere(() => g.fill(shape, colour));
    public void fill(SKPath shape, uint rgb, int alpha = 255) => fill(shape, colour(rgb, alpha));

    /// <summary>A cut-out with a pale upper edge.</summary>
    public void paper(SKPath shape, uint rgb, uint edge, float width = .9f)
    {
        fill(shape, edge);
        fill(shape.and(shape.move(0, width)), rgb);
    }

    public void island(float x, float y, float w, bool tree) => floating(x, y).everywhere(() => Places.skyIsland(g, mood, x, y, w, tree));

    void everywhere(Action draw)
    {
        var (x, y, size, dx, dy) = second;
        for (int i = -2; i <= 2; i++)
        {
            if (i % 2 == 0)
                g.at(i * Width, 0, draw);
            else if (size > 0)
                g.at(i * Width + dx + x * (1 - size), dy + y * (1 - size), draw, size, size);
        }
    }

    /// <summary>A flat band over the whole width.</summary>
    public void band(float y, float h, uint rgb) => g.box(0, y, PictureWidth, h, rgb);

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
