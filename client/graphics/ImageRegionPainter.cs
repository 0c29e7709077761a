namespace Quorvane.Graphics;

/// <summary>One picture of the icon store, which knows whether it was drawn lately.</summary>
public sealed class ImageRegionPainter
{
    public Image? image;
    public int iconId;
    public int paintStamp;
    public int ageStamp;

    public ImageRegionPainter(Image? image, int iconId)
    {
        this.image = image;
        this.iconId = iconId;
    }

    public void paint(DrawContext g, int transform, int x, int y, int anchor) { }
    public void paintFrame(DrawContext g, int transform, int frame, int x, int y, int w, int h, int anchor) { }

    /// <summary>Leaves the store when it was not drawn for two checks, unless the player wears it.</summary>
    public void age() { }
}
