namespace Quorvane.App;

/// <summary>The application object: the server's address, the sessions' wiring, the canvas and the first screen.</summary>
public class GameMidlet
{
    public static string host = "";
    public static int port = 14445;
    public static string? host2;
    public static int port2;
    public static bool useAuxSession;
    public static string version = "1.0";
    public static GameCanvas gameCanvas = null!;
    public static GameMidlet instance = null!;

    public void init() { }

    /// <summary>Opens a web address in the system's browser; http and https only.</summary>
    public static void platformRequest(string url) { }
    public static void quitApp() { }

    public static void reset() { }
}
