/*
 * Pairs ids with cell sizes and painters, gathers them in one Icons and writes that to the
 * output's world. draw is the only public method. Some builders return a Drawing whose origin is
 * at its foot or middle, and g.at has to place it; others count from the cell's upper left corner
 * and go through g.draw. follower and badge stack their frames downwards in one tall cell. Parts
 * are painted back to front.
 */
namespace Quorvane.Art;

/// <summary>Icons that the client draws by itself: their ids are fixed.</summary>
static class NamedIcons
{
    public static void draw(Output o)
    {
        var icons = new Icons();
        icons.add(0, 32, 32, g => g.at(15, 18, PaperBird.draw(0)));
        icons.add(Icons.Nothing, 1, 1, _ => { });
        icons.add(79, 22, 10, halo);
        // The offset puts the drawing's foot near the lower edge. The chest stands on y = 0 and
        // its bow reaches up to about -27.6, so from row 31 it ends near 3.4. A taller drawing
        // needs a taller cell or a smaller scale.
        icons.add(265, 36, 32, g => g.at(18, 31, giftChest()));
        icons.add(290, 22, 26, g => g.at(10, 25, bomb()));
        icons.add(834, 26, 22, g => g.at(13, 0, spiritTail()));
        icons.add(1195, 26, 30, g => g.sheer(150, () => outline(g, false)));
        icons.add(1196, 26, 30, g => g.sheer(210, () => outline(g, true)));

        // the character panel's list of values
        icons.add(567, 20, 20, g => g.draw(heart()));
        icons.add(568, 20, 20, g => g.draw(fist()));
        icons.add(569, 20, 20, g => g.draw(drop()));
        icons.add(719, 20, 20, g => g.draw(eyeStar()));
        icons.add(721, 20, 20, g => g.draw(shield()));
        icons.add(540, 20, 20, g => g.draw(blow()));
        // Borrowed from the 22 x 22 items: .9 * 22 = 19.8 just fits into 20.
        icons.add(542, 20, 20, g => g.at(0, 0, ItemIcons.bean(0x6DB648, 0xB8E065), .9f, .9f));

        // panel headers, where a portrait would stand
        icons.add(526, 40, 40, g => g.at(20, 38, chest(), 1.15f, 1.15f));
        icons.add(561, 40, 44, g => g.at(20, 42, signpost()));
        icons.add(1410, 40, 40, g => g.at(20, 38, cauldron()));
        icons.add(5427, 18, 12, g => g.draw(flag()));
        // At .68 the 22 pixels become 14.96, too many for this cell. The shift by -1 uses up the
        // charm's empty margin: its left bead starts at about 3.6 * .68 - 1 = 1.4 and the stone
        // ends at 20 * .68 - 1 = 12.6.
        icons.add(7223, 14, 14, g => g.at(-1, -1, ItemIcons.charm(Lake, Sun), .68f, .68f));
        icons.add(7224, 14, 13, g => Signs.gem(g, 0xE45A86));
        icons.add(12346, 12, 11, g => g.at(6, 5.5f, coin()));
        icons.add(5820, 24, 24, g => g.at(12, 12, question()));

        icons.add(11120, 14, 32, leafOnTheWind);
        icons.add(4683, 32, 96, g => follower(g, PaperBird.draw));
        icons.add(5002, 32, 96, g => follower(g, LanternSpirit.draw));
        // The ids do not follow one another evenly, so each is written beside its rank. 20 * 6
        // stands for six frames of 20 rows, the step that badge counts with.
        foreach (var (id, rank) in new[] { (7598, 0), (7676, 1), (7677, 2), (7678, 3) })
            icons.add(id, 44, 20 * 6, g => badge(g, rank));
        icons.write(o.world);
    }

    static Drawing drawing() => new() { ink = .85f, inner = .4f };

    // ---- the dead, the unseen

    static void halo(Canvas g)
    {
        // The dark ring goes under the golden one and is wider, which leaves an outline. The light
        // is the ring minus itself moved down by .7, so only a thin strip along its upper edges
        // remains.
        var ring = stroke(oval((11, 5), 8.4f, 2.9f), 2.2f);
        g.fillWide(ring, .9f, colour(Ink));
        g.fill(ring, Sun);
        g.fill(ring.cut(ring.move(0, .7f)), 0xFFF6CC);
    }

