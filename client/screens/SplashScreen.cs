namespace Quorvane.Screens;

/// <summary>The first screen: the logo, then the server choice.</summary>
public class SplashScreen : Screen
{
    public static int frameCount;
    public static Image? logo;
    public static SplashScreen? instance;
    public bool setupDone;

    public SplashScreen() => instance = this;

    public static void loadLogo() { }
    public static void resetFrameCount() { }
    public static void selectServer() { }
    public static new void reset() { }
}
