using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>The player stands in a living world, with all its tables and pictures, when the server turns hostile.</summary>
[Collection("client")]
public sealed class HostileWorldTests : IDisposable
{
    static readonly int[] keys = ['1', '2', '3', '4', '5', 'b', 'e', 'q', 'r', Keys.up, Keys.down, Keys.left, Keys.right, Keys.enter, Keys.tab, Keys.escape];

    readonly ClientHost host;
    readonly ServerTalk server;
    readonly Practice.WorldFiles pictures = new(Path.Combine(AppContext.BaseDirectory, "world"));

    /// <summary>All that the practice server sent on the way into its world.</summary>
    readonly List<(int command, byte[] payload)> road = [];

    readonly (int command, byte[] payload)[] samples = [.. SampleMessages.all.Select(sample => (sample.command, sample.payload.toArray()))];

    /// <summary>Keeps the messages and passes them on.</summary>
    sealed class Listener(IMessageHandler client, List<(int command, byte[] payload)> road) : IMessageHandler
    {
        public void onMessage(Message message)
        {
            road.Add((message.command, message.reader.buffer.toByteArray()));
            client.onMessage(message);
        }

        public void onNext(Message message) => client.onNext(message);
        public bool isHolding() => client.isHolding();
        public void onStateChange(bool isMainSession, bool isConnecting) => client.onStateChange(isMainSession, isConnecting);

        public void onSecondServer(bool isMainSession, string host, int port, bool enabled) =>
            client.onSecondServer(isMainSession, host, port, enabled);

        public void onConnectOK(bool isMainSession) => client.onConnectOK(isMainSession);
        public void onConnectionFail(bool isMainSession) => client.onConnectionFail(isMainSession);
        public void onDisconnected(bool isMainSession) => client.onDisconnected(isMainSession);
    }

    public HostileWorldTests(ClientHost host)
    {
        this.host = host;
        using (var player = new PracticePlayer(host))
        {
            player.server.readyName = "Long Phu";
            host.run(() => MainSession.gI().setHandler(new Listener(Controller.gI(), road)));
            player.untilInWorld("Long Phu");
            player.until(() => Monster.templates[0].sprite?.image != null, "a painted monster");
        }
        server = new ServerTalk(host, isStarted: true);
        host.run(() =>
        {
            MainSession.gI().setHandler(Controller.gI());
            GameMidlet.openAddress = _ => true;
        });
        enter();
    }

    public void Dispose() => server.Dispose();

    /// <summary>From wherever the client is, onto the small map with everybody on it.</summary>
    void enter()
    {
        if (!MainSession.gI().isConnected())
            server.connect();
        (int command, byte[] payload) = road.First(message => message.command == -82);
        server.says(command, payload);
        SampleMessages.enterMap(server);
        for (int i = 0; i < 3; i++)
        {
            frame();
            sendPictures();
        }
    }

    void frame()
    {
        host.step();
        host.paint();
    }

    /// <summary>What the client has asked for while painting.</summary>
    void sendPictures()
    {
        foreach (string request in server.requests().Where(request => request.StartsWith("-67 ")))
        {
            int id = Convert.ToInt32(request[4..], 16);
            server.says(-67, new Bytes().i(id).blob(pictures.picture(DrawContext.zoomLevel, "icon", id) ?? Practice.WorldFiles.noPicture));
        }
    }

    static bool isInGame() => GameCanvas.currentScreen is GameScreen && !Char.awaitingMap;

    /// <summary>The player tries this and that meanwhile.</summary>
    void play(Attacker attacker)
    {
        int x = attacker.next(GameCanvas.screenWidth), y = attacker.next(GameCanvas.screenHeight), key = keys[attacker.next(keys.Length)];
        switch (attacker.next(7))
        {
            case 0: host.press(x, y); break;
            case 1: host.release(x, y); break;
            case 2: host.tap(x, y); break;
            case 3: host.keyDown(key); break;
            case 4: host.keyUp(key); break;
            case 5: host.move(x, y); break;
            case 6: host.run(() => GameCanvas.panel.open(attacker.next(PanelTypes.count))); break;
        }
    }

    /// <summary>The server has come to its senses: the player is well on a new map, walks and chats.</summary>
    void expectAWorkingGame()
    {
        foreach (int key in keys)
            host.keyUp(key);
        host.release(0, 0);
        if (!host.run(isInGame))
            enter();
        server.says(-42, SampleMessages.points);
        server.says(-24, SampleMessages.map);
        server.says(-28, SampleMessages.tiles);
        Assert.Equal((100, 300), (Char.myCharacter().hp, Char.myCharacter().cx));
        for (int i = 0; i < 20 && ((SpeechPopup.current ?? SpeechPopup.modal) != null || GameCanvas.currentDialog != null); i++)
        {
            host.key(Keys.escape);
            host.step(10);
        }
        // a list that the server opened leads back to others, and closes in the end; the smith may be at work
        for (int i = 0; i < 12 && GameCanvas.panel.isShown; i++)
        {
            host.step(20);
            host.key(Keys.f1 + 1);
            host.step(10);
        }

        // a form or the album is left open for whoever comes to a new map
        if (GameCanvas.currentScreen is not GameScreen)
            host.key(Keys.escape);

        host.keyDown(Keys.right);
        Assert.True(host.stepUntil(() => Char.myCharacter().cx > 360), "the player can't walk");
        host.keyUp(Keys.right);

        server.requests();
        host.run(() => ChatInputPopup.getInstance().lastSendTime = 0); // two lines are a second apart
        host.tap(GameScreen.chatButtonX + 17, GameScreen.chatButtonY + 17);
        host.type("Hello");
        host.key(Keys.enter);
        Assert.Contains("44 000548656C6C6F", server.requests());
    }

    void expectAShortLog()
    {
        Assert.Distinct(server.faults);
        Assert.InRange(server.faults.Length, 1, 400);
        Assert.Equal(["key", "records"], Directory.GetFileSystemEntries(host.dataFolder).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void messagesCutAtAnyByteAreBorne()
    {
        int count = 0;
        foreach ((int command, byte[] payload) in road.DistinctBy(message => (message.command, message.payload.Length)).Concat(samples))
        {
            host.run(() =>
            {
                // pictures are cut at a thousand places
                for (int length = 0; length < payload.Length; length += 1 + payload.Length / 1000)
                {
                    server.says(command, payload[..length]);
                    if (++count % 50 == 0)
                        frame();
                }
            });
            server.says(command, payload);
            if (!host.run(isInGame))
                enter();
        }
        expectAWorkingGame();
        expectAShortLog();
    }

    [Fact]
    public void damagedMessagesOfEveryKindAreBorne()
    {
        attack(seed: 1, messages: 50_000, messagesPerFrame: 100);
        expectAShortLog();
    }

    void attack(int seed, int messages, int messagesPerFrame)
    {
        var attacker = new Attacker(seed);
        long before = GC.GetTotalMemory(true);
        for (int i = 0; i < messages; i += messagesPerFrame)
        {
            if (!host.run(isInGame))
                enter();
            host.run(() =>
            {
                for (int j = 0; j < messagesPerFrame; j++)
                {
                    (int command, byte[] payload) = attacker.next(50) == 0 ? road[attacker.next(road.Count)] : samples[attacker.next(samples.Length)];
                    server.says(command, attacker.damage(payload));
                }
                play(attacker);
                frame();
            });
        }
        expectAWorkingGame();
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 20_000_000);
    }
}
