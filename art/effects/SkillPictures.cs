/*
 * Paints the animated strips listed in one table and hands each to the output under the name e/e_
 * plus its id. draw walks the table; a row gives the cell's size, the number of frames and a
 * drawer that paints one frame from its index, with no state kept between frames. The drawers
 * share helpers: flames is built from drop, flamesOnGround adds the light below, beam bends its
 * outline through tube and head, and Sparks supplies bursts, halos and nested shapes. Coordinates
 * are pixels of the cell, so a drawer's numbers hold for the size in its row.
 */
using SkiaSharp;
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>
/// The built-in strips of the great skills, whose sizes the client knows: Earth folk send a beam of wind, Veridan a volley of seeds, Korrath a ball of embers.
/// Whoever throws faces right.
/// </summary>
static class SkillPictures
{
    /// <summary>Auras and fires hang this far below the feet they stand at: there lies their light on the ground.</summary>
    const float UnderFeet = 12;
    /// <summary>A beam starts three pixels above the feet; drawn higher in its cell, it leaves the hands.</summary>
    const float BeamLine = 34;

    /// <summary>
    /// Sizes and frame counts that a lambda repeats, such as 111 for ribbon, 36 and 40 for
    /// groundFire or the 6 in charge, must be changed together with the row. Ids go from 2 to 4, so
    /// no strip 3 is drawn from here. The id ends up in the strip's name, so renumbering a row
    /// renames its picture.
    /// </summary>
    static readonly (int id, int width, int height, int frames, Action<Canvas, int> draw)[] all =
    [
        (0, 68, 66, 4, wheelBeamRoot),
        (1, 30, 30, 4, wheelBeam),
        (2, 66, 70, 4, (g, i) => flames(g, (33, 69), 26, 62, Glow.Sun, i)),
        (4, 111, 34, 2, (g, i) => ribbon(g, i, 111, Sun, crossed)),
        (5, 90, 34, 2, (g, i) => ribbon(g, i, 90, Vermilion, crown)),
        (6, 125, 34, 2, (g, i) => ribbon(g, i, 125, 0x6F7FA0, fallen)),
        (7, 47, 47, 6, glitter),
        (8, 10, 10, 4, bubble),

        (9, 92, 75, 7, windAura),
        (10, 62, 62, 6, (g, i) => charge(g, (31, 20), i, 6, 10, Glow.Wind)),
        (11, 80, 88, 4, (g, i) => beam(g, i, true, false)),
        (12, 80, 88, 4, (g, i) => beam(g, i, false, false)),
        (13, 80, 88, 4, (g, i) => beam(g, i, false, true)),

        (14, 72, 80, 3, (g, i) => leafAura(g, i)),
        (15, 20, 14, 3, (g, i) => nested(g, s => oval((10, 7), (5 + i) * s, (4.2f + i * .6f) * s), Glow.Leaf)),
        (16, 65, 40, 4, muzzle),
        (17, 50, 50, 6, (g, i) => seedBall(g, (25, 25), 9, i * 30)),
        (18, 84, 84, 2, (g, i) => seedBall(g, (42, 42), 24, i * 30)),
        (19, 90, 90, 6, (g, i) => explosion(g, (45, 45), 38, i, Glow.Leaf)),
        (20, 180, 150, 6, (g, i) => explosion(g, (90, 78), 66, i, Glow.Leaf)),

        (21, 62, 62, 3, (g, i) => flamesOnGround(g, (31, 62), 24, 48, Glow.Ember, i)),
        (22, 34, 20, 4, (g, i) => nested(g, s => oval((17, 10), (8 + i * 2) * s, (6 + i * .9f) * s), Glow.Ember)),
        (23, 140, 140, 4, forming),
        (24, 64, 100, 6, emberBall),
        (25, 36, 40, 5, (g, i) => groundFire(g, i, 36, 40, Glow.Ember)),
        (26, 35, 40, 5, (g, i) => groundFire(g, i, 35, 40, Glow.Sun)),
        (27, 50, 50, 5, (g, i) => groundFire(g, i, 50, 50, Glow.Plum)),
        (28, 50, 40, 6, splash),
    ];

    public static void draw(Output o)
    {
        foreach (var (id, width, height, frames, draw) in all)
            o.res.strip("e/e_" + id, width, height, frames, draw);
    }

    // ---- the lucky wheel's beam runs left from the player's hands: it flickers in two pictures and fades in the others

    static float strengthOf(int frame) => frame switch { 0 => 1, 1 => .86f, 2 => .56f, _ => .24f };

