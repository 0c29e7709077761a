/*
 * Measures a screen that draws the same scenery, buttons and text in each frame, so that runs can
 * be compared. The large window comes first, then the same client at twice the size, then a second
 * client at 1024 x 600, whose idle load is taken last. Both clients keep their records in one
 * temporary folder, deleted at the end.
 */
using System.Diagnostics;

namespace Quorvane.Bench;

/// <summary>What a frame costs: a start screen full of things, at 1024 x 600 with the software renderer.</summary>
static class FrameFigures
{
    const int Count = 600;

    public static void measure(Table table)
    {
        string data = Directory.CreateTempSubdirectory("quorvane-bench").FullName;
        var (large, _) = Frames.measure(start(data, "1920x1080"), Count);
        table.add("full start screen at 1920 x 1080: tick and paint, median", Frames.median(large), "ms");
        Main.window.resizeWindow(3840, 2160);
        (large, _) = Frames.measure(Main.main!, Count / 4);
        // A quarter of the frames, 150, are timed here.
        table.add("the same in a window of twice the size", Frames.median(large), "ms", 33);

        var client = start(data, "1024x600");
        var (times, bytes) = Frames.measure(client, Count);
        table.add("full start screen: tick and paint, median", Frames.median(times), "ms", 4);
        table.add("full start screen: allocated for a frame", bytes / 1000, "kB", 4);
        table.add("full start screen: processor while idle", processorShare(client), "s a second", 0.15);
        Directory.Delete(data, true);
    }

    /// <summary>
    /// The dialog is closed and the screen replaced after the client's first frames, so those don't
    /// count as part of the full screen.
    /// </summary>
    static Main start(string data, string size)
    {
        var client = Frames.start(data, size);
        GameCanvas.endDlg();
        new FullScreen().switchToMe();
        return client;
    }

    /// <summary>The real loop at its real pace.</summary>
    static double processorShare(Main client)
    {
        const double Seconds = 5;
        // loop runs until quitRequested is set, which this timer does from another thread after
        // five seconds. The flag is cleared afterwards, or a later loop would find it still set.
        using var end = new Timer(_ => Main.quitRequested = true, null, TimeSpan.FromSeconds(Seconds), Timeout.InfiniteTimeSpan);
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        client.loop();
        Main.quitRequested = false;
        // Time of all threads of the process, per second: 0.75 s of work in 5 s gives 0.15, the
        // limit in the table.
        return (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / Seconds;
    }

    /// <summary>Background, 10 buttons and 40 lines of text.</summary>
    sealed class FullScreen : Screen
    {
        readonly CommandButton[] buttons = new CommandButton[10];
        readonly string[] lines = new string[40];

        public FullScreen()
        {
            LoginScreen.showScenery();
            GameCanvas.loadBG(Main.bgId);
            // Two rows of five: button 7 sits at x 20 + 2 * 90 = 200 and y 230 + 30 = 260.
            for (int i = 0; i < buttons.Length; i++)
                buttons[i] = new CommandButton("Đổi tài khoản", i + 1, 20 + i % 5 * 90, 230 + i / 5 * 30);
            for (int i = 0; i < lines.Length; i++)
                lines[i] = $"{i}. Bạn có muốn thoát trò chơi không?";
        }

        public override void update() => LoginScreen.scrollScenery();

        public override void paint(DrawContext g)
        {
            GameCanvas.paintBG(g);
            for (int i = 0; i < lines.Length; i++)
                TextFont.boldWhite.drawString(g, lines[i], 10 + i / 20 * 250, 2 + i % 20 * 11, TextFont.alignLeft);
            foreach (var button in buttons)
                button.paint(g);
            base.paint(g);
        }
    }
}
