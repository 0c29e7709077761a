using System.Text;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class AccountMessageTests(ClientHost host) : IDisposable
{
    readonly ServerTalk server = new(host);

    public void Dispose() => server.Dispose();

    static string text(string text) => $"{Encoding.UTF8.GetByteCount(text):X4}{Convert.ToHexString(Encoding.UTF8.GetBytes(text))}";

    static string login(string user, string password, int guest) =>
        $"-29 00{text(user)}{text(password)}{text(GameMidlet.version)}{guest:X2}";

    T record<T>(Func<string, T> load, string name) => host.run(() => load(name));

    [Fact]
    public void aNewGuestIsRememberedAndLoggedIn()
    {
        server.says(-101, new Bytes().u("guest7"));
        List<string> requests = server.requests();
        Assert.StartsWith("-29 02", requests[0]);
        Assert.Equal(login("guest7", "", 1), requests[1]);
        Assert.Equal("guest7", record(RecordStore.loadString, LoginScreen.guestRecord()));
    }

    [Fact]
    public void anAcceptedRegistrationLogsInAndARefusedOneBringsTheOldAccountBack()
    {
        host.run(() =>
        {
            RecordStore.saveString("acc", "old@x.y");
            RecordStore.saveString("pass", "Old-1");
            GameCanvas.loginScreen = new LoginScreen();
            GameCanvas.loginScreen.passwordField.setText("Abc-1@x");
            GameCanvas.loginScreen.doRegister("new@x.y");
        });
        server.requests();
        server.says(1, new Bytes().b(0).u("taken"));
        Assert.Equal(("old@x.y", "Old-1"), (record(RecordStore.loadString, "acc"), record(RecordStore.loadString, "pass")));
        Assert.Empty(server.requests());

        host.run(() => GameCanvas.loginScreen!.doRegister("new@x.y"));
        server.requests();
        server.says(1, new Bytes().b(1));
        Assert.Equal([login("new@x.y", "Abc-1@x", 0)], server.requests());
    }

    [Fact]
    public void whoIsNotRegisteredIsToldWhy()
    {
        const string Reason = "Không thể dùng tên này";
        host.run(() => GameCanvas.getLoginScreen().doRegister("new@x.y"));
        server.says(1, new Bytes().b(0).u(Reason));
        Assert.Equal((Reason, false), host.run(() => (string.Join(' ', GameCanvas.msgDlg.lines), GameCanvas.msgDlg.showSpinner)));
    }

    [Fact]
    public void aServerMessageEndsTheWait()
    {
        host.run(() =>
        {
            GameCanvas.startWaitDlg();
            LoginScreen.inputLocked = true;
        });
        server.says(-26, new Bytes().u("Không thể vào: máy chủ bảo trì"));
        Assert.False(Char.awaitingMap || LoginScreen.inputLocked);
        Assert.NotNull(GameCanvas.currentDialog);
    }

    [Fact]
    public void newsFromTheServerLeavesTheLoginFormAsItWasTyped()
    {
        host.run(() => GameCanvas.getLoginScreen().switchToMe());
        host.type("me@x.y");
        server.says(-26, new Bytes().u("Không thể đăng nhập sau 6 giờ"));
        host.key(Engine.Keys.escape);
        Assert.Equal((true, "me@x.y"), host.run(() => (GameCanvas.currentScreen == GameCanvas.loginScreen, GameCanvas.loginScreen!.accountField.text)));
    }

    [Fact]
    public void aPinnedServerListIsKept()
    {
        server.says(-29, new Bytes().b(2).u("A:127.0.0.1:1:0,1,0").b(0, 1));
        Assert.Equal("A", ServerListScreen.servers[0].name);
        server.says(-29, new Bytes().b(2).u("B:127.0.0.1:1:0,1,0").b(0, 0));
        Assert.Equal("A", ServerListScreen.servers[0].name);
    }

    [Fact]
    public void aSwitchToAServerThatDoesNotExistIsIgnored()
    {
        int selected = ServerListScreen.selectedIndex;
        foreach (int index in (int[])[-1, 127])
            server.says(48, new Bytes().b(index));
        Assert.Equal(selected, ServerListScreen.selectedIndex);
        Assert.True(MainSession.gI().isConnected());
    }

    [Fact]
    public void anotherClientTypeWipesAllRecordsButTwo()
    {
        host.run(() => RecordStore.saveString("acc", "me"));
        server.says(-92, new Bytes().b(5));
        Assert.Null(record(RecordStore.loadString, "acc"));
        Assert.Equal((5, DrawContext.zoomLevel), (record(RecordStore.loadInt, "clienttype"), record(RecordStore.loadInt, "lastZoomlevel")));
    }
}
