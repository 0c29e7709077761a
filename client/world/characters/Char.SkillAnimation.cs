namespace Quorvane.World;

// A skill in play: its body frames, missiles, layers and hits.
public partial class Char
{
    public SkillAnimation? skillPaint;
    /// <summary>The variant of skillPaint whose frames are played.</summary>
    public SkillAnimation? skillPaintSource;
    /// <summary>Not 0: the frames for the air are played.</summary>
    public int skillSide;
    /// <summary>Stepped by the painter.</summary>
    public int skillFrameIndex;
    public bool attackSent;
    /// <summary>The own skill that is played; another one may have been chosen meanwhile.</summary>
    Skill? skillInPlay;
    /// <summary>The hit of this animation is dealt; its last frame may show for several steps.</summary>
    bool hitDealt;
    public Projectile? projectile;
    public HomingProjectile? homingProjectile;
    public CharEffectSlot?[]? effectSlots;
    public EffectTemplate? effectTemplateA, effectTemplateB;
    public int effectFrameA = -1, effectFrameB = -1;
    /// <summary>Targets of another character's attack, used once at the hit frame.</summary>
    public Monster?[]? attackedMobs;
    public Char?[]? attackedChars;

    // what an attack request names; kept so that a fight makes no garbage
    static readonly ObjectList<Monster> hitMobs = new();
    static readonly ObjectList<Char> hitChars = new();

    /// <summary>Groups of animations that look alike: one of them is played, more of them the higher the skill.</summary>
    static readonly (int first, int last)[] variantGroups = [(0, 6), (14, 20), (28, 34), (63, 69), (107, 109)];

    static SkillAnimation? animationAt(int index) =>
        (uint)index < (uint)GameScreen.skillAnimations.Length ? GameScreen.skillAnimations[index] : null;

    static EffectTemplate? effectOf(int id) =>
        (uint)(id - 1) < (uint)GameScreen.effects.Length ? GameScreen.effects[id - 1] : null;

    public CharFrame[]? getSkillFrames() =>
        skillPaint == null || skillPaintSource == null ? null : skillSide == 0 ? skillPaintSource.frames : skillPaintSource.altFrames;

    /// <summary>A skill animation shows the body; the game screen draws it after the character.</summary>
    public bool isBodyHeldBySkill() => getSkillFrames() is { } frames && skillFrameIndex < frames.Length;

    // --- start ---

    public void setSkillAnimation(SkillAnimation? anim, int side)
    {
        attackSent = false;
        if (isFrozenByServer || anim == null)
            return;
        if (isMe && !canStartSkill())
            return;
        if (SystemUtil.isDebug)
            GameUtil.log("skill id= " + anim.id);
        if ((isMe && homingProjectile != null) || TileMap.inMapSetC())
            return;
        if (isMe && !payAndPrepare())
            return;
        if (anim.id is >= 128 and <= 134)
        {
            dashToTarget();
            anim = animationAt(anim.id - 65) ?? anim;
        }
        else if (anim.id is >= 107 and <= 113)
        {
            AnimEffectLayers.add(new AnimEffect(23, cx, cy + height / 2, 3, 2, 1));
            anim = animationAt(anim.id - 44) ?? anim;
        }
        setSkillPaint(anim, side);
    }

    bool canStartSkill()
    {
        int skill = mySkill?.template.id ?? -1;
        if (skill == 9 && hp <= hpMax / 10)
            return false;
        if ((mobFocus == null && charFocus == null) || mobFocus?.isGone() == true || charFocus?.isDying() == true)
            stopChargedSkill();
        if (skill == 23 && (charFocus is { isPetrified: not 0 } || mobFocus is { holdEffectId: not 0 } || isPetrified != 0))
            return false;
        return !isTrapped && !isStunned;
    }

    /// <summary>Cooldown, mana and what the skill does besides its animation; false when no animation follows.</summary>
    bool payAndPrepare()
    {
        if (isSupportSkill() && charFocus == null)
            return false;
        if (mySkill is not { } skill)
            return true;
        if (skill.isCooling)
            return false;
        skill.lastUseTime = SystemUtil.currentTimeMillis();
        payMana(skill);
        stamina--;
        flashMpBar();
        return prepareSkill(skill.template.id);
    }

    void payMana(Skill skill)
    {
        mp = skill.template.manaUseType switch
        {
            SkillTemplate.AllMana => 1,
            SkillTemplate.PercentMana => Math.Max(mp - percentOf(mpMax, skill.energyCost), 0),
            _ => Math.Max(mp - skill.energyCost, 0),
        };
    }

