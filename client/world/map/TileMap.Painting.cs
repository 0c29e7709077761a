/*
 * Loads the pictures of the current tile set and paints the grid's ground and water. The grid and
 * the flags of its cells come from the rest of TileMap and must be in place before painting,
 * because cells are read by index without a check. paintTiles sends each visible cell through
 * paintCell, which chooses between nothing, water and ground; paintWater then goes over the same
 * view for the waves. All drawing of ground tiles ends in paintTileAt, which hides whether the set
 * is one strip or separate pictures.
 */
using Quorvane.Automation;

namespace Quorvane.World;

public static partial class TileMap
{
    const int TilePictures = 100;
    const int NoTilesSet = 13;
    const int TwiceDrawnSet = 2;

    /// <summary>Either one strip of all tiles or one picture for each.</summary>
    public static Image?[]? tileImages;
    public static int loadedTileSet = -1;
    public static Image? waterImage;
    public static Image? waterTopImage;
    public static Image? waveImage;
    public static Image? waveImageN;
    public static Image? waveImageN2;
    public static Image? shadowImage;

    /// <summary>Of the first water surface that was painted on this map; 0 before.</summary>
    public static int waterSurfaceY;

    // read by the game screen's paint pass
    /// <summary>While it is 3, the screen isn't dimmed.</summary>
    public static int skyMode;
    public static Image? cloudImage;

    static bool missingTileReported;

    static readonly PictureSets<Image> tilePictures = new(GameCanvas.loadImage);

    /// <summary>
    /// Compares the set wanted with the set loaded, so it costs little when nothing has changed.
    /// begin must come before the loading, so that pictures of the last sets are found again, and
    /// end after it, to let the oldest set go.
    /// </summary>
    public static void reloadTileImagesIfChanged()
    {
        if (tileSet == loadedTileSet)
            return;
        tilePictures.begin();
        loadTileImages();
        tilePictures.end();
        loadedTileSet = tileSet;
    }

    /// <summary>
    /// The parameter hides the field of the same name, so a set can be prepared before it becomes
    /// the current one.
    /// </summary>
    public static void expectTileImages(int tileSet) => tilePictures.expect("/t/" + tileSet + ".png");

    /// <summary>A set without any picture leaves the last one in use.</summary>
    public static void loadTileImages()
    {
        missingTileReported = false;

        int zoom = DrawContext.zoomLevel;
        string set = "/t/" + tileSet;
        if (Main.typeClient == 3)
            tileImages = zoom == 1 ? [GameCanvas.loadImageWithFallback(set + ".png")] : pictures(i => GameCanvas.loadImageWithFallback(set + "/" + i + ".png"));
        else if (zoom == 1)
            tileImages = pictures(i => GameCanvas.loadImageWithFallback(set + "/t_" + i.ToString("00")));
        else if (tilePictures.get(set + "$1.png") != null)
        {
            // Picture 1 stands for the whole set: once it is found, the separate pictures are used
            // and the strip isn't tried.
            RecordStore.deleteRecord("x" + zoom + "t" + tileSet);
            tileImages = pictures(i => tilePictures.get(set + "$" + i + ".png"));
        }
        else if (tilePictures.get(set + ".png") is { } strip)
            tileImages = [strip];
    }

    public static void loadWaterImages()
    {
        waterImage ??= GameCanvas.loadImage("/tWater/wtf.png");
        waterTopImage ??= GameCanvas.loadImage("/tWater/twtf.png");
        waveImage ??= GameCanvas.loadImage("/tWater/wts.png");
        waveImageN ??= GameCanvas.loadImage("/tWater/wtsN.png");
        waveImageN2 ??= GameCanvas.loadImage("/tWater/wtsN2.png");
    }

    public static void loadSharedImages()
    {
        shadowImage = GameCanvas.loadImageWithFallback("/mainImage/myTexture2dbong.png");
        cloudImage = GameCanvas.loadImageWithFallback("/bg/cloud.png");
    }

    public static void paintTile(DrawContext g, int n, int column, int row) => paintTileAt(g, n, column * tileSize, row * tileSize, tileSize);

    /// <summary>
    /// Here n counts from 0, one less than the id in the grid.
    /// </summary>
    public static void paintTileAt(DrawContext g, int n, int x, int y, int size)
    {
        if (tileImages == null)
            return;
        // A length of 1 is the mark of a strip, where tile n begins n * size pixels down: tile 3
        // at 72. An array of separate pictures must therefore never have just one slot.
        if (tileImages.Length == 1)
            g.drawRegion(tileImages[0], 0, n * size, size, size, DrawContext.TRANS_NONE, x, y, 0);
        else if ((uint)n < (uint)tileImages.Length)
            g.drawImage(tileImages[n], x, y, 0);
        else if (!missingTileReported)
        {
            // Painting comes back here every frame, so the error is written once until tile images
            // are loaded again.
            missingTileReported = true;
            ErrorLog.line("tile set " + tileSet + " has no tile " + (n + 1));
        }
    }

