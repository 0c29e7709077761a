namespace Quorvane.Graphics;

public partial class DrawContext
{
    /// <summary>A copy whose visible pixels are moved toward the colour by t (0 to 1).</summary>
    public static Image blendImage(Image image, float t, int rgb)
    {
        byte[] pixels = image.texture.readPixels(0, 0, image.width, image.height);
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (!isBlendable(pixels[i] / 255f, pixels[i + 1] / 255f, pixels[i + 2] / 255f, pixels[i + 3] / 255f))
                continue;
            for (int channel = 0; channel < 3; channel++)
            {
                int target = rgb >> 16 - 8 * channel & 255;
                pixels[i + channel] = (byte)(pixels[i + channel] + (target - pixels[i + channel]) * t);
            }
        }
        return Image.createImage(pixels, image.width, image.height);
    }

    /// <summary>False for fully transparent black and white pixels; channels 0 to 1.</summary>
    public static bool isBlendable(float red, float green, float blue, float opacity) =>
        opacity > 0 || red + green + blue is > 0 and < 3;

    /// <summary>One channel, 0 to 255, on its way to another colour's.</summary>
    public static int blendChannel(float t, int from, int to)
    {
        float start = (from & 255) / 256f;
        float end = (to & 255) / 256f;
        return (int)Math.Clamp(start + t * (start + 255 * end), 0, 255);
    }
}
