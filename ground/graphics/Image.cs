using System.Runtime.InteropServices;
using Quorvane.Engine;

namespace Quorvane.Graphics;

/// <summary>A picture at device size; its width and height are asked for in logical pixels.</summary>
public partial class Image
{
    public Texture texture = null!;
    /// <summary>Device pixels.</summary>
    public int width, height;

    public int getWidth() => width / DrawContext.zoomLevel;
    public int getHeight() => height / DrawContext.zoomLevel;

    /// <summary>It was drawn lately, or has just come.</summary>
    public bool isSeen => texture.isSeen;

    /// <summary>A packed picture by its path without extension ("res/x2/..."); throws when it isn't there.</summary>
    public static Image createImage(string path)
    {
        var bytes = ResourceLoader.readBytes(path + ".png")
            ?? throw new FileNotFoundException("NULL POINTER EXCEPTION AT Image __createImage " + path);
        return of(Texture.decode(bytes));
    }

    public static Image createImageFrom(string path) => createImage(path);

    /// <summary>A clear picture; sizes in device pixels.</summary>
    public static Image createImage(int w, int h) => of(Texture.create(w, h));

    /// <summary>From RGBA pixels, top row first; sizes in device pixels.</summary>
    public static Image createImage(byte[] rgba, int w, int h) => of(Texture.create(w, h, rgba));

    /// <summary>From PNG or JPEG bytes; width 0 when they can't be decoded, null when there are none.</summary>
    public static Image? createImage(byte[]? bytes)
    {
        if (bytes == null || bytes.Length == 0)
        {
            GameUtil.logError("Create Image from byte array fail");
            return null;
        }

        try
        {
            return of(Texture.decode(bytes));
        }
        catch (InvalidDataException e)
        {
            GameUtil.logError("CREAT IMAGE FROM ARRAY FAIL \n" + e);
            return new Image { texture = Texture.create(1, 1) };
        }
    }

    /// <summary>From a part of the bytes; null when they are too few.</summary>
    public static Image? createImageFrom(sbyte[]? data, int offset, int length)
    {
        if (data == null || offset < 0 || length < 0 || data.Length - offset < length)
            return null;
        return createImage(MemoryMarshal.AsBytes(data.AsSpan(offset, length)).ToArray());
    }

    /// <summary>Colours 0xRRGGBB, bottom row first; always opaque.</summary>
    public static Image createRGBImage(int[] rgb, int w, int h, bool withAlpha)
    {
        var pixels = new byte[w * h * 4];
        var target = MemoryMarshal.Cast<byte, Rgba>(pixels.AsSpan());
        for (int row = 0; row < h; row++)
            for (int column = 0; column < w; column++)
                target[(h - 1 - row) * w + column] = Rgba.of(rgb[row * w + column]);
        return of(Texture.create(w, h, pixels));
    }

    /// <summary>A copy of a region, mirrored for TRANS_MIRROR; device pixels.</summary>
    public static Image createImage(Image source, int x, int y, int w, int h, int transform)
    {
        var pixels = source.texture.readPixels(x, y, w, h);
        if (transform == DrawContext.TRANS_MIRROR)
            for (int row = 0; row < h; row++)
                MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(row * w * 4, w * 4)).Reverse();
        return of(Texture.create(w, h, pixels));
    }

    /// <summary>Reads 0xRRGGBB values, whatever their opacity: row y first, then the rows above it; device pixels.</summary>
    public void getRGB(int[] output, int offset, int scanLength, int x, int y, int w, int h)
    {
        var block = MemoryMarshal.Cast<byte, Rgba>(texture.readPixels(x, y - h + 1, w, h));
        for (int row = 0; row < h; row++)
            for (int column = 0; column < w; column++)
            {
                var pixel = block[(h - 1 - row) * w + column];
                output[row * w + column] = pixel.r << 16 | pixel.g << 8 | pixel.b;
            }
    }

    internal static Image of(Texture texture) => new() { texture = texture, width = texture.width, height = texture.height };
}
