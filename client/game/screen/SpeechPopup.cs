namespace Quorvane.Game;

/// <summary>The text box in which an NPC speaks; also a plain holder of marked-up lines for other screens.</summary>
public sealed partial class SpeechPopup : OverlayEffect, IActionListener
{
    const int LineHeight = 12, NarrowestBesideMenu = 160;
    /// <summary>Updates that a popup without a time limit of its own lives.</summary>
    const int LongLife = 100000;
    const int GuideCharId = 5;
    const int ActionOpenLink = 1000, ActionClose = 1001, ActionNextPage = 8000;

    /// <summary>The shown page of a paged dialogue.</summary>
    public static SpeechPopup? current;
    /// <summary>The scrollable notice.</summary>
    public static SpeechPopup? modal;
    public static ScrollList? scroll;
    /// <summary>A dialogue that waits until the current one is over.</summary>
    public static string? pendingText;
    public static Npc? pendingSpeaker;
    /// <summary>Updates until the next page may be asked for.</summary>
    public static int inputDelay;
    /// <summary>Stars from this index on are drawn in their second look.</summary>
    public static int starLimit = 7;
    public static int dragScrollY;
    public static long lastTickTime;

    public int width = 100, lifeTicks, x, y, height, maxScroll;
    public string[] lines = [];
    public Npc? speaker;
    public int pageIndex;
    public string[]? pages;
    public CommandButton? centreCommand, leftCommand, rightCommand;
    public sbyte starsFilled, starSlots;
    public int countdown;
    /// <summary>Pixels by which the text stands higher.</summary>
    public int textLift;
    public int iconId;
    /// <summary>On sand in a drawn frame that stands out a little on both sides, not in a speech bubble.</summary>
    public bool isFramed;
    /// <summary>The lines move by keys and drag.</summary>
    public bool dragScroll;
    public int dragDelta, lastDragY;

    public static new void reset()
    {
        current = modal = null;
        scroll = null;
        dropWaiting();
        inputDelay = dragScrollY = 0;
        starLimit = 7;
        lastTickTime = 0;
    }

    /// <summary>Shows a text; it retires the popup of whoever spoke before.</summary>
    public static SpeechPopup show(string text, int lifeTicks, Npc? speaker)
    {
        inputDelay = 10;
        var (lines, width) = wrapped(text);
        var popup = new SpeechPopup { speaker = speaker, lifeTicks = lifeTicks, lines = lines, width = width };
        popup.height = heightFor(lines.Length);
        if (GameCanvas.menu.showing)
            popup.scrollWhenHigher(mostHeight);
        popup.height = Math.Min(popup.height, mostHeight);
        Char.currentSpeech = popup;
        mainEffects.addElement(popup);
        if (speaker?.charId == GuideCharId)
            GameScreen.infoBubbleA.addInfo("", InfoBubbleBox.TypePersistent);
        lastTickTime = SystemUtil.currentTimeMillis();
        return popup;
    }

    /// <summary>What doesn't fit into this height moves by keys and drag.</summary>
    public void scrollWhenHigher(int highest)
    {
        if (height <= highest)
            return;
        int head = LineHeight - textLift, shownLines = (highest - head - footHeight) / LineHeight;
        height = head + shownLines * LineHeight + footHeight;
        maxScroll = Math.Max(0, (lines.Length - shownLines) * LineHeight);
        dragScroll = true;
        dragScrollY = 0;
    }

    static (string[] lines, int width) wrapped(string text)
    {
        var beside = wrapped(text, widthFor(text, besideMenu: true));
        // it stands above the menu, and may be as wide as it needs
        return beside.lines.Length > mostLines ? wrapped(text, widthFor(text, besideMenu: false)) : beside;
    }

