namespace Quorvane.Game;

/// <summary>What fire, a skill or a tap on an object does: strike, go nearer, talk, pick up, or refuse.</summary>
public sealed partial class GameScreen
{
    const int SelfPickUpSkill = 6, RemoteSkill = 20;
    const int PlayerMenuDx = 59, PlayerMenuDy = 39;
    public const int TalkDistance = 60;
    /// <summary>So long a villager has for the answer, whatever others say meanwhile.</summary>
    const int TalkFrames = 90;

    public Skill? lastSelectedSkill;
    /// <summary>The player fights a monster; cleared when the player moves.</summary>
    public static bool attackEngaged;
    public static int fireCount;
    static readonly RandomSource random = new();

    public bool isCharBusy() => powerFlash || Char.myCharacter().isBusyWithSkill();

    /// <summary>Chooses a skill; the second press of the same one uses it when there is a target.</summary>
    public void useSkill(Skill? skill)
    {
        var me = Char.myCharacter();
        if (skill == null || me.isOccupied || isCharBusy() || me.task is { id: < 2 })
            return;
        me.mySkill = skill;
        if (lastSelectedSkill != null && lastSelectedSkill != skill)
        {
            RequestSender.gI().selectSkill(skill.template.id);
            rememberSkill(skill);
        }
        else if (skill.template.isOnDead())
        {
            DebugLog.log(">>>use skill spec: " + skill.template.id);
            me.sendOnDeadSkill(skill.template.id);
            rememberSkill(skill);
        }
        else if (skill.template.isSelf())
        {
            DebugLog.log("use skill not focus");
            useSkillOnFocus(skill);
            rememberSkill(skill);
        }
        else
        {
            useOnTarget(me, skill);
        }
    }

    void rememberSkill(Skill skill)
    {
        resetFocus();
        lastSelectedSkill = skill;
        selectedSkillSlot = -1;
        repeatAttackTicks = 0;
    }

    void useOnTarget(Char me, Skill skill)
    {
        DebugLog.log("only select skill");
        selectedSkillSlot = -1;
        if (skill != lastSelectedSkill)
        {
            RequestSender.gI().selectSkill(skill.template.id);
            resetFocus();
        }
        lastSelectedSkill = skill;
        bool hasTarget = skill.template.isSupport() ? me.charFocus != null : me.hasAttackTarget();
        if (hasTarget)
            doFire(attackOnly: true);
    }

    /// <summary>Starts a skill that needs no target.</summary>
    public void useSkillOnFocus(Skill? skill)
    {
        var me = Char.myCharacter();
        if (TileMap.mapId is 112 or 113 && me.typePk == 0 || !hasManaAndLearned())
            return;
        if (!takeSkill(me, skill))
            return;
        me.useSelectedSkill();
        repeatAttackTicks = 0;
    }

    /// <summary>Whether the own MP is enough, counted as the skill counts it.</summary>
    static bool hasMana(Skill skill)
    {
        var me = Char.myCharacter();
        long cost = skill.template.manaUseType == SkillTemplate.PercentMana ? (long)skill.energyCost * me.mpMax / 100 : skill.energyCost;
        return me.mp >= cost;
    }

    static bool isLearned(Skill skill) => skill.template.maxPoint < 1 || skill.level != 0;

    /// <summary>Whether the selected skill can be paid and has points; tells the player when not.</summary>
    public bool hasManaAndLearned()
    {
        var skill = Char.myCharacter().mySkill;
        if (skill != null && !hasMana(skill))
        {
            infoBubbleA.addInfo(TextTable.notEnoughKi, 0);
            repeatAttackTicks = 0;
            return false;
        }
        if (skill != null && isLearned(skill))
            return true;
        GameCanvas.startOKDlg(TextTable.skillNoPoints);
        return false;
    }

    public bool hasManaForSkill() => Char.myCharacter().mySkill is { } skill && hasMana(skill) && isLearned(skill);

    public static bool canAttackMonster(Monster? monster)
    {
        var me = Char.myCharacter();
        if (monster == null)
            return false;
        if (me.typePk == Char.PkHostile)
            return true;
        if (me.isPkFlag() && !monster.isPet || monster == me.pet)
            return false;
        // a pet bears the id of its owner; other monsters count from 0, as some characters' ids do
        return !monster.isPet || findChar(monster.mobId) is not { } owner || owner.typePk == Char.PkHostile || me.canAttackChar(owner);
    }

