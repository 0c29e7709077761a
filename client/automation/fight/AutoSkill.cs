namespace Quorvane.Automation;

/// <summary>Fights for the player: strikes whoever is in focus, or a list of players in turn.</summary>
public sealed partial class AutoSkill : IActionListener
{
    const int Slots = 10;

    static AutoSkill? instance;

    public static readonly Switch autoAttack = new();
    /// <summary>Strikes when the disciple calls for help.</summary>
    public static readonly Switch attackForDisciple = new();
    /// <summary>Strikes the players of a list in turn.</summary>
    public static readonly Switch switchTargets = new();
    /// <summary>Training jumps to monsters instead of walking.</summary>
    public static readonly Switch teleportToMonster = new(startsOn: true);

    /// <summary>They stay in the list when they leave the map.</summary>
    public static readonly ObjectList<Char> targetList = new();
    static int targetIndex;
    static long lastSwitchTime;

    /// <summary>By the place of the skill on the key bar, in milliseconds.</summary>
    static readonly long[] lastAttackTime = new long[Slots], trainingLastAttack = new long[Slots];
    static bool discipleNeedsHelp;

    public static AutoSkill getInstance() => instance ??= new();

    public static void reset()
    {
        instance = null;
        teleportToMonster.reset();
        targetList.removeAllElements();
        targetIndex = 0;
        lastSwitchTime = 0;
        Array.Clear(lastAttackTime);
        Array.Clear(trainingLastAttack);
        discipleNeedsHelp = false;
    }

    public static void update()
    {
        var me = Char.myCharacter();
        bool attacksFocus = autoAttack && !AutoKillConfig.trainingOn;
        me.hasLeftFocus = attacksFocus && (me.hasLeftFocus || PlayersTurn.isWalking);
        // a blow would stop the hero on the way
        if (!PlayersTurn.allowsBlows || me.currentMovePoint != null)
            return;
        if (attacksFocus && !PlayersTurn.isWalking)
            attackFocus();
        if (attackForDisciple && discipleNeedsHelp && !PlayersTurn.isNow)
            helpDisciple();
        SlotSkills.update();
        if (switchTargets && !PlayersTurn.hasChosen)
            attackNextTarget();
    }

    public static void onDiscipleCall() => discipleNeedsHelp = true;

    // ---- what is struck

    static void attackFocus()
    {
        var me = Char.myCharacter();
        if (AutoTraining.mustRest(me, GameScreen.getInstance().hasManaForSkill()))
            return;
        if (usableSkill() is not { isCooling: false } skill || !isDue(lastAttackTime, attackInterval(skill)))
            return;
        // what the player has walked away from is struck where it comes near again
        if (me.hasLeftFocus && !hasTargetInReach(skill))
            return;
        me.hasLeftFocus = false;
        if (GameScreen.canAttackMonster(me.mobFocus) || isInReach(me.charFocus, skill, 17))
            strike(lastAttackTime);
    }

    /// <summary>One blow on the monster that the player has chosen, or else on the nearest.</summary>
    static void helpDisciple()
    {
        var me = Char.myCharacter();
        if (usableSkill() is not { } skill || !isDue(lastAttackTime, skill.cooldownMs + 100) || AutoTraining.nearestMob() is not { } nearest)
            return;
        if (me.mobFocus is not { hp: > 0 } chosen || !GameScreen.canAttackMonster(chosen))
            me.focusObject(nearest);
        strike(lastAttackTime);
        discipleNeedsHelp = false;
    }

    static void attackNextTarget()
    {
        if (targetList.size() == 0)
        {
            ModHub.report("Danh sách chuyển mục tiêu trống!");
            switchTargets.isOn = false;
            return;
        }
        if (usableSkill() is not { isCooling: false } skill)
            return;
        long now = SystemUtil.currentTimeMillis();
        int interval = skill.cooldownMs <= 500 ? 1000 : skill.cooldownMs * 12 / 10 + 200;
        if (now - lastSwitchTime < interval)
            return;
        lastSwitchTime = now;

        if (targetIndex >= targetList.size())
            targetIndex = 0;
        var me = Char.myCharacter();
        Char? target = GameScreen.findChar(targetList.elementAt(targetIndex)!.charId);
        targetIndex = (targetIndex + 1) % targetList.size();
        if (PlayersTurn.isWalking && (target == null || !isInReachFromHere(target, skill)))
            return;
        me.focusObject(target);
        me.charFocus = target;
        if (isInReach(target, skill, 15))
            GameScreen.getInstance().doFire(attackOnly: true);
    }

    /// <summary>One blow on the focus, at the pace of a training; for <see cref="AutoTraining"/>.</summary>
    public static void trainingAttack()
    {
        var me = Char.myCharacter();
        if (Char.awaitingMap || me.lockMove || usableSkill() is not { isCooling: false } skill || !isDue(trainingLastAttack, trainingAttackInterval(skill)))
            return;
        bool isMonsterNear = GameScreen.canAttackMonster(me.mobFocus) && isNear(me.mobFocus!.xFirst, skill, 15);
        if (isMonsterNear || me.canAttackChar(me.charFocus) && isNear(me.charFocus!.cx, skill, 15))
            strike(trainingLastAttack);
    }

