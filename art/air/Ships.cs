/*
 * Draws the wind ships as layered shapes, from the parts at the back to those in front. draw
 * registers the pictures; ship places what a builder returns, with y 0 at the keel and negative y
 * upwards. boat, pod, ramBoat and junk each fill a fresh Drawing, where add lays down parts and
 * mark puts details on them. hole and farShip fill the canvas directly instead.
 */
namespace Quorvane.Art;

/// <summary>Wind ships that bring travellers: one for each people, a large one, and one far off. They look left; origin: middle of the keel.</summary>
static class Ships
{
    public static void draw(Output o)
    {
        ship(o.res, "mainImage/myTexture2dmaybay1", 84, 86, boat);
        ship(o.res, "mainImage/myTexture2dmaybay2", 80, 92, pod);
        ship(o.res, "mainImage/myTexture2dmaybay3", 88, 90, ramBoat);
        // Both states share one size, one origin and one hull, so one picture can take the other's
        // place without the ship jumping.
        ship(o.res, "mainImage/myTexture2dmaybay4a", 134, 112, () => junk(true));
        ship(o.res, "mainImage/myTexture2dmaybay4b", 134, 112, () => junk(false));
        o.res.picture("mainImage/hole", 100, 20, hole);
        farShip(o.res);
    }

    /// <summary>
    /// The origin lies 1.5 above the lower edge, which leaves room for the keel's outline. For the
    /// 84 x 86 boat it is (42, 84.5), so its pennant tip at -84 lands at .5, just inside the top.
    /// The builder is called when the job runs, not when it is registered.
    /// </summary>
    static void ship(OutputFolder res, string path, int w, int h, Func<Drawing> draw) => res.picture(path, w, h, g => g.at(w / 2f, h - 1.5f, draw()));

    /// <summary>
    /// A new Drawing for each call: parts pile up in it, and the ships may be drawn at the same
    /// time on several cores.
    /// </summary>
    static Drawing drawing() => new() { ink = 1, light = Drawing.FromAbove };

    /// <summary>Hull of planks with a curled bow. The traveller stands behind its board, left of the middle.</summary>
    static Drawing boat()
    {
        var p = drawing();
        Ramp wood = Wood, sail = Vermilion, mast = 0x9A5B40;
        // The foot of the mast at -20 lies below the top of the hull, which is added later and
        // hides it.
        p.add(limb(1.9f, 1.4f, (13, -20), (12, -81)), mast, 1, .5f);
        var cloth = curve(true, .42f, (12, -80), (30, -70), (37, -52), (33, -36), (12, -32), (17, -56));
        p.add(cloth, sail, 2.2f, .9f);
        p.mark(curl((24, -54), 7, 170, 1.25f, 3, 1.5f), Paper, cloth);
        // The seams are drawn wider than the sail in places; passing cloth as the last argument
        // keeps them within it.
        foreach (float y in new[] { -68f, -41 })
            p.mark(line(.8f, (14, y), (25, y + 1.5f), (37, y + 5)), sail.deep, cloth);
        p.add(leaf((12, -81), (24, -84), 2.2f, 1, .6f), Sun, .8f, .4f);
        p.add(curl((-33.4f, -38), 5.6f, 20, 1.05f, 4.6f, 1.8f, false), wood, 1.2f, .6f);
        var hull = curve(true, .32f, (-37, -36), (-18, -30), (14, -30), (36, -36), (31, -14), (20, -2), (-16, -2), (-30, -13));
        p.add(hull, wood, 3, .9f);
        foreach (float y in new[] { -22f, -13 })
            p.mark(line(.9f, (-36, y - 3), (-16, y + 1), (16, y + 1), (36, y - 3)), wood.deep, hull);
        // Added after the hull, so that this rail covers its upper edge and the root of the curled
        // bow.
        p.add(curve(true, .3f, (-38.5f, -38.5f), (-18, -33), (14, -33), (37.5f, -38.5f), (36.4f, -33.4f), (14, -28.4f), (-18, -28.4f), (-37, -33.4f)), Bamboo, 1.3f, .7f);
        return p.add(rounded(-12, -3.4f, 24, 3.6f, 1.6f), mast, 1, .4f);
    }

