/*
 * Draws the lion in any pose, upright or on all fours, from one set of numbers. frames maps a
 * frame number to an index in poses, and draw turns such a pose into a drawing through upright or
 * onFours. Both work out a few joints first, then paint from the far side to the near one, because
 * later shapes cover earlier ones. Face, tail, paws, wool and scales come from shared helpers,
 * which add to the drawing they are given.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The lion of the festival without its dancers: it stands up like them, and in anger drops on all fours.</summary>
static class StormLion
{
    /// <param name="paw">angle of the raised near paw, in degrees</param>
    public readonly record struct Pose(float crouch = 0, float lean = 0, float paw = 70, float farPaw = 60, float mouth = 0, float forward = 0, float lift = 0);

    /// <summary>
    /// These are indices into poses, so their order must match the order of the entries there; a
    /// pose put in the middle moves all the later ones.
    /// </summary>
    const int Rest = 0, Breath = 1, Duck = 2, Spring = 3, Reach = 4, Claw = 5, Tear = 6, Claw2 = 7, Tear2 = 8, Rear = 9, Slam = 10, Roar = 11;

    /// <summary>
    /// The first entry is new(0) and not new(), because new() on a struct skips the default values
    /// of the parameters. Both paws would then be at 0 degrees instead of 70 and 60, and on all
    /// fours they would count as raised.
    /// </summary>
    public static readonly Pose[] poses =
    [
        new(0), new(1.6f, 1, 66, 64, .2f), new(6, -5, 104, 98), new(-2, 6, -70, -60, .6f, 2, 6),
        new(2, -8, -120, 40, .3f, -3), new(1, 8, -20, 60, 1, 4), new(3, 14, 50, 100, 1, 7),
        new(2, 4, 90, -40, .7f, 4), new(3, 14, 110, 30, 1, 8), new(1, -6, -100, -95, .4f, -2), new(6, 12, 40, 46, 1, 6), new(1, 9, 60, 50, 1.3f, 4),
    ];

    /// <summary>The pose of each of the 41 frames; both forms know the moves of both.</summary>
    public static readonly int[] frames =
    [
        Rest, Breath, Breath, Breath, Duck, Duck, Reach, Reach, Rear, Claw, Tear, Claw,
        Spring, Duck, Tear, Claw2, Claw2, Tear2, Tear2, Slam, Rear, Slam, Slam, Breath,
        Slam, Spring, Slam, Spring, Slam, Slam, Slam, Slam, Duck, Duck, Rear, Roar,
        Roar, Rest, Breath, Breath, Rest,
    ];

    /// <summary>
    /// Each number becomes a ramp of tones, from which the code below also takes single ones such
    /// as gold.shade.
    /// </summary>
    static readonly Ramp red = 0xD9463C, gold = Sun, mane = 0xF6EBD2, teal = 0x2F9C94, cream = 0xFFE9C0, dark = 0x5A2438;

    public static Drawing draw(Pose m, bool low)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1.05f };
        if (low)
            onFours(p, m);
        else
            upright(p, m);
        return p;
    }

    static void upright(Drawing p, Pose m)
    {
        // Crouching moves the joints down and lifting moves them up. The head follows y by 1.1,
        // the chest by 1 and the hip by .7, so the figure folds together: at a crouch of 6 the hip
        // sinks 4.2 and the head 6.6.
        float f = m.forward, y = m.crouch - m.lift;
        Point hip = (f * .3f - 2, -27 + y * .7f), chest = (f + m.lean * .3f, -43 + y), head = (f + 4 + m.lean * .7f, -60 + y * 1.1f);
        tail(p, hip + (-8, 2), m);
        // The far arm goes in before the legs and body, which hide its shoulder; the near arm
        // comes last and may pass in front of the face.
        paw(p, chest + (10, 0), m.farPaw, false);
        foreach (var (x, near) in new[] { (7f, false), (-7, true) })
        {
            // The far leg takes the shade of gold as its main tone, which sets it back behind the
            // near one.
            Ramp cloth = near ? gold : rgb(gold.shade);
            // The foot ignores forward and lean, so the feet keep their place while the body moves
            // over them. Of the pose, lift alone raises them.
            float foot = x * 1.35f;
            p.add(limb(6.6f, 4.8f, hip + (x, 1), (foot + (near ? -3 : 1.6f), -14 + y * .3f), (foot, -7 - m.lift)), cloth, 2, .6f);
            p.add(fringe((foot, -7 - m.lift), 6), mane, .8f, .4f);
            p.add(capsule((foot - 2, -3.4f - m.lift), 3.6f, (foot + 5.4f, -3 - m.lift), 3.2f), red, 1.4f, .5f);
        }
        var body = blob(chest + (-10, -8), chest + (0, -11), chest + (10, -8), hip + (13, -2), hip + (9, 5.4f), hip + (-9, 5.4f), hip + (-13, -2));
        p.add(body, red, 3.2f, 1);
        scales(p, body, (hip + chest) * .5f);
        p.add(fringe(hip + (0, 4.4f), 12), mane, 1, .5f);
        p.add(stroke(curve(false, .5f, hip + (-12, -5), hip + (0, -2.4f), hip + (12, -5)), 3.4f, false), teal, .9f, .5f, .4f, false);
        p.add(circle(hip + (1, -2.6f), 3.4f), gold, 1, .6f);
        face(p, head, m);
        paw(p, chest + (-9, 2), m.paw, true);
    }

    static void onFours(Drawing p, Pose m)
    {
        float f = m.forward, y = m.crouch - m.lift;
        // The rump follows y by .4 and the head by 1.2, so a crouch lowers mostly the front. Lean
        // pushes the head forward and also raises it a little.
        Point rump = (-21 + f * .3f, -22 + y * .4f), shoulder = (9 + f, -24 + y), head = (21 + f + m.lean * .4f, -32 + y * 1.2f - m.lean * .2f);
        tail(p, rump + (-6, -4), m);
        leg(p, rump + (7, 4), (-12, -3 - m.lift), false);
        frontLeg(p, shoulder + (8, 4), m.farPaw, m.lift, false);
        var body = blob(rump + (-9, -4), rump + (-1, -11), shoulder + (0, -12), shoulder + (10, -2), shoulder + (4, 9), rump + (2, 10), rump + (-8, 7));
        p.add(body, red, 3.2f, 1);
        scales(p, body, (rump + shoulder) * .5f);
        p.add(fringe((rump + shoulder) * .5f + (0, 9), 15), mane, 1, .5f);
        for (int i = 0; i < 4; i++)
            p.add(leaf(rump + (i * 7.4f - 4, -9.6f - i * .4f), rump + (i * 7.4f - 9, -17 - i * .6f), 2.8f, .6f, 1.8f), gold, .8f, .4f);
        leg(p, rump + (-3, 3), (-24, -3 - m.lift), true);
        face(p, head, m);
        frontLeg(p, shoulder + (-2, 5), m.paw, m.lift, true);
    }

    /// <summary>Stands on the ground unless it is raised to strike.</summary>
    static void frontLeg(Drawing p, Point shoulder, float angle, float lift, bool near)
    {
        // Angles grow downwards, with 90 pointing at the ground. From 35 on the limb is a standing
        // leg, whose foot shifts with the angle: 70 puts it 2.9 ahead of the shoulder, 104 puts it
        // 2.6 behind. Below 35 it is a raised paw, stopped at -50, so the -120 of Reach does not
        // swing back over the head.
        if (angle < 35)
            paw(p, shoulder, Math.Max(angle, -50), near);
        else
            leg(p, shoulder, (shoulder.x + (88 - angle) * .16f, -3 - lift), near);
    }

    static void leg(Drawing p, Point hip, Point foot, bool near)
    {
        // The knee lies 55 percent of the way down and 2 to the left, so the leg stays bent even
        // when hip and foot are in line.
        p.add(limb(6.6f, 4, hip, hip + (foot - hip) * .55f + (-2, 0), foot - (0, 3)), near ? gold : rgb(gold.shade), 2, near ? .6f : 0);
        p.add(fringe(foot - (0, 3), 5.8f), mane, .8f, .4f);
        p.add(capsule(foot + (-1.6f, 0), 3.4f, foot + (5, .4f), 3), red, 1.2f, .5f);
    }

    static void paw(Drawing p, Point shoulder, float angle, bool near)
    {
        // The hand is 17 from the shoulder along the angle; the elbow, at 9, is pushed 2 to the
        // side to bend the arm.
        var d = Point.towards(angle);
        var hand = shoulder + d * 17;
        p.add(limb(5.4f, 4, shoulder, shoulder + d * 9 - d.side * 2, hand), near ? gold : rgb(gold.shade), 1.8f, near ? .6f : 0);
        // A fringe is built level, which suits an arm that hangs at 90 degrees. Turning it by the
        // difference keeps it across the wrist at other angles.
        p.add(fringe(hand - d * 1.5f, 5.4f).turn(angle - 90, hand - d * 1.5f), mane, .8f, .4f);
        p.add(circle(hand + d * 3, 4.4f), red, 1.4f, .6f);
        for (int i = -1; i <= 1; i++)
        {
            var claw = Point.towards(angle + i * 34);
            // The claws start 3.4 from the middle of a pad with radius 4.4, so no gap opens
            // between them and the pad.
            p.add(leaf(hand + d * 3 + claw * 3.4f, hand + d * 3 + claw * 8.4f, 1.5f, 0, 1.2f), Paper, .4f, 0, .35f);
        }
    }

    static void tail(Drawing p, Point root, Pose m)
    {
        // The root stays on the body while the rest of the tail moves with the lean. The tuft
        // needs the same sway to stay on the tip.
        float sway = m.lean * .3f;
        p.add(limb(2.6f, 1.8f, root, root + (-9, -4 + sway), root + (-12, -14 + sway)), red, 1, .4f);
        foreach (var (x, y) in new[] { (-23f, -17f), (-19, -26), (-10, -28) })
            p.add(leaf(root + (-11.6f, -13 + sway), root + (x, y + sway), 4, .6f, 2), mane, 1, .5f);
    }

    /// <summary>A hem of white wool.</summary>
    static SKPath fringe(Point c, float half)
    {
        var form = rounded(c.x - half, c.y - 2, half * 2, 3.4f, 1.7f);
        // At least three tufts, even on a narrow cuff: a half width of 5.4 would give two, while
        // 12 gives five. Their radius is 1.25 times half their spacing, so neighbours overlap and
        // merge into one outline.
        int n = Math.Max(3, (int)(half / 2.1f));
        for (int i = 0; i < n; i++)
            form = form.or(circle(c + (-half + half * 2 * (i + .5f) / n, 1.2f), half / n * 1.25f));
        return form;
    }

    static void scales(Drawing p, SKPath body, Point c)
    {
        // one path for all: cutting each to the body takes too long
        using var b = new SKPathBuilder();
        for (int row = 0; row < 3; row++)
            for (int i = -3; i <= 3; i++)
            {
                // The middle row is shifted by half a step of 7, so the scales interlock like
                // bricks.
                var middle = c + (i * 7 + row % 2 * 3.5f, row * 5.4f - 4.6f);
                b.AddPath(line(.9f, middle + (-3.5f, -3.4f), middle, middle + (3.5f, -3.4f)));
            }
        p.mark(b.Detach().and(body), gold.main);
    }

    static void face(Drawing p, Point c, Pose m)
    {
        // A mouth of 1 drops the jaw by 7. Points at the back of the jaw move by about half of
        // that and the front by all of it, as on a hinge.
        float jaw = m.mouth * 7;
        // mane
        for (int i = 0; i < 9; i++)
        {
            // The nine tufts run from 95 to 295 degrees, from below the chin round the back of the
            // head to above the brow. The face side stays free, and the head painted later covers
            // their inner halves.
            var d = Point.towards(95 + i * 25);
            p.add(circle(c + new Point(-2 + d.x * 15.6f, 1 + d.y * 15.6f), 5.4f), mane, 1.4f, .6f, .4f);
            p.mark(curl(c + new Point(-2 + d.x * 15.6f, 1.4f + d.y * 15.6f), 2.4f, 200, .9f, 1, .6f), mane.shade);
        }
        p.add(leaf(c + (2, -12), c + (6, -27), 3.6f, -1.4f, 2.8f), gold, 1.2f, .6f);
        foreach (var (x, y) in new[] { (-8f, -12f), (13, -10.6f) })
            p.add(leaf(c + (x, y), c + (x * 1.5f - 1, y - 8), 4, 0, 2.6f), red, 1.2f, .5f);
        // lower jaw, then the upper head over it
        p.add(blob(c + (0, 8 + jaw * .4f), c + (9, 9 + jaw * .5f), c + (18, 7.6f + jaw), c + (14, 14 + jaw), c + (3, 14 + jaw)), red, 1.6f, .5f);
        // With a drop of 1 or less the upper head covers the gap, so throat and tongue are left
        // out. Even the .2 of Breath gives 1.4 and shows them.
        if (jaw > 1)
        {
            p.add(blob(c + (1, 7), c + (18, 6), c + (16, 9 + jaw * .9f), c + (4, 10 + jaw * .8f)), dark, 0, 0, .5f);
            p.add(leaf(c + (6, 8 + jaw * .8f), c + (19, 10 + jaw * 1.2f), 2.6f, 0, 1.6f), 0xF0787A, .8f, .4f, .4f, false);
        }
        p.add(blob(c + (-11, 4), c + (-9, -9), c + (2, -14), c + (13, -9), c + (20, 1), c + (19, 7), c + (8, 9.6f), c + (-6, 10)), red, 2.6f, 1);
        // muzzle with a row of white wool, teeth
        p.add(blob(c + (6, 3), c + (13, -1), c + (20.6f, 2), c + (20, 7.4f), c + (12, 9), c + (6, 7.4f)), cream, 1.4f, .6f);
        p.add(oval(c + (18, .8f), 2.8f, 2), dark, .4f, .3f, .4f);
        foreach (var x in new[] { 9f, 14.6f })
            p.add(poly(c + (x, 8), c + (x + 3, 7.6f), c + (x + 1.6f, 11.6f)), Paper, .3f, 0, .4f);
        // eyes like drums, brows like flames
        foreach (var (x, r) in new[] { (1f, 5.2f), (11.6f, 4.3f) })
        {
            var eye = circle(c + (x, -3.4f), r);
            p.add(eye, gold, .8f, .4f, .5f);
            p.add(circle(c + (x + .5f, -3.2f), r * .74f), Paper, .6f, 0, .35f, false);
            p.mark(circle(c + (x + 1.3f, -2.6f), r * .4f), Ink);
            // The test on x tells the two eyes apart and mirrors the brows: they start close
            // together at 6.4 and 7.2 and rise outwards to -6 and 18.6.
            p.add(leaf(c + (x + (x < 5 ? 5.4f : -4.4f), -6.4f), c + (x + (x < 5 ? -7 : 7), -12.4f), 2.6f, x < 5 ? .8f : -.8f, 1.6f), teal, .8f, .5f);
        }
        p.mark(curl(c + (-5.6f, 4.4f), 3, 170, 1.2f, 1.4f, .8f), gold.main);
    }
}