    /// <summary>A target above a ceiling can't be reached; the approach ends.</summary>
    public bool isTargetAboveCeiling(IMapObject? target)
    {
        var me = Char.myCharacter();
        if (target == null || target.getY() >= me.cy)
            return false;
        // the block underfoot can have a ceiling too
        for (int y = me.cy - 1; y > target.getY(); y -= 5)
        {
            if (!TileMap.hasFlagsAt(me.cx, y, TileMap.CEILING))
                continue;
            repeatAttackTicks = 0;
            me.currentMovePoint = null;
            return true;
        }
        return false;
    }

    /// <summary>The fire action: enters an exit, or acts on what is in focus.</summary>
    public void doFire(bool attackOnly)
    {
        var me = Char.myCharacter();
        fireCount++;
        if (!attackOnly && enterExit(me))
            return;
        if (TileMap.mapId == 51 && me.npcFocus != null || me.statusMe == Char.StateDead)
            return;
        me.vx = me.vy = 0;
        if (me.isSelfSkill() && me.hasAttackTarget())
        {
            if (hasManaAndLearned())
                me.useSelectedSkill();
        }
        else if (prepareAttack())
        {
            strike(me);
        }
        if (me.isSupportSkill())
            repeatAttackTicks = 0;
    }

    static bool enterExit(Char me)
    {
        if (me.mobFocus is { status: Monster.STATUS_REST })
            return false;
        if ((me.offlineExitUnder() ?? me.enterExitUnder())?.label?.command is not { } enter)
            return false;
        enter.performAction();
        return true;
    }

    void strike(Char me)
    {
        if (me.mySkill is not { } skill)
            return;
        (lastStrikeTime, lastStrikeX) = (SystemUtil.currentTimeMillis(), me.cx);
        if (isChargeSkill(skill) && !me.chargeReleased && me.hasAttackTarget())
        {
            if (hasManaAndLearned())
                me.startSelectedChargedSkill();
            else
                me.stopChargedSkill();
            return;
        }
        bool onGround = TileMap.hasFlagsAt(me.cx, me.cy, TileMap.GROUND);
        if ((uint)skill.skillId < (uint)skillAnimations.Length && skillAnimations[skill.skillId] is { } animation)
            me.setSkillAnimation(animation, onGround ? 0 : 1);
        if (onGround)
            me.hoverTicks = 20;
    }

    /// <summary>True when the attack may start now. Otherwise it has arranged what comes first: a walk, a talk, a menu.</summary>
    public bool prepareAttack()
    {
        var me = Char.myCharacter();
        if (isTargetAboveCeiling(me.charFocus) || isTargetAboveCeiling(me.mobFocus) || isTargetAboveCeiling(me.npcFocus))
            return false;
        if (WaitBox.isWaiting || me.isOccupied || Char.inputLocked || me.lockMove)
            return false;

        if (me.mySkill?.template.id == SelfPickUpSkill && me.itemFocus != null)
        {
            pickUpFocusedItem();
            return false;
        }
        if (me.isSupportSkill() && me.npcFocus == null && me.mySkill!.template.id != SelfPickUpSkill)
            return hasManaAndLearned();
        if (me.mobFocus is { } monster)
            return prepareAgainstMonster(me, monster);
        if (me.npcFocus is { } npc)
        {
            talkTo(me, npc);
            return false;
        }
        if (me.charFocus is { } other)
            return prepareAgainstChar(me, other);
        if (me.itemFocus != null)
            pickUpFocusedItem();
        return false;
    }

    /// <summary>Walks to a point. What is done on arrival is the same action again, if nothing else is named.</summary>
    static bool approach(Char me, int x, int y, CommandButton? onArrival = null)
    {
        me.currentMovePoint = new MovePoint(x, y);
        me.exitButton = onArrival ?? new CommandButton(null, ScreenCommand.ActOnArrival, new MovePoint(me.cx, me.cy));
        return false;
    }

    static void face(Char me, int x) => me.dir = me.cx < x ? 1 : -1;

    static bool isBoss(Monster monster) => monster is BossMob or EffectBossMob;

