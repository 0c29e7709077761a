namespace Quorvane.Screens;

/// <summary>The first interactive screen: play, change account, choose the server, download the resources.</summary>
public partial class ServerListScreen : Screen, IActionListener
{
    public static int focusIndex;
    public static bool keysLocked;
    /// <summary>-1 connecting, 0 idle, 2 connected.</summary>
    public static int connectState;
    public static bool resourcesReady;
    public static bool dataModeDone;
    public static bool downloading, downloadCancelled;
    public static int downloadTotal, downloadDone, downloadPercent;
    public static string statusText = "";
    public static CommandButton? dataButton, deleteDataButton;
    public static bool switchPending;
    public static int switchTicks, waitTicks;
    public static string webLink = "";

    public CommandButton[] buttons = [];
    public CommandButton hotlineButton = null!;
    public int hasAccount;

    public void perform(int actionId, object? parameter) { }
    public void show() { }
    public static void showDataScreen() { }
    public void resetToDataScreen() { }
    public void selectServer() { }
    /// <summary>The server ordered a move to another entry: reconnects and logs in by itself.</summary>
    public static void startSwitch(int index) { }
    public static void createDeleteDataButton() { }
    public static void pollDeleteDataButton() { }
    public static new void reset() { }
}
