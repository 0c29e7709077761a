namespace Quorvane.World;

/// <summary>The boss that charges, shoots and slams (template 72).</summary>
public sealed class BossMob : ServerDrivenMob
{
    const int spriteId = 109;
    const int charge = 0, shots = 1, slam = 2;
    const int hitIndex = 8, slamIndex = 12;

    static readonly int[] idleSequence = [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1];
    static readonly int[] chargeSequence = [0, 0, 0, 7, 7, 7, 8, 8, 8, 9, 9, 9];
    static readonly int[] shotSequence = [0, 0, 0, 10, 10, 10, 11, 11, 11, 12, 12, 12];
    static readonly int[] slamSequence = [4, 4, 4, 5, 5, 5, 6, 6, 6, 6, 6, 6, 3, 3, 3, 2, 2, 2, 1, 1, 1];

    public static EffectData? sprite;
    protected override EffectData? body => sprite;

    public BossMob(int index, int x, int y, int templateId, int hp, int maxHp, int extra)
        : base(index, x, y, templateId, hp, maxHp) => sprite = loadSprite(spriteId);

    public static new void reset() => sprite = null;

    public override int getY() => y - 50;
    public override int getW() => 50;
    public override int getH() => 40;

    /// <summary>Kind 0 charges at the first target, 1 shoots at all, 2 slams.</summary>
    public void attack(Char?[] targets, int[] damages, int kind) => setAttack(targets, damages, kind);

    protected override void playStand() => play(idleSequence);

    protected override void stepAttack()
    {
        switch (attackKind)
        {
            case charge:
                playAttack(chargeSequence);
                rush();
                if (frameIndex == hitIndex)
                    hitTargets(hitEffect);
                break;
            case shots:
                playAttack(shotSequence);
                if (frameIndex == hitIndex)
                    shootAtTargets(muzzleHeight: 25);
                break;
            case slam:
                playAttack(slamSequence);
                if (firstTarget is { } first)
                    easeTo(first.cx, y);
                (targetX, targetY) = (x, y);
                if (frameIndex == slamIndex)
                    hitTargets(hitEffect);
                break;
        }
    }
}
