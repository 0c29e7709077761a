namespace Quorvane.Game;

/// <summary>A member of a clan.</summary>
public sealed class RaceText
{
    public const int Leader = 0, Deputy = 1, Member = 2;

    public int id;
    public string name = "";
    public short head, body, leg;
    /// <summary>Shown in place of the head's own picture; -1 for none.</summary>
    public short headIcon = -1;
    public sbyte role;
    public string powerText = "";
    public int beansGiven, beansReceived;
    /// <summary>What the member has earned, for itself and for the clan.</summary>
    public int ownCapsules, clanCapsules;
    public string joinedText = "";

    public string powerLine => field ??= TextTable.power + ": " + powerText;
    public string capsuleText => field ??= GameUtil.formatMoneyCoarse(clanCapsules);

    public static string roleText(int role) => role switch
    {
        Leader => TextTable.clanLeader,
        Deputy => TextTable.clanCoLeader,
        Member => TextTable.member,
        _ => "",
    };

    public static TextFont nameFont(int role) => role switch
    {
        Leader => TextFont.boldRed,
        Deputy => TextFont.boldGreen,
        Member => TextFont.boldDarkGreen,
        _ => TextFont.boldBrown,
    };

    /// <summary>The role as a line of marked text.</summary>
    public static string roleLine(int role) => (role switch { Leader => "\n|7|1|", Deputy => "\n|1|1|", Member => "\n|0|1|", _ => "\n|2|1|" }) + roleText(role);

    /// <summary>Servers send legs and body in either order; each part knows what it is.</summary>
    public Char figure()
    {
        bool isSwapped = Char.partAt(body)?.partType == PartTemplate.Legs || Char.partAt(leg)?.partType == PartTemplate.Body;
        var (top, legs) = isSwapped ? (leg, body) : (body, leg);
        return new() { head = head, body = top, leg = legs };
    }
}
