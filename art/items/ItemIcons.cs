/*
 * Builds the 22 x 22 icons of carried items and monster cards and hands them to Icons, which
 * writes them to the output's world. draw numbers two runs of items, first the clothes and then
 * the things table, and after them the cards. The builders return a new Drawing whose parts are
 * laid down back to front, so the order of add and mark decides what covers what. NamedIcons
 * reuses bean and charm at a smaller scale.
 */
namespace Quorvane.Art;

/// <summary>What can be carried, in the order of the items' numbers. Pictures fill 20 of 22 pixels, tilted, without a plate.</summary>
static class ItemIcons
{
    static Drawing drawing() => new() { ink = .85f, inner = .4f };

    /// <summary>First the shirt and the trousers of every suit in the wardrobe that can be taken off.</summary>
    static readonly int Suits = 9, Things = Suits * 2;

    /// <summary>
    /// The place in this table gives the id: Icons.Items + Things + index. coins stands at index 10
    /// and so gets Items + 28. An entry put in or taken out before the end moves the ids of those
    /// behind it. The entries are functions, so a picture is built only when its icon is painted.
    /// </summary>
    static readonly Func<Drawing>[] things =
    [
        () => gloves(Vermilion, Paper),
        () => gloves(Plum, Sun),
        () => shoes(0xC0693F, Paper),
        () => shoes(Indigo, Sun),
        () => charm(0x3FA08F, Vermilion),
        () => charm(Plum, Sun),
        () => bean(0x6DB648, 0xB8E065),
        () => bean(Saffron, 0xFFE79A),
        () => gourd(0xF09A3E, Vermilion),
        () => gourd(Lake, Paper),
        coins,
        () => gem(0x45BFC9),
        () => gem(0xE0567A),
        burr,
        kiteTail,
        Trophies.turnipTop, Trophies.flame, Trophies.umbrellaRib, Provisions.dumpling, Trophies.millGrit, Trophies.feather,
        () => Trophies.windStone(Lake), () => Trophies.windStone(Vermilion), () => Trophies.windStone(0x57A85A), Trophies.starShard,
        Provisions.riceBall, Provisions.peach, Provisions.noodles, Provisions.tea, Provisions.honey, Provisions.herbs, Provisions.mushroom,
        Belongings.scroll, Belongings.map, Belongings.letter, Belongings.flute, Belongings.fan, Belongings.key, Belongings.gift,
        Belongings.strawHat, Belongings.wreath, Belongings.helmet, Belongings.cloudJar, Belongings.paperCrane, Belongings.boat, Belongings.smallKite, Belongings.smallDrum,
        () => Trophies.starStone(Vermilion), () => Trophies.starStone(Lake), () => Trophies.starStone(0x57A85A),
        Belongings.ticket,
        () => gloves(0x4A4468, Sky), () => shoes(0x4A4468, Sky), () => charm(0x4A4468, Sky),
        () => Belongings.windTube(0x9CC46A, Vermilion), () => Belongings.windTube(Plum, Sun),
        Provisions.chickenLeg,
    ];

    public static void draw(Output o)
    {
        var icons = new Icons();
        // Even i is a shirt, odd i the trousers of the same suit: 0 and 1 belong to suit 0, 16 and
        // 17 to suit 8. Wardrobe.suits therefore needs at least nine entries, with the suits that
        // can be taken off in front.
        for (int i = 0; i < Things; i++)
        {
            var suit = Wardrobe.suits[i / 2].suit;
            bool shirt = i % 2 == 0;
            icons.add(Icons.Items + i, 22, 22, g => g.draw(shirt ? ItemIcons.shirt(suit) : trousers(suit)));
        }
        for (int i = 0; i < things.Length; i++)
        {
            // A local of the loop body, so the callback keeps its own entry; i is shared by the
            // whole loop and would have moved on if the callback ran later.
            var thing = things[i];
            icons.add(Icons.Items + Things + i, 22, 22, g => g.draw(thing()));
        }
        foreach (var (i, monster) in Monsters.all.Index())
            icons.add(Icons.Cards + i, 22, 22, g => card(g, monster.field, monster.portrait(), monster.size));
        icons.write(o.world);
    }

    // ---- clothes

