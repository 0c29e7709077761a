namespace Quorvane.Practice;

/// <summary>All clans, kept beside the accounts.</summary>
public sealed class ClanBook
{
    readonly SavedFile<Clan> file;
    public readonly List<Clan> all;

    public ClanBook(string folder, ServerLog log)
    {
        file = new(folder, "clans", log);
        all = [.. file.read()?.OfType<Clan>() ?? Clans.first()];
    }

    public void save() => file.write(all);

    public void saveSoon() => file.writeSoon(all);

    public void close() => file.close();

    public bool isRefused => file.isRefused;

    public Clan? find(int id) => all.Find(clan => clan.id == id);

    public Clan? of(int person) => all.Find(clan => clan.find(person) != null);

    public int nextId() => all.Max(clan => (int?)clan.id) + 1 ?? 1;
}
