namespace Quorvane.App;

/// <summary>The hub of the interface: current screen, dialog, menu and panels, input state and connection events.</summary>
public partial class GameCanvas : IActionListener
{
    public static GameCanvas instance = null!;

    public static Screen? currentScreen;
    public static DialogBase? currentDialog;
    public static MessageDialog msgDlg = null!;
    public static InputDialog? inputDlg;
    public static PopupMenu menu = new();
    public static GamePanel panel = null!;
    public static GamePanel? panel2;
    public static bool activePanel;
    public static LoginScreen? loginScreen;
    public static IdentityFormScreen? identityFormScreen;
    public static ServerListScreen? serverListScreen;
    public static ServerPickScreen? serverPickScreen;
    public static FramePainter framePainter = null!;

    public static long timeNow;
    public static int gameTick;
    public static bool pulseShort, pulseLong;
    public static long lastPulseShort, lastPulseLong;
    public static int screenWidth, screenHeight, halfWidth, halfHeight;
    public static bool isWidthAbove239, isWidthUpTo319, isWidthAbove319;
    public static bool isTouch;
    public static bool lowGraphic;
    public static bool isPlaySound;
    public static bool isScreenFrozen;
    public static int keyboardTicks;
    public static long lastReloginTime;

    /// <summary>A map is being entered.</summary>
    public static bool loadingFlag;
    public static int taskCounter;
    public static bool showAgeNotice;
    public static Image? ageIcon;

    public DrawContext g = new();
    public bool resetToLoginPending;

    public void init() { }
    public void update() { }
    public bool shouldQuitOnPause() => default;
    public void doResetToLoginScr(Screen? target) { }
    public bool isActionMessageOn() => true;
    public static void reset() { }
}
