namespace Quorvane.Platform;

/// <summary>What settings.json beside the program says: addresses and fixed values that are no secret of the player.</summary>
public static class Settings
{
    /// <summary>Host of the game server when no list names another.</summary>
    public static string defaultHost = "";
    /// <summary>The built-in server list: name:host:port:language entries, then the list's language and default index.</summary>
    public static string serverList = "";
    public static string homePage = "";
    /// <summary>32 hexadecimal characters, sent with the client information.</summary>
    public static string clientToken = "";

    /// <summary>Any other value by its name in settings.json; empty when it isn't there.</summary>
    public static string text(string name) => "";

    public static void load(string path) { }

    public static void reset() { }
}
