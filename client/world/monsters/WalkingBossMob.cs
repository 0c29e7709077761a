namespace Quorvane.World;

/// <summary>The boss that walks, lunges and strikes (template 71).</summary>
public sealed class WalkingBossMob : ServerDrivenMob
{
    const int spriteId = 108;
    const int lunge = 3, standingStrike = 4;
    const int hitIndex = 8;

    static readonly int[] idleSequence = [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1];
    static readonly int[] walkSequence = [0, 0, 0, 2, 2, 2, 3, 3, 3, 4, 4, 4];
    static readonly int[] lungeSequence = [0, 0, 0, 4, 4, 4, 5, 5, 5, 6, 6, 6];
    static readonly int[] strikeSequence = [0, 0, 0, 7, 7, 7, 8, 8, 8, 9, 9, 9, 10, 10, 10, 11, 11];

    public static EffectData? sprite;
    protected override EffectData? body => sprite;

    public WalkingBossMob(int index, int x, int y, int templateId, int hp, int maxHp, int extraKind)
        : base(index, x, y, templateId, hp, maxHp) => sprite = loadSprite(spriteId);

    public static new void reset() => sprite = null;

    public override int getY() => y - 40;
    public override int getW() => 40;
    public override int getH() => 40;

    /// <summary>Kind 3 lunges at the first target, kind 4 strikes from where it stands.</summary>
    public void attack(Char?[] targets, int[] damages, int kind) => setAttack(targets, damages, kind);

    public void moveTo(int x)
    {
        targetX = (short)x;
        status = STATUS_WALK;
    }

    protected override void playStand() => play(idleSequence);

    protected override void stepWalk()
    {
        play(walkSequence);
        walkToTarget(speed: 2);
    }

    protected override void stepAttack()
    {
        if (attackKind is not (lunge or standingStrike))
            return;
        playAttack(attackKind == lunge ? lungeSequence : strikeSequence);
        if (attackKind == lunge)
            rush();
        if (frameIndex == hitIndex)
            hitTargets(hitEffect);
    }
}
