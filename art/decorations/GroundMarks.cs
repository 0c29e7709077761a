namespace Quorvane.Art;

/// <summary>What lies under feet: shadows, dust and the rings of the strong. No ink.</summary>
static class GroundMarks
{
    const uint Shadow = 0x2B3A38;

    public static void draw(OutputFolder res)
    {
        res.picture("mainImage/myTexture2dbong", 24, 8, g => g.fill(oval((12, 4), 11, 2.6f), Shadow, 85));
        res.picture("mainImage/shadowBig", 60, 14, g => g.fill(oval((30, 7), 29, 5.6f), Shadow, 85));
        res.strip("mainImage/dust", 16, 10, 5, dust);
        for (int frame = 0; frame < 7; frame++)
        {
            int f = frame;
            res.picture("mainImage/ring0_" + f, 40, 16, g => ring(g, f, 0x6FD3E6, 0xE4FBFF, false));
            res.picture("mainImage/ring1_" + f, 40, 16, g => ring(g, f, Saffron, 0xFFF1B8, true));
        }
    }

    /// <summary>A puff that drifts left, grows and breaks up; its middle is the foot point.</summary>
    static void dust(Canvas g, int frame)
    {
        (float x, float y, float r)[] puffs = frame switch
        {
            0 => [(8, 7.8f, 1.6f)],
            1 => [(7, 7, 2.4f), (9.6f, 7.8f, 1.6f)],
            2 => [(5.6f, 6.2f, 2.8f), (9, 7.2f, 2.1f)],
            3 => [(4.4f, 5.4f, 2.4f), (8.2f, 6.6f, 1.6f)],
            _ => [(3.4f, 4.4f, 1.4f), (7.2f, 5.8f, .9f)],
        };
        foreach (var (x, y, r) in puffs)
        {
            var puff = circle((x, y), r);
            g.fill(puff, 0xE9D2A6);
            g.fill(puff.and(puff.move(-.3f, -.9f)), Paper);
            if (r > 2)
                g.fill(curl((x, y), r * .45f, 200, .9f, .6f, .5f), 0xD3B284);
        }
    }

    /// <summary>Strands of wind that run round on the ground; one seventh of a turn for each frame.</summary>
    static void ring(Canvas g, int frame, uint edge, uint core, bool rich)
    {
        float turn = frame * 360f / 7 / 3; // three strands: a third of a turn brings the picture back
        for (int strand = 0; strand < 3; strand++)
        {
            float from = turn + strand * 120;
            g.fill(swoosh((20, 8), 18.6f, from, from + 104, 4, .7f, .36f), edge, 210);
            g.fill(swoosh((20, 8), 18, from + 16, from + 96, 2.2f, .7f, .36f), core);
            if (!rich)
                continue;
            g.fill(swoosh((20, 8), 11.6f, from + 50, from + 140, 2.8f, .7f, .36f), edge, 190);
            var p = Point.towards(from + 112);
            g.fill(star((20 + p.x * 17, 8 + p.y * 6), 2.6f, .7f, 4), core);
        }
    }
}
