/*
 * Composes the pictures of plants and stones that the decoration table paints with the origin at
 * the middle of the ground line. Heights are negative, so a top of -66 lies 66 rows above the
 * ground. A method starts a fresh Drawing, puts outlined bodies in with add and inner details with
 * mark, and hands it back; nothing is shared between calls. The order of the calls matters, since
 * later shapes lie over earlier ones. The table's width, height and rows below the ground bound
 * what a method may draw, so a larger shape needs a larger entry there.
 */
namespace Quorvane.Art;

/// <summary>Plants, stones and what lies about. Origin: middle of the ground line.</summary>
static class Plants
{
    /// <summary>
    /// Makes a new Drawing on each call, because add and mark change the one they are called on.
    /// </summary>
    static Drawing drawing() => new() { ink = .9f };

    /// <summary>Pool whose surface the client moves: over the whole width, 24 to 38 rows below the picture's upper edge.</summary>
    public static Drawing spring()
    {
        var p = drawing();
        p.add(blob((-20, -6), (-19, -22), (-13, -36), (-6, -37), (-3, -26), (-6, -8)), Stone, 1.8f, .8f);
        p.mark(curl((-12, -24), 3.6f, 170, 1.2f, 1.6f, .9f), new Ramp(Stone).shade);
        p.add(leaf((-13, -35), (-2, -37), 2.2f, .6f, .4f), Leaf, .8f, .4f);
        // The table gives 48 by 50 with 8 rows below the ground, which puts the origin on row 42.
        // The box therefore spans the full width and rows 35 to 44.
        p.mark(box(-24, -7, 48, 9), 0x4FA9C4);
        // The lowest points of these stones are at 3.4 + 3.4 = 6.8, which is why this picture
        // needs more than the usual single row below the ground.
        foreach (float x in new[] { -10.6f, 0, 10.6f })
            p.add(oval((x, 3.4f), 5.4f, 3.4f), Stone, 1.4f, .6f);
        return p;
    }

    /// <summary>The higher stones at its ends, a picture of their own: they hold back the water that the client paints over the pool.</summary>
    public static Drawing springEnds()
    {
        var p = drawing();
        // Multiplying x by the side mirrors one outline. The stones run from 17 to 30 on either
        // side, so they overlap the edge of the pool picture, which ends at 24.
        foreach (float side in new[] { -1f, 1 })
            p.add(blob((side * 30, 3), (side * 29, -6), (side * 24, -11.4f), (side * 18.6f, -7.6f), (side * 17, 2), (side * 23, 6.4f)), Stone, 1.8f, .7f);
        return p;
    }

    public static Drawing jars()
    {
        var p = drawing();
        // The jar goes into the p that is passed in, so both end up in one Drawing.
        Buildings.jar(p, -7, 0, 1, 0xC98A5E);
        Buildings.jar(p, 7.6f, .4f, .7f, 0x5FA3A0);
        return p;
    }

    public static Drawing haystack()
    {
        var p = drawing();
        Ramp straw = 0xF0C45C;
        // Kept in a variable because the straws and the tie are both limited to this outline.
        var heap = curve(true, .45f, (-20, 0), (-19, -12), (-10, -25), (0, -31), (10, -25), (19, -12), (20, 0));
        p.add(heap, straw, 2.4f, .9f);
        // Start point and offset of a straw: the first runs from (-14, -6) to (-16, -1).
        foreach (var (x, y, dx, dy) in new[] { (-14f, -6f, -2f, 5f), (-7, -15, -2, 6), (2, -22, .6f, 6), (8, -12, 2, 6), (14, -6, 2, 5), (-2, -8, -.6f, 6) })
            p.mark(line(.9f, (x, y), (x + dx, y + dy)), straw.shade, heap);
        // The band sags from -16 at its ends to -13 in the middle; the intersection below trims
        // its ends to the heap.
        var tie = stroke(curve(false, .5f, (-16, -16), (0, -13), (16, -16)), 2.4f);
        p.add(tie.and(heap), 0xD8573F, .7f, .3f, .35f, false);
        return p.add(leaf((0, -29), (-7, -34), 1.6f, 0, .6f), straw, .6f, .3f);
    }

