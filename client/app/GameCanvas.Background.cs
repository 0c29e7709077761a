namespace Quorvane.App;

// The scenery behind maps and start screens: loading a design.
public partial class GameCanvas
{
    const int MostLayers = 5;
    const int NoColour = -1;

    /// <summary>A variant of its own mixes layers of several designs.</summary>
    const int MixedVariant = 100;
    static readonly string[] mixedLayers = ["/bg/b100.png", "/bg/b100.png", "/bg/b82-1.png", "/bg/b93.png"];

    public static int currentBgId = -1;
    /// <summary>The two caves have no sky.</summary>
    public static bool isUnderground => currentBgId is 11 or 15;

    /// <summary>Layer 0 is the nearest and lowest.</summary>
    public static Image?[] bgLayers = [];
    public static int[] bgLayerWidth = [], bgLayerHeight = [];
    public static int[] bgLayerTopColor = [], bgLayerBottomColor = [];
    public static int[] bgLayerY = new int[MostLayers];

    /// <summary>A layer moves by the camera's x divided by 2 to this power; 0 stands still.</summary>
    public static int[] bgLayerShift = new int[MostLayers];

    /// <summary>Layers that drift by themselves start at 1.</summary>
    public static int[] bgLayerScroll = new int[MostLayers], bgLayerScrollSpeed = new int[MostLayers];

    public static int skyColor;
    public static Image? sunImage, sunImage2;
    public static int sunX, sunY, sun2X, sun2Y;
    public static Image? treeImage, lowBgImage;

    /// <summary>The floating islands of design 16.</summary>
    public static Image?[] bgSprites = [];
    public static int[] bgSpriteX = [], bgSpriteY = [];

    /// <summary>Positions of the drifting fog banks.</summary>
    public static int[] fogX = new int[5], fogY = new int[5];

    /// <summary>Lightning is possible; it flashes now.</summary>
    public static bool isLightning => BackgroundEffect.has(BackgroundEffect.Lightning);
    public static bool isFlashing;
    public static int flashTick;

    /// <summary>How far below the line they walk on figures are drawn; 0, as the upper edge of our tiles is the ground.</summary>
    public static int groundOffset;
    /// <summary>False after a failed load.</summary>
    public static bool isBgValid;
    /// <summary>The layers are there; never in low graphics.</summary>
    public static bool isBgLoaded;

    static BackgroundDesign design = BackgroundDesign.of(0);

    /// <summary>A picture of the scenery, with the colours in the middle of its first and its last row: they go on above and below it.</summary>
    sealed record SceneryPicture(Image image)
    {
        public readonly int topColor = middlePixel(image, 0), bottomColor = middlePixel(image, image.height - 1);

        public static SceneryPicture? load(string path) => loadImageWithFallback(path) is { } image ? new(image) : null;
    }

    static readonly PictureSets<SceneryPicture> scenery = new(SceneryPicture.load);

    static Image? sceneryImage(string path) => scenery.get(path)?.image;

    static BackgroundEffect? designEffect;

    /// <summary>Loads a design unless it is the one that stands there already; -1 keeps what there is.</summary>
    public static void loadBG(int id)
    {
        if (id != -1 && (id != TileMap.loadedBackgroundId || TileMap.backgroundType != TileMap.loadedBackgroundType))
            loadAnew(id);

        BackgroundEffect.fogBandY = TileMap.pixelHeight - (currentBgId == 12 ? 100 : 160);
        BackgroundEffect.resetWaterLine();
        renewDesignEffect();
    }

    /// <summary>Has the layers of a design loaded bit by bit before it is asked for.</summary>
    public static void expectBG(int id, int type)
    {
        for (int i = 0; i < BackgroundDesign.of(id).layerCount && !lowGraphic; i++)
            if (type == 0 || !scenery.expect($"/bg/b{id}{i}-{type}.png"))
                scenery.expect($"/bg/b{id}{i}.png");
    }

    /// <summary>Each map begins without effects, also under the same sky.</summary>
    static void renewDesignEffect()
    {
        if (designEffect != null)
            BackgroundEffect.effects.removeElement(designEffect);
        designEffect = design.effect >= 0 ? BackgroundEffect.addEffect(design.effect) : null;
    }

    static void loadAnew(int id)
    {
        isBgValid = true;
        try
        {
            scenery.begin();
            loadDesign(id);
            scenery.end();
        }
        catch (Exception e)
        {
            ErrorLog.once("loading background " + id, e);
            isBgValid = false;
            TileMap.loadedBackgroundId = -1;
        }
    }

    static void loadDesign(int id)
    {
        string variant = TileMap.backgroundType == 0 ? "" : "-" + TileMap.backgroundType;
        (TileMap.loadedBackgroundId, TileMap.loadedBackgroundType, currentBgId) = (id, TileMap.backgroundType, id);
        design = BackgroundDesign.of(id);
        (bgLayers, sunImage, sunImage2, treeImage) = ([], null, null, null);

        bgLayerShift = [.. design.shifts];
        bgLayerScroll = [.. design.scroll];
        bgLayerScrollSpeed = [.. design.scrollSpeed];
        if (id == 0)
            treeImage = sceneryImage("/bg/caycot.png");
        skyColor = skyColorOf(id, variant);

        isBgLoaded = false;
        if (lowGraphic)
        {
            lowBgImage = loadImageWithFallback("/bg/low.png");
            return;
        }
        loadLayers(id, variant);
        bgLayerY = new int[MostLayers];
        design.placeLayers(GameScreen.twoThirdScreenH, bgLayerHeight, bgLayerY);
        placeFog(id);
        loadSuns(id, variant);
        isBgLoaded = true;
    }

