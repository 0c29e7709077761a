using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A millstone that went on turning without its mill. It is always of the large kind, which plays the rows of a table.</summary>
static class Millstone
{
    /// <param name="turn">degrees that it has rolled</param>
    readonly record struct Pose(float turn = 0, float squash = 0, float lift = 0, float forward = 0, bool open = false, bool hurt = false);

    static readonly Pose[] poses =
    [
        new(0), new(1.4f, 1), // 0, 1 standing
        new(30), new(60, .6f), new(90), new(120, .6f), // 2 to 5 rolling
        new(-14, 2.4f, 0, -4), new(50, -1, 3, 5, true), new(100, 0, 1, 8, true), // 6 to 8 charging
        new(0, 4), new(10, -2, 16, 2), new(0, 5, 0, 2, true), // 9 to 11 jumping, landing
        new(-20, 2, 0, -4, true, true), new(-34, 4, 0, -6, true, true), // 12, 13 breaking
    ];

    /// <summary>Rows of frames: standing, walking, attacks 1 to 10, one unused, dying, one unused; then for each attack the step at which it hits, and its effect.</summary>
    static readonly int[][] rows =
    [
        [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1],
        [2, 2, 3, 3, 4, 4, 5, 5],
        [6, 6, 6, 6, 7, 7, 7, 8, 8, 8, 0, 0],
        [9, 9, 9, 9, 10, 10, 10, 10, 11, 11, 11, 11, 0, 0],
        [], [], [], [], [], [], [], [],
        [],
        [12, 12, 12, 13, 13, 13, 13],
        [],
        [7, 8],
        [102, 92],
    ];

    public static void write(OutputFolder world, int template)
    {
        SpriteSheet.write(world, "monster/" + template, ["monster/" + template], () => new(72, [.. poses.Select<Pose, Action<Canvas>>(pose => g => g.draw(draw(pose)))], [0]));
        world.file($"monster/{template}.frames", () =>
        {
            var w = new BigEndian().int8(rows.Length);
            foreach (var row in rows)
            {
                w.int8(row.Length);
                foreach (int value in row)
                    w.int8(value);
            }
            return w.bytes;
        });
    }

    public static Drawing portrait() => draw(new Pose());

    static Drawing draw(Pose m)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1 };
        Ramp stone = 0xB3A8A4, moss = 0x7FB556, wood = 0x9A6646;
        const float r = 25;
        Point c = (m.forward, -r - 1 + m.squash - m.lift);
        // its thickness shows behind
        p.add(oval(c + (-6, 0), r, r - m.squash), rgb(stone.shade), 2.6f, 0);
        var face = oval(c, r, r - m.squash);
        p.add(face, stone, 3.2f, 1.1f);
        for (int i = 0; i < 8; i++)
        {
            var d = Point.towards(m.turn + i * 45);
            p.mark(line(1.5f, c + d * 14.6f, c + Point.towards(m.turn + i * 45 + 10) * 22.4f), stone.deep, face);
        }
        foreach (var (a, size) in new[] { (200f, 5.4f), (232, 4), (20, 4.4f) })
            p.add(circle(c + Point.towards(a + m.turn) * (r - 2.4f), size).and(face), moss, 1, .6f, .4f, false);
        if (m.hurt)
            p.mark(line(1.6f, c + (-9, -22), c + (-4, -13), c + (-10, -5), c + (-3, 4), c + (-8, 13)), stone.line, face);
        p.add(circle(c, 13.4f), wood, 1.6f, .7f, .5f, false);
        foreach (float y in new[] { -8f, 8 })
            p.mark(line(.8f, c + (-10, y), c + (10, y + .4f)), wood.deep);
        foreach (var (x, tilt) in new[] { (-2.6f, 17f), (7, -16) })
            eye(p, c + (x, -2.6f), 4, tilt, wood, (1.1f, .8f), new(hurt: m.hurt));
        if (m.open)
            p.add(blob(c + (-1.6f, 4), c + (2.4f, 3), c + (6.6f, 4), c + (5.2f, 9), c + (-.2f, 9)), 0x3A1E2C, 0, 0, .5f, false);
        else
            p.mark(line(1.3f, c + (-.8f, 6.4f), c + (2.2f, 5), c + (5.4f, 6.4f)), wood.line);
        return p;
    }
}
