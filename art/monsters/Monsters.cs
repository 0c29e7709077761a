namespace Quorvane.Art;

/// <summary>Everyday things with a temper. Each has 12 frames: standing 0 and 1, walking 1 to 3, striking near 4 to 6 and far 7 to 9, hurt 10 and dying 11.</summary>
static class Monsters
{
    /// <summary>What changes from frame to frame.</summary>
    /// <param name="squash">pixels by which the body sinks</param>
    /// <param name="step">how far the feet are apart</param>
    public readonly record struct Act(float squash = 0, float step = 0, float lean = 0, float forward = 0, bool open = false, bool hurt = false);

    static readonly Act[] walking =
    [
        new(0), new(1, .4f), new(-.6f, 2.6f, -3), new(.6f, -2.2f, 3),
        new(1.8f, -1, -10, -2), new(-1, 3, 12, 5, true), new(0, 1, 4, 2, true),
        new(2, -1, -8, -2), new(-1.8f, 1, 5, 1, true), new(0, .6f, 2, 0, true),
        new(1.4f, 1.6f, -14, -3, true, true), new(2.6f, 2.4f, -22, -4, true, true),
    ];

    /// <summary>Whoever flies turns as a whole.</summary>
    static readonly Act[] flying =
    [
        new(0), new(1.4f, 1, 3), new(0, 2, -2), new(-1.2f, -1.6f, -6),
        new(-1, -1.4f, -18, -3), new(1, 2, 20, 5, true), new(1, 1, 9, 3, true),
        new(0, -1, -12, -2), new(0, 1.6f, 8, 2, true), new(0, .8f, 3, 0, true),
        new(.6f, 2, -20, -3, false, true), new(2, -2, -34, -4, false, true),
    ];

    /// <summary>In the order of their kinds, with the colour behind each on its card; the millstone comes after them.</summary>
    static readonly (Func<Act, Drawing> draw, bool flies, uint field)[] all =
    [
        (TrainingPost.draw, false, Bamboo), (Chestnut.draw, false, Moss), (Kite.draw, true, Sky),
        (Turnip.draw, false, Plum), (Lantern.draw, true, Indigo), (Umbrella.draw, false, Teal), (Steamer.draw, false, Saffron),
    ];

    /// <summary>For cards: the colour behind each, and how small it gets.</summary>
    public static readonly (uint field, Func<Drawing> draw, float size)[] portraits =
    [
        .. all.Select(monster => (monster.field, (Func<Drawing>)(() => monster.draw(new())), monster.flies ? .3f : .34f)),
        (Pine, Millstone.portrait, .24f),
    ];

    public static void draw(Output o)
    {
        for (int i = 0; i < all.Length; i++)
        {
            var (draw, flies, _) = all[i];
            SpriteSheet.write(o.world, "monster/" + i, ["monster/" + i], () => new(56, [.. (flies ? flying : walking).Select<Act, Action<Canvas>>(act => g =>
                g.turned(flies ? act.lean : 0, (0, -22), () => g.draw(draw(act))))], [0]));
        }
        Millstone.draw(o.world, all.Length);
        Carp.draw(o.res);
    }

    public static Drawing drawing() => new() { light = Drawing.FromAbove };

    /// <summary>A round eye whose heavy lid, cut at an angle, is the temper.</summary>
    public static void eye(Drawing p, Point c, float r, float lid, Ramp skin, Point look, Act act)
    {
        var eye = circle(c, r);
        p.add(eye, Paper, .6f, 0, .4f);
        if (act.hurt)
        {
            foreach (int side in new[] { -1, 1 })
                p.mark(line(1, c + new Point(-r * .5f, -r * .5f * side), c + new Point(r * .5f, r * .5f * side)), Ink, eye);
            return;
        }
        p.mark(circle(c + look, r * .5f), Ink, eye);
        p.mark(box(c.x - r - 2, c.y - r * 2.35f, r * 2 + 4, r * 1.75f).turn(lid, c), skin.shade, eye);
        p.mark(box(c.x - r - 1, c.y - r * .66f, r * 2 + 2, .7f).turn(lid, c), skin.line, eye);
    }
}
