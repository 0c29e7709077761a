/*
 * Builds the pictures of small belongings, from papers and tools to mounts and things worn on the
 * back, one method to a thing. Each public method takes a new Drawing from drawing(), lays shapes
 * on it from back to front and returns it, leaving it to the caller where and how large it
 * appears. Forms with shading go in through add and flat details through mark; a shape given to
 * mark after the colour keeps the detail inside that shape. Both change the Drawing and hand it
 * back, so several methods end in a chain.
 */
namespace Quorvane.Art;

/// <summary>Papers, tools, gifts, hats and what carries people. 22 x 22.</summary>
static class Belongings
{
    /// <summary>
    /// Makes a new Drawing per call, because add and mark change it: a shared one would pile up the
    /// shapes of several pictures.
    /// </summary>
    static Drawing drawing() => new() { ink = .85f, inner = .4f };

    public static Drawing scroll()
    {
        var p = drawing();
        p.add(poly((5, 4), (17, 4), (17, 18), (5, 18)), 0xFBEFD0, 1.4f, .4f);
        p.mark(curl((11, 10.8f), 3.4f, 170, 1.2f, 1.5f, .8f), Vermilion);
        // The rods come after the sheet and hide its cut edges at y = 4 and 18: they cover 1.8 to
        // 5.4 and 16.6 to 20.2. A corner radius of half their height makes the ends round.
        foreach (float y in new[] { 3.6f, 18.4f })
            p.add(rounded(2.4f, y - 1.8f, 17.2f, 3.6f, 1.8f), Wood, .9f, .5f);
        return p;
    }

    public static Drawing map()
    {
        var p = drawing();
        var sheet = poly((2, 5), (8, 3), (14, 5.4f), (20, 3.4f), (20, 17), (14, 19), (8, 16.6f), (2, 18.6f));
        p.add(sheet, 0xF0DDA8, 1.6f, .6f);
        // The middle panel uses the sheet's own fold points at x = 8 and 14, and a shade of the
        // sheet's colour, so a change to either must be made in both places.
        p.mark(poly((8, 3), (14, 5.4f), (14, 19), (8, 16.6f)), new Ramp(0xF0DDA8).shade, sheet);
        p.mark(line(1, (4, 13), (7, 9), (11, 12.6f), (15, 8)), Umber);
        return p.mark(line(1.4f, (14.6f, 5.8f), (18, 9.4f)).or(line(1.4f, (18, 5.8f), (14.6f, 9.4f))), Vermilion);
    }

    public static Drawing letter()
    {
        var p = drawing();
        p.add(rounded(2, 5, 18, 13, 1.6f), 0xFBF3E0, 1.6f, .6f);
        p.mark(line(.9f, (3, 6.4f), (11, 12.4f), (19, 6.4f)), 0xC9B48C);
        // The seal sits on (11, 12.4), where the two folds of the flap meet.
        return p.add(circle((11, 12.4f), 3), Vermilion, .8f, .5f).mark(curl((11, 12.4f), 1.5f, 170, 1.1f, .8f, .5f), Paper);
    }

    public static Drawing flute()
    {
        var p = drawing();
        var pipe = limb(2.3f, 2.1f, (3.6f, 18), (18.4f, 4));
        p.add(pipe, 0x9CC46A, 1.2f, .6f);
        // The holes step by (2.7, -2.55), nearly the slope of the pipe, which runs by (14.8, -14).
        // The last one, i = 3, lands at (16.1, 5.95).
        for (int i = 0; i < 4; i++)
            p.mark(circle((8 + i * 2.7f, 13.6f - i * 2.55f), .85f), Ink);
        p.add(stroke(curve(false, 0, (4.4f, 15.4f), (7, 17.6f)), 1.5f, false), Vermilion, .4f, 0);
        return p.add(leaf((5.4f, 17), (10.4f, 20.4f), 1.4f, 0, .5f), Vermilion, .5f, .3f);
    }

