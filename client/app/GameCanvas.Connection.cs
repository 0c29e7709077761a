namespace Quorvane.App;

// What the sessions report.
public partial class GameCanvas
{
    /// <summary>Connects the main session to the chosen server, unless it is connected.</summary>
    public static void connect() => connect(GameMidlet.host, GameMidlet.port);

    public static void connect(string host, int port)
    {
        if (MainSession.gI().isConnected())
            return;
        forgetLastLink();
        ServerWait.linkBegins();
        MainSession.gI().connect(host, port, RequestSender.gI().greeting());
    }

    /// <summary>Its end may not have been dealt with yet: that would now close the next link, and lose its login.</summary>
    static void forgetLastLink()
    {
        resetToLoginPending &= !ServerWait.isOnStartScreen;
        forgetMessages();
    }

    /// <summary>Connects the second session to the server that the first one named.</summary>
    public static void connect2()
    {
        if (AuxSession.gI().isConnected() || GameMidlet.host2 == null)
            return;
        if (SystemUtil.isDebug)
            DebugLog.log($"IP2= {GameMidlet.host2} PORT 2= {GameMidlet.port2}");
        AuxSession.gI().connect(GameMidlet.host2, GameMidlet.port2, MainSession.gI().greeting);
    }

    /// <summary>The capital I is meant: servers know the client by this name.</summary>
    public static string getPlatformName() => "Pc pIatform xxx";

    static void handleConnectionEvents()
    {
        // each is taken just before it is handled: a loss clears a failure that waits behind it
        if (Controller.connectOKPending.take(isMainSession: true))
            onConnected();
        handleLoss(Controller.disconnectedPending, "disconnect", onDisconnected);
        handleLoss(Controller.connectionFailPending, "connect fail", onConnectionFail);
    }

    /// <summary>Nothing depends on the second session: the main one is asked for what it still owed.</summary>
    static void handleLoss(ConnectionEvent loss, string name, Action handle)
    {
        if (loss.take(isMainSession: true))
        {
            ErrorLog.line(name);
            handle();
        }
        if (loss.take(isMainSession: false))
        {
            ErrorLog.line("second session: " + name);
            RequestSender.gI().askMainForData();
        }
    }

    static void onConnected()
    {
        MovedServer.follow();
        ServerListScreen.applySelectedAddress();
        DebugLog.log("Connect ok");
        ServerListScreen.connectState = ServerListScreen.Connected;
        RecordStore.saveInt("svselect", ServerListScreen.selectedIndex);
        RecordStore.saveServerLink(MainSession.gI().address);
    }

    /// <summary>A link was lost: the client says so and goes back to the server list.</summary>
    static void onDisconnected()
    {
        Controller.connectionFailPending.clear();
        hearGoodbye();
        forgetMessages();
        resetToLoginPending = true;
        if (showFatalError())
        {
            Controller.disconnectedPending.clear();
            return;
        }
        if (currentScreen is not ServerListScreen)
            sayConnectionLost();
        stopWaiting();
    }

    static void onConnectionFail()
    {
        hearGoodbye();
        if (currentScreen is SplashScreen or ServerListScreen && MovedServer.tryNamedAddress())
            return;
        if (currentScreen == SplashScreen.instance)
        {
            if (!ServerListScreen.tryNextServer())
                ServerWait.giveUp();
            return;
        }
        if (currentScreen is ServerListScreen && !ServerListScreen.resourcesReady && ServerListScreen.servers.Length > 1)
        {
            // without its resources this screen has no way to another server
            ServerWait.giveUp();
            return;
        }
        forgetMessages();
        if (ServerListScreen.downloading)
            ServerListScreen.showDataScreen();
        if (showFatalError())
            return;

        LoginScreen.isWaiting = false;
        if (currentScreen is ServerListScreen or ServerPickScreen)
        {
            endWaitDlg();
        }
        else
        {
            sayConnectionLost();
            resetToLoginPending = true;
        }
        stopWaiting();
    }

    /// <summary>The client gives the server up: nothing of what waits may reach the next one.</summary>
    internal static void abandonLink()
    {
        MainSession.gI().close();
        forgetMessages();
        stopWaiting();
        ServerListScreen.downloading = Controller.resourceUpdateActive = false;
    }

    /// <summary>What the server said before it closed the link says more, and stays; a question has nobody left to answer to.</summary>
    internal static bool isTold => currentDialog == msgDlg && !msgDlg.showSpinner && msgDlg.left == null;

    static void sayConnectionLost()
    {
        LoginScreen.serverName = ServerListScreen.getSelectedName();
        if (!isTold)
            startCommandDlg(TextTable.lostConnection + LoginScreen.serverName, EndDialogAction, null);
    }

    /// <summary>Why the server hung up may still wait among what is dropped.</summary>
    static void hearGoodbye()
    {
        foreach (Message message in MainSession.gI().takeReceived())
            if (message.command == AccountMessages.ServerMessage)
                Controller.gI().onMessage(message);
    }

    /// <summary>What waits in either direction belongs to the lost link: a queued login must not reach another server.</summary>
    static void forgetMessages()
    {
        foreach (Session session in (ReadOnlySpan<Session>)[MainSession.gI(), AuxSession.gI()])
        {
            session.clearSendQueue();
            session.takeReceived();
        }
    }

    /// <summary>Half of the resources are there: only a new start helps.</summary>
    static bool showFatalError()
    {
        if (Controller.resourceUpdateActive)
            startCommandDlg(TextTable.errorRestart, QuitAction, null);
        return Controller.resourceUpdateActive;
    }

    static void stopWaiting()
    {
        Char.awaitingMap = false;
        ServerListScreen.connectState = ServerListScreen.Idle;
        // a guest whose registration may never have arrived finds the way back to the character
        if (loginScreen != null) // before the first login one of an earlier run may still prove to have arrived
            LoginScreen.restoreAccount();
    }
}
