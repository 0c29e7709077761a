namespace Quorvane.Game;

/// <summary>What fire, a skill or a tap on an object does.</summary>
public sealed partial class GameScreen
{
    public Skill? lastSelectedSkill;
    /// <summary>The player fights a monster; cleared when the player moves.</summary>
    public static bool attackEngaged;
    public static int fireCount;

    /// <summary>Chooses a skill and uses it when there is a target.</summary>
    public void useSkill(Skill? skill, bool flag) { }
    public void useSkillOnFocus(Skill? skill) { }
    public void doFire(bool flag, bool attackOnly) { }
    public bool prepareAttack() => false;
    public static bool canAttackMonster(Monster? monster) => false;
    public bool isTargetAboveCeiling(IMapObject? target) => false;
    public bool hasManaAndLearned() => false;
    public bool hasManaForSkill() => false;
    public bool isCharBusy() => false;
    public void resetFocus() { }
    public void showPlayerMenu(Char target) { }
    public void showNpcMenu(string[] texts, Npc npc) { }
}