    public static Drawing palm()
    {
        var p = drawing();
        Ramp trunk = 0xB9805A, green = 0x5DB052;
        // Dark leaves at the back come before the trunk, the green fronds after it.
        foreach (var (dx, dy) in new[] { (-24f, 2f), (24f, 3f) })
            p.add(leaf((0, -58), (dx, -48 + dy), 4.6f, dx > 0 ? -4.4f : 4.4f, 1), Moss, 1.6f, .5f);
        p.add(limb(3.2f, 2, (-2, 0), (1.4f, -26), (0, -57)), trunk, 1.3f, .6f);
        // Rings climb 8.2 rows at a time and shrink with the trunk: the first spans x from -3.4 to
        // 3, the last from -1.15 to 2.
        for (int i = 0; i < 6; i++)
            p.mark(line(.8f, (-3.4f + i * .45f, -8 - i * 8.2f), (i * .2f, -6.8f - i * 8.2f), (3 - i * .2f, -8.2f - i * 8.2f)), trunk.deep);
        foreach (var (dx, dy) in new[] { (-28f, -9f), (28f, -8f), (-18f, -20f), (19f, -19f), (1f, -25f) })
        {
            // The sign of the bend follows the side, so left and right fronds curve as mirror
            // images. The upright one, with dx 1, falls between the limits and stays straight.
            var frond = leaf((0, -57), (dx, -57 + dy), 4.8f, dx > 5 ? -4.6f : dx < -5 ? 4.6f : 0, 1);
            p.add(frond, green, 1.7f, .7f);
            // The rib covers the middle of the frond: for (28, -8) it goes from (5.6, -62) to
            // about (20.2, -65.8).
            p.mark(line(.7f, (dx * .2f, -58 + dy * .5f), (dx * .72f, -58 + dy * .98f)), green.light, frond);
        }
        // Added last, so that the fruit covers the place where the fronds meet.
        foreach (float x in new[] { -3.4f, 3.2f })
            p.add(circle((x, -54), 2.9f), Saffron, 1.1f, .6f);
        return p;
    }

    public static Drawing bamboo()
    {
        var p = drawing();
        Ramp stalk = 0x8FBF5C, blade = 0x5FA857;
        foreach (var (x, top, lean) in new[] { (-8f, -66f, -5f), (8f, -70f, 7f), (0f, -82f, 2f) })
        {
            // At half height only .3 of the lean is used, which makes the stalk curve: foot 8, top
            // -70 and lean 7 give (10.1, -35) on the way to (15, -70).
            Point middle = (x + lean * .3f, top / 2);
            p.add(limb(2, 1.3f, (x, 0), middle, (x + lean, top)), stalk, .9f, .5f);
            // Gives six joints, at t = .14, .30, .46, .62, .78 and .94.
            for (float t = .14f; t < .95f; t += .16f)
                p.mark(line(.9f, (x + lean * t - 2, top * t), (x + lean * t + 2.2f, top * t - .3f)), stalk.deep);
            // t is the share of the stalk's height at which a leaf springs: three at the tip, two
            // lower down.
            foreach (var (t, dx, dy) in new[] { (1f, 11f, 3f), (1f, -10f, 4f), (1f, 4f, -9f), (.72f, 11f, 2f), (.6f, -11f, 1f) })
                p.add(leaf((x + lean * t, top * t), (x + lean * t + dx, top * t + dy), 2.2f, 0, .5f), blade, .9f, .4f);
        }
        return p;
    }

