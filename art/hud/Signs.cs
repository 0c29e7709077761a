/*
 * Paints the small signs of the game's screen, such as arrows, stars, coins, gems and button
 * pictures, and hands them to an OutputFolder. The way in is draw, which gives a path, a width, a
 * height and a painter for each picture; the painter then works on the canvas it receives. Some
 * painters fill that canvas directly, while others gather shaded, inked forms in a Drawing and put
 * it on the canvas as their last step. Either way later shapes cover earlier ones, so the order of
 * the statements is part of the picture.
 */
namespace Quorvane.Art;

/// <summary>Small pictures that point, shine, count or stand beside a number.</summary>
static class Signs
{
    public static void draw(OutputFolder res)
    {
        // all arrows point right; the client turns them
        foreach (var (name, rgb) in new[] { ("arrow", Vermilion), ("arrow2", Leaf), ("arrow3", Sun) })
            res.picture("mainImage/myTexture2d" + name, 13, 16, g => arrow(g, rgb));
        res.picture("mainImage/myTexture2dbantay", 14, 16, hand);
        res.picture("mainImage/myTexture2dgocnhon", 9, 8, bubbleTail);
        res.picture("mainImage/myTexture2dflare", 40, 40, flare);
        for (int i = 0; i < 2; i++)
        {
            // The rays stand 30 degrees apart, so 7.5 moves the second picture's rays by a quarter
            // of a gap.
            float turn = i * 7.5f;
            res.picture("e/forge" + i, 150, 150, g => forgeLight(g, turn));
        }
        for (int i = 0; i < 3; i++)
        {
            // A for loop has one i for all its rounds, so a painter that captured it and ran later
            // would see a later value. The copy ties each painter to its own frame.
            int frame = i;
            res.picture("e/sp" + i, 16, 16, g => spark(g, frame));
        }

        res.picture("mainImage/star", 10, 9, g => smallStar(g, Sun, 0xE9963A));
        res.picture("mainImage/starE", 10, 9, g => smallStar(g, 0xCDBFB2, 0xB3A496));
        res.picture("mainImage/star8", 10, 9, g => smallStar(g, 0xF08FC0, Plum));

        // the lucky wheel's buttons
        res.picture("e/nut2", 20, 20, again);
        res.picture("e/nut3", 20, 20, back);

        // beside the player's money and on item cells
        res.picture("mainImage/myTexture2dimgMoney", 14, 13, coin);
        // One colour is enough here: it becomes a Ramp, from which gem takes its light, shade and
        // deep facets.
        res.picture("mainImage/myTexture2dimgDiamond", 14, 13, g => gem(g, 0x45BFC9));
        res.picture("mainImage/luongkhoa", 14, 13, g => gem(g, 0xE45A86));
        res.picture("mainImage/ticket12", 14, 12, ticket);
        res.picture("mainImage/myTexture2dup", 9, 9, g => step(g, 0x5FB84A, true));
        res.picture("mainImage/myTexture2ddown", 9, 9, g => step(g, Vermilion, false));
        res.picture("mainImage/new", 16, 10, isNew);
        res.picture("mainImage/age12", 16, 16, age);
    }

    /// <summary>The wind goes round once more.</summary>
    static void again(Canvas g)
    {
        var p = new Drawing { ink = .85f };
        // Arc and arrowhead are joined by or before they are added, so one outline runs round
        // both. The arc starts at (15.4, 7.4), inside the head, which hides its blunt end.
        p.add(stroke(curve(false, .5f, (15.4f, 7.4f), (10.4f, 4), (4.6f, 8), (5.6f, 14), (11, 16.2f), (15.4f, 13)), 2.9f).or(poly((17.6f, 3.4f), (17.2f, 10), (11.4f, 7.8f))), Sun, 1.1f, .6f);
        g.draw(p);
    }

    /// <summary>Out of the hall.</summary>
    static void back(Canvas g)
    {
        var p = new Drawing { ink = .85f };
        p.add(rounded(9.4f, 2.6f, 8, 15, 1.4f), Wood, 1.2f, .5f);
        p.mark(rounded(11.2f, 4.6f, 4.4f, 11.2f, .8f), 0x5A3440);
        // Added last to lie over the doorway: the shaft ends at x = 13.4, within the dark opening
        // that runs from 11.2 to 15.6.
        p.add(poly((2, 10), (7.4f, 5.4f), (7.4f, 8.2f), (13.4f, 8.2f), (13.4f, 11.8f), (7.4f, 11.8f), (7.4f, 14.6f)), Vermilion, 1.1f, .6f);
        g.draw(p);
    }

