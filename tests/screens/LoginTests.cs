namespace Quorvane.Tests;

[Collection("client")]
public sealed class LoginTests : IDisposable
{
    readonly ClientHost host;
    readonly ScriptedServer server = new();

    /// <summary>Connected, and on the login screen.</summary>
    public LoginTests(ClientHost host)
    {
        this.host = host;
        host.start(options: ["--server", $"Test:127.0.0.1:{server.port}:1"]);
        host.waitUntil(() => server.hasCaller);
        server.accept().giveKey([5, 9]);
        host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected);
        Assert.Equal(-29, server.receive().command);
        host.run(() =>
        {
            nameTexts();
            GameCanvas.getLoginScreen().switchToMe();
        });
        host.step(2);
    }

    /// <summary>Every text says its own name.</summary>
    static void nameTexts()
    {
        foreach (var text in typeof(TextTable).GetFields().Where(f => f.FieldType == typeof(string) && !f.IsLiteral))
            text.SetValue(null, text.Name);
    }

    public void Dispose()
    {
        host.run(() => MainSession.gI().close());
        server.Dispose();
    }

    static LoginScreen login => GameCanvas.loginScreen!;

    string message() => host.run(() => string.Join(' ', GameCanvas.msgDlg.lines));

    /// <summary>The next request but for client information: its strings.</summary>
    string[] request(int command, int sub)
    {
        while (true)
        {
            var (got, payload) = server.receive();
            if (got != command || (sbyte)payload[0] != sub)
                continue;
            var reader = new ByteReader(payload.toSbyteArray());
            reader.readByte();
            var texts = new List<string>();
            while (reader.available() > 1)
                texts.Add(reader.readUTF());
            return [.. texts];
        }
    }

    void fill(string account, string password) => host.run(() =>
    {
        login.accountField.setText(account);
        login.passwordField.setText(password);
    });

    [Theory]
    [InlineData("", "x", "noEmailOrPhone")]
    [InlineData("me@a.b", " ", "noPassword")]
    [InlineData("a@.b", "x", "accountNameTooShort")]
    [InlineData("1912345678", "x", "invalidPhone")]
    [InlineData("091234567890123", "x", "invalidPhone")]
    [InlineData("me.example", "x", "invalidEmail")]
    [InlineData("me@example", "x", "invalidEmail")]
    [InlineData("a@b.c", "x", "email: a@b.c")]
    [InlineData("0912345678", "x", "phoneNumber: 0912345678")]
    [InlineData("84918765432", "x", "phoneNumber: 84918765432")]
    public void aRegistrationIsCheckedBeforeItIsSent(string account, string password, string answer)
    {
        fill(account, password);
        host.run(login.checkRegister);
        Assert.Contains(answer, message());
    }

    [Fact]
    public void theTypedPasswordReachesTheServerAsItWasTypedAndIsRemembered()
    {
        host.run(() => login.focusIndex = 0);
        host.type("Player01@a.b");
        host.key(Engine.Keys.tab);
        host.type("Abc-1@x");
        host.key(Engine.Keys.enter);
        Assert.IsType<ServerListScreen>(GameCanvas.currentScreen);

        host.run(() => GameCanvas.serverListScreen.perform(3, null));
        Assert.Equal(["Player01@a.b", "Abc-1@x", "1.0"], request(-29, 0));
        Assert.True(Char.awaitingMap);

        host.run(() => login.saveRememberChoice());
        Assert.Equal(("player01@a.b", "Abc-1@x"), host.run(() => (RecordStore.loadString("acc"), RecordStore.loadString("pass"))));
    }

    [Fact]
    public void aPasswordTypedRightAfterTheTabKeyLandsInItsField()
    {
        host.run(() => login.focusIndex = 0);
        host.keyDown(Engine.Keys.tab);
        host.type("Abc");
        Assert.Equal(("", "Abc"), (login.accountField.text, login.passwordField.text));
    }

    [Fact]
    public void keysReachNothingUnderTheMenuAndTheWaitScreen()
    {
        fill("me@a.b", "Abc");
        host.run(login.showMenu);
        Assert.True(host.stepUntil(() => !GameCanvas.menu.isSliding()));
        host.key(Engine.Keys.right);
        edit();
        Assert.Equal(1, GameCanvas.menu.selected);
        host.run(GameCanvas.menu.drop);

        host.run(() => GameCanvas.startWaitDlg());
        edit();
        host.key(Engine.Keys.enter);
        Assert.IsType<LoginScreen>(GameCanvas.currentScreen);

        void edit()
        {
            host.key(Engine.Keys.backspace);
            host.type("z");
            Assert.Equal("me@a.b", login.accountField.text);
        }
    }

    [Fact]
    public void aServerHearsWhoCallsBeforeAQuickLogin()
    {
        host.run(() =>
        {
            LoginScreen.storeAccount("me@a.b", "Abc");
            GameCanvas.serverListScreen.selectServer();
            GameCanvas.serverListScreen.show();
            GameCanvas.serverListScreen.perform(3, null);
        });
        server.accept();
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
        server.giveKey([0]);
        Assert.Equal([2, 0], new[] { server.receive().payload[0], server.receive().payload[0] });
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("refused by a plain message")]
    [InlineData("lost with the line")]
    [InlineData("cut off between two records")]
    [InlineData("accepted before the line is lost", true)]
    [InlineData("unknown until the next login", true)]
    public void onlyAnAcceptedRegistrationReplacesTheRememberedAccount(string end, bool isAccepted = false)
    {
        host.run(() =>
        {
            LoginScreen.storeAccount("old@a.b", "Old");
            AccountServers.add("home:1");
        });
        fill("new@a.b ", " New");
        host.run(() => login.perform(4000, null));
        Assert.Equal(["new@a.b", "New", "", "a"], request(-29, 1));
        Assert.Equal("new@a.b", host.run(() => RecordStore.loadString("acc")));
        host.run(() => login.perform(4000, null)); // once more, on a slow line
        switch (end)
        {
            case "refused": server.send(1, 0, 0, 1, (byte)'!'); break;
            case "accepted before the line is lost":
                server.send(1, 1);
                Assert.True(host.waitUntil(() => Char.awaitingMap)); // the login follows by itself
                host.run(() => Controller.gI().onDisconnected(isMainSession: true));
                break;
            case "cut off between two records":
                host.run(() => RecordStore.saveString("acc", ""));
                host.restart();
                break;
            case "unknown until the next login":
                host.restart();
                host.run(() => Controller.gI().onDisconnected(isMainSession: true));
                host.step();
                break;
            case "lost with the line": host.run(() => Controller.gI().onDisconnected(isMainSession: true)); break;
            default: server.send(-26, 0, 1, (byte)'!'); break;
        }
        Assert.True(host.waitUntil(() => !GameCanvas.msgDlg.showSpinner));
        Assert.Equal(isAccepted ? ("new@a.b", "New", false) : ("old@a.b", "Old", true),
            host.run(() => (RecordStore.loadString("acc"), RecordStore.loadString("pass"), AccountServers.has("home:1"))));
    }

    [Fact]
    public void whoseRememberedPasswordIsLostTypesItIntoItsField()
    {
        host.run(() =>
        {
            RecordStore.saveString("acc", "me@a.b");
            GameCanvas.serverListScreen.show();
            GameCanvas.serverListScreen.perform(3, null);
        });
        host.step();
        host.type("Abc");
        Assert.Equal(("me@a.b", "Abc"), (login.accountField.text, login.passwordField.text));
    }

    [Fact]
    public void aGuestAccountBelongsToItsServer()
    {
        host.run(() => RecordStore.saveString("userAo0", "guest7"));
        host.run(login.doLogin);
        Assert.Equal(["guest7", "a", "1.0"], request(-29, 0));
        Assert.True(login.isGuest);

        host.run(() => { ServerListScreen.selectedIndex = 1; login.doLogin(); });
        Assert.False(login.isGuest);
    }

    /// <summary>What is stored, what the player chooses, and what the client says before it does so.</summary>
    [Theory]
    [InlineData("guest7", "", "new game", nameof(TextTable.changeAccountWarning))]
    [InlineData("guest7", "me@a.b", "new game", nameof(TextTable.changeAccountWarning))]
    [InlineData("", "me@a.b", "new game", nameof(TextTable.accountTypedAgain))]
    [InlineData("guest7", "", "account", nameof(TextTable.changeAccountWarning))]
    [InlineData("", "me@a.b", "account", "")]
    public void whoeverWouldLoseAnAccountIsAsked(string guest, string account, string choice, string question)
    {
        host.run(() =>
        {
            RecordStore.saveString("userAo0", guest);
            LoginScreen.storeAccount(account, "x");
            GameCanvas.serverListScreen.show();
            if (choice == "new game")
                GameCanvas.serverListScreen.perform(10100, null);
            else
                GameCanvas.serverListScreen.perform(7, null);
        });
        if (choice == "account")
        {
            fill("new@a.b", "Abc");
            host.key(Engine.Keys.enter);
        }
        Assert.Equal(question, message());
        host.key(Engine.Keys.f1);
        Assert.Equal(choice == "account" ? "new@a.b" : account, host.run(() => RecordStore.loadString("acc")));
        Assert.Null(GameCanvas.currentDialog);
        Assert.Equal(choice == "account", host.run(() => GameCanvas.currentScreen is ServerListScreen));
    }

    [Fact]
    public void aNewGameAsksAlsoWhenAnotherWindowHasGotTheGuest()
    {
        host.run(() =>
        {
            GameCanvas.serverListScreen.show();
            RecordStore.saveString("userAo0", "guest7");
            GameCanvas.serverListScreen.perform(3, null);
        });
        Assert.Equal(nameof(TextTable.changeAccountWarning), message());
    }

    [Fact]
    public void aNewGuestWhoMustWaitIsNotLoggedInAsSomebodyElse()
    {
        host.run(() =>
        {
            LoginScreen.storeAccount("me@a.b", "Abc");
            LoginScreen.giveAccountHere();
            GameCanvas.serverListScreen.perform(10101, null);
        });
        server.send(-101, new Bytes().u("guest7").toArray());
        server.send(122, 0, 1);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == 1));
        host.step(2 * Main.StepsPerSecond);
        Assert.Equal(["guest7", "guest7"], new[] { request(-29, 0)[0], request(-29, 0)[0] });
    }

    [Theory]
    [InlineData(false, "guest7")]
    [InlineData(true, "")]
    public void anAccountTakesTheGuestsPlaceOnlyWhenThePlayerHasAgreed(bool isAsked, string left)
    {
        host.run(() =>
        {
            RecordStore.saveString("userAo0", "guest7");
            LoginScreen.storeAccount("me@a.b", "Abc");
        });
        if (isAsked)
        {
            fill("me@a.b", "Abc");
            host.key(Engine.Keys.enter);
            host.key(Engine.Keys.f1);
        }
        host.run(() =>
        {
            GameCanvas.serverListScreen.show();
            GameCanvas.serverListScreen.perform(3, null);
        });
        Assert.Equal("me@a.b", request(-29, 0)[0]);
        server.send(-28, 4, 1, 1, 1, 1, 0, 0);
        Assert.True(host.waitUntil(() => LoginScreen.dataPending));
        Assert.Equal(left, host.run(() => RecordStore.loadString("userAo0")));
    }

    [Fact]
    public void aLostLineIsToldAndLeadsBackToTheServerList()
    {
        host.run(() => RecordStore.saveString("userAo0", "guest7"));
        host.run(login.doLogin);
        Thread.Sleep(520); // younger links count as failed
        host.run(() => GameCanvas.startYesNoDlg("Buy it?", 8887, 5, 8882, null));
        server.hangUp();
        server.Dispose();
        Assert.True(host.waitUntil(() => GameCanvas.currentScreen is ServerListScreen));
        host.step(100);
        Assert.False(Char.awaitingMap);
        Assert.StartsWith("lostConnection", message());
        Assert.Same(GameCanvas.msgDlg, GameCanvas.currentDialog);
    }

    /// <summary>Longer than the client bears a silence that nobody has announced.</summary>
    [Fact]
    public void aServerCanSendThePlayerToAnotherAndLetHimWaitThere()
    {
        const int seconds = 20;
        using var next = new ScriptedServer();
        host.run(() =>
        {
            ServerListScreen.parseServerList($"One:127.0.0.1:{server.port}:1,Two:127.0.0.1:{next.port}:1,1,0");
            LoginScreen.storeAccount("me@a.b", "Abc");
            LoginScreen.giveAccountHere();
        });
        server.send(48, 1);
        Assert.True(host.waitUntil(() => next.hasCaller));
        next.accept().giveKey([0]);
        Assert.True(host.waitUntil(() => Char.awaitingMap));
        next.send(122, 0, seconds);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == seconds));
        for (int i = 0; i <= seconds; i++)
        {
            host.pass(1000);
            host.step(Main.StepsPerSecond);
        }

        host.run(() => MainSession.gI().sendMessage(new Message(99)));
        var logins = new List<string>();
        for (var (command, payload) = next.receive(); command != 99; (command, payload) = next.receive())
            if (command == -29 && payload[0] == 0)
                logins.Add(new ByteReader(payload[1..].toSbyteArray()).readUTF());
        Assert.Equal(["me@a.b", "me@a.b"], logins);
    }

    /// <summary>The player presses "Play" before the client has noticed it, or just after.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void aLoginAtTheVeryEndOfTheIdleLinkGoesOverTheNextOne(int steps)
    {
        host.run(() =>
        {
            ServerListScreen.holdResources(1);
            LoginScreen.storeAccount("me@a.b", "Abc");
            GameCanvas.serverListScreen.show();
        });
        host.step();
        Thread.Sleep(520); // younger links count as failed
        server.hangUp();
        while (host.run(MainSession.gI().isConnected))
            Thread.Sleep(1);
        host.step(steps);
        host.key(Engine.Keys.enter);
        server.accept().giveKey([3]);
        Assert.Equal(["me@a.b", "Abc", "1.0"], request(-29, 0));
        Assert.True(host.run(() => GameCanvas.currentScreen is LoginScreen && Char.awaitingMap));
    }

    [Fact]
    public void theSecondSessionsLossDoesNotHideThatOfTheFirst()
    {
        host.run(() =>
        {
            Controller.gI().onDisconnected(isMainSession: true);
            Controller.gI().onDisconnected(isMainSession: false);
        });
        host.step(2);
        Assert.IsType<ServerListScreen>(GameCanvas.currentScreen);
    }
}
