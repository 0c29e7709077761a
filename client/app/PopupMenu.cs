namespace Quorvane.App;

/// <summary>The one choice menu: a row of square buttons that slides up from the bottom edge over the current screen.</summary>
public class PopupMenu
{
    const int LineHeight = 14, LowestLine = 11, Rim = 10, ArrowWidth = 16, ArrowHeight = 16;
    // frames from the choice to the slide-out: the tapped item is seen first
    const int TapDelay = 10, LongPressDelay = 1, KeyDelay = 2;
    /// <summary>Steps before anybody has seen what has appeared, and the milliseconds in which it is expected.</summary>
    const int Glance = 6, QuickAnswer = 300;

    /// <summary>The kind of what a server offers.</summary>
    public const int Offered = 2;

    public static Image? itemImage, itemImageSelected;

    /// <summary>Open, or sliding in or out.</summary>
    public bool showing;
    public ObjectList<CommandButton> items = new();
    /// <summary>The highlighted item, -1 for none.</summary>
    public int selected;
    /// <summary>Where the row rests.</summary>
    public int menuX, menuY;
    public int itemWidth = 60, itemHeight = 60;
    /// <summary>Width of the row that can be touched.</summary>
    public int visibleWidth;
    /// <summary>The server requires an answer.</summary>
    public bool noCancel;
    /// <summary>It belongs to a row of the panel, and goes with it.</summary>
    public bool isOfRow;
    /// <summary>When the player last asked for what a server offers.</summary>
    long askTime;
    /// <summary>It came long after that. Whoever asks again just then neither chooses what it begins with nor closes it.</summary>
    bool isLate;
    /// <summary>What the soft keys stand for; the corner of the second can be tapped too.</summary>
    public CommandButton selectCommand = new(), closeCommand = new();

    readonly ScrollList row = new();
    int[] itemY = [];
    /// <summary>Frames of the current slide; item i starts at frame i.</summary>
    int slideFrame;
    bool closing, closeWithChoice;
    /// <summary>It still waits for a choice.</summary>
    public bool isOpen => showing && !closing && pendingPerform == 0;
    int pendingPerform;

    public static void loadImages()
    {
        itemImage = GameCanvas.loadImage("/mainImage/myTexture2dbtMenu1.png");
        itemImageSelected = GameCanvas.loadImage("/mainImage/myTexture2dbtMenu2.png");
    }

    /// <summary>Shows the commands; nothing while the menu is shown already. All kinds look the same.</summary>
    public void open(ObjectList<CommandButton> items, int kind)
    {
        if (showing)
            return;
        if (items.size() == 1 && items.firstElement().caption == TextTable.talk)
        {
            selected = 0;
            items.firstElement().performAction();
            WaitBox.startWait();
            return;
        }
        SoundAndOptions.gI().playMenuOpen();
        closeSpeech();
        WaitBox.hide();
        if (items.size() == 0)
            return;

        this.items = items;
        for (int i = 0; i < items.size(); i++)
            prepare(items.elementAt(i)!);
        layoutRow();
        selectCommand = new CommandButton(TextTable.select, 0);
        closeCommand = new CommandButton(TextTable.close, 0, GameCanvas.screenWidth - 71, GameCanvas.screenHeight - Screen.commandHeight + 1);
        noCancel = isOfRow = closing = closeWithChoice = false;
        isLate = kind == Offered && SystemUtil.currentTimeMillis() - askTime > QuickAnswer;
        slideFrame = pendingPerform = 0;
        selected = GameCanvas.isTouch && !Main.isPC ? -1 : 0;
        showing = true;
    }

    /// <summary>Beside the row of the panel that the commands are for.</summary>
    public void open(ObjectList<CommandButton> items, int x, int y)
    {
        if (showing)
            return;
        open(items, 3);
        isOfRow = true;
        menuX = Math.Clamp(x, 1, Math.Max(1, GameCanvas.screenWidth - visibleWidth - 1));
        menuY = Math.Min(y, GameCanvas.screenHeight - itemHeight);
    }

    public void openNoCancel(ObjectList<CommandButton> items, int kind)
    {
        // the menu that is shown already stays as it is
        if (showing)
            return;
        open(items, kind);
        noCancel = true;
    }

    static void closeSpeech()
    {
        SpeechPopup.current = null;
        OverlayEffect.mainEffects.removeWhere(static effect => effect is SpeechPopup);
    }

    void prepare(CommandButton item)
    {
        item.playClickSound = false;
        item.captionLines = TextFont.boldBrown.splitEvenly((item.caption ?? "").Trim(), itemWidth - 11);
        if (SystemUtil.isDebug)
            DebugLog.log("c caption= " + item.caption);
    }

    void layoutRow()
    {
        int screenW = GameCanvas.screenWidth, rowWidth = items.size() * itemWidth;
        menuX = Math.Max(1, (screenW - rowWidth) / 2);
        menuY = GameCanvas.screenHeight - itemHeight - 2;
        visibleWidth = Math.Min(rowWidth - 1, screenW - 2);
        itemY = new int[items.size()];
        Array.Fill(itemY, GameCanvas.screenHeight);

        row.clear();
        row.setup(items.size(), itemWidth, menuX, menuY, visibleWidth, itemHeight, false, items.size());
        row.maxX = Math.Max(0, rowWidth - screenW);
    }

