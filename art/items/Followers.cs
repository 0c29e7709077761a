/*
 * Draws two small companions, a paper bird and a lantern, one Drawing for each step of their
 * movement. The caller passes the number of the step, and nothing is kept between calls. Both are
 * laid out around (0, 0), with parts left of it and above it, so the caller has to place them.
 */
namespace Quorvane.Art;

/// <summary>A folded bird that carries news and follows whoever feeds it. Three wing beats.</summary>
static class PaperBird
{
    public static Drawing draw(int beat)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = .85f };
        Ramp paper = 0xFBF3E0, red = Vermilion;
        // Height of the wing tip, where negative is up: raised, half raised, lowered. Any beat but
        // 0 and 1 gives the last.
        float wing = beat switch { 0 => -12, 1 => -5, _ => 4 };
        p.add(poly((-1, 0), (-11, wing * .9f), (4, 1)), mix(Paper, 0xB9A99B, .35f), .8f, 0);
        p.add(poly((-4, 1), (-13, 3), (-11.6f, 6.6f), (-2, 5)), paper, .9f, .4f);
        p.add(curve(true, .15f, (-6, 1.6f), (3, -2.4f), (9, .4f), (4.6f, 6.4f), (-3, 7)), paper, 1.4f, .5f);
        p.add(curve(true, .15f, (5, -1.6f), (9.4f, -7.4f), (13.6f, -5.6f), (9.4f, 2.4f)), paper, .9f, .4f);
        p.add(poly((12.4f, -6.6f), (15, -4.6f), (12, -4)), Saffron, .4f, 0);
        p.mark(circle((10.8f, -5), .85f), Ink);
        p.add(poly((3.6f, -.6f), (-5.6f, wing), (-3, 3.4f)), paper, 1.1f, .5f);
        // The red tip is reckoned from wing as well, so it travels with the beat.
        return p.mark(poly((-1.6f, wing * .5f), (-5.6f, wing), (-4.4f, wing * .35f + 1.6f)), red.main);
    }
}

/// <summary>A small paper lantern with a light heart. It breathes.</summary>
static class LanternSpirit
{
    public static Drawing draw(int breath)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = .85f };
        Ramp paper = 0xFFB84D, wood = Umber;
        // Breath widens the body but not its height of 8, so the wooden caps fit in every step.
        float r = 7.4f + breath * .5f;
        p.add(stroke(curve(false, .5f, (0, 9), (-1, 12), (breath - 1.4f, 14)), 1.4f), Vermilion, 0, 0);
        var body = oval((0, 0), r, 8);
        p.add(body, paper, 2, .8f);
        foreach (float x in new[] { -3.6f, 3.6f })
            p.mark(line(.6f, (x * .5f, -8), (x * 1.2f, 0), (x * .5f, 8)), paper.shade, body);
        p.add(rounded(-3.6f, -10.2f, 7.2f, 2.8f, 1.2f), wood, .6f, .3f);
        p.add(rounded(-3.2f, 6.8f, 6.4f, 2.4f, 1.1f), wood, .6f, .3f);
        p.mark(oval((0, .4f), r * .5f, 4.6f), 0xFFE9A8);
        foreach (float x in new[] { -.8f, 4 })
            p.mark(oval((x, -.4f), .95f, breath == 1 ? .5f : 1.5f), Ink);
        return p.mark(line(.6f, (.6f, 2.6f), (1.8f, 3.1f), (2.8f, 2.5f)), Ink);
    }
}
