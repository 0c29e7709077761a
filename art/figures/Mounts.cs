/*
 * Draws flying mounts as strips in which the beat, the frame number, drives the movement. The
 * older ones go to o.res under fixed names, in cells of 50 x 40, or 60 x 60 for the dragon and its
 * wings. The named ones go to o.world through NamedPictures with four beats and a separate picture
 * for each layer. Each method turns the beat into a few offsets and applies them to chosen points,
 * while points that must hold together share the same offset or stay fixed.
 */
namespace Quorvane.Art;

/// <summary>What carries people through the air. All face left; the rider stands at (19, 17) of each frame. Three beats: 0, 1, 2.</summary>
static class Mounts
{
    const string Path = "mainImage/myTexture2d";

    public static void draw(Output o)
    {
        // by people: a cloud, a flower, a felt rug; each with a finer variant
        old("thucuoi10", (p, beat) => cloud(p, beat, 0xF3F7F6));
        // The finer variant is the same shape in another colour. For the flower, by contrast, the
        // last digit picks the layer: even is the back, odd the front.
        old("thucuoi11", (p, beat) => cloud(p, beat, 0xFFD25A));
        old("thucuoi20", (p, beat) => petals(p, beat, 0x6DBE62, false));
        old("thucuoi21", (p, beat) => petals(p, beat, 0x6DBE62, true));
        old("thucuoi22", (p, beat) => petals(p, beat, 0xF08AA6, false));
        old("thucuoi23", (p, beat) => petals(p, beat, 0xF08AA6, true));
        old("thucuoi30", (p, beat) => rug(p, beat, Rust, 0x3F9AA0));
        old("thucuoi31", (p, beat) => rug(p, beat, Plum, Sun));
        o.res.strip(Path + "rong", 60, 60, 3, (g, beat) => g.draw(dragon(beat)));
        o.res.strip(Path + "canhrong", 60, 60, 3, (g, beat) => g.draw(dragonWings(beat)));

        // by name: the rider's feet are in the middle of the picture
        named(0, crane);
        named(1, windBoat);

        // Writes mount_0_0 for the back layer and mount_0_1 for the front. Both put the drawing's
        // origin at (42, 36), the middle of 84 x 72, so the layers fit and the methods can use
        // negative coordinates.
        void named(int id, Action<Drawing, int, bool> draw)
        {
            foreach (bool front in new[] { false, true })
                NamedPictures.add(o.world, $"mount_{id}_{(front ? 1 : 0)}", 84, 72, 4, (g, beat) =>
                {
                    var p = drawing();
                    draw(p, beat, front);
                    g.at(42, 36, p);
                });
        }

        void old(string name, Action<Drawing, int> draw) => o.res.strip(Path + name, 50, 40, 3, (g, beat) =>
        {
            var p = drawing();
            draw(p, beat);
            g.draw(p);
        });
    }

    /// <summary>
    /// A new one for each frame, since shapes pile up in a drawing and would otherwise carry over
    /// into the next beat.
    /// </summary>
    static Drawing drawing() => new() { light = Drawing.FromAbove, ink = .9f };

    static void cloud(Drawing p, int beat, Ramp k)
    {
        // Runs 0, .5, 1. The front ball swells from 6.6 to 7.6 while the rear one shrinks from 6.8
        // to 6.2, so the bulk seems to roll forward and the middle stays steady.
        float puff = beat * .5f;
        // round ahead, drawn out to curling ends by the wind
        var wake = leaf((22, 27), (47 - beat, 24.6f), 5.4f, -1.6f, 4).or(leaf((22, 30), (43 - beat * .6f, 32.6f), 3.4f, 1, 2.6f));
        // Everything is merged before it is added, so that one outline runs round the whole cloud
        // and not round each ball.
        p.add(circle((10.4f, 25), 6.6f + puff).or(circle((17.6f, 25.6f), 8.2f)).or(circle((26.4f, 25.4f), 6.8f - puff * .6f)).or(rounded(4.4f, 24, 28, 9.6f, 4.8f)).or(wake), k, 2.4f, .9f);
        p.mark(curl((10, 25.4f), 3.4f, 20, 1.15f, 1.5f, .8f, false), k.shade);
        p.mark(curl((20.4f, 26.4f), 4.2f, 20, 1.15f, 1.7f, .9f, false), k.shade);
    }

    static void petals(Drawing p, int beat, Ramp k, bool front)
    {
        // Runs 0, .9, 1.8. The outermost petals spread by the full amount, the next pair at the
        // back by half, and the middle one stays.
        float open = beat * .9f;
        if (!front)
        {
            foreach (var (x, y) in new[] { (4.2f - open, 12f), (37 + open, 11), (10 - open * .5f, 7), (29 + open * .5f, 6.4f), (19.6f, 4.6f) })
                Heads.frond(p, (19.5f, 29), (x, y), 5.4f, k);
            return;
        }
        // These tips end at y 17.4 or lower, while the back petals reach up to 4.6, so the front
        // layer stays low before the rider.
        foreach (var (x, y) in new[] { (4.6f - open, 18f), (36 + open, 17.4f), (11.4f, 20.4f), (27.6f, 20), (19.6f, 21.4f) })
            Heads.frond(p, (19.5f, 35), (x, y), 4.6f, k);
        // Added after the petals, to cover the point where they all meet.
        p.add(blob((11, 31), (19.5f, 29.4f), (28, 31), (24, 36), (19.5f, 37.4f), (15, 36)), 0x4E9A50, 1.4f, .6f);
        p.add(leaf((24, 35), (44 + open, 33 - beat), 2.4f, 1.4f, 1), 0x4E9A50, .8f, .4f);
    }

