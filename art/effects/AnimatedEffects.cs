/*
 * Paints the client's numbered effects and packs each as a sprite sheet with a sequence of picture
 * indices. A row of the table joins an id to a painter, which gets a canvas and the index of the
 * picture; draw wraps these into one action per picture and passes them on through pack. The
 * painters keep no state and work out size, angle and place from the index alone. Number 105 has
 * no row, since its sequence is not the single run through the pictures that run builds.
 */
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>
/// Effects with a number of their own, packed with the client. Each is drawn round the point where the client places it,
/// which for many lies well below the feet.
/// </summary>
static class AnimatedEffects
{
    /// <param name="ticks">how long each picture stays</param>
    sealed record Effect(int id, int reach, int pictures, int ticks, Action<Canvas, int> draw);

    /// <summary>
    /// The number of pictures must not exceed what a painter can index: rays and dust hold 6 steps,
    /// column 8, windStone 5 colours times 2. Fewer is fine: 62 and 64 use the first four steps of
    /// rays. With 6 pictures and 2 ticks, run yields a leading 0 and then 0, 0, 1, 1 up to 5, 5,
    /// thirteen entries.
    /// </summary>
    static readonly Effect[] all =
    [
        new(18, 40, 6, 2, (g, i) => blast(g, (0, 0), 26, i, Glow.Fire)),
        new(19, 48, 6, 2, (g, i) => dust(g, (5, -20), i, Glow.Dust)),
        new(20, 60, 6, 2, (g, i) => rays(g, (3, -14), 44, i, Glow.Sun)),
        new(21, 60, 6, 3, (g, i) => rays(g, (10, -25), 40, i, Glow.Wind)),
        new(22, 60, 6, 2, (g, i) => dust(g, (4, -30), i, new(0x6E6280, 0x9A8FA6, 0xC9C0CE))),
        new(23, 64, 4, 2, (g, i) => whirl(g, (0, -32), i, Glow.Wind)),
        new(32, 64, 2, 4, (g, i) => bonds(g, (0, -24), i)),
        new(33, 110, 2, 3, (g, i) => stormCloud(g, (0, -84), i)),
        new(34, 80, 8, 2, (g, i) => column(g, (0, -12), i, Glow.Sun)),
        new(38, 80, 8, 2, (g, i) => column(g, (0, -12), i, Glow.Wind)),
        new(39, 60, 6, 2, (g, i) => blast(g, (0, -18), 30, i, Glow.Ember)),
        new(41, 48, 2, 5, (g, i) => bubble(g, (0, -18), i)),
        new(62, 30, 4, 4, (g, i) => rays(g, (0, 0), 14, i, Glow.Sun)),
        new(63, 30, 4, 4, firefly),
        new(64, 30, 4, 4, (g, i) => rays(g, (0, 0), 14, i, Glow.Wind)),
        new(65, 30, 4, 4, firefly),
        new(78, 30, 1, 2, (g, _) => g.draw(LanternSpirit.draw(0))),
        new(106, 24, 10, 1, windStone),
        new(107, 80, 4, 2, (g, i) => hiding(g, (0, -25), i)),
    ];

    public static void draw(Output o)
    {
        // Select needs its type arguments written out, because the inner lambda has no type of its
        // own to infer. The hand after the loop swaps its two pictures every three steps, 48 steps
        // in all.
        foreach (var e in all)
            pack(o.res, e.id, () => new(e.reach, [.. Enumerable.Range(0, e.pictures).Select<int, Action<Canvas>>(i => g => e.draw(g, i))], run(e.pictures, e.ticks)));
        // a hand of wind that fetches somebody; it turns back after 30 steps
        pack(o.res, 105, () => new(48, [g => hand(g, 0), g => hand(g, 1)], [.. Enumerable.Range(0, 48).Select(i => i / 3 % 2)]));
    }

    /// <summary>
    /// One image path for the effect but one data path for each zoom of the canvas. The sheet comes
    /// as a function, so it is up to the writer when to build it.
    /// </summary>
    public static void pack(OutputFolder res, int id, Func<SpriteSheet> make) =>
        SpriteSheet.write(res, $"effectdata/{id}/img", Array.ConvertAll(Canvas.zooms, zoom => $"x{zoom}/effectdata/{id}/data"), make);

    /// <summary>The first entry of a sequence is never shown.</summary>
    static int[] run(int pictures, int ticks) => [0, .. Enumerable.Range(0, pictures * ticks).Select(i => i / ticks)];

    // ---- light

    static void blast(Canvas g, Point c, float r, int i, Glow k)
    {
        // Pictures 0 to 2 grow to half, three quarters and all of r; from 3 on, fade takes over
        // and counts from 0 again. The first flash has its edge in the middle colour, so no dark
        // rim shows yet.
        if (i < 3)
        {
            burst(g, c, r * (.5f + i * .25f), i == 0 ? k with { edge = k.middle } : k, 10, i * 14);
            return;
        }
        fade(g, c, r, i - 3, k);
    }