    static Drawing shirt(Suit k)
    {
        var p = drawing();
        // The fleece has no sleeves. For the other cuts they come first, so that the body covers
        // their upper ends.
        if (k.cut != Cut.Fleece)
        {
            p.add(limb(2.7f, 2.5f, (7, 6), (3.6f, 12)), k.coat, 1.1f, .5f);
            p.add(limb(2.7f, 2.5f, (15, 6), (18.4f, 12)), k.coat, 1.1f, .5f);
            p.add(capsule((3.4f, 12.6f), 2.5f, (3.2f, 13), 2.5f), k.trim, .8f, 0, .35f);
            p.add(capsule((18.6f, 12.6f), 2.5f, (18.8f, 13), 2.5f), k.trim, .8f, 0, .35f);
        }
        // Three leaves make the skirt, the middle one last and on top. Their roots stand closer
        // together than their tips: x = 6.6 starts at 11 - 4.4 * .6 = 8.36. The roots at y = 13
        // vanish under the sash, and the body is cut shorter for this suit, at 15 to 16, to leave
        // the leaves in sight.
        if (k.cut == Cut.Leafy)
            foreach (float x in new[] { 6.6f, 15.4f, 11 })
                p.add(leaf((11 + (x - 11) * .6f, 13), (x, 21), 3.4f, 0, 2), k.coat, 1.2f, .5f);
        var body = curve(true, .4f, (6, 3.6f), (11, 4.8f), (16, 3.6f), (16.2f, 11), (17.4f, k.cut == Cut.Leafy ? 15 : 19.6f), (11, k.cut == Cut.Leafy ? 16 : 20.4f),
            (4.6f, k.cut == Cut.Leafy ? 15 : 19.6f), (5.8f, 11));
        p.add(body, k.coat, 1.8f, .6f);
        p.mark(poly((8, 3), (14, 3), (11.4f, 8.6f)), k.coat.deep, body);
        switch (k.cut)
        {
            case Cut.Leafy:
                p.add(leaf((11.6f, 4), (4.6f, 8.6f), 2.6f, -.6f, 1.4f), k.sash, .9f, .4f);
                p.add(leaf((10.4f, 4), (17.4f, 8.6f), 2.6f, .6f, 1.4f), k.sash, .9f, .4f);
                p.add(circle((11, 5.8f), 1.3f), k.trim, .5f, .3f);
                break;
            case Cut.Fleece:
                p.mark(line(2, (6, 5), (11, 11), (16, 14)), 0xB98A5C, body);
                p.add(blob((4.4f, 4.4f), (7, 2.4f), (11, 4.2f), (15, 2.4f), (17.6f, 4.4f), (15.6f, 7.4f), (11, 7), (6.4f, 7.4f)), k.trim, 1, .5f);
                break;
            default:
                p.mark(line(1.5f, (7.4f, 3.6f), (11, 9.4f), (13, 13)), k.trim.main, body);
                p.mark(line(1.5f, (14.8f, 3.6f), (12.2f, 8)), k.trim.main, body);
                break;
        }
        return p.add(rounded(5, 12.6f, 12, 2.7f, 1), k.sash, .8f, .4f);
    }

    static Drawing trousers(Suit k)
    {
        var p = drawing();
        // One outline serves both legs: the point (11, 10.6) pulls the lower edge up between them.
        // Waistband and wraps follow, since they hide the upper edge at 3 and the hems near 18.8.
        var legs = curve(true, .35f, (5.4f, 3), (16.6f, 3), (18.6f, 11), (17.8f, 18.6f), (12.8f, 18.8f), (11, 10.6f), (9.2f, 18.8f), (4.2f, 18.6f), (3.4f, 11));
        p.add(legs, k.trousers, 1.8f, .6f);
        p.add(rounded(4.9f, 2, 12.2f, 3.2f, 1.2f), k.sash, .9f, .5f);
        p.add(rounded(3.8f, 16.6f, 5.8f, 3.4f, 1), k.wraps, .9f, .4f);
        return p.add(rounded(12.4f, 16.6f, 5.8f, 3.4f, 1), k.wraps, .9f, .4f);
    }

