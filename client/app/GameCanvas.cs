namespace Quorvane.App;

/// <summary>The hub of the interface: current screen, dialog, menu and panels, input state and connection events.</summary>
public partial class GameCanvas : IActionListener
{
    const int ShortPulseMillis = 780, LongPulseMillis = 7800;
    /// <summary>How far a touch-screen keyboard lifts the view, and after how many ticks.</summary>
    const int KeyboardLift = 94, KeyboardDelay = 10;

    public static GameCanvas instance = null!;

    // what is shown
    public static Screen? currentScreen;
    public static DialogBase? currentDialog;
    public static MessageDialog msgDlg = null!;
    public static InputDialog? inputDlg;
    public static PopupMenu menu = new();
    public static GamePanel panel = null!;
    public static GamePanel? panel2;
    /// <summary>The side panel took the last press.</summary>
    public static bool activePanel;
    public static ServerListScreen serverListScreen = null!;
    public static ServerPickScreen serverPickScreen = null!;
    public static LoginScreen? loginScreen;
    public static IdentityFormScreen? identityFormScreen;
    public static FramePainter framePainter = new();

    // time and size
    /// <summary>The clock for painters, refreshed every fifth tick.</summary>
    public static long timeNow;
    public static int gameTick;
    /// <summary>True for one tick, at most every 780 and every 7800 milliseconds.</summary>
    public static bool pulseShort, pulseLong;
    public static long lastPulseShort, lastPulseLong;
    public static int screenWidth, screenHeight, halfWidth, halfHeight;
    public static bool isWidthAbove239, isWidthUpTo319;
    public static bool isTouch;
    public static bool lowGraphic;
    public static bool isPlaySound { get => SoundManager.isOn; set => SoundManager.isOn = value; }
    /// <summary>A map is on its way: the game stands still on the old one.</summary>
    public static bool isScreenFrozen => MapMessages.unfinished != null;
    public static int keyboardTicks;

    public static bool showAgeNotice;
    public static Image? ageIcon;

    /// <summary>The next tick goes back to the server list.</summary>
    public static bool resetToLoginPending;

    public GameCanvas()
    {
        checkRecords();
        init();
    }

    /// <summary>Another version of the program, or of its texts, may have left records that no longer fit.</summary>
    static void checkRecords()
    {
        const int TextVersion = 2, HasRun = 1;
        ServerListScreen.takeOverResources();
        int texts = RecordStore.loadInt("languageVersion"), program = RecordStore.loadInt(GameMidlet.version);
        if (texts == TextVersion && program == HasRun)
            return;
        if (texts != -1 || program != HasRun)
            Main.main?.doClearRMS();
        RecordStore.saveInt("languageVersion", TextVersion);
        RecordStore.saveInt(GameMidlet.version, HasRun);
    }

    public void init()
    {
        instance = this;
        measure();
        TextFont.initFonts();
        Screen.itemHeight = TextFont.mainFont.getHeight() + 8;
        msgDlg = new MessageDialog();
        GamePanel.panelWidth = Math.Min(176, screenWidth);
        panel = new GamePanel();

        loadClientType();
        loadSharedImages();
        loadButtonImages();
        loadSettings();

        GameUtil.initTables();
        IconImageStore.makePlaceholder();
        InfoBubble.getInstance().resetPortraits();
        serverListScreen = new ServerListScreen();
        ServerListScreen.createDeleteDataButton();
        serverPickScreen = new ServerPickScreen();
    }

    static void measure()
    {
        screenWidth = DisplayZoom.instance.getCanvasWidth();
        screenHeight = DisplayZoom.instance.getCanvasHeight();
        (halfWidth, halfHeight) = (screenWidth / 2, screenHeight / 2);
        isTouch = true;
        isWidthAbove239 = screenWidth > 239;
        isWidthUpTo319 = screenWidth <= 319;

        if (screenHeight <= 160)
            FramePainter.bottomBarHeight = 15;
    }

    static void loadClientType()
    {
        int stored = RecordStore.loadInt("clienttype");
        if (stored > 7)
            RecordStore.saveInt("clienttype", SystemUtil.clientType);
        else if (stored != -1)
            SystemUtil.clientType = stored;
    }

