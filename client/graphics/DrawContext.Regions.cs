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

    public void drawImage(Image? image, int x, int y, int anchor)
        => drawRegion(image, 0, 0, getImageWidth(image), getImageHeight(image), TRANS_NONE, x, y, anchor);

    public void drawImage(Image? image, float x, float y, int anchor)
        => drawRegion(image, 0, 0, getImageWidth(image), getImageHeight(image), TRANS_NONE, x, y, anchor);

    /// <summary>Takes the picture's pixels as logical ones, so it comes out larger than drawImage shows it.</summary>
    public void drawImageRaw(Image? image, int x, int y, int anchor)
    {
        if (image != null)
            drawRegion(image, 0, 0, image.width, image.height, TRANS_NONE, x, y, anchor);
    }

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

    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, int x, int y, int anchor, bool flag)
        => drawRegion(image, sx, sy, w, h, transform, x, y, anchor);

    /// <summary>The icon's whole picture, whatever region is asked for.</summary>
    public void drawRegion(ImageRegionPainter? icon, int sx, int sy, int w, int h, int transform, int x, int y, int anchor)
        => icon?.paint(this, transform, x, y, anchor);

    /// <summary>How far the rectangle moves so that its anchor lies at the given place; left and top need no move.</summary>
    static float anchorOffset(int size, int anchor, int center, int end)
        => ((anchor & center) != 0 ? -size * 0.5f : 0) - ((anchor & end) != 0 ? size : 0);

    /// <summary>
    /// Device pixels; x and y are the top left corner. Clipping is arithmetic on the unturned rectangle,
    /// so that a picture costs one draw call.
    /// </summary>
    void drawRegionImpl(Image image, int sx, int sy, int w, int h, int transform, float x, float y)
    {
        var (mirror, quarters) = transform is >= 0 and < 8 ? transforms[transform] : transforms[TRANS_NONE];
        float dx = 0, dy = 0, columnOffset = 0;
        int visibleW = w, visibleH = h;
        if (clipping)
        {
            var clip = effectiveClip();
            float left = Math.Max(x, clip.x), top = Math.Max(y, clip.y);
            visibleW = (int)(Math.Min(x + w, clip.x + clip.w) - left);
            visibleH = (int)(Math.Min(y + h, clip.y + clip.h) - top);
            if (visibleW <= 0 || visibleH <= 0)
                return;

            (dx, dy) = (left - x, top - y);
            // a picture mirrored left to right loses the columns of its other side
            if (mirror == Mirror.leftRight)
                columnOffset = x < clip.x ? -dx : Math.Max(x + w - (clip.x + clip.w), 0);
        }

        painter.draw(image.texture, new Area(sx + dx + columnOffset, sy + dy, visibleW, visibleH),
            new Area(x + dx, y + dy, visibleW, visibleH), mirror, quarters, x + w * 0.5f, y + h * 0.5f);
    }
}
