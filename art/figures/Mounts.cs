namespace Quorvane.Art;

/// <summary>What carries people through the air. All face left; the rider stands at (19, 17) of each frame. Three beats: 0, 1, 2.</summary>
static class Mounts
{
    const string Path = "mainImage/myTexture2d";

    public static void draw(Output o)
    {
        // by people: a cloud, a flower, a felt rug; each with a finer variant
        old("thucuoi10", (p, beat) => cloud(p, beat, 0xF3F7F6));
        old("thucuoi11", (p, beat) => cloud(p, beat, 0xFFD25A));
        old("thucuoi20", (p, beat) => petals(p, beat, 0x6DBE62, false));
        old("thucuoi21", (p, beat) => petals(p, beat, 0x6DBE62, true));
        old("thucuoi22", (p, beat) => petals(p, beat, 0xF08AA6, false));
        old("thucuoi23", (p, beat) => petals(p, beat, 0xF08AA6, true));
        old("thucuoi30", (p, beat) => rug(p, beat, Rust, 0x3F9AA0));
        old("thucuoi31", (p, beat) => rug(p, beat, Plum, Sun));
        o.res.strip(Path + "rong", 60, 60, 3, (g, beat) => g.draw(dragon(beat)));
        o.res.strip(Path + "canhrong", 60, 60, 3, (g, beat) => g.draw(dragonWings(beat)));

        void old(string name, Action<Drawing, int> draw) => o.res.strip(Path + name, 50, 40, 3, (g, beat) =>
        {
            var p = drawing();
            draw(p, beat);
            g.draw(p);
        });
    }

    static Drawing drawing() => new() { light = Drawing.FromAbove, ink = .9f };

    static void cloud(Drawing p, int beat, Ramp k)
    {
        float puff = beat * .5f;
        // wind in its wake
        foreach (var (y, far) in new[] { (20f, 46f), (26, 48), (31, 43) })
            p.add(leaf((28, y), (far - beat * 1.4f, y + .6f), 1.9f, 0, 1.4f), k, .6f, .3f);
        p.add(circle((10, 24), 7 + puff).or(circle((19, 25.4f), 8.6f)).or(circle((28.6f, 24), 7.4f - puff * .6f)).or(rounded(4, 22, 31, 11, 5.5f)), k, 2.4f, .9f);
        p.mark(curl((10.4f, 24.4f), 3.6f, 20, 1.15f, 1.5f, .8f, false), k.shade);
        p.mark(curl((21.6f, 25.8f), 4.4f, 20, 1.15f, 1.7f, .9f, false), k.shade);
    }

    static void petals(Drawing p, int beat, Ramp k, bool front)
    {
        float open = beat * .9f;
        if (!front)
        {
            foreach (var (x, y) in new[] { (2f - open, 12f), (37 + open, 11), (10 - open * .5f, 7), (29 + open * .5f, 6.4f), (19.6f, 4.6f) })
                Heads.frond(p, (19.5f, 29), (x, y), 5.4f, k);
            return;
        }
        foreach (var (x, y) in new[] { (3f - open, 18f), (36 + open, 17.4f), (11.4f, 20.4f), (27.6f, 20), (19.6f, 21.4f) })
            Heads.frond(p, (19.5f, 35), (x, y), 4.6f, k);
        p.add(blob((11, 31), (19.5f, 29.4f), (28, 31), (24, 36), (19.5f, 37.4f), (15, 36)), 0x4E9A50, 1.4f, .6f);
        p.add(leaf((24, 35), (44 + open, 33 - beat), 2.4f, 1.4f, 1), 0x4E9A50, .8f, .4f);
    }

