using static Quorvane.Art.Heads;

namespace Quorvane.Art;

/// <summary>What grows on the heads of the Veridan: leaves, petals, a sprout.</summary>
static class VeridanHair
{
    const uint Stem = 0x57A85A;

    // ---- broad leaves

    public static void leavesBack(Drawing p, Head k, int view)
    {
        float b = stream(view);
        foreach (var (x, y, bright) in new[] { (-1.5f, 17.5f, false), (-3.6f, 9.5f, false), (0, 1, false), (9, -3.5f, true) })
            frond(p, (12, 10), (x + b * 1.5f, y - b * .5f), 4.1f, bright ? k.accent : k.hair);
        p.add(blob((5, 11), (8, 3.4f), (16, 2.4f), (22, 6.5f), (14, 12), (7, 16)), k.hair);
    }

    public static void leavesFront(Drawing p, Head k, int view)
    {
        p.add(blob((6, 12.5f), (6.6f, 6.4f), (12.6f, 2.8f), (20, 4.6f), (22.6f, 10), (16, 8.8f), (10.4f, 10.4f), (8.2f, 15)), k.hair, 1.2f, .6f);
        frond(p, (9, 5.6f), (23.6f, 10.4f), 3.1f, k.hair);
        frond(p, (11.5f, 5.4f), (6.4f, 13.6f), 2.6f, k.hair);
        ear(p, k, (8.3f, 15.8f));
    }

    // ---- petals

    public static void petalsBack(Drawing p, Head k, int view)
    {
        float b = stream(view);
        foreach (var (x, y, w) in new[] { (24f, 17.5f, 3.4f), (4.6f, 21.5f, 4), (.4f, 16, 4.4f) })
            frond(p, (12.5f, 5), (x + b, y + b * .5f), w, k.hair);
        p.add(blob((3.6f, 12), (5, 4), (13, .6f), (21.6f, 3.8f), (23.6f, 11), (14, 13), (6, 17)), k.hair);
    }

    public static void petalsFront(Drawing p, Head k, int view)
    {
        frond(p, (14, 2), (22.6f, 11.6f), 3.3f, k.hair);
        frond(p, (13, 2), (6.6f, 16.4f), 3.6f, k.hair);
        frond(p, (13, 2.4f), (15.4f, 10.8f), 2.8f, k.accent);
        p.add(leaf((13, 3.4f), (10, -3.6f), 1.7f, .8f, .5f), Stem, .8f, .3f);
        p.add(leaf((13.4f, 3.4f), (17.2f, -2.6f), 1.6f, -.6f, .5f), Stem, .8f, .3f);
    }

    // ---- one big sprout on a seed husk

    public static void sproutBack(Drawing p, Head k, int view)
    {
        float b = stream(view);
        foreach (var (x, y) in new[] { (2f, 19f), (.6f, 13.6f) })
            frond(p, (12, 9), (x + b, y - b * .4f), 3.4f, k.hair);
        p.add(blob((4.6f, 12.5f), (6.4f, 5.4f), (13, 2), (20.6f, 4.2f), (23, 10.6f), (14, 13), (8.6f, 18), (5.4f, 17)), k.hair);
    }

    public static void sproutFront(Drawing p, Head k, int view)
    {
        float b = stream(view);
        Ramp husk = 0xB98350;
        // short leaves under a cap that burst open
        foreach (var (x, y, w) in new[] { (6.8f, 15.4f, 2.4f), (11, 11.8f, 2.4f), (16, 11, 2.5f), (21.6f, 11.2f, 2.4f) })
            frond(p, (13 + (x - 13) * .3f, 4), (x, y), w, k.hair);
        p.add(curve(true, .42f, (4.8f, 9.4f), (6.4f, 4.4f), (13, .6f), (20.4f, 3), (23, 8.4f), (20, 6.6f), (17.6f, 8.6f), (14.4f, 6.8f), (11.4f, 9), (8.4f, 7.6f)), husk, 1.3f, .6f);
        p.mark(curl((13.6f, 4), 1.9f, 170, 1.1f, 1, .6f), husk.deep);
        p.add(limb(1.2f, .9f, (13.4f, 1.4f), (13.2f + b * .5f, -1.6f), (12.6f + b, -3.6f)), k.accent, .6f, .3f);
        frond(p, (12.6f + b, -3.4f), (3.6f + b * 2, -6.4f - b), 2.7f, k.accent);
        frond(p, (12.8f + b, -3.6f), (21 + b * 1.4f, -8.2f), 2.7f, k.accent);
        ear(p, k, (8.3f, 15.8f));
    }
}
