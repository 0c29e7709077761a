/*
 * Makes the lettered name, the splash and the window's icon from shapes. draw only adds three jobs
 * to the packed folder; the shapes are built when Output.write runs those jobs, possibly side by
 * side, so the letters table they share is read and never changed. name paints the lettering at
 * two scales, and kite serves both the splash and the icon. Later fills cover earlier ones, so the
 * order of calls is the order of depth.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The name of the game in letters cut from thick paper, with a kite; and the window's icon.</summary>
public static class Logo
{
    public static void draw(Output o)
    {
        // At scale .7 the lettering is 212 x .7 = 148.4 wide: from x 7 it ends near 155, which
        // leaves room for the card's border inside 160.
        o.res.picture("mainImage/logo1", 160, 40, g => g.at(7, 9, () => name(g, .7f)));
        o.res.picture("gamelogo", 280, 140, splash);
        o.res.singlePicture("icon", 128, icon);
    }

    // ---- lettering: capitals 28 high, drawn with a stroke of 7

    const float Stroke = 7;

    static SKPath bent(params Point[] q) => stroke(curve(false, .5f, q), Stroke);
    static SKPath straight(params Point[] q) => stroke(curve(false, 0, q), Stroke);
    static SKPath ring(Point centre, float rx, float ry) => stroke(oval(centre, rx, ry), Stroke);

    /// <summary>Each letter with its place: they hop a little, like kites in one wind.</summary>
    static readonly (float x, float y, float turn, Func<SKPath> shape)[] letters =
    [
        (0, 0, -4, () => ring((13, 14), 10.5f, 10.5f).or(leaf((19, 19), (35, 30.5f), 3.6f, -2, 2.6f))),
        (31, 1, 2, () => bent((4, 3.5f), (4, 15), (6.6f, 22.6f), (12, 24.6f), (17.4f, 22.6f), (20, 15), (20, 3.5f))),
        (58, -1, -3, () => ring((13, 14), 10.5f, 10.5f)),
        (88, 1, 3, () => straight((4, 24.5f), (4, 4)).or(bent((4, 4), (12, 3.8f), (18, 6.4f), (18, 12.6f), (12, 16), (4, 16))).or(straight((11, 16), (18.6f, 24.6f)))),
        (112, 0, -2, () => straight((4, 3.5f), (12.5f, 24), (21, 3.5f))),
        (136, 1, 3, () => straight((4, 24.5f), (12.5f, 4), (21, 24.5f)).or(straight((8.4f, 18.6f), (16.6f, 18.6f)))),
        (164, -1, -3, () => straight((4, 24.5f), (4, 4), (18, 24), (18, 3.5f))),
        (189, 0, 3, () => straight((17, 3.8f), (4, 3.8f), (4, 24.6f), (17, 24.6f)).or(straight((4, 14.2f), (14.6f, 14.2f)))),
    ];

    /// <summary>The lettering, 212 x 32 at scale 1.</summary>
    static void name(Canvas g, float scale)
    {
        // The move comes before the scaling about (0, 0), so the places shrink with the letters:
        // at .7 the second one stands at 21.7 instead of 31. ToList builds the shapes once, as
        // they are used for the word and again one by one.
        var all = letters.Select(l => l.shape().turn(l.turn, (12, 14)).move(l.x, l.y).size(scale, scale, (0, 0))).ToList();
        var word = all.Aggregate((a, b) => a.or(b));
        Ramp back = Indigo, face = Sun;
        // Borders grow with the root of the scale, so small lettering keeps a visible edge: at .7
        // a border of 4.6 becomes 3.85 and not 3.22, at 1.22 it becomes 5.08 and not 5.61.
        float k = MathF.Sqrt(scale);
        // a dark card without holes under the letters, then each letter in three tones
        var card = word.or(circle((13 * scale, 14 * scale), 8 * scale)).or(circle((71 * scale, 13 * scale), 8 * scale));
        // The wider Ink goes down first, so the narrower 3.4 laid over it leaves a dark rim; the
        // copies moved down give the card its thickness.
        g.fillWide(card.move(0, 2.6f * k), 4.6f * k, colour(Ink));
        g.fillWide(card, 4.6f * k, colour(Ink));
        g.fillWide(card.move(0, 2.2f * k), 3.4f * k, back.shade);
        g.fillWide(card, 3.4f * k, back.main);
        foreach (var letter in all)
        {
            g.fillWide(letter.move(0, 1.1f * k), .9f * k, back.line);
            g.fillWide(letter, .9f * k, back.line);
            g.fill(letter, face.main);
            // Cutting away a copy moved up leaves the lower edge of the strokes for the shade; the
            // next line moves the copy down and so keeps the upper edge for the light.
            g.fill(letter.cut(letter.move(0, -2.4f * scale)), Saffron);
            g.fill(letter.cut(letter.move(0, 1.3f * scale)), 0xFFF3C0);
        }
    }

    // ---- splash

    static void splash(Canvas g)
    {
        // Clouds and kite come before the lettering, because the kite's tail hangs to about y 73
        // and has to pass behind letters that start at 58.
        foreach (var (x, y, k) in new[] { (14f, 112f, 1.5f), (196f, 116f, 1.7f), (112f, 44f, .9f) })
            windCloud(g, x, y, k);
        kite(g, 208, 34, 1.25f);
        g.at(10, 58, () => name(g, 1.22f));
    }

    static void windCloud(Canvas g, float x, float y, float k)
    {
        // The box cuts the puffs flat just below y, and the thin bar joined afterwards becomes the
        // base. The box is not scaled by k; its 200 x 40 is ample for the largest k used, 1.7.
        var cloud = capsule((x, y), 5 * k, (x + 34 * k, y), 4 * k).or(circle((x + 10 * k, y - 4.5f * k), 7.5f * k)).or(circle((x + 21 * k, y - 3 * k), 6 * k))
            .cut(box(x - 50, y + 1.6f * k, 200, 40)).or(rounded(x - 8 * k, y - .4f * k, 52 * k, 2.2f * k, 1.1f * k));
        g.fill(cloud, 0xCFEBEC);
        g.fill(curl((x + 10.4f * k, y - 4 * k), 4.2f * k, 150, 1.15f, 1.3f * k, .8f * k), 0x9AD2D8);
        g.fill(curl((x + 21.6f * k, y - 2.4f * k), 3 * k, 150, 1, 1.1f * k, .7f * k), 0x9AD2D8);
    }

    static void kite(Canvas g, float x, float y, float k) => g.at(x, y, () =>
    {
        var p = new Drawing { ink = 1.2f };
        Ramp red = Vermilion, teal = Teal, cloth = 0xFBEBC4;
        p.add(stroke(curve(false, .5f, (-3, 15), (-9, 20), (-5, 26), (-13, 31)), 1.3f), red, 0, 0);
        foreach (var (bx, by, turn) in new[] { (-7.6f, 19f, 20f), (-6f, 25f, -30f) })
            foreach (int side in new[] { -1, 1 })
                p.add(leaf((bx, by), (bx + side * 4.6f, by + side * 2f), 1.9f).turn(turn, (bx, by)), teal, .6f, .3f);
        // The sail and its coloured panels share these corners. The crossing (1, -4) is written
        // out in both panels and both spars, so it has to be moved in four places.
        Point top = (3, -17), right = (17, -2), bottom = (-3, 16), left = (-14, -5);
        var sail = curve(true, .12f, top, right, bottom, left);
        p.add(sail, cloth, 0, 0);
        p.mark(poly(top, left, (1, -4)), red.main, sail);
        p.mark(poly(right, bottom, (1, -4)), teal.main, sail);
        p.mark(sail.cut(sail.move(-.5f, -2)), colour(0x6B2F5C, 80));
        p.mark(line(.9f, top, (1, -4), bottom), 0xA86A3E, sail);
        p.mark(line(.9f, left, (1, -4), right), 0xA86A3E, sail);
        g.draw(p);
    }, k, k);

    // ---- icon, 64 x 64

    static void icon(Canvas g)
    {
        g.fill(rounded(1, 1, 62, 62, 14), Ink);
        var field = rounded(3, 3, 58, 58, 12);
        g.fill(field, 0x74CFE4);
        // The hills run from -10 to 76 and down to 80, past the 64 x 64 picture; the clip keeps
        // them off the dark rim and inside the round corners.
        g.clip(field, () =>
        {
            g.fill(curve(true, .5f, (-10, 80), (-10, 42), (12, 38), (34, 43), (56, 38), (76, 42), (76, 80)), 0xF5F4D4);
            g.fill(curve(true, .5f, (-10, 80), (-10, 56), (14, 45), (40, 52), (74, 46), (74, 80)), 0x7FC391);
            g.fill(curve(true, .5f, (-10, 80), (-10, 60), (20, 57), (46, 60), (74, 54), (74, 80)), 0x4FA07C);
        });
        g.fill(field.cut(field.move(0, 1.6f)), 0xC9F0F4);
        kite(g, 35, 27, 1.28f);
    }
}
