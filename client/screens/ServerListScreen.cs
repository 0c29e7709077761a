namespace Quorvane.Screens;

/// <summary>The first screen with choices: play, change the account or the server, download the resources.</summary>
public partial class ServerListScreen : Screen, IActionListener
{
    public const int Connecting = -1, Idle = 0, Connected = 2;

    const int LongestLabel = 23;
    /// <summary>From the edge of a button to its caption: the lamp stands between them.</summary>
    const int LampRoom = 16;
    /// <summary>Frames that the wait message of a server choice stays.</summary>
    const int WaitFrames = 30;
    // the server's order to move on: frames until the new link is opened, and until the login
    const int SwitchFrame = 50, LoginFrame = 100;

    const int CancelDownload = 4, Download = 2, Play = 3, NewGame = 10100, ReplaceAccount = 10101, ChangeAccount = 7, Graphics = 8,
        LowGraphics = 9, HighGraphics = 10, Hotline = 13, AskDeleteData = 14, DeleteData = 15, PickServer = 17;

    /// <summary>The button that Enter fires.</summary>
    public static int focusIndex;
    /// <summary>-1 connecting, 0 idle, 2 connected.</summary>
    public static int connectState;

    // the resources come from the server once, before anything can be played
    public static bool resourcesReady, downloading;
    /// <summary>The servers are shown, not the download.</summary>
    public static bool dataModeDone;
    /// <summary>Files that still come are dropped, until those of the next download are announced.</summary>
    public static bool downloadCancelled;
    public static int downloadTotal, downloadDone, downloadPercent;
    /// <summary>Download, or cancel while it runs.</summary>
    public static CommandButton? dataButton;
    /// <summary>Invisible, over the caption in the lower corner.</summary>
    public static CommandButton deleteDataButton = null!;

    /// <summary>The entry to which the server has sent the player; the link is still the old one's, or none.</summary>
    static int? nextServer;
    static int switchTicks, waitTicks;

    public CommandButton[] buttons = [];
    CommandButton serverButton = null!;
    /// <summary>An account or a guest account is stored for the selected server.</summary>
    public bool hasAccount { get; private set; }
    bool hasGuest;
    /// <summary>The player steers with the arrow keys, so the focused button is marked.</summary>
    bool showsFocus;
    /// <summary>Invisible, over the web address.</summary>
    readonly CommandButton hotlineButton;

    public ServerListScreen()
    {
        LoginScreen.restoreHalfStored();
        buildButtons();
        LoginScreen.showScenery();
        hotlineButton = new CommandButton("", this, Hotline, null, GameCanvas.screenWidth - 75, 8);
    }

    // ---- the column of buttons

