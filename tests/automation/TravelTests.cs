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
        AutoMap.links.setOnlyLink(84, new(24, 10, 0));
        int[] places = [.. AutoMap.groups.SelectMany(group => group.maps).Distinct()];
        var lost = from start in new[] { 0, 45, 80, 105, 113, 103, 133, 30, 84, 21 }
                   from target in places
                   where target != start && AutoMap.links.findRoute(target, start) == null
                   select (start, target);
        Assert.Empty(lost);
    });

    /// <summary>Exits as left, upper, right and lower edge on a map 1440 wide; expected are the places to the left, in the middle and right.</summary>
    [Theory]
    [InlineData("0,200,48,300 1392,200,1440,320", "0,300 0,0 1440,320")]
    [InlineData("1392,200,1440,320 0,200,48,300", "0,300 0,0 1440,320")]
    [InlineData("700,200,760,320 100,200,160,300", "100,300 0,0 760,320")]
    [InlineData("700,200,760,320", "0,0 700,320 0,0")]
    [InlineData("0,200,48,300 700,200,760,320 1392,200,1440,310", "0,300 700,320 1440,310")]
    public void theExitsOfAMapAreFoundBySide(string exits, string expected) => host.run(() =>
    {
        addExits(exits);
        AutoMap.computeExitPoints();
        var points = new[] { AutoMap.leftExit, AutoMap.centreExit, AutoMap.rightExit }.Select(point => $"{point.x},{point.y}");
        Assert.Equal(expected, string.Join(' ', points));
    });

    static void addExits(string exits)
    {
        foreach (string exit in exits.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (exit.Split(',').Select(short.Parse).ToArray() is [var left, var top, var right, var bottom])
                _ = new Waypoint(left, top, right, bottom, canEnter: false, enterAlt: false, "map 1");
    }

    /// <summary>J, K and L carried the body there.</summary>
    [Fact]
    public void theFallenStayWhereTheyAre() => host.run(() =>
    {
        addExits("0,24,48,96 700,24,760,96 1392,24,1440,96");
        Char me = Char.myCharacter();
        (me.cx, me.cy, me.statusMe) = (300, 96, Char.StateDead);
        foreach (Action go in (Action[])[AutoMap.goLeftExit, AutoMap.goCentreExit, AutoMap.goRightExit])
        {
            go();
            Assert.Equal((300, 96), (me.cx, me.cy));
        }
    });

    /// <summary>Each step falls on every fiftieth frame.</summary>
    void step(int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            host.pass(1700);
            host.run(() =>
            {
                GameCanvas.gameTick = 50;
                AutoMap.update();
                Char.waitingMapChange = Char.inputLocked = false;
            });
        }
    }

    [Fact]
    public void aGuideIsAskedAsByThePlayer()
    {
        using var server = new ServerTalk(host, isStarted: true);
        host.stopClock();
        host.run(() =>
        {
            GameCanvas.currentScreen = GameScreen.getInstance();
            TileMap.mapId = 24;
            AutoMap.travelTo(26);
        });
        step();
        Assert.Equal(["33 000A", "32 000A01"], server.requests());
        server.says(-65, new Bytes().i(Char.myCharacter().charId).b(1)); // the guide's ship
        step();
        Assert.Empty(server.requests());
    }

    [Theory]
    [InlineData(500, 1, "Không thể tìm thấy đường đi")]
    [InlineData(3, 11, "Không thể thực hiện")] // the exit stays shut
    public void aJourneyThatLeadsNowhereEndsWithOneLine(int target, int steps, string line)
    {
        host.stopClock();
        host.run(() =>
        {
            TileMap.mapId = 1;
            addExits("100,24,160,96");
            AutoMap.travelTo(target);
        });
        step(steps - 1);
        Assert.True(host.run(() => AutoMap.running.isOn));
        step();
        Assert.Equal((false, line), host.run(() => (AutoMap.running.isOn, GameScreen.infoBubbleA.box.messages.lastElement().text)));
    }

    /// <summary>Ten capsules are too few, three maps too near; when no list comes the journey goes on.</summary>
    [Theory]
    [InlineData(193, 10, 6, "")]
    [InlineData(193, 11, 3, "")]
    [InlineData(193, 11, 6, "-43 0001FF00C1")]
    [InlineData(194, 1, 6, "-43 0001FF00C2")]
    public void aLongJourneyTriesACapsuleOnce(int item, int quantity, int target, string expected)
    {
        using var server = new ServerTalk(host, isStarted: true);
        host.stopClock();
        host.run(() =>
        {
            TileMap.mapId = 1;
            addExits("100,24,160,96");
            TileMap.mapNames[2] = "map 1"; // where the exit leads
            Char.myCharacter().bagItems = [null, new Item { quantity = quantity, template = new((short)item, 28, 3, "", "", 0, 0, 0, -1, true) }];
            AutoMap.travelTo(target);
        });
        step(expected == "" ? 1 : 5);
        List<string> requests = server.requests();
        Assert.Equal(expected, string.Join('|', requests.Where(request => request.StartsWith("-43"))));
        Assert.Contains("-23", requests);
    }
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
        })
        { isPainted = false };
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

    /// <summary>The named places have a map of their own, and a home is none of them.</summary>
    [Fact]
    public void aPlaceChosenByNameIsReachedFromHome()
    {
        using var game = new FastMotion(host, Practice.Maps.Home, 500, 300) { isPainted = false };
        host.run(() => XMapController.start(Practice.Maps.Hall));
        Assert.True(game.playUntil(() => TileMap.mapId == Practice.Maps.Hall && !AutoMap.running, seconds: 120));
    }

    /// <summary>The cave's roof is rock, too: neither who was left there nor who looks for an exit ends up in it.</summary>
    [Fact]
    public void nobodyStandsInSolidRock()
    {
        using var game = new FastMotion(host, Practice.Maps.Cave, 1176, 24) { isPainted = false };
        foreach (Action move in (Action[])[() => { }, AutoMap.goCentreExit, AutoMap.goLeftExit])
        {
            host.run(move);
            game.play(60);
            Assert.True(host.run(() => TileMap.hasFlagsAt(Char.myCharacter().cx, Char.myCharacter().cy, TileMap.GROUND)
                && !TileMap.hasFlagsAt(Char.myCharacter().cx, Char.myCharacter().cy - 1, TileMap.GROUND)));
        }
    }

    [Fact]
    public void whatLiesAtHomeIsTakenAlong()
    {
        using var game = new FastMotion(host, Practice.Maps.Home, 500, 300);
        game.play(30);
        host.run(() =>
        {
            AutoMap.harvestBeans.isOn = true;
            AutoMap.travelTo(Practice.Maps.Lane);
        });
        Assert.True(game.playUntil(() => TileMap.mapId == Practice.Maps.Lane, seconds: 60));
        int owned(int item) => game.player.ask(p => p.character.bag.Sum(stack => stack?.item == item ? stack.quantity : 0));
        Assert.Equal((1, 8), (owned(Practice.Items.ChickenLeg), owned(Practice.Items.Bean)));
    }
}
