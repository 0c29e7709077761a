/*
 * Draws the wind master into two sprite sheets and keeps the head and suit he wears. draw asks
 * sheet for each effect; sheet gives every distinct pose one picture through figure, lets the
 * frames share those pictures, and sets the gusts behind them. back and front are handed to the
 * head as callbacks for painting the kite and the hair.
 */
using static Quorvane.Art.Heads;

namespace Quorvane.Art;

/// <summary>An old master of the wind, a head taller than others, with his kite on his back. He casts and rises (102), whirls and dashes (103).</summary>
static class KiteMaster
{
    const float Size = 1.3f;

    public static readonly Head head = new(SkinA, 0xF4EEE4, Vermilion, back, front) { stripes = Vermilion };
    public static readonly Suit suit = new(Cut.Wrap, SkinA, 0x4A3A6E, Sun, Vermilion, 0x3A3350, Sun, 0x38213A);

    // by frame of the figure table
    static readonly int[] casting = [0, 20, 24, 18, 22, 19], rising = [24, 7, 8, 12, 9];
    static readonly int[] whirling = [0, 20, 18, 9, 10, 9, 10, 9, 10, 13, 13, 14, 19], dashing = [16, 25, 16, 25];

    public static void draw(OutputFolder res)
    {
        // Here frames 0 to 5 are the casting and 6 to 10 the rising; the sequence runs through the
        // casting and holds frame 5. In 103 the whirl takes frames 0 to 12, the dash 13 to 16 and
        // the gusts 17 to 19, so a pose added to either list shifts the gust numbers in its
        // sequence.
        AnimatedEffects.pack(res, 102, () => sheet([.. casting, .. rising], [0, 1, 2, 3, 4, 5, 5, 5]));
        // his shot flies as a trail of the same sprite's last frames
        AnimatedEffects.pack(res, 103, () => sheet([.. whirling, .. dashing], [17, 17, 17, 18, 18, 19, 19], gust, gust, gust));
    }

    static SpriteSheet sheet(int[] poses, int[] sequence, params Action<Canvas, int>[] more)
    {
        Action<Canvas>[] figures = [.. poses.Distinct().Select<int, Action<Canvas>>(pose => g => figure(g, pose))];
        Action<Canvas>[] extra = [.. more.Select<Action<Canvas, int>, Action<Canvas>>((draw, i) => g => draw(g, i))];
        int[] distinct = [.. poses.Distinct()];
        // A frame holds the index of its pose among the distinct ones, not the pose number: in 102
        // frame 6 is pose 24 again and reuses picture 2, so 11 frames need 10 pictures.
        Placed[][] frames = [.. poses.Select(pose => new[] { new Placed(Array.IndexOf(distinct, pose)) }), .. extra.Select((_, i) => new[] { new Placed(distinct.Length + i) })];
        return new(88, [.. figures, .. extra], frames, sequence);
    }

    static void figure(Canvas g, int pose)
    {
        var f = Poses.frames[pose];
        piece(f.head, Heads.draw(head, f.head.piece));
        piece(f.legs, Clothes.legs(suit, f.legs.piece));
        piece(f.body, Clothes.body(suit, f.body.piece));
        void piece((int piece, int x, int up) place, Drawing drawing)
        {
            // Enlarging by 1.3 would thicken the ink as well, so it is first divided by 1.196 and
            // ends about 9 percent heavier. This changes the drawing itself, which therefore must
            // not be shared.
            drawing.ink /= Size * .92f;
            g.at(place.x * Size, -place.up * Size, drawing, Size, Size);
        }
    }

    static void gust(Canvas g, int i)
    {
        // For i of 0, 1 and 2 the radius is 16, 12 and 8, so one method gives all three steps of
        // the shrinking trail.
        float r = 16 - i * 4;
        Point c = (0, -38);
        g.fill(swoosh(c, r, -80, 80, r * .6f, .5f), Glow.Wind.edge);
        g.fill(swoosh(c, r * .94f, -64, 64, r * .36f, .5f), 0xFFFFFF);
        g.fill(curl(c - (r * .3f, 0), r * .5f, 200, 1.2f, r * .2f, r * .1f), Glow.Wind.middle);
    }

    // ---- white hair, and the kite behind it

    static void back(Drawing p, Head k, int view)
    {
        float b = stream(view);
        Point top = (1, -9), right = (16, 11), bottom = (2, 32), left = (-13, 13);
        foreach (var (x, y) in new[] { (-16f, 27f), (-12, 32) })
            p.add(leaf(bottom - (1, 4), (x + b * 2, y + b), 2.2f, 2, .7f), Vermilion, .7f, .3f);
        var kite = curve(true, .1f, top, right, bottom, left);
        p.add(kite, Cream, 0, 0);
        p.mark(poly(top, left, (1.4f, 12)), Teal, kite);
        p.mark(poly(bottom, left, (1.4f, 12)), Vermilion, kite);
        // The kite minus a copy moved right and up leaves a thin rim, which darkens the lower left
        // edges.
        p.mark(kite.cut(kite.move(.8f, -1.6f)), colour(0x6B2F5C, 80));
        p.mark(line(1, top, (1.4f, 12), bottom), Wood, kite);
        p.mark(curl((-5, 12), 3.6f, 170, 1.2f, 1.7f, .9f), Paper, kite);
        p.add(blob((4, 2.4f), (7.6f, -2.4f), (11.6f, -.4f), (11, 4.4f), (6, 5.4f)), k.hair);
        p.add(blob((4.6f, 12.5f), (7.6f, 7), (13, 4), (19.6f, 6), (22, 10), (14, 13), (8.6f, 18.6f), (5, 17.6f)), k.hair);
    }

    static void front(Drawing p, Head k, int view)
    {
        float e = turn(view);
        p.add(leaf((17 + e, 17.4f), (10.6f + e, 21.4f), 1.2f, -1, .5f), k.hair, .5f, 0);
        p.add(leaf((17.4f + e, 17.4f), (23.4f + e, 21), 1.2f, 1, .5f), k.hair, .5f, 0);
        p.add(blob((14.6f + e, 18.8f), (19.4f + e, 18.8f), (18.6f + e, 23), (16.6f + e, 27), (15.2f + e, 23)), k.hair, 1, .4f);
        p.add(curve(true, .5f, (5, 14), (5.8f, 6), (12.6f, 2.2f), (20.8f, 4.2f), (23.4f, 10.4f), (18, 7.8f), (12.6f, 8.6f), (9.6f, 11.6f), (8.6f, 16.8f), (6, 17.4f)), k.hair, 1.2f, .6f);
        p.add(limb(1.1f, 1.1f, (5, 4.2f), (8, 5.2f), (11.2f, 4)), k.accent, .6f, .3f);
        // The two leaves mirror each other: without the shift e they start at 15.8 and 17.2, near
        // the middle, and point outwards, with opposite tilts.
        foreach (var (x, tilt) in new[] { (13.4f, 16f), (19.4f, -16) })
            p.add(leaf((x + e + (x < 16 ? 2.4f : -2.2f), 12.7f), (x + e + (x < 16 ? -3 : 3), 12.2f), 1.2f, 0, .6f).turn(tilt, (x + e, 12.4f)), k.hair, .4f, 0, .5f);
        ear(p, k, (8.2f, 15.6f));
    }
}
