namespace Quorvane.App;

/// <summary>Turns the engine's start, step, input and paint calls into the client's own loop.</summary>
public partial class Main
{
    public static Main? main;
    public static DrawContext g = null!;
    public static GameMidlet midlet = null!;
    public static string res = "res";
    public static string? mainThreadName;
    public static bool started, isIpod, isIphone4, isPC, isWindowsPhone, isIPhone, IphoneVersionApp;
    public static int typeClient = 4;
    public static int FPSRate = 60;
    public static int TocDo = 1;
    public static int bgId = 6;
    /// <summary>Spinner frame, 0 to 8.</summary>
    public static int f;
    public static bool isResume;
    public static bool isMiniApp = true;
    public static bool isQuitApp;

    public static void exit() { }
    public static void closeKeyBoard() { }
    public static void setBackupIcloud(string text) { }

    /// <summary>Empties the record store when the zoom level differs from the last start's.</summary>
    public void doClearRMS() { }
    public void setsizeChange() { }

    /// <summary>Sets every class's statics to their start values.</summary>
    public static void reset() { }
}
