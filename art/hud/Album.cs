using static Quorvane.Art.Interface;

namespace Quorvane.Art;

/// <summary>The album of cards: a wooden case with a stage for the chosen card, and the frames of the cards.</summary>
static class Album
{
    /// <summary>The stage is an evening in the hills: pale letters stand on it.</summary>
    const uint Night = 0x2F3A66;

    /// <summary>From common to rare.</summary>
    static readonly Ramp[] grades = [0xC9B08A, Leaf, Lake, 0x5A72C8, 0x9A5CB0, Saffron, Vermilion];

    public static void draw(OutputFolder res)
    {
        res.picture("radar/0", 200, 219, panel);
        res.picture("radar/1", 10, 10, g => arrow(g, -1));
        res.picture("radar/2", 10, 10, g => arrow(g, 1));
        res.strip("radar/3", 30, 30, 2, emptyCell);
        res.picture("radar/4", 8, 6, marker);
        res.picture("radar/5", 28, 28, cover);
        res.picture("radar/6", 17, 17, g => button(g, Leaf));
        res.picture("radar/15", 17, 17, g => { button(g, Vermilion); sign(g, line(2.2f, (10.6f, 4.6f), (6.6f, 8), (10.6f, 11.4f))); });
        res.picture("radar/16", 17, 17, g => { button(g, Lake); cards(g); });
        for (int i = 0; i < grades.Length; i++)
        {
            int grade = i;
            res.picture("radar/" + (7 + i), 16, 16, g => badge(g, grade));
        }
        res.picture("radar/14", 17, 17, g => sign(g, poly((8.5f, 3.8f), (12.8f, 8.4f), (4.2f, 8.4f)).or(rounded(7, 7.6f, 3, 4.4f, 1))));
        res.strip("radar/17", 28, 28, 9, cardFrame);
        res.picture("radar/18", 125, 88, infoBox);
        res.picture("radar/19", 7, 70, g => fill(g, rounded(1.6f, 1.6f, 3.8f, 66.8f, 1.9f), Sun, (-1, 0)));
        res.picture("radar/20", 160, 20, header);
        res.picture("radar/21", 134, 10, g => fill(g, rounded(.8f, .8f, 132.4f, 8.4f, 4), Sun, (0, -1.4f)));
        res.picture("radar/22", 7, 70, g => trough(g, 0, 0, 7, 70, 3.5f));
        res.strip("radar/23", 11, 11, 4, (g, i) => Sparks.twinkle(g, (5.5f, 5.5f), new[] { 2, 3.6f, 5.2f, 3 }[i]));
    }

    // ---- the case

    static void panel(Canvas g)
    {
        frame(g, 0, 0, 200, 219, 12);
        stage(g);
        foreach (var (x, y) in new[] { (25, 137), (57, 157), (86, 117), (115, 157), (147, 137) })
            g.fill(rounded(x - 1, y - 1, 30, 30, 5), 0x8F5A38);
        foreach (var (x, y, start, turn) in new[] { (16f, 140f, 90f, false), (184, 140, 90, true) })
            g.fill(curl((x, y), 5.4f, start, 1.2f, 2.4f, 1.1f, turn), WoodFrame.shade);
    }

    static void frame(Canvas g, float x, float y, float w, float h, float r)
    {
        g.fill(rounded(x, y, w, h, r), Edge);
        g.fill(rounded(x + 1, y + 1, w - 2, h - 2, r - 1), 0x9A5B33);
        var wood = rounded(x + 1, y + 1, w - 2, h - 5, r - 1);
        g.fill(wood, WoodFrame.main);
        g.fill(wood.cut(wood.move(0, 1.4f)), WoodFrame.light);
        foreach (float sx in new[] { x + 8, x + w - 8 })
            foreach (float sy in new[] { y + 8, y + h - 11 })
                stud(g, sx, sy, 2.2f);
    }

