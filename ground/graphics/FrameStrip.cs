namespace Quorvane.Graphics;

/// <summary>A picture of equal frames, stacked downward.</summary>
public sealed class FrameStrip
{
    public Image? image;
    public int frameWidth;
    public int frameHeight;
    public int frameCount;

    public FrameStrip(Image? image, int frameWidth, int frameHeight)
    {
        if (image == null)
            return;
        this.image = image;
        this.frameWidth = frameWidth;
        this.frameHeight = frameHeight;
        frameCount = frameHeight == 0 ? 1 : Math.Max(image.getHeight() / frameHeight, 1);
    }

    /// <summary>An index outside the strip shows the last frame.</summary>
    public void drawFrame(int n, int x, int y, int transform, int anchor, DrawContext g)
    {
        int frame = n < 0 || n >= frameCount ? frameCount - 1 : n;
        g.drawRegion(image, 0, frame * frameHeight, frameWidth, frameHeight, transform, x, y, anchor);
    }
}