    /// <summary>A seed pod under its own leaves.</summary>
    static Drawing pod()
    {
        var p = drawing();
        Ramp shell = 0xE9C98A, green = 0x4FA877, dark = 0x2F8F7C, pink = 0xE8688A;
        p.add(limb(2, 1.3f, (13, -30), (14, -58), (7, -78)), dark, .9f, .4f);
        foreach (var (x, y, w, k) in new[] { (36f, -72f, 6f, dark), (-14f, -85f, 5.4f, green), (33f, -89f, 5.6f, green), (10f, -90f, 4f, pink) })
        {
            // The leaf left of the stem at x 7 bends the opposite way from those on the right, so
            // that they spread from it like a crown.
            var blade = leaf((7, -77), (x, y), w, x > 7 ? -3 : 3, .9f);
            p.add(blade, k, 1.6f, .7f);
            // The vein runs from 25% to 85% of the way between stem and tip: for the leaf to (36,
            // -72) from (14.25, -75.75) to (31.65, -72.75).
            p.mark(line(.7f, (7 + (x - 7) * .25f, -77 + (y + 77) * .25f), (7 + (x - 7) * .85f, -77 + (y + 77) * .85f)), k.light, blade);
        }
        var hull = curve(true, .5f, (-34, -46), (-14, -50), (16, -50), (34, -46), (33, -22), (16, -3), (-16, -3), (-33, -22));
        p.add(hull, shell, 3.2f, 1);
        // The factors make the ribs follow the round hull: the one for 18 passes 16.2 at the rim,
        // 22.5 at the belly and 9 at the keel, while the one for 0 stays upright.
        foreach (float x in new[] { -18f, 0, 18 })
            p.mark(line(1, (x * .9f, -50), (x * 1.25f, -26), (x * .5f, -2)), shell.shade, hull);
        p.mark(curl((-2, -24), 8, 170, 1.25f, 3, 1.5f), green.main, hull);
        foreach (float x in new[] { -26f, -9, 9, 26 })
            p.add(leaf((x, -52), (x * 1.1f, -37), 6.4f, 0, 3), green, 1.4f, .6f);
        return p.add(rounded(-9, -4, 18, 4, 1.8f), dark, 1, .4f);
    }

    /// <summary>A tub with the horns of a ram and a woollen rim.</summary>
    static Drawing ramBoat()
    {
        var p = drawing();
        Ramp hide = Rust, horn = 0xB98A5C, wool = 0xEFE2CC, mast = 0x7D5A58;
        p.add(limb(2, 1.5f, (15, -30), (15, -85)), mast, 1, .5f);
        var cloth = curve(true, .35f, (15, -84), (36, -78), (39, -58), (35, -44), (15, -42), (19, -62));
        p.add(cloth, 0x3F8F98, 2.2f, .9f);
        p.mark(curl((28, -62), 6.4f, 170, 1.25f, 2.8f, 1.4f), Paper, cloth);
        var hull = curve(true, .4f, (-36, -44), (-16, -42), (16, -42), (36, -44), (34, -20), (19, -2), (-18, -2), (-34, -20));
        p.add(hull, hide, 3.2f, 1);
        p.mark(box(-40, -17, 80, 5), wool.main, hull);
        // Nine teeth 6 wide at steps of 9, so 3 of wool shows between them. The outer ones reach
        // 39, past the hull, and are trimmed by it.
        for (int i = -4; i <= 4; i++)
            p.mark(poly((i * 9 - 3, -12.4f), (i * 9, -16.8f), (i * 9 + 3, -12.4f)), hide.deep, hull);
        p.add(curl((-27, -29), 10, -70, 1.12f, 7.4f, 2.4f, false), horn, 1.8f, .8f);
        // Tufts of radius 5 stand 8.5 apart and so overlap into a closed rim. It sags in the
        // middle: the ends lie at -46, the fifth at -44.
        for (int i = 0; i < 9; i++)
            p.add(circle((-34 + i * 8.5f, -44 + Math.Abs(i - 4) * -.5f), 5), wool, 1.3f, .5f);
        return p.add(rounded(-11, -3.6f, 22, 3.8f, 1.8f), mast, 1, .4f);
    }