    /// <summary>Each piece covers the last pixel of the one before.</summary>
    static void wheelBeam(Canvas g, int i)
    {
        // Half the beam's height, around the cell's middle at 15: frame 0 gives 8.5, a bar from
        // 6.5 to 23.5, and the last frame about 2. The bar spans the full 30 pixels of the cell,
        // so that pieces join without a gap.
        float half = 8.5f * strengthOf(i);
        foreach (var (part, rgb, alpha) in new[] { (1f, Glow.Wind.edge, 235), (.68f, Glow.Wind.middle, 255), (.36f, Glow.Wind.core, 255) })
            g.box(0, 15 - half * part, 30, half * part * 2, rgb, alpha);
    }

    static void wheelBeamRoot(Canvas g, int i)
    {
        float strength = strengthOf(i);
        // the winds go round a point that leaves room for them on the side of the hands, too
        Point hands = (50, 34), middle = (46, 34);
        for (int n = 0; n < 3; n++)
        {
            // Three winds stand 120 degrees apart and each spans 96, which leaves gaps of 24. A
            // frame turns them by 50 degrees, so a wind does not land on the place of its
            // neighbour and the turning stays visible.
            float from = i * 50 + n * 120;
            g.fill(swoosh(middle, 21 * strength, from, from + 96, 6 * strength), Glow.Wind.edge, 200);
            g.fill(swoosh(middle, 19.6f * strength, from + 16, from + 88, 3 * strength), Glow.Wind.core);
        }
        // Only the widths shrink with strength and s; the leaf's tip stays 46 pixels left of the
        // hands, at x = 4. The root therefore still reaches the next piece when the beam has faded
        // thin.
        nested(g, s => circle(hands, 15 * strength * s).or(leaf(hands, hands - (46, 0), 11 * strength * s, 0, 9 * strength * s)), Glow.Wind, .74f, .44f);
    }

    // ---- flames and winds

    /// <summary>Tongues that stand on a point and sway with the phase: drops with a round foot and a curling tip.</summary>
    static void flames(Canvas g, Point foot, float half, float height, Glow k, int phase)
    {
        // Edge, middle and core are the same fire at 1, .78 and .52 of its size, all standing on
        // the same foot line, so the hot core sits low in the flame and not in its centre.
        foreach (var (scale, rgb, alpha) in new[] { (1f, k.edge, 200), (.78f, k.middle, 225), (.52f, k.core, 240) })
        {
            // The five tongues are joined into one path before filling. Filled one by one, their
            // half transparent colours would add up to darker patches where they overlap.
            SKPath? form = null;
            for (int n = 0; n < 5; n++)
            {
                // side runs from -1 to 1 over the five tongues. The middle one gets between .72
                // and 1 of the height, the outer ones at most 54 percent of it: of 62 pixels,
                // about 33. The sine takes n as well as phase, so that neighbours do not rise and
                // lean in step.
                float side = (n - 2) / 2f, sway = MathF.Sin(phase * 2.1f + n * 1.7f), tall = height * (1 - MathF.Abs(side) * .46f) * (.86f + .14f * MathF.Sin(phase * 2.1f + n * 2.6f));
                float r = half * (.4f - MathF.Abs(side) * .1f) * scale;
                // The root is raised by r, so the round foot of a tongue touches the foot line at
                // any scale and does not sink below it.
                var root = foot + new Point(side * half * .66f * scale, -r);
                var tip = foot + new Point((side * half * .78f + sway * half * .12f) * scale, -tall * scale);
                var tongue = drop(root, tip, r, side * r * .5f + sway * r * .3f);
                form = form?.or(tongue) ?? tongue;
            }
            g.fill(form!, rgb, alpha);
        }
    }

    /// <summary>Flames and their light on the ground; the point is the lower end of the cell.</summary>
    static void flamesOnGround(Canvas g, Point end, float half, float height, Glow k, int phase)
    {
        // Callers give the cell's lower end; the feet are UnderFeet higher, which leaves room for
        // the two ovals. They are drawn first, so the flames stand on the light.
        var foot = end - (0, UnderFeet);
        g.fill(oval(foot, half * 1.25f, half * .3f), k.edge, 110);
        g.fill(oval(foot, half * .9f, half * .2f), k.middle, 170);
        flames(g, foot + (0, 2), half, height, k, phase);
    }

