/*
 * Builds each house, stall, post and other structure as a drawing of its own. The public methods
 * that return a drawing take a fresh one from drawing, add shapes from back to front and hand it
 * back; doorCloth, roundWindow and jar add to a drawing that the caller owns. Heights are
 * negative, since y grows downwards from the ground at 0. Order matters throughout: later shapes
 * hide the ends and seams of earlier ones, and marks given a second shape are clipped to it.
 */
namespace Quorvane.Art;

/// <summary>Things that people have built. Origin: middle of the ground line.</summary>
static class Buildings
{
    static readonly Ramp plaster = 0xF6E7C4, post = 0x9A5B40;

    /// <summary>
    /// A new drawing for each call, because the methods go on adding to it; sharing one would mix
    /// the pictures.
    /// </summary>
    static Drawing drawing() => new() { ink = .9f };

    /// <summary>Cream walls, dark posts, a roof like an upturned hull with curled ends, a cloth in the door.</summary>
    public static Drawing house(Ramp roof)
    {
        var p = drawing();
        p.add(rounded(-36, -5, 72, 6, 2), Stone, 1.6f, .7f);
        p.add(curve(true, .12f, (-31, -4), (-29, -42), (29, -42), (31, -4)), plaster, 2.2f, 0);
        p.mark(box(-32, -42, 64, 7), plaster.shade);
        foreach (float x in new[] { -30f, -11, 11, 30 })
            p.add(rounded(x - 1.8f, -42, 3.6f, 38, 1), post, 1, .5f);
        p.add(rounded(-30, -14, 60, 3, 1), post, .9f, .5f);
        // The opening is 18.4 wide and so fits exactly between the inner posts, whose near edges
        // lie at 9.2 on either side.
        doorCloth(p, 0, -31, 18.4f, 27, Indigo);
        foreach (float x in new[] { -20.5f, 20.5f })
            roundWindow(p, x, -24.5f, 6);

        var hull = curve(true, .42f, (-50, -36), (-41, -44), (-27, -64), (-14, -71), (14, -71), (27, -64), (41, -44), (50, -36), (30, -38.4f), (0, -39), (-30, -38.4f));
        // The curled ends go in before the hull, which covers the place where they join it. The
        // right one mirrors the left: its angle is 180 minus 60, and the last argument turns it
        // the other way.
        p.add(curl((-48.5f, -40), 4.4f, 60, 1, 3.2f, 1.4f), roof, .9f, .5f);
        p.add(curl((48.5f, -40), 4.4f, 120, 1, 3.2f, 1.4f, false), roof, .9f, .5f);
        p.add(hull, roof, 0, 0);
        // The rows are laid from the eaves up, so each upper row overlaps the tops of the one
        // below, as on a real roof.
        for (int row = 4; row >= 0; row--)
            for (int i = -9; i <= 9; i++)
            {
                // Odd rows are shifted by half a shingle. The columns reach out to 59.4, past the
                // ends of the hull at 50, so the roof is filled to its tips; what falls outside is
                // cut off or skipped.
                float x = (i + row % 2 * .5f) * 6.6f, y = -66 + row * 6.6f;
                var shingle = capsule((x, y - 4), 3.3f, (x, y), 3.3f).and(hull);
                if (shingle.IsEmpty)
                    continue;
                // A darker copy 1.1 lower is laid first and shows below the shingle as its shadow.
                p.mark(shingle.move(0, 1.1f), roof.deep, hull);
                p.mark(shingle, (i + row) % 4 == 0 ? mix(roof.main, roof.light, .35f) : roof.main);
                // Taking away a copy that is moved up and left keeps the lower right rim, which
                // rounds the shingle.
                p.mark(shingle.cut(shingle.move(-.6f, -1.4f)), roof.shade, hull);
            }
        // The opposite shift keeps the upper left rim, where the light falls. It comes after the
        // shingles, which would cover it.
        p.mark(hull.cut(hull.move(.5f, 1.1f)), roof.light);
        return p.add(rounded(-17, -73.5f, 34, 5, 2.5f), roof, 1.3f, .7f);
    }

