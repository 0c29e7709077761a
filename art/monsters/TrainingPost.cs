/*
 * Builds one frame of the dummy, whose upper parts are laid out upright and then turned by one
 * angle about one point. Every part above the pole and its base needs that same last turn, or it
 * would come away from the rest. Neither squash nor open is read: a blow tilts the dummy, and its
 * mouth never changes.
 */
using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A straw dummy on a bamboo pole: it takes every blow and keeps its frown.</summary>
static class TrainingPost
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp straw = 0xECC465, wood = 0xB9805A, cord = Vermilion, cloth = Indigo;
        // The pole's lower end stays while its upper end follows forward by .3, hidden behind the
        // body.
        p.add(limb(2.2f, 2f, (0, -1.6f), (m.forward * .3f, -16)), wood, 1, .4f);
        p.add(rounded(-6.4f, -3, 12.8f, 3, 1.4f), wood, .8f, .4f);
        // Forward counts as further degrees: lean 12 with forward 5 tilts by 17.
        float lean = m.lean + m.forward;
        Point foot = (0, -8);
        var arms = limb(1.7f, 1.7f, (-12.4f, -19), (12.4f, -19)).turn(lean, foot);
        p.add(arms, wood, .9f, .4f);
        foreach (float x in new[] { -13.4f, 13.4f })
            p.add(blob((x - 2.6f, -21.6f), (x + 2.6f, -21.6f), (x + 2.2f, -16.4f), (x - 2.2f, -16.4f)).turn(lean, foot), straw, .9f, .4f);
        var body = blob((-6.4f, -7.6f), (-7.6f, -16), (-6, -22), (6, -22), (7.6f, -16), (6.4f, -7.6f)).turn(lean, foot);
        p.add(body, straw, 1.8f, .7f);
        foreach (float x in new[] { -4f, -1, 2.4f, 5 })
            p.mark(line(.7f, (x, -12), (x * 1.1f, -8)).turn(lean, foot), straw.shade, body);
        p.add(stroke(curve(false, .5f, (-7.2f, -14.4f), (0, -13.4f), (7.2f, -14.4f)), 2.2f, false).turn(lean, foot), cord, .6f, .3f, .35f, false);
        var head = circle((.4f, -28), 7.4f).turn(lean, foot);
        p.add(head, straw, 1.8f, .7f);
        p.add(stroke(curve(false, .5f, (-6.8f, -31.4f), (.4f, -32.6f), (7.6f, -31.4f)), 2.6f, false).turn(lean, foot), cloth, .7f, .4f, .35f, false);
        p.add(leaf((-6.6f, -31), (-13, -28.4f + m.step), 1.6f, .4f, .8f).turn(lean, foot), cloth, .6f, .3f);
        foreach (var (x, tilt) in new[] { (-1.4f, 16f), (4.6f, -16) })
        {
            p.mark((m.hurt ? line(1, (x - 1.4f, -28.4f), (x + 1.4f, -25.6f)).or(line(1, (x + 1.4f, -28.4f), (x - 1.4f, -25.6f))) : oval((x, -27), 1.2f, 1.7f)).turn(lean, foot), Ink);
            // The order of turns matters: tilt goes first, about the brow's own middle in upright
            // coordinates, and only then does the brow follow the body.
            p.mark(line(1, (x - 2, -30), (x + 2, -30)).turn(tilt, (x, -30)).turn(lean, foot), Ink);
        }
        return p.mark(line(.8f, (0, -23), (1.8f, -23.8f), (3.6f, -23)).turn(lean, foot), Ink);
    }
}
