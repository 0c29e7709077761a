namespace Quorvane.Graphics;

/// <summary>Pictures packed with the program, one file for each zoom level.</summary>
public static class PackedImage
{
    /// <summary>By its path ("/mainImage/x.png"); null when it is missing or damaged.</summary>
    public static Image? load(string path)
    {
        // pictures of other folders may come from the server, and are asked for before it has sent them
        if (path.StartsWith("/mainImage/", StringComparison.Ordinal) && !ResourceLoader.exists(packedPath(path) + ".png"))
            ErrorLog.once("picture " + path, new FileNotFoundException("it is missing"));
        return loadPacked(path);
    }

    /// <summary>A packed picture, else the one that the record store keeps for this zoom level.</summary>
    public static Image? loadWithFallback(string path) =>
        loadPacked(path) ?? StoredImage.load(StoredImage.recordName(removePngExtension(path)));

    public static string removePngExtension(string path) => path.Replace(".png", "");

    static Image? loadPacked(string path)
    {
        string packed = packedPath(path);
        try
        {
            return ResourceLoader.exists(packed + ".png") ? Image.createImage(packed) : null;
        }
        catch (Exception e)
        {
            ErrorLog.once("picture " + path, e);
            return null;
        }
    }

    static string packedPath(string path) => ResourceLoader.folder + "/x" + DrawContext.zoomLevel + removePngExtension(path);
}
