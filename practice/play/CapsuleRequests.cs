namespace Quorvane.Practice;

/// <summary>Wind capsules: who opens one names the place where they want to be.</summary>
static class CapsuleRequests
{
    public static readonly RequestTable table = new()
    {
        [-91] = choose,
    };

    static readonly Text nobody = new("Không có ai ở đó", "Nobody is there", "Tidak ada orang di sana");

    /// <summary>All places but this one, in the order of a walk.</summary>
    static MapKind[] places(Player player) => Array.FindAll(Maps.all, map => map != player.zone.map);

    public static void open(Player player, int list, int slot)
    {
        int language = player.session.language;
        MapKind[] offered = places(player);
        player.openCapsule = ItemLists.find(player.character, list)![slot]!.item;
        player.send(new Packet(-91).b(offered.Length).each(offered, (p, map) => p.u(map.name[language]).u(crowd(player, map)[language])));
    }

    static Text crowd(Player player, MapKind map)
    {
        string names = string.Join(", ", player.zone.world.zonesOf(map.id).SelectMany(zone => zone.figures).Select(figure => figure.name).Take(3));
        return names == "" ? nobody : names;
    }

    /// <summary>Only now a common capsule is empty.</summary>
    static void choose(Session session, ByteReader r)
    {
        int row = r.readByte();
        if (session.player is not { isDead: false, openCapsule: { } capsule } player || places(player).ElementAtOrDefault(row) is not { } map)
            return;
        player.openCapsule = null;
        int slot = player.character.slotOf(capsule);
        if (slot < 0)
            return;
        if (capsule != Items.EndlessCapsule)
            ItemRequests.useUp(player, ItemLists.Bag, slot);
        Exit way = Maps.all.SelectMany(kind => kind.exits).First(exit => exit.target == map.id);
        player.goTo(player.zone.world.findZone(map.id, player.zone.number), way.x, way.y);
    }
}
