using Quorvane.Engine;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The whole road in one game: village, talk, fights, loot, death, chat, a lost line, and back to where the player was.</summary>
[Collection("client")]
public sealed class WorldRoadTests(ClientHost host) : IDisposable
{
    const int wear = 4;

    readonly PracticePlayer player = new(host);
    static Char me => Char.myCharacter();

    public void Dispose() => player.Dispose();

    [Fact]
    public void theRoadFromTheStartToTheNextLogin()
    {
        player.openServerList();
        player.click(() => TextTable.newGame);
        player.createCharacter("Nang Som");
        player.untilInWorld("Nang Som");
        player.until(() => GameScreen.findChar(Inhabitants.FirstId + 1) is { name: "lá non" }, "an inhabitant");

        helpTheElder();
        buyGloves();
        walkToTheTrainingYard();
        beatAPostAndTakeWhatItLeaves();
        askTheGuide();
        walkToTheTerraces();
        fallToAChestnutAndGetUp();
        chat();
        loseTheLineAndComeBack();
        Assert.Empty(player.faults);
    }

    [Fact]
    public void whatHappensWhileAMapLoadsIsSeenOnIt()
    {
        player.enterAs();
        player.until(() => GameScreen.findChar(Inhabitants.FirstId + 1) != null, "an inhabitant");
        Practice.Monster monster = player.ask(p =>
        {
            p.goTo(p.zone, p.x, p.y);
            p.zone.monsters[0].takeHit(p, 10_000, critical: false);
            return p.zone.monsters[0];
        });
        bool isSeen = false;
        player.until(() => (isSeen = GameScreen.monsterAt(0) is { status: Quorvane.World.Monster.STATUS_DYING or Quorvane.World.Monster.STATUS_GONE }) || !monster.isDead, "the fallen monster");
        Assert.True(isSeen, "it came back before its fall was seen");
    }

    /// <summary>A strong hero who trains without picking up leaves that many.</summary>
    [Fact]
    public void whoeverEntersAMapSeesAllThatLiesThere()
    {
        const int things = 300;
        player.enterAs();
        player.onServer(p =>
        {
            for (int i = 0; i < things; i++)
                p.zone.lay(new Stack(Items.Tea, 1), p.x, p.y);
            p.goTo(p.zone, p.x, p.y);
        });
        player.until(() => !Char.awaitingMap && GameScreen.itemsOnMap.size() == things, "all things", seconds: 10);
        Assert.Empty(player.faults);
    }

    /// <summary>The client gets up without waiting for an answer.</summary>
    [Fact]
    public void whoGetsUpByItselfPaysWithRubiesAndLiesDownAgainWithoutOne()
    {
        player.enterAs();
        player.onServer(p => (p.character.gems, p.character.rubies) = (0, 1));
        host.run(() => AutoReviveAndPickup.autoRevive.isOn = true);
        player.onServer(p => p.lose(100_000));
        player.until(() => me.statusMe == Char.StateDead, "the first fall");
        player.untilServer(p => !p.isDead && p.character.allGems == 0, "new strength for a ruby");

        player.until(() => me.getGemTotal() == 0, "an empty purse");
        host.run(() => me.gems = 1); // one that the server has taken meanwhile
        player.onServer(p => p.lose(100_000));
        player.until(() => me.statusMe == Char.StateDead, "the second fall");
        player.until(() => me.statusMe != Char.StateDead, "a try to get up");
        player.until(() => me.statusMe == Char.StateDead && me.getGemTotal() == 0, "the ground again");
        player.onServer(p => p.gainPower(5000)); // an inhabitant has ended the fight
        player.until(() => me.power >= 5000, "the power");
        host.step(50);
        Assert.Equal((true, true), (player.ask(p => p.isDead), host.run(() => me.statusMe == Char.StateDead)));
        Assert.Empty(player.faults);
    }

