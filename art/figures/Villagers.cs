using static Quorvane.Art.Heads;

namespace Quorvane.Art;

/// <summary>People who stay where they are. One big sign each; what hangs on a back is drawn behind the head, which lies below body and legs.</summary>
static class Villagers
{
    /// <summary>Part ids of head, body and legs, in this order.</summary>
    public static readonly (int head, Head look, Suit suit)[] all =
    [
        (77, new(SkinA, 0xF4EEE4, 0xE3B860, plainBack, elderFront) { lowerEdge = 28.6f }, new(Cut.Robe, SkinA, 0x5F8F6A, Cream, 0x8A4A3A, 0x8A5A48, 0x8A5A48, 0x6B4038)),
        (80, new(SkinA, 0x5E3642, Plum, plainBack, traderFront) { pack = basket }, new(Cut.Robe, SkinA, 0xC9743F, 0xFFE7B0, Plum, 0x6B5560, 0x6B5560, 0x5A3440)),
        (83, new(SkinA, 0x7A4038, Teal, guideBack, guideFront) { pack = banner }, new(Cut.Wrap, SkinA, Teal, Paper, Saffron, 0xF0E3C0, Vermilion, 0x96563C)),
        (86, new(SkinA, 0xD9D2DA, Saffron, bunBack, keeperFront) { pack = chests }, new(Cut.Robe, SkinA, Indigo, Paper, Saffron, 0x6B5560, 0x6B5560, 0x5A3440)),
        (89, new(SkinA, 0x4A3440, Vermilion, smithBack, smithFront) { pack = hammer, lowerEdge = 26.6f }, new(Cut.Fleece, SkinA, 0x6E4A3C, 0xC99A6A, Ink, 0x56506E, 0x8A5A48, 0x3A2A38)),
        (92, new(SkinA, 0x3E3A50, Moss, plainBack, peddlerFront) { pack = yoke }, new(Cut.Wrap, SkinA, Moss, Paper, Vermilion, 0xEBD9B4, 0xB07A56, 0x96563C)),
        (95, new(SkinB, 0xF08AA6, Sun, wheelBack, wheelFront) { pack = wheel, eyes = 0x3A2350, freckles = 0x4E9C7C }, new(Cut.Leafy, SkinB, Plum, Sun, Vermilion, Indigo, Sun, 0x3A2350)),
    ];

    static void plainBack(Drawing p, Head k, int view) =>
        p.add(blob((5, 12), (6, 6), (13, 3), (21, 5), (22, 10), (14, 13), (8, 18), (5.4f, 17)), k.hair);

    // ---- the elder: straw hat and beard

    static void elderFront(Drawing p, Head k, int view)
    {
        p.add(blob((8.6f, 16.4f), (12, 17.4f), (17.4f, 17), (22.4f, 15.6f), (21.6f, 21), (18, 26.5f), (15.6f, 27.5f), (12, 23)), k.hair, 1.3f, .4f);
        p.mark(line(.6f, (15, 19.4f), (17, 19.9f), (19, 19.2f)), k.hair.deep);
        p.add(leaf((15.2f, 12.6f), (10.8f, 12.9f), 1.1f, .4f, .5f), k.hair, .5f, 0);
        p.add(leaf((18, 12.6f), (22, 13), 1, -.4f, .5f), k.hair, .5f, 0);
        ear(p, k, (8.3f, 14.8f));
        var hat = curve(true, .35f, (-1.5f, 10.6f), (5.6f, 4.4f), (13.6f, -4.2f), (21.2f, 4.2f), (28.6f, 9.8f), (21, 12.2f), (13, 12.6f), (5, 12.4f));
        p.add(hat, k.accent, 1.6f, .7f);
        for (int i = 0; i < 3; i++)
            p.mark(line(.5f, (7.4f - i * 2.6f, 4.6f + i * 2.6f), (13.4f, 6.4f + i * 2.3f), (19.8f + i * 2.8f, 4.2f + i * 2.4f)), k.accent.shade, hat);
    }

    // ---- the trader: a tall basket

