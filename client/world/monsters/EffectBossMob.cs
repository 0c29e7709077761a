namespace Quorvane.World;

/// <summary>The boss with two forms that leaps off the screen (template 70).</summary>
public sealed class EffectBossMob : ServerDrivenMob
{
    const int firstFormSprite = 101, secondFormSprite = 100;
    const int shots = 0, melee = 1, slam = 2, leapAttack = 3, strikeAtOnce = 4, chargingPose = 7;
    const int shotIndex = 8, meleeIndex = 18, slamIndex = 13;
    const int chargingEffect = 70, slamDust = 19, landingDust = 22;
    const int offScreenY = -500, dustSteps = 50;

    static readonly int[] idleSequence = [0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1];
    static readonly int[] idleSequence2 = [37, 37, 37, 38, 38, 38, 39, 39, 40, 40, 40, 39, 39, 39, 38, 38, 38];
    static readonly int[] shotSequence = [0, 0, 34, 34, 35, 35, 36, 36, 2, 2, 1, 1];
    static readonly int[] meleeSequence = [0, 0, 0, 4, 4, 6, 6, 9, 9, 10, 10, 13, 13, 15, 15, 17, 17, 19, 19, 21, 21, 23, 23];
    static readonly int[] meleeSequence2 = [37, 37, 5, 5, 7, 7, 11, 11, 14, 14, 16, 16, 18, 18, 20, 20, 22, 22, 24, 24];
    static readonly int[] slamSequence = [0, 0, 1, 1, 4, 4, 6, 6, 8, 8, 25, 25, 26, 26, 28, 28, 30, 30, 32, 32, 2, 2, 1, 1];
    static readonly int[] slamSequence2 = [37, 37, 37, 38, 38, 5, 5, 7, 7, 11, 11, 27, 27, 29, 29, 31, 31, 33, 33, 38, 38];
    static readonly int[] leapUpSequence = [8, 8, 9, 9, 10, 10, 12, 12], leapDownSequence = slamSequence;

    public static EffectData? sprite;
    protected override EffectData? body => sprite;

    public bool secondForm;
    public bool leapUp, leapDown;
    /// <summary>Pixels for each update.</summary>
    public int leapSpeed;
    public bool dustOn;
    public int dustStep;

    /// <summary>Form 0 is the first; 1 has the second form's picture, 2 also its moves.</summary>
    public EffectBossMob(int index, int x, int y, int templateId, int hp, int maxHp, int form)
        : base(index, x, y, templateId, hp, maxHp)
    {
        if (form == 0)
            sprite = loadSprite(firstFormSprite);
        else if (form is 1 or 2)
            loadSecondForm();
        secondForm = form == 2;
    }

    public static new void reset() => sprite = null;

    public override int getY() => y - (secondForm ? 20 : 60);
    public override int getW() => 60;
    public override int getH() => 40;

    /// <summary>The picture only; secondForm changes the moves.</summary>
    public void loadSecondForm()
    {
        sprite = loadSprite(secondFormSprite);
        status = STATUS_STAND;
    }

    /// <summary>Kinds: 0 shots, 1 melee, 2 slam, 3 leap, 4 damage at once, 7 a pose held until the next order.</summary>
    public void attack(Char?[] targets, int[] damages, int kind)
    {
        setTargets(targets, damages, kind);
        if (kind == leapAttack)
            leap();
        else if (kind == strikeAtOnce)
            hitTargets(effect: 0);
        else if (kind is <= slam or chargingPose)
            status = STATUS_ATTACK;
    }

    public void leap()
    {
        status = STATUS_REST;
        isBlowDue = false;
        // the last leap may have been cut short by a blow
        (leapUp, leapDown, leapSpeed) = (true, false, 0);
    }

    protected override void playStand() => play(secondForm ? idleSequence2 : idleSequence);

    protected override void easeHome() => easeTo(xFirst, yFirst);

    protected override void stepAttack()
    {
        switch (attackKind)
        {
            case chargingPose:
                frameIndex = Math.Min(frameIndex, 8);
                play(shotSequence);
                if (GameCanvas.gameTick % 4 == 0)
                    EffectInstance.create(chargingEffect, x + 15 * dir, y - 40, 1);
                break;
            case shots:
                playAttack(shotSequence);
                if (frameIndex == shotIndex)
                    shootAtTargets(muzzleHeight: 30);
                break;
            case melee:
                playAttack(secondForm ? meleeSequence2 : meleeSequence);
                if (firstTarget is { } first)
                    easeTo(first.cx, first.cy);
                if (frameIndex == meleeIndex)
                    hitTargets(hitEffect);
                break;
            case slam:
                playAttack(secondForm ? slamSequence2 : slamSequence);
                if (frameIndex == slamIndex)
                {
                    shakeGround();
                    hitTargets(effect: 0);
                }
                break;
        }
    }

    /// <summary>Up and off the screen, then down onto the target point.</summary>
    protected override void stepRest()
    {
        if (leapUp)
        {
            y -= ++leapSpeed;
            play(leapUpSequence);
            if (y <= offScreenY)
                (leapUp, leapDown, leapSpeed) = (false, true, 0);
        }
        if (!leapDown)
            return;

        x = targetX;
        leapSpeed += 2;
        y += leapSpeed;
        play(leapDownSequence);
        if (y <= yFirst)
            return;
        y = yFirst;
        (leapDown, leapSpeed) = (false, 0);
        status = STATUS_STAND;
        shakeGround();
    }

    void shakeGround()
    {
        GameScreen.shakeTicks = 10;
        dustOn = true;
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (dustOn && !isHidden && !isHeld)
            spreadDust();
    }

    /// <summary>Runs away to both sides, a step for each paint.</summary>
    void spreadDust()
    {
        GameUtil.log("type= " + attackKind);
        dustStep++;
        int dust = attackKind == slam ? slamDust : landingDust;
        AnimEffectLayers.add(new AnimEffect(dust, x + 50 * dustStep, y + 25, 2, 1, -1));
        AnimEffectLayers.add(new AnimEffect(dust, x - 50 * dustStep, y + 25, 2, 1, -1));
        if (dustStep == dustSteps)
            (dustOn, dustStep) = (false, 0);
    }
}
