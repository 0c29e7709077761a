namespace Quorvane.Game;

/// <summary>
/// The tabbed panel that slides in over the game: a frame that knows no list by name. <see cref="PanelTypes"/> says what it shows,
/// each list is a <see cref="PanelView"/> in the folder of its topic, with its openers beside it.
/// </summary>
public sealed partial class GamePanel : IActionListener, IChatListener
{
    const int TabHeight = 28, MoneyBarHeight = 16, FullHeader = 50, LowHeader = 19;
    /// <summary>Below this height of the canvas the header shrinks to its first line.</summary>
    const int LowCanvas = 200;
    /// <summary>
    /// Steps in which no speech closes a list that has just opened, and nothing a trade but a choice from it: the player may have meant what was there before.
    /// </summary>
    const int OpenGuard = 20;
    /// <summary>Steps from the choice to what it does: the chosen row is seen first.</summary>
    const int TapDelay = 10, KeyDelay = 2, HoldDelay = 1;

    public const int BorderWidth = 2;
    public static int panelWidth = 240;

    public static void resetStatics() => panelWidth = 240;

    /// <summary>The panel's place; the side panel stands at the right edge.</summary>
    public int x, y, width, height;
    /// <summary>0 at the left edge, 1 at the right.</summary>
    public int position;
    public int headerHeight;
    public int listX, listY, listWidth, listHeight;
    public int tabWidth, tabBarX, tabBarY;

    /// <summary>See <see cref="PanelKind"/>.</summary>
    public int type;
    public int currentTab;
    public string[][] tabNames = [];
    /// <summary>Set by an opener whose tabs come from the server; null takes the type's own.</summary>
    public readonly string[][]?[] tabNamesByType = new string[PanelTypes.count][][];
    public string[][] characterTabs { get; private set; } = [];
    public bool hasClanTab => characterTabs.Length == 5;

    public readonly PanelScroll scroll = new();
    /// <summary>The chosen row, -1 for none.</summary>
    public int selected = -1;
    /// <summary>The one that Enter means: of two panels only that with the keys shows what is chosen.</summary>
    public int markedRow => GameCanvas.activePanel == (this == GameCanvas.panel2) ? selected : -1;
    int[] selectedByTab = [], offsetByTab = [];
    readonly int[] savedTabByType = new int[PanelTypes.count];
    int selectDelay;

    public bool isShown;
    /// <summary>How far the panel is from its place, and where it goes: 0 is open.</summary>
    public int slideX, slideTarget;
    public bool isSliding => slideX != slideTarget;
    /// <summary>On its way out it takes no more input.</summary>
    bool isLeaving => slideTarget > 0;
    int slideRemainder, openGuard;
    Action? afterClosing;

    /// <summary>Whom the panel is about, when that is somebody else.</summary>
    public Char? viewedChar;

    /// <summary>Lies over the panel and takes its input.</summary>
    public PanelLayer? layer;
    public readonly CommandButton closeButton;

    readonly Dictionary<Type, PanelView> views = [];
    PanelType shownType = PanelTypes.get(PanelKind.Character);
    PanelTab shownTab;

    public PanelView list => shownTab.view(this);

    public bool closeOnOutsideTap => layer == null;

    public GamePanel()
    {
        closeButton = new CommandButton("", this, HideAction, null) { flareCentered = true };
        Array.Fill(savedTabByType, -1);
        shownTab = shownType.tab(this, 0);
    }

    /// <summary>This panel's own list of that class; it keeps its state while the panel lives.</summary>
    public T view<T>() where T : PanelView, new()
    {
        if (!views.TryGetValue(typeof(T), out var found))
            views[typeof(T)] = found = new T { panel = this };
        return (T)found;
    }

    /// <summary>The first list among the tabs that can do this; null when none can.</summary>
    public T? find<T>() where T : class
    {
        for (int i = 0; i < tabNames.Length; i++)
            if (shownType.tab(this, i).view(this) is T found)
                return found;
        return null;
    }

    /// <summary>Slides in, or changes what an open panel shows; the tab is the one that was left last.</summary>
    public void open(int type)
    {
        if (isWriting && type != this.type)
        {
            waitingType = type;
            return;
        }
        bool slidesIn = !isShown;
        switchTo(type);
        if (slidesIn)
            slideX = width - 4;
        show();
    }

