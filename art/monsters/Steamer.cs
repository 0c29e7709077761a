/*
 * Builds one frame of the basket stack from the ground up. The three heights low, rim and top are
 * each derived from the one before, and nearly all parts are placed by them. Feet, the dark gap
 * and the steam are added before the baskets, which therefore hide what reaches behind them; face
 * and lid follow. The helper basket draws both baskets, so a change to its weave shows in the two.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A stack of steaming baskets with somebody inside. Nobody has ever seen the dumplings.</summary>
static class Steamer
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp cane = 0xDDA65A, lid = 0xC98A48, foot = 0x8A5A48, steam = 0xF2F7F8;
        float s = m.squash, f = m.forward, gap = m.open ? 4.4f : 1;
        foreach (int side in new[] { 1, -1 })
            p.add(capsule((f * .4f + side * 6 - 1.6f - side * m.step * .6f, -2.3f), 2.4f, (f * .4f + side * 6 + 2.6f - side * m.step * .6f, -2), 2), foot, 1, .4f);
        // Squash adds up on the way: low sinks by .2 of it, rim by .9 and top by 1.1. At rest
        // these are -3.6, -18.6 and -25; squash 2 gives -3.2, -16.8 and -22.8. Opening lifts only
        // what lies above rim, by 3.4.
        float low = -3.6f + s * .2f, rim = low - 15 + s * .7f, top = rim - 5.4f - gap + s * .2f;
        // the dark between the baskets; steam comes out when it opens
        p.add(rounded(f - 12, rim - gap - 2, 24, gap + 5, 2), 0x4A2A36, 0, 0, .4f);
        if (m.open)
            foreach (var (x, r) in new[] { (-10f, 2.8f), (-3, 3.4f), (4.4f, 3), (10.6f, 2.6f) })
                p.add(circle((f + x, rim - gap * .5f), r), steam, .9f, .4f, .35f);
        basket(p, cane, f, low, 14, low - rim);
        basket(p, cane, f, rim - gap, 13.4f, 5.4f);
        foreach (var (x, r, tilt) in new[] { (.6f, 3.3f, 16f), (8.2f, 3, -14) })
            eye(p, (f + x, low - 9.4f + s * .3f), r, tilt, cane, (.9f, .6f), m);
        if (m.open)
            p.add(blob((f + 1.8f, low - 4.8f), (f + 4.6f, low - 5.4f), (f + 7.4f, low - 4.8f), (f + 6.4f, low - 2), (f + 2.8f, low - 2)), 0x5A2438, 0, 0, .4f);
        else
            p.mark(line(.9f, (f + 2.4f, low - 3), (f + 4.6f, low - 4), (f + 6.8f, low - 3)), cane.line);
        // The lid tilts by half the lean about the middle of its lower edge, while its knob merely
        // shifts, by 1.3 to the left at lean -22.
        var cover = curve(true, .42f, (f - 14, top + .6f), (f - 11, top - 5), (f, top - 8 + s * .4f), (f + 11, top - 5), (f + 14, top + .6f), (f, top + 2)).turn(m.lean * .5f, (f, top));
        p.add(cover, lid, 1.8f, .8f);
        for (int i = 0; i < 2; i++)
            p.mark(line(.7f, (f - 12 + i * 4, top - 2 - i * 2.4f), (f, top - 1.4f - i * 3), (f + 12 - i * 4, top - 2 - i * 2.4f)), lid.deep, cover);
        p.add(circle((f + m.lean * .06f, top - 9 + s * .4f), 2), Vermilion, .7f, .4f);
        return p;
    }

    /// <summary>
    /// Bottom is the lower edge, and the basket grows upwards from it.
    /// </summary>
    static void basket(Drawing p, Ramp cane, float x, float bottom, float half, float height)
    {
        var form = rounded(x - half, bottom - height, half * 2, height, 3);
        p.add(form, cane, 1.8f, .7f);
        p.mark(box(x - half, bottom - height * .36f, half * 2, 1), cane.deep, form);
        // The slats start 4 inside the left edge and follow every 5: -10, -5, 0, 5 and 10 for a
        // half width of 14. They end just above the band.
        for (float i = -half + 4; i < half; i += 5)
            p.mark(line(.6f, (x + i, bottom - height + 1), (x + i, bottom - height * .4f)), cane.shade, form);
    }
}
