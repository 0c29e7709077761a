namespace Quorvane.App;

/// <summary>A small question in the corner of the game screen that goes away by itself; the game screen updates it and fires its command.</summary>
public class CountdownDialog(string text, CommandButton command, CommandButton command2, object asker)
{
    const int Width = 120, Height = 29;
    const int ShortText = 45, ShortTextSeconds = 15, MostSeconds = 60;

    /// <summary>A picture button with the seconds under it; the other answer is to let them pass.</summary>
    public readonly CommandButton command = command, command2 = command2;
    public readonly string text = text;
    public readonly object asker = asker;
    int secondsLeft;
    string secondsText = "";
    int x, y;
    long lastTick;

    /// <summary>The seconds begin.</summary>
    public void show()
    {
        command.image = GameScreen.smallButtonImage;
        command.imageFocus = GameScreen.smallButtonPressedImage;
        command.w = DrawContext.getImageWidth(command.image);
        command.h = DrawContext.getImageHeight(command.image);
        lastTick = SystemUtil.currentTimeMillis();
        setSeconds(text.Length < ShortText ? ShortTextSeconds : Math.Min(text.Length / 3, MostSeconds));
        MarqueeText.reset();
        place();
    }

    void setSeconds(int seconds)
    {
        secondsLeft = seconds;
        secondsText = seconds.ToString();
    }

    public void update()
    {
        place();
        long now = SystemUtil.currentTimeMillis();
        if (now - lastTick > 999)
        {
            lastTick = now;
            setSeconds(secondsLeft - 1);
        }
        if (secondsLeft <= 0)
            GameScreen.getInstance().endInvitation(isAccepted: false);
    }

    /// <summary>Beside or below the chat button; in its place, and clear of the panel's own buttons, while a panel hides it.</summary>
    void place()
    {
        int width = GameCanvas.screenWidth;
        bool isBeside = width - 50 > Width + 155, isCornerFree = GameCanvas.panel.isShown && GameCanvas.panel2 == null;
        (x, y) = isCornerFree ? (width - Width - 5, 5) : isBeside ? (width - Width - 55, 5) : (width - Width - 5, 45);
        (command.x, command.y) = (x - 35, y);
    }

    /// <summary>The HUD and the names, which are painted before it, write nothing under it.</summary>
    public void takeRoom()
    {
        const int SecondsWidth = 14, SecondsHeight = 11;
        BubbleRoom.take(command.x, y, x + Width - command.x, Height);
        WorldWriting.cover(new Box(command.x + (command.w - SecondsWidth) / 2, secondsTop, SecondsWidth, SecondsHeight));
    }

    int secondsTop => command.y + command.h + 5;

    public void paint(DrawContext g)
    {
        PopupPainter.paintPopupBox(g, x, y, Width, Height, 0xFFFFFF, false);
        MarqueeText.paint(g, text, x + 5, y + Height / 2 - 4, Width - 10, Height, TextFont.regularBlack);
        command.paint(g);
        TextFont.regularYellow.drawString(g, secondsText, command.x + command.w / 2, secondsTop, TextFont.alignCenter, TextFont.regularGrey);
    }
}
