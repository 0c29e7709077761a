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

    /// <summary>Another object when all that can be chosen here is replaced.</summary>
    public virtual object? choices => this;

    /// <summary>Stays open when the hero comes to a new map: who fills in a form or looks through the cards goes on.</summary>
    public virtual bool outlastsMap => false;

    public virtual void update() { }

    /// <summary>Another screen takes this one's place.</summary>
    public virtual void onHide() { }

    /// <summary>Every key that is pressed while no dialog is open.</summary>
    public virtual void keyHook(int keyCode) { }

    /// <summary>Keys and taps of the command bar.</summary>
    public virtual void updateKey() => Input.performBar(left, center, right);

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
        if (dialog.center != null && isPointerInArea(CentreArea) && command == dialog.center && Input.isTap)
            return true;
        if (dialog.left != null && isPointerInArea(LeftArea) && command == dialog.left && Input.isTap)
            return true;
        return dialog.right != null && isPointerInArea(RightArea) && Input.isTap
            && (command == dialog.right || command == ChatInputPopup.instance?.right);
    }

    static bool isScreenCommandTouched(CommandButton command)
    {
        var screen = GameCanvas.currentScreen;
        if (command == screen?.left && isPointerInArea(LeftArea) && Input.isTap)
            return true;
        if (command == screen?.right && isPointerInArea(RightArea) && Input.isTap)
            return true;
        // an open speech popup shows its one command in the centre
        return (command == screen?.center || SpeechPopup.current != null) && isPointerInArea(CentreArea) && Input.isTap;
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

    protected static bool areCommandsCovered =>
        ChatInputPopup.instance is { isOpen: true } || GameCanvas.currentDialog != null || GameCanvas.menu.showing;

    /// <summary>Paints the command bar; screens paint themselves first.</summary>
    public virtual void paint(DrawContext g)
    {
        GameCanvas.toOrigin(g);
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight + 1);
        if (!areCommandsCovered)
            GameCanvas.framePainter.paintCommandBar(g, left, center, right);
    }

    /// <summary>Makes this the current screen; no key or tap of the old one reaches it.</summary>
    public virtual void switchToMe()
    {
        GameCanvas.clearKeys();
        GameCanvas.takeUnclaimedText();
        if (this is not GameScreen)
            GameCanvas.panel?.close(); // it would lie over this one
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
