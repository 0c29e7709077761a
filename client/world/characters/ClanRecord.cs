namespace Quorvane.World;

/// <summary>A clan, as the own character's and as a row of the clan list.</summary>
public sealed class ClanRecord
{
    public int id;
    public int iconId;
    public string name = "";
    public string description = "";
    /// <summary>Founding time in seconds.</summary>
    public int foundedAt;
    public string? powerText;
    public int memberCount;
    public int maxMembers = 50;
    public string? leaderName;
    public int level;
    public int clanPoints;
}
