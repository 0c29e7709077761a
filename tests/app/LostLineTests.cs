namespace Quorvane.Tests;

/// <summary>A guest plays on the first of two servers, with Auto Login on, and the line is lost.</summary>
[Collection("client")]
public sealed class LostLineTests : IDisposable
{
    readonly ClientHost host;
    readonly ScriptedServer home = new(), other = new();
    /// <summary>The age of a link: a younger one counts as failed.</summary>
    long linkClock;
    /// <summary>What the client has noticed, so that its time doesn't run ahead of the network.</summary>
    int losses;

    public LostLineTests(ClientHost host)
    {
        this.host = host;
        host.start(options: ["--server", $"Home:127.0.0.1:{home.port}:1,Other:127.0.0.1:{other.port}:1"]);
        host.stopClock();
        ErrorLog.output = new Transcript { listener = line => losses += line == "disconnect" ? 1 : 0 };
        host.run(() =>
        {
            MainSession.gI().clock = () => Volatile.Read(ref linkClock);
            ServerListScreen.holdResources(1);
            RecordStore.saveString("userAo0", "guest7");
        });
        takeCall(home);
        host.run(() =>
        {
            AutoReviveAndPickup.autoLogin.toggle();
            SmallWorld.map(40, ".", ".", ".", "=");
            GameScreen.getInstance().switchToMe();
        });
    }

    public void Dispose()
    {
        host.run(() => MainSession.gI().close());
        ErrorLog.reset();
        home.Dispose();
        other.Dispose();
    }

    void takeCall(ScriptedServer server)
    {
        Assert.True(host.waitUntil(() => server.hasCaller), "nobody calls");
        server.accept().giveKey([3]);
        host.run(() => ServerListScreen.resourcesReady = false);
        server.sendLong(-74, 0, 0, 0, 0, 1); // a silent one would be given up
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected && ServerListScreen.resourcesReady));
    }

    void loseLine(ScriptedServer server)
    {
        Volatile.Write(ref linkClock, linkClock + 1000);
        losses = 0;
        server.hangUp();
        Assert.True(host.waitUntil(() => losses > 0));
        host.step(); // back to the server list
    }

    /// <summary>What the server is asked within so many seconds of the client's time; a login with its name and kind.</summary>
    string requests(ScriptedServer server, int seconds = 60)
    {
        for (int i = 0; i < seconds; i++)
        {
            host.pass(1000);
            host.step(5);
        }
        host.run(() => MainSession.gI().sendMessage(new Message(99)));
        string all = "";
        for (var (command, payload) = server.receive(); command != 99; (command, payload) = server.receive())
            all += $"{command}/{payload.FirstOrDefault()} "
                + (command == -29 && payload[0] == 0 ? new ByteReader(payload[1..].toSbyteArray()).readUTF() + payload[^1] : "");
        return all;
    }

    [Fact]
    public void theGuestComesBackByItself()
    {
        host.run(() => GameCanvas.panel.openPlayerList("Top", [], true)); // it tells the server when it closes
        loseLine(home);
        takeCall(home);
        Assert.Equal("-29/2 -29/0 guest71", requests(home, seconds: 1));
        Assert.Null(GameCanvas.currentDialog);
    }

    /// <summary>As it may while it starts anew.</summary>
    [Fact]
    public void aServerThatTakesTheCallInSilenceIsCalledAgain()
    {
        loseLine(home);
        Assert.True(host.waitUntil(() => home.hasCaller));
        home.accept();
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
        host.pass(16_000);
        takeCall(home);
        Assert.Equal("-29/2 -29/0 guest71", requests(home, seconds: 1));
    }

    [Fact]
    public void anotherServerHearsNothingOfTheHero()
    {
        host.run(() => LoginScreen.storeAccount("me@a.b", "Abc"));
        loseLine(home);
        host.run(() => GameCanvas.serverPickScreen.perform(101, null));
        takeCall(other);
        Assert.Equal("-29/2 ", requests(other));
    }

    [Fact]
    public void whoLogsOutCanChangeTheAccount()
    {
        host.run(() => GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen));
        takeCall(home);
        Assert.Equal("-29/2 ", requests(home));
    }

    [Fact]
    public void whoOpensTheLoginFormAfterALossIsLeftToTypeThere()
    {
        home.Dispose();
        Assert.True(host.waitUntil(() => GameCanvas.currentScreen is LoginScreen), "no try");
        Assert.True(host.waitUntil(() => GameCanvas.currentScreen is ServerListScreen), "no way back");
        host.run(() => GameCanvas.serverListScreen.perform(7, null));
        for (int i = 0; i < 5; i++)
        {
            host.pass(30_000);
            host.step();
            Assert.True(host.run(() => GameCanvas.currentScreen is LoginScreen && !Char.awaitingMap && !MainSession.gI().isConnected()));
        }
    }

    [Fact]
    public void aServerThatHangsUpAgainAndAgainIsCalledLessAndLess()
    {
        host.run(AutoReviveAndPickup.autoLogin.toggle);
        loseLine(home);
        var calls = new List<int>();
        for (int second = 0; second < 120; second++)
        {
            host.step(2);
            if (host.run(MainSession.gI().isConnected))
            {
                calls.Add(second);
                takeCall(home);
                loseLine(home);
            }
            host.pass(1000);
        }
        Assert.Equal([0, 10, 30, 70], calls);
    }

    [Fact]
    public void aLineThatIsLostAtADoorLeavesTheNextOneAlone()
    {
        host.run(() => (AutoReviveAndPickup.autoLogin.isOn, Char.waitingMapChange) = (false, true));
        loseLine(home);
        takeCall(home);
        Assert.Equal("-29/2 ", requests(home)); // its player thinks about it
        Assert.IsType<ServerListScreen>(GameCanvas.currentScreen);
    }

    [Fact]
    public void whyTheServerHungUpIsReadAlsoWhileMessagesWait()
    {
        host.run(() => FlyingShip.add(new FlyingShip(300, 120, 0, 1, arriving: 0, isMe: true, kind: 0)));
        home.send(-26, new Bytes().u("Somebody else plays").toArray());
        loseLine(home);
        Assert.Equal("Somebody else plays", host.run(() => string.Join(' ', GameCanvas.msgDlg.lines)));
    }

    [Fact]
    public void aPlaceThatNeverComesIsALostLineButAnyOtherAnswerIsNot()
    {
        host.run(WaitBox.startWait);
        passInSilence(14);
        Assert.True(host.run(() => WaitBox.isWaiting));
        passInSilence(2);
        Assert.Equal((false, true), host.run(() => (WaitBox.isWaiting, MainSession.gI().isConnected())));

        passInSilence(100);
        host.run(() => Char.waitingMapChange = true);
        passInSilence(10);
        long before = host.run(() => MainSession.gI().receivedBytes);
        home.write([5, 1]); // a message that takes its time
        Assert.True(host.waitUntil(() => MainSession.gI().receivedBytes > before));
        host.step();
        passInSilence(14);
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
        passInSilence(2);
        Assert.StartsWith(TextTable.lostConnection, host.run(() => string.Join(' ', GameCanvas.msgDlg.lines)));
        takeCall(home);

        void passInSilence(int seconds)
        {
            host.pass(seconds * 1000);
            host.step(2);
        }
    }
}
