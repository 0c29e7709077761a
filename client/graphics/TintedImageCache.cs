namespace Quorvane.Graphics;

/// <summary>Copies of the decorations' pictures in the colour cast of the map, made once and kept as records.</summary>
public static class TintedImageCache
{
    /// <summary>After a decoration's picture has arrived: makes the copies that the current map needs.</summary>
    public static void buildTints(int id, Image image) { }

    public static Image tintImage(Image image, int layer, int id) => image;
    public static byte[]? encodePng(Image image) => null;
}