    /// <summary>
    /// x is the middle of the doorway and y its top. The dark opening is laid down in full and the
    /// cloth hung over it.
    /// </summary>
    static void doorCloth(Drawing p, float x, float y, float w, float h, Ramp cloth)
    {
        p.add(rounded(x - w / 2, y, w, h, 5), 0x5A3440, 0, 0);
        // The hem ends at 60 percent of the height, so the lower part of the doorway stays open: a
        // door of 27 from -31 down has its hem at -14.8. The hem sags between its middle and its
        // corners.
        float half = w / 2 - .2f, hem = y + h * .6f;
        var hanging = curve(true, .3f, (x - half, y), (x + half, y), (x + half, hem), (x + w * .27f, hem + 2.4f), (x, hem), (x - w * .27f, hem + 2.8f), (x - half, hem));
        p.add(hanging, cloth, 1.6f, .5f);
        p.mark(curl((x + .2f, y + h * .32f), w * .27f, 160, 1.3f, 2, 1.1f), Paper, hanging);
    }

    static void roundWindow(Drawing p, float x, float y, float r)
    {
        p.add(circle((x, y), r), post, .9f, .5f);
        // The frame is what remains visible outside the pane, 28 percent of the radius. The bars
        // are longer than the pane is wide and are clipped to it, so they meet the frame all
        // round.
        var pane = circle((x, y), r * .72f);
        p.add(pane, 0xFFD98A, 0, 0);
        p.mark(box(x - .6f, y - r, 1.2f, r * 2), post.main, pane);
        p.mark(box(x - r, y - .6f, r * 2, 1.2f), post.main, pane);
    }

    /// <summary>Home of the leaf people: a great gourd under a roof of leaves, with a sprout on top.</summary>
    public static Drawing gourdHouse()
    {
        var p = drawing();
        Ramp gourd = 0xF0D79A, leafGreen = 0x4FA877, dark = 0x2F8F7C, pink = 0xE8688A;
        p.add(rounded(-30, -4, 60, 5, 2), Stone, 1.4f, .6f);
        var body = blob((-25, -3), (-33, -20), (-25, -40), (0, -47), (25, -40), (33, -20), (25, -3), (0, -1));
        p.add(body, gourd, 2.4f, .9f);
        // The factors on x make the seams bulge with the gourd: the one at 19 runs from 11.8 at
        // the top over 23.2 to 17.1 at the foot. They start above the body and are clipped to it.
        foreach (float x in new[] { -19f, -8, 8, 19 })
            p.mark(line(1, (x * .62f, -48), (x * 1.22f, -22), (x * .9f, -1)), gourd.shade, body);
        doorCloth(p, 0, -28, 17, 25, 0x3E9C8C);
        roundWindow(p, -20, -23, 4.8f);
        roundWindow(p, 20, -23, 4.8f);
        // The order is the order of overlap: the outer leaves lie lowest and the middle one, over
        // the door, on top.
        foreach (var (x, y, w, k) in new[] { (-42f, -34f, 8f, dark), (42f, -34f, 8f, dark), (-30f, -27f, 8.5f, leafGreen), (30f, -27f, 8.5f, leafGreen), (0f, -30f, 8f, leafGreen) })
        {
            // The leaves start together near the peak. The bend changes sign with the side, so
            // left and right mirror each other, and the middle leaf stays straight.
            var roof = leaf((x * .1f, -62), (x, y), w, x == 0 ? 0 : x > 0 ? -6 : 6, 2.5f);
            p.add(roof, k, 1.8f, .7f);
            // The vein passes 4 above the halfway height between peak and tip, which gives it an
            // arch: for a tip at -34 that is -52.
            p.mark(line(.8f, (x * .24f, -57), (x * .56f, (y - 62) / 2 - 4), (x * .88f, y - 3)), k.light, roof);
        }
        p.add(limb(1.8f, 1, (0, -60), (1, -70)), dark, .8f, .4f);
        p.add(leaf((.6f, -68), (13, -79), 3.6f, 1, .6f), pink, 1.2f, .6f);
        return p.add(leaf((.6f, -68), (-12, -77), 3.4f, -1, .6f), leafGreen, 1.2f, .6f);
    }