    /// <summary>The large ship: under sail, or with its sails taken in and the gangway down.</summary>
    static Drawing junk(bool underSail)
    {
        var p = drawing();
        Ramp wood = 0xA8684A, trim = Bamboo, mast = 0x8A4F3E;
        foreach (var (x, top, w, rgb) in new[] { (26f, -104f, 26f, Vermilion), (-18f, -92f, 22f, Saffron) })
        {
            p.add(limb(2.3f, 1.6f, (x, -30), (x, top)), mast, 1, .5f);
            Ramp k = rgb;
            // A furled sail is a roll across the mast, 1.24 w wide, with two ties; continue then
            // skips the open sail below.
            if (!underSail)
            {
                p.add(rounded(x - w * .62f, top + 9, w * 1.24f, 7, 3.4f), k, 1.6f, .7f);
                foreach (float dx in new[] { -.3f, .3f })
                    p.mark(box(x + dx * w - .8f, top + 9.4f, 1.6f, 6.4f), trim.main);
                continue;
            }
            // Widths follow w and the top follows the mast, but the lower edge is fixed near -40,
            // so both sails end at one height above the deck.
            var cloth = curve(true, .3f, (x - w * .5f, top + 5), (x + w * .62f, top + 9), (x + w * .8f, top + 34), (x + w * .66f, -40), (x - w * .56f, -42), (x - w * .4f, top + 30));
            p.add(cloth, k, 2.6f, 1);
            // Seams go every 12 down from the top and stop before -46: at -86, -74, -62 and -50 on
            // the tall mast, and at the last three of these on the short one.
            for (float y = top + 18; y < -46; y += 12)
                p.mark(line(1, (x - w, y), (x, y + 1), (x + w, y + 3)), k.deep, cloth);
            p.mark(curl((x + w * .12f, (top - 40) / 2 + 3), 8, 170, 1.25f, 3.2f, 1.6f), Paper, cloth);
        }
        p.add(curl((-55, -45), 7, 20, 1.05f, 5.6f, 2.2f, false), trim, 1.4f, .7f);
        // The cabin reaches down to -32, so the hull added later covers its foot.
        p.add(rounded(30, -52, 28, 20, 3), 0xF2DFB8, 1.8f, .6f);
        foreach (float x in new[] { 37f, 50 })
            p.add(circle((x, -43), 3.2f), 0xFFD98A, .6f, 0, .5f, false);
        p.add(curve(true, .35f, (25, -50), (32, -58), (56, -58), (63, -50), (44, -51.5f)), 0xD9694A, 1.6f, .7f);
        var hull = curve(true, .3f, (-60, -44), (-30, -34), (24, -34), (60, -40), (54, -16), (36, -2), (-30, -2), (-50, -17));
        p.add(hull, wood, 3.6f, 1);
        foreach (float y in new[] { -25f, -15 })
            p.mark(line(1, (-58, y - 5), (-26, y + 1), (26, y + 1), (58, y - 4)), wood.deep, hull);
        foreach (float x in new[] { -22f, 0, 22 })
        {
            p.add(circle((x, -19), 4), trim, .9f, .4f, .5f, false);
            p.mark(circle((x, -19), 2.7f), 0x5A3440);
        }
        p.add(curve(true, .28f, (-62, -47), (-30, -37.4f), (24, -37.4f), (62, -43), (61, -37.4f), (24, -32), (-30, -32), (-59, -41)), trim, 1.4f, .7f);
        // The gangway comes after hull and rail, as it lies over them; its lower end is at y 0,
        // level with the keel.
        if (!underSail)
            p.add(poly((-33, -30), (-28, -31), (-48, 0), (-54, 0)), trim, 1, .6f);
        return p.add(rounded(-20, -3.6f, 40, 3.8f, 1.8f), mast, 1, .4f);
    }

    static void hole(Canvas g)
    {
        // Two sheer ovals lie over each other, so the pit darkens towards its middle; the clods
        // then break up its rim.
        g.fill(oval((50, 9), 49, 8.6f), 0x6B4038, 150);
        g.fill(oval((50, 8), 42, 6.6f), 0x4A2C34, 190);
        foreach (var (x, y, r) in new[] { (6f, 8f, 3.4f), (16, 13.6f, 2.6f), (84, 13.4f, 3), (94, 8, 3.2f), (34, 16.4f, 2.2f), (66, 16.6f, 2.4f) })
        {
            g.fill(oval((x, y), r * 1.2f, r), 0xA9633F);
            g.fill(oval((x - .3f, y - .6f), r, r * .7f), Clay);
        }
    }

    // ---- far off: no ink

    static void farShip(OutputFolder res)
    {
        res.picture("bg/ship", 44, 30, g =>
        {
            uint hull = 0x8C7A9A, sail = 0xF0A08C, light = 0xFDF0DC;
            g.fill(limb(.7f, .6f, (20, 22), (20, 3)), hull);
            var cloth = curve(true, .4f, (19, 3), (8, 9), (6, 17), (19, 18.4f));
            g.fill(cloth, light);
            // Only the overlap with a copy moved down by 1 is coloured, which leaves a bright edge
            // along the top. The hull below gets its light the same way.
            g.fill(cloth.and(cloth.move(0, 1)), sail);
            var fore = curve(true, .4f, (22, 5), (31, 12), (33, 18), (22, 18.4f));
            g.fill(fore, light);
            var body = curve(true, .3f, (3, 19), (22, 21.4f), (41, 18), (36, 26), (28, 29), (12, 29));
            g.fill(body, light);
            g.fill(body.and(body.move(0, 1)), hull);
        });
        // the wind in its wake, behind a ship that flies right
        foreach (string name in new[] { "fire1", "fire2" })
            res.strip("bg/" + name, 20, 8, 2, (g, i) =>
            {
                // The ends at x 19 stay put while the starts move: 2 then 5 here, 7 then 1 in the
                // next line. One streak shortens as the other grows, so two frames are enough for
                // a flicker.
                g.fill(line(1.1f, (i == 0 ? 2 : 5, 2), (11, 1.6f), (19, 2.6f)), 0xFFFFFF, 200);
                g.fill(line(1.1f, (i == 0 ? 7 : 1, 5.4f), (12, 5.8f), (19, 5)), 0xFFFFFF, 160);
            });
    }
}
