using Quorvane.Engine;

namespace Quorvane.Graphics;

/// <summary>Pictures packed with the program, one file for each zoom level.</summary>
public static class PackedImage
{
    static readonly Dictionary<string, Task<DecodedPicture>> expected = [];

    /// <summary>Has a picture decoded on another core that will be loaded soon; false when there is none, packed or stored.</summary>
    public static bool expect(string path)
    {
        if (expected.ContainsKey(path))
            return true;
        // records are read by the main thread alone
        if ((ResourceLoader.readBytes(packedPath(path) + ".png") ?? RecordStore.loadData(StoredImage.recordName(path))?.toByteArray()) is not { } bytes)
            return false;
        expected[path] = Task.Run(() => new DecodedPicture(bytes));
        return true;
    }

    /// <summary>False while loading the picture would have to wait for another core.</summary>
    public static bool isReady(string path) => !expected.TryGetValue(path, out var decoding) || decoding.IsCompleted;

    /// <summary>By its path ("/mainImage/x.png"); null when it is missing or damaged.</summary>
    public static Image? load(string path)
    {
        // pictures of other folders may come from the server, and are asked for before it has sent them
        if (path.StartsWith("/mainImage/", StringComparison.Ordinal) && !ResourceLoader.exists(packedPath(path) + ".png"))
            ErrorLog.once("picture " + path, new FileNotFoundException("it is missing"));
        return loadPacked(path);
    }

    /// <summary>A packed picture, else the one that the record store keeps for this zoom level.</summary>
    public static Image? loadWithFallback(string path) => loadPacked(path) ?? StoredImage.load(StoredImage.recordName(path));

    public static string removePngExtension(string path) => path.Replace(".png", "");

    static Image? loadPacked(string path)
    {
        string packed = packedPath(path);
        try
        {
            if (expected.Remove(path, out var decoding))
                return Image.of(Texture.create(decoding.GetAwaiter().GetResult()));
            return ResourceLoader.exists(packed + ".png") ? Image.createImage(packed) : null;
        }
        catch (Exception e)
        {
            ErrorLog.once("picture " + path, e);
            return null;
        }
    }

    public static void reset() => expected.Clear();

    static string packedPath(string path) => ResourceLoader.folder + "/x" + DrawContext.zoomLevel + removePngExtension(path);
}
