/*
 * Draws the gauges of the game screen and writes them to the output folder as single pictures and
 * strips of frames. Control starts in `draw`, which hands the folder to one method per group;
 * these pass drawing callbacks to `res.picture` and `res.strip`. Most big bars come in two layers,
 * a channel painted into a plate and a separate fill of the same size, so the two must be changed
 * together. Relief often comes from one trick: a shape cut by its own copy moved down leaves a
 * strip along its top edge, and moved up a strip along its bottom edge.
 */
namespace Quorvane.Art;

/// <summary>Whatever shows how much is left: the plate with the player's bars, small bars over heads, progress and team scores.</summary>
static class Bars
{
    public static void draw(OutputFolder res)
    {
        // the player's plate; every fill is cut from the left as it empties
        res.picture("mainImage/myTexture2dpanel", 155, 40, plate);
        // Each "Lost" picture has the exact size of the fill named after it, 66 x 10 and 61 x 6,
        // so either one sits in the same channel of the plate.
        res.picture("mainImage/myTexture2dhpLost", 66, 10, g => fill(g, 66, 10, 0xFFDDA8u));
        res.picture("mainImage/myTexture2dHP", 66, 10, g => fill(g, 66, 10, Vermilion));
        res.picture("mainImage/myTexture2dmpLost", 61, 6, g => fill(g, 61, 6, 0xC9E6EEu));
        res.picture("mainImage/myTexture2dMP", 61, 6, g => fill(g, 61, 6, Lake));
        res.picture("mainImage/panel2", 88, 14, extraPlate);
        // 59 x 10 is the channel that `extraPlate` leaves open at (25, 2).
        res.picture("mainImage/SP", 59, 10, g => fill(g, 59, 10, Saffron));

        smallBars(res);
        threeParts(res);
        levelMarks(res);
        narrowPlate(res);
        teamScore(res);
        res.strip("mainImage/myTexture2dstat", 7, 7, 3, (g, i) => lamp(g, i switch { 0 => 0x9A8F8Au, 1 => Sun, _ => 0x6CCB4Fu }));
    }

    static void fill(Canvas g, float w, float h, Ramp k)
    {
        // The corner radius follows the height but stops at 3: a bar 10 high would give 3.6 and
        // gets 3, one 6 high gets 2.16, one 5 high gets 1.8.
        var bar = rounded(0, 0, w, h, Math.Min(3, h * .36f));
        g.fill(bar, k.main);
        // Moving the copy up by .28 of the height leaves a dark strip at the foot, 2.8 pixels on a
        // bar 10 high.
        g.fill(bar.cut(bar.move(0, -h * .28f)), k.shade);
        // The gloss is inset by 2 at both ends to stay clear of the round corners; at height 10 it
        // runs from y 1.6 to 3.6.
        g.fill(rounded(2, h * .16f, w - 4, h * .2f, h * .1f), k.light);
    }

    /// <summary>Left a sheet of paper for two lines of text, right the channels of both bars.</summary>
    static void plate(Canvas g)
    {
        var frame = Interface.WoodFrame;
        // Three overlapping shapes are joined before filling, so the outline runs round the whole
        // plate and no line crosses it where the paper part meets the steps behind the bars.
        var edge = rounded(0, 0, 84, 37, 8).or(rounded(70, 1.6f, 82.6f, 16.8f, 7)).or(rounded(70, 16.4f, 77.6f, 12.6f, 6));
        g.fill(edge, Interface.Edge);
        // The same three shapes, drawn in by about a pixel. The final `and` keeps the wood inside
        // the outline, also where the smaller shapes meet.
        var wood = rounded(1, 1, 82, 35, 7).or(rounded(70, 2.6f, 81.6f, 14.8f, 6)).or(rounded(70, 15, 76.6f, 13, 5)).and(edge);
        g.fill(wood, frame.main);
        g.fill(wood.cut(wood.move(0, 1.1f)), frame.light);
        g.fill(wood.cut(wood.move(0, -1.3f)), frame.shade);

        var paper = rounded(4, 3.6f, 75.6f, 30.4f, 5);
        g.fillWide(paper, .8f, Interface.Edge);
        g.fill(paper, Interface.Sheet.main);
        g.fill(paper.cut(paper.move(0, -1.4f)), Interface.Sheet.shade);
        // One curl per corner of the paper. The upper pair starts at 90 and the lower at 270, and
        // the turning direction flips from left to right, which makes the four mirror each other.
        foreach (var (x, y, start, clockwise) in new[] { (9.4f, 8.6f, 90f, true), (74.2f, 8.6f, 90f, false), (9.4f, 29f, 270f, false), (74.2f, 29f, 270f, true) })
            g.fill(curl((x, y), 3, start, 1.1f, 1.2f, .7f, clockwise), 0xE9BE86);
        g.fill(line(.7f, (16, 20.6f), (41.6f, 20.3f), (68, 20.6f)), 0xE9BE86);

        // Position and size of both channels are where the separate fills belong: 66 x 10 at (83,
        // 5) and 61 x 6 at (83, 20).
        channel(g, 83, 5, 66, 10, 3, 0x6E4A44);
        channel(g, 83, 20, 61, 6, 2.2f, 0x5A4A5E);
    }

