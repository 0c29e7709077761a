namespace Quorvane.Tests;

[Collection("client")]
public sealed class VirtualJoystickTests
{
    readonly ClientHost host;

    public VirtualJoystickTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    /// <summary>Key slots: 21 up, 22 down, 23 left, 24 right.</summary>
    [Theory]
    [InlineData(4, 4, new int[0])]
    [InlineData(20, 0, new[] { 24 })]
    [InlineData(20, 20, new[] { 24 })]
    [InlineData(0, 20, new[] { 22 })]
    [InlineData(-20, 0, new[] { 23 })]
    [InlineData(0, -20, new[] { 21 })]
    [InlineData(20, -20, new[] { 21, 24 })]
    [InlineData(-20, -20, new[] { 21, 23 })]
    public void theStickPressesTheKeysOfItsDirection(int dx, int dy, int[] keys) => host.run(() =>
    {
        GameScreen.analogOn = 1;
        var stick = new VirtualJoystick();
        var canvas = GameCanvas.instance;
        canvas.pointerPressed(80, 200);
        stick.update();
        for (int i = 0; i < 4; i++)
            canvas.pointerDragged(80 + dx, 200 + dy);
        stick.update();
        Assert.Equal(keys, Enumerable.Range(0, 30).Where(i => GameCanvas.keyHold[i]));

        canvas.pointerReleased(80 + dx, 200 + dy);
        stick.update();
        Assert.DoesNotContain(true, GameCanvas.keyHold);
    });
}
