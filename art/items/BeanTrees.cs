using SkiaSharp;

namespace Quorvane.Art;

/// <summary>The tree of healing beans, from a sapling to the pride of a garden, and the places where its beans hang.</summary>
static class BeanTrees
{
    /// <param name="crowns">where each sits: from the foot, x to the right and y up, and its radius</param>
    sealed record Tree(int width, int height, float trunk, (float x, float y, float r)[] crowns, int beans);

    static readonly Tree[] levels =
    [
        new(44, 46, 1.8f, [(-8, 26, 9), (9, 29, 9), (0, 34, 9)], 5),
        new(60, 62, 2.8f, [(-15, 34, 12), (15, 36, 12), (0, 46, 13)], 7),
        new(78, 78, 4, [(-21, 40, 14), (21, 42, 14), (-8, 56, 15), (11, 58, 14)], 9),
        new(94, 92, 5.4f, [(-28, 44, 16), (28, 46, 16), (-14, 62, 17), (15, 64, 17), (0, 74, 15)], 12),
        new(118, 108, 7, [(-36, 50, 17), (36, 52, 17), (-20, 70, 19), (21, 72, 19), (0, 86, 18), (0, 58, 17)], 15),
    ];

    public static void draw(Output o)
    {
        var icons = new Icons();
        for (int i = 0; i < levels.Length; i++)
        {
            var tree = levels[i];
            icons.add(Icons.BeanTrees + i, tree.width, tree.height, g => g.at(tree.width / 2, tree.height - 1, draw(tree)));
            o.world.file("beantree/" + (i + 1), () => places(tree));
        }
        icons.write(o.world);
    }

    /// <summary>Count, and the corner of each bean seen from the corner of the tree, as the tree's message has them.</summary>
    static byte[] places(Tree t)
    {
        var w = new BigEndian().int8(t.beans);
        for (int i = 0; i < t.beans; i++)
        {
            var (x, y, r) = t.crowns[i % t.crowns.Length];
            var d = Point.towards(70 + i / t.crowns.Length * 140 + i * 24) * (r * .62f);
            w.int8((int)(t.width / 2 + x + d.x - 4)).int8((int)(t.height - y + d.y - 4));
        }
        return w.bytes;
    }

    static Drawing draw(Tree t)
    {
        var p = new Drawing { ink = .95f };
        Ramp bark = 0x9A6A4C, leafy = 0x5DB052, far = 0x3F8F57;
        float k = t.trunk;
        var fork = new Point(k * .4f, -t.crowns.Min(c => c.y) * .62f);
        foreach (var (x, y, r) in t.crowns.Where((_, i) => i < 2))
            p.add(circle((x * 1.12f, -y + r * .3f), r * .86f), far, r * .18f, 0);
        foreach (var (x, y, r) in t.crowns)
            p.add(limb(k * .62f, k * .4f, fork, (x * .5f, -y * .8f), (x * .8f, -y + r * .4f)), bark, 1, .4f);
        // roots and a trunk with the wind's curl in it
        p.add(limb(k, k * .8f, (-k * .3f, 0), (k * .5f, fork.y * .5f), fork).or(leaf((0, -k), (-k * 2.6f, 1), k * .7f, 0, k * .5f)).or(leaf((0, -k), (k * 2.6f, 1), k * .7f, 0, k * .5f)).cut(box(-60, .4f, 120, 20)), bark, k * .5f, .6f);
        if (k > 3)
            p.mark(curl((k * .3f, fork.y * .42f), k * .62f, 170, 1.2f, k * .24f, k * .14f), bark.deep);
        foreach (var (x, y, r) in t.crowns.OrderBy(c => -c.y))
        {
            p.add(crown((x, -y), r), leafy, r * .2f, .8f);
            p.mark(curl((x - r * .1f, -y), r * .42f, 170, 1.15f, r * .12f, r * .07f), far.main);
        }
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