    static void basket(Drawing p, Head k, int view)
    {
        Ramp cane = 0xCF9A55;
        p.add(limb(1.5f, 1.5f, (-4.4f, 6), (-6.6f, -2.6f)), 0xE9D9B8, .8f, .4f);
        p.add(limb(1.5f, 1.5f, (-.6f, 6), (-.4f, -3.4f)), 0x8FC7C0, .8f, .4f);
        p.add(circle((4, 2.6f), 3.2f), Saffron, 1, .5f);
        var body = curve(true, .25f, (-8.4f, 5), (8, 5), (6.6f, 27), (-5.4f, 27));
        p.add(body, cane, 2, .7f);
        for (float y = 9; y < 27; y += 4.4f)
            p.mark(line(.8f, (-8, y), (0, y + 1), (9, y)), cane.deep, body);
        p.add(rounded(-9.4f, 3.2f, 18.4f, 3.2f, 1.5f), cane, .8f, .4f);
    }

    static void traderFront(Drawing p, Head k, int view)
    {
        // a parted fringe below a scarf that is knotted behind
        p.add(curve(true, .5f, (5.4f, 14), (6.4f, 8), (14, 6.4f), (22, 8), (23.4f, 13), (21.6f, 12.4f), (17.6f, 9.4f), (13.4f, 11.6f), (10, 13.4f), (8.6f, 17.6f), (6.2f, 18)), k.hair, 1.2f, .6f);
        p.add(leaf((5.6f, 9), (-1.4f, 14), 2.2f, .8f, 1), k.accent, .8f, .4f);
        p.add(leaf((5.6f, 8.6f), (-.6f, 8), 2, -.6f, 1), k.accent, .8f, .4f);
        p.add(curve(true, .5f, (4.6f, 10), (5.6f, 4.4f), (12.8f, 1), (20.6f, 3), (23.8f, 9.4f), (14, 7)), k.accent, 1.6f, .7f);
        foreach (var (x, y) in new[] { (10f, 5.4f), (15, 3.6f), (19.6f, 6) })
            p.mark(circle((x, y), 1), Sun);
        ear(p, k, (8.3f, 15.4f));
        p.mark(circle((8.2f, 18.4f), 1), Sun);
    }

    // ---- the guide: a banner that can be seen from afar

    static void banner(Drawing p, Head k, int view)
    {
        p.add(limb(.9f, .8f, (3, 28), (-.4f, -4.4f)), Bamboo, .5f, .3f);
        var cloth = curve(true, .2f, (-.4f, -3.6f), (-14, -2.4f), (-12.4f, 3), (-14.2f, 8.6f), (.8f, 9));
        p.add(cloth, Saffron, 1.5f, .6f);
        p.mark(curl((-6.8f, 2.8f), 3.2f, 170, 1.2f, 1.6f, .8f), Paper, cloth);
    }

    static void guideBack(Drawing p, Head k, int view)
    {
        foreach (var (x, y) in new[] { (5.4f, 3.4f), (20.6f, 1.6f) })
            p.add(circle((x, y), 3.5f), k.hair, 1.2f, .5f);
        p.add(blob((4.2f, 13), (7, 7), (13, 4), (19.6f, 6), (22, 10), (14, 13), (8.6f, 18.6f), (5, 17.6f)), k.hair);
    }