    static void arrow(Canvas g, Ramp k)
    {
        var p = new Drawing { ink = .9f, light = (0, -1) };
        // The points mirror about y = 8, half the picture's height (5.2 with 10.8, 1.6 with 14.4),
        // so the arrow stays centred when it is turned half round.
        p.add(curve(true, .22f, (1.4f, 5.2f), (5.2f, 5.2f), (5.2f, 1.6f), (11.8f, 8), (5.2f, 14.4f), (5.2f, 10.8f), (1.4f, 10.8f)), k, 1.6f, .8f);
        g.draw(p);
    }

    /// <summary>The fingertip is the upper right corner.</summary>
    static void hand(Canvas g)
    {
        var p = new Drawing { ink = .85f };
        Ramp skin = SkinA;
        p.add(rounded(1.2f, 12, 8.6f, 3.4f, 1.2f), Indigo, .8f, .4f);
        p.add(limb(1.5f, 1.3f, (7.4f, 7), (12, 2.2f)), skin, .8f, .4f);
        // The palm comes after the finger and covers its lower end.
        p.add(rounded(1.6f, 5.4f, 8.4f, 7.6f, 3), skin, 1.2f, .5f);
        p.mark(line(.6f, (5.6f, 8), (9.6f, 8.4f)), skin.deep);
        p.mark(line(.6f, (5.4f, 10.2f), (9.4f, 10.4f)), skin.deep);
        g.draw(p);
    }

    /// <summary>Continues the black edge and the white inside of a plain box; points down to the right.</summary>
    static void bubbleTail(Canvas g)
    {
        g.fill(poly((0, 0), (9, 0), (8.4f, 7.8f)), 0x000000);
        // Starts at y = 0 like the black one, so no dark line closes the top and the tail opens
        // into the box above.
        g.fill(poly((1.7f, 0), (7.9f, 0), (7.5f, 5.6f)), 0xFFFFFF);
        g.box(1.4f, 0, 6.6f, .6f, 0xFFFFFF);
    }

    static void flare(Canvas g)
    {
        g.fill(circle((20, 20), 14), 0xFFF3B0, 60);
        g.fill(circle((20, 20), 9), 0xFFF3B0, 90);
        // A reach of 19.5 from the centre at 20 stays just inside the 40 wide picture.
        g.fill(star((20, 20), 19.5f, 3.2f, 4), 0xFFFDF2, 235);
        g.fill(star((20, 20), 9.2f, 2.2f, 4, -45), 0xFFE48C, 220);
    }

    /// <summary>Warm light behind something that is being made; two turns of its rays make it shimmer.</summary>
    static void forgeLight(Canvas g, float turn)
    {
        // Nine faint discs, with radii from 74 down to 26, lie over each other: near the rim one
        // counts, in the middle all nine, which makes the glow fade outwards.
        for (float r = 74; r > 20; r -= 6)
            g.fill(circle((75, 75), r), 0xFFB84A, 9);
        for (int ray = 0; ray < 12; ray++)
        {
            float length = ray % 2 == 0 ? 74 : 56;
            // Each ray is built pointing right and then turned about the centre. Its end is 14% of
            // its length across, and the far corners of a long one lie about 74.2 from the centre,
            // still within the 75 there is.
            g.turned(ray * 30 + turn, (75, 75), () => g.fill(poly((75, 75), (75 + length, 75 - length * .07f), (75 + length, 75 + length * .07f)), 0xFFE6A0, 34));
        }
        g.fill(circle((75, 75), 24), 0xFFF0B8, 40);
        g.fill(circle((75, 75), 17), 0xFFFBE6, 70);
    }

    /// <summary>A splinter that flies off to the right and breaks up.</summary>
    static void spark(Canvas g, int frame)
    {
        float r = frame switch { 0 => 5, 1 => 7.6f, _ => 6.6f };
        if (frame < 2)
        {
            // Three stars of falling size share a centre and an angle, so the colour runs from red
            // at the rim to nearly white inside.
            g.fill(star((8, 8), r, r * .42f, 5, -70), Vermilion);
            g.fill(star((8, 8), r * .76f, r * .34f, 5, -70), Sun);
            g.fill(star((8, 8), r * .46f, r * .24f, 5, -70), 0xFFFDF2);
            return;
        }
        foreach (var (x, y, k) in new[] { (3.4f, 9f, 2.4f), (10.6f, 4f, 2.8f), (12, 11.4f, 2) })
        {
            g.fill(star((x, y), k, k * .36f, 4), Saffron);
            g.fill(star((x, y), k * .6f, k * .26f, 4), 0xFFF3C0);
        }
    }

    static void smallStar(Canvas g, uint main, uint dark)
    {
        var shape = curve(true, .12f, starPoints((5, 4.9f), 4.1f, 2));
        g.fillWide(shape, .55f, colour(Ink));
        g.fill(shape, main);
        // The star minus a copy of itself moved up and left leaves a thin shadow along the lower
        // right.
        g.fill(shape.cut(shape.move(-.5f, -.8f)), dark);
    }