    /// <summary>Three round crowns on a leaning trunk, a curl in each.</summary>
    public static Drawing tree(Ramp crown)
    {
        var p = drawing();
        Ramp trunk = 0x9A6248;
        // Trunk and branch are joined before they are added, so they get one common outline.
        p.add(limb(4, 2.6f, (-1, 0), (1, -20), (-1, -40)).or(limb(2, 1.5f, (1, -24), (13, -38))), trunk, 1.5f, .6f);
        // The largest crown comes last and overlaps the two lower ones. Its top is at -56 - 16 =
        // -72, close to the 75 rows the table leaves above the ground.
        foreach (var (x, y, r) in new[] { (-17f, -42f, 12.5f), (17f, -44f, 13f), (0f, -56f, 16f) })
        {
            p.add(circle((x, y), r), crown, 2.6f, 1);
            p.mark(curl((x + .6f, y + .6f), r * .46f, 190, 1.1f, 1.7f, .9f), crown.shade);
        }
        foreach (var (x, y) in new[] { (-24f, -36f), (8f, -64f), (24f, -38f) })
            p.mark(leaf((x - 2, y + 1), (x + 2.4f, y - 1), 1.2f), crown.light);
        return p;
    }

    public static Drawing bush()
    {
        var p = drawing();
        Ramp green = 0x5FAE58;
        foreach (var (x, y, r) in new[] { (-11f, -6f, 7.6f), (11.4f, -6f, 7.2f), (0f, -9.6f, 9f) })
        {
            // The cut gives a flat foot: the left ball would otherwise reach 1.6 below the ground.
            // The middle one ends at -.6 and is not touched.
            p.add(circle((x, y), r).cut(box(-40, 0, 80, 20)), green, 2.2f, .8f);
            p.mark(curl((x + .4f, y), r * .46f, 190, 1, 1.1f, .7f), green.shade);
        }
        return p;
    }

    public static Drawing lotus()
    {
        var p = drawing();
        Ramp pad = 0x4FA877, petal = 0xF08FAE;
        foreach (var (x, y) in new[] { (-14f, -30f), (15f, -22f), (2f, -34f) })
            p.add(line(1.8f, (x * .3f, 0), (x * .5f, y * .5f), (x, y + 1)), 0x3F8A62, 0, 0);
        foreach (var (x, y, r) in new[] { (-14f, -30f, 13f), (15f, -21f, 12f) })
        {
            // Flattened to .42 of its width, as a pad seen from a slant; the curl on it is
            // squeezed about the same centre.
            var round = oval((x, y), r, r * .42f);
            p.add(round, pad, 1.4f, .8f);
            p.mark(curl((x, y), r * .34f, 170, 1.1f, 1.2f, .7f).size(1.3f, .6f, (x, y)), pad.shade, round);
        }
        // Petals share one root and go in from the outer pairs to the middle one, which thus lies
        // in front.
        foreach (var (dx, dy, w) in new[] { (-10f, -3f, 3f), (10f, -3f, 3f), (-6.6f, -9f, 3.4f), (6.6f, -9f, 3.4f), (0f, -12f, 3.6f) })
            p.add(leaf((2, -34), (2 + dx, -34 + dy), w, 0, 1.2f), petal, 1.2f, .7f);
        return p.add(circle((2, -35), 2), Sun, .6f, .3f, .3f, false);
    }

    /// <summary>At the side of a pond, on its bed.</summary>
    public static Drawing reeds()
    {
        var p = drawing();
        Ramp green = 0x5FA860;
        foreach (var (x, top, lean, w) in new[] { (-9f, -30f, -6f, 1.9f), (8f, -34f, 5f, 1.9f), (-4f, -41f, -2f, 2.1f), (3f, -27f, 7f, 1.7f) })
            p.add(leaf((x, 0), (x + lean, top), w, 0, .9f), green, 1, .6f);
        foreach (var (x, top) in new[] { (0f, -46f), (6.4f, -39f) })
        {
            p.add(line(1.2f, (x * .7f, 0), (x, top)), 0x3F8A62, 0, 0);
            // The head hangs down 10 from the stalk's top; a radius of half its width rounds both
            // ends.
            p.add(rounded(x - 1.8f, top, 3.6f, 10, 1.8f), Umber, 1, .6f);
        }
        foreach (var (x, w, h) in new[] { (-10f, 6f, 6f), (9f, 5f, 5f) })
            p.add(blob((x - w, 0), (x - w * .7f, -h * .7f), (x, -h), (x + w * .8f, -h * .6f), (x + w, 0)), Stone, 1.4f, .7f);
        return p;
    }