    bool prepareAgainstMonster(Char me, Monster monster)
    {
        if (monster.isSpecialKind() && monster.status == Monster.STATUS_REST)
        {
            me.mobFocus = null;
            me.currentMovePoint = null;
            return false;
        }
        attackEngaged = true;
        if (!canAttackMonster(monster))
        {
            DebugLog.log("can not attack");
            return false;
        }
        if (challengeMonster != null || me.mySkill is not { } skill || skill.template.isSelf() || monster.isGone()
            || skill.template.isOnDead() || !hasManaAndLearned())
            return false;

        face(me, monster.x);
        me.vx = 0;
        int dx = Math.Abs(me.cx - monster.x), dy = Math.Abs(me.cy - monster.y);
        if (skill.param1 < dx || skill.param2 < dy)
            return approachIntoRange(me, monster.x, monster.y, skill, dx, isBoss(monster) ? 50 : 20);
        if (skill.template.id == RemoteSkill)
            return true;
        bool flyingElsewhere = dx < dy && dy > 30 && monster.getTemplate()?.moveKind == Monster.MOVE_FLY;
        if (flyingElsewhere)
            return approach(me, me.cx + me.dir, monster.y);
        return standOff(me, skill, monster.x, dx, 100, isBoss(monster) ? 30 : 0, mayWalk: true);
    }

    /// <summary>To the near end of the skill's reach, less a margin.</summary>
    static bool approachIntoRange(Char me, int x, int y, Skill skill, int dx, int margin)
    {
        int side = x < me.cx ? 1 : -1;
        return approach(me, skill.param1 < dx ? x + side * (skill.param1 - margin) : x, y);
    }

    /// <summary>Keeps a little distance: attacks from here, or steps beside the target first.</summary>
    /// <param name="mayWalk">not from a player, who would only follow</param>
    static bool standOff(Char me, Skill skill, int targetX, int dx, int farReach, int bossMargin, bool mayWalk)
    {
        int distance = 20, side = targetX < me.cx ? 1 : -1;
        if (skill.param1 > farReach)
        {
            distance = 60;
            if (dx < 20)
                me.setTrail(me.cx, me.cy, 10);
        }
        bool onGround = TileMap.hasFlagsAt(me.cx, me.cy + 3, TileMap.GROUND);
        bool groundBeside = TileMap.hasFlagsAt(targetX + side * distance, me.cy + 3, TileMap.GROUND);
        bool isStep = dx < 30 || !mayWalk;
        int beside = isStep ? targetX + side * (bossMargin + distance) : me.cx + side * distance;
        bool wallBeside = TileMap.hasFlagsAt(beside + side * me.bodyHalfWidth, me.cy - 1, TileMap.GROUND);
        if (dx > distance || onGround && !groundBeside || wallBeside || me.leadsOut(beside, me.cy) || Char.isInExit(beside, me.cy))
            return true;
        if (!isStep)
            return approach(me, beside, me.cy);
        me.cx = beside;
        me.dir = -side;
        RequestSender.gI().charMove();
        return true;
    }

    static void talkTo(Char me, Npc npc)
    {
        if (npc.hidden)
            return;
        face(me, npc.cx);
        npc.dir = npc.cx < me.cx ? 1 : -1;
        if (Math.Abs(me.cy - npc.cy) > 40)
            me.cy = npc.cy - 40;
        if (Math.Abs(me.cx - npc.cx) >= TalkDistance)
        {
            walkBeside(me, npc.cx, me.cy);
            return;
        }
        int template = npc.npcTemplate?.id ?? -1;
        if (!mayTalkTo(me, template))
            return;
        WaitBox.startOrder(TalkFrames);
        GameCanvas.menu.expectAnswer();
        RequestSender.gI().charMove();
        RequestSender.gI().openNpcMenu(template);
        GameEvents.talk.tell((template, -1));
    }

    /// <summary>The first steps of the first task come before these two have anything to say.</summary>
    static bool mayTalkTo(Char me, int template) =>
        me.task is not { id: 0 } task || !(template == 4 && task.step <= 3 || template == 3 && task.step <= 2);

    /// <summary>A place 20 to 39 pixels beside somebody, so that visitors don't stand on one spot.</summary>
    static void walkBeside(Char me, int x, int y)
    {
        int side = x < me.cx ? 1 : -1;
        approach(me, x + side * (random.nextInt(20) + 20), y);
    }

