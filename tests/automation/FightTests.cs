namespace Quorvane.Tests;

/// <summary>Fighting by itself: whom, how often, and getting up again.</summary>
public sealed class FightTests : InTalk
{
    const int EveryTwentieth = 40;

    static Char me => Char.myCharacter();

    public FightTests(ClientHost host) : base(host)
    {
        host.stopClock();
        host.run(() =>
        {
            SmallWorld.map(60, ".", ".", ".", "=");
            (me.cx, me.cy, me.statusMe) = (480, 72, Char.StateStand);
            me.mySkill = new Skill { template = new SkillTemplate { id = 0, type = SkillTemplate.Attack, maxPoint = 7 }, level = 1, cooldownMs = 400, param1 = 50, param2 = 50 };
            GameScreen.keySkills[0] = me.mySkill;
        });
        server.requests();
    }

    [Theory]
    [InlineData(EveryTwentieth, 1, 0, true)]
    [InlineData(EveryTwentieth + 1, 1, 0, false)]
    [InlineData(EveryTwentieth, 0, 0, false)]
    [InlineData(EveryTwentieth, 0, 1, true)] // either kind of gem pays
    public void whoHasAGemGetsUpAgain(int tick, int gems, int bonusGems, bool revives)
    {
        host.run(() =>
        {
            (me.statusMe, me.hp, me.gems, me.bonusGems) = (Char.StateDead, 0, gems, bonusGems);
            AutoReviveAndPickup.autoRevive.isOn = true;
            GameCanvas.gameTick = tick;
            AutoReviveAndPickup.update();
            AutoReviveAndPickup.update();
        });
        Assert.Equal(revives ? ["-16"] : [], server.requests());
        Assert.Equal(revives ? me.hpMax : 0, host.run(() => me.hp));
    }

    [Fact]
    public void listedPlayersAreStruckInTurnAndThoseWhoLeftAreSkipped()
    {
        host.run(() =>
        {
            foreach (int id in new[] { 7, 8, 9 })
            {
                Char enemy = SmallWorld.character(id, 470 + id, 72);
                enemy.typePk = 5;
                AutoSkill.targetList.addElement(enemy);
            }
            GameScreen.charsOnMap.removeWhere(c => c.charId == 8);
            AutoSkill.switchTargets.isOn = true;
        });
        var focused = new List<int?>();
        for (int i = 0; i < 4; i++)
        {
            host.pass(999);
            host.run(AutoSkill.update); // too early
            host.pass(1);
            host.run(AutoSkill.update);
            focused.Add(host.run(() => me.charFocus?.charId));
        }
        Assert.Equal([7, null, 9, 7], focused);
    }

    /// <summary>The flags and stances of the player and the other, for a skill that strikes.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(1, 2, 0, 0, true)]
    [InlineData(1, 1, 0, 0, false)]
    [InlineData(8, 1, 0, 0, true)]
    [InlineData(8, 0, 0, 0, false)]
    [InlineData(0, 0, 3, 3, true)]
    [InlineData(0, 0, 3, 0, false)]
    [InlineData(0, 0, 0, 5, true)]
    public void onlyEnemiesAreStruck(int flag, int otherFlag, int stance, int otherStance, bool expected) => host.run(() =>
    {
        Char other = SmallWorld.character(7, 500, 72);
        (me.flagId, other.flagId, me.typePk, other.typePk) = ((sbyte)flag, (sbyte)otherFlag, (sbyte)stance, (sbyte)otherStance);
        Assert.Equal(expected, AutoSkill.isAttackableChar(other));
    });

