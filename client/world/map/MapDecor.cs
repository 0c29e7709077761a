namespace Quorvane.World;

/// <summary>One piece of a map's scenery: the server's template, or a copy of it placed on the current map.</summary>
public partial class MapDecor
{
    /// <summary>Pictures by id ("12") and their tinted copies by id and layer ("12blend1").</summary>
    public static HashMap<string, Image> tintedImages = new();

    /// <summary>Ids of the pictures that the current map uses.</summary>
    public static ObjectList<string> mapPictureIds = new("mapPictureIds");

    /// <summary>Ids of the pictures in <see cref="tintedImages"/>.</summary>
    public static ObjectList<string> loadedPictureIds = new("loadedPictureIds");

    /// <summary>For each picture, the length modulo 127 that its record must have.</summary>
    public static sbyte[]? pictureVersions;

    public int id;
    public int transform;
    public short imageId;
    public int x;
    public int y;
    public int dx;
    public int dy;
    public sbyte layer;
    public int parallaxX;
    public int parallaxY;

    public bool isTintSkipped() => default;
    public bool isParallaxKind() => default;
    public static bool isMapPicture(string id) => default;

    /// <summary>Makes sure that the tinted copy exists.</summary>
    public void prepareTint() { }

    public void paint(DrawContext g) { }

    /// <summary>Drops all tinted copies.</summary>
    public static void clearBlends() { }

    public static void reset() { }
}
