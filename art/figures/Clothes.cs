/*
 * Builds the body and the legs of a figure as two separate drawings from a suit and the joints of
 * a pose. body lays an axis from hip to neck and places the torso, collar, sash and finery along
 * it, so the clothes lean with the pose; legs does the same from hip to foot. Later shapes cover
 * earlier ones, so the order of the calls decides what lies in front: the far limb comes first and
 * the near one after it. arm and leg find the elbow and knee themselves from a bend.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>
/// Wrap and Robe share the crossed collar, and Robe only widens sleeves and hem. Leafy has a skirt
/// of leaves, Fleece bare arms with a leather band. The legs look the same for all four.
/// </summary>
enum Cut { Wrap, Leafy, Fleece, Robe }

/// <summary>What makes a suit a better one: plates on the shoulders, or a scarf that streams in the wind.</summary>
enum Finery { None, Shoulders, Scarf }

/// <summary>One suit: what the body and the legs are drawn from. Any head goes with it.</summary>
sealed record Suit(Cut cut, Ramp skin, Ramp coat, Ramp trim, Ramp sash, Ramp trousers, Ramp wraps, Ramp shoes, Finery finery = Finery.None);

/// <summary>Bodies and legs, drawn from the joints of each pose.</summary>
static class Clothes
{
    public static Drawing body(Suit k, int pose)
    {
        var j = Poses.bodies[pose];
        var p = new Drawing { light = Drawing.FromAbove };
        var up = (j.neck - j.hip).unit;
        // side may point either way, so it is flipped until it points to the right; otherwise a
        // pose could mirror the collar and swap the shoulders.
        var right = up.side.x < 0 ? up.side * -1 : up.side;
        float length = (j.neck - j.hip).length;
        // Places a point on the leaning body: at(0, 0) is the hip and at(0, length) the neck. With
        // the neck 10 straight above the hip, at(3, 8) lies 3 to the right and 8 up.
        Point at(float beside, float above) => j.hip + right * beside + up * above;

        if (k.finery == Finery.Scarf)
            scarfTails(p, k, at(-2, length - 1.4f), pose);
        // The tails and the far arm go in before the torso, which then covers their roots.
        arm(p, k, at(3.2f, length - 2), j.farHand, j.farBend, false);
        // The outline comes back so that the marks of the collar can be tied to it. The class name
        // is needed because the local variable hides the method.
        var torso = Clothes.torso(p, k, at, length);
        switch (k.cut)
        {
            case Cut.Wrap or Cut.Robe:
                p.mark(line(1.15f, at(-2.2f, length + .6f), at(.2f, length - 2.8f), at(2.2f, 1.2f)), k.trim.main, torso);
                p.mark(line(1.15f, at(3, length + .4f), at(1.2f, length - 2.2f)), k.trim.main, torso);
                p.mark(poly(at(-1.5f, length + 1), at(2.5f, length + 1), at(.7f, length - 2.1f)), k.skin.shade, torso);
                break;
            case Cut.Leafy:
                p.add(leaf(at(.4f, length - .3f), at(-4.9f, length - 3), 1.9f, -.4f, 1.2f), k.sash, .9f, .4f);
                p.add(leaf(at(-.2f, length - .3f), at(4.9f, length - 2.8f), 1.8f, .4f, 1.2f), k.sash, .9f, .4f);
                p.mark(circle(at(.2f, length - 1.2f), .95f), k.trim.main);
                break;
            case Cut.Fleece:
                p.mark(line(1.5f, at(-3.6f, length - 1), at(0, 3.6f), at(3.4f, 1.6f)), Leather, torso);
                p.mark(line(.45f, at(-4.4f, length - 1.6f), at(-.8f, 3.2f), at(2.8f, .8f)), k.coat.line, torso);
                p.add(blob(at(-4.6f, length - 1.2f), at(-3, length - .2f), at(0, length - .4f), at(3, length - .2f), at(4.6f, length - 1.2f),
                    at(2.6f, length - 2), at(.2f, length - 1.2f), at(-2.4f, length - 2.1f)), k.trim, .9f, .4f);
                break;
        }
        // The hanging end, the band and the knot in this order: the knot hides where the other two
        // meet. All three cover the lower ends of the collar's lines.
        p.add(leaf(at(-1.8f, .8f), at(-3.6f, -3.6f), 1.1f, .3f, .5f), k.sash, .5f, 0, .3f);
        p.add(stroke(curve(false, .5f, at(-4.1f, 1.5f), at(0, .9f), at(4.1f, 1.5f)), 1.9f, false), k.sash, .6f, .3f, .3f, false);
        p.add(circle(at(-1.9f, 1), 1.15f), k.sash, .5f, .3f, .3f, false);
        // The near arm comes after the sash, so a hand in front of the belly stays visible; plate
        // and scarf then cover its shoulder.
        arm(p, k, at(-3.3f, length - 2), j.nearHand, j.nearBend, true);
        if (k.finery == Finery.Shoulders)
            shoulder(p, k, at(-3.6f, length - 1.9f), j.nearHand);
        if (k.finery == Finery.Scarf)
            p.add(limb(1.5f, 1.5f, at(-2.9f, length - 1.1f), at(0, length - 1.9f), at(2.9f, length - 1.2f)), k.sash, .8f, .4f, .35f);
        return p;
    }

    /// <summary>Hangs down the back of who stands, streams behind who runs or flies.</summary>
    static void scarfTails(Drawing p, Suit k, Point neck, int pose)
    {
        // These are positions in Poses.bodies, 2 to 7 and three single ones, so moving a pose
        // there means changing them here. The figure looks to the right, hence the tails go to
        // negative x: far back when they stream, mostly down otherwise.
        bool streams = pose is >= 2 and <= 7 or 12 or 13 or 16;
        foreach (var (x, y, bend) in streams ? new[] { (-16.4f, 2.8f, -1.6f), (-14, 6.8f, -1.2f) } : [(-6.4f, 9, 1.6f), (-9.4f, 6, 1.4f)])
            p.add(leaf(neck, neck + (x, y), 1.9f, bend, 1), k.sash, .9f, .4f);
    }

    static void shoulder(Drawing p, Suit k, Point c, Point hand)
    {
        // The direction of the arm, from shoulder to hand. The plate is built along it and so
        // turns with the arm instead of staying upright.
        var down = (hand - c).unit;
        if (k.cut == Cut.Leafy)
        {
            // One leaf turned 34 degrees to each side of the arm; the round clasp drawn next
            // covers the place where they meet.
            foreach (float turn in new[] { -34f, 34 })
                p.add(leaf(c - down * 1.6f, c - down * 1.6f + new Point(down.x * 6, down.y * 6), 2.1f, 0, 1.1f).turn(turn, c), k.sash, .8f, .4f);
            p.add(circle(c - down * .8f, 1.3f), k.trim, .5f, .3f);
            return;
        }
        Ramp plate = k.cut == Cut.Fleece ? 0xE9DCC4u : Sun;
        var form = blob(c - down * 2.4f + down.side * 1.4f, c + down.side * 3, c + down * 2 + down.side * 2.2f, c + down * 2.6f, c + down * 2 - down.side * 2.2f, c - down.side * 3, c - down * 2.4f - down.side * 1.4f);
        p.add(form, plate, 1, .5f);
        p.mark(curl(c + down * .2f, 1.3f, 170, 1.1f, .8f, .5f), plate.deep);
    }

    const uint Leather = 0xB98A5C;

    static SKPath torso(Drawing p, Suit k, Func<float, float, Point> at, float length)
    {
        // The hem counts downwards from the hip: with the extra half in the middle a robe ends 5.7
        // below it, the others 2.4. Leafy uses neither value, as its torso ends just above the
        // hip.
        float hem = k.cut == Cut.Robe ? 5.2f : 1.9f, half = k.cut == Cut.Robe ? 5.6f : 4.7f;
        SKPath form;
        if (k.cut == Cut.Leafy)
        {
            // The middle leaf comes last and lies over the two outer ones. The torso is added
            // afterwards and hides their stems.
            foreach (float x in new[] { -3.6f, 3.6f, 0 })
                p.add(leaf(at(x * .7f, 2.2f), at(x * 1.35f, -3.5f), 2.5f, 0, 1.6f), k.coat, 1, .3f);
            form = blob(at(-3.8f, length - 1.6f), at(0, length - .5f), at(3.7f, length - 1.6f), at(3.8f, 2.4f), at(3.7f, .6f), at(0, .2f), at(-3.7f, .6f), at(-3.8f, 2.4f));
        }
        else
        {
            form = blob(at(-3.8f, length - 1.6f), at(0, length - .5f), at(3.7f, length - 1.6f), at(3.9f, 2.4f), at(half, -hem + .5f), at(0, -hem - .5f), at(-half, -hem + .5f), at(-3.9f, 2.4f));
        }
        p.add(form, k.coat, 1.4f, .45f);
        return form;
    }

    static void arm(Drawing p, Suit k, Point shoulder, Point hand, float bend, bool near)
    {
        var d = hand - shoulder;
        // The elbow is the middle of the arm pushed sideways: over a reach of 10, a bend of 2 puts
        // it 5 along and 2 beside. The sign chooses the side, and 0 gives a straight arm.
        var elbow = shoulder + d * .5f + d.unit.side * bend;
        if (k.cut == Cut.Fleece)
        {
            p.add(limb(1.9f, 1.6f, shoulder, elbow, hand), k.skin, 1, .4f);
            var wrist = elbow + (hand - elbow) * .5f;
            p.add(capsule(wrist, 1.95f, wrist + (hand - elbow).unit * .8f, 1.95f), Leather, .8f, .4f, .3f);
        }
        else
        {
            float wide = k.cut == Cut.Robe ? 2.7f : 1.95f;
            // The sleeve ends at 62 percent of the forearm, and the trim closes it there. The hand
            // is drawn after both, over the cuff.
            var cuff = elbow + (hand - elbow) * .62f;
            p.add(limb(2.05f, wide, shoulder, elbow, cuff), k.coat, 1.1f, near ? .45f : 0);
            p.add(capsule(cuff, wide, cuff + (hand - elbow).unit * .4f, wide), k.trim, .6f, 0, .3f);
        }
        p.add(circle(hand, 1.95f), k.skin, .9f, .45f);
    }

    // ---- legs

    public static Drawing legs(Suit k, int pose)
    {
        var j = Poses.legs[pose];
        var p = new Drawing { light = Drawing.FromAbove };
        // The far leg starts 1.7 to the right of the hip and the near one 1.5 to the left, so both
        // can be seen when the feet are together.
        leg(p, k, j.hip + (1.7f, 0), j.farFoot, j.farToe, j.farBend, false);
        leg(p, k, j.hip + (-1.5f, 0), j.nearFoot, j.nearToe, j.nearBend, true);
        return p;
    }

    static void leg(Drawing p, Suit k, Point hip, Point ankle, float toeAngle, float bend, bool near)
    {
        var d = ankle - hip;
        // The knee sits a little above the middle, at 48 percent of the way, and is pushed aside
        // by bend like the elbow in arm.
        var knee = hip + d * .48f + d.unit.side * bend;
        var toe = Point.towards(toeAngle);
        // Drawn from the ground up, so that each piece tucks in the one before: the wraps stop .6
        // short of the ankle over the shoe, and the trousers reach 28 percent down the shin over
        // the wraps.
        p.add(capsule(ankle + toe * -.5f, 1.35f, ankle + toe * 2.1f, 1.2f), k.shoes, .8f, .3f);
        p.add(limb(1.65f, 1.45f, knee, ankle + (ankle - knee).unit * -.6f), k.wraps, .9f, 0);
        // The far leg takes the shade tone of the trousers; in the same colour the two legs would
        // run into one when they cross.
        p.add(limb(2.5f, 2.35f, hip, knee, knee + (ankle - knee) * .28f), near ? k.trousers : rgb(k.trousers.shade), 1.2f, near ? .4f : 0);
    }
}
