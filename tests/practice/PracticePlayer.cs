using System.Net.Sockets;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Somebody who plays on a practice server of their own: sees what is on the screen, and has a mouse and a keyboard.</summary>
sealed class PracticePlayer : IDisposable
{
    public readonly ClientHost host;
    readonly string folder = Directory.CreateTempSubdirectory("quorvane-server").FullName;
    public readonly Transcript serverOutput = new();

    /// <summary>What the server has told so far, each request included.</summary>
    public string serverTold => serverOutput.ToString();

    public PracticeServer server { get; private set; } = null!;
    public Door door { get; private set; } = null!;

    readonly Transcript clientOutput = new();

    /// <summary>For the panel's lists.</summary>
    public PanelHand hand => field ??= new PanelHand(this);

    /// <summary>Between client and server, when it was asked for.</summary>
    public readonly Line? line;

    public PracticePlayer(ClientHost host, int language = Practice.Text.English, bool hasLine = false, int width = 1024, int height = 600)
    {
        this.host = host;
        startServer(new Door(0, language, "Practice"));
        line = hasLine ? new Line(door.port) : null;
        host.start(width, height, options);
        ErrorLog.output = clientOutput;
    }

    /// <summary>What should never happen, on either side.</summary>
    public string[] faults => [.. server.log.faults, .. clientOutput.clientFaults];

    string[] options => ["--server", $"{door.name}:127.0.0.1:{line?.port ?? door.port}:{door.language}"];

    /// <summary>Port 0 is any free one that a server list can hold.</summary>
    void startServer(Door wanted)
    {
        while (true)
        {
            door = wanted.port != 0 ? wanted : wanted with { port = Random.Shared.Next(20_000, 32_000) };
            try
            {
                server = new PracticeServer(folder, serverOutput, door);
                server.log.isDetailed = true;
                return;
            }
            catch (SocketException) when (wanted.port == 0)
            {
                // taken
            }
        }
    }

    public void restartServer() => startServer(door);

    /// <summary>Ends the program and starts it again, with the records it left.</summary>
    public void restartClient()
    {
        host.run(() => MainSession.gI().close());
        host.restart(options: options);
        ErrorLog.output = clientOutput;
    }

    /// <summary>The link ends, and both sides have noticed: until then the server takes whoever comes back for somebody at another window.</summary>
    public void loseLine()
    {
        Player lost = ask(p => p);
        onServer(p => p.session.connection.Dispose());
        until(() => !isInWorld(lost), "the server's farewell");
        untilMessage(TextTable.lostConnection.Trim());
    }

    bool isInWorld(Player player)
    {
        lock (server.sync)
            return server.world.players.Contains(player);
    }

    public void Dispose()
    {
        host.run(() => MainSession.gI().close());
        line?.Dispose();
        server.Dispose();
        ErrorLog.reset();
        Directory.Delete(folder, true);
    }

    /// <summary>Plays on until it is so; a test that waits too long ends with what the screen shows.</summary>
    public void until(Func<bool> condition, string what, int seconds = 60)
    {
        for (long end = Environment.TickCount64 + seconds * 1000; !host.run(condition);)
        {
            if (Environment.TickCount64 > end)
                Assert.Fail($"Waited for {what}, but see {host.run(look)}\n{serverOutput}\nThe client says:\n{clientOutput}");
            int told = serverOutput.GetStringBuilder().Length;
            play(1);
            // whoever has just been asked has an answer coming
            Thread.Sleep(serverOutput.GetStringBuilder().Length == told ? 0 : 2);
        }
    }

    /// <summary>Plays on for so many steps, as fast as it goes.</summary>
    public void play(int steps)
    {
        for (; steps > 0; steps--)
        {
            host.step();
            host.paint(); // a blow moves on when it is painted
        }
    }

    /// <summary>The same for what the server knows of the one player in its world.</summary>
    public void untilServer(Func<Player, bool> condition, string what, int seconds = 60) => until(() => ask(condition), what, seconds);

    /// <summary>Asks the server about the one who came first, or tells it something.</summary>
    public T ask<T>(Func<Player, T> question)
    {
        lock (server.sync)
            return question(server.world.players.MinBy(player => player.id)!);
    }

    /// <summary>Changes something on the server for the same one.</summary>
    public void onServer(Action<Player> change) => ask(player =>
    {
        change(player);
        return 0;
    });

    /// <summary>What a player would say of the screen.</summary>
    static string look()
    {
        var buttons = visibleButtons().Select(button => $"[{button.caption}]");
        return $"{GameCanvas.currentScreen?.GetType().Name} \"{message()}\" {string.Join(' ', buttons)}";
    }

    /// <summary>The text of the open message box.</summary>
    public static string message() => GameCanvas.currentDialog == GameCanvas.msgDlg ? string.Join(' ', GameCanvas.msgDlg.lines) : "";

    public void untilMessage(string part) => until(() => message().Contains(part), $"a message with \"{part}\"");

    public void untilInWorld(string name) =>
        until(() => GameCanvas.currentScreen is GameScreen && !Char.awaitingMap && Char.myCharacter().name == name, name + " in the world");

