/*
 * Builds one frame of the chestnut from an Act, which Monsters supplies for each walking frame
 * and, with zeros, for the portrait. Up is negative y and the feet end near 0. Shapes go in from
 * back to front, feet, burr, nut, eyes and mouth, so the order of the calls decides what covers
 * what.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A chestnut that never left its burr.</summary>
static class Chestnut
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp husk = 0xA8B94C, nut = 0xC4693F, foot = 0xE39A4C;
        float s = m.squash, f = m.forward;
        Point c = (f, -14.5f + s);
        // The feet take step with opposite signs and ignore squash and forward, so they hold the
        // ground while the body moves. At step 2.6 they start at -3.8 and .8, at -2.2 at -8.6 and
        // 5.6.
        p.add(capsule((-6.4f + m.step, -2.2f), 2.1f, (-3.4f + m.step, -1.9f), 1.9f), foot, 1, .4f);
        p.add(capsule((3.4f - m.step, -2.2f), 2.1f, (6.8f - m.step, -1.9f), 1.9f), foot, 1, .4f);
        // Squash 2.6 scales the burr by 1.052 across and .922 down, about its own middle. Lean
        // turns the burr alone; the face stays upright.
        p.add(star(c, 15.4f, 10.6f, 15, -84 + m.lean).size(1 + s * .02f, 1 - s * .03f, c), husk, 2.4f, .6f);
        foreach (var (x, y) in new[] { (-7.5f, -20.5f), (-9.4f, -12), (-5.6f, -7), (-3, -24) })
            p.mark(line(.8f, (x + f, y + s), (x + f - .8f, y - 2.2f + s)), husk.deep);
        var open = blob((f - 5.6f, -14 + s), (f - 1.4f, -22.6f + s), (f + 7, -22.8f + s), (f + 11.6f, -14.5f + s), (f + 7.6f, -5.8f + s), (f - 1.4f, -5.6f + s));
        p.add(open, nut, 1.8f, .9f, .7f);
        p.mark(leaf((f, -21 + s), (f + 7, -20.6f + s), 1.2f, .3f), nut.light, open);
        eye(p, (f + .2f, -14.4f + s), 3.2f, 15, nut, (.9f, .7f), m);
        eye(p, (f + 7.5f, -14.4f + s), 2.9f, -13, nut, (.6f, .7f), m);
        if (m.open)
        {
            p.add(blob((f + 1.4f, -10.4f + s), (f + 7.6f, -10.6f + s), (f + 6.6f, -7.6f + s), (f + 2.6f, -7.4f + s)), 0x5A2438, 0, 0, .4f);
            p.mark(poly((f + 2.6f, -10.6f + s), (f + 4.2f, -10.6f + s), (f + 3.4f, -8.8f + s)), Paper);
            p.mark(poly((f + 5.2f, -10.6f + s), (f + 6.8f, -10.6f + s), (f + 6, -8.9f + s)), Paper);
        }
        else
        {
            p.mark(line(.9f, (f + 2.4f, -9.4f + s), (f + 4.6f, -10.2f + s), (f + 6.8f, -9.3f + s)), nut.line);
            p.mark(poly((f + 5, -10 + s), (f + 6.4f, -9.6f + s), (f + 5.8f, -11.2f + s)), Paper);
        }
        return p;
    }
}
