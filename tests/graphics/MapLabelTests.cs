namespace Quorvane.Tests;

[Collection("client")]
public sealed class MapLabelTests
{
    readonly ClientHost host;

    public MapLabelTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() => TileMap.pixelWidth = 2400);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(1200)]
    [InlineData(2398)]
    public void aLabelStandsWhollyOnTheMap(int anchorX)
    {
        var label = host.run(() => new PopupPainter("Rừng", anchorX, 500));
        Assert.InRange(label.x, 30, 2400 - 30 - label.w);
        Assert.Equal((70, 30, 470), (label.w, label.h, label.y));
    }

    /// <summary>In a low window the view begins beside the sign, not above it.</summary>
    [Theory]
    [InlineData(-100, 0)]
    [InlineData(20, 22)]
    [InlineData(30, 0)]
    public void aSignThatTheUpperEdgeWouldCutStandsWholeBelowIt(int viewBelowSign, int lowered) => host.run(() =>
    {
        var label = new PopupPainter("Rừng", 1200, 500);
        GameScreen.camY = label.y + viewBelowSign;
        label.update();
        Assert.Equal(470 + lowered, label.y);
    });

    [Fact]
    public void aTappedLabelFiresOnceAndADelayedOneShowsItselfLater()
    {
        int fired = 0;
        host.run(() =>
        {
            var label = new PopupPainter("Rừng", 1200, 500) { delayedShow = true, visible = false, fireCountdown = PopupPainter.FireDelay };
            label.command = new CommandButton("", new Listener(() => fired++), 1, null);
            for (int i = 0; i < 49; i++)
                label.update();
            Assert.Equal((1, false), (fired, label.visible));
            label.update();
            Assert.True(label.visible);
        });
    }

    sealed class Listener(Action action) : IActionListener
    {
        public void perform(int actionId, object? parameter) => action();
    }
}
