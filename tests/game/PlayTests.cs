using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>The player at keyboard and mouse, and what reaches the server.</summary>
public sealed class PlayTests : InTalk
{
    const int Ground = 11 * 24;

    static GameScreen screen => GameScreen.getInstance();
    static Char me => Char.myCharacter();

    public PlayTests(ClientHost host) : base(host)
    {
        host.run(() =>
        {
            TextTable.selectLanguage(TextTable.VIETNAMESE);
            SmallWorld.map(60, [.. Enumerable.Repeat(".", 11), "=", "="]);
            (me.cx, me.cy, me.statusMe, me.canFly) = (600, Ground, Char.StateStand, false);
            Char.awaitingMap = false;
            GameScreen.resetView(true, -1, -1);
            screen.switchToMe();
        });
        host.stopClock();
        // the camera comes to rest
        host.step(60);
        server.requests();
    }

    void tapWorld(int x, int y) => host.tap(x - host.run(() => GameScreen.camX), y - host.run(() => GameScreen.camY));

    /// <summary>One tap waits 0.3 seconds for a second one, then the player sets out.</summary>
    void tapGround(int x, int steps)
    {
        tapWorld(x, Ground - 5);
        host.pass(310);
        host.step(steps);
    }

    int x => host.run(() => me.cx);

    [Fact]
    public void anArrowKeyTurnsFirstAndWalksThen()
    {
        host.keyDown(Keys.left);
        host.step(2);
        Assert.Equal((600, -1), (x, host.run(() => me.dir)));
        host.step(20);
        Assert.InRange(x, 480, 560);
        host.keyUp(Keys.left);
        host.step(10);
        Assert.Equal(Char.StateStand, host.run(() => me.statusMe));
    }

    /// <summary>A neighbour stands nearer, but whoever strikes out doesn't mean a person.</summary>
    [Fact]
    public void enterWithoutATargetGoesForTheNearest()
    {
        Monster near = host.run(() =>
        {
            SmallWorld.character(7, 610, Ground);
            SmallWorld.monster(480, Ground, speed: 0);
            return SmallWorld.monster(660, Ground, speed: 0);
        });
        host.key(Keys.enter);
        Assert.Same(near, host.run(() => me.mobFocus));
    }

    /// <summary>Enter would lead all the way back to a talk that is over.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void enterMeansNobodyWhoWasLeftBehind(bool isVillager)
    {
        Monster near = host.run(() =>
        {
            Npc.templates = [new CharTemplate { name = "Già làng" }];
            me.focusObject(isVillager ? new Npc(0, 1, 560, Ground, 0, 0) : SmallWorld.character(7, 560, Ground));
            return SmallWorld.monster(1000, Ground, speed: 0);
        });
        host.keyDown(Keys.right);
        host.step(60);
        host.keyUp(Keys.right);
        host.step(10);
        host.key(Keys.enter);
        Assert.Same(near, host.run(() => me.mobFocus));
    }

    [Fact]
    public void aTapOnTheGroundWalksThere()
    {
        tapGround(700, steps: 60);
        Assert.InRange(x, 690, 710);
    }

    /// <summary>Steps that crossed the order on a slow line would stay the last the server knows.</summary>
    [Fact]
    public void whoIsPutBackConfirmsThePlace()
    {
        server.says(46, new Bytes().s(500, 200));
        host.step(30);
        Assert.Contains("-7 0101F400C8", server.requests());
    }

    [Fact]
    public void aDragOverAMessageEndsWithIt()
    {
        host.run(() => GameCanvas.startOKDlg("Hello"));
        host.press(200, 200);
        host.step();
        host.move(300, 200);
        host.step();
        host.release(300, 200);
        host.step();
        host.run(GameCanvas.endDlg);

        host.keyDown(Keys.right);
        host.step(60);
        host.keyUp(Keys.right);
        host.step(30);
        Assert.InRange(x - host.run(() => GameScreen.camX), 200, 300);
        int goal = x - 100;
        tapGround(goal, steps: 60);
        Assert.InRange(x, goal - 10, goal + 10);
    }