    static void channel(Canvas g, float x, float y, float w, float h, float r, uint rgb)
    {
        // The outline reaches one pixel beyond the given rectangle on all sides, so callers pass
        // the inner size, which is that of the fill.
        g.fill(rounded(x - 1, y - 1, w + 2, h + 2, r + 1), Interface.Edge);
        g.fill(rounded(x, y, w, h, r), rgb);
    }

    static void extraPlate(Canvas g)
    {
        g.fill(rounded(0, 0, 88, 14, 6), Interface.Edge);
        var wood = rounded(1, 1, 86, 12, 5);
        g.fill(wood, Interface.WoodFrame.main);
        g.fill(wood.cut(wood.move(0, -1.1f)), Interface.WoodFrame.shade);
        channel(g, 25, 2, 59, 10, 3, 0x6A5040);
    }

    // ---- over heads

    static void smallBars(OutputFolder res)
    {
        bar("tm-xam", 0x7D7077, 0x958991);
        bar("tm-do", Vermilion, 0xF59A80);
        bar("tm-vang", 0xFFC23D, 0xFFE79A);
        bar("tm-xanh", 0x6CCB4F, 0xC0F0A0);
        // Three boxes on top of each other: dark ground, colour inset by half a pixel, then a
        // light row that covers the top 1 of the colour's 3 pixels.
        void bar(string name, uint main, uint light) => res.picture("mainImage/" + name, 24, 4, g =>
        {
            g.box(0, 0, 24, 4, Ink);
            g.box(.5f, .5f, 23, 3, main);
            g.box(.5f, .5f, 23, 1, light);
        });
    }

    /// <summary>Ten marks from full to nearly gone; the first also points at what is in focus and at more rows of a list.</summary>
    static void levelMarks(OutputFolder res)
    {
        // One colour per frame, read by frame number, so the length must match the frame count of
        // 10 given to the strip.
        uint[] colours = [0x6CCB4F, 0x82CC48, 0x9CCD42, 0xBACE3E, 0xFFC23D, 0xFBAE3A, 0xF79A38, 0xF28236, 0xEB6A39, Vermilion];
        res.strip("mainImage/myTexture2dmobHP", 9, 6, 10, (g, i) =>
        {
            Ramp k = colours[i];
            var mark = curve(true, .3f, (1.2f, 1.3f), (4.5f, .8f), (7.8f, 1.3f), (5, 4.9f), (4, 4.9f));
            g.fillWide(mark, .7f, colour(Ink));
            g.fill(mark, k.main);
            g.fill(rounded(2.2f, 1.4f, 4.6f, .9f, .45f), k.light);
        });
    }

    /// <summary>
    /// Three discs, largest first: a dark rim of .8, the colour, and a small gloss towards the
    /// upper left, all inside the 7 x 7 frame.
    /// </summary>
    static void lamp(Canvas g, Ramp k)
    {
        g.fill(circle((3.5f, 3.5f), 3.3f), Ink);
        g.fill(circle((3.5f, 3.5f), 2.5f), k.main);
        g.fill(circle((2.8f, 2.6f), .9f), k.light);
    }

    // ---- progress: ends and a middle that repeats

    static void threeParts(OutputFolder res)
    {
        // Kind 0 is the empty frame and kind 2 the green bar. Both use the same inner rectangle,
        // (3, 3) with 39 x 7, so the bar laid over the frame covers its pale channel exactly.
        foreach (int kind in new[] { 0, 2 })
            for (int part = 0; part < 3; part++)
            {
                // Each part is a window of 15 pixels on one drawing 45 wide. Part 1 shifts it by
                // -15 and shows columns 15 to 30, where the edges are straight, so it can be
                // repeated without a seam. `x` is declared inside the loop, which gives each
                // callback its own value.
                int x = part * 15;
                res.picture($"mainImage/myTexture2dlineColor{kind}{part}", 15, 13, g => g.at(-x, 0, () =>
                {
                    if (kind == 0)
                    {
                        g.fill(rounded(0, 0, 45, 13, 5), Interface.Edge);
                        g.fill(rounded(1, 1, 43, 11, 4), Wood);
                        g.fill(rounded(2, 2, 41, 9, 3.4f), Interface.Edge);
                        g.fill(rounded(3, 3, 39, 7, 2.6f), 0xF6E8CB);
                        return;
                    }
                    Ramp k = 0x7DBE4B;
                    var bar = rounded(3, 3, 39, 7, 2.6f);
                    g.fill(bar, k.main);
                    g.fill(bar.cut(bar.move(0, -1.9f)), k.shade);
                    g.fill(bar.cut(bar.move(0, 1.4f)), k.light);
                }));
            }
    }

