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

    /// <summary>Heads of each people.</summary>
    public static readonly int[][] heads = [[64, 30, 31], [9, 29, 32], [6, 27, 28]];

    /// <summary>Where in the talk and beside names a head's portrait is found.</summary>
    public const int FirstPortrait = 240;

    public static int of(long power) => Array.FindLastIndex(all, rank => rank.power <= power);
}