    /// <summary>The last item is still on its way in or out.</summary>
    public bool isSliding() => closing ? itemY[^1] < GameCanvas.screenHeight : itemY[^1] > menuY;

    public void expectAnswer() => askTime = SystemUtil.currentTimeMillis();

    bool isUnseen => isLate && isSliding() && slideFrame <= Glance;

    /// <summary>Slides and waits for a pending choice; once per frame, before <see cref="update"/>.</summary>
    public void animate()
    {
        row.update();
        slideFrame++;
        if (closing)
            slideOut();
        else
            slideIn();
        if (!showing || isSliding() || pendingPerform == 0 || row.dragging || --pendingPerform > 0)
            return;

        if (selected < 0)
        {
            WaitBox.hide();
            return;
        }
        closing = closeWithChoice = true;
        dropDetails();
    }

    void slideIn()
    {
        for (int i = 0; i < itemY.Length && i < slideFrame; i++)
        {
            int rest = itemY[i] - menuY;
            if (rest > 0)
                itemY[i] -= Math.Max(1, rest / 2);
        }
        if (itemY[^1] <= menuY)
            slideFrame = 0;
    }

    void slideOut()
    {
        int bottom = GameCanvas.screenHeight;
        for (int i = 0; i < itemY.Length && i < slideFrame; i++)
        {
            if (itemY[i] < bottom)
                itemY[i] += ((bottom - itemY[i]) >> 1) + 2;
        }
        if (itemY[^1] < bottom)
            return;
        slideFrame = 0;
        onClosed();
    }

    /// <summary>Keys and pointer; once per frame.</summary>
    public void update()
    {
        if (!showing || isTeleporting())
            return;
        bool blocked = gameScreen is { inputBlocked: true };
        if (!closing)
            updateKeys(blocked);
        if (!closing)
            updatePointer(blocked);

        // nothing may reach the screen under the menu, not while it slides either
        GameCanvas.clearKeys();
    }

    void updateKeys(bool blocked)
    {
        var keys = GameCanvas.keyPressed;
        if (isUnseen && (keys[KeySlot.fire] || keys[KeySlot.leftSoft]))
        {
            keys[KeySlot.fire] = keys[KeySlot.leftSoft] = false;
            Sight.endKey();
        }
        if (details is { dragScroll: true } text && (keys[KeySlot.up] || keys[KeySlot.down]))
            text.scrollBy(keys[KeySlot.up] ? -1 : 1);
        else if (pendingPerform == 0 && (keys[KeySlot.up] || keys[KeySlot.left]))
            select(selected <= 0 ? items.size() - 1 : selected - 1);
        else if (pendingPerform == 0 && (keys[KeySlot.down] || keys[KeySlot.right]))
            select(selected >= items.size() - 1 ? 0 : selected + 1);
        else if (keys[KeySlot.fire])
            pendingPerform = KeyDelay;
        else if (keys[KeySlot.leftSoft] && !blocked)
        {
            pendingPerform = KeyDelay;
            SoundAndOptions.gI().playMenuClose();
        }
        else if ((keys[KeySlot.rightSoft] || !isPointerOnRow() && closeCommand.isTouched()) && !blocked && !noCancel)
            cancel();
    }

    /// <summary>
    /// Whoever has closed it and goes on needn't watch it go, nor whoever has chosen from a row's menu and goes on in the list.
    /// True when the input is for what lies below.
    /// </summary>
    public bool givesWay()
    {
        if (isOpen || !isOfRow && (!closing || closeWithChoice))
            return false;
        bool isPress = GameCanvas.isPointerDown && GameCanvas.isPointerJustDown && (closing || !isPointerOnRow());
        bool isKey = GameCanvas.keyPressed.Contains(true) || GameCanvas.lastPrintableKey >= ' '; // letters have no slot
        if (!isPress && !isKey)
            return false;
        closeWithChoice |= pendingPerform > 0;
        onClosed();
        return true;
    }

    public bool isPointerOnRow() => GameCanvas.isPointerHoldIn(menuX, menuY, visibleWidth, itemHeight);

    void select(int index)
    {
        selected = index;
        isLate = false; // whoever looks for an entry has seen it
        row.targetX = Math.Clamp((index + 1) * itemWidth - GameCanvas.screenWidth / 2, 0, row.maxX);
        if (index == 0 || index == items.size() - 1)
            row.scrollX = row.targetX;
    }