    static Drawing gloves(Ramp k, Ramp cuff)
    {
        var p = drawing();
        // The same glove twice, not mirrored; the second lies lower right and covers part of the
        // first. Its offset leaves little room: x + 9.6 = 19 and y + 14.6 = 19.6 in a cell of 22.
        foreach (var (x, y) in new[] { (2.4f, 1.6f), (9.4f, 5) })
        {
            var glove = blob((x + 1, y + 4), (x + 4.6f, y), (x + 9, y + 2.4f), (x + 9.6f, y + 7.4f), (x + 7.4f, y + 10), (x + 7.8f, y + 14.6f), (x + 2, y + 14.6f), (x + 2.2f, y + 9.6f));
            p.add(glove, k, 1.5f, .6f);
            p.mark(line(.7f, (x + 5.4f, y + 2.4f), (x + 5.8f, y + 5.4f)), k.deep, glove);
            p.mark(line(.7f, (x + 7.8f, y + 3.6f), (x + 7.6f, y + 6)), k.deep, glove);
            p.add(rounded(x + 1.2f, y + 10.4f, 7.4f, 2.6f, 1), cuff, .7f, 0);
        }
        return p;
    }

    static Drawing shoes(Ramp k, Ramp cuff)
    {
        var p = drawing();
        foreach (var (x, y) in new[] { (1f, 2.6f), (5.4f, 9) })
        {
            p.add(blob((x + 1.4f, y + 1), (x + 6, y), (x + 7.4f, y + 3.4f), (x + 14.2f, y + 5.2f), (x + 15, y + 8.4f), (x + 8, y + 9.2f), (x + 1.4f, y + 8.4f)), k, 1.4f, .6f);
            p.add(rounded(x + .6f, y + 7.4f, 15, 2.4f, 1.2f), 0x7A4440, .6f, .3f);
            p.add(rounded(x + .9f, y - .4f, 5.8f, 2.5f, 1.1f), cuff, .6f, 0);
        }
        return p;
    }

    /// <summary>
    /// NamedIcons also shows this at .68 in a cell of 14, so a change of shape has to hold at both
    /// sizes. The stone reaches up to 9.2 and hides the lowest bend of the cord at (11, 12.4).
    /// </summary>
    public static Drawing charm(Ramp stone, Ramp cord)
    {
        var p = drawing();
        p.add(stroke(curve(false, .5f, (4.4f, 3.6f), (6, 10.4f), (11, 12.4f), (16, 10.4f), (17.6f, 3.6f)), 1.5f), cord, 0, 0);
        foreach (float x in new[] { 5.2f, 16.8f })
            p.add(circle((x, 8), 1.6f), Sun, .6f, .4f);
        p.add(circle((11, 14.6f), 5.4f), stone, 1.8f, .8f);
        return p.mark(curl((11, 14.8f), 3, 170, 1.25f, 1.5f, .9f), Paper);
    }

    // ---- food and drink

    public static Drawing bean(Ramp pod, Ramp seed)
    {
        var p = drawing();
        p.add(leaf((3.4f, 5.4f), (8.6f, 1.4f), 1.7f, .4f, .4f), Moss, .7f, .4f);
        p.add(curve(true, .5f, (2.4f, 5), (7, 7.4f), (13.4f, 9), (18.2f, 14.6f), (19.6f, 20), (12.6f, 18.8f), (6, 14.6f), (2.6f, 9.4f)), pod, 1.8f, .7f);
        foreach (var (x, y) in new[] { (7.4f, 10.6f), (11.6f, 13), (15.4f, 16.4f) })
            p.add(circle((x, y), 2.3f), seed, 1, .7f, .35f);
        return p;
    }

    static Drawing gourd(Ramp skin, Ramp cord)
    {
        var p = drawing();
        p.add(rounded(9, 1.2f, 4, 4, 1.2f), 0xB07A56, .8f, .4f);
        // or joins both circles into one shape, so no outline runs through the waist. They overlap
        // from 8.4 to 11.3, and the cord is tied there, at 10 to 11.
        p.add(circle((11, 7.4f), 3.9f).or(circle((11, 14.6f), 6.2f)), skin, 2, .9f);
        p.add(stroke(curve(false, .5f, (7.4f, 10), (11, 11), (14.6f, 10)), 1.7f), cord, .5f, 0, .35f);
        p.add(leaf((14, 10.4f), (18.6f, 14.2f), 1, 0, .6f), cord, .4f, 0);
        return p.mark(curl((11, 15), 2.6f, 180, 1.1f, 1.2f, .8f), Paper);
    }

    // ---- cards

