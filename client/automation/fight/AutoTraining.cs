using static Quorvane.Automation.AutoKillConfig;

namespace Quorvane.Automation;

/// <summary>Trains on monsters by itself, as <see cref="AutoKillConfig"/> says.</summary>
public static partial class AutoTraining
{
    /// <summary>An effect by which the server lets its bearer train: no monster is too strong, no way too long, nothing has to be picked up.</summary>
    const int TrainingEffect = 4387;

    const int ReachOfBlow = 48, JumpWidth = 20;
    /// <summary>The kinds of monsters below this are let alone by nobody, in HP.</summary>
    const int WeakMonsterHp = 2999;
    /// <summary>After so many deaths a monster comes back as a super monster.</summary>
    const int LastDeath = 10;
    const int LowPercent = 10;
    /// <summary>Between two notices that there is no bean left, in milliseconds.</summary>
    const int ComplaintPause = 60_000;
    const int FlyingFrames = 50;

    static long waitEnd, lastComplaint;
    /// <summary>See <see cref="mustRest"/>.</summary>
    static bool isTired;

    /// <summary>Who or what is being walked to, and since when.</summary>
    static IMapObject? approached;
    static long approachStart, lastApproach;
    const int ApproachPatience = 8000, LeftAloneFor = 30_000;
    /// <summary>A throw begins with some steps back: another way to the monster would begin it anew, again and again.</summary>
    static MovePoint? stepBack;

    public static void reset()
    {
        waitEnd = lastComplaint = approachStart = 0;
        (approached, stepBack, isTired) = (null, null, false);
        resetPickUp();
    }

    static bool isHelped => TimedEffectIcon.hasIcon(TrainingEffect);

    public static void waitFor(int millis) => waitEnd = SystemUtil.currentTimeMillis() + millis;

    public static bool isWaiting() => SystemUtil.currentTimeMillis() < waitEnd;

    public static void update()
    {
        var me = Char.myCharacter();
        if (isWaiting() || me.isDying() || me.hp < 1)
            return;
        eatWhenLow(me);
        if (PlayersTurn.isNow)
            return;
        if (isPickingUp && !(trainingOn && isHelped) && pickUpNext(me))
            return;
        if (!trainingOn)
            return;
        if (!isBusy(me) && fight(me))
            return;
        waitFor(1);
    }

    /// <summary>The thresholds hold for whoever sets them; a training never goes on with the last strength.</summary>
    static void eatWhenLow(Char me)
    {
        int hpLimit = trainingOn ? Math.Max(beanHpPercent, LowPercent) : beanHpPercent;
        int mpLimit = trainingOn ? Math.Max(beanMpPercent, LowPercent) : beanMpPercent;
        long now = SystemUtil.currentTimeMillis();
        if (!isLow(me.hp, me.hpMax, hpLimit) && !isLow(me.mp, me.mpMax, mpLimit) || GameScreen.beanCount == 0 && now - lastComplaint < ComplaintPause)
            return;
        lastComplaint = now;
        GameScreen.getInstance().useBean();
    }

    static bool isLow(int value, int max, int percent) => percent > 0 && value <= (long)max * percent / 100;

    static bool isBusy(Char me) =>
        me.isOccupied || me.isBusyWithSkill() || me.isStunned || me.isTrapped || me.isPetrified != 0 || me.isFrozenByServer || Char.inputLocked;

    // ---- the fight

    /// <summary>True when the player jumps, and the next step comes at once.</summary>
    static bool fight(Char me)
    {
        me.keepOnlyFocus(Char.FocusMob);
        if (me.mobFocus != null && !isAttackable(me.mobFocus))
            me.mobFocus = null;
        if (me.mobFocus is { } monster)
            return strike(me, monster);

        me.mobFocus = nearestMob();
        if (me.mobFocus is { } next)
        {
            if (isHelped)
                AutoSkill.teleportTo(next.xFirst, next.yFirst);
            return strike(me, next);
        }
        // where the next monster comes back
        if (!isHelped && nextRespawnMob() is { } fallen)
            return goTo(me, fallen.xFirst, fallen.yFirst);
        return false;
    }

    /// <summary>Without KI for a blow the hero rests until more than a tenth is back: the first drops would be spent on the way to the next target.</summary>
    public static bool mustRest(Char me, bool hasKiForBlow)
    {
        isTired = isLow(me.mp, me.mpMax, LowPercent) && (isTired || !hasKiForBlow);
        return isTired;
    }

    /// <summary>Strikes where the monster lives: for the server it is always there.</summary>
    static bool strike(Char me, Monster monster)
    {
        if (stepBack != null && stepBack == me.currentMovePoint)
            return false;
        Skill? skill = chooseSkill(me);
        if (mustRest(me, skill != null) || me.getSkillFrames() != null || skill is not { isCooling: false })
            return false;
        if (me.mySkill != skill)
            AutoSkill.use(skill);
        // right below a platform it is near, and yet out of the skill's reach
        if (GameUtil.distance(monster.xFirst, monster.yFirst, me.cx, me.cy) > ReachOfBlow || Math.Abs(monster.yFirst - me.cy) > Math.Max(skill.param2, JumpWidth))
            return approach(me, monster);

        approached = null;
        (monster.x, monster.y) = (monster.xFirst, monster.yFirst);
        if (GameCanvas.gameTick % FlyingFrames == 0 && monster.getTemplate()?.moveKind == Monster.MOVE_FLY)
            AutoSkill.teleportTo(monster.x, monster.y + 1);
        MovePoint? way = me.currentMovePoint;
        if (isCombo(me.mySkill))
            AutoSkill.trainingAttack();
        else if (GameScreen.getInstance().hasManaForSkill()) // the flight may have taken the last
            GameScreen.getInstance().attackTarget(monster);
        stepBack = me.currentMovePoint is { } next && next != way && Math.Abs(next.x - monster.xFirst) > ReachOfBlow ? next : null;
        GameScreen.getInstance().repeatAttackTicks = 0; // the next blow begins here again, where the KI is looked at
        return false;
    }

