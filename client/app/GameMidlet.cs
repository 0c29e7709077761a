using Quorvane.Engine;

namespace Quorvane.App;

/// <summary>The application object: the server's address, the sessions' wiring, the canvas and the first screen.</summary>
public class GameMidlet
{
    /// <summary>The auxiliary server's, told by the main one.</summary>
    public static string? host2;
    public static int port2;
    public static bool useAuxSession;

    public static string host = "";
    public static int port = 14445;
    /// <summary>Sent with every login; also the name of a record that tells when this version first ran.</summary>
    public static string version = "1.0";
    public static GameCanvas gameCanvas = null!;
    public static GameMidlet instance = null!;

    public GameMidlet() => init();

    public void init()
    {
        instance = this;
        host = Settings.defaultHost;
        DisplayZoom.instance = new DisplayZoom();
        MainSession.gI().setHandler(Controller.gI());
        AuxSession.gI().setHandler(Controller.gI());
        NamedImageCache.askServer = static name => RequestSender.gI().requestNamedPicture(name);
        StoredImage.forget = GameCanvas.forgetPictures;
        gameCanvas = new GameCanvas();
        SplashScreen.loadLogo();
        SplashScreen.resetFrameCount();
        GameCanvas.currentScreen = new SplashScreen();
    }

    /// <summary>Opens a web address in the system's browser; http and https only, as servers hand over addresses too.</summary>
    public static void platformRequest(string url)
    {
        DebugLog.log("PLATFORM REQUEST: " + url);
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            openAddress(address.AbsoluteUri);
        else
            ErrorLog.line("Only web addresses are opened, not " + url);
    }

    /// <summary>What opens an address; tests look here.</summary>
    public static Func<string, bool> openAddress = Window.openAddress;

    public static void quitApp()
    {
        if (Main.typeClient == SystemUtil.WINDOWSPHONE)
            return;
        SystemUtil.freeMemory();
        Main.exit();
    }

    public static void reset()
    {
        (host, port, host2, port2, useAuxSession) = ("", 14445, null, 0, false);
        (gameCanvas, instance, openAddress) = (null!, null!, Window.openAddress);
    }
}
