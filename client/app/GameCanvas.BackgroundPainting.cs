using Quorvane.Automation;

namespace Quorvane.App;

// The scenery behind maps and start screens: painting it for the current camera.
public partial class GameCanvas
{
    /// <summary>Behind the fireworks.</summary>
    const int NightSky = 0x1A1F3D;

    /// <summary>Above a map that is lower than the view the scenery stands as at its top: it has no more sky.</summary>
    internal static int cameraY => Math.Max(GameScreen.camY, 0);

    public static void paintBG(DrawContext g)
    {
        if (currentScreen is LoginScreen or ServerListScreen)
            fillCanvas(g, 0x9AC9FF);
        else if (ModFlags.isPlainBackground)
        {
            toOrigin(g);
            fillCanvas(g, ModFlags.plainBackgroundColor);
            return;
        }
        if (!isBgValid)
            fillCanvas(g, 0);
        if (Char.awaitingMap)
            return;

        toOrigin(g);
        try
        {
            if (!isBgLoaded)
                paintLowGraphics(g);
            else if (bareMapColour() is var colour and not NoColour)
                fillCanvas(g, colour);
            else
                paintDesign(g);
        }
        catch (Exception e)
        {
            ErrorLog.once("painting background " + currentBgId, e);
            fillCanvas(g, 0);
        }
    }

    /// <summary>One layer, counted from 1, and what lies above and below it; -1 for no colour.</summary>
    public static void paintBgLayer(DrawContext g, int layer, int shift, int topColor, int bottomColor)
    {
        try
        {
            if (layer == bgLayers.Length && GameScreen.getInstance() is { } game && (game.dragonShown || game.isNight))
                paintSpecialSky(g, game);
            else if (layer <= bgLayers.Length && bgLayers[layer - 1] is { } image)
                paintLayer(g, image, layer - 1, shift, topColor, bottomColor);
        }
        catch (Exception e)
        {
            ErrorLog.once("painting a background layer", e);
        }
    }

    /// <summary>A band that keeps to a layer: it reaches up by the layer's own share of the camera's height.</summary>
    public static void fillBand(DrawContext g, int color, int x, int y, int w, int h, int shift)
    {
        int lift = shift == 0 ? 0 : Math.Min(screenHeight, cameraY) >> shift;
        g.setColor(color);
        g.fillRect(x, y - lift, w, h + lift);
    }

    public static void paintSun(DrawContext g)
    {
        g.drawImage(sunImage, sunX, sunY, AnchorConst.TOP_LEFT);
        if (isLightning)
            paintLightning(g);
    }

    public static void paintSun2(DrawContext g) => g.drawImage(sunImage2, sun2X, sun2Y, AnchorConst.TOP_LEFT);

    public static bool isZoomed() => DrawContext.zoomLevel > 1;

    internal static void fillCanvas(DrawContext g, int colour)
    {
        g.setColor(colour);
        g.fillRect(0, 0, screenWidth, screenHeight);
    }

    /// <summary>For whatever makes the screen flicker. Fully white frames between others, more than three a second, can cause seizures.</summary>
    internal static void paintGlare(DrawContext g)
    {
        const float Opacity = 0.18f;
        g.setColor(0xFFFFFF, Opacity);
        g.fillRect(0, 0, screenWidth, screenHeight);
    }

    internal static void toOrigin(DrawContext g) => g.translate(-g.getTranslateX(), -g.getTranslateY());

    internal static void paintSprites(DrawContext g)
    {
        for (int i = 0; i < bgSprites.Length; i++)
            g.drawImage(bgSprites[i], bgSpriteX[i], bgSpriteY[i], AnchorConst.BOTTOM_HCENTER);
    }

    internal static int specialSkyOr(int colour, bool alsoForTicker)
    {
        GameScreen game = GameScreen.getInstance();
        if (game.dragonShown)
            return game.dragonTint;
        return alsoForTicker && game.isNight ? NightSky : colour;
    }

    /// <summary>Some maps show nothing but a colour.</summary>
    static int bareMapColour()
    {
        if (currentScreen is not GameScreen)
            return NoColour;
        return TileMap.mapId switch
        {
            115 or 117 or 118 or 120 or 137 => 0,
            138 => 0x676767,
            _ => NoColour,
        };
    }

    static void paintDesign(DrawContext g)
    {
        // without its farthest layer a design leaves the sky open
        if (bgLayers[^1] == null)
            fillCanvas(g, skyColor);
        design.paint(g);
    }

