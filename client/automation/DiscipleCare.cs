namespace Quorvane.Automation;

/// <summary>Looks after the disciple while it gains levels: asks how it is and eats a bean when it needs one.</summary>
public static class DiscipleCare
{
    const int StepsBetweenLooks = 50;
    const int MinStamina = 50, MinMp = 100, MinHp = 500;

    public static readonly Switch autoDisciple = new();

    /// <summary>The last hero's disciple is remembered, too.</summary>
    static bool isCaring => autoDisciple && Char.myCharacter().hasDisciple;

    public static void update()
    {
        if (!isCaring || GameCanvas.gameTick % StepsBetweenLooks != 0)
            return;
        RequestSender.gI().requestDiscipleInfo();
        if (discipleNeedsBean())
            eatBean();
    }

    /// <summary>One bean heals both. A young disciple has less than the least of others: a third of its own counts.</summary>
    public static bool discipleNeedsBean()
    {
        if (Char.myCompanion is not { hpMax: > 0, hp: > 0 } disciple)
            return false;
        bool canStrike = disciple.mySkill is not { } skill || disciple.mp >= skill.energyCost;
        return disciple.stamina < MinStamina || disciple.mp < Math.Min(MinMp, disciple.mpMax / 3)
            || disciple.hp < Math.Min(MinHp, disciple.hpMax / 3) || !canStrike;
    }

    public static void onDiscipleCall()
    {
        if (isCaring)
            eatBean();
    }

    /// <summary>Without one there is nothing to say, again and again.</summary>
    static void eatBean()
    {
        if (GameScreen.beanCount > 0)
            GameScreen.getInstance().useBean();
    }
}