    /// <summary>Home of the herders: felt on a round frame, horns over the smoke hole.</summary>
    public static Drawing tent()
    {
        var p = drawing();
        Ramp felt = 0xEFE2CC, band = Rust, horn = 0xB98A5C;
        // The horns are a mirrored pair, with angles of 50 and 130 that add up to 180 and opposite
        // turns. They come before the dome and the cap, which hide their roots.
        foreach (bool right in new[] { false, true })
            p.add(curl((right ? 9 : -9, -64), 6.4f, right ? 130 : 50, .95f, 3.8f, 1.3f, !right), horn, 1, .5f);
        var dome = curve(true, .46f, (-40, 0), (-41, -16), (-34, -34), (-14, -55), (14, -55), (34, -34), (41, -16), (40, 0));
        p.add(dome, felt, 2.6f, .9f);
        foreach (float x in new[] { -24f, 24 })
            p.mark(line(1, (x * .34f, -56), (x, -30), (x * 1.12f, 0)), felt.shade, dome);
        // Cutting the band out of the dome gives it the slope of the walls at both ends.
        var lower = dome.and(box(-50, -15, 100, 8));
        p.mark(lower, band.main);
        p.mark(box(-50, -15, 100, 1), band.light, dome);
        // Felt triangles, 10 apart and 6.8 wide, stand inside the band, which runs from -15 to -7.
        // The outer ones are clipped by the dome.
        for (int i = -4; i <= 4; i++)
            p.mark(poly((i * 10 - 3.4f, -8), (i * 10, -13.4f), (i * 10 + 3.4f, -8)), felt.main, dome);
        p.add(rounded(-16, -59, 32, 7, 3.4f), band, 1.3f, .6f);
        p.add(curve(true, .4f, (-11, 0), (-9, -26), (0, -33), (9, -26), (11, 0)), 0x5A3440, 0, 0);
        // The flap repeats the left edge of the doorway point for point, then falls back to -5 at
        // the ground, so the right side stays open and dark.
        var flap = curve(true, .35f, (-11, 0), (-9, -26), (0, -33), (2, -32), (-2, -14), (-5, 0));
        p.add(flap, 0x3F8F98, 1.4f, .5f);
        p.mark(curl((-5, -17), 3.4f, 160, 1.2f, 1.5f, .8f), Paper, flap);
        foreach (float x in new[] { -27f, -20, 20, 27 })
            p.add(circle((x, -26 - Math.Abs(x) * .02f), 2.1f), 0xE9DCC4, .7f, .3f, .3f, false);
        return p;
    }