    /// <summary>A monster looks out of its frame.</summary>
    static void card(Canvas g, uint field, Drawing monster, float size) => card(g, field, () =>
    {
        // The picture is about to be scaled by size, so its ink is divided by it first: at size .5
        // an ink of 1.5 comes out as .75. size must not be zero, and the drawing handed in is
        // changed.
        monster.ink = .75f / size;
        g.at(11, 15.6f, monster, size, size);
    });

    /// <summary>The window of the card lies round (11, 9.5) and is 11 wide.</summary>
    public static void card(Canvas g, uint field, Action picture) => g.turned(6, (11, 11), () =>
    {
        var p = drawing();
        p.add(rounded(3.4f, 1.4f, 15.2f, 19.2f, 2), 0xFBEBC4, 1.4f, .6f);
        var window = rounded(5.2f, 3.2f, 11.6f, 12.6f, 1.2f);
        p.mark(window, field);
        p.mark(curl((11, 9.6f), 5.4f, 170, 1.2f, 1.2f, .8f), new Ramp(field).light, window);
        foreach (float x in new[] { 8f, 11, 14 })
            p.mark(star((x, 18), 1.3f, .6f, 5), Saffron);
        g.draw(p);
        picture();
    });

    // ---- money

    static Drawing coins()
    {
        var p = drawing();
        // The coin at the back comes first. An oval set 1.4 lower gives each its thickness, and
        // the face is laid over it.
        foreach (var (x, y) in new[] { (13.6f, 12.6f), (8, 9.4f) })
        {
            p.add(oval((x, y + 1.4f), 6.2f, 6), 0xD98A2E, 0, 0);
            p.add(oval((x, y), 6.2f, 6), Sun, 1.1f, .8f, .35f);
            p.mark(stroke(oval((x, y), 4.5f, 4.3f), .6f), new Ramp(Sun).shade);
            p.mark(curl((x, y + .1f), 2.5f, 170, 1.2f, 1.2f, .7f), 0xC9782A);
        }
        return p;
    }

    static Drawing gem(Ramp k)
    {
        var p = drawing();
        // The facets share the corners (8.4, 9) and (13.6, 9), so moving one means moving it in
        // each facet that uses it. The lower left facet has no mark of its own and shows the plain
        // colour of the stone.
        var stone = poly((6, 3.4f), (16, 3.4f), (20, 9), (11, 20), (2, 9));
        p.add(stone, k, 0, 0);
        p.mark(poly((6, 3.4f), (16, 3.4f), (13.6f, 9), (8.4f, 9)), k.light, stone);
        p.mark(poly((20, 9), (13.6f, 9), (11, 20)), k.deep, stone);
        p.mark(poly((13.6f, 9), (16, 3.4f), (20, 9)), k.shade, stone);
        p.mark(poly((8.4f, 9), (13.6f, 9), (11, 20)), k.shade, stone);
        return p.mark(poly((2, 9), (6, 3.4f), (8.4f, 9)), mix(k.light, colour(0xFFFFFF), .6f), stone);
    }

    // ---- trophies

    static Drawing burr()
    {
        var p = drawing();
        Ramp shell = 0xA4533A;
        p.add(star((10.6f, 11.8f), 9.6f, 6.6f, 13), 0xA8B94C, 1.8f, .5f);
        var nut = blob((7, 10.6f), (11.6f, 5.2f), (16.4f, 10.4f), (15, 16.4f), (9, 16.4f));
        p.add(nut, shell, 1.5f, .8f, .5f);
        return p.mark(leaf((9, 9.6f), (12, 6.8f), .8f, .2f), shell.light, nut);
    }

    static Drawing kiteTail()
    {
        var p = drawing();
        p.add(stroke(curve(false, .5f, (3, 3), (9, 5), (10, 11), (15, 14), (17.6f, 19.4f)), 1.5f), Vermilion, 0, 0);
        // Both halves of a bow are turned by the same angle round its knot (x, y), so they stay in
        // line with each other and on the cord. The knot comes last and covers the place where
        // they meet.
        foreach (var (x, y, turn) in new[] { (7.4f, 4.4f, 30f), (10.2f, 11, -10), (16, 16, 25) })
        {
            p.add(leaf((x, y), (x - 5.6f, y + 1.6f), 2).turn(turn, (x, y)), Teal, .8f, .5f);
            p.add(leaf((x, y), (x + 5.6f, y - 1.6f), 2).turn(turn, (x, y)), Sun, .8f, .5f);
            p.add(circle((x, y), 1.3f), Vermilion, .4f, 0);
        }
        return p;
    }
}
