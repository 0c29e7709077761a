namespace Quorvane.Tests;

[Collection("client")]
public class FlyingShipTests(ClientHost host)
{
    static void fly(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            GameCanvas.gameTick++;
            for (int j = 0; j < FlyingShip.ships.size(); j++)
                FlyingShip.ships.elementAt(j)!.update();
        }
    }

    [Theory]
    [InlineData(0, "=")]
    [InlineData(3, "=")]
    [InlineData(0, ".")]
    [InlineData(3, ".")]
    public void theRiderIsLetOutEvenOverABottomlessColumnAndTheShipLeaves(int kind, string lowestRow)
    {
        host.start();
        host.run(() =>
        {
            Char me = SmallWorld.map(40, ".", ".", ".", ".", ".", ".", ".", ".", ".", lowestRow);
            FlyingShip.ships.removeAllElements();
            FlyingShip.add(new FlyingShip(200, 5, 0, 1, arriving: 1, isMe: true, kind));
            me.isTravelling = true;
            fly(20);
            Assert.Equal((200, true), (me.cx, me.isTravelling));
            fly(400);
            Assert.False(me.isTravelling);
            Assert.Equal(0, FlyingShip.ships.size());
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void whoFallsBesideOrInAShipStaysDead(int arriving)
    {
        host.start();
        host.run(() =>
        {
            Char me = SmallWorld.map(40, ".", ".", ".", ".", ".", ".", ".", ".", ".", "=");
            FlyingShip.ships.removeAllElements();
            FlyingShip.add(new FlyingShip(200, 5, 0, 1, arriving, isMe: true, kind: 0));
            me.startDeathFlight(200, 216);
            fly(100);
            Assert.True(me.isDying());
        });
    }

    /// <summary>Messages wait for the ship; a large one then stays above the map, and the player must not wait for that.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void theNextMapComesWhenTheShipIsOutOfSight(int kind)
    {
        host.start();
        host.run(() =>
        {
            Char me = SmallWorld.map(40, ".", ".", ".", ".", ".", "=");
            GameCanvas.currentScreen = GameScreen.getInstance();
            FlyingShip.add(new FlyingShip(300, 120, 0, 1, arriving: 0, isMe: true, kind));
            Assert.True(Controller.holdMessages);
            for (int i = 0; i < 400 && me.cy >= 0; i++)
                fly(1);
            fly(5);
            Assert.False(Controller.holdMessages);
            me.cy = 100;
            fly(100);
            Assert.Equal((100, 0), (me.cy, FlyingShip.ships.size()));
        });
    }

    [Fact]
    public void aShipTakesItsPassengerOffTheMapAndFliesOnWhenHeHasGoneBefore()
    {
        host.start();
        host.run(() =>
        {
            SmallWorld.map(40, ".", ".", ".", ".", ".", "=");
            Char passenger = SmallWorld.character(7, 300, 120);
            FlyingShip.add(new FlyingShip(300, 120, 0, 1, arriving: 0, isMe: false, 1) { charId = 7 });
            FlyingShip.add(new FlyingShip(300, 120, 0, 1, arriving: 0, isMe: false, 1) { charId = 8 });
            fly(400);
            Assert.False(GameScreen.charsOnMap.contains(passenger));
            Assert.Equal(0, FlyingShip.ships.size());
        });
    }
}