    /// <summary>Over a list the next click waits for longer: it would close the list.</summary>
    [Fact]
    public void whoHasReadAMessageWalksOnAtOnce()
    {
        host.stopClock();
        host.run(() => GameCanvas.startOKDlg("Hello"));
        host.paint();
        host.tap(330, 100);
        host.run(GameCanvas.endDlg);
        host.paint();
        host.pass(400);
        host.tapAgain(330, 100);
        host.pass(310);
        host.step(2);
        Assert.NotNull(host.run(() => me.currentMovePoint));
    }

    /// <summary>Who turns away from a monster doesn't strike it on arriving elsewhere.</summary>
    [Theory]
    [InlineData(10, Ground)]
    [InlineData(700, Ground - 5)]
    public void anotherWalkForgetsWhatTheLastOneWasFor(int toX, int toY) => host.run(() =>
    {
        me.exitButton = new CommandButton(null, 8002);
        screen.walkToPoint(toX, toY);
        Assert.NotNull(me.currentMovePoint);
        Assert.Null(me.exitButton);
    });

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void aDragLooksAroundAndDoesNotWalk(int distance, bool walks)
    {
        int before = host.run(() => GameScreen.camX);
        host.press(300, 200);
        host.step();
        host.move(300 + distance, 200);
        host.step();
        Assert.Equal(walks, before == host.run(() => GameScreen.camX));
        host.release(300 + distance, 200);
        host.step();
        host.pass(310);
        host.step(2);
        Assert.Equal(walks, host.run(() => me.currentMovePoint != null));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aDragToAButtonOrFromOneIsNoWalk(bool fromButton)
    {
        var button = host.run(() => (x: GameScreen.menuButtonX + 10, y: GameScreen.menuButtonY + 10));
        var ground = (x: 300, y: 200);
        var (from, to) = fromButton ? (button, ground) : (ground, button);
        host.press(from.x, from.y);
        foreach (int x in new[] { (from.x + to.x) / 2, to.x, to.x })
        {
            host.step();
            host.move(x, to.y);
        }
        host.step();
        host.release(to.x, to.y);
        host.step();
        host.pass(310);
        host.step(2);
        Assert.Null(host.run(() => me.currentMovePoint));
    }

    /// <summary>A release of the key, the next frame, must not stop the walk to the NPC that the press began.</summary>
    [Fact]
    public void fireWalksUpToAnNpcAndAsksForItsMenu()
    {
        host.run(() =>
        {
            Npc.templates = [new CharTemplate { name = "Già làng" }];
            var npc = new Npc(0, 1, 780, Ground, 0, 0);
            GameScreen.npcsOnMap.addElement(npc);
            me.focusObject(npc);
        });
        host.key(Keys.enter);
        host.step(60);
        Assert.InRange(x, 730, 765);
        Assert.Contains("33 0000", server.requests());

        // on a slow line: the menu of a second request would come back after the first choice
        server.says(92, new Bytes().u("Long").u("Who wants a tea?").i(SampleMessages.Other).s(6, -1, 57, -1, 58).b(0).s(-1, -1));
        host.key(Keys.enter);
        host.step(5);
        Assert.DoesNotContain("33 0000", server.requests());

        // that was all he had to say
        host.step(90);
        Assert.False(host.run(() => WaitBox.isWaiting));
    }

    /// <summary>A server refuses what lies too far from where it last saw the hero.</summary>
    [Fact]
    public void whoFetchesAThingTellsFirstWhereHeStands()
    {
        host.run(() =>
        {
            ItemTemplates.put(new ItemTemplate(9, 27, 0, "", "", 0, 0, 0, 0, false));
            var thing = ItemMap.placed(-1, 3, 9, 780, Ground, 0);
            GameScreen.itemsOnMap.addElement(thing);
            me.focusObject(thing);
        });
        host.key(Keys.enter);
        host.step(60);
        string[] asked = [.. server.requests().TakeWhile(request => request != "-20 0003")];
        Assert.StartsWith($"-7 00{x:X4}", asked[^1]);
    }

    void chooseMonster() => host.run(() =>
    {
        CharFrame[] frames = [new(), new(), new()];
        GameScreen.skillAnimations = [new SkillAnimation { frames = frames, altFrames = frames }];
        me.mySkill = new Skill { template = new SkillTemplate { type = 1, maxPoint = 7 }, level = 1, param1 = 40, param2 = 40, cooldownMs = 50 };
        me.focusObject(SmallWorld.monster(760, Ground, speed: 0));
    });

    /// <summary>A blow moves on when it is painted.</summary>
    void watch(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            host.step();
            host.paint();
        }
    }

