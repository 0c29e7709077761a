/*
 * Draws the kettle for one pose, from the parts behind the body to the face in front. Bosses takes
 * each index in the array as a frame number. Most points pass through the local function at, which
 * squashes them around the centre c and then leans them around foot0, so that the parts stay
 * together; the feet are placed without it.
 */
namespace Quorvane.Art;

/// <summary>A kettle that boiled over long ago. It charges, spits steam from its spout at (45, -25), and slams down.</summary>
static class IronKettle
{
    /// <param name="steam">how far the lid is off</param>
    public readonly record struct Pose(float squash = 0, float lift = 0, float lean = 0, float forward = 0, float steam = 0, float step = 0, bool open = false);

    /// <summary>
    /// The index is the frame number, so the order must stay. new() zeroes the struct without
    /// running its constructor, which matches the written defaults only as long as those are zero
    /// and false.
    /// </summary>
    public static readonly Pose[] poses =
    [
        new(), new(1.6f, steam: 1), // standing
        new(0, 2, -4), new(4, 0, 0, 2, 5, open: true), new(3.4f), new(-3, 12, -8, -2, 3), new(-2, 17, 4, 2, 4), // slamming: 3 lands, 4 to 6 leap
        new(2.4f, 0, -10, -4, 2, -3), new(-1, 2, 12, 5, 4, 5, true), new(0, 0, 8, 7, 2, -4, true), // charging
        new(2, 0, -7, -2, 3), new(-1.4f, 0, 3, 1, 7, open: true), new(0, 0, 1, 0, 4, open: true), // shooting
    ];

    public static Drawing draw(Pose m)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1 };
        Ramp iron = 0x5E6A8C, rim = 0x8C97B8, copper = 0xE08A4A, foot = 0x46506E;
        Point c = (m.forward, -23 + m.squash - m.lift), foot0 = (m.forward, -2 - m.lift);
        // A squash of 4 lowers the centre by 4, widens the body to 1.056 and flattens it to .912;
        // negative values stretch it.
        float wide = 1 + m.squash * .014f, tall = 1 - m.squash * .022f;
        // Scaling comes before turning, so the body is squashed along its own axes. In pose 3,
        // at(23, -2) gives about (26.3, -20.8).
        Point at(float x, float y) => turned(c + new Point(x * wide, y * tall));
        Point turned(Point q)
        {
            // With y downwards, a positive lean tips the top to the right, towards the spout.
            var (sin, cos) = MathF.SinCos(m.lean * MathF.PI / 180);
            var d = q - foot0;
            return foot0 + new Point(d.x * cos - d.y * sin, d.x * sin + d.y * cos);
        }

        // handle behind, spout in front
        p.add(stroke(curve(false, .5f, at(-17, -10), at(-15, -27), at(0, -33), at(15, -27), at(17, -10)), 3.6f), copper, 1.2f, .6f);
        foreach (float x in new[] { -12f, 1, 13 })
        {
            // The middle leg swings against the outer two. Hips lean with the body, but feet do
            // not, and they rise by only .7 of lift, so the legs stretch in a leap.
            float step = x == 1 ? -m.step : m.step;
            p.add(limb(3.4f, 2.6f, at(x, 12), (c.x + x * 1.05f + step, -2.8f - m.lift * .7f)), foot, 1.2f, .4f);
        }
        // Before the body, which covers the root of the spout.
        p.add(limb(5.4f, 3.4f, at(15, 4), at(26, 1), at(32, -9), at(38, -12)), iron, 2, .8f);
        p.add(oval(at(39.4f, -12.6f), 3, 4.4f).turn(m.lean + 30, at(39.4f, -12.6f)), copper, .9f, .5f);
        var body = blob(at(-14, -15), at(0, -18), at(14, -15), at(23, -2), at(18, 13), at(0, 17), at(-18, 13), at(-23, -2));
        p.add(body, iron, 3.4f, 1.1f);
        p.mark(line(1.1f, at(-21, 8), at(0, 12), at(21, 8)), iron.deep, body);
        // The outer studs sit up to 2.4 higher than the middle one, following the curve of the
        // belly.
        for (int i = 0; i < 5; i++)
            p.mark(circle(at(-16 + i * 8, 11.6f - MathF.Abs(i - 2) * 1.2f), 1.3f), rim.main, body);
        p.mark(curl(at(-13, -3), 4.6f, 170, 1.2f, 1.8f, .9f), iron.light, body);
        // lid and steam
        if (m.steam > 0)
            foreach (var (x, y, r) in new[] { (-7f, -1f, 4.4f), (0, -3.4f, 5.6f), (7, -1, 4.2f) })
                p.add(circle(at(x * 1.3f, -18 - m.steam * .6f + y), r * (.6f + m.steam * .07f)), 0xEEF4F6, 1, .4f, .35f);
        // The lid rises by the full steam and the puffs by .6 of it, so they fill the gap beneath
        // and the lid overlaps them.
        float lid = -18 - m.steam;
        p.add(blob(at(-12, lid + 1), at(-9, lid - 3.6f), at(0, lid - 5.6f), at(9, lid - 3.6f), at(12, lid + 1), at(0, lid + 2.6f)), copper, 1.6f, .8f);
        p.add(circle(at(0, lid - 7.4f), 2.7f), rim, .9f, .5f);
        // face
        foreach (var (x, tilt) in new[] { (1f, 18f), (13.4f, -18) })
        {
            var eye = circle(at(x, -3), 4.4f);
            p.add(eye, 0xFFE9A8, .7f, 0, .5f);
            p.mark(circle(at(x + 1.2f, -2), 2.1f), 0xB5332F, eye);
            // This box is built upright at a turned point, so the lean must be added to its angle.
            // The brow below joins two points that at has already leaned, and takes only the tilt.
            p.mark(box(at(x, 0).x - 7, at(x, -3).y - 11, 14, 9).turn(tilt + m.lean, at(x, -3)), iron.shade, eye);
            p.mark(line(2, at(x - 5, -7.6f), at(x + 5, -7.6f)).turn(tilt, at(x, -6.6f)), iron.line);
        }
        // Open and shut mouths are both filled shapes, so one mark serves either, with the glow
        // added only when open.
        var mouth = m.open ? blob(at(2, 4.6f), at(7, 3.4f), at(12.4f, 4.6f), at(11, 10), at(7, 11), at(3.2f, 10)) : stroke(curve(false, .5f, at(2.6f, 7), at(7, 5), at(11.6f, 7)), 1.5f);
        p.mark(mouth, m.open ? 0xFF8A3Du : rgb(iron.line));
        if (m.open)
            p.mark(blob(at(4, 6.4f), at(7, 5.6f), at(10.4f, 6.4f), at(9.4f, 9.4f), at(7, 9.8f), at(4.6f, 9.4f)), 0xFFE08A);
        return p;
    }
}
