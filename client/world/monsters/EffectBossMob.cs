namespace Quorvane.World;

/// <summary>The boss with two forms that leaps off the screen (template 70).</summary>
public sealed class EffectBossMob : ServerDrivenMob
{
    public static EffectData? sprite;

    public bool secondForm, leapUp, leapDown;
    public int leapSpeed;
    public bool dustOn;
    public int dustStep;

    public EffectBossMob(int index, int x, int y, int templateId, int hp, int maxHp, int form) { }

    public static new void reset() { }
    public void attack(Char?[] targets, int[] damages, int kind) { }
    public void leap() { }
    /// <summary>Loads the picture of the second form and stands.</summary>
    public void loadSecondForm() { }
}
