/*
 * Paints the pictures of flying missiles and writes the tables that point to them. draw gives each
 * entry of all a block of icon numbers, found from its index, and paints heads, glow, trail and
 * sparks at fixed offsets in that block. table and arrows compute the same numbers again instead
 * of remembering them, so offsets, block size and picture order must agree on both sides. The head
 * painters at the end work round the origin, pointing right, and are reached through a Dart's head
 * delegate.
 */
using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>What flies: the tables QV_dart and QV_arrow. A dart's pictures point right, a little upward and up at 45 degrees; the client turns them to all sides.</summary>
static class Darts
{
    /// <summary>
    /// These are block numbers too: arrows takes blocks 0, 1 and 2 by position, and SkillAnimations
    /// writes 100 plus one of them as its missile.
    /// </summary>
    public const int WindBall = 0, LeafBlade = 1, Ember = 2;

    /// <param name="head">pointing right; frame 0 or 1</param>
    /// <param name="speed">in quarters of a pixel for each step</param>
    sealed record Dart(int index, int steps, int speed, int sparkChance, Glow glow, float size, Action<Canvas, int, Glow> head, bool trail = true);

    static readonly Dart[] all =
    [
        new(WindBall, 2, 12, 20, Glow.Wind, 5, ball),
        new(LeafBlade, 2, 14, 16, Glow.Leaf, 4, leafBlade),
        new(Ember, 2, 12, 24, Glow.Ember, 5, comet),
        // thrown by monsters
        new(3, 1, 12, 0, Glow.Leaf, 3, burr),
        new(4, 1, 14, 0, Glow.Wind, 4, gust),
        new(5, 1, 10, 20, Glow.Ember, 4, comet),
        new(6, 1, 8, 0, new(0xC4D4DA, 0xE3ECEF, 0xFFFFFF), 4, steam),
        new(13, 1, 14, 20, Glow.Wind, 4, ball),
        new(24, 2, 12, 30, Glow.Plum, 7, star),
        new(25, 2, 10, 0, Glow.Wind, 3, gust),
        new(29, 2, 12, 20, Glow.Sun, 5, ball),
    ];

    /// <summary>
    /// The highest index in all is 29, so 30 rows just hold it; a dart with a higher index would be
    /// painted but get no row.
    /// </summary>
    const int Count = 30, PicturesOfDart = 32;
    /// <summary>
    /// 2 * 3 heads fill offsets 0 to 5, and the last spark lies at 21 + 5 = 26, inside the 32 of a
    /// block. A TrailLength of 7 would already make Trail run into TrailUnder.
    /// </summary>
    const int Frames = 2, Directions = 3, TrailLength = 6;
    // pictures of one dart
    const int Head = 0, Under = 6, Trail = 9, TrailUnder = 15, Spark = 21;

    public static void draw(Output o)
    {
        var icons = new Icons();
        foreach (var d in all)
        {
            int first = Icons.Darts + d.index * PicturesOfDart;
            for (int i = 0; i < Frames * Directions; i++)
            {
                // Frame first, then direction: i = 4 is frame 1 turned by -24. table reads them
                // back as frame * Directions + direction. Negative turns point upward, since y
                // grows downward.
                int frame = i / Directions, turn = (i % Directions) switch { 0 => 0, 1 => -24, _ => -45 };
                icons.add(first + Head + i, 40, 40, g => g.at(20, 20, () => g.turned(turn, (0, 0), () => d.head(g, frame, d.glow))));
            }
            icons.add(first + Under, 36, 36, g => halo(g, (18, 18), d.size * 2.2f, d.size * 2.2f, d.glow.middle, 55));
            for (int i = 0; i < TrailLength; i++)
            {
                // Shrinks from 1 to 1/6 with age: for size 5 the trail's radius falls from 4.2 to
                // 0.7.
                float left = 1 - i / (float)TrailLength;
                icons.add(first + Trail + i, 20, 20, g => g.fill(circle((10, 10), d.size * .84f * left), d.glow.middle, 200));
                icons.add(first + TrailUnder + i, 24, 24, g => g.fill(circle((12, 12), d.size * 1.14f * left), d.glow.edge, 170));
                icons.add(first + Spark + i, 16, 16, g => twinkle(g, (8, 8), 1.4f + d.size * .5f * left, d.glow.core));
            }
        }
        icons.write(o.world);
        o.world.file("tables/QV_dart", table);
        o.world.file("tables/QV_arrow", arrows);
        o.world.file("tables/QV_image", () => new BigEndian().int16(0).bytes); // no atlas: every icon is a picture of its own
    }