    bool prepareAgainstChar(Char me, Char other)
    {
        if (challengeMonster != null)
            return false;
        face(me, other.cx);
        int dx = Math.Abs(me.cx - other.cx), dy = Math.Abs(me.cy - other.cy);
        if (!me.canAttackChar(other) && !me.isSupportSkill())
        {
            meet(me, other, dx, dy);
            return false;
        }
        if (me.mySkill is not { } skill || !hasManaAndLearned())
            return false;
        me.vx = 0;
        if (skill.param1 < dx || skill.param2 < dy)
            return approachIntoRange(me, other.cx, other.cy, skill, dx, 20);
        return skill.template.id == RemoteSkill || standOff(me, skill, other.cx, dx, 60, 0, mayWalk: false);
    }

    /// <summary>Goes to a peaceful player and opens what can be done with them.</summary>
    void meet(Char me, Char other, int dx, int dy)
    {
        if (dx > PlayerMenuDx || dy > PlayerMenuDy)
        {
            walkBeside(me, other.cx, other.cy);
            return;
        }
        showPlayerMenu(other);
        if (other.charId >= 0 && TileMap.mapId is not (51 or 52) && inviteDialog == null)
            openPlayerPanel(other);
    }

    static void openPlayerPanel(Char other)
    {
        GameCanvas.panel.openCommandList(other);
        RequestSender.gI().requestPlayerInfo(other.charId);
        RequestSender.gI().requestPlayerCommands(other.charId);
    }

    /// <summary>Fills the panel's list with what the player may do with another one. Each command carries that one: the focus may change meanwhile.</summary>
    public void showPlayerMenu(Char target)
    {
        repeatAttackTicks = 0;
        GameCanvas.clearKeyHold();
        var me = Char.myCharacter();
        var list = GameCanvas.panel.commandList;
        list.removeAllElements();
        if (target.charId < 0 || me.charId < 0)
            return;
        int taskId = me.task?.id ?? int.MaxValue;
        if (taskId >= 2)
        {
            list.addElement(new CommandButton(TextTable.trade, ScreenCommand.Trade, target));
            list.addElement(new CommandButton(TextTable.makeFriend, ScreenCommand.MakeFriend, target));
        }
        if (me.clan != null && me.clanRole <= 1 && target.clanId == -1)
            list.addElement(new CommandButton(TextTable.playerMenu[4], ScreenCommand.InviteToClan, target));
        if (!target.isDying() && taskId >= 14)
            list.addElement(new CommandButton(TextTable.playerMenu[0], ScreenCommand.Duel, target));
        if (me.clan?.id == target.clanId && target.statusMe != Char.StateDead && taskId >= 14)
            list.addElement(new CommandButton(TextTable.playerMenu[1], ScreenCommand.Practice, target));
        foreach (var template in me.charClass.skills)
            if (template.isSupport() && me.getSkill(template) is { level: >= 1 } skill)
                list.addElement(new CommandButton(template.name, ScreenCommand.UseSkill, (target, skill)));
    }

    public void showNpcMenu(string[] texts, Npc npc)
    {
        var choices = new ObjectList<CommandButton>();
        foreach (string text in texts)
            choices.addElement(new CommandButton(text, ScreenCommand.AnswerNpc, npc));
        GameCanvas.menu.open(choices, PopupMenu.Offered);
    }

    /// <summary>Drops menus and selections, and offers the way back when the own character is dead.</summary>
    public void resetFocus()
    {
        GameCanvas.menu.drop();
        ChatInputPopup.getInstance().center = null;
        selectedSkillSlot = pressedSkillSlot = -1;
        scrollPos = scrollTarget = scrollRem = scrollMax = 0;
        chatHistoryIndex = -1;
        chatHistoryList.clear();

        var me = Char.myCharacter();
        // who can move lives: the last blows may have taken more here than on the server
        ownCharAlive = !me.isDying() && (me.hp > 0 || !me.lockMove);
        if (ownCharAlive)
        {
            center = null;
            return;
        }
        if (me.lockMove)
            center = new CommandButton(TextTable.exhaustedMenu[0], this, ScreenCommand.FallenMenu, null);
        me.hp = 0;
    }
}