    /// <summary>The box is as wide as its lines need, but for the portrait and the button.</summary>
    static (string[] lines, int width) wrapped(string text, int mostWidth)
    {
        const int Narrowest = 170, Margins = 24;
        string[] lines = TextFont.regularRed.splitEvenly(text, mostWidth - 10);
        return (lines, Math.Min(mostWidth, Math.Max(Narrowest, lines.Select(TextFont.regularRed.getWidth).DefaultIfEmpty().Max() + Margins)));
    }

    static int heightFor(int lines) => LineHeight * lines + 25;

    static int mostHeight => GameCanvas.screenHeight - 80;

    /// <summary>More would run out of the box, over the buttons below it.</summary>
    static int mostLines => Math.Max((mostHeight - 13) / LineHeight, 1);

    static int widthFor(string text, bool besideMenu)
    {
        if (GameCanvas.screenWidth == 128)
            return 128;
        if (text.Length <= 9)
            return 64;
        int screen = GameCanvas.screenWidth - 30, menu = besideMenu && GameCanvas.menu.showing ? GameCanvas.menu.visibleWidth : 0;
        // a menu as wide as the screen would leave a single letter in each line
        return Math.Min(320, Math.Max(screen - menu, Math.Min(NarrowestBesideMenu, screen)));
    }

    public static SpeechPopup showWithIcon(string text, int lifeTicks, Npc? speaker, int iconId)
    {
        var popup = show(text, lifeTicks, speaker);
        popup.iconId = iconId;
        popup.height += 15;
        return popup;
    }

    /// <summary>A dialogue; its pages are the lines of the text.</summary>
    public static void showPages(string text, int lifeTicks, Npc? speaker)
    {
        string[] pages = [.. text.Split('\n').SelectMany(partsOf)];
        current = show(pages[0], lifeTicks, speaker);
        current.pages = pages;
        current.fitToPages(pages);
        current.centreCommand = new CommandButton(pages.Length == 1 ? TextTable.close : TextTable.continueCmd, current, ActionNextPage, null,
            GameCanvas.screenWidth / 2 - 35, GameCanvas.screenHeight - 35);
        SoundAndOptions.gI().playPopup();
    }

    /// <summary>As wide as the widest and as high as the highest, so that the speaker's portrait stays where it is.</summary>
    void fitToPages(string[] pages)
    {
        var sizes = Array.ConvertAll(pages, wrapped);
        width = sizes.Max(static size => size.width);
        height = Math.Min(heightFor(sizes.Max(static size => size.lines.Length)), mostHeight);
    }

    /// <summary>In a low window a long page becomes several.</summary>
    static IEnumerable<string> partsOf(string page)
    {
        string[] lines = TextFont.regularRed.splitFontArray(page, widthFor(page, besideMenu: false) - 10);
        return lines.Length <= mostLines ? [page] : lines.Chunk(mostLines).Select(part => string.Join('\n', part));
    }

    /// <summary>A dialogue that begins when the current one is over.</summary>
    public static void queuePages(string text, Npc? speaker)
    {
        pendingText = text;
        pendingSpeaker = speaker;
        if (current == null)
            showPending();
    }

    /// <summary>A menu drops the dialogue that it meets; the next one doesn't wait for that one's end.</summary>
    public static void showWaiting()
    {
        if (pendingText != null && current == null && !GameCanvas.menu.showing)
            showPending();
    }

    public static void dropWaiting()
    {
        pendingText = null;
        pendingSpeaker = null;
    }

    static void showPending()
    {
        var (text, speaker) = (pendingText!, pendingSpeaker);
        dropWaiting();
        showPages(text, LongLife, speaker);
    }

    /// <summary>A long notice that the player scrolls and closes; it may offer an address to open.</summary>
    public static void showScrollable(string text, int lifeTicks, Npc speaker, string? address = null, string caption = "")
    {
        var popup = show(text, lifeTicks, speaker);
        modal = popup;
        if (speaker.charId != GuideCharId)
            GameScreen.infoBubbleA.enabled = false;
        popup.pages = [text];
        popup.textLift = 5;
        popup.x = GameCanvas.screenWidth / 2 - popup.width / 2 - 1;
        popup.y = GameCanvas.screenHeight - popup.height - 20;
        scroll = new ScrollList();
        scroll.setup(popup.lines.Length, LineHeight, popup.x, popup.y - popup.textLift + LineHeight, popup.width + 2, popup.height - 25, true, 1);
        popup.setNoticeCommands(address, caption);
        SoundAndOptions.gI().playPopup();
    }

