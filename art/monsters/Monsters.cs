namespace Quorvane.Art;

/// <summary>Everyday things with a temper. Each has 12 frames: standing 0 and 1, walking 1 to 3, striking near 4 to 6 and far 7 to 9, hurt 10 and dying 11.</summary>
static class Monsters
{
    /// <summary>What changes from frame to frame.</summary>
    /// <param name="squash">pixels by which the body sinks</param>
    /// <param name="step">how far the feet are apart</param>
    public readonly record struct Act(float squash = 0, float step = 0, float lean = 0, float forward = 0, bool open = false, bool hurt = false);

    public static readonly Act[] frames =
    [
        new(), new(1, .4f), new(-.6f, 2), new(.6f, -1.6f),
        new(1.6f, -1, -8, -2), new(-1, 2.4f, 10, 5, true), new(0, 1, 4, 2, true),
        new(1.8f, -1, -6, -2), new(-1.6f, 1, 4, 1, true), new(0, .6f, 2, 0, true),
        new(1.4f, 1.4f, -12, -3, true, true), new(2.2f, 2, -20, -4, true, true),
    ];

    static readonly Func<Act, Drawing>[] all = [TrainingPost.draw, Chestnut.draw, Kite.draw];

    public static void draw(Output o)
    {
        for (int i = 0; i < all.Length; i++)
        {
            var monster = all[i];
            SpriteSheet.write(o.world, "monster/" + i, ["monster/" + i], () => new(48, [.. frames.Select<Act, Action<Canvas>>(act => g => g.draw(monster(act)))], [0]));
        }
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
