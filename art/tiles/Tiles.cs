using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The tiles of a set, 24 x 24 each; a tile's id is its place in the strip. The walking line is the upper edge.</summary>
public static class Tiles
{
    public const int Size = 24, Count = 56;

    // ids; where a tile has variants, TileLayout spreads them
    public const int Top = 1, Soil = 2, Walk = 3, Top2 = 4, TopCurl = 5, BankLeft = 6, BankRight = 7, Soil2 = 8, SoilCurl = 9, DeepEdge = 10, Deep = 11, DeepCurl = 12;
    public const int WalkLeft = 13, WalkRight = 14, WallLeft = 15, WallRight = 16, LowTop = 17, WalkAlone = 18, Under = 19, UnderLeft = 20, UnderRight = 21;
    public const int WaterTop = 22, Water = 23, DeepWallLeft = 24, DeepWallRight = 25, Soil3 = 26, Deep2 = 27, Top3 = 28;
    /// <summary>Ground beside a bridge, with and without grass, and below water.</summary>
    public const int ShoreLeft = 29, ShoreRight = 30, Bed = 31, LowShoreLeft = 32, LowShoreRight = 33, BedLeft = 51, BedRight = 52;
    /// <summary>Ground that the water has hollowed: at a pond of one row, at the upper and the lower row of a deeper one, and the same two below a bridge or a wall.</summary>
    public const int PondLeft = 43, PondRight = 44, DeepPondLeft = 45, DeepPondRight = 46, PondFootLeft = 47, PondFootRight = 48, PondSideLeft = 49, PondSideRight = 50, PondHeadLeft = 55, PondHeadRight = 56;
    /// <summary>Where deep soil ends beside light soil, from top to bottom.</summary>
    public const int DeepCornerLeft = 34, DeepCornerRight = 35, DeepSideLeft = 36, DeepSideRight = 37, DeepFootLeft = 38, DeepFootRight = 39;
    /// <summary>A walk from bank to bank, with the earth behind the water.</summary>
    public const int Bridge = 40;
    /// <summary>Soil at the foot of a wall, into which the grass of the lower ground reaches from that side.</summary>
    public const int FootLeft = 41, FootRight = 42;
    /// <summary>Where a cave's ceiling steps down: open below the neighbour at that side.</summary>
    public const int CeilingStepLeft = 53, CeilingStepRight = 54;

    /// <summary>How far the upper edge of the low ground lies below the grid line: the figure of the creation screen stands there.</summary>
    public const int LowBy = 11;

    public static void draw(Output o)
    {
        foreach (var set in TileSet.all)
            o.res.strip("t/" + set.id, Size, Size, Count, (g, i) => tile(g, set, i + 1));
        WaterTiles.draw(o.res);
        Maps.draw(o);
    }

