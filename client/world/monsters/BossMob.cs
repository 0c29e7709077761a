namespace Quorvane.World;

/// <summary>The boss that charges, shoots and slams (template 72).</summary>
public sealed class BossMob : ServerDrivenMob
{
    public static EffectData? sprite;

    public BossMob(int index, int x, int y, int templateId, int hp, int maxHp, int extra) { }

    public static new void reset() { }
    public void attack(Char?[] targets, int[] damages, int kind) { }
}