    /// <summary>Where the player goes the auto attack doesn't drag the hero back from, until the monster is chosen anew.</summary>
    [Fact]
    public void thePlayersOwnStepsGoFirst()
    {
        Monster monster = host.run(() =>
        {
            AutoSkill.autoAttack.isOn = true;
            Monster chosen = SmallWorld.monster(700, 72);
            me.focusObject(chosen);
            return chosen;
        });
        Assert.NotEqual(0, walksTo()); // to what was chosen
        host.run(() => GameCanvas.keyHold[KeySlot.left] = true);
        Assert.Equal(0, walksTo());
        host.run(() => GameCanvas.keyHold[KeySlot.left] = false);
        Assert.Equal(0, walksTo());
        host.run(() => me.focusObject(monster));
        Assert.NotEqual(0, walksTo());

        int walksTo()
        {
            host.pass(1000);
            return host.run(() =>
            {
                me.currentMovePoint = null;
                ModHub.update();
                return me.currentMovePoint?.x ?? 0;
            });
        }
    }

    /// <summary>The hero would run on to the monster, and from there back to whoever has been clicked.</summary>
    [Fact]
    public void whoeverThePlayerClicksEndsTheWayToAMonster()
    {
        host.run(() =>
        {
            GameScreen.getInstance().switchToMe();
            AutoSkill.autoAttack.isOn = true;
            me.focusObject(SmallWorld.monster(700, 72));
        });
        Assert.True(host.stepUntil(() => me.cx > 500));
        host.run(() => me.focusObject(SmallWorld.character(7, 480, 72)));
        host.step(40);
        Assert.InRange(me.cx, 500, 520);
    }

    /// <summary>What the player may be doing, and how many seconds it is waited for.</summary>
    static readonly Dictionary<string, (int patience, Action begin)> moments = new()
    {
        ["has clicked, perhaps twice"] = (2, static () => GameScreen.lastTapTime = SystemUtil.currentTimeMillis()),
        ["has run somewhere"] = (2, static () =>
        {
            GameCanvas.keyHold[KeySlot.left] = true;
            ModHub.update();
            GameCanvas.keyHold[KeySlot.left] = false;
        }
        ),
        ["looks at a person's list"] = (60, static () => GameCanvas.panel.openCommandList(SmallWorld.character(7, 500, 72))),
        ["shops"] = (60, static () => GameCanvas.panel.open(PanelKind.Shop)),
        ["talks"] = (60, static () =>
        {
            me.npcFocus = new Npc(0, 1, 500, 72, 0, 0);
            ModMenu.openMenu();
        }
        ),
    };

    public static TheoryData<string> everyMoment => [.. moments.Keys];

    /// <summary>Whoever goes away in the middle of something finds something earned all the same.</summary>
    [Theory]
    [MemberData(nameof(everyMoment))]
    public void aTrainingWaitsForThePlayerButNotAllNight(string moment)
    {
        host.run(() =>
        {
            me.skills.addElement(me.mySkill!);
            SmallWorld.monster(700, 72);
            AutoSkill.teleportToMonster.isOn = false;
            AutoKillConfig.trainingOn.isOn = true;
            Sight.pointerPressed(0, 0);
            moments[moment].begin();
        });
        Assert.False(goesOnAfter(moments[moment].patience * 1000 - 500));
        Assert.True(goesOnAfter(3000));

        bool goesOnAfter(int millis)
        {
            host.pass(millis);
            return host.run(() =>
            {
                ModHub.update();
                return me.currentMovePoint != null;
            });
        }
    }

    /// <summary>Whoever runs past an enemy strikes it on the way.</summary>
    [Fact]
    public void aHeldKeyStopsNoBlowInReach()
    {
        host.run(() =>
        {
            Char enemy = SmallWorld.character(7, 500, 72);
            enemy.typePk = Char.PkHostile;
            AutoSkill.targetList.addElement(enemy);
            AutoSkill.switchTargets.isOn = true;
            GameCanvas.keyHold[KeySlot.right] = true;
            ModHub.update();
        });
        Assert.Equal(7, host.run(() => me.charFocus?.charId));
        host.run(() => (GameScreen.findChar(7)!.cx, me.charFocus) = (600, null));
        host.pass(2000);
        host.run(ModHub.update);
        Assert.Null(host.run(() => me.charFocus));
    }