    static void rug(Drawing p, int beat, Ramp felt, Ramp mark)
    {
        // Runs -1, 0, 1. Ends and middle move one way and the points between them the other, which
        // makes a wave: heights 19, 19.8, 18, 20.2, 18.6 at beat 0 and 23, 17, 20, 17, 23.4 at
        // beat 2. The middle, under the rider, moves by only 1 each way.
        float a = beat - 1;
        var form = stroke(curve(false, .5f, (3, 21 + a * 2), (11, 18.4f - a * 1.4f), (20, 19 + a), (30, 18.6f - a * 1.6f), (39, 21 + a * 2.4f)), 4.6f, false);
        foreach (float y in new[] { -1.4f, 1.6f })
        {
            // The fringe starts with the same multiple of a as the rug's end, so it stays
            // attached, and its tip takes a larger one, so it swings further. The rug is added
            // later and covers the roots.
            p.add(limb(.7f, .6f, (3.4f, 21 + a * 2 + y), (-.4f + 2, 23 + a * 3 + y)), Cream, 0, 0);
            p.add(limb(.7f, .6f, (38.6f, 21 + a * 2.4f + y), (43.6f, 22.4f + a * 3.4f + y)), Cream, 0, 0);
        }
        p.add(form, felt, 1.5f, .6f);
        for (int i = 0; i < 4; i++)
            p.mark(curl((8.4f + i * 7.8f, 19.6f + MathF.Sin(i * 1.7f + beat) * .7f), 1.7f, 170, 1.1f, 1, .6f), mark.main, form);
        // Repeats the rug's wave about 3.5 lower; change the multiples of a in both curves
        // together.
        p.add(stroke(curve(false, .5f, (5, 24.6f + a * 2), (12, 22 - a * 1.4f), (20, 22.4f + a), (30, 22 - a * 1.6f), (37.4f, 24.4f + a * 2.2f)), 1.5f, false), mark, .4f, 0, .35f);
        // the wind below it
        p.add(leaf((12, 30 - a), (33, 30 + a), 1.3f), 0xDDF1F4, 0, 0, .3f, false);
        p.add(leaf((20, 34 + a), (42, 34 - a), 1.2f), 0xDDF1F4, 0, 0, .3f, false);
    }

    /// <summary>Folded from one sheet, large enough for a person.</summary>
    static void crane(Drawing p, int beat, bool front)
    {
        Ramp paper = 0xFBF3E0;
        // Height of the far wing: up, level, down, level. The last arm serves beat 3, so the strip
        // can loop without a jump.
        float up = beat switch { 0 => -20, 1 => -9, 2 => 4, _ => -8 };
        if (!front)
        {
            p.add(poly((-3, 5), (22, up * .9f + 1), (15, 8)), mix(Paper, Stone, .4f), 1.6f, .5f);
            p.add(poly((10, 5), (33, -4), (26, 5), (12, 11)), paper, 1.4f, .5f);
            return;
        }
        p.add(curve(true, .12f, (-13, 3.4f), (-3, .4f), (12, 2), (17, 8), (4, 16), (-8, 12)), paper, 2.4f, .8f);
        p.add(curve(true, .12f, (-10, 7), (-16, 3), (-23, -11), (-18.6f, -13), (-9, 2)), paper, 1.2f, .5f);
        p.add(poly((-23, -12), (-32, -8.6f), (-21.4f, -7)), Vermilion, .7f, .4f);
        p.mark(circle((-20.4f, -10), 1.1f), Ink);
        float tip = beat switch { 0 => -19, 1 => -9, 2 => 25, _ => -9 };
        var wing = poly((-8, 6), (6, tip + 1), (16, tip * .6f + 3), (12, 8));
        // The near wing comes last, over the body. Its tip goes from y -18 at beat 0 to 26 at beat
        // 2, much further down than the far wing.
        p.add(wing, paper, 1.8f, .7f);
        p.mark(poly((6, tip + 1), (16, tip * .6f + 3), (8, tip * .66f + 4)), Vermilion, wing);
    }

