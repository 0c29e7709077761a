/*
 * Draws two kinds of things that accompany a figure. Packs are methods that take a frame of 0 or 1
 * and draw around the origin; draw turns each into two neighbouring icons. Companions come from
 * PaperBird and LanternSpirit and become sprite sheets of three frames, played in the order of
 * ByState.
 */
namespace Quorvane.Art;

/// <summary>
/// Things carried on the back: icons in pairs, which the client swaps as their owner walks; and small companions,
/// animated effects from 201 on.
/// </summary>
static class Packs
{
    /// <summary>
    /// The position fixes the icon numbers: entry n takes Icons.Packs + 2n and the one after it, so
    /// new packs belong at the end.
    /// </summary>
    static readonly Func<int, Drawing>[] all = [kite, gourd, umbrella, drum];

    public static void draw(Output o)
    {
        var icons = new Icons();
        for (int i = 0; i < all.Length * 2; i++)
        {
            // Copied for each turn of the loop, because the lambda would otherwise share i and, if
            // run later, see its final value. For i = 5 this is the umbrella in frame 1.
            var draw = all[i / 2];
            int frame = i % 2;
            icons.add(Icons.Packs + i, 40, 40, g => g.at(20, 20, draw(frame)));
        }
        icons.write(o.world);
        // drawn 25 above the feet, beside the owner
        companion(201, PaperBird.draw);
        companion(202, LanternSpirit.draw);

        // Frames sit at heights -6, -5 and -4, a slight bob. ByState shows them as 0, 1, 2, 1,
        // four entries each, so its frame numbers must stay below 3.
        void companion(int id, Func<int, Drawing> draw) => SpriteSheet.write(o.world, "effect/" + id, ["effect/" + id], () =>
            new(24, [.. Enumerable.Range(0, 3).Select<int, Action<Canvas>>(i => g => g.at(0, i - 6, draw(i)))], [.. ByState]));
    }

    /// <summary>Below 0: what came before belongs to that state of the owner; slot 2 serves all others.</summary>
    static readonly int[] ByState = [0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 1, 1, 1, 1, -498];

    static Drawing drawing() => new() { light = Drawing.FromAbove, ink = .9f };

    static Drawing kite(int frame)
    {
        var p = drawing();
        // Only the tail moves, its tip going from (-14, 15) to (-15.6, 16.6).
        float w = frame * 1.6f;
        p.add(leaf((-3, 11), (-14 - w, 15 + w), 1.8f, 1, .6f), Vermilion, .7f, .3f);
        var sail = curve(true, .1f, (1, -16), (13, -1), (-2, 14), (-13, 1));
        p.add(sail, 0xFBEBC4, 1.6f, .7f);
        p.mark(poly((1, -16), (-13, 1), (0, 0)), Teal, sail);
        p.mark(poly((-2, 14), (13, -1), (0, 0)), Vermilion, sail);
        return p.mark(line(.9f, (1, -16), (0, 0), (-2, 14)), Wood, sail);
    }

    static Drawing gourd(int frame)
    {
        var p = drawing();
        // The lower ball swings by .6 in frame 1, and the curl painted on it must shift equally.
        p.add(circle((-3, -5), 5).or(circle((-3 - frame * .6f, 5), 8)), 0xF09A3E, 2, .8f);
        p.add(stroke(curve(false, .5f, (-8, -.6f), (-3, .8f), (2, -.6f)), 2), Vermilion, .6f, .3f);
        p.add(rounded(-5, -13, 4, 4, 1.2f), Umber, .6f, .3f);
        return p.mark(curl((-4 - frame * .6f, 5.4f), 3.4f, 170, 1.2f, 1.5f, .8f), Paper);
    }

    static Drawing umbrella(int frame)
    {
        var p = drawing();
        // The top end is fixed and the lower end drops by 1, so the umbrella tilts a little.
        p.add(limb(1.2f, 1.2f, (-13, 13 + frame), (12, -14)), Bamboo, .5f, .3f);
        p.add(leaf((-7, 8 + frame), (11, -12.6f), 4.6f, 0, 3.4f), 0xC9487A, 1.6f, .7f);
        return p.add(stroke(curve(false, 0, (-2.4f, -1.4f), (4, 4)), 1.7f, false), Sun, .4f, .3f);
    }

    static Drawing drum(int frame)
    {
        var p = drawing();
        // Body, skin and curl all drop by frame; leaving it out of one would split the drum.
        p.add(rounded(-12, -8 + frame, 17, 17, 6), Rust, 2, .7f);
        p.add(oval((4, .6f + frame), 5, 8.6f), 0xF6E7C4, 1.6f, .6f);
        return p.mark(curl((4.2f, .8f + frame), 3, 170, 1.2f, 1.3f, .7f), Saffron);
    }
}
