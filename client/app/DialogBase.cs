namespace Quorvane.App;

/// <summary>A modal dialog with up to three commands; while one is current it takes all keys and taps.</summary>
public abstract class DialogBase
{
    const int LeftSoftKey = 12, RightSoftKey = 13;

    public CommandButton? left, center, right;

    static int fireKey => Main.isPC ? 25 : 5;

    /// <summary>Makes this the canvas's current dialog.</summary>
    public virtual void show() { }

    public virtual void paint(DrawContext g)
    {
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        GameCanvas.framePainter.paintHook(g);
        GameCanvas.framePainter.paintCommandBar(g, left, center, right);
    }

    public virtual void keyHook(int keyCode)
    {
        int key = keyCode switch
        {
            10 or -5 => fireKey,
            -1 or -38 => Main.isPC ? 21 : 2,
            -2 or -39 => Main.isPC ? 22 : 8,
            -6 or -21 => LeftSoftKey,
            -7 or -22 => RightSoftKey,
            _ => -1,
        };
        if (key >= 0)
            GameCanvas.keyPressed[key] = GameCanvas.keyHold[key] = true;
    }

    public virtual void update()
    {
        // the yes/no dialog's centre command is invisible and lies under its No button: the fire key only
        bool centreVisible = !string.IsNullOrEmpty(center?.caption);
        fireIfChosen(center, fireKey, tappable: centreVisible);
        fireIfChosen(left, LeftSoftKey, tappable: true);
        fireIfChosen(right, RightSoftKey, tappable: true);

        // nothing may reach the screen under the dialog
        GameCanvas.clearKeyPressed();
        GameCanvas.clearKeyHold();
    }

    static void fireIfChosen(CommandButton? command, int key, bool tappable)
    {
        if (command == null || !(GameCanvas.keyPressed[key] || (tappable && Screen.isCommandTouched(command))))
            return;
        GameCanvas.keyPressed[key] = false;
        GameCanvas.isPointerJustDown = GameCanvas.isPointerClick = false;
        Screen.selectedCommand = -1;
        command.performAction();
        Screen.selectedCommand = -1;
    }
}
