/*
 * Paints whole layers of a background, from bamboo and ponds to caves and floating islands, and
 * the single things that stand in them. Backgrounds hands a layer method a strip of given height
 * and mood; the method scales its shapes to s.height and takes nearly all colours from s.mood, so
 * one method serves several designs. Rows count downwards, while the tables mostly give up as a
 * share of the height, turned into a row by h - up * h. Shapes are painted from back to front, and
 * a closing land or band covers the feet of what stands behind it. A single object gets a strip of
 * its own from standing or aside and has to be painted on that one. Nothing is kept between calls:
 * positions come from fixed tables or from the loop index, so equal strips give equal pictures.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Layers that belong to one kind of place: water, forest, town, canyon, snow, caves, islands in the sky.</summary>
public static class Places
{
    // ---- bamboo and forest

    /// <summary>Clumps of bamboo that lean with the wind.</summary>
    public static void bamboo(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        foreach (var (x, up, lean) in new[] { (16f, .82f, 10f), (27, .94f, 14), (40, .66f, 9), (104, .74f, 12), (116, .9f, 15), (172, .7f, 9), (183, .96f, 15), (196, .8f, 12), (236, .6f, 8) })
        {
            // The strip is asked for 8 rows more than the cane's height, because the second leaf
            // in the table below ends 7 rows above the tip.
            var one = s.standing(x, up * h + 8);
            Point foot = (x, h), top = (x + lean, h * (1 - up)), middle = (x + lean * .25f, h * (1 - up * .5f));
            one.paper(limb(1.7f, .8f, foot, middle, top), main, edge, .6f);
            for (int i = 1; i < 7; i++)
            {
                // Cuts the cane into seven equal steps, 3.5 on each half: joints 1 to 3 lie
                // between foot and middle (joint 1 at 1 / 3.5 = .29 of it), joints 4 to 6 between
                // middle and top (joint 4 at .14). Steps 0 and 7 would be the foot and the tip and
                // get no mark.
                var p = i < 3.5f ? foot + (middle - foot) * (i / 3.5f) : middle + (top - middle) * ((i - 3.5f) / 3.5f);
                one.fill(box(p.x - 2, p.y, 4, .8f), mark);
            }
            foreach (var (t, dx, dy) in new[] { (1f, 13f, 3f), (1f, 8f, -7f), (.96f, -8f, 3f), (.7f, 12f, 4f), (.62f, -10f, 1f), (.4f, 11f, 3f) })
            {
                var p = middle + (top - middle) * t;
                one.paper(leaf(p, (p.x + dx, p.y + dy), 2.1f, 0, .4f), main, edge, .6f);
            }
        }
        s.land(main, edge, 16, 12, 18, 13, 16, 11, 15);
    }

    /// <summary>Great trunks between which one looks into the wood; roots and ferns at their feet.</summary>
    public static void trunks(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        foreach (var (x, w) in new[] { (40f, 9f), (122f, 6.5f), (206f, 10f) })
        {
            var one = s.aside(x);
            var trunk = curve(true, .4f, (x - w * 2.1f, h + 4), (x - w * .9f, h - 22), (x - w * .62f, h * .5f), (x - w * .8f, h * .22f), (x + w * .8f, h * .22f), (x + w * .6f, h * .5f),
                (x + w * .85f, h - 22), (x + w * 2.2f, h + 4));
            one.fill(trunk, mark);
            // What remains of the trunk after a copy moved 1.1 to the right is cut away is a thin
            // light rim on its left side. The same trick shades the other shapes here: the side
            // opposite to the move is what stays.
            one.fill(trunk.cut(trunk.move(1.1f, 0)), edge);
            one.fill(curl((x, h * .56f), w * .42f, 200, 1.2f, 1.6f, .9f), main);
            // The crown comes after the trunk, so that its puffs hide the trunk's upper end at h *
            // .22. All offsets are in units of w, so a thicker trunk gets a larger crown.
            foreach (var (dx, dy, r) in new[] { (-2.6f, .7f, 1.7f), (2.7f, .6f, 1.8f), (-1.2f, 0f, 1.9f), (1.3f, -.1f, 1.9f), (0f, .8f, 1.8f) })
            {
                var puff = circle((x + dx * w, h * .2f + dy * w), r * w);
                one.paper(puff, main, edge);
                one.fill(curl((x + dx * w, h * .2f + dy * w + 1), r * w * .4f, 170, 1.1f, 1.5f, .8f), mark);
            }
        }
        for (int i = 0; i < 12; i++)
        {
            // The product is taken before the remainder, so the sizes run 9, 11, 13, 10, 12 and
            // then repeat. Leaves that lean less rise higher: at size 9 a lean of .3 ends 19.35
            // rows above the bottom, a lean of .9 only 16.65.
            float x = i * 21.4f + 6, size = 9 + i * 7 % 5;
            foreach (float lean in new[] { -.9f, -.35f, .3f, .85f })
                s.paper(leaf((x, h - 8), (x + lean * size, h - 9 - size * (1.3f - Math.Abs(lean) * .5f)), 1.7f, lean * -1.5f, .6f), main, edge, .6f);
        }
        s.land(main, edge, 12, 9, 13, 10, 12, 9);
    }

    // ---- water

    /// <summary>Still water with round leaves and lotus flowers.</summary>
    public static void lotusPond(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        uint water = mix(m.field.main, m.sky[2], .35f);
        s.paper(s.ground(h - 8, h - 7, h - 8, h - 7), water, m.rock.edge);
        foreach (var (x, up, w) in new[] { (20f, .62f, 26f), (150f, .7f, 34f), (96f, .4f, 30f), (214f, .3f, 24f), (40f, .18f, 30f) })
            s.fill(rounded(x - w / 2, h - up * h, w, 1.2f, .6f), mix(water, m.sky[4], .55f));
        foreach (var (x, up, r) in new[] { (48f, .55f, 11f), (74, .48f, 8), (178, .52f, 12), (206, .6f, 7), (122, .24f, 13), (240, .2f, 10), (14, .3f, 9) })
            lilyPad(s, x, h - up * h, r);
        // The flowers follow the pads so that their petals lie over them. Their places are chosen
        // by hand beside or on the pads in the table above; if a pad moves, its flower has to move
        // with it.
        lotus(s, 62, h - .56f * h, 1);
        lotus(s, 190, h - .58f * h, .85f);
        lotus(s, 134, h - .3f * h, 1.25f);
        // The lowest rows end in one plain colour, since the client goes on below the layer with
        // the colour of its outermost rows; a glint or pad reaching down there would otherwise
        // show in the fill.
        s.band(h - 3, 3, water);
    }

    /// <summary>
    /// A flat oval with a wedge cut out from its centre to the right. The wedge runs to 1.2 r, past
    /// the rim, so the notch is open at the edge. The dark copy 1.4 lower has to be painted first,
    /// as only its lower rim should show.
    /// </summary>
    static void lilyPad(Strip s, float x, float y, float r)
    {
        s = s.aside(x);
        var m = s.mood;
        var pad = oval((x, y), r, r * .36f).cut(poly((x, y), (x + r * 1.2f, y - r * .2f), (x + r * 1.2f, y + r * .12f)));
        s.fill(pad.move(0, 1.4f), m.near.mark);
        s.paper(pad, m.hill.main, mix(m.hill.main, m.rock.edge, .6f), .7f);
        s.fill(curl((x - r * .1f, y), r * .3f, 160, 1.1f, .9f, .6f).size(1.4f, .6f, (x, y)), m.field.main);
    }

    /// <summary>
    /// Petals go from the outer, low ones to the upright one, which is painted last and lies over
    /// the rest. That one is found by dx == 0, which is exact because the table holds a literal
    /// zero.
    /// </summary>
    static void lotus(Strip s, float x, float y, float k)
    {
        s = s.aside(x);
        uint petal = s.mood.accent, pale = mix(petal, Paper, .6f);
        foreach (var (dx, dy, w) in new[] { (-8f, -3f, 2.2f), (8f, -3f, 2.2f), (-5f, -7f, 2.5f), (5f, -7f, 2.5f), (0f, -9f, 2.8f) })
            s.paper(leaf((x, y), (x + dx * k, y + dy * k), w * k, 0, .8f), dx == 0 ? pale : petal, pale, .8f);
    }

    /// <summary>Reeds and bulrushes at the water's edge.</summary>
    public static void reeds(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        for (int i = 0; i < 16; i++)
        {
            // The fraction of i * .618 spreads the heights between .5 and .92 of h without a
            // visible rhythm: reed 0 gets .5, reed 1 gets .76, reed 2 gets .6. The sine moves each
            // clump by up to 5 from its even place, and the lean runs 5, 8, 11.
            float x = i * 16 + 5 * MathF.Sin(i * 2.4f), up = h * (.5f + .42f * (i * .618f % 1)), lean = 5 + i % 3 * 3;
            if (i % 4 == 3)
                up *= .6f;
            s.paper(leaf((x, h), (x + lean, h - up), 2, 2.5f, 1), main, edge, .6f);
            s.paper(leaf((x + 2, h), (x - lean * .9f, h - up * .7f), 1.8f, -2, 1), main, edge, .6f);
            if (i % 2 != 0)
                continue;
            // Only even clumps reach this line. The shortened ones are 3, 7, 11 and 15, all odd,
            // so a bulrush always has its full height. Its head is set around the stalk's end,
            // from 3 rows below it to 5 above.
            s.fill(line(.9f, (x, h), (x + 2, h - up * .6f), (x + 5, h - up)), mark);
            s.paper(capsule((x + 4.2f, h - up + 3), 1.7f, (x + 5.4f, h - up - 5), 1.5f), mix(s.mood.accent, mark, .35f), s.mood.accent, .7f);
        }
        s.land(main, edge, 12, 9, 13, 10, 12, 8, 11);
    }

    /// <summary>Open sea with islands and sails.</summary>
    public static void sea(Strip s)
    {
        var m = s.mood;
        float h = s.height, level = h * .42f;
        // Islands come before the water, which then covers their feet up to level; the sails come
        // after it, as their hulls float on its edge. An island whose top is not above .42 h would
        // vanish.
        island(s, 52, 34, h * .78f);
        island(s, 84, 18, h * .6f);
        island(s, 214, 24, h * .66f);
        s.paper(s.ground(level, level), m.field.main, m.field.edge);
        foreach (var (x, up, w) in new[] { (30f, .34f, 22f), (130f, .3f, 30f), (196f, .24f, 20f), (80f, .2f, 26f), (236f, .14f, 24f) })
            s.fill(rounded(x - w / 2, h - up * h, w, 1.1f, .5f), m.field.edge, 190);
        sail(s, 142, h - level + 3, 1.1f);
        sail(s, 166, h - level + 1, .7f);
        s.band(h - 3, 3, m.field.main);
    }

    /// <summary>
    /// The parameter top is a height above the lower edge, not a row; y is the row made from it.
    /// The outline runs on to 10 rows below the picture, so its rounded foot never shows.
    /// </summary>
    static void island(Strip s, float x, float w, float top)
    {
        s = s.standing(x, top);
        var m = s.mood;
        float h = s.height, y = h - top;
        var p = curve(true, .5f, (x - w, h + 10), (x - w * .8f, h - top * .62f), (x - w * .3f, y + 1), (x + w * .2f, y), (x + w * .75f, h - top * .68f), (x + w, h + 10));
        s.paper(p, m.rock.near, m.rock.edge);
        s.fill(p.cut(p.move(-w * .3f, 0)), mix(m.rock.near, m.near.main, .25f));
        // The box removes all that lies below .66 of the height, which leaves a green cap on the
        // upper third. Its 80 rows have to reach past the foot: in the 56-row sea the tallest
        // island needs about 39.
        s.paper(p.and(p.move(0, -5).or(p.move(3, -4))).cut(box(x - 2 * w, h - top * .66f, 4 * w, 80)), m.hill.main, m.hill.line);
    }

    static void sail(Strip s, float x, float y, float k)
    {
        s = s.aside(x);
        s.fill(poly((x, y - 18 * k), (x + 10 * k, y - 3 * k), (x, y - 2 * k)), 0xFFF9E8);
        s.fill(poly((x - 1 * k, y - 15 * k), (x - 8 * k, y - 3 * k), (x - 1 * k, y - 2 * k)), s.mood.accent);
        s.fill(curve(true, .3f, (x - 10 * k, y - 1.6f * k), (x + 12 * k, y - 1.6f * k), (x + 7 * k, y + 3 * k), (x - 6 * k, y + 3 * k)), 0x8A5A48);
    }

    /// <summary>One row of breakers, each with a curl; the client draws it three times.</summary>
    public static void breakers(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        SKPath? row = null;
        // At the foot a wave reaches from x - 40 to x + 44, so neighbours 64 apart overlap by 20.
        // The wave at i = 4 rises at the right end of the row, but gets no curl of its own below.
        for (int i = -1; i <= 4; i++)
        {
            float x = i * 64;
            var wave = curve(true, .5f, (x - 40, h + 30), (x - 26, h - 13), (x - 4, h - 25), (x + 16, h - 27), (x + 25, h - 20), (x + 14, h - 20), (x + 12, h - 12), (x + 30, h - 9), (x + 44, h + 30));
            row = row == null ? wave : row.or(wave);
        }
        uint foam = mix(main, edge, .62f);
        // All waves and the water under them are joined before painting, so the foam edge follows
        // the outline of the whole row and does not cross it where two waves overlap. The loop
        // above has run six times, hence row is not null here.
        s.paper(row!.or(s.ground(11, 10.4f, 11, 11.6f)), main, foam, 1.2f);
        for (int i = 0; i < 4; i++)
        {
            s.fill(curl((i * 64 + 15, h - 19.4f), 5.4f, 250, 1.15f, 2.2f, 1), foam);
            s.fill(line(1.1f, (i * 64 - 22, h - 8), (i * 64 - 8, h - 15), (i * 64 + 3, h - 18)), mark);
        }
        s.band(h - 4, 4, main);
    }

    // ---- canyon and heights

    /// <summary>Flat-topped towers in layers of stone.</summary>
    public static void mesas(Strip s, float haze)
    {
        var m = s.mood;
        float h = s.height;
        // Haze is the share of mist mixed into the stone, 0 for the near row and .45 for the far
        // one in RedCanyon. The edge takes only half of it, so distant towers keep a readable
        // outline.
        uint main = mix(m.hill.main, m.mist, haze), dark = mix(m.field.main, m.mist, haze), edge = mix(m.hill.line, m.mist, haze * .5f);
        // Haze also picks the set of towers, so that a far row behind a near one is not a paler
        // copy of it.
        foreach (var (x, w, up) in haze > 0 ? new[] { (36f, 20f, .72f), (70f, 12f, .5f), (168f, 26f, .86f), (214f, 14f, .6f) }
                                            : new[] { (4f, 24f, .7f), (52f, 13f, .5f), (112f, 30f, .92f), (152f, 13f, .6f), (216f, 20f, .78f) })
        {
            var one = s.standing(x, up * h);
            float y = h - up * h;
            var p = curve(true, .22f, (x - w * 1.25f, h + 20), (x - w * 1.02f, y + h * .34f), (x - w * .78f, y + h * .3f), (x - w * .74f, y + 3), (x - w * .5f, y), (x + w * .56f, y),
                (x + w * .78f, y + 3.4f), (x + w * .84f, y + h * .24f), (x + w * 1.06f, y + h * .28f), (x + w * 1.3f, h + 20));
            one.paper(p, main, edge, 1.1f);
            one.fill(p.cut(p.move(-w * .5f, 0)), dark);
            // Each line is the ground up to this row minus the ground 1.3 lower, clipped to the
            // tower. Ground takes heights above the bottom, hence h - row. With h = 64 and up =
            // .92, y is 5.12 and six lines fit, from row 12.12 to 54.62; the limit h - 4 keeps
            // them off the foot.
            for (float row = y + 7; row < h - 4; row += 8.5f)
                one.fill(p.and(s.ground(h - row, h - row - 1.2f, h - row, h - row + 1).cut(s.ground(h - row - 1.3f, h - row - 2.5f, h - row - 1.3f, h - row - .3f))), edge, 150);
        }
        s.land(dark, edge, 9, 7, 11, 8, 7, 10);
    }

    /// <summary>Boulders, dry bushes and thorny columns.</summary>
    public static void scrub(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        foreach (var (x, up, k) in new[] { (38f, .84f, 1f), (158f, .72f, .85f), (226f, .62f, .7f) })
        {
            var one = s.standing(x, up * h + 3);
            float y = h - up * h;
            // Stem and both arms are joined into one shape first, so the edge runs around the
            // whole plant and not across the places where the arms begin.
            var column = limb(4.6f * k, 4 * k, (x, h), (x, y + 5)).or(limb(2.9f * k, 2.6f * k, (x, y + 24 * k), (x - 11 * k, y + 22 * k), (x - 11 * k, y + 11 * k)))
                .or(limb(2.7f * k, 2.4f * k, (x, y + 30 * k), (x + 10 * k, y + 28 * k), (x + 10 * k, y + 18 * k)));
            one.paper(column, main, edge);
            foreach (float dx in new[] { -1.6f, 1.6f })
                one.fill(line(.7f, (x + dx * k, y + 5), (x + dx * k, h - 18)), mark);
            one.fill(circle((x, y + .6f), 2.2f * k), s.mood.accent);
        }
        // Unlike in the table above, up is here a number of rows, so stones keep their size
        // whatever the height of the strip. The top lies at up + .55 r, within the up + r asked
        // for.
        foreach (var (x, up, r) in new[] { (78f, 18f, 14f), (100, 15, 9), (192, 17, 13), (8, 15, 10), (126, 15, 8) })
        {
            var one = s.standing(x, up + r);
            var stone = blob((x - r, h), (x - r * .86f, h - up), (x - r * .2f, h - up - r * .55f), (x + r * .7f, h - up - r * .3f), (x + r * 1.05f, h));
            one.paper(stone, main, edge);
            one.fill(curl((x, h - up + 3), r * .4f, 170, 1.1f, 1.4f, .8f), mark);
        }
        s.land(main, edge, 13, 10, 14, 11, 13, 10);
    }

    /// <summary>Rocks wound like the horns of the people who live below them.</summary>
    public static void hornRocks(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        foreach (var (x, r, near, right) in new[] { (34f, .27f, false, true), (196f, .25f, false, false), (96f, .34f, true, false), (150f, .23f, true, true), (242f, .3f, true, true) })
        {
            var one = s.standing(x, h * .8f);
            // The tip ends 1.25 sizes above the centre, thus at row h * (.94 - 2.65 * r). The
            // largest r, .34, puts it at .039 h, just inside the picture; an r above about .35
            // would push it out at the top.
            float size = r * h, y = h * .94f - size * 1.4f, lean = right ? size * .5f : -size * .5f;
            uint main = near ? m.rock.near : m.rock.far;
            var foot = curve(true, .5f, (x - size * 1.5f, h + 20), (x - size * .98f, y + size), (x - size * .84f, y), (x + size * .84f, y), (x + size * .98f, y + size), (x + size * 1.5f, h + 20));
            // The flag right mirrors the whole rock: the sign of lean turns the tip, and the bend
            // of the tip and the curl on the ball have to change along with it.
            var tip = leaf((x - lean, y - size * .4f), (x + lean * 2.9f, y - size * 1.25f), size * .36f, right ? -size * .3f : size * .3f, size * .3f);
            one.paper(foot.or(circle((x, y), size)).or(tip), main, m.rock.edge);
            one.fill(curl((x, y + size * .06f), size * .68f, right ? 150 : 30, 1.25f, size * .24f, size * .1f, right), mix(main, m.field.main, .4f));
        }
        s.land(m.mist, mix(m.mist, m.rock.edge, .6f), 12, 9, 14, 10, 12, 9);
    }

    // ---- town at dusk

    /// <summary>Tiered towers above a sea of roofs.</summary>
    public static void pagodas(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        foreach (var (x, w, tiers, main) in new[] { (50f, 17f, 4, m.rock.far), (196f, 15f, 3, m.rock.far), (118f, 22f, 5, m.rock.near) })
        {
            var one = s.standing(x, (tiers * .155f + .2f) * h);
            float step = h * .155f, y = h - 8;
            // Tiers are built from the bottom up, each 13% of w narrower on either side. The order
            // lets the wall of a tier cover the ridge of the roof below it, and the extra row in
            // step + 1 closes the seam between them.
            for (int i = 0; i < tiers; i++, y -= step)
            {
                float half = w * (1 - i * .13f);
                one.fill(box(x - half * .62f, y - step, half * 1.24f, step + 1), mix(main, m.near.main, .25f));
                foreach (float dx in new[] { -.3f, .3f })
                    one.fill(rounded(x + dx * half - 1.3f, y - step * .62f, 2.6f, step * .42f, 1), m.accent);
                one.paper(roof(x, y - step * .72f, half, step * .62f), main, m.rock.edge);
            }
            // After the loop y is the row above the last tier, and the spire starts from there.
            // With h = 90 and five tiers it is 82 - 69.75 = 12.25, so the ball at y - 8 still fits
            // under the upper edge.
            one.fill(limb(1, .5f, (x, y + 4), (x, y - 8)), main);
            one.fill(circle((x, y - 8), 1.7f), m.accent);
        }
        s.land(m.mist, mix(m.mist, m.rock.edge, .5f), 12, 10, 13, 9);
    }

    /// <summary>An upturned hull with curled ends.</summary>
    static SKPath roof(float x, float y, float half, float up) =>
        curve(true, .4f, (x - half * 1.28f, y - up * .2f), (x - half * .6f, y - up * .62f), (x - half * .34f, y - up), (x + half * .34f, y - up), (x + half * .6f, y - up * .62f),
            (x + half * 1.28f, y - up * .2f), (x + half * .6f, y + up * .16f), (x - half * .6f, y + up * .16f));

    /// <summary>Houses shoulder to shoulder, lit windows, strings of lanterns.</summary>
    public static void town(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        foreach (var (x, w, up) in new[] { (22f, 24f, .56f), (74f, 22f, .74f), (124f, 20f, .5f), (172f, 25f, .68f), (226f, 22f, .6f) })
        {
            // The 16 extra rows make room for the roof, whose ridge beam starts 12 rows above the
            // top of the wall.
            var one = s.standing(x, up * h + 16);
            float y = h - up * h;
            uint wall = mix(m.hill.main, m.hill.line, .14f);
            one.fill(box(x - w * .82f, y, w * 1.64f, h), wall);
            // Leaves some windows out by arithmetic instead of chance. The cast turns dx into -1,
            // 0 or 1, so a house runs through nine successive numbers from x - 1: for x = 22 these
            // are 21 to 29, and 24 and 28 drop the left window of the middle row and the middle
            // one of the lowest.
            for (int row = 0; row < 3; row++)
                foreach (float dx in new[] { -.46f, 0, .46f })
                    if ((row * 3 + (int)(dx * 4) + (int)x) % 4 != 0)
                        one.fill(rounded(x + dx * w - 2.4f, y + 7 + row * 12, 4.8f, 6.4f, 1.4f), row == 1 ? m.accent : mix(m.accent, wall, .3f));
            one.paper(roof(x, y + 3, w, 13), m.field.main, m.field.edge);
            one.paper(rounded(x - w * .36f, y - 12, w * .72f, 2.8f, 1.4f), m.field.main, m.field.edge);
        }
        lanterns(s, h * .36f, 64, m.accent);
        s.land(m.field.main, m.field.edge, 8, 6, 9, 7);
    }

    /// <summary>
    /// Each string ends at the height and place where the next begins, so they form one line across
    /// the strip; span should divide its width evenly for the last one to end at the border.
    /// </summary>
    static void lanterns(Strip s, float y, float span, uint light)
    {
        for (float x = 0; x < Strip.Width; x += span)
        {
            s.fill(line(.6f, (x, y - 6), (x + span * .25f, y + 1), (x + span * .5f, y + 3), (x + span * .75f, y + 1), (x + span, y - 6)), s.mood.near.mark);
            foreach (float t in new[] { .2f, .5f, .8f })
            {
                // The lanterns follow the sag of the string: the middle one hangs at y + 6, the
                // outer ones, .3 of a span away, at y + 2.94. A change to the points of the line
                // needs a change to this curve.
                Point p = (x + t * span, y + 6 - (t - .5f) * (t - .5f) * 34);
                s.fill(circle(p, 6), light, 50);
                s.fill(rounded(p.x - 2.6f, p.y - 2.4f, 5.2f, 5, 2), 0xE4573D);
                s.fill(rounded(p.x - 1.2f, p.y - 2.4f, 2.4f, 5, 1.1f), light);
            }
        }
    }

    // ---- snow

    public static void snowHills(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        // Three ranges from far to near, with pines set between them. Each row of trees has to
        // come before the next range, and the colour of the far trees is half mixed with the rock
        // behind them.
        s.paper(s.ground(h * .6f, h * .86f, h * .66f, h * .78f, h * .94f, h * .62f), m.rock.far, m.rock.edge, 1.2f);
        pines(s, [(30f, .64f, 1f), (44, .6f, .75f), (150, .66f, .9f), (236, .62f, .8f)], mix(m.near.main, m.rock.far, .5f));
        s.paper(s.ground(h * .42f, h * .5f, h * .38f, h * .54f, h * .4f), m.hill.main, m.hill.line, 1.2f);
        pines(s, [(88f, .42f, 1.3f), (108, .4f, 1), (196, .44f, 1.25f)], m.near.main);
        s.paper(s.ground(h * .24f, h * .2f, h * .27f, h * .19f), m.field.main, m.field.edge, 1.2f);
        s.band(h - 6, 6, m.sky[4]);
        s.paper(s.ground(9, 7, 9, 7), m.sky[4], m.field.edge, 1.2f);
    }

    /// <summary>
    /// Here up should match the height of the hill at x; the trees start 3 rows lower, so they do
    /// not float where the ground dips a little.
    /// </summary>
    static void pines(Strip s, (float x, float up, float k)[] places, uint main)
    {
        foreach (var (x, up, k) in places)
        {
            float y = s.height - up * s.height + 3;
            for (int i = 0; i < 3; i++)
            {
                // Three boughs, each 7 k higher and 2.2 k narrower on either side than the last. A
                // bough is 13 k tall, so it reaches 6 k into the next one and the tree has no
                // gaps; the top is 27 k above y.
                var bough = curve(true, .3f, (x - (9 - i * 2.2f) * k, y - i * 7 * k), (x, y - (13 + i * 7) * k), (x + (9 - i * 2.2f) * k, y - i * 7 * k), (x, y - (i * 7 - 2) * k));
                s.fill(bough, main);
                // Cutting away a copy moved left and down leaves snow on the upper right edge of
                // the bough.
                s.fill(bough.cut(bough.move(-1.6f * k, 2.6f * k)), s.mood.near.edge);
            }
        }
    }

    // ---- caves

    /// <summary>The back wall: bands of stone, hanging points and small lights.</summary>
    public static void caveWall(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        Scenery.skyBands(s);
        for (int i = 0; i < 16; i++)
        {
            // Lengths lie between .1 and .4 of h and half widths between 5 and 11, both from the
            // index alone. The points begin 20 rows above the picture, so that the rounded corners
            // of the curve stay out of sight.
            float x = i * 16 + 6 * MathF.Sin(i * 1.9f), length = h * (.1f + .3f * (i * .618f % 1)), w = 5 + i * 3 % 7;
            var point = curve(true, .35f, (x - w, -20), (x + w, -20), (x + w * .55f, length * .5f), (x, length), (x - w * .5f, length * .5f));
            s.fill(point, i % 2 == 0 ? m.rock.far : m.rock.near);
            s.fill(point.cut(point.move(1, 0)), m.rock.edge, 150);
        }
        // This layer meets the client's fill at its top as well, so the two upper rows get one
        // colour over the alternating points.
        s.band(0, 2, m.rock.near);
        // Two different fractions for column and row scatter the lights without lining them up.
        // They stay between .35 and .85 of h, and every fourth is larger and stronger.
        for (int i = 0; i < 22; i++)
            s.fill(circle((i * .618034f % 1 * Strip.Width, h * (.35f + .5f * (i * .754877f % 1))), i % 4 == 0 ? 1.5f : .8f), m.accent, i % 4 == 0 ? 200 : 120);
        s.land(m.mist, m.rock.edge, 8, 6, 10, 7);
    }

    /// <summary>Crystals and round caps that shine from inside.</summary>
    public static void glowGarden(Strip s)
    {
        // The strip is replaced before its mood is read, so this method and the helpers it calls
        // all work from the dimmed one.
        s = s.dim(.3f);
        var m = s.mood;
        float h = s.height;
        s.paper(s.ground(h * .3f, h * .42f, h * .32f, h * .46f, h * .34f), m.hill.main, m.hill.line);
        // The middle crystal is last in the table and thus stands in front of its two neighbours,
        // which lean outwards. The strip's 34 k above the foot leave 2 k over the tallest, 32 k.
        foreach (var (x, k) in new[] { (40f, 1f), (134f, .8f), (220f, 1.1f) })
            foreach (var (dx, up, w) in new[] { (-8f, 18f, 3.4f), (8f, 22f, 3.6f), (0f, 32f, 4.6f) })
                crystal(s.standing(x, h * .28f + 34 * k), x + dx * k, h - h * .28f, dx * .5f, up * k, w * k);
        foreach (var (x, up, r) in new[] { (84f, .66f, 12f), (104, .48f, 8), (180, .6f, 11), (12, .46f, 7) })
            cap(s, x, h - up * h, r);
        s.land(m.field.main, m.field.edge, 12, 9, 14, 10, 12);
    }

    /// <summary>
    /// The sides run down to the bottom of the strip; foot is only the row from which up is
    /// measured. The land painted later hides the lower part.
    /// </summary>
    static void crystal(Strip s, float x, float foot, float lean, float up, float w)
    {
        uint main = s.mood.accent;
        var p = poly((x - w, s.height), (x - w + lean * .6f, foot - up * .72f), (x + lean, foot - up), (x + w + lean * .7f, foot - up * .76f), (x + w, s.height));
        s.fill(p, main);
        s.fill(p.and(poly((x + w * .2f, s.height), (x + lean, foot - up), (x + w * 3, foot - up), (x + w * 3, s.height))), mix(main, s.mood.hill.main, .45f));
        s.fill(poly((x - w + lean * .6f, foot - up * .72f), (x + lean, foot - up), (x + lean * .8f, foot - up * .6f)), mix(main, Paper, .6f));
    }

    /// <summary>
    /// The row y is the middle of the cap, not its top, hence the added r in the height asked for.
    /// The order is stem, glow, pale underside, dome: the dome covers the upper half of the
    /// underside and leaves its lower rim shining.
    /// </summary>
    public static void cap(Strip s, float x, float y, float r)
    {
        s = s.standing(x, s.height - y + r);
        var m = s.mood;
        uint light = mix(m.accent, Paper, .35f);
        s.fill(limb(r * .2f, r * .28f, (x, y), (x + 1, s.height)), mix(m.hill.main, light, .55f));
        s.fill(oval((x, y + r * .1f), r * 1.7f, r * 1.2f), m.accent, 34);
        var top = oval((x, y), r, r * .8f).cut(box(x - 2 * r, y + r * .16f, 4 * r, 2 * r));
        s.fill(oval((x, y + r * .16f), r * .98f, r * .24f), light);
        s.paper(top, m.accent, light, 1.1f);
        s.fill(curl((x - r * .1f, y - r * .26f), r * .34f, 170, 1.1f, 1.5f, .8f), light);
    }

    /// <summary>Dark stones in front, with a rim of the cave's own light.</summary>
    public static void boulders(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        // The middle stone is recognised below by its exact x of 145, so a change to that number
        // has to be made in both places.
        foreach (var (x, up, r) in new[] { (26f, .6f, 24f), (84f, .42f, 18f), (145f, .72f, 22f), (186f, .46f, 20f), (234f, .62f, 18f) })
        {
            // on the middle one the client sets the giant cap: it stays in its place
            var one = x == 145 ? s : s.standing(x, up * h);
            float y = h - up * h;
            var stone = curve(true, .4f, (x - r * 1.3f, h + 20), (x - r, y + h * .3f), (x - r * .34f, y + 2), (x + r * .2f, y), (x + r * .86f, y + h * .22f), (x + r * 1.3f, h + 20));
            one.paper(stone, main, edge, 1.1f);
            one.fill(curl((x, y + h * .3f), r * .36f, 170, 1.15f, 1.7f, .9f), mark);
        }
        // the land hides where the client's colour behind a high strip ends
        float land = h < 100 ? 0 : 12;
        // In the 70 rows of GlowCave the land is 11 to 15 high; the 100 rows of EmberCave already
        // count as high and raise it to 23 to 27.
        s.land(main, edge, land + 14, land + 11, land + 15, land + 12);
    }

    /// <summary>Spires above a glowing stream.</summary>
    public static void emberSpires(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        s.fill(s.ground(h * .5f, h * .44f, h * .5f, h * .42f), m.mist);
        foreach (var (x, w, up) in new[] { (20f, 12f, .7f), (64f, 16f, .92f), (112f, 10f, .6f), (160f, 17f, .84f), (206f, 12f, .66f), (240f, 9f, .5f) })
        {
            var one = s.standing(x, up * h);
            float y = h - up * h;
            var spire = curve(true, .35f, (x - w * 1.5f, h + 20), (x - w * .7f, y + h * .36f), (x - w * .1f, y), (x + w * .62f, y + h * .34f), (x + w * 1.5f, h + 20));
            one.paper(spire, m.hill.main, m.rock.edge, 1.1f);
            one.fill(spire.cut(spire.move(-w * .35f, 0)), m.field.main);
        }
        // The stream follows the spires to cover their feet. It is at most .21 h high, and the
        // sparks below start at .22 h, so they float above it and in front of the spires.
        s.paper(s.ground(h * .2f, h * .17f, h * .21f, h * .16f), m.hill.line, m.accent, 1.4f);
        for (int i = 0; i < 14; i++)
            s.fill(circle((i * .618034f % 1 * Strip.Width, h - h * (.22f + .7f * (i * .754877f % 1))), i % 3 == 0 ? 1.3f : .8f), m.accent, 190);
        s.paper(s.ground(10, 7, 12, 8, 10), m.field.main, m.hill.line, 1.1f);
        s.band(h - 3, 3, m.field.main);
    }

    // ---- islands in the sky

    /// <summary>Clouds from whose back row islands rise.</summary>
    public static void islandClouds(Strip s)
    {
        // The islands go first, so that the clouds close over whatever of them hangs low.
        s.island(44, 28, 17, true);
        s.island(132, 12, 10, false);
        s.island(202, 34, 24, true);
        Scenery.cloudBank(s, 7, 66);
    }

    /// <summary>An island that hangs in the air: grass above, tapering stone below.</summary>
    public static void skyIsland(Canvas g, Mood m, float x, float y, float w, bool tree = true)
    {
        // The point x, y is the middle of the upper face and w half its width. Nearly everything
        // is a multiple of w: the stone ends .95 w below y, and the tree rises 1.04 w above it,
        // about 25 for a w of 24.
        var stone = curve(true, .4f, (x - w, y), (x + w, y), (x + w * .55f, y + w * .46f), (x + w * .1f, y + w * .95f), (x - w * .45f, y + w * .5f));
        g.fill(stone, m.rock.near);
        g.fill(stone.cut(stone.move(-w * .3f, -w * .1f)), m.near.main);
        var grass = rounded(x - w * 1.06f, y - w * .14f, w * 2.12f, w * .28f, w * .14f).or(capsule((x - w * .5f, y), w * .16f, (x - w * .5f, y + w * .16f), w * .12f))
            .or(capsule((x + w * .2f, y), w * .16f, (x + w * .2f, y + w * .24f), w * .12f));
        g.fill(grass, m.hill.line);
        // The grass was filled whole in the light colour; the main colour now covers only where it
        // overlaps a copy .9 lower, which leaves a light line along the upper edge. The puffs of
        // the tree are done alike.
        g.fill(grass.and(grass.move(0, .9f)), m.hill.main);
        if (!tree)
            return;
        g.fill(limb(w * .06f, w * .04f, (x + w * .2f, y), (x + w * .3f, y - w * .5f)), m.near.mark);
        foreach (var (dx, dy, r) in new[] { (.02f, -.5f, .26f), (.58f, -.52f, .24f), (.3f, -.72f, .32f) })
        {
            var puff = circle((x + dx * w, y + dy * w), r * w);
            g.fill(puff, mix(m.accent, Paper, .5f));
            g.fill(puff.and(puff.move(0, .9f)), m.accent);
        }
    }
}
