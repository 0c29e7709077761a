namespace Quorvane.App;

/// <summary>Base of every full screen, with up to three commands in the bar at the bottom.</summary>
public class Screen
{
    // areas of the command bar
    const int LeftArea = 0, CentreArea = 1, RightArea = 2, NoArea = -1;

    /// <summary>Height of an entry row: the main font's and 8.</summary>
    public static int itemHeight;
    // a place of the command bar, also the default size of a button
    public const int commandWidth = 68, commandHeight = 26;
    /// <summary>Area of the bar under the pointer: 0 left, 1 centre, 2 right, -1 none.</summary>
    public static int selectedCommand = -1;
    /// <summary>The game screen's own button under the pointer, -1 for none.</summary>
    public static int touchedButton = -1;

    public CommandButton? left, center, right;

    public virtual void update() { }

    /// <summary>Another screen takes this one's place.</summary>
    public virtual void onHide() { }

    /// <summary>Every key that is pressed while no dialog is open.</summary>
    public virtual void keyHook(int keyCode) { }

    /// <summary>Keys and taps of the command bar.</summary>
    public virtual void updateKey()
    {
        var screen = GameCanvas.currentScreen;
        // an invisible centre command can be fired, not tapped: it may lie under a visible button
        bool centreTapped = !string.IsNullOrEmpty(screen?.center?.caption) && isCommandTouched(screen.center);
        if (takeCommand(KeySlot.fire, centreTapped))
            center?.performAction();

        var chat = ChatInputPopup.instance;
        if (takeCommand(KeySlot.leftSoft, isCommandTouched(screen?.left)))
            (chat is { showing: true } ? chat.left : left)?.performAction();
        if (takeCommand(KeySlot.rightSoft, isCommandTouched(screen?.right)))
            (chat is { showing: true } ? chat.right : right)?.performAction();
    }

    static bool takeCommand(int key, bool tapped)
    {
        if (!GameCanvas.keyPressed[key] && !tapped)
            return false;
        GameCanvas.keyPressed[key] = false;
        selectedCommand = NoArea;
        GameCanvas.isPointerClick = false;
        return true;
    }

    /// <summary>Whether the command was tapped in this frame; marks the area of the bar under the pointer.</summary>
    public static bool isCommandTouched(CommandButton? command)
    {
        if (command == null)
            return false;
        if (command.x >= 0 && command.y != 0)
            return command.isTouched();

        var dialog = GameCanvas.currentDialog;
        return dialog != null ? isDialogCommandTouched(command, dialog) : isScreenCommandTouched(command);
    }

    static bool isDialogCommandTouched(CommandButton command, DialogBase dialog)
    {
        if (dialog.center != null && isPointerInArea(CentreArea) && command == dialog.center && isTap())
            return true;
        if (dialog.left != null && isPointerInArea(LeftArea) && command == dialog.left && isTap())
            return true;
        return dialog.right != null && isPointerInArea(RightArea) && isTap()
            && (command == dialog.right || command == ChatInputPopup.instance?.right);
    }

    static bool isScreenCommandTouched(CommandButton command)
    {
        var screen = GameCanvas.currentScreen;
        if (command == screen?.left && isPointerInArea(LeftArea) && isTap())
            return true;
        if (command == screen?.right && isPointerInArea(RightArea) && isTap())
            return true;
        // an open speech popup shows its one command in the centre
        return (command == screen?.center || SpeechPopup.current != null) && isPointerInArea(CentreArea) && isTap();
    }

    static bool isPointerInArea(int area)
    {
        int x = area switch
        {
            LeftArea => 0,
            CentreArea => (GameCanvas.screenWidth - commandWidth) >> 1,
            _ => GameCanvas.screenWidth - commandWidth,
        };
        if (!GameCanvas.isPointerHoldIn(x, GameCanvas.screenHeight - commandHeight - 5, commandWidth, commandHeight + 10))
            return false;
        selectedCommand = area;
        return true;
    }

    /// <summary>The pointer went up in this frame and had not been dragged.</summary>
    static bool isTap() => GameCanvas.isPointerJustDown && GameCanvas.isPointerClick;

    /// <summary>Paints the command bar; screens paint themselves first.</summary>
    public virtual void paint(DrawContext g)
    {
        GameCanvas.toOrigin(g);
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight + 1);
        bool covered = ChatInputPopup.instance is { showing: true } || GameCanvas.currentDialog != null || GameCanvas.menu.showing;
        if (!covered)
            GameCanvas.framePainter.paintCommandBar(g, left, center, right);
    }

    /// <summary>Makes this the current screen; no key or tap of the old one reaches it.</summary>
    public virtual void switchToMe()
    {
        GameCanvas.clearKeys();
        GameCanvas.takeUnclaimedText();
        // it would take what is typed, and the place of the buttons
        ChatInputPopup.instance?.close();
        GameCanvas.currentScreen?.onHide();
        GameCanvas.currentScreen = this;
        if (SystemUtil.isDebug)
            DebugLog.log("cur Screen: " + GetType().Name);
    }

    public static void reset()
    {
        itemHeight = 0;
        selectedCommand = touchedButton = NoArea;
    }
}
