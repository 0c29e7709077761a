namespace Quorvane.Practice;

/// <summary>What everybody may know of somebody, on a map or far away.</summary>
/// <param name="figure">on a map of this world; null for the absent</param>
sealed record Person(int id, string name, int head, int body, int legs, long power, Figure? figure)
{
    // what a people wears under everything
    static readonly (int body, int legs)[] plain = [(57, 58), (59, 60), (57, 58)];

    public bool isHere => figure != null;
    public bool isPlayed => id >= AccountBook.FirstCharacterId;

    public static Person? find(PracticeServer server, int id)
    {
        if (server.accounts.characters.FirstOrDefault(c => c.id == id) is { } played)
            return of(played, server.world.findPlayer(id));
        if (id >= Clans.FirstWanderer && id < Clans.FirstWanderer + Clans.wanderers.Length)
            return Clans.wanderers[id - Clans.FirstWanderer] is var w ? new Person(id, w.name, w.head, w.body, w.legs, w.power, null) : null;
        return server.world.findInhabitant(id) is { } inhabitant
            ? new Person(id, inhabitant.name, inhabitant.head, inhabitant.body, inhabitant.legs, inhabitant.power, inhabitant) : null;
    }

    static Person of(Character c, Player? player)
    {
        int body = c.wornPart(ItemType.Shirt) ?? plain[c.race].body, legs = c.wornPart(ItemType.Trousers) ?? plain[c.race].legs;
        return new Person(c.id, c.name, c.wornPart(ItemType.Hat) is { } hat ? Ranks.inHat(c.head, hat) : c.head, body, legs, c.power, player);
    }

    /// <summary>Head, its icon, body and legs, as all lists of people have them.</summary>
    public Packet writeLook(Packet p) => p.s(head, -1, body, legs);

    /// <summary>As in "12.480".</summary>
    public static string points(long power) => power.ToString("#,0", System.Globalization.CultureInfo.InvariantCulture).Replace(',', '.');

    /// <summary>Words that reach their reader wherever that is.</summary>
    public Packet says(PracticeServer server, string text, bool toAll = false)
    {
        int badge = server.clans.of(id) is { } clan ? Emblems.badge(clan.emblem) : -1;
        return new Packet(92).u(name).u(text).i(id).s(head, -1, body, -1, legs).z(toAll).s(badge, -1);
    }
}