    /// <summary>A newcomer who hammers the post must not end up in the talk of the guide beside it.</summary>
    [Fact]
    public void whoeverHasStruckBeginsATalkOnlyAfterAPause()
    {
        chooseMonster();
        host.run(() => me.cx = 730);
        host.key(Keys.enter);
        Npc guide = host.run(() =>
        {
            Npc.templates = [new CharTemplate { name = "Già làng" }];
            var npc = new Npc(0, 1, me.cx, Ground, 0, 0);
            GameScreen.npcsOnMap.addElement(npc);
            return npc;
        });
        foreach (var (pause, isTalk) in new[] { (1500, false), (1500, false), (2000, true) })
        {
            watch(30);
            host.run(me.clearFocus);
            host.run(() => guide.cx = me.cx);
            host.pass(pause);
            host.key(Keys.enter);
            Assert.Equal((isTalk, !isTalk), host.run(() => (me.npcFocus != null, me.mobFocus != null)));
        }
    }

    /// <summary>Enter was dead for two seconds after the last blow. Two steps are still part of the fight.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(12, true)]
    public void whoRunsFromAFightToSomebodyCanTalkAtOnce(int steps, bool isTalk)
    {
        chooseMonster();
        host.run(() => me.cx = 730);
        host.key(Keys.enter);
        watch(30);
        host.run(() =>
        {
            me.clearFocus();
            Npc.templates = [new CharTemplate { name = "Già làng" }];
            GameScreen.npcsOnMap.addElement(new Npc(0, 1, 690, Ground, 0, 0));
        });
        host.keyDown(Keys.left);
        host.step(steps);
        host.keyUp(Keys.left);
        host.step(10);
        host.key(Keys.enter);
        Assert.Equal((isTalk, !isTalk), host.run(() => (me.npcFocus != null, me.mobFocus != null)));
    }

    /// <summary>It falls for a second.</summary>
    [Fact]
    public void whoHasFelledAMonsterStrikesTheNextAtOnce()
    {
        chooseMonster();
        Monster next = host.run(() =>
        {
            me.cx = 730;
            return SmallWorld.monster(900, Ground, speed: 0);
        });
        host.key(Keys.enter);
        playFor(400);
        host.run(() => me.mobFocus!.startDie());
        host.key(Keys.enter);
        Assert.Same(next, host.run(() => me.mobFocus));
    }

    /// <summary>At the game's pace.</summary>
    void playFor(int millis)
    {
        for (int step = 1000 / Main.StepsPerSecond; millis > 0; millis -= step)
        {
            host.pass(step);
            watch(1);
        }
    }

    /// <summary>
    /// Clicks (C) on a monster out of reach, and presses Enter (E) or the skill's key (1), perhaps after a blow at another one.
    /// The click would become a walk after 0.3 seconds, and the hero arrive without a blow.
    /// </summary>
    [Theory]
    [InlineData("CE", 1)]
    [InlineData("CEE", 2)]
    [InlineData("C1", 1)]
    [InlineData("ECE", 1)]
    [InlineData("ECEE", 2)]
    public void aQuickHandStrikesWhomItHasClickedOn(string acts, int blows)
    {
        chooseMonster();
        host.run(() =>
        {
            me.mySkill!.cooldownMs = 500;
            (GameScreen.keySkills, screen.lastSelectedSkill) = ([me.mySkill], me.mySkill);
            me.focusObject(SmallWorld.monster(570, Ground, speed: 0));
        });
        playFor(170);
        foreach (char act in acts)
        {
            if (act == 'C')
                tapWorld(760, Ground - 15);
            else
                host.hammer(act == 'E' ? Keys.enter : act);
            playFor(170);
        }
        playFor(3000);
        Assert.InRange(server.requests().Count(request => request.StartsWith("54 00")), blows, 99);
    }

