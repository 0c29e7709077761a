using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>One painted frame: the world's layers from back to front, then the HUD.</summary>
public sealed partial class GameScreen
{
    const int HeadOnlyMap = 128, ForestMap = 48;
    /// <summary>A bubble's tail ends this far above its anchor; so the name above the head stays free.</summary>
    internal const int TailGap = 4;

    public static bool paintReady = true;
    /// <summary>1: the info panel and the war bar are shown.</summary>
    public static int infoPanelMode = 1;

    public override void paint(DrawContext g)
    {
        paintedCount = 0;
        if (!paintReady || paintFlash(g))
            return;
        paintWorld(g);
        if (!hudHidden)
            paintHud(g);
        resetTranslateClip(g);
        paintWarBar(g, GameCanvas.halfWidth, 0, Math.Min(GameCanvas.halfWidth, 200));
        SkillEffectList.screenLayer.paintLayer(g);
        paintFlicker(g);
    }

    /// <summary>Back to the screen's corner; the clip leaves room above it.</summary>
    public static void resetTranslateClip(DrawContext g)
    {
        GameCanvas.toOrigin(g);
        g.setClip(0, -200, GameCanvas.screenWidth, GameCanvas.screenHeight + 200);
    }

    public static void paintScreenDim(DrawContext g)
    {
        if (!GameCanvas.lowGraphic)
            g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight, 0, 50);
    }

    void paintWorld(DrawContext g)
    {
        GameCanvas.paintBG(g);
        if ((dragonShown || isNight) && TileMap.skyMode != 3)
            paintScreenDim(g);
        moveToWorld(g);
        paintGround(g);
        paintObjects(g);
        paintForeground(g);
        resetTranslateClip(g);
        paintNpcArrow(g);
        if (!hudHidden && infoPanelMode == 1 && !GameCanvas.panel.isShown)
            paintInfoPanel(g);
        paintBubbles(g);
        resetTranslateClip(g);
        expBar(g);
    }

    /// <summary>World coordinates, with the shakes that count in painted frames.</summary>
    void moveToWorld(DrawContext g)
    {
        resetTranslateClip(g);
        g.translate(-camX, -camY);
        if (shakeTicks >= 1)
        {
            g.translate(shakeDx[shakeTicks % shakeDx.Length], shakeDy[shakeTicks % shakeDy.Length]);
            shakeTicks--;
        }
        if (powerFlash)
            g.translate(GameCanvas.gameTick % 3 != 0 ? -3 : 3, 0);
    }

    static void paintGround(DrawContext g)
    {
        BackgroundEffect.paintBehindAll(g);
        AnimEffectLayers.paintLayer(g, 1);
        TileMap.paintTiles(g);
        TileMap.paintWater(g);
        if (TileMap.mapId == HeadOnlyMap)
        {
            forEach("head", charsOnMap, g, paintLoneHead);
            guard("head", Char.myCharacter(), g, paintLoneHead);
        }
        paintDecorLayer(g, 2);
        paintInspectButton(g);
        BackgroundEffect.paintMiddleAll(g);
        SkillEffectList.belowLayer.paintLayer(g);
        OverlayEffect.paintAll(OverlayEffect.groundEffects, g);
        forEach("ship", FlyingShip.ships, g, static (ship, g) => ship.paintHole(g));
    }

    static readonly Action<Char, DrawContext> paintLoneHead = static (c, g) =>
    {
        if (c.cameraOnly)
            c.paintFaceIcon(g, c.cx, c.cy, 0);
    };

    /// <summary>The button that opens a nearby player's panel; it keeps its place on the screen.</summary>
    static void paintInspectButton(DrawContext g)
    {
        if (Char.myCharacter().inspectButton is not { } button || !GameCanvas.isTouch)
            return;
        g.drawImage(pressedButton == ButtonInspect ? charButtonImageAlt : charButtonImage,
            button.x + camX, button.y + camY, AnchorConst.VCENTER_HCENTER);
        BubbleRoom.take(button.x - TouchButtonSize / 2, button.y - TouchButtonSize / 2, TouchButtonSize, TouchButtonSize);
    }

    static readonly Action<Char, DrawContext> paintBody = static (c, g) => c.paint(g);
    static readonly Action<Char, DrawContext> paintShadow = static (c, g) => c.paintShadow(g);
    static readonly Action<Char, DrawContext> paintSkill = static (c, g) =>
    {
        if (c.isBodyHeldBySkill())
            c.paintSkillLayers(g);
    };

    static void paintObjects(DrawContext g)
    {
        var me = Char.myCharacter();
        forEach("NPC shadow", npcsOnMap, g, static (npc, g) =>
        {
            if (npc.hp >= 1)
                npc.paintShadow(g);
        });
        forEach("NPC", npcsOnMap, g, static (npc, g) => npc.paint(g));

        int lift = GameCanvas.groundOffset;
        g.translate(0, lift);
        forEach("character shadow", charsOnMap, g, paintShadow);
        guard("character shadow", me, g, paintShadow);
        AnimEffectLayers.paintLayer(g, 2);
        forEach("monster", monstersOnMap, g, static (monster, g) => monster.paint(g));
        forEach("ship", FlyingShip.ships, g, static (ship, g) => ship.paint(g));
        forEach("character", charsOnMap, g, paintBody);
        guard("own character", me, g, paintBody);
        guard("skill animation", me, g, paintSkill);
        forEach("skill animation", charsOnMap, g, paintSkill);
        forEach("item", itemsOnMap, g, static (item, g) => item.paint(g));
        g.translate(0, -lift);
    }

    void paintForeground(DrawContext g)
    {
        paintFlyingSprites(g);
        paintOverlayEffects(g);
        paintDecorLayer(g, 3);
        forEach("NPC name", npcsOnMap, g, static (npc, g) => npc.paintName(g));
        AnimEffectLayers.paintLayer(g, 3);
        SkillEffectList.aboveLayer.paintLayer(g);
        SkillEffectList.topLayer.paintLayer(g);
        BackgroundEffect.paintFrontAll(g);
        if (!ModFlags.clearMap)
            forEach("decoration", TileMap.decors, g, static (decor, g) =>
            {
                if (decor.imageId != -1 && decor.layer > 3)
                    decor.paint(g);
            });
        PopupPainter.paintAll(g);
        if (TileMap.mapId == StageMap)
            paintStage(g);
        BackgroundEffect.paintFogBand(g);
        paintClouds(g);
        paintFloatingTexts(g);
    }

    /// <summary>What people say, in front of the info panel: on a low screen a bubble reaches up to it.</summary>
    static void paintBubbles(DrawContext g)
    {
        resetTranslateClip(g);
        g.translate(-camX, -camY);
        forEach("bubble", npcsOnMap, g, paintBubble);
        forEach("bubble", charsOnMap, g, paintBubble);
        guard("bubble", Char.myCharacter(), g, paintBubble);
    }

    static readonly Action<Char, DrawContext> paintBubble = static (c, g) =>
    {
        if (c.chatBubble is not { } bubble || !MapView.contains(c.cx, c.cy) || c.cx < camX + InfoBubble.leftEdge)
            return;
        // near the view's edges whoever is seen is also understood
        var (x, y) = bubble.insideView(c.cx - camX, c.cy - c.nameTop() - c.nameLift + TailGap - camY);
        bubble.paint(g, x + camX, y + camY, c.dir, aside: x + camX - c.cx);
    };

    public static void paintDecorLayer(DrawContext g, int layer)
    {
        if (ModFlags.clearMap)
            return;
        for (int i = 0; i < TileMap.decors.size(); i++)
            if (TileMap.decors.elementAt(i) is { } decor && decor.imageId != -1 && decor.layer == layer)
                guard("decoration", decor, g, static (decor, g) => decor.paint(g));
        if (layer == 3 && TileMap.mapId == ForestMap)
            paintNearTrees(g);
    }

    /// <summary>The nearest background layer once more, in front of everybody.</summary>
    static void paintNearTrees(DrawContext g)
    {
        if (GameCanvas.bgLayers.Length == 0 || GameCanvas.bgLayerWidth.Length == 0 || GameCanvas.bgLayerWidth[0] <= 0)
            return;
        int w = GameCanvas.bgLayerWidth[0], y = TileMap.pixelHeight - GameCanvas.bgLayerHeight[0] - 70;
        for (int x = Math.Max(0, camX / w) * w; x <= TileMap.pixelWidth && x <= camX + screenW; x += w)
            g.drawImage(GameCanvas.bgLayers[0], x, y, 0);
    }

    static void paintFlyingSprites(DrawContext g)
    {
        if (spImages == null)
            return;
        for (int i = 0; i < sparkTick.Length; i++)
        {
            if (sparkTick[i] == -1 || spImages[sparkFrame[i]] is not { } image)
                continue;
            g.drawRegion(image, 0, 0, image.getWidth(), image.getHeight(), sparkDir[i] == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR,
                sparkX[i], sparkY[i], AnchorConst.VCENTER_HCENTER);
        }
    }

    static void paintOverlayEffects(DrawContext g)
    {
        OverlayEffect.paintAll(OverlayEffect.mainEffects, g);
        if (!GameCanvas.lowGraphic)
            OverlayEffect.paintAll(OverlayEffect.detailEffects, g);
        OverlayEffect.paintAll(OverlayEffect.topEffects, g);
    }

    /// <summary>A row of clouds near the top of the map, at half the camera's speed.</summary>
    void paintClouds(DrawContext g)
    {
        if (TileMap.cloudImage is not { } cloud || DrawContext.zoomLevel <= 1 || Main.isIpod || Main.isIphone4 || dragonShown || TileMap.tileSet == 28 || GameCanvas.isUnderground)
            return;
        int w = cloud.getWidth(), pitch = w + 50, count = Math.Max(1, TileMap.pixelWidth / pitch);
        if (cloud.getHeight() - 20 < camY)
            return;
        for (int i = 0; i < count; i++)
        {
            int x = i * pitch - camX / 2 + 100;
            if (x + w >= camX && x <= camX + GameCanvas.screenWidth)
                g.drawImage(cloud, x, -20, 0);
        }
    }
}
