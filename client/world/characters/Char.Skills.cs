namespace Quorvane.World;

// Learned skills, the selected one and its use.
public partial class Char
{
    public readonly ObjectList<Skill> skills = new();
    /// <summary>The skills that the skill bars choose from.</summary>
    public readonly ObjectList<Skill> usableSkills = new();
    /// <summary>The disciple's skills.</summary>
    public Skill?[] skillArray = [];
    public Skill? mySkill;

    public bool isRising, isChargingSkill, chargeReleased;
    /// <summary>The released skill starts without a pose of its own.</summary>
    public bool skipPaint;
    public int chargeDuration;
    public bool chargeOnGround;
    public int riseTicks;
    /// <summary>Animation that another character plays when its charge is released.</summary>
    public int skillAnimId;

    public Skill? getSkill(SkillTemplate template) => null;
    public bool isOnDeadSkillSelected() => mySkill?.template.type == SkillTemplate.OnDead;
    public bool isSelfSkill() => mySkill?.template.type == SkillTemplate.Self;
    public bool isSupportSkill() => mySkill?.template.type == SkillTemplate.Support;
    public void sendOnDeadSkill(int templateId) { }
    public void useSelectedSkill() { }
    public void startSelectedChargedSkill() { }
    /// <summary>Phase 1 charges on the ground, phase 0 rises into the air.</summary>
    public void startChargedSkill(int phase) { }
    public void stopChargedSkill() { }
    /// <summary>Charging, charged or recovering: no other skill can begin.</summary>
    public bool isBusyWithSkill() => isRising || isChargingSkill || chargeReleased || noBlink || isCharging;
    public bool isHoldingChargeSkill() => default;
    public bool canAttackChar(Char? other) => default;
    public static bool isSpecialPkMap() => default;
}