    static void loadLayers(int id, string variant)
    {
        int count = design.layerCount;
        bgLayers = new Image?[count];
        (bgLayerWidth, bgLayerHeight) = (new int[count], new int[count]);
        (bgLayerTopColor, bgLayerBottomColor) = (new int[count], new int[count]);
        for (int i = 0; i < count; i++)
        {
            bool isMixed = TileMap.backgroundType == MixedVariant && i < mixedLayers.Length;
            SceneryPicture? layer = isMixed ? scenery.get(mixedLayers[i]) : findInVariant("b" + id + i, variant);
            if (layer != null)
                (bgLayerTopColor[i], bgLayerBottomColor[i]) = (layer.topColor, layer.bottomColor);
            else if (count > 1)
                layer = scenery.get("/bg/b" + id + "0.png");

            bgLayers[i] = layer?.image;
            bgLayerWidth[i] = DrawContext.getImageWidth(layer?.image);
            bgLayerHeight[i] = DrawContext.getImageHeight(layer?.image);
        }
    }

    /// <summary>In the usual light where the variant's picture is missing: it may not have been downloaded.</summary>
    static SceneryPicture? findInVariant(string name, string variant) =>
        scenery.get("/bg/" + name + variant + ".png") ?? (variant == "" ? null : scenery.get("/bg/" + name + ".png"));

    static void loadSuns(int id, string variant)
    {
        int w = GameScreen.screenW;
        int[] y = bgLayerY;
        if (id == 16)
        {
            bgSpriteX = [90, 170, 250, 320, 400, 450, 500];
            bgSpriteY = [y[2] + 5, y[2] - 20, y[2] - 50, y[2] - 30, y[2] - 50, y[2], y[2] - 40];
            Image? large = sceneryImage("/bg/sun160.png");
            Image? small = sceneryImage("/bg/sun161.png");
            bgSprites = [large, small, large, large, small, small, large];
            return;
        }

        (string sun, sunX, sunY, string sun2, sun2X, sun2Y) = id switch
        {
            0 or 12 => ("", 0, 0, "", 0, 0),
            2 => ("sun0", w / 2 + 50, y[4] - 40, "", 0, 0),
            4 => ("sun2", w / 2 + 30, y[3], "", 0, 0),
            5 => ("sun8", w / 2 - 50, y[3] + 20, "sun7", w / 2 + 20, y[3] - 30),
            6 => ("sun5", w - w / 3, y[4], "sun6", w - w / 3 - 100, y[4] + 20),
            7 => ("sun3", w - w / 3, y[3] - 80, "sun4", w - w / 3 - 100, y[3] - 30),
            8 when TileMap.mapId < 90 => ("sun9", w / 2 - 30, y[3] + 60, "sun10", w / 2 + 20, y[3] + 10),
            9 => ("sun11", w - w / 3, y[4] + 20, "sun12", w - w / 3 - 80, y[4] + 40),
            10 => ("sun13", w - w / 3, y[1] - 30, "sun14", w - w / 3 - 80, y[1]),
            11 => ("sun15", w / 2 - 30, y[2] - 30, "b113", 0, 0),
            _ => ("sun" + id, w - w / 3, y[2] - 30, "", 0, 0),
        };
        sunImage = sun == "" ? null : findInVariant(sun, variant)?.image;
        sunImage2 = sun2 == "" ? null : findInVariant(sun2, variant)?.image;
    }

    static void placeFog(int id)
    {
        int middle = GameScreen.screenW / 2;
        fogX = [middle - 40, middle + 40, middle - 100, middle - 80, middle - 120];
        fogY = id == 12 ? [200, 170, 220, 150, 250] : [130, 100, 150, 140, 80];
    }

    static int skyColorOf(int id, string variant)
    {
        int[] colours = AnchorConst.backgroundColors;
        if (id < colours.Length)
            return colours[id];
        return scenery.get("/bg/b" + id + "3" + variant + ".png")?.topColor ?? colours[^1];
    }

    static int middlePixel(Image image, int row)
    {
        var pixel = new int[1];
        image.getRGB(pixel, 0, 1, image.width / 2, row, 1, 1);
        return pixel[0];
    }

    static void resetBackground()
    {
        (currentBgId, skyColor, groundOffset) = (-1, 0, 0);
        (bgLayers, bgLayerWidth, bgLayerHeight, bgLayerTopColor, bgLayerBottomColor) = ([], [], [], [], []);
        (bgLayerY, bgLayerShift, bgLayerScroll, bgLayerScrollSpeed) = (new int[MostLayers], new int[MostLayers], new int[MostLayers], new int[MostLayers]);
        (sunImage, sunImage2, treeImage, lowBgImage) = (null, null, null, null);
        (bgSprites, bgSpriteX, bgSpriteY, fogX, fogY) = ([], [], [], new int[5], new int[5]);
        (isFlashing, flashTick, isBgValid, isBgLoaded) = (false, 0, false, false);
        (design, designEffect) = (BackgroundDesign.of(0), null);
        scenery.clear();
    }
}
