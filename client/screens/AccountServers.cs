namespace Quorvane.Screens;

/// <summary>The servers to which the player has given the stored account. No other gets the password, whatever it asks for.</summary>
static class AccountServers
{
    const string Record = "accServers";

    /// <summary>As "host:port" with commas between.</summary>
    public static string all
    {
        get => RecordStore.loadString(Record) ?? "";
        set => RecordStore.saveString(Record, value);
    }

    public static bool has(string server) => all.Split(',', StringSplitOptions.RemoveEmptyEntries).Contains(server);

    /// <summary>Earlier versions kept no note of them.</summary>
    public static bool mayKnow(string server) => RecordStore.loadData(Record) == null || has(server);

    public static void add(string server)
    {
        if (!has(server))
            all += "," + server;
    }

    /// <summary>A server that has the account may send the player on, or move.</summary>
    public static void follow(string from, string to)
    {
        if (has(from))
            add(to);
    }
}
