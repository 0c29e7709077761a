namespace Quorvane.World;

/// <summary>One level of one skill, with its cooldown and its icon on the skill bar.</summary>
public sealed class Skill
{
    public SkillTemplate template = null!;
    public short skillId;
    public int level;
    public long requiredPotential;
    public int cooldownMs;
    public long lastUseTime;

    /// <summary>Reach sideways, in pixels.</summary>
    public int param1;

    /// <summary>Reach up and down, in pixels.</summary>
    public int param2;

    /// <summary>How many targets one use hits.</summary>
    public int param3;
    public int energyCost;
    public SkillOption[]? options;
    public bool isCooling;
    public short effectValue;
    public string info = "";
    public short param4;

    /// <summary>Tenths of a percent.</summary>
    public short progress;

    public void paint(int x, int y, DrawContext g) { }
    public string cooldownText() => "";
    public string progressText() => "";
}

/// <summary>An extra property of a skill.</summary>
public sealed class SkillOption
{
    public int param;
    public string text = "";
}