    /// <summary>
    /// Ten corners, 36 degrees apart from -90 on, alternate between the radii: i = 0 is a tip at
    /// outer, i = 1 a notch at inner. The order runs round the star, as a closed curve needs.
    /// </summary>
    static Point[] starPoints(Point centre, float outer, float inner)
    {
        var q = new Point[10];
        for (int i = 0; i < 10; i++)
            q[i] = centre + Point.towards(-90 + 36 * i) * (i % 2 == 0 ? outer : inner);
        return q;
    }

    static void coin(Canvas g)
    {
        var p = new Drawing { ink = .8f };
        // The darker disc sits one unit lower, so below the face a rim shows that gives the coin
        // its thickness.
        p.add(circle((7, 7), 5.2f), 0xD98A2E, 0, 0);
        p.add(circle((7, 6), 5.2f), Sun, 1, .7f, .3f);
        p.mark(curl((7, 6.1f), 2.4f, 170, 1.2f, 1.3f, .8f), 0xC9782A);
        g.draw(p);
    }

    internal static void gem(Canvas g, Ramp k)
    {
        var p = new Drawing { ink = .8f };
        var cut = poly((4, 1.6f), (10, 1.6f), (12.6f, 5.2f), (7, 12), (1.4f, 5.2f));
        // The whole stone gets its base colour first. Three facets are then marked over it, and
        // the left one is simply what stays bare.
        p.add(cut, k, 0, 0);
        p.mark(poly((4, 1.6f), (10, 1.6f), (8.6f, 5.2f), (5.4f, 5.2f)), k.light, cut);
        p.mark(poly((5.4f, 5.2f), (8.6f, 5.2f), (7, 12)), k.shade, cut);
        p.mark(poly((12.6f, 5.2f), (8.6f, 5.2f), (7, 12)), k.deep, cut);
        g.draw(p);
    }

    static void ticket(Canvas g)
    {
        var p = new Drawing { ink = .8f };
        // The bites are centred on the slip's two ends, x = 1.2 and 1.2 + 11.6 = 12.8, so half of
        // each circle cuts into the paper.
        var slip = rounded(1.2f, 2.2f, 11.6f, 7.6f, 1.2f).cut(circle((1.2f, 6), 1.3f)).cut(circle((12.8f, 6), 1.3f));
        p.add(slip, 0xF7B7C4, 1, .5f);
        p.mark(curl((7, 6), 2.1f, 170, 1.2f, 1.1f, .7f), Wine, slip);
        g.draw(p);
    }

    /// <summary>For players over twelve.</summary>
    static void age(Canvas g)
    {
        var p = new Drawing { ink = .8f };
        p.add(circle((8, 8), 6.8f), Vermilion, 1, .5f);
        p.mark(circle((8, 8), 5.4f), Paper);
        // The digits are drawn as limbs, so no font is needed.
        p.mark(limb(.65f, .65f, (4.8f, 6.3f), (6.2f, 5.2f), (6.2f, 10.8f)), colour(Ink));
        p.mark(limb(.65f, .65f, (8.4f, 6.5f), (9.4f, 5.3f), (10.8f, 5.6f), (10.9f, 7.1f), (8.5f, 10.7f), (11.2f, 10.7f)), colour(Ink));
        g.draw(p);
    }

    /// <summary>
    /// Down is the same arrow mirrored: a height scale of -1 with an offset of 9 sends y to 9 - y,
    /// so the tip at y = 1 lands at 8.
    /// </summary>
    static void step(Canvas g, Ramp k, bool up) => g.at(0, up ? 0 : 9, () =>
    {
        var shape = curve(true, .16f, (4.5f, 1), (8, 4.8f), (5.9f, 4.8f), (5.9f, 7.8f), (3.1f, 7.8f), (3.1f, 4.8f), (1, 4.8f));
        g.fillWide(shape, .7f, colour(Ink));
        g.fill(shape, k.main);
    }, 1, up ? 1 : -1);

    /// <summary>A sprout on a red tag: no words, so that it needs no language.</summary>
    static void isNew(Canvas g)
    {
        var p = new Drawing { ink = .8f };
        p.add(rounded(1, 1, 14, 8, 3), Vermilion, 1.2f, .6f);
        p.mark(leaf((8, 7.6f), (3.6f, 3), 1.5f, 0, .4f).or(leaf((8, 7.6f), (12.4f, 3), 1.5f, 0, .4f)).or(limb(.6f, .6f, (8, 8), (8, 5.4f))), Paper);
        g.draw(p);
    }
}
