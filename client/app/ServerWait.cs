namespace Quorvane.App;

/// <summary>
/// The client's patience with a server that took the call and then says nothing. On the start screens the other servers are offered,
/// also when the player presses Escape; in play a place that never comes is a lost line, and any other answer is no longer waited for.
/// </summary>
static class ServerWait
{
    /// <summary>In milliseconds.</summary>
    public const int LongestSilence = 15_000;
    /// <summary>However much the server tells of others meanwhile: how long it may hold the player up, and leave a new place unfinished.</summary>
    const int LongestHold = 30_000, LongestArrival = 60_000;

    static readonly Patience silence = new(LongestSilence), hold = new(LongestHold), arrival = new(LongestArrival);
    static long heardBytes;
    /// <summary>Nothing has come over the current link yet.</summary>
    static bool isUnanswered;

    /// <summary>Told before the attempt: the first answer may be there before the news that the link is open.</summary>
    public static void linkBegins() => beginSilence(isUnanswered: true);

    public static void serverHeard() => beginSilence(isUnanswered: false);

    static void beginSilence(bool isUnanswered)
    {
        ServerWait.isUnanswered = isUnanswered;
        silence.renew();
    }

    /// <summary>On every step, before anything else takes the keys.</summary>
    public static void update()
    {
        if (!isOnStartScreen && RequestSender.gI().isSecondServerSilent)
            RequestSender.gI().leaveSecondServer();
        // a server may refuse a place by words alone, or forget it, and go on to tell of others
        if (arrival.isOver(isArriving))
            loseLine();
        if (hold.isOver(isHeldUp))
            Char.myCharacter().stayOnMap();

        long bytes = MainSession.gI().receivedBytes + AuxSession.gI().receivedBytes;
        bool isQuiet = bytes == heardBytes;
        heardBytes = bytes;
        if (isOnStartScreen && isWaiting && Input.takeKey(KeySlot.escape))
            offerServers();
        else if (silence.isOver(isQuiet && isConnected && (isWaiting || isOnStartScreen && isUnanswered)))
            endSilence();
    }

    static void endSilence()
    {
        if (isOnStartScreen && RequestSender.gI().leaveSecondServer())
            return; // the main one has as much time again
        if (isOnStartScreen)
            giveUp();
        else if (awaitsPlace)
            loseLine();
        else
            endWaitInPlay();
    }

    /// <summary>The chosen server can't be reached. What it said itself stays.</summary>
    public static void giveUp()
    {
        leave(LostLine.bringsHeroBack ? null : GameCanvas.serverPickScreen);
        if (!GameCanvas.isTold)
            GameCanvas.startOKDlg(TextTable.connectFail);
    }

    static void offerServers()
    {
        LostLine.leaveToPlayer();
        GameCanvas.endDlg();
        leave(GameCanvas.serverPickScreen);
    }

    /// <summary>Without a screen the server list stays, and the next call follows by itself.</summary>
    static void leave(Screen? next)
    {
        GameCanvas.abandonLink();
        if (next == null)
            GameCanvas.backToServerList();
        else
            GameCanvas.doResetToLoginScr(next);
    }

    static void loseLine()
    {
        MainSession.gI().close();
        Controller.gI().onDisconnected(isMainSession: true);
    }

    static void endWaitInPlay()
    {
        GameCanvas.endWaitDlg();
        GameScreen.infoBubbleA.addInfo(TextTable.connectFail, 0);
    }

    public static bool isOnStartScreen =>
        GameCanvas.currentScreen is SplashScreen or ServerListScreen or ServerPickScreen or LoginScreen or CreateCharacterScreen;

    /// <summary>An attempt that isn't through yet has a time limit of its own.</summary>
    static bool isConnected => MainSession.gI().isConnected() && !MainSession.gI().isConnecting();

    /// <summary>The player can do nothing but wait. A server that named a time is not overdue.</summary>
    static bool isWaiting => LoginScreen.retrySeconds == 0
        && (GameCanvas.currentScreen is SplashScreen && MainSession.gI().isConnected()
            || awaitsPlace || LoginScreen.isWaiting || ServerListScreen.downloading || WaitBox.isWaiting
            || GameCanvas.currentDialog == GameCanvas.msgDlg && GameCanvas.msgDlg.showSpinner);

    /// <summary>The next map, or the end of a journey.</summary>
    static bool awaitsPlace => Char.awaitingMap || Char.waitingMapChange || isArriving;

    /// <summary>The place is known, and the old one gone.</summary>
    static bool isArriving => GameCanvas.isScreenFrozen || GameCanvas.currentScreen is TransportScreen { arrivalSent: true };

    /// <summary>At an exit, aboard a ship, in somebody's hand, or because the server has said so.</summary>
    static bool isHeldUp => GameCanvas.currentScreen is not TransportScreen
        && (Char.waitingMapChange || Char.inputLocked || Char.myCharacter().isTakenAway);

    public static void reset()
    {
        (heardBytes, isUnanswered) = (0, false);
        foreach (Patience patience in (ReadOnlySpan<Patience>)[silence, hold, arrival])
            patience.renew();
    }
}
