namespace Quorvane.Tests;

/// <summary>Menus, keys and chat lines of the automation, and its overlay.</summary>
[Collection("client")]
public class ModHubTests
{
    readonly ClientHost host;

    public ModHubTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(60, "..", "=");
            Char.awaitingMap = false;
            GameScreen.resetView(true, -1, -1);
            GameScreen.getInstance().switchToMe();
            GameScreen.ownCharAlive = true;
        });
        host.step(2);
    }

    string lastReport() => host.run(() => GameScreen.infoBubbleA.box.messages.size() == 0 ? "" : GameScreen.infoBubbleA.box.messages.lastElement().text);

    void say(string line) => host.run(() => GameScreen.getInstance().onChatFromMe(line, ""));

    /// <summary>The table is right when each of its ways turns the switch it names, and says so.</summary>
    [Fact]
    public void everySwitchTurnsByEachWayThatTheTableNames()
    {
        foreach (var command in ModCommands.all)
        {
            if (command.turns is not { } turned)
                continue;
            bool before = turned;
            int times = 0;
            if (command.key != 0)
            {
                host.key(command.key);
                expectTurned();
                Assert.False(GameCanvas.menu.showing);
            }
            if (command.chatLine is { } line)
            {
                host.run(() => ModHub.chatCommand(line));
                expectTurned();
                Assert.False(GameCanvas.menu.showing);
            }
            if (command.menu != ModMenuPage.none)
            {
                host.run(() => ModMenu.getInstance().perform(command.id, null));
                expectTurned();
                Assert.Equal(command.reopensMenu, GameCanvas.menu.showing);
                host.run(GameCanvas.menu.drop);
            }

            void expectTurned()
            {
                bool isOn = before ^ (++times % 2 == 1);
                Assert.Equal((isOn, $"|5|{command.report ?? command.caption + ": "}{(isOn ? "ON" : "OFF")}"), (turned.isOn, lastReport()));
            }
        }
    }

    /// <summary>Menu and chat line turn "Auto Nhặt"; the line takes the training's own pick-up along, to the same state.</summary>
    [Fact]
    public void theLineForPickingUpMeansTheTrainingToo()
    {
        host.run(() => ModMenu.getInstance().perform(26, null));
        foreach (bool isOn in (bool[])[false, true])
        {
            say("anhat");
            Assert.Equal((isOn, isOn), host.run(() => (AutoPickup.enabled.isOn, AutoKillConfig.pickWhileTraining.isOn)));
        }
    }

    [Fact]
    public void trainingAndTargetSwitchingDontQuarrel()
    {
        host.run(() => AutoSkill.targetList.addElement(SmallWorld.character(10, 100, 48)));
        say("ts");
        host.run(() => AutoSkill.getInstance().perform(6, null));
        Assert.Equal((false, true), host.run(() => (AutoKillConfig.trainingOn.isOn, AutoSkill.switchTargets.isOn)));
        say("tdlt");
        Assert.Equal((true, false), host.run(() => (AutoKillConfig.trainingOn.isOn, AutoSkill.switchTargets.isOn)));
    }

    /// <summary>A typed letter belongs to the text, the menu or the game, never to two of them.</summary>
    [Fact]
    public void aHotkeyActsOnceAndNotWhileSomethingIsOpen()
    {
        host.keyDown('a');
        host.step(5);
        Assert.True(AutoSkill.autoAttack);
        host.keyUp('a');

        host.run(() => ChatInputPopup.getInstance().openChat(GameScreen.getInstance(), ""));
        host.key('a');
        host.run(ChatInputPopup.getInstance().close);
        host.key('x');
        host.key('a');
        Assert.True(AutoSkill.autoAttack);
        Assert.True(GameCanvas.menu.showing);
    }

    /// <summary>Its own entries stand in for the keys that it hasn't got.</summary>
    [Fact]
    public void aPhoneHasNoHotkeysButTwoMoreEntries()
    {
        Main.isPC = false;
        host.key('a');
        Assert.False(AutoSkill.autoAttack);
        host.run(ModMenu.openMenu);
        Assert.Equal(("Đổi Khu", "Capsule", 9), host.run(() =>
            (GameCanvas.menu.items.elementAt(0)!.caption, GameCanvas.menu.items.elementAt(1)!.caption, GameCanvas.menu.items.size())));
    }

    [Theory]
    [InlineData("1", 1, "|5|Tốc Độ: 1")]
    [InlineData("6", 6, "|5|Tốc Độ: 6")]
    [InlineData("7", 2, "Chỉ được nhập 1-6")]
    [InlineData("0", 2, "Chỉ được nhập 1-6")]
    [InlineData("fast", 2, null)]
    public void theSpeedPromptTakesWhatTheGameCanRun(string typed, int speed, string? report)
    {
        Main.TocDo = 2;
        host.run(() =>
        {
            ModMenu.speedPrompt.open();
            ChatInputPopup.getInstance().textField.setText(typed);
            ChatInputPopup.getInstance().left.performAction();
        });
        Assert.Equal((speed, report ?? TextTable.wrongQuantity), (Main.TocDo, lastReport()));
        Assert.Equal(("Chat", false), host.run(() => (ChatInputPopup.getInstance().title, ChatInputPopup.getInstance().isOpen)));
        Assert.Same(GameScreen.getInstance(), ChatInputPopup.getInstance().listener);
    }

    [Fact]
    public void aFeatureThatKeepsFailingIsSwitchedOffAndTheOthersGoOn()
    {
        ErrorLog.output = TextWriter.Null;
        var works = new Switch(startsOn: true);
        int tries = 0;
        var feature = new Feature("Broken", () => throw new InvalidOperationException($"try {++tries}"), works);
        host.run(() =>
        {
            for (int i = 0; i < 30; i++)
                feature.update();
        });
        Assert.Equal((10, false), (tries, works.isOn));
        Assert.Contains("Broken", lastReport());

        works.isOn = true;
        host.run(feature.update);
        Assert.Equal(11, tries);
    }

    [Theory]
    [InlineData("BOSS Gorvash vừa xuất hiện tại Windgate", "Gorvash - Windgate - 0s trước")]
    [InlineData("!Boss Old Tusk appear at Windgate ", "Boss Old Tusk - Windgate - 0s trước")]
    [InlineData("Boss hunters, the server restarts at noon", null)]
    public void onlyANoticeThatNamesBossAndPlaceLeavesTheTicker(string notice, string? line)
    {
        host.stopClock();
        host.run(() => GameScreen.getInstance().showTickerText(notice));
        Assert.Equal(line == null ? 1 : 0, GameScreen.tickerTexts.size());
        Assert.Equal(line, host.run(() => ModHub.bossNotices.elementAt(0)?.text()));
        if (line == null)
            return;
        host.pass(61 * 60_000);
        Assert.EndsWith(" 61p trước", host.run(() => ModHub.bossNotices.elementAt(0)!.text()));
    }

    /// <summary>Stamina, MP, HP, what its skill costs, and its own highest HP, five times those MP.</summary>
    [Theory]
    [InlineData(50, 100, 500, 100, 5000, false)]
    [InlineData(49, 100, 500, 0, 5000, true)]
    [InlineData(50, 99, 500, 0, 5000, true)]
    [InlineData(50, 100, 499, 0, 5000, true)]
    [InlineData(50, 100, 500, 101, 5000, true)]
    [InlineData(50, 20, 100, 0, 300, false)] // a young one never has more than 300
    [InlineData(50, 20, 99, 0, 300, true)]
    [InlineData(0, 0, 0, 0, 5000, false)] // a bean doesn't wake the dead
    public void aBeanIsEatenWhenTheDiscipleNeedsOne(int stamina, int mp, int hp, int cost, int hpMax, bool needsBean) => host.run(() =>
    {
        Char.myCompanion = null;
        Assert.False(DiscipleCare.discipleNeedsBean());
        var disciple = Char.myDisciple();
        (disciple.stamina, disciple.mp, disciple.hp, disciple.mpMax, disciple.hpMax) = (stamina, mp, hp, hpMax / 5, hpMax);
        disciple.mySkill = cost == 0 ? null : new() { energyCost = cost };
        Assert.Equal(needsBean, DiscipleCare.discipleNeedsBean());
    });

    [Fact]
    public void playersStandInGroupsByClan()
    {
        host.run(() =>
        {
            string[] names = ["[AB]an", "binh", "[C]chi", "$dung", "[AB]em", "Trọng tài", "[C]gam", "hai", "[AB]khanh"];
            for (int i = 0; i < names.Length; i++)
                SmallWorld.character(10 + i, 100, 48).name = names[i];
        });
        host.step();
        Assert.Equal("[AB]an [AB]em [AB]khanh binh hai [C]chi [C]gam", host.run(() =>
            string.Join(' ', Enumerable.Range(0, PlayerListOverlay.players.size()).Select(i => PlayerListOverlay.players.elementAt(i)!.name))));
    }

    /// <summary>And neither reaches the map behind the list; but a sign in front of it comes first, and so does a villager behind it.</summary>
    [Fact]
    public void aTapOnAPlayersRowFocusesAndASecondOneGoesThere()
    {
        host.run(() => SmallWorld.character(10, 400, 48).name = "lan");
        host.step(2);
        host.paint();
        host.run(() => Char.myCharacter().cx = 390);
        var sign = host.run(() => new PopupPainter("exit", 400 + GameScreen.camX, PlayerListOverlay.top + 35 + GameScreen.camY));
        host.run(() => PopupPainter.labels.addElement(sign));
        host.tap(400, PlayerListOverlay.top + 5);
        Assert.Null(host.run(() => Char.myCharacter().charFocus));
        host.run(() => PopupPainter.labels.removeElement(sign));
        host.step(60); // the camera has followed the hero
        host.run(() =>
        {
            GameScreen.npcsOnMap.addElement(new Npc(0, Char.StateStand, 400 + GameScreen.camX, PlayerListOverlay.top + 43 + GameScreen.camY, 0, 0));
            GameScreen.forgetTap();
        });
        host.tap(400, PlayerListOverlay.top + 5);
        Assert.Equal((true, null), host.run(() => (Char.myCharacter().npcFocus != null, Char.myCharacter().charFocus?.name)));
        host.run(() =>
        {
            GameScreen.npcsOnMap.removeAllElements();
            Char.myCharacter().npcFocus = null;
            GameScreen.forgetTap();
        });
        host.tap(400, PlayerListOverlay.top + 5);
        Assert.Equal(("lan", 390), host.run(() => (Char.myCharacter().charFocus?.name, Char.myCharacter().cx)));
        host.tap(400, PlayerListOverlay.top + 5);
        Assert.Equal(400, host.run(() => Char.myCharacter().cx));
        Assert.Null(Char.myCharacter().currentMovePoint);
    }

    [Fact]
    public void theRepeatedLineWaitsFiveSecondsAndOutlivesAnEmptyCommand()
    {
        host.stopClock();
        var said = new List<string>();
        host.run(() => GameEvents.chatSending = line =>
        {
            said.Add(line);
            return true;
        });
        say("/atc|bán đậu");
        host.step(3);
        say("/atc|");
        host.pass(5000);
        host.step();
        host.pass(1);
        host.step();
        Assert.Equal(["/atc|bán đậu", "bán đậu", "/atc|", "bán đậu"], said);
    }

    [Fact]
    public void aListenerThatFailsKeepsNothingFromTheNext() => host.run(() =>
    {
        var heard = new List<string>();
        GameEvents.notice = _ => throw new InvalidOperationException("a fault of the listener");
        GameEvents.notice += heard.Add;
        GameEvents.serverNotice = _ => throw new InvalidOperationException("a fault of the listener");
        GameEvents.serverNotice += text => text == "for me";
        GameEvents.notice.tell("news");
        Assert.Equal(("news", true, false), (heard.Single(), GameEvents.serverNotice.isKept("for me"), GameEvents.serverNotice.isKept("for all")));
    });
}
