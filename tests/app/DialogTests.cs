using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class DialogTests : IActionListener
{
    readonly ClientHost host;
    readonly List<int> fired = [];

    public DialogTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() => new Screen().switchToMe());
    }

    void IActionListener.perform(int actionId, object? parameter) => fired.Add(actionId);

    void ask() => host.run(() => GameCanvas.startYesNoDlg("?", new CommandButton("yes", this, 1, null), new CommandButton("no", this, 2, null)));

    /// <summary>A guest's character would be gone with the window.</summary>
    [Fact]
    public void aDiskThatKeepsNothingIsToldOnceUntilThePlayerHasReadIt()
    {
        host.start();
        host.run(() =>
        {
            GameCanvas.endDlg();
            File.WriteAllText(RecordStore.folder = Path.Combine(host.dataFolder, "full"), "in the way");
            RecordStore.saveInt("a", 1);
        });
        host.pass(5000);
        host.step(2);
        Assert.Null(GameCanvas.currentDialog); // no language yet to say it in
        host.run(() => TextTable.selectLanguage(TextTable.ENGLISH));
        foreach (Action close in (Action[])[() => host.run(GameCanvas.endDlg), () => host.key(Engine.Keys.enter)])
        {
            host.step(2);
            Assert.Equal(TextTable.recordsNotKept, host.run(() => string.Join(' ', GameCanvas.msgDlg.lines)));
            Assert.NotNull(GameCanvas.currentDialog);
            close();
        }
        host.step(2);
        Assert.Null(GameCanvas.currentDialog);
    }

    [Fact]
    public void everyPartOfAButtonAnswersAsItsCaptionSays()
    {
        host.run(() => GameCanvas.startYesNoDlg("?", 101, null, 102, null));
        var (yes, no) = host.run(() => (GameCanvas.msgDlg.left!, GameCanvas.msgDlg.right!));
        host.run(() => (yes.actionListener, yes.actionId, yes.caption, no.actionListener, no.actionId, no.caption, GameCanvas.msgDlg.center!.actionListener, GameCanvas.msgDlg.center.actionId)
            = (this, 1, "yes", this, 2, "no", this, 3));

        foreach (var (button, answer) in new[] { (yes, 1), (no, 2) })
        {
            for (int x = 0; x <= 76; x += 4)
            {
                fired.Clear();
                host.tap(button.x + x, button.y + 12);
                Assert.Equal([answer], fired);
            }
        }
        fired.Clear();
        host.key(Keys.enter);
        Assert.Equal([3], fired);
    }

    [Fact]
    public void theScreenUnderADialogGetsNothing()
    {
        host.run(() =>
        {
            var screen = new Screen { left = new CommandButton("left", this, 9, null), center = new CommandButton("centre", this, 9, null) };
            screen.switchToMe();
        });
        ask();
        host.key(Keys.enter);
        host.key(Keys.f1);
        host.tap(20, host.run(() => GameCanvas.screenHeight) - 10);
        Assert.Equal([1], fired);
    }

    [Fact]
    public void aKeyPressedUnderAPanelDoesNotActAfterIt()
    {
        host.run(() =>
        {
            new Screen { center = new CommandButton("centre", this, 9, null) }.switchToMe();
            GameCanvas.panel.isShown = true;
        });
        host.key(Keys.enter);
        host.run(() => GameCanvas.panel.isShown = false);
        host.step();
        Assert.Empty(fired);
        host.key(Keys.enter);
        Assert.Equal([9], fired);
    }

    /// <summary>Money, a new look and a line to everybody come while somebody thinks about an answer.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void newsFromTheServerClosesWaitingMessagesOnly(bool isQuestion)
    {
        Message[] news =
        [
            new(6, new Bytes().i(0).i(5).i(1).i(1).toArray().toSbyteArray()),
            new(109, new Bytes().s(1).s(1).s(1).toArray().toSbyteArray()),
            new(92, new Bytes().u("").u("storm").toArray().toSbyteArray()),
        ];
        foreach (Message message in news)
        {
            host.run(() =>
            {
                GameScreen.getInstance().switchToMe();
                if (isQuestion)
                    GameCanvas.getInputDialog().show("?", new CommandButton("ok", this, 1, null), TextField.INPUT_ANY);
                else
                    GameCanvas.msgDlg.showPleaseWait();
                WaitBox.startWait();
                Controller.gI().onMessage(message);
            });
            Assert.Equal((isQuestion, false), host.run(() => (GameCanvas.currentDialog != null, WaitBox.isWaiting)));
        }
    }

    /// <summary>Some servers say no more about a new friend or enemy than that it is done.</summary>
    [Theory]
    [InlineData(-80)]
    [InlineData(-99)]
    public void everyAnswerAboutFriendsAndEnemiesEndsTheWaiting(int command)
    {
        host.run(() =>
        {
            WaitBox.startWait();
            Controller.gI().onMessage(new Message(command, new Bytes().b(1).toArray().toSbyteArray()));
        });
        Assert.False(host.run(() => WaitBox.isWaiting));
    }

    [Fact]
    public void aMessageOnlyCoversAHalfTypedAnswer()
    {
        host.run(() => GameCanvas.getInputDialog().show("?", new CommandButton("ok", this, 1, null), TextField.INPUT_ANY));
        host.type("Mai");
        host.run(() => GameCanvas.startOKDlg("A storm is coming"));
        host.type("x");
        host.key(Keys.enter);
        host.type(" Lan");
        Assert.Equal("Mai Lan", host.run(() => GameCanvas.getInputDialog().textField.text));
        host.key(Keys.escape);
        Assert.Null(GameCanvas.currentDialog);
        host.run(() => GameCanvas.startOKDlg("It has gone"));
        host.key(Keys.enter);
        Assert.Null(GameCanvas.currentDialog);
    }

    [Fact]
    public void aDragThatEndsOnAButtonFiresNothing()
    {
        ask();
        var yes = host.run(() => GameCanvas.msgDlg.left!);
        host.press(yes.x + 5, yes.y + 5);
        host.step();
        host.move(yes.x + 30, yes.y + 5);
        host.step();
        host.release(yes.x + 30, yes.y + 5);
        host.step();
        Assert.Empty(fired);
    }

    [Fact]
    public void anEarlierTapDoesNotAnswerAQuestion()
    {
        ask();
        var yes = host.run(() => GameCanvas.msgDlg.left!);
        host.run(GameCanvas.endDlg);
        host.tap(yes.x + 5, yes.y + 5);
        ask();
        host.step();
        Assert.Empty(fired);
    }

    [Fact]
    public void aLongMessageKeepsClearOfItsButtons()
    {
        string text = string.Join(' ', Enumerable.Repeat("Kiểm tra chính xác để lấy lại được tài khoản.", 5));
        host.run(() => GameCanvas.startOKDlg(text));
        var dialog = host.run(() => GameCanvas.msgDlg);
        int textHeight = host.run(() => dialog.lines.Length * TextFont.mainFont.getHeight());
        int top = GameCanvas.screenHeight - dialog.boxHeight - 38 + (dialog.boxHeight - textHeight) / 2 - 2;
        Assert.True(top + textHeight <= dialog.center!.y);
    }

    [Fact]
    public void aNoticeOfTheServerStaysOnASmallScreen()
    {
        host.start(720, 320);
        host.run(() => GameCanvas.startOKDlg(string.Join(' ', Enumerable.Repeat("Máy chủ sẽ bảo trì từ sáu giờ đến tám giờ sáng mai.", 8))));
        Assert.True(GameCanvas.msgDlg.boxHeight + 38 <= GameCanvas.screenHeight);
    }

    [Theory]
    [InlineData("12345", "six characters")]
    [InlineData("12345a", "digits only")]
    [InlineData("123456", null)]
    public void theProtectionCodeIsCheckedBeforeItIsSent(string code, string? answer)
    {
        host.run(() =>
        {
            (TextTable.passwordLengthRule, TextTable.privatePasswordDigits) = ("six characters", "digits only");
            GameCanvas.instance.perform(88836, null);
        });
        host.type(code);
        host.run(() => GameCanvas.instance.perform(888361, null));
        Assert.Equal(answer, host.run(() => (GameCanvas.currentDialog as MessageDialog)?.lines[0]));
    }
}
