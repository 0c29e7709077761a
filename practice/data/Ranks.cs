namespace Quorvane.Practice;

/// <summary>The titles that power earns, and the looks a new character can choose.</summary>
public static class Ranks
{
    public static readonly (long power, Text title)[] all =
    [
        (0, new("Tập sự", "Newcomer", "Pendatang baru")),
        (5000, new("Tay thả diều", "Kite runner", "Pengejar layang-layang")),
        (30_000, new("Võ sĩ đồi", "Hill fighter", "Petarung bukit")),
        (150_000, new("Cao thủ gió", "Wind adept", "Jago angin")),
        (600_000, new("Người giữ cổng gió", "Keeper of the Gate", "Penjaga gerbang")),
    ];

    /// <summary>Nobody gets there; without it the client would tell millions of percent of whoever has the last title.</summary>
    public const long Summit = 1_000_000_000_000;

    /// <summary>Heads of each people.</summary>
    public static readonly int[][] heads = [[64, 30, 31], [9, 29, 32], [6, 27, 28]];

    const int FirstPortrait = 240, FirstInHat = 98, FirstPortraitInHat = 350, HatCount = 3;

    static readonly int[] everyHead = [.. heads.SelectMany(heads => heads)];

    /// <summary>A hat comes with the head: each head is drawn in each hat.</summary>
    public static int inHat(int head, int hat) => FirstInHat + placeOf(head) * HatCount + hat;

    /// <summary>Of a head without a hat among all of them.</summary>
    public static int placeOf(int head) => Array.IndexOf(everyHead, head);

    /// <summary>Icons for the talk and beside names.</summary>
    public static readonly (int head, int icon)[] portraits =
    [
        .. everyHead.Select((head, i) => (head, FirstPortrait + i)),
        .. Enumerable.Range(0, everyHead.Length * HatCount).Select(i => (FirstInHat + i, FirstPortraitInHat + i)),
    ];

    public static int of(long power) => Array.FindLastIndex(all, rank => rank.power <= power);
}