    /// <summary>Hangs below the head of somebody who waits to be revived.</summary>
    static Drawing spiritTail()
    {
        var p = new Drawing { light = Drawing.FromAbove };
        Ramp mist = 0xE6F2F4;
        p.add(blob((-8, 4), (0, .8f), (8, 4), (8.6f, 9), (4, 14), (1.4f, 17.4f), (-4.6f, 19.4f), (-2.4f, 15.4f), (-7.4f, 11)), mist, 2, .6f);
        return p.mark(curl((-.4f, 8.6f), 3.4f, 200, 1.15f, 1.3f, .7f), mist.shade);
    }

    static void outline(Canvas g, bool bright)
    {
        // Head and body are joined before the stroke, so the line runs round both and not across
        // the neck, where they overlap from 15 to 18.4.
        var body = circle((13, 10), 8.4f).or(rounded(7.6f, 15, 10.8f, 13, 5));
        g.fill(stroke(body, 2.2f), bright ? 0xFFFFFFu : Sky);
        g.fill(curl((13, 10.6f), 4.4f, 200, 1.2f, 1.6f, .9f), bright ? 0xFFFFFFu : Sky);
    }

    // ---- things

    static Drawing chest()
    {
        var p = drawing();
        Ramp wood = Wood, iron = 0x6F6A80;
        p.add(rounded(-13, -12, 26, 12, 2), wood, 1.8f, .5f);
        var lid = curve(true, .4f, (-14, -11), (-13, -19), (0, -22.6f), (13, -19), (14, -11));
        p.add(lid, 0xC9894E, 1.8f, .8f);
        foreach (float x in new[] { -8.4f, 8.4f })
        {
            // The band starts at -23, above the lid, and and trims it to the lid's curve. The
            // lower piece lies within the box and needs no trimming.
            p.mark(box(x - 1.5f, -23, 3, 12).and(lid), iron.main);
            p.mark(box(x - 1.5f, -10.6f, 3, 10.4f), iron.main);
        }
        p.add(rounded(-3, -13.6f, 6, 6, 1.6f), Sun, 1, .5f);
        return p.mark(circle((0, -10.8f), 1.1f), Ink);
    }

    static Drawing giftChest()
    {
        // chest returns a new Drawing at each call, so the ribbon added here does not show on the
        // plain chest. The upright ribbon covers the keyhole.
        var p = chest();
        p.add(rounded(-2.6f, -22.8f, 5.2f, 22.4f, .8f), Vermilion, .9f, .5f, .4f, false);
        // side mirrors the bow: it turns the sign of x and of the leaf's bend, while y stays the
        // same.
        foreach (int side in new[] { -1, 1 })
        {
            p.add(leaf((0, -22), (side * 8.6f, -16.6f), 1.8f, side * -1.4f, 1), Vermilion, .8f, .4f);
            var loop = blob((0, -22.4f), (side * 3.6f, -27), (side * 8.6f, -27.6f), (side * 10, -23.6f), (side * 6, -20.6f));
            p.add(loop, Vermilion, 1.1f, .6f);
            p.mark(oval((side * 6.4f, -24), 1.9f, 1.3f), new Ramp(Vermilion).deep, loop);
        }
        return p.add(circle((0, -22.6f), 2.3f), Sun, .7f, .4f);
    }

    static Drawing bomb()
    {
        var p = drawing();
        Ramp iron = 0x56506E;
        // The fuse goes first, as the neck has to cover its lower end at (2, -17). The spark sits
        // at the other end, near (8.6, -19).
        p.add(stroke(curve(false, .5f, (2, -17), (5, -20.6f), (8.6f, -19)), 1.3f), Bamboo, 0, 0);
        p.add(circle((0, -8.6f), 8.2f), iron, 2.4f, 1);
        p.add(rounded(-1.6f, -18.4f, 6, 3.6f, 1.2f).turn(18, (1, -16)), iron, .8f, .4f);
        p.mark(curl((-.6f, -8), 3.6f, 170, 1.2f, 1.5f, .8f), iron.light);
        return p.mark(star((9, -19.4f), 3.4f, 1.5f, 6), Sun).mark(circle((9, -19.4f), 1), Paper);
    }

