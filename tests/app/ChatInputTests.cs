using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class ChatInputTests : IChatListener
{
    readonly ClientHost host;
    readonly List<string> events = [];

    public ChatInputTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(60, ".", ".", ".", "=");
            GameScreen.getInstance().switchToMe();
            GameScreen.resetView(true, -1, -1);
            Char.awaitingMap = false;
        });
        host.step(2);
    }

    void IChatListener.onChatFromMe(string text, string caption) => events.Add(text + "|" + caption);
    void IChatListener.onCancelChat() => events.Add("cancelled");

    static ChatInputPopup chat => ChatInputPopup.getInstance();

    void press(int key, string? text = null)
    {
        host.keyDown(key);
        if (text != null)
            host.type(text);
        else
            host.step();
        host.keyUp(key);
        host.step();
    }

    [Fact]
    public void aPromptHandsOverWhatWasTypedAndClosesWhenEmptied()
    {
        host.run(() => chat.open(this, "speed"));
        press('1', "1");
        press('a', "Ạ b");
        press(Keys.enter);
        Assert.Equal(["1Ạ b|speed"], events);

        press('x', "x");
        press(Keys.backspace);
        host.hammer(Keys.backspace); // one too many: what is typed next would be hotkeys
        Assert.True(chat.isOpen);
        host.pass(600);
        press(Keys.backspace);
        Assert.False(chat.isOpen);
        Assert.Equal(["1Ạ b|speed", "cancelled"], events);
    }

    [Fact]
    public void aSecondLineWithinASecondStaysInTheField()
    {
        host.run(() => chat.open(this, ""));
        press('a', "a");
        press(Keys.enter);
        press('b', "b");
        press(Keys.enter);
        Assert.Equal(["a|"], events);
        Assert.Equal("b", chat.textField.text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void theKeyThatOpensTheChatTypesNothingAndGameKeysDoNothingInIt(bool isMapAwaited)
    {
        if (isMapAwaited)
            host.run(() =>
            {
                Char.waitingMapChange = Char.inputLocked = true;
                WaitBox.startWait();
            });
        press('r', "r");
        Assert.True(chat.isOpen);
        int x = Char.myCharacter().cx;
        press('d', "đ");
        press('7', "7");
        press(' ', " ");
        Assert.Equal("đ7 ", chat.textField.text);
        Assert.Equal(x, Char.myCharacter().cx);
    }

    /// <summary>Quick fingers, or a hitch: all three keys arrive in one step, and the letters are hotkeys until the box is open.</summary>
    [Fact]
    public void noLetterIsLostBehindTheKeyThatOpensTheChat()
    {
        host.keyDown('r');
        foreach (char key in "ha")
            host.run(() => Main.window.push(new InputEvent(InputKind.keyDown) { key = key, text = key.ToString() }));
        host.step(3);
        Assert.Equal(("ha", false), host.run(() => (chat.textField.text, AutoSkill.autoAttack.isOn)));
    }

    [Fact]
    public void aTapBesideTheFieldKeepsTheChatListening()
    {
        press('r', "r");
        host.tap(150, 60);
        press('d', "d");
        Assert.Equal("d", chat.textField.text);
    }

    /// <summary>A ship that sets out, a new map and the own death say all that the server can say to the screen.</summary>
    [Fact]
    public void whoWritesWritesOnWhateverHappensToTheHero()
    {
        host.run(() => chat.open(this, "how many"));
        press('1', "1");
        int x = host.run(() => Char.myCharacter().cx);
        host.run(() => TransportScreen.gI().start(10, TransportScreen.Spaceship));
        Assert.False(chat.isOpen);
        host.run(() =>
        {
            GameScreen.resetView(true, -1, -1);
            GameScreen.getInstance().switchToMe();
            GameScreen.getInstance().resetFocus();
        });
        press('2', "2");
        host.keyDown(Keys.up);
        host.step(10);
        host.keyUp(Keys.up);
        Assert.NotEqual(Char.StateJump, host.run(() => Char.myCharacter().statusMe));
        press(Keys.enter);
        Assert.Equal(["12|how many"], events);
    }

    /// <summary>As when somebody accepts a trade while the other one writes.</summary>
    [Fact]
    public void aLineIsFinishedBeforeThePanelThatOpensMeanwhileTakesKeys()
    {
        host.run(() => chat.open(this, ""));
        press('1', "1");
        host.run(() => GameCanvas.panel.open(PanelKind.Character));
        host.step(30);
        press('2', "2");
        press(Keys.enter);
        Assert.Equal(["12|"], events);
        host.run(chat.close);
        press(Keys.escape);
        Assert.True(host.stepUntil(() => !GameCanvas.panel.isShown, 30));
    }

    /// <summary>A click beside the panel closes it, but the second one of two was meant for the box.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aDoubleClickThatClosesTheBoxLeavesThePanelBehindItOpen(bool isPanelsQuestion)
    {
        host.run(() => GameCanvas.panel.open(PanelKind.Character));
        host.step(30);
        ChatInputPopup box = host.run(() =>
        {
            if (isPanelsQuestion)
                GameCanvas.panel.ask("how many", "", static _ => { });
            else
                chat.open(this, "how many");
            return isPanelsQuestion ? GameCanvas.panel.chatInput! : chat;
        });
        host.step();
        host.paint();
        host.stopClock();
        var (x, y) = host.run(() => (box.right.x + 10, box.right.y + 10));
        host.tap(x, y);
        Assert.False(host.run(() => box.isOpen));
        host.paint();
        host.tapAgain(x, y);
        host.step(30);
        Assert.True(host.run(() => GameCanvas.panel.isShown));
    }

    [Fact]
    public void aMessageHasTheInputAlone()
    {
        host.run(() => chat.open(this, "how many"));
        press('1', "1");
        host.run(() => GameCanvas.startOKDlg("storm"));
        int camera = host.run(() => GameScreen.camX);
        host.press(300, 100);
        for (int x = 290; x > 100; x -= 10)
        {
            host.move(x, 100);
            host.step();
        }
        host.release(100, 100);
        host.step(10);
        Assert.Equal(camera, host.run(() => GameScreen.camX));
        press(Keys.enter);
        host.step(5);
        Assert.Null(host.run(() => GameCanvas.currentDialog));
        Assert.Empty(events);
        press('2', "2");
        press(Keys.enter);
        Assert.Equal(["12|how many"], events);
    }

    [Fact]
    public void theInputMethodIsOffWhileLettersAreHotkeys()
    {
        bool takesText()
        {
            host.step(2);
            return host.run(() => Main.window.takesText);
        }
        Assert.False(takesText());
        press('r');
        Assert.True(takesText());
        press(Keys.backspace);
        Assert.False(chat.isOpen);
        Assert.False(takesText());
    }
}