    static void rays(Canvas g, Point c, float r, int i, Glow k)
    {
        // Length and thickness by picture. The rays vanish mainly by getting thin: the last is
        // still .7 long but only .14 thick.
        float[] grow = [.35f, .75f, 1, 1, .9f, .7f];
        float[] thin = [1, 1, .8f, .55f, .3f, .14f];
        for (int n = 0; n < 10; n++)
        {
            var d = Point.towards(n * 36 + i * 6);
            // Every second ray is shorter: with r 44, picture 1 has rays of 33 and about 24.4.
            float far = r * grow[i] * (n % 2 == 0 ? 1 : .74f);
            g.fill(leaf(c + d * (far * .3f), c + d * far, r * .07f * thin[i]), k.edge);
            // Starts later, ends earlier and is narrower than the leaf beneath, which leaves that
            // one visible as a rim.
            g.fill(leaf(c + d * (far * .34f), c + d * (far * .94f), r * .04f * thin[i]), k.core);
        }
        if (i < 3)
            burst(g, c, r * (.2f + i * .08f), k, 6, i * 20);
    }

    static void column(Canvas g, Point foot, int i, Glow k)
    {
        // Opens quickly, stands for two pictures and closes: half widths of 4.4, 15.4, 22, 22,
        // 20.9, 17.6, 9.9 and 3.3.
        float[] wide = [.2f, .7f, 1, 1, .95f, .8f, .45f, .15f];
        float w = 22 * wide[i];
        g.sheer(200, () =>
        {
            // A corner radius of half the width makes round ends. The outer layer reaches 4 below
            // the foot, the core 2.
            g.fill(rounded(foot.x - w, foot.y - 64, w * 2, 68, w), k.edge, 150);
            g.fill(rounded(foot.x - w * .74f, foot.y - 62, w * 1.48f, 65, w * .74f), k.middle);
            g.fill(rounded(foot.x - w * .42f, foot.y - 60, w * .84f, 62, w * .42f), k.core);
        });
        // Three bands at 6, 24 and 42 above the foot, a third of a turn apart and 50 degrees
        // further with each picture. Their radius of 27 keeps them outside the widest column.
        for (int n = 0; n < 3; n++)
            g.fill(swoosh(foot - (0, 6 + n * 18), 27, i * 50 + n * 120, i * 50 + n * 120 + 190, 6, .7f, .28f), k.core);
    }

    static void firefly(Canvas g, int i)
    {
        float r = i switch { 0 => 1.2f, 1 => 2, 2 => 2.4f, _ => 1.7f };
        // The light rises by one with each picture, and its halo stays three times as wide.
        halo(g, (0, -i), r * 3, r * 3, 0xE9F58A, 60);
        g.fill(circle((0, -i), r), 0xFDFFE0);
    }

    /// <summary>Five stones with two pictures each: dim and shining.</summary>
    static void windStone(Canvas g, int i)
    {
        uint[] colours = [Vermilion, Sun, Leaf, Lake, Plum];
        // Two pictures in a row share a colour, the even one dim and the odd one shining: picture
        // 5 is the shining Leaf stone.
        Ramp k = colours[i / 2];
        bool shining = i % 2 == 1;
        if (shining)
            halo(g, (0, 0), 13, 13, k.light.Red == 0 ? Sun : rgb(k.light), 80);
        var p = new Drawing { ink = .9f };
        p.add(circle((0, 0), 8), k, 2, .9f);
        p.mark(curl((0, 0), 4.6f, 170, 1.25f, 2.2f, 1.1f), shining ? 0xFFFFFFu : Paper);
        g.draw(p);
    }

    // ---- air and ground