    static void paintLowGraphics(DrawContext g)
    {
        fillCanvas(g, 0x235653);
        if (isUnderground)
            return;
        int y = (cameraY >> 3) + screenHeight / 2 - 50;
        if (lowBgImage != null)
            paintRow(g, lowBgImage, GameScreen.camX >> 2, y);
        g.setColor(0x4D9677);
        g.fillRect(0, y + DrawContext.getImageHeight(lowBgImage), GameScreen.screenW, screenHeight);
    }

    static void paintLayer(DrawContext g, Image image, int i, int shift, int topColor, int bottomColor)
    {
        int camera = Math.Min(cameraY, screenHeight);
        int lift = camera >> shift;
        int w = GameScreen.screenW;
        int y = bgLayerY[i];
        int lowerEdge = y + bgLayerHeight[i];

        if (bgLayerScroll[i] != 0)
            bgLayerScroll[i] += bgLayerScrollSpeed[i];
        int way = GameScreen.camX + bgLayerScroll[i] >> bgLayerShift[i];
        paintRow(g, image, bgLayerShift[i] == 0 ? 0 : way, y - (shift == 0 ? 0 : lift));

        if (topColor != NoColour && i == bgLayers.Length - 1)
            fillBand(g, topColor, 0, -lift, w, y, shift);
        else if (topColor != NoColour && i > 0)
            fillBand(g, topColor, 0, bgLayerY[i - 1] + bgLayerHeight[i - 1], w, y - bgLayerY[i - 1] - bgLayerHeight[i - 1], shift);

        // the nearest layer stands on solid colour, down to the edge of the view however far it is moved
        if (bottomColor != NoColour && i == 0)
            fillBand(g, bottomColor, 0, lowerEdge, w, GameScreen.screenH - g.getTranslateY() - lowerEdge, shift);
        else if (bottomColor != NoColour)
            fillBand(g, bottomColor, 0, lowerEdge, w, bgLayerY[i - 1] - lowerEdge + 80, shift);

        if (currentScreen is GameScreen)
            paintExtras(g, i, camera);
        AnimEffectLayers.paintBackgroundLayer(g, -way, lowerEdge - lift, i);
    }

    /// <summary>Repeats a picture over the whole width, moved left by so many pixels.</summary>
    static void paintRow(DrawContext g, Image image, int way, int y)
    {
        int width = image.getWidth();
        if (width == 0)
            return;
        int start = way % width;
        for (int x = start < 0 ? -start - width : -start; x < GameScreen.screenW; x += width)
            g.drawImage(image, x, y, AnchorConst.TOP_LEFT);
    }

    static void paintExtras(DrawContext g, int i, int camera)
    {
        int near = GameScreen.camX >> bgLayerShift[0];
        if (i == 2 && TileMap.mapId == 1 && treeImage is { } tree && tree.getHeight() > 0)
        {
            for (int k = 0; k < TileMap.pixelHeight / tree.getHeight(); k++)
                g.drawImage(tree, 300 - (GameScreen.camX >> bgLayerShift[2]), k * tree.getHeight() - (camera >> 3), AnchorConst.TOP_LEFT);
        }
        if (i == 0 && currentBgId == 11)
            g.drawImage(sunImage2, 400 - near, bgLayerY[0] - (camera >> 2) + 30, AnchorConst.BOTTOM_HCENTER);
        if (i == 0 && currentBgId == 13 && bgLayers[1] is { } gate)
        {
            int x = 200 - near;
            int y = bgLayerY[0] + 30 - (camera >> 3);
            g.drawImage(gate, x, y, AnchorConst.TOP_LEFT);
            g.drawRegion(gate, 0, 0, gate.getWidth(), gate.getHeight(), DrawContext.TRANS_MIRROR, x + gate.getWidth(), y, AnchorConst.TOP_LEFT);
        }
    }

    static void paintSpecialSky(DrawContext g, GameScreen game)
    {
        fillCanvas(g, game.dragonShown ? game.dragonTint : NightSky);
        if (currentBgId is 2 or 4 or 7)
        {
            paintSun(g);
            paintSun2(g);
        }
        if (game.isNight && !lowGraphic)
            Fireworks.paint(g);
    }

    /// <summary>Every so often five bright frames, each followed by a dark one.</summary>
    static void paintLightning(DrawContext g)
    {
        if (gameTick % 200 == 0)
            isFlashing = true;
        if (!isFlashing)
            return;

        flashTick = (flashTick + 1) % 10;
        isFlashing = flashTick != 0;
        if (flashTick % 2 == 0)
            paintGlare(g);
    }
}