    /// <summary>A hearth under a hood, with an anvil beside it.</summary>
    public static Drawing forge()
    {
        var p = drawing();
        Ramp brick = 0xC9785A, copper = 0xB9674A, iron = 0x6C7590, stump = Wood;
        // The chimney comes first, because the hood later covers its foot.
        p.add(rounded(-22, -66, 12, 26, 2), brick, 1.6f, .7f);
        p.add(rounded(-24.5f, -69, 17, 5, 2), Stone, 1.1f, .6f);
        var hearth = rounded(-35, -25, 40, 25, 3);
        p.add(hearth, brick, 2, .8f);
        // Single bricks are picked out round the edge of the hearth, clear of the fire mouth in
        // its middle.
        foreach (var (x, y) in new[] { (-31f, -7f), (-24, -3.4f), (-2, -8.6f), (-32, -18), (-1, -18.4f), (-6, -3.2f) })
            p.mark(rounded(x - 2.6f, y - 1.2f, 6.4f, 2.6f, .9f), brick.deep, hearth);
        var mouth = curve(true, .4f, (-26, -3), (-26, -14), (-15, -20), (-4, -14), (-4, -3));
        p.add(mouth, 0x4A2434, 0, 0, .6f, false);
        // Two flames, the yellow one smaller and in front. Both are clipped to the mouth, so their
        // flat feet and tips cannot run over the brick.
        p.mark(curve(true, .45f, (-24, -3), (-23, -9), (-19.4f, -7), (-16, -16), (-12, -8.4f), (-8.4f, -12), (-6, -3)), Vermilion, mouth);
        p.mark(curve(true, .45f, (-20, -3), (-18.4f, -7), (-15, -11), (-12, -6), (-10, -3)), Sun, mouth);
        p.add(rounded(-37, -27.6f, 44, 4.6f, 1.8f), Stone, 1.2f, .7f);
        // the hood gathers the smoke
        foreach (float x in new[] { -32f, 2 })
            p.add(rounded(x - 1.3f, -43, 2.6f, 17, 1), iron, .8f, .4f);
        // The hood also hides the upper ends of its two iron posts, and the strip added next
        // covers its lower edge.
        p.add(curve(true, .12f, (-35, -38), (-24, -53), (-8, -53), (5, -38)), copper, 2.2f, .9f);
        p.add(rounded(-37, -40.6f, 44, 4, 1.8f), copper, 1, .6f);
        // anvil on a stump, and a blade that still glows
        p.add(curve(true, .2f, (14, 0), (15.6f, -11), (29.4f, -11), (31, 0)), stump, 1.6f, .6f);
        // Both cracks are joined into one shape and marked in one go.
        p.mark(line(.8f, (18.4f, -9), (18, -1)).or(line(.8f, (26, -9), (26.4f, -1))), stump.deep);
        p.add(curve(true, .25f, (18, -11), (19.4f, -16), (15, -17.4f), (9, -21), (33.6f, -21), (33.6f, -17), (26, -15.6f), (27, -11)), iron, 1.7f, .9f);
        // add returns the drawing it was called on, so the handle can be chained to the blade. The
        // blade floats a little over the anvil, whose top is at -21.
        return p.add(limb(1.4f, .7f, (18, -22.4f), (31, -24.2f)), 0xFF9A4A, .5f, .7f, .35f).add(limb(1.3f, 1.2f, (32, -24.4f), (36.4f, -25.2f)), stump, .5f, .4f);
    }

    /// <summary>
    /// The goods are painted before the counter, whose board hides their lower edges, so they seem
    /// to stand behind it. The third fruit rests on the other two: the exact test for -16.8 gives
    /// it the height of -24.4, so a change to that x in the list must be made in the test as well.
    /// </summary>
    public static Drawing stall()
    {
        var p = drawing();
        foreach (float x in new[] { -29f, 29 })
            p.add(rounded(x - 1.7f, -48, 3.4f, 48, 1), post, 1, .5f);
        p.mark(box(-28, -44, 56, 26), 0x7A4A48);
        // fruit and jars on the counter
        foreach (var (x, r, rgb) in new[] { (-20f, 3.6f, Saffron), (-13.5f, 3.6f, Saffron), (-16.8f, 3.4f, Saffron) })
            p.add(circle((x, x == -16.8f ? -24.4f : -19.6f), r), rgb, 1, .6f);
        jar(p, 1, -16.4f, .62f, 0x5FA3A0);
        jar(p, 13, -16.4f, .74f, 0xC98A5E);
        p.add(circle((22, -20), 3.4f), Vermilion, 1, .6f);
        var counter = rounded(-32, -17, 64, 17, 2);
        p.add(counter, Wood, 2, .7f);
        // The planks need a deeper tone of the wood; Wood is a plain colour here, so a ramp is
        // made from it.
        foreach (float x in new[] { -16f, 0, 16 })
            p.mark(box(x - .4f, -13, .8f, 14), new Ramp(Wood).deep, counter);
        p.add(rounded(-34, -19, 68, 4.4f, 1.6f), Bamboo, 1.2f, .6f);
        // awning in scalloped strips
        for (int i = 0; i < 6; i++)
        {
            // Six strips of 11.4 cover the width from -34 to 34.4. Neighbours share their lower
            // corners, while their narrower tops leave gaps that the beam added last covers at its
            // height.
            float x = -34 + i * 11.4f;
            Ramp k = i % 2 == 0 ? Vermilion : Paper;
            p.add(curve(true, .2f, (x + 2.4f, -58), (x + 9, -58), (x + 11.4f, -44), (x + 8.6f, -39.6f), (x + 5.7f, -38.8f), (x + 2.8f, -39.6f), (x, -44)), k, 1.6f, .5f);
        }
        return p.add(rounded(-33.5f, -60.4f, 67, 3.8f, 1.8f), post, 1, .5f);
    }