    static void loadSettings()
    {
        lowGraphic = TextFont.isPlain = RecordStore.loadInt("lowGraphic") == 1;
        GameScreen.showServerChat = RecordStore.loadInt("serverchat") != 1;
        GameScreen.analogOn = RecordStore.loadInt("analog") == 1 ? 1 : 0;
        // what the player never switched off is on
        isPlaySound = RecordStore.loadInt("isPlaySound") != 0;
        Char.showOwnAura = RecordStore.loadInt("isPaintAura") != 0;
        Char.showOwnBadge = RecordStore.loadInt("isPaintAura2") != 0;
    }

    /// <summary>True while the client waits for the server.</summary>
    public static bool shouldQuitOnPause() => WaitBox.isShowing || Char.awaitingMap || LoginScreen.isWaiting;

    /// <summary>Ends the game that was played and shows the screen, for another login.</summary>
    public static void doResetToLoginScr(Screen? target)
    {
        try
        {
            forgetGame();
            MainSession.gI().close();
            forgetMessages(); // what was open in the game has taken its leave of the old server
        }
        catch (Exception e)
        {
            ErrorLog.once("reset to the login", e);
        }
        target?.switchToMe();
    }

    /// <summary>Whoever plays next finds what a fresh start shows; switches, settings, tables and pictures stay.</summary>
    internal static void forgetGame()
    {
        GameEvents.heroLeft.tell();
        LoginScreen.isWaiting = showAgeNotice = false;
        Controller.resourceUpdateActive = false;

        Char.clearMyChar();
        Char.currentSpeech = null;
        GameScreen.clearInstance();
        QuestGuidePointer.reset();
        MobCaptcha.reset();
        SkillEffectList.clearAll();
        AnimEffectLayers.effects.removeAllElements();
        BackgroundEffect.effects.removeAllElements();
        // the pictures stay while there is room, but no map needs them now
        MapDecor.mapPictureIds.removeAllElements();
        AnimEffect.usedIds.removeAllElements();
        Monster.mapTemplateIds.removeAllElements();
        TileMap.waypoints.removeAllElements();
        PopupPainter.labels.removeAllElements();
        // the start screens' background must load, whatever variant the map had
        TileMap.backgroundType = 0;
        TileMap.loadedBackgroundId = -1;

        WaitBox.hide();
        SpeechPopup.current = SpeechPopup.modal = null;
        SpeechPopup.scroll = null;
        SpeechPopup.dropWaiting();
        CreateCharacterScreen.reset();
        LuckyWheelScreen.reset();
        InputFormScreen.reset();
        TwoFieldForm.reset();
        ChatInputPopup.reset();
        if (currentDialog == inputDlg)
            currentDialog = null;
        inputDlg = null;
        menu = new();
        panel.close(); // says goodbye to whoever trades
        (panel, panel2) = (new(), null);
        // what the server still owed is asked for anew
        ShortIdRegistry.reset();
        MapDecor.forgetMissing();
        Monster.forgetMissingSprites();
        AnimEffect.forgetMissingData();
        IconImageStore.forgetMissing();
        PictureRequests.reset();
        MapMessages.reset();
        StoredImage.endGame();

        GameScreen.resetView(true, -1, -1);
        GameScreen.camX = 100;
        if (DrawContext.zoomLevel == 1)
            IconImageStore.reset();
    }

    /// <summary>They come anew from their records, or from the server.</summary>
    internal static void forgetPictures(Predicate<Image> isMeant)
    {
        IconImageStore.forget(isMeant);
        NamedImageCache.forget(isMeant);
        AnimEffect.forgetData(isMeant);
        Monster.releaseUnusedSprites();
        MapDecor.forget(isMeant);
        scenery.forgetLast();
    }

    public static void reset()
    {
        instance = null!;
        (currentScreen, currentDialog, msgDlg, inputDlg) = (null, null, null!, null);
        (menu, panel, panel2, activePanel) = (new(), null!, null, false);
        (serverListScreen, serverPickScreen, loginScreen, identityFormScreen) = (null!, null!, null, null);
        timeNow = lastPulseShort = lastPulseLong = 0;
        gameTick = keyboardTicks = 0;
        pulseShort = pulseLong = false;
        screenWidth = screenHeight = halfWidth = halfHeight = 0;
        isTouch = lowGraphic = TextFont.isPlain = isPlaySound = resetToLoginPending = showAgeNotice = isRefusalTold = false;
        ageIcon = null;
        spinnerImage = clearIconImage = null;
        resetInput();
        resetBackground();
    }
}
