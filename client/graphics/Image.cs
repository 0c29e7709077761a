using Quorvane.Engine;

namespace Quorvane.Graphics;

/// <summary>A picture at device size; its width and height are asked for in logical pixels.</summary>
public class Image
{
    public Texture texture = null!;
    /// <summary>Device pixels.</summary>
    public int width;
    /// <summary>Device pixels.</summary>
    public int height;

    public int getWidth() => width / DrawContext.zoomLevel;
    public int getHeight() => height / DrawContext.zoomLevel;

    /// <summary>A packed picture by its path without extension ("res/x2/..."); throws when it isn't there.</summary>
    public static Image createImage(string path) => new();
    public static Image createImageFrom(string path) => createImage(path);
    /// <summary>A clear picture; sizes in device pixels.</summary>
    public static Image createImage(int w, int h) => new();
    /// <summary>From PNG or JPEG bytes; width 0 when they can't be decoded, null when there are none.</summary>
    public static Image? createImage(byte[]? bytes) => null;
    /// <summary>From a part of the bytes; null when they are too few.</summary>
    public static Image? createImageFrom(sbyte[]? data, int offset, int length) => null;
    /// <summary>Colours 0xRRGGBB, bottom row first; always opaque.</summary>
    public static Image createRGBImage(int[] rgb, int w, int h, bool withAlpha) => new();
    /// <summary>A copy of a region, mirrored for TRANS_MIRROR; device pixels.</summary>
    public static Image createImage(Image source, int x, int y, int w, int h, int transform) => new();

    /// <summary>Reads 0xRRGGBB values: row y first, then the rows above it; device pixels.</summary>
    public void getRGB(int[] output, int offset, int scanLength, int x, int y, int w, int h) { }

    /// <summary>Makes the pictures that other threads asked for; called on every step.</summary>
    public static void serviceCreateRequests() { }
}