    public void buildButtons()
    {
        string account = RecordStore.loadString("acc") ?? "";
        hasGuest = !string.IsNullOrEmpty(RecordStore.loadString(LoginScreen.guestRecord()));
        hasAccount = account != "" || hasGuest;
        serverButton = new CommandButton(serverLabel(), this, PickServer, null);

        var column = new List<CommandButton> { new(playLabel(account), this, Play, null) };
        if (hasAccount)
            column.Add(new CommandButton(TextTable.newGame, this, NewGame, null));
        column.Add(new CommandButton(TextTable.changeAccount, this, ChangeAccount, null));
        column.Add(serverButton);
        if (DrawContext.zoomLevel < 2)
            column.Add(new CommandButton(TextTable.option, this, Graphics, null));

        buttons = [.. column];
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].setWide();
            buttons[i].fitCaption(LampRoom);
            buttons[i].x = (GameCanvas.screenWidth - buttons[i].w) / 2;
            buttons[i].y = columnTop() + rowStep * i;
        }
        focusIndex = Math.Min(focusIndex, buttons.Length - 1);
        if (dataModeDone)
            setCentreCommand();
    }

    string playLabel(string account)
    {
        if (account == "")
            return hasGuest ? TextTable.continuePlay : TextTable.newGame;
        string label = TextTable.playAccount + ": " + account;
        return label.Length > LongestLabel ? label[..LongestLabel] + "..." : label;
    }

    /// <summary>A long name stands alone: its end may be all that tells it from others.</summary>
    static string serverLabel()
    {
        string name = getSelectedName(), label = TextTable.server + ": " + name;
        return TextFont.boldBrown.getWidth(label) <= CommandButton.WideWidth - 2 * LampRoom ? label : name;
    }

    /// <summary>A short canvas holds the column and the logo only when they stand closer.</summary>
    static int rowStep => GameCanvas.screenHeight <= 160 ? 28 : 30;

    int columnTop() => Math.Min(GameCanvas.halfHeight - buttons.Length * 15 + 28, GameCanvas.screenHeight - buttons.Length * rowStep + 1);

    /// <summary>Enter fires the focused button.</summary>
    void setCentreCommand() => center = new CommandButton("", this, buttons[focusIndex].actionId, null);

    /// <summary>The download gives way to the servers by itself.</summary>
    public override object? choices => resourcesReady ? this : dataButton;

    // ---- showing the screen

    public override void switchToMe()
    {
        SkillEffectList.clearAll();
        show();
        GameCanvas.connect(); // a link that fails at once already belongs to this screen
    }

    /// <summary>Shows the servers, or the download that must come first; leaves the connection alone.</summary>
    public void show()
    {
        GameCanvas.loginScreen = null;
        buildButtons();
        showScenery();
        resourcesReady |= heldResources() >= 1;
        if (!resourcesReady)
        {
            resetToDataScreen();
            return;
        }
        dataModeDone = true;
        setCentreCommand();
        base.switchToMe();
    }

    /// <summary>Version of the resources that were downloaded for pictures of this size; -1 for none.</summary>
    public static int heldResources() => int.TryParse(RecordStore.loadString(heldAt(DrawContext.zoomLevel)), out int version) ? version : -1;

    public static void holdResources(int version)
    {
        RecordStore.saveString("ResVersion", version.ToString());
        RecordStore.saveString(heldAt(DrawContext.zoomLevel), version.ToString());
        RecordStore.saveInt("lastZoomlevel", DrawContext.zoomLevel);
    }

    /// <summary>Older programs know of the last size only. What they have downloaded counts, too.</summary>
    public static void takeOverResources()
    {
        string last = heldAt(RecordStore.loadInt("lastZoomlevel"));
        if (RecordStore.loadString("ResVersion") is { } version && RecordStore.loadString(last) != version)
            RecordStore.saveString(last, version);
    }

    /// <summary>A laptop changes its scale, and the window's zoom with it, whenever it comes to another screen.</summary>
    static string heldAt(int zoom) => "ResVersion" + zoom;

    /// <summary>The hills are packed with the program: they are there before any download.</summary>
    static void showScenery()
    {
        GameScreen.resetView(true, -1, -1);
        (GameScreen.camX, GameScreen.camY) = (0, 0);
        GameCanvas.loadBG(Main.bgId);
    }

    /// <summary>Offers the download; the message handler ends it.</summary>
    public void resetToDataScreen()
    {
        showScenery();
        resourcesReady = dataModeDone = downloading = false;
        downloadPercent = downloadDone = 0;
        setDataButton(TextTable.download, Download, 45);
        base.switchToMe();
    }

    /// <summary>Enter fires it too.</summary>
    void setDataButton(string caption, int actionId, int belowMiddle)
    {
        int x = GameCanvas.halfWidth - CommandButton.ButtonWidth / 2;
        int y = Math.Min(GameCanvas.halfHeight + belowMiddle, GameCanvas.screenHeight - 26);
        dataButton = new CommandButton(caption, this, actionId, null, x, y);
        center = new CommandButton("", this, actionId, null);
    }

    /// <summary>Back to the offer, after a cancel or a lost link.</summary>
    public static void showDataScreen()
    {
        downloadCancelled = true;
        GameCanvas.serverListScreen.resetToDataScreen();
    }

    void startDownload()
    {
        if (connectState != Connected)
        {
            // the download stays on offer: the next click finds the new line
            selectServer();
            return;
        }
        setDataButton(TextTable.cancelDownload, CancelDownload, 65);
        if (!downloading)
            downloadAgain();
    }

    /// <summary>From the first file on.</summary>
    public static void downloadAgain()
    {
        downloadPercent = downloadDone = 0;
        RequestSender.gI().requestResource(1);
        downloading = downloadCancelled = true;
    }

    /// <summary>The next download begins anew: a line that drops meanwhile costs nothing.</summary>
    static void cancelDownload()
    {
        Controller.resourceUpdateActive = false;
        showDataScreen();
    }

    // ---- choosing a server

    /// <summary>The player's own choice.</summary>
    public void choose(int index)
    {
        nextServer = null;
        selectedIndex = index;
        selectServer();
        switchToMe();
    }

    /// <summary>Moves the main session to the selected entry.</summary>
    public void selectServer()
    {
        GameCanvas.abandonLink();
        waitTicks = WaitFrames;
        applySelected();
        GameCanvas.startWaitDlg(TextTable.pleaseWait);
        buildButtons();
        GameCanvas.connect();
    }

    /// <summary>The server orders a move to another entry: connects there and logs in by itself.</summary>
    public static void startSwitch(int index)
    {
        if (isEntry(index))
            (nextServer, switchTicks) = (index, 0);
    }

    void followSwitch(int index)
    {
        switchTicks++;
        if (switchTicks == SwitchFrame)
        {
            selectedIndex = index;
            selectServer();
        }
        if (switchTicks < LoginFrame)
            return;
        nextServer = null;
        if (hasAccount)
            play();
        RequestSender.gI().sendDataReady();
    }

    // ---- each frame

    public override void update()
    {
        if (nextServer is { } index)
            followSwitch(index);
        if (waitTicks > 0 && --waitTicks == 0)
            GameCanvas.endWaitDlg();
        GameScreen.camX++;
        if (downloadPercent == 100)
            dataButton = null;
    }

    public override void updateKey()
    {
        pollDeleteDataButton();
        if (Settings.homePage != "" && hotlineButton.isTouched())
            hotlineButton.performAction();

        if (resourcesReady)
            updateButtons();
        else if (dataButton?.isTouched() == true)
            dataButton.performAction();
        base.updateKey();
    }

    void updateButtons()
    {
        moveFocus();
        foreach (var button in buttons)
        {
            if (!button.isTouched())
                continue;
            button.performAction();
            return;
        }
        buttons[focusIndex].isFocused |= showsFocus;
    }

    void moveFocus()
    {
        if (GameCanvas.isPointerDown)
            showsFocus = false;
        int step = (Input.takeKey(KeySlot.down) ? 1 : 0) - (Input.takeKey(KeySlot.up) ? 1 : 0);
        if (step == 0)
            return;
        showsFocus = true;
        focusIndex = (focusIndex + step + buttons.Length) % buttons.Length;
        setCentreCommand();
    }

    // ---- painting

    public override void paint(DrawContext g)
    {
        GameCanvas.paintBG(g);
        GameCanvas.resetTranslate(g);
        paintDeleteDataCaption(g);
        LoginScreen.paintWebLink(g);
        if (GameCanvas.currentDialog == null)
        {
            if (dataModeDone)
                paintServers(g);
            else
                paintDownload(g);
        }
        base.paint(g);
    }

    void paintServers(DrawContext g)
    {
        int logoY = Math.Max(25, GameCanvas.halfHeight - buttons.Length * 15 - 15);
        g.drawImage(LoginScreen.logoImage, GameCanvas.halfWidth, logoY, AnchorConst.VCENTER_HCENTER);
        foreach (var button in buttons)
            button.paint(g);
        paintConnectState(g);
    }

    /// <summary>A lamp beside the server's name; it blinks while the client connects.</summary>
    void paintConnectState(DrawContext g)
    {
        bool isConnecting = connectState == Connecting;
        if (isConnecting && GameCanvas.gameTick % 20 <= 10)
            return;
        int cellY = isConnecting ? 14 : connectState * 7;
        int x = (GameCanvas.screenWidth - TextFont.boldBrown.getWidth(serverButton.caption!)) / 2 - 10;
        g.drawRegion(GameScreen.statusIcons, 0, cellY, 7, 7, DrawContext.TRANS_NONE, x, serverButton.y + (isConnecting ? 9 : 8), AnchorConst.TOP_LEFT);
    }

    static void paintDownload(DrawContext g)
    {
        int middle = GameCanvas.halfWidth, centre = GameCanvas.halfHeight;
        g.drawImage(LoginScreen.logoImage, middle, centre - 32, AnchorConst.VCENTER_HCENTER);
        string text = downloading ? TextTable.downloading + downloadPercent + "%" : TextTable.downloadToPlay;
        TextFont.boldWhite.drawOverWorld(g, text, middle, centre + 24, TextFont.alignCenter);
        if (downloading)
        {
            // on a short canvas the cancel button stands higher
            int barY = Math.Min(centre + 45, GameCanvas.screenHeight - 42);
            GameScreen.paintThreePartBar(GameScreen.barFrameLeft, GameScreen.barFrameMiddle, GameScreen.barFrameRight, middle - 50, barY, 100, 100, g);
            GameScreen.paintThreePartBar(GameScreen.barFillLeft, GameScreen.barFillMiddle, GameScreen.barFillRight, middle - 50, barY, 100, downloadPercent, g);
        }
        dataButton?.paint(g);
    }

    // ---- deleting the downloaded data, offered on the splash screen too

    public static void createDeleteDataButton() => deleteDataButton =
        new CommandButton("", GameCanvas.serverListScreen, AskDeleteData, null, GameCanvas.screenWidth - 78, GameCanvas.screenHeight - 26);

    public static void pollDeleteDataButton()
    {
        if (deleteDataButton.isTouched() || Input.takeKey(KeySlot.rightSoft))
            deleteDataButton.performAction();
    }

    public static void paintDeleteDataCaption(DrawContext g) =>
        TextFont.regularWhite.drawStringBorder(g, TextTable.clearData, GameCanvas.screenWidth - 2, GameCanvas.screenHeight - 15, TextFont.alignRight, TextFont.regularGrey);

    // ---- actions

    public void perform(int actionId, object? parameter)
    {
        GameUtil.log("perform " + actionId);
        nextServer = null; // who clicks here means the server that is shown
        switch (actionId)
        {
            case 1 or CancelDownload: cancelDownload(); break;
            case Download: startDownload(); break;
            case Play: LoginScreen.giveAccountHere(); play(); break;
            case NewGame: askForNewGame(); break;
            case ReplaceAccount: playAsNewGuest(); break;
            case ChangeAccount: changeAccount(); break;
            case Graphics: askGraphics(); break;
            case LowGraphics: SoundAndOptions.askForGraphics(low: true); break;
            case HighGraphics: SoundAndOptions.askForGraphics(low: false); break;
            case Hotline when !downloading || resourcesReady: GameMidlet.platformRequest(Settings.homePage); break;
            case AskDeleteData: askDeleteData(); break;
            case DeleteData: deleteData(); break;
            case PickServer: GameCanvas.serverPickScreen.switchToMe(); break;
        }
    }

    void play()
    {
        if (hasAccount)
        {
            playOn();
            return;
        }
        buildButtons(); // a second window may have begun a game since: its guest would be lost
        if (hasAccount)
            askForNewGame();
        else
            playAsNewGuest();
    }

    /// <summary>With the account that is stored.</summary>
    public void playOn()
    {
        GameCanvas.getLoginScreen().switchToMe();
        GameCanvas.getLoginScreen().doLogin();
        LoginScreen.serverName = getSelectedName();
    }

    static void changeAccount()
    {
        LostLine.leaveToPlayer();
        GameCanvas.getLoginScreen().switchToMe();
    }

    /// <summary>The new guest takes the place of what is stored. Nobody can log in to a guest account again once its name is forgotten.</summary>
    void askForNewGame()
    {
        LostLine.leaveToPlayer();
        GameCanvas.startYesNoDlg(hasGuest ? TextTable.changeAccountWarning : TextTable.accountTypedAgain,
            new CommandButton(TextTable.yes, this, ReplaceAccount, null));
    }

    static void playAsNewGuest()
    {
        GameCanvas.endDlg();
        GameCanvas.getLoginScreen().switchToMe();
        GameCanvas.getLoginScreen().isGuest = true;
        GameCanvas.connect();
        RequestSender.gI().login2("");
        LoginScreen.waitForServer();
        LoginScreen.serverName = getSelectedName();
    }

    void askGraphics()
    {
        var choices = new ObjectList<CommandButton>();
        choices.addElement(new CommandButton(TextTable.lowGraphics, this, LowGraphics, null));
        choices.addElement(new CommandButton(TextTable.highGraphics, this, HighGraphics, null));
        GameCanvas.menu.open(choices, 3);
        GameCanvas.menu.selected = RecordStore.loadInt("lowGraphic") == 1 ? 0 : 1;
    }

    void askDeleteData() => GameCanvas.startYesNoDlg(TextTable.clearDataHint, new CommandButton(TextTable.yes, this, DeleteData, null));

    static void deleteData()
    {
        GuestRecords.deleteAllOthers();
        GameCanvas.startCommandDlg(TextTable.restartToUpdate, GameCanvas.QuitAction, null);
    }

    public static new void reset()
    {
        focusIndex = connectState = 0;
        resourcesReady = dataModeDone = downloading = downloadCancelled = false;
        nextServer = null;
        downloadTotal = downloadDone = downloadPercent = switchTicks = waitTicks = 0;
        (dataButton, deleteDataButton) = (null, null!);
        resetList();
    }
}