    public static Drawing wetStones()
    {
        var p = drawing();
        // The tallest stone comes last and stands in front; the curl below is placed on it.
        foreach (var (x, w, h) in new[] { (-8f, 7f, 7f), (9f, 6f, 5.4f), (1.4f, 8f, 11f) })
            p.add(blob((x - w, 0), (x - w * .8f, -h * .6f), (x - w * .1f, -h), (x + w * .7f, -h * .75f), (x + w, 0)), Stone, 1.7f, .7f);
        return p.mark(curl((2, -5), 2.4f, 170, 1.1f, 1.2f, .7f), new Ramp(Stone).shade);
    }

    public static Drawing glowCaps()
    {
        var p = drawing();
        Ramp cap = 0x4FC0B4, stem = 0xD9E6DC;
        foreach (var (x, y, r) in new[] { (-15f, -16f, 8f), (16f, -13f, 7f), (1f, -28f, 12f) })
        {
            // The foot is drawn in by a tenth: a cap at x -15 stands on -13.5.
            p.add(limb(r * .24f, r * .3f, (x, y), (x - x * .1f, 0)), stem, .9f, .4f);
            // The cap is cut off a little below its centre, and a pale oval lies on that cut as
            // its underside. With y -28 and r 12 the cut is at about -26.3 and the oval shows down
            // to about -23.4.
            var top = oval((x, y), r, r * .82f).cut(box(x - 2 * r, y + r * .14f, 4 * r, 3 * r));
            p.add(oval((x, y + r * .14f), r * .96f, r * .24f), 0xBFF0DC, 0, 0);
            p.add(top, cap, 1.8f, .9f);
            p.mark(curl((x - r * .08f, y - r * .28f), r * .32f, 170, 1.1f, 1.5f, .8f), 0xE6FBEE, top);
        }
        return p;
    }

    public static Drawing crystals()
    {
        var p = drawing();
        Ramp glass = 0x55C0D0;
        foreach (var (x, top, w, lean) in new[] { (-12f, -24f, 4f, -6f), (12f, -28f, 4.4f, 6f), (0f, -41f, 6f, 1f) })
        {
            Point tip = (x + lean, top);
            // Shoulders take .7 of the lean and lie at .72 and .78 of the height. For the first
            // crystal they are (-20.2, -17.3) and (-12.2, -18.7), with the tip at (-18, -24).
            var body = poly((x - w, 0), (x - w + lean * .7f, top * .72f), tip, (x + w + lean * .7f, top * .78f), (x + w, 0));
            p.add(body, glass, 0, 0);
            // Reaches far beyond the right edge on purpose; the body limits it. Its inner corner
            // at .66 of the height is also that of the light facet, so the two meet without a gap.
            p.mark(poly((x + w * .3f, 0), (x + w * .2f + lean * .7f, top * .66f), tip, (x + w * 4, top), (x + w * 3, 0)), glass.shade, body);
            p.mark(poly((x - w + lean * .7f, top * .72f), tip, (x + w * .2f + lean * .7f, top * .66f)), 0xE8FBF4, body);
        }
        // The rock comes last to hide the flat feet of the crystals.
        return p.add(blob((-19, 1), (-14, -5), (-4, -3), (5, -5.4f), (15, -4), (20, 1)), 0x7F7396, 1.2f, .6f);
    }

