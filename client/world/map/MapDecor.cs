namespace Quorvane.World;

/// <summary>One piece of a map's scenery: the server's template, or a copy of it placed on the current map.</summary>
public sealed class MapDecor
{
    const int WaterPicture = 11;
    const int NeverDrawnPicture = 96;
    const int BurstPicture = 279;

    /// <summary>A picture no wider than this, in device pixels, only holds the place of one that is still to come.</summary>
    const int PlaceholderWidth = 4;

    static readonly int[] noTintIds =
    [
        79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90, 91, 92, 95, 99, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 114, 115,
        117, 118, 119, 120, 121, 122, 123, 124, 125, 126, 127, 132, 133, 134, 139, 140, 141, 142, 143, 144, 145, 146, 147, 171, 218, 229,
    ];

    // they belong to distant scenery and follow the camera
    static readonly int[] parallaxIds = [79, 80, 81, 85, 86, 90, 91, 92, 99, 100, 101, 102, 103, 104, 105, 106, 107, 108];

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

    // the keys of its pictures, made once
    (int imageId, int layer) keysFor = (-1, -1);
    string plainKey = "";
    string tintKey = "";

    public bool isTintSkipped() => DrawContext.zoomLevel == 1 || TileMap.inMapSetA() || Array.IndexOf(noTintIds, imageId) >= 0;

    public bool isParallaxKind() => Array.IndexOf(parallaxIds, imageId) >= 0;

    public static bool isMapPicture(string id) => mapPictureIds.contains(id);

    /// <summary>Where a picture that the server sent is kept.</summary>
    public static string recordName(int imageId) => DrawContext.zoomLevel + "bgItem" + imageId;

    /// <summary>Makes sure that the tinted copy exists.</summary>
    public void prepareTint()
    {
        makeKeys();
        if (tintedImages.get(plainKey) is { width: > PlaceholderWidth } image)
            prepareTint(image);
    }

    /// <summary>The same from a picture that has just arrived.</summary>
    public void prepareTint(Image image)
    {
        makeKeys();
        if (showsPlainPicture() || tintedImages.containsKey(tintKey))
            return;
        tintedImages.put(tintKey, TintedImageCache.storedOrTinted(image, layer, imageId));
    }

    public void paint(DrawContext g)
    {
        if (Char.awaitingMap || imageId == NeverDrawnPicture || imageId == BurstPicture && GameScreen.getInstance().burstFrame > 109)
            return;
        makeKeys();
        Image? picture = showsPlainPicture() ? null : tintedImages.get(tintKey);
        picture ??= tintedImages.get(plainKey);
        if (picture == null)
            return;

        followCamera();
        int w = picture.getWidth();
        int h = picture.getHeight();
        int left = x + dx + parallaxX;
        int top = y + dy + parallaxY;
        if (top + h < GameScreen.camY || GameScreen.camY + GameCanvas.screenHeight < top)
            return;

        if (isInView(left, w))
        {
            g.drawRegion(picture, 0, 0, w, h, transform, left, top, AnchorConst.TOP_LEFT);
            if (imageId == WaterPicture && TileMap.mapId != 122)
                paintWaterStrip(g, left, top + 24);
        }

        int right = TileMap.pixelWidth - left;
        if (isMirrored() && isInView(right - w, w))
            g.drawRegion(picture, 0, 0, w, h, DrawContext.TRANS_MIRROR, right, top, AnchorConst.TOP_RIGHT);
    }

    /// <summary>Drops all tinted copies.</summary>
    public static void clearBlends()
    {
        foreach (string key in tintedImages.entries().Keys)
        {
            if (key.Contains("blend"))
                tintedImages.remove(key);
        }
    }

    /// <summary>Drops what only holds the place of pictures that never came.</summary>
    public static void forgetMissing()
    {
        foreach (var (key, picture) in tintedImages.entries())
        {
            if (picture is { width: > PlaceholderWidth })
                continue;
            tintedImages.remove(key);
            loadedPictureIds.removeElement(key);
        }
    }

    /// <summary>Those of the current map stay: they may only be out of view.</summary>
    public static void forget(Predicate<Image> isMeant)
    {
        foreach (var (key, picture) in tintedImages.entries())
        {
            if (!isMeant(picture) || isMapPicture(key.Split("blend")[0]))
                continue;
            tintedImages.remove(key);
            loadedPictureIds.removeElement(key);
        }
    }

    public static void reset()
    {
        tintedImages.clear();
        mapPictureIds.removeAllElements();
        loadedPictureIds.removeAllElements();
        pictureVersions = null;
    }

    bool showsPlainPicture() => layer is 2 or 4 || isTintSkipped();

    static bool isInView(int left, int w) => left + w >= GameScreen.camX && GameScreen.camX + GameCanvas.screenWidth >= left;

    bool isMirrored() => TileMap.inMapSetD()
        && imageId is >= 138 and not (156 or 157 or 159 or 165 or 167 or 168 or 169 or 170 or 238 or (>= 241 and <= 265));

    void followCamera()
    {
        if (layer == 4)
            parallaxX = -GameScreen.camX / 2 + 100;
        if (layer == 3 && imageId is 28 or (>= 67 and <= 70))
            parallaxX = -GameScreen.camX / 3 + 200;
        if (layer <= 3 && isParallaxKind())
        {
            parallaxX = 50 - (GameScreen.camX >> 4);
            parallaxY = (GameScreen.camY >> 5) - 15;
        }
    }

    static void paintWaterStrip(DrawContext g, int left, int top)
    {
        int frame = GameCanvas.gameTick % 8 / 4;
        g.setClip(left, top, 48, 14);
        g.drawRegion(TileMap.waveImage, 0, frame * 24, 24, 24, DrawContext.TRANS_NONE, left, top, AnchorConst.TOP_LEFT);
        g.drawRegion(TileMap.waveImage, 0, frame * 24, 24, 24, DrawContext.TRANS_NONE, left + 24, top, AnchorConst.TOP_LEFT);
        MapView.resetClip(g);
    }

    void makeKeys()
    {
        if (keysFor == (imageId, layer))
            return;
        keysFor = (imageId, layer);
        plainKey = imageId.ToString();
        tintKey = plainKey + "blend" + layer;
    }
}