    static void stage(Canvas g)
    {
        g.fill(rounded(22, 10, 151, 115, 7), Edge);
        g.fill(rounded(23, 11, 149, 113, 6), Honey.shade);
        var window = rounded(25, 13, 145, 109, 4.5f);
        g.clip(window, () =>
        {
            g.fill(window, Night);
            g.fill(circle((52, 44), 13), 0x46548A);
            g.fill(curl((52, 44), 8, 170, 1.2f, 2.6f, 1.2f), 0x5C6AA2);
            g.fill(blob((20, 120), (40, 84), (66, 78), (92, 92), (120, 80), (150, 88), (190, 120)), 0x3B4878);
            g.fill(blob((10, 130), (30, 102), (60, 98), (96, 106), (140, 98), (190, 130)), 0x44557F);
            g.fill(box(20, 112, 160, 20), 0x2B3459);
            g.fill(rounded(34, 110.4f, 78, 5, 2.5f), 0x5E7A7E);
        });
    }

    static void header(Canvas g)
    {
        g.fill(rounded(0, 0, 160, 20, 9), Edge);
        g.fill(rounded(1, 1, 158, 18, 8), 0xC2702E);
        var wood = rounded(1, 1, 158, 16, 8);
        g.fill(wood, Honey.main);
        g.fill(wood.cut(wood.move(0, 1.2f)), Honey.light);
        trough(g, 12, 4, 136, 12, 6);
        stud(g, 6.6f, 9.4f, 1.9f);
        stud(g, 153.4f, 9.4f, 1.9f);
    }

    /// <summary>What fills it is painted over it.</summary>
    static void trough(Canvas g, float x, float y, float w, float h, float r)
    {
        g.fill(rounded(x, y, w, h, r), Edge);
        g.fill(rounded(x + .9f, y + .9f, w - 1.8f, h - 1.8f, r - .9f), 0x7C5638);
    }

    static void fill(Canvas g, SkiaSharp.SKPath form, Ramp k, Point light)
    {
        g.fill(form, k.main);
        g.fill(form.cut(form.move(light.x, light.y)), k.shade);
        g.fill(form.cut(form.move(-light.x * .5f, -light.y * .5f)), k.light);
    }

    static void infoBox(Canvas g)
    {
        g.fill(rounded(0, 0, 125, 88, 6), Edge);
        g.fill(rounded(1, 1, 123, 86, 5), Honey.main);
        g.fill(rounded(2.6f, 2.6f, 119.8f, 82.8f, 4), Edge);
        g.fill(rounded(3.4f, 3.4f, 118.2f, 81.2f, 3.4f), 0x2A2140);
    }

    // ---- cards

    static void cardFrame(Canvas g, int i)
    {
        if (i == 7)
            chosen(g);
        else if (i == 8)
            worn(g);
        else
            card(g, grades[i], i);
    }

    static void card(Canvas g, Ramp k, int grade)
    {
        g.fill(rounded(0, 0, 28, 28, 5), Edge);
        var face = rounded(.9f, .9f, 26.2f, 26.2f, 4.2f);
        g.fill(face, k.main);
        g.fill(face.cut(face.move(0, 1.2f)), k.light);
        g.fill(face.cut(face.move(0, -1.4f)), k.shade);
        var paper = rounded(3, 3, 22, 22, 3);
        g.fill(stroke(paper, 1), k.deep);
        g.fill(paper, 0xFFF1D2);
        g.fill(paper.and(curl((14, 15), 9, 170, 1.2f, 4, 1.6f)), 0xF0DCB2);
        if (grade >= 4)
            foreach (var (x, y) in new[] { (3.4f, 3.4f), (24.6f, 3.4f), (3.4f, 24.6f), (24.6f, 24.6f) })
                g.fill(star((x, y), 3, 1.3f, 4), 0xFFF6CC);
    }

    /// <summary>The picture of the card shows through.</summary>
    static void chosen(Canvas g)
    {
        var ring = rounded(0, 0, 28, 28, 5).cut(rounded(3, 3, 22, 22, 3));
        g.fill(ring, Edge);
        var gold = rounded(.8f, .8f, 26.4f, 26.4f, 4.4f).cut(rounded(2.4f, 2.4f, 23.2f, 23.2f, 3.4f));
        g.fill(gold, Sun);
        foreach (float x in new[] { 2.8f, 25.2f })
            foreach (float y in new[] { 2.8f, 25.2f })
                stud(g, x, y, 1.6f);
    }

