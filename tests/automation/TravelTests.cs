namespace Quorvane.Tests;

[Collection("client")]
public class TravelTests
{
    readonly ClientHost host;

    public TravelTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(60, ".", ".", ".", ".", "=");
            TileMap.mapNames = [.. Enumerable.Range(0, 164).Select(id => "map " + id)];
        });
    }

    static void quest(int id) => Char.myCharacter().task = new((short)id, 0, "", "", [], [], 0, []);

    [Theory]
    [InlineData(21, 6, "21 0 1 2 3 4 5 6")]
    [InlineData(27, 53, "27 53")] // straight there, though the search has found other ways before
    [InlineData(46, 111, "46 47 111")]
    [InlineData(24, 16, "24 26 16")]
    [InlineData(84, 21, "84 24 2 1 0 21")] // home by the guide who sends everybody back
    [InlineData(19, 105, "19 109 105")]
    [InlineData(1, 1000, null)]
    public void theShortestWayIsFound(int from, int to, string? route) => host.run(() =>
    {
        quest(31);
        AutoMap.links.setOnlyLink(84, new(24, 10, 0));
        Assert.Equal(route, AutoMap.links.findRoute(to, from) is { } found ? string.Join(' ', found) : null);
    });

    [Fact]
    public void aWayIsOpenOnlyAfterItsQuestAndThroughMapsThatTheServerHas() => host.run(() =>
    {
        quest(30);
        Assert.Null(AutoMap.links.findRoute(108, 19));
        quest(31);
        Assert.NotNull(AutoMap.links.findRoute(108, 19));
        TileMap.mapNames[2] = "";
        Assert.Null(AutoMap.links.findRoute(4, 0));
    });

    [Fact]
    public void everyOfferedMapIsReachedFromEveryOther() => host.run(() =>
    {
        quest(31);
        int[] places = [.. AutoMap.groups.SelectMany(group => group.maps).Distinct()];
        var lost = from start in new[] { 0, 45, 80, 105, 113, 103, 133, 30, 84, 21 }
                   from target in places
                   where target != start && AutoMap.links.findRoute(target, start) == null
                   select (start, target);
        Assert.Empty(lost);
    });
}

/// <summary>Journeys through the whole practice world.</summary>
[Collection("client")]
public class JourneyTests(ClientHost host)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void everyMapIsReachedFromEveryOther(bool withCapsule)
    {
        using var game = new FastMotion(host, Practice.Maps.Village, 400, 312, character =>
        {
            if (withCapsule)
                character.take(Practice.Items.find(Practice.Items.EndlessCapsule));
        }) { isPainted = false };
        var lost = new List<string>();
        int[] maps = [.. Practice.Maps.all.Select(map => map.id)];
        for (int i = 0; i < maps.Length; i++)
        {
            travel(maps[i]);
            foreach (int other in maps[(i + 1)..])
                if (!travel(other) || !travel(maps[i]))
                    lost.Add($"{maps[i]} and {other}: {host.run(() => TileMap.mapId)}");
        }
        Assert.Empty(lost);
        Assert.Empty(game.player.faults);
        Assert.Equal(withCapsule, game.player.serverTold.Contains("request -91"));

        bool travel(int map)
        {
            if (host.run(() => TileMap.mapId) == map)
                return true;
            host.run(() => AutoMap.travelTo(map));
            return game.playUntil(() => TileMap.mapId == map && !AutoMap.running && !Char.awaitingMap, seconds: 60);
        }
    }
}
