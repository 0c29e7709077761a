namespace Quorvane.Screens;

/// <summary>The first screen: the logo, then the choice of the server and the first connection.</summary>
public class SplashScreen : Screen
{
    const int LogoFrames = 30;

    readonly Image? logo = GameCanvas.loadImage("/gamelogo.png");
    int frameCount;

    public override void update()
    {
        if (frameCount++ == LogoFrames)
            setUp();
        GameCanvas.serverListScreen.pollDeleteDataButton();
    }

    static void setUp()
    {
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

    public override void paint(DrawContext g)
    {
        if (frameCount >= LogoFrames)
        {
            GameCanvas.fillCanvas(g, 0);
            GameCanvas.paintSpinner(GameCanvas.halfWidth, GameCanvas.halfHeight, g);
            ServerListScreen.paintDeleteDataCaption(g);
        }
        else if (logo != null)
        {
            GameCanvas.fillCanvas(g, 0xFFFFFF);
            g.drawImage(logo, GameCanvas.halfWidth, GameCanvas.halfHeight, AnchorConst.VCENTER_HCENTER);
        }
    }
}