    static void worn(Canvas g)
    {
        var tick = line(2.3f, (18.4f, 22.4f), (20.8f, 24.6f), (24.8f, 19.6f));
        g.fill(circle((21.4f, 21.8f), 5.6f), Edge);
        g.fill(circle((21.4f, 21.8f), 4.7f), Leaf);
        g.fill(tick.size(.86f, .86f, (21.4f, 22)), Paper);
    }

    static void cover(Canvas g)
    {
        g.fill(rounded(0, 0, 28, 28, 5), 0x2A2140, 125);
        var lockBody = rounded(16.4f, 18.4f, 8, 6.4f, 1.6f);
        var shackle = stroke(curve(false, .5f, (18, 18.6f), (18.2f, 15.8f), (20.4f, 14.6f), (22.6f, 15.8f), (22.8f, 18.6f)), 1.6f);
        g.fillWide(lockBody.or(shackle), .9f, Edge);
        g.fill(lockBody.or(shackle), 0xE6D9C2);
        g.fill(circle((20.4f, 21.4f), 1.2f), Edge);
    }

    static void emptyCell(Canvas g, int selected)
    {
        g.fill(rounded(0, 0, 30, 30, 6), Edge);
        g.fill(rounded(1, 1, 28, 28, 5), selected == 1 ? colour(Sun) : Honey.shade);
        var hollow = rounded(3, 3, 24, 24, 3.6f);
        g.fill(hollow, 0x8A5A3A);
        g.fill(hollow.cut(hollow.move(0, 1.6f)), 0x6B4330);
        g.fill(curl((15, 15.6f), 5, 170, 1.2f, 2.2f, 1), 0xA9744C);
    }

    static void marker(Canvas g)
    {
        var tip = poly((4, .8f), (7.2f, 5.2f), (.8f, 5.2f));
        g.fillWide(tip, .7f, Edge);
        g.fill(tip, Sun);
    }

    static void arrow(Canvas g, int direction) => g.at(5, 5, () =>
    {
        var tip = curve(true, .2f, (-2.6f, -3.9f), (3.8f, 0), (-2.6f, 3.9f));
        g.fillWide(tip, .95f, Edge);
        g.fill(tip, Sun);
        g.fill(tip.cut(tip.move(0, -1)), Saffron);
    }, direction);

    // ---- buttons and grades

    static void button(Canvas g, Ramp k)
    {
        g.fill(circle((8.5f, 8.5f), 8.4f), Edge);
        g.fill(circle((8.5f, 8.5f), 7.5f), Honey.shade);
        g.fill(circle((8.5f, 7.9f), 7), Honey.main);
        var face = circle((8.5f, 8), 5.9f);
        g.fill(face, k.main);
        g.fill(face.cut(face.move(0, -1.2f)), k.shade);
        g.fill(face.cut(face.move(0, 1)), k.light);
    }

    static void sign(Canvas g, SkiaSharp.SKPath form)
    {
        g.fillWide(form, .6f, Edge);
        g.fill(form, Paper);
    }

    static void cards(Canvas g)
    {
        sign(g, rounded(4.8f, 4.8f, 4.4f, 6, .8f).turn(-14, (7, 8)));
        sign(g, rounded(7.8f, 4.8f, 4.4f, 6, .8f).turn(14, (10, 8)));
    }

    /// <summary>A rosette that grows a petal with each grade.</summary>
    static void badge(Canvas g, int grade)
    {
        Ramp k = grades[grade];
        var petals = star((8, 8), 6.8f, grade == 0 ? 5.6f : 4.4f, grade + 4).or(circle((8, 8), 4.8f));
        g.fillWide(petals, .9f, colour(Ink));
        g.fill(petals, k.main);
        g.fill(petals.cut(petals.move(-.6f, -1.2f)), k.shade);
        g.fill(circle((8, 8), 3.4f), k.light);
        g.fill(curl((8, 8), 2, 170, 1.1f, 1.1f, .6f), k.deep);
    }
}