    void setNoticeCommands(string? address, string caption)
    {
        int middle = GameCanvas.screenWidth / 2, top = GameCanvas.screenHeight - 35;
        var close = new CommandButton(TextTable.close, this, ActionClose, null, middle - CommandButton.ButtonWidth / 2, top);
        leftCommand = close;
        if (address == null)
            return;
        leftCommand = new CommandButton(caption, this, ActionOpenLink, address, middle - CommandButton.ButtonWidth - 2, top);
        rightCommand = close;
        close.x = middle + 2;
    }

    public override void update()
    {
        GameScreen.infoBubbleA.enabled = scroll == null;
        scroll?.update();
        place();
        if (lifeTicks >= 1)
            lifeTicks--;
        if (inputDelay >= 1)
            inputDelay--;
        if (lifeTicks == 0 || speaker != null && Char.currentSpeech != this)
        {
            topEffects.removeElement(this);
            mainEffects.removeElement(this);
        }
    }

    /// <summary>On top of the menu, else above the command bar, else at the bottom edge.</summary>
    void place()
    {
        textLift = 0;
        x = GameCanvas.screenWidth / 2 - width / 2 - 1;
        var screen = GameScreen.getInstance();
        if (GameCanvas.menu.showing)
        {
            y = GameCanvas.menu.menuY - height;
        }
        else if ((screen.right ?? screen.left ?? screen.center ?? centreCommand ?? leftCommand) != null)
        {
            textLift = 5;
            y = GameCanvas.screenHeight - height - 20;
        }
        else
        {
            y = GameCanvas.screenHeight - height - 5;
        }
    }

    public void perform(int actionId, object? parameter)
    {
        switch (actionId)
        {
            case ActionOpenLink:
                openLink((string)parameter!);
                break;
            case ActionClose:
                close();
                break;
            case ActionNextPage when inputDelay <= 0 && current != null:
                showNextPage(current);
                break;
        }
    }

    static void openLink(string address)
    {
        GameMidlet.platformRequest(address);
        if (!Main.isPC)
            GameMidlet.quitApp();
        GameCanvas.endDlg();
        if (Main.isPC)
            close();
    }

    static void close()
    {
        scroll = null;
        modal = null;
        Char.currentSpeech = null;
        GameScreen.infoBubbleA.enabled = true;
    }

    static void showNextPage(SpeechPopup page)
    {
        int next = page.pageIndex + 1;
        if (next < page.pages!.Length)
        {
            current = show(page.pages[next], page.lifeTicks, page.speaker);
            (current.pages, current.pageIndex, current.centreCommand) = (page.pages, next, page.centreCommand);
            (current.width, current.height) = (page.width, page.height);
            return;
        }
        Char.currentSpeech = null;
        current = null;
        GameScreen.infoBubbleA.enabled = true;
        if (pendingText != null)
            showPending();
    }

    /// <summary>While the guide speaks, its portrait stands in a notice that never ends, and others wait behind it.</summary>
    public static void endGuideNotice()
    {
        var box = GameScreen.infoBubbleA.box;
        if (box.current is not { time: InfoBubbleBox.PersistentTime } notice || isGuideSpeaking())
            return;
        box.shownFrames = 0;
        notice.time = 10;
    }

    static bool isGuideSpeaking()
    {
        for (int i = 0; i < mainEffects.size(); i++)
            if (mainEffects.elementAt(i) is SpeechPopup { speaker.charId: GuideCharId })
                return true;
        return false;
    }
}
