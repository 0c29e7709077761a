/*
 * Paints the buttons, the slot, the menu tabs and the touch stick of the game screen. `draw` lists
 * the pictures; `pair` runs one callback twice, first with false and then with true, so both
 * states come from the same code and cannot drift apart in size. The bodies `round`, `slot` and
 * `plank` paint from back to front, and `round` ends by calling a sign callback with the centre of
 * its face. The sign methods draw relative to that point and therefore move with the button when
 * it is pressed. Colours and the stud and cross come from `Interface`.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Round and square buttons of the game screen, each raised and pressed.</summary>
static class Buttons
{
    /// <summary>
    /// Laid under each sign by `sign`, a little wider than the sign itself, so that pale signs
    /// stand out on light enamel.
    /// </summary>
    static readonly SKColor shadow = colour(Ink, 150);

    public static void draw(OutputFolder res)
    {
        pair(res, "pc/chat", "pc/chat2", 34, (g, down) => round(g, 34, 0x4FA86B, down, chatSign));
        pair(res, "mainImage/myTexture2dchat", "mainImage/myTexture2dchat2", 34, (g, down) => round(g, 34, 0x4FA86B, down, faceSign));
        pair(res, "mainImage/myTexture2dfirebtn0", "mainImage/myTexture2dfirebtn1", 40, (g, down) => round(g, 40, Vermilion, down, fistSign));
        pair(res, "mainImage/myTexture2dfocus", "mainImage/myTexture2dfocus2", 34, (g, down) => round(g, 34, Lake, down, targetSign));
        // The empty callback leaves the face bare, because `round` calls its sign without testing
        // for null.
        pair(res, "mainImage/setclick1", "mainImage/setclick2", 22, (g, down) => round(g, 22, Indigo, down, (_, _, _) => { }));
        // `slot` fits the same callback shape, but its flag means selected: the second picture
        // changes the frame and adds studs, and nothing sinks.
        pair(res, "mainImage/myTexture2dskill", "mainImage/myTexture2dskill2", 28, slot);
        pair(res, "mainImage/myTexture2dPea0", "mainImage/myTexture2dPea1", 34, (g, down) => beans(g, 34, down));
        pair(res, "mainImage/myTexture2dPea2", "mainImage/myTexture2dPea3", 40, (g, down) => beans(g, 40, down));
        pair(res, "mainImage/myTexture2dbtnl2", "mainImage/myTexture2dbtnlf2", 30, (g, down) => plank(g, 30, 30, down));
        for (int i = 0; i < 2; i++)
        {
            // Declared inside the loop so that each callback keeps its own value; the same flag
            // also chooses the suffix of the name.
            bool down = i == 1;
            res.picture("mainImage/myTexture2dnut" + (down ? "F" : ""), 36, 26, g => plank(g, 36, 26, down));
        }
        res.picture("mainImage/portrait", 54, 54, portrait);
        res.picture("mainImage/myTexture2dmenu", 40, 30, menu);
        res.picture("mainImage/myTexture2dmenuright", 26, 30, menuRight);
        res.picture("mainImage/myTexture2dbtX", 20, 20, g => round(g, 20, Vermilion, false, (g, x, y) => Interface.cross(g, x, y, 2.5f, 2.1f)));
        res.picture("mainImage/myTexture2danalog1", 60, 60, stickBase);
        res.picture("mainImage/myTexture2danalog2", 28, 28, g => round(g, 28, Saffron, false, (g, x, y) => sign(g, curl((x, y), 4.6f, 170, 1.2f, 2.2f, 1.1f))));
    }

    /// <summary>Stands behind the head of whoever speaks; the box of words covers its foot.</summary>
    static void portrait(Canvas g)
    {
        // Discs of falling radius make the ring: outline to 26, honey from 25 down to 22.6,
        // outline again, then the sky at 21.8.
        var disc = circle((27, 27), 26);
        g.fill(disc, Interface.Edge);
        g.fill(circle((27, 27), 25), Interface.Honey.main);
        g.fill(circle((27, 27), 22.6f), Interface.Edge);
        var sky = circle((27, 27), 21.8f);
        g.fill(sky, 0xB6E6E2);
        // The hills run down to y 56, past the disc; `and` trims them to the sky so that they do
        // not cover the ring.
        g.fill(sky.and(curve(true, .5f, (2, 36), (14, 30), (27, 35), (40, 29), (52, 35), (52, 56), (2, 56))), 0x7FC391);
    }

    static void pair(OutputFolder res, string normal, string pressed, int size, Action<Canvas, bool> draw)
    {
        // The size is both width and height here; a picture that is not square needs its own
        // calls, as with the 36 x 26 one in `draw`.
        res.picture(normal, size, size, g => draw(g, false));
        res.picture(pressed, size, size, g => draw(g, true));
    }

    // ---- bodies

    /// <summary>Enamel in a honey ring; pressed, it sinks and darkens.</summary>
    static void round(Canvas g, float d, Ramp enamel, bool down, Action<Canvas, float, float> sign)
    {
        // For d = 34 raised: r = 16, the centre is (17, 16) and the rim 3.06. Pressed, y becomes
        // 17.3, since subtracting -.3 moves it down. From about 34.4 upwards the rim is held at
        // 3.1, so d = 40 does not get 3.6.
        float r = d / 2 - 1, x = d / 2, y = d / 2 - (down ? -.3f : 1), rim = Math.Min(3.1f, d * .09f);
        g.fill(circle((x, d / 2), d / 2 - .2f), Interface.Edge);
        if (!down)
            g.fill(circle((x, d / 2), r), 0xA8602F);
        var ring = circle((x, y), r - .6f);
        g.fill(ring, Interface.Honey.main);
        g.fill(ring.cut(ring.move(0, 1.1f)), Interface.Honey.light);
        g.fill(circle((x, y), r - rim), Interface.Edge);
        var face = circle((x, y), r - rim - .9f);
        g.fill(face, down ? enamel.shade : enamel.main);
        // The darker strip changes sides: raised it lies along the bottom of the face, pressed
        // along the top, as if the rim threw its shadow inwards.
        g.fill(face.cut(face.move(0, down ? 2 : -2)), down ? enamel.deep : enamel.shade);
        if (!down)
            g.fill(face.cut(face.move(0, 1.1f)), enamel.light);
        // The sign comes last, as anything filled after it would cover it.
        sign(g, x, y);
    }

    static void slot(Canvas g, bool selected)
    {
        Ramp frame = selected ? Sun : Wood;
        g.fill(rounded(0, 0, 28, 28, 6), Interface.Edge);
        var wood = rounded(1, 1, 26, 26, 5.2f);
        g.fill(wood, frame.main);
        g.fill(wood.cut(wood.move(0, 1.1f)), frame.light);
        g.fill(wood.cut(wood.move(0, -1.2f)), frame.shade);
        g.fill(rounded(3, 3, 22, 22, 4), Interface.Edge);
        g.fill(rounded(3.8f, 3.8f, 20.4f, 20.4f, 3.4f), 0xE3CDA6);
        // A darker band along the top of the field makes it look sunken into the frame.
        g.fill(rounded(3.8f, 3.8f, 20.4f, 2.2f, 1.1f), 0xC2A478);
        if (!selected)
            return;
        // 3.2 and 24.8 lie at equal distance from the middle of the 28 pixels, so the studs sit
        // evenly on the four corners.
        foreach (float x in new[] { 3.2f, 24.8f })
            foreach (float y in new[] { 3.2f, 24.8f })
                Interface.stud(g, x, y, 1.9f);
    }

    /// <summary>A small plank without ornaments: its sign or letter is drawn by the client.</summary>
    static void plank(Canvas g, float w, float h, bool down)
    {
        var wood = down ? Interface.Pressed : Interface.Honey;
        float sunk = down ? 1.6f : 0;
        g.fill(rounded(0, sunk, w, h - sunk, 6), Interface.Edge);
        if (!down)
            g.fill(rounded(1, 1, w - 2, h - 2, 5), 0xC2702E);
        // At h = 30 the raised face covers y 1 to 26.4 and leaves 2.6 of the lip visible; pressed
        // it covers 2.6 to 29, so only the outline remains below it. The height given must be well
        // above 4.6.
        var face = rounded(1, 1 + sunk, w - 2, h - (down ? 3.6f : 4.6f), 5);
        g.fill(face, wood.main);
        g.fill(face.cut(face.move(0, down ? 1.5f : 1.1f)), down ? wood.shade : wood.light);
    }

    /// <summary>A pod on cream; the client writes how many there are.</summary>
    static void beans(Canvas g, float size, bool down) => round(g, size, 0xF7E8C6, down, (g, x, y) => g.at(x, y, () =>
    {
        var p = new Drawing { ink = 1.1f };
        p.add(tilted(leaf((-12, -1), (-16, -6), 1.7f, 0, .5f)), Moss, .7f, .4f);
        p.add(tilted(curve(true, .5f, (-13, -1), (-7, -5), (0, -5.6f), (8, -4), (13.4f, 1), (8, 3.6f), (0, 4.6f), (-8, 3))), 0x6DB648, 1.8f, .7f);
        foreach (float bx in new[] { -6f, 0, 6 })
            p.add(tilted(circle((bx, -.4f), 2.5f)), 0xB8E065, 1, .7f, .35f);
        g.draw(p);

        // Scales and turns about the origin, the pod's own middle. The shapes are drawn for a
        // button of 46: a size of 34 shrinks them to about .74, 40 to .87. Every piece must pass
        // through here or it would come loose from the pod.
        SKPath tilted(SKPath path) => path.size(size / 46, size / 46, (0, 0)).turn(38, (0, 0));
    }));

    // ---- menus and stick

    static void menu(Canvas g)
    {
        plank(g, 40, 30, false);
        // Bullet and bar are joined into one shape per row, so they share a single shadow.
        foreach (float y in new[] { 8.4f, 13.4f, 18.4f })
            sign(g, rounded(13, y - 1.3f, 18, 2.6f, 1.3f).or(circle((9, y), 1.5f)));
    }

    /// <summary>A tab on the right border of the screen: a winding key, for what runs by itself.</summary>
    static void menuRight(Canvas g)
    {
        // The shapes are 40 wide in a picture of 26, so the right end is cut off and only the left
        // corners are round.
        g.fill(rounded(0, 0, 40, 30, 7), Interface.Edge);
        g.fill(rounded(1, 1, 40, 28, 6), 0xC2702E);
        var face = rounded(1, 1, 40, 25.4f, 6);
        g.fill(face, Interface.Honey.main);
        g.fill(face.cut(face.move(0, 1.1f)), Interface.Honey.light);
        // Two rings form the grip, an upright bar the shaft and two short bars the teeth; joined,
        // they get one shadow and no inner lines.
        var key = stroke(circle((10, 9.4f), 3), 2.2f).or(stroke(circle((18, 9.4f), 3), 2.2f)).or(rounded(12.8f, 11, 2.4f, 11, 1)).or(rounded(14, 16.6f, 4.6f, 2.2f, .8f)).or(rounded(14, 20, 4, 2.2f, .8f));
        sign(g, key);
    }

    static void stickBase(Canvas g)
    {
        g.fill(circle((30, 30), 29), Ink, 60);
        g.fill(stroke(circle((30, 30), 27), 2), Paper, 150);
        // One arrowhead is drawn at the top and turned about the centre in steps of 90, giving the
        // four directions.
        for (int a = 0; a < 360; a += 90)
            g.fill(curve(true, .3f, (30, 6), (34.4f, 11), (30, 9.6f), (25.6f, 11)).turn(a, (30, 30)), Paper, 190);
    }

    // ---- signs

    static void sign(Canvas g, SKPath path, uint rgb = Paper)
    {
        // The wide layer has to come first; in the other order it would cover the sign.
        g.fillWide(path, .9f, shadow);
        g.fill(path, rgb);
    }

    static void fistSign(Canvas g, float x, float y)
    {
        // The hand and the block at its left overlap by 2.4 pixels and become one shape; the
        // finger lines are drawn afterwards, on top.
        sign(g, rounded(x - 5.4f, y - 5.6f, 11.6f, 10.8f, 3.4f).or(rounded(x - 8, y - 3.2f, 5, 6, 1.2f)));
        foreach (float dy in new[] { -2.8f, 0, 2.7f })
            g.fill(line(.8f, (x + 1.4f, y + dy), (x + 5.6f, y + dy)), 0xB98F6E);
        g.fill(line(.9f, (x - 3.4f, y + 2), (x + .2f, y - .4f), (x + .4f, y - 4)), 0xB98F6E);
    }

    static void targetSign(Canvas g, float x, float y)
    {
        var cross = stroke(circle((x, y), 5), 1.8f).or(circle((x, y), 1.7f));
        // Each tick runs from 8.4 to 4.4 above the centre before it is turned, so it reaches into
        // the ring and joins it.
        for (int a = 0; a < 360; a += 90)
            cross = cross.or(rounded(x - .8f, y - 8.4f, 1.6f, 4, .7f).turn(a, (x, y)));
        sign(g, cross);
    }

    static void chatSign(Canvas g, float x, float y)
    {
        // The tail starts at y + 3, .8 above the lower edge of the bubble, so no gap opens between
        // them.
        sign(g, rounded(x - 7, y - 5.6f, 14, 9.4f, 4).or(poly((x - 4, y + 3), (x + 1, y + 3), (x - 4.4f, y + 7))));
        foreach (float dx in new[] { -3.4f, 0, 3.4f })
            g.fill(circle((x + dx, y - .9f), 1.05f), 0x3F8F62);
    }

    static void faceSign(Canvas g, float x, float y)
    {
        // The smaller disc overlaps the head and merges with it; eyes and mouth follow in ink.
        sign(g, circle((x, y + 1), 6.2f).or(circle((x - 1, y - 6), 2.6f)));
        foreach (float dx in new[] { -2f, 2.4f })
            g.fill(oval((x + dx, y + .8f), .9f, 1.5f), Ink);
        g.fill(line(.9f, (x - 1.6f, y + 4), (x + .2f, y + 4.7f), (x + 2, y + 4)), Ink);
    }
}
