/*
 * Draws one fish in a series of poses and writes them as a sprite sheet with its data. The public
 * draw lists the poses and turns each into one frame; the private draw builds the picture for a
 * single pose, placing the parts relative to a body centre that the pose shifts.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A carp of cloth that swims in the wind: a monster, and somebody's mount. Its back is 35 above the point.</summary>
static class Carp
{
    public static void draw(OutputFolder res)
    {
        // The position in this list is the frame number in the written data, so reordering poses
        // renumbers frames.
        Act[] swim =
        [
            new(0), new(1, 1), new(0, 2.4f), new(-1, -2.4f),
            new(-1, -2, -14, -3), new(1, 2, 14, 5, true), new(0, 1, 6, 3, true), new(0, -1, -10), new(0, 2, 6, 1, true), new(0, 1, 2, 0, true),
            new(1, 3, -18, -3, false, true), new(2, -3, -32, -4, false, true),
        ];
        // The pivot (0, -24) is the body centre of an unshifted pose, so lean tilts the fish about
        // its middle.
        SpriteSheet.write(res, "Mob/50/img", ["Mob/50/data"], () => new(60, [.. swim.Select<Act, Action<Canvas>>(act => g => g.turned(act.lean, (0, -24), () => g.draw(draw(act))))], [0]));
    }

    static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp red = 0xE86A4A, white = 0xFFF3DC, fin = Saffron;
        Point c = (m.forward, -24 + m.squash);
        // The sway grows towards the tail: with w = 2 the tail tips move 3.2 and the body's rear
        // end 1.4, while the head stays still.
        float w = m.step;
        // The tail lobes, mirrored by side, come before the body, which covers their roots.
        foreach (int side in new[] { -1, 1 })
            p.add(leaf(c + (-22, w * .6f), c + (-36, side * 9 + w * 1.6f), 4.4f, side * -1.4f, 2.4f), fin, 1.2f, .6f);
        p.add(leaf(c + (-2, -9), c + (-13, -17 + w * .4f), 5, 1.6f, 4), fin, 1.2f, .6f);
        p.add(leaf(c + (0, 8), c + (-11, 17 - w * .5f), 3.8f, -1.4f, 3), fin, 1, .5f);
        var body = curve(true, .5f, c + (24, -1), c + (17, -9.6f), c + (2, -11.4f), c + (-14, -6 + w * .3f), c + (-24, w * .7f), c + (-14, 7 + w * .3f), c + (2, 10.6f), c + (17, 8));
        p.add(body, red, 2.6f, .9f);
        // The overlap with a copy moved 11 down is the lower part of the body: the pale belly.
        p.mark(body.and(body.move(0, 11)), white.main);
        for (int i = 0; i < 3; i++)
            for (int n = 0; n < 2; n++)
                p.mark(stroke(curve(false, .5f, c + (4 - i * 7, -7 + n * 6), c + (1 - i * 7, -4 + n * 6), c + (4 - i * 7, -1 + n * 6)), .9f), red.light, body);
        // add has no form to clip with, so the band is trimmed to the body first.
        p.add(stroke(curve(false, .5f, c + (10.6f, -10), c + (7.6f, 0), c + (10.6f, 9)), 2).and(body), white, .4f, 0, .3f, false);
        eye(p, c + (16, -2.6f), 3.6f, 10, red, (1, .5f), m);
        // The open mouth reaches x = 25.4, past the nose at 24, so it is an inked shape that joins
        // the outline.
        if (m.open)
            p.add(oval(c + (23, 2.6f), 2.4f, 3), 0x5A2438, 0, 0, .5f);
        else
            p.mark(line(1, c + (23.4f, 2), c + (20, 3.6f)), red.line);
        return p.add(stroke(curve(false, .5f, c + (21, 4), c + (24, 8), c + (22, 12 + w * .4f)), 1.1f), fin, 0, 0);
    }
}
