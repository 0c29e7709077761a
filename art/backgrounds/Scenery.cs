using SkiaSharp;

namespace Quorvane.Art;

/// <summary>What the layers of a background are cut from, far to near.</summary>
public static class Scenery
{
    // ---- sky

    /// <summary>Five bands with slow waves between them, clouds and far kites.</summary>
    public static void sky(Strip s)
    {
        skyBands(s);
        cloud(s, 30, s.height * .31f, 1.15f, s.mood.cloud.main);
        cloud(s, 176, s.height * .19f, .8f, mix(s.mood.cloud.main, s.mood.sky[1], .25f));
        cloud(s, 128, s.height * .51f, .62f, s.mood.cloud.main);
        if (s.mood.night)
            return;
        kite(s, 92, s.height * .38f, 1, 0xE9967A);
        kite(s, 214, s.height * .48f, .75f, 0x7DB9A8);
    }

    public static void skyBands(Strip s)
    {
        var sky = s.mood.sky;
        s.band(0, s.height, sky[0]);
        for (int i = 1; i < 5; i++)
        {
            float y = s.height * (.09f + i * .155f);
            var line = new float[8];
            for (int k = 0; k < 8; k++)
                line[k] = y + 3.2f * MathF.Sin((k / 4f + i * .37f) * 2 * MathF.PI);
            s.fill(s.ground(line), sky[i]);
        }
    }

    public static void cloud(Strip s, float x, float y, float k, uint main)
    {
        var puff = capsule((x, y), 5 * k, (x + 34 * k, y), 4 * k).or(circle((x + 10 * k, y - 4.5f * k), 7.5f * k))
            .or(circle((x + 21 * k, y - 3 * k), 6 * k)).cut(box(x - 50, y + 1.6f * k, 200, 40))
            .or(rounded(x - 10 * k, y - .4f * k, 56 * k, 2.2f * k, 1.1f * k));
        s.fill(puff, main);
        s.fill(curl((x + 10.4f * k, y - 4 * k), 4.2f * k, 150, 1.15f, 1.3f * k, .8f * k), s.mood.cloud.mark);
        s.fill(curl((x + 21.6f * k, y - 2.4f * k), 3 * k, 150, 1, 1.1f * k, .7f * k), s.mood.cloud.mark);
    }

    static void kite(Strip s, float x, float y, float k, uint main)
    {
        s.fill(line(.5f, (x, y), (x - 16, y + 26), (x - 22, y + 60)), 0xFFFDF2, 170);
        s.fill(line(.9f, (x - 2 * k, y + 5 * k), (x + 2 * k, y + 9 * k), (x - k, y + 14 * k)), main);
        var sail = poly((x + k, y - 6 * k), (x + 5.4f * k, y), (x - 1.6f * k, y + 6 * k), (x - 5 * k, y - k));
        s.fill(sail, main);
        s.fill(sail.and(poly((x + k, y - 6 * k), (x - 1.6f * k, y + 6 * k), (x - 9 * k, y))), 0xFFF3D6);
    }

    // ---- far

    /// <summary>Tall rounded rocks that stand in mist.</summary>
    public static void rocks(Strip s)
    {
        var m = s.mood;
        float h = s.height, k = h / 70;
        void rock(float x, float w, float top, uint main)
        {
            top *= k;
            var p = blob((x - w, h + 20), (x - w * .95f, h - top * .55f), (x - w * .55f, h - top * .94f), (x + w * .1f, h - top),
                (x + w * .66f, h - top * .86f), (x + w, h - top * .45f), (x + w * 1.05f, h + 20));
            s.paper(p, main, m.rock.edge);
            s.fill(p.cut(p.move(-w * .42f, -1)), mix(main, m == Mood.HillCountry ? 0x6FA9C4 : m.field.main, .34f));
        }
        rock(22, 15, 40, m.rock.far);
        rock(118, 18, 46, m.rock.far);
        rock(206, 13, 36, m.rock.far);
        rock(46, 17, 58, m.rock.near);
        rock(70, 12, 34, m.rock.near);
        rock(160, 20, 62, m.rock.near);
        rock(184, 12, 40, m.rock.near);
        rock(236, 16, 50, m.rock.near);
        s.paper(s.ground(h - 11, h - 8, h - 13, h - 9, h - 12, h - 8), m.mist, mix(m.mist, m.rock.edge, .6f));
        s.band(h - 4, 4, m.mist);
    }