    /// <summary>The client writes the zone's number on the lower board.</summary>
    static Drawing signpost()
    {
        var p = drawing();
        p.add(limb(1.7f, 1.5f, (0, 0), (0, -38)), Wood, .9f, .4f);
        p.add(poly((-12, -38), (8, -38), (13, -34.2f), (8, -30.4f), (-12, -30.4f)), 0xF0D9A6, 1.4f, .6f);
        p.mark(line(1.1f, (-8, -34.2f), (6, -34.2f)), Umber);
        // No line is marked on this board, unlike the upper one, because the number goes here.
        return p.add(poly((15, -27.6f), (-10, -27.6f), (-17, -21), (-10, -14.4f), (15, -14.4f)), Umber, 1.6f, .6f);
    }

    /// <summary>Where things are made better.</summary>
    static Drawing cauldron()
    {
        var p = drawing();
        Ramp iron = 0x5D5A78;
        // The legs splay: the foot stands at 1.15 times the x of the upper end, 9 becoming 10.35.
        // They come first so that the pot hides those upper ends.
        foreach (float x in new[] { -9f, 9 })
            p.add(limb(1.8f, 1.4f, (x, -6), (x * 1.15f, -.8f)), iron, .8f, .4f);
        p.add(blob((-14, -20), (-14.6f, -11), (-8, -3.4f), (8, -3.4f), (14.6f, -11), (14, -20)), iron, 2.6f, .9f);
        p.add(oval((0, -21), 15, 4), iron, .8f, .5f);
        p.mark(oval((0, -21), 12.4f, 2.7f), 0x6FD3C0);
        p.mark(curl((0, -11), 4, 170, 1.2f, 1.7f, .9f), iron.light);
        foreach (var (x, y, r) in new[] { (-5f, -26f, 2.2f), (3, -30, 2.8f), (6.4f, -24.6f, 1.5f) })
            p.add(circle((x, y), r), 0x8FE3CF, .8f, .5f);
        return p;
    }

    static Drawing flag()
    {
        var p = new Drawing { ink = .7f };
        p.add(limb(.8f, .7f, (2, 11), (2, 1.4f)), Bamboo, 0, 0);
        return p.add(curve(true, .3f, (2.6f, 1.4f), (9, 2.4f), (16.6f, 1.4f), (14, 5), (16.6f, 8.6f), (9, 8), (2.6f, 8.4f)), Vermilion, 1, .5f);
    }

    static Drawing coin()
    {
        var p = new Drawing { ink = .7f };
        p.add(circle((0, 0), 4.4f), Sun, 1, .7f);
        return p.mark(curl((0, 0), 2.1f, 170, 1.1f, 1, .6f), 0xC9782A);
    }

    static Drawing question()
    {
        var p = drawing();
        p.add(stroke(curve(false, .5f, (-4.6f, -4.6f), (-2.4f, -8.4f), (3, -8), (4.4f, -3.6f), (.6f, .2f), (.2f, 3)), 3.8f), Sun, 1, .6f);
        return p.add(circle((.2f, 8), 2.3f), Sun, .9f, .5f);
    }

    // ---- values of a character

    static Drawing heart()
    {
        var p = drawing();
        p.add(curve(true, .5f, (10, 18), (2.4f, 10.4f), (3.4f, 4), (7.4f, 3), (10, 5.8f), (12.6f, 3), (16.6f, 4), (17.6f, 10.4f)), Vermilion, 2, .8f);
        return p.mark(oval((6.4f, 7), 1.6f, 2).turn(-30, (6.4f, 7)), 0xFFD9C8);
    }

    static Drawing drop()
    {
        var p = drawing();
        p.add(curve(true, .45f, (10, 1.8f), (14.6f, 8), (16, 13), (10, 18.4f), (4, 13), (5.4f, 8)), Lake, 2, .8f);
        return p.mark(curl((10, 12.6f), 2.9f, 170, 1.1f, 1.3f, .7f), 0xE4FBFF);
    }

