/*
 * Builds one frame of the umbrella: handle and its single foot, the spike at the tip, canopy with
 * ribs and hem, then the face. Tip, half and low are worked out first, and the canopy, ribs and
 * hem all hang on them. Step is not read, since there is only one foot.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>Forgotten in a corner once too often: it hops on its handle and snaps open.</summary>
static class Umbrella
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp paper = 0x4E8FB5, trim = Paper, wood = Bamboo, foot = 0xC0693F;
        // Opening is a length, 5.6 or nothing, that every later measure takes its share of.
        float s = m.squash, f = m.forward, open = m.open ? 5.6f : 0, bend = -m.lean * .1f;
        Point tip = (f + bend * 2, -35 + s * 1.4f + open * .3f);
        p.add(limb(1.5f, 1.5f, (f, -15), (f * .4f, -3.4f)), wood, .8f, .4f);
        p.add(capsule((f * .4f - 1.8f, -2.1f), 2.1f, (f * .4f + 4.4f, -1.9f), 1.8f), foot, 1, .4f);
        p.add(limb(1.3f, 1.1f, tip, tip + (bend, -4)), wood, .6f, .3f);
        // A blow with squash -1 spreads the half width from 12.1 to 17.7 and lifts the hem from
        // -10.4 to -13.8.
        float half = 12.6f + open + s * .5f, low = -10 - open * .6f + s * .4f;
        var canopy = curve(true, .22f, tip, (f + half * .72f, -24 + s), (f + half, low), (f + half * .5f, low + 1.6f), (f, low + .4f), (f - half * .5f, low + 1.6f), (f - half, low), (f - half * .72f, -24 + s));
        p.add(canopy, paper, 2.2f, .8f);
        foreach (float x in new[] { -.62f, -.2f, .22f, .64f })
            p.mark(line(.7f, tip, (f + half * x * .9f, -22 + s), (f + half * x * 1.1f, low + 2)), paper.deep, canopy);
        // The stroke runs along the edge, and what sticks out of the canopy is cut away.
        var hem = stroke(curve(false, .3f, (f - half, low - 1), (f - half * .5f, low + .4f), (f, low - .8f), (f + half * .5f, low + .4f), (f + half, low - 1)), 2.6f, false).and(canopy);
        p.mark(hem, trim.main);
        // Eyes, mouth and tongue are placed from y, so the face moves as one.
        float y = -17.6f + s * .8f - open * .3f;
        eye(p, (f - 1, y), 3.2f, 16, paper, (.9f, .6f), m);
        eye(p, (f + 6.2f, y), 2.9f, -14, paper, (.6f, .6f), m);
        if (m.open)
        {
            p.add(blob((f - .4f, y + 4.4f), (f + 3.4f, y + 3.8f), (f + 7.4f, y + 4.4f), (f + 6, y + 7.4f), (f + 1, y + 7.4f)), 0x5A2438, 0, 0, .4f);
            p.add(leaf((f + 3, y + 5.6f), (f + 6.4f, y + 14), 2, -.8f, 1.6f), 0xE4707A, .7f, .3f, .4f, false);
        }
        else
        {
            p.mark(line(.9f, (f + 1, y + 5.4f), (f + 3, y + 4.6f), (f + 5.2f, y + 5.4f)), paper.line);
        }
        return p;
    }
}
