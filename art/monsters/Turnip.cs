/*
 * Builds one frame of the turnip: legs, leaves, body, cap, face, from back to front. The leaves
 * hang on the crown and go in before the body, which covers where they meet. Squash acts more
 * strongly the higher a part lies, so that the turnip is pressed together over legs that keep
 * their ground.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A turnip that was pulled up too early and has not forgiven anybody.</summary>
static class Turnip
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp flesh = 0xFBF1E0, top = 0xB95C93, green = 0x6DB648, root = 0xEBD5B8;
        float s = m.squash, f = m.forward;
        // Hips move with the whole of forward and feet with .4 of it, so the legs slant in a
        // lunge. Here a positive step spreads the feet.
        foreach (int side in new[] { -1, 1 })
            p.add(limb(2.2f, 1.7f, (f + side * 4, -6 + s * .4f), (f * .4f + side * 5 + side * m.step * .5f, -3), (f * .4f + side * 5 + 2.4f + side * m.step * .5f, -1.8f)), root, .9f, .4f);
        // leaves sway after the body
        Point crown = (f, -23.4f + s * 1.2f);
        // Tips swing against the lean, 4.8 to the left at lean 12. The vein repeats the same term,
        // so it stays on its blade.
        foreach (var (x, y, w, bend) in new[] { (-11f, -9f, 3.6f, 1.4f), (11, -9.6f, 3.6f, -1.4f), (-4.6f, -14.6f, 3.8f, .6f), (5, -15, 3.8f, -.6f) })
        {
            var blade = leaf(crown, crown + (x - m.lean * .4f, y + s), w, bend, 1.2f);
            p.add(blade, green, 1.2f, .6f);
            p.mark(line(.7f, crown + ((x - m.lean * .4f) * .3f, y * .3f), crown + ((x - m.lean * .4f) * .8f, y * .8f)), green.light, blade);
        }
        // At squash 2.6 the top sinks to -21.4 and each side widens by 1, while the bottom stays
        // at -2.8.
        var body = curve(true, .5f, (f, -24 + s), (f + 10, -21.4f + s), (f + 14.4f + s * .4f, -13.6f + s * .5f), (f + 10, -6 + s * .2f), (f, -2.8f), (f - 10, -6 + s * .2f), (f - 14.4f - s * .4f, -13.6f + s * .5f), (f - 10, -21.4f + s));
        p.add(body, flesh, 2.4f, .8f);
        // The outline reaches well past the body and is cut back to it, so the cap fits at any
        // squash.
        var cap = curve(true, .5f, (f - 20, -16 + s * .6f), (f - 8, -18.4f + s * .8f), (f, -16.4f + s * .7f), (f + 9, -18.6f + s * .8f), (f + 20, -16 + s * .6f), (f + 12, -32), (f - 12, -32)).and(body);
        p.mark(cap, top.main);
        p.mark(cap.and(body.cut(body.move(-.2f, 1))), top.light);
        foreach (var (x, y) in new[] { (-11f, -9f), (-9.6f, -7.4f), (11.4f, -8.6f) })
            p.mark(line(.7f, (f + x, y), (f + x + 2.6f, y + .3f)), flesh.deep, body);
        eye(p, (f + 1.2f, -13 + s * .6f), 3.2f, 15, top, (.9f, .6f), m);
        eye(p, (f + 8.2f, -13 + s * .6f), 2.9f, -14, top, (.6f, .6f), m);
        if (m.open)
        {
            var mouth = blob((f + 1.8f, -8.2f), (f + 5, -9), (f + 8.2f, -8.2f), (f + 7.2f, -4.8f), (f + 3, -4.8f));
            p.add(mouth, 0x5A2438, 0, 0, .4f);
            p.mark(oval((f + 5, -4.8f), 2, 1.2f), 0xE4707A, mouth);
        }
        else
        {
            p.mark(line(.9f, (f + 2.8f, -6.8f), (f + 4.8f, -7.7f), (f + 7, -6.8f)), flesh.line);
        }
        return p;
    }
}