    public static void paintTiles(DrawContext g)
    {
        if (ModFlags.clearMap || Char.awaitingMap)
            return;

        GameScreen.paintDecorLayer(g, 1);
        for (int i = 0; i < GameScreen.itemsOnMap.size(); i++)
            GameScreen.itemsOnMap.elementAt(i)?.paintCircleMarker(g);

        // Leaves out the first and last column, which paintBorder fills. On a map of 30 columns
        // the loop covers 1 to 28 at most.
        int lastColumn = Math.Min(GameScreen.viewCol1, columns - 1);
        int lastRow = Math.Min(GameScreen.viewRow1, rows);
        for (int column = Math.Max(GameScreen.viewCol0, 1); column < lastColumn; column++)
        {
            for (int row = GameScreen.viewRow0; row < lastRow; row++)
                paintCell(g, column, row, column * tileSize);
        }

        // the outermost columns repeat their neighbours
        if (GameScreen.camX < tileSize)
            paintBorder(g, 0, 1, lastRow);
        if (GameScreen.camX > GameScreen.camMaxX)
            paintBorder(g, columns - 1, columns - 2, lastRow);
    }

    /// <summary>The waves; the first one tells the glints where the water begins.</summary>
    public static void paintWater(DrawContext g)
    {
        Image? waves = tileSet switch { 5 => waveImageN, 8 => waveImageN2, _ => waveImage };
        int frame = GameCanvas.gameTick % 8 / 4;
        int lastColumn = Math.Min(GameScreen.viewCol1, columns);
        int lastRow = Math.Min(GameScreen.viewRow1, rows);
        for (int column = GameScreen.viewCol0; column < lastColumn; column++)
        {
            for (int row = GameScreen.viewRow0; row < lastRow; row++)
            {
                if ((tileFlags[column + row * columns] & WATER_SURFACE) != 0)
                    paintWave(g, waves, frame, column * tileSize, row * tileSize);
            }
        }
        // Comes after the waves, since the first wave painted may have just added the water
        // effect.
        BackgroundEffect.paintWaterAll(g);
    }

    static void paintCell(DrawContext g, int column, int row, int x)
    {
        int cell = column + row * columns;
        int flags = tileFlags[cell];
        int y = row * tileSize;

        if ((flags & HIDDEN) != 0)
            return;
        // Water replaces the cell's tile, and WATER wins when both flags are set. Each of the four
        // frames lasts two ticks: tick 5 gives frame 2.
        if ((flags & (WATER | WATER_TOP)) != 0)
            paintFrame(g, (flags & WATER) != 0 ? waterImage : waterTopImage, GameCanvas.gameTick % 8 / 2, x, y);
        else if (tileIds[cell] != 0 && tileSet != NoTilesSet)
            paintGround(g, tileIds[cell] - 1, flags, x, y);
    }

    static void paintGround(DrawContext g, int tile, int flags, int x, int y)
    {
        bool doubled = (flags & DOUBLED) != 0;
        // In this set the doubled tile is drawn here and once more below, where a parallax tile
        // gets its shifted copy on top.
        if (doubled && tileSet == TwiceDrawnSet)
            paintDoubled(g, tile, x, y);

        if ((flags & PARALLAX) != 0)
        {
            // keeps 22/24 of its distance from the middle of the view
            int middle = GameScreen.camX + GameScreen.halfScreenW;
            // A tile 240 pixels right of the middle is drawn at 220. The divisor is tileSize, so
            // another tile size would change the effect.
            paintTileAt(g, tile, middle + 22 * (x - middle) / tileSize, y, tileSize);
        }
        else if (doubled)
            paintDoubled(g, tile, x, y);
        else
            paintTileAt(g, tile, x, y, tileSize);
    }

    static void paintDoubled(DrawContext g, int tile, int x, int y)
    {
        paintTileAt(g, tile, x, y, tileSize);
        paintTileAt(g, tile, x, y + 1, tileSize);
    }

    static void paintBorder(DrawContext g, int column, int neighbour, int lastRow)
    {
        // A map of a single column has no neighbour to repeat.
        if (neighbour < 0 || neighbour >= columns)
            return;
        // The contents come from the neighbour, but the x is that of the border column.
        for (int row = GameScreen.viewRow0; row < lastRow; row++)
            paintCell(g, neighbour, row, column * tileSize);
    }

    static void paintWave(DrawContext g, Image? waves, int frame, int x, int y)
    {
        if (!hasWaterLine())
        {
            paintFrame(g, waves, 0, x, y - 1);
            paintFrame(g, waves, 0, x, y - 3);
        }
        paintFrame(g, waves, frame, x, y - tileSize / 2);

        // Zero means not found yet. A real height is never 0, because y is a multiple of 24 and 12
        // is taken off: a surface at y 240 gives 228, and the effect is added at 243.
        if (waterSurfaceY == 0 && hasWaterLine())
        {
            waterSurfaceY = y - tileSize / 2;
            BackgroundEffect.addWater(waterSurfaceY + 15);
        }
    }

    static void paintFrame(DrawContext g, Image? strip, int frame, int x, int y) =>
        g.drawRegion(strip, 0, frame * tileSize, tileSize, tileSize, DrawContext.TRANS_NONE, x, y, 0);

    /// <summary>
    /// Slot 0 holds picture 1, and a picture that can't be loaded leaves its slot null.
    /// </summary>
    static Image?[] pictures(Func<int, Image?> load)
    {
        var images = new Image?[TilePictures];
        for (int i = 0; i < images.Length; i++)
            images[i] = load(i + 1);
        return images;
    }

    static void resetPictures()
    {
        (tileImages, loadedTileSet) = (null, -1);
        tilePictures.clear();
        (waterImage, waterTopImage, waveImage, waveImageN, waveImageN2) = (null, null, null, null, null);
        (shadowImage, cloudImage, skyMode, waterSurfaceY) = (null, null, 0, 0);
    }
}
