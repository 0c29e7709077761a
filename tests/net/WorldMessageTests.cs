namespace Quorvane.Tests;

public sealed class WorldMessageTests(ClientHost host) : InTheWorld(host)
{
    static Char me => Char.myCharacter();

    static Bytes b(params int[] values) => new Bytes().b(values);

    /// <summary>Somebody comes onto the map.</summary>
    static Bytes arrival(int id, string name, int bag = 255) =>
        new Bytes().i(id, -1).b(1, 0, 0, 0, 0).s(6).u(name).i(80, 90).s(-1, -1).b(bag, 0).s(320, 312, 0, 0).b(0, 0);

    /// <summary>The other character throws a dart at the player.</summary>
    static Bytes dart(int damage, bool kills = false) =>
        new Bytes().i(SampleMessages.Other).b(0, 1).i(SampleMessages.Me).b(1, 1).i(damage).b(kills ? 1 : 0, 0);

    /// <summary>The text that rises, when one does.</summary>
    static string? flyText() => GameScreen.flyDist[0] == -1 ? "" : GameScreen.flyText[0];

    [Fact]
    public void everyMessageIsReadToItsEndWithoutAnError()
    {
        var faults = new List<string>();
        foreach ((int command, Bytes payload) in SampleMessages.all)
        {
            byte[] bytes = payload.toArray();
            int left = server.says(command, bytes);
            host.step();
            if (left != 0)
                faults.Add($"{command} {Convert.ToHexString(bytes)}: {left} bytes left");
        }
        faults.AddRange(server.faults.Where(line => line.StartsWith("message") || line.StartsWith("map information")));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void theOwnCharacterIsAsTheServerSays()
    {
        Assert.Equal((SampleMessages.Me, "Mai", 1200, 500, 10, 3), (me.charId, me.name, me.power, me.gold, me.gems, me.bonusGems));
        Assert.Equal((100, 100, 4, 12), (me.hp, me.hpMax, me.runSpeed, me.damage));
        Assert.Equal((2, 2, 1), (me.bodyItems.Length, me.bagItems.Length, me.boxItems.Length));
        Assert.Equal("Shirt", me.bagItems[1]!.template.name);
        Assert.Equal(7, Char.getAvatarImageId(6));
        Assert.Equal((20, 2), (me.task!.id, me.task.step));
    }

    /// <summary>No message describes the kinds of buffs.</summary>
    [Fact]
    public void whoBearsAnUnknownBuffAppearsAllTheSame()
    {
        server.says(-5, new Bytes().i(7, -1).b(1, 0, 0, 0, 0).s(6).u("Lan").i(80, 90).s(-1, -1).b(255, 0).s(320, 312, 0, 0)
            .b(1).b(3).i(0, 60_000).s(5).b(0));
        host.step(40);
        Assert.Equal(("Lan", 80, 1), (GameScreen.findChar(7)?.name, GameScreen.findChar(7)?.hp, GameScreen.findChar(7)?.buffs.size()));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void aClanMemberStandsOnTheLegsWhicheverWayTheyAreSent(short body, short leg) => host.run(() =>
    {
        GameScreen.parts = [new PartTemplate(0), new PartTemplate(PartTemplate.Body), new PartTemplate(PartTemplate.Legs)];
        Char figure = new RaceText { body = body, leg = leg }.figure();
        Assert.Equal((1, 2), (figure.body, figure.leg));
    });

    [Fact]
    public void aBlowWaitsForTheMonstersAttackAndASecondOneLandsAtOnce()
    {
        Monster monster = GameScreen.monsterAt(0)!;
        host.run(() => monster.hitPending = false);
        server.says(-11, b(0).i(7, 1));
        Assert.Equal((100, 7, 1), (me.hp, monster.hitDamage, monster.hitMpDamage));
        server.says(-11, b(0).i(5, 0));
        Assert.Equal(95, me.hp);
    }

    /// <summary>The server tells the HP that each blow leaves; the last of them holds once all have landed.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 0)]
    public void blowsThatOverlapTakeNoMoreHpThanTheServerSays(int firstMonster, int secondMonster)
    {
        Char other = GameScreen.findChar(SampleMessages.Other)!;
        host.run(() =>
        {
            (other.hp, other.hpMax, other.hpRegen) = (100, 100, 0);
            foreach (int index in new[] { firstMonster, secondMonster })
                GameScreen.monsterAt(index)!.hitPending = false;
        });
        server.says(-10, b(firstMonster).i(SampleMessages.Other, 60, 10));
        server.says(-10, b(secondMonster).i(SampleMessages.Other, 20, 10));
        host.step(120);
        Assert.Equal((20, false), (other.hp, other.isDying()));
    }

    /// <summary>A shot is in the air when somebody is healed or struck by others: the server has counted it already.</summary>
    [Fact]
    public void aBlowUnderWayTakesNothingFromHpThatTheServerTellsMeanwhile()
    {
        Char other = GameScreen.findChar(SampleMessages.Other)!;
        host.run(() => GameScreen.monsterAt(0)!.hitPending = GameScreen.monsterAt(1)!.hitPending = false);
        server.says(-11, b(0).i(60, 0));
        server.says(-30, b(5).i(50));
        server.says(-10, b(1).i(SampleMessages.Other, 30, 10));
        server.says(56, new Bytes().i(SampleMessages.Other).i(10, 20).b(0, -1));
        host.step(120);
        Assert.Equal((50, 10, false), (me.hp, other.hp, other.isDying()));

        server.says(-11, b(0).i(20, 0));
        server.says(-24, SampleMessages.map);
        Assert.Equal(30, me.hp);
    }

    /// <summary>The server may bring the player home without a word of the revival; and its HP may be above the client's.</summary>
    [Fact]
    public void onlyTheDeadAreOfferedAWayBackAndLoseTheirSkillBar()
    {
        server.says(-17, b(0).s(300, 312).l(1200));
        host.step(60);
        Assert.Equal((false, true), (GameScreen.ownCharAlive, GameScreen.getInstance().center != null));
        server.says(-42, SampleMessages.points);
        server.says(-24, SampleMessages.map);
        server.says(-28, SampleMessages.tiles);
        Assert.Equal((true, false), (GameScreen.ownCharAlive, GameScreen.getInstance().center != null));

        host.run(() =>
        {
            me.takeDamage(1000, 0, false, true);
            GameScreen.getInstance().resetFocus();
        });
        Assert.True(GameScreen.ownCharAlive);
    }

    /// <summary>A slow line brings several blows at once, and whoever threw a dart may be gone before it arrives.</summary>
    [Fact]
    public void noDamageIsLostWithTheBlowThatBroughtIt()
    {
        foreach (int damage in new[] { 5, 7 })
            server.says(-60, dart(damage));
        Assert.Equal(95, me.hp);
        server.says(-6, new Bytes().i(SampleMessages.Other));
        Assert.Equal(88, me.hp);
    }

    /// <summary>An effect held the fallen, who then didn't fall until it let them go.</summary>
    [Fact]
    public void whoeverIsRaisedBeforeTheFallLivesOn()
    {
        Char other = GameScreen.findChar(SampleMessages.Other)!;
        host.run(() => other.drawAtFixed = true);
        server.says(-8, new Bytes().i(SampleMessages.Other).b(0).s(320, 312));
        server.says(84, new Bytes().i(SampleMessages.Other).s(320, 312));
        host.run(() => other.drawAtFixed = false);
        host.step();
        Assert.False(other.isDying());
    }

    [Fact]
    public void aDeathThatIsToldTwiceIsDiedOnce()
    {
        server.says(-17, b(0).s(300, 312).l(1200));
        server.says(-60, dart(5, kills: true));
        server.says(-16, new Bytes());
        Assert.Equal((false, false, Char.StateStand), (Char.inputLocked, me.dieOnNextHit, me.statusMe));
    }

    [Fact]
    public void whoIsRevivedInTheFallStandsWhereItWouldHaveEnded()
    {
        server.says(-17, b(0).s(330, 312).l(1200));
        host.step(5);
        server.says(-16, new Bytes());
        Assert.Equal((330, 312, 330, 312), (me.cx, me.cy, me.xSent, me.ySent));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aHoldEndsForItsHolderTooWhenThePreyIsFreedOrLeaves(bool isFreed)
    {
        server.says(-124, b(1, 0, 32).i(SampleMessages.Other, SampleMessages.Me));
        host.step();
        Assert.True(me.showLink);
        if (isFreed)
            server.says(-124, b(0, 0, 32).i(SampleMessages.Other));
        else
            server.says(-6, b().i(SampleMessages.Other));
        host.step();
        Assert.False(me.showLink);
    }

    /// <summary>Its last order comes late; and what held it ends with it.</summary>
    [Fact]
    public void aFallenMonsterStaysDownAndComesBackFree()
    {
        Monster monster = GameScreen.monsterAt(0)!;
        host.step();
        server.says(-124, b(1, 1, 40, 0));
        server.says(-12, b(0).i(50).b(0, 0));
        server.says(-11, b(0).i(7, 0));
        Assert.Equal((Monster.STATUS_DYING, 93), (monster.status, me.hp));
        server.says(-13, b(0, 0, 0).i(50));
        Assert.False(monster.isStunned);
    }

    [Theory]
    [InlineData(10, 0, 430, "-10")]
    [InlineData(0, 0, 410, "miss")]
    [InlineData(0, 1, 430, "-0")]
    [InlineData(1, 0, 430, "")]
    public void aHitShowsItsDamageAndAMissedMonsterJumpsHome(int damage, int critical, int xAfter, string text)
    {
        Monster monster = GameScreen.monsterAt(0)!;
        host.run(() => (monster.x, monster.xFirst, monster.status) = (430, 410, Monster.STATUS_ATTACK));
        server.says(-9, b(0).i(40, damage).b(critical, -1));
        Assert.Equal((40, xAfter), (monster.hp, monster.x));
        Assert.Equal(text == "miss" ? TextTable.miss : text, flyText());
    }

    [Fact]
    public void aDeadMonsterDropsItsItemsOnceAndComesBackAtHome()
    {
        Bytes death = b(1).i(50).b(0, 2).s(30, 0, 480, 312).i(SampleMessages.Me).s(31, 0, 490, 312).i(-1);
        server.says(-12, death);
        Assert.Equal(3, GameScreen.itemsOnMap.size());
        host.run(() => GameScreen.monsterAt(1)!.status = Monster.STATUS_GONE);
        server.says(-12, death);
        Assert.Equal(3, GameScreen.itemsOnMap.size());

        server.says(-13, b(1, 0, 0).i(70));
        Monster monster = GameScreen.monsterAt(1)!;
        Assert.Equal((70, 70, Monster.STATUS_WALK, false), (monster.hp, monster.maxHp, monster.status, monster.isDead));
    }

    [Fact]
    public void theCountOfBeansFollowsTheBag()
    {
        // an item of the bean kind
        server.says(-28, b(8, 1, 2).s(5, 6).b(6, 2).u("Bean").u("").b(1).i(0).s(0, 0).b(1));
        Bytes beans(Bytes into, int quantity) => into.s(5).i(quantity).u("").u("").b(0);
        server.says(-36, beans(beans(b(0, 3), 5), 7).s(-1));
        Assert.Equal(12, GameScreen.beanCount);
        server.says(-36, b(2, 0).i(2));
        Assert.Equal(9, GameScreen.beanCount);
        server.says(-36, b(2, 0).i(0));
        Assert.Equal((7, true), (GameScreen.beanCount, me.bagItems[0] == null));
        server.says(-36, b(2, 1).i(9));
        Assert.Equal(7, GameScreen.beanCount);

        server.says(-36, beans(beans(b(0, 2), 5), 7));
        server.says(100, b(1, 0).s(5).i(6).u("").u("").b(0));
        Assert.Equal(13, GameScreen.beanCount);
        server.says(-18, b(1).s(22, 330, 312));
        Assert.Equal(6, GameScreen.beanCount);
    }

    [Fact]
    public void whatIsWorseThanTheWornThingIsKnownInBagChestAndTrade()
    {
        Bytes shirt(Bytes into, int value) => into.s(0).i(1).u("").u("").b(1).b(0).i(value);
        void wear(int value) => server.says(-37, shirt(b(0).s(6).b(1), value));
        (int, int, int) compared() => host.run(() =>
            (me.bagItems[0]!.compareValue, me.boxItems[0]!.compareValue, GameCanvas.panel.view<OwnOfferList>().theirs.items[0]!.compareValue));

        wear(20);
        server.says(-36, shirt(b(0, 1), 5));
        server.says(-35, shirt(b(0, 1), 7));
        server.says(-86, b(1).i(SampleMessages.Other));
        server.says(-86, b(6).i(0).b(1).s(0).i(1).b(1, 0).i(8));
        Assert.Equal((-15, -13, -12), compared());
        wear(10);
        Assert.Equal((-5, -3, -2), compared());
    }

    [Fact]
    public void anItemOfAnUnknownKindLeavesItsSlotEmptyAndTheRestOfTheBagWhole()
    {
        server.says(-36, b(0, 2).s(999).i(1).u("").u("").b(0).s(0).i(4).u("").u("").b(0));
        Assert.Null(me.bagItems[0]);
        Assert.Equal(4, me.bagItems[1]!.quantity);
    }

    [Fact]
    public void aYesToAQuestionAboutAnItemSendsWhatWasAsked()
    {
        server.says(-43, b(0, 1, 2).u("Eat it?"));
        host.run(() => GameCanvas.currentDialog!.left!.performAction());
        server.says(7, b(1).s(2).u("Sell it?"));
        host.run(() => GameCanvas.currentDialog!.left!.performAction());
        Assert.Equal(["-43 030102", "7 01010002"], server.requests());
        Assert.Null(GameCanvas.currentDialog);

        // meanwhile the thing is used up, and another is picked up
        server.says(-28, b(8, 1, 2).s(9, 10).b(9, 2).u("Hat").u("").b(1).i(0).s(0, 0).b(1));
        Bytes bagWith(int item) => b(0, 1).s(item).i(1).u("").u("").b(0);
        foreach (int wasThere in (int[])[0, 9])
        {
            server.says(-36, bagWith(wasThere));
            server.says(7, b(1).s(0).u("Sell it?"));
            server.says(-36, bagWith(9));
            host.run(() => GameCanvas.currentDialog!.left!.performAction());
            Assert.Equal(wasThere == 9 ? ["7 01010000"] : [], server.requests());
        }
    }

    [Fact]
    public void pickedUpGoldIsAddedAndShown()
    {
        server.says(-28, b(8, 1, 2).s(9, 10).b(9, 2).u("Gold").u("").b(1).i(0).s(0, 0).b(1));
        server.says(68, new Bytes().s(40, 9, 300, 312).i(-1));
        server.says(-20, new Bytes().s(40).u("").s(1).s(250));
        Assert.Equal((750, "+250"), (me.gold, flyText()));
    }

    [Fact]
    public void somebodyWithABrokenRecordDoesNotAppear()
    {
        server.says(-5, new Bytes().i(7, -1).b(1, 0, 0, 99, 0).s(6).u("X"));
        Assert.Null(GameScreen.findChar(7));
        server.says(-5, arrival(SampleMessages.Other, "Twin"));
        Assert.Equal(1, GameScreen.charsOnMap.size());
    }

    [Fact]
    public void whoLeavesByShipStaysUntilTheShipHasGone()
    {
        server.says(-65, new Bytes().i(SampleMessages.Other).b(1));
        server.says(-6, new Bytes().i(SampleMessages.Other));
        Assert.Equal(1, GameScreen.charsOnMap.size());
        Assert.True(host.stepUntil(() => GameScreen.charsOnMap.size() == 0, 300));
    }

    [Fact]
    public void whoIsBackBeforeTheShipHasGoneStays()
    {
        server.says(-65, new Bytes().i(SampleMessages.Other).b(1));
        server.says(-5, arrival(SampleMessages.Other, "Long"));
        Assert.True(host.stepUntil(() => FlyingShip.ships.size() == 0, 400));
        Assert.Equal((1, false), (GameScreen.charsOnMap.size(), GameScreen.findChar(SampleMessages.Other)!.isTravelling));
    }

    [Fact]
    public void whoLeavesInACloudIsSeenAgainOnTheNextMap()
    {
        server.says(-65, new Bytes().i(SampleMessages.Me).b(2));
        Assert.Equal((true, 0), (me.hiddenByEffect, FlyingShip.ships.size()));
        SampleMessages.enter(server);
        Assert.False(me.hiddenByEffect);
    }

    [Fact]
    public void theNextMapWaitsUntilTheOwnShipHasGone()
    {
        server.says(-65, new Bytes().i(SampleMessages.Me).b(1));
        server.sends(-97, [0, 0, 0, 5]);
        host.step(30);
        Assert.Equal((1, 0), (FlyingShip.ships.size(), me.activePoint));
        Assert.True(host.waitUntil(() => me.activePoint == 5));
        Assert.Equal(0, FlyingShip.ships.size());
    }

    [Fact]
    public void whoIsTakenAwayIsFreeOnTheNextMap()
    {
        server.says(-65, new Bytes().i(SampleMessages.Me).b(1));
        Assert.True(host.stepUntil(() => me.isTravelling, 300));
        server.says(52, b(1).i(SampleMessages.Me).s(300, 312));
        server.says(-24, SampleMessages.map);
        server.says(-28, SampleMessages.tiles);
        Assert.Equal((false, false), (me.isTravelling, me.cameraOnly));
    }

    /// <summary>A punch of two levels, skills 14 and 15; the first is learnt.</summary>
    void learnToPunch()
    {
        server.says(-28, b(7, 2).b(0).b(1).u("Earth").b(1)
            .b(3).u("Punch").b(7, 0, 1).s(21).u("").u("").b(2)
            .s(14).b(1).l(0).s(10).i(5000).s(40, 30).b(1).s(0, 0).u("")
            .s(15).b(2).l(0).s(10).i(4000).s(40, 30).b(1).s(0, 0).u(""));
        server.says(-30, b(2, 1).s(14));
    }

    [Fact]
    public void aCooldownLastsAsLongAsTheServerSays()
    {
        learnToPunch();
        server.says(-94, new Bytes().s(14).i(2000).s(99).i(1));
        long ready = me.mySkill!.lastUseTime + me.mySkill.cooldownMs - SystemUtil.currentTimeMillis();
        Assert.InRange(ready, 1500, 2000);
    }

    [Fact]
    public void aSkillThatIsPractisedStillCoolsDownAsLongAsBefore()
    {
        learnToPunch();
        server.says(-30, b(62).s(14).b(0).s(345));
        Assert.Equal((5000, "34.5%"), (me.mySkill!.cooldownMs, me.mySkill.progressText()));
    }

    [Fact]
    public void theArrowToAGoalEndsWithItsStepAndItsMap()
    {
        foreach (Action end in (Action[])[() => server.says(41), () => SampleMessages.enterMap(server)])
        {
            server.says(43, new Bytes().s(1, 480, 312));
            Assert.Equal((480, 312), (me.arrowTargetX, me.arrowTargetY));
            end();
            Assert.Equal((0, 0), (me.arrowTargetX, me.arrowTargetY));
        }
    }

    [Fact]
    public void aSkillThatRisesALevelReplacesTheOldOne()
    {
        learnToPunch();
        server.says(-30, b(62).s(15));
        Assert.Equal((1, 2, 15), (me.skills.size(), me.mySkill!.level, me.usableSkills.elementAt(0)!.skillId));
    }

    [Fact]
    public void aSkillBarThatTheServerHasNotKeptIsFilledAndSentToIt()
    {
        learnToPunch();
        server.requests();
        server.says(-30, b(61).u("KSkill").i(0));
        Assert.Equal(14, (int?)GameScreen.keySkills[0]?.skillId);
        Assert.Single(server.requests());
    }

    [Fact]
    public void whoOffersNothingButWordsCanBeClosed()
    {
        server.says(32, new Bytes().s(0).u("Hello").b(0).s(5));
        host.step(20);
        host.key(Engine.Keys.enter);
        Assert.Null(Char.currentSpeech);
    }

    /// <summary>By a question of the server, and by the player's death.</summary>
    [Theory]
    [InlineData(-98, new byte[] { 0, 0, 0, 0, 0 })]
    [InlineData(-17, new byte[] { 0, 0, 200, 0, 200, 0, 0, 0, 0, 0, 0, 0, 0 })]
    public void whatAnNpcSaidGoesWithItsMenu(int command, byte[] payload)
    {
        server.says(32, new Bytes().s(0).u("Hello").b(1).u("Yes").s(5));
        server.says(command, payload);
        Assert.True(host.stepUntil(() => !GameCanvas.menu.showing && OverlayEffect.mainEffects.size() == 0, 100));
    }

    [Fact]
    public void aChoiceGoesToItsSpeakerWhoeverThatIs()
    {
        server.says(32, new Bytes().s(77).u("Hello").b(1).u("Yes").s(5));
        host.step(20);
        host.key(Engine.Keys.enter);
        host.step(20);
        Assert.Contains("32 004D00", server.requests());
    }

    [Fact]
    public void theEndOfNoChallengeDoesNotEndTheNextOne()
    {
        server.says(-85, b(2));
        server.says(-85, b(0).s(0).u("abc"));
        host.paint();
        Assert.NotNull(GameScreen.getInstance().challengeMonster);
    }

    [Fact]
    public void anItemThatGoesIsNoLongerInFocus()
    {
        host.run(() => me.itemFocus = MapItemMessages.findItem(11));
        Assert.NotNull(me.itemFocus);
        server.says(-21, new Bytes().s(11));
        Assert.Null(me.itemFocus);
    }

    [Fact]
    public void whatSomebodyTookWhoHasGoneIsGoneToo()
    {
        server.says(-19, new Bytes().s(11).i(99));
        Assert.Null(MapItemMessages.findItem(11));
    }

    [Fact]
    public void aGlowingBagGlowsFromTheArrivalOn()
    {
        server.says(-5, arrival(7, "Lan", bag: 201));
        Char lan = GameScreen.findChar(7)!;
        Assert.Equal(201, lan.findCharEffect(201)?.effectId);
        server.says(-64, new Bytes().i(7).b(5));
        Assert.Equal((5, 0), (lan.bag, lan.charEffects.size()));
    }

    [Fact]
    public void theNextLoginMeetsNeitherTheWarNorTheDragonOfTheLastOne()
    {
        server.says(20, b(0, 0).s(2).u("Red").u("Blue").i(10).s(600).b(3));
        server.says(-83, dragon);
        Assert.True(GameScreen.isDragonHere() && GameScreen.warInfo != null);
        host.run(() => GameCanvas.doResetToLoginScr(null));
        Assert.False(GameScreen.isDragonHere() || GameScreen.warInfo != null);
    }

    static readonly Bytes dragon = b(0).s(2).b(0).s(300, 312).b(1, 0);

    [Fact]
    public void aDragonThatIsCalledWaitsUntilTheSpeakerHasEnded()
    {
        GameScreen screen = GameScreen.getInstance();
        server.says(38, new Bytes().s(0).u("One\nTwo").s(9));
        host.step(20);
        server.says(-83, dragon);
        for (int i = 0; i < 100; i++)
        {
            host.step();
            host.paint();
        }
        var (x, y) = (SpeechPopup.current!.x + 10, SpeechPopup.current.y + 10);
        Assert.False(screen.dragonShown);
        Assert.InRange(host.pixel(x * DrawContext.zoomLevel, y * DrawContext.zoomLevel), 0xF0F0F0, 0xFFFFFF); // the page is seen
        for (int i = 0; i < 300 && !screen.dragonShown; i++)
        {
            if (SpeechPopup.current != null)
                host.key(Engine.Keys.enter);
            host.step();
            host.paint();
        }
        Assert.True(screen.dragonShown);
    }

    [Fact]
    public void aDragonStaysOnItsMap()
    {
        GameScreen screen = GameScreen.getInstance();
        byte[] otherMap = SampleMessages.map.toArray();
        otherMap[0] = 3;
        server.says(-83, dragon);
        foreach (byte[] map in new[] { otherMap, SampleMessages.map.toArray() })
        {
            server.says(-24, map);
            server.says(-28, SampleMessages.tiles);
            Assert.Equal((map[0] == 2, false, false), (screen.dragonShown, screen.dragonFlash, screen.dragonCalled));
        }
    }

    [Fact]
    public void whoIsHeldLetsGoAndIsFreeInTheEnd()
    {
        Char other = GameScreen.findChar(SampleMessages.Other)!;
        server.says(-124, b(1, 0, 32).i(SampleMessages.Me, SampleMessages.Other));
        Assert.True(other.showLink);
        server.says(-124, b(1, 0, 32).i(SampleMessages.Other, SampleMessages.Me));
        Assert.Equal((false, 32), (other.showLink, other.isPetrified));
        server.says(-124, b(0, 0, 32).i(SampleMessages.Other));
        Assert.Equal(0, other.isPetrified);
    }

    /// <summary>Their servers then say nothing more of the hold: the hero couldn't walk until the next map.</summary>
    [Fact]
    public void whoLeavesOrFallsHoldsNobody()
    {
        (int command, Bytes payload)[] ends =
        [
            (-8, b().i(SampleMessages.Other).b(0).s(100, 100)),
            (-65, b().i(SampleMessages.Other).b(1)),
            (-6, b().i(SampleMessages.Other)),
        ];
        foreach (var (command, payload) in ends)
        {
            SampleMessages.enter(server);
            server.says(-124, b(1, 0, 32).i(SampleMessages.Me, SampleMessages.Other));
            host.step(2);
            Assert.Equal(32, me.isPetrified);
            server.says(command, payload);
            host.step(2);
            Assert.Equal(0, me.isPetrified);
        }
        server.says(-124, b(1, 0, 32).i(SampleMessages.Me, SampleMessages.Other)); // crossed the news that he has left
        Assert.Equal(0, me.isPetrified);
    }

    [Fact]
    public void whoIsHeldByTwoStaysWhenTheFirstLeaves()
    {
        const int First = 7;
        host.run(() => SmallWorld.character(First, 100, 100));
        server.says(-124, b(1, 0, 32).i(SampleMessages.Me, First));
        server.says(-124, b(1, 0, 32).i(SampleMessages.Me, SampleMessages.Other));
        server.says(-6, b().i(First));
        host.step(2);
        Assert.Equal(32, me.isPetrified);
    }

    [Fact]
    public void aFlagShowsNothingUntilItsPictureIsKnown()
    {
        Char other = GameScreen.findChar(SampleMessages.Other)!;
        server.says(-103, b(2, 3).s(99));
        server.says(-103, b(1).i(SampleMessages.Other).b(3));
        Assert.Equal(99, other.flagIcon);
        server.says(-103, b(1).i(SampleMessages.Other).b(4));
        Assert.Equal(-1, other.flagIcon);
        server.says(-103, b(2, 4).s(98));
        Assert.Equal(98, other.flagIcon);
    }

    [Fact]
    public void tilesForAMapThatThePlayerHasLeftAreNotLaidOverTheNewOne()
    {
        byte[] otherMap = SampleMessages.map.toArray();
        otherMap[0] = 3;
        server.says(-24, otherMap);
        server.says(-24, SampleMessages.map); // its tiles are known
        server.says(-28, b(10, 1, 1, 0));
        Assert.Equal((2, 40), (TileMap.mapId, TileMap.columns));
    }

    [Fact]
    public void aWhisperOfEmptyLinesHidesNoMoreThanAWord()
    {
        Assert.Equal(heightOf("x"), heightOf(new string('\n', 198) + "x"));
        Assert.InRange(heightOf(string.Concat(Enumerable.Repeat("x ", 20_000))), 0, GameCanvas.screenHeight / 2 + 20);

        int heightOf(string text)
        {
            host.run(GameScreen.infoBubbleB.clear);
            server.says(92, new Bytes().u("Long").u(text).i(SampleMessages.Other).s(6, -1, 57, -1, 58).b(0).s(-1, -1));
            return host.run(() => GameScreen.infoBubbleB.box.boxHeight);
        }
    }

    /// <summary>A slow game shows a step more than once.</summary>
    [Fact]
    public void aNameDoesNotRiseAboveItsOwnInASecondFrame() => host.run(() =>
    {
        for (int i = 0; i < 3; i++)
        {
            host.draw(GameCanvas.instance.paint);
            Assert.Equal(0, me.nameLift);
        }
    });
}
