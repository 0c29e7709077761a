namespace Quorvane.Graphics;

/// <summary>A picture of equal frames, stacked downward.</summary>
public sealed class FrameStrip
{
    public Image? image;
    public int frameWidth;
    public int frameHeight;
    public int frameCount;
    public int id = -1;

    /// <summary>The strip of a built-in effect.</summary>
    public FrameStrip(int effectId) { }

    public FrameStrip(Image? image, int frameWidth, int frameHeight) { }

    /// <summary>An index outside the strip shows the last frame.</summary>
    public void drawFrame(int n, int x, int y, int transform, int anchor, DrawContext g) { }
}
