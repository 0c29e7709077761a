/*
 * Draws two vessels that face right in their own coordinates, then turns or mirrors them to suit
 * what the client does with the files. draw registers both pictures and applies that change
 * outside the builders, so starBoat and diver can be edited as they look on the screen. In both,
 * parts are added from back to front around an origin near the middle.
 */
namespace Quorvane.Art;

/// <summary>What carries travellers far away, through the night sky and under water. Both look right on the screen.</summary>
static class Vessels
{
    /// <summary>
    /// The star boat is 95 x 72, so its file is 72 x 95 with the origin at the centre. Turned by a
    /// quarter and flipped upright, a bow point (38, 3) becomes (-3, -38) and lands at (33, 9.5),
    /// near the top. The diver is mirrored about x 72, half its width.
    /// </summary>
    public static void draw(Output o)
    {
        // the client turns this one by a quarter: its file points up
        o.res.picture("mainImage/myTexture2dfutherShip", 72, 95, g =>
            g.at(36, 47.5f, () => g.turned(90, (0, 0), () => g.draw(starBoat())), 1, -1));
        // and mirrors this one
        o.res.picture("mainImage/taungam", 144, 79, g => g.at(72, 41, diver(), -1));
    }

    static Drawing drawing() => new() { ink = 1, light = Drawing.FromAbove };

    /// <summary>A boat under kites, with the wind of three jars behind it. 95 x 72, its middle is the origin.</summary>
    static Drawing starBoat()
    {
        var p = drawing();
        Ramp wood = Wood, sail = Vermilion, fin = Saffron, mast = 0x9A5B40;
        // The wind is drawn first, so the hull hides where it starts. Each pale core ends 4 before
        // its blue streak; the longest streak ends at -47, just inside the half length of 47.5.
        foreach (var (y, length) in new[] { (9f, 14f), (15.4f, 18), (21.4f, 12) })
        {
            p.mark(leaf((-27, y), (-29 - length, y), 4, 0, 2.6f), 0x3FA7D6);
            p.mark(leaf((-27, y), (-25 - length, y), 2.4f, 0, 1.6f), 0xE4FBFF);
        }
        p.add(leaf((-20, 6), (-33, -11), 5.6f, -3, 3), fin, 1.6f, .7f);
        p.add(limb(1.8f, 1.3f, (2, 6), (-2, -32)), mast, 1, .5f);
        var cloth = curve(true, .36f, (-2, -32), (17, -26), (27, -9), (24, 3), (3, 3), (7, -14));
        p.add(cloth, sail, 2.2f, .9f);
        p.mark(curl((14, -10), 6, 170, 1.25f, 2.8f, 1.3f), Paper, cloth);
        var back = curve(true, .36f, (-4, -24), (-15, -19), (-20, -4), (-5, 2), (-7, -12));
        p.add(back, Sun, 1.8f, .7f);
        p.add(curl((36, 3.4f), 5.4f, 160, 1.05f, 4.4f, 1.7f), wood, 1.2f, .6f);
        var hull = curve(true, .32f, (-29, 4), (-8, 7), (20, 7), (38, 3), (34, 17), (22, 26), (-14, 27), (-27, 20));
        p.add(hull, wood, 3, .9f);
        p.mark(line(.9f, (-30, 15), (0, 18.4f), (36, 14)), wood.deep, hull);
        p.add(curve(true, .3f, (-31, 1.8f), (-8, 4.6f), (20, 4.6f), (39, 1), (38, 6), (20, 9.4f), (-8, 9.4f), (-30, 7)), Bamboo, 1.2f, .7f);
        // A disc of 3.6 with a bright one of 2.3 on it leaves a ring of 1.3.
        foreach (float x in new[] { -12f, 3, 18 })
        {
            p.add(circle((x, 16.4f), 3.6f), Bamboo, .9f, .4f, .5f, false);
            p.mark(circle((x, 16.4f), 2.3f), 0xFFE79A);
        }
        return p;
    }

    /// <summary>A barrel in the shape of a carp. 144 x 79.</summary>
    static Drawing diver()
    {
        var p = drawing();
        Ramp wood = 0xD98A4A, belly = 0xF2DFB8, fin = Vermilion, brass = Bamboo;
        // The periscope's foot at -20 lies inside the body, which is added later and covers it.
        p.add(limb(2.6f, 2.2f, (4, -20), (4, -34), (12, -35.4f)), brass, 1, .5f);
        p.add(oval((14, -35.2f), 2.2f, 3), Lake, .7f, .4f);
        var tail = curve(true, .4f, (-44, 0), (-62, -22), (-69, -20), (-62, 0), (-69, 22), (-62, 23));
        p.add(tail, fin, 2.4f, .9f);
        // Rays fan out towards the tail's edge: the one for 12 goes from 3.6 to 15.6, the one for
        // 0 stays level.
        foreach (float y in new[] { -12f, 0, 12 })
            p.mark(line(1, (-48, y * .3f), (-66, y * 1.3f)), fin.deep, tail);
        p.add(curve(true, .4f, (-22, -20), (-16, -33), (-4, -31), (10, -22)), fin, 1.8f, .8f);
        var body = curve(true, .5f, (-50, 0), (-30, -20), (6, -26), (44, -20), (64, 0), (46, 20), (6, 27), (-30, 20));
        p.add(body, wood, 4, 1.1f);
        p.mark(curve(true, .5f, (-46, 8), (0, 14), (62, 8), (46, 24), (6, 30), (-32, 24)), belly.main, body);
        // The hoops bow by 6 in the middle to make the barrel look round, and run to 28 above and
        // below, past the body, which trims them.
        foreach (float x in new[] { -28f, -4, 20 })
            p.mark(stroke(curve(false, .5f, (x, -28), (x - 6, 0), (x, 28)), 2.4f), brass.shade, body);
        p.mark(curl((-16, 1), 6, 170, 1.2f, 2.6f, 1.2f), wood.deep, body);
        p.add(leaf((6, 14), (-13, 30), 6, 2, 2.6f), fin, 1.6f, .7f);
        // The parts of a porthole follow r: glass of .72 r leaves a brass ring of about 1.5 on the
        // small one and 2.5 on the large.
        foreach (var (x, r) in new[] { (8f, 5.4f), (40f, 9) })
        {
            p.add(circle((x, -4), r), brass, 1.2f, .6f, .6f, false);
            p.mark(circle((x, -4), r * .72f), 0x8FDCEB);
            p.mark(swoosh((x, -4), r * .6f, 190, 280, r * .22f), Paper);
        }
        return p.mark(line(1.4f, (55, 9), (60, 7.4f), (63, 4)), wood.deep);
    }
}