    bool prepareSkill(int templateId)
    {
        var sounds = SoundAndOptions.gI();
        var requests = RequestSender.gI();
        switch (templateId)
        {
            case 6:
                requests.skillAction(0);
                sounds.playSkillSoundA();
                break;
            case 7:
                sounds.playSkillSoundB();
                break;
            case 8:
                sounds.playSkillSoundD();
                toggleRecovery();
                break;
            case 12:
                requests.skillAction(8);
                break;
            case 13:
                if (!skipPaint)
                {
                    sounds.playSkillSoundC();
                    requests.skillAction(6);
                    modeTicks = 0;
                    noBlink = true;
                }
                return false;
            case 14:
                sounds.playSkillSoundC();
                requests.skillAction(7);
                startChargedSkill(1);
                break;
            case 19:
                requests.skillAction(9);
                return false;
            case 21:
                requests.skillAction(10);
                return false;
        }
        return true;
    }

    void toggleRecovery()
    {
        if (isCharging)
        {
            endRecovery();
            return;
        }
        RequestSender.gI().skillAction(1);
        isCharging = true;
        modeStartTime = modeNow = SystemUtil.currentTimeMillis();
    }

    void dashToTarget()
    {
        if (charFocus != null)
            (cx, cy) = (charFocus.cx, charFocus.cy);
        if (mobFocus != null)
            (cx, cy) = (mobFocus.x, mobFocus.y);
        currentMovePoint = null;
        EffectInstance.create(60, cx, cy, 1);
        moveBlocked = true;
    }

    public void setSkillPaint(SkillAnimation anim, int side)
    {
        skillPaint = anim;
        GameUtil.log("set auto skill ko null");
        skillPaintSource = variantOf(anim);
        skillInPlay = mySkill;
        skillSide = side;
        skillFrameIndex = 0;
        hitDealt = false;
        clearLayers();
        vy = 0;
        fetchSkillPictures();
    }

    /// <summary>A blow is over before a picture arrives that was asked for at its moment.</summary>
    void fetchSkillPictures()
    {
        effectOf(skillPaint!.baseValue)?.fetchPictures();
        foreach (CharFrame f in getSkillFrames() ?? [])
        {
            effectOf(f.effectA)?.fetchPictures();
            effectOf(f.effectB)?.fetchPictures();
            effectOf(f.effectC)?.fetchPictures();
            if (f.projectile >= 100)
                MonsterShot.kindAt(f.projectile - 100).fetchPictures();
        }
    }

    static SkillAnimation variantOf(SkillAnimation anim)
    {
        foreach (var (first, last) in variantGroups)
        {
            if (anim.id < first || anim.id > last)
                continue;
            int pick = Math.Clamp(GameUtil.randomRange(0, anim.id - first + 4) - 1, 0, 6);
            return animationAt(first + pick) ?? anim;
        }
        return anim;
    }

    // --- step ---

    public void updateSkillAnimation()
    {
        if (isDying() || skillPaint == null)
            return;
        if (mobFocus is { status: Monster.STATUS_GONE })
        {
            stopSkillAnimation();
            mobFocus = null;
            charFocus = null;
            effectSlots = null;
            currentMovePoint = null;
            return;
        }
        var frames = getSkillFrames();
        if (frames == null || skillFrameIndex >= frames.Length)
        {
            if (projectile == null)
            {
                GameUtil.log("remove 2");
                stopSkillAnimation();
            }
            return;
        }
        startLayersAndMissile(frames[skillFrameIndex]);
        if (skillFrameIndex == frames.Length - 1 && !hitDealt && projectile == null && homingProjectile == null && hasHitTarget())
            dealSkillHit();
        if (!isMe)
            faceTarget();
    }

    void startLayersAndMissile(CharFrame f)
    {
        startLayers(f);
        if (f.projectile >= 100)
            launchDart(f);
        else if (f.projectile > 0 && f.projectile <= GameScreen.arrows.Length)
            projectile = new Projectile(this, GameScreen.arrows[f.projectile - 1]) { life = 10, x = cx + f.projectileDx, y = cy + f.projectileDy };
    }

    void launchDart(CharFrame f)
    {
        IMapObject? target = mobFocus != null ? mobFocus : charFocus;
        if (target == null)
        {
            if (isRising || chargeReleased)
                stopChargedSkill();
            return;
        }
        int dx = Math.Abs(target.getX() - cx), dy = target.getY() - cy;
        int lift = Math.Abs(dy) * 4 < dx ? 0 : dy < 0 ? -3 : 3;
        if (mobFocus is EffectBossMob { secondForm: true })
            lift = -20;
        homingProjectile = new HomingProjectile(this, f.projectile - 100, skillPaintSource,
            cx + dir * (f.projectileDx - 10), cy + f.projectileDy + lift);
        if (isMe)
            playLaunchSound();
    }

    void playLaunchSound()
    {
        var sounds = SoundAndOptions.gI();
        switch (mySkill?.template.id)
        {
            case 1: sounds.playLaunchA(); break;
            case 3: sounds.playLaunchB(); break;
            case 5: sounds.playLaunchC(); break;
            case 11: sounds.playLaunchD(); break;
        }
    }

    bool hasHitTarget()
    {
        if (mobFocus != null)
            return true;
        return charFocus != null && (!isMe || mayHurt(charFocus, skillInPlay) || skillInPlay?.template.isSupport() == true);
    }

