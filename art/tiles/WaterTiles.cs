namespace Quorvane.Art;

/// <summary>Moving water: body, upper part and the wave that runs along the surface. Frames repeat, and tiles join on all sides.</summary>
static class WaterTiles
{
    public static readonly Ramp deep = 0x4FA9C4;

    public static void draw(OutputFolder res)
    {
        res.strip("tWater/wtf", 24, 24, 4, (g, i) => body(g, i));
        res.strip("tWater/twtf", 24, 24, 4, (g, i) =>
        {
            body(g, i);
            g.box(0, 0, 24, 3, mix(colour(0x4FA9C4), deep.light, .3f));
        });
        wave(res, "wts", deep.light);
        wave(res, "wtsN", colour(0xBFF0CE));
        wave(res, "wtsN2", colour(0xF2FBFF));
    }

    static void body(Canvas g, int frame)
    {
        g.box(0, 0, 24, 24, deep.main);
        float drift = frame * 6;
        g.wrap(24, () =>
        {
            g.fill(rounded(2 + drift, 6.4f, 9, 1.2f, .6f), mix(deep.main, deep.light, .5f));
            g.fill(rounded(14 - drift, 16.4f, 7, 1.2f, .6f), deep.shade);
            g.fill(rounded(18 + drift, 12, 4, 1, .5f), mix(deep.main, deep.light, .3f));
        });
        g.at(-24, 0, () => g.fill(rounded(14 - drift + 48, 16.4f, 7, 1.2f, .6f), deep.shade));
    }

    /// <summary>The client sets its upper half above the water, its lower half over it; the crests are as high as the banks.</summary>
    static void wave(OutputFolder res, string name, SkiaSharp.SKColor crest) => res.strip("tWater/" + name, 24, 24, 2, (g, i) =>
    {
        float shift = i * 6;
        var surface = curve(true, .5f, (-30, 40), (-30, 9.5f), (-24, 8), (-18, 6.6f), (-12, 8), (-6, 9.4f), (0, 8), (6, 6.6f), (12, 8), (18, 9.4f), (24, 8), (30, 6.6f), (36, 8), (42, 9.4f), (48, 8), (54, 40))
            .move(shift, 3);
        g.fill(surface, crest);
        g.fill(surface.and(surface.move(0, 1.5f)), mix(deep.main, crest, .4f));
        g.fill(surface.and(surface.move(0, 3.4f)), deep.main);
    });
}