    /// <summary>Blows in a row have a pace of their own.</summary>
    static bool isCombo(Skill? skill) => skill?.template.name.Contains("liên hoàn", StringComparison.OrdinalIgnoreCase) == true;

    static bool approach(Char me, Monster monster)
    {
        if (isOutOfReach(monster))
            monster.leftAloneUntil = SystemUtil.currentTimeMillis() + LeftAloneFor;
        return goTo(me, monster.xFirst, monster.yFirst);
    }

    /// <summary>The way has taken too long: on foot some can't be reached.</summary>
    static bool isOutOfReach(IMapObject target)
    {
        long now = SystemUtil.currentTimeMillis();
        if (approached != target || now - lastApproach > 2 * PickPause) // the player or a rest came between
            (approached, approachStart) = (target, now);
        lastApproach = now;
        if (now - approachStart <= ApproachPatience)
            return false;
        approached = null;
        return true;
    }

    /// <summary>True for a jump.</summary>
    static bool goTo(Char me, int x, int y)
    {
        if (!AutoSkill.teleportToMonster)
        {
            walkTo(me, x, y);
            return false;
        }
        if (Math.Abs(x - me.cx) >= JumpWidth || Math.Abs(y - me.cy) >= JumpWidth)
            AutoSkill.teleportTo(x, y);
        return true;
    }

    // ---- monsters

    static bool passesMobLists(Monster monster) =>
        (mobIds.Count == 0 || mobIds.Contains(monster.mobId)) && (mobTemplateIds.Count == 0 || mobTemplateIds.Contains(monster.templateId));

    static bool isAttackable(Monster monster) => monster is { isPet: false, hp: > 0, status: >= Monster.STATUS_STAND }
        && (!avoidSuperMobs || isHelped || monster.eliteLevel == 0) && passesMobLists(monster)
        && SystemUtil.currentTimeMillis() >= monster.leftAloneUntil;

    public static Monster? nearestMob()
    {
        var me = Char.myCharacter();
        return best(isAttackable, monster => square(monster.xFirst - me.cx) + square(monster.yFirst - me.cy));
    }

    static long square(long value) => value * value;

    static Monster? nextRespawnMob()
    {
        long now = SystemUtil.currentTimeMillis();
        return best(monster => isRespawnCandidate(monster) && monster.lastDieTime < now, static monster => monster.lastDieTime);
    }

    static bool isRespawnCandidate(Monster monster)
    {
        if (monster.isPet || !passesMobLists(monster))
            return false;
        if (!avoidSuperMobs || isHelped || monster.getTemplate()?.hp <= WeakMonsterHp)
            return true;
        if (monster.eliteLevel == 0)
            return !isTurningSuper(monster);
        // a super monster goes when another takes its turn
        if (best(isTurningSuper, static _ => 0) is not { } successor)
            return false;
        monster.lastDieTime = successor.lastDieTime;
        return true;
    }

    static bool isTurningSuper(Monster monster) => monster.dieCount == LastDeath && monster.status < Monster.STATUS_STAND;

    /// <summary>The one with the lowest value, the first of equals.</summary>
    static Monster? best(Predicate<Monster> isWanted, Func<Monster, long> valueOf)
    {
        Monster? found = null;
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            if (GameScreen.monstersOnMap.elementAt(i) is { } monster && isWanted(monster) && (found == null || valueOf(monster) < valueOf(found)))
                found = monster;
        return found;
    }

    // ---- skills

    /// <summary>They may be waited for.</summary>
    static readonly sbyte[] cooldownFreeSkillIds = [0, 9, 2, 17, 4];
    static readonly sbyte[] excludedSkillIds = [10, 11, 14, 23, 7];

    /// <summary>The usable skill with the longest cooldown; the great blows of two peoples replace their plain ones in any case.</summary>
    static Skill? chooseSkill(Char me)
    {
        Skill? chosen = null;
        foreach (sbyte id in skillIds)
        {
            if (skillOf(me, id) is not { } skill || !canUseSkill(me, skill))
                continue;
            bool replaces = chosen == null || chosen.cooldownMs < skill.cooldownMs
                || (id, chosen.template.id) is (9, 0) or (17, 2);
            if (replaces)
                chosen = skill;
        }
        return chosen;
    }

    static Skill? skillOf(Char me, int templateId)
    {
        for (int i = 0; i < me.skills.size(); i++)
            if (me.skills.elementAt(i) is { } skill && skill.template.id == templateId)
                return skill;
        return null;
    }

    static bool canUseSkill(Char me, Skill skill) => (!skill.isCooling || Array.IndexOf(cooldownFreeSkillIds, skill.template.id) >= 0)
        && Array.IndexOf(excludedSkillIds, skill.template.id) < 0 && me.mp >= GameScreen.manaCost(skill, me);
}
