namespace Quorvane.Game;

/// <summary>One painted frame: the world's layers, then the HUD.</summary>
public sealed partial class GameScreen
{
    public static bool paintReady = true;
    /// <summary>1: the info panel and the war bar are shown.</summary>
    public static int infoPanelMode = 1;
    /// <summary>Filled width of the boss bar on maps 127 and 128; 0 hides it.</summary>
    public static sbyte bossBarValue;
    /// <summary>A pointer blinks at the left command.</summary>
    public static bool softKeyPointer;
    public static long serverTimeOffset;

    public bool whiteFlash, dragonFlash, dragonArriving, dragonCalled, dragonShown, dragonAlt;
    public int flashCounter, dragonX, dragonY, dragonTint;
    /// <summary>The white flash that starts at a point; counts in painted frames.</summary>
    public bool powerFlash;
    public int powerRadius, powerSpeed, powerX, powerY;
    /// <summary>Progress in percent on map 120; 100 hides the bar.</summary>
    public sbyte stageProgress;
    public bool burstRunning;
    public int burstFrame;

    public string noticeText = "";
    public string[] noticeLines = [];

    public override void paint(DrawContext g) { }
    public static void resetTranslateClip(DrawContext g) { }
    public static void paintScreenDim(DrawContext g) { }
    public static void paintDecorLayer(DrawContext g, int layer) { }
    /// <summary>Starts the power flash at a map point; nothing while one runs.</summary>
    public void startPowerFlash(int worldX, int worldY) { }
    public void showDragon(int x, int y) { }
    public void hideDragon() { }
    public void showDragonSky() { }
}