    /// <summary>Round at the root, drawn out to a tip that bends.</summary>
    static SKPath drop(Point root, Point tip, float r, float bend)
    {
        // d runs from root to tip and n is its direction turned sideways. The two must not lie on
        // one point, as the sides are laid out along n.
        var d = tip - root;
        var n = d.unit.side;
        using var b = new SKPathBuilder();
        b.MoveTo(root + n * r);
        // Both sides move by the same bend, so the tip curls without getting thicker: with r = 10
        // and bend = 3 the upper control points lie at 5 and 1 along n, still 4 apart as at bend
        // 0.
        b.CubicTo(root + n * r + d * .3f, root + d * .6f + n * (r * .2f + bend), tip);
        b.CubicTo(root + d * .6f - n * (r * .2f - bend), root - n * r + d * .3f, root - n * r);
        b.Close();
        return b.Detach().or(circle(root, r));
    }

    /// <summary>Three pictures while strength is gathered, four while it is let go.</summary>
    static void windAura(Canvas g, int i)
    {
        // Frames 0 to 2 and 3 to 6 are two runs with their own phase from 0. The second run has
        // higher flames and a ring of 43 instead of 34, which nearly fills half the width of 92.
        bool letGo = i > 2;
        int phase = letGo ? i - 3 : i;
        float r = letGo ? 43 : 34;
        flamesOnGround(g, (46, 75), letGo ? 30 : 22, letGo ? 60 : 48, Glow.Wind, phase);
        for (int n = 0; n < 3; n++)
        {
            float a = phase * 40 + n * 120;
            g.fill(swoosh((46, 62 - n * 5), r - n * 5, a, a + 130, 6, .7f, .2f), Glow.Wind.edge);
            g.fill(swoosh((46, 62 - n * 5), r - 1 - n * 5, a + 20, a + 122, 3, .7f, .2f), 0xFFFFFF);
        }
    }

    static void leafAura(Canvas g, int i)
    {
        flamesOnGround(g, (36, 80), 26, 62, Glow.Leaf, i);
        for (int n = 0; n < 7; n++)
        {
            // Seven leaves at steps of 51 degrees go almost once round; each frame carries them 17
            // degrees on.
            float a = n * 51 + i * 17;
            var d = Point.towards(a);
            // A leaf climbs 9 pixels a frame and starts again below when the remainder wraps, so y
            // stays between 11 and 50. Leaf 3 goes 11, 42, 33.
            blade(g, (36 + d.x * 30, 50 - (n * 13 + i * 9) % 40), 4, a + 40, Glow.Leaf);
        }
    }

    /// <summary>Steady flames 0 to 2, flares 3 and 4.</summary>
    static void groundFire(Canvas g, int i, int w, int h, Glow k)
    {
        float tall = i switch { 0 => .62f, 1 => .56f, 2 => .4f, 3 => .86f, _ => .96f };
        // Only the height above the feet is shared out. In a cell 40 high the flames stand at 30,
        // and the tallest flare takes 28 * .96, about 27, so its tip stays 3 pixels below the
        // upper edge.
        flamesOnGround(g, (w / 2f, h), w * .36f, (h - UnderFeet) * tall, k, i);
    }

    // ---- gathering

    static void charge(Canvas g, Point c, int i, int frames, float r, Glow k)
    {
        for (int n = 0; n < 8; n++)
        {
            var d = Point.towards(n * 45 + i * 15);
            // The outer end of a streak steps through 2.2, 1.8 and 1.4 times r and then starts
            // anew, while the inner end stays at .9: light seems to be drawn inwards. For r = 10,
            // streak 0 goes 22, 18, 14, 22.
            float far = r * 2.2f - (i + n) % 3 * r * .4f;
            g.fill(leaf(c + d * far, c + d * (r * .9f), 1.6f), k.middle);
        }
        // Grows from .7 of r in the first frame to all of r in the last. frames has to be the
        // strip's real count and more than one, because frames - 1 is the divisor.
        float size = r * (.7f + .3f * i / (frames - 1));
        halo(g, c, size * 1.5f, size * 1.5f, k.middle);
        nested(g, s => circle(c, size * s), k, .8f, .54f);
        g.fill(curl(c, size * .62f, i * 60, 1.2f, size * .26f, size * .12f), k.middle);
    }

