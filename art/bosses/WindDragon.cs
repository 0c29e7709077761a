/*
 * Draws the dragon in two colourings, each as a small looping sheet. sheet makes three bodies and
 * two heads and combines them into six frames, so the head can bob and open its mouth without
 * another body. A body starts as spine, a row of evenly spaced points; thick gives the girth at
 * each point, and fins, ribbon and belly all work from these indices. Head and body share one
 * coordinate system, which is why the neck must end where the head expects it.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The dragon that comes when it is called: cloth, bamboo and weather. It hovers over its point, which lies 77 above the ground.</summary>
static class WindDragon
{
    public static void draw(OutputFolder res)
    {
        AnimatedEffects.pack(res, 17, () => sheet(new(0x3FA9C4, 0xFFF1CC, Saffron, 0xF4D58A)));
        AnimatedEffects.pack(res, 25, () => sheet(new(0xD9503F, 0xFFE3A0, Sun, 0xFFF6DF)));
    }

    sealed record Colours(Ramp scales, Ramp belly, Ramp mane, Ramp horn);

    /// <summary>
    /// Waves is the number of body pictures and therefore also the index of the first head; Hold is
    /// how many steps of the sequence each frame stays.
    /// </summary>
    const int Waves = 3, Hold = 5;

    static SpriteSheet sheet(Colours k)
    {
        // The bodies get waves of -1, 0 and 1. The heads follow as pictures 3 and 4, with the jaw
        // closed and dropped by 5.
        Action<Canvas>[] pieces = [.. Enumerable.Range(0, Waves).Select<int, Action<Canvas>>(i => g => g.draw(body(k, i - 1))), g => g.draw(head(k, 0)), g => g.draw(head(k, 5))];
        (int wave, int x, int y, int mouth)[] moves = [(0, 0, -2, 0), (1, 1, 0, 0), (2, 2, 2, 0), (2, 2, 3, 1), (1, 1, 1, 1), (0, 0, -1, 0)];
        // The body is placed first and the head after it, to cover the end of the neck. The waves
        // run 0, 1, 2, 2, 1, 0, there and back, so the loop has no jump. The sequence has 31
        // entries: one for the start, then six frames of five steps.
        return new(110, pieces, [.. moves.Select(m => new[] { new Placed(m.wave), new Placed(Waves + m.mouth, m.x, m.y) })],
            [0, .. Enumerable.Range(0, moves.Length * Hold).Select(i => i / Hold)]);
    }

    static Drawing body(Colours k, float wave)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1.1f };
        // Some points of the spine move by +w and others by -w, which makes the body ripple. The
        // last two stay fixed, so the same head fits each of the three bodies.
        float w = wave * 2.4f;
        foreach (var (x, y) in new[] { (-92f, 20f), (-96, 36), (-84, 50) })
            p.add(leaf((-70, 34 + w), (x, y + w * 1.6f), 5, 1, 2.4f), k.mane, 1.2f, .6f);
        // one long body from the tail up; it turns over twice, so that its belly always looks down
        var spine = WindDragon.spine((-72, 34 + w), (-52, 51), (-20, 57 - w), (14, 56), (44, 46 + w), (57, 27), (45, 8 - w), (12, 2), (-26, 6 + w), (-52, -4),
            (-66, -28 + w), (-47, -51), (-18, -52 - w), (4, -43), (20, -44));
        // With 109 points this is 36, and the three parts meet at 36 and 72 and end at 108, the
        // last index. The sign that goes with each part names its belly side and flips where the
        // body turns over.
        int third = spine.Length / 3;
        foreach (var (from, outside) in new[] { (0, 1), (third, -1), (2 * third, 1) })
            fins(p, k, spine, from, from + third, outside);
        var form = ribbon(spine, 0, spine.Length - 1, thick, 0);
        // The body covers the roots of the fins, so they have to be added before it. The belly
        // comes after, as marks on top.
        p.add(form, k.scales, 3.4f, 1.1f);
        foreach (var (from, outside) in new[] { (0, 1), (third, -1), (2 * third, 1) })
            belly(p, k, spine, from, from + third, outside, form);
        claw(p, k, (24, 53), 26);
        return claw(p, k, (-30, 3), 150);
    }

    /// <summary>
    /// The girth grows from 3 at the tail to 11.4 at about point 35, so the first third tapers and
    /// the rest is of even thickness.
    /// </summary>
    static float thick(int i) => Math.Min(3 + i * .24f, 11.4f);

    static void fins(Drawing p, Colours k, Point[] spine, int from, int to, int outside)
    {
        for (int i = from + 5; i < to - 2; i += 7)
        {
            var n = (spine[i + 1] - spine[i - 1]).unit;
            // Fins stand on the side away from the belly, hence the minus. At .8 of the girth
            // their roots lie inside the body, and the tips lean back towards the tail.
            var root = spine[i] + n.side * (thick(i) * .8f * -outside);
            p.add(leaf(root, root + n.side * (-9f * outside) - n * 6, 3.6f, 0, 2.6f), k.mane, .9f, .5f);
        }
    }

    static void belly(Drawing p, Colours k, Point[] spine, int from, int to, int outside, SKPath form)
    {
        // it narrows where the body turns over
        float part(int i) => MathF.Min(1, MathF.Min(from == 0 ? 1 : (i - from + .5f) / 7f, (to - i + .5f) / 7f));
        // part narrows the belly over about seven points at both ends of a section, but not at the
        // tip of the tail, where from is 0. The cut with the whole body keeps the pale strip from
        // sticking out at the bends.
        var pale = ribbon(spine, from, to, i => thick(i) * .5f * part(i), outside).and(form);
        p.mark(pale, k.belly.main);
        for (int i = from + 2; i < to - 1; i += 3)
        {
            var n = (spine[i + 1] - spine[i - 1]).unit.side * outside;
            // Cross lines are drawn where the belly has nearly its full width, from the sixth
            // point after a turn; nearer to it they would run beyond the pale strip.
            if (part(i) > .9f)
                p.mark(line(.9f, spine[i] + n * (thick(i) * .12f), spine[i] + n * (thick(i) * .94f)), k.belly.shade);
            if (i % 2 == 0)
                p.mark(stroke(circle(spine[i] - n * (thick(i) * .42f), MathF.Min(2.6f, thick(i) * .36f)), .9f), k.scales.light);
        }
    }

    static Drawing claw(Drawing p, Colours k, Point shoulder, float angle)
    {
        var d = Point.towards(angle);
        // The extra 6 downwards lets the hand hang. The claws below spread round 70 degrees
        // whatever the angle of the arm, so they point down on both sides.
        var hand = shoulder + d * 15 + (0, 6);
        p.add(limb(5, 3.4f, shoulder, shoulder + d * 9, hand), k.scales, 1.4f, .6f);
        for (int i = -1; i <= 1; i++)
            p.add(leaf(hand, hand + Point.towards(70 + i * 34) * 8, 2, 0, 1.6f), k.horn, .6f, .3f);
        return p;
    }

    /// <summary>A smooth line as a row of points.</summary>
    static Point[] spine(params Point[] q)
    {
        using var measure = new SKPathMeasure(curve(false, .5f, q));
        // The steps are equal in length along the curve, so girth and fins do not depend on how
        // the given points are spread. Keep the number divisible by three: 110 would make a third
        // 37 and ask for point 111, which does not exist.
        const int steps = 108;
        return [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var at = measure.GetPosition(measure.Length * i / steps);
            return new Point(at.X, at.Y);
        })];
    }

    /// <param name="outside">0: along the spine; 1 or -1: along one edge of a body twice as thick</param>
    static SKPath ribbon(Point[] spine, int from, int to, Func<int, float> radius, int outside)
    {
        int count = to - from + 1;
        var edge = new Point[count * 2];
        for (int i = from; i <= to; i++)
        {
            // The direction comes from the two neighbours; at the ends the point itself stands in
            // for the missing one.
            var n = (spine[Math.Min(i + 1, spine.Length - 1)] - spine[Math.Max(i - 1, 0)]).unit.side;
            float r = radius(i);
            // The strip is pushed out until its outer edge meets the edge of the body. At a girth
            // of 11.4 and a radius of 5.7 it covers 0 to 11.4 from the spine; at half that radius
            // it covers 5.7 to 11.4.
            var middle = spine[i] + n * (outside == 0 ? 0 : outside * (thick(i) - r));
            edge[i - from] = middle + n * r;
            // One side is filled from the front of the array and the other from its end, so the
            // polygon runs up one side and back down the other without crossing itself.
            edge[^(i - from + 1)] = middle - n * r;
        }
        var band = poly(edge);
        // The whole body gets round ends; a belly strip stays flat, since it has already narrowed
        // there.
        return outside == 0 ? band.or(circle(spine[from], radius(from))).or(circle(spine[to], radius(to))) : band;
    }

    static Drawing head(Colours k, float jaw)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1.1f };
        // All of the head hangs on this point, just beyond the end of the neck at (20, -44).
        Point c = (28, -52);
        foreach (var (x, y, bend) in new[] { (-26f, -12f, 2f), (-30, 2, 0), (-27, 15, -2), (-18, 24, -3) })
            p.add(leaf(c + (-4, 2), c + (x, y), 6.4f, bend, 4), k.mane, 1.4f, .7f);
        p.add(limb(2.6f, 1.4f, c + (-2, -12), c + (-10, -24), c + (-21, -29)), k.horn, .9f, .5f);
        p.add(limb(1.6f, 1, c + (-9, -22), c + (-8, -32)), k.horn, .6f, .4f);
        // lower jaw, tongue, upper head
        p.add(blob(c + (0, 8), c + (14, 9 + jaw * .4f), c + (31, 8 + jaw * 1.3f), c + (26, 14 + jaw * 1.3f), c + (8, 16 + jaw)), k.belly, 1.6f, .5f);
        // The dark throat and the tongue are painted over the lower jaw but under the upper head,
        // which trims their top edge.
        if (jaw > 0)
        {
            p.add(blob(c + (2, 6), c + (32, 5), c + (28, 9 + jaw), c + (8, 12 + jaw * .8f)), 0x5A2438, 0, 0, .5f);
            p.add(leaf(c + (8, 11 + jaw * .4f), c + (32, 9 + jaw * .9f), 3, 1, 2), 0xF0787A, .8f, .4f, .4f, false);
        }
        p.add(blob(c + (-14, 5), c + (-12, -9), c + (1, -15), c + (14, -9), c + (24, -8), c + (34, -2), c + (33, 6), c + (16, 10), c + (-6, 13)), k.scales, 3, 1.1f);
        p.add(blob(c + (10, 2), c + (24, -1), c + (34.4f, 0), c + (33, 6.4f), c + (16, 9.6f)), k.belly, 1.6f, .6f);
        p.add(circle(c + (29, -5.4f), 3.4f), k.scales, 1, .6f);
        p.mark(circle(c + (30.2f, -4.6f), 1.1f), Ink);
        // The teeth follow the lip, which rises towards the nose: the first starts at 7.7 below
        // the middle of the head, the last at about 6.9.
        foreach (float x in new[] { 15f, 22, 28.6f })
            p.add(poly(c + (x, 8.6f - x * .06f), c + (x + 3.4f, 8 - x * .06f), c + (x + 2, 12.4f - x * .06f)), Paper, .3f, 0, .4f);
        p.add(circle(c + (6, -5), 5.4f), k.mane, .9f, .5f, .5f);
        p.add(circle(c + (6.6f, -4.8f), 4), Paper, .6f, 0, .35f, false);
        p.mark(circle(c + (7.8f, -4.2f), 2), Ink);
        p.add(leaf(c + (13, -8), c + (-5, -17), 3.6f, 1, 2), k.mane, 1, .6f);
        p.mark(curl(c + (-5, 4), 4, 170, 1.2f, 1.7f, .9f), k.scales.light);
        // whiskers and beard
        p.add(stroke(curve(false, .5f, c + (29, 2), c + (40, 8), c + (39, 20), c + (46, 27)), 1.7f), k.mane, .5f, .3f);
        // The beard grows from the lower jaw and drops with it by the full amount.
        foreach (float x in new[] { 10f, 17 })
            p.add(leaf(c + (x, 13 + jaw), c + (x - 5, 26 + jaw), 2.8f, 1.4f, 1.6f), k.mane, .8f, .4f);
        return p;
    }
}