    public void openAtFirstTab(int type)
    {
        savedTabByType[type] = 0;
        open(type);
    }

    /// <summary>Another type in the open panel; nothing slides.</summary>
    public void switchTo(int type)
    {
        if (isShown && type != this.type)
            leaveList();
        (afterClosing, waitingType) = (null, null); // what waited for the end of another list
        this.type = type;
        if (this == GameCanvas.panel && !isWriting) // new rows of the same list lie beneath the line
            openBeside(PanelTypes.get(type).beside);
        setLayout(position);
        slideX = 0;
        openTab();
    }

    static void openBeside(int? type)
    {
        (GameCanvas.panel2, GameCanvas.activePanel) = (null, false);
        if (type is { } side)
            openSide(side);
    }

    /// <summary>A panel of its own at the right edge; null where there's no room for two.</summary>
    public static GamePanel? openSide(int type)
    {
        if (2 * panelWidth >= GameCanvas.screenWidth)
            return null;
        var side = GameCanvas.panel2 = new GamePanel { type = type, characterTabs = GameCanvas.panel.characterTabs };
        side.setLayout(1);
        side.openTab();
        side.show();
        return side;
    }

    /// <summary>Lays the type out at the left (0) or the right (1) edge, and picks its tab.</summary>
    public void setLayout(int position)
    {
        this.position = position;
        (width, height) = (panelWidth, GameCanvas.screenHeight);
        (x, y) = (position == 0 ? 0 : GameCanvas.screenWidth - width, 0);
        headerHeight = isLow ? LowHeader : FullHeader;
        (listX, listWidth) = (x + BorderWidth, width - 2 * BorderWidth);
        listY = headerHeight + TabHeight + 2;
        listHeight = height - listY - MoneyBarHeight;
        (slideX, slideTarget, slideRemainder) = (width - 4, 0, 0);
        (closeButton.x, closeButton.y) = (x + width - 20, 0);

        shownType = PanelTypes.get(type);
        tabNames = tabNamesByType[type] ?? shownType.names(this);
        tabWidth = width / 5 - 1 + (tabNames.Length <= 4 ? 5 : 0);
        tabBarX = listX + listWidth / 2 - tabNames.Length * tabWidth / 2;
        tabBarY = headerHeight + 2;
        int places = Math.Max(1, tabNames.Length); // an empty shop has no tab, but a list
        selectedByTab = new int[places];
        offsetByTab = new int[places];
        Array.Fill(selectedByTab, noSelection);
        currentTab = Math.Clamp(savedTabByType[type], 0, Math.Max(0, tabNames.Length - 1));
        shownTab = shownType.tab(this, currentTab);
    }

    /// <summary>A task may bring a tab while the panel is open. The last one stays the last one, also when it is shown.</summary>
    public void setCharacterTabs(string[][] names)
    {
        ref int saved = ref savedTabByType[PanelKind.Character];
        if (saved >= 0 && saved == characterTabs.Length - 1)
            saved = names.Length - 1;
        characterTabs = names;
        if (isShown && !isLeaving && type == PanelKind.Character && tabNames.Length != names.Length)
            switchTo(type);
    }

    static int noSelection => GameCanvas.isTouch ? -1 : 0;

    /// <summary>The header has room for one line only, and none for a picture.</summary>
    public bool isLow => height < LowCanvas;

    public void selectTab(int tab)
    {
        if (tab < 0 || tab >= tabNames.Length)
            return;
        selectedByTab[currentTab] = selected;
        currentTab = savedTabByType[type] = tab;
        openTab();
        SoundAndOptions.gI().playPanelSelect();
    }

    /// <summary>Shows the current tab's list where it was left.</summary>
    public void openTab()
    {
        shownTab = shownType.tab(this, currentTab);
        selectDelay = 0;
        scroll.stop();
        list.open();
        selected = selectedByTab[currentTab];
        refreshRows();
        scroll.moveTo(offsetByTab[currentTab]);
    }

    /// <summary>The list's rows have changed: neither selection nor scroll offset may reach beyond them.</summary>
    public void refreshRows()
    {
        scroll.setRange(list.rowCount * list.rowHeight, list.visibleHeight);
        if (selected >= list.rowCount)
            selected = -1;
    }

