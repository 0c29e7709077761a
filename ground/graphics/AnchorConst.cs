namespace Quorvane.Graphics;

/// <summary>Anchor combinations and the background colours.</summary>
public static class AnchorConst
{
    public const int TOP_HCENTER = DrawContext.ANCHOR_TOP | DrawContext.ANCHOR_HCENTER;
    public const int TOP_LEFT = DrawContext.ANCHOR_TOP | DrawContext.ANCHOR_LEFT;
    public const int TOP_RIGHT = DrawContext.ANCHOR_TOP | DrawContext.ANCHOR_RIGHT;
    public const int BOTTOM_HCENTER = DrawContext.ANCHOR_BOTTOM | DrawContext.ANCHOR_HCENTER;
    public const int BOTTOM_LEFT = DrawContext.ANCHOR_BOTTOM | DrawContext.ANCHOR_LEFT;
    public const int BOTTOM_RIGHT = DrawContext.ANCHOR_BOTTOM | DrawContext.ANCHOR_RIGHT;
    public const int VCENTER_HCENTER = DrawContext.ANCHOR_VCENTER | DrawContext.ANCHOR_HCENTER;

    public static readonly int[] backgroundColors =
    [
        0x18B0F8, 0x1D92B6, 0x00A9E0, 0xF8F870, 0x18D89C, 0x31E8F7, 0x369493, 0x6ACEAD, 0xDEB06B,
        0x82A7B8, 0xF48B8C, 0x101010, 0xD4E6EB, 0xE8F8F8, 0x18D89C, 0x282848, 0x3E3E3E,
    ];
}
