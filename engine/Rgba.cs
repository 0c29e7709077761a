namespace Quorvane.Engine;

/// <summary>A colour with its opacity; not premultiplied.</summary>
public readonly record struct Rgba(byte r, byte g, byte b, byte a = 255)
{
    public static Rgba of(int rgb, byte a = 255) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, a);
}