    static byte[] table()
    {
        var w = new BigEndian().int16(Count);
        for (int i = 0; i < Count; i++)
        {
            // An index without a dart gets the row of all[0]. Pictures are then found through
            // d.index, not i, so row 7 shows the pictures of block 0.
            var d = Array.Find(all, d => d.index == i) ?? all[0];
            int first = Icons.Darts + d.index * PicturesOfDart;
            w.int16(i).int16(d.steps).int16(d.speed).int16(d.sparkChance);
            foreach (int list in new[] { Trail, TrailUnder, Spark, Spark })
            {
                w.int16(d.trail ? TrailLength : 0);
                for (int age = 0; d.trail && age < TrailLength; age++)
                    w.int16(first + list + age);
            }
            directions(w, (frame, direction) => first + Head + frame * Directions + direction);
            directions(w, (_, _) => first + Under);
        }
        return w.bytes;
    }

    /// <summary>
    /// Writes both counts before the numbers they cover; the glow passes a picture function that
    /// ignores its arguments, so all six places name one icon.
    /// </summary>
    static void directions(BigEndian w, Func<int, int, int> picture)
    {
        w.int16(Frames);
        for (int frame = 0; frame < Frames; frame++)
        {
            w.int16(Directions);
            for (int direction = 0; direction < Directions; direction++)
                w.int16(picture(frame, direction));
        }
    }

    /// <summary>Count; for each its id and the three directions.</summary>
    static byte[] arrows()
    {
        var w = new BigEndian().int16(3);
        for (int i = 0; i < 3; i++)
        {
            w.int16(i + 1);
            // No frame is added, so an arrow shows frame 0 of the head only.
            for (int direction = 0; direction < Directions; direction++)
                w.int16(Icons.Darts + i * PicturesOfDart + Head + direction);
        }
        return w.bytes;
    }

    // ---- heads

    static void ball(Canvas g, int frame, Glow k)
    {
        nested(g, s => circle((0, 0), 6.4f * s), k, .84f, .56f);
        g.fill(curl((0, 0), 4.2f, frame * 180, 1.2f, 1.8f, .9f), k.edge);
    }

    static void leafBlade(Canvas g, int frame, Glow k)
    {
        blade(g, (1, 0), 9, frame == 0 ? 8 : -8, k);
        blade(g, (-6, -4), 4, 20, k);
        blade(g, (-6, 4), 4, -20, k);
    }

    static void comet(Canvas g, int frame, Glow k)
    {
        float wave = frame == 0 ? 1.4f : -1.4f;
        nested(g, s => leaf((5 * s, 0), (-13 * s, wave), 7 * s, 0, 3.4f * s).or(circle((2, 0), 6 * s)), k, .76f, .46f);
    }

    static void burr(Canvas g, int frame, Glow k)
    {
        // Nine points repeat every 40 degrees, so a turn of 20 puts points where gaps were. Shapes
        // is named because this class has a star of its own.
        g.fill(Shapes.star((0, 0), 5.4f, 3.2f, 9, frame * 20), 0x6E7F34);
        g.fill(Shapes.star((0, 0), 4.2f, 2.6f, 9, frame * 20), 0xB7C85A);
    }

    static void gust(Canvas g, int frame, Glow k)
    {
        g.fill(swoosh((-4, 0), 10, -70, 70, 5, .5f), k.edge);
        g.fill(swoosh((-4, 0), 9.5f, -56, 56, 3, .5f), 0xFFFFFF);
    }

    static void steam(Canvas g, int frame, Glow k)
    {
        puff(g, (1, 0), 5.4f, k);
        puff(g, (-5, frame == 0 ? 2 : -2), 3.4f, k);
    }

    static void star(Canvas g, int frame, Glow k) => burst(g, (0, 0), 10, k, 7, frame * 25);
}
