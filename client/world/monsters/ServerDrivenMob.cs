namespace Quorvane.World;

/// <summary>What the boss kinds share: they act only on the server's word, strike lists of targets and always show a wide HP bar.</summary>
public abstract class ServerDrivenMob : Monster
{
    protected const int hitEffect = 102;
    const int smokeEffect = 167, bossShotKind = 24;

    static readonly SharedImage bigShadow = new("/mainImage/shadowBig.png");
    protected static Image? shadowImage => bigShadow.get();

    /// <summary>Where the body eases or walks to.</summary>
    public int targetX, targetY;
    /// <summary>Characters struck by the current attack; one that has left the map is null.</summary>
    public Char?[] targets = [];
    public int[] damages = [];
    public sbyte attackKind;
    /// <summary>The blow of the current attack has not landed yet.</summary>
    protected bool isBlowDue;

    protected ServerDrivenMob(int index, int x, int y, int templateId, int hp, int maxHp)
    {
        (mobId, this.templateId, this.hp, this.maxHp) = (index, templateId, hp, maxHp);
        this.x = xFirst = targetX = (short)x + 20;
        this.y = yFirst = targetY = (short)y;
        hpBarLength = hpBarFullLength = 100;
        updateHpBar();
        status = STATUS_STAND;
    }

    /// <summary>Takes the boss off the map; it stays in the monster list and keeps its status.</summary>
    public void vanish()
    {
        x = xFirst = targetX = -1000;
        y = yFirst = targetY = -1000;
    }

    protected abstract EffectData? body { get; }

    /// <summary>A packed effect sprite; the server is asked for the template when its data is damaged.</summary>
    protected EffectData loadSprite(int effectId)
    {
        var sprite = EffectData.loadPacked(effectId);
        if (sprite.isDamaged)
            RequestSender.gI().requestMobTemplate(templateId);
        GameUtil.log("read xong data");
        (w, h) = (sprite.width, sprite.height);
        return sprite;
    }

    public override void update()
    {
        if (isBlowDue && status != STATUS_ATTACK)
            hitTargets(hitEffect);
        if (status == STATUS_GONE)
            return;
        switch (status)
        {
            case STATUS_DYING:
                playDeath();
                easeHome();
                break;
            case STATUS_STAND:
                playStand();
                easeHome();
                break;
            case STATUS_ATTACK:
                stepAttack();
                break;
            case STATUS_REST:
                hurtTimer = 0;
                stepRest();
                break;
            case STATUS_WALK:
                hurtTimer = 0;
                stepWalk();
                break;
            case STATUS_FALL:
                updateFall();
                break;
        }
        placeShadow();
    }

    protected virtual void placeShadow() => shadowX = x;
    protected abstract void playStand();
    protected abstract void stepAttack();
    protected virtual void stepWalk() { }
    protected virtual void stepRest() { }
    protected virtual void easeHome() => easeTo(targetX, targetY);

    /// <summary>A dead boss stands and smokes.</summary>
    protected virtual void playDeath()
    {
        playStand();
        if (GameCanvas.gameTick % 5 == 0)
            EffectInstance.create(smokeEffect, GameUtil.randomRange(x - getW() / 2, x + getW() / 2), GameUtil.randomRange(getY() + 20, getY() + 40), 1);
    }

    protected void setAttack(Char?[] targets, int[] damages, int kind)
    {
        setTargets(targets, damages, kind);
        status = STATUS_ATTACK;
    }

    protected void setTargets(Char?[] targets, int[] damages, int kind)
    {
        // on a slow line two attacks come at once
        if (isBlowDue)
            hitTargets(hitEffect);
        (this.targets, this.damages, attackKind) = (targets, damages, (sbyte)kind);
        frameIndex = 0;
        isBlowDue = true;
    }

    public override int damageUnderWayTo(Char target)
    {
        if (!isBlowDue)
            return 0;
        int sum = 0;
        for (int i = 0; i < targets.Length; i++)
            if (targets[i] == target)
                sum += damages[i];
        return sum;
    }

    protected void play(int[] sequence)
    {
        if (++frameIndex >= sequence.Length)
            frameIndex = 0;
        frame = sequence[frameIndex];
    }

    /// <summary>One step of an attack that faces its first target; the step after the last frame already stands.</summary>
    protected void playAttack(int[] sequence)
    {
        if (frameIndex == sequence.Length - 1)
            status = STATUS_STAND;
        if (firstTarget is { } first)
            dir = x < first.cx ? 1 : -1;
        play(sequence);
    }

    protected void easeTo(int toX, int toY)
    {
        x += (toX - x) / 4;
        y += (toY - y) / 4;
    }

    /// <summary>Stands when it is there, and goes on looking the way it came.</summary>
    protected void walkToTarget(int speed)
    {
        int way = targetX - x;
        if (way != 0)
            dir = Math.Sign(way);
        x += dir * Math.Min(Math.Abs(way), speed);
        y = targetY;
        if (Math.Abs(x - targetX) > 1)
            return;
        x = targetX;
        status = STATUS_STAND;
    }

    /// <summary>Rushes at the first target, and stays where that ends.</summary>
    protected void rush()
    {
        if (firstTarget is not { } first)
            return;
        easeTo(first.cx, first.cy);
        targetX = x;
    }

    protected Char? firstTarget
    {
        get
        {
            foreach (var target in targets)
                if (target != null)
                    return target;
            return null;
        }
    }

    protected void hitTargets(int effect)
    {
        isBlowDue = false;
        for (int i = 0; i < targets.Length; i++)
            if (targets[i] is { } target)
            {
                target.takeDamage(damages[i], 0, false, false);
                EffectInstance.create(effect, target.cx, target.cy, 1);
            }
    }

    protected void shootAtTargets(int muzzleHeight)
    {
        isBlowDue = false;
        for (int i = 0; i < targets.Length; i++)
            if (targets[i] is { } target)
                MonsterShot.create(x + 45 * dir, y - muzzleHeight, true, damages[i], 0, target, bossShotKind);
    }

    public override void paint(DrawContext g)
    {
        if (isHidden || body is not { } sprite)
            return;
        if (isHeld)
        {
            paintHeld(g, sprite);
            return;
        }
        if (shadowOn)
            paintShadow(g);
        paintBody(g, sprite);
        paintWideHpBar(g);
    }

    /// <summary>Stays on the ground of the home point while the body jumps.</summary>
    public override void paintShadow(DrawContext g)
    {
        if (status != STATUS_GONE)
            GroundShadow.paint(g, shadowImage, shadowX, yFirst, anywhere: true);
    }

    /// <summary>Two ordinary bars side by side.</summary>
    void paintWideHpBar(DrawContext g)
    {
        int width = DrawContext.getImageWidth(hpBarImage), height = DrawContext.getImageHeight(hpBarImage);
        int filled = 2 * width * Math.Clamp(hpPercent, 0, 100) / 100;
        int top = y - h - 5;
        WorldWriting.take(x - width, top, 2 * width, height);
        g.drawImage(GameScreen.hpFrameImage, x - width, top, AnchorConst.TOP_LEFT);
        g.drawImage(GameScreen.hpFrameImage, x, top, AnchorConst.TOP_LEFT);
        g.drawRegion(hpBarImage, 0, 0, Math.Min(filled, width), height, DrawContext.TRANS_NONE, x - width, top, AnchorConst.TOP_LEFT);
        g.drawRegion(hpBarImage, 0, 0, Math.Max(filled - width, 0), height, DrawContext.TRANS_NONE, x, top, AnchorConst.TOP_LEFT);
    }
}
