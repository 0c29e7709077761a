/*
 * Builds item pictures by stacking vector shapes on one small field. Each public method takes a
 * fresh Drawing from drawing(), adds solid forms from back to front, lays flat marks on them and
 * returns that same object, since add and mark can be chained. Pixels appear only when a Canvas
 * paints the result. Order matters: a later shape covers an earlier one, while the ink of the
 * inked shapes lies beneath all fills.
 */
namespace Quorvane.Art;

/// <summary>What monsters leave behind, and what things are made better with. 22 x 22.</summary>
static class Trophies
{
    static Drawing drawing() => new() { ink = .85f, inner = .4f };

    public static Drawing turnipTop()
    {
        var p = drawing();
        // The leaves share the root (11, 14), which the slice added after them hides.
        foreach (var (x, y) in new[] { (2.6f, 6f), (19.4f, 6), (7, 1.6f), (15, 1.6f) })
            p.add(leaf((11, 14), (x, y), 2.8f, 0, 1.2f), 0x6DB648, 1, .5f);
        var slice = curve(true, .5f, (4.4f, 14), (11, 11.6f), (17.6f, 14), (15, 19), (11, 20.4f), (7, 19));
        p.add(slice, 0xFBF1E0, 1.4f, .6f);
        // Cutting away a copy moved 2.6 down leaves only a cap along the upper edge, at most 2.6
        // high.
        return p.mark(slice.cut(slice.move(0, 2.6f)), 0xB95C93);
    }

    public static Drawing flame()
    {
        var p = drawing();
        p.add(curve(true, .45f, (11.6f, 1.6f), (14, 7), (18.6f, 11), (17, 18), (11, 20.4f), (5, 18), (3.4f, 12), (7.4f, 9.4f), (8.6f, 5)), Vermilion, 1.8f, .7f);
        // Ink here would vanish under the outer flame's fill, so the .35 line alone parts the two.
        p.add(curve(true, .45f, (11.6f, 8), (14.6f, 13), (14, 17.6f), (11, 19), (8, 17.6f), (7.6f, 13.6f)), Sun, 1, .5f, .35f, false);
        return p.mark(oval((11, 16.4f), 1.6f, 2.2f), 0xFFFDF2);
    }

    public static Drawing umbrellaRib()
    {
        var p = drawing();
        p.add(limb(1.1f, 1, (3, 19.4f), (18, 3)), Bamboo, .5f, .3f);
        p.add(curve(true, .2f, (7, 14.6f), (17.6f, 3.4f), (20, 11), (13, 17)), 0x4E8FB5, 1.6f, .7f);
        p.mark(line(.8f, (17.4f, 3.8f), (13.4f, 16.4f)), 0x2B5F80);
        return p.add(stroke(curve(false, .3f, (8, 15.4f), (13, 17), (19.6f, 11.4f)), 1.9f, false), Paper, .4f, 0);
    }

    public static Drawing millGrit()
    {
        var p = drawing();
        Ramp stone = 0xB3A8A4;
        p.add(curve(true, .3f, (3, 14), (6, 6), (13, 3), (19, 8), (19.6f, 15), (13, 19.4f), (6, 18.6f)), stone, 2.2f, .9f);
        p.mark(line(1, (6.6f, 8), (11, 10), (13, 4)), stone.deep);
        p.mark(line(1, (11, 10), (18.4f, 14)), stone.deep);
        return p.add(circle((7, 15), 2.6f), 0x7FB556, .9f, .5f);
    }

    public static Drawing feather()
    {
        var p = drawing();
        // Made before the quill because the marks need it as their form, but added after it, so
        // that it covers the quill's upper end.
        var plume = leaf((4.6f, 18), (18.6f, 2.4f), 5, 1.6f, .7f);
        p.add(limb(.9f, .8f, (2.4f, 20), (7, 15)), Paper, 0, 0);
        p.add(plume, 0x8FDCEB, 1.6f, .7f);
        p.mark(line(.8f, (5, 17.4f), (11, 10), (17, 4.4f)), 0x2F8FB0, plume);
        return p.mark(line(.9f, (9, 9), (6, 10.6f)), 0x2F8FB0, plume).mark(line(.9f, (14.6f, 11), (11.6f, 13)), 0x2F8FB0, plume);
    }

    public static Drawing windStone(uint rgb)
    {
        var p = drawing();
        Ramp k = rgb;
        p.add(blob((3, 12), (6, 4.6f), (13, 2.4f), (19, 8), (18.6f, 15.6f), (12, 20), (5, 18)), k, 2.2f, .9f);
        return p.mark(curl((11.2f, 11.4f), 5, 170, 1.25f, 2.4f, 1.2f), Paper);
    }

    /// <summary>A polished stone with a star in it.</summary>
    public static Drawing starStone(uint rgb)
    {
        var p = drawing();
        Ramp k = rgb;
        var stone = poly((7, 2), (15, 2), (20, 7), (20, 15), (15, 20), (7, 20), (2, 15), (2, 7));
        p.add(stone, k, 1.8f, .8f);
        p.mark(poly((7, 2), (15, 2), (13.4f, 5), (8.6f, 5)), k.light, stone);
        p.mark(poly((20, 15), (15, 20), (13.4f, 17), (17, 13.4f)), k.deep, stone);
        p.add(star((11, 11.4f), 6.4f, 3, 5), Sun, 1, .5f, .5f, false);
        return p.mark(star((10.6f, 10.6f), 2.2f, .9f, 4), 0xFFFDF2);
    }

    public static Drawing starShard()
    {
        var p = drawing();
        // The centre lies .8 below the middle because the star reaches 10 up but only about 8.1
        // down; its tip at 1.8 leaves room for the .85 ink.
        p.add(star((11, 11.8f), 10, 4.8f, 5), Sun, 1.8f, .8f);
        return p.mark(star((10.4f, 10.6f), 3.6f, 1.2f, 4), 0xFFFDF2);
    }
}
