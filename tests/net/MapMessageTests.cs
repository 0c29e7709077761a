namespace Quorvane.Tests;

public sealed class MapMessageTests : InTalk
{
    const int columns = 40, rows = 20, ground = 13;

    public MapMessageTests(ClientHost host) : base(host)
    {
        server.sendTemplates();
        // one tile set: tile 1 is ground
        server.says(-82, new Bytes().b(1).b(1).i(TileMap.GROUND).b(1).b(1));
        host.run(() => Char.myCharacter().hp = 100);
        server.requests();
    }

    static Bytes tiles(Bytes into) =>
        into.b(columns, rows).raw([.. Enumerable.Range(0, columns * rows).Select(i => (byte)(i / columns >= ground ? 1 : 0))]);

    /// <summary>The head of a map that isn't packed with the client, and where the player stands.</summary>
    static Bytes head(int mapId = 2, int x = 300, int y = 312) => new Bytes()
        .b(mapId, 0, 1, 0, 0).u("Làng").b(3)
        .s(x, y);

    static Bytes fullMap()
    {
        Bytes map = head()
            .b(1).s(912, 240, 960, 336).b(0, 0).u("Đồng")
            .b(2);
        foreach (int x in (int[])[400, 500])
            map.b(0, 0, 0, 0, 0).b(0, 0).i(50).b(1).i(60).s(x, 312).b(5, 0, 0);
        map.b(0)
            .b(4).b(1).s(200, 312).b(0).s(7).b(1).s(220, 312).b(6).s(7).b(1).s(240, 312).b(8).s(7).b(1).s(260, 312).b(99).s(7)
            .b(3).s(11, 0, 100, 312).i(-1).s(11, 0, 110, 312).i(5).s(12, 0, 120, 312).i(-2).s(40)
            .s(2).s(0, 5, 10).s(77, 6, 10)
            .s(2).u("beff").u("x").u("eff").u("18.2.100.200");
        return map.b(0).b(0).b(1);
    }

    void enter(Bytes map)
    {
        server.says(-24, map);
        server.says(-28, tiles(new Bytes().b(10)));
    }

    [Fact]
    public void aMapWithoutTilesWaitsForThemAndIsThenEntered()
    {
        server.says(-24, fullMap());
        Assert.Equal(["-28 0A02"], server.requests());
        Assert.True(Char.awaitingMap);
        server.says(-28, tiles(new Bytes().b(10)));

        Assert.Contains("-39", server.requests());
        Assert.Empty(server.faults);
        Assert.False(Char.awaitingMap || GameCanvas.isScreenFrozen);
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
        Assert.True(TileMap.serverMapFlag);
        Assert.Equal((300, 312, 3, columns), (Char.myCharacter().cx, Char.myCharacter().cy, TileMap.zoneId, TileMap.columns));
        Assert.True(TileMap.hasFlagsAt(300, ground * 24 + 1, TileMap.GROUND));
        Assert.Equal(912, TileMap.waypoints.elementAt(0)!.minX);
    }

    /// <summary>The client has a map of that number, which stands behind a new character on the creation screen.</summary>
    [Fact]
    public void newcomersWalkOnTheServersTiles()
    {
        server.says(-24, head(mapId: 39));
        Assert.Equal(["-28 0A27"], server.requests());
    }

    /// <summary>Some servers let nobody in before the hero has another name.</summary>
    [Fact]
    public void theQuestionForANewNameCanBeSeenAndIsGoneOnTheMap()
    {
        host.run(GameCanvas.startWaitDlg);
        server.says(-28, new Bytes().b(18).i(5));
        Assert.False(Char.awaitingMap); // the wait screen covers all
        host.type("Mai");
        host.key(Engine.Keys.enter);
        host.hammer(Engine.Keys.enter);
        Assert.Equal(["-28 120000000500034D6169"], server.requests());

        server.says(-30, SampleMessages.ownCharacter);
        server.says(-42, SampleMessages.points); // ends small waits
        server.requests();
        host.hammer(Engine.Keys.enter);
        Assert.Empty(server.requests());
        server.says(-24, fullMap()); // its tiles take their time
        host.hammer(Engine.Keys.enter);
        Assert.Equal(["-28 0A02"], server.requests());
        Assert.Null(GameCanvas.currentDialog);
    }

