namespace Quorvane.Graphics;

/// <summary>A picture that the server sends by name, and when it was last looked up.</summary>
public sealed class ImageCacheEntry
{
    /// <summary>Null until it has arrived.</summary>
    public Image? image;
    public long lastUseSec;

    /// <summary>Look-ups until the server is asked again.</summary>
    public int requestCountdown;
    public sbyte frameCount = 1;
    /// <summary>The picture cut into its frames, once somebody has asked for it.</summary>
    public FrameStrip? strip;
}

/// <summary>Pictures addressed by name: in memory, else from their record, else asked from the server.</summary>
public static class NamedImageCache
{
    const int LookUpsBetweenRequests = 200;

    public static HashMap<string, ImageCacheEntry> entries = new();

    /// <summary>Asks the server for a picture; the client sets it.</summary>
    public static Action<string>? askServer;

    /// <summary>Never null; the entry's picture is null until it has arrived.</summary>
    public static ImageCacheEntry getEntry(string name, HashMap<string, ImageCacheEntry> map)
    {
        ImageCacheEntry? entry = map.get(name);
        if (entry == null)
        {
            entry = loadEntry(name) ?? new ImageCacheEntry();
            map.put(name, entry);
        }

        entry.lastUseSec = SystemUtil.currentTimeMillis() / 1000;
        if (entry.image == null && --entry.requestCountdown <= 0)
        {
            askServer?.Invoke(name);
            entry.requestCountdown = LookUpsBetweenRequests;
        }
        return entry;
    }

    public static ImageCacheEntry? loadEntry(string name)
    {
        sbyte[]? data = RecordStore.loadData(recordName(name));
        if (data is not [sbyte frameCount, ..])
            return null;

        Image? image = StoredImage.imageFromBytes(data, 1);
        if (image != null)
            return new ImageCacheEntry { image = image, frameCount = frameCount };
        ErrorLog.line(recordName(name) + ">>>>>getFromRms: nulllllllllll 2222");
        return null;
    }

    /// <summary>Only for bytes that could be decoded: a stored picture is never asked for again.</summary>
    public static void saveEntry(string name, sbyte frameCount, sbyte[] data) => RecordStore.saveData(recordName(name), [frameCount, .. data]);

    public static void putEntry(string name, Image? image, sbyte frameCount) =>
        entries.put(name, new ImageCacheEntry { image = image, frameCount = frameCount });

    /// <summary>Forgets what nobody has looked up for so many minutes, or everything.</summary>
    public static void cleanUp(HashMap<string, ImageCacheEntry> map, int minutes, bool clearAll)
    {
        long oldest = clearAll ? long.MaxValue : SystemUtil.currentTimeMillis() / 1000 - minutes * 60;
        foreach ((string name, ImageCacheEntry entry) in map.entries())
        {
            if (entry.lastUseSec < oldest)
                map.remove(name);
        }
    }

    public static void forget(Predicate<Image> isMeant)
    {
        foreach ((string name, ImageCacheEntry entry) in entries.entries())
        {
            if (entry.image is { } image && isMeant(image))
                entries.remove(name);
        }
    }

    /// <summary>The server's answer can't be shown. It would be the same again, but the memory may have room one day.</summary>
    public static void refuse(string name)
    {
        if (entries.get(name) is { } entry)
            entry.requestCountdown = StoredImage.isFull ? 50 * LookUpsBetweenRequests : int.MaxValue;
    }

    public static void reset()
    {
        entries.clear();
        askServer = null;
    }

    static string recordName(string name) => DrawContext.zoomLevel + "ImgByName_" + name;
}
