namespace Quorvane.Art;

/// <summary>The backgrounds behind maps and start screens: every design is a mood and a stack of layers.</summary>
public static class Backgrounds
{
    /// <param name="layers">nearest first, as the client numbers them; the client places each by its own and its neighbours' heights</param>
    record Design(int id, Mood mood, params (int height, Action<Strip> draw)[] layers);

    static readonly Design[] designs =
    [
        new(0, Mood.HillCountry, (90, Scenery.groves), (80, s => Scenery.terraces(s)), (70, Scenery.rocks), (130, Scenery.sky)),
        new(6, Mood.HillCountry, (70, Scenery.groves), (70, s => Scenery.terraces(s, 8)), (56, Scenery.rocks), (45, Scenery.farHills), (90, Scenery.sky)),
    ];

    public static void draw(Output o)
    {
        foreach (var d in designs)
            for (int i = 0; i < d.layers.Length; i++)
            {
                var (height, paint) = d.layers[i];
                // the client reads the colours above and below a layer from its outermost rows, also where they are clear
                o.res.picture($"bg/b{d.id}{i}", Strip.Width, height, g => paint(new Strip(g, d.mood, height)), d.mood.sky[4]);
            }
    }
}
