/*
 * Draws the small things that drift over a map, filled directly and without outlines. draw hands
 * the packed folder to four groups, which register strips for what tumbles or twinkles and single
 * pictures for the rest. A strip stacks its frames downwards and clips them, so a shape has to fit
 * its own frame.
 */
namespace Quorvane.Art;

/// <summary>What drifts through a map: leaves, snow, stars, lights, fog, clouds and glints on water. No ink.</summary>
static class Weather
{
    public static void draw(Output o)
    {
        leaves(o.res);
        lights(o.res);
        mist(o.res);
        water(o.res);
    }

    // ---- leaves: four frames of a tumbling leaf

    static void leaves(OutputFolder res)
    {
        leafStrip(res, "lacay", 10, 0x9CCB4E, 1);
        leafStrip(res, "lacay2", 18, 0xE98A4A, 1.7f);
        petalStrip(res, "lacay3", 14, 0xF59AB4);
        leafStrip(res, "lacay4", 14, Sun, 1.35f);
        petalStrip(res, "lacay5", 12, 0xFFF3E2);
        res.strip("bg/tuyet", 8, 16, 2, (g, i) =>
        {
            g.fill(circle((4, 8), i == 0 ? 1.7f : 2.5f), 0xFFFFFF, 235);
            if (i == 1)
                g.fill(circle((4.6f, 8.7f), 1.6f), 0xD9ECF4);
        });
    }

    /// <summary>
    /// The leaf reaches 4.4 x scale from the centre and has to stay within half of size: at 1.7
    /// that is 7.48 of 9.
    /// </summary>
    static void leafStrip(OutputFolder res, string name, int size, Ramp k, float scale) => res.strip("bg/" + name, size, size, 4, (g, i) =>
    {
        float c = size / 2f, thin = i switch { 0 => 1, 1 => .55f, 2 => .9f, _ => .4f };
        // The leaf is made thinner while it still lies level, and turned afterwards; the other way
        // round it would be squashed askew. The four frames stand at -30, 8, 46 and 84 degrees.
        var shape = leaf((-4.2f, 0), (4.4f, 0), 2.1f, .5f, .3f).size(scale, scale * thin, (0, 0)).move(c, c).turn(i * 38 - 30, (c, c));
        g.fill(shape, k.main);
        // Cut after the turn, so the shade stays at the lower right in all four frames, however
        // the leaf lies.
        g.fill(shape.cut(shape.move(-.3f * scale, -.8f * scale)), k.shade);
        g.fill(line(.45f * scale, Point.towards(i * 38 - 30) * (-3.6f * scale) + (c, c), Point.towards(i * 38 - 30) * (3 * scale) + (c, c)), k.light);
    });

    /// <summary>
    /// Petals have one fixed scale, reaching about 4 from the centre, so a larger size only adds
    /// empty room around them.
    /// </summary>
    static void petalStrip(OutputFolder res, string name, int size, Ramp k) => res.strip("bg/" + name, size, size, 4, (g, i) =>
    {
        float c = size / 2f, thin = i switch { 0 => 1, 1 => .5f, 2 => .85f, _ => .35f };
        var petal = curve(true, .45f, (-3.6f, 0), (-1, -2.4f), (3, -2.6f), (2.4f, 0), (3, 2.6f), (-1, 2.4f)).size(1.1f, 1.1f * thin, (0, 0)).move(c, c).turn(i * 44 + 12, (c, c));
        g.fill(petal, k.main);
        g.fill(petal.cut(petal.move(-.4f, -.9f)), k.shade);
    });

    // ---- stars, far lanterns

    static void lights(OutputFolder res)
    {
        res.strip("bg/sao", 16, 16, 3, (g, i) =>
        {
            // The largest ray, 7.4, just fits the half frame of 8.
            float r = i switch { 0 => 3, 1 => 5, _ => 7.4f };
            g.fill(circle((8, 8), r * .62f), 0xFFF3C8, 60);
            g.fill(star((8, 8), r, r * .18f, 4), 0xFFFBE6);
        });
        // they pass far away over the town at dusk, the second ones faster and nearer
        res.picture("bg/cham-tron1", 8, 10, g => lantern(g, 4, 5, .62f));
        res.picture("bg/cham-tron2", 12, 14, g => lantern(g, 6, 7, .95f));
    }

