namespace Quorvane.Graphics;

/// <summary>A picture that the server sends by name, and when it was last looked up.</summary>
public sealed class ImageCacheEntry
{
    public Image? image;
    public long lastUseSec;
    public int requestCountdown;
    public sbyte frameCount = 1;
}

/// <summary>Pictures addressed by name: in memory, else from their record, else asked from the server.</summary>
public static class NamedImageCache
{
    public static HashMap<string, ImageCacheEntry> entries = new();

    /// <summary>Never null; the entry's picture is null until it has arrived.</summary>
    public static ImageCacheEntry getEntry(string name, HashMap<string, ImageCacheEntry> map) => null!;

    public static ImageCacheEntry? loadEntry(string name) => null;
    public static void saveEntry(string name, sbyte frameCount, sbyte[] data) { }
    public static void putEntry(string name, Image? image, sbyte frameCount) { }
    public static void cleanUp(HashMap<string, ImageCacheEntry> map, int minutes, bool clearAll) { }

    public static void reset() { }
}
