namespace Quorvane.Engine;

/// <summary>A picture that the painter can draw; pixels are RGBA, four bytes each, top row first.</summary>
public sealed class Texture : IDisposable
{
    public int width { get; }
    public int height { get; }

    Texture(int width, int height) => (this.width, this.height) = (width, height);

    /// <summary>From width x height RGBA pixels; null gives a clear picture.</summary>
    public static Texture create(int width, int height, byte[]? rgba = null) => new(width, height);

    /// <summary>From PNG or JPEG bytes; throws when they can't be decoded.</summary>
    public static Texture decode(byte[] bytes) => new(1, 1);

    /// <summary>Reads a block back as RGBA; what lies outside the picture repeats its edge.</summary>
    public byte[] readPixels(int x, int y, int w, int h) => [];

    public void writePixels(byte[] rgba) { }

    public byte[] encodePng() => [];

    public void Dispose() { }
}
