namespace Quorvane.World;

/// <summary>Copies of the decorations' pictures in the colour cast of the map, made once and kept as records.</summary>
public static class TintedImageCache
{
    // by the map's background type: strength on the near and the far layer (0 to 1), and the colour
    static readonly (float near, float far, int colour)[] tints =
    [
        (0, 0, 0), (.3f, 0, 0x0C5414), (.35f, 0, 0x0B480B), (.1f, 0, 0x3CB2F7), (.2f, .1f, 0xE8F0C8), (.3f, .1f, 0x144C02), (.35f, .15f, 0x31E8F7),
        (.3f, .15f, 0x066A1E), (0, 0, 0), (.3f, .15f, 0x6C4100), (.3f, .15f, 0xB8D6DB), (.2f, 0, 0xE3F0C8), (.3f, .15f, 0), (.3f, .15f, 0),
    ];

    /// <summary>Larger than a screen: tinting and storing it would stop the game, so it is shown as it is.</summary>
    const int MostPixels = 1 << 21;

    /// <summary>After a decoration's picture has arrived: makes the copies that the current map needs.</summary>
    public static void buildTints(int id, Image image)
    {
        forgetCopies(id);
        for (int i = 0; i < TileMap.decors.size(); i++)
        {
            if (TileMap.decors.elementAt(i) is { } decor && decor.imageId == id)
                decor.prepareTint(image);
        }
    }

    /// <summary>The server sends a picture again when it has changed; copies of the old one would stay for good.</summary>
    static void forgetCopies(int id)
    {
        var layers = new HashSet<int>();
        for (int i = 0; i < TileMap.decorTemplates.size(); i++)
        {
            if (TileMap.decorTemplates.elementAt(i) is { } template && template.imageId == id && layers.Add(template.layer))
                RecordStore.deleteRecord(recordName(template.layer, id));
        }
    }

    /// <summary>The copy that an earlier run has stored, or a new one.</summary>
    public static Image storedOrTinted(Image image, int layer, int id) => StoredImage.load(recordName(layer, id)) ?? tintImage(image, layer, id);

    /// <summary>The picture itself where the map has no colour cast; stored in any case, so that nobody looks again.</summary>
    public static Image tintImage(Image image, int layer, int id)
    {
        if (image.width * image.height > MostPixels)
            return image;
        (float strength, int colour) = tintOf(TileMap.backgroundType, layer);
        if (strength > 0)
            image = DrawContext.blendImage(image, strength, colour);
        if (encodePng(image) is { } png)
            RecordStore.saveData(recordName(layer, id), png.toSbyteArray());
        return image;
    }

    public static byte[]? encodePng(Image image)
    {
        try
        {
            return image.texture.encodePng();
        }
        catch (Exception e)
        {
            ErrorLog.once("encoding a tinted picture", e);
            return null;
        }
    }

    static (float, int) tintOf(int kind, int layer)
    {
        if (kind < 0)
            return default;
        (float near, float far, int colour) = tints[Math.Min(kind, tints.Length - 1)];
        bool isNear = layer == 1 || layer == 2 && kind >= tints.Length - 1;
        return (isNear ? near : layer == 3 ? far : 0, colour);
    }

    static string recordName(int layer, int id) => "x" + DrawContext.zoomLevel + "blend" + id + "layer" + layer;
}
