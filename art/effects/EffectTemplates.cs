/*
 * Paints numbered effect animations and writes the table that plays them. Each Template in all
 * names its size, place, timing and a painter that gets the picture's number; draw calls that
 * painter once for each picture, with the origin in the middle of the icon. table then repeats
 * those icons for the ticks they stay, or moves a single one through the heights in bob, and both
 * sides find icon numbers through iconOf. Painters keep nothing between pictures: every shape
 * follows from the number i alone, so a template's picture count must suit the formulas and arrays
 * of its painter.
 */
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>
/// Short animations that the client starts by number: the table QV_effect and its pictures. One table frame lasts one tick,
/// so a picture stands in the table as often as it is to be seen.
/// </summary>
static class EffectTemplates
{
    /// <param name="id">the number by which the client calls it, counted from 1</param>
    /// <param name="dx">middle of the picture, seen from the point where the effect plays</param>
    /// <param name="ticks">how long each picture stays</param>
    /// <param name="bob">heights through which a single picture hops; instead of pictures</param>
    sealed record Template(int id, int width, int height, int dx, int dy, int pictures, int ticks, Action<Canvas, int> draw, int[]? bob = null);

    // by skills, free to choose: the swings that fists draw into the air
    public const int Swing = 181, Uppercut = 182, Palms = 183, Whirl = 184, LeafSwing = 185, LeafUppercut = 186, LeafPalms = 187, HornSwing = 188, HornUppercut = 189, HornPalms = 190,
        WindWhirl = 191, LeafWhirl = 192, HornWhirl = 193;
    /// <summary>
    /// SkillAnimations writes these into QV_skill as the effect on whoever is hit, so each needs an
    /// entry in all.
    /// </summary>
    public const int Hit = 80, LeafHit = 178, HornHit = 179;

