namespace Quorvane.Game;

/// <summary>Flashes over the whole screen, the dragon's sky, and the stage of map 120. Their counters run in painted frames.</summary>
public sealed partial class GameScreen
{
    const int StageMap = 120;
    const int DragonEffect = 17, DragonEffectAlt = 25, DragonCallEffect = 20;
    const int DragonLift = 77;
    const int WhiteFromFrame = 51;

    public bool whiteFlash, dragonFlash, dragonArriving, dragonCalled, dragonShown, dragonAlt;
    public int flashCounter, dragonX, dragonY, dragonTint;
    /// <summary>Where the dragon is; map -1 while there is none.</summary>
    public static int dragonMap = -1, dragonZone;

    /// <summary>The white flash that grows from a point; it shakes the world until it is over.</summary>
    public bool powerFlash;
    public int powerRadius, powerSpeed, powerX, powerY;

    /// <summary>Progress in percent on map 120; 100 hides the bar.</summary>
    public sbyte stageProgress;
    public bool burstRunning;
    public int burstFrame;

    /// <summary>Who speaks is heard out before the dragon comes or goes.</summary>
    public bool isFlickering => whiteFlash || dragonFlash && SpeechPopup.current == null;

    /// <summary>The white moment in which the dragon comes or goes; it is the whole frame.</summary>
    bool paintFlash(DrawContext g)
    {
        if (!isFlickering || ++flashCounter < WhiteFromFrame)
            return false;
        resetTranslateClip(g);
        GameCanvas.fillCanvas(g, 0xFFFFFF);
        if (dragonFlash)
        {
            dragonFlash = false;
            flashCounter = 0;
            if (dragonArriving)
                showDragon(dragonX, dragonY);
            else
                hideDragon();
        }
        paintAfterFlash(g);
        return true;
    }

    /// <summary>Before that moment; towards it the bright frames come faster.</summary>
    void paintFlicker(DrawContext g)
    {
        if (isFlickering && flashCounter >= 0 && GameCanvas.gameTick % (flashCounter < 30 ? 4 : 3) == 0)
            GameCanvas.paintGlare(g);
    }

    void paintAfterFlash(DrawContext g)
    {
        paintInfoPanel(g);
        g.translate(-camX, GameCanvas.groundOffset - camY);
        guard("own character", Char.myCharacter(), g, paintBody);
        paintFloatingTexts(g);
        resetTranslateClip(g);
        paintSkillBar(g);
    }

    /// <summary>The dragon has been called; the screen flickers, then it is there.</summary>
    public void startDragonArrival(bool withEffect)
    {
        dragonArriving = dragonCalled = dragonFlash = true;
        if (!withEffect)
            return;
        var me = Char.myCharacter();
        AnimEffectLayers.add(new AnimEffect(DragonCallEffect, me.cx, me.cy - DragonLift, 2, 8, 1));
    }

    public void startDragonDeparture()
    {
        dragonArriving = dragonCalled = false;
        dragonFlash = true;
    }

    public static bool isDragonHere() => dragonMap == TileMap.mapId && dragonZone == TileMap.zoneId;

    /// <summary>A newcomer finds the dragon that others have called; nothing of the last map's comes along.</summary>
    public void showDragonIfHere()
    {
        dragonFlash = dragonCalled = false;
        flashCounter = 0;
        hideDragon();
        if (isDragonHere())
            showDragon(dragonX, dragonY);
    }

    public void showDragon(int x, int y)
    {
        DebugLog.log($"dragon at {x}, {y}");
        showDragonSky();
        AnimEffectLayers.add(new AnimEffect(dragonAlt ? DragonEffectAlt : DragonEffect, x, y - DragonLift, 2, -1, 1));
    }

    /// <summary>Darkens the sky in a shade of its own colour.</summary>
    public void showDragonSky()
    {
        dragonShown = true;
        int sky = GameCanvas.bgLayerTopColor.Length > 0 ? GameCanvas.bgLayerTopColor[^1] : GameCanvas.skyColor;
        dragonTint = DrawContext.blendChannel(0.4f, 0, sky);
    }

    public void hideDragon()
    {
        dragonShown = false;
        AnimEffectLayers.removeById(DragonEffect);
        if (dragonAlt)
            AnimEffectLayers.removeById(DragonEffectAlt);
    }

    /// <summary>Starts the power flash at a map point; nothing while one runs.</summary>
    public void startPowerFlash(int worldX, int worldY)
    {
        if (powerFlash)
            return;
        powerRadius = powerSpeed = 0;
        powerFlash = true;
        powerX = worldX - camX;
        powerY = worldY - camY;
    }

    /// <summary>White until the radius has passed the screen's left edge and the map's width, then 19 frames of shaking.</summary>
    void paintPowerFlash(DrawContext g)
    {
        if (!powerFlash)
            return;
        powerSpeed += 5;
        if (powerRadius < 0)
        {
            if (--powerRadius <= -20)
            {
                powerFlash = false;
                powerRadius = powerSpeed = 0;
            }
            return;
        }
        powerRadius += powerSpeed;
        if (powerX - powerRadius <= 0 && powerRadius >= TileMap.pixelWidth)
        {
            powerRadius = -1;
            return;
        }
        g.setColor(0xFFFFFF);
        g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
    }

    /// <summary>The progress bar and the burst of map 120, in map pixels.</summary>
    void paintStage(DrawContext g)
    {
        int middle = TileMap.pixelWidth / 2;
        if (stageProgress != 100 && hpTrailImage is { } trail)
        {
            int w = trail.getWidth(), x = middle - w / 2;
            g.drawImage(trail, x, 220, 0);
            g.setClip(x, 220, barFill(stageProgress, 100, w), 10);
            g.drawImage(hpImage, x, 220, 0);
            clipToScreen(g);
        }
        if (burstRunning)
            stepBurst(middle);
    }

    void stepBurst(int middle)
    {
        burstFrame++;
        if (GameCanvas.gameTick % 3 == 0)
            AnimEffectLayers.add(new AnimEffect(19, GameUtil.randomRange(middle - 50, middle + 50), 340, 2, 1, -1));
        if (GameCanvas.gameTick % 15 == 0)
            AnimEffectLayers.add(new AnimEffect(18, GameUtil.randomRange(middle - 5, middle + 5), GameUtil.randomRange(300, 320), 2, 1, -1));
        if (burstFrame == 100)
            startPowerFlash(middle, 300);
        if (burstFrame >= 110)
        {
            burstFrame = 0;
            burstRunning = false;
        }
    }
}
