/*
 * Builds three hairstyles, each as a back and a front method that fit the Hair delegate, so that a
 * Head can hold the pair. Heads.draw runs the back method before it adds the face, and the front
 * method after the eyes and mouth. Points lie in the head's cell, with y growing downward. Only
 * matching coordinates join the two halves of a style, so they must be changed together.
 */
using static Quorvane.Art.Heads;

namespace Quorvane.Art;

/// <summary>Dark smooth hair of the Earth folk, tied with bright ribbons.</summary>
static class EarthHair
{
    // ---- top knot

    public static void knotBack(Drawing p, Head k, int view)
    {
        // b is 0 in view 0 and -1.2 in the others. The roots ignore it and only the tips move, the
        // first from (-2.5, 7.5) to (-4.42, 5.1), so the ribbons stay tied while they stream.
        float b = stream(view);
        p.add(leaf((6.5f, 4.5f), (-2.5f + b * 1.6f, 7.5f + b * 2), 1.5f, 1.2f, .6f), k.accent, 1, .3f);
        p.add(leaf((6.5f, 4), (-1 + b * 1.6f, 11.5f + b * 3), 1.5f, 1.4f, .6f), k.accent, 1, .3f);
        p.add(blob((3.8f, 1.2f), (7.2f, -2.6f), (11.2f, -.6f), (10.6f, 4), (6, 5)), k.hair);
        p.add(blob((4.6f, 12.5f), (7.6f, 7.5f), (13, 4.6f), (19, 6.4f), (21.6f, 10), (14, 13), (8.6f, 17.6f), (5.4f, 16.4f)), k.hair);
    }

    public static void knotFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (5.4f, 13.6f), (6.2f, 6.2f), (12.6f, 2.4f), (20.4f, 4.4f), (23.2f, 10.8f), (20.6f, 9.4f), (20.9f, 12.3f), (17.4f, 9.6f),
            (16.4f, 12.4f), (12.6f, 9.8f), (10, 12.8f), (8.9f, 16.4f), (6.6f, 17.4f)), k.hair, 1.2f, .6f);
        p.add(limb(1.05f, 1.05f, (5.2f, 3.9f), (8, 4.9f), (10.8f, 3.6f)), k.accent, .6f, .3f);
        ear(p, k, (8.3f, 15.4f));
    }

    // ---- braid with a flower

    public static void braidBack(Drawing p, Head k, int view)
    {
        float b = stream(view);
        p.add(limb(2.6f, 2, (6, 13), (2.6f + b, 17 + b * .4f)), k.hair);
        // Lower half of the braid. Its end, the tuft and the tie share the offset (b * 2, b *
        // 1.6), which is (-2.4, -1.92) when streaming; changing one alone would pull the braid
        // apart.
        p.add(limb(2.4f, 1.9f, (2.8f + b, 17 + b * .6f), (1 + b * 2, 21.5f + b * 1.6f)), k.hair);
        p.add(leaf((1 + b * 2, 22 + b * 1.6f), (-1 + b * 3, 27 + b * 2.2f), 1.5f, 0, .9f), k.hair);
        p.add(circle((1 + b * 2, 22.4f + b * 1.6f), 1.15f), k.accent, .7f, .3f);
        p.add(blob((4.2f, 13), (7, 7.5f), (13, 4.2f), (19.4f, 6.2f), (22, 10), (14, 13), (8.6f, 18.4f), (5, 17.6f)), k.hair);
    }

    public static void braidFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (4.8f, 13.6f), (5.6f, 5.8f), (12.6f, 1.8f), (20.8f, 4.2f), (23.6f, 10.6f), (22.9f, 14.4f), (20.6f, 10.2f), (15.4f, 7.4f),
            (12.8f, 11.2f), (9.4f, 12.6f), (8.6f, 17.2f), (6, 18)), k.hair, 1.2f, .6f);
        flower(p, (7.4f, 5.2f), k.accent);
        ear(p, k, (8.1f, 15.6f));
    }

    static void flower(Drawing p, Point c, Ramp k)
    {
        // Each petal is set above c and turned about it; five steps of 72 degrees close the ring.
        for (int i = 0; i < 5; i++)
            p.add(oval(c - (0, 1.7f), 1.25f, 1.9f).turn(i * 72, c), k, .5f, .3f, .3f);
        p.mark(circle(c, 1), Sun);
    }

    // ---- bob under a headband

    public static void bobBack(Drawing p, Head k, int view)
    {
        float b = stream(view);
        p.add(leaf((6, 8.4f), (-2.6f + b * 1.6f, 10 + b * 2), 1.5f, 1, .6f), k.accent, 1, .3f);
        p.add(leaf((6, 8.4f), (-1.4f + b * 1.6f, 14 + b * 2.6f), 1.5f, 1.2f, .6f), k.accent, 1, .3f);
        p.add(curve(true, .5f, (3.2f + b, 18.6f), (3.6f, 9), (8, 3), (15, 1.4f), (21.6f, 4.4f), (23.6f, 11), (14, 14), (9.6f, 19.6f), (6 + b * .6f, 20.4f)), k.hair);
    }

    public static void bobFront(Drawing p, Head k, int view)
    {
        // Half the turn of the face, .55 in views 1 and 2, so the fringe at the brow follows the
        // face while the rest stays put.
        float e = turn(view) * .5f;
        p.add(curve(true, .5f, (4.2f, 15), (4.8f, 7), (9.4f, 2.4f), (15.4f, 1.2f), (21.4f, 4), (23.8f, 10), (23.7f + e, 15.4f), (21.8f + e, 12.4f), (18.6f, 11.9f), (15, 12.3f),
            (11.2f, 11.9f), (10.3f, 15.4f), (9.2f, 19.2f), (5.8f, 19.4f)), k.hair, 1.2f, .6f);
        var band = stroke(curve(false, .5f, (4.4f, 9.2f), (10, 6.8f), (17, 6.2f), (23.4f, 8.2f)), 2.1f, false);
        p.add(band, k.accent, .7f, .4f, .35f, false);
    }
}
