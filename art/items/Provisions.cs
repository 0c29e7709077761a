/*
 * Builds the pictures of food and drink, a new Drawing with each call. ItemIcons holds these
 * methods in its table of things and calls them when an icon is painted. They share only the pen
 * settings from drawing. add lays down a solid part and mark a detail on it, and what comes later
 * covers what came before.
 */
namespace Quorvane.Art;

/// <summary>What can be eaten, drunk and brewed. 22 x 22.</summary>
static class Provisions
{
    static Drawing drawing() => new() { ink = .85f, inner = .4f };

    public static Drawing riceBall()
    {
        var p = drawing();
        p.add(curve(true, .5f, (11, 2.6f), (16, 8), (20, 16), (16, 19.4f), (6, 19.4f), (2, 16), (6, 8)), 0xFBF7EC, 2, .8f);
        // The wrap ends at 19.6, just below the rice at 19.4, so it covers the lower edge.
        p.add(rounded(7, 12, 8, 7.6f, 1), 0x35564A, 1, .4f);
        foreach (var (x, y) in new[] { (8f, 9f), (12, 7), (14.4f, 10.4f) })
            p.mark(line(.8f, (x, y), (x + 1, y + .7f)), 0xD9CDBB);
        return p;
    }

    public static Drawing chickenLeg()
    {
        var p = drawing();
        // The bone goes first: the meat then hides its upper end at (12, 12), while the two knobs
        // sit on the other.
        p.add(limb(1.3f, 1.3f, (12, 12), (18.4f, 18.4f)), Cream, 1, .4f);
        p.add(circle((18.2f, 20), 1.7f), Cream, .7f, .3f);
        p.add(circle((20, 18.2f), 1.7f), Cream, .7f, .3f);
        var meat = curve(true, .5f, (2.6f, 9), (4.4f, 3.6f), (9.6f, 2), (14.6f, 5), (15.4f, 10.4f), (14.6f, 14.6f), (10.4f, 15.6f), (5, 14.4f));
        p.add(meat, 0xD98445, 2.2f, .9f);
        p.mark(line(.9f, (5.6f, 9.6f), (7.4f, 11.8f)), 0xA9582F, meat);
        return p.mark(line(.9f, (9, 7.4f), (11, 9.8f)), 0xA9582F, meat);
    }

    public static Drawing peach()
    {
        var p = drawing();
        Ramp k = 0xF79A86;
        p.add(curve(true, .5f, (11, 4.6f), (17, 4), (20, 9.4f), (17, 16), (11, 20), (5, 16), (2, 9.4f), (5, 4)), k, 2.2f, .9f);
        p.mark(line(.9f, (11, 4.8f), (9, 9), (9.4f, 14)), k.shade);
        p.add(leaf((11, 5), (4, 1.6f), 2.2f, 0, .6f), Leaf, .7f, .4f);
        return p.add(leaf((11, 5), (18.4f, 1.4f), 2.2f, 0, .6f), Moss, .7f, .4f);
    }

    public static Drawing noodles()
    {
        var p = drawing();
        // The sticks come before bowl and noodles, so that their lower ends at y = 9 disappear in
        // the noodles, which reach from 7 to 12.6.
        p.add(limb(.8f, .7f, (7, 9), (17.6f, 1.4f)), Wood, 0, .3f);
        p.add(limb(.8f, .7f, (10, 9), (20, 3.4f)), Wood, 0, .3f);
        p.add(curve(true, .4f, (1.8f, 10), (20.2f, 10), (17.4f, 17), (13, 20), (9, 20), (4.6f, 17)), Vermilion, 2, .7f);
        p.add(oval((11, 9.8f), 9, 2.8f), 0xF6D98C, .7f, .4f);
        foreach (float x in new[] { 5.6f, 9, 12.4f })
            p.mark(stroke(curve(false, .5f, (x, 10.4f), (x + 1.6f, 9), (x + 3, 10.4f)), .8f), 0xC98A3E);
        p.mark(oval((14.6f, 9.4f), 1.8f, 1), 0x6DB648);
        return p.mark(curl((11, 15), 2.2f, 170, 1.1f, 1.2f, .7f), Paper);
    }

