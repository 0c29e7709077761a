/*
 * Paints the skill icons. For each entry of the table draw makes an enamel plate in the entry's
 * colour, lets the entry's method add its sign to that same Drawing and puts the result on the
 * canvas. The plate has to come first, as the sign methods only add on top of what they are given.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Enamel plates in the colour of a people, each with a paper sign and one sun-yellow accent. 20 x 20.</summary>
static class SkillIcons
{
    static readonly Ramp sign = Paper, accent = Sun;

    /// <summary>
    /// The index gives the id, Icons.Skills + index, so a change of order moves pictures to other
    /// skills. The three whirls at 6 to 8 share a method and differ only in their plate.
    /// </summary>
    static readonly (uint plate, Action<Drawing> draw)[] all =
    [
        (Indigo, fist), (Indigo, windBall),
        (0x3F8F62, leafBlade), (0x3F8F62, leafDart),
        (Rust, horn), (Rust, ember),
        (Indigo, whirl), (0x3F8F62, whirl), (Rust, whirl),
    ];

    public static void draw(Output o)
    {
        var icons = new Icons();
        for (int i = 0; i < all.Length; i++)
        {
            var (plate, draw) = all[i];
            icons.add(Icons.Skills + i, 20, 20, g =>
            {
                var p = enamel(plate);
                draw(p);
                g.draw(p);
            });
        }
        icons.write(o.world);
    }

    static Drawing enamel(Ramp k)
    {
        var p = new Drawing { ink = 0, inner = .7f };
        var form = rounded(.4f, .4f, 19.2f, 19.2f, 4);
        p.add(form, k, 0, 0, 0);
        // The plate minus itself moved down by 1.1 leaves a light strip along the top; moved up by
        // 1.6 it leaves a dark one along the bottom.
        p.mark(form.cut(form.move(0, 1.1f)), k.light);
        p.mark(form.cut(form.move(0, -1.6f)), k.deep);
        return p.mark(circle((10, 9.6f), 7.2f).and(form), mix(k.main, k.light, .28f));
    }

    static void add(Drawing p, SKPath path, Ramp k) => p.add(path, k, .9f, 0, .7f);

    static void fist(Drawing p)
    {
        // The strokes start behind the hand, which is added after them. The factor .78 draws their
        // starts together: y = 5.4 starts at 6.4 and y = 14.6 at about 13.6.
        foreach (var (y, x) in new[] { (5.4f, 1.6f), (10, .8f), (14.6f, 1.6f) })
            add(p, leaf((10, 6.4f + (y - 5.4f) * .78f), (x, y), 1.15f, 0, 1), accent);
        add(p, rounded(7.6f, 4.8f, 9.6f, 10.4f, 3), sign);
        foreach (float y in new[] { 7.6f, 10, 12.4f })
            p.mark(line(.7f, (12.6f, y), (16.8f, y)), sign.deep);
        p.mark(line(.8f, (9, 11.6f), (11.6f, 9.4f), (11.8f, 6)), sign.deep);
    }

    static void windBall(Drawing p)
    {
        add(p, curl((10, 10), 6, 200, 1.5f, 3, 1.5f), sign);
        add(p, circle((16.4f, 4.2f), 1.2f), accent);
        add(p, circle((3.8f, 15.6f), 1), accent);
    }

    static void leafBlade(Drawing p)
    {
        add(p, leaf((4, 16.4f), (17.4f, 2.8f), 3.6f, 1.6f, .4f), sign);
        p.mark(line(.8f, (5.6f, 14.6f), (11, 9.2f), (14.8f, 5.4f)), sign.deep);
        add(p, leaf((3, 9), (8.6f, 3), 1.5f, .5f), accent);
        add(p, leaf((11.4f, 17), (17, 11.4f), 1.5f, -.5f), accent);
    }

    static void leafDart(Drawing p)
    {
        foreach (var (y, x) in new[] { (6.4f, 2f), (10, 1), (13.6f, 2) })
            add(p, leaf((9.6f, 10 + (y - 10) * .7f), (x, y), 1.1f, 0, .9f), accent);
        add(p, leaf((6.8f, 10), (19, 10), 5, 0, .8f), sign);
        p.mark(line(.8f, (8.6f, 10), (12, 9.8f), (16.4f, 10)), sign.deep);
    }

    static void whirl(Drawing p)
    {
        // Three bowls, widening upwards from 2.8 to 7.4. Each is an oval minus a smaller one set
        // higher, so the upper side is open and the lower stays thick: for half = 5 the oval's
        // upright radius is 2.6, that of the cut 1.8, and the cut is moved up by 2.1.
        foreach (var (x, y, half) in new[] { (11f, 15.2f, 2.8f), (9, 10.6f, 5), (10, 5, 7.4f) })
            add(p, oval((x, y), half, 1.4f + half * .24f).cut(oval((x + .3f, y - 1.6f - half * .1f), half * .86f, 1.1f + half * .14f)).turn(-5, (x, y)), sign);
        add(p, circle((16.4f, 14.4f), 1.2f), accent);
        add(p, circle((3.6f, 12), 1), accent);
    }

    static void horn(Drawing p)
    {
        add(p, curl((9.4f, 10.2f), 5.4f, -60, 1.1f, 4, 1.3f, false), sign);
        add(p, leaf((13.4f, 7.8f), (18.6f, 9.8f), 1.3f, 0, .6f), accent);
        add(p, leaf((13.8f, 12.4f), (18.2f, 14.6f), 1.2f, 0, .6f), accent);
    }

    static void ember(Drawing p)
    {
        add(p, curve(true, .45f, (10.6f, 1.8f), (12.8f, 6.4f), (16.4f, 10.4f), (15, 15.8f), (10, 17.8f), (5, 15.8f), (3.8f, 10.8f), (7, 8.6f), (8, 5)), sign);
        add(p, curve(true, .45f, (10.4f, 8.4f), (12.8f, 12.4f), (12.2f, 15.4f), (10, 16.4f), (7.6f, 15.4f), (7.4f, 12.4f)), accent);
        add(p, circle((15.8f, 5), 1), accent);
    }
}
