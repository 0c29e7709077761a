using System.Runtime.InteropServices;
using Quorvane.Engine;
using SDL;

namespace Quorvane.Tests;

[Collection("client")]
public class MainTests(ClientHost host)
{
    /// <summary>Notes what reaches a screen, and which pointer flags each step saw.</summary>
    sealed class Recorder : Screen
    {
        public readonly List<int> keys = [];
        public readonly List<string> pointer = [];

        public override void keyHook(int code) => keys.Add(code);

        public override void updateKey()
        {
            if (GameCanvas.isPointerDown || GameCanvas.isPointerClick)
                pointer.Add((GameCanvas.isPointerDown ? "down" : "up") + $" {GameCanvas.px},{GameCanvas.py}");
        }
    }

    Recorder startRecorder(int width = 1024, int height = 600)
    {
        host.start(width, height);
        var screen = new Recorder();
        host.run(() =>
        {
            GameCanvas.endDlg();
            screen.switchToMe();
        });
        return screen;
    }

    [Theory]
    [InlineData('a', false, 97)]
    [InlineData('a', true, 97)]
    [InlineData('2', false, 50)]
    [InlineData('2', true, 64)]
    [InlineData('-', true, 95)]
    [InlineData(Keys.up, false, -1)]
    [InlineData(Keys.enter, false, -5)]
    [InlineData(Keys.f1 + 1, false, -22)]
    [InlineData(Keys.escape, false, null)]
    [InlineData(Keys.f1 + 4, false, null)]
    public void eachKeyArrivesAsItsOwnCode(int key, bool shift, int? code)
    {
        var screen = startRecorder();
        host.key(key, shift);
        Assert.Equal(code == null ? [] : [code.Value], screen.keys);
    }

    [Fact]
    public void tapsShorterThanAStepArePressAndReleaseEach()
    {
        var screen = startRecorder();
        for (int i = 0; i < 2; i++)
        {
            host.press(100, 50);
            host.release(100, 50);
        }
        host.step(5);
        Assert.Equal(["down 100,50", "up 100,50", "down 100,50", "up 100,50"], screen.pointer);
    }

    /// <summary>Else the hero runs on for seconds after his key was let go.</summary>
    [Fact]
    public void noReleaseWaitsForRepeatsThatComeFasterThanSteps()
    {
        startRecorder();
        host.keyDown(Keys.right);
        for (int i = 0; i < 60; i++)
        {
            host.run(() => Main.window.push(new InputEvent(InputKind.keyDown) { key = Keys.right, repeat = true }));
            if (i % 2 == 0)
                host.step();
        }
        Assert.True(GameCanvas.keyHold[KeySlot.right]);
        host.keyUp(Keys.right);
        host.step();
        Assert.False(GameCanvas.keyHold[KeySlot.right]);
    }

    [Fact]
    public void aResizedWindowLeavesTheGameItsSizeAndThePointerItsAim()
    {
        var screen = startRecorder();
        host.run(() => Main.window.resizeWindow(1500, 600));
        host.press(300, 200);
        host.step();
        host.paint();
        Assert.Equal(["down 300,200"], screen.pointer);
        Assert.Equal((1024, 600, 1024 * 600 * 4), host.run(() => (Main.window.width, Main.window.height, Main.window.readPixels().Length)));
    }

    /// <summary>What the desktop's bar leaves free, its scale, and the window's height.</summary>
    [Theory]
    [InlineData(1366, 728, 1, 600)]
    [InlineData(1920, 1030, 1.25f, 900)]
    [InlineData(1920, 1008, 1.5f, 900)]
    [InlineData(3840, 2064, 2, 1200)]
    [InlineData(1366, 718, 1.25f, 600)]
    [InlineData(1920, 984, 2, 856)]
    public void aWindowOpensAsLargeAsOtherProgramsAndWithItsTitleBarOnTheScreen(int roomWidth, int roomHeight, float scale, int height) =>
        Assert.Equal(height, (int)(600 * Engine.Window.scaleFor(1024, 600, roomWidth, roomHeight, scale)));

    [Theory]
    [InlineData(1918, 1055, "1918x1055 480x264")]
    [InlineData(700, 1055, "960x1055 240x264")]
    public void aStartTakesTheSizeThatTheDesktopGrantsAndTheZoomThatWasAskedFor(int width, int height, string sizes)
    {
        host.start(1920, 1080);
        string granted = host.run(() =>
        {
            Main.reset();
            var client = new Main();
            client.start(StartOptions.parse(["--data", host.dataFolder, "--window", "1920x1080"]), offScreen: true);
            Main.window.resizeWindow(width, height);
            while (GameMidlet.gameCanvas == null)
                client.step();
            return $"{Main.window.width}x{Main.window.height} {GameCanvas.screenWidth}x{GameCanvas.screenHeight}";
        });
        Assert.Equal(sizes, granted);
    }