    /// <summary>
    /// x and y give the middle of the foot, and k scales lengths and outline together. With the lid
    /// a jar is 17 times k high, about 10.5 at .62. It is painted over what is already in the
    /// drawing.
    /// </summary>
    public static void jar(Drawing p, float x, float y, float k, Ramp clay)
    {
        var body = blob((x - 5 * k, y), (x - 8 * k, y - 8 * k), (x - 4.4f * k, y - 14 * k), (x + 4.4f * k, y - 14 * k), (x + 8 * k, y - 8 * k), (x + 5 * k, y));
        p.add(body, clay, 2.2f * k, .8f);
        p.mark(line(1.3f * k, (x - 8 * k, y - 8.6f * k), (x, y - 7 * k), (x + 8 * k, y - 8.6f * k)), clay.deep, body);
        // The lid reaches .6 times k below the top of the body, so that no gap shows between them.
        p.add(rounded(x - 5.4f * k, y - 17 * k, 10.8f * k, 3.6f * k, 1.6f * k), 0xD8573F, 1, .5f);
    }

    /// <summary>
    /// The three flags get shorter from the top down, 22, 18 and 15. Pole and flags are both placed
    /// from x0, so one number moves the whole picture.
    /// </summary>
    public static Drawing kitePole()
    {
        var p = drawing();
        Ramp pole = Bamboo;
        // the picture is as wide as the flags, which fly to the right
        const float x0 = -9;
        p.add(limb(1.8f, 1.1f, (x0, 0), (x0 + .8f, -44), (x0 + 2.6f, -86)), pole, .8f, .5f);
        foreach (float y in new[] { -18f, -36, -54, -70 })
            p.mark(line(.7f, (x0 - 1.2f, y), (x0 + 2.9f, y - .2f)), pole.deep);
        foreach (var (y, rgb, l) in new[] { (-82f, Vermilion, 22f), (-66f, Sun, 18f), (-51f, Teal, 15f) })
        {
            // Near the pole the points are fixed and further out they depend on the length l. A
            // flag must be longer than about 14.3, or .7 of l falls short of the fixed point at 10
            // and the cloth folds back on itself.
            var flag = curve(true, .45f, (x0 + 2.6f, y), (x0 + 10, y - 2), (x0 + l * .7f, y + 1), (x0 + l + 3, y - 2.4f), (x0 + l - 1, y + 3), (x0 + l + 2, y + 8), (x0 + l * .7f, y + 9.4f),
                (x0 + 9, y + 7), (x0 + 2.4f, y + 9));
            p.add(flag, rgb, 1.5f, .6f);
            p.mark(curl((x0 + 9.6f, y + 3.6f), 2.7f, 200, 1.1f, 1.2f, .7f), Paper, flag);
        }
        return p.add(blob((x0 - 5, 1), (x0 - 3.4f, -3.4f), (x0 + 3.6f, -3.6f), (x0 + 5.4f, 1)), Stone, 1.1f, .5f);
    }

    public static Drawing lanternPost()
    {
        var p = drawing();
        // Post and arm are joined before they are added, so one outline runs round both and no
        // seam shows at the bend.
        p.add(limb(1.9f, 1.5f, (-6, 0), (-6, -46)).or(stroke(curve(false, .6f, (-6, -44), (-5, -54), (2, -57), (8, -53)), 2.8f)), post, 1, .5f);
        p.add(curl((9.6f, -53.4f), 2.4f, 200, .9f, 2.2f, 1.1f), post, .6f, .3f);
        p.mark(line(.8f, (7, -53), (7, -46)), Ink);
        var lamp = rounded(.4f, -46, 13.2f, 14, 5.6f);
        p.add(lamp, Vermilion, 1.7f, .8f);
        // Two patches, each smaller and paler than what lies below it, make the lamp glow from the
        // inside.
        p.mark(rounded(4, -44, 6, 10, 3), 0xFFC65A, lamp);
        p.mark(rounded(5.4f, -42, 3.2f, 6.4f, 1.6f), 0xFFF3C4, lamp);
        p.add(rounded(3, -47.6f, 8, 2.6f, 1), Sun, .7f, .4f);
        p.add(rounded(3, -33, 8, 2.6f, 1), Sun, .7f, .4f);
        p.add(line(1.2f, (7, -30), (7.6f, -25)), Vermilion, 0, 0, .3f);
        return p.add(blob((-11, 1), (-9.4f, -3.4f), (-2.4f, -3.6f), (-.8f, 1)), Stone, 1.1f, .5f);
    }

