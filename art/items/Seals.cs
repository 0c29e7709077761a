namespace Quorvane.Art;

/// <summary>Small seals in the corner of an item's cell, for those made from a certain wind: first the wax, then what is pressed into it.</summary>
static class Seals
{
    const int Size = 13;
    static readonly Point middle = (6.5f, 6.5f);

    static readonly Func<Drawing>[] all =
    [
        () => new Drawing { ink = .7f }.add(star(middle, 6, 4.9f, 10), Sun, 1, .6f).add(circle(middle, 3.9f), Saffron, 0, 0, .4f, false),
        () => sign(curve(true, .45f, (6.9f, 2.8f), (8.2f, 5.2f), (9.6f, 7.4f), (8.6f, 9.6f), (6.5f, 10.2f), (4.3f, 9.4f), (3.6f, 7.2f), (5.4f, 5.6f)), Vermilion),
        () => sign(curve(true, .45f, (6.5f, 2.6f), (8.6f, 5.6f), (9.4f, 7.9f), (6.5f, 10.3f), (3.6f, 7.9f), (4.4f, 5.6f)), Lake),
        () => sign(leaf((3.9f, 9.4f), (9.6f, 3), 2.5f, .4f, .5f), Moss),
    ];

    static Drawing sign(SkiaSharp.SKPath form, uint rgb) => new Drawing { ink = 0, inner = .5f }.add(form, rgb, .9f, .5f);

    public static void draw(Output o)
    {
        foreach (var (i, seal) in all.Index())
            o.res.picture("mainImage/o_" + i, Size, Size, g => g.draw(seal()));
    }
}
