/*
 * Builds one frame of the lantern, hung around c at 24 above the ground, with no feet that would
 * have to stay there. Tassel and handle are added before the body, and the two wooden rims after
 * it, so that the rims cover the joints. Step sways the tassel only; lean is left to
 * Monsters.flyer, which turns the finished picture.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A paper lantern whose festival never ended. It floats, and spits what burns in it.</summary>
static class Lantern
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp paper = 0xE9583F, wood = 0x6E3F3A, gold = Sun;
        float s = m.squash, f = m.forward, sway = m.step;
        Point c = (f, -24 + s);
        // tassel
        p.add(stroke(curve(false, .5f, c + (0, 12), c + (-1 - sway * .5f, 16), c + (-sway, 19)), 1.2f), gold, 0, 0);
        // The lower a part hangs, the further it swings: the cord's end moves by the whole sway,
        // the tips of the threads by 1.5 times as much, 3 pixels at sway 2.
        foreach (float x in new[] { -2f, 0, 2 })
            p.add(leaf(c + (-sway, 18), c + (x * 1.4f - sway * 1.5f, 25), 1.3f, 0, .7f), gold, .5f, .3f);
        p.add(stroke(curve(false, .5f, c + (-4, -14), c + (0, -18.4f), c + (4, -14)), 1.5f), wood, 0, 0);
        // Squash makes the body wider, not lower in height: 2 gives 14.4 for each half.
        float half = 13.4f + s * .5f;
        var body = curve(true, .5f, c + (-6, -11.4f), c + (6, -11.4f), c + (half, -5), c + (half, 5), c + (6, 11.4f), c + (-6, 11.4f), c + (-half, 5), c + (-half, -5));
        p.add(body, paper, 2.2f, .8f);
        p.mark(oval(c + (3, 1.4f), half * .74f, 9), mix(paper.main, colour(0xFFC25A), .42f), body);
        // The ribs bow away from the middle: the one at 7.6 runs from 7.1 at the sides to 8.5 at
        // the centre, the one at -7.6 mirrors it.
        foreach (float y in new[] { -7.6f, -2.6f, 2.6f, 7.6f })
            p.mark(line(.7f, c + (-half - 1, y * .94f), c + (0, y * 1.12f), c + (half + 1, y * .94f)), paper.deep, body);
        p.add(rounded(c.x - 7, c.y - 14.4f, 14, 4, 1.6f), wood, .8f, .4f);
        p.add(rounded(c.x - 6.4f, c.y + 10.4f, 12.8f, 3.6f, 1.5f), wood, .8f, .4f);
        eye(p, c + (1, -3), 3.3f, 16, paper, (.9f, .6f), m);
        eye(p, c + (8.6f, -3), 3, -14, paper, (.6f, .6f), m);
        if (m.open)
        {
            var mouth = blob(c + (.6f, 2.6f), c + (5, 1.6f), c + (9.6f, 2.6f), c + (8.6f, 8), c + (2, 8));
            p.add(mouth, 0x5A2438, 0, 0, .4f);
            p.mark(leaf(c + (5, 8.6f), c + (5.4f, 2.6f), 2.6f, 0, 1.6f), 0xFFB84D, mouth);
            p.mark(leaf(c + (5, 8.6f), c + (5.2f, 4.8f), 1.3f, 0, .9f), 0xFFF3C0, mouth);
        }
        else
        {
            p.mark(line(1, c + (2.4f, 4.6f), c + (5, 3.4f), c + (7.8f, 4.6f)), paper.line);
        }
        return p;
    }
}
