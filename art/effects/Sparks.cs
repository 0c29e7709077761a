using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Three tones of one light, from its coloured edge to a nearly white core.</summary>
readonly record struct Glow(uint edge, uint middle, uint core)
{
    public static readonly Glow Fire = new(Vermilion, 0xFFD25A, 0xFFFDF2), Wind = new(0x3FA7D6, 0xA8E6F2, 0xFFFFFF), Leaf = new(0x4FA84E, 0xC6EC6A, 0xFDFFE8),
        Ember = new(0xC9402F, 0xFF9C45, 0xFFF3C0), Sun = new(Saffron, 0xFFE48C, 0xFFFDF2), Plum = new(0x8A4FA0, 0xE5A6E0, 0xFFF4FF), Dust = new(0xD3B284, 0xE9D2A6, Paper);
}

/// <summary>What effects are made of: nested copies of one shape, without ink.</summary>
static class Sparks
{
    /// <summary>The form thrice, each copy smaller towards the centre.</summary>
    public static void nested(Canvas g, Func<float, SKPath> form, Glow k, float middle = .78f, float core = .5f)
    {
        g.fill(form(1), k.edge);
        g.fill(form(middle), k.middle);
        g.fill(form(core), k.core);
    }

    public static void burst(Canvas g, Point c, float r, Glow k, int points = 9, float start = -80) =>
        nested(g, s => star(c, r * s, r * (s < .6f ? .58f : .53f) * s, points, start), k);

    /// <summary>How a burst ends: 0 it breaks into flames that fly apart, 1 and 2 what they leave behind, with a few stars.</summary>
    public static void fade(Canvas g, Point c, float r, int i, Glow k)
    {
        const int Strands = 11;
        var (near, far, width) = i switch { 0 => (.56f, 1.12f, .19f), 1 => (.86f, 1.24f, .11f), _ => (1.1f, 1.32f, .05f) };
        for (int n = 0; n < Strands; n++)
        {
            var d = Point.towards(n * 360f / Strands - 80);
            float w = r * width * (n % 2 == 0 ? 1 : .76f), root = r * near, tip = r * (n % 2 == 0 ? far : far - .14f);
            foreach (var (scale, rgb) in new[] { (1f, k.edge), (.68f, k.middle), (.36f, k.core) })
                g.fill(leaf(c + d * (root + w * (1 - scale)), c + d * (tip - 2 * w * (1 - scale)), w * scale, w * .5f, w * scale * .8f), rgb);
        }
        if (i > 0)
            shower(g, c, r * (.6f + i * .16f), r * .1f, 6, k, 20);
    }

    public static void twinkle(Canvas g, Point c, float r, uint rgb = 0xFFFDF2)
    {
        if (r > .2f)
            g.fill(star(c, r, r * .24f, 4), rgb);
    }

    /// <summary>Stars that leave the centre.</summary>
    public static void shower(Canvas g, Point c, float distance, float r, int count, Glow k, float start = -90, float squash = 1)
    {
        for (int i = 0; i < count; i++)
        {
            var d = Point.towards(start + i * 360f / count);
            var p = c + new Point(d.x * distance, d.y * distance * squash);
            float size = r * (i % 2 == 0 ? 1 : .7f);
            g.fill(star(p, size * 1.35f, size * .5f, 4), k.edge);
            g.fill(star(p, size, size * .36f, 4), k.core);
        }
    }

    /// <summary>A blow drawn as ribbons of wind: thin where it starts, thick where it lands. Grows from part 0 to 1, then its tail follows.</summary>
    public static void slash(Canvas g, Point c, float r, Glow k, float from = -100, float to = 45, float part = 1, float tail = 0)
    {
        foreach (var (size, lag, width) in new[] { (.66f, 8f, .16f), (.94f, 4, .2f), (1.26f, 0, .34f) })
        {
            float a = from - 8 + lag + (to - from) * tail, b = from + (to - from) * part - lag;
            if (b - a < 12)
                continue;
            g.fill(swoosh(c, r * size, a, b, r * width, .84f, .74f), k.edge);
            g.fill(swoosh(c, r * (size - .035f), a + (b - a) * .12f, b - 4, r * width * .62f, .84f, .74f), k.middle);
            g.fill(swoosh(c, r * (size - .06f), a + (b - a) * .32f, b - 6, r * width * .34f, .84f, .74f), k.core);
        }
    }

    /// <summary>One puff of a cloud with a curl in it.</summary>
    public static void puff(Canvas g, Point c, float r, Glow k)
    {
        if (r < .3f)
            return;
        var ball = circle(c, r);
        g.fill(ball, k.middle);
        g.fill(ball.and(ball.move(-r * .14f, -r * .32f)), k.core);
        if (r > 2)
            g.fill(curl(c, r * .45f, 200, .9f, r * .17f, r * .13f), k.edge);
    }

    /// <summary>A light that shines around something: soft steps, half transparent.</summary>
    public static void halo(Canvas g, Point c, float rx, float ry, uint rgb, int alpha = 70)
    {
        g.fill(oval(c, rx, ry), rgb, alpha);
        g.fill(oval(c, rx * .7f, ry * .7f), rgb, alpha);
    }

    /// <summary>A leaf or petal carried by wind.</summary>
    public static void blade(Canvas g, Point c, float r, float turn, Glow k)
    {
        var d = Point.towards(turn);
        g.fill(leaf(c - d * r, c + d * r, r * .62f, r * .2f), k.edge);
        g.fill(leaf(c - d * (r * .7f), c + d * (r * .8f), r * .36f, r * .16f), k.middle);
    }
}
