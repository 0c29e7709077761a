namespace Quorvane.Engine;

/// <summary>A picture on its way to a texture. Decoding takes most of the time, and any thread can do it.</summary>
public sealed class DecodedPicture
{
    internal readonly byte[] encoded, pixels;
    internal readonly int width, height;

    /// <summary>From PNG or JPEG bytes; throws InvalidDataException when they can't be decoded.</summary>
    public DecodedPicture(byte[] bytes) => (encoded, pixels) = (bytes, Texture.decodePixels(bytes, out width, out height));
}
