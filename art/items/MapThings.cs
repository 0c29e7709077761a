/*
 * Paints small pictures straight into the output's resources, by name instead of by icon id. draw
 * gives the name and size, and aura or an inline callback fills the canvas; where there is a glow,
 * it goes down before the shapes.
 */
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>Small packed pictures round items and faces.</summary>
static class MapThings
{
    public static void draw(Output o)
    {
        // the light in which great finds stand, in two pictures, and the mark that runs round them
        o.res.picture("mainImage/myTexture2ditemaura1", 32, 34, g => aura(g, 0));
        o.res.picture("mainImage/myTexture2ditemaura2", 32, 34, g => aura(g, 1));
        o.res.picture("mainImage/myTexture2ditemaura3", 14, 14, g =>
        {
            halo(g, (7, 7), 6.6f, 6.6f, 0xFFF3B0);
            twinkle(g, (7, 7), 6.4f, Sun);
            twinkle(g, (7, 7), 5);
        });
        o.res.picture("mainImage/myTexture2dhatdau", 8, 9, g =>
        {
            var p = new Drawing { ink = .7f };
            p.add(oval((4, 4.7f), 2.7f, 3.2f), 0x8CCB4E, 1, .6f);
            g.draw(p.mark(oval((3.2f, 3.5f), .7f, 1), 0xE9F9B8));
        });
        o.res.strip("redeye", 14, 10, 2, (g, i) =>
        {
            foreach (float x in new[] { 5.6f, 11.2f })
            {
                // Only the second frame glows, and the halo goes under the eye so that the eye
                // stays sharp.
                if (i == 1)
                    halo(g, (x, 4.3f), 3, 4, Vermilion, 90);
                g.fill(oval((x, 4.3f), 1.2f, 1.9f), i == 0 ? Vermilion : 0xFF7A4Au);
                g.fill(oval((x + .2f, 3.6f), .5f, .7f), 0xFFF3B0);
            }
        });
    }

    static void aura(Canvas g, int i)
    {
        halo(g, (16, 17), 15.6f - i, 16.6f - i, i == 0 ? 0xFFE48Cu : 0xFFD25A, 90);
        for (int n = 0; n < 8; n++)
        {
            // Eight rays stand 45 degrees apart. Those of the second picture are turned by 22.5,
            // half a step, so they fall between those of the first. They end 15.4 from the middle,
            // within the 32 pixels of width.
            var d = Point.towards(n * 45 + i * 22.5f);
            g.fill(leaf(new Point(16, 17) + d * 9, new Point(16, 17) + d * 15.4f, 1.5f), 0xFFF6CC);
        }
    }
}