    static void rug(Drawing p, int beat, Ramp felt, Ramp mark)
    {
        float a = beat - 1;
        var form = stroke(curve(false, .5f, (3, 21 + a * 2), (11, 18.4f - a * 1.4f), (20, 19 + a), (30, 18.6f - a * 1.6f), (39, 21 + a * 2.4f)), 4.6f, false);
        foreach (float y in new[] { -1.4f, 1.6f })
        {
            p.add(limb(.7f, .6f, (3.4f, 21 + a * 2 + y), (-.4f + 2, 23 + a * 3 + y)), Cream, 0, 0);
            p.add(limb(.7f, .6f, (38.6f, 21 + a * 2.4f + y), (43.6f, 22.4f + a * 3.4f + y)), Cream, 0, 0);
        }
        p.add(form, felt, 1.5f, .6f);
        for (int i = 0; i < 4; i++)
            p.mark(curl((8.4f + i * 7.8f, 19.6f + MathF.Sin(i * 1.7f + beat) * .7f), 1.7f, 170, 1.1f, 1, .6f), mark.main, form);
        p.add(stroke(curve(false, .5f, (5, 24.6f + a * 2), (12, 22 - a * 1.4f), (20, 22.4f + a), (30, 22 - a * 1.6f), (37.4f, 24.4f + a * 2.2f)), 1.5f, false), mark, .4f, 0, .35f);
        // the wind below it
        p.add(leaf((12, 30 - a), (33, 30 + a), 1.3f), 0xDDF1F4, 0, 0, .3f, false);
        p.add(leaf((20, 34 + a), (42, 34 - a), 1.2f), 0xDDF1F4, 0, 0, .3f, false);
    }

    // ---- a young dragon of cloth and bamboo

    static Drawing dragon(int beat)
    {
        var p = drawing();
        Ramp red = 0xE0654A, belly = 0xFFE2A0, horn = 0xF0DDB4, mane = Saffron;
        float a = (beat - 1) * 1.2f;
        p.add(leaf((45, 27 + a), (57, 17 - a * 2), 3.4f, -1, 1.4f), mane, .9f, .4f);
        var body = limb(6.4f, 2.4f, (14, 26), (24, 25.4f - a * .4f), (34, 28 + a), (43, 29.4f + a), (49, 24 + a));
        p.add(body, red, 2.2f, .8f);
        for (int i = 0; i < 4; i++)
            p.add(leaf((19 + i * 7, 20.4f + i * 1.5f), (22.4f + i * 7, 14.6f + i * 1.9f), 2, .4f, 1.2f), mane, .6f, .3f);
        p.mark(body.and(body.move(0, 7.4f)), belly.main);
        foreach (float x in new[] { 17f, 33 })
            p.add(limb(2, 1.4f, (x, 30), (x - 2, 35 + a), (x - 5, 36 + a)), red, .9f, .4f);
        // head
        p.add(leaf((15, 15), (22, 5 - a * .4f), 2, .8f, 1.2f), horn, .7f, .4f);
        foreach (var (x, y) in new[] { (20f, 12f), (21.4f, 17), (19, 22) })
            p.add(leaf((13, 17), (x, y), 2.6f, 0, 1.6f), mane, .8f, .4f);
        p.add(blob((2, 21.6f), (4.4f, 16.4f), (10, 12), (16, 13.6f), (17.4f, 20), (12.4f, 24.4f), (6, 25)), red, 1.8f, .8f);
        p.add(blob((1.4f, 22), (5, 19.4f), (9.4f, 21), (8.6f, 25), (3.4f, 25.6f)), belly, 1, .4f);
        p.mark(circle((3.6f, 21.6f), .7f), red.line);
        p.add(oval((9.6f, 16.8f), 2.3f, 2.6f), Paper, .4f, 0);
        p.mark(oval((8.9f, 17.2f), 1.2f, 1.7f), Ink);
        p.add(leaf((3.4f, 24), (-1 + 2, 30 + a), 1, 1, .6f), mane, .4f, 0);
        return p;
    }

    static Drawing dragonWings(int beat)
    {
        var p = drawing();
        Ramp cloth = 0xF6C25A, rib = 0xB5483A;
        float up = beat switch { 0 => 0, 1 => 7, _ => 15 };
        Point root = (27, 25), tip = (47, 1 + up), back = (54, 13 + up * .6f), low = (45, 24);
        var wing = curve(true, .2f, root, (34, 9 + up * .7f), tip, (49.6f, 7.4f + up * .8f), back, (48, 19 + up * .3f), low);
        p.add(wing, cloth, 2, .8f);
        foreach (var end in new[] { tip, back, low })
            p.mark(line(1.1f, root, end), rib.main, wing);
        return p;
    }
}
