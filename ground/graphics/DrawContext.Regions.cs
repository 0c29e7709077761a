using Quorvane.Engine;

namespace Quorvane.Graphics;

public partial class DrawContext
{
    public const int TRANS_NONE = 0, TRANS_MIRROR_ROT180 = 1, TRANS_MIRROR = 2, TRANS_ROT180 = 3,
        TRANS_MIRROR_ROT270 = 4, TRANS_ROT90 = 5, TRANS_ROT270 = 6, TRANS_MIRROR_ROT90 = 7;

    /// <summary>What each transform does: mirrored first, then turned clockwise by quarters.</summary>
    static readonly (Mirror mirror, int quarters)[] transforms =
    [
        (Mirror.none, 0), (Mirror.topBottom, 0), (Mirror.leftRight, 0), (Mirror.leftRight | Mirror.topBottom, 0),
        (Mirror.leftRight, 3), (Mirror.none, 1), (Mirror.none, 3), (Mirror.topBottom, 3),
    ];

    public static int getImageWidth(Image? image) => image?.getWidth() ?? 0;
    public static int getImageHeight(Image? image) => image?.getHeight() ?? 0;

    public void drawImage(Image? image, int x, int y) => drawImage(image, x, y, ANCHOR_TOP | ANCHOR_LEFT);

    public void drawImage(Image? image, int x, int y, int anchor) =>
        drawRegion(image, 0, 0, getImageWidth(image), getImageHeight(image), TRANS_NONE, x, y, anchor);

    public void drawImage(Image? image, float x, float y, int anchor) =>
        drawRegion(image, 0, 0, getImageWidth(image), getImageHeight(image), TRANS_NONE, x, y, anchor);

    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, int x, int y, int anchor)
    {
        if (image == null)
            return;
        (w, h) = (w * zoomLevel, h * zoomLevel);
        drawRegionImpl(image, sx * zoomLevel, sy * zoomLevel, w, h, transform,
            originX() + x * zoomLevel + (int)anchorOffset(w, anchor, ANCHOR_HCENTER, ANCHOR_RIGHT),
            originY() + y * zoomLevel + (int)anchorOffset(h, anchor, ANCHOR_VCENTER, ANCHOR_BOTTOM));
    }

    /// <summary>For positions between the pixels.</summary>
    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, float x, float y, int anchor)
    {
        if (image == null)
            return;
        (w, h) = (w * zoomLevel, h * zoomLevel);
        drawRegionImpl(image, sx * zoomLevel, sy * zoomLevel, w, h, transform,
            originX() + x * zoomLevel + anchorOffset(w, anchor, ANCHOR_HCENTER, ANCHOR_RIGHT),
            originY() + y * zoomLevel + anchorOffset(h, anchor, ANCHOR_VCENTER, ANCHOR_BOTTOM));
    }

    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, int x, int y, int anchor, bool flag) =>
        drawRegion(image, sx, sy, w, h, transform, x, y, anchor);

    /// <summary>How far the rectangle moves so that its anchor lies at the given place; left and top need no move.</summary>
    static float anchorOffset(int size, int anchor, int center, int end) =>
        ((anchor & center) != 0 ? -size * 0.5f : 0) - ((anchor & end) != 0 ? size : 0);

    /// <summary>
    /// Device pixels; x and y are the top left corner of the unturned picture. Clipping is arithmetic, not a state of the
    /// painter: what is cut off on the screen is left out of the source, so that a picture costs one draw call.
    /// </summary>
    void drawRegionImpl(Image image, int sx, int sy, int w, int h, int transform, float x, float y)
    {
        var (mirror, quarters) = transform is >= 0 and < 8 ? transforms[transform] : transforms[TRANS_NONE];
        bool lies = quarters % 2 != 0;
        // a quarter turn about the centre lays a standing picture across
        var (shownW, shownH) = lies ? (h, w) : (w, h);
        var (left, top) = (x + (w - shownW) * 0.5f, y + (h - shownH) * 0.5f);

        // how much is cut off on each side of the screen, then of the source
        var cut = clipping ? overhang(left, top, shownW, shownH) : default;
        if (cut.left + cut.right >= shownW || cut.top + cut.bottom >= shownH)
            return;
        (left, top, shownW, shownH) = (left + cut.left, top + cut.top, shownW - cut.left - cut.right, shownH - cut.top - cut.bottom);
        cut = quarters switch
        {
            1 => (cut.top, cut.right, cut.bottom, cut.left),
            3 => (cut.bottom, cut.left, cut.top, cut.right),
            _ => cut,
        };
        if ((mirror & Mirror.leftRight) != 0)
            (cut.left, cut.right) = (cut.right, cut.left);
        if ((mirror & Mirror.topBottom) != 0)
            (cut.top, cut.bottom) = (cut.bottom, cut.top);

        var part = new Area(sx + cut.left, sy + cut.top, w - cut.left - cut.right, h - cut.top - cut.bottom);
        painter.draw(image.texture, part,
            new Area(left + (shownW - part.w) * 0.5f, top + (shownH - part.h) * 0.5f, part.w, part.h), mirror, quarters);
    }

    (int left, int top, int right, int bottom) overhang(float x, float y, int w, int h)
    {
        var clip = effectiveClip();
        return (over(clip.x - x), over(clip.y - y), over(x + w - clip.x - clip.w), over(y + h - clip.y - clip.h));

        static int over(float pixels) => (int)MathF.Ceiling(Math.Max(pixels, 0));
    }
}
