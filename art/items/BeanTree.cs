namespace Quorvane.Art;

/// <summary>The tree that healing beans grow on. The beans hang below its leaves; the client draws them.</summary>
static class BeanTree
{
    const int Icon = 270, Width = 72, Height = 78;

    public static void draw(Output o)
    {
        var icons = new Icons();
        icons.add(Icon, Width, Height, g => g.at(Width / 2, Height - 2, tree()));
        icons.write(o.world);
    }

    static Drawing tree()
    {
        var p = new Drawing();
        Ramp bark = 0x8C6A4E, leaf = 0x5FAE58, young = 0x8CCB4E;
        // a stem that twists upwards, and a pole that it leans on
        p.add(limb(1.4f, 1.2f, (9, 0), (7, -52)), Bamboo, .8f, .4f);
        p.add(limb(4.2f, 2.4f, (-3, 0), (3, -14), (-4, -28), (2, -44)), bark, 1.5f, .6f);
        p.add(limb(2, 1.3f, (-3, -24), (-17, -36)), bark, 1, .5f);
        p.add(limb(2, 1.3f, (0, -30), (17, -38)), bark, 1, .5f);
        p.add(rounded(3, -26, 8, 3.4f, 1.4f), Vermilion, .7f, .3f);
        foreach (var (x, y, r) in new[] { (-20f, -46f, 11f), (20f, -47f, 11f), (0f, -58f, 14.6f), (-1f, -44f, 11f) })
        {
            p.add(circle((x, y), r), leaf, 2.4f, 1);
            p.mark(curl((x + .4f, y + .4f), r * .44f, 190, 1.1f, 1.6f, .9f), leaf.shade);
        }
        foreach (var (x, y, dx, dy) in new[] { (-9f, -68f, -7f, -4f), (8f, -69f, 7f, -5f), (30f, -52f, 5f, -5f), (-30f, -50f, -4f, -6f) })
            p.add(Shapes.leaf((x, y), (x + dx, y + dy), 2.6f), young, .8f, .5f);
        return p;
    }
}
