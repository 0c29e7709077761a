/*
 * Builds the common screen pieces and starts all the drawing for the interface. `draw` takes the
 * folder from the output, paints its own buttons, boxes, fields and waiting curl, then passes the
 * same folder on to the other drawing classes. The colours and the public shapes `button`,
 * `framed`, `field`, `stud` and `cross` are the shared stock; `Buttons` and `Bars` use part of it,
 * so a change here alters their pictures too. Many pictures are windows on a larger drawing: the
 * shape is shifted with `g.at` and only the part inside the picture counts.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Honey wood and paper: buttons, frames, fields and the other pieces from which every screen is put together.</summary>
public static class Interface
{
    /// <summary>
    /// A ramp is made from one colour and then read as main, light or shade, so changing one number
    /// recolours a whole material. `Honey` and `Pressed` trade places when a button goes down.
    /// </summary>
    public static readonly Ramp Honey = 0xF3C06A, WoodFrame = Wood, Sheet = 0xFFF1D2, Pressed = 0xA9E39A;
    /// <summary>
    /// The one outline colour for all the wooden pieces; it is filled first, as the largest shape,
    /// and the others leave its rim showing.
    /// </summary>
    public static readonly SKColor Edge = colour(BrownLine);

    public static void draw(Output o)
    {
        buttons(o.res);
        boxes(o.res);
        fields(o.res);
        spinner(o.res);
        Buttons.draw(o.res);
        Bars.draw(o.res);
        Signs.draw(o.res);
        JarWalker.draw(o.res);
        PlanetMaps.draw(o.res);
        Album.draw(o.res);
    }

    // ---- buttons

    static void buttons(OutputFolder res)
    {
        for (int state = 0; state < 2; state++)
        {
            bool down = state == 1;
            // ends and a middle that repeats sideways, cut from one plank
            res.picture($"mainImage/btn{state}left", 10, 24, g => button(g, 60, 24, down));
            // The plank is 60 wide: the left piece shows columns 0 to 10, this one 20 to 30 and
            // the right one 50 to 60. The curls, centred 4.8 from each end, and the round corners
            // stay out of the middle, so it can be repeated.
            res.picture($"mainImage/btn{state}mid", 10, 24, g => g.at(-20, 0, () => button(g, 60, 24, down)));
            res.picture($"mainImage/btn{state}right", 10, 24, g => g.at(-50, 0, () => button(g, 60, 24, down)));
            res.picture("mainImage/myTexture2dbtnl" + (down ? "f" : ""), 70, 24, g => button(g, 70, 24, down));
            // Names here count from 1, so the plain square is `btMenu1` and the chosen one
            // `btMenu2`.
            res.picture("mainImage/myTexture2dbtMenu" + (state + 1), 58, 60, g => menuSquare(g, down));
        }
    }

    /// <summary>A plank with a lip: it stands up, or has been pressed in and turned green.</summary>
    public static void button(Canvas g, float w, float h, bool down)
    {
        // The radius shrinks only for buttons lower than 16; at 24 it is 7. Pressing moves the top
        // edge down by 2.
        float r = Math.Min(7, h / 2 - 1), sunk = down ? 2 : 0;
        var wood = down ? Pressed : Honey;
        g.fill(rounded(0, sunk, w, h - sunk, r), Edge);
        if (!down)
            g.fill(rounded(1, 1, w - 2, h - 2, r - 1), 0xC2702E);
        // At h = 24 the raised face covers y 1 to 20 and shows 3 pixels of lip, while the pressed
        // face covers 3 to 23 and hides it.
        float faceHeight = down ? h - 2 - sunk : h - 5;
        var face = rounded(1, 1 + sunk, w - 2, faceHeight, r - 1);
        g.fill(face, wood.main);
        if (down)
            g.fill(face.cut(face.move(0, 1.6f)), wood.shade);
        else
            g.fill(face.cut(face.move(0, 1.2f)), wood.light);
        foreach (bool left in new[] { true, false })
            g.fill(curl((left ? 4.8f : w - 4.8f, 1 + sunk + faceHeight / 2), 2.1f, left ? 0 : 180, 1.15f, 1.1f, .7f, left), wood.shade);
    }

    static void menuSquare(Canvas g, bool chosen)
    {
        var wood = chosen ? Pressed : Honey;
        g.fill(rounded(0, 0, 58, 60, 8), Edge);
        g.fill(rounded(1, 1, 56, 58, 7), chosen ? colour(0x6FB46A) : colour(0xC2702E));
        // Unlike `button`, this one does not move when chosen: the frame always ends at 56, above
        // a lip that reaches 59, and only the colours change.
        var frame = rounded(1, 1, 56, 55, 7);
        g.fill(frame, wood.main);
        g.fill(frame.cut(frame.move(0, 1.2f)), wood.light);
        var paper = rounded(3, 4, 52, 49, 5);
        Ramp sheet = chosen ? 0xD9F5C4u : 0xFCE2B0u;
        // Joining the paper with its own stroked outline gives a slightly larger shape, which
        // stays visible as a thin line once the paper is filled over it.
        g.fill(paper.or(stroke(paper, 1.4f)), wood.shade);
        g.fill(paper, sheet.main);
        g.fill(paper.cut(paper.move(0, 1.3f)), sheet.shade);
        foreach (var (x, y, start, turn) in new[] { (7.6f, 8.6f, 90f, true), (50.4f, 8.6f, 90f, false), (7.6f, 48.4f, 270f, false), (50.4f, 48.4f, 270f, true) })
            g.fill(curl((x, y), 2.4f, start, 1.1f, 1.1f, .7f, turn), wood.shade);
    }

    // ---- boxes that the client paints itself, with our pieces at the corners

    static void boxes(OutputFolder res)
    {
        // ornaments of the message frame; each lies some pixels outside the frame's line
        res.picture("mainImage/myTexture2dgoc1", 21, 21, g => g.at(3, 2, () => messageCorner(g)));
        // Flipped by a vertical scale of -1, with the origin at 19, so the frame's line runs 2
        // pixels above the lower border. The same -1 goes to `messageCorner`, which needs it to
        // keep the light on top.
        res.picture("mainImage/myTexture2dgoc2", 21, 21, g => g.at(3, 19, () => messageCorner(g, -1), 1, -1));
        res.picture("mainImage/myTexture2dgoc3", 21, 21, g => g.at(19, 2, () => messageCorner(g), -1));
        // The margins differ from the other corners: 3 pixels on the right and 1 below.
        res.picture("mainImage/myTexture2dgoc4", 21, 21, g => g.at(18, 20, () => messageCorner(g, -1), -1, -1));
        res.picture("mainImage/myTexture2dgoc5", 64, 10, g => messageCentre(g));
        res.picture("mainImage/myTexture2dgoc6", 64, 10, g => g.at(0, 10, () => messageCentre(g, -1), 1, -1));

        for (int i = 0; i < 3; i++)
            res.picture("mainImage/myTexture2dbd" + i, 16, 16, g =>
            {
                g.fill(rounded(0, 0, 60, 60, 7), Separator);
                g.fill(rounded(2, 2, 60, 60, 5), Panel);
            });
        // only the arc: plain boxes have any colour
        res.picture("mainImage/myTexture2dbd3", 7, 6, g => g.fill(rounded(0, 0, 40, 40, 6).cut(rounded(1, 1, 40, 40, 5)), 0x000000));
        framedBox(res, "mainImage/myTexture2dimgPopup", FramedBox, WoodFrame);
        framedBox(res, "mainImage/myTexture2dimgPopup2", FramedBoxGreen, 0x5FA86Bu);
    }

    /// <summary>Curled wood over the frame's rounded corner; (0, 0) is the corner of the frame's line.</summary>
    /// <param name="down">-1 when drawn upside down: the light still comes from above</param>
    static void messageCorner(Canvas g, float down = 1)
    {
        // Line, edge and box repeat the frame beneath the ornament, 1 and 2 pixels thick;
        // `messageCentre` uses the same thicknesses and must follow any change.
        g.fill(rounded(0, 0, 90, 90, 8), MessageLine);
        g.fill(rounded(1, 1, 90, 90, 7), MessageEdge);
        g.fill(rounded(3, 3, 90, 90, 5), MessageBox);
        var wood = limb(3.3f, .8f, (2.2f, 2.5f), (9, 1.6f), (16.6f, 1.3f)).or(limb(3.3f, .8f, (2.4f, 2.4f), (1.1f, 9.6f), (.9f, 16.8f)))
            .or(curl((6.6f, 6.8f), 4.2f, 225, 1.15f, 2.5f, 1.2f));
        g.fillWide(wood, .9f, Edge);
        g.fill(wood, Honey.main);
        // Normally the copy moves up and the shade falls on the lower side. With `down` at -1 it
        // moves down, which marks the upper side of the flipped drawing, and that is the lower
        // side on the screen.
        g.fill(wood.cut(wood.move(0, -down)), Honey.shade);
        g.fill(wood.cut(wood.move(.4f, .7f * down)), Honey.light);
        stud(g, 2.2f, 2.4f, 1.4f);
    }

    /// <summary>The lower one has no stud: it would peep out between two buttons.</summary>
    static void messageCentre(Canvas g, float down = 1)
    {
        g.box(0, 0, 64, 1, MessageLine);
        g.box(0, 1, 64, 2, MessageEdge);
        g.box(0, 3, 64, 7, MessageBox);
        // Both halves mirror about x 32: 14 answers 50, 23 answers 41 and the curls at 26.4 and
        // 37.6 match.
        var wood = limb(.7f, 1.5f, (14, 1.8f), (23, 1.9f), (32, 2.6f)).or(limb(.7f, 1.5f, (50, 1.8f), (41, 1.9f), (32, 2.6f)))
            .or(curl((26.4f, 4.6f), 2.6f, 270, 1.1f, 1.7f, .9f, false)).or(curl((37.6f, 4.6f), 2.6f, 270, 1.1f, 1.7f, .9f));
        g.fillWide(wood, .8f, Edge);
        g.fill(wood, Honey.main);
        g.fill(wood.cut(wood.move(.3f, .6f * down)), Honey.light);
        if (down > 0)
            stud(g, 32, 3.2f, 1.7f);
    }

    public static void stud(Canvas g, float x, float y, float r)
    {
        // The outline adds .75 to the radius, so a stud of 1.7 takes up 2.45. The gloss is set by
        // fractions of `r` and keeps its place at any size.
        g.fill(circle((x, y), r + .75f), Edge);
        g.fill(circle((x, y), r), Vermilion);
        g.fill(circle((x - r * .25f, y - r * .3f), r * .36f), 0xFFD9B0);
    }

    /// <summary>Eight 10 x 10 pieces stacked down: top left, top, top right, left, right, bottom left, bottom, bottom right.</summary>
    static void framedBox(OutputFolder res, string path, uint inside, Ramp frame)
    {
        // Offsets into one box of 30 x 30, in the order of the frames; the middle piece, (10, 10),
        // is left out. Frame 3 shifts the box by (0, -10) and shows the left side.
        Point[] places = [(0, 0), (10, 0), (20, 0), (0, 10), (20, 10), (0, 20), (10, 20), (20, 20)];
        res.strip(path, 10, 10, 8, (g, i) => g.at(-places[i].x, -places[i].y, () => framed(g, 30, 30, inside, frame)));
    }

    public static void framed(Canvas g, float w, float h, uint inside, Ramp frame)
    {
        g.fill(rounded(0, 0, w, h, 7), Edge);
        var wood = rounded(1, 1, w - 2, h - 2, 6);
        g.fill(wood, frame.main);
        g.fill(wood.cut(wood.move(0, 1)), frame.light);
        g.fill(rounded(3, 3, w - 6, h - 6, 4.6f), Edge);
        g.fill(rounded(4, 4, w - 8, h - 8, 3.8f), inside);
        // Studs lie 4 pixels from the borders. With their outline they end at 6.45, inside the
        // 10-pixel corner pieces, so the side pieces of `framedBox` stay plain.
        foreach (float x in new[] { 4, w - 4 })
            foreach (float y in new[] { 4, h - 4 })
                stud(g, x, y, 1.7f);
    }

    // ---- text fields

    static void fields(OutputFolder res)
    {
        // A field of 87 is three pieces of 29: `i % 3` chooses left, middle or right, and frames 3
        // to 5 have focus. Frame 4 is the middle with focus.
        res.strip("mainImage/myTexture2dtf", 29, 27, 6, (g, i) => g.at(-29 * (i % 3), 0, () => field(g, 87, i >= 3)));
        res.picture("mainImage/myTexture2der", 14, 14, g =>
        {
            g.fill(circle((7, 7), 6.5f), Edge);
            g.fill(circle((7, 7), 5.6f), Wood);
            cross(g, 7, 7, 2.1f, 1.7f);
        });
    }

    public static void field(Canvas g, float w, bool focused)
    {
        // the client writes a pale hint into a field without focus
        Ramp frame = focused ? Sun : Wood;
        // All heights are fixed for a field 27 high; only the width can be chosen.
        var wood = rounded(1, 1, w - 2, 25, 6);
        g.fill(rounded(0, 0, w, 27, 7), Edge);
        g.fill(wood, frame.main);
        g.fill(wood.cut(wood.move(0, 1.1f)), frame.light);
        g.fill(rounded(3, 3, w - 6, 21, 4.6f), Edge);
        var paper = rounded(4, 4, w - 8, 19, 3.8f);
        g.fill(paper, focused ? 0xFFFBEEu : 0xC9A87Au);
        // The copy moves down, so the darker strip lies under the upper rim and the paper seems to
        // lie deeper than the wood.
        g.fill(paper.cut(paper.move(0, 1.6f)), focused ? 0xD9BE93u : 0xA9855Cu);
    }

    /// <summary>
    /// `arm` is measured from the centre, so 2.1 makes strokes that span 4.2 each way before their
    /// width is added.
    /// </summary>
    public static void cross(Canvas g, float x, float y, float arm, float width) =>
        g.fill(line(width, (x - arm, y - arm), (x + arm, y + arm)).or(line(width, (x + arm, y - arm), (x - arm, y + arm))), Paper);

    // ---- waiting

    /// <summary>The wind curl turning once in nine frames.</summary>
    static void spinner(OutputFolder res)
    {
        // The same strip is written under two names.
        foreach (string name in new[] { "myTexture2df", "wait" })
            res.strip("mainImage/" + name, 16, 16, 9, (g, i) =>
            {
                // Nine steps of 40 degrees make 360: frame 8 stands at 320, and the next step is
                // frame 0 again, so the loop has no jump.
                var wind = curl((8, 8), 5.2f, 40 * i, 1.2f, 3, 1.2f);
                g.fillWide(wind, .9f, colour(Ink));
                g.fill(wind, Sun);
                g.fill(wind.cut(wind.move(0, .7f)), Paper);
            });
    }
}
