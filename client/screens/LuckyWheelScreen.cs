namespace Quorvane.Screens;

/// <summary>The lucky-wheel mini-game.</summary>
public class LuckyWheelScreen : Screen
{
    public static LuckyWheelScreen? instance;

    public static LuckyWheelScreen gI() => instance ??= new LuckyWheelScreen();
    public static new void reset() => instance = null;
}