    /// <summary>A strip of painted paper with a wheel on it, to be torn in two.</summary>
    public static Drawing ticket()
    {
        var p = drawing();
        // The two bites at x = 14.6 mark the line of tearing. Paper, stub and dots are all laid
        // out upright and turned by -14 about (11, 11), so they stay in line only while angle and
        // pivot agree.
        var paper = rounded(1.6f, 5.4f, 18.8f, 11.4f, 1.6f).cut(circle((14.6f, 5), 1.4f)).cut(circle((14.6f, 17.2f), 1.4f)).turn(-14, (11, 11));
        p.add(paper, Vermilion, 1.5f, .6f);
        // Larger than the stub on three sides; the paper trims it.
        p.mark(poly((15.2f, 4), (22, 4), (22, 19), (15.2f, 19)).turn(-14, (11, 11)), Sun, paper);
        p.mark(circle((7.8f, 11.8f), 3.9f), Paper, paper);
        // One blade is turned about the wheel's centre in steps of 120 degrees, to 10, 130 and
        // 250.
        for (int i = 0; i < 3; i++)
            p.mark(leaf((7.8f, 11.8f), (7.8f, 8.2f), 1.5f).turn(i * 120 + 10, (7.8f, 11.8f)), i switch { 0 => Lake, 1 => Saffron, _ => Moss }, paper);
        foreach (float y in new[] { 7.8f, 10.4f, 13 })
            p.mark(circle((14.6f, y + .4f), .55f).turn(-14, (11, 11)), Ink, paper);
        return p.mark(star((17.2f, 9.4f), 2, .9f, 5), Vermilion, paper);
    }

    /// <summary>A stoppered tube with a gust of wind in it.</summary>
    public static Drawing windTube(uint cane, uint cord)
    {
        var p = drawing();
        // As a Ramp the plain colour also yields the deep tone for the line across the tube.
        Ramp k = cane;
        var tube = capsule((6.6f, 15.8f), 4.3f, (12.8f, 8.6f), 4.3f);
        p.add(tube, k, 2, .9f);
        p.mark(stroke(curve(false, .5f, (4.4f, 10.8f), (8, 12.2f), (10.6f, 16)), .9f, false), k.deep, tube);
        p.add(limb(2.5f, 2.1f, (14.8f, 6.2f), (16.8f, 3.9f)), 0xD9A56A, .9f, .5f);
        p.add(stroke(curve(false, .4f, (10.6f, 5.2f), (14.2f, 7), (16.6f, 10.4f)), 1.9f, false), cord, .5f, .3f, .35f);
        p.add(leaf((16.2f, 10), (19.8f, 15), 1.3f, .6f, .6f), cord, .5f, .3f);
        return p.mark(curl((8.2f, 14), 2.7f, 170, 1.15f, 1.4f, .8f), Paper, tube);
    }

    public static Drawing key()
    {
        var p = drawing();
        // Stroking the circle instead of filling it leaves the hole: radius 3.8 and width 3 give a
        // ring from 2.3 to 5.3.
        p.add(stroke(circle((6.8f, 6.8f), 3.8f), 3), Sun, .9f, .6f);
        return p.add(limb(1.5f, 1.5f, (9.6f, 9.6f), (18.4f, 18.4f)).or(limb(1.3f, 1.2f, (15, 15), (18, 12.4f))).or(limb(1.3f, 1.2f, (17.6f, 17.6f), (20, 15))), Sun, .9f, .6f);
    }

    public static Drawing gift()
    {
        var p = drawing();
        p.add(rounded(3.6f, 9, 14.8f, 11, 1.8f), Lake, 1.8f, .6f);
        p.add(rounded(2.4f, 6.4f, 17.2f, 4.8f, 1.6f), 0x4FB0CC, 1, .6f);
        // Comes after box and lid, so the ribbon runs over both without a break.
        p.add(box(9.4f, 6.6f, 3.2f, 13.2f), Sun, .6f, 0, .35f, false);
        p.add(leaf((11, 6.6f), (4.4f, 2), 2.6f, 0, 1), Sun, .7f, .4f);
        return p.add(leaf((11, 6.6f), (17.6f, 2), 2.6f, 0, 1), Sun, .7f, .4f);
    }

