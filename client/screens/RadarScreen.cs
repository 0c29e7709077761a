namespace Quorvane.Screens;

/// <summary>The collection of radar cards.</summary>
public class RadarScreen : Screen
{
    public static RadarScreen? instance;

    public static RadarScreen gI() => instance ??= new RadarScreen();
    public static new void reset() => instance = null;
}
