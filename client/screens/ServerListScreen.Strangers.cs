namespace Quorvane.Screens;

// What a list may change that comes from a server: any player may have been sent to a stranger's.
public partial class ServerListScreen
{
    const string WriterRecord = "QVlinkFrom";

    static bool isBuiltIn(string address) =>
        Settings.builtInServers.Split(',').Any(entry => entry.Trim().Split(':') is [_, var host, var port, _] && $"{host}:{port}" == address);

    /// <summary>The program itself doesn't name the server to which the link goes.</summary>
    static bool isAtStranger => !isBuiltIn(MainSession.gI().address);

    /// <summary>The address of the stranger that has sent the list; empty when it comes from the program or one of its own servers.</summary>
    public static string listWriter => Settings.givenServerList == null ? RecordStore.loadString(WriterRecord) ?? "" : "";

    /// <summary>The servers where the player is at home keep their places and names in a stranger's list, and nobody else gets these.</summary>
    static void keepKnownServers(List<ServerEntry> entries)
    {
        MovedServer.follow(); // the list may be read before the news that the link is open
        ServerEntry[] homes = isAtStranger ? findHomes() : [];
        entries.RemoveAll(entry => homes.Any(home => home.address == entry.address || looksLike(home.name, entry.name)));
        keepServerInUse(entries);
        foreach (ServerEntry home in homes)
            entries.Insert(Math.Min(Array.IndexOf(servers, home), entries.Count), home);
    }

    /// <summary>A server may call itself "localhost", or leave itself out: its entry keeps the address that has worked, and the guests there.</summary>
    static void keepServerInUse(List<ServerEntry> entries)
    {
        var (host, port) = MainSession.gI().server;
        var inUse = new ServerEntry(getSelectedName(), host, (ushort)port, chosen?.language ?? TextTable.language);
        RecordStore.saveServerLink(inUse.address); // by which it is chosen again

        int at = entries.FindIndex(entry => entry.address == inUse.address);
        if (at < 0)
            at = entries.FindIndex(entry => entry.name == inUse.name);
        if (at < 0)
        {
            at = entries.Count;
            entries.Add(inUse);
        }
        MovedServer.remember(inUse.address, entries[at].address);
        entries[at] = entries[at] with { host = inUse.host, port = inUse.port };
    }

    /// <summary>Where the player is at home: a stranger's list leaves these servers as they are. The one in use speaks for itself.</summary>
    static ServerEntry[] findHomes() => Array.FindAll(servers, server => server.address != MainSession.gI().address && isHome(server.address));

    /// <summary>A hero may wait there, or the program itself names it.</summary>
    public static bool isHome(string address) => GuestRecords.hasGuestAt(address) || AccountServers.mayKnow(address) || isBuiltIn(address);

    /// <summary>For the eye: blanks, signs and what can't be seen make no other name.</summary>
    static bool looksLike(string name, string other) => lettersOf(name).Equals(lettersOf(other), StringComparison.OrdinalIgnoreCase);

    static string lettersOf(string name) => string.Concat(name.Where(char.IsLetterOrDigit));
}