    public static Drawing fan()
    {
        var p = drawing();
        var paper = curve(true, .3f, (11, 17), (1.8f, 10), (4, 5), (11, 2), (18, 5), (20.2f, 10));
        p.add(paper, 0xF7C2A6, 1.6f, .7f);
        // The ribs fan out from the foot at (11, 17), and the paper trims what sticks out. The
        // handle is added afterwards and covers the point where they meet.
        foreach (float x in new[] { 4.4f, 8, 11, 14, 17.6f })
            p.mark(line(.7f, (11, 17), (x, 4.6f)), 0xB5604A, paper);
        p.add(limb(1.3f, 1.2f, (11, 16), (11, 20)), Wood, .5f, .3f);
        return p.mark(circle((11, 9), 2.6f), Vermilion, paper);
    }

    public static Drawing strawHat()
    {
        var p = drawing();
        Ramp k = 0xE3B860;
        var hat = curve(true, .35f, (1.4f, 16), (6, 10), (11, 3), (16, 10), (20.6f, 16), (11, 18.6f));
        p.add(hat, k, 2, .8f);
        foreach (float y in new[] { 9.6f, 13 })
            p.mark(line(.7f, (11 - (y - 3) * .85f, y), (11, y + 1.6f), (11 + (y - 3) * .85f, y)), k.shade, hat);
        return p.add(stroke(curve(false, .5f, (6, 11), (11, 12.8f), (16, 11)), 2, false).and(hat), Vermilion, .4f, 0, .35f, false);
    }

    public static Drawing wreath()
    {
        var p = drawing();
        p.add(stroke(circle((11, 11), 6.6f), 2.2f), Moss, .7f, .4f);
        // Five flowers, 72 degrees apart, sit on a ring about (11, 11).
        foreach (var (a, k) in new[] { (-90f, 0xF5A0B4u), (-18f, Sun), (54f, Paper), (126f, 0xF07A6Au), (198f, 0xC9A0E0u) })
        {
            var c = (Point)(11, 11) + Point.towards(a) * 6.8f;
            // One petal above the flower's centre is repeated by turning it about that centre.
            for (int i = 0; i < 5; i++)
                p.add(circle(c - (0, 1.8f), 1.4f).turn(i * 72, c), k, .4f, .3f, .3f);
            // The yellow flower gets an orange heart, since a yellow one would not show on it.
            p.mark(circle(c, .9f), k == Sun ? Saffron : Sun);
        }
        return p;
    }

    public static Drawing helmet()
    {
        var p = drawing();
        // The plume goes first, so the helmet covers its root.
        p.add(leaf((11, 6), (3, 1.6f), 2.6f, -1, 1), Vermilion, .9f, .5f);
        p.add(curve(true, .5f, (2.6f, 15), (4, 8), (11, 4), (18, 8), (19.4f, 15), (11, 13.6f)), 0x6E86A8, 2, .9f);
        p.add(stroke(curve(false, .5f, (2.8f, 15), (11, 13), (19.2f, 15)), 3.2f, false), Sun, 1, .5f);
        return p.mark(curl((11, 8.4f), 2.6f, 170, 1.2f, 1.4f, .7f), Paper);
    }

    // ---- mounts

    public static Drawing cloudJar()
    {
        var p = drawing();
        var jar = curve(true, .45f, (5, 6), (17, 6), (19.4f, 12), (17, 19), (5, 19), (2.6f, 12));
        p.add(jar, 0xBFE6EE, 1.8f, .8f);
        // The puffs and their flat base are joined into one cloud, which the jar trims.
        p.mark(circle((8, 14), 3.2f).or(circle((12.4f, 13), 4)).or(circle((15.4f, 15.4f), 2.4f)).or(rounded(5, 14.6f, 12.4f, 3.2f, 1.6f)), 0xFFFFFF, jar);
        p.mark(curl((12, 13.4f), 2.1f, 170, 1.1f, 1, .6f), 0x8CC4D4);
        return p.add(rounded(5.6f, 2.4f, 10.8f, 4, 1.4f), Wood, .9f, .5f);
    }

