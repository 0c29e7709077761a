namespace Quorvane.Graphics;

public partial class DrawContext
{
    /// <summary>A copy whose visible pixels are moved toward the colour by t (0 to 1).</summary>
    public static Image blendImage(Image image, float t, int rgb) => image;

    /// <summary>False for fully transparent black and white pixels; channels 0 to 1.</summary>
    public static bool isBlendable(float red, float green, float blue, float opacity) => default;

    public static int blendChannel(float t, int from, int to) => default;

    /// <summary>0xRRGGBB from channels 0 to 1.</summary>
    public static int toRGB(float red, float green, float blue, float opacity) => default;
}