    void updatePointer(bool blocked)
    {
        if (isUnseen && GameCanvas.isPointerDown && !isPointerOnRow())
        {
            Sight.endPress(); // also for the second press of a double click
            return;
        }
        // a tap on the text above the menu scrolls it and closes nothing
        bool taken = details is { } text && GameCanvas.isPointerHoldIn(text.x, text.y, text.width + 2, text.height);
        if (taken)
            details!.updateInput();

        bool isComing = isSliding();
        if (!isComing)
            updateArrows();
        (row.viewX, row.viewY) = (menuX, menuY);
        bool tapBeside = GameCanvas.isPointerClick && !row.dragging && !isPointerOnRow();
        if (tapBeside && !noCancel && !blocked && !taken)
        {
            cancel();
            if (isOfRow)
                Sight.endSeries(); // a second click there means the row
            return;
        }
        if (isComing) // where its squares will be, the player still sees what lies below
            return;

        bool wasDragging = row.dragging, longPressed = row.selected != -1;
        var result = row.handlePointer();
        if (wasDragging || result.isDragging)
            selected = result.selected;
        if (result.tapped && pendingPerform == 0) // whoever goes on tapping needn't wait for longer
            pendingPerform = longPressed ? LongPressDelay : TapDelay;
    }

    /// <summary>What either panel tells of the row whose menu this is, or a long question.</summary>
    static SpeechPopup? details =>
        GameCanvas.panel.itemInfoPopup ?? GameCanvas.panel2?.itemInfoPopup ?? (Char.currentSpeech is { dragScroll: true } question ? question : null);

    public static void scrollDetails(int lines)
    {
        if (details is { dragScroll: true } text)
            text.scrollBy(lines);
    }

    static void dropDetails()
    {
        GameCanvas.panel.itemInfoPopup = null;
        GameCanvas.panel2?.itemInfoPopup = null;
    }

    void cancel()
    {
        GameCanvas.clearAllPointerEvent();
        closing = true;
        closeWithChoice = pendingPerform > 0; // whoever has chosen and goes on hasn't changed their mind
        slideFrame = 0;
        SoundAndOptions.gI().playMenuClose();
    }

    /// <summary>Whoever left the menu without a choice needn't watch it go.</summary>
    public void endCancelled()
    {
        if (closing && !closeWithChoice)
            onClosed();
    }

    /// <summary>Gone at once, and with it what an NPC said to it: nothing else would close that.</summary>
    public void drop()
    {
        if (!showing)
            return;
        showing = false;
        Char.currentSpeech = null;
    }

    /// <summary>The slide-out has ended: the chosen command fires.</summary>
    public void onClosed()
    {
        DebugLog.log("CLOSE MENU");
        closing = showing = false;
        WaitBox.hide();
        dropDetails();

        if (!closeWithChoice || items.elementAt(selected) is not { } chosen)
        {
            Char.currentSpeech = null;
            return;
        }
        SoundAndOptions.gI().playMenuClose();
        expectAnswer();
        chosen.performByItself();
    }

    public void paint(DrawContext g)
    {
        if (isTeleporting())
            return;
        GameCanvas.resetTranslate(g);
        g.translate(-row.scrollX, 0);
        for (int i = 0; i < items.size(); i++)
            paintItem(g, items.elementAt(i)!, menuX + itemWidth * i, itemY[i], i == selected);
        GameCanvas.resetTranslate(g);
        for (int side = -1; side <= 1; side += 2)
            if (goesOn(side) && !isSliding())
                paintArrow(g, side);
    }

    /// <summary>Beyond the left (-1) or the right edge (1).</summary>
    bool goesOn(int side) => side < 0 ? row.targetX > 0 : row.targetX < row.maxX;

    /// <summary>In the corner, clear of the captions.</summary>
    (int x, int y) arrowPlace(int side) => (side < 0 ? 0 : GameCanvas.screenWidth - ArrowWidth, menuY);

    void paintArrow(DrawContext g, int side)
    {
        var (x, y) = arrowPlace(side);
        PopupPainter.paintPopupBox(g, x, y, ArrowWidth, ArrowHeight, 0xFFFFFF, false);
        ScrollArrow.paint(g, side < 0 ? ScrollArrow.Left : ScrollArrow.Right, x + ArrowWidth / 2, y + ArrowHeight / 2, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>A tap on an arrow brings what lies behind its edge.</summary>
    void updateArrows()
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var (x, y) = arrowPlace(side);
            if (goesOn(side) && Input.takeTap(x, y, ArrowWidth, ArrowHeight))
                row.targetX = Math.Clamp(row.targetX + side * (visibleWidth - itemWidth), 0, row.maxX);
        }
    }

    void paintItem(DrawContext g, CommandButton item, int x, int y, bool highlighted)
    {
        g.drawImage(highlighted ? itemImageSelected : itemImage, x + 1, y, AnchorConst.TOP_LEFT);
        var font = highlighted ? TextFont.boldDarkGreen : TextFont.boldBrown;
        var lines = item.captionLines!;
        // long captions move together before they leave the button
        int lineHeight = Math.Clamp((itemHeight - Rim) / Math.Max(1, lines.Length), LowestLine, LineHeight);
        int lineY = y + (itemHeight - lines.Length * lineHeight) / 2 + 1;
        foreach (string line in lines)
        {
            font.drawString(g, line, x + itemWidth / 2, lineY, TextFont.alignCenter);
            lineY += lineHeight;
        }
    }

    static GameScreen? gameScreen => GameCanvas.currentScreen as GameScreen;

    static bool isTeleporting() => gameScreen is { teleportPending: true, fadeRunning: true };

    public static void reset() => itemImage = itemImageSelected = null;
}
