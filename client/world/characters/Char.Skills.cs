namespace Quorvane.World;

// Learned skills, the selected one, whom it may hurt, and the charged skills.
public partial class Char
{
    /// <summary>A charge is released after this time, in milliseconds, or after its own if that is shorter.</summary>
    const int ChargeTime = 10000, LongestCharge = 50000;
    const int RiseTicks = 20;
    const int ChargedInTheAir = 10, ChargedOnTheGround = 11;

    public readonly ObjectList<Skill> skills = new();
    /// <summary>The skills that the skill bars choose from.</summary>
    public readonly ObjectList<Skill> usableSkills = new();
    /// <summary>The disciple's skills.</summary>
    public Skill?[] skillArray = [];
    public Skill? mySkill;

    public bool isRising, isChargingSkill, chargeReleased;
    /// <summary>The released skill starts without a pose of its own.</summary>
    public bool skipPaint;
    public int chargeDuration;
    public bool chargeOnGround;
    public int riseTicks;
    /// <summary>Animation that another character plays when its charge is released.</summary>
    public int skillAnimId;

    public Skill? getSkill(SkillTemplate template)
    {
        for (int i = 0; i < skills.size(); i++)
        {
            if (skills.elementAt(i) is { } skill && skill.template?.id == template.id)
                return skill;
        }
        return null;
    }

    public bool isSelfSkill() => mySkill?.template.type == SkillTemplate.Self;
    public bool isSupportSkill() => mySkill?.template.type == SkillTemplate.Support;

    /// <summary>A skill that the server plays: it gets the skill and the place it is aimed at.</summary>
    public void sendOnDeadSkill(int templateId)
    {
        int x = -1, y = -1;
        if (mobFocus != null)
            (x, y) = (mobFocus.x, mobFocus.y);
        if (charFocus is { nameDollar: false, nameHash: false })
            (x, y) = (charFocus.cx, charFocus.cy);
        RequestSender.gI().skillActionAt(templateId, dir, x, y);
    }

    public void useSelectedSkill()
    {
        GameScreen.getInstance().repeatAttackTicks = 0;
        if (mySkill != null)
            setSkillAnimation(animationAt(mySkill.skillId), groundAt(cx, cy) ? 0 : 1);
    }

    // --- charged skills ---

    public void startSelectedChargedSkill()
    {
        if (isMe && (blinkNow || isOccupied))
        {
            GameScreen.getInstance().repeatAttackTicks = 0;
            return;
        }
        if (mySkill == null || isMe && mySkill.isCooling)
            return;
        if (mySkill.template.id == ChargedInTheAir)
            startChargedSkill(0);
        else if (mySkill.template.id == ChargedOnTheGround)
            startChargedSkill(1);
    }

    /// <summary>Phase 1 charges on the ground, phase 0 rises into the air.</summary>
    public void startChargedSkill(int phase)
    {
        if (phase == 1)
            startCharging();
        else
            startRising();
    }

    void startCharging()
    {
        if (skipPaint || isChargingSkill)
            return;
        chargeDuration = LongestCharge;
        riseTicks = 0;
        modeStartTime = SystemUtil.currentTimeMillis();
        if (isMe)
        {
            lockMove = true;
            if (race == RaceVeridan)
                RequestSender.gI().skillAction(4);
        }
        if (race == RaceVeridan)
            SoundAndOptions.gI().playCharEffect();
        isChargingSkill = true;
    }

    void startRising()
    {
        if (isRising)
            return;
        if (isMe)
        {
            lockMove = true;
            RequestSender.gI().skillAction(4);
        }
        chargeReleased = false;
        isRising = true;
        chargeOnGround = groundAt(cx, cy);
        riseTicks = 0;
        modeStartTime = SystemUtil.currentTimeMillis();
        chargeDuration = LongestCharge;
    }

    public void stopChargedSkill()
    {
        isChargingSkill = chargeReleased = isRising = skipPaint = false;
        if (isMe && !isDying())
            lockMove = false;
    }

    /// <summary>Charging, charged or recovering: no other skill can begin.</summary>
    public bool isBusyWithSkill() => isRising || isChargingSkill || chargeReleased || noBlink || isCharging;

    /// <summary>A charged skill is selected and not yet released.</summary>
    public bool isHoldingChargeSkill() =>
        !chargeReleased && mySkill?.template.id is ChargedInTheAir or ChargedOnTheGround;

    /// <summary>By the clock: steps come faster in a faster game.</summary>
    bool isChargeFull()
    {
        modeNow = SystemUtil.currentTimeMillis();
        return modeNow - modeStartTime > Math.Min(ChargeTime, chargeDuration);
    }

