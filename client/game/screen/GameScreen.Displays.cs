namespace Quorvane.Game;

/// <summary>Ticker, flying texts, small sprites, the rolling number and the eased list.</summary>
public sealed partial class GameScreen
{
    const int FlyHoldFrames = 25, FlySpeed = 5;
    const int RollStopping = 15, RollStopped = -1;
    const int RollTimeoutSeconds = 20, RollShownFrames = 100;

    public static readonly ObjectList<string> tickerTexts = new();
    public int tickerX, tickerTextWidth;
    public static bool tickerStarted;
    /// <summary>The world is dimmed, and fireworks rise, while an important notice runs.</summary>
    public bool tickerDim;
    /// <summary>It is dark behind an important notice, and while another screen wants it so.</summary>
    internal bool isNight => tickerDim || dimBackground;

    // five flying texts; a slot whose flyDist is -1 is free
    public static readonly string?[] flyText = new string?[5];
    public static readonly int[] flyX = new int[5], flyY = new int[5], flyVx = new int[5], flyVy = new int[5];
    public static readonly int[] flyDist = [-1, -1, -1, -1, -1];
    public static readonly int[] flyLimit = new int[5], flyHold = new int[5], flyColor = new int[5];

    // two small sprites; a slot whose sparkTick is -1 is free
    public static readonly int[] sparkX = new int[2], sparkY = new int[2], sparkTick = [-1, -1], sparkFrame = new int[2], sparkDir = new int[2];
    public static Image?[]? spImages;

    public static int scrollPos, scrollTarget, scrollRem, scrollStep, scrollMax, scrollOwner;

    // one entry for each digit: where it stops, what it shows, its speed (frames for a step), its frame count and extra delay
    public int[] rollTargets = [], rollValues = [], rollRunning = [], rollSteps = [], rollPhase = [];
    public int rollIndex, rollVisible;
    public string rollText = "";
    public static int rollSeconds;
    public static long rollStartTime, rollNowTime;

    static void resetDisplays()
    {
        tickerTexts.removeAllElements();
        tickerStarted = false;
        Array.Fill(flyDist, -1);
        Array.Fill(sparkTick, -1);
        spImages = null;
        scrollPos = scrollTarget = scrollRem = scrollStep = scrollMax = scrollOwner = 0;
        rollSeconds = 0;
        rollStartTime = rollNowTime = 0;
    }

    /// <summary>A notice for the bottom line, unless the player has switched it off. A leading "!" marks an important one.</summary>
    public void showTickerText(string text)
    {
        bool isImportant = text.StartsWith('!');
        text = isImportant ? text[1..] : text;
        bool isKept = GameEvents.serverNotice.isKept(text);
        if (!showServerChat)
            return;

        // it may still run without a text: after a boss notice
        if (!tickerStarted || tickerTexts.size() == 0)
        {
            tickerStarted = true;
            tickerX = GameCanvas.screenWidth;
            tickerTextWidth = TextFont.boldYellow.getWidth(text);
        }
        tickerDim |= isImportant;
        if (!isKept)
            tickerTexts.addElement(text);
    }

    void updateTicker()
    {
        if (!tickerStarted)
            return;
        tickerX -= 2;
        if (tickerX >= -tickerTextWidth)
            return;
        tickerX = GameCanvas.screenWidth;
        tickerTexts.removeElementAt(0);
        if (tickerTexts.elementAt(0) is { } next)
            tickerTextWidth = TextFont.boldYellow.getWidth(next);
        else
            tickerDim = tickerStarted = false;
    }

    /// <summary>A rising text for dirHint below 0, else a falling one; dropped when all five slots are busy.</summary>
    public static void startFlyText(string text, int x, int y, int dx, int dirHint, int fontId)
    {
        int slot = Array.IndexOf(flyDist, -1);
        if (slot < 0)
            return;
        int offset = 10;
        if (dirHint < 0)
            for (int i = 0; i < flyDist.Length; i++)
                if (flyDist[i] != -1 && Math.Abs(flyX[i] - x) <= 20 && flyLimit[i] == offset)
                    offset += 10;
        flyText[slot] = text;
        flyX[slot] = x;
        flyY[slot] = dirHint < 0 ? WorldWriting.above(text, x, y, offset + FlySpeed) : y;
        flyVx[slot] = dx;
        flyVy[slot] = dirHint < 0 ? -FlySpeed : FlySpeed;
        flyLimit[slot] = offset;
        flyDist[slot] = flyHold[slot] = 0;
        flyColor[slot] = fontId;
    }