    /// <summary>The fall is told when the blow has landed. To the server who has got up before stands, and couldn't do so again.</summary>
    [Fact]
    public void whoGetsUpBeforeTheFallIsToldStandsUntilTheNextOne()
    {
        player.enterAs();
        bool hasLanded = false;
        player.onServer(p =>
        {
            p.lose(100_000);
            p.revive();
            p.zone.world.after(1000, () => hasLanded = true);
        });
        player.until(() => hasLanded, "the landing of the blow");
        host.step(10);
        Assert.False(host.run(me.isDying));

        player.onServer(p => p.lose(100_000));
        player.until(() => me.statusMe == Char.StateDead, "the next fall");
        player.click(() => TextTable.exhaustedMenu[0]);
        player.choose(() => TextTable.exhaustedMenu[3]);
        player.until(() => !me.isDying(), "new strength for a gem");
        Assert.Empty(player.faults);
    }

    /// <summary>Somebody waits at the end of each, and gives something for it.</summary>
    [Fact]
    public void everyErrandLeadsToTheNext()
    {
        int[] trophies = [.. Creatures.monsters.Select(monster => monster.trophy).Where(trophy => trophy >= 0)];
        int[] deeds = [Errands.Dressing, Errands.Shopping, Errands.Improving, Errands.Clan];
        player.enterAs();
        for (int errand = 0; errand < Errands.last; errand = player.ask(p => p.character.errand))
        {
            player.onServer(p =>
            {
                foreach (ItemKind trophy in trophies.Select(Items.find))
                {
                    p.character.take(trophy, 5);
                    Errands.found(p, trophy);
                }
                foreach (MonsterKind monster in Creatures.monsters)
                    Errands.beaten(p, monster);
                if (deeds.Contains(errand))
                    Errands.did(p, errand);
                else if (p.character.errand == errand)
                    _ = Creatures.people.Any(person => Errands.meet(p, person.id));
            });
            // the client's list begins with an empty one
            player.until(() => me.task?.step == player.ask(p => p.character.errand) + 1, "the next errand in the client");
            if (errand != Errands.Posts) // there are two of them
                Assert.NotEqual(errand, player.ask(p => p.character.errand));
        }
        Assert.All([Items.StrawHat, Items.ForestWindStone, Items.LuckyTicket, Items.FestivalDrum], reward => Assert.True(player.ask(p => p.character.slotOf(reward)) >= 0));

        player.restartClient();
        player.enterAs();
        player.until(() => me.task?.step == Errands.last + 1, "the end of the list, also on the next day");
        Assert.Empty(player.faults);
    }

    /// <summary>One arrow leads to whoever has a part in it, the other to the place.</summary>
    [Theory]
    [InlineData(Practice.Maps.Village)]
    [InlineData(Practice.Maps.Hall)]
    public void noErrandPointsTwoWays(int map)
    {
        player.enterAs();
        player.onServer(p => p.goTo(p.zone.world.findZone(map), 500, 300));
        player.until(() => TileMap.mapId == map && !Char.awaitingMap, "the map");
        for (int errand = 0; errand < Errands.last; errand++)
        {
            player.onServer(p =>
            {
                p.character.errand = errand;
                p.send(Errands.describe(p));
                p.send(new Packet(41));
                Errands.remind(p);
            });
            player.until(() => me.task?.step == errand + 1
                && (GameScreen.findTaskNpc() is not { } person || me.arrowTargetX == 0 || person.cx > me.cx == me.arrowTargetX > me.cx), $"one way for errand {errand}", seconds: 10);
        }
    }

