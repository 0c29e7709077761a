namespace Quorvane.App;

/// <summary>A small question in the corner of the game screen that goes away by itself; the game screen updates it and fires its command.</summary>
public class CountdownDialog : IActionListener
{
    const int ShortTextSeconds = 15;

    /// <summary>Painted as a picture button with the seconds under it.</summary>
    public CommandButton? command;
    /// <summary>Kept for its owner; neither painted nor fired.</summary>
    public CommandButton? command2;
    /// <summary>The one line of text; null until shown.</summary>
    public string[]? lines;
    public int x, y, w = 120, h;
    public int secondsLeft;
    public long lastTick;
    string secondsText = "";

    public void show(string text, CommandButton command, CommandButton command2)
    {
        lines = [text];
        h = 29;
        this.command = command;
        this.command2 = command2;
        giveImages(command);
        giveImages(command2);
        lastTick = SystemUtil.currentTimeMillis();
        setSeconds(text.Length < 45 ? ShortTextSeconds : text.Length / 3);
        MarqueeText.reset();
        place();
    }

    static void giveImages(CommandButton command)
    {
        command.image = GameScreen.smallButtonImage;
        command.imageFocus = GameScreen.smallButtonPressedImage;
        command.w = DrawContext.getImageWidth(command.image);
        command.h = DrawContext.getImageHeight(command.image);
    }

    void setSeconds(int seconds)
    {
        secondsLeft = seconds;
        secondsText = seconds.ToString();
    }

    public void update()
    {
        if (lines == null)
            return;
        place();

        long now = SystemUtil.currentTimeMillis();
        if (SystemUtil.isDebug)
            DebugLog.log("curr - last= " + (now - lastTick));
        if (now - lastTick > 999)
        {
            lastTick = now;
            setSeconds(secondsLeft - 1);
        }
        if (secondsLeft <= 0)
            GameScreen.getInstance().inviteDialog = null;
    }

    void place()
    {
        int width = GameCanvas.screenWidth;
        bool beside = width - 50 > w + 155;
        (x, y) = beside ? (width - w - 55, 5) : (width - w - 5, 45);
        (command!.x, command.y) = (x - 35, y);
    }

    public void paint(DrawContext g)
    {
        if (lines == null || command == null)
            return;
        PopupPainter.paintPopupBox(g, x, y, w, h, 0xFFFFFF, false);
        MarqueeText.paint(g, lines[0], x + 5, y + h / 2 - 4, w - 10, h, TextFont.regularBlack);
        command.paint(g);
        TextFont.regularYellow.drawString(g, secondsText, command.x + command.w / 2, command.y + command.h + 5, TextFont.alignCenter, TextFont.regularGrey);
    }

    public void perform(int actionId, object? parameter) { }
}
