using static Quorvane.Art.Monsters;

namespace Quorvane.Art;

/// <summary>A kite that broke loose and likes it.</summary>
static class Kite
{
    public static Drawing draw(Act m)
    {
        var p = drawing();
        Ramp cloth = 0xFBEBC4, red = Vermilion, teal = 0x3E9C8C;
        float wave = m.step;
        p.add(stroke(curve(false, .5f, (-4, -12), (-9, -8 + wave), (-6, -3 - wave), (-12, 1 + wave)), 1.1f), red, 0, 0);
        foreach (var (x, y, turn) in new[] { (-8.4f, -8f + wave, 20f), (-7, -3.6f - wave, -30), (-12, 1 + wave, 15) })
        {
            p.add(leaf((x, y), (x - 3.8f, y - 1.8f), 1.5f).turn(turn, (x, y)), teal, .6f, .3f);
            p.add(leaf((x, y), (x + 3.6f, y + 1.8f), 1.5f).turn(turn, (x, y)), teal, .6f, .3f);
        }
        Point top = (2, -35), right = (16.5f, -22.5f), bottom = (-3.5f, -10), left = (-13.5f, -25);
        var sail = curve(true, .12f, top, right, bottom, left);
        p.add(sail, cloth, 0, 0);
        p.mark(poly(top, left, (-.2f, -24)), red.main, sail);
        p.mark(poly(right, bottom, (1.4f, -22)), teal.main, sail);
        p.mark(sail.cut(sail.move(-.4f, -1.8f)), colour(0x6B2F5C, 90));
        p.mark(sail.cut(sail.move(.3f, .8f)), colour(0xFFFDF0, 190));
        p.mark(line(.8f, top, (-.2f, -23), bottom), 0xA86A3E, sail);
        p.mark(line(.8f, left, (1, -25.6f), right), 0xA86A3E, sail);
        foreach (var (x, y, w, tilt) in new[] { (-1.4f, -23.6f, 2.1f, 20f), (6.6f, -23.2f, 2, -20) })
        {
            p.mark(oval((x, y), w, 2.9f), Ink);
            p.mark(circle((x + .6f, y - .9f), .85f), Paper);
            p.mark(line(1.3f, (x - 2.8f, y - 3.6f), (x + 2.8f, y - 3.6f)).turn(tilt, (x, y - 3)), Ink);
        }
        return p.mark(line(1, (.8f, -17.6f), (2.8f, -18.8f), (5, -17.8f)), Ink);
    }
}
