namespace Quorvane.Game;

/// <summary>Ticker, flying texts, small sprites, the rolling number and the eased list.</summary>
public sealed partial class GameScreen
{
    public static readonly ObjectList<string> tickerTexts = new();
    public int tickerX, tickerTextWidth;
    public static bool tickerStarted;
    /// <summary>The world is dimmed, and fireworks rise, while an important notice runs.</summary>
    public bool tickerDim;

    // five flying texts; a slot whose flyDist is -1 is free
    public static readonly string?[] flyText = new string?[5];
    public static readonly int[] flyX = new int[5], flyY = new int[5], flyVx = new int[5], flyVy = new int[5];
    public static readonly int[] flyDist = [-1, -1, -1, -1, -1];
    public static readonly int[] flyLimit = new int[5], flyHold = new int[5], flyColor = new int[5];

    // two small sprites; a slot whose sparkTick is -1 is free
    public static readonly int[] sparkX = new int[2], sparkY = new int[2], sparkTick = [-1, -1], sparkFrame = new int[2], sparkDir = new int[2];
    public static Image?[]? spImages;

    public static int scrollPos, scrollTarget, scrollRem, scrollStep, scrollMax, scrollOwner;

    public int[] rollTargets = [], rollValues = [], rollRunning = [], rollSteps = [], rollPhase = [];
    public int rollIndex, rollVisible;
    public string rollText = "";
    public static int rollSeconds;
    public static long rollStartTime, rollNowTime;

    /// <summary>A rising text for dirHint below 0, else a falling one; dropped when all five slots are busy.</summary>
    public static void startFlyText(string text, int x, int y, int dx, int dirHint, int fontId) { }
    public static bool startSpEffect(int x, int y, int direction) => false;
    public static void initSpEffects() { }
    public void showTickerText(string text) { }
    public void startNumberRoll(string digits, string text) { }
}