    [Fact]
    public void aKeyForTheFightAnswersNoChallenge()
    {
        host.key('2');
        server.says(-85, new Bytes().b(0).s(0).u("ab"));
        watch(2);
        host.hammer('2');
        Assert.DoesNotContain("-85 0032", server.requests());
        host.key('a');
        Assert.Contains("-85 0061", server.requests());
    }

    /// <summary>On a slow line the second talk's menu would lie over what the first one has opened.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whoHammersAKeyThroughATalkBeginsNoNewOne(bool hasChoices)
    {
        host.stopClock();
        host.run(() =>
        {
            Npc.templates = [new CharTemplate { name = "Già làng" }];
            var npc = new Npc(0, 1, me.cx, Ground, 0, 0);
            GameScreen.npcsOnMap.addElement(npc);
            me.focusObject(npc);
            if (hasChoices)
                GameScreen.getInstance().showNpcMenu(["Show me", "Goodbye"], npc);
            else
                SpeechPopup.showPages("One\nTwo", 1000, npc);
        });
        watch(15);
        host.key(Keys.enter);
        foreach (var (pause, isTalk) in new[] { (400, false), (400, false), (500, true) })
        {
            watch(15);
            host.pass(pause);
            host.hammer(Keys.enter);
            Assert.Equal(isTalk, server.requests().Contains("33 0000"));
        }
        Assert.Null(SpeechPopup.current);
    }

    /// <summary>A second press soon after the first one keeps striking.</summary>
    [Fact]
    public void fireWalksUpToAMonsterAndStrikesIt()
    {
        chooseMonster();
        host.key(Keys.enter);
        watch(60);
        Assert.InRange(x, 700, 740);
        Assert.Single(strikes());

        host.pass(60);
        host.key(Keys.enter);
        for (int i = 0; i < 4; i++)
        {
            watch(20);
            host.pass(60);
        }
        Assert.InRange(strikes().Length, 3, 80);
        host.run(() => GameScreen.skillAnimations = []);

        string[] strikes() => [.. server.requests().Where(request => request == "54 0001")];
    }

    /// <summary>The series strikes in every fifth step, and the third press would end it before.</summary>
    [Fact]
    public void theSecondPressOfFireStrikesAtOnce()
    {
        chooseMonster();
        host.run(() => me.cx = 730);
        host.key(Keys.enter);
        playFor(500);
        host.run(() => (GameCanvas.gameTick, me.cx) = (0, me.mobFocus!.x - 30)); // the first blow has pushed it away
        host.hammer(Keys.enter);
        Assert.Equal(host.run(SystemUtil.currentTimeMillis), host.run(() => me.mySkill!.lastUseTime));
    }

    /// <summary>An impatient press ended the way to a kite, and the hero dropped.</summary>
    [Fact]
    public void fireInFlightGoesOnToWhomeverItWasFor()
    {
        chooseMonster();
        host.run(() =>
        {
            me.canFly = true;
            me.focusObject(SmallWorld.monster(620, Ground - 150, Monster.MOVE_FLY, speed: 0));
        });
        host.key(Keys.enter);
        Assert.True(host.stepUntil(() => me.statusMe == Char.StateFly && me.cy < Ground - 24));
        host.pass(1000);
        host.key(Keys.enter);
        watch(60);
        Assert.Contains("54 0101", server.requests());
    }