    public static Drawing paperCrane()
    {
        var p = drawing();
        Ramp paper = 0xFBF3E0;
        // The far wing is mixed with grey and added first, so it falls back behind the body.
        p.add(poly((9, 13), (13, 2.6f), (15.6f, 12)), mix(Paper, Stone, .4f), 1, .4f);
        p.add(poly((5, 12.6f), (11, 11), (17.4f, 13.4f), (12, 18.4f)), paper, 1.6f, .6f);
        p.add(poly((6.6f, 14), (1.6f, 5.6f), (4.4f, 5), (9, 12.6f)), paper, .8f, .4f);
        p.add(poly((15, 13), (20.6f, 6), (18.6f, 13.6f)), paper, .8f, .4f);
        // The red tip has no shape to trim it, so its corners are worked out on the wing's edges:
        // at y = 7 these pass x = 9.1 and 11.2. Move the wing and the tip must follow.
        return p.add(poly((8, 13.4f), (9.6f, 4), (14.4f, 13)), paper, 1.2f, .5f).mark(poly((9.1f, 7), (9.6f, 4), (11.2f, 7)), Vermilion);
    }

    public static Drawing boat()
    {
        var p = drawing();
        p.add(limb(.9f, .8f, (12, 15), (12, 2)), Bamboo, 0, .3f);
        p.add(curve(true, .4f, (11, 2.6f), (4, 7), (3.4f, 12), (11, 13)), Vermilion, 1.4f, .7f);
        p.add(leaf((13, 4), (18.4f, 12), 2.6f, 1.4f, 1), Paper, .8f, .5f);
        // The hull comes last and hides the foot of the mast.
        return p.add(curve(true, .34f, (1.6f, 13), (11, 15), (20.4f, 13), (16, 19.4f), (6, 19.4f)), 0xB8744A, 1.6f, .7f);
    }

    // ---- on the back

    public static Drawing smallKite()
    {
        var p = drawing();
        p.add(leaf((9, 17), (2.4f, 20.6f), 1.4f, .6f, .5f), Vermilion, .5f, .3f);
        var sail = poly((12, 1.8f), (20, 10), (9.6f, 18.6f), (2.6f, 8.6f));
        p.add(sail, 0xFBEBC4, 1.6f, .6f);
        // The sail's four corners and the crossing at (11, 9.6) make four panels. Two opposite
        // ones are coloured, the others keep the sail's cream.
        p.mark(poly((12, 1.8f), (2.6f, 8.6f), (11, 9.6f)), Teal, sail);
        p.mark(poly((20, 10), (9.6f, 18.6f), (11, 9.6f)), Vermilion, sail);
        return p.mark(line(.8f, (12, 1.8f), (11, 9.6f), (9.6f, 18.6f)), Wood, sail);
    }

    public static Drawing smallDrum()
    {
        var p = drawing();
        p.add(curve(true, .35f, (3.4f, 7), (18.6f, 7), (20, 12), (17.6f, 17.6f), (4.4f, 17.6f), (2, 12)), Rust, 1.8f, .6f);
        p.add(oval((11, 7), 7.8f, 3.4f), 0xF6E7C4, 1, .5f);
        foreach (float x in new[] { 5f, 9, 13, 17 })
            p.mark(circle((x, 12.6f + MathF.Abs(x - 11) * -.1f), .9f), Sun);
        return p.add(limb(.9f, .8f, (9, 6.4f), (18, 1.8f)), Bamboo, 0, .3f).add(circle((8.6f, 6.6f), 1.6f), Paper, .5f, .3f);
    }
}
