namespace Quorvane.Net;

/// <summary>From the server list to the login: accounts, guests, new characters, the way back.</summary>
static class AccountMessages
{
    public const int ServerMessage = -26;

    public static readonly MessageTable table = new()
    {
        [-120] = _ => RequestSender.gI().answerSecondPing(),
        [-121] = _ => RequestSender.gI().answerPing(),
        [-102] = loginAgain,
        [-101] = guestCreated,
        [-92] = clientType,
        [-88] = backToServerList,
        [-29, 2] = serverList,
        [ServerMessage] = serverMessage,
        [1] = registrationAnswer,
        [2] = createCharacter,
        [48] = switchServer,
        [122] = waitForLogin,
    };

    /// <summary>A new server list, unless the player named one or an earlier message pinned the one we have.</summary>
    static void serverList(Message m)
    {
        string list = m.reader.readUTF();
        m.reader.readByte(); // nothing asks for this flag
        sbyte pinned = m.reader.readByte();
        // a stranger's list keeps out no other server's
        bool isPinned = RecordStore.loadInt("AdminLink") == 1 && (ServerListScreen.listWriter == "" || ServerListScreen.listWriter == MainSession.gI().address);
        if (Settings.givenServerList != null || isPinned)
            return;
        if (SystemUtil.isDebug)
            list = Settings.testServers + list;

        ServerListScreen.takeServersList(list);
        ServerListScreen.listText = list;
        RecordStore.saveInt("AdminLink", pinned);
    }

    /// <summary>A text that ends whatever the player waits for, a refused login above all.</summary>
    static void serverMessage(Message m)
    {
        string text = m.reader.readUTF();
        bool isAnswer = Char.awaitingMap || LoginScreen.isWaiting || GameCanvas.currentDialog != null;
        ServerListScreen.connectState = ServerListScreen.Connected;
        WaitBox.hide();
        LoginScreen.inputLocked = Char.awaitingMap = false;
        if (Char.waitingMapChange)
            Char.myCharacter().stayOnMap();
        if (ServerWait.isOnStartScreen) // whatever it begins with: it says why there is no game
            GameCanvas.startCommandDlg(text, GameCanvas.CloseAction, null);
        else
            GameCanvas.startOKDlg(text);
        if (GameCanvas.currentScreen is not LoginScreen || !isAnswer)
            return; // somebody types
        LoginScreen.restoreAccount();
        GameCanvas.serverListScreen.show(); // the server may have hung up, which is handled in its turn
    }

    static void registrationAnswer(Message m)
    {
        if (m.reader.readBoolean())
        {
            GameCanvas.getLoginScreen().acceptAccount();
            RecordStore.saveString(LoginScreen.guestRecord(), "");
            GameCanvas.endDlg();
            GameCanvas.getLoginScreen().doLogin();
            return;
        }
        string reason = m.reader.readUTF();
        LoginScreen.restoreAccount();
        GameCanvas.startCommandDlg(reason, GameCanvas.CloseAction, null); // whatever it begins with
    }

    static void guestCreated(Message m)
    {
        string name = m.reader.readUTF();
        LoginScreen login = GameCanvas.getLoginScreen();
        if (!login.isGuest && !LoginScreen.awaitsGuest && !string.IsNullOrEmpty(LoginScreen.storedAccount().account))
            return; // nobody asked for a guest, who would take the account's place
        login.isGuest = true;
        LoginScreen.awaitsGuest = false;
        GameCanvas.connect();
        RecordStore.saveString(LoginScreen.guestRecord(), name);
        RequestSender.gI().sendClientInfo();
        RequestSender.gI().login(name, "", GameMidlet.version, type: 1);
    }

    static void loginAgain(Message m)
    {
        if (m.reader.readByte() != 1 || !AccountServers.has(MainSession.gI().address))
            return;
        GameCanvas.getLoginScreen().isGuest = false;
        var (account, password) = LoginScreen.storedAccount();
        RequestSender.gI().login(account ?? "", password ?? "", GameMidlet.version, type: 0);
    }

    static void waitForLogin(Message m)
    {
        LoginScreen.retrySeconds = m.reader.readShort();
        GameCanvas.endDlg();
    }

    static void createCharacter(Message m)
    {
        if (!GameScreen.dataLoaded)
            GameScreen.reloadPartsAndIcons();
        GameCanvas.endDlg();
        CreateCharacterScreen.requested = true;
        CreateCharacterScreen.gI().switchToMe();
    }

    static void backToServerList(Message m)
    {
        GameCanvas.endDlg();
        if (!ServerWait.isOnStartScreen)
            GameCanvas.forgetGame();
        GameCanvas.serverListScreen.switchToMe();
    }

    /// <summary>The server list then connects to the other server and logs in by itself.</summary>
    static void switchServer(Message m)
    {
        int index = m.reader.readByte();
        if (index < 0 || index >= ServerListScreen.servers.Length)
            return;
        // in a stranger's list the number may mean a server that has nothing to do with this one
        if (ServerListScreen.listWriter == "" || AccountServers.has(ServerListScreen.listWriter))
            AccountServers.follow(MainSession.gI().address, ServerListScreen.servers[index].address);
        GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen);
        MainSession.gI().close();
        GameCanvas.endDlg();
        ServerListScreen.startSwitch(index);
    }

    /// <summary>Another kind of client needs other data: everything stored goes, and the player starts anew. No stranger may take it.</summary>
    static void clientType(Message m)
    {
        if (!ServerListScreen.isHome(MainSession.gI().address))
            return;
        Main.typeClient = m.reader.readByte();
        GuestRecords.deleteAllOthers();
        RecordStore.saveInt("clienttype", Main.typeClient);
        RecordStore.saveInt("lastZoomlevel", DrawContext.zoomLevel);
        GameCanvas.startCommandDlg(TextTable.restartToUpdate, GameCanvas.QuitAction, null);
    }
}
