namespace Quorvane.App;

/// <summary>The small box at the top centre: please wait, or a notice that goes away by itself.</summary>
public static class WaitBox
{
    const int WaitFrames = 1000;

    public static bool isShowing;
    public static string text = "";
    public static string? subText;
    /// <summary>0 for no time limit.</summary>
    public static int framesLeft;
    /// <summary>The client waits for the server; the player's input is ignored in many places.</summary>
    public static bool isWaiting;

    public static void startWait()
    {
        show(TextTable.pleaseWait, null, WaitFrames);
        isWaiting = true;
    }

    public static void show(string? text, string? subText, int frames)
    {
        if (text == null)
            return;
        isShowing = true;
        WaitBox.text = text;
        WaitBox.subText = subText;
        framesLeft = frames;
    }

    public static void hide()
    {
        isShowing = isWaiting = false;
        (text, subText, framesLeft) = ("", null, 0);
    }

    public static void update()
    {
        if (framesLeft > 0 && --framesLeft == 0)
            hide();
    }

    public static void paint(DrawContext g)
    {
        if (!isShowing)
            return;
        int middle = GameCanvas.halfWidth;
        GameCanvas.framePainter.paintFrame(middle - 75, 10, 150, 55, g);

        var font = TextFont.mainFont;
        if (isWaiting)
        {
            GameCanvas.paintSpinner(middle - font.getWidth(text) / 2 - 10, 38, g);
            font.drawString(g, text, middle + 5, 31, TextFont.alignCenter);
        }
        else if (subText == null)
        {
            font.drawString(g, text, middle, 31, TextFont.alignCenter);
        }
        else
        {
            font.drawString(g, text, middle, 23, TextFont.alignCenter);
            TextFont.regularDarkGreen.drawString(g, subText, middle, 40, TextFont.alignCenter);
        }
    }

    public static void reset() => hide();
}
