using Quorvane.Automation;
using Quorvane.Engine;

namespace Quorvane.App;

/// <summary>Runs the client: sets it up, then calls its input, steps and frames, each at its pace.</summary>
public partial class Main
{
    /// <summary>Speeds, animations and reading times are made for this pace.</summary>
    public const int StepsPerSecond = 30;
    /// <summary>Steps at start that only serve the record store.</summary>
    const int IdleSteps = 9;

    public static Main? main;
    public static Window window = null!;
    public static DrawContext g = null!;
    public static GameMidlet midlet = null!;
    public const string res = ResourceLoader.folder;
    public static string? mainThreadName { get => HandOff.mainThreadName; set => HandOff.mainThreadName = value; }
    public static bool started, isIpod, isIphone4, isPC, isWindowsPhone, isIPhone;
    public static int typeClient = 4;
    /// <summary>Frames painted a second at most; never more than steps.</summary>
    public static int FPSRate = 60;
    /// <summary>Time scale: the automation plays faster with it.</summary>
    public static int TocDo = 1;
    public static int bgId = 6;
    /// <summary>Spinner frame, 0 to 8.</summary>
    public static int f;
    public static bool isResume;
    public static bool isQuitApp;
    /// <summary>The loop ends after the current step.</summary>
    public static bool quitRequested;

    static readonly (int width, int height) fullSize = (1024, 600), smallSize = (720, 320);

    int screenLevel;
    int updateCount, paintCount, warmupSteps;
    bool isSetUp, isSmallWindow;

    /// <summary>Closes the sessions and ends the program.</summary>
    public static void exit()
    {
        if (isPC)
            main?.quit();
    }

    public static void closeKeyBoard()
    {
        if (KeyboardOpener.keyboardShown)
            forgetKeyboard();
    }

    /// <summary>"ResVersion" tells of the pictures for one zoom level. All else stays: a laptop changes the level whenever it comes to another screen.</summary>
    public void doClearRMS()
    {
        if (!isPC)
            return;
        if (RecordStore.loadInt("lastZoomlevel") != DrawContext.zoomLevel)
            RecordStore.deleteRecord("ResVersion");
        RecordStore.saveInt("lastZoomlevel", DrawContext.zoomLevel);
        RecordStore.saveInt("levelScreenKN", screenLevel);
    }

    /// <summary>Once, on the thread that stays the main one: settings, records and the window.</summary>
    public void start(StartOptions options, bool offScreen = false)
    {
        if (started)
            return;
        started = true;
        main = this;
        Thread.CurrentThread.Name = "Main";
        mainThreadName = Thread.CurrentThread.Name;
        isPC = true;
        SystemUtil.isDebug = options.debug;

        Settings.load(Path.Combine(ResourceLoader.root, "settings.json"));
        Settings.givenServerList = options.serverList;
        if (options.dataFolder != null)
            RecordStore.useDataFolder(options.dataFolder);

        screenLevel = RecordStore.loadInt("levelScreenKN");
        isSmallWindow = options.window == null && screenLevel == 1;
        var (width, height) = options.window ?? (isSmallWindow ? smallSize : fullSize);
        openWindow(width, height, offScreen, options.window != null);
    }

    /// <summary>The window of the next start is the small one.</summary>
    public static bool isSmallWindowStored => RecordStore.loadInt("levelScreenKN") == 1;

    public static void storeOtherWindowSize() => RecordStore.saveInt("levelScreenKN", isSmallWindowStored ? 0 : 1);

    /// <summary>One fixed step: what other threads asked for, then one tick of the canvas.</summary>
    public void step()
    {
        RecordStore.update();
        if (++warmupSteps <= IdleSteps)
            return;

        setsizeChange();
        updateCount++;
        NativeKeyboard.update();
        GameMidlet.gameCanvas.update();
        SoundManager.serveRequests();
        WebRequestPump.update();
        takeText(); // at once: the next letter may be on its way
        f = (f + 1) % 9;
    }

    /// <summary>Before each step: what the player did, what has been loaded, and what the servers sent.</summary>
    public void receive()
    {
        if (warmupSteps <= IdleSteps)
            return;
        pollInput();
        WorkAhead.update();
        MainSession.gI().update();
        AuxSession.gI().update();
    }

    /// <summary>Draws a frame, at most one for each step; false when none was due.</summary>
    public bool paint()
    {
        if (warmupSteps <= IdleSteps || paintCount > updateCount)
            return false;

        // also while nobody sees it: painters move skills and flashes on
        DrawContext.painter = window.beginFrame();
        GameMidlet.gameCanvas.paint(g);
        g.reset();
        window.present();
        Sight.look();
        if (++paintCount == 1)
            tellStartTime();
        return true;
    }

    /// <summary>The one-time set-up, in the first step that isn't idle.</summary>
    public void setsizeChange()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        isPC = true;
        // by the size asked for: at another zoom figures would shrink, and other pictures be needed
        var (width, height) = (window.width, window.height);
        if (isSmallWindow) // it shows less of the world, not smaller figures
            (width, height) = window.pixelsFor(fullSize.width, fullSize.height);
        DisplayZoom.chooseZoom(width, height);
        window.takeGrantedSize(DisplayZoom.SmallestWidth * DrawContext.zoomLevel, DisplayZoom.SmallestHeight * DrawContext.zoomLevel);
        GuiScale.captureScreenSize(window.width, window.height);
        typeClient = 4;

        g = new DrawContext();
        midlet = new GameMidlet();
        TileMap.loadSharedImages();
        FramePainter.loadImages();
        PopupPainter.loadImages();
        GameScreen.loadImages();
        QuestGuidePointer.loadImages();
        PopupMenu.loadImages();
        if (isPC)
            KeyConstants.applyDesktopKeys();
        SoundAndOptions.gI().loadSounds();
        ModHub.listen();
    }

    /// <summary>A phone's system takes the program off the screen, or brings it back.</summary>
    public void pause(bool paused)
    {
        isResume = !paused;
        if (paused && GameCanvas.shouldQuitOnPause())
            isQuitApp = true;
        if (KeyboardOpener.keyboardShown)
            forgetKeyboard();
        if (isQuitApp)
            quit();
    }

    public void quit()
    {
        DebugLog.logWarning("APP QUIT");
        MainSession.gI().close();
        AuxSession.gI().close();
        quitRequested = true;
    }

    static void forgetKeyboard()
    {
        TextField.keyboard?.deactivate();
        TextField.keyboard = null;
    }
}
