namespace Quorvane.Practice;

/// <summary>Far journeys by airship or under water. The client shows the way, and tells when it has arrived.</summary>
static class JourneyRequests
{
    public enum Vessel { Airship, Diver }

    const int AirshipSeconds = 12;
    /// <summary>The client counts in whole seconds.</summary>
    const int Slack = 1500;
    const int GemForHaste = 1;

    public static readonly RequestTable table = new()
    {
        [-105] = arrive,
    };

    static readonly Text tooFast = new("Thuyền chỉ bay nhanh khi có ngọc.", "The ship only hurries for a gem.", "Kapal hanya ngebut kalau dibayar gem.");

    public static void leave(Player player, int map, Vessel vessel)
    {
        player.journey = (map, vessel == Vessel.Airship ? player.zone.now + AirshipSeconds * 1000 : 0);
        player.send(new Packet(-105).s(vessel == Vessel.Airship ? AirshipSeconds : 0).b((int)vessel));
    }

    /// <summary>A ship that arrives before its time was paid to hurry.</summary>
    static void arrive(Session session, ByteReader r)
    {
        if (session.player is not { journey: var (map, due) } player)
            return;
        player.journey = null;
        bool hurried = player.zone.now < due - Slack;
        if (hurried && !player.character.payAnyGems(GemForHaste))
        {
            session.notify(tooFast);
            map = player.zone.map.id;
        }
        if (map == player.zone.map.id)
        {
            player.goTo(player.zone, player.x, player.y);
            return;
        }
        Exit way = Maps.all.SelectMany(kind => kind.exits).First(exit => exit.target == map);
        player.goTo(player.zone.world.findZone(map, player.zone.number), way.x, way.y);
        if (hurried)
            player.correct();
    }
}
