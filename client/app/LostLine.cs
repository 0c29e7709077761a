using Quorvane.Automation;

namespace Quorvane.App;

/// <summary>
/// What the client does by itself after a lost line: it calls the server again, and with Auto Login on it brings the hero back.
/// Each time it waits longer than before; a button calls at once.
/// </summary>
static class LostLine
{
    const int FirstPause = 10_000, LongestPause = 60_000;

    /// <summary>Where the hero was when the line was lost, until the player is back or takes over.</summary>
    static (string host, int port)? heroServer;
    static bool isCallDue;
    static long nextCall;
    static int pause;

    /// <summary>Told on the screen on which the line was lost.</summary>
    public static void begin()
    {
        isCallDue = true;
        if (!ServerWait.isOnStartScreen)
            heroServer = (GameMidlet.host, GameMidlet.port);
    }

    /// <summary>The player wants something else than the last hero.</summary>
    public static void leaveToPlayer() => heroServer = null;

    /// <summary>Another server knows nothing of the hero.</summary>
    public static bool bringsHeroBack => AutoReviveAndPickup.autoLogin && heroServer == (GameMidlet.host, GameMidlet.port);

    public static void update()
    {
        if (!ServerWait.isOnStartScreen || heroServer != (GameMidlet.host, GameMidlet.port))
            heroServer = null;
        long now = SystemUtil.currentTimeMillis();
        if (GameCanvas.currentScreen is not ServerListScreen || !isCallDue && !bringsHeroBack || now < nextCall)
            return;

        isCallDue = false;
        pause = now - nextCall > LongestPause ? FirstPause : Math.Min(2 * pause, LongestPause);
        nextCall = now + pause;
        if (bringsHeroBack && GameCanvas.serverListScreen.hasAccount)
        {
            GameCanvas.endDlg(); // the news of the loss would stand in the hero's way
            GameCanvas.serverListScreen.playOn();
        }
        else
        {
            GameCanvas.connect();
        }
    }

    public static void reset() => (heroServer, isCallDue, nextCall, pause) = (null, false, 0, 0);
}
