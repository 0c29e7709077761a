using Quorvane.Automation;

namespace Quorvane.App;

// What the sessions report, and the automatic login.
public partial class GameCanvas
{
    const int ReloginMillis = 10000;

    public static long lastReloginTime;

    /// <summary>Connects the main session to the chosen server, unless it is connected.</summary>
    public static void connect()
    {
        if (MainSession.gI().isConnected())
            return;
        ServerWait.linkBegins();
        MainSession.gI().connect(GameMidlet.host, GameMidlet.port, RequestSender.gI().greeting());
    }

    /// <summary>Connects the second session to the server that the first one named.</summary>
    public static void connect2()
    {
        if (AuxSession.gI().isConnected() || GameMidlet.host2 == null)
            return;
        if (SystemUtil.isDebug)
            DebugLog.log($"IP2= {GameMidlet.host2} PORT 2= {GameMidlet.port2}");
        AuxSession.gI().connect(GameMidlet.host2, GameMidlet.port2);
    }

    /// <summary>The capital I is meant: servers know the client by this name.</summary>
    public static string getPlatformName() => "Pc pIatform xxx";

    /// <summary>With the automation's switch on, logs in again with the stored account, at most every ten seconds.</summary>
    static void loginAgain()
    {
        if (!AutoReviveAndPickup.autoLogin || SystemUtil.currentTimeMillis() - lastReloginTime <= ReloginMillis)
            return;
        bool onLogin = currentScreen is LoginScreen, onServerList = currentScreen is ServerListScreen;
        if (!onLogin && !onServerList)
            return;

        lastReloginTime = SystemUtil.currentTimeMillis();
        if (onLogin)
            getLoginScreen().doLogin();
        else if (!MainSession.gI().isConnected())
            connect(); // a login queued now could reach another server; the next turn sends it
        else
            sendStoredLogin();
    }

    static void sendStoredLogin()
    {
        var (account, password) = LoginScreen.storedAccount();
        if (!string.IsNullOrEmpty(account) && password != null)
            RequestSender.gI().login(account, password, GameMidlet.version, 0);
    }

    static void handleConnectionEvents()
    {
        // each is taken just before it is handled: a loss clears a failure that waits behind it
        if (Controller.connectOKPending.take(isMainSession: true))
            onConnected();
        if (Controller.connectOKPending.take(isMainSession: false))
            RequestSender.gI().sendClientInfoAux();

        handleLoss(Controller.disconnectedPending, "disconnect", onDisconnected);
        handleLoss(Controller.connectionFailPending, "connect fail", onConnectionFail);
    }

    static void handleLoss(ConnectionEvent loss, string name, Action<bool> handle)
    {
        if (loss.take(isMainSession: true))
        {
            ErrorLog.line(name);
            handle(true);
        }
        if (loss.take(isMainSession: false))
        {
            ErrorLog.line(name);
            if (auxLossMatters())
                handle(false);
        }
    }

    /// <summary>The second session is missed only while it brings the resources, and during a login.</summary>
    static bool auxLossMatters()
    {
        if (RequestSender.resourceViaMainSession)
            return false;
        if (currentScreen is ServerListScreen && ServerListScreen.downloading)
            ServerListScreen.showDataScreen();
        return currentScreen is LoginScreen;
    }

    static void onConnected()
    {
        ServerListScreen.applySelectedAddress();
        DebugLog.log("Connect ok");
        ServerListScreen.connectState = ServerListScreen.Connected;
        RecordStore.saveInt("svselect", ServerListScreen.selectedIndex);
        RecordStore.saveServerLink(GameMidlet.host + ":" + GameMidlet.port);
    }

    /// <summary>A link was lost: the client says so and goes back to the server list.</summary>
    static void onDisconnected(bool isMainSession)
    {
        Controller.connectionFailPending.clear();
        forgetMessages();
        resetToLoginPending = true;
        if (showFatalError())
        {
            Controller.disconnectedPending.clear();
            return;
        }
        if (currentScreen is not ServerListScreen)
            sayConnectionLost();
        stopWaiting(isMainSession);
    }

    static void onConnectionFail(bool isMainSession)
    {
        if (currentScreen == SplashScreen.instance)
        {
            if (!ServerListScreen.tryNextServer())
                ServerWait.giveUp();
            return;
        }
        if (currentScreen is ServerListScreen && !ServerListScreen.resourcesReady && ServerListScreen.serverNames.Length > 1)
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
        stopWaiting(isMainSession);
    }

    /// <summary>The client gives the server up: nothing of what waits may reach the next one.</summary>
    internal static void abandonLink()
    {
        MainSession.gI().close();
        AuxSession.gI().close();
        forgetMessages();
        stopWaiting(isMainSession: true);
        ServerListScreen.downloading = false;
    }

    /// <summary>A message that the server sent before it closed the link says more, and stays; a question has nobody left to answer to.</summary>
    static void sayConnectionLost()
    {
        LoginScreen.serverName = ServerListScreen.getSelectedName();
        if (currentDialog != msgDlg || msgDlg.showSpinner || msgDlg.left != null)
            startCommandDlg(TextTable.lostConnection + LoginScreen.serverName, EndDialogAction, null);
    }

    /// <summary>What waits in either direction belongs to the lost link: a queued login must not reach another server.</summary>
    static void forgetMessages()
    {
        foreach (Session session in (ReadOnlySpan<Session>)[MainSession.gI(), AuxSession.gI()])
        {
            session.clearSendQueue();
            session.clearReceived();
        }
    }

    /// <summary>Half of the resources are there: only a new start helps.</summary>
    static bool showFatalError()
    {
        if (Controller.resourceUpdateActive)
            startCommandDlg(TextTable.errorRestart, QuitAction, null);
        return Controller.resourceUpdateActive;
    }

    static void stopWaiting(bool isMainSession)
    {
        Char.awaitingMap = false;
        if (!isMainSession)
            return;
        ServerListScreen.connectState = ServerListScreen.Idle;
        // a guest whose registration may never have arrived finds the way back to the character
        loginScreen?.restoreAccount();
    }
}