    // ---- when

    /// <summary>Null for the dead and the tired, and for skills that strike nobody or charge first.</summary>
    static Skill? usableSkill() =>
        Char.myCharacter() is { mySkill: { template: not { type: SkillTemplate.Self } and not { id: 10 or 11 } } skill, hp: > 0 } me && !me.isDying()
        && GameScreen.getInstance().hasManaForSkill() ? skill : null;

    public static long attackInterval(Skill skill) => skill.cooldownMs + (skill.template.id is 7 or 18 or 20 or 22 or 23 ? 500 : 100);

    public static long trainingAttackInterval(Skill skill) =>
        skill.template.id is 7 or 18 or 22 or 23 or 29 ? skill.cooldownMs + 500 : Math.Max(406, skill.cooldownMs * 12L / 10);

    static bool isDue(long[] lastTimes, long interval) => SystemUtil.currentTimeMillis() - lastTimes[currentSlot()] > interval;

    /// <summary>A skill that isn't on the bar counts as the first.</summary>
    static int currentSlot() => Math.Max(0, Array.IndexOf(GameScreen.keySkills, Char.myCharacter().mySkill));

    /// <summary>As the player's own press of fire.</summary>
    static void strike(long[] lastTimes)
    {
        lastTimes[currentSlot()] = SystemUtil.currentTimeMillis();
        GameScreen.getInstance().doFire(attackOnly: true);
    }

    /// <summary>
    /// As a press on the skill's button: the first one takes it in hand, the second uses it. While the player has a menu
    /// open it waits: a press would close that.
    /// </summary>
    public static void use(Skill skill)
    {
        if (GameCanvas.menu.showing)
            return;
        if (Char.myCharacter().mySkill != skill)
            GameScreen.getInstance().useSkill(skill);
        GameScreen.getInstance().useSkill(skill);
    }

    // ---- who may be struck

    static bool isNear(int x, Skill skill, int tenthsOfReach) => Math.Abs(x - Char.myCharacter().cx) * 10 < skill.param1 * tenthsOfReach;

    /// <summary>No step is needed to strike it.</summary>
    public static bool hasTargetInReach(Skill skill)
    {
        var me = Char.myCharacter();
        Monster? monster = skill.template.isSupport() ? null : me.mobFocus;
        bool mayStrike = monster != null ? GameScreen.canAttackMonster(monster) : isInReach(me.charFocus, skill, 10);
        return mayStrike && (monster ?? (IMapObject?)me.charFocus) is { } target && isInReachFromHere(target, skill);
    }

    static bool isInReachFromHere(IMapObject target, Skill skill) =>
        isNear(target.getX(), skill, 10) && Math.Abs(target.getY() - Char.myCharacter().cy) <= skill.param2;

    /// <summary>The game would open the menu of somebody whom it doesn't let the player strike.</summary>
    static bool isInReach(Char? target, Skill skill, int tenthsOfReach) => target != null && isAttackableChar(target, skill)
        && (Char.myCharacter().canAttackChar(target) || skill.template.isSupport()) && isNear(target.cx, skill, tenthsOfReach);

    public static bool isAttackableChar(Char? target) => Char.myCharacter().mySkill is { } skill && isAttackableChar(target, skill);

    static bool isAttackableChar(Char? target, Skill skill)
    {
        var me = Char.myCharacter();
        if (target == null)
            return false;
        if (TileMap.mapId == 113)
            return target.typePk is Char.PkHostile or Char.PkDuel;
        if (skill.template.isSupport())
            return target.typePk != Char.PkHostile;
        return !target.isDying() && (areAtWar(me.flagId, target.flagId) || areAtOdds(me.typePk, target.typePk));
    }

    /// <summary>Flag 8 fights every flag, its own too; 0 and -1 are none.</summary>
    static bool areAtWar(int mine, int other) => mine > 0 && other > 0 && (mine != other || mine == 8);

    static bool areAtOdds(int mine, int other) => mine == Char.PkHostile || other == Char.PkHostile || mine == other && mine is Char.PkOpen or Char.PkDuel or Char.PkPractice;

    // ---- moving

    /// <summary>Places the own character and reports it.</summary>
    public static void teleportTo(int x, int y)
    {
        var me = Char.myCharacter();
        (me.cx, me.cy) = (x, y);
        RequestSender.gI().charMove();
    }

    /// <summary>The server accepts a jump to a player after the third report.</summary>
    public static void teleportToChar(int x, int y)
    {
        teleportTo(x, y);
        teleportTo(x, y + 1);
        teleportTo(x, y);
    }

    /// <summary>Focuses a character on the map and drops every other focus; nothing changes when it has left.</summary>
    public static void focusCharById(int charId)
    {
        if (GameScreen.findChar(charId) is { nameDollar: false, nameHash: false } player)
            Char.myCharacter().focusObject(player);
    }
}