    public static void tile(Canvas g, TileSet set, int id)
    {
        switch (id)
        {
            case Top: ground(g, set, Marks.Dots, 0); break;
            case Top2: ground(g, set, Marks.Stones, 1); break;
            case Top3: ground(g, set, Marks.Dots, 2); break;
            case TopCurl: ground(g, set, Marks.Curl, 2); break;
            case Soil: soil(g, set, Marks.Dots, false); break;
            case Soil2: soil(g, set, Marks.Stones, false); break;
            case Soil3: soil(g, set, Marks.Stone, false); break;
            case SoilCurl: soil(g, set, Marks.Curl, false); break;
            case Deep: soil(g, set, Marks.Dots, true); break;
            case Deep2: soil(g, set, Marks.Stone, true); break;
            case DeepCurl: soil(g, set, Marks.Curl, true); break;
            case DeepEdge: deepEdge(g, set); break;
            case DeepCornerRight or DeepSideRight or DeepFootRight: deepSide(g, set, id); break;
            case DeepCornerLeft or DeepSideLeft or DeepFootLeft: mirrored(g, () => deepSide(g, set, id + 1)); break;
            case BankLeft: bank(g, set, true); break;
            case BankRight: mirrored(g, () => bank(g, set, false)); break;
            case WallLeft or DeepWallLeft: wall(g, set, id == DeepWallLeft, true); break;
            case WallRight or DeepWallRight: mirrored(g, () => wall(g, set, id == DeepWallRight, false)); break;
            case FootLeft: foot(g, set); break;
            case FootRight: mirrored(g, () => foot(g, set)); break;
            case Walk: walk(g, set, false, false); break;
            case WalkLeft: walk(g, set, true, false); break;
            case WalkRight: walk(g, set, false, true); break;
            case WalkAlone: walk(g, set, true, true); break;
            case Bridge:
                g.box(0, 2, Size, Size - 2, set.deep.dark);
                g.box(0, 11, Size, 2, ((Ramp)set.deep.dark).shade);
                walk(g, set, false, false);
                break;
            case LowTop:
                g.at(0, LowBy, () => tile(g, set, Top));
                break;
            case Under: under(g, set, ceiling, null); break;
            case UnderLeft: under(g, set, ceilingEnd, true); break;
            case UnderRight: mirrored(g, () => under(g, set, ceilingEnd, false)); break;
            case CeilingStepLeft: under(g, set, ceilingStep, true); break;
            case CeilingStepRight: mirrored(g, () => under(g, set, ceilingStep, false)); break;
            case Bed or BedRight or PondRight or DeepPondRight or PondFootRight or PondSideRight or PondHeadRight: Ponds.tile(g, set, id); break;
            case BedLeft or PondLeft or DeepPondLeft or PondFootLeft or PondSideLeft or PondHeadLeft: mirrored(g, () => Ponds.tile(g, set, id + 1)); break;
            case ShoreRight or LowShoreRight: shore(g, set, id == ShoreRight); break;
            case ShoreLeft or LowShoreLeft: mirrored(g, () => shore(g, set, id == ShoreLeft)); break;
            // the client draws moving water in these cells
            case WaterTop or Water: break;
        }
    }

    static void mirrored(Canvas g, Action draw) => g.at(Size, 0, draw, -1);

    // ---- ground

    enum Marks { Dots, Stone, Stones, Curl }

    internal static void ground(Canvas g, TileSet set) => ground(g, set, Marks.Dots, 0);
    internal static void soil(Canvas g, TileSet set) => soil(g, set, Marks.Dots, false);

    static void ground(Canvas g, TileSet set, Marks marks, int fringe)
    {
        soil(g, set, marks, false);
        cover(g, set, fringe);
    }

    static void soil(Canvas g, TileSet set, Marks marks, bool deep)
    {
        var (main, dark) = deep ? set.deep : set.soil;
        Ramp earth = main;
        g.box(0, 0, Size, Size, main);
        void stone(float x, float y, float r, float flat)
        {
            var p = blob((x - r, y), (x - r * .4f, y - r * flat), (x + r * .7f, y - r * flat * .8f), (x + r, y + r * .1f), (x + r * .5f, y + r * flat * .8f), (x - r * .6f, y + r * flat * .7f));
            g.fill(p.move(.5f, .9f), dark);
            g.fill(p, mix(earth.main, earth.light, .59f));
            g.fill(p.cut(p.move(-.5f, -.9f)), main);
        }
        void dot(float x, float y, float r) => g.fill(oval((x, y), r * 1.3f, r), dark);
        switch (marks)
        {
            case Marks.Dots:
                dot(6, 7, .8f);
                dot(17.4f, 11.6f, .9f);
                dot(8.6f, 19, .7f);
                break;
            case Marks.Stone:
                stone(8.5f, 9, 3, .62f);
                dot(18, 17.4f, 1);
                break;
            case Marks.Stones:
                stone(15.5f, 15, 3.6f, .6f);
                stone(9.6f, 17.4f, 1.7f, .7f);
                dot(5, 10.6f, .9f);
                break;
            case Marks.Curl:
                g.fill(curl((12, 12.4f), 4.2f, 20, 1.3f, 1.5f, .9f), dark);
                dot(4, 19, .8f);
                break;
        }
    }

    /// <summary>Where light soil meets deep soil.</summary>
    static void deepEdge(Canvas g, TileSet set) =>
        lightAbove(g, set, curve(true, .5f, (-6, -6), (30, -6), (30, 6.5f), (24, 7), (19, 9.6f), (13, 7.4f), (7, 10), (0, 7), (-6, 6.5f)));

