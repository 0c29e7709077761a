namespace Quorvane.App;

public partial class GameCanvas
{
    public static void connect() { }
    public static void connect2() { }
    public void onDisconnected() { }
    public void onConnectionFail() { }
    public static string getPlatformName() => "Pc pIatform xxx";
}
