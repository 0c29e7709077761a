using System.Text.RegularExpressions;

namespace Quorvane.Automation;

/// <summary>
/// Has the special skill changed until it is as good as the chosen option gets. No request of its own does that: the
/// talk in which the player had it changed is repeated.
/// </summary>
public sealed partial class AutoOptionRoll : IActionListener
{
    /// <summary>The parameter is the option's text.</summary>
    public const int StartAction = 4;
    const int RollMillis = 1000, AnswerMillis = 3000, VainTries = 3;

    /// <summary>Lines that were chosen in somebody's menus, one after another.</summary>
    sealed record Talk(int map, int person, int[] lines, long time);

    static readonly AutoOptionRoll instance = new();

    public static readonly Switch rolling = new();
    /// <summary>The player's last one, and the last one that has changed the skill.</summary>
    static Talk? talk, change;
    static string wanted = "", skill = "";
    /// <summary>Since the skill has changed last.</summary>
    static int tries;
    static long lastTry;

    public static AutoOptionRoll getInstance() => instance;

    static long now => SystemUtil.currentTimeMillis();

    public void perform(int actionId, object? parameter)
    {
        if (actionId != StartAction)
            return;
        bool isChosenAgain = rolling && wanted == (string)parameter!;
        wanted = (string)parameter!;
        if (isChosenAgain)
            stop("Đã dừng mở max.");
        else if (isBest)
            stop($"Đã max: {skill}");
        else if (change?.map != TileMap.mapId)
            stop("Hãy tự đổi một lần ở đây trước, rồi chọn lại!");
        else
        {
            rolling.isOn = true;
            tries = 0;
            ModHub.report($"Đang mở max: {wanted}");
        }
    }

    static void stop(string report)
    {
        rolling.isOn = false;
        ModHub.report(report);
    }

    public static void update()
    {
        if (!rolling || now - lastTry < (tries == 0 ? RollMillis : AnswerMillis))
            return;
        if (change?.map != TileMap.mapId)
            stop("Đã rời bản đồ, dừng mở max.");
        else if (tries++ == VainTries)
            stop("Không đổi được nữa, dừng mở max.");
        else
        {
            lastTry = now;
            AutoMapLink.talk(change.person, change.lines);
        }
    }

    /// <summary>From "HP +40-400" to "HP +400": the text of the option at its highest.</summary>
    [GeneratedRegex(@"\d[\d.,]*\D{1,8}(\d[\d.,]*)")]
    private static partial Regex range();

    static bool isBest => lettersOf(skill) == lettersOf(range().Replace(wanted, "$1", 1));

    static string lettersOf(string text) => string.Concat(text.Where(char.IsLetterOrDigit));

    // ---- what happens in the game

    /// <summary>The player speaks to somebody (line -1), or chooses a line of their menu.</summary>
    public static void onTalk((int person, int line) said)
    {
        if (said.person == change?.person)
        {
            if (rolling)
                stop("Đã dừng mở max.");
            lastTry = 0; // the next answers are the player's
        }
        talk = said.line < 0 ? new(TileMap.mapId, said.person, [], now)
            : said.person == talk?.person ? talk with { lines = [.. talk.lines, said.line], time = now } : null;
    }

    /// <summary>What comes next answers the panel, not a talk.</summary>
    public static void onSkillAsked() => talk = null;

    public static void onSkillTold(string text)
    {
        skill = text;
        tries = 0;
        if (rolling && isBest)
            stop($"|5|Đã max: {skill}");
        else if (talk is { lines.Length: > 0 } && now - talk.time < AnswerMillis)
            change = talk;
    }

    /// <summary>Nobody wants to read the same menus each second.</summary>
    public static bool keepsAnswer(int person) => person == change?.person && now - lastTry < AnswerMillis;

    public static void reset()
    {
        rolling.reset();
        (talk, change, wanted, skill, tries, lastTry) = (null, null, "", "", 0, 0);
    }
}
