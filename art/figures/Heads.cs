using SkiaSharp;

namespace Quorvane.Art;

/// <param name="view">0 looks a little towards us; 1 and 2 look ahead, with the hair streaming back</param>
delegate void Hair(Drawing p, Head head, int view);

/// <summary>What makes one head: colours, and hair in two layers behind and before the face.</summary>
sealed record Head(Ramp skin, Ramp hair, Ramp accent, Hair back, Hair front)
{
    public uint eyes = Ink;
    /// <summary>Marks of the peoples: painted cheeks or freckles.</summary>
    public uint stripes, freckles;
    /// <summary>On the back of the figure: it hangs behind the head, and portraits leave it out.</summary>
    public Hair? pack;
    /// <summary>Where a portrait ends: at the chin, or below a beard.</summary>
    public float lowerEdge = 20.6f;
    /// <summary>One of <see cref="Hats"/>; -1 for none.</summary>
    public int hat = -1;
}

/// <summary>Faces in a cell of 26 x 20; eyes lie in x 11..21, y 13..17.5, where the client closes them.</summary>
static class Heads
{
    /// <summary>How far a face that looks ahead has turned.</summary>
    public static float turn(int view) => view == 0 ? 0 : 1.1f;

    /// <summary>How far hair streams back in that view.</summary>
    public static float stream(int view) => view == 0 ? 0 : -1.2f;

    public static SKPath face(int view)
    {
        float e = turn(view);
        return blob((6.6f, 11.5f), (13.5f, 4.4f), (21.8f + e * .3f, 10.5f), (22.3f + e * .3f, 15.2f), (17.6f + e, 19.4f), (11.5f, 19.2f), (7.4f, 15.6f));
    }

    public static Drawing draw(Head head, int view, bool withPack = true)
    {
        var p = new Drawing { light = Drawing.FromAbove };
        float e = turn(view);
        var face = Heads.face(view);
        if (withPack)
            head.pack?.Invoke(p, head, view);
        if (head.hat >= 0)
            Hats.all[head.hat].back?.Invoke(p);
        head.back(p, head, view);
        p.add(face, head.skin, 1.5f, 0);
        if (head.stripes != 0)
        {
            p.mark(line(.8f, (9.4f + e, 15.4f), (11 + e, 15.9f)), head.stripes, face);
            p.mark(line(.8f, (9.6f + e, 17.1f), (11.2f + e, 17.3f)), head.stripes, face);
        }
        else
        {
            p.mark(oval((11.2f + e, 17.3f), 1.5f, .85f), mix(head.skin.main, colour(Vermilion), .38f), face);
        }
        eye(p, (13.6f + e, 15.3f), 1.15f, 1.85f, head.eyes);
        eye(p, (19.2f + e, 15.3f), 1, 1.75f, head.eyes);
        p.mark(line(.62f, (15.9f + e, 18.1f), (17 + e, 18.45f), (18 + e, 18)), head.skin.line);
        head.front(p, head, view);
        if (head.freckles != 0)
            foreach (var (x, y) in new[] { (10.4f, 16.6f), (11.9f, 17.5f), (21.2f, 17) })
                p.mark(circle((x + e * .6f, y), .48f), head.freckles);
        if (head.hat >= 0)
            Hats.all[head.hat].front(p);
        return p;
    }

    static void eye(Drawing p, Point c, float rx, float ry, uint colour)
    {
        p.mark(oval(c, rx, ry), colour);
        p.mark(oval(c + (.3f, -.75f), rx * .42f, .58f), Paper);
    }

    /// <summary>Two lids, 10 x 5, laid over the eyes for an instant.</summary>
    public static void closedEyes(Canvas g, Ramp skin) => g.at(-11, -13, () =>
    {
        foreach (var (x, w) in new[] { (13.6f, 1.15f), (19.2f, 1f) })
        {
            g.fill(oval((x, 15.3f), w + .45f, 2.25f), skin.main);
            g.fill(line(.8f, (x - w - .2f, 15.4f), (x, 16.2f), (x + w + .2f, 15.4f)), Ink);
        }
    });

    // ---- pieces that several hairstyles use

    public static void ear(Drawing p, Head head, Point c)
    {
        p.add(oval(c, 1.5f, 1.9f), head.skin, .7f, .3f);
        p.mark(oval(c + (.2f, .2f), .6f, .9f), head.skin.shade);
    }

    /// <summary>Broad leaf with a round shoulder, a short tip and a pale midrib.</summary>
    public static void frond(Drawing p, Point root, Point tip, float width, Ramp k)
    {
        var d = tip - root;
        var n = d.unit.side;
        using var b = new SKPathBuilder();
        b.MoveTo(root);
        b.CubicTo(at(.2f, width * 1.25f), at(.78f, width * 1.3f), tip);
        b.CubicTo(at(.78f, -width * 1.3f), at(.2f, -width * 1.25f), root);
        b.Close();
        var leaf = b.Detach();
        p.add(leaf, k, 1.1f, .5f);
        p.mark(line(.6f, at(.3f, 0), at(.86f, 0)), k.light, leaf);
        Point at(float along, float beside) => root + d * along + n * beside;
    }

    public static void wool(Drawing p, Point c, float r, Ramp k)
    {
        p.add(circle(c, r), k, 1.1f, .45f, .35f);
        p.mark(curl(c + (.1f, .2f), r * .5f, 200, .7f, .55f, .4f), k.shade);
    }
}
