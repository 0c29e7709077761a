namespace Quorvane.Game;

/// <summary>The plate with HP, MP and the focus in the top left corner, the duel view and the war bar.</summary>
public sealed partial class GameScreen
{
    public int infoPanelW;
    public static int hpBarW, mpBarW, extraBarW;
    public int countdownSeconds;
    public long countdownStart, countdownLast;
    public bool panelPointerOn;
    public int panelPointerTicks;

    public void initPanelLayout() { }
    public void startCountdown() { }
    public static Char? firstDuelist() => null;
    public static Char? secondDuelist() => null;
    public static bool isDuelView() => false;
    public static bool isCompactWarMap() => false;
    public static bool isNarrowScreen() => false;
}