    static void forming(Canvas g, int i)
    {
        Point c = (70, 70);
        for (int n = 0; n < 4; n++)
        {
            // The ring of four winds turns by 30 degrees a frame and closes in by 3 pixels, as if
            // wound up around the ball that charge draws last, on top. The widest radius, 66, just
            // fits around the centre at 70.
            float a = i * 30 + n * 90, r = 66 - n * 4 - i * 3;
            g.fill(swoosh(c, r, a, a + 110, 12, .76f), Glow.Ember.edge, 210);
            g.fill(swoosh(c, r - 1.6f, a + 20, a + 104, 6.5f, .76f), Glow.Ember.middle);
            g.fill(swoosh(c, r - 2.6f, a + 44, a + 100, 3, .76f), Glow.Ember.core);
        }
        charge(g, c, i, 4, 20, Glow.Ember);
    }

    // ---- the beam; its waves repeat after 40

    static void beam(Canvas g, int i, bool start, bool end)
    {
        // The beam swells in frame 1, then collapses over frames 2 and 3. The same widths serve
        // the start, the middle and the end, or the pieces would not meet.
        float half = i switch { 0 => 17, 1 => 19, 2 => 11, _ => 4.5f };
        // The start opens from x = 1 to x = 27. The end closes at 52 + half * scale, in frame 0 at
        // 69 for the edge but at about 60 for the core, so the coloured edge also wraps the tip.
        // The shift of 20 is half a wave, which makes the two bright frames flicker.
        foreach (var (scale, rgb) in new[] { (1f, Glow.Wind.edge), (.78f, Glow.Wind.middle), (.46f, Glow.Wind.core) })
            g.fill(tube(x => start ? Math.Clamp((x - 1) / 26, 0, 1) : end ? head((x - 30) / (22 + half * scale)) : 1, half * scale, i % 2 * 20), rgb);
        // Eight points stand 45 degrees apart; turning the second frame by 22 puts its points into
        // the gaps of the first.
        if (start && i < 2)
            burst(g, (12, BeamLine), 10 + i * 2, Glow.Wind, 8, i * 22);
        if (i > 1 || start)
            return;
        if (end)
            foreach (int side in new[] { -1, 1 })
                g.fill(curl((42, BeamLine + side * 23), 8, side * 90, 1, 4, 1.8f, side < 0), Glow.Wind.middle);
    }

    /// <summary>Swells, then closes round.</summary>
    static float head(float t) => t < 0 ? 1 : t >= 1 ? 0 : (1 + .45f * MathF.Sin(t * MathF.PI * .8f)) * MathF.Sqrt(1 - t * t * t * t);

    /// <summary>A bar with waves that meet at both ends of a tile.</summary>
    static SKPath tube(Func<float, float> width, float r, float shift)
    {
        // The upper edge is filled from the front and the lower edge from the back, so the points
        // run once around the bar and poly gets an outline that does not cross itself.
        var edge = new Point[2 * 41];
        for (int n = 0; n <= 40; n++)
        {
            // The edges are half a wave apart: at x = 10 without shift, up is 1 and down .86.
            // Their sum stays 1.86, so the bar snakes instead of pulsing. Its length of 80 holds
            // two whole waves, which is why tiles join; another cell width needs a multiple of 40.
            float x = n * 2, up = .93f + .07f * MathF.Sin((x + shift) * MathF.PI / 20), down = .93f + .07f * MathF.Sin((x + shift + 20) * MathF.PI / 20);
            edge[n] = (x, BeamLine - r * width(x) * up);
            edge[^(n + 1)] = (x, BeamLine + r * width(x) * down);
        }
        return poly(edge);
    }

    // ---- the volley

    static void muzzle(Canvas g, int i)
    {
        // The flash shoots out to 58 in one step and then hardly moves while it thins out. The
        // side leaves spread 1.15 * r from the axis at 20, at most 17.25, which keeps them within
        // the height of 40.
        float far = i switch { 0 => 30, 1 => 58, 2 => 62, _ => 64 }, r = i switch { 0 => 9, 1 => 15, 2 => 11, _ => 5 };
        nested(g, s => leaf((0, 20), (far * s, 20), r * s, 0, 2).or(leaf((2, 20), (far * .55f * s, 20 - r * 1.15f * s), r * .3f * s)).or(leaf((2, 20), (far * .55f * s, 20 + r * 1.15f * s), r * .3f * s)),
            Glow.Leaf, .82f, .56f);
    }