    /// <summary>Where the server allows it, the second press goes on from monster to monster, until the player walks off or it is forbidden.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void theSecondPressOfFireKeepsFightingUntilTheEnd(bool endsByWalking)
    {
        chooseMonster();
        host.key(Keys.enter);
        host.key(Keys.enter);
        Assert.False(host.run(() => GameScreen.autoAttackOn));
        host.key(Keys.enter);

        server.says(-116, new Bytes().b(1));
        host.pass(1000);
        host.key(Keys.enter);
        host.key(Keys.enter);
        Assert.True(host.run(() => GameScreen.autoAttackOn));
        if (endsByWalking)
            host.key(Keys.left);
        else
            server.says(-116, new Bytes().b(0));
        Assert.False(host.run(() => GameScreen.autoAttackOn));
        host.run(() => GameScreen.skillAnimations = []);
    }

    /// <summary>Half a tap on a button would be a tap on the map behind it.</summary>
    [Fact]
    public void aTapThatSpansTheEndOfAWalkStaysWhole()
    {
        host.run(() => (me.currentMovePoint, me.exitButton) = (new MovePoint(me.cx + 20, Ground), new CommandButton(null, 8002)));
        var (x, y) = host.run(() => (GameScreen.chatButtonX + 17, GameScreen.chatButtonY + 17));
        host.press(x, y);
        host.step(10);
        Assert.Null(host.run(() => me.exitButton));
        host.release(x, y);
        host.step();
        Assert.True(host.run(() => ChatInputPopup.getInstance().isOpen));
    }

    /// <summary>Every fifth step may strike; the tap falls into each of them in turn.</summary>
    [Fact]
    public void aTapInTheStepOfARepeatedStrikeIsNotLost()
    {
        chooseMonster();
        for (int i = 0; i < 5; i++)
        {
            host.run(() => (me.cx, me.currentMovePoint, screen.repeatAttackTicks) = (725, null, 10));
            tapGround(500, steps: 1);
            Assert.InRange(host.run(() => me.currentMovePoint?.x ?? 0), 450, 600);
        }
    }

    /// <summary>The monster is below the floor, or also behind a wall: the way there ends again and again.</summary>
    [Theory]
    [InlineData(640)]
    [InlineData(900)]
    public void aTargetOutOfReachLeavesThePlayerHisKeys(int monsterX)
    {
        const int FloorRow = 8, WallColumn = 30;
        host.run(() =>
        {
            Array.Fill(TileMap.tileFlags, TileMap.GROUND, FloorRow * TileMap.columns, TileMap.columns);
            for (int row = 0; row < FloorRow; row++)
                TileMap.tileFlags[WallColumn + row * TileMap.columns] = TileMap.GROUND | TileMap.WALL_LEFTWARD | TileMap.WALL_RIGHTWARD;
            me.cy = FloorRow * 24;
            me.mySkill = new Skill { template = new SkillTemplate { type = 1, maxPoint = 7 }, level = 1, param1 = 40, param2 = 40 };
            me.focusObject(SmallWorld.monster(monsterX, Ground, speed: 0));
        });
        host.key(Keys.enter);
        host.step(60);
        int before = x;
        host.keyDown(Keys.left);
        host.step(25);
        Assert.InRange(x, 0, before - 60);
    }

    /// <summary>The first task keeps the exits shut; others can't be reached on foot.</summary>
    [Theory]
    [InlineData(true, Ground)]
    [InlineData(false, 2 * Ground)]
    public void anExitThatCannotBeEnteredLeavesThePlayerHisTaps(bool firstTask, int exitY)
    {
        host.run(() =>
        {
            if (firstTask)
                me.task = new PanelTextRecord(0, 2, "", "", ["a", "b", "c"], [0, 0, 0], 0, []);
            var exit = new Waypoint(680, (short)(exitY - 60), 760, (short)exitY, true, false, "Hang");
            exit.label!.visible = true;
            exit.perform(2, null);
        });
        host.step(60);
        Assert.InRange(x, 700, 730);
        tapGround(560, steps: 60);
        Assert.InRange(x, 550, 580);
    }

