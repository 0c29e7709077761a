using System.Net;

namespace Quorvane.Screens;

/// <summary>
/// A server may name another address for itself than the one at which it was found: it is about to move, or is simply known there by another name.
/// So the other is tried only when nobody answers at the first, and kept when somebody does.
/// </summary>
static class MovedServer
{
    /// <summary>Where it was found and where it says that it is, as "host:port host:port".</summary>
    const string Record = "QVmoved";

    public static void remember(string found, string named)
    {
        bool isUseful = named != found && (!isThisMachine(named) || isThisMachine(found));
        RecordStore.saveString(Record, isUseful ? found + " " + named : "");
    }

    /// <summary>The chosen server can't be reached; false when there is no other address, or that one has failed, too.</summary>
    public static bool tryNamedAddress()
    {
        if (namedAddress is not { } named || MainSession.gI().address == named)
            return false;
        string[] parts = named.Split(':');
        GameCanvas.connect(parts[0], ushort.Parse(parts[1]));
        return true;
    }

    /// <summary>A link is open: when it leads to the named address, the server's entry, its guest and the account follow.</summary>
    public static void follow()
    {
        if (namedAddress != MainSession.gI().address)
            return;
        AccountServers.follow(ServerListScreen.chosen!.Value.address, MainSession.gI().address);
        ServerListScreen.moveChosen(MainSession.gI().server);
    }

    /// <summary>The chosen server's; none where a hero waits already, who would lose the place to this server's.</summary>
    static string? namedAddress =>
        Settings.givenServerList == null && RecordStore.loadString(Record)?.Split(' ') is [var found, var named] && ServerListScreen.chosen?.address == found
            && !GuestRecords.hasGuestAt(named) && !AccountServers.has(named) ? named : null;

    /// <summary>Such an address means another server to each player, or none.</summary>
    static bool isThisMachine(string address)
    {
        string host = address.Split(':')[0];
        return host == "localhost" || IPAddress.TryParse(host, out var ip) && IPAddress.IsLoopback(ip);
    }
}
