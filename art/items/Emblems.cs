/*
 * Draws three families of icons: flags, round clan badges, and woven shields that carry a badge in
 * two swinging frames. The entry point, draw, registers a painter for each id in an Icons and then
 * calls write, which passes them on to the output. A sign is a small action that marks its figure
 * on a badge, so badge and shield share the same figures.
 */
namespace Quorvane.Art;

/// <summary>Small signs over heads and beside names: the flags of those who want to fight, and the emblems of clans.</summary>
static class Emblems
{
    // near the colours by which the client's list of people knows them; the last fights everybody
    static readonly uint[] flags = [Vermilion, Lake, Leaf, Sun, Plum, 0xF08AA6, 0xD0762F, Ink];

    /// <summary>
    /// Each sign is drawn for a 12 x 12 badge centred on (6, 6). The position here decides the
    /// icon's id and its field colour.
    /// </summary>
    static readonly Action<Drawing, Ramp>[] signs =
    [
        (p, k) => p.mark(curl((6, 6), 3.2f, 170, 1.2f, 1.5f, .8f), Paper),
        (p, k) => p.mark(star((6, 6.2f), 4, 1.9f, 5), Paper),
        (p, k) => p.mark(leaf((3, 9), (9.4f, 2.6f), 2.6f, .6f, .4f), Paper),
        (p, k) => p.mark(curve(true, .45f, (6.2f, 2), (8.6f, 6), (8, 9.4f), (6, 10), (4, 9.4f), (3.6f, 6)), Paper),
        (p, k) => p.mark(circle((6, 6), 3.4f).cut(circle((7.6f, 5), 2.8f)), Paper),
        (p, k) => p.mark(poly((6, 2), (9.6f, 6), (6, 10.4f), (2.4f, 6)), Paper),
        (p, k) => p.mark(rounded(3, 5, 6, 4.6f, 1).or(leaf((4, 6), (2.4f, 2), 1, 0, .6f)).or(leaf((8, 6), (9.6f, 2), 1, 0, .6f)), Paper),
        (p, k) => p.mark(line(1.5f, (3.4f, 3.4f), (8.6f, 8.6f)).or(line(1.5f, (8.6f, 3.4f), (3.4f, 8.6f))), Paper),
    ];

    public static void draw(Output o)
    {
        var icons = new Icons();
        for (int i = 0; i < flags.Length; i++)
        {
            // A local of the loop body, since the painters are only stored here and run from
            // write: one that captured i would find it already past the end.
            Ramp k = flags[i];
            icons.add(Icons.Flags + i, 16, 18, g => g.draw(flag(k)));
        }
        // Read with the index of signs, so it needs at least as many entries; a shorter list
        // throws.
        Ramp[] fields = [Indigo, Vermilion, Moss, Rust, Plum, Lake, 0x8A5A48, Ink];
        for (int i = 0; i < signs.Length; i++)
        {
            var (sign, k) = (signs[i], fields[i]);
            icons.add(Icons.Emblems + i, 12, 12, g => g.draw(badge(sign, k, .7f)));
            for (int frame = 0; frame < 2; frame++)
            {
                int sway = frame;
                // Two ids per sign: sign 3 gets Shields + 6 and + 7. The thinner ink makes up for
                // the enlargement in shield: .55 * 1.62 * .84 is about .75, close to the plain
                // badge's .7.
                icons.add(Icons.Shields + i * 2 + frame, 24, 24, g => g.at(0, 0, () => shield(g, badge(sign, k, .55f), sway), .84f, .84f));
            }
        }
        icons.write(o.world);
    }

    static Drawing badge(Action<Drawing, Ramp> sign, Ramp k, float ink)
    {
        var p = new Drawing { ink = ink };
        p.add(circle((6, 6), 5), k, 1, .5f);
        sign(p, k);
        return p;
    }

    /// <summary>The members of a clan carry its emblem on their backs: a woven shield with two ribbons that swing.</summary>
    static void shield(Canvas g, Drawing badge, int sway)
    {
        var p = new Drawing { light = Drawing.FromAbove, ink = 1.05f };
        // Only the ribbon ends move, by 1.6 to the left in the second frame; the roots stay hidden
        // under the disc that follows.
        p.add(leaf((11, 17), (6 - sway * 1.6f, 26.4f), 2, .6f, .5f), Sun, .6f, .3f);
        p.add(leaf((16, 17), (20.4f - sway * 1.6f, 26.4f), 2, .6f, .5f), Saffron, .6f, .3f);
        p.add(circle((14, 12.6f), 10.6f), Bamboo, 1.4f, .6f);
        g.draw(p);
        // The offset puts the badge's centre on the shield's: 4.28 + 6 * 1.62 = 14.
        g.at(14 - 6 * 1.62f, 12.6f - 6 * 1.62f, badge, 1.62f, 1.62f);
    }

    static Drawing flag(Ramp k)
    {
        var p = new Drawing { ink = .8f };
        p.add(limb(.9f, .8f, (3, 16), (3, 1.6f)), Bamboo, 0, .3f);
        var cloth = curve(true, .3f, (3.6f, 1.8f), (9, 3), (15, 1.8f), (12.8f, 6), (15, 10), (9, 9.8f), (3.6f, 10.4f));
        p.add(cloth, k, 1.2f, .6f);
        return p.mark(curl((8.4f, 6.2f), 2.1f, 170, 1.15f, 1.1f, .6f), Paper, cloth);
    }
}
