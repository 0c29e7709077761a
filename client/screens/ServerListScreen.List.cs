namespace Quorvane.Screens;

public partial class ServerListScreen
{
    public static string[] serverNames = [], serverHosts = [];
    public static short[] serverPorts = [];
    public static sbyte[] serverGroups = [];
    public static int[] groupCounts = new int[3];
    public static sbyte defaultIndex;
    public static int selectedIndex;
    public static bool[]? triedServers;
    public static string listText = "";
    public static CommandButton? listListener;

    public static void parseServerList(string text) { }
    public static void loadServerList() { }
    public static void saveServerList() { }
    public static void requestServerList() { }
}
