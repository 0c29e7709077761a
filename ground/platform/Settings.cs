using System.Text.Json;

namespace Quorvane.Platform;

/// <summary>What settings.json beside the program says: addresses and fixed values that are no secret of the player.</summary>
public static class Settings
{
    static readonly Dictionary<string, string> values = [];

    /// <summary>Host of the game server when no list names another.</summary>
    public static string defaultHost => text("defaultHost");
    /// <summary>The server list at the start: name:host:port:language entries, then the list's language and default index.</summary>
    public static string serverList => givenServerList ?? builtInServers;
    /// <summary>The program's own, whatever the command line names.</summary>
    public static string builtInServers => text("serverList");
    public static string homePage => text("homePage");
    public static string supportPage => text("supportPage");
    /// <summary>32 hexadecimal characters, sent with the client information.</summary>
    public static string clientToken => text("clientToken");

    /// <summary>The same for all guests: their accounts are known by their names alone.</summary>
    public static string guestPassword => text("guestPassword");
    /// <summary>Empty unless settings.json has it; then the server is told.</summary>
    public static string deviceId => text("deviceId");
    /// <summary>Entries, each with a comma behind it, that a debugged client puts before the server's own list.</summary>
    public static string testServers => text("testServers");

    /// <summary>The list of the start option --server: wins over the built-in and the stored one and is never stored.</summary>
    public static string? givenServerList;

    /// <summary>Empty when settings.json doesn't have it.</summary>
    static string text(string name) => values.GetValueOrDefault(name, "");

    /// <summary>A file that can't be read leaves every value as it is and costs a line.</summary>
    public static void load(string path)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var entry in document.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.ToString();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            ErrorLog.line($"Can't read {Path.GetFileName(path)}, going on without it: {e.Message}");
        }
    }

    public static void reset() => givenServerList = null;
}
