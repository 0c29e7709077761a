namespace Quorvane.Tests;

[Collection("client")]
public sealed class ServerListTests
{
    readonly ClientHost host;

    public ServerListTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    [Fact]
    public void aListIsReadStoredAndFoundAgain()
    {
        host.run(() => ServerListScreen.parseServerList("First one:127.0.0.1:1:1,Second:127.0.0.1:65535:2,2,1"));
        check();
        host.restart();
        host.run(ServerListScreen.loadServerList);
        check();

        void check()
        {
            Assert.Equal([("First one", 1, 1), ("Second", 65535, 2)], ServerListScreen.servers.Select(server => (server.name, (int)server.port, (int)server.language)));
            Assert.Equal((1, "Second", TextTable.INDONESIAN), (ServerListScreen.selectedIndex, LoginScreen.serverName, TextTable.language));
        }
    }

    [Fact]
    public void theChoiceAndTheGuestsFollowTheirServersThroughEachList()
    {
        host.run(() =>
        {
            take("A:127.0.0.1:1:1,B:127.0.0.1:2:1,C:127.0.0.1:3:1");
            for (int i = 0; i < 3; i++)
                RecordStore.saveString("userAo" + i, "guest of " + "ABC"[i]);
            RecordStore.saveServerLink("127.0.0.1:2"); // played on B
            take("C:127.0.0.1:9:1,New:127.0.0.1:8:1,Renamed:127.0.0.1:2:2");
        });
        Assert.Equal(("Renamed", TextTable.INDONESIAN), (ServerListScreen.getSelectedName(), TextTable.language));
        Assert.Equal("guest of C||guest of B", guests());

        host.restart();
        host.run(() => take("New:127.0.0.1:8:1,A:127.0.0.1:1:1,Renamed:127.0.0.1:2:2"));
        Assert.Equal("|guest of A|guest of B", guests());
        host.run(() => take("Back:127.0.0.1:3:1")); // where C was
        Assert.Equal("guest of C", guests().Split('|')[0]);

        host.restart();
        host.run(() =>
        {
            RecordStore.saveString("userAo0", "guest of New");
            RecordStore.saveData("userAoServers", new sbyte[40]); // as a power cut leaves it
            take("New:127.0.0.1:8:1,A:127.0.0.1:1:1,Renamed:127.0.0.1:2:2");
        });
        Assert.Equal("guest of New|guest of A|guest of B", guests());

        host.run(() =>
        {
            RecordStore.saveString("userAo0", ""); // given up
            take("A:127.0.0.1:1:1,Renamed:127.0.0.1:2:2");
            take("A:127.0.0.1:1:1,Renamed:127.0.0.1:2:2,New:127.0.0.1:8:1");
        });
        Assert.Equal("guest of A|guest of B|", guests());

        static void take(string servers) => ServerListScreen.parseServerList(servers + ",1,0");
        string guests() => host.run(() => string.Join('|', Enumerable.Range(0, 3).Select(i => RecordStore.loadString("userAo" + i))));
    }

    [Fact]
    public void clearedDataCostNobodyTheGuest()
    {
        const int deleteData = 15;
        host.run(() =>
        {
            ServerListScreen.parseServerList("A:127.0.0.1:1:1,1,0");
            RecordStore.saveString("userAo0", "guest of A");
            RecordStore.saveInt("another record", 1);
            GameCanvas.serverListScreen.perform(deleteData, null);
        });
        host.restart();
        host.run(() => ServerListScreen.parseServerList("New:127.0.0.1:8:1,A:127.0.0.1:1:1,1,0"));
        Assert.Equal(("", "guest of A", -1), host.run(() => (RecordStore.loadString("userAo0"), RecordStore.loadString("userAo1"), RecordStore.loadInt("another record"))));
    }

