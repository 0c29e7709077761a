/*
 * Draws three hairstyles with horns, each a back and a front method for the Hair delegate. The
 * woolly and curly styles differ only in the tufts of the mane and the size of the near horn,
 * which they hand to the shared back and front methods. The third style builds both horns with
 * horn. Within a layer the order of adding decides what covers what.
 */
using static Quorvane.Art.Heads;

namespace Quorvane.Art;

/// <summary>Wool and horns of the Korrath.</summary>
static class KorrathHair
{
    // ---- wool, and horns coiled like the wind curl

    public static void woollyBack(Drawing p, Head k, int view) =>
        back(p, k, view, [(3.6f, 19, 3), (1.6f, 14.4f, 3.3f), (2, 9, 3.3f), (4.8f, 4.4f, 3.3f)]);

    public static void woollyFront(Drawing p, Head k, int view) => front(p, k, 4.4f);

    public static void curlsBack(Drawing p, Head k, int view) =>
        back(p, k, view, [(2.2f, 24.2f, 2), (1.8f, 20.6f, 2.6f), (3, 16.4f, 3)]);

    public static void curlsFront(Drawing p, Head k, int view) => front(p, k, 3.4f);

    static void back(Drawing p, Head k, int view, (float x, float y, float r)[] mane)
    {
        // Only the mane streams, by b * .7 or -.84 in views 1 and 2. It is added before the solid
        // shape of the hair, which covers its inner side and hides the gap that the shift would
        // open.
        float b = stream(view);
        foreach (var (x, y, r) in mane)
            wool(p, (x + b * .7f, y), r, k.hair);
        p.add(blob((4, 12), (5.4f, 5), (12, 2), (20, 3.4f), (22.4f, 9), (14, 13), (8, 17), (5, 16)), k.hair, 0, 0);
        foreach (var (x, y, r) in new[] { (9.4f, 1.8f, 3.2f), (14.6f, .9f, 3.3f), (19.2f, 3, 3) })
            wool(p, (x, y), r, k.hair);
        p.add(curl((22.6f, 6.2f), 3.2f, 200, .8f, 2.5f, 1), k.accent, .8f, .4f);
    }

    static void front(Drawing p, Head k, float horn)
    {
        p.add(blob((5.2f, 15), (5.4f, 7), (11, 3.4f), (17, 3.4f), (21.4f, 6.4f), (18, 9), (12, 10.4f), (8.8f, 14)), k.hair, 0, 0, 0, false);
        foreach (var (x, y, r) in new[] { (21.2f, 8, 2.2f), (17.6f, 7.6f, 2.6f), (13.4f, 8.2f, 2.7f) })
            wool(p, (x, y), r, k.hair);
        // The thickness follows the radius, 3.3 for a horn of 4.4 and 2.55 for 3.4, so the smaller
        // coil keeps its proportions.
        p.add(curl((6.6f, 10.6f), horn, -70, 1.12f, 3.3f * horn / 4.4f, 1.1f, false), k.accent, .9f, .5f);
    }

    // ---- short hair, tall horns with a ring of gold

    public static void hornsBack(Drawing p, Head k, int view)
    {
        // The far horn is thinner than the near one, 2.5 against 3.1, and goes in first so that
        // the hair covers its root.
        horn(p, k, (19, 6), (24.4f, 1.4f), (24.6f, -4.6f), 2.5f);
        p.add(blob((4.6f, 12.5f), (6.6f, 6), (13, 2.6f), (20.4f, 4.6f), (23, 10.4f), (14, 13), (8.6f, 18.6f), (5, 18)), k.hair);
    }

    public static void hornsFront(Drawing p, Head k, int view)
    {
        horn(p, k, (8.8f, 6.4f), (1.6f, 2.4f), (1.8f, -6), 3.1f);
        p.add(curve(true, .5f, (5, 14.4f), (5, 8), (8.6f, 4.2f), (13.4f, 3), (20.6f, 4.6f), (23.2f, 10), (20.6f, 8.6f), (18.8f, 11.2f), (16.2f, 8.8f), (13.8f, 11.4f), (11.6f, 9.8f),
            (9.8f, 13), (8.8f, 17.8f), (6, 18.4f)), k.hair, 1.2f, .6f);
        p.add(leaf((12.4f, 5), (16.4f, .4f), 2.2f, -.8f, 1.4f), k.hair, .8f, .4f);
        p.add(leaf((10.6f, 5), (10.4f, .6f), 1.9f, .4f, 1.3f), k.hair, .8f, .4f);
        ear(p, k, (8.2f, 15.6f));
    }

    /// <summary>Grows out to the side, then up.</summary>
    static void horn(Drawing p, Head k, Point root, Point bend, Point tip, float r)
    {
        // Limb and leaf are joined into one shape, so no outline crosses the bend. The leaf's
        // curve takes its sign from tip.x - root.x: -.7 for the near horn, .56 for the far one, so
        // they bow in opposite directions.
        var form = limb(r, r * .78f, root, root + (bend - root) * .62f, bend).or(leaf(bend, tip, r * .8f, (tip.x - root.x) * .1f, r * .78f));
        p.add(form, k.accent, 1.1f, .5f);
        // The ring sits 12% of the way from bend to tip, where it hides the change from limb to
        // leaf.
        var ring = bend + (tip - bend) * .12f;
        p.add(stroke(curve(false, 0, ring - (r * .74f, -.3f), ring + (r * .74f, -.3f)), 1.5f), Sun, .4f, .3f, .35f, false);
    }
}