    static void guideFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (4.8f, 14), (5.6f, 6), (12.6f, 2.2f), (20.8f, 4.2f), (23.6f, 10.8f), (21.4f, 11.4f), (18.6f, 8.8f), (14.4f, 9.6f), (11, 12), (8.8f, 17), (6, 17.6f)), k.hair, 1.2f, .6f);
        foreach (var (x, y, turn) in new[] { (6.6f, 5.6f, -30f), (20, 4, 24) })
            p.add(rounded(x - 2, y - .9f, 4, 1.8f, .8f).turn(turn, (x, y)), k.accent, .4f, .3f, .35f);
        ear(p, k, (8.1f, 15.6f));
    }

    // ---- the storage keeper: chests on a frame, and a key in the hair

    static void chests(Drawing p, Head k, int view)
    {
        Ramp iron = 0x6F6A80;
        foreach (var (x, y, w, h, wood) in new[] { (-9.6f, 12f, 15f, 13f, 0xB97B45u), (-7.6f, 1f, 12f, 10f, 0xC9894Eu) })
        {
            var box = rounded(x, y, w, h, 1.8f);
            p.add(box, wood, 1.8f, .7f);
            p.mark(line(1.5f, (x, y + h * .38f), (x + w, y + h * .38f)), iron.main, box);
            p.add(rounded(x + w * .3f, y + h * .26f, 3.4f, 4, 1), Sun, .7f, .4f);
        }
    }

    static void bunBack(Drawing p, Head k, int view)
    {
        p.add(limb(.8f, .6f, (1.6f, 3.6f), (12.4f, -1.4f)), Sun, .3f, .3f);
        p.add(circle((7.4f, 2.2f), 4.3f), k.hair, 1.3f, .6f);
        plainBack(p, k, view);
    }

    static void keeperFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (5, 14.6f), (5.6f, 7), (12.6f, 3), (20.6f, 4.8f), (23.4f, 11.4f), (19.4f, 8.6f), (14.6f, 9), (10.4f, 12.4f), (8.6f, 17.4f), (6.2f, 17.8f)), k.hair, 1.3f, .6f);
        p.mark(line(.6f, (13.4f, 4.6f), (9.4f, 9), (7.6f, 14)), k.hair.shade);
        ear(p, k, (8.3f, 15.4f));
        p.mark(stroke(circle((13.8f, 15.4f), 2.7f), .6f).or(stroke(circle((19.6f, 15.4f), 2.5f), .6f)).or(line(.6f, (16.4f, 15), (17.2f, 15))), Umber);
    }

    // ---- the smith: a hammer and a beard

    static void hammer(Drawing p, Head k, int view)
    {
        p.add(limb(1.5f, 1.4f, (12, 30), (-4.6f, 3)), Wood, .8f, .4f);
        var head = rounded(-12.4f, -1.6f, 15, 9, 1.8f).turn(-31, (-4.6f, 3));
        p.add(head, 0x77809A, 2, .9f);
        p.mark(line(.9f, (-8, -1.6f), (-3.4f, 6.2f)), 0x4E5670, head);
    }

    static void smithBack(Drawing p, Head k, int view)
    {
        p.add(leaf((7, 8.6f), (-1.4f, 11.4f), 2, .8f, 1), k.accent, .8f, .4f);
        p.add(leaf((7, 8.4f), (.4f, 5.6f), 1.8f, -.6f, 1), k.accent, .8f, .4f);
        p.add(blob((5.6f, 12), (7, 6.4f), (13.4f, 3), (20.4f, 5), (22, 10), (14, 13), (8, 17)), k.skin, 1.2f, .6f);
    }

    static void smithFront(Drawing p, Head k, int view)
    {
        // a beard from ear to ear, and brows to go with it
        p.add(curve(true, .45f, (7.6f, 14.4f), (10, 17.4f), (13.6f, 17.2f), (17, 16.8f), (20.6f, 17), (23, 13.8f), (23, 20), (19.4f, 24.6f), (14.6f, 25.4f), (9.6f, 22.6f)), k.hair, 1.6f, .5f);
        p.mark(line(.8f, (15, 19.8f), (17, 20.4f), (19, 19.6f)), k.skin.deep);
        p.mark(line(1.3f, (11.6f, 12.4f), (15, 11.8f)).or(line(1.3f, (17.8f, 11.8f), (21, 12.2f))), k.hair.main);
        p.add(stroke(curve(false, .5f, (6, 10.2f), (13, 7.4f), (22.4f, 8.6f)), 2.6f, false), k.accent, .7f, .4f);
        ear(p, k, (8.1f, 14.6f));
    }

    // ---- the keeper of the stall: two baskets on a shoulder pole, full of other people's things

    static void yoke(Drawing p, Head k, int view)
    {
        foreach (var (x, lid) in new[] { (-11f, Vermilion), (35f, Lake) })
        {
            p.add(line(.7f, (x, 21), (x - 5, 30)).or(line(.7f, (x, 21), (x + 5, 30))), Bamboo, 0, 0);
            p.add(circle((x - 2, 28.6f), 2.8f), lid, .9f, .5f);
            p.add(circle((x + 2.4f, 28.2f), 3), Sun, .9f, .5f);
            var basket = curve(true, .25f, (x - 6.4f, 30), (x + 6.4f, 30), (x + 4.8f, 38), (x - 4.8f, 38));
            p.add(basket, 0xCF9A55, 1.6f, .7f);
            p.mark(line(.8f, (x - 6.4f, 33.4f), (x, 34.2f), (x + 6.4f, 33.4f)), new Ramp(0xCF9A55).deep, basket);
        }
        p.add(stroke(curve(false, .5f, (-13, 22), (12, 18.6f), (37, 22)), 1.9f), Bamboo, .6f, .4f);
    }

    static void peddlerFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (5.2f, 13.4f), (6, 6.8f), (13, 4.6f), (21, 6), (23.4f, 12), (20.6f, 10.6f), (17.4f, 12), (15, 9.8f), (12.4f, 12.6f), (10.4f, 11.4f), (8.6f, 17.2f), (6, 17.4f)), k.hair, 1.2f, .6f);
        p.add(curve(true, .5f, (4.6f, 9.2f), (6.2f, 3.6f), (13.4f, .6f), (20.8f, 3), (23.4f, 8), (14, 6.4f)), k.accent, 1.6f, .7f);
        p.add(rounded(3.4f, 6.8f, 21.4f, 2.8f, 1.4f).turn(-3, (14, 8)), k.accent, .8f, .4f);
        ear(p, k, (8.3f, 15.4f));
    }

    // ---- the keeper of the lucky wheel carries one

    static void wheel(Drawing p, Head k, int view)
    {
        Point c = (1.4f, 8.4f);
        uint[] fields = [Vermilion, Sun, Lake, Paper];
        var rim = circle(c, 13.4f);
        p.add(rim, Wood, 1.6f, .7f);
        var disc = circle(c, 11.4f);
        p.mark(disc, Paper);
        for (int i = 0; i < 8; i++)
        {
            Point a = c + Point.towards(i * 45) * 16, b = c + Point.towards(i * 45 + 45) * 16;
            p.mark(poly(c, a, b), fields[i % 4], disc);
        }
        for (int i = 0; i < 8; i++)
            p.add(circle(c + Point.towards(i * 45) * 13.2f, 1.2f), Sun, .4f, .3f, .3f);
    }

    static void wheelBack(Drawing p, Head k, int view)
    {
        p.add(leaf((9, 9), (2, 20), 3.6f, 1.6f, 1.8f), k.hair, 1.2f, .5f);
        plainBack(p, k, view);
    }

    /// <summary>A cap with two horns and bells.</summary>
    static void wheelFront(Drawing p, Head k, int view)
    {
        p.add(curve(true, .5f, (5, 14), (6, 7.6f), (13.4f, 5.4f), (21.4f, 7), (23.4f, 12.4f), (19, 10), (14.4f, 11), (10.6f, 13), (8.6f, 18), (6, 18)), k.hair, 1.2f, .6f);
        p.add(leaf((9, 6.6f), (1.4f, -3), 3.4f, 1.8f, 2), Plum, 1.1f, .5f);
        p.add(leaf((18.6f, 6), (27.4f, -1.8f), 3.4f, -1.8f, 2), Vermilion, 1.1f, .5f);
        p.add(curve(true, .5f, (5.2f, 9.4f), (8, 3), (13.6f, .8f), (19.8f, 2.6f), (23.2f, 8.4f), (14, 6.8f)), k.accent, 1.5f, .7f);
        foreach (var bell in new Point[] { (1.2f, -2.4f), (27.4f, -1.2f) })
            p.add(circle(bell, 1.7f), Sun, .6f, .4f);
        ear(p, k, (8.2f, 15.6f));
    }
}
