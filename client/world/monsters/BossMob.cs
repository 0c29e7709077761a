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

    public override void update()
    {
        if (status == STATUS_GONE)
            return;
        shadowX = x;
        switch (status)
        {
            case STATUS_DYING:
                play(idleSequence);
                smoke(halfWidth: 25, y - 30, y - 10);
                ease();
                break;
            case STATUS_STAND:
                play(idleSequence);
                ease();
                break;
            case STATUS_ATTACK:
                updateAttack();
                break;
            case STATUS_REST or STATUS_WALK:
                hurtTimer = 0;
                break;
            case STATUS_FALL:
                updateFall();
                break;
        }
    }

    void updateAttack()
    {
        switch (attackKind)
        {
            case charge:
                playAttack(chargeSequence);
                if (firstTarget is { } first)
                {
                    easeTo(first.cx, first.cy);
                    targetX = x;
                }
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
                if (firstTarget is { } near)
                {
                    easeTo(near.cx, y);
                    (targetX, targetY) = (x, y);
                }
                if (frameIndex == slamIndex)
                    hitTargets(hitEffect);
                break;
        }
    }
}