    /// <summary>The lucky wheel. The client lets the prizes circle on its pale ring, 58 above the ground.</summary>
    public static Drawing luckyWheel()
    {
        // The wheel is laid out in circles round the hub: coloured fields up to 26, the pale ring
        // from there to 46 and the wooden rim to 50. The rim ends 8 above the ground and so clears
        // the base. A new hub or radius carries the tongue along, but the legs and base have fixed
        // feet, and the pins lie at a fixed 48.2.
        const float hub = -58, r = 50, ring = 46, core = 26;
        var p = drawing();
        Point c = (0, hub);
        foreach (int side in new[] { -1, 1 })
            p.add(limb(3.2f, 3.6f, (side * 6, hub), (side * 36, -3)), post, 1.4f, .6f);
        p.add(rounded(-43, -6, 86, 7, 3), post, 1.8f, .7f);
        p.add(circle(c, r), Wood, 2.4f, .9f);
        var disc = circle(c, ring);
        p.mark(disc, 0xF0DDB6);
        // The disc minus a copy moved down leaves a crescent at the top, as if the rim threw a
        // shadow on it.
        p.mark(disc.cut(disc.move(0, 2.2f)), 0xD9BE92);
        // Four colours divide the twelve fields evenly, so the last field and the first differ as
        // well.
        uint[] fields = [Vermilion, Sun, Teal, Paper];
        var inner = circle(c, core);
        p.mark(circle(c, core + 1.2f), post.main);
        for (int i = 0; i < 12; i++)
        {
            // The corners lie at 60, far beyond the core of 26, so the straight outer side of the
            // triangle stays outside the circle and the clip gives the field a round edge.
            Point a = c + Point.towards(i * 30) * 60, b = c + Point.towards(i * 30 + 30) * 60;
            p.mark(poly(c, a, b), fields[i % 4], inner);
            // The lines run across the pale ring and continue the borders of the fields, dividing
            // it into twelve places.
            p.mark(line(1, c + Point.towards(i * 30) * core, c + Point.towards(i * 30) * ring), 0xD9BE92, disc);
            // The pins sit in the middle of the rim, between 46 and 50. The one at the top is
            // covered by the tongue, whose tip reaches 2 into the pale ring.
            p.add(circle(c + Point.towards(i * 30) * 48.2f, 1.9f), Sun, .6f, .4f, .4f);
        }
        p.add(circle(c, 8), Wood, 1.4f, .7f);
        p.mark(curl(c, 4.4f, 170, 1.2f, 2, 1), Paper);
        // the tongue that stops it
        return p.add(curve(true, .3f, (-5, hub - r - 6), (5, hub - r - 6), (0, hub - r + 6)), Vermilion, 1, .5f);
    }

    /// <summary>
    /// The board is painted over the post, which looks out 2 above it, and the stones over the foot
    /// of the post. They reach 1 below the ground line, so no gap opens there.
    /// </summary>
    public static Drawing signpost()
    {
        var p = drawing();
        p.add(limb(1.8f, 1.6f, (-3, 0), (-3, -33)), post, .9f, .5f);
        var board = curve(true, .16f, (-14, -30), (8, -31), (15, -24), (8, -17), (-14, -18));
        p.add(board, Bamboo, 1.6f, .7f);
        p.mark(curl((-5, -24), 3.6f, 180, 1.2f, 1.6f, .9f), 0x8A4F3E, board);
        p.mark(line(1.3f, (1.6f, -24), (9, -24)), 0x8A4F3E, board);
        return p.add(blob((-8, 1), (-6.4f, -3), (.4f, -3.2f), (2, 1)), Stone, 1, .5f);
    }