    [Fact]
    public void aBeanIsEatenOnceInTenSeconds()
    {
        host.run(() => me.bagItems = [null, new Item { template = new ItemTemplate(13, 6, 3, "Đậu", "", 0, 0, 542, -1, true), index = 1, quantity = 3 }]);
        host.run(() => me.statusMe = Char.StateDead);
        host.key(' ');
        Assert.Empty(server.requests()); // the fallen try in vain, and wait for nothing when they are up again
        host.run(() => me.statusMe = Char.StateStand);
        host.key('*');
        host.tap(host.run(() => GameScreen.menuButtonX) + 20, host.run(() => GameScreen.menuButtonY) + 20);
        Assert.Single(server.requests(), request => request.StartsWith("-43"));
    }

    [Fact]
    public void typedTextGoesToTheMap()
    {
        host.key('r');
        host.type("xin chào");
        host.key(Keys.enter);
        host.step();
        Assert.Contains("44 000978696E206368C3A06F", server.requests());
        Assert.False(host.run(() => ChatInputPopup.getInstance().isOpen));
    }

    /// <summary>The menu that slid away took the R, and the letters after it acted as keys: an L led to the next map.</summary>
    [Fact]
    public void whoLeavesAMenuAndWritesIsHeard()
    {
        host.run(screen.showOptionMenu);
        host.step(30);
        host.key(Keys.escape);
        host.paint();
        host.key('r');
        Assert.True(host.run(() => ChatInputPopup.getInstance().isOpen));
    }

    [Fact]
    public void aPressLeftOfTheSkillBarNeverPicksASlotBeforeTheFirst()
    {
        host.run(() => GameScreen.keySkills[0] = new Skill { template = new SkillTemplate() });
        int y = host.run(() => GameScreen.skillSlotY[0] + 10);
        host.press(0, y - 80);
        host.move(host.run(() => GameScreen.skillBarX) + 5, y);
        host.step();
        Assert.Equal(0, host.run(() => screen.touchSkillHover));
        host.release(5, y);
        host.step();
    }

    /// <summary>On a low screen the second row of slots lies before the ground.</summary>
    [Fact]
    public void theMapCanBeTappedThroughAnEmptySkillSlot()
    {
        host.run(() => GameScreen.keySkills = new Skill?[10]);
        host.tap(host.run(() => GameScreen.skillBarX + GameScreen.skillSlotX[7]), host.run(() => GameScreen.skillSlotY[7]));
        host.pass(310);
        host.step();
        Assert.NotNull(host.run(() => me.currentMovePoint));
    }

    /// <summary>A digit counts by the typed character, which any release forgets.</summary>
    [Fact]
    public void aKeyPressedForLessThanAStepStillChoosesItsSkill()
    {
        host.run(() =>
        {
            GameScreen.keySkills = new Skill?[10];
            GameScreen.keySkills[1] = new Skill { template = new SkillTemplate { id = 4, type = SkillTemplate.Attack } };
        });
        host.keyDown('2');
        host.keyUp('2');
        host.step(2);
        Assert.Contains("34 0004", server.requests());
    }

    [Fact]
    public void aSkillMovesToItsNewSlotAndTheServerLearnsIt()
    {
        host.run(() =>
        {
            var skill = new Skill { template = new SkillTemplate { id = 4 } };
            GameScreen.keySkills = new Skill?[10];
            GameScreen.keySkills[7] = skill;
            screen.perform(ScreenCommand.PlaceOnKeyBar, new object[] { skill, "3" });
        });
        Assert.Equal(["-113 FFFFFF04FFFFFFFFFFFF"], server.requests());
    }

    [Fact]
    public void theHundredthMoveReportsTheTimeAndStartsAnew()
    {
        host.run(() => (GameScreen.moveReportCount, GameScreen.moveReportStart) = (99, SystemUtil.currentTimeMillis() - 5500));
        // one jump of the automation sends three positions, so the count passes 100
        host.run(() => AutoSkill.teleportToChar(640, Ground));
        host.step();
        Assert.Contains("-78 00000005", server.requests());
        Assert.Equal((0, 0L), host.run(() => (GameScreen.moveReportCount, GameScreen.moveReportStart)));
    }
}