    [Fact]
    public void aMapWaitsUntilItsLargePicturesAreThere()
    {
        var next = new Message(-24, fullMap().toArray().toSbyteArray());
        host.run(() => Controller.gI().onNext(next));
        Assert.True(host.run(() => Controller.gI().isHolding()));
        Assert.True(host.waitUntil(() => !Controller.gI().isHolding()));

        host.run(() => ResourceLoader.root = host.dataFolder); // nothing lies there
        enter(fullMap());
        Assert.All(host.run(() => GameCanvas.bgLayers), Assert.NotNull);
        Assert.NotNull(TileMap.tileImages);
    }

    [Fact]
    public void aMapThatWasLeftIsThereAtOnceAndEachHasItsOwnTiles()
    {
        enter(fullMap());
        server.says(-24, head(mapId: 3));
        Assert.Equal("-28 0A03", server.requests()[^1]);
        server.says(-24, fullMap());
        Assert.DoesNotContain("-28 0A02", server.requests());
        Assert.False(Char.awaitingMap);

        server.says(-24, head(mapId: 4).b(0, 0, 0, 0, 0).s(0, 0).b(0, 0, 0)); // before the tiles of map 3 have come
        server.says(-28, new Bytes().b(10).b(1, 1, 0));
        Assert.True(Char.awaitingMap);
        server.says(-28, tiles(new Bytes().b(10)));
        Assert.Equal((false, columns), (Char.awaitingMap, TileMap.columns));
    }

    /// <summary>The answers don't name their map: while one may be on its way, another map's would be taken for it.</summary>
    [Fact]
    public void tilesThatAServerLeavesOutKeepNoOtherMapWaitingForLong()
    {
        host.stopClock();
        server.says(-24, head(mapId: 3));
        server.says(-24, head(mapId: 4).b(0, 0, 0, 0, 0).s(0, 0).b(0, 0, 0));
        host.pass(9_000);
        host.step();
        Assert.Equal(["-28 0A03"], server.requests());
        host.pass(2_000);
        host.step(3);
        Assert.Equal(["-28 0A04"], server.requests());
        server.says(-28, tiles(new Bytes().b(10)));
        Assert.False(Char.awaitingMap);
        server.says(-24, head(mapId: 4)); // they may have been those of map 3
        Assert.Equal("-28 0A04", server.requests()[^1]);
    }

    [Fact]
    public void whatHappensBeforeTheTilesAreThereHasHappenedOnTheMap()
    {
        server.says(-24, fullMap());
        server.says(-12, new Bytes().b(1).i(60).b(0, 0));
        server.says(-17, new Bytes().b(0).s(330, 312).l(1200));
        server.says(-26, new Bytes().u("Soon"));
        Assert.True(GameCanvas.isTold);
        server.says(-28, tiles(new Bytes().b(10)));
        Assert.Equal((false, true, true), (GameScreen.monsterAt(0)!.isDead, GameScreen.monsterAt(1)!.isDead, Char.myCharacter().isDying()));

        server.says(-24, head(mapId: 3)); // what happened to the player on a map that nobody saw counts, too
        server.says(-30, new Bytes().b(5).i(40));
        server.says(-24, fullMap());
        Assert.Equal(40, Char.myCharacter().hp);
    }

    [Fact]
    public void picturesAreAskedForOneByOneBehindAllElse()
    {
        host.stopClock();
        enter(fullMap());
        host.run(() => RequestSender.gI().requestBgItemImage(7));
        host.step();
        Assert.Equal("-39 11 00", string.Join(' ', server.requests()[^2..]));
        host.pass(14_000);
        host.step();
        Assert.Empty(server.requests());
        host.pass(2_000); // the server doesn't have it
        host.step();
        Assert.Equal(["-32 0007"], server.requests());
    }

    /// <summary>Nobody sees it go, so nothing waits for it.</summary>
    [Fact]
    public void aShipFromAMapThatNobodySawHoldsNoTilesBack()
    {
        enter(fullMap());
        server.says(-24, head(mapId: 3));
        server.says(-65, new Bytes().i(Char.myCharacter().charId).b(1));
        server.says(-24, head(mapId: 4, x: 500).b(0, 0, 0, 0, 0).s(0, 0).b(0, 0, 0));
        for (int map = 3; map <= 4; map++)
            server.sends(-28, tiles(new Bytes().b(10)).toArray());
        Assert.True(host.waitUntil(() => Char.myCharacter().cx == 500));
    }