    [DllImport("SDL3", EntryPoint = "SDL_GetDesktopDisplayMode")]
    static extern IntPtr desktopMode(SDL_DisplayID display);

    /// <summary>How many pixels a point of a window's size has. There is no setting for a desktop off the screen, so this writes where SDL looks.</summary>
    static void setDensity(float density) => Marshal.WriteInt32(desktopMode(SDL3.SDL_GetPrimaryDisplay()),
        (int)Marshal.OffsetOf<SDL_DisplayMode>(nameof(SDL_DisplayMode.pixel_density)), BitConverter.SingleToInt32Bits(density));

    [Fact]
    public void onADenseScreenThePictureHasAsManyPixelsAsTheWindow()
    {
        host.start();
        host.run(() => setDensity(2));
        try
        {
            host.restart(1024, 600);
            Assert.Equal((2048, 1200), host.run(() => (Main.window.width, Main.window.height)));
        }
        finally
        {
            host.run(() => setDensity(1));
        }
    }

    /// <summary>The laptop has come to another screen since.</summary>
    [Fact]
    public void aNewerProgramAtAnotherZoomAsksForPicturesAndForNothingElse()
    {
        host.start(1024, 600);
        host.run(() =>
        {
            LoginScreen.storeAccount("me@a.b", "secret");
            RecordStore.saveString("userAo2", "guest7");
            RecordStore.saveInt("isPlaySound", 0);
            RecordStore.saveString("ResVersion", "5");
            RecordStore.saveInt("lastZoomlevel", DrawContext.zoomLevel);
        });
        host.restart(1024, 600);
        Assert.Equal(5, host.run(ServerListScreen.heldResources));

        // the record of the version asks once more, as after an update
        host.run(() => RecordStore.saveInt(GameMidlet.version, 0));
        host.restart(1920, 1080);
        Assert.Equal(("me@a.b", "secret", "guest7", 0, -1), host.run(() => (RecordStore.loadString("acc"), RecordStore.loadString("pass"),
            RecordStore.loadString("userAo2"), RecordStore.loadInt("isPlaySound"), ServerListScreen.heldResources())));
    }

    [Fact]
    public void aDamagedInstallationStartsAndNamesWhatIsBroken()
    {
        string folder = Directory.CreateTempSubdirectory("quorvane-damaged").FullName;
        var lines = new StringWriter();
        byte[] font = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "fonts/OpenSans_SemiCondensed-Bold.ttf"));
        Directory.CreateDirectory(folder + "/fonts");
        Directory.CreateDirectory(folder + "/res/x2/mainImage");
        File.WriteAllBytes(folder + "/fonts/OpenSans_SemiCondensed-Bold.ttf", font[..40000]);
        File.WriteAllText(folder + "/res/x2/mainImage/btn0left.png", "no picture");
        File.WriteAllText(folder + "/settings.json", "{ \"defaultHost\": ");

        host.start(prepare: () => (ResourceLoader.root, ErrorLog.output) = (folder, lines));
        host.step(5);
        host.paint();
        Assert.Equal(20, host.run(() => GameCanvas.loadImage("/mainImage/btn0left.png") == null ? TextFont.mainFont.getHeight() + 8 : 0));
        foreach (string name in new[] { "OpenSans_SemiCondensed-Bold.ttf", "OpenSans_SemiCondensed-SemiBold.ttf", "btn0left.png", "btn0mid.png", "settings.json" })
            Assert.Single(lines.ToString().Split('\n'), line => line.Contains(name));
        Directory.Delete(folder, true);
    }

    sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }

    [Fact]
    public void anErrorThatCannotBeWrittenDownIsBorne()
    {
        host.start(options: ["--debug"], prepare: () => ErrorLog.output = new FullDisk());
        host.step(5);
        host.run(() => ErrorLog.once("step", new InvalidOperationException()));
    }

    [Fact]
    public void aServerCanOpenNothingButWebPages()
    {
        host.start();
        var opened = new List<string>();
        host.run(() =>
        {
            GameMidlet.openAddress = url =>
            {
                opened.Add(url);
                return true;
            };
            foreach (string url in new[] { "https://quorvane.example/a b", "file:///etc/passwd", "calc.exe", "javascript:alert(1)", "" })
                GameMidlet.platformRequest(url);
        });
        Assert.Equal(["https://quorvane.example/a%20b"], opened);
    }
}