    // ---- narrow screens

    static void narrowPlate(OutputFolder res)
    {
        res.picture("mainImage/i_khung", 80, 44, g =>
        {
            g.fill(rounded(0, 0, 80, 44, 7), Interface.Edge);
            var wood = rounded(1, 1, 78, 42, 6);
            g.fill(wood, Interface.WoodFrame.main);
            g.fill(wood.cut(wood.move(0, 1.1f)), Interface.WoodFrame.light);
            // The sheet at y 3 is 13 high and the one at 31.4 only 10, which leaves room for the
            // two channels between them.
            foreach (float y in new[] { 3f, 31.4f })
                g.fill(rounded(3, y, 74, 13 - (y > 20 ? 3 : 0), 3), Interface.Sheet.main);
            channel(g, 3, 19, 74, 5, 1.6f, 0x6E4A44);
            // This channel starts 6 below the other one and is 5 high, so their one-pixel outlines
            // fall on the same row, y 24 to 25.
            channel(g, 3, 25, 74, 5, 1.6f, 0x5A4A5E);
        });
        res.picture("mainImage/i_hp", 74, 10, g =>
        {
            // Both fills share one picture, one above the other; each half is 74 x 5, the size of
            // a channel above.
            fill(g, 74, 5, Lake);
            g.at(0, 5, () => fill(g, 74, 5, Vermilion));
        });
    }

    // ---- team war

    static void teamScore(OutputFolder res)
    {
        // empty cap and tile, then cap and tile of the one team and of the other; caps point right
        uint[] colours = [0x6E6270, Vermilion, Lake];
        res.strip("mainImage/i_pve_bar_0", 10, 12, 6, (g, i) =>
        {
            // Frames go in pairs: `i / 2` picks the colour and `i % 2` cap or tile. Frame 3 gives
            // colour 1, Vermilion, and a tile.
            Ramp k = colours[i / 2];
            // Shapes begin at -12, outside the frame, so no left end shows. The cap ends at 10
            // with round corners; the tile runs on to 28 and so has no end on either side.
            var body = i % 2 == 0 ? rounded(-12, 0, 22, 12, 5) : box(-12, 0, 40, 12);
            var inner = i % 2 == 0 ? rounded(-12, 1, 21, 10, 4) : box(-12, 1, 40, 10);
            g.fill(body, Interface.Edge);
            g.fill(inner, k.main);
            g.fill(inner.cut(inner.move(0, -2.6f)), k.shade);
            g.fill(inner.cut(inner.move(0, 1.6f)), k.light);
        });
        // The board is tapered towards its foot, and the dark field inside it is left blank.
        res.picture("mainImage/i_pve_bar_1", 50, 20, g =>
        {
            g.fill(curve(true, .2f, (0, 0), (50, 0), (47, 14), (38, 20), (12, 20), (3, 14)), Interface.Edge);
            var wood = curve(true, .2f, (1.2f, 1), (48.8f, 1), (46, 13.4f), (37.6f, 18.8f), (12.4f, 18.8f), (4, 13.4f));
            g.fill(wood, Interface.WoodFrame.main);
            g.fill(wood.cut(wood.move(0, -1.4f)), Interface.WoodFrame.shade);
            g.fill(rounded(6, 3, 38, 12, 4), 0x4A3036);
        });
        res.picture("mainImage/i_vs", 16, 12, g =>
        {
            // two crossed flags
            foreach (bool right in new[] { false, true })
                g.at(right ? 16 : 0, 0, () =>
                {
                    var p = new Drawing { ink = .7f };
                    p.add(limb(.7f, .6f, (12, 11), (3, 2)), Bamboo, 0, 0);
                    p.add(curve(true, .3f, (3, 1.4f), (9, 1), (8, 4), (9.4f, 7), (6, 5.4f)), right ? Vermilion : Lake, .8f, .4f);
                    g.draw(p);
                }, right ? -1 : 1);
        });
        res.strip("mainImage/i_charlife", 8, 8, 2, (g, i) => lampOf(g, i == 0 ? 0x6E6270u : Sun));
        static void lampOf(Canvas g, Ramp k)
        {
            // The dark star is larger by 1 at its points and by .6 in its notches, which leaves a
            // rim round the coloured one.
            g.fill(star((4, 4.2f), 3.9f, 2.2f, 5), Ink);
            g.fill(star((4, 4.2f), 2.9f, 1.6f, 5), k.main);
        }
    }
}
