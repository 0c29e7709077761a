namespace Quorvane.Screens;

/// <summary>The first screen: the logo, then the choice of the server and the first connection.</summary>
public class SplashScreen : Screen
{
    const int StartSky = 0x9AC9FF;
    const int LogoFrames = 30;

    /// <summary>Frames updated since the start.</summary>
    public static int frameCount;
    /// <summary>Dropped when the resources are ready.</summary>
    public static Image? logo;
    public static SplashScreen? instance;

    public SplashScreen() => instance = this;

    public static void loadLogo() => logo = GameCanvas.loadImage("/gamelogo.png");

    public static void resetFrameCount() => frameCount = 0;

    public override void update()
    {
        if (frameCount == 1)
        {
            GameCanvas.expectBG(Main.bgId, TileMap.backgroundType);
            WorkAhead.add(TileMap.loadWaterImages);
        }
        if (frameCount++ == LogoFrames)
            setUp();
        // with the logo there is neither its caption nor a language to ask in
        if (frameCount > LogoFrames)
            ServerListScreen.pollDeleteDataButton();
    }

    static void setUp()
    {
        if (GameCanvas.isPlaySound)
            SoundAndOptions.gI().loadSounds();
        ServerListScreen.loadServerList();
    }

    /// <summary>Chooses a server from the list, takes its language, and connects.</summary>
    public static void selectServer()
    {
        ServerListScreen.chooseEntry();
        ServerListScreen.applySelected();
        GameCanvas.connect();
    }

    public override void paint(DrawContext g)
    {
        if (frameCount >= LogoFrames)
        {
            GameCanvas.fillCanvas(g, StartSky);
            GameCanvas.paintSpinner(GameCanvas.halfWidth, GameCanvas.halfHeight, g);
            ServerListScreen.paintDeleteDataCaption(g);
        }
        else if (logo != null)
        {
            GameCanvas.fillCanvas(g, 0xFFFFFF);
            g.drawImage(logo, GameCanvas.halfWidth, GameCanvas.halfHeight, AnchorConst.VCENTER_HCENTER);
        }
    }

    public static new void reset() => (frameCount, logo, instance) = (0, null, null);
}
