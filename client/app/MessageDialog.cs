namespace Quorvane.App;

/// <summary>The message box at the bottom of the screen: wrapped text, up to three commands, a spinner while waiting.</summary>
public class MessageDialog : DialogBase
{
    const int Never = -1;
    const int PleaseWaitMillis = 5000;
    const int NarrowMargin = 10;
    /// <summary>Below the frame.</summary>
    const int BottomRoom = 38;
    /// <summary>From the frame to a text that fills it: above it, and with the buttons below it.</summary>
    const int TextTop = 8, TextMargins = 20;

    /// <summary>A notice that is higher than the window moves in it.</summary>
    readonly ScrollList scroll = new();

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
        if (scroll.maxY > 0)
            wrap(text, NarrowMargin);
    }

    void wrap(string text, int margin)
    {
        this.margin = margin;
        lines = TextFont.mainFont.splitEvenly(text, GameCanvas.screenWidth - 2 * margin - 20);
        int lineHeight = TextFont.mainFont.getHeight(), highest = GameCanvas.screenHeight - BottomRoom;
        boxHeight = Math.Min(lines.Length > 4 ? lineHeight * lines.Length + TextMargins : 80, highest);
        int shownLines = (boxHeight - TextMargins) / lineHeight;
        scroll.clear();
        scroll.setup(lines.Length, lineHeight, margin, highest - boxHeight + TextTop, GameCanvas.screenWidth - 2 * margin, shownLines * lineHeight, true, 1);
    }

    public void scrollBy(int lineCount) =>
        scroll.targetY = Math.Clamp(scroll.targetY + lineCount * scroll.itemSize, 0, scroll.maxY);

    public override void show()
    {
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
        if (scroll.maxY > 0)
            updateScroll();
        base.update();
        if (closeTime != Never && closeTime < SystemUtil.currentTimeMillis())
            GameCanvas.endDlg();
    }

    void updateScroll()
    {
        const int LinesPerPress = 3;
        scroll.handlePointer();
        scrollBy(LinesPerPress * ((Input.takeKey(KeySlot.down) ? 1 : 0) - (Input.takeKey(KeySlot.up) ? 1 : 0)));
        scroll.update();
    }

    public override void paint(DrawContext g)
    {
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        int width = GameCanvas.screenWidth - 2 * margin, top = GameCanvas.screenHeight - boxHeight - BottomRoom;
        GameCanvas.framePainter.paintFrame(margin, top, width, boxHeight, g);

        int middle = GameCanvas.screenWidth / 2, lineHeight = TextFont.mainFont.getHeight();
        int lineY = top + Math.Max(TextMargins, boxHeight - lineHeight * lines.Length) / 2;
        if (showSpinner)
            GameCanvas.paintSpinner(middle, lineY - 6, g);
        lineY += showSpinner ? 6 : -2;
        if (scroll.maxY > 0)
            g.setClip(scroll.viewX, scroll.viewY, scroll.viewWidth, scroll.viewHeight);
        lineY -= scroll.scrollY;
        foreach (string line in lines)
        {
            TextFont.boldBrown.drawString(g, line, middle, lineY, TextFont.alignCenter);
            lineY += lineHeight;
        }
        GameCanvas.resetTranslate(g);
        if (scroll.scrollY > 0)
            ScrollArrow.paint(g, ScrollArrow.Up, margin + width - 14, scroll.viewY);
        if (scroll.scrollY < scroll.maxY)
            ScrollArrow.paint(g, ScrollArrow.Down, margin + width - 14, scroll.viewY + scroll.viewHeight - 6);
        base.paint(g);
    }
}
