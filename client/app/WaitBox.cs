namespace Quorvane.App;

/// <summary>The small box at the top centre: please wait, or a notice that goes away by itself.</summary>
public static class WaitBox
{
    const int WaitFrames = 1000;
    /// <summary>How long a small request is waited for: a line may stall for some seconds each way.</summary>
    const int AnswerFrames = 300;
    /// <summary>When the box begins to say so, for most answers are quicker; and for how long it holds back everything else.</summary>
    const int QuietFrames = 9, BoxFrames = 81;

    public static bool isShowing;
    public static string text = "";
    public static string? subText;
    /// <summary>0 for no time limit.</summary>
    public static int framesLeft;
    /// <summary>The client waits for the server; the player's input is ignored in many places.</summary>
    public static bool isWaiting;
    /// <summary>What is answered at once would only let it flash.</summary>
    public static bool isSeen => isShowing && !(isWaiting && framesLeft > WaitFrames - QuietFrames);
    /// <summary>For so long others' words don't end the wait.</summary>
    static int orderFrames;
    /// <summary>Some servers answer a talk only with news of a clan or of friends: then the wait ends with that time.</summary>
    static bool maybeAnswered;
    static int answerFrames;
    /// <summary>Something small was asked for, and the server hasn't said a word to it.</summary>
    public static bool awaitsAnswer => answerFrames > 0;

    public static void startWait()
    {
        answerFrames = orderFrames = 0;
        maybeAnswered = false;
        showWait(WaitFrames);
    }

    /// <summary>The same for what costs something: others' words don't end it, for whoever pressed again would pay twice.</summary>
    public static void startOrder(int frames = WaitFrames)
    {
        startWait();
        orderFrames = frames;
    }

    static void showWait(int frames)
    {
        show(TextTable.pleaseWait, null, frames);
        isWaiting = true;
    }

    /// <summary>Nothing else is chosen in the panel before the answer: on a slow line the same thing would be asked for twice.</summary>
    public static void awaitAnswer()
    {
        if (!isWaiting)
            answerFrames = AnswerFrames;
    }

    /// <summary>Whoever chooses the next thing before the answer is told why nothing happens.</summary>
    public static bool holdsBack()
    {
        if (awaitsAnswer)
            showWait(Math.Min(answerFrames, BoxFrames));
        return awaitsAnswer;
    }

    /// <summary>Whatever the server says of the player's things may be the answer. A longer wait goes on.</summary>
    public static void answered()
    {
        if (awaitsAnswer)
            hide();
    }

    /// <summary>Whatever the server says to the player ends every wait but the one for the next map. A notice in the box stays.</summary>
    public static void endWait()
    {
        if (awaitsAnswer || isWaiting && !Char.waitingMapChange)
            hide();
    }

    /// <summary>What others do ends a long wait, too, but is never the answer to a purchase.</summary>
    public static void heardOfOthers()
    {
        maybeAnswered = isWaiting && !awaitsAnswer;
        endOrder();
    }

    static void endOrder()
    {
        if (maybeAnswered && framesLeft <= WaitFrames - orderFrames)
            endWait();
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
        answerFrames = 0;
        hideBox();
    }

    static void hideBox()
    {
        isShowing = isWaiting = maybeAnswered = false;
        (text, subText, framesLeft, orderFrames) = ("", null, 0, 0);
    }

    public static void update()
    {
        if (answerFrames > 0 && --answerFrames == AnswerFrames - QuietFrames)
            showWait(BoxFrames);
        if (framesLeft > 0 && --framesLeft == 0)
            hideBox();
        endOrder();
    }

    public static void paint(DrawContext g)
    {
        if (!isSeen)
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
