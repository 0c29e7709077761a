using System.Diagnostics;
using System.Reflection;
using Quorvane.Engine;

namespace Quorvane.App;

// The program's life: window, pace, end.
public partial class Main
{
    /// <summary>Plays until the player leaves; gives the program's exit code.</summary>
    public int run(StartOptions options)
    {
        try
        {
            start(options);
        }
        catch (InvalidOperationException e)
        {
            Window.tellProblem("Quorvane can't start. " + e.Message);
            return 1;
        }

        // the idle steps wait for nobody, and what else takes time waits for the first frame
        guard("first frame", static client =>
        {
            while (!client.paint())
                client.step();
        });
        EarlyCompiler.start();
        loop();
        window.Dispose();
        RecordStore.finish();
        return 0;
    }

    /// <summary>Steps and frames at their pace until quitRequested.</summary>
    public void loop()
    {
        var pace = new Pace(StepsPerSecond);
        long lastPaint = 0;
        while (!quitRequested)
        {
            for (int due = pace.wait(TocDo); due > 0 && !quitRequested; due--)
            {
                guard("input and messages", static client => client.receive());
                guard("step", static client => client.step());
            }

            // a faster game needn't paint every step
            long now = Environment.TickCount64;
            if (now - lastPaint < 1000 / Math.Max(FPSRate, 1) - 1)
                continue;
            lastPaint = now;
            guard("frame", static client => client.paint());
            Sound.update();
        }
    }

    /// <summary>What nobody below has caught costs the rest of this call, never the program.</summary>
    void guard(string what, Action<Main> call)
    {
        try
        {
            call(this);
        }
        catch (Exception e)
        {
            ErrorLog.once(what, e);
        }
    }

    static void tellStartTime()
    {
        if (SystemUtil.isDebug)
            DebugLog.logPlain($"first frame {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms after the start");
    }

    static void openWindow(int width, int height, bool offScreen, bool isExact)
    {
        if (window == null)
        {
            window = new Window("Quorvane", width, height, offScreen, isExact);
            if (!offScreen && ResourceLoader.readBytes("res/icon.png") is { } icon)
                window.setIcon(icon);
        }
        else
        {
            window.resize(width, height);
        }
        DrawContext.painter = window.painter;
    }

    /// <summary>Sets every class's statics to their start values, for the next client in the same process.</summary>
    public static void reset()
    {
        foreach (var type in typeof(Main).Assembly.GetTypes().Concat(typeof(RecordStore).Assembly.GetTypes()))
            if (type != typeof(Main) && !type.ContainsGenericParameters
                && (type.GetMethod("resetStatics", StaticAndOwn) ?? type.GetMethod("reset", StaticAndOwn, [])) is { } reset)
                reset.Invoke(null, null);

        (main, g, midlet, mainThreadName) = (null, null!, null!, null);
        started = isIpod = isIphone4 = isPC = isWindowsPhone = isIPhone = false;
        isResume = isQuitApp = quitRequested = false;
        (typeClient, FPSRate, TocDo, bgId, f) = (4, 60, 1, 6, 0);
    }

    const BindingFlags StaticAndOwn = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;
}
