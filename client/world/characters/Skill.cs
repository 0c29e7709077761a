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

    /// <summary>Milliseconds until it can be used again.</summary>
    long coolingLeft => cooldownMs - (SystemUtil.currentTimeMillis() - lastUseTime);
    public bool isCooling => coolingLeft > 0;

    /// <summary>Stands for the "#" in the template's description.</summary>
    public short effectValue;
    public string info = "";
    public short param4;

    /// <summary>Tenths of a percent.</summary>
    public short progress;

    public void paint(int x, int y, DrawContext g)
    {
        IconImageStore.drawIcon(g, template.iconId, x, y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);

        long left = coolingLeft;
        if (left <= 0)
            return;
        CooldownShade.overSkill.paint(g, x, y, left, cooldownMs);
        TextFont.boldWhite.drawOverWorld(g, timeLeft(left), x, y - 6, TextFont.alignCenter);
    }

    /// <summary>In seconds: "3", "1.5", "1.25".</summary>
    public string cooldownText()
    {
        int hundredths = cooldownMs % 1000 / 10;
        string decimals = cooldownMs % 1000 == 0 ? "" : hundredths % 10 == 0 ? "." + hundredths / 10 : "." + hundredths.ToString("00");
        return cooldownMs / 1000 + decimals;
    }

    public string progressText()
    {
        if (progress > 999)
            return "MAX";
        return progress / 10 + (progress % 10 != 0 ? "." + progress % 10 : "") + "%";
    }

    static string timeLeft(long millis) => millis switch
    {
        > 10_000 => (millis / 1000).ToString(),
        10_000 => "10.",
        >= 1000 => millis / 1000 + "." + millis % 1000 / 100,
        _ => "0." + (millis / 10).ToString("00"),
    };
}

/// <summary>An extra property of a skill.</summary>
public sealed class SkillOption
{
    public int param;
    public string text = "";
}
