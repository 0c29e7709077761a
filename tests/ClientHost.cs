using System.Collections.Concurrent;
using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>Tests that run the client share this one: they never run side by side.</summary>
[CollectionDefinition("client", DisableParallelization = true)]
public class ClientCollection : ICollectionFixture<ClientHost>;

/// <summary>
/// Runs the client in a window that isn't there. Everything of the client happens on one thread named "Main";
/// the operations here go there by themselves, other code goes through run.
/// </summary>
public sealed class ClientHost : IDisposable
{
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    Main? client;

    /// <summary>Records of the client that runs; a new one for each start.</summary>
    public string dataFolder { get; private set; } = "";

    public ClientHost()
    {
        thread = new Thread(runWork) { Name = "Main", IsBackground = true };
        thread.Start();
    }

    void runWork()
    {
        foreach (var action in work.GetConsumingEnumerable())
            action();
    }

    public void Dispose()
    {
        run(() => Main.window?.Dispose());
        work.CompleteAdding();
        thread.Join();
        deleteData();
    }

    /// <summary>
    /// Starts the client anew, with empty records, up to its first screen. Pass prepare to write records before it looks at them.
    /// </summary>
    public void start(int width = 1024, int height = 600, string[]? options = null, Action? prepare = null)
    {
        deleteData();
        dataFolder = Directory.CreateTempSubdirectory("quorvane").FullName;
        run(() =>
        {
            Main.reset();
            SecretBox.keyFile = Path.Combine(dataFolder, "key");
            RecordStore.useDataFolder(dataFolder);
            Main.mainThreadName = Thread.CurrentThread.Name;
            prepare?.Invoke();
            restartProgram(width, height, options);
        });
    }

    /// <summary>Ends the program and starts it again with the records it left.</summary>
    public void restart(int width = 1024, int height = 600, string[]? options = null) => run(() =>
    {
        Main.reset();
        SecretBox.keyFile = Path.Combine(dataFolder, "key");
        restartProgram(width, height, options);
    });

    /// <summary>Runs on the client's thread and hands on what it throws.</summary>
    public void run(Action action) => run(() =>
    {
        action();
        return true;
    });