    static void deepSide(Canvas g, TileSet set, int id) => lightAbove(g, set, id switch
    {
        DeepCornerRight => curve(true, .5f, (-6, -6), (30, -6), (30, 30), (17.5f, 30), (17, 24), (18.6f, 18), (16, 12), (10.5f, 7.8f), (5.5f, 9.4f), (0, 7), (-6, 6.5f)),
        DeepSideRight => curve(true, .5f, (30, -6), (30, 30), (17.5f, 30), (17, 24), (15, 17.5f), (18.4f, 9), (17, 0), (17.5f, -6)),
        _ => curve(true, .5f, (17.5f, -6), (30, -6), (30, 6.5f), (24, 7), (19.4f, 5), (17, 0)),
    });

    static void lightAbove(Canvas g, TileSet set, SKPath light)
    {
        soil(g, set, Marks.Dots, true);
        g.fill(light.move(0, 1.4f), set.deep.dark);
        g.fill(light, set.soil.main);
    }

    /// <summary>Ground whose left side ends at a bridge.</summary>
    static void shore(Canvas g, TileSet set, bool isTop)
    {
        if (isTop)
            ground(g, set, Marks.Dots, 0);
        else
            soil(g, set, Marks.Dots, false);
        g.box(0, 0, 1, Size, ((Ramp)set.soil.main).line);
    }

    /// <summary>Rounded outer corner of a step.</summary>
    static void bank(Canvas g, TileSet set, bool isLit)
    {
        Ramp earth = set.soil.main;
        g.fill(rounded(.7f, 0, 40, 60, 6.6f), earth.line);
        g.clip(rounded(1.6f, 0, 40, 60, 6), () =>
        {
            soil(g, set, Marks.Dots, false);
            g.box(0, 0, 3.2f, Size, isLit ? earth.light : earth.shade);
        });
        g.clip(rounded(.7f, 0, 40, 60, 5), () => cover(g, set, 0));
    }

    /// <param name="isLit">the light comes from the left</param>
    static void wall(Canvas g, TileSet set, bool deep, bool isLit)
    {
        Ramp earth = deep ? set.deep.main : set.soil.main;
        g.clip(1.6f, 0, Size, Size, () =>
        {
            soil(g, set, Marks.Dots, deep);
            g.box(0, 0, 3.2f, Size, isLit ? earth.light : earth.shade);
        });
        g.box(.7f, 0, 1, Size, earth.line);
    }

    static void foot(Canvas g, TileSet set)
    {
        soil(g, set, Marks.Dots, false);
        lay(g, set, seam(set), 1.7f);
    }

    /// <summary>Lower side of ground that hangs over a cave; with roots or points.</summary>
    /// <param name="isLeftLit">the light on an open left side; null for one that goes on</param>
    static void under(Canvas g, TileSet set, SKPath body, bool? isLeftLit)
    {
        Ramp earth = set.soil.main;
        g.fill(stroke(body, 1.9f), earth.line);
        g.clip(body, () => soil(g, set, Marks.Dots, false));
        g.fill(body.cut(body.move(0, -2)), earth.shade);
        if (isLeftLit is { } lit)
            g.clip(body, () => g.fill(body.cut(body.move(1.4f, 0)), lit ? earth.light : earth.shade));
    }

    static readonly SKPath
        ceiling = curve(true, .5f, (-8, -8), (32, -8), (32, 15), (24, 15), (19, 19.5f), (14.5f, 14.4f), (9, 21), (4.4f, 14.6f), (0, 15), (-8, 15)),
        ceilingEnd = curve(true, .5f, (2, -8), (32, -8), (32, 15), (24, 15), (18.4f, 19), (13.6f, 14), (8.6f, 16.4f), (2.6f, 10)),
        ceilingStep = curve(true, .3f, (-8, -8), (32, -8), (32, 32), (2, 32), (2, 24), (1.8f, 18), (0, 15), (-8, 15));

    // ---- what grows or lies on it

    static SKPath tongue(TileSet set, float x, float length)
    {
        float wide = set.cover == Cover.Snow ? 3.1f : 2.55f, shorter = set.cover == Cover.Snow ? 1.6f : 0;
        return capsule((x, 2), wide, (x, length - 2 - shorter), wide - .45f);
    }

    /// <summary>What every cover has on its left edge, as far as it belongs to the next tile.</summary>
    static SKPath seam(TileSet set) => set.cover == Cover.Slabs ? rounded(-3.6f, .4f, 7.2f, 6.4f, 1.8f) : tongue(set, 0, 7.4f);

