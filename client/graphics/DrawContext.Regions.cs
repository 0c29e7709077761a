namespace Quorvane.Graphics;

public partial class DrawContext
{
    public const int TRANS_NONE = 0, TRANS_MIRROR_ROT180 = 1, TRANS_MIRROR = 2, TRANS_ROT180 = 3,
        TRANS_MIRROR_ROT270 = 4, TRANS_ROT90 = 5, TRANS_ROT270 = 6, TRANS_MIRROR_ROT90 = 7;

    public static int getImageWidth(Image? image) => 0;
    public static int getImageHeight(Image? image) => 0;

    public void drawImage(Image? image, int x, int y) { }
    public void drawImage(Image? image, int x, int y, int anchor) { }
    public void drawImage(Image? image, float x, float y, int anchor) { }
    /// <summary>Takes the picture's pixels as logical ones, so it comes out larger than drawImage shows it.</summary>
    public void drawImageRaw(Image? image, int x, int y, int anchor) { }

    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, int x, int y, int anchor) { }
    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, float x, float y, int anchor) { }
    public void drawRegion(Image? image, int sx, int sy, int w, int h, int transform, int x, int y, int anchor, bool flag) { }
    public void drawRegion(ImageRegionPainter? icon, int sx, int sy, int w, int h, int transform, int x, int y, int anchor) { }
}
