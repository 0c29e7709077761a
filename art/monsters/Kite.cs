/*
 * Builds one frame of the kite around the point c, which carries forward and squash, so that tail,
 * sail and face shift together. Lean is not read here, because Monsters.flyer turns the whole
 * canvas by it before this drawing goes on. The tail comes first and the sail over it, then the
 * sail's colours, rims and sticks, and the face last. The open flag both fills the sail and opens
 * the mouth.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A kite that broke loose and likes it.</summary>
static class Kite
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp cloth = 0xFBEBC4, red = Vermilion, teal = 0x3E9C8C;
        float wave = m.step, s = m.squash;
        Point c = (m.forward, s);
        p.add(stroke(curve(false, .5f, c + (-4, -12), c + (-9, -8 + wave), c + (-6, -3 - wave), c + (-12, 1 + wave)), 1.1f), red, 0, 0);
        // The bows sit at the tail's last three points and share their wave signs; whoever bends
        // the tail must move them too.
        foreach (var (x, y, turn) in new[] { (-8.4f, -8f + wave, 20f), (-7, -3.6f - wave, -30), (-12, 1 + wave, 15) })
        {
            var knot = c + (x, y);
            p.add(leaf(knot, knot - (3.8f, 1.8f), 1.5f).turn(turn, knot), teal, .6f, .3f);
            p.add(leaf(knot, knot + (3.6f, 1.8f), 1.5f).turn(turn, knot), teal, .6f, .3f);
        }
        // wind fills the sail: it bulges when it strikes
        float full = m.open ? 1.6f : 0;
        // In open frames the top rises to -37.6 and the sides reach 18.6 and -15.6, while the
        // bottom stays, as the tail hangs there.
        Point top = c + (2, -36 - full), right = c + (17 + full, -22.5f), bottom = c + (-3.5f, -9.4f), left = c + (-14 - full, -25);
        var sail = curve(true, .14f + full * .08f, top, right, bottom, left);
        p.add(sail, cloth, 0, 0);
        Point cross = c + (-.2f, -24);
        p.mark(poly(top, left, cross), red.main, sail);
        p.mark(poly(right, bottom, cross + (1.6f, 2)), teal.main, sail);
        // The sail less a copy moved up leaves a rim at its lower edge, for shade; the next line
        // moves the copy down and gets the lit upper rim.
        p.mark(sail.cut(sail.move(-.4f, -1.8f)), colour(0x6B2F5C, 90));
        p.mark(sail.cut(sail.move(.3f, .8f)), colour(0xFFFDF0, 190));
        p.mark(line(.8f, top, cross, bottom), 0xA86A3E, sail);
        p.mark(line(.8f, left, cross + (1.2f, -1.6f), right), 0xA86A3E, sail);
        foreach (var (x, y, w, tilt) in new[] { (-1.4f, -23.6f, 2.1f, 20f), (6.6f, -23.2f, 2, -20) })
        {
            var eye = c + (x, y);
            if (m.hurt)
            {
                p.mark(line(1.1f, eye - (2, 2), eye + (2, 2)).or(line(1.1f, eye + (2, -2), eye + (-2, 2))), Ink);
                continue;
            }
            p.mark(oval(eye, w, 2.9f), Ink);
            p.mark(circle(eye + (.6f, -.9f), .85f), Paper);
            // Both ends lie 3.6 above the eye, so the brow is level until tilt turns it.
            p.mark(line(1.3f, eye - (2.8f, 3.6f), eye + (2.8f, -3.6f)).turn(tilt, eye - (0, 3)), Ink);
        }
        if (m.open)
        {
            var mouth = blob(c + (.4f, -18.4f), c + (3, -19.4f), c + (6, -18.4f), c + (5, -15.4f), c + (1.4f, -15.4f));
            p.mark(mouth, 0x5A2438);
            return p.mark(poly(c + (1.6f, -18.8f), c + (3.2f, -19.2f), c + (2.4f, -17.2f)), Paper);
        }
        return p.mark(line(1, c + (.8f, -17.6f), c + (2.8f, -18.8f), c + (5, -17.8f)), Ink);
    }
}
