namespace Quorvane.App;

/// <summary>
/// What the player has seen. A press is meant for what lay there when it began: whatever appears meanwhile takes nothing of it.
/// A key that is hammered began with its first press, so it reaches something new only after a pause; so does a click in the same place,
/// unless all has stayed as it is for so long that whoever goes on must have seen it.
/// </summary>
static class Sight
{
    const int HammerPause = 500, DoubleClick = 300, Glance = 50, LongSeen = 1500, SamePlace = 9;
    /// <summary>As the last key: whichever comes next belongs to the same series.</summary>
    const int AnyKey = -1;

    /// <summary>What can take keys and taps. What slides out is gone; the pages of one speech are one thing.</summary>
    readonly record struct View(object? speech, object? dialog, object? menu, object? panel, object? screen, object? invitation,
        object? notice, object? letter, object? chatBox, object? rows)
    {
        public object? top => speech ?? dialog ?? menu ?? panel ?? screen;

        /// <summary>
        /// The chat box takes a letter that is typed before it can be seen, but no tap. A menu lies over it.
        /// Another list may take the place of the one that was tapped, in the same panel.
        /// </summary>
        public object? topForTaps => speech ?? dialog ?? menu ?? chatBox ?? rows ?? top;

        /// <summary>Nothing lies over the panel, and nobody writes there.</summary>
        public bool isList => panel != null && top == panel && chatBox == null;

        public bool shows(object? thing) =>
            thing == speech || thing == dialog || thing == menu || thing == panel || thing == screen || thing == invitation
            || thing == notice || thing == letter || thing == rows;
    }

    /// <summary>The last frame; and what could be seen when the pointer went down, and when the last key was first pressed.</summary>
    static View seen, pointerSaw, keySaw;
    static int lastKey;
    static long lastKeyTime, menuTime, seenTime;
    static (int x, int y, long time) lastPress;

    /// <summary>When the player last pressed anything.</summary>
    public static long lastActTime => Math.Max(lastKeyTime, lastPress.time);

    static GamePanel? openPanel => GameCanvas.panel is { isShown: true, slideTarget: 0 } panel ? panel : null;

    static View now => new(
        (SpeechPopup.modal ?? SpeechPopup.current)?.pages,
        GameCanvas.currentDialog?.lines,
        GameCanvas.menu.isOpen ? GameCanvas.menu.items : null,
        openPanel,
        GameCanvas.currentScreen?.choices,
        (GameCanvas.currentScreen as GameScreen)?.inviteDialog,
        GameScreen.infoBubbleA.canClose() ? GameScreen.infoBubbleA : null,
        GameScreen.infoBubbleB.canReply() ? GameScreen.infoBubbleB.box.current : null,
        opened(ChatInputPopup.instance) ?? opened(GameCanvas.panel?.chatInput) ?? opened(GameCanvas.panel2?.chatInput),
        openPanel?.layer ?? (object?)openPanel?.list);

    static ChatInputPopup? opened(ChatInputPopup? box) => box is { isOpen: true } ? box : null;

    /// <summary>A frame has been shown.</summary>
    public static void look()
    {
        View view = now;
        if (view != seen || GameCanvas.menu is { showing: true, isOpen: false }) // it still hides what it has left
            seenTime = SystemUtil.currentTimeMillis();
        if (view.menu != seen.menu)
            menuTime = seenTime;
        seen = view;
    }

    public static void pointerPressed(int x, int y)
    {
        long time = SystemUtil.currentTimeMillis();
        // what the last click has uncovered is nothing new; but many click twice on a message, and the second click would close the list below it
        bool mayClose = pointerSaw.dialog != null && seen.topForTaps is not GameScreen || pointerSaw.speech != null && seen.isList;
        int pause = pointerSaw.shows(seen.topForTaps) && !mayClose ? DoubleClick : HammerPause;
        if (time - lastPress.time > pause || time - seenTime >= LongSeen || Math.Abs(x - lastPress.x) > SamePlace || Math.Abs(y - lastPress.y) > SamePlace)
            pointerSaw = seen;
        (lastPress, lastKey) = ((x, y, time), 0);
    }

    public static void keyPressed(int key)
    {
        long time = SystemUtil.currentTimeMillis();
        bool isNew = key != lastKey && lastKey != AnyKey || time - lastKeyTime >= HammerPause;
        // Enter in a list opens a row's menu and chooses from it: whoever goes on pressing means both, but only once
        bool choosesFromRow = keySaw.isList && GameCanvas.menu.isOfRow && seen.menu is { } menu && seen.top == menu && time - menuTime >= Glance;
        if (isNew || choosesFromRow)
            keySaw = seen;
        (lastKey, lastKeyTime) = (isNew ? key : lastKey, time);
    }

    /// <summary>A line has been taken away from whoever writes it. The rest is typed before they know, and means nothing else.</summary>
    public static void lineLost() => (keySaw, lastKey, lastKeyTime) = (default, AnyKey, SystemUtil.currentTimeMillis());

    /// <summary>Before a step: drops what the player meant for something else.</summary>
    public static void dropMistaken()
    {
        View view = now;
        if (!keySaw.shows(view.top))
            GameCanvas.dropKeys();
        View saw = closesPanel && pointerSaw.panel == view.panel ? pointerSaw with { rows = view.rows } : pointerSaw;
        if (saw.topForTaps != view.topForTaps && (GameCanvas.isPointerDown || GameCanvas.isPointerClick))
            GameCanvas.clearAllPointerEvent();
    }

    /// <summary>The button that closes a list stays where it is when the list behind it comes back.</summary>
    static bool closesPanel => openPanel is { layer: null, closeButton.isUnderPointer: true };

    /// <summary>The press has closed what it fell on. The second one of a double click is not meant for the map behind it.</summary>
    public static void endPress() => pointerSaw = default;

    /// <summary>The same for a key. Whoever presses it again after a look is heard.</summary>
    public static void endKey() => (keySaw, lastKeyTime) = (default, lastKeyTime - (HammerPause - DoubleClick));

    /// <summary>The next press is one of its own, wherever and however soon it comes.</summary>
    public static void endSeries() => lastPress.x = -SamePlace - 1;

    /// <summary>For what lies beside the rest, as an invitation does.</summary>
    public static bool isTapFor(object thing) => pointerSaw.shows(thing);
    public static bool isKeyFor(object thing) => keySaw.shows(thing);

    /// <summary>Whoever hammers a key through somebody's pages and choices means no new talk at their end.</summary>
    public static bool isKeyForTalk => keySaw.speech != null || keySaw.menu != null;

    public static void reset()
    {
        seen = pointerSaw = keySaw = default;
        lastKey = 0;
        lastKeyTime = menuTime = seenTime = 0;
        lastPress = default;
    }
}