    public T run<T>(Func<T> action)
    {
        if (Thread.CurrentThread == thread)
            return action();
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        work.Add(() =>
        {
            try
            {
                done.SetResult(action());
            }
            catch (Exception e)
            {
                done.SetException(e);
            }
        });
        return done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Input and messages, then a fixed step; as often as wanted.</summary>
    public void step(int count = 1) => run(() =>
    {
        for (int i = 0; i < count; i++)
        {
            client!.receive();
            client.step();
        }
    });

    /// <summary>Steps until it holds; false after the given number of steps.</summary>
    public bool stepUntil(Func<bool> condition, int maxSteps = 300)
    {
        for (int i = 0; i < maxSteps; i++)
        {
            if (run(condition))
                return true;
            step();
        }
        return run(condition);
    }

    /// <summary>Steps until other threads have made it so, however slow the machine is; false after 20 seconds.</summary>
    public bool waitUntil(Func<bool> condition)
    {
        for (long end = Environment.TickCount64 + 20_000; !run(condition);)
        {
            if (Environment.TickCount64 > end)
                return false;
            step();
            Thread.Sleep(1);
        }
        return true;
    }

    /// <summary>By so much the client's clock has been put forward.</summary>
    long ahead;
    (InputEvent input, long time) lastAct;

    /// <summary>The client's time stands still, but for what pass adds, until the next start.</summary>
    public void stopClock() => run(() =>
    {
        long now = SystemUtil.currentTimeMillis() - ahead;
        SystemUtil.clock = () => now + ahead;
    });

    public void pass(int millis)
    {
        stopClock();
        run(() => { ahead += millis; });
    }

    public void paint() => run(() => { client!.paint(); });

    /// <summary>Draws something of one's own in place of the game's frame; shot and pixel then show it.</summary>
    public void draw(Action<DrawContext> painting) => run(() =>
    {
        Main.window.beginFrame();
        var g = new DrawContext();
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        painting(g);
        Main.window.present();
    });

    // The player. Positions are logical pixels.

    public void press(int x, int y) => act(new InputEvent(InputKind.pointerDown) { x = device(x), y = device(y) });
    public void release(int x, int y) => push(new InputEvent(InputKind.pointerUp) { x = device(x), y = device(y) });
    public void move(int x, int y) => push(new InputEvent(InputKind.pointerMove) { x = device(x), y = device(y) });

    /// <summary>Press, a step, release, a step.</summary>
    public void tap(int x, int y)
    {
        press(x, y);
        step();
        release(x, y);
        step();
    }

    /// <summary>Two taps at the same moment, however slow the machine is.</summary>
    public void doubleTap(int x, int y)
    {
        var clock = SystemUtil.clock;
        stopClock();
        tap(x, y);
        tapAgain(x, y);
        run(() => SystemUtil.clock = clock);
    }

    /// <summary>Engine codes: a character in lower case or one of Keys.</summary>
    public void keyDown(int key, bool shift = false) => act(new InputEvent(InputKind.keyDown) { key = key, shift = shift });
    public void keyUp(int key, bool shift = false) => push(new InputEvent(InputKind.keyUp) { key = key, shift = shift });

    /// <summary>Down, a step, up, a step.</summary>
    public void key(int key, bool shift = false)
    {
        keyDown(key, shift);
        step();
        keyUp(key, shift);
        step();
    }

    /// <summary>Once more the key that was pressed last, as somebody does who hammers it.</summary>
    public void hammer(int key)
    {
        push(new InputEvent(InputKind.keyDown) { key = key });
        step();
        push(new InputEvent(InputKind.keyUp) { key = key });
        step();
    }

    /// <summary>Once more a tap where the last one was, as the second of a double click.</summary>
    public void tapAgain(int x, int y)
    {
        push(new InputEvent(InputKind.pointerDown) { x = device(x), y = device(y) });
        step();
        release(x, y);
        step();
    }

    /// <summary>Text as the keyboard layout or an input method delivers it, then a step.</summary>
    public void type(string text)
    {
        push(new InputEvent(InputKind.text) { text = text });
        step();
    }

    /// <summary>0xRRGGBB of the last frame; device pixels.</summary>
    public int pixel(int x, int y) => run(() =>
    {
        var pixels = Main.window.readPixels();
        int i = (y * Main.window.width + x) * 4;
        return pixels[i] << 16 | pixels[i + 1] << 8 | pixels[i + 2];
    });

    /// <summary>Saves the last frame as PNG.</summary>
    public void shot(string path) => run(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, Png.encode(Main.window.readPixels(), Main.window.width, Main.window.height));
    });

    void restartProgram(int width, int height, string[]? options)
    {
        var clock = SystemUtil.clock;
        SystemUtil.clock = () => clock() + ahead;
        client = new Main();
        client.start(StartOptions.parse(["--data", dataFolder, "--window", $"{width}x{height}", .. options ?? []]), offScreen: true);
        // nobody listens there, even while a practice server runs on this machine
        ServerListScreen.listText = "Nobody:127.0.0.1:1:0,0,0";
        for (int i = 0; i < 10; i++)
            client.step();
        GameMidlet.port = 1;
    }

    void push(InputEvent input) => run(() => Main.window.push(input));

    /// <summary>Somebody acts: they have seen what there is, and rest for more than half a second before they press the same again.</summary>
    void act(InputEvent input) => run(() =>
    {
        const int Rest = 600;
        if (input == lastAct.input)
            ahead += Math.Max(0, lastAct.time + Rest - SystemUtil.currentTimeMillis());
        lastAct = (input, SystemUtil.currentTimeMillis());
        Sight.look();
        push(input);
    });

    static float device(int logical) => (logical + 0.5f) * DrawContext.zoomLevel;

    void deleteData()
    {
        if (dataFolder != "" && Directory.Exists(dataFolder))
            Directory.Delete(dataFolder, true);
    }
}
