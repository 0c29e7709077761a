namespace Quorvane.World;

/// <summary>A skill of a class, with one record for each of its levels.</summary>
public sealed class SkillTemplate
{
    public const int FixedMana = 0, PercentMana = 1, AllMana = 2;
    public const int Attack = 1, Support = 2, Self = 3, OnDead = 4;

    public sbyte id;
    public int classId;
    public string name = "";
    public int maxPoint;
    public int manaUseType;
    public int type;
    public int iconId;
    public string[] description = [];
    public Skill[] skills = [];
    public string infoText = "";

    public bool isSupport() => type == Support;
    public bool isSelf() => type == Self;
    public bool isOnDead() => type == OnDead;
}