    static void windBoat(Drawing p, int beat, bool front)
    {
        // Gives 0, 1, 0, -1 over the four beats. The sail's edge at the mast stays fixed, its
        // upper outer corner moves by wave and the lower one by twice that, so it billows from
        // below.
        float wave = beat switch { 1 => 1, 3 => -1, _ => 0 };
        Ramp hull = 0xB8744A;
        if (!front)
        {
            p.add(limb(1.5f, 1.3f, (14, 12), (14, -32)), Bamboo, .7f, .4f);
            var sail = curve(true, .4f, (13, -31), (-4 - wave, -19), (-5 - wave * 2, -4), (13, -1));
            p.add(sail, Vermilion, 2, .8f);
            p.mark(curl((4.6f, -13), 4.4f, 170, 1.2f, 2, 1), Paper, sail);
            p.add(leaf((14, -32), (24, -34 + wave), 2, 0, .8f), Sun, .7f, .4f);
            return;
        }
        p.add(curve(true, .34f, (-28, -2), (-14, 4), (10, 4), (25, -1), (19, 13), (4, 17.6f), (-14, 15)), hull, 2.6f, .9f);
        p.add(curl((-29, -4), 4.4f, 20, 1.05f, 3.4f, 1.5f, false), Sun, .9f, .5f);
        p.add(stroke(curve(false, .5f, (-26, 1), (-12, 6.6f), (10, 6.6f), (24, 2)), 2.2f), Sun, .7f, .4f, .35f, false);
        // wave * side lifts one streak of wind while the other sinks.
        foreach (int side in new[] { -1, 1 })
            p.add(leaf((side * 12 - 4, 18), (side * 12 + 9, 21 + wave * side), 1.6f, .6f, 1), 0xDDF1F4, 0, 0, .3f, false);
    }

    // ---- a young dragon of cloth and bamboo

    static Drawing dragon(int beat)
    {
        var p = drawing();
        Ramp red = 0xE0654A, belly = 0xFFE2A0, horn = 0xF0DDB4, mane = Saffron;
        float a = (beat - 1) * 1.2f;
        p.add(leaf((45, 27 + a), (57, 17 - a * 2), 3.4f, -1, 1.4f), mane, .9f, .4f);
        // Each point takes its own share of a, from none at the neck to all of it at the tail, so
        // the body sways behind a head that keeps its place.
        var body = limb(6.4f, 2.4f, (14, 26), (24, 25.4f - a * .4f), (34, 28 + a), (43, 29.4f + a), (49, 24 + a));
        p.add(body, red, 2.2f, .8f);
        for (int i = 0; i < 4; i++)
            p.add(leaf((19 + i * 7, 20.4f + i * 1.5f), (22.4f + i * 7, 14.6f + i * 1.9f), 2, .4f, 1.2f), mane, .6f, .3f);
        // The overlap of the body with itself moved down 7.4 leaves a strip along the underside.
        // It dies out at the tail, where the body is thinner than that.
        p.mark(body.and(body.move(0, 7.4f)), belly.main);
        foreach (float x in new[] { 17f, 33 })
            p.add(limb(2, 1.4f, (x, 30), (x - 2, 35 + a), (x - 5, 36 + a)), red, .9f, .4f);
        // head
        p.add(leaf((15, 15), (22, 5 - a * .4f), 2, .8f, 1.2f), horn, .7f, .4f);
        foreach (var (x, y) in new[] { (20f, 12f), (21.4f, 17), (19, 22) })
            p.add(leaf((13, 17), (x, y), 2.6f, 0, 1.6f), mane, .8f, .4f);
        p.add(blob((2, 21.6f), (4.4f, 16.4f), (10, 12), (16, 13.6f), (17.4f, 20), (12.4f, 24.4f), (6, 25)), red, 1.8f, .8f);
        p.add(blob((1.4f, 22), (5, 19.4f), (9.4f, 21), (8.6f, 25), (3.4f, 25.6f)), belly, 1, .4f);
        p.mark(circle((3.6f, 21.6f), .7f), red.line);
        p.add(oval((9.6f, 16.8f), 2.3f, 2.6f), Paper, .4f, 0);
        p.mark(oval((8.9f, 17.2f), 1.2f, 1.7f), Ink);
        p.add(leaf((3.4f, 24), (-1 + 2, 30 + a), 1, 1, .6f), mane, .4f, 0);
        return p;
    }

    static Drawing dragonWings(int beat)
    {
        var p = drawing();
        Ramp cloth = 0xF6C25A, rib = 0xB5483A;
        // Lowers the tip from y 1 to 8 to 16. The other points follow by smaller shares, and root
        // and low stay fixed, so the wing folds about its root.
        float up = beat switch { 0 => 0, 1 => 7, _ => 15 };
        Point root = (27, 25), tip = (47, 1 + up), back = (54, 13 + up * .6f), low = (45, 24);
        var wing = curve(true, .2f, root, (34, 9 + up * .7f), tip, (49.6f, 7.4f + up * .8f), back, (48, 19 + up * .3f), low);
        p.add(wing, cloth, 2, .8f);
        // The ribs reuse the corners of the outline, so they still reach the edge when the wing
        // moves.
        foreach (var end in new[] { tip, back, low })
            p.mark(line(1.1f, root, end), rib.main, wing);
        return p;
    }
}