    static void seedBall(Canvas g, Point c, float r, float turn)
    {
        halo(g, c, r * 1.45f, r * 1.45f, Glow.Leaf.middle, 60);
        for (int n = 0; n < 6; n++)
        {
            // Six petals repeat every 60 degrees, so the callers' step of 30 alternates two
            // pictures. The tips lie 18 degrees ahead of the roots and make the ball look spun.
            var d = Point.towards(turn + n * 60);
            g.fill(leaf(c + d * r * .8f, c + Point.towards(turn + n * 60 + 18) * r * 1.5f, r * .3f, r * .1f, r * .16f), Glow.Leaf.edge);
        }
        nested(g, s => circle(c, r * s), Glow.Leaf, .82f, .55f);
        // Turns three times as fast as the petals, 90 degrees for a step of 30, so the spin can be
        // followed although the petals repeat after two frames.
        g.fill(curl(c, r * .66f, turn * 3, 1.2f, r * .28f, r * .12f), Glow.Leaf.edge);
    }

    static void explosion(Canvas g, Point c, float r, int i, Glow k)
    {
        switch (i)
        {
            case 0:
                // The first flash trades its coloured edge for the middle tone and so starts paler
                // than the bursts after it.
                burst(g, c, r * .5f, k with { edge = k.middle }, 10);
                break;
            case 1:
                burst(g, c, r * .85f, k, 12);
                break;
            case 2:
                burst(g, c, r, k, 12, -70);
                shower(g, c, r * 1.04f, r * .1f, 8, k);
                break;
            default:
                // Frames 3 to 5 become steps 0 to 2 of fade. The blades fly out to .5, .74 and .98
                // of r while they shrink from .14 to .08; frames beyond 5 would soon shrink them
                // to nothing.
                fade(g, c, r, i - 3, k);
                for (int n = 0; n < 5; n++)
                    blade(g, c + Point.towards(n * 72 + i * 14) * (r * (.5f + (i - 3) * .24f)), r * (.14f - (i - 3) * .03f), n * 72 + i * 40, k);
                break;
        }
    }

    // ---- the ball of embers

    /// <summary>Whole in the middle of its cell 0 and 1; falling 2 and bursting 3 to 5 on the lower end.</summary>
    static void emberBall(Canvas g, int i)
    {
        switch (i)
        {
            case < 2:
                // The halo of 31 around x = 32 leaves one pixel free on each side of the cell.
                halo(g, (32, 50), 31, 31, Glow.Ember.edge, 60);
                ball(g, (32, 50), i);
                break;
            case 2:
                // The fire trails upwards from the falling ball and is drawn first, so that the
                // ball covers its root. At y = 74 the ball of 25.5 ends at 99.5, on the cell's
                // lower edge.
                flames(g, (32, 94), 30, 92, Glow.Ember, i);
                ball(g, (32, 74), i);
                break;
            case 3:
                // Centre 68 and radius 32 bring the burst down to 100, and across the whole width
                // of 64.
                burst(g, (32, 68), 32, Glow.Ember, 12);
                break;
            default:
                bool first = i == 4;
                flames(g, (32, 99), first ? 31 : 20, first ? 98 : 80, Glow.Ember, i);
                shower(g, (32, 64), first ? 24 : 28, first ? 4 : 3, 6, Glow.Ember, i * 25);
                break;
        }
    }

    static void ball(Canvas g, Point c, int i)
    {
        nested(g, s => circle(c, 25.5f * s), Glow.Ember, .84f, .5f);
        for (int n = 0; n < 3; n++)
            g.fill(swoosh(c, 24, i * 40 + n * 120, i * 40 + n * 120 + 90, 7, .7f), Glow.Ember.edge);
        g.fill(curl(c, 13, i * 120, 1.2f, 5, 2.2f), Glow.Ember.middle);
    }

