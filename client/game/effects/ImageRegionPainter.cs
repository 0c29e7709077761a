namespace Quorvane.Game;

/// <summary>One picture of the icon store, which knows whether it was drawn lately.</summary>
public sealed class ImageRegionPainter
{
    /// <summary>The use of a picture is looked at on every so many steps.</summary>
    public const int CheckTicks = 1000;

    public Image? image;
    public int iconId;
    /// <summary>How often the store has looked since the picture was drawn last.</summary>
    int looksUnused;

    public ImageRegionPainter(Image? image, int iconId)
    {
        this.image = image;
        this.iconId = iconId;
    }

    public void paint(DrawContext g, int transform, int x, int y, int anchor)
    {
        g.drawRegion(image, 0, 0, DrawContext.getImageWidth(image), DrawContext.getImageHeight(image), transform, x, y, anchor);
        looksUnused = 0;
    }

    /// <summary>Frames are square steps, as wide as high.</summary>
    public void paintFrame(DrawContext g, int transform, int frame, int x, int y, int w, int h, int anchor)
    {
        if (image is not { width: > 1 })
            return;
        g.drawRegion(image, 0, frame * w, w, h, transform, x, y, anchor);
        looksUnused = 0;
    }

    /// <summary>Leaves the store when it wasn't drawn between two looks, unless the player wears it.</summary>
    public void age()
    {
        if (++looksUnused >= 2 && !Char.myCharacter().usesImage(iconId))
            IconImageStore.entries![iconId] = null;
    }
}
