namespace Quorvane.App;

/// <summary>
/// The start screens' patience with a server that took the call: when it says nothing for a while, or the player
/// presses Escape, the other servers are offered.
/// </summary>
static class ServerWait
{
    const int LongestSilence = 15_000;

    /// <summary>When the server was last heard, or the wait began.</summary>
    static long quietSince;
    /// <summary>Nothing has come over the current link yet.</summary>
    static bool isUnanswered;

    /// <summary>Told before the attempt: the first answer may be there before the news that the link is open.</summary>
    public static void linkBegins() => isUnanswered = true;

    public static void serverHeard()
    {
        isUnanswered = false;
        quietSince = SystemUtil.currentTimeMillis();
    }

    /// <summary>On every step, before anything else takes the keys.</summary>
    public static void update()
    {
        if (isWaiting && Input.takeKey(KeySlot.escape))
            offerServers();
        else if (!isWaiting && !isUnanswered || !isOnStartScreen || !isConnected)
            quietSince = SystemUtil.currentTimeMillis();
        else if (SystemUtil.currentTimeMillis() - quietSince > LongestSilence)
            giveUp();
    }

    /// <summary>The chosen server can't be reached.</summary>
    public static void giveUp()
    {
        offerServers();
        GameCanvas.startOKDlg(TextTable.connectFail);
    }

    static void offerServers()
    {
        GameCanvas.endDlg();
        GameCanvas.abandonLink();
        GameCanvas.doResetToLoginScr(GameCanvas.serverPickScreen);
    }

    static bool isOnStartScreen => GameCanvas.currentScreen is SplashScreen or ServerListScreen or ServerPickScreen or LoginScreen or CreateCharacterScreen;

    /// <summary>An attempt that isn't through yet has a time limit of its own.</summary>
    static bool isConnected => MainSession.gI().isConnected() && !MainSession.gI().isConnecting();

    /// <summary>The player can do nothing but wait. A server that named a time is not overdue.</summary>
    static bool isWaiting => isOnStartScreen && LoginScreen.retrySeconds == 0
        && (GameCanvas.currentScreen is SplashScreen && MainSession.gI().isConnected()
            || Char.awaitingMap || LoginScreen.isWaiting || ServerListScreen.downloading
            || GameCanvas.currentDialog == GameCanvas.msgDlg && GameCanvas.msgDlg.showSpinner);

    public static void reset() => (quietSince, isUnanswered) = (0, false);
}
