namespace Quorvane.World;

// The player's own character and the disciple: the two slots, and what only they carry.
public partial class Char
{
    public static Char? myChar;
    public static Char? myCompanion;

    /// <summary>The own character asked for another map and waits for it.</summary>
    public static bool waitingMapChange;
    /// <summary>For the server it may be on the next map already, also without having asked: no more exits and no position reports.</summary>
    public static bool isLeaving => waitingMapChange || Controller.holdMessages || MapMessages.isMapAwaited;
    /// <summary>The player's input does not reach the own character.</summary>
    public static bool inputLocked;
    /// <summary>A login or a map is being loaded; bodies and bubbles wait.</summary>
    public static bool awaitingMap;
    public static SpeechPopup? currentSpeech;
    public static readonly ObjectList<TimedEffectIcon> timedIcons = new();

    // money
    public long gold;
    public int gems, bonusGems;
    public string goldText = "", gemsText = "", rubyText = "";
    public int reserveAmount;

    // power and points
    public long power;
    public int powerLevel;
    /// <summary>Progress inside the power level in 1/10000.</summary>
    public long powerProgress;
    public string[] powerLevelNames = [];
    public long pointPool;
    public long activePoint;
    public int baseHp, baseMp, baseDamage, baseArmor, baseCritical;
    public int armor, critical;
    /// <summary>What one raise of HP, MP and damage adds.</summary>
    public sbyte hpPerRaise, mpPerRaise, damagePerRaise;
    public short raiseCost;

    // lists of the panel
    public readonly ObjectList<ServerInfoRecord> missions = new();
    public CharTextEntry[] textEntries = [];
    public int pointA, pointB;
    public short lookHead = -1, lookBody = -1, lookLeg = -1;
    public int optionValue;

    // disciple
    public bool hasDisciple;
    public string infoText = "";
    public sbyte discipleStatus;

    // progress bar of the game screen
    public string progressText = "";
    public short progressValue, progressMax;
    public short countdownSeconds;
    public long countdownLastTime, countdownNow;

    public static Char myCharacter() => myChar ??= new Char { isMainChar = true, isMe = true };
    public static Char myDisciple() => myCompanion ??= new Char { isMe = false };

    /// <summary>Nobody is left who could wait at a door.</summary>
    public static void clearMyChar()
    {
        myChar = myCompanion = null;
        waitingMapChange = inputLocked = awaitingMap = false;
    }

    /// <summary>The level is the highest threshold that the power reaches.</summary>
    public void updatePowerLevel()
    {
        var thresholds = GameScreen.levelThresholds;
        powerLevel = 0;
        powerProgress = 0;
        for (int i = thresholds.Length - 1; i >= 0; i--)
        {
            if (power < thresholds[i])
                continue;
            long span = i + 1 < thresholds.Length ? thresholds[i + 1] - thresholds[i] : 1;
            powerLevel = i;
            powerProgress = long.CreateSaturating((Int128)(power - thresholds[i]) * 10000 / Math.Max(span, 1));
            return;
        }
    }

    /// <summary>The level's name and the progress in percent: "+12.5%".</summary>
    public string getPowerText() => powerLevelName + "+" + powerProgress / 100 + "." + powerProgress % 100 + "%";

    /// <summary>The same for a reader: above the last level there is no way left to measure.</summary>
    public string getPowerTitle() => powerLevel < GameScreen.levelThresholds.Length - 1 ? getPowerText() : powerLevelName;

    string powerLevelName => powerLevelNames.ElementAtOrDefault(powerLevel) ?? "";

    /// <summary>"[tag]" at the start of the name.</summary>
    public ReadOnlySpan<char> getClanTag() => name.StartsWith('[') ? name.AsSpan(0, name.IndexOf(']') + 1) : default;

    public long getGemTotal() => (long)gems + bonusGems;
    public bool isPkFlag() => typePk is PkDuel or PkPractice;

    public void setProgressBar(string text, int value, int max, int seconds)
    {
        progressText = text;
        progressValue = (short)value;
        progressMax = (short)max;
        countdownSeconds = (short)seconds;
        countdownLastTime = countdownNow = SystemUtil.currentTimeMillis();
    }
}