    static void dust(Canvas g, Point ground, int i, Glow k)
    {
        // Puffs swell up to the third picture and then shrink while they drift apart and rise. The
        // outermost ends 17 + 5 * 3.4 = 34 from the middle with a radius of 1.4.
        float[] size = [.5f, 1, 1.1f, .95f, .65f, .35f];
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, r) in new[] { (4f, 4f, 5.4f), (11, 3, 6), (17, 4, 4) })
                puff(g, ground + new Point(side * (x + i * 3.4f), -y - i * 1.3f), r * size[i], k);
    }

    static void whirl(Canvas g, Point c, int i, Glow k)
    {
        for (int n = 0; n < 4; n++)
        {
            // Radii of 18, 22, 22 and 18 from top to bottom give the whirl a belly; the picture's
            // index only turns it.
            float a = i * 70 + n * 110, r = 24 - MathF.Abs(n - 1.5f) * 4;
            g.fill(swoosh(c + (0, n * 10 - 15), r, a, a + 200, 6, .7f, .3f), k.edge);
            g.fill(swoosh(c + (0, n * 10 - 15), r - .8f, a + 26, a + 190, 3, .7f, .3f), k.core);
        }
    }

    static void hiding(Canvas g, Point foot, int i)
    {
        Glow k = new(0xA9B8D8, 0xDDE6F2, 0xFFFFFF);
        for (int n = 0; n < 9; n++)
        {
            float a = n * 40 + i * 22;
            // Nine puffs on an upright oval, 40 degrees apart; the larger one after the loop
            // closes the hole in the middle.
            var d = Point.towards(a);
            puff(g, foot + new Point(d.x * 13, -18 + d.y * 17), 8.6f + MathF.Sin(a) * 1.2f, k);
        }
        puff(g, foot - (0, 18), 13, k);
    }

    static void bubble(Canvas g, Point c, int i)
    {
        // One wider in the second picture, so the bubble seems to breathe; rim and upper glint
        // follow r, the small round glint stays put.
        float r = 21 + i;
        g.fill(circle(c, r), Glow.Wind.middle, 60);
        g.fill(stroke(circle(c, r), 2), Glow.Wind.edge, 210);
        g.fill(stroke(circle(c, r - .4f), .8f), 0xFFFFFF);
        g.fill(swoosh(c, r - 3, 190, 260, 4), 0xFFFFFF, 230);
        g.fill(circle(c + (9, 10), 2), 0xFFFFFF, 200);
    }

    static void stormCloud(Canvas g, Point c, int i)
    {
        var p = new Drawing { ink = .9f };
        Ramp k = 0x7F86A8;
        // Joined to one shape first, so that no ink runs between the parts of the cloud.
        p.add(circle(c + (-7, 1), 5).or(circle(c + (0, -3), 7)).or(circle(c + (7.4f, 1), 5)).or(rounded(c.x - 11, c.y + .6f, 22, 5.6f, 2.8f)), k, 1.8f, .8f);
        p.mark(curl(c + (0, -2), 3.6f, 170, 1.15f, 1.5f, .8f), k.light);
        // Only the bolts move: all their points drop by one in the second picture.
        foreach (float x in new[] { -5f, 4 })
            p.add(poly(c + (x, 6 + i), c + (x - 2.6f, 11 + i), c + (x, 10.6f + i), c + (x - 1.4f, 15 + i), c + (x + 3.4f, 9 + i), c + (x + .8f, 9.4f + i), c + (x + 3, 6 + i)), Sun, .4f, .3f, .4f);
        g.draw(p);
    }

    /// <summary>Kite string, wound round whoever is held.</summary>
    static void bonds(Canvas g, Point foot, int i)
    {
        var p = new Drawing { ink = .8f };
        Ramp cord = 0xE9D29A;
        // Tilts of changing sign make three separate cords look wound. The two loose ends below
        // start from the same knot, and i moves just their tips.
        foreach (var (y, tilt) in new[] { (-19f, 8f), (-13, -7), (-7, 6) })
            p.add(stroke(curve(false, .5f, foot + (-11.4f, y), foot + (0, y + 3.4f), foot + (11.4f, y)), 2.2f).turn(tilt, foot + (0, y)), cord, .7f, .4f);
        p.add(leaf(foot + (9, -12), foot + (17 + i, -6), 2.2f, .6f, .6f), Vermilion, .7f, .4f);
        p.add(leaf(foot + (9, -12), foot + (16, -17 - i), 2.2f, -.6f, .6f), Vermilion, .7f, .4f);
        g.draw(p);
    }

    static void hand(Canvas g, int i)
    {
        Point c = (0, -16);
        var form = limb(6.4f, 5.6f, c + (-6, 0), c + (2, 0));
        // In the second picture the fingertips are 2 nearer to the palm, so the hand seems to
        // grasp.
        foreach (var (y, x) in new[] { (-5.4f, 13f), (-1.6f, 16), (2.4f, 15), (6, 11) })
            form = form.or(limb(2.5f, 2, c + (2, y * .8f), c + (x * .62f, y * 1.5f), c + (x - i * 2, y * 1.1f)));
        // The trailing wisp swings from 5 below to 5 above.
        form = form.or(leaf(c + (-4, 0), c + (-26, i == 0 ? 5 : -5), 6, 0, 5));
        // The widened form must come first: the plain one then covers all but its rim.
        g.fillWide(form, 1.4f, colour(Glow.Wind.edge));
        g.fill(form, Glow.Wind.middle);
        // The form's overlap with itself moved up and left is lightened, which leaves the darker
        // tone along the lower right.
        g.fill(form.and(form.move(-.6f, -2)), 0xF4FCFF);
        g.fill(curl(c + (-3, 0), 4.4f, 200, 1.2f, 2, 1), Glow.Wind.edge);
    }
}
