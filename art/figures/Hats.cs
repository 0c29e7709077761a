/*
 * Keeps the table of hats and writes each as named pictures. The same drawing methods serve
 * Heads.draw, which puts the back part behind the hair and the front part over the finished face.
 * For the pictures, draw goes through the table, and hat moves each drawing so that a chosen point
 * of the head's cell meets the middle of the lower edge.
 */
namespace Quorvane.Art;

/// <summary>Hats that go over any hair, drawn in the head's cell; the client holds a hat by the middle of its lower edge.</summary>
static class Hats
{
    const int Width = 46, Height = 34;

    /// <summary>
    /// The index is the value of Head.hat and also the number in the picture names, so reordering
    /// changes both. A null back means that nothing hangs behind the head.
    /// </summary>
    public static readonly (Action<Drawing>? back, Action<Drawing> front)[] all = [(null, straw), (flowerRibbons, flowers), (plume, helmet)];

    public static void draw(Output o)
    {
        for (int i = 0; i < all.Length; i++)
        {
            var (back, front) = all[i];
            strips("hat_truoc_", i, front);
            if (back != null)
                strips("hat_sau_", i, back);
        }
        // Writes two pictures for a layer: hat 1 gives hat_truoc_1 and hat_truoc_ngang_1, then the
        // same pair under hat_sau_. Both layers use the same anchors, so they line up.
        void strips(string name, int id, Action<Drawing> draw)
        {
            // seen a little from the front, and from the side
            NamedPictures.add(o.world, name + id, Width, Height, 1, (g, _) => hat(g, draw, 18, 11));
            NamedPictures.add(o.world, name + "ngang_" + id, Width, Height, 1, (g, _) => hat(g, draw, 15, 10));
        }
    }

    static void hat(Canvas g, Action<Drawing> draw, float x, float y)
    {
        var p = new Drawing { light = Drawing.FromAbove };
        draw(p);
        // Brings cell point (x, y) to (23, 34): for (18, 11) the shift is (5, 23).
        g.at(Width / 2 - x, Height - y, p);
    }

    static void straw(Drawing p)
    {
        Ramp k = 0xE3B860;
        var hat = curve(true, .35f, (-.6f, 9.6f), (5.6f, 4.2f), (13.6f, -5), (21.2f, 4), (28, 9), (21, 10), (13, 10.4f), (5, 10.2f));
        p.add(hat, k, 1.6f, .7f);
        for (int i = 0; i < 3; i++)
            p.mark(line(.5f, (7.4f - i * 2.4f, 4 + i * 2.2f), (13.4f, 5 + i * 2), (19.8f + i * 2.6f, 3.6f + i * 2)), k.shade, hat);
        // Cut to the hat's outline, so the ends of the ribbon can't stick out past the crown.
        p.add(stroke(curve(false, .5f, (8.6f, 1.4f), (13.6f, 2.6f), (18.6f, 1.2f)), 1.8f, false).and(hat), Vermilion, .4f, .3f, .35f, false);
    }

    static void flowers(Drawing p)
    {
        p.add(stroke(curve(false, .5f, (4.6f, 8.4f), (9, 5), (14, 3.8f), (19, 4.8f), (23.4f, 8)), 2), Moss, .6f, .3f);
        foreach (var (x, y, rgb) in new[] { (6.4f, 6.4f, 0xF5A0B4u), (11, 4f, Sun), (16, 3.6f, 0xF07A6Au), (20.8f, 5.6f, Paper) })
        {
            for (int i = 0; i < 5; i++)
                p.add(circle((x, y - 1.7f), 1.35f).turn(i * 72, (x, y)), rgb, .5f, .3f, .3f);
            // A flower in Sun gets a Saffron heart, as a Sun heart would vanish in its petals.
            p.mark(circle((x, y), .9f), rgb == Sun ? Saffron : Sun);
        }
    }

    static void flowerRibbons(Drawing p)
    {
        p.add(leaf((5, 8), (-4, 10.4f), 1.6f, 1, .7f), 0xF5A0B4, .7f, .3f);
        p.add(leaf((5, 8), (-1.6f, 5), 1.6f, -1, .7f), 0xF5A0B4, .7f, .3f);
    }

    static void helmet(Drawing p)
    {
        Ramp steel = 0x6E86A8;
        p.add(curve(true, .5f, (3.6f, 10), (5, 3.4f), (13, -.6f), (21.4f, 2.4f), (24.4f, 9.4f), (14, 8.2f)), steel, 1.8f, .8f);
        p.add(stroke(curve(false, .5f, (3.8f, 9), (13.4f, 6.6f), (24.4f, 8.6f)), 2.6f, false), Sun, .8f, .4f, .35f, false);
        p.add(curl((14, 2.6f), 3, 170, 1.2f, 1.7f, .9f), Sun, .4f, .3f, .35f);
    }

    static void plume(Drawing p)
    {
        // The three feathers share a root inside the helmet's outline, so the shell, drawn later,
        // hides where they meet.
        foreach (var (x, y, bend) in new[] { (-5f, -1f, 2f), (-1, -8, 2.4f), (6, -12, 2) })
            p.add(leaf((11.6f, 1), (x, y), 3, bend, 1), Vermilion, 1, .5f);
    }
}