    public static Drawing thornColumn()
    {
        var p = drawing();
        Ramp green = 0x7FA05A;
        // The arms start on the column's axis and come first, so that the column covers their
        // roots.
        p.add(limb(3, 2.7f, (0, -20), (-10, -22), (-10.4f, -33)).or(limb(2.8f, 2.5f, (0, -14), (10, -16), (10.6f, -26))), green, 1.2f, .6f);
        var column = limb(5.4f, 4.8f, (0, 0), (0, -42)).cut(box(-20, 0, 40, 20));
        p.add(column, green, 1.8f, .8f);
        foreach (float x in new[] { -2f, 2 })
            p.mark(line(.8f, (x, -40), (x, -2)), green.shade, column);
        // One petal, turned about the flower's centre in fifths of a circle.
        foreach (int a in new[] { 0, 72, 144, 216, 288 })
            p.add(oval((0, -49.4f), 1.5f, 2.2f).turn(a, (0, -47.4f)), 0xF08FAE, .5f, .3f, .3f);
        return p.mark(circle((0, -47.4f), 1.2f), Sun);
    }

    public static Drawing stones()
    {
        var p = drawing();
        foreach (var (x, w, h) in new[] { (-12f, 9f, 11f), (12f, 8f, 9f), (0f, 12f, 19f) })
        {
            var stone = blob((x - w, 0), (x - w * .86f, -h * .6f), (x - w * .2f, -h), (x + w * .7f, -h * .8f), (x + w, 0));
            p.add(stone, Stone, 2, .8f);
            // Place and size follow the height: the middle stone, 19 high, gets its curl at -9.12
            // with a radius of 4.56.
            p.mark(curl((x + .4f, -h * .48f), h * .24f, 170, 1.1f, 1.3f, .8f), new Ramp(Stone).shade, stone);
        }
        return p;
    }

    /// <summary>Hides the joint of floor and wall; 1 and 2 flower.</summary>
    public static Drawing tuft(int flower)
    {
        // Thinner ink than elsewhere, as the picture is only 14 wide.
        var p = new Drawing { ink = .7f };
        foreach (var (x, y, w) in new[] { (-4.4f, -5f, 1.3f), (4.6f, -4.4f, 1.3f), (-.6f, -7.4f, 1.6f) })
            p.add(leaf((x * .3f, .8f), (x, y), w, 0, .8f), Leaf, .6f, .4f, .35f);
        // Plain blades end at -7.4 and fit the table's 11 rows; the flower reaches -10.2 and needs
        // the 14 rows of the other two entries.
        if (flower == 0)
            return p;
        foreach (int a in new[] { 0, 72, 144, 216, 288 })
            p.add(oval((3, -8.8f), .95f, 1.4f).turn(a, (3, -7.6f)), flower == 1 ? Paper : 0xF28FA0, .4f, 0, .25f);
        return p.mark(circle((3, -7.6f), .85f), Saffron);
    }

    /// <summary>A standing stone with the sign of this world.</summary>
    public static Drawing windStone()
    {
        var p = drawing();
        Ramp rock = Stone;
        var stone = curve(true, .4f, (-15, 0), (-14, -26), (-8, -44), (2, -48), (11, -42), (15, -24), (16, 0));
        p.add(stone, rock, 2.4f, 1);
        // The sign is marked twice, first dark and .4 to the right and .6 lower, then light, so
        // that it looks carved.
        p.mark(curl((.6f, -27), 9, 170, 1.3f, 3.4f, 1.6f), rock.deep, stone);
        p.mark(curl((.2f, -27.6f), 9, 170, 1.3f, 3.4f, 1.6f), 0xFFE9B0, stone);
        // Small stones cover the lower corners of the big one.
        p.add(blob((-19, 1), (-15, -5), (-9, -4), (-6, 1)), rock, 1.2f, .6f);
        p.add(blob((7, 1), (11, -4), (18, -3.4f), (19, 1)), rock, 1.2f, .6f);
        var moss = circle((-15, -13), 3.4f).or(circle((-13.4f, -8.6f), 3.8f)).or(circle((-9.6f, -7), 2.6f)).or(circle((-15, -4), 5));
        // Shadow, moss, then a light rim: the moss minus itself moved right and down leaves only
        // its upper left edge. The stone limits all three, as the circles reach past its side.
        return p.mark(moss.move(.5f, .9f), ((Ramp)Stone).shade, stone).mark(moss, Moss, stone).mark(moss.cut(moss.move(.6f, 1)), Leaf, stone);
    }
}