    /// <summary>Plays a hero who needs no creation, as the launcher's --play does.</summary>
    public void enterAs(string name = "Nang Som")
    {
        server.readyName = name;
        untilInWorld(name);
        untilServer(p => p.isPresent, "the hero on the map");
    }

    static IEnumerable<CommandButton> visibleButtons()
    {
        var screen = GameCanvas.currentScreen;
        List<CommandButton?> all = GameCanvas.currentDialog is { } dialog ? [dialog.left, dialog.center, dialog.right] : [screen?.left, screen?.center, screen?.right];
        if (GameCanvas.currentDialog == null && screen is ServerListScreen servers)
            all.AddRange(ServerListScreen.resourcesReady ? servers.buttons : new[] { ServerListScreen.dataButton });
        return all.OfType<CommandButton>().Where(button => !string.IsNullOrEmpty(button.caption));
    }

    /// <summary>A double click on a point of the map: strike, talk or pick up what is there.</summary>
    public void useOnMap(int x, int y)
    {
        var (left, top) = host.run(() => (GameScreen.camX, GameScreen.camY));
        host.doubleTap(x - left, y - top);
    }

    /// <summary>Clicks on a button by its caption, as soon as it can be seen.</summary>
    public void click(Func<string> caption)
    {
        until(() => find(caption()) != null, $"the button \"{caption()}\"");
        var (x, y) = host.run(() => middleOf(find(caption())!));
        host.tap(x, y);
    }

    static CommandButton? find(string caption) => visibleButtons().FirstOrDefault(button => button.caption == caption);

    static (int x, int y) middleOf(CommandButton button)
    {
        if (button.y != 0)
            return (button.x + button.w / 2, button.y + button.h / 2);
        int half = Screen.commandWidth / 2, width = GameCanvas.screenWidth;
        Screen screen = GameCanvas.currentScreen!;
        return (button == screen.left ? half : button == screen.right ? width - half : width / 2, GameCanvas.screenHeight - Screen.commandHeight / 2);
    }

    /// <summary>Chooses from the row of squares that slides up from below.</summary>
    public void choose(Func<string> caption)
    {
        until(() => GameCanvas.menu is { showing: true } menu && !menu.isSliding() && indexOf(caption()) >= 0, $"the menu with \"{caption()}\"");
        var (x, y) = host.run(() => (GameCanvas.menu.menuX + (indexOf(caption()) * 2 + 1) * GameCanvas.menu.itemWidth / 2, GameCanvas.menu.menuY + 30));
        host.tap(x, y);
    }

    /// <summary>Turns the pages, and no key more: it would begin the next talk.</summary>
    public void endTalk() => until(() =>
    {
        if (SpeechPopup.current == null)
            return true;
        if (GameCanvas.gameTick % 10 == 0)
            host.key(Engine.Keys.enter);
        return false;
    }, "the end of the talk");

    static int indexOf(string caption)
    {
        var items = GameCanvas.menu.items;
        for (int i = 0; i < items.size(); i++)
            if (items.elementAt(i)!.caption == caption)
                return i;
        return -1;
    }

    /// <summary>Into the two fields of the login screen, the first of which has the focus; empty before.</summary>
    public void typeAccount(string account, string password)
    {
        until(() => GameCanvas.currentScreen is LoginScreen && GameCanvas.currentDialog == null && !GameCanvas.menu.showing, "the login screen");
        host.step(5); // nobody types faster
        host.type(account);
        host.key(Engine.Keys.tab);
        host.type(password);
        host.key(Engine.Keys.enter);
    }

    /// <summary>From the start to the choice of server and account; downloads what is missing.</summary>
    public void openServerList()
    {
        until(() => GameCanvas.currentScreen is ServerListScreen, "the server list");
        if (!host.run(() => ServerListScreen.resourcesReady))
            click(() => TextTable.download);
        until(() => ServerListScreen.resourcesReady && ServerListScreen.connectState == ServerListScreen.Connected, "a connected server list");
    }

    /// <summary>Does what the screen offers, as somebody does who just wants to play; true in the world.</summary>
    public bool pressOn(string name)
    {
        if (GameCanvas.currentScreen is GameScreen && !Char.awaitingMap && GameCanvas.currentDialog == null)
            return Char.myCharacter().name == name;
        if (message() is not "" and var text && text == TextTable.errorRestart)
        {
            restartClient();
            return false;
        }
        if (Char.awaitingMap || WaitBox.isWaiting || GameCanvas.currentDialog == GameCanvas.msgDlg && GameCanvas.msgDlg.showSpinner)
            return false;
        if (GameCanvas.currentDialog == null && GameCanvas.currentScreen is CreateCharacterScreen)
        {
            if (CreateCharacterScreen.nameField.text == "")
                host.type(name);
            host.key(Engine.Keys.enter);
        }
        else if (visibleButtons().FirstOrDefault() is { } button && button.caption != TextTable.cancelDownload)
        {
            var (x, y) = middleOf(button);
            host.tap(x, y);
        }
        return false;
    }

    public void createCharacter(string name)
    {
        until(() => GameCanvas.currentScreen is CreateCharacterScreen, "the creation screen");
        host.type(name);
        host.key(Engine.Keys.enter);
    }
}
