namespace Quorvane.Screens;

/// <summary>
/// The names of guest accounts, each under the number of its server in the list. They follow their servers when another list
/// takes over: whoever loses such a name can never play that character again.
/// </summary>
static class GuestRecords
{
    const string Prefix = "userAo";
    /// <summary>The servers whose numbers are in use, as "name:host:port" with commas between.</summary>
    const string Servers = Prefix + "Servers";

    public static string nameOf(int number) => Prefix + number;

    public static bool haveServers => RecordStore.loadData(Servers) != null;

    /// <summary>Empties the record store but for these.</summary>
    public static void deleteAllOthers() => RecordStore.deleteAllBut(Prefix);

    /// <summary>As "host:port".</summary>
    public static bool hasGuestAt(string address) =>
        loadServers().Index().Any(entry => entry.Item.Split(':', 2)[^1] == address && !string.IsNullOrEmpty(RecordStore.loadString(nameOf(entry.Index))));

    /// <summary>It keeps its number, and so its guest.</summary>
    public static void moveServer(int number, in ServerEntry server)
    {
        string[] servers = loadServers();
        servers[number] = textOf(server);
        RecordStore.saveString(Servers, string.Join(',', servers));
    }

    static string[] loadServers() => (RecordStore.loadString(Servers) ?? "").Split(',');

    static string textOf(ServerEntry server) => $"{server.name}:{server.address}";

    /// <param name="entries">the list that takes over</param>
    /// <param name="knowsMoves">a server of the same name elsewhere is the same one; a stranger's list could take its guests that way</param>
    public static void follow(ServerEntry[] entries, bool knowsMoves)
    {
        string[] servers = Array.ConvertAll(entries, textOf);
        string[] numbered = loadServers();
        if (numbered is [""]) // never stored, or emptied by a power cut
            numbered = servers;
        string[] stored = [.. numbered.Select((_, number) => RecordStore.loadString(nameOf(number)) ?? "")];
        string[] guests = [.. stored];
        var kept = servers.Select(server => (server, guest: "")).ToList();

        take((now, before) => now == before && isSame(now, before, ^1));
        take((now, before) => isSame(now, before, ^1));
        string[] waiting = [.. guests];
        if (knowsMoves)
            take((now, before) => isSame(now, before, 0));
        // a server that isn't listed now may come back, also one that is said to have moved: its guest waits behind the others
        kept.AddRange(numbered.Zip(waiting).Where(entry => entry.Second != ""));

        string text = string.Join(',', kept.Select(entry => entry.server));
        if (System.Text.Encoding.UTF8.GetByteCount(text) > short.MaxValue)
            throw new FormatException("the server list is too long"); // before any guest has another number
        for (int i = 0; i < Math.Max(kept.Count, stored.Length); i++)
        {
            string guest = i < kept.Count ? kept[i].guest : "";
            if (guest != (stored.ElementAtOrDefault(i) ?? ""))
                RecordStore.saveString(nameOf(i), guest);
        }
        RecordStore.saveString(Servers, text);

        // by the name, or by what follows it
        bool isSame(int now, int before, Index part) => servers[now].Split(':', 2)[part] == numbered[before].Split(':', 2)[part];

        void take(Func<int, int, bool> fits)
        {
            for (int now = 0; now < servers.Length; now++)
                for (int before = 0; before < guests.Length && kept[now].guest == ""; before++)
                    if (guests[before] != "" && fits(now, before))
                        (kept[now], guests[before]) = ((servers[now], guests[before]), "");
        }
    }
}
