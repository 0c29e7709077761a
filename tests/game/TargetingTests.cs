namespace Quorvane.Tests;

/// <summary>What fire and a tap do to a monster, an NPC or a player at a distance.</summary>
[Collection("client")]
public class TargetingTests
{
    const int Ground = 5 * 24;

    readonly ClientHost host;
    static GameScreen screen => GameScreen.getInstance();
    static Char me => Char.myCharacter();

    public TargetingTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(60, ".", ".", ".", ".", ".", "=", "=");
            (me.cx, me.cy, me.statusMe) = (600, Ground, Char.StateStand);
            GameScreen.resetView(true, -1, -1);
            screen.switchToMe();
            me.mySkill = skill(reachX: 60, reachY: 40);
        });
    }

    static Skill skill(int reachX = 60, int reachY = 40, int type = SkillTemplate.Attack, int cost = 5, int manaUse = SkillTemplate.FixedMana, int cooldown = 500, int id = 0) => new()
    {
        template = new SkillTemplate { id = (sbyte)id, type = type, manaUseType = manaUse, maxPoint = 7 },
        skillId = (short)id,
        level = 1,
        param1 = reachX,
        param2 = reachY,
        energyCost = cost,
        cooldownMs = cooldown,
    };

    /// <summary>Where the monster stands; whether the attack starts; where the player walks (0: nowhere) or stands now.</summary>
    [Theory]
    [InlineData(660, true, 0, 600)]
    [InlineData(661, false, 621, 600)]
    [InlineData(400, false, 440, 600)]
    [InlineData(615, true, 0, 595)]
    [InlineData(580, true, 0, 600)]
    public void theReachOfTheSkillDecidesWhetherThePlayerStrikesOrWalks(int monsterX, bool strikes, int walkTo, int standsAt) => host.run(() =>
    {
        me.mobFocus = SmallWorld.monster(monsterX, Ground);
        Assert.Equal(strikes, screen.prepareAttack());
        Assert.Equal(walkTo, me.currentMovePoint?.x ?? 0);
        Assert.Equal(standsAt, me.cx);
        Assert.Equal(monsterX > 600 ? 1 : -1, me.dir);
    });

    /// <summary>The automation strikes before the screen reads the keys, and while the player writes.</summary>
    [Fact]
    public void aBlowThatStartsByItselfTakesNoKey() => host.run(() =>
    {
        ChatInputPopup.getInstance().openChat(screen, "");
        me.mobFocus = SmallWorld.monster(615, Ground);
        GameCanvas.keyPressed[KeySlot.leftSoft] = GameCanvas.keyHold[KeySlot.left] = true;
        Assert.True(screen.prepareAttack());
        Assert.True(GameCanvas.keyPressed[KeySlot.leftSoft] && GameCanvas.keyHold[KeySlot.left]);
    });

    /// <summary>The throw would step back to 540; in front of a door the next Enter would lead in.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aStepBesideATargetLeadsThroughNoExit(bool isDoor) => host.run(() =>
    {
        _ = new Waypoint(520, 48, 560, Ground, isDoor, enterAlt: false, "");
        me.mySkill = skill(reachX: 190);
        me.mobFocus = SmallWorld.monster(610, Ground);
        Assert.True(screen.prepareAttack());
        Assert.Equal(600, me.cx);
    });

    /// <summary>The throw would step back to 550, into the rock, where only a jump leads out.</summary>
    [Fact]
    public void aStepBesideATargetLeadsIntoNoWall() => host.run(() =>
    {
        TileMap.addFlagsAt(540, Ground - 1, TileMap.GROUND | TileMap.WALL_LEFTWARD | TileMap.WALL_RIGHTWARD);
        me.mySkill = skill(reachX: 190);
        me.mobFocus = SmallWorld.monster(610, Ground);
        Assert.True(screen.prepareAttack());
        Assert.Equal(600, me.cx);
    });

    /// <summary>A walk away from an opponent who follows would only delay the throw.</summary>
    [Theory]
    [InlineData(640)]
    [InlineData(660)]
    public void aThrowerStepsBackFromAnOpponentAndThrowsAtOnce(int opponentX) => host.run(() =>
    {
        me.mySkill = skill(reachX: 190);
        Char opponent = me.charFocus = SmallWorld.character(7, opponentX, Ground);
        me.typePk = opponent.typePk = Char.PkDuel;
        Assert.True(screen.prepareAttack());
        Assert.Equal(opponentX - 60, me.cx);
    });

    [Fact]
    public void theButtonAboveAPersonIsSeenWholeInALowWindow()
    {
        host.start(720, 320);
        host.run(() =>
        {
            SmallWorld.map(60, [.. Enumerable.Repeat(".", 11), "=", "=", "=", "="]);
            (me.cx, me.cy, me.statusMe) = (600, 11 * 24, Char.StateStand);
            GameScreen.resetView(true, -1, -1);
            screen.switchToMe();
            me.charFocus = SmallWorld.character(7, 550, 11 * 24);
            GameCanvas.panel.commandList.addElement(new CommandButton("trade", ScreenCommand.Trade, me.charFocus));
        });
        host.step(20);
        Assert.Equal(DrawContext.getImageWidth(GameScreen.panelFrameImage) + 17, host.run(() => me.inspectButton!.x));
    }

    [Fact]
    public void whoCannotBeSeenLeavesTheTapToOthers() => host.run(() =>
    {
        Char friend = SmallWorld.character(7, 700, Ground);
        SmallWorld.character(8, 702, Ground).isInvisible = true;
        GameScreen.npcsOnMap.addElement(new Npc(0, Char.StateStand, 702, Ground, 0, 0) { hidden = true });
        Assert.Same(friend, GameScreen.objectAt(702, Ground - 10));
    });

    [Fact]
    public void aMonsterOnTheEdgeIsStruckFromWhereThereIsGround() => host.run(() =>
    {
        TileMap.removeFlagsAt(620, Ground, TileMap.GROUND);
        me.cx = 626;
        me.mobFocus = SmallWorld.monster(640, Ground);
        Assert.True(screen.prepareAttack());
        Assert.Equal(626, me.cx);
    });

    [Theory]
    [InlineData(0, 2, 3, false)]
    [InlineData(0, 3, 3, true)]
    [InlineData(0, 3, 4, false)]
    [InlineData(0, 4, 4, true)]
    [InlineData(0, 0, 5, true)]
    [InlineData(1, 0, 4, true)]
    public void inTheFirstTaskChestAndBeanTreeWaitForTheirStep(int taskId, int step, int template, bool talks) => host.run(() =>
    {
        Npc.templates = [.. Enumerable.Range(0, 6).Select(id => new CharTemplate { id = id })];
        me.task = new PanelTextRecord((short)taskId, (sbyte)step, "", "", [""], [-1], 0, [""]);
        me.npcFocus = new Npc(0, 1, 620, Ground, template, 0);
        WaitBox.hide();
        screen.prepareAttack();
        Assert.Equal(talks, WaitBox.isWaiting);
    });

    /// <summary>Monsters are numbered from 0, and so are the first characters of a server; a pet has its owner's number.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void onlyAPetIsProtectedByTheCharacterOfItsNumber(bool isPet, bool canAttack) => host.run(() =>
    {
        var monster = SmallWorld.monster(660, Ground);
        monster.isPet = isPet;
        SmallWorld.character(monster.mobId, 700, Ground);
        Assert.Equal(canAttack, GameScreen.canAttackMonster(monster));
    });

    [Fact]
    public void aFallenMonsterLeavesTheFocus() => host.run(() =>
    {
        var monster = me.mobFocus = SmallWorld.monster(660, Ground);
        monster.startDie();
        screen.update();
        Assert.Equal(monster, me.mobFocus);
        monster.status = Monster.STATUS_GONE;
        screen.update();
        Assert.Null(me.mobFocus);
    });

    [Fact]
    public void theBlockUnderfootHidesNothingAbove() => host.run(() =>
    {
        TileMap.addFlagsAt(600, Ground, TileMap.CEILING);
        Assert.False(screen.isTargetAboveCeiling(SmallWorld.monster(600, 30)));
    });

    [Fact]
    public void noReachGoesThroughACeiling() => host.run(() =>
    {
        TileMap.addFlagsAt(600, 72, TileMap.CEILING);
        me.mobFocus = SmallWorld.monster(600, 30);
        me.currentMovePoint = new MovePoint(600, 30);
        Assert.False(screen.prepareAttack());
        Assert.Null(me.currentMovePoint);
    });

    [Theory]
    [InlineData(SkillTemplate.PercentMana, 10, 95, 9, true)]
    [InlineData(SkillTemplate.PercentMana, 10, 95, 8, false)]
    [InlineData(SkillTemplate.PercentMana, 50, 100_000_000, 49_999_999, false)]
    [InlineData(SkillTemplate.FixedMana, 10, 95, 10, true)]
    [InlineData(SkillTemplate.FixedMana, 10, 95, 9, false)]
    public void aSkillNeedsItsMana(int kind, int cost, int mpMax, int mp, bool enough) => host.run(() =>
    {
        me.mySkill = skill(cost: cost, manaUse: kind);
        (me.mp, me.mpMax) = (mp, mpMax);
        Assert.Equal(enough, screen.hasManaAndLearned());
        Assert.Equal(enough ? 0 : 1, GameScreen.infoBubbleA.box.messages.size());
    });

    [Fact]
    public void theAutoAttackTakesTheSlowestSkillItCanPay() => host.run(() =>
    {
        (me.mp, me.mpMax) = (50, 100);
        GameScreen.keySkills = [skill(cooldown: 500), skill(cooldown: 900, cost: 51), skill(cooldown: 800, id: 14),
            skill(cooldown: 700, type: SkillTemplate.OnDead), null, skill(cooldown: 600, id: 1), skill(cooldown: 600, id: 2)];
        Assert.Same(GameScreen.keySkills[5], GameScreen.strongestSkill(me));
    });

    /// <summary>Loot lies where the next one appears, and friends strike from the same place.</summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(8, true)]
    public void aTapOnAMonsterIsForNobodyElseThere(int height, bool isForLoot) => host.run(() =>
    {
        var monster = SmallWorld.monster(600, Ground);
        SmallWorld.character(7, 600, Ground);
        ItemTemplates.put(new ItemTemplate(9, 27, 0, "", "", 0, 0, 0, 0, false));
        var loot = ItemMap.placed(-1, 3, 9, 603, Ground, 0);
        GameScreen.itemsOnMap.addElement(loot);
        Assert.Same(isForLoot ? loot : monster, GameScreen.objectAt(603, Ground - height));
    });

    [Fact]
    public void aTapFindsMonstersBeforeNpcsAndTheNearestOfThem() => host.run(() =>
    {
        var npc = new Npc(0, 1, 600, Ground, 0, 0);
        GameScreen.npcsOnMap.addElement(npc);
        Assert.Same(npc, GameScreen.objectAt(600, Ground - 10));
        var far = SmallWorld.monster(630, Ground);
        var near = SmallWorld.monster(610, Ground);
        Assert.Same(near, GameScreen.objectAt(605, Ground - 10));
        Assert.Null(GameScreen.objectAt(605, Ground + 31));
        far.status = near.status = Monster.STATUS_GONE;
        Assert.Same(npc, GameScreen.objectAt(605, Ground - 10));
    });

    /// <summary>The villager's picture reaches to where others stand.</summary>
    [Fact]
    public void aTapOnSomebodyBesideAVillagerIsForThemAndOneBetweenForTheVillager() => host.run(() =>
    {
        var npc = new Npc(0, Char.StateStand, 600, Ground, 0, 0);
        GameScreen.npcsOnMap.addElement(npc);
        Char friend = SmallWorld.character(7, 632, Ground);
        Assert.Same(friend, GameScreen.objectAt(632, Ground - 16));
        Assert.Same(npc, GameScreen.objectAt(618, Ground - 16));
    });
}