    public static Drawing tea()
    {
        var p = drawing();
        p.add(curve(true, .35f, (3, 7), (16, 7), (15, 15.6f), (12, 19), (7, 19), (4, 15.6f)), 0x6FB3B0, 1.8f, .8f);
        p.add(stroke(curve(false, .5f, (15.4f, 9), (19.4f, 9.6f), (18.6f, 14), (14.6f, 15)), 1.7f), 0x6FB3B0, .6f, .3f);
        p.add(oval((9.5f, 7), 6.6f, 1.9f), 0xA9743F, .4f, .3f);
        p.mark(stroke(curve(false, .5f, (7.4f, 4.6f), (8.6f, 3), (7.4f, 1.4f)), 1), 0xFFFFFF);
        return p.mark(stroke(curve(false, .5f, (11.4f, 4.6f), (12.6f, 3), (11.4f, 1.4f)), 1), 0xFFFFFF);
    }

    public static Drawing dumpling()
    {
        var p = drawing();
        Ramp k = 0xF8EFDD;
        p.add(curve(true, .5f, (2, 14), (6, 7), (11, 5.4f), (16, 7), (20, 14), (16, 18.4f), (6, 18.4f)), k, 2, .8f);
        // The folds fan out from the knot. For x = 6 the line starts at 11 - 5 * .2 = 10, passes
        // (6, 10) and ends at 6 - 2.4 * .6 = 4.56. The knot is added afterwards and covers the
        // starts at y = 6.6.
        foreach (var (x, dx) in new[] { (6f, -2.4f), (9, -1), (13, 1), (16, 2.4f) })
            p.mark(line(.8f, (11 + (x - 11) * .2f, 6.6f), (x, 10), (x + dx * .6f, 13)), k.deep);
        return p.add(circle((11, 5.6f), 1.9f), k, .6f, .4f);
    }

    public static Drawing honey()
    {
        var p = drawing();
        Ramp pot = 0xC98A5E;
        p.add(curve(true, .5f, (4, 9), (3, 14), (6, 19.4f), (16, 19.4f), (19, 14), (18, 9)), pot, 2, .8f);
        // The flat upper edge at 7 lies under the lid, which is added later and reaches down to
        // 7.8.
        var drip = curve(true, .4f, (3.4f, 7), (18.6f, 7), (18, 11), (15.4f, 14.6f), (13.4f, 11), (10.4f, 12.6f), (8, 16.4f), (6, 11.4f), (4, 11));
        p.add(drip, Saffron, 1.2f, .7f);
        p.add(rounded(3, 3.4f, 16, 4.4f, 1.8f), 0xF0DDB4, 1, .5f);
        return p.add(stroke(curve(false, .5f, (3.4f, 6.8f), (11, 7.6f), (18.6f, 6.8f)), 1.3f), Vermilion, .3f, 0);
    }

    public static Drawing herbs()
    {
        var p = drawing();
        // The outer leaves come first, the middle one last and in front. They share the root (11,
        // 15), which the stalks and the ribbon then hide.
        foreach (var (x, y, k) in new[] { (3f, 5f, Moss), (19f, 5f, Moss), (7f, 1.8f, Leaf), (15f, 1.8f, Leaf), (11f, 1f, 0x8FCB5Eu) })
            p.add(leaf((11, 15), (x, y), 2.6f, 0, 1), k, .9f, .5f);
        p.add(poly((9.4f, 13), (12.6f, 13), (14.6f, 20.4f), (7.4f, 20.4f)), 0x7DA44B, 1, .4f);
        return p.add(rounded(7.6f, 12.8f, 6.8f, 2.6f, 1.2f), Vermilion, .6f, .3f);
    }

    public static Drawing mushroom()
    {
        var p = drawing();
        p.add(curve(true, .4f, (8, 11), (14, 11), (15, 18.4f), (11, 20), (7, 18.4f)), Cream, 1.4f, .6f);
        // The cap comes after the stem and overlaps it from 11 to about 13.4. It is kept as a path
        // because the spots are given it as their limit.
        var cap = curve(true, .5f, (2, 12), (4, 6), (11, 2.4f), (18, 6), (20, 12), (11, 13.4f));
        p.add(cap, 0x4FB8A8, 2, .9f);
        foreach (var (x, y, r) in new[] { (7f, 7.6f, 1.7f), (12.4f, 5.8f, 1.4f), (15.6f, 9.6f, 1.6f) })
            p.mark(circle((x, y), r), 0xDDFBEF, cap);
        return p;
    }
}
