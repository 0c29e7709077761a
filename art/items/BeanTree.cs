using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The tree that healing beans grow on. The client draws the beans, at places that the server names.</summary>
static class BeanTree
{
    const int Width = 76, Height = 80;

    /// <summary>Heads of leaves, the far ones first: from the foot, x to the right and y up, and the radius.</summary>
    static readonly (float x, float y, float r)[] crowns = [(9, 60, 14), (-10, 58, 15), (-22, 41, 13), (22, 42, 13.4f), (0, 43, 14)];

    public static void draw(Output o)
    {
        var icons = new Icons();
        icons.add(Icons.BeanTree, Width, Height, g => g.at(Width / 2, Height - 1, tree()));
        icons.write(o.world);
    }

    static Drawing tree()
    {
        var p = new Drawing();
        Ramp bark = 0x9A6A4C, green = 0x5DB052, far = 0x3F8F57;
        Point fork = (1.6f, -25);
        foreach (float side in new[] { -1f, 1 })
            p.add(circle((side * 24, -37), 11), far, 2, 0);
        foreach (var (x, y, r) in crowns)
            p.add(limb(2.6f, 1.7f, fork, (x * .5f, -y * .8f), (x * .8f, -y + r * .4f)), bark, 1, .4f);
        // roots, and a trunk with the wind's curl in it
        var trunk = limb(4.2f, 3.4f, (-1.2f, 0), (2, -13), fork).or(leaf((0, -4), (-11, 1), 3, 0, 2)).or(leaf((0, -4), (11, 1), 3, 0, 2));
        p.add(trunk.cut(box(-40, .4f, 80, 20)), bark, 2, .6f);
        p.mark(curl((1.2f, -11), 2.6f, 170, 1.2f, 1, .6f), bark.deep);
        foreach (var (x, y, r) in crowns)
        {
            p.add(crown((x, -y), r), green, r * .2f, .8f);
            p.mark(curl((x - r * .1f, -y), r * .42f, 170, 1.15f, r * .12f, r * .07f), far.main);
        }
        foreach (var (x, y, dx) in new[] { (-11f, -73f, -6f), (9, -74, 6) })
            p.add(leaf((x, y), (x + dx, y - 4), 2.2f, 0, .5f), Leaf, .7f, .4f);
        return p;
    }

    /// <summary>A round head of leaves with a scalloped edge.</summary>
    static SKPath crown(Point c, float r)
    {
        var form = circle(c, r * .86f);
        for (int i = 0; i < 9; i++)
            form = form.or(circle(c + Point.towards(i * 40 + 10) * (r * .74f), r * .3f));
        return form;
    }
}