    public static Drawing fence()
    {
        var p = drawing();
        Ramp pole = Bamboo, cord = 0xD8573F;
        // The rails come first, so that the posts stand in front of them and the cords seem to tie
        // both together.
        foreach (float y in new[] { -16f, -7 })
            p.add(rounded(-25, y - 1.5f, 50, 3, 1.5f), pole, 1, .5f);
        for (int i = -2; i <= 2; i++)
        {
            float x = i * 11;
            // Small remainders keep the posts from looking alike: for i from -2 to 2 the heights
            // are 20, 21, 22, 20 and 21, and the posts at -1 and 1 lean outwards by 1.
            p.add(limb(1.9f, 1.7f, (x, 0), (x + i % 2, -20 - (i + 2) % 3)), pole, .9f, .5f);
            p.add(rounded(x - 2.5f, -17.8f, 5, 3.6f, 1.2f), cord, .7f, .3f, .3f);
        }
        return p;
    }

    /// <summary>Two fresh kites on a line.</summary>
    public static Drawing kiteRack()
    {
        var p = drawing();
        // The factor lets both poles lean slightly inwards, as if the line pulled at them. The
        // line itself sags by 3 in the middle.
        foreach (float x in new[] { -32f, 32 })
            p.add(limb(1.7f, 1.4f, (x, 0), (x * .98f, -46)), post, .9f, .5f);
        p.add(line(.9f, (-32, -44), (0, -41), (32, -44)), Cream, 0, 0, .2f);
        foreach (var (x, a, b) in new[] { (-13f, Vermilion, Paper), (13f, Teal, Sun) })
        {
            Point top = (x, -42), right = (x + 10, -30), bottom = (x, -12), left = (x - 10, -30);
            var kite = curve(true, .1f, top, right, bottom, left);
            p.add(kite, b, 1.5f, .5f);
            // Two opposite quarters take the first colour over a kite of the second. Both meet at
            // (x, -30), where the spars drawn next cross and cover the seams.
            p.mark(poly(top, left, (x, -30)).or(poly(bottom, right, (x, -30))), a, kite);
            p.mark(line(.8f, top, bottom), 0xA86A3E, kite);
            p.mark(line(.8f, left, right), 0xA86A3E, kite);
            p.add(line(1.1f, (x, -12), (x - 2, -8), (x + 1.4f, -3)), a, 0, 0, .3f);
        }
        return p;
    }

    /// <summary>
    /// The rock and the opening reach 1 below the ground line, so the cave stands on the ground
    /// without a gap.
    /// </summary>
    public static Drawing caveDoor()
    {
        var p = drawing();
        Ramp rock = 0x9C8FA6, mossy = Moss;
        p.add(curve(true, .45f, (-41, 1), (-38, -24), (-30, -48), (-14, -62), (6, -68), (24, -58), (36, -36), (41, 1)), rock, 2.6f, 1);
        foreach (var (x, y, r) in new[] { (-29f, -18f, 5f), (29f, -20f, 5.4f), (-20f, -46f, 4.4f) })
            p.mark(curl((x, y), r, 170, 1.15f, 1.7f, .9f), rock.shade);
        var mouth = curve(true, .45f, (-20, 1), (-20, -22), (-12, -40), (2, -46), (15, -38), (21, -20), (21, 1));
        p.add(mouth, 0x4A3A5E, 0, 0, .8f);
        // The part of the mouth that overlaps a copy moved right and down is darker. A paler strip
        // stays at the upper left and reads as the thickness of the rock.
        p.mark(mouth.and(mouth.move(5, 7)), 0x33284A);
        // The upper edge follows the crown of the rock, slightly outside it for most of the way,
        // and the lower edge zigzags between about -42 and -60, which makes the moss hang in
        // tufts.
        p.add(curve(true, .5f, (-34, -44), (-18, -62), (6, -70), (26, -60), (34, -44), (27, -50), (22, -44), (15, -55), (8, -50), (0, -60), (-8, -50), (-15, -54), (-22, -42), (-27, -46)), mossy, 1.8f, .7f);
        return p;
    }
}