    /// <summary>Worn, stored, thrown away and found again: server and client agree at every step.</summary>
    [Fact]
    public void thingsGoTheirWayBetweenBodyBagBoxAndGround()
    {
        const int hat = 57, inBag = 1, toBox = 1, toBag = 0, throwAway = 2;
        player.enterAs();
        player.ask(p => p.character.take(Items.find(hat)));
        player.onServer(ItemLists.sendBag);
        int slot = player.ask(p => p.character.slotOf(hat));
        player.until(() => me.bagItems[slot] != null, "the hat in the bag");

        int bareHead = me.head;
        move(wear, slot);
        player.until(() => me.bodyItems[(int)ItemType.Hat] != null && me.head != bareHead, "the hat on the head");
        move(5, (int)ItemType.Hat);
        player.until(() => me.bagItems[slot] != null && me.head == bareHead, "the hat off again");
        move(toBox, slot);
        player.until(() => me.boxItems[0] != null && me.bagItems[slot] == null, "the hat in the box");
        move(toBag, 0);
        player.until(() => me.boxItems[0] == null && me.bagItems[slot] != null, "the hat back in the bag");

        host.run(() => RequestSender.gI().useItem(throwAway, inBag, slot, -1));
        player.until(() => me.bagItems[slot] == null && GameScreen.itemsOnMap.size() == 1, "the hat on the ground");
        host.run(() => RequestSender.gI().pickItem(GameScreen.itemsOnMap.elementAt(0)!.itemMapId));
        player.until(() => me.bagItems[slot] != null, "the hat found again");
        Assert.Empty(player.faults);

        void move(int kind, int from) => host.run(() => RequestSender.gI().moveItem(kind, from));
    }

    /// <summary>The client knows who waits, and the reward is worn in both worlds.</summary>
    void helpTheElder()
    {
        player.until(() => GameScreen.findTaskNpc() is { npcTemplate.id: Creatures.Elder }, "the elder as the first goal");
        talkTo(Creatures.Elder);
        player.endTalk();
        player.until(() => GameScreen.findTaskNpc() is { npcTemplate.id: Creatures.Guide }, "the guide as the next goal");

        ItemKind burr = Items.find(Items.Burr);
        bool isCounted = false;
        host.run(() => GameEvents.notice += text => isCounted |= text.StartsWith("Burrs"));
        player.onServer(p =>
        {
            p.character.errand = Errands.BurrsHome;
            p.character.take(burr, 6);
            Errands.found(p, burr);
        });
        talkTo(Creatures.Elder);
        player.endTalk();
        ItemKind jacket = Items.find(Items.FineShirts[player.ask(p => p.race)]);
        player.until(() => me.bagItems.Any(item => item?.template.id == jacket.id), "the new jacket");
        host.run(() => RequestSender.gI().moveItem(wear, Array.FindIndex(me.bagItems, item => item?.template.id == jacket.id)));
        player.until(() => me.body == jacket.part && GameScreen.findTaskNpc() is { npcTemplate.id: Creatures.Trader }, "the jacket worn, and the trader as the next goal");
        Assert.Equal(1, player.ask(p => p.character.bag.Sum(stack => stack?.item == Items.Burr ? stack.quantity : 0)));
        Assert.False(isCounted, "more burrs than the elder wants are counted all evening");
    }

    void buyGloves()
    {
        long gold = player.ask(p => p.character.gold);
        talkTo(Creatures.Trader);
        player.choose(() => "Show me");
        player.until(() => GameCanvas.panel is { type: PanelKind.Shop, isShown: true }, "the shop");
        host.run(() => GameCanvas.panel.selectTab(1));
        PanelHand hand = player.hand;
        hand.choose(18, () => $"{TextTable.buyWith}\n300\n{TextTable.gold}");
        hand.untilServer(p => PanelHand.holds(p.character.bag, 18) && p.character.gold == gold - 300, "gloves for gold");
        player.until(() => { GameCanvas.panel.hide(); return !GameCanvas.panel.isShown; }, "the end of the shopping");
    }

    void talkTo(int person)
    {
        Spawn stand = Practice.Maps.find(Practice.Maps.Village).people.Single(other => other.kind == person);
        player.useOnMap(stand.x, stand.y - 20);
        player.until(() => Char.currentSpeech != null, "an answer");
    }

    void walkToTheTrainingYard()
    {
        int start = player.ask(p => p.x);
        host.keyDown(Keys.right);
        player.until(() => me.cx > 1180, "the training yard");
        host.keyUp(Keys.right);
        host.step(5);
        player.untilServer(p => p.x == me.cx && p.y == me.cy, "the same place on the server");
        Assert.True(player.ask(p => p.x) > start);
    }

