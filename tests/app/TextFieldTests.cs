using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class TextFieldTests
{
    readonly ClientHost host;
    readonly TextField field;

    public TextFieldTests(ClientHost host)
    {
        this.host = host;
        host.start();
        field = host.run(() =>
        {
            GameCanvas.endDlg();
            var screen = new OneField();
            screen.switchToMe();
            return screen.field;
        });
        host.step();
    }

    sealed class OneField : Screen
    {
        public readonly TextField field = new() { x = 100, y = 100, width = 120, height = 22 };

        public OneField() => field.setFocus(true);
        public override void update() => field.update();
        public override void updateKey() => GameCanvas.clearKeyPressed();
        public override void keyHook(int keyCode) => field.keyPressed(keyCode);
    }

    [Theory]
    [InlineData(TextField.INPUT_ANY, "Ế. @b", "Ế. @b")]
    [InlineData(TextField.INPUT_ANY, "Tiê\u0301ng Viê\u0323t", "Tiếng Việt")] // each tone typed after its letter
    [InlineData(TextField.INPUT_PASSWORD, "Abc-1@x ế", "Abc-1@x")]
    [InlineData(TextField.INPUT_ALPHANUMERIC, "a-B 1ế", "aB1")]
    public void theFieldTakesWhatItsTypeAllows(int type, string typed, string kept)
    {
        host.run(() => field.setInputType(type));
        host.type(typed);
        Assert.Equal(kept, field.text);
    }

    /// <summary>Vietnamese input methods work on a word until a blank or Enter ends it.</summary>
    [Theory]
    [InlineData("click", "chào")]
    [InlineData("message", "chào")]
    [InlineData("another window", "chào")]
    [InlineData("full field", "ch")]
    [InlineData("password", "chao")]
    public void noWordIsLostThatAnInputMethodStillWorksOn(string end, string kept)
    {
        if (end == "full field")
            host.run(() => field.maxLength = 2);
        if (end == "password")
            host.run(() => field.setInputType(TextField.INPUT_PASSWORD));
        foreach (string word in end == "password" ? ["c", "h", "a", "o"] : new[] { "c", "chao", "chào" })
        {
            host.run(() => Main.window.push(new InputEvent(InputKind.composing) { text = word }));
            host.step(2);
            host.paint();
        }
        if (end == "message")
            host.run(() => GameCanvas.startOKDlg("storm"));
        else if (end == "another window")
            host.run(() => Main.window.push(new InputEvent(InputKind.leave)));
        else if (end != "password")
            host.tap(20, 20);
        host.step(2);
        Assert.Equal(kept, field.text);
    }

    /// <summary>X11 brings what was typed just before a key after it, letter by letter.</summary>
    [Fact]
    public void aKeyWaitsForTheWordItEnded()
    {
        host.run(() => Main.window.wordsComeLate = true);
        host.run(() => Main.window.push(new InputEvent(InputKind.composing) { text = "n" }));
        host.step();
        host.run(() =>
        {
            Main.window.push(new InputEvent(InputKind.keyDown) { key = Keys.left });
            foreach (string word in new[] { "", "no", "noi", "nói", "" })
                Main.window.push(new InputEvent(InputKind.composing) { text = word });
            Main.window.push(new InputEvent(InputKind.text) { text = "nói" });
        });
        host.step(2);
        host.type("x");
        host.run(() => Main.window.wordsComeLate = false);
        Assert.Equal("nóxi", field.text);
    }

    /// <summary>One would make "ư" of it, which no password can hold.</summary>
    [Fact]
    public void aPasswordTakesItsLettersPastTheInputMethod()
    {
        Assert.SkipUnless(Window.keysHaveLetters, "the system must be asked for letters");
        host.run(() => field.setInputType(TextField.INPUT_PASSWORD));
        host.step();
        host.run(() => Main.window.push(new InputEvent(InputKind.keyDown) { key = 'w', text = "w" }));
        host.step();
        Assert.Equal("w", field.text);
    }

    [Fact]
    public void aKeyAndTheTextItTypesCountOnce()
    {
        host.keyDown('a');
        host.type("a");
        host.keyUp('a');
        host.step();
        Assert.Equal("a", field.text);
    }

    [Fact]
    public void backspaceTakesTheCharacterBeforeTheCaretAndNoOther()
    {
        host.type("abcd");
        host.run(() => { field.keyPressed(14); field.keyPressed(14); });
        host.key(Keys.backspace);
        Assert.Equal("acd", field.text);
        host.type("X");
        Assert.Equal("aXcd", field.text);
    }

    [Fact]
    public void aFullFieldTakesNoMore()
    {
        host.run(() => field.maxLength = 3);
        host.type("12345");
        Assert.Equal("123", field.text);
    }

    [Fact]
    public void noEmojiIsCutInHalf()
    {
        host.run(() => field.maxLength = 4);
        host.type("a🪁");
        host.key(Keys.left);
        host.type("b");
        Assert.Equal("ab🪁", field.text);
        host.key(Keys.right);
        host.key(Keys.backspace);
        host.type("c🪁");
        Assert.Equal("abc", field.text);
    }

    [Fact]
    public void theCaretStaysLeftOfTheClearIcon()
    {
        host.type("a text much longer than the field is wide, with blanks at its end   ");
        int caretX = host.run(() => field.x + TextField.textMargin + field.offsetX + TextFont.mainFont.getWidth(field.text));
        Assert.InRange(caretX, field.x + 60, field.x + field.width - 20);
    }

    [Fact]
    public void aTapOnTheIconEmptiesTheField()
    {
        host.type("abc");
        host.tap(field.x + field.width - 10, field.y + 10);
        Assert.Equal("", field.text);
        host.type("d");
        Assert.Equal("d", field.text);
        host.tap(20, 20);
        host.type("e");
        Assert.Equal("d", field.text);
    }
}
