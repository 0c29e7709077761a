using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>The built-in auto attack, beans, and what lies under a tap on the map.</summary>
public sealed partial class GameScreen
{
    const int BeanPauseMs = 10000;
    const int WalkMarkerEffect = 134, AttackMarkerEffect = 135, FocusMarkerEffect = 136;
    /// <summary>How far hair and hats rise above a body.</summary>
    const int HatHeight = 8;

    /// <summary>On from the second press of fire, where the server allows it, until the player walks or jumps.</summary>
    public static bool autoAttackOn, autoAttackAllowed, autoAttackBlocked;
    public int attackCooldown, markerCooldown;
    public long lastBeanTime;
    /// <summary>Healing beans in the bag.</summary>
    public static int beanCount;

    /// <summary>One step, every 20 frames while it is switched on: heal, find a monster, strike with the strongest skill.</summary>
    public void autoAttack()
    {
        if (AutoKillConfig.trainingOn)
            return;
        if (attackCooldown > 0)
            attackCooldown--;
        if (!autoAttackAllowed || autoAttackBlocked)
            return;
        try
        {
            if (!canAutoAttack() || !anyMonsterAlive())
                return;
            healWhenLow();
            chooseMonster();
            strikeWithStrongestSkill();
        }
        catch (Exception e)
        {
            ErrorLog.once("auto attack", e);
        }
    }

    static bool canAutoAttack()
    {
        var me = Char.myCharacter();
        return !me.isDying() && !me.isBusyWithSkill() && !isChargeSkill(me.mySkill);
    }

    /// <summary>Skills that charge before they strike.</summary>
    static bool isChargeSkill(Skill? skill) => skill?.template.id is 10 or 11;

    static bool isAlive(Monster monster) => monster.status >= Monster.STATUS_STAND;

    static bool anyMonsterAlive()
    {
        for (int i = 0; i < monstersOnMap.size(); i++)
            if (monstersOnMap.elementAt(i) is { } monster && isAlive(monster))
                return true;
        return false;
    }

    void healWhenLow()
    {
        var me = Char.myCharacter();
        bool canEat = hasBean(me);
        if (!canEat && GameCanvas.gameTick % 150 == 0)
            RequestSender.gI().reportNoBean();
        if (canEat && (me.hp <= me.hpMax * 20L / 100 || me.mp <= me.mpMax * 20L / 100))
            useBean();
    }

    static bool hasBean(Char me)
    {
        foreach (Item? item in me.bagItems)
            if (item?.template.type == ItemTemplate.Bean)
                return true;
        return false;
    }

    /// <summary>Keeps a living monster in focus; without one it goes to the first that may be fought.</summary>
    static void chooseMonster()
    {
        var me = Char.myCharacter();
        if (me.mobFocus is { isPet: false } focus)
        {
            if (focus.hp < 1 || !isAlive(focus))
                me.mobFocus = null;
            return;
        }
        for (int i = 0; i < monstersOnMap.size(); i++)
        {
            if (monstersOnMap.elementAt(i) is not { isPet: false, hp: > 0 } monster || !isAlive(monster))
                continue;
            me.cx = monster.x;
            me.cy = monster.y;
            me.mobFocus = monster;
            RequestSender.gI().charMove();
            return;
        }
    }

    void strikeWithStrongestSkill()
    {
        var me = Char.myCharacter();
        if (me.mobFocus is not { } target || attackCooldown != 0 || isPlayingSkill(me))
            return;
        if (strongestSkill(me) is not { } skill)
            return;
        if (!GameCanvas.menu.showing) // a press on a skill would close it
            useSkill(skill);
        attackTarget(target);
    }

    static bool isPlayingSkill(Char me) => me.isBodyHeldBySkill() && me.effectTemplateA != null && me.effectTemplateB != null;

    /// <summary>The usable skill with the longest cool-down; the earlier one of equals.</summary>
    internal static Skill? strongestSkill(Char me)
    {
        Skill? best = null;
        foreach (Skill? skill in shownSkills())
        {
            if (skill == null || skill.isCooling || skill.template.id is 7 or 10 or 11 or 14 or 23 || skill.template.isOnDead())
                continue;
            if (me.mp >= manaCost(skill, me) && skill.cooldownMs > (best?.cooldownMs ?? -1))
                best = skill;
        }
        return best;
    }

    public static long manaCost(Skill skill, Char me) => skill.template.manaUseType switch
    {
        SkillTemplate.AllMana => 1,
        SkillTemplate.PercentMana => (long)skill.energyCost * me.mpMax / 100,
        _ => skill.energyCost,
    };

    /// <summary>Eats a healing bean, at most one in ten seconds.</summary>
    public void useBean()
    {
        var me = Char.myCharacter();
        bool held = me.isDying() || me.isStunned || me.isTrapped || me.isFrozenByServer || me.isPetrified > 0;
        if (held || SystemUtil.currentTimeMillis() - lastBeanTime < BeanPauseMs)
            return;
        if (!me.useFirstBean())
        {
            infoBubbleA.addInfo(TextTable.outOfBeans, 0);
            return;
        }
        lastBeanTime = SystemUtil.currentTimeMillis();
        EffectInstance.create(11, me, 5);
        EffectInstance.create(104, me, 4);
        SoundAndOptions.gI().playEatBean();
    }