    /// <summary>It stands still while the player is at sea.</summary>
    [Fact]
    public void aShipOrderedDuringAJourneyHoldsNoMapBack()
    {
        enter(fullMap());
        server.says(-105, new Bytes().s(0).b(1));
        server.says(-65, new Bytes().i(Char.myCharacter().charId).b(1));
        server.sends(-24, head(x: 500).b(0, 0, 0, 0, 0).s(0, 0).b(0, 0, 0).toArray());
        Assert.True(host.waitUntil(() => Char.myCharacter().cx == 500));
    }

    [Fact]
    public void theGameStandsStillUntilTheTilesHaveCome()
    {
        enter(fullMap());
        host.run(() => Char.myCharacter().cy = 100); // in the air
        server.says(-24, head(mapId: 3));
        host.step(10);
        Assert.Equal(100, Char.myCharacter().cy);
    }

    [Fact]
    public void everyoneAndEverythingStandsInItsPlace()
    {
        enter(fullMap());
        Assert.Equal(2, GameScreen.monstersOnMap.size());
        Assert.Equal((1, 50, 60), (GameScreen.monsterAt(1)!.mobId, GameScreen.monsterAt(1)!.hp, GameScreen.monsterAt(1)!.maxHp));
        // template 6 is never shown, 99 is unknown, 8 is shown to those without a quest
        Assert.Equal([0, 8], Enumerable.Range(0, GameScreen.npcsOnMap.size()).Select(i => GameScreen.npcsOnMap.elementAt(i)!.npcTemplate!.id));
        Assert.Equal([11, 12], Enumerable.Range(0, GameScreen.itemsOnMap.size()).Select(i => GameScreen.itemsOnMap.elementAt(i)!.itemMapId));
        Assert.Equal(100, GameScreen.itemsOnMap.elementAt(0)!.x);
        Assert.Equal(1, TileMap.decors.size());
        Assert.Equal((5 * 24, 10 * 24), (TileMap.decors.elementAt(0)!.x, TileMap.decors.elementAt(0)!.y));
    }

    [Theory]
    [InlineData(50, -1, 1)]
    [InlineData(columns * 24 - 50, 1, -1)]
    [InlineData(400, -1, -1)]
    public void aNewcomerAtTheEdgeLooksIntoTheMap(int x, int before, int after)
    {
        host.run(() => Char.myCharacter().dir = before);
        enter(head(x: x).b(0, 0, 0, 0, 0).s(0, 0).b(0, 0, 0));
        Assert.Equal(after, Char.myCharacter().dir);
    }

    [Fact]
    public void aMapCutAtAnyByteLeavesAClientThatCanEnterTheNext()
    {
        byte[] whole = fullMap().toArray(), grid = tiles(new Bytes().b(10)).toArray();
        for (int length = 0; length < whole.Length; length++)
        {
            server.says(-24, whole[..length]);
            server.says(-28, grid);
            Assert.False(GameCanvas.isScreenFrozen, $"still loading after {length} bytes");
        }
        for (int length = 1; length < grid.Length; length += 50)
        {
            server.says(-24, whole);
            server.says(-28, grid[..length]);
            Assert.False(GameCanvas.isScreenFrozen, $"still loading after {length} bytes of tiles");
        }
        enter(fullMap());
        host.step(3);
        host.paint();
        Assert.Equal(2, GameScreen.monstersOnMap.size());
        Assert.False(Char.awaitingMap);
        Assert.InRange(server.faults.Length, 1, 12);
    }

    [Fact]
    public void flagTablesWithFalseCountsLeaveTheOldOneInPlace()
    {
        foreach (Bytes table in (Bytes[])[new Bytes().b(-1), new Bytes().b(127), new Bytes().b(1, -5), new Bytes().b(1, 1).i(2).b(100, 1)])
            server.says(-82, table);
        Assert.Equal([TileMap.GROUND], TileMap.flagValuesBySet[0]);
    }
}
