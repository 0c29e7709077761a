namespace Quorvane.Screens;

/// <summary>Shown while the player travels to another place by vehicle.</summary>
public class TransportScreen : Screen
{
    public static TransportScreen? instance;

    public static TransportScreen gI() => instance ??= new TransportScreen();
    public static new void reset() => instance = null;
}