    static void splash(Canvas g, int i)
    {
        const float Ground = 40 - UnderFeet;
        // One height for each of the six frames: the splash is highest in frame 2 and sinks again.
        // A longer strip needs more entries, or the index runs out of the array.
        float[] up = [.3f, .7f, 1, .9f, .6f, .25f];
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, r) in new[] { (4f, 20f, 4f), (10, 25, 3.6f), (16, 15, 3), (21, 7, 2.2f) })
            {
                // Drops also drift outwards by .8 a frame. The outermost reaches 21 + 4 = 25 from
                // the middle in the last frame, exactly the edge of the cell, so there is no room
                // for more drift.
                var tip = new Point(25 + side * (x + i * .8f), Ground - y * up[i]);
                g.fill(leaf((25 + side * x * .5f, Ground), tip, r, side * 2, r * .6f), Glow.Ember.edge);
                g.fill(leaf((25 + side * x * .5f, Ground), tip + (0, 3), r * .55f, side * 1.4f, r * .3f), Glow.Ember.middle);
            }
        g.fill(oval((25, Ground), 23 * up[i], 5 * up[i]), Glow.Ember.edge, 110);
        g.fill(oval((25, Ground), 18 * up[i], 2.6f), Glow.Ember.core);
    }

    // ---- all round

    static void glitter(Canvas g, int i)
    {
        float r = i switch { 0 => 5, 1 => 12, 2 => 20, 3 => 16, 4 => 9, _ => 4 };
        halo(g, (23.5f, 23.5f), r * .8f, r * .8f, 0xFFF3B0);
        // The yellow star is an eighth larger than the pale one drawn over it and shows as its
        // rim. At the widest frame it reaches 22.4 of the 23.5 pixels to the edge.
        twinkle(g, (23.5f, 23.5f), r * 1.12f, Sun);
        twinkle(g, (23.5f, 23.5f), r);
        if (i > 2)
            shower(g, (23.5f, 23.5f), 6 + i * 3, 2.4f, 4, Glow.Sun, 45);
    }

    static void bubble(Canvas g, int i)
    {
        // Two bubbles share the strip: frames 0 and 1 are the wind's, 2 and 3 the leaf's, each
        // first large and then small.
        Glow k = i < 2 ? Glow.Wind : Glow.Leaf;
        float r = i % 2 == 0 ? 4.4f : 3;
        g.fill(circle((5, 5), r), k.edge);
        g.fill(circle((5, 5), r - .9f), k.middle, 220);
        g.fill(circle((3.8f, 3.7f), r * .28f), 0xFFFFFF);
    }

    // ---- how a war ended: signs, as no picture holds text

    static void ribbon(Canvas g, int i, int w, Ramp k, Action<Drawing, float, bool> sign)
    {
        var p = new Drawing { ink = 1 };
        float mid = w / 2f;
        // The tails come first and run 8 pixels in under the band, which hides their inner ends:
        // on the left they reach from 2 to 20 and the band starts at 12. The point 6 pixels
        // inwards cuts the notch.
        foreach (int side in new[] { -1, 1 })
        {
            float end = mid + side * (mid - 2), inner = mid + side * (mid - 20);
            p.add(poly((inner, 15), (end, 15), (end - side * 6, 22), (end, 29.4f), (inner, 29.4f)), rgb(k.shade), 1.2f, .4f);
        }
        p.add(curve(true, .18f, (12, 9), (mid, 6.6f), (w - 12, 9), (w - 12, 25.4f), (mid, 23), (12, 25.4f)), k, 2, .9f);
        foreach (int side in new[] { -1, 1 })
            p.mark(curl((mid + side * (mid - 22), 17), 4, side < 0 ? 0 : 180, 1.15f, 1.8f, .9f, side > 0), k.light);
        // The sign is drawn last, over the band. Between the two frames only its brightness
        // changes, so the ribbon itself stays still.
        sign(p, mid, i == 1);
        g.draw(p);
    }

    static void crown(Drawing p, float x, bool bright)
    {
        p.add(star((x, 16.6f), 14, 7.4f, 5), bright ? 0xFFE68Cu : Sun, 2, .8f);
        p.mark(curl((x, 16.8f), 4.4f, 170, 1.2f, 1.9f, 1), 0xE07A2E);
    }

    static void crossed(Drawing p, float x, bool bright)
    {
        // Each pole leans to its own side and the second lies over the first. Only the cloth on
        // the right lights up in the bright frame; the left one keeps its colour.
        foreach (int side in new[] { -1, 1 })
        {
            p.add(limb(1.1f, 1, (x - side * 9, 30), (x + side * 8, 4)), Wood, .6f, .3f);
            p.add(curve(true, .25f, (x + side * 8, 3), (x + side * 19, 4), (x + side * 17, 8.6f), (x + side * 18, 13), (x + side * 3, 12.4f)), side < 0 ? Lake : bright ? 0xF27A5Au : Vermilion, 1.2f, .5f);
        }
    }

    static void fallen(Drawing p, float x, bool bright)
    {
        p.add(limb(1.1f, 1, (x - 13, 27), (x + 13, 12)), Wood, .6f, .3f);
        p.add(curve(true, .3f, (x + 12, 12), (x + 14, 20), (x + 9, 29), (x + 5, 26.4f), (x - 1, 30.6f), (x - 1, 20)), bright ? 0xC6CEDCu : Paper, 1.4f, .5f);
    }
}