    /// <summary>Another character looks at its target and doesn't stand inside it.</summary>
    void faceTarget()
    {
        IMapObject? target = mobFocus != null ? mobFocus : charFocus;
        if (target == null)
            return;
        int x = target.getX();
        dir = cx < x ? 1 : -1;
        if (Math.Abs(cx - x) < 10)
            cx -= 10 * dir;
    }

    void stopSkillAnimation()
    {
        if (!isMe)
        {
            statusMe = groundAt(cx, cy) ? StateStand : StateFollow;
            targetY = 0;
        }
        skillFrameIndex = 0;
        skillPaint = skillPaintSource = null;
        clearLayers();
        projectile = null;
        if (!groundAt(cx, cy))
            hoverTicks = 5;
        if (homingProjectile != null)
            return;
        dartDamage = null;
        endChargedAttack();
    }

    /// <summary>The blow of a charged skill has landed; false when it was an ordinary one.</summary>
    public bool endChargedAttack()
    {
        if (!skipPaint && !chargeReleased)
            return false;
        stopChargedSkill();
        return true;
    }

    // --- hit ---

    /// <summary>The skill reaches its targets: by its last frame, or by its missile.</summary>
    public void dealSkillHit()
    {
        var animation = homingProjectile?.skillAnimation ?? skillPaintSource;
        if (animation == null)
            return;
        hitDealt = true;
        var effect = effectOf(animation.baseValue);
        if (isMe)
            dealOwnHit(effect);
        else
            dealOthersHit(effect);
    }

    void dealOwnHit(EffectTemplate? effect)
    {
        if (charFocus == null && mobFocus == null)
        {
            effectSlots = null;
            stopChargedSkill();
            return;
        }
        bool onSelf = skillInPlay?.template.isSelf() == true;
        var slot = new CharEffectSlot { template = effect };
        if (!onSelf)
            (slot.target, slot.mob) = (charFocus, charFocus == null ? mobFocus : null);
        effectSlots = [slot];
        if (onSelf || attackSent)
            return;
        attackSent = true;
        hitMobs.removeAllElements();
        hitChars.removeAllElements();
        if (charFocus != null)
            hitChars.addElement(charFocus);
        else
            hitMobs.addElement(mobFocus!);
        RequestSender.gI().sendPlayerAttack(hitMobs, hitChars, charFocus != null ? 2 : 1);
    }

    void dealOthersHit(EffectTemplate? effect)
    {
        if (attackedMobs != null)
            effectSlots = Array.ConvertAll(attackedMobs, mob => new CharEffectSlot { template = effect, mob = mob });
        else if (attackedChars != null)
            effectSlots = Array.ConvertAll(attackedChars, target => new CharEffectSlot { template = effect, target = target });
        attackedMobs = null;
        attackedChars = null;
    }

    public void updateEffectSlots()
    {
        if (effectSlots != null)
        {
            bool running = false;
            for (int i = 0; i < effectSlots.Length; i++)
            {
                if (effectSlots[i] is not { } slot)
                    continue;
                showHitOn(slot);
                if (++slot.frame >= (slot.template?.frames.Length ?? 0))
                    effectSlots[i] = null;
                else
                    running = true;
            }
            if (!running)
                effectSlots = null;
        }
        if (!everyTick(2))
            return;
        stepOwnEffect(ref effectTemplateA, ref effectFrameA);
        stepOwnEffect(ref effectTemplateB, ref effectFrameB);
    }

    static void stepOwnEffect(ref EffectTemplate? template, ref int frame)
    {
        if (template == null || ++frame < template.frames.Length)
            return;
        template = null;
        frame = -1;
    }

    void showHitOn(CharEffectSlot slot)
    {
        if (slot.hitShown)
            return;
        slot.hitShown = true;
        if (slot.mob is { } mob)
        {
            mob.injure();
            mob.lastAttacker = this;
            if (isMe)
                mob.shownDamage = damage / 2 - percentOf(damage, GameUtil.random(11));
            GameScreen.startSpEffect(mob.x, mob.isSpecialKind() ? mob.getY() : mob.y - mob.h / 2, dir);
        }
        else if (slot.target is { } target)
        {
            if (target.charId >= 0)
                target.showHit();
            GameScreen.startSpEffect(target.cx, target.cy - target.height / 2, dir);
        }
    }

    /// <summary>The swish of a blow, and the wind of a long flight.</summary>
    public void playSkillSwing()
    {
        if (isMe && statusMe == StateFly && frame == 8 && idleTicks > 20 && everyTick(20))
            SoundAndOptions.gI().playOwnStateLoop();
        if (skillPaint?.id is not (<= 6 or >= 14 and <= 20 or >= 28 and <= 34 or >= 63 and <= 69) || !isBodyHeldBySkill())
            return;
        if (everyTick(5) && (isMe || !isOutOfScreenX()))
            SoundAndOptions.gI().playAttackSwing(frame is 9 or 10 or 11, isMe ? 0.1f : 0.05f);
    }
}
