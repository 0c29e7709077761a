namespace Quorvane.App;

/// <summary>The small arrow at an edge behind which something goes on.</summary>
static class ScrollArrow
{
    public const int Up = DrawContext.TRANS_MIRROR_ROT180, Down = DrawContext.TRANS_NONE, Left = DrawContext.TRANS_ROT90, Right = DrawContext.TRANS_ROT270;

    public static void paint(DrawContext g, int direction, int x, int y, int anchor = AnchorConst.TOP_LEFT) =>
        g.drawRegion(Monster.hpImage, 0, 0, 9, 6, direction, x, y, anchor);
}