    static Drawing fist()
    {
        var p = drawing();
        Ramp k = SkinA;
        p.add(rounded(2, 7, 5, 7.4f, 1.6f), Vermilion, .9f, .4f);
        p.add(rounded(5.6f, 4.2f, 12, 12, 4), k, 1.6f, .6f);
        foreach (float y in new[] { 7.4f, 10.2f, 13 })
            p.mark(line(.8f, (12.4f, y), (17, y)), k.deep);
        return p.mark(line(.9f, (7.6f, 12.6f), (11, 10.2f), (11.2f, 6)), k.deep);
    }

    /// <summary>A beam of wind: the lucky wheel's strike.</summary>
    static Drawing blow()
    {
        var p = drawing();
        p.add(star((7, 10), 6.6f, 3.4f, 7, 180), Vermilion, 1, .5f);
        p.add(limb(3.2f, 2, (8, 10), (18, 10)), Sky, 1.2f, .8f);
        return p.mark(curl((7.4f, 10), 2.6f, 170, 1.15f, 1.4f, .8f), Paper);
    }

    static Drawing shield()
    {
        var p = drawing();
        p.add(curve(true, .35f, (10, 1.8f), (17.4f, 4), (16.8f, 11.6f), (10, 18.4f), (3.2f, 11.6f), (2.6f, 4)), 0x5C8FB8, 2, .8f);
        return p.mark(curl((10, 9.4f), 4, 170, 1.2f, 1.8f, 1), Paper);
    }

    static Drawing eyeStar()
    {
        var p = drawing();
        p.add(star((10, 10.4f), 9, 4.6f, 5), Sun, 1.6f, .7f);
        return p.mark(star((10, 10.4f), 4, 1.9f, 5), 0xE98A2E);
    }

    // ---- in the air

    static void leafOnTheWind(Canvas g)
    {
        for (int i = 0; i < 2; i++)
        {
            // Two halves of 16 rows. The blade in the lower one is 1.7 wide instead of 3.2, as if
            // the leaf had turned its edge.
            var blade = leaf((2, 10 + i * 16), (12, 6 + i * 16), i == 0 ? 3.2f : 1.7f, 1);
            g.fill(blade, 0xE98AA0);
            g.fill(blade.cut(blade.move(0, .8f)), 0xFBD0D4);
        }
    }

    static void follower(Canvas g, Func<int, Drawing> draw)
    {
        // Three frames of 32 rows, with their origins at y = 18, 50 and 82.
        for (int i = 0; i < 3; i++)
            g.at(16, i * 32 + 18, draw(i));
    }

    /// <summary>Wind that circles round the feet of the very strong: six frames.</summary>
    static void badge(Canvas g, int rank)
    {
        Glow k = rank switch { 0 => Glow.Wind, 1 => Glow.Leaf, 2 => Glow.Ember, _ => Glow.Sun };
        for (int frame = 0; frame < 6; frame++)
            for (int strand = 0; strand < 3; strand++)
            {
                // Three strands stand 120 degrees apart and move on by 20 a frame. Six frames make
                // 120, where the next strand began, so the strip repeats without a jump. Higher
                // ranks circle a little closer: r goes from 20 at rank 0 to 18.2 at rank 3.
                float from = frame * 20 + strand * 120, r = 20 - rank * .6f;
                var c = new Point(22, frame * 20 + 11);
                g.fill(swoosh(c, r, from, from + 100, 5, .7f, .38f), k.edge, 220);
                // The core is shorter than the edge, by 18 degrees at the start and 8 at the end,
                // so the edge colour shows round it.
                g.fill(swoosh(c, r - .8f, from + 18, from + 92, 2.6f, .7f, .38f), k.core);
                // The spark runs 10 degrees ahead of the strand's end, on a flat path of its own,
                // 14 by 5. It grows from 2 at rank 1 to 2.8 at rank 3; rank 0 has none.
                if (rank > 0)
                    Sparks.twinkle(g, c + new Point(Point.towards(from + 110).x * 14, Point.towards(from + 110).y * 5 - 2), 1.6f + rank * .4f, k.core);
            }
    }
}