    /// <summary>A pale chain on the horizon.</summary>
    public static void farHills(Strip s)
    {
        var m = s.mood;
        float h = s.height;
        uint far = mix(m.rock.far, m.sky[4], .45f);
        s.paper(s.ground(h - 12, h - 26, h - 14, h - 20, h - 30, h - 12), far, mix(far, m.rock.edge, .7f));
        cloud(s, 60, h - 18, .7f, m.cloud.main);
        cloud(s, 190, h - 26, .55f, m.cloud.main);
        s.paper(s.ground(h - 8, h - 6, h - 9, h - 6), m.mist, mix(m.mist, m.rock.edge, .6f));
    }

    /// <summary>Terraced hills: the same outline stepped downwards.</summary>
    /// <param name="floor">row from which mist fills the valleys, where the client leaves them open</param>
    public static void terraces(Strip s, int floor = 0)
    {
        var m = s.mood;
        if (floor > 0)
            s.floor(floor, m.mist);
        float h = s.height, k = h / 80;
        void hill(float x, float w, float top, uint a, uint b)
        {
            top *= k;
            var p = curve(true, .5f, (x - w * 1.25f, h + 30), (x - w, h + 4 - top * .25f), (x - w * .45f, h - top * .86f), (x + w * .05f, h - top),
                (x + w * .5f, h - top * .8f), (x + w, h + 4 - top * .22f), (x + w * 1.25f, h + 30));
            for (int i = 0; i < 9; i++)
                s.paper(p.size(1 + i * .34f, 1, (x + (i % 2 == 0 ? -3 : 4), 0)).move(0, i * 6.6f).and(p), i % 2 == 0 ? a : b, m.hill.line, .95f);
        }
        uint between = mix(m.hill.main, m.field.main, .5f);
        hill(206, 62, 66, mix(m.hill.main, m.mist, .35f), mix(between, m.mist, .35f));
        hill(58, 74, 56, m.hill.main, between);
        foreach (var (x, y, size) in new[] { (150f, h - 14, 1f), (164f, h - 11, .8f), (20f, h - 10, .9f) })
            hut(s, x, y, size);
        s.paper(s.ground(h - 7, h - 5, h - 8, h - 6, h - 5, h - 8, h - 7), m.field.main, m.field.edge);
        s.band(h - 3, 3, m.field.main);
    }

    static void hut(Strip s, float x, float y, float k)
    {
        s.fill(box(x - 4 * k, y - 1, 8 * k, 7 * k), mix(0xF3E6C2, s.mood.hill.main, s.mood.night ? .55f : 0));
        s.fill(curve(true, .4f, (x - 8 * k, y + .6f), (x - 4 * k, y - 4 * k), (x + 4 * k, y - 4 * k), (x + 8 * k, y + .6f), (x, y - .4f)), s.mood.roof);
    }

    // ---- near

    /// <summary>Dark round trees and a few palms.</summary>
    public static void groves(Strip s)
    {
        var (main, mark, edge) = s.mood.near;
        float h = s.height;
        void palm(float x, float y, float k)
        {
            y = h - 90 + y;
            s.fill(limb(1.5f * k, k, (x, h), (x + 1.5f * k, y + 20 * k), (x, y)), mark);
            foreach (var (dx, dy) in new[] { (-15f, 5f), (-12f, -5f), (-3f, -11f), (8f, -9f), (15f, -1f), (13f, 8f), (-9f, 11f) })
                s.paper(leaf((x, y), (x + dx * k, y + dy * k), 2.3f * k, dx > 0 ? -2.2f * k : 2.2f * k, .5f), main, edge, .7f);
        }
        void grove(float x, float up, float r)
        {
            float y = h - up;
            s.paper(circle((x, y), r).or(circle((x - r * .9f, y + r * .5f), r * .75f)).or(circle((x + r * .95f, y + r * .45f), r * .8f))
                .or(box(x - r * 1.4f, y + r * .6f, r * 2.9f, 60)), main, edge);
            s.fill(curl((x + 1, y + 2), r * .55f, 170, 1.1f, 1.5f, .8f), mark);
        }
        palm(92, 26, 1.1f);
        palm(108, 36, .85f);
        palm(226, 30, 1);
        grove(30, 34, 13);
        grove(66, 28, 10);
        grove(140, 32, 12);
        grove(180, 30, 14);
        grove(214, 26, 9);
        grove(254, 28, 10);
        grove(108, 24, 8);
        s.band(h - 16, 16, main);
    }
}
