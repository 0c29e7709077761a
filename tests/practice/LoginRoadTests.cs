namespace Quorvane.Tests;

/// <summary>From the start of the program into the world, through real sockets, against the practice server.</summary>
[Collection("client")]
public sealed class LoginRoadTests(ClientHost host) : IDisposable
{
    const string Account = "Hero@hill.example", Password = "Abc-1@x";

    readonly PracticePlayer player = new(host);

    public void Dispose()
    {
        string[] faults = player.faults;
        player.Dispose();
        Assert.Empty(faults);
    }

    [Fact]
    public void aGuestPlaysAtOnceAndFindsTheCharacterAgain()
    {
        player.openServerList();
        player.click(() => TextTable.newGame);
        player.createCharacter("Minh Khe");
        player.untilInWorld("Minh Khe");

        player.restartClient();
        player.openServerList();
        player.click(() => TextTable.continuePlay);
        player.untilInWorld("Minh Khe");
    }

    [Fact]
    public void aRegisteredAccountIsRememberedAndItsDataAreDownloadedOnce()
    {
        player.openServerList();
        player.click(() => TextTable.changeAccount);
        player.click(() => TextTable.menu);
        player.choose(() => TextTable.registerNewAccount);
        player.typeAccount(Account, Password);
        player.click(() => TextTable.accept);
        player.createCharacter("La Non");
        player.untilInWorld("La Non");
        Assert.DoesNotContain(Password, player.serverTold);
        Assert.Equal(Downloads, requestsSince(0));

        int before = player.serverTold.Length;
        player.restartClient();
        player.openServerList();
        player.click(() => host.run(() => GameCanvas.serverListScreen.buttons[0].caption!)); // named after the account
        player.untilInWorld("La Non");
        Assert.Equal([], requestsSince(before));

        player.server.readyName = "la non"; // has a password
        player.restartClient();
        player.openServerList();
    }

    static readonly string[] Downloads = ["-74 [010000]", "-74 [020000]", "-74 [030000]", "-87 []", "-28 [06]", "-28 [07]", "-28 [08]"];

    string[] requestsSince(int position) => [.. Downloads.Where(download => player.serverTold[position..].Contains("request " + download))];

    [Fact]
    public void aWrongPasswordIsRefusedAndTheRightOneWorksAfterIt()
    {
        addAccount();
        player.openServerList();
        player.click(() => TextTable.changeAccount);
        player.typeAccount(Account, "abc-1@x");
        player.click(() => host.run(() => GameCanvas.serverListScreen.buttons[0].caption!));
        player.untilMessage("Wrong account or password.");
        player.click(() => TextTable.ok);

        player.click(() => TextTable.changeAccount);
        host.run(() => GameCanvas.loginScreen!.passwordField.setText(""));
        host.key(Engine.Keys.tab);
        host.type(Password);
        host.key(Engine.Keys.enter);
        player.click(() => host.run(() => GameCanvas.serverListScreen.buttons[0].caption!));
        player.until(() => GameCanvas.currentScreen is CreateCharacterScreen, "the creation screen");
    }

    void addAccount()
    {
        lock (player.server.sync)
            player.server.accounts.register(Account, Practice.Secret.of(Password), "")!.character = null;
    }

    [Fact]
    public void aNameThatIsTakenCanBeChanged()
    {
        lock (player.server.sync)
            player.server.accounts.register(Account, Practice.Secret.of(Password), "")!.character = new() { id = 1, name = "Bo Rac" };
        player.openServerList();
        player.click(() => TextTable.newGame);
        player.createCharacter("bo rac");
        player.untilMessage("Somebody has that name");
        player.click(() => TextTable.ok);
        host.type(" 2");
        host.key(Engine.Keys.enter);
        player.untilInWorld("bo rac 2");
    }

    [Fact]
    public void aLineThatDropsWhileThePlayerWaitsIsToldAndComesBack()
    {
        player.openServerList();
        Thread.Sleep(520); // a younger link counts as one that never was
        lock (player.server.sync)
        {
            player.click(() => TextTable.newGame);
            player.server.Dispose();
        }
        player.untilMessage(TextTable.lostConnection.Trim());
        player.restartServer();
        player.click(() => TextTable.ok);
        player.openServerList();
        player.click(() => TextTable.newGame);
        player.until(() => GameCanvas.currentScreen is CreateCharacterScreen, "the creation screen");
    }

    [Fact]
    public void aLineThatDropsBeforeTheDownloadLeavesItOnOffer()
    {
        player.click(() => TextTable.download);
        host.run(ServerListScreen.showDataScreen); // as Cancel does
        Thread.Sleep(520); // a younger link counts as one that never was
        player.server.Dispose();
        player.until(() => !MainSession.gI().isConnected(), "the end of the line");
        player.restartServer();

        player.click(() => TextTable.download); // connects
        player.until(() => ServerListScreen.connectState == ServerListScreen.Connected, "a new line");
        player.openServerList();
    }

    [Fact]
    public void aServerThatIsNotThereIsTold()
    {
        player.server.Dispose();
        player.restartClient();
        player.untilMessage(TextTable.errorRestart);
    }
}
