namespace Quorvane.Tests;

[Collection("client")]
public class WaypointTests(ClientHost host)
{
    [Theory]
    [InlineData(22, 0, 10, 100, false, false)]
    [InlineData(22, 0, 25, 100, false, true)]
    [InlineData(7, 0, 100, 100, true, false)]
    [InlineData(7, 1, 100, 100, true, true)]
    [InlineData(45, 0, 100, 151, false, false)]
    [InlineData(47, 0, 100, 151, false, true)]
    public void aClosedExitLeavesNoLabelThatWouldShiftTheOthers(int map, int race, short minX, short minY, bool enterAlt, bool isOpen)
    {
        host.start();
        host.run(() =>
        {
            SmallWorld.map(40, ".", "=").race = race;
            TileMap.mapId = map;
            TileMap.waypoints.removeAllElements();
            PopupPainter.labels.removeAllElements();
            _ = new Waypoint(minX, minY, (short)(minX + 48), (short)(minY + 96), false, enterAlt, "Bến sông");
            Assert.Equal((isOpen ? 1 : 0, isOpen ? 1 : 0), (TileMap.waypoints.size(), PopupPainter.labels.size()));
        });
    }

    /// <summary>The door to somebody's home has a request of its own.</summary>
    [Theory]
    [InlineData(false, "-23")]
    [InlineData(true, "-33")]
    public void aTapOnAFarDoorWalksThereFirstAndEntersOnce(bool leadsHome, string request)
    {
        using var talk = new ServerTalk(host);
        Waypoint door = host.run(() =>
        {
            Char me = SmallWorld.map(40, ".", ".", ".", ".", "=");
            TileMap.mapId = 3;
            TileMap.waypoints.removeAllElements();
            PopupPainter.labels.removeAllElements();
            me.task = null;
            var exit = new Waypoint(480, 0, 528, 96, true, leadsHome, "Hang");
            exit.label!.visible = true;
            exit.perform(2, null);
            Assert.Equal(504, me.currentMovePoint!.x);
            return exit;
        });
        Assert.DoesNotContain(request, talk.requests());

        host.run(() =>
        {
            Char me = Char.myCharacter();
            (me.cx, me.cy) = (504, 96);
            me.exitButton!.performAction();
            Assert.True(Char.waitingMapChange);
        });
        Assert.Single(talk.requests(), request);
    }

    /// <summary>A straight walk would end where it began.</summary>
    [Theory]
    [InlineData(250)]
    [InlineData(300)]
    [InlineData(350)]
    public void whoStandsOnALedgeAboveADoorComesDownAndThrough(int x)
    {
        using var talk = new ServerTalk(host);
        host.run(() =>
        {
            Char me = SmallWorld.map(40, ".", ".", ".", "..........=====.", ".", ".", ".", "=");
            (TileMap.mapId, me.task, me.cx, me.cy, me.statusMe) = (3, null, x, 72, Char.StateStand);
            TileMap.waypoints.removeAllElements();
            PopupPainter sign = new Waypoint(270, 100, 330, 168, true, false, "Hang").label!;
            sign.visible = true;
            sign.command!.performAction();
            SmallWorld.run(me, 150);
            Assert.Equal((true, 168), (Char.waitingMapChange, me.cy));
        });
        Assert.Single(talk.requests(), request => request.StartsWith("-23"));
    }
}
