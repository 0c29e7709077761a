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

    /// <summary>The list that has just taken over, in the same form.</summary>
    /// <param name="teller">the server that sent the list: it may only say of itself that it has moved; null for the program's own list</param>
    public static void follow(string[] servers, string? teller)
    {
        string[] numbered = (RecordStore.loadString(Servers) is { Length: > 0 } known ? known : string.Join(',', servers)).Split(',');
        string[] stored = [.. numbered.Select((_, number) => RecordStore.loadString(nameOf(number)) ?? "")];
        string[] guests = [.. stored];
        var kept = servers.Select(server => (server, guest: "")).ToList();

        take((now, before) => now == before && isSame(now, before, ^1));
        take((now, before) => isSame(now, before, ^1));
        take((now, before) => isSame(now, before, 0) && mayMove(now, before));
        // a server that isn't listed now may come back: its guest waits behind the others
        kept.AddRange(numbered.Zip(guests).Where(entry => entry.Second != ""));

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

        bool mayMove(int now, int before) =>
            teller == null || numbered[before].Split(':', 2)[^1] == teller || servers[now].Split(':')[1] == numbered[before].Split(':').ElementAtOrDefault(1);

        void take(Func<int, int, bool> fits)
        {
            for (int now = 0; now < servers.Length; now++)
                for (int before = 0; before < guests.Length && kept[now].guest == ""; before++)
                    if (guests[before] != "" && fits(now, before))
                        (kept[now], guests[before]) = ((servers[now], guests[before]), "");
        }
    }
}