    /// <summary>Goes for somebody or something and strikes on, as a double click asks; the auto attack and the training do it too. The keys begin with doFire.</summary>
    public void attackTarget(IMapObject target)
    {
        var me = Char.myCharacter();
        if (challengeMonster != null && target != me.npcFocus || isTargetAboveCeiling(target))
            return;
        showTargetMarker(target);
        me.currentMovePoint = null;
        me.vx = me.vy = 0;
        target.stopMoving();
        repeatAttackTicks = 10;
        doFire(attackOnly: true);
        walkTargetX = target.getX();
        walkTargetY = target.getY();
        walkMarkerOn = true;
        walkGroundFound = false;
        walkMarkerFrame = 1;
        walkMarkerY = 30;
        walkMarkerTicks = 20;
    }

    public void showTargetMarker(IMapObject? target)
    {
        if (target == null || markerCooldown >= 1)
            return;
        markerCooldown = 10;
        var me = Char.myCharacter();
        int loops = Math.Abs(me.cx - target.getX()) switch { <= 80 => 1, <= 200 => 2, <= 400 => 3, _ => 4 };
        if (target == me.mobFocus || target == me.charFocus && me.canAttackChar(me.charFocus))
            EffectInstance.create(AttackMarkerEffect, target.getX(), target.getY(), loops);
        else if (target == me.npcFocus || target == me.itemFocus || target == me.charFocus)
            EffectInstance.create(FocusMarkerEffect, target.getX(), target.getY(), loops);
    }

    /// <summary>The frame after a tap: a mark on the ground, unless there is something at that point.</summary>
    void showWalkMarker()
    {
        if (!walkMarkerOn)
            return;
        walkMarkerOn = false;
        var hit = objectAt(walkTargetX, walkTargetY);
        if (hit != null && (hit != Char.myCharacter().npcFocus || TileMap.mapId != 51))
            return;
        EffectInstance.create(WalkMarkerEffect, walkTargetX, walkTargetY + GameCanvas.groundOffset / 2, 3);
        SoundAndOptions.gI().playMoveMarker();
    }

    /// <summary>The object at a map point, with 30 pixels to spare: the nearest; where no monster is, an NPC goes before the rest.</summary>
    public static IMapObject? objectAt(int x, int y)
    {
        IMapObject? best = null;
        int bestDistance = int.MaxValue;
        findNearest(monstersOnMap, x, y, ref best, ref bestDistance);
        bool monsterHit = best != null;
        for (int i = 0; i < npcsOnMap.size(); i++)
        {
            if (npcsOnMap.elementAt(i) is not { } npc || !isHit(npc, x, y))
                continue;
            // people meet around the villagers, whose pictures are wider than they are
            if (!monsterHit && (isOn(npc, x, y) || charsOnMap.find(other => other is { charId: >= 0 } && isOn(other, x, y)) == null))
                return npc;
            takeNearer(npc, x, y, ref best, ref bestDistance);
        }
        findNearest(itemsOnMap, x, y, ref best, ref bestDistance);
        findNearest(charsOnMap, x, y, ref best, ref bestDistance);
        return best;
    }

    static void findNearest<T>(ObjectList<T> list, int x, int y, ref IMapObject? best, ref int bestDistance) where T : class, IMapObject
    {
        for (int i = 0; i < list.size(); i++)
            if (list.elementAt(i) is { } element && isHit(element, x, y))
                takeNearer(element, x, y, ref best, ref bestDistance);
    }

    static void takeNearer(IMapObject element, int x, int y, ref IMapObject? best, ref int bestDistance)
    {
        // loot lies at the feet of whoever comes next: a tap on their body isn't for it
        int middle = element is ItemMap ? 8 : 16;
        int distance = Math.Abs(x - element.getX()) + Math.Abs(y - (element.getY() - middle));
        if (distance >= bestDistance)
            return;
        best = element;
        bestDistance = distance;
    }

    /// <summary>On the figure itself, with its hair or hat, but without the room around it that others' taps have.</summary>
    static bool isOnVillager(int x, int y) => npcsOnMap.find(npc => isOn(npc, x, y, HatHeight) && y <= npc.cy) != null;

    static bool isOn(Char c, int x, int y, int above = 0) =>
        isHit(c, x, y) && Math.Abs(x - c.cx) <= c.getW() / 2 && y >= c.cy - c.getH() - above;

    static bool isHit(IMapObject element, int x, int y)
    {
        if (element.isGone() || element is Char c && !c.isShown() || element is Monster { isPet: true } pet && pet == Char.myCharacter().pet)
            return false;
        int left = element.getX() - element.getW() / 2 - 30;
        return x >= left && x <= left + element.getW() + 60
            && y <= element.getY() + 30 && y >= element.getY() - element.getH() - 30;
    }
}
