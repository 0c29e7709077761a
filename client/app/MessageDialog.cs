namespace Quorvane.App;

/// <summary>The message box at the bottom of the screen: wrapped text, up to three commands, a spinner while waiting.</summary>
public class MessageDialog : DialogBase
{
    const int Never = -1;
    const int PleaseWaitMillis = 5000;
    const int NarrowMargin = 10;
    /// <summary>Below the frame.</summary>
    const int BottomRoom = 38;

    public bool showSpinner;
    public int boxHeight;
    /// <summary>From each edge of the screen to the frame.</summary>
    public int margin;
    /// <summary>The dialog closes itself after this time; -1 for never.</summary>
    public long closeTime = Never;

    /// <summary>It only asks for patience.</summary>
    public bool isWaiting => showSpinner || closeTime != Never;

    /// <summary>Fills the dialog without showing it.</summary>
    public void setInfo(string text, CommandButton? left, CommandButton? center, CommandButton? right)
    {
        setText(text);
        (this.left, this.center, this.right) = (left, center, right);
        int middle = GameCanvas.screenWidth / 2;
        place(left, middle - CommandButton.ButtonWidth - 2);
        place(center, middle - CommandButton.ButtonWidth / 2);
        place(right, middle + 2);
        showSpinner = false;
        closeTime = Never;
    }

    static void place(CommandButton? command, int x)
    {
        if (command != null)
            (command.x, command.y) = (x, GameCanvas.screenHeight - 50);
    }

    public void setText(string text)
    {
        wrap(text, GameCanvas.screenWidth switch { <= 176 => NarrowMargin, > 320 => 80, _ => 35 });
        // a notice longer than the screen is high takes its whole width
        if (boxHeight + BottomRoom > GameCanvas.screenHeight)
            wrap(text, NarrowMargin);
    }

    void wrap(string text, int margin)
    {
        this.margin = margin;
        lines = TextFont.mainFont.splitEvenly(text, GameCanvas.screenWidth - 2 * margin - 20);
        boxHeight = lines.Length > 4 ? TextFont.mainFont.getHeight() * lines.Length + 20 : 80;
    }

    public override void show()
    {
        WaitBox.answered();
        GameCanvas.currentDialog = this;
        closeTime = Never;
    }

    /// <summary>The please-wait message without commands; closes itself after five seconds.</summary>
    public void showPleaseWait()
    {
        setInfo(TextTable.pleaseWait, null, null, null);
        GameCanvas.currentDialog = this;
        closeTime = SystemUtil.currentTimeMillis() + PleaseWaitMillis;
    }

    public override void update()
    {
        base.update();
        if (closeTime != Never && closeTime < SystemUtil.currentTimeMillis())
            GameCanvas.endDlg();
    }

    public override void paint(DrawContext g)
    {
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        int top = GameCanvas.screenHeight - boxHeight - BottomRoom;
        GameCanvas.framePainter.paintFrame(margin, top, GameCanvas.screenWidth - 2 * margin, boxHeight, g);

        int middle = GameCanvas.screenWidth / 2, lineHeight = TextFont.mainFont.getHeight();
        int lineY = top + (boxHeight - lineHeight * lines.Length) / 2;
        if (showSpinner)
            GameCanvas.paintSpinner(middle, lineY - 6, g);
        lineY += showSpinner ? 6 : -2;
        foreach (string line in lines)
        {
            TextFont.boldBrown.drawString(g, line, middle, lineY, TextFont.alignCenter);
            lineY += lineHeight;
        }
        base.paint(g);
    }
}