    /// <summary>
    /// The halo of 6 k sets the size of the picture: .62 gives 3.72 of the 4 available, .95 gives
    /// 5.7 of 6.
    /// </summary>
    static void lantern(Canvas g, float x, float y, float k)
    {
        g.fill(circle((x, y), 6 * k), 0xFFC870, 50);
        g.fill(rounded(x - 3 * k, y - 3.6f * k, 6 * k, 7.2f * k, 2.4f * k), 0xF08A4A);
        g.fill(rounded(x - 1.5f * k, y - 3 * k, 3 * k, 6 * k, 1.4f * k), 0xFFE3A0);
    }

    // ---- fog and clouds

    static void mist(OutputFolder res)
    {
        res.picture("bg/cloud", 100, 40, g =>
        {
            // The box cuts the puffs level at 35; the bar is joined after the cut, so its rounded
            // ends survive down to 35.6.
            var puff = capsule((18, 30), 7, (82, 30), 6).or(circle((36, 22), 13)).or(circle((58, 19), 15)).or(circle((75, 26), 9)).and(box(0, 0, 100, 35))
                .or(rounded(4, 31.6f, 92, 4, 2));
            g.fill(puff, 0xFFFFFF);
            g.fill(puff.and(puff.move(0, 1.4f)), 0xF4FBFA);
            g.fill(curl((58, 20), 8, 150, 1.2f, 2.4f, 1.2f), 0xCFE8EC);
            g.fill(curl((37, 24), 6, 150, 1.15f, 2, 1.1f), 0xCFE8EC);
            g.fill(curl((75.4f, 27), 4.2f, 150, 1.05f, 1.7f, 1), 0xCFE8EC);
        });
        res.picture("bg/fog1", 200, 80, g => g.sheer(88, () =>
        {
            g.fill(capsule((36, 52), 20, (164, 54), 16).or(capsule((70, 38), 18, (130, 40), 14)).or(rounded(6, 58, 188, 12, 6)), 0xF3F8F4);
            g.fill(curl((74, 42), 11, 150, 1.2f, 3, 1.6f).or(curl((128, 48), 9, 150, 1.2f, 2.6f, 1.4f)), 0xC9DDD8);
        }));
        // joined every 287 pixels: what reaches past one end comes in at the other
        res.picture("bg/fog0", 287, 160, g => g.sheer(72, () => g.wrap(287, () =>
        {
            // The bank runs from -10 to 300, past both ends of the 287, so no gap opens at the
            // joint. The first hump reaches -6 and so comes in again at 281.
            var bank = box(-10, 112, 310, 60);
            foreach (var (x, y, r) in new[] { (24f, 112f, 30f), (80, 104, 38), (140, 114, 30), (196, 102, 42), (252, 112, 34) })
                bank = bank.or(circle((x, y), r));
            g.fill(bank, 0xF3F8F4);
            // The curls sit well inside, roughly between 65 and 217, and do not cross the joint.
            g.fill(curl((82, 104), 17, 150, 1.2f, 4, 2).or(curl((198, 104), 19, 150, 1.2f, 4.4f, 2.2f)), 0xCFE2DC);
        })));
    }

    /// <summary>
    /// Corner radii are half the height, 0.9 of 1.8 and .6 of 1.2, which gives the glints fully
    /// round ends.
    /// </summary>
    static void water(OutputFolder res)
    {
        res.picture("mainImage/myTexture2dwater1", 22, 3, g => g.fill(rounded(0, .5f, 22, 1.8f, .9f), 0xFFFFFF, 170));
        res.picture("mainImage/myTexture2dwater2", 13, 2, g => g.fill(rounded(0, .3f, 13, 1.2f, .6f), 0xFFFFFF, 130));
    }
}
