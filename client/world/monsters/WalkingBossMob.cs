namespace Quorvane.World;

/// <summary>The boss that walks, lunges and strikes (template 71).</summary>
public sealed class WalkingBossMob : ServerDrivenMob
{
    public static EffectData? sprite;

    public WalkingBossMob(int index, int x, int y, int templateId, int hp, int maxHp, int extraKind) { }

    public static new void reset() { }
    public void attack(Char?[] targets, int[] damages, int kind) { }
    public void moveTo(int x) { }
}