    /// <summary>A laptop that comes and goes between two screens would ask for the download at every start.</summary>
    [Fact]
    public void eachSizeOfPicturesIsDownloadedOnce()
    {
        host.restart(1024, 600);
        host.run(() => ServerListScreen.holdResources(7));
        host.restart(1536, 900);
        Assert.Equal(-1, host.run(ServerListScreen.heldResources));
        host.run(() => ServerListScreen.holdResources(8));
        host.restart(1024, 600);
        Assert.Equal(7, host.run(ServerListScreen.heldResources));
    }

    /// <summary>It knew of one size only.</summary>
    [Fact]
    public void whatAnOlderProgramDownloadedStaysAfterADownloadOfAnotherSize()
    {
        host.restart(1024, 600);
        host.run(() =>
        {
            RecordStore.saveString("ResVersion", "7");
            RecordStore.saveInt("lastZoomlevel", DrawContext.zoomLevel);
        });
        host.run(() => RecordStore.saveInt(GameMidlet.version, 0)); // an update
        host.restart(1536, 900);
        host.run(() => ServerListScreen.holdResources(8));
        host.restart(1024, 600);
        Assert.Equal(7, host.run(ServerListScreen.heldResources));
    }

    [Fact]
    public void whoNamedAServerKeepsIt()
    {
        host.start(options: ["--server", "Mine:127.0.0.1:5:1"]);
        host.run(() =>
        {
            ServerListScreen.loadServerList();
            Controller.gI().onMessage(new Message(-29, new Bytes().b(2).u("Other:127.0.0.1:6:0,0,0").b(0, 0).toArray().toSbyteArray()));
        });
        Assert.Equal("Mine", ServerListScreen.servers.Single().name);
    }

    [Theory]
    [InlineData("")]
    [InlineData("0,0")]
    [InlineData("a:127.0.0.1:1:0,b:127.0.0.1:2,0,0")]
    [InlineData("a:127.0.0.1:1:3,0,0")]
    [InlineData("a:127.0.0.1:99999:0,0,0")]
    [InlineData("a:127.0.0.1:1:0,zero,0")]
    public void aFaultyListLeavesTheOldOneWhole(string text)
    {
        host.run(() => ServerListScreen.parseServerList("Old:127.0.0.1:7:1,1,0"));
        host.run(() => Assert.ThrowsAny<Exception>(() => ServerListScreen.parseServerList(text)));
        Assert.Equal(("Old", 7, TextTable.ENGLISH), (ServerListScreen.servers.Single().name, ServerListScreen.servers.Single().port, TextTable.language));
    }

    [Fact]
    public void aDamagedStoredListGivesWayToTheBuiltInOne()
    {
        host.run(() =>
        {
            RecordStore.saveData("QVlink2", [0, 5, 0, 1]);
            ServerListScreen.loadServerList();
        });
        Assert.Single(ServerListScreen.servers);
        Assert.Equal(GameMidlet.host, ServerListScreen.servers[0].host);
    }

    [Theory]
    [InlineData(-1, -1, new[] { 1, 2 })] // any server of the list's language
    [InlineData(0, -1, new[] { 0 })]
    [InlineData(0, 2, new[] { 2 })]
    [InlineData(3, 12, new[] { 3 })]
    [InlineData(-1, 12, new[] { 1, 2 })]
    [InlineData(9, 12, new[] { 1, 2 })]
    public void theChoiceLiesInsideTheList(int listDefault, int stored, int[] allowed)
    {
        host.run(() =>
        {
            RecordStore.saveInt("svselect", stored);
            ServerListScreen.parseServerList($"a:127.0.0.1:1:0,b:127.0.0.1:1:1,c:127.0.0.1:1:1,d:127.0.0.1:1:2,1,{listDefault}");
        });
        Assert.Contains(ServerListScreen.selectedIndex, allowed);
        Assert.Equal(ServerListScreen.selectedIndex, host.run(() => RecordStore.loadInt("svselect")));
    }

    [Fact]
    public void aListFromTheCommandLineIsNotStored()
    {
        host.start(options: ["--server", "Mine:127.0.0.1:5:1"]);
        host.run(ServerListScreen.loadServerList);
        Assert.Equal("Mine", ServerListScreen.servers.Single().name);
        Assert.Null(host.run(() => RecordStore.loadData("QVlink2")));
    }

