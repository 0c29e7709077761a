/*
 * Draws the drum as one layered picture per pose, built from the far arm forward to the near one.
 * Bosses passes the poses to draw by index, so a place in the array is a frame number. The origin
 * lies at the feet with y growing downwards; nearly everything hangs on the centre c, which a pose
 * moves as a whole, while the feet follow only in part.
 */
namespace Quorvane.Art;

/// <summary>A festival drum that beats itself, and others. It walks, lunges and strikes.</summary>
static class GreatDrum
{
    /// <param name="near">where the near stick points, in degrees</param>
    public readonly record struct Pose(float near, float far, float squash = 0, float step = 0, float forward = 0, bool open = false);

    /// <summary>
    /// The order is fixed by the frame numbers: 0 and 1 stand, 2 to 4 walk, 5 and 6 lunge, 7 to 11
    /// strike. Inserting a pose would shift the later ones.
    /// </summary>
    public static readonly Pose[] poses =
    [
        new(-118, -50), new(-112, -56, 1.4f), // standing
        new(-128, -40, 0, 4), new(-116, -52, 1.2f), new(-104, -64, 0, -4), // walking
        new(-60, -24, 2, 3, 4, true), new(20, 24, 0, 6, 9, true), // lunging
        new(-126, -90, 2), new(-140, -110, -1.4f, 0, -2), new(-30, -10, 1, 2, 5, true), new(22, 40, 2.4f, 3, 7, true), new(40, 12, 1, 1, 3), // striking
    ];

    public static Drawing draw(Pose m)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1 };
        Ramp wood = 0xC5503F, skin = 0xF6E7C4, gold = Sun, foot = 0x7A4038, stick = Bamboo;
        float f = m.forward, s = m.squash;
        // squash only lowers the body here, without flattening it; negative values raise it.
        Point c = (f, -28 + s);
        arm(p, c + (13, -4), m.far, stick, skin, false);
        foreach (int side in new[] { 1, -1 })
        {
            // The hips take the full forward but the feet .4 of it, so a lunge leans over them. A
            // step of 4 puts the feet at 5.8 and -5.8 and lifts the first; -4 puts them at 12.2
            // and -12.2 and lifts the other. Steps up to 2 lift neither.
            float x = side * 9 - side * m.step * .8f + f * .4f, lift = side * m.step > 2 ? -2 : 0;
            p.add(limb(3.6f, 3, (f + side * 8, -10 + s), (x, -4 + lift)), rgb(wood.shade), 1, .3f);
            p.add(capsule((x - 1.6f, -3 + lift), 3.1f, (x + 4, -2.7f + lift), 2.7f), foot, 1.2f, .5f);
        }
        // the barrel lies on its side: we see its skin, which is the face
        p.add(rounded(c.x - 22, c.y - 20, 40, 40, 17), wood, 3, 1);
        // Seven studs from 110 to 254 degrees, along the left side where the barrel shows beside
        // the skin.
        for (int i = 0; i < 7; i++)
        {
            var d = Point.towards(110 + i * 24);
            p.add(circle(c + new Point(-3 + d.x * 17.4f, d.y * 18.4f), 1.6f), gold, .5f, .4f, .35f, false);
        }
        p.add(oval(c + (4, 0), 16.6f, 18.4f), gold, 2, .8f);
        var face = oval(c + (4.6f, 0), 14.4f, 16.2f);
        p.add(face, skin, 2.4f, .7f);
        p.mark(curl(c + (5, 8.6f), 4, 170, 1.2f, 1.6f, .8f), mix(skin.main, wood.main, .35f), face);
        // The eyes lie evenly around 4.6, the middle of the face, and opposite lid angles make the
        // frown symmetrical.
        foreach (var (x, lid) in new[] { (-1.2f, 17f), (10.4f, -17) })
        {
            var eye = circle(c + (x, -3.4f), 4.3f);
            p.add(eye, Paper, .7f, 0, .5f);
            p.mark(circle(c + (x + 1.2f, -2.4f), 2.2f), Ink, eye);
            p.mark(box(c.x + x - 7, c.y - 13.6f, 14, 8.4f).turn(lid, c + (x, -3.4f)), skin.shade, eye);
            p.mark(line(1.9f, c + (x - 5, -7.4f), c + (x + 5, -7.4f)).turn(lid, c + (x, -6)), Ink);
        }
        if (m.open)
        {
            var mouth = blob(c + (-1, 4.4f), c + (5, 3), c + (11, 4.4f), c + (9.4f, 11), c + (5, 12.4f), c + (.6f, 11));
            p.add(mouth, 0x5A2438, 0, 0, .5f);
            foreach (float x in new[] { 1.4f, 8.4f })
                p.mark(poly(c + (x - 1.6f, 3.4f), c + (x + 1.6f, 3.4f), c + (x, 7)), Paper, mouth);
        }
        else
        {
            p.mark(line(1.4f, c + (.6f, 6.6f), c + (5, 4.8f), c + (9.6f, 6.6f)), skin.line);
        }
        // a cord of straw, as round anything holy
        p.add(stroke(curve(false, .5f, c + (-19.4f, -10), c + (-8, -21.4f), c + (8, -21.4f)), 3.2f), 0xE9CC7E, .9f, .5f);
        foreach (var (x, y) in new[] { (-17f, -13f), (-9, -19.6f) })
            p.add(poly(c + (x, y), c + (x - 3, y + 3), c + (x - .6f, y + 5), c + (x - 3.4f, y + 9), c + (x + 1.6f, y + 7), c + (x + 2, y + 2)), Paper, .5f, 0, .35f);
        // Last, so that this arm and its stick pass in front of the barrel and face.
        arm(p, c + (-15, 5), m.near, stick, skin, true);
        return p;
    }

    /// <summary>
    /// The hand is 12 from the shoulder, and the stick points 12 degrees further than the arm. It
    /// starts 4 behind the hand and ends 17 beyond it; the hand is drawn last to close around it.
    /// </summary>
    static void arm(Drawing p, Point shoulder, float angle, Ramp stick, Ramp tip, bool near)
    {
        var d = Point.towards(angle);
        var hand = shoulder + d * 12;
        p.add(limb(3, 2.6f, shoulder, shoulder + d * 6 + d.side * -2, hand), 0xC5503F, 1, near ? .5f : 0);
        var end = hand + Point.towards(angle + 12) * 17;
        p.add(limb(1.5f, 1.4f, hand - Point.towards(angle + 12) * 4, end), stick, .7f, .4f);
        p.add(oval(end, 4.4f, 3.6f).turn(angle, end), tip, 1.2f, .6f);
        p.add(circle(hand, 3.3f), 0xE9A06A, 1, .5f);
    }
}
