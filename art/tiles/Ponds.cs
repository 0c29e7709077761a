using SkiaSharp;
using static Quorvane.Art.Tiles;

namespace Quorvane.Art;

/// <summary>
/// The ground round a pond. The client draws moving water in whole cells; these tiles hold the still water beside it, so that
/// the banks look hollowed. All have the water at their left, or above.
/// </summary>
static class Ponds
{
    static readonly Dictionary<int, SKPath> hollows = new()
    {
        [PondRight] = curve(true, .45f, (-9, 3), (0, 4), (3.4f, 7.6f), (4.8f, 13.4f), (3.6f, 19.6f), (0, 24.2f), (-9, 25)),
        [DeepPondRight] = curve(true, .45f, (-9, 3), (0, 4), (3.2f, 8), (3.4f, 15), (5, 24), (5.4f, 33), (-9, 33)),
        [PondFootRight] = curve(true, .45f, (-9, -9), (4.4f, -9), (5, 0), (5.6f, 9), (4, 18.4f), (0, 24.2f), (-9, 25)),
        [PondSideRight] = curve(true, .45f, (-9, -1), (0, -.2f), (3.6f, 5), (5, 12), (3.8f, 19), (0, 24.2f), (-9, 25)),
        [PondHeadRight] = curve(true, .45f, (-9, -1), (0, -.2f), (3.4f, 5), (3.6f, 14), (5, 24), (5.4f, 33), (-9, 33)),
        // people wade along the upper edge: the bed stays close to it
        [Bed] = curve(true, .45f, (-9, -9), (33, -9), (33, 2.4f), (24, 2.2f), (17, 3.4f), (9, 1.4f), (0, 2.2f), (-9, 2.4f)),
        [BedRight] = curve(true, .45f, (-9, -9), (24, -9), (24.2f, 0), (19, 1.8f), (11, 3), (0, 2.2f), (-9, 2.4f)),
    };

    public static void tile(Canvas g, TileSet set, int id)
    {
        Ramp earth = set.soil.main;
        SKPath water = hollows[id];
        soil(g, set);
        bool isBed = id is Bed or BedRight;
        if (isBed)
            pebbles(g, earth);
        g.clip(0, 0, Size, Size, () =>
        {
            g.fill(stroke(water, 1.8f), earth.line);
            g.fill(water, WaterTiles.deep.main);
            if (!isBed)
                g.fill(water.cut(water.move(-1.5f, .5f)), WaterTiles.deep.shade);
        });
        if (id is PondRight or DeepPondRight)
            cover(g, set, 0);
    }

    static void pebbles(Canvas g, Ramp earth)
    {
        foreach (var (x, y, r) in new[] { (4f, 5f, 2.3f), (9.6f, 4.2f, 1.5f), (18.4f, 6f, 2.7f) })
        {
            g.fill(oval((x + .4f, y + .7f), r, r * .66f), earth.shade);
            g.fill(oval((x, y), r, r * .66f), mix(earth.main, earth.light, .59f));
        }
    }
}
