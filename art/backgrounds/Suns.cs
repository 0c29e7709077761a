using static Quorvane.Art.Mood;

namespace Quorvane.Art;

/// <summary>Single pictures that the client sets between the layers: suns, moons, clouds and what stands or floats there.</summary>
static class Suns
{
    public static void draw(OutputFolder res)
    {
        sun(res, 0, 44, 0xFFF3C4, 0xFFFBE8);
        sun(res, 2, 44, 0xF3F6E2, 0xFDFFF2);
        sun(res, 3, 52, 0xFFE9B4, 0xFFF8E0);
        cloud(res, 4, RedCanyon);
        sun(res, 5, 48, 0xFFE7A0, 0xFFF6D2);
        cloud(res, 6, HillCountry);
        sun(res, 7, 44, 0xFFEBA8, 0xFFF8DA);
        cloud(res, 8, Seaside);
        sun(res, 9, 60, 0xFFE0A6, 0xFFF1CE);
        cloud(res, 10, CopperHeights);
        moon(res, 11);
        cloud(res, 12, LanternDusk);
        sun(res, 13, 64, 0xFFD9A0, 0xFFEDC6);
        cloud(res, 14, Harvest);
        res.picture("bg/sun15", 60, 60, g =>
        {
            // a hole in the roof of the cave; on a low screen it lies wholly above the view
            g.fill(oval((30, 18), 26, 17), 0x8C7FB4);
            g.fill(oval((30, 17), 23, 14.4f), 0xBFE0DA);
            g.fill(oval((31, 15.4f), 18, 10.6f), 0xE6F6E8);
        });
        res.picture("bg/sun160", 70, 62, g => Places.skyIsland(g, SkyIsles, 35, 32, 28));
        res.picture("bg/sun161", 44, 34, g => Places.skyIsland(g, SkyIsles, 22, 10, 17, false));
        res.picture("bg/b113", 88, 100, mushroom, GlowCave.sky[4]);
        res.picture("bg/b131", 60, 84, halfGate, Snowfield.sky[4]);
        res.picture("bg/caycot", 34, 72, kiteMast, HillCountry.sky[4]);
        // the third layer of design 8 at its first variant, for maps that mix designs
        res.picture("bg/b82-1", Strip.PictureWidth, 70, g => Scenery.rocks(new Strip(g, CopperHeights, 70)), CopperHeights.sky[4]);
    }

    static void sun(OutputFolder res, int id, int size, uint halo, uint disc) => res.picture("bg/sun" + id, size, size, g =>
    {
        float r = size / 2f;
        g.fill(circle((r, r), r), halo, 90);
        g.fill(circle((r, r), r * .78f), halo);
        g.fill(circle((r, r), r * .64f), disc);
    });

    static void moon(OutputFolder res, int id) => res.picture("bg/sun" + id, 48, 48, g =>
    {
        g.fill(circle((24, 24), 24), 0xFFE9C4, 40);
        var disc = circle((24, 24), 17);
        g.fill(disc, 0xFFEFCB);
        g.fill(disc.cut(disc.move(-3, -2)), 0xF2CFA8);
        g.fill(curl((22, 23), 7, 160, 1.2f, 2.2f, 1.1f), 0xF5D9B0);
    });

    static void cloud(OutputFolder res, int id, Mood mood) => res.picture("bg/sun" + id, 74, 24, g =>
        Scenery.cloud(new Strip(g, mood, 24), 16, 19, 1.25f, mix(mood.cloud.main, mood.sky[3], .2f)));

    /// <summary>The giant among the caps of the cave. The client sets it on the middle stone, before it, so the stone's top is drawn here once more.</summary>
    static void mushroom(Canvas g)
    {
        Places.cap(new Strip(g, GlowCave, 94).dim(.3f), 44, 40, 25);
        var (main, _, edge) = GlowCave.near;
        new Strip(g, GlowCave, 100).paper(oval((44, 100), 13, 8), main, edge, 1.1f);
    }

    /// <summary>Left half of a gate in the snow; the client sets its mirror image beside it.</summary>
    static void halfGate(Canvas g)
    {
        uint main = 0xD98A78, dark = 0xC4746A, snow = 0xFFFFFF;
        void part(SkiaSharp.SKPath p)
        {
            g.fill(p, snow);
            g.fill(p.and(p.move(0, 1.6f)), main);
            g.fill(p.and(p.move(0, 1.6f)).cut(p.move(-1.4f, 0)), dark);
        }
        part(poly((20, 20), (27, 20), (29, 84), (19, 84)));
        part(rounded(13, 32, 80, 6, 2));
        part(curve(true, .4f, (4, 18), (3, 9), (14, 12), (60, 15), (80, 15), (80, 23), (14, 21)).or(curl((7, 11), 5, 60, 1, 3.4f, 1.4f)));
        part(rounded(48, 22, 24, 12, 1));
    }

    /// <summary>A mast that carries kite strings; the client stacks it from the top of the map to its foot.</summary>
    static void kiteMast(Canvas g)
    {
        uint pole = 0xA9B98C, dark = 0x92A67E;
        g.box(15, 0, 4, 72, pole);
        g.box(17.5f, 0, 1.5f, 72, dark);
        foreach (float y in new[] { 11f, 35, 59 })
            g.box(14.5f, y, 5, 1.2f, dark);
        foreach (var (y, right, rgb) in new[] { (14f, true, 0xE9A08Au), (38f, false, 0xF3D58Au), (60f, true, 0x8CBFAAu) })
        {
            float k = right ? 1 : -1;
            g.fill(curve(true, .45f, (17 + 2 * k, y), (17 + 8 * k, y - 2), (17 + 15 * k, y + 1), (17 + 12 * k, y + 4), (17 + 14 * k, y + 7), (17 + 7 * k, y + 5), (17 + 2 * k, y + 7)), rgb);
        }
    }
}
