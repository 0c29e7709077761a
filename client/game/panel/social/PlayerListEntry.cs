namespace Quorvane.Game;

/// <summary>A place in a ranking.</summary>
public sealed class PlayerListEntry
{
    public int playerId, rank;
    public short head, body, leg;
    /// <summary>Shown in place of the head's own picture; -1 for none.</summary>
    public short headIcon = -1;
    public string name = "";
    /// <summary>What the place was won with, and more that only the detail shows.</summary>
    public string score = "", detail = "";

    public string rankText => field ??= $"{TextTable.rank}: {rank}";

    public Char figure() => new() { head = head, body = body, leg = leg };
}
