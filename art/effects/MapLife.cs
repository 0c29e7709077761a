/*
 * Writes looping sprite sheets of small life for maps. draw hands the local add a list of painted
 * pieces and a function that places them at time t; add samples that function at Steps moments
 * from 0 up to, but not including, 1. The movers return piece numbers, so their arithmetic must
 * stay within the pieces listed beside them, and they must end where they began or restart
 * unobtrusively for the loop to close.
 */
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>Small life for maps, which name it as "eff" with a place: butterflies, fireflies, smoke from a chimney, petals.</summary>
static class MapLife
{
    const int Steps = 60;
    static readonly float[] PuffSizes = [2, 3.6f, 4.8f, 4.4f, 2.6f];

    public static void draw(Output o)
    {
        // Pieces 0 to 2 are one colour's wings and 3 to 5 the other's, which is why the second
        // butterfly starts at 3.
        add(301, 12, [.. Enumerable.Range(0, 6).Select<int, Action<Canvas>>(i => g => butterfly(g, i / 3 == 0 ? Saffron : 0x8FB8F0, i % 3))],
            t => [flutter(t, 0, 0), flutter(t, .45f, 3)]);
        add(302, 10, [g => glow(g, .6f), g => glow(g, 1), g => glow(g, 1.5f)],
            t => [.. Enumerable.Range(0, 5).Select(n => drift(t, n))]);
        add(303, 16, [.. Enumerable.Range(0, 5).Select<int, Action<Canvas>>(i => g => puff(g, (0, 0), PuffSizes[i], new(0xB8C4CC, 0xDCE6EA, 0xF8FCFC)))],
            t => [.. Enumerable.Range(0, 4).Select(n => rise((t + n * .25f) % 1))]);
        add(304, 8, [.. Enumerable.Range(0, 4).Select<int, Action<Canvas>>(i => g => petal(g, i))],
            t => [.. Enumerable.Range(0, 6).Select(n => fall((t + n / 6f) % 1, n))]);

        // Sixty frames, each named twice in the play order, give 120 entries: 0, 0, 1, 1 and so
        // on.
        void add(int id, int reach, Action<Canvas>[] pieces, Func<float, Placed[]> frame) => SpriteSheet.write(o.world, "effect/" + id, ["effect/" + id], () =>
            new(reach, pieces, [.. Enumerable.Range(0, Steps).Select(i => frame(i / (float)Steps))], [.. Enumerable.Range(0, Steps * 2).Select(i => i / 2)]));
    }

    static Placed at(int piece, float x, float y) => new(piece, (int)MathF.Round(x), (int)MathF.Round(y));

    /// <summary>
    /// Whole numbers of turns bring the value at t = 1 back to that at 0; movers that loop over the
    /// full time depend on it.
    /// </summary>
    static float wave(float t, float turns, float shift = 0) => MathF.Sin((t * turns + shift) * MathF.Tau);

    static Placed flutter(float t, float shift, int first)
    {
        // Wings go 0, 1, 2, 1: the fourth step reuses the half-closed piece.
        int wing = (int)(t * Steps) % 4;
        return at(first + (wing == 3 ? 1 : wing), wave(t, 1, shift) * 30, -16 + wave(t, 2, shift + .1f) * 8 + wave(t, 7, shift) * 2);
    }

    /// <summary>
    /// The piece comes from a value between .1 and 2.9, so it stays within the three glows.
    /// </summary>
    static Placed drift(float t, int n) =>
        at((int)(1.5f + 1.4f * wave(t, 2, n * .21f)), (n - 2) * 17 + wave(t, 1, n * .37f) * 8, -14 - n % 3 * 9 + wave(t, 1, n * .53f) * 6);

    /// <summary>
    /// Its .6 turns need not close, since each puff restarts at the chimney, small at both ends of
    /// its life.
    /// </summary>
    static Placed rise(float t) => at((int)(t * 5), wave(t, .6f) * 3 + t * t * 12, -t * 34);

    /// <summary>
    /// 37 * n % 70 scatters the starting places: 0, 37, 4, 41, 8, 45.
    /// </summary>
    static Placed fall(float t, int n) => at((n + (int)(t * 12)) % 4, (n * 37 % 70) - 44 + t * 36 + wave(t, 2, n * .3f) * 5, -64 + t * 64);

    // ---- pieces

    static void butterfly(Canvas g, uint rgb, int wing)
    {
        var p = new Drawing { ink = .6f, light = Drawing.FromAbove };
        float w = wing switch { 0 => 5, 1 => 3.2f, _ => 1.4f };
        p.add(leaf((0, 0), (-w, -5.4f), 2.4f, 0, .6f), rgb, .7f, .4f, .3f);
        p.add(leaf((0, 0), (w, -5.4f), 2.4f, 0, .6f), rgb, .7f, .4f, .3f);
        p.add(leaf((0, 0), (-w * .8f, 3), 1.7f, 0, .5f), rgb, .5f, .3f, .3f);
        p.add(leaf((0, 0), (w * .8f, 3), 1.7f, 0, .5f), rgb, .5f, .3f, .3f);
        // The body goes last so that it covers the roots of the wings.
        g.draw(p.add(limb(.6f, .5f, (0, -2), (0, 2)), Ink, 0, 0, 0));
    }

    static void glow(Canvas g, float size)
    {
        halo(g, (0, 0), 4 * size, 4 * size, 0xE9F58A, 60);
        g.fill(circle((0, 0), 1.3f * size), 0xFDFFE0);
    }

    static void petal(Canvas g, int i)
    {
        var form = leaf((-2.6f, 0), (2.8f, 0), i % 2 == 0 ? 1.9f : .9f, .6f).turn(i * 50 - 20, (0, 0));
        g.fill(form, 0xF08AA6);
        // Overlapping the form with itself moved upward leaves the darker colour as a rim along
        // the lower edge.
        g.fill(form.and(form.move(.2f, -.6f)), 0xFBD0D8);
    }
}
