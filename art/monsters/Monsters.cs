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

    /// <param name="field">the colour behind it on its card</param>
    /// <param name="size">how small it gets there</param>
    /// <param name="write">its sheet, by the number of its kind</param>
    public sealed record Look(uint field, Func<Drawing> portrait, float size, Action<OutputFolder, int> write);

    /// <summary>In the order of their kinds.</summary>
    public static readonly Look[] all =
    [
        walker(TrainingPost.draw, Bamboo), walker(Chestnut.draw, Moss), flyer(Kite.draw, Sky), walker(Turnip.draw, Plum),
        flyer(Lantern.draw, Indigo), walker(Umbrella.draw, Teal), walker(Steamer.draw, Saffron), new(Pine, Millstone.portrait, .24f, Millstone.write),
    ];

    static Look walker(Func<Act, Drawing> draw, uint field) => new(field, () => draw(new()), .34f, (world, kind) =>
        writeSheet(world, kind, walking, (g, act) => g.draw(draw(act))));

    static Look flyer(Func<Act, Drawing> draw, uint field) => new(field, () => draw(new()), .3f, (world, kind) =>
        writeSheet(world, kind, flying, (g, act) => g.turned(act.lean, (0, -22), () => g.draw(draw(act)))));

    static void writeSheet(OutputFolder world, int kind, Act[] acts, Action<Canvas, Act> draw) =>
        SpriteSheet.write(world, "monster/" + kind, ["monster/" + kind], () => new(56, [.. acts.Select<Act, Action<Canvas>>(act => g => draw(g, act))], [0]));

    public static void draw(Output o)
    {
        foreach (var (kind, monster) in all.Index())
            monster.write(o.world, kind);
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
