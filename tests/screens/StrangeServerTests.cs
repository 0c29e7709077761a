namespace Quorvane.Tests;

/// <summary>Somebody plays at home, visits another server once, and both send lists of servers as they like.</summary>
[Collection("client")]
public sealed class StrangeServerTests : IDisposable
{
    readonly ClientHost host;
    readonly ScriptedServer home = new(), stranger = new();

    public StrangeServerTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            ServerListScreen.holdResources(1);
            ServerListScreen.parseServerList($"Home:127.0.0.1:{home.port}:1,Stranger:127.0.0.1:{stranger.port}:1,1,0");
        });
        takeCall(home);
    }

    public void Dispose()
    {
        host.run(() => MainSession.gI().close());
        home.Dispose();
        stranger.Dispose();
    }

    void takeCall(ScriptedServer server)
    {
        Assert.True(host.waitUntil(() => server.hasCaller), "nobody calls");
        server.accept().giveKey([3]);
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
        server.sendLong(-74, 0, 0, 0, 0, 1);
        Assert.True(host.waitUntil(() => GameCanvas.currentScreen is ServerListScreen && ServerListScreen.resourcesReady));
    }

    void goTo(ScriptedServer server)
    {
        host.run(() => GameCanvas.serverPickScreen.perform(100 + Array.FindIndex(ServerListScreen.servers, entry => entry.port == server.port), null));
        takeCall(server);
    }

    void store(string account) => host.run(() =>
    {
        if (account == "guest7")
            RecordStore.saveString("userAo0", account);
        else
            LoginScreen.storeAccount(account, "Abc");
    });

    void play() => host.run(() =>
    {
        GameCanvas.serverListScreen.show();
        GameCanvas.serverListScreen.perform(3, null);
    });

    void sendList(ScriptedServer server, string entries, bool pinned = false)
    {
        host.run(() => ServerListScreen.listText = "");
        server.send(-29, new Bytes().b(2).u(entries + ",1,0").b(0, pinned ? 1 : 0).toArray());
        Assert.True(SpinWait.SpinUntil(() => MainSession.gI().waitingMessages > 0, 20_000)); // read before the news that the link is open
        Assert.True(host.waitUntil(() => ServerListScreen.listText != ""));
    }

    /// <summary>The names with which the client has logged in there.</summary>
    string logins(ScriptedServer server)
    {
        host.run(() => MainSession.gI().sendMessage(new Message(99)));
        var names = new List<string>();
        for (var (command, payload) = server.receive(); command != 99; (command, payload) = server.receive())
            if (command == -29 && payload[0] == 0)
                names.Add(new ByteReader(payload[1..].toSbyteArray()).readUTF());
        return string.Join(' ', names);
    }

    /// <summary>Whatever it says before: that there is only the other one, that it is the other one, or the other is here.</summary>
    [Theory]
    [InlineData("", "guest7")]
    [InlineData("Home:127.0.0.1:{0}:1", "guest7")]
    [InlineData("Stranger:127.0.0.1:{0}:1", "guest7")]
    [InlineData("Home:127.0.0.1:{1}:1", "guest7")]
    [InlineData("", "me@a.b")]
    [InlineData("Home:127.0.0.1:{0}:1", "me@a.b")]
    [InlineData("Stranger:127.0.0.1:{0}:1", "me@a.b")]
    public void aStrangerHearsNeitherThePasswordNorAGuestsNameAndTakesNoneAway(string list, string account)
    {
        store(account);
        play();
        Assert.Equal(account, logins(home));

        goTo(stranger);
        if (list != "")
            sendList(stranger, string.Format(list, home.port, stranger.port));
        if (account == "me@a.b")
            stranger.send(-101, new Bytes().u("new guest").toArray());
        stranger.send(-102, 1);
        stranger.send(1, 1);
        stranger.send(122, 0, 1);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == 1));
        host.run(() => GameCanvas.currentScreen = GameCanvas.getLoginScreen()); // where the time runs out
        host.step(2 * Main.StepsPerSecond);
        stranger.send(-28, new Bytes().b(4, 1, 1, 1, 1, 0, 0).toArray()); // "you are logged in"
        Assert.True(host.waitUntil(() => LoginScreen.dataPending));
        Assert.Equal("", logins(stranger));

        goTo(home);
        play();
        Assert.Equal(account, logins(home));
    }

    [Fact]
    public void whoHadAnotherAccountOfThePlayerDoesNotHearTheNextOne()
    {
        store("once@a.b");
        goTo(stranger);
        play();
        Assert.Equal("once@a.b", logins(stranger));
        goTo(home);
        store("me@a.b");
        play();
        Assert.Equal("me@a.b", logins(home));

        goTo(stranger);
        stranger.send(-102, 1);
        stranger.send(122, 0, 1);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == 1));
        Assert.Equal("", logins(stranger));
    }

    /// <summary>It calls itself home, calls home something else, or means itself where home's own list has another server.</summary>
    [Theory]
    [InlineData("Home:127.0.0.1:{1}:1")]
    [InlineData("Stranger:127.0.0.1:{1}:1,h\u200Bome :localhost:{1}:1")]
    [InlineData("Other:127.0.0.1:{0}:2,Stranger:127.0.0.1:{1}:1")]
    public void aStrangersListIsNoTrap(string list)
    {
        store("me@a.b");
        play();
        goTo(stranger);
        sendList(stranger, string.Format(list, home.port, stranger.port));
        Assert.Equal([("Home", 1), ("Stranger", 1)], ServerListScreen.servers.Select(entry => (entry.name, (int)entry.language)));

        goTo(home);
        home.send(48, 1);
        takeCall(stranger);
        host.step(4 * Main.StepsPerSecond); // until it would log in by itself
        Assert.Equal("", logins(stranger));
    }

    [Fact]
    public void whoChoosesAServerIsSentToNoOther()
    {
        home.send(48, 1);
        Assert.True(host.waitUntil(() => MainSession.gI().server.port == home.port && !MainSession.gI().isReady));
        host.run(() => GameCanvas.serverPickScreen.perform(100, null));
        host.step(4 * Main.StepsPerSecond);
        Assert.Equal(home.port, MainSession.gI().server.port);
    }

    [Fact]
    public void aStrangerTakesNeitherTheAccountNorTheWayHomeNorItsNews()
    {
        store("me@a.b");
        play();
        goTo(stranger);
        sendList(stranger, $"Stranger:127.0.0.1:{stranger.port}:1", pinned: true);
        stranger.send(-92, 5);
        string entries = string.Concat(Enumerable.Repeat($"Stranger:127.0.0.1:{stranger.port}:1,", 200)); // more than can be stored
        stranger.send(-29, new Bytes().b(2).u(entries + "1,0").b(0, 0).toArray());
        stranger.send(122, 0, 9);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == 9));
        host.restart();
        takeCall(stranger);
        goTo(home);
        play();
        Assert.Equal("me@a.b", logins(home));
        sendList(home, $"Home:127.0.0.1:{home.port}:1,New:127.0.0.1:1:1");
        Assert.Contains(ServerListScreen.servers, entry => entry.name == "New");
    }

    /// <summary>Its name is all that it takes to play the hero, and the server isn't listed any more.</summary>
    [Fact]
    public void aStrangerHearsNoGuestThatWaitsForItsServer()
    {
        string list = $"Home:127.0.0.1:{home.port}:1,Stranger:127.0.0.1:{stranger.port}:1";
        host.run(() =>
        {
            ServerListScreen.parseServerList($"{list},Old:127.0.0.2:1:1,1,0");
            RecordStore.saveString("userAo2", "guest7");
            ServerListScreen.parseServerList($"{list},1,0");
        });
        goTo(stranger);
        sendList(stranger, $"Old:127.0.0.1:{stranger.port}:1");
        play();
        Assert.Equal("", logins(stranger));
    }

    /// <summary>Whoever names a server to try it out has not given it the account.</summary>
    [Fact]
    public void aServerOfTheCommandLineIsAStrangerToo()
    {
        store("me@a.b");
        play();
        Assert.Equal("me@a.b", logins(home));
        host.restart(options: ["--server", $"Stranger:127.0.0.1:{stranger.port}:1"]);
        takeCall(stranger);
        stranger.send(-92, 5);
        stranger.send(122, 0, 9);
        Assert.True(host.waitUntil(() => LoginScreen.retrySeconds == 9));
        Assert.Equal("me@a.b", host.run(() => LoginScreen.storedAccount().account));
    }

    /// <summary>The next lost line closed the game.</summary>
    [Fact]
    public void whatAServerLeavesHalfDoneEndsWithItsLink()
    {
        goTo(stranger);
        stranger.sendLong(-74, new Bytes().b(2).u("/x1/a.png").i(1).b(0).toArray());
        Assert.True(host.waitUntil(() => Controller.resourceUpdateActive));
        goTo(home);
        host.run(() => Controller.gI().onDisconnected(isMainSession: true));
        host.step();
        Assert.NotEqual(TextTable.errorRestart, host.run(() => string.Join(' ', GameCanvas.msgDlg.lines)));
    }

    [Theory]
    [InlineData("guest7")]
    [InlineData("me@a.b")]
    public void aServerThatSaidWhereItMovesIsFoundThereWhenItHasGone(string account)
    {
        store(account);
        play();
        Assert.Equal(account, logins(home));
        using var next = new ScriptedServer();
        sendList(home, $"Stranger:127.0.0.1:{stranger.port}:1,Home:localhost:{next.port}:1");
        host.restart();
        takeCall(home); // as long as somebody is there
        host.run(() => MainSession.gI().close());
        home.Dispose();
        host.restart();
        Assert.True(host.waitUntil(() => MainSession.gI().server.port == next.port));
        Assert.True(SpinWait.SpinUntil(() => !MainSession.gI().isConnecting(), 20_000));
        next.accept().giveKey([3]);
        sendList(next, $"Home:localhost:{next.port}:1");
        play();
        Assert.Equal(account, logins(next));
    }

    /// <summary>Everybody calls himself "localhost", and where another hero waits the two would have one place.</summary>
    [Theory]
    [InlineData("127.0.0.2:1", "127.0.0.3:1", "", true)]
    [InlineData("far.example:1", "localhost:1", "", false)]
    [InlineData("127.0.0.2:1", "127.0.0.3:1", "guest7", false)]
    [InlineData("127.0.0.2:1", "127.0.0.3:1", "me@a.b", false)]
    public void aServerThatHasGoneIsNotSoughtAtEveryAddressThatItNamed(string found, string named, string hero, bool isSought)
    {
        Assert.Equal(isSought, host.run(() =>
        {
            ServerListScreen.parseServerList($"Home:{found}:1,Other:{named}:1,1,0");
            if (hero == "guest7")
                RecordStore.saveString("userAo1", hero);
            else if (hero != "")
                AccountServers.add(named);
            MovedServer.remember(found, named);
            return MovedServer.tryNamedAddress();
        }));
    }

    /// <summary>A server may know itself by another address or name than its players do, or not list itself at all.</summary>
    [Theory]
    [InlineData("Home:localhost:{0}:1")]
    [InlineData("Renamed:127.0.0.1:{0}:1")]
    [InlineData("Stranger:127.0.0.1:{1}:1")]
    [InlineData("Stranger:127.0.0.1:{1}:1,Home:game.example:{0}:1")]
    public void aNewGuestsHeroIsFoundAgain(string list)
    {
        list = string.Format(list, home.port, stranger.port);
        sendList(home, list);
        play();
        Assert.Equal("", logins(home));
        home.send(-101, new Bytes().u("guest7").toArray());
        sendList(home, list); // late, and once more
        Assert.Equal("guest7", logins(home));

        host.restart();
        takeCall(home);
        play();
        Assert.Equal("guest7", logins(home));
    }
}
