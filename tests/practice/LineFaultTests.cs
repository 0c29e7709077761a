using System.Collections.Concurrent;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The line to the server fails: the client says so, and the player finds the way back.</summary>
[Collection("client")]
public sealed class LineFaultTests(ClientHost host) : IDisposable
{
    const string Name = "Kien Tri", Account = "hero@hill.example";

    readonly PracticePlayer player = new(host, hasLine: true);
    Line line => player.line!;

    public void Dispose() => player.Dispose();

    /// <summary>What the server is asked for on the way into the world: greeting, download, guest, login, data, character, map.</summary>
    static readonly string[] steps =
        ["-29/2", "-74 [01", "-74 [02", "-101", "-29/0", "-87", "-28 [06]", "-28 [07]", "-28 [08]", "-28 [0D", "-28 [02", "-28 [0A", "-39"];

    [Fact]
    public void aLineThatFailsAtEveryStepKeepsNobodyOut()
    {
        var times = new ConcurrentDictionary<string, int>();
        bool isUntold = false;
        player.serverOutput.listener = told =>
        {
            int step = Array.FindIndex(steps, step => told.Contains("request " + step));
            if (step < 0)
                return;
            // the first time the line drops before the answer, the second time in the middle of it; a start bears one loss
            int time = times.AddOrUpdate(steps[step], 1, (_, before) => before + 1);
            if (time > (step == 0 ? 1 : 2))
                return;
            line.drop(afterBytes: time == 1 ? 0 : 10);
        };
        // the choice of servers has a lamp for it, and whoever types a name may close the message with the same Enter
        line.dropped = () => isUntold = GameCanvas.currentScreen is LoginScreen or GameScreen;

        player.until(() =>
        {
            bool isAtTheStart = GameCanvas.currentScreen is ServerListScreen && GameCanvas.currentDialog == null;
            Assert.False(isAtTheStart && isUntold, "a loss that nobody told");
            string message = PracticePlayer.message();
            isUntold &= message != TextTable.connectFail && !message.Contains(TextTable.lostConnection.Trim());
            return GameCanvas.gameTick % 10 == 0 && player.pressOn(Name) && times.Count == steps.Length;
        }, "the world");
        Assert.Empty(player.faults);
    }

    [Fact]
    public void picturesThatWereLostWithTheLineComeAfterTheNextLogin()
    {
        lock (player.server.sync)
            player.server.accounts.addGuest().character = new() { id = 1, name = Name, x = 400, y = 300, map = Practice.Maps.Field };
        player.server.readyName = Name;
        bool isLost = false;
        player.serverOutput.listener = told =>
        {
            if (isLost || !told.Contains("request 11 ")) // the first monster's look; the scenery is on its way, too
                return;
            isLost = true;
            line.drop();
        };
        player.until(() => isLost, "the loss");
        player.until(() => GameCanvas.currentScreen is ServerListScreen, "the way back");
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn(Name), "the world");
        player.until(() => GameScreen.monstersOnMap.elementAt(0)?.getTemplate()?.sprite?.image != null
            && MapDecor.tintedImages.entries().Values.All(picture => picture!.width > 1), "all pictures");
    }

    void enterWorld()
    {
        player.server.readyName = Name;
        player.untilInWorld(Name);
    }

    [Fact]
    public void aServerThatStopsForFiveSecondsIsWaitedFor()
    {
        Exit exit = Practice.Maps.find(Practice.Maps.Village).exits[0];
        lock (player.server.sync)
            player.server.accounts.addGuest().character = new() { id = 1, name = Name, x = exit.minX - 60, y = exit.maxY - 24 };
        enterWorld();
        line.stop();
        host.keyDown(Engine.Keys.right);
        for (int i = 0; i < 5 * Main.StepsPerSecond; i++)
        {
            host.step();
            host.paint();
        }
        host.keyUp(Engine.Keys.right);
        Assert.True(Char.waitingMapChange && GameCanvas.currentScreen is GameScreen);

        line.goOn();
        player.until(() => TileMap.mapId == Practice.Maps.Field && !Char.awaitingMap && !Char.waitingMapChange, "the next map");
        Assert.Empty(player.faults);
    }

    [Fact]
    public void aServerThatIsAwayForAMinuteIsFoundAgain()
    {
        enterWorld();
        host.run(() => ChatInputPopup.getInstance().openChat(GameScreen.getInstance(), ""));
        player.server.Dispose();
        line.drop();
        player.untilMessage(TextTable.lostConnection.Trim());
        player.until(() => GameCanvas.currentScreen is ServerListScreen && !ChatInputPopup.getInstance().isOpen, "start screens that nothing makes deaf");
        for (int tries = 0; tries < 5; tries++)
        {
            player.click(() => TextTable.ok);
            player.click(() => host.run(() => GameCanvas.serverListScreen.buttons[0].caption!));
            player.untilMessage(TextTable.lostConnection.Trim());
        }
        host.step(60 * Main.StepsPerSecond);

        player.restartServer();
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn(Name), "the world");
    }

    void register(string password)
    {
        host.run(SoundAndOptions.gI().logout); // as the panel does
        player.typeAccount(Account, password);
        player.click(() => TextTable.accept);
    }

    [Fact]
    public void aRegistrationWhoseAnswerIsLostCostsNoHeroAndCanBeRepeated()
    {
        enterWorld();
        string guest = host.run(() => RecordStore.loadString(LoginScreen.guestRecord())!);
        registerUnheard();
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn(Name), "the guest's hero");

        register("Abc-2");
        player.untilInWorld(Name);
        Assert.True(isKnown("Abc-2"));
        Assert.Equal((Account, ""), host.run(() => (LoginScreen.storedAccount().account, RecordStore.loadString(LoginScreen.guestRecord()))));
        Assert.Null(player.ask(_ => player.server.accounts.findAsGuest(guest))); // from now on it takes the password
    }

    [Fact]
    public void whoRegistersAgainBecauseTheAnswerWasLostGetsIn()
    {
        player.openServerList();
        registerUnheard();
        player.untilMessage(TextTable.lostConnection.Trim());
        player.click(() => TextTable.ok);
        player.openServerList();
        register("Abc-1");
        player.until(() => GameCanvas.currentScreen is CreateCharacterScreen, "the creation screen");
    }

    /// <summary>The server does it, and the line breaks before it can say so.</summary>
    void registerUnheard()
    {
        player.serverOutput.listener = told =>
        {
            if (told.Contains("request -29/1"))
                line.stop();
        };
        register("Abc-1");
        player.until(() => isKnown("Abc-1"), "the new account");
        player.serverOutput.listener = null;
        line.drop();
        line.goOn();
    }

    bool isKnown(string password)
    {
        lock (player.server.sync)
            return player.server.accounts.find(Account)?.hasPassword(password) == true;
    }

    [Fact]
    public void whoLeavesTheGameBeforeTheRegistrationHasArrivedFindsTheHeroAgain()
    {
        enterWorld();
        line.stop();
        register("Abc-1");
        player.restartClient();
        line.drop();
        line.goOn();
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn(Name), "the guest's hero");
    }
}