    void beatAPostAndTakeWhatItLeaves()
    {
        host.key('2');
        player.untilServer(p => p.skill == Skills.Throw, "the second skill");
        host.key('1');
        player.untilServer(p => p.skill == Skills.Blow, "the first skill");

        long gold = player.ask(p => p.character.gold), power = player.ask(p => p.character.power = Skills.powerOfLevel[Skills.WhirlLevel - 1] - 1);
        Practice.Monster post = player.ask(p => p.zone.monsters[1]);
        strikeUntil(post, () => player.ask(p => p.character.power) > power);
        player.until(() => GameScreen.keySkills[2] is { level: Skills.WhirlLevel }, "a new skill on the bar");
        player.until(() => GameScreen.itemsOnMap.elementAt(0) is { status: 1 }, "loot on the ground");
        var (x, y) = host.run(() => (GameScreen.itemsOnMap.elementAt(0)!.x, GameScreen.itemsOnMap.elementAt(0)!.y));
        player.useOnMap(x, y - 5);
        player.untilServer(p => p.character.gold > gold, "gold in the purse");
        player.until(() => me.gold == player.ask(p => p.character.gold), "the same purse in the client");
    }

    /// <summary>A double click for each blow, as soon as the skill is ready again.</summary>
    void strikeUntil(Practice.Monster monster, Func<bool> isEnough)
    {
        while (!isEnough())
        {
            player.until(() => !monster.isDead && me.mySkill is { isCooling: false }, "the next blow");
            int hp = monster.hp;
            var seen = host.run(() => GameScreen.monsterAt(monster.index)!);
            player.useOnMap(seen.x, seen.y - seen.h - 27); // above the heads of those who stand before it
            player.untilServer(_ => monster.hp != hp || isEnough(), "a hit"); // with all that comes of it
        }
    }

    void askTheGuide()
    {
        talkTo(Creatures.Guide);
        player.choose(() => "How do I play?");
        player.until(() => SpeechPopup.current != null && !GameCanvas.menu.showing, "an answer");
        player.endTalk();
    }

    void walkToTheTerraces()
    {
        host.keyDown(Keys.right);
        player.until(() => TileMap.mapId == Practice.Maps.Field && !Char.awaitingMap, "the terraces");
        host.keyUp(Keys.right);
    }

    /// <summary>The chestnut finds somebody who is tired already.</summary>
    void fallToAChestnutAndGetUp()
    {
        int gems = player.ask(p => p.character.gems);
        player.ask(p => p.hp = 3);
        Practice.Monster chestnut = player.ask(p => p.zone.monsters[0]);
        player.ask(_ => chestnut.hp = 1000); // a lucky blow would end it first
        strikeUntil(chestnut, () => player.ask(p => p.isDead));
        player.until(() => me.statusMe == Char.StateDead, "the fall");
        player.click(() => TextTable.exhaustedMenu[0]);
        player.choose(() => TextTable.exhaustedMenu[3]);
        player.until(() => me.statusMe != Char.StateDead && me.hp == me.hpMax && me.gems == gems - 1, "new strength for a gem");
    }

    void chat()
    {
        var (x, y) = host.run(() => (GameScreen.chatButtonX + 17, GameScreen.chatButtonY + 17));
        host.tap(x, y);
        player.until(() => ChatInputPopup.instance is { isOpen: true }, "the chat box");
        host.type("Chào cả làng!");
        host.key(Keys.enter);
        player.until(() => me.chatBubble != null, "the line over the own head");
    }

    void loseTheLineAndComeBack()
    {
        int x = player.ask(p => p.x);
        player.loseLine();
        player.click(() => TextTable.ok);
        player.openServerList();
        int before = player.serverTold.Length;
        player.click(() => TextTable.continuePlay);
        player.untilInWorld("Nang Som");
        Assert.Equal((Practice.Maps.Field, x), host.run(() => (TileMap.mapId, me.cx)));
        Assert.DoesNotContain("request -87", player.serverTold[before..]);
    }
}