    /// <summary>
    /// An id must lie between 1 and Count to reach the table, and be used once: table takes the
    /// first match, while draw would add icons for both under the same numbers.
    /// </summary>
    static readonly Template[] all =
    [
        new(1, 44, 20, 0, -4, 4, 2, wash),
        new(8, 40, 40, 0, -17, 4, 2, (g, i) => hit(g, i, Glow.Ember, 13)),
        new(11, 36, 44, 0, -20, 4, 2, healing),
        new(34, 56, 84, 0, -34, 8, 2, revival),
        new(38, 44, 72, 0, -30, 6, 2, arrival),
        new(55, 32, 32, 0, -20, 4, 2, (g, i) => sparkle(g, i, Glow.Sun)),
        new(58, 16, 20, 0, 0, 1, 1, (g, _) => mark(g, Signs.newPupil), Hops),
        new(60, 52, 52, 0, -18, 6, 2, cloud),
        new(63, 16, 20, 0, 0, 1, 1, (g, _) => mark(g, Signs.done), Hops),
        new(70, 20, 20, 0, 0, 4, 1, (g, i) => gather(g, i, Glow.Leaf)),
        new(77, 60, 60, 0, -8, 6, 2, appearance),
        new(Hit, 44, 44, 0, -20, 4, 2, (g, i) => lower(g, () => hit(g, i, Glow.Fire, 15))),
        new(81, 44, 44, 0, -20, 4, 2, (g, i) => hit(g, i, Glow.Sun, 12)),
        new(92, 96, 36, 0, -10, 6, 2, landing),
        new(98, 12, 36, 0, 12, 6, 1, fallingBean),
        new(99, 16, 20, 0, 0, 1, 1, (g, _) => mark(g, Signs.here), Hops),
        new(102, 60, 60, 0, -20, 5, 2, (g, i) => hit(g, i, Glow.Ember, 22)),
        new(104, 44, 48, 0, -18, 5, 2, (g, i) => rings(g, i, Glow.Leaf)),
        new(109, 56, 84, 0, -34, 8, 3, revival),
        new(111, 44, 16, 0, -4, 4, 1, slipstream),
        new(113, 36, 18, 0, -38, 6, 1, stars),
        new(114, 40, 48, 0, -18, 5, 2, (g, i) => rising(g, i, Glow.Wind)),
        new(131, 40, 48, 0, -18, 5, 2, (g, i) => rising(g, i, Glow.Ember)),
        new(132, 40, 48, 0, -18, 5, 2, (g, i) => leaves(g, i)),
        new(134, 30, 24, 0, -6, 5, 2, walkMark),
        new(135, 48, 48, 0, -16, 5, 2, (g, i) => corners(g, i, Glow.Ember)),
        new(136, 48, 48, 0, -16, 5, 2, (g, i) => corners(g, i, Glow.Sun)),
        new(153, 60, 60, 0, 0, 4, 1, (g, i) => gather(g, i, Glow.Wind)),
        new(154, 60, 60, 0, 0, 4, 1, (g, i) => gather(g, i, Glow.Ember)),
        new(167, 40, 48, 0, -14, 6, 2, smoke),
        new(173, 44, 72, 0, -30, 6, 2, arrival),
        new(LeafHit, 44, 44, 0, -20, 4, 2, (g, i) => lower(g, () => leafHit(g, i))),
        new(HornHit, 48, 48, 0, -20, 4, 2, (g, i) => lower(g, () => hit(g, i, Glow.Ember, 16))),
        new(Swing, 52, 44, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Sun, -100, 45)),
        new(Uppercut, 52, 60, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Sun, 80, -80)),
        new(Palms, 40, 40, 0, 0, 4, 1, (g, i) => flash(g, i, Glow.Wind)),
        new(Whirl, 64, 32, 0, 0, 6, 1, whirl),
        new(LeafSwing, 52, 44, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Leaf, -100, 45)),
        new(LeafUppercut, 52, 60, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Leaf, 80, -80)),
        new(LeafPalms, 40, 40, 0, 0, 4, 1, (g, i) => flash(g, i, Glow.Leaf)),
        new(HornSwing, 52, 44, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Ember, -100, 45)),
        new(HornUppercut, 52, 60, 0, 0, 5, 1, (g, i) => swing(g, i, Glow.Ember, 80, -80)),
        new(HornPalms, 40, 40, 0, 0, 4, 1, (g, i) => flash(g, i, Glow.Ember)),
        new(WindWhirl, 148, 72, 0, 0, 7, 2, (g, i) => storm(g, i, Glow.Wind)),
        new(LeafWhirl, 148, 72, 0, 0, 7, 2, (g, i) => storm(g, i, Glow.Leaf)),
        new(HornWhirl, 148, 72, 0, 0, 7, 2, (g, i) => storm(g, i, Glow.Ember)),
    ];

    /// <summary>
    /// Eighteen ticks up by 3 pixels and back; negative is up. It is a property because all is
    /// initialised first and would find a field declared here still null.
    /// </summary>
    static int[] Hops => [0, 0, 0, -1, -1, -2, -2, -3, -3, -3, -3, -2, -2, -1, -1, 0, 0, 0];

    /// <summary>
    /// Ten icon numbers for each id: with more than ten pictures a template would run into the
    /// numbers of the next id. The longest here has eight.
    /// </summary>
    const int Count = 200, PicturesOfTemplate = 10;

    /// <summary>
    /// Id 80, picture 3 gives Icons.Effects + 803.
    /// </summary>
    static int iconOf(Template t, int picture) => Icons.Effects + t.id * PicturesOfTemplate + picture;

    public static void draw(Output o)
    {
        var icons = new Icons();
        foreach (var t in all)
            for (int i = 0; i < t.pictures; i++)
            {
                // A for loop has one i for all rounds, so a lambda run after the loop would see
                // its end value; this copy belongs to its own round.
                int picture = i;
                // the client places the middle
                icons.add(iconOf(t, i), t.width, t.height, g => g.at(t.width / 2, t.height / 2, () => t.draw(g, picture)));
            }
        icons.write(o.world);
        o.world.file("tables/QV_effect", table);
    }

    /// <summary>Count; for each template its id and frames of picture and place of its middle.</summary>
    static byte[] table()
    {
        var w = new BigEndian().int16(Count);
        for (int id = 1; id <= Count; id++)
        {
            // Find gives null for an id without a template. The row is still written, with zero
            // frames, so that row and id stay in step.
            var t = Array.Find(all, t => t.id == id);
            w.int16(id);
            if (t == null)
            {
                w.int8(0);
                continue;
            }
            (int picture, int lift)[] frames = t.bob != null ? [.. t.bob.Select(lift => (0, lift))]
                : [.. Enumerable.Range(0, t.pictures * t.ticks).Select(i => (i / t.ticks, 0))];
            // Frame count and place go out as one byte each, so pictures * ticks, dx and dy + lift
            // have to stay small. Template 8 has 4 * 2 = 8 frames, showing pictures 0, 0, 1, 1, 2,
            // 2, 3, 3; the longest, 109, has 24.
            w.int8(frames.Length);
            foreach (var (picture, lift) in frames)
                w.int16(iconOf(t, picture)).int8(t.dx).int8(t.dy + lift);
        }
        return w.bytes;
    }

    // ---- blows

    /// <summary>Blows of skills stand on the foot point with their whole picture: low enough for small monsters.</summary>
    static void lower(Canvas g, Action draw) => g.at(0, 4, draw);

    /// <summary>
    /// A blow in four stages, scaled by r: a small burst, the full burst, a hollow star, then
    /// sparks alone. Later pictures than 3 repeat the last stage, as in template 102, which has
    /// five.
    /// </summary>
    static void hit(Canvas g, int i, Glow k, float r)
    {
        switch (i)
        {
            case 0:
                // With edge set to the middle colour, the first burst has no darker rim.
                burst(g, (0, 0), r * .7f, k with { edge = k.middle }, 7);
                break;
            case 1:
                burst(g, (0, 0), r, k);
                shower(g, (0, 0), r * 1.12f, r * .14f, 5, k, -60);
                break;
            case 2:
                // Cut out of both stars, so the blow opens in the middle as it fades. All three
                // stars share nine points and the angle -80, which keeps the rims parallel.
                var hole = star((0, 0), r * .62f, r * .4f, 9, -80);
                g.fill(star((0, 0), r * 1.08f, r * .6f, 9, -80).cut(hole), k.edge);
                g.fill(star((0, 0), r * .95f, r * .56f, 9, -80).cut(hole), k.middle);
                shower(g, (0, 0), r * 1.25f, r * .18f, 5, k, -60);
                break;
            default:
                shower(g, (0, 0), r * 1.35f, r * .14f, 6, k, -48);
                break;
        }
    }

    static void leafHit(Canvas g, int i)
    {
        hit(g, i, Glow.Leaf, 13);
        for (int n = 0; n < 5; n++)
        {
            // Five blades 72 degrees apart, turned 16 further in each picture while they fly out
            // from 7 to 19 pixels; the last picture has them smaller.
            float a = n * 72 + i * 16;
            blade(g, Point.towards(a) * (7 + i * 4), i == 3 ? 2 : 3.2f, a + 60, Glow.Leaf);
        }
    }

    static void swing(Canvas g, int i, Glow k, float from, float to)
    {
        // The stroke is at full length from picture 1 on; after that only tail climbs, from .05 to
        // .78.
        var (part, tail) = i switch { 0 => (.55f, 0f), 1 => (1, .05f), 2 => (1, .3f), 3 => (1, .55f), _ => (1, .78f) };
        // slash is given rising angles in both cases. An uppercut from 80 to -80 is drawn as -80
        // to 80 and flipped top to bottom by the scale 1, -1, which makes it run upward.
        if (to > from)
            slash(g, (-6, 0), 15, k, from, to, part, tail);
        else
            g.at(-6, 0, () => slash(g, (0, 0), 16, k, -from, -to, part, tail), 1, -1);
        if (i > 1)
            shower(g, (8, 4), 5 + i * 2, 1.2f, 3, k, -60);
    }

    /// <summary>Air that two palms push ahead.</summary>
    static void flash(Canvas g, int i, Glow k)
    {
        if (i < 2)
            burst(g, (-8 + i * 3, 0), 6 + i * 4, k, 7, 0);
        // Two arcs, the second smaller and behind the first, and none in picture 0, where the
        // burst stands alone. From picture 1 to 3 the front one moves from x = -5.6 to 3.2 and
        // thins from 4 to 2.
        for (int n = 0; n < 2 && i > 0; n++)
        {
            float r = 9 + i * 2.6f - n * 4, x = -10 + i * 4.4f - n * 4;
            g.fill(swoosh((x, 0), r, -72, 72, (5 - i) * (1 - n * .3f), .5f), k.edge);
            g.fill(swoosh((x, 0), r - .5f, -58, 58, (2.8f - i * .5f) * (1 - n * .3f), .5f), k.core);
        }
        if (i > 1)
            shower(g, (0, 0), 10 + i * 2, 1.6f, 4, k, 0);
    }

    static void whirl(Canvas g, int i)
    {
        for (int n = 0; n < 3; n++)
        {
            // Six pictures of 60 degrees make one full turn. The three arcs lie 120 degrees apart,
            // each lower one 5 pixels narrower than the one above.
            float a = i * 60 + n * 120, r = 27 - n * 5;
            g.fill(swoosh((0, -4 + n * 5), r, a, a + 170, 5, .7f, .3f), Glow.Sun.edge);
            g.fill(swoosh((0, -4 + n * 5), r - .6f, a + 24, a + 162, 2.6f, .7f, .3f), Glow.Sun.core);
        }
    }

    /// <summary>Wind that tears round the whole figure, wide at the ground; it passes behind the figure's back.</summary>
    static void storm(Canvas g, int i, Glow k)
    {
        const float Flat = .23f;
        // One value for each of the seven pictures; an eighth picture would read past the end. The
        // widest band reaches 62 * 1.14 = 70.7 of the 74 pixels on either side of the middle, so a
        // larger factor needs a wider template.
        float[] wide = [.5f, .82f, 1, 1.04f, 1.06f, 1.1f, 1.14f], thick = [.8f, 1, 1, 1, .85f, .55f, .25f];
        var figure = circle((0, -5), 10.5f).or(box(-5, 0, 10, 20));
        foreach (var (y, r, w, lag) in new[] { (-18f, 31f, 4.6f, 80f), (-3, 46, 5.6f, 40), (12, 62, 6.6f, 0) })
            for (int n = 0; n < 3; n++)
            {
                // The lag leaves the upper bands 40 and 80 degrees behind the lowest, which twists
                // the storm.
                float a = i * 47 + n * 120 - lag;
                // Three layers from wide to narrow, painted in this order so that the bright core
                // ends on top; inner layers also start later and end a little sooner.
                foreach (var (part, from, rgb) in new[] { (1f, 0f, k.edge), (.62f, 14f, k.middle), (.32f, 30f, k.core) })
                {
                    var ribbon = gust((0, y), r * wide[i], Flat, a + from, a + 106 - from * .2f, w * thick[i] * part);
                    // The far half of a band lies above its height y, so only the figure's part
                    // above y is cut away, and the near half passes in front. For y = -3 the gap
                    // covers the figure from its top at -15.5 down to -3.
                    g.fill(ribbon.cut(figure.and(box(-80, y - 60, 160, 60))), rgb);
                }
            }
        for (int n = 0; n < 8; n++)
        {
            var d = Point.towards(i * 47 + n * 45);
            float far = (36 + n % 3 * 13) * wide[i];
            // Blades clearly behind the figure are left out; those in front or nearly at the sides
            // remain.
            if (d.y > -.2f)
                blade(g, (d.x * far, 6 - n % 4 * 9 + d.y * far * Flat), 5 * thick[i], i * 60 + n * 40, k);
        }
    }

    /// <summary>A ribbon on a circle seen from the side, as thick in front as at its turns.</summary>
    static SkiaSharp.SKPath gust(Point c, float r, float flat, float from, float to, float width)
    {
        const int n = 24;
        // One closed outline: the outer edge runs forward through places 0 to 24, the inner edge
        // backward through 49 to 25, so i = 0 fills both the first and the last place.
        var edge = new Point[2 * n + 2];
        for (int i = 0; i <= n; i++)
        {
            // Zero at both ends and thickest where t to the power 1.5 is one half, at t = .63, so
            // the ribbon swells toward its leading end.
            float t = i / (float)n, half = width / 2 * MathF.Sin(MathF.PI * MathF.Pow(t, 1.5f));
            var d = Point.towards(from + (to - from) * t);
            // Only the middle line is flattened. The offset to the sides keeps its full length, or
            // the ribbon would be thin where it passes in front.
            Point middle = c + (d.x * r, d.y * r * flat), side = (d.x * half, d.y * half);
            edge[i] = middle + side;
            edge[^(i + 1)] = middle - side;
        }
        return poly(edge);
    }

    // ---- states of a character

    static void sparkle(Canvas g, int i, Glow k)
    {
        // Sparks move out from 3 to 13.8 pixels over four pictures while shrinking from 3.2 to
        // 1.7; the burst in the middle is there for the first two only.
        shower(g, (0, 0), 3 + i * 3.6f, 3.2f - i * .5f, 6, k);
        if (i < 2)
            burst(g, (0, 0), 7 - i * 2, k, 4, 0);
    }

    static void healing(Canvas g, int i)
    {
        foreach (var (x, y, r) in new[] { (-9f, 12f, 3.6f), (6, 15, 4.2f), (12, 4, 3), (-3, 2, 3.2f) })
        {
            // Each plus climbs 5 pixels a picture and ends at 58 percent of its size; those
            // farther from the middle stand a little higher.
            float lift = y - i * 5 - MathF.Abs(x) * .3f, size = r * (1 - i * .14f);
            var plus = rounded(x - size, lift - size * .36f, size * 2, size * .72f, size * .3f).or(rounded(x - size * .36f, lift - size, size * .72f, size * 2, size * .3f));
            // The widened shape goes first as an outline; after the core it would cover it.
            g.fillWide(plus, .8f, colour(Glow.Leaf.edge));
            g.fill(plus, Glow.Leaf.core);
        }
    }

    static void rings(Canvas g, int i, Glow k)
    {
        for (int n = 0; n < 2; n++)
        {
            // Rings climb 7 pixels a picture and narrow on the way; the second is always 10 higher
            // and 2 narrower.
            float y = 18 - i * 7 - n * 10, r = 19 - i * 1.6f - n * 2;
            if (y < -21)
                continue;
            g.fill(swoosh((0, y), r, i * 40 + n * 150, i * 40 + n * 150 + 200, 4, .7f, .34f), k.edge, 220);
            g.fill(swoosh((0, y), r - .5f, i * 40 + n * 150 + 30, i * 40 + n * 150 + 190, 2, .7f, .34f), k.core);
        }
    }

    static void rising(Canvas g, int i, Glow k)
    {
        foreach (var (x, y, r) in new[] { (-13f, 14f, 2.4f), (13, 18, 2.8f), (-8, 2, 1.9f), (10, 4, 2) })
        {
            // The flame keeps its size and only moves up, 6 pixels a picture. The sign of x
            // decides the bend, so left and right mirror each other.
            float up = y - i * 6;
            g.fill(leaf((x, up + r * 2.4f), (x, up - r * 2.6f), r, x > 0 ? 1 : -1), k.edge);
            g.fill(leaf((x, up + r * 1.6f), (x, up - r * 1.8f), r * .55f, x > 0 ? .6f : -.6f), k.core);
        }
    }

    static void leaves(Canvas g, int i)
    {
        foreach (var (x, y, turn) in new[] { (-14f, 12f, 20f), (13, 16, 130), (-9, -2, 70), (11, 0, 200) })
            blade(g, (x + MathF.Sin(i * 1.2f + x) * 2.4f, y - i * 5), 3.4f - i * .2f, turn + i * 34, Glow.Leaf);
    }

    static void stars(Canvas g, int i)
    {
        for (int n = 0; n < 3; n++)
        {
            // Six pictures of 20 degrees make 120, just the distance between two stars, so the
            // animation repeats without a jump. A larger y is nearer, hence the larger star.
            var d = Point.towards(i * 20 + n * 120);
            float r = 3.1f + d.y * .8f;
            g.fill(star((d.x * 13, d.y * 4), r + 1, (r + 1) * .5f, 5), Saffron);
            g.fill(star((d.x * 13, d.y * 4), r, r * .46f, 5), 0xFFF3B0);
        }
    }

    static void gather(Canvas g, int i, Glow k)
    {
        for (int n = 0; n < 8; n++)
        {
            // Rays start 26 or 20 pixels out in turn and close in by 5 a picture, down to 11 and 5
            // in the fourth, while the burst in the middle grows from 3 to 6. A fifth picture
            // would bring the shorter rays to length zero.
            float a = n * 45 + i * 11, far = (n % 2 == 0 ? 26 : 20) - i * 5;
            var d = Point.towards(a);
            g.fill(leaf(d * far, d * (far * .45f), 1.3f), k.edge);
            g.fill(leaf(d * (far * .92f), d * (far * .5f), .7f), k.core);
        }
        burst(g, (0, 0), 3 + i, k, 6, i * 15);
    }

    static void slipstream(Canvas g, int i)
    {
        foreach (var (y, from, to) in new[] { (-4f, -14f, 6f), (0, -20, 12), (4, -12, 4) })
        {
            // Streaks slip back 3 pixels a picture and thin out as they go.
            float back = i * 3;
            g.fill(leaf((to - back, y), (from - back, y + 1), 1.6f - i * .25f), Glow.Wind.middle);
            g.fill(leaf((to - back - 1, y), (from - back + 6, y + .6f), .8f - i * .12f), 0xFFFFFF);
        }
    }

    // ---- coming, going, reviving

    static void cloud(Canvas g, int i)
    {
        // Puffs swell, then shrink while still moving out. Distance plus radius peaks in the last
        // picture at 22 + 3.6 = 25.6, just inside the template's half width of 26.
        float[] grow = [.45f, .85f, 1.05f, 1, .75f, .4f];
        float far = 5 + i * 3.4f, r = 9 * grow[i];
        for (int n = 0; n < 7; n++)
        {
            var d = Point.towards(n * 360f / 7 - 90);
            puff(g, d * far, r * (n % 2 == 0 ? 1 : .8f), new(0xB9CFE0, 0xE3EEF4, 0xFFFFFF));
        }
        // Fills the middle until the ring of puffs has moved far enough apart.
        if (i < 3)
            puff(g, (0, 0), r * 1.2f, new(0xB9CFE0, 0xE3EEF4, 0xFFFFFF));
    }

    static void appearance(Canvas g, int i)
    {
        float r = 6 + i * 4.2f;
        // The stroke gets thinner by one each picture and would reach zero at 5, so the last
        // picture has sparks only.
        if (i < 5)
        {
            g.fill(stroke(circle((0, 0), r), 5 - i), Glow.Plum.edge);
            g.fill(stroke(circle((0, 0), r), 2.4f - i * .45f), Glow.Plum.core);
        }
        shower(g, (0, 0), r * .8f + 2, 3 - i * .35f, 8, Glow.Plum, i * 9);
    }

    static void revival(Canvas g, int i)
    {
        float[] wide = [.25f, .6f, 1, 1, .9f, .7f, .4f, .15f];
        float w = 15 * wide[i];
        // Three columns of light, the widest and faintest first, so the white core lies on top.
        // All start at -42, the upper edge of the 84 pixel picture.
        g.fill(rounded(-w * 1.5f, -42, w * 3, 78, w * 1.4f), 0xFFF0A8, 80);
        g.fill(rounded(-w, -42, w * 2, 77, w), 0xFFF6CC, 150);
        g.fill(rounded(-w * .45f, -42, w * .9f, 76, w * .45f), 0xFFFFFF, 210);
        for (int n = 0; n < 6; n++)
        {
            // The remainder sends a petal back to the bottom once it has climbed 70 pixels: n = 5
            // starts at 30 - 85 % 70 = 15, not at -55.
            float x = (n - 2.5f) * 7.4f, y = 30 - (i * 9 + n * 17) % 70;
            blade(g, (x + MathF.Sin(i + n) * 2, y), 3, 60 + n * 40 + i * 24, Glow.Sun);
        }
        g.fill(swoosh((0, 32), 20, i * 50, i * 50 + 220, 4, .7f, .3f), Glow.Sun.edge);
    }

    static void arrival(Canvas g, int i)
    {
        float[] wide = [.3f, .8f, 1, .85f, .55f, .2f];
        for (int n = 0; n < 5; n++)
        {
            // Five rings stacked from 30 up to -26, each a tenth of the full radius narrower and
            // 70 degrees further round, which reads as one spiral.
            float y = 30 - n * 14, r = 17 * wide[i] * (1 - n * .1f), a = i * 60 + n * 70;
            g.fill(swoosh((0, y), r, a, a + 210, 5, .7f, .32f), Glow.Wind.edge);
            g.fill(swoosh((0, y), r - .5f, a + 30, a + 200, 2.6f, .7f, .32f), Glow.Wind.core);
        }
    }

    // ---- ground and air

    static void wash(Canvas g, int i)
    {
        foreach (int side in new[] { -1, 1 })
        {
            float x = side * (6 + i * 4);
            float r = 4 - i * .6f;
            // The right curl mirrors the left: 120 is 180 - 60, and the last argument is true on
            // the left only.
            g.fill(curl((x, 3 - i), r, side < 0 ? 60 : 120, 1, 2 - i * .3f, .8f, side < 0), Glow.Wind.middle);
            g.fill(leaf((side * 3, 7), (x + side * 5, 6), 1.2f), 0xFFFFFF, 220);
        }
    }

    static void landing(Canvas g, int i)
    {
        float[] size = [.6f, 1, 1.1f, .95f, .7f, .4f];
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, r) in new[] { (6f, 8f, 6f), (14, 6, 7), (21, 10, 5) })
                puff(g, (side * (x + i * 4), y - i * 1.4f), r * size[i], Glow.Dust);
    }

    static void smoke(Canvas g, int i)
    {
        float[] size = [.5f, .9f, 1, 1, .8f, .45f];
        foreach (var (x, y, r) in new[] { (-5f, 14f, 6f), (5, 12, 7), (0, 4, 7) })
            puff(g, (x * (1 + i * .16f), y - i * 5), r * size[i], new(0x6E6280, 0x9A8FA6, 0xC9C0CE));
    }

    static void fallingBean(Canvas g, int i)
    {
        // Grows with the square of i, so the bean falls faster and faster: -14, -12.9, -9.6, -4.1,
        // 3.6, 13.5. With its radius of 4.4 it ends at 17.9, just inside the half height of 18.
        float y = -14 + i * i * 1.1f;
        g.fill(oval((0, y), 3.4f, 4.4f), 0x3F8A3A);
        g.fill(oval((-.3f, y - .5f), 2.6f, 3.5f), 0x9AD657);
        g.fill(oval((-.9f, y - 1.6f), .9f, 1.2f), 0xE9F9B8);
    }

    // ---- marks

    enum Signs { newPupil, done, here }

    static void mark(Canvas g, Signs sign)
    {
        // A tick for done, otherwise an exclamation mark; newPupil adds a small red leaf to that.
        // The hopping comes from bob in the template, not from here.
        var p = new Drawing { ink = .9f };
        Ramp k = sign == Signs.done ? Leaf : Sun;
        if (sign == Signs.done)
            p.add(limb(1.9f, 1.9f, (-4, 0), (-1, 3.6f), (4.4f, -4)), k, .9f, .6f);
        else
            p.add(curve(true, .3f, (-2.2f, -7.4f), (2.4f, -7.4f), (1.5f, 1), (-1.3f, 1)).or(circle((.1f, 5), 2.1f)), k, .9f, .6f);
        if (sign == Signs.newPupil)
            p.add(leaf((2.6f, -5), (7, -8), 1.2f, 0, .6f), Vermilion, .5f, .3f);
        g.draw(p);
    }

    static void walkMark(Canvas g, int i)
    {
        float[] size = [.5f, .8f, 1, 1, .8f];
        var ring = oval((0, 6), 12 * size[i], 4 * size[i]);
        g.fill(stroke(ring, 2.2f), 0x3E9C4E, 230);
        g.fill(stroke(ring, 1), 0xE9F9B8);
        // The arrow is highest, at -7, in the middle picture and lowest, at -3, in the first and
        // last.
        float y = -7 + MathF.Abs(2 - i) * 2;
        var arrow = curve(true, .25f, (-4.4f, y - 3), (0, y - 1.4f), (4.4f, y - 3), (0, y + 4.4f));
        g.fillWide(arrow, .9f, colour(0x2B6B3A));
        g.fill(arrow, 0xB8E88A);
    }

    static void corners(Canvas g, int i, Glow k)
    {
        float r = 22 - i * 2;
        // Stops the closing frame at the size of picture 3 instead of going on to 14, so it rests
        // for the last two pictures.
        if (i == 4)
            r = 16;
        for (int n = 0; n < 4; n++)
            g.turned(n * 90, (0, 0), () =>
            {
                // Only the upper left corner is built; turning it by quarter circles gives the
                // other three.
                var corner = limb(1.2f, .7f, (-r, -r), (-r + 7, -r)).or(limb(1.2f, .7f, (-r, -r), (-r, -r + 7)));
                g.fillWide(corner, .9f, colour(k.edge));
                g.fill(corner, k.core);
            });
    }
}