    /// <summary>Two skills in turn would ask for each other without end, and a tired hero complain.</summary>
    [Fact]
    public void withoutATargetOrKiNothingIsAskedOrSaid()
    {
        host.run(() =>
        {
            GameScreen.keySkills[1] = new Skill { template = new SkillTemplate { id = 1, type = SkillTemplate.Attack, maxPoint = 7 }, level = 1, cooldownMs = 400, param1 = 50, param2 = 50 };
            for (int slot = 0; slot < 2; slot++)
            {
                SlotSkills.openMenu();
                choose(slot);
                choose(0);
            }
            GameScreen.infoBubbleA.box.messages.removeAllElements();
        });
        Assert.Empty(fight());
        host.run(() => me.focusObject(SmallWorld.monster(500, 72)));
        Assert.Contains("34 0000", fight());

        host.run(() =>
        {
            SlotSkills.reset();
            AutoSkill.autoAttack.isOn = true;
            (me.mp, me.mySkill!.energyCost) = (0, 5);
        });
        fight();
        Assert.Equal(0, GameScreen.infoBubbleA.box.messages.size());

        static void choose(int entry)
        {
            var chosen = GameCanvas.menu.items.elementAt(entry)!;
            GameCanvas.menu.drop();
            chosen.performAction();
        }

        List<string> fight()
        {
            for (int i = 0; i < 10; i++)
            {
                host.pass(600);
                host.run(AutoSkill.update);
            }
            return server.requests();
        }
    }

    /// <summary>The first drops of KI would be spent on the way to a flying monster, again and again.</summary>
    [Fact]
    public void aTrainingWithoutKiRestsBeforeItGoesOn()
    {
        host.run(() =>
        {
            me.mySkill!.energyCost = 5;
            me.skills.addElement(me.mySkill);
            SmallWorld.monster(700, 72);
            AutoSkill.teleportToMonster.isOn = false;
            AutoKillConfig.trainingOn.isOn = true;
        });
        Assert.Equal([true, false, false, true], new[] { 5, 4, 5, 11 }.Select(goesOnWith));

        bool goesOnWith(int mp)
        {
            host.pass(500);
            return host.run(() =>
            {
                (me.mp, me.currentMovePoint) = (mp, null);
                AutoTraining.update();
                return me.currentMovePoint != null;
            });
        }
    }

    /// <summary>Now and then the training flies up to a flying monster, and each flight costs KI.</summary>
    [Fact]
    public void aFlightThatTakesTheLastKiEndsInSilence()
    {
        host.run(() =>
        {
            SmallWorld.monster(480, 40, Monster.MOVE_FLY);
            (me.mp, me.mySkill!.energyCost) = (50, 50);
            me.skills.addElement(me.mySkill);
            AutoKillConfig.trainingOn.isOn = true;
            GameCanvas.gameTick = 0;
            AutoTraining.update();
        });
        Assert.Equal((49, 0), host.run(() => (me.mp, GameScreen.infoBubbleA.box.messages.size())));
    }

    /// <summary>Other players' things are left lying, and so is what can't be picked up after eleven tries.</summary>
    [Fact]
    public void aTrainingPicksUpWhatIsItsOwnAndGivesUpTheRest()
    {
        host.run(() =>
        {
            ItemTemplates.put(new(31, 27, 3, "Burr", "", 0, 0, 0, -1, true));
            GameScreen.itemsOnMap.addElement(ItemMap.placed(99, 1, 31, 480, 72, 0));
            GameScreen.itemsOnMap.addElement(ItemMap.placed(-1, 2, 31, 500, 72, 0));
            me.bagItems = [null];
            AutoPickup.enabled.isOn = AutoKillConfig.trainingOn.isOn = true;
        });
        for (int i = 0; i < 40; i++)
        {
            host.pass(500);
            host.run(AutoTraining.update);
        }
        Assert.Equal(Enumerable.Repeat("-20 0002", 11), server.requests());
    }
}