    void stepSkillWhileCharging()
    {
        updateEffectSlots();
        updateSkillAnimation();
        hideFlags = null;
        currentMovePoint = null;
    }

    void chargeOnTheGround()
    {
        stepSkillWhileCharging();
        frame = race != RaceKorrath && !groundAt(myCharacter().cx, myCharacter().cy) ? 12 : 17;
        showCharge();
        if (isChargeFull())
            releaseCharge();
    }

    void showCharge()
    {
        if (race == RaceKorrath)
        {
            if (everyTick(3))
                EffectInstance.create(154, cx, cy - height / 2 + 10, 1);
            if (everyTick(5))
                EffectInstance.create(114, cx + GameUtil.randomRange(-20, 20), cy + GameUtil.randomRange(-20, 20), 1);
        }
        else if (race == RaceVeridan && everyTick(2))
        {
            EffectInstance.create(70, cx - 18 * dir, cy - height / 2 + 8, 1);
            EffectInstance.create(70, cx + 23 * dir, cy - height / 2 + 15, 1);
        }
    }

    void releaseCharge()
    {
        stopChargedSkill();
        int side = isMyCharacterInTheAir() ? 1 : 0;
        if (isMe)
            releaseOwnCharge(side);
        else if (race == RaceKorrath && animationAt(skillAnimId) is { } anim)
            setSkillPaint(anim, side);
        if (race == RaceKorrath && !isDying())
            GameScreen.getInstance().startPowerFlash(cx, cy);
    }

    static bool isMyCharacterInTheAir() => !groundAt(myCharacter().cx, myCharacter().cy);

    void releaseOwnCharge(int side)
    {
        if (mySkill == null || animationAt(mySkill.template.id) is not { } anim)
            return;
        if (race == RaceKorrath)
        {
            setSkillPaint(anim, side);
            RequestSender.gI().skillAction(8);
        }
        else if (race == RaceVeridan)
        {
            GameUtil.log("set skipp paint");
            skipPaint = true;
            strikeWithCharge(anim, side);
        }
    }

    /// <summary>A strike that is refused ends the charge, or the character would stay busy.</summary>
    void strikeWithCharge(SkillAnimation? anim, int side)
    {
        setSkillAnimation(anim, side);
        if (skillPaint == null)
            stopChargedSkill();
    }

    void chargeInTheAir()
    {
        stepSkillWhileCharging();
        riseTicks++;
        if (TileMap.hasFlagsAt(cx, cy - height, TileMap.CEILING))
        {
            stopChargedSkill();
            return;
        }
        if (riseTicks == RiseTicks)
            modeStartTime = SystemUtil.currentTimeMillis();
        if (riseTicks <= RiseTicks)
        {
            if (statusMe != StateDead)
                statusMe = StateJump;
            vy = -3;
            cy -= 3;
            frame = 7;
            return;
        }
        if (isChargeFull())
        {
            isRising = false;
            if (isMe && mySkill != null)
            {
                skipPaint = chargeReleased = true;
                strikeWithCharge(animationAt(mySkill.template.id), isMyCharacterInTheAir() ? 1 : 0);
            }
            return;
        }
        frame = 32;
        if (race == RaceEarth && everyTick(3))
            EffectInstance.create(153, cx, cy - height, 2);
    }

    // --- who may be hurt ---

    public static bool isSpecialPkMap() => TileMap.mapId is 1 or 10 or 17 or 22 or 27 or 32 or 38 or 43 or 48 or 72;

    /// <summary>Whether the own character may hurt another one with the selected skill.</summary>
    public bool canAttackChar(Char? other) => mayHurt(other, mySkill);

    bool mayHurt(Char? other, Skill? skill)
    {
        if (other == null || skill == null || skill.template.isSupport() || skill.template.isOnDead() || other.isDying())
            return false;
        return typePk == PkHostile || other.typePk == PkHostile
            || (typePk == other.typePk && typePk is PkOpen or PkDuel or PkPractice)
            || other.charId == opponentIdA
            || (!isSpecialPkMap() && (other.charId == opponentIdB || charId == other.opponentIdB))
            || areEnemyFlags(flagId, other.flagId);
    }

    /// <summary>Flag 8 fights every flag, its own too; 0 and -1 are no flag.</summary>
    static bool areEnemyFlags(sbyte a, sbyte b) => a is not (0 or -1) && b is not (0 or -1) && (a != b || a == 8);
}
