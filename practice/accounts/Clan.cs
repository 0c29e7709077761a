namespace Quorvane.Practice;

/// <summary>People who belong together, and what they have written on their board.</summary>
public sealed class Clan
{
    public const int MostMembers = 20, LongestBoard = 20;

    public int id { get; init; }
    public string name { get; init; } = "";
    public Text slogan { get; set; } = "";
    public int emblem { get; set; }
    public DateTime founded { get; init; } = DateTime.UtcNow;
    /// <summary>In the order in which they came; clients know them by their place.</summary>
    public List<ClanMember> members { get; init; } = [];
    /// <summary>Newest first.</summary>
    public List<BoardEntry> board { get; init; } = [];
    public int lastEntry { get; set; }

    internal int capsules => members.Sum(member => member.capsules);
    /// <summary>Clients read one signed byte.</summary>
    internal int level => Math.Min(1 + capsules / 10, sbyte.MaxValue);
    internal bool isFull => members.Count >= MostMembers;
    internal ClanMember leader => members.First(member => member.role == ClanMember.Leader);

    public ClanMember? find(int person) => members.Find(member => member.id == person);

    /// <summary>Granted wishes and the oldest entry make room.</summary>
    public BoardEntry write(BoardEntry entry)
    {
        board.RemoveAll(listed => listed.kind == BoardEntry.Beans && !listed.isOpen);
        board.Insert(0, entry with { id = ++lastEntry });
        if (board.Count > LongestBoard)
            board.RemoveAt(LongestBoard);
        return board[0];
    }
}

public sealed class ClanMember
{
    public const int Leader = 0, Deputy = 1, Member = 2;

    public int id { get; init; }
    public int role { get; set; } = Member;
    public int beansGiven { get; set; }
    public int beansReceived { get; set; }
    /// <summary>Earned for the clan by helping others.</summary>
    public int capsules { get; set; }
    public DateTime joined { get; init; } = DateTime.UtcNow;
}

/// <summary>A line, a wish for beans, or somebody who wants to join.</summary>
public sealed record BoardEntry(int kind, int sender, string senderName, Text text)
{
    public const int Line = 0, Beans = 1, Application = 2;

    /// <summary>Some neighbours are saved with a capital letter, as they once had it.</summary>
    public string senderName { get; init; } = sender < AccountBook.FirstCharacterId ? senderName.ToLowerInvariant() : senderName;

    public int id { get; init; }
    public DateTime time { get; init; } = DateTime.UtcNow;
    public int received { get; set; }
    public int wanted { get; init; }

    internal bool isOpen => received < wanted;
}