    /// <summary>With a message, and the others to choose from.</summary>
    void expectServerList()
    {
        Assert.Equal(TextTable.connectFail, host.run(() => string.Join(' ', GameCanvas.msgDlg.lines)));
        host.key(Engine.Keys.enter);
        Assert.True(host.run(() => GameCanvas.currentScreen is ServerPickScreen && GameCanvas.currentDialog == null));
    }

    [Fact]
    public void whenNothingAnswersAtTheStartThePlayerMayChoose()
    {
        Assert.True(host.waitUntil(() => GameCanvas.currentDialog != null));
        expectServerList();
    }

    void startWithSilentServer(ScriptedServer server)
    {
        host.start(options: ["--server", $"Mute:127.0.0.1:{server.port}:1,Other:127.0.0.1:1:1"]);
        host.stopClock();
        Assert.True(host.waitUntil(() => server.hasCaller));
        server.accept();
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
    }

    [Fact]
    public void aServerThatSaysNothingLocksNobodyOut()
    {
        using var server = new ScriptedServer();
        startWithSilentServer(server);
        host.pass(14_000);
        host.step(3);
        Assert.Null(GameCanvas.currentDialog);
        host.pass(2_000);
        host.step();
        expectServerList();
        Assert.False(host.run(MainSession.gI().isConnected));
    }

    /// <summary>On a slow machine the greeting is read before the news that the link is open, and just when the player taps.</summary>
    [Fact]
    public void aGreetingCostsNeitherTheTapNorTheLink()
    {
        using var server = new ScriptedServer();
        startWithSilentServer(server);
        host.run(() => ServerListScreen.holdResources(1));
        greet();
        host.pass(16_000);
        host.step();
        Assert.True(host.run(() => GameCanvas.currentScreen is ServerListScreen && GameCanvas.currentDialog == null));

        CommandButton button = GameCanvas.serverListScreen.buttons[^1];
        host.press(button.x + 9, button.y + 9);
        host.step();
        host.release(button.x + 9, button.y + 9);
        greet();
        Assert.IsType<ServerPickScreen>(GameCanvas.currentScreen);

        void greet() => host.run(() =>
        {
            Controller.connectOKPending.raise(isMainSession: true);
            Main.main!.receive();
            Controller.gI().onMessage(new Message(-74, new Bytes().b(0).i(1).toArray().toSbyteArray()));
            Main.main.step();
        });
    }

    /// <summary>"Clear data" stands where other screens have their way back.</summary>
    [Theory]
    [InlineData(Engine.Keys.f1 + 1, true)]
    [InlineData(Engine.Keys.escape, false)]
    public void theRightButtonOfTheStartScreenIsNoWayBack(int key, bool asksToClearData)
    {
        host.run(() =>
        {
            ServerListScreen.resourcesReady = true;
            GameCanvas.serverListScreen.show();
        });
        host.step();
        host.key(key);
        Assert.Equal(asksToClearData, host.run(() => GameCanvas.currentDialog != null));
    }

    [Fact]
    public void escapeLeavesTheWaitForALoginThenTheChoiceOfServers()
    {
        using var server = new ScriptedServer();
        startWithSilentServer(server);
        host.run(() =>
        {
            LoginScreen.storeAccount("mai@hill.example", "secret");
            LoginScreen.giveAccountHere();
            GameCanvas.getLoginScreen().switchToMe();
        });
        host.key(Engine.Keys.escape);
        host.run(() => GameCanvas.getLoginScreen().doLogin());
        host.step(2);
        Assert.True(host.run(() => Char.awaitingMap));
        host.key(Engine.Keys.escape);
        Assert.Equal((true, false, false), host.run(() => (GameCanvas.currentScreen is ServerPickScreen, Char.awaitingMap, MainSession.gI().isConnected())));
        host.step(20); // a hammered key reaches nothing new
        host.key(Engine.Keys.escape);
        Assert.True(host.run(() => GameCanvas.currentScreen is ServerListScreen));
    }
}
