using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>What appears takes no press that was meant for something else.</summary>
[Collection("client")]
public sealed class SightTests : IActionListener
{
    readonly ClientHost host;
    readonly List<int> fired = [];

    public SightTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() => screen(9).switchToMe());
    }

    void IActionListener.perform(int actionId, object? parameter) => fired.Add(actionId);

    CommandButton button(int answer) => new("ok", this, answer, null, 220, 250);

    Screen screen(int answer) => new() { center = button(answer) };

    /// <summary>All can be answered by Enter and by a click at one place; it is the first command's answer.</summary>
    void show(string kind, int answer) => host.run(() =>
    {
        if (kind == "screen")
            screen(answer).switchToMe();
        else if (kind == "question")
            GameCanvas.startYesNoDlg("?", button(answer), new CommandButton("no", this, 0, null));
        else if (kind == "talk")
            (SpeechPopup.current = new SpeechPopup { pages = ["one"] }).centreCommand = button(answer);
        else
            openMenu(answer);
        GameCanvas.msgDlg.center ??= button(answer);
    });

    static void enterGame()
    {
        SmallWorld.map(60, ".", ".", ".", "=");
        GameScreen.getInstance().switchToMe();
        Char.awaitingMap = false;
    }

    void openMenu(int answer) => GameCanvas.menu.open(commands(answer), PopupMenu.Offered);

    ObjectList<CommandButton> commands(int answer)
    {
        var items = new ObjectList<CommandButton>();
        items.addElement(button(answer));
        return items;
    }

    [Theory]
    [InlineData("screen")]
    [InlineData("question")]
    [InlineData("menu")]
    [InlineData("talk")]
    [InlineData("menu", true)]
    public void aClickAnswersOnlyWhatWasThereWhenItBegan(string kind, bool isWriting = false)
    {
        if (isWriting)
            host.run(() =>
            {
                enterGame();
                ChatInputPopup.getInstance().isOpen = true;
            });
        host.press(250, 262);
        host.step();
        show(kind, 1);
        host.step(30);
        host.release(250, 262);
        host.step(30);
        Assert.Empty(fired);
        host.tap(250, 262);
        host.step(60);
        Assert.Equal([1], fired);
    }

    [Theory]
    [InlineData("screen")]
    [InlineData("question")]
    [InlineData("menu")]
    [InlineData("talk")]
    public void aHammeredKeyAnswersNothingNewBeforeAPause(string kind)
    {
        host.stopClock();
        host.key(Keys.enter);
        show(kind, 1);
        for (int i = 0; i < 20; i++)
        {
            host.pass(400);
            host.paint();
            host.hammer(Keys.enter);
        }
        Assert.Equal([9], fired);
        host.pass(500);
        host.hammer(Keys.enter);
        host.step(30);
        Assert.Equal([9, 1], fired);
    }

    /// <summary>On a slow line whoever asks again because nothing comes would do whatever the menu begins with. On a good one a quick hand knows it.</summary>
    [Theory]
    [InlineData(700, 3, false)]
    [InlineData(700, 9, true)]
    [InlineData(100, 3, true)]
    public void aKeyThatMeetsALateMenuChoosesNothing(int answerTime, int steps, bool isChoice)
    {
        ask(answerTime);
        host.step(steps);
        host.paint();
        host.key(Keys.enter);
        host.step(60);
        Assert.Equal(isChoice ? [1] : [], fired);
    }

    /// <summary>It asks once more, and its second press comes when the menu can be seen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aDoublePressThatMeetsALateMenuNeitherClosesItNorChooses(bool isKey)
    {
        Action press = isKey ? () => host.key(Keys.enter) : () => host.tap(250, 100);
        Action pressAgain = isKey ? () => host.hammer(Keys.enter) : () => host.tapAgain(250, 100);
        ask(answerTime: 700);
        host.step(3);
        host.paint();
        press();
        host.step(4);
        host.paint();
        host.pass(150);
        pressAgain();
        host.step(60);
        Assert.Empty(fired);
        Assert.True(host.run(() => GameCanvas.menu.isOpen));
        host.pass(510);
        pressAgain();
        host.step(60);
        Assert.Equal(isKey ? [1] : [], fired);
        Assert.False(host.run(() => GameCanvas.menu.isOpen));
    }

    void ask(int answerTime)
    {
        host.stopClock();
        host.run(() => GameCanvas.menu.expectAnswer());
        host.pass(answerTime);
        show("menu", 1);
    }

    /// <summary>Enter opens the menu of a row and chooses from it; whoever went on pressing waited for ever. What began elsewhere would choose a second time.</summary>
    [Theory]
    [InlineData("list", new[] { 0, 1, 1, 1, 1, 1 })]
    [InlineData("line", new[] { 0, 0, 0, 0, 0, 0 })]
    [InlineData("row's menu", new[] { 1, 1, 1, 1, 1, 1 })]
    public void aRowsMenuTakesOnePressOfASeriesThatBeganInTheList(string beginning, int[] expected)
    {
        host.run(() =>
        {
            standOnTheMap();
            GameCanvas.panel.open(PanelKind.Friends);
            if (beginning == "line")
                GameCanvas.panel.ask("", "", _ => { });
        });
        host.stopClock();
        host.step(30);
        if (beginning != "row's menu")
            host.key(Keys.enter);
        var answers = new List<int>();
        for (int i = 0; i < 6; i++)
        {
            host.run(() => GameCanvas.menu.open(commands(1), 0, 100));
            host.step(30);
            host.paint();
            host.pass(i == 0 ? 40 : 150); // pressed twice at once, then as a quick hand does
            host.hammer(Keys.enter);
            host.step(30);
            answers.Add(fired.Count);
        }
        Assert.Equal(expected, answers);
        host.pass(500);
        host.hammer(Keys.enter);
        host.step(30);
        Assert.Equal(expected[^1] + 1, fired.Count);
    }

    /// <summary>The second press would fall on what the first one opened, or on what lay under what it closed.</summary>
    [Theory]
    [InlineData("screen")]
    [InlineData("question")]
    [InlineData("menu")]
    [InlineData("talk")]
    public void aHammeredClickAnswersNothingNewBeforeAPause(string kind)
    {
        host.stopClock();
        host.tap(250, 262);
        show(kind, 1);
        host.step(30);
        host.paint();
        for (int i = 0; i < 3; i++)
        {
            host.pass(400);
            host.tapAgain(250, 262);
            host.step(60);
        }
        Assert.Equal([9], fired);
        host.pass(500);
        host.tapAgain(250, 262);
        host.step(60);
        Assert.Equal([9, 1], fired);
    }

    /// <summary>Nothing there is new. The second press of a double click isn't meant for it; and many click twice on a message, slowly.</summary>
    [Theory]
    [InlineData("talk", 250, false)]
    [InlineData("talk", 350, true)]
    [InlineData("question", 450, false)]
    public void theNextClickFallsOnWhatTheLastOneHasUncovered(string kind, int pause, bool isHeard)
    {
        host.stopClock();
        show(kind, 1);
        host.tap(250, 262);
        host.run(() =>
        {
            SpeechPopup.current = null;
            GameCanvas.endDlg();
        });
        host.paint();
        host.pass(pause);
        host.tapAgain(250, 262);
        Assert.Equal(isHeard ? [1, 9] : [1], fired);
    }

    /// <summary>The smith's show is over, and whoever knows the list goes on in it.</summary>
    [Fact]
    public void whatComesToLightAgainAnswersAtOnce()
    {
        host.stopClock();
        host.tap(250, 262);
        show("question", 1);
        host.paint();
        host.pass(2000);
        host.run(GameCanvas.endDlg);
        host.paint();
        host.tapAgain(250, 262);
        Assert.Equal([9, 9], fired);
    }

    /// <summary>The menu still slides away when the list below has the next click.</summary>
    [Fact]
    public void whoHammersARowsMenuChoosesNothingInTheListBelow()
    {
        host.run(() =>
        {
            standOnTheMap();
            GameCanvas.panel.open(PanelKind.Settings);
        });
        host.stopClock();
        host.step(30);
        var (x, y) = host.run(() => (GameCanvas.panel.listX + 100, GameCanvas.panel.listY + 30));
        host.run(() => GameCanvas.menu.open(commands(1), x - 20, y - 20));
        for (int i = 0; i < 30; i++)
            frame();
        for (int i = 0; i < 8; i++)
        {
            host.tapAgain(x, y);
            for (int step = 0; step < 7; step++)
                frame();
        }
        Assert.Equal([1], fired);
        Assert.Equal(-1, host.run(() => GameCanvas.panel.selected));

        void frame()
        {
            host.pass(33);
            host.step();
            host.paint();
        }
    }

    /// <summary>The button that closes them stays where it is; on the map there is none.</summary>
    [Theory]
    [InlineData(300)]
    [InlineData(450)]
    public void quickClicksCloseOneListAfterAnotherAndMoveNobody(int pause)
    {
        host.run(() =>
        {
            standOnTheMap();
            GameCanvas.panel.open(PanelKind.Friends);
        });
        host.stopClock();
        host.step(30);
        host.paint();
        var (x, y) = host.run(() => (GameCanvas.panel.closeButton.x + 10, GameCanvas.panel.closeButton.y + 10));
        var lists = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            host.pass(pause);
            host.tapAgain(x, y);
            host.step(8);
            host.paint();
            lists.Add(host.run(() => GameCanvas.panel.isShown ? GameCanvas.panel.type : -1));
        }
        Assert.Equal([PanelKind.Account, PanelKind.Character, -1, -1], lists);
        host.pass(400);
        host.step(2);
        Assert.Null(host.run(() => Char.myCharacter().currentMovePoint));
    }

    [Fact]
    public void aPressThatArrivesWithTheQuestionIsNoAnswer()
    {
        host.keyDown(Keys.enter);
        show("question", 1);
        host.step(2);
        Assert.Empty(fired);
    }

    /// <summary>Y for a trade must not accept the duel that somebody else proposes at the same time.</summary>
    [Fact]
    public void aSecondInvitationWaitsForTheFirstAndForAnAnswerOfItsOwn()
    {
        host.run(() =>
        {
            enterGame();
            for (int i = 1; i <= 3; i++)
                GameScreen.getInstance().showInviteDialog("invitation " + i, new CommandButton("", this, i, null), new CommandButton());
        });
        host.stopClock();
        host.step();
        host.paint();
        host.key('y');
        Assert.Equal([1], fired);
        host.run(() => GameScreen.getInstance().inviteDialog = null);
        host.step();
        host.paint();
        host.hammer('y');
        Assert.Equal([1], fired);

        // it lies over the panel, too
        host.run(() => GameCanvas.panel.open(PanelKind.Character));
        host.step(30);
        var (x, y) = host.run(() => (GameScreen.getInstance().inviteDialog!.command.x + 10, GameScreen.getInstance().inviteDialog!.command.y + 10));
        host.tap(x, y);
        Assert.Equal([1, 2], fired);
        host.run(() =>
        {
            GameScreen.getInstance().inviteDialog = null;
            GameCanvas.panel.ask("how many", "", static _ => { });
        });
        host.step();
        host.key('y'); // a letter
        Assert.Equal([1, 2], fired);
        host.key(Keys.escape);
        host.key('y');
        Assert.Equal([1, 2, 3], fired);
        Assert.True(host.run(() => GameCanvas.panel.isShown));
    }

    /// <summary>Whoever asks each second would hide what friends whisper; a friend whose trade was agreed to may want another.</summary>
    [Fact]
    public void onlyWhoWasRefusedMustWaitWithTheNextQuestion()
    {
        const int Friend = 7, Stranger = 8;
        host.run(enterGame);
        host.stopClock();
        host.run(() =>
        {
            SmallWorld.character(Friend, 100, 100).name = "Friend";
            SmallWorld.character(Stranger, 100, 100).name = "Stranger";
        });
        Assert.Equal("Friend", asks(Friend));
        host.run(() => GameScreen.getInstance().inviteDialog!.command.performAction());
        Assert.Equal("Friend", asks(Friend));
        host.run(() => GameScreen.getInstance().inviteDialog!.command.performAction());

        Assert.Equal("Stranger", asks(Stranger));
        for (int second = 0; second < 50; second++)
        {
            host.pass(1000);
            asks(Stranger);
        }
        Assert.Null(asks(Stranger));
        Assert.Equal("Friend", asks(Friend));
        host.run(() => GameScreen.getInstance().inviteDialog!.command.performAction());
        host.pass(8000); // a minute after the first question
        Assert.Equal("Stranger", asks(Stranger));
    }

    /// <summary>Also when the question has to wait for the end of another.</summary>
    [Fact]
    public void whoAsksOnceAMinuteIsHeardEachTime()
    {
        const int Friend = 7, Other = 8;
        host.run(enterGame);
        host.stopClock();
        host.run(() =>
        {
            SmallWorld.character(Friend, 100, 100).name = "Friend";
            SmallWorld.character(Other, 100, 100).name = "Other";
        });
        for (int minute = 0; minute < 3; minute++)
        {
            asks(Other);
            Assert.Equal("Other", asks(Friend));
            wait(20);
            Assert.Equal("Friend", host.run(whoAsks));
            wait(40);
        }
        asks(Friend);
        wait(20);
        host.run(() => GameScreen.getInstance().forgetInvitationOf(Friend)); // the player has asked back, and the trade is over
        Assert.Equal("Friend", asks(Friend));

        void wait(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                host.pass(1000);
                host.step();
            }
        }
    }

    string? asks(int who) => host.run(() =>
    {
        GameScreen.getInstance().showTradeInvite(who);
        host.step();
        return whoAsks();
    });

    static string? whoAsks() => GameScreen.getInstance().inviteDialog?.text.Split(' ')[0];

    /// <summary>The hero would walk or fly to where the answer was.</summary>
    [Theory]
    [InlineData("invitation")]
    [InlineData("notice")]
    public void aDoubleClickOnWhatItClosesMovesNobody(string kind)
    {
        host.run(() =>
        {
            standOnTheMap();
            if (kind == "notice")
                GameScreen.infoBubbleA.addInfo("notice", 0);
            else
                GameScreen.getInstance().showInviteDialog("invitation", new CommandButton("", GameScreen.getInstance(), ScreenCommand.Refuse, null), new CommandButton());
        });
        host.stopClock();
        host.step(30);
        host.paint();
        var (x, y) = host.run(() => GameScreen.getInstance().inviteDialog is { command: var button } ? (button.x + 10, button.y + 10) : placeOfNotice());
        host.tap(x, y);
        Assert.True(host.run(() => GameScreen.getInstance().inviteDialog == null && GameScreen.infoBubbleA.box.messages.size() == 0));
        host.paint();
        host.pass(150);
        host.tapAgain(x, y);
        host.pass(400);
        host.step(2);
        Assert.Null(host.run(() => Char.myCharacter().currentMovePoint));
    }

    static void standOnTheMap()
    {
        SmallWorld.map(60, ".", ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (Char.myCharacter().cx, Char.myCharacter().cy, Char.myCharacter().statusMe) = (600, 9 * 24, Char.StateStand);
        GameScreen.resetView(true, -1, -1);
        GameScreen.getInstance().switchToMe();
        Char.awaitingMap = false;
        GameScreen.infoBubbleA.clear();
    }

    /// <summary>A click waits a moment for a second one.</summary>
    [Theory]
    [InlineData("question")]
    [InlineData("menu")]
    [InlineData("chat")]
    public void noClickOutlivesWhatOpensOverTheMap(string kind)
    {
        host.run(standOnTheMap);
        host.stopClock();
        host.tap(300, 150);
        host.run(() =>
        {
            if (kind == "chat")
                ChatInputPopup.getInstance().openChat(GameScreen.getInstance(), "");
            else
                show(kind, 1);
        });
        host.step(30);
        host.run(() =>
        {
            GameCanvas.endDlg();
            GameCanvas.menu.drop();
            ChatInputPopup.getInstance().close();
        });
        host.pass(400);
        host.step(3);
        Assert.Null(host.run(() => Char.myCharacter().currentMovePoint));
    }

    /// <summary>In a fight notices come all the time, and on a full server so do lines to everybody.</summary>
    [Theory]
    [InlineData("notice")]
    [InlineData("letter")]
    public void aClickOnTheMapFallsOnNothingThatAppearsThere(string kind)
    {
        host.run(standOnTheMap);
        host.stopClock();
        say();
        var (x, y) = host.run(() => GameScreen.infoBubbleB.replyCommand is { } reply ? (reply.x + 10, reply.y + 10) : placeOfNotice());
        host.run(() =>
        {
            GameScreen.infoBubbleA.clear();
            GameScreen.infoBubbleB.clear();
        });
        host.press(x, y);
        say();
        host.release(x, y);
        host.step();
        host.pass(400);
        host.step(2);
        Assert.NotNull(host.run(() => Char.myCharacter().currentMovePoint));
        Assert.False(ChatInputPopup.getInstance().isOpen);
        Assert.Equal(1, host.run(() => (kind == "notice" ? GameScreen.infoBubbleA : GameScreen.infoBubbleB).box.messages.size()));

        void say()
        {
            host.run(() =>
            {
                if (kind == "notice")
                    GameScreen.infoBubbleA.addInfo("notice", 0);
                else
                    GameScreen.infoBubbleB.addChatInfo("Hello", new Char { name = "Lan" }, false);
            });
            host.step(30);
            host.paint();
        }
    }

    static (int x, int y) placeOfNotice()
    {
        InfoBubble notice = GameScreen.infoBubbleA;
        return (notice.x, notice.y + notice.box.boxTop + notice.box.boxHeight / 2);
    }

    [Fact]
    public void whatComesBackIntoViewGoesOnWithTheSameKey()
    {
        host.stopClock();
        host.key(Keys.enter);
        show("question", 1);
        host.paint();
        host.run(GameCanvas.endDlg);
        host.paint();
        host.hammer(Keys.enter);
        Assert.Equal([9, 9], fired);
    }
}
