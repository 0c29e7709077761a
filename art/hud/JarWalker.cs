/*
 * Writes one strip with three walking frames of a jar on feet. `draw` asks `walker` for a fresh
 * drawing per frame and sets its origin, the ground between the feet, at (19, 37) of the 40 x 40
 * picture, so heights in `walker` are negative.
 */
namespace Quorvane.Art;

/// <summary>A jar that has grown legs: it carries the letters of the server's picture riddle.</summary>
static class JarWalker
{
    public static void draw(OutputFolder res) => res.strip("mainImage/myTexture2dmobCapcha", 40, 40, 3, (g, frame) => g.at(19, 37, walker(frame)));

    /// <summary>Looks right; frames: standing, one foot forward, the other.</summary>
    static Drawing walker(int frame)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = .9f };
        Ramp clay = 0xC98A5E, cloth = Vermilion, foot = 0xE39A4C;
        // `step` is added on the right and subtracted on the left: in frame 1 the feet spread by
        // 2.6 each, in frame 2 they draw together. `lift` raises everything but the feet by one
        // pixel while walking.
        float step = frame switch { 0 => 0, 1 => 2.6f, _ => -2.6f }, lift = frame == 0 ? 0 : -1;
        p.add(capsule((-5 - step, -1.9f), 2.1f, (-1.8f - step, -1.7f), 1.9f), foot, 1, .4f);
        p.add(capsule((4 + step, -1.9f), 2.1f, (7.4f + step, -1.7f), 1.9f), foot, 1, .4f);
        var body = blob((-7, -3.4f + lift), (-13, -13 + lift), (-7.6f, -23 + lift), (8, -23 + lift), (13.4f, -13 + lift), (7.4f, -3.4f + lift));
        p.add(body, clay, 2.6f, .9f);
        p.mark(line(1.6f, (-13, -8.4f + lift), (0, -6 + lift), (13, -8.4f + lift)), clay.deep, body);
        // cloth over the lid, tied with a cord
        p.add(curve(true, .45f, (-9.4f, -21 + lift), (-7, -28 + lift), (0, -30 + lift), (7.4f, -28 + lift), (10, -21 + lift), (5, -19.6f + lift), (0, -20.6f + lift), (-5, -19.4f + lift)), cloth, 1.8f, .7f);
        p.add(rounded(-8, -25.4f + lift, 16.4f, 2.6f, 1.2f), Sun, .8f, .4f);
        p.add(leaf((-7, -24 + lift), (-12.6f, -28.6f + lift), 1.8f, 0, .5f), Sun, .6f, .3f);
        // The brows tilt by the same angle in opposite directions, each about its own middle.
        foreach (var (x, tilt) in new[] { (.6f, 14f), (8f, -14f) })
        {
            var eye = oval((x, -13.4f + lift), 2.5f, 3);
            p.add(eye, Paper, .6f, 0, .4f);
            p.mark(oval((x + .8f, -13 + lift), 1.2f, 1.7f), Ink, eye);
            p.mark(line(1.3f, (x - 2.8f, -17 + lift), (x + 2.8f, -17 + lift)).turn(tilt, (x, -17 + lift)), Ink);
        }
        return p.mark(line(.9f, (2.6f, -8.6f + lift), (4.6f, -9.3f + lift), (6.8f, -8.6f + lift)), clay.line);
    }
}
