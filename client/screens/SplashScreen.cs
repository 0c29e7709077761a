namespace Quorvane.Screens;

/// <summary>The first screen: the logo, then the choice of the server and the first connection.</summary>
public class SplashScreen : Screen
{
    const int LogoFrames = 30;

    /// <summary>Frames updated since the start.</summary>
    public static int frameCount;
    /// <summary>Dropped when the resources are ready.</summary>
    public static Image? logo;
    public static SplashScreen? instance;

    public bool setupDone;

    public SplashScreen() => instance = this;

    public static void loadLogo() => logo = GameCanvas.loadImage("/gamelogo.png");

    public static void resetFrameCount() => frameCount = 0;

    public override void update()
    {
        if (frameCount == LogoFrames && !setupDone)
            setUp();
        frameCount++;
        GameCanvas.serverListScreen.pollDeleteDataButton();
    }

    void setUp()
    {
        setupDone = true;
        int serverChat = RecordStore.loadInt("serverchat"), sound = RecordStore.loadInt("isPlaySound");
        if (serverChat != -1)
            GameScreen.showServerChat = serverChat == 0;
        if (sound != -1)
            GameCanvas.isPlaySound = sound == 1;
        if (GameCanvas.isPlaySound)
            SoundAndOptions.gI().loadSounds();
        ServerListScreen.loadServerList();
        SoundAndOptions.gI().refreshSettingsTexts();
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
        bool showLogo = frameCount < LogoFrames;
        if (showLogo && logo == null)
            return;
        g.setColor(showLogo ? 0xFFFFFF : 0);
        g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        if (showLogo)
        {
            g.drawImage(logo, GameCanvas.halfWidth, GameCanvas.halfHeight, AnchorConst.VCENTER_HCENTER);
            return;
        }
        GameCanvas.paintSpinner(GameCanvas.halfWidth, GameCanvas.halfHeight, g);
        ServerListScreen.paintDeleteDataCaption(g);
    }

    public static new void reset()
    {
        frameCount = 0;
        logo = null;
        instance = null;
    }
}