    public void backToCharacterPanel() => switchTo(PanelKind.Character);

    public void show()
    {
        SpeechPopup.current = null;
        if (type != PanelKind.Character || !WaitBox.awaitsAnswer) // the player's own things are no answer
            WaitBox.hide();
        openGuard = OpenGuard;
        isShown = true;
        SoundAndOptions.gI().playPanelOpen();
        shownType.opened?.Invoke(this);
        QuestGuidePointer.pointAtTaskNpc();
    }

    /// <summary>Back: to the list this one came from, or out of the game's way.</summary>
    /// <param name="isWish">the player's: what they have asked for can be closed at once, but not by a speech that comes with it</param>
    public void hide(bool isWish = true)
    {
        if (this == GameCanvas.panel2)
        {
            GameCanvas.panel.hide();
            return;
        }
        if (openGuard > 0 && !(isWish && type != PanelKind.Trade) || isLeaving || !isShown || isWriting)
            return;
        if (shownType.back is not { } back)
        {
            slideOut();
            return;
        }
        leave();
        back(this);
    }

    /// <summary>Out of the game's way, wherever "back" would lead.</summary>
    public void slideOut()
    {
        if (isLeaving || !isShown || isWriting)
            return;
        leave();
        slideTarget = listWidth;
    }

    /// <summary>The same, and then what was chosen.</summary>
    public void closeAnd(Action whenClosed)
    {
        slideOut();
        if (isShown)
            afterClosing = whenClosed;
        else
            whenClosed();
    }

    /// <summary>Closes at once and without the slide, but not under somebody who writes: for what the player hasn't asked for.</summary>
    public void giveWay()
    {
        if (!isWriting)
            close();
    }

    /// <summary>Closes at once, whoever writes there. What was chosen is forgotten.</summary>
    public void close()
    {
        if (!isShown)
            return;
        interruptWriting();
        leave();
        waitingType = null;
        onClosed(carryOn: false);
    }

    void leave()
    {
        leaveList();
        SoundAndOptions.gI().playPanelSelect();
        (GameCanvas.panel2, GameCanvas.activePanel) = (null, false);
        GameCanvas.clearKeys();
        GameCanvas.clearAllPointerEvent();
        scroll.stop();
    }

    /// <summary>With it goes the menu of its row.</summary>
    void leaveList()
    {
        shownType.left?.Invoke(this);
        itemInfoPopup = null;
        if (GameCanvas.menu.isOfRow)
            GameCanvas.menu.drop();
    }

    void onClosed(bool carryOn)
    {
        isShown = false;
        layer = null;
        var chosen = afterClosing;
        afterClosing = null;
        list.closed();
        viewedChar = null;
        QuestGuidePointer.pointAtTaskNpc();
        if (carryOn)
            chosen?.Invoke();
    }

    public void update()
    {
        if (isPrompting)
        {
            chatInput!.update();
            return;
        }
        if (openGuard > 0)
            openGuard--;
        slide();
        if (!isShown)
            return;
        if (layer != null)
        {
            layer.update();
            return;
        }
        refreshRows();
        scroll.update();
        offsetByTab[currentTab] = scroll.offset;
        if (selectDelay > 0 && slideX == slideTarget && --selectDelay == 0) // a menu would stop the slide
            choose();
        list.update();
    }

    void choose()
    {
        if (WaitBox.holdsBack())
            return;
        (selectedItem, itemInfoPopup) = (null, null);
        list.choose(selected);
    }

    /// <summary>What closes doesn't wait for whoever has the input.</summary>
    public void slideAway()
    {
        if (isShown && isLeaving)
            slide();
    }

    /// <summary>Half of the way in each step.</summary>
    void slide()
    {
        if (slideTarget != slideX && !scroll.isPressed)
        {
            slideRemainder += (slideTarget - slideX) * 4;
            slideX += slideRemainder >> 3;
            slideRemainder &= 15;
            if (Math.Abs(slideTarget - slideX) <= 9)
                slideX = slideTarget;
        }
        if (slideTarget >= listWidth - 10 && slideX >= listWidth - 10)
            onClosed(carryOn: true);
    }
}