    /// <summary>Where the rising texts come to rest.</summary>
    internal static IEnumerable<Box> restingTexts()
    {
        for (int i = 0; i < flyDist.Length; i++)
            if (flyDist[i] != -1 && flyVy[i] < 0 && flyText[i] is { } text)
                yield return WorldWriting.placeOf(text, flyX[i], flyY[i] - (flyLimit[i] + FlySpeed - flyDist[i]));
    }

    static void updateFlyTexts()
    {
        for (int i = 0; i < flyDist.Length; i++)
        {
            if (flyDist[i] == -1)
                continue;
            if (flyDist[i] <= flyLimit[i])
            {
                flyDist[i] += Math.Abs(flyVy[i]);
                flyX[i] += flyVx[i];
                flyY[i] += flyVy[i];
            }
            else if (++flyHold[i] >= FlyHoldFrames)
            {
                flyDist[i] = -1;
                flyText[i] = null;
            }
        }
    }

    public static bool startSpEffect(int x, int y, int direction)
    {
        int slot = Array.IndexOf(sparkTick, -1);
        if (slot < 0)
            return false;
        sparkTick[slot] = sparkFrame[slot] = 0;
        sparkDir[slot] = direction;
        sparkX[slot] = x;
        sparkY[slot] = y;
        return true;
    }

    public static void initSpEffects()
    {
        spImages ??= [GameCanvas.loadImage("/e/sp0.png"), GameCanvas.loadImage("/e/sp1.png"), GameCanvas.loadImage("/e/sp2.png")];
        Array.Fill(sparkTick, -1);
    }

    static void updateSprites()
    {
        for (int i = 0; i < sparkTick.Length; i++)
        {
            if (sparkTick[i] == -1)
                continue;
            sparkTick[i]++;
            sparkX[i] += sparkDir[i] * 4;
            sparkY[i]--;
            if (sparkTick[i] > 5)
                sparkTick[i] = -1;
            else
                sparkFrame[i] = sparkTick[i] / 2 % 3;
        }
    }

    static void updateListScroll()
    {
        if (scrollOwner == -1)
            return;
        if (scrollPos != scrollTarget)
        {
            scrollStep = 4 * (scrollTarget - scrollPos);
            scrollPos += easeStep(scrollStep, ref scrollRem);
        }
        if (Math.Abs(scrollTarget - scrollPos) > 14)
            return;
        if (scrollPos < 0)
            scrollTarget = 0;
        else if (scrollPos > scrollMax)
            scrollTarget = scrollMax;
    }

    /// <summary>Rolls a number up whose digits stop one by one; the text follows as a notice.</summary>
    public void startNumberRoll(string digits, string text)
    {
        int places = digits.Length;
        rollTargets = new int[places];
        rollValues = new int[places];
        rollRunning = new int[places];
        rollSteps = new int[places];
        rollPhase = new int[places];
        for (int i = 0; i < places && char.IsAsciiDigit(digits[i]); i++)
        {
            rollTargets[i] = digits[i] - '0';
            rollValues[i] = GameUtil.randomRange(0, 10);
            rollRunning[i] = 1;
        }
        rollIndex = rollSeconds = 0;
        rollVisible = RollShownFrames;
        rollText = text;
        rollStartTime = rollNowTime = SystemUtil.currentTimeMillis();
    }

    void updateNumberRoll()
    {
        if (rollVisible <= 0)
            return;
        rollNowTime = SystemUtil.currentTimeMillis();
        if (rollNowTime - rollStartTime > 1000)
        {
            rollStartTime = rollNowTime;
            rollSeconds++;
        }

        if (rollSeconds > RollTimeoutSeconds)
        {
            rollTargets.CopyTo(rollValues, 0);
            endNumberRollSoon();
        }
        else if (rollIndex >= rollTargets.Length)
        {
            endNumberRollSoon();
        }
        else
        {
            stopDigit(rollIndex);
            for (int i = 0; i < rollTargets.Length; i++)
                rollDigit(i);
        }
    }

    void endNumberRollSoon()
    {
        if (--rollVisible > 0)
            return;
        noticeText = "";
        rollSeconds = 0;
        infoBubbleA.addInfo(rollText, 0);
    }

    void stopDigit(int i)
    {
        if (rollRunning[i] < RollStopping)
        {
            if (GameCanvas.gameTick % 5 == 0)
                rollRunning[i]++;
            return;
        }
        if (rollValues[i] == (rollTargets[i] + 9) % 10)
            rollPhase[i] = 10;
        if (rollValues[i] == rollTargets[i])
        {
            rollRunning[i] = RollStopped;
            rollIndex++;
        }
    }

    void rollDigit(int i)
    {
        if (rollRunning[i] == RollStopped || ++rollSteps[i] <= rollRunning[i] + rollPhase[i])
            return;
        rollSteps[i] = 0;
        rollValues[i] = (rollValues[i] + 1) % 10;
    }
}