    /// <summary>The cover in its tones, with its shadow on the soil and its upper edge.</summary>
    static void lay(Canvas g, TileSet set, SKPath fringe, float width)
    {
        Ramp k = set.top;
        g.clip(0, 0, Size, Size, () =>
        {
            g.fill(fringe.move(0, 1.9f), set.soil.dark);
            g.fill(stroke(fringe, 1.1f), k.line);
            g.fill(fringe, k.main);
            g.fill(fringe.cut(fringe.move(0, -1.6f)), k.shade);
            g.box(0, 0, width, .85f, k.line);
            g.box(0, .85f, width, 1.15f, k.light);
        });
    }

    internal static void cover(Canvas g, TileSet set, int variant)
    {
        Ramp k = set.top;
        // the tongue on the seam is the same in every variant
        float[] length = variant switch
        {
            0 => [7.4f, 5.6f, 8.2f, 6.2f, 5.2f],
            1 => [7.4f, 8.4f, 5.8f, 5f, 7.6f],
            _ => [7.4f, 5f, 6.6f, 9f, 6f],
        };
        float[] place = [0, 5.2f, 10, 14.8f, 19.6f];
        var fringe = box(-2, .4f, 28, 4);
        if (set.cover == Cover.Slabs)
        {
            fringe = box(-2, .4f, 28, 4.6f);
            foreach (var (x, w, h) in variant == 1 ? new[] { (-3.6f, 7.2f, 6.4f), (4.4f, 8.4f, 7.4f), (13.6f, 6f, 6f), (20.4f, 7.2f, 6.4f) }
                                                  : new[] { (-3.6f, 7.2f, 6.4f), (4.4f, 5.6f, 6f), (10.8f, 8.8f, 7.6f), (20.4f, 7.2f, 6.4f) })
                fringe = fringe.or(rounded(x, .4f, w, h, 1.8f));
        }
        else
        {
            for (int i = 0; i <= 5; i++)
                fringe = fringe.or(tongue(set, i == 5 ? 24 : place[i], length[i % 5]));
        }
        lay(g, set, fringe, Size);
        g.clip(0, 0, Size, Size, () =>
        {
            if (set.cover == Cover.Slabs)
                foreach (float x in variant == 1 ? new[] { 4f, 13.2f, 20 } : [4f, 10.4f, 20])
                    g.fill(line(.7f, (x, 2.6f), (x, 6)), k.shade);
            else if (set.cover == Cover.Grass)
                foreach (var (x, y) in variant == 0 ? new[] { (3.4f, 3.6f), (16, 3.4f) } : variant == 1 ? [(8.6f, 3.6f), (20.4f, 3.8f)] : [(12.6f, 3.4f)])
                    g.fill(line(.7f, (x, y), (x + .9f, y + 1.3f), (x + 1.8f, y)), k.shade);
        });
    }

    /// <summary>Two poles tied with cord; clear below.</summary>
    static void walk(Canvas g, TileSet set, bool endsLeft, bool endsRight)
    {
        Ramp upper = set.pole.upper, lower = set.pole.lower, cord = set.pole.cord;
        float a = endsLeft ? 2.4f : -4, b = endsRight ? 21.6f : 28;
        var p = new Drawing { light = (0, -1), ink = .8f };
        foreach (float x in new[] { 5f, 19 })
            p.add(rounded(x - 1.6f, 6.5f, 3.2f, 5.6f, 1.4f), lower, 1, .3f);
        p.add(rounded(a, 5.2f, b - a, 4.2f, 2.1f), lower, 1.3f, .4f);
        p.add(rounded(a - .8f, .9f, b - a + 1.6f, 5, 2.5f), upper, 1.5f, .8f);
        foreach (float x in new[] { 0f, 12, 24 })
            if (x > a && x < b)
                p.mark(line(.6f, (x, 1.2f), (x + .5f, 3.4f), (x, 5.6f)), upper.deep);
        foreach (float x in new[] { 5f, 19 })
        {
            var tie = rounded(x - 2, .4f, 4, 9.2f, 1.2f);
            p.add(tie, cord, 1, .4f, .4f);
            p.mark(box(x - 2, 3.1f, 4, .6f), cord.deep, tie);
            p.mark(box(x - 2, 6, 4, .6f), cord.deep, tie);
        }
        g.draw(p);
    }
}
