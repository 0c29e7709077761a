/*
 * Paints one map picture per entry in `lands`. For each, `map` asks `shortestPaths` for ways that
 * link the places, swells these ways into the ground, and then paints from back to front: water,
 * waves, shore, ground, plants, dotted ways, places. Nothing is random, so the same table gives
 * the same map on each run.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Maps of the three lands, 250 x 220. The client marks places at fixed points, so the land grows round these.</summary>
static class PlanetMaps
{
    /// <summary>
    /// The order of `places` matters: the first is where the ways start, and the first two are
    /// drawn as houses. `plant` is the method that paints one piece of growth at a point.
    /// </summary>
    sealed record Land(uint water, uint sand, uint ground, uint mark, Action<Canvas, float, float> plant, Point[] places);

    static readonly Land[] lands =
    [
        new(0x7CC9DC, 0xF3E2B4, 0x93CC7C, 0x6DB067, hill, places(
            [39, 42, 105, 93, 61, 93, 142, 165, 210, 100, 165, 220, 233, 10, 125, 125], [28, 60, 48, 96, 88, 131, 136, 95, 32, 200, 189, 167, 120, 110, 20, 20])),
        new(0x8CD3CF, 0xF6DDE0, 0x7FC6A6, 0x5FAE94, reed, places(
            [55, 30, 93, 80, 24, 149, 219, 220, 233, 170, 148, 195, 148, 10], [136, 84, 69, 34, 25, 42, 32, 110, 192, 70, 106, 156, 210, 57])),
        new(0xEFC08C, 0xFCE6C2, 0xD99A70, 0xBF7D5C, rock, places(
            [90, 95, 144, 234, 231, 122, 176, 158, 205, 54, 105, 159, 231, 27], [10, 43, 20, 36, 69, 87, 112, 167, 160, 151, 173, 207, 194, 29])),
    ];

    /// <summary>
    /// `Zip` stops at the shorter list, so an x without its y would be dropped without an error;
    /// keep both lists equally long.
    /// </summary>
    static Point[] places(float[] x, float[] y) => [.. x.Zip(y, (a, b) => new Point(a, b))];

    public static void draw(OutputFolder res)
    {
        for (int i = 0; i < lands.Length; i++)
        {
            var land = lands[i];
            res.picture("img/map" + i, 250, 220, g => map(g, land));
        }
    }

    static void map(Canvas g, Land land)
    {
        var paths = shortestPaths(land.places);
        // Starts from a disc round the first place and adds a thick limb along each way. As the
        // ways reach all the places, the land is one connected piece under them.
        var ground = paths.Aggregate(circle(land.places[0], 24), (all, path) => all.or(limb(22, 20, path)));
        g.box(0, 0, 250, 220, land.water);
        for (int i = 0; i < 26; i++)
        {
            // Multiples of a fraction, taken modulo 1, spread points evenly without a random
            // generator. For i = 2, x is .236 * 250 = 59 and y is .71 * 220 = 156. Waves that fall
            // on land are painted over below.
            Point p = (i * .618034f % 1 * 250, (i * .754877f + .2f) % 1 * 220);
            g.fill(line(1.2f, p, p + (4, -1.6f), p + (8, 0), p + (12, -1.6f), p + (16, 0)), mix(land.water, Paper, .45f));
        }
        g.fillWide(ground.move(0, 3), 5, colour(mix(land.water, Ink, .22f)));
        g.fillWide(ground, 5, colour(land.sand));
        g.fill(ground, land.ground);
        g.fill(ground.cut(ground.move(0, 2)), mix(land.ground, Paper, .4f));

        for (int i = 0; i < 90; i++)
        {
            Point p = (i * .618034f % 1 * 250, (i * .754877f + .1f) % 1 * 220);
            // Keeps growth off the markers and the points that shape the ways.
            bool free = land.places.All(q => (p - q).length > 17) && paths.All(path => path.All(q => (p - q).length > 10));
            // The extra tests 7 pixels to each side keep a bump, 6 wide each way, from hanging
            // over the shore.
            if (free && ground.Contains(p.x, p.y) && ground.Contains(p.x - 7, p.y) && ground.Contains(p.x + 7, p.y))
                land.plant(g, p.x, p.y);
        }
        foreach (var path in paths)
            dots(g, path);
        for (int i = 0; i < land.places.Length; i++)
            place(g, land.places[i], i < 2);
    }

    /// <summary>Joins every place to its nearest neighbour that already has a way home; the ways bend a little.</summary>
    static List<Point[]> shortestPaths(Point[] places)
    {
        var joined = new List<Point> { places[0] };
        var open = places.Skip(1).ToList();
        var paths = new List<Point[]>();
        while (open.Count > 0)
        {
            // Takes the shortest link between a joined and an open place. Equal lengths are
            // settled by x, so the result does not waver.
            var (from, to) = (from a in joined from b in open orderby (a - b).length, a.x, b.x select (a, b)).First();
            joined.Add(to);
            open.Remove(to);
            // A place listed twice, such as (125, 20) in the first land, is joined at distance 0.
            // It needs no way, and a zero length would give `unit` no direction.
            if ((to - from).length < 1)
                continue;
            // Successive ways bend to opposite sides, by 6 at the first third and 3.6 at the
            // second.
            float bend = paths.Count % 2 == 0 ? 6 : -6;
            paths.Add([from, from + (to - from) * .33f + (to - from).unit.side * bend, from + (to - from) * .67f + (to - from).unit.side * (bend * .6f), to]);
        }
        return paths;
    }

    static void dots(Canvas g, Point[] path)
    {
        using var measure = new SKPathMeasure(curve(false, .5f, path));
        // Dots start 9 along the way and stop 7 before its end, leaving room for the markers. A
        // way of 32 gets dots at 9, 14.5 and 20; one of 16 or less gets none.
        for (float at = 9; at < measure.Length - 7; at += 5.5f)
        {
            var p = measure.GetPosition(at);
            g.fill(oval((p.X, p.Y), 1.5f, 1.2f), 0x9A5B40);
        }
    }

    static void place(Canvas g, Point p, bool home)
    {
        var d = new Drawing { ink = .8f };
        if (home)
        {
            d.add(box(p.x - 4, p.y - 2, 8, 6), Cream, 1, 0);
            d.mark(rounded(p.x - 1.2f, p.y, 2.4f, 4, .8f), 0x5A3440);
            // The roof is added last, to cover the top of the walls.
            d.add(curve(true, .35f, (p.x - 8, p.y - .6f), (p.x - 3.4f, p.y - 6.4f), (p.x + 3.4f, p.y - 6.4f), (p.x + 8, p.y - .6f), (p.x, p.y - 1.6f)), 0xD9694A, 1.2f, .6f);
        }
        else
        {
            d.add(oval(p, 4.6f, 3.6f), Paper, 1, 0);
            d.mark(oval(p, 2, 1.6f), Vermilion);
        }
        g.draw(d);
    }

    static void hill(Canvas g, float x, float y) => bump(g, x, y, 0x6DB067, 0xA9DB8C);
    static void reed(Canvas g, float x, float y)
    {
        // Feet stand close and tips spread, at .4 and 1.6 times `dx`; the outer leaves end 2.4
        // lower than the middle one.
        foreach (float dx in new[] { -2.4f, 0, 2.4f })
            g.fill(leaf((x + dx * .4f, y + 2), (x + dx * 1.6f, y - 5 + Math.Abs(dx)), 1.1f, 0, .5f), 0x3F9A84);
    }
    static void rock(Canvas g, float x, float y) => bump(g, x, y, 0xB9745A, 0xF0B88C);

    static void bump(Canvas g, float x, float y, uint main, uint edge)
    {
        var p = curve(true, .5f, (x - 6, y + 2), (x - 3, y - 3.4f), (x + 2, y - 4), (x + 6, y + 2));
        g.fill(p, edge);
        // The overlap with a copy moved down leaves .9 of the edge colour showing along the top.
        g.fill(p.and(p.move(0, .9f)), main);
    }
}
