/*
 * Paints background layers as flat paper cuts on a Strip, from back to front, so that later calls
 * cover earlier ones. The public painters take colours from the strip's mood and leave single
 * things to helpers such as cloud, peak or palm. Those usually swap the strip for one from
 * standing, floating, aside or once, which decides how the second copy, 256 further on, differs. y
 * grows downwards, so heights called up or top are subtracted from s.height. Scenes with ground
 * end in Strip.land, which covers the feet and leaves flat last rows.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>What most backgrounds are cut from, far to near. Each fills one strip; measures count from its lower border.</summary>
public static class Scenery
{
    // ---- sky

    /// <summary>Five bands with slow waves between them, clouds, and stars at night.</summary>
    public static void sky(Strip s)
    {
        // The bands fill the whole strip and so come first; the stars follow before the clouds,
        // which can then hide them.
        skyBands(s);
        if (s.mood.night)
            stars(s);
        // Places are shares of the height but sizes are fixed: on a higher strip the clouds move
        // apart without growing.
        cloud(s, 30, s.height * .31f, 1.15f, s.mood.cloud.main);
        cloud(s, 176, s.height * .19f, .8f, mix(s.mood.cloud.main, s.mood.sky[1], .25f));
        cloud(s, 128, s.height * .51f, .62f, s.mood.cloud.main);
    }

    /// <summary>
    /// The kites go over the finished sky. As kite appears once in the picture, x runs over 512
    /// here, and 318 and 428 fall into its second half.
    /// </summary>
    public static void kiteSky(Strip s)
    {
        sky(s);
        foreach (var (x, up, k, main) in new[] { (92f, .38f, 1f, 0xE9967Au), (214, .48f, .75f, 0x7DB9A8u), (318, .57f, .6f, 0xE9967Au), (428, .33f, 1.1f, 0xF0C070u) })
            kite(s, x, s.height * up, k, main);
    }

    /// <summary>Without the uppermost band: the client fills that much above a sky that it lays low.</summary>
    public static void highSky(Strip s)
    {
        skyBands(s, 1, 5);
        cloud(s, 40, s.height * .44f, 1.1f, s.mood.cloud.main);
        cloud(s, 186, s.height * .37f, .8f, mix(s.mood.cloud.main, s.mood.sky[1], .2f));
        kite(s, 122, s.height * .3f, 1, 0xE9967A);
        kite(s, 366, s.height * .38f, .8f, 0xF0C070);
    }

    /// <summary>
    /// A flock of three and one of two, each bird joined from two swooshes side by side. On a strip
    /// with no variation set, they return unchanged 256 further on.
    /// </summary>
    public static void birdSky(Strip s)
    {
        sky(s);
        foreach (var (x, y, k) in new[] { (96f, .3f, 1f), (108, .36f, .8f), (88, .4f, .7f), (216, .44f, .9f), (226, .4f, .7f) })
            s.fill(swoosh((x - 4 * k, s.height * y + 4 * k), 5 * k, 200, 330, 1.3f * k).or(swoosh((x + 4 * k, s.height * y + 4 * k), 5 * k, 210, 340, 1.3f * k)),
                mix(s.mood.rock.near, s.mood.near.main, .4f));
    }

    public static void skyBands(Strip s) => skyBands(s, 0, 5);

    /// <summary>Only some of the bands, where two layers share the sky.</summary>
    public static void skyBands(Strip s, int first, int last)
    {
        var sky = s.mood.sky;
        // sky[first] fills everything, then each further band is laid over it from its wavy line
        // down. A higher index therefore lies lower, and last itself is not drawn.
        s.band(0, s.height, sky[first]);
        for (int i = first + 1; i < last; i++)
        {
            // From 0 to 5 the lines stand at .755, .6, .445 and .29 of the height. From 1 to 5
            // there are three, at about .716, .523 and .329, so fewer bands share the same room.
            float up = s.height * (.91f - (i - first) * .775f / (last - first));
            var line = new float[8];
            // Eight points a quarter turn apart make two whole waves, so the line meets itself at
            // the seam. The term with i shifts the waves from band to band.
            for (int k = 0; k < 8; k++)
                line[k] = up + 3.2f * MathF.Sin((k / 4f + i * .37f) * 2 * MathF.PI);
            s.fill(s.ground(line), sky[i]);
        }
    }

    static void stars(Strip s)
    {
        uint light = mix(s.mood.sky[4], Paper, .6f);
        for (int i = 0; i < 26; i++)
        {
            // spread by the golden ratio: even, yet never in rows
            float x = i * .618034f % 1 * Strip.Width, y = (i * .754877f + .1f) % 1 * s.height * .72f;
            // Indices 0, 5, up to 25 become the six brighter, pointed stars; among the dots, those
            // whose index divides by 3 are larger. Nothing is random, so each run gives the same
            // sky.
            s.fill(i % 5 == 0 ? star((x, y), 3, .8f, 4) : circle((x, y), i % 3 == 0 ? .9f : .6f), light, i % 5 == 0 ? 230 : 170);
        }
    }

    /// <summary>
    /// y lies close to the flat underside and x near its left end: the base runs from x - 10k to x
    /// + 46k, and the puffs rise to y - 12k.
    /// </summary>
    public static void cloud(Strip s, float x, float y, float k, uint main)
    {
        // All fills below must use this one strip, or the curls would leave their cloud in the
        // second copy. For x = 30 chance gives .541, and that copy has .947 of the size.
        s = s.floating(x, y);
        // The round shapes are joined first and cut level at y + 1.6k. The thin bar comes after
        // the cut, because it reaches slightly below that level and gives the base its rounded
        // ends.
        var puff = capsule((x, y), 5 * k, (x + 34 * k, y), 4 * k).or(circle((x + 10 * k, y - 4.5f * k), 7.5f * k))
            .or(circle((x + 21 * k, y - 3 * k), 6 * k)).cut(box(x - 50, y + 1.6f * k, 200, 40))
            .or(rounded(x - 10 * k, y - .4f * k, 56 * k, 2.2f * k, 1.1f * k));
        s.fill(puff, main);
        s.fill(curl((x + 10.4f * k, y - 4 * k), 4.2f * k, 150, 1.15f, 1.3f * k, .8f * k), s.mood.cloud.mark);
        s.fill(curl((x + 21.6f * k, y - 2.4f * k), 3 * k, 150, 1, 1.1f * k, .7f * k), s.mood.cloud.mark);
    }

    static void kite(Strip s, float x, float y, float k, uint main)
    {
        // once sets the second size to 0, which Strip skips. The string keeps its length whatever
        // k is, while tail and sail scale with it.
        s = s.once();
        s.fill(line(.5f, (x, y), (x - 16, y + 26), (x - 22, y + 60)), 0xFFFDF2, 170);
        s.fill(line(.9f, (x - 2 * k, y + 5 * k), (x + 2 * k, y + 9 * k), (x - k, y + 14 * k)), main);
        var sail = poly((x + k, y - 6 * k), (x + 5.4f * k, y), (x - 1.6f * k, y + 6 * k), (x - 5 * k, y - k));
        s.fill(sail, main);
        // The corner at x - 9k lies well outside the sail, whose own is at x - 5k, so the
        // intersection lightens the whole left half without leaving a rim.
        s.fill(sail.and(poly((x + k, y - 6 * k), (x - 1.6f * k, y + 6 * k), (x - 9 * k, y))), 0xFFF3D6);
    }

    /// <summary>A bank of round clouds; everything below it is one colour.</summary>
    public static void cloudBank(Strip s) => cloudBank(s, 0, s.height);

    /// <param name="shift">moves the puffs sideways, so that banks behind each other differ</param>
    /// <param name="size">height of the bank, which stands on the lower border</param>
    public static void cloudBank(Strip s, float shift, float size)
    {
        float h = s.height;
        uint below = s.mood.mist;
        uint back = mix(s.mood.cloud.mark, below, .35f);
        // Draws one row of puffs with solid colour beneath. step has to divide 256 evenly, as 32
        // does with 8 puffs and 25.6 with 10, or the spacing would break at the seam.
        void row(float lift, float step, float r, uint main)
        {
            SKPath? bank = null;
            for (int i = 0; i < Strip.Width / step; i++)
            {
                // Radii vary between r and 1.3r; lift takes part so that the two rows do not swell
                // in the same places.
                float x = (shift + i * step) % Strip.Width, puffSize = r * (1 + .3f * ((i * .618f + lift * .37f) % 1));
                // Each puff also joins one width to the left and right, so the outline runs on
                // past both borders. If it ended at the seam, its pale edge would show there.
                for (int turn = -1; turn <= 1; turn++)
                {
                    var puff = circle((x + turn * Strip.Width, h - lift), puffSize);
                    bank = bank == null ? puff : bank.or(puff);
                }
            }
            s.paper(bank!.or(box(-Strip.Width, h - lift, 3 * Strip.Width, lift + 60)), main, mix(main, 0xFFFFFF, .8f));
            for (int i = 0; i < Strip.Width / step; i += 2)
                s.fill(curl(((shift + i * step) % Strip.Width + 1, h - lift + 1), r * .46f, 160, 1.1f, 1.5f, .8f), mix(main, s.mood.cloud.mark, .75f));
        }
        // With a size of 100 the back row has its centres at 52 and reaches up to about 87, the
        // front row at 30 and about 59. The front one is drawn second and leaves only the tops
        // behind it visible.
        row(size * .52f, 32, size * .27f, back);
        row(size * .3f, 25.6f, size * .22f, below);
        s.band(h - size * .1f, size * .1f, below);
    }

    // ---- far

    /// <summary>Tall rounded rocks that stand in mist.</summary>
    public static void rocks(Strip s) => rocks(s, s.height / 70f, 0);

    /// <param name="deep">how much of the strip is mist below their feet</param>
    public static void rocks(Strip s, float k, float deep)
    {
        var m = s.mood;
        float h = s.height - deep;
        void rock(float x, float w, float top, uint main)
        {
            // This has to come before top is multiplied by k below, or the scale would count
            // twice. At height 70 with k = 1 and no deep, a top of 62 passes 66, which keeps the
            // second copy under .997 of the size.
            var one = s.standing(x, deep + top * k + 4);
            top *= k;
            var p = blob((x - w, h + 20), (x - w * .95f, h - top * .55f), (x - w * .55f, h - top * .94f), (x + w * .1f, h - top),
                (x + w * .66f, h - top * .86f), (x + w, h - top * .45f), (x + w * 1.05f, h + 20));
            one.paper(p, main, m.rock.edge);
            // The outline minus itself moved to the left leaves a sliver along the right flank,
            // which is tinted as shade.
            one.fill(p.cut(p.move(-w * .42f, -1)), mix(main, m == Mood.HillCountry ? 0x6FA9C4 : m.field.main, .34f));
        }
        // Far rocks come first so that near ones overlap them; the mist at the end covers the
        // feet.
        rock(22, 15, 40, m.rock.far);
        rock(118, 18, 46, m.rock.far);
        rock(206, 13, 36, m.rock.far);
        rock(46, 17, 58, m.rock.near);
        rock(70, 12, 34, m.rock.near);
        rock(160, 20, 62, m.rock.near);
        rock(184, 12, 40, m.rock.near);
        rock(236, 16, 50, m.rock.near);
        s.land(m.mist, mix(m.mist, m.rock.edge, .6f), deep + 11, deep + 8, deep + 13, deep + 9, deep + 12, deep + 8);
    }

    /// <summary>A pale chain of hills on the horizon, with clouds that rest on it.</summary>
    public static void farHills(Strip s)
    {
        var m = s.mood;
        // The outline is measured for 45 rows and stretched to the height. The clouds rest on it
        // by the same k but keep their own size.
        float k = s.height / 45f;
        uint far = mix(m.rock.far, m.sky[4], .45f);
        s.paper(s.ground(12 * k, 26 * k, 14 * k, 20 * k, 30 * k, 12 * k), far, mix(far, m.rock.edge, .7f));
        cloud(s, 60, s.height - 18 * k, .7f, m.cloud.main);
        cloud(s, 190, s.height - 26 * k, .55f, m.cloud.main);
        s.land(m.mist, mix(m.mist, m.rock.edge, .6f), 8, 6, 9, 6);
    }

    /// <summary>Lower sky and mountains in one: they stand too high for a sky of their own.</summary>
    public static void peakSky(Strip s)
    {
        skyBands(s, 0, 5);
        peaks(s);
    }

    /// <summary>Pointed mountains with white caps.</summary>
    public static void peaks(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        void peak(float x, float w, float top, uint main)
        {
            // top arrives as a share of the height, while standing expects pixels, hence the
            // product here and the conversion only afterwards.
            var one = s.standing(x, top * s.height);
            top *= h;
            var p = curve(true, .42f, (x - w * 1.2f, h + 20), (x - w * .6f, h - top * .42f), (x - w * .12f, h - top * .95f), (x + w * .08f, h - top * .97f),
                (x + w * .55f, h - top * .5f), (x + w * 1.2f, h + 20));
            one.paper(p, main, m.rock.edge);
            one.fill(p.cut(p.move(-w * .5f, 2)), mix(main, m.field.main, .4f));
            // The cap starts at 68 hundredths of the peak's height, with a jagged lower edge. The
            // cutting shape begins at row 0, so a peak must stay below the upper border to be
            // white to its tip.
            float snow = h - top * .68f;
            one.fill(p.and(poly((x - w, 0), (x + w, 0), (x + w, snow - 4), (x + w * .3f, snow + 3), (x + w * .14f, snow - 3), (x - w * .04f, snow + 5), (x - w * .2f, snow - 2),
                (x - w, snow + 4))), m.rock.edge);
        }
        peak(30, 30, .5f, m.rock.far);
        peak(150, 36, .56f, m.rock.far);
        peak(84, 42, .76f, m.rock.near);
        peak(206, 38, .66f, m.rock.near);
        peak(248, 28, .42f, m.rock.near);
        s.land(m.mist, mix(m.mist, m.rock.edge, .6f), 7, 5, 9, 6, 7, 5);
    }

    /// <summary>Terraced hills: the same outline stepped downwards.</summary>
    public static void terraces(Strip s)
    {
        var m = s.mood;
        // The hazier hill goes first because the clear one stands in front of it.
        terracedHill(s, 206, 62, s.height * .825f, .35f);
        terracedHill(s, 58, 74, s.height * .7f, 0);
        // Both huts share one strip, so their second copies slide by the same 9 or so and remain
        // neighbours.
        var pair = s.aside(150);
        hut(pair, 150, s.height - 14, 1);
        hut(pair, 164, s.height - 11, .8f);
        hut(s.aside(20), 20, s.height - 10, .9f);
        s.land(m.field.main, m.field.edge, 7, 5, 8, 6, 5, 8, 7);
    }

    /// <summary>
    /// haze blends both terrace colours towards the mist: 0 leaves them clear, 1 would make them
    /// mist.
    /// </summary>
    public static void terracedHill(Strip s, float x, float w, float top, float haze)
    {
        s = s.standing(x, top);
        var m = s.mood;
        float h = s.height;
        uint a = mix(m.hill.main, m.mist, haze), b = mix(mix(m.hill.main, m.field.main, .5f), m.mist, haze);
        var p = curve(true, .5f, (x - w * 1.25f, h + 30), (x - w, h + 4 - top * .25f), (x - w * .45f, h - top * .86f), (x + w * .05f, h - top),
            (x + w * .5f, h - top * .8f), (x + w, h + 4 - top * .22f), (x + w * 1.25f, h + 30));
        // Each step is the whole outline, lowered by 6.6, widened by another .34 and clipped to
        // the hill, so only a band of the step before stays visible. Widening flattens the lower
        // steps. A top of 70 gives 11 layers, as 10 * 6.6 is still below it.
        for (int i = 0; i * 6.6f < top; i++)
            s.paper(p.size(1 + i * .34f, 1, (x + (i % 2 == 0 ? -3 : 4), 0)).move(0, i * 6.6f).and(p), i % 2 == 0 ? a : b, m.hill.line, .95f);
    }

    /// <summary>
    /// y is the line of the eaves. The strip is used as given, so the caller decides how the second
    /// copy moves; the roof is drawn last to cover the top of the wall.
    /// </summary>
    public static void hut(Strip s, float x, float y, float k)
    {
        s.fill(box(x - 4 * k, y - 1, 8 * k, 7 * k), mix(0xF3E6C2, s.mood.hill.main, s.mood.night ? .55f : 0));
        s.fill(curve(true, .4f, (x - 8 * k, y + .6f), (x - 4 * k, y - 4 * k), (x + 4 * k, y - 4 * k), (x + 8 * k, y + .6f), (x, y - .4f)), s.mood.accent);
    }

    // ---- near

    /// <summary>Rice fields that come closer bank by bank, some of them flooded, up to the groves.</summary>
    /// <param name="far">height of the farthest bank; what lies above it belongs to the hills</param>
    public static void fieldsAndGroves(Strip s, float far)
    {
        var m = s.mood;
        uint bank = mix(m.field.main, m.field.edge, .5f), water = mix(m.field.main, m.sky[2], .4f);
        // From far to near, the banks get darker towards the groves' colour, with higher waves and
        // a thicker edge: wave grows from 1.2 to 2.34. Each covers the lower part of the one
        // before.
        foreach (var (up, k) in new[] { (1f, 0f), (.88f, .12f), (.74f, .24f), (.56f, .38f) })
        {
            float y = far * up, wave = 1.2f + 3 * k;
            s.paper(s.ground(y, y - wave, y + wave * .6f, y - wave * .4f, y + wave), mix(m.field.main, m.near.main, k), bank, .7f + k * .6f);
        }
        // Two pools for each of the three farther banks: .945, for example, lies between the lines
        // at 1 and .88. They use aside because water should slide along its bank without changing
        // size.
        foreach (var (x, up, w) in new[] { (24f, .945f, 30f), (148, .95f, 38), (84, .8f, 34), (206, .805f, 44), (44, .63f, 40), (166, .64f, 34) })
        {
            var one = s.aside(x);
            float y = s.height - far * up;
            one.fill(rounded(x - w / 2, y, w, 2.2f, 1.1f), water);
            one.fill(rounded(x - w * .1f, y + 3.4f, w * .5f, 1.2f, .6f), water);
        }
        groves(s);
    }

    /// <summary>Dark round trees and a few palms.</summary>
    public static void groves(Strip s) => groves(s, 1);

    /// <summary>
    /// k scales heights, sizes and the gap between the paired palms, but not the other places, so
    /// the row still spans the strip. Palms come first and stand behind the round trees.
    /// </summary>
    public static void groves(Strip s, float k)
    {
        palm(s, 92, 64 * k, 1.1f * k);
        palm(s, 92 + 16 * k, 54 * k, .85f * k);
        palm(s, 226, 60 * k, k);
        foreach (var (x, up, r) in new[] { (30f, 34f, 13f), (66, 28, 10), (140, 32, 12), (180, 30, 14), (214, 26, 9), (254, 28, 10), (108, 24, 8) })
            grove(s, x, up * k, r * k);
        s.land(s.mood.near.main, s.mood.near.edge, 17 * k, 13 * k, 18 * k, 14 * k, 16 * k, 12 * k, 15 * k);
    }

    public static void palm(Strip s, float x, float up, float k)
    {
        s = s.standing(x, up);
        var (main, mark, edge) = s.mood.near;
        float y = s.height - up;
        s.fill(limb(1.5f * k, k, (x, s.height), (x + 1.5f * k, y + 20 * k), (x, y)), mark);
        // The bend changes its sign with dx, so leaves on both sides curve as mirror images; drawn
        // after the trunk, they cover its tip.
        foreach (var (dx, dy) in new[] { (-15f, 5f), (-12f, -5f), (-3f, -11f), (8f, -9f), (15f, -1f), (13f, 8f), (-9f, 11f) })
            s.paper(leaf((x, y), (x + dx * k, y + dy * k), 2.3f * k, dx > 0 ? -2.2f * k : 2.2f * k, .5f), main, edge, .7f);
    }

    public static void grove(Strip s, float x, float up, float r)
    {
        s = s.standing(x, up);
        var (main, mark, edge) = s.mood.near;
        float y = s.height - up;
        // Crown and base are joined before paper draws them, so the pale edge follows only the
        // outer outline. The box is as high as the strip and thus reaches past the lower border.
        s.paper(circle((x, y), r).or(circle((x - r * .9f, y + r * .5f), r * .75f)).or(circle((x + r * .95f, y + r * .45f), r * .8f))
            .or(box(x - r * 1.4f, y + r * .6f, r * 2.9f, s.height)), main, edge);
        s.fill(curl((x + 1, y + 2), r * .55f, 170, 1.1f, 1.5f, .8f), mark);
    }

    /// <summary>Slender trees that open into layered crowns, on ground of the given colour.</summary>
    public static void woods(Strip s, uint crown, uint ground)
    {
        var m = s.mood;
        float h = s.height;
        uint pale = mix(crown, Paper, .45f), trunk = mix(m.near.mark, ground, .4f);
        foreach (var (x, up, r) in new[] { (24f, .64f, .2f), (74, .5f, .15f), (128, .7f, .21f), (176, .48f, .14f), (222, .6f, .18f) })
        {
            // standing gets the top of the crown, centre plus radius. For .7 and .21 that is .91
            // of any height, so the second copy grows to at most .94 / .91, about 1.03.
            var one = s.standing(x, up * h + r * h);
            float y = h - up * h, size = r * h;
            one.fill(limb(1.8f, 1.2f, (x, h), (x + 2, (y + h) / 2), (x, y)), trunk);
            // The two lower side puffs come first and the middle one overlaps them. Offsets and
            // radii are in units of size.
            foreach (var (dx, dy, k) in new[] { (-.8f, .55f, .7f), (.85f, .5f, .72f), (0f, 0f, 1f) })
            {
                var puff = circle((x + dx * size, y + dy * size), size * k);
                one.paper(puff, crown, pale);
                one.fill(puff.cut(puff.move(-size * .22f, -size * .3f)), mix(crown, m.near.main, .3f));
            }
            one.fill(curl((x + 1, y), size * .45f, 170, 1.1f, 1.4f, .8f), mix(crown, m.near.main, .45f));
        }
        s.land(ground, mix(ground, Paper, .4f), 15, 12, 17, 13, 15, 11);
    }
}
