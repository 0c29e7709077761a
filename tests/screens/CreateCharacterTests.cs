namespace Quorvane.Tests;

[Collection("client")]
public sealed class CreateCharacterTests
{
    readonly ClientHost host;
    readonly CreateCharacterScreen screen;

    public CreateCharacterTests(ClientHost host)
    {
        this.host = host;
        host.start();
        screen = host.run(() =>
        {
            (TextTable.noCharacterName, TextTable.charNameTooShort, TextTable.charNameTooLong) = ("none", "short", "long");
            CreateCharacterScreen.gI().switchToMe();
            return CreateCharacterScreen.gI();
        });
        host.step();
    }

    [Theory]
    [InlineData("", "none")]
    [InlineData("Bình", "short")]
    [InlineData("Bình5", null)]
    [InlineData("Bình5678901234Ế", null)]
    [InlineData("Bình5678901234Ế6", "long")]
    public void onlyNamesOfFiveToFifteenCharactersAreSent(string name, string? answer)
    {
        host.type(name);
        host.run(() => screen.perform(8000, null));
        Assert.Equal(answer, host.run(() => (GameCanvas.currentDialog as MessageDialog)?.lines[0]));
        Assert.Equal(answer == null, WaitBox.isWaiting);
    }

    [Fact]
    public void whatWasTypedOnAnotherScreenIsNoName()
    {
        host.run(GameCanvas.serverListScreen.show);
        host.step();
        host.type("x");
        host.run(screen.switchToMe);
        host.step(2);
        Assert.Equal("", CreateCharacterScreen.nameField.text);
    }

    [Fact]
    public void theButtonsSpeakTheLanguageOfTheServerAtHand()
    {
        host.run(() => TextTable.selectLanguage(TextTable.ENGLISH));
        host.run(screen.switchToMe);
        Assert.Equal("Create", screen.center!.caption);
    }

    [Fact]
    public void keysAndTapsReachEveryChoice()
    {
        int row(int keys)
        {
            host.key(keys);
            return CreateCharacterScreen.row;
        }
        Assert.Equal(1, row(Engine.Keys.down));
        int race = CreateCharacterScreen.raceIndex;
        host.key(Engine.Keys.right);
        Assert.Equal((race + 1) % 3, CreateCharacterScreen.raceIndex);
        host.key(Engine.Keys.left);
        host.key(Engine.Keys.left);
        Assert.Equal((race + 2) % 3, CreateCharacterScreen.raceIndex);

        for (int i = 0; i < 3; i++)
        {
            host.tap(GameCanvas.halfWidth + 78 * (i - 1) + 30, 100);
            host.tap(GameCanvas.halfWidth + 78 * (2 - i - 1) - 30, 145);
            Assert.Equal((i, 2 - i), (CreateCharacterScreen.raceIndex, CreateCharacterScreen.hairIndex));
        }
        Assert.True(host.run(() => Main.window.takesText));
        host.type("A");
        host.tap(GameCanvas.halfWidth, 45);
        host.type("b");
        Assert.Equal("Ab", CreateCharacterScreen.nameField.text);
    }
}
