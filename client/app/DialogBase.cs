namespace Quorvane.App;

/// <summary>A modal dialog with up to three commands; while one is current it takes all keys and taps.</summary>
public abstract class DialogBase
{
    public CommandButton? left, center, right;
    /// <summary>What it says: the same object with another text is another dialog.</summary>
    public string[] lines = [];

    /// <summary>Makes this the canvas's current dialog.</summary>
    public virtual void show() { }

    public virtual void paint(DrawContext g)
    {
        GameCanvas.resetTranslate(g);
        GameCanvas.framePainter.paintHook(g);
        GameCanvas.framePainter.paintCommandBar(g, left, center, right);
    }

    public virtual void keyHook(int keyCode)
    {
        int key = keyCode switch
        {
            10 or -5 => KeySlot.fire,
            -1 or -38 => KeySlot.up,
            -2 or -39 => KeySlot.down,
            -6 or -21 => KeySlot.leftSoft,
            -7 or -22 => KeySlot.rightSoft,
            _ => -1,
        };
        if (key >= 0)
            GameCanvas.keyPressed[key] = GameCanvas.keyHold[key] = true;
    }

    public virtual void update()
    {
        Input.performBar(left, center, right);
        // nothing may reach the screen under the dialog
        GameCanvas.clearKeys();
    }
}
