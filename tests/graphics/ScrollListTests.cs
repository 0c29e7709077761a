namespace Quorvane.Tests;

[Collection("client")]
public sealed class ScrollListTests : IDisposable
{
    readonly GameCanvas canvas = (GameCanvas)System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(typeof(GameCanvas));
    readonly ScrollList list = new();

    public ScrollListTests() => list.setup(20, 40, 0, 0, 100, 200, true, 1);

    public void Dispose() => GameCanvas.clearAllPointerEvent();

    ScrollResult press(int y) => pointer(() => canvas.pointerPressed(50, y));
    ScrollResult drag(int y) => pointer(() => canvas.pointerDragged(50, y));
    ScrollResult release(int y) => pointer(() => canvas.pointerReleased(50, y));

    ScrollResult pointer(Action move)
    {
        move();
        var result = list.handlePointer();
        list.update();
        return result;
    }

    [Theory]
    [InlineData(10, 40, 100, 2, 100)]
    [InlineData(9, 40, 100, 2, 100)]
    [InlineData(3, 40, 200, 1, 0)]
    public void theListEndsWithItsLastRow(int items, int size, int height, int columns, int end)
    {
        list.setup(items, size, 0, 0, 100, height, true, columns);
        Assert.Equal(end, list.maxY);
    }

    [Fact]
    public void aTapChoosesTheItemUnderItWhereverTheListStands()
    {
        list.targetY = list.scrollY = 120;
        press(50);
        Assert.Equal(new ScrollResult(false, 4, true), release(60));
    }

    [Fact]
    public void aReleaseFarFromThePressScrollsAndChoosesNothing()
    {
        press(100);
        drag(95);
        drag(89);
        Assert.False(release(80).tapped);
        Assert.Equal(-1, list.selected);
        int before = list.targetY;
        list.update();
        Assert.True(list.targetY > before, "the list glides on");

        for (int i = 0; i < 60; i++)
            list.update();
        int rest = list.targetY;
        list.update();
        Assert.Equal((rest, rest), (list.targetY, list.scrollY));
    }

    [Fact]
    public void aPressStopsAGlidingListAndChoosesNothing()
    {
        list.flickSpeed = 1000;
        press(50);
        Assert.Equal(0, list.flickSpeed);
        Assert.False(release(50).tapped);
        Assert.Equal(0, list.flickSpeed);
    }

    [Fact]
    public void aReleaseOverSomethingAboveTheListEndsTheDrag()
    {
        press(50);
        pointer(() =>
        {
            canvas.pointerReleased(50, 50);
            GameCanvas.clearKeyPressed(); // as a dialog does
        });
        press(150);
        Assert.Equal(new ScrollResult(false, 3, true), release(150));
    }

    [Fact]
    public void beyondItsEndTheListGivesWayByHalfAndComesBack()
    {
        press(50);
        drag(70);
        drag(90);
        Assert.Equal(-30, list.scrollY);
        release(90);
        for (int i = 0; i < 40; i++)
            list.update();
        Assert.Equal(0, list.scrollY);
    }

    [Fact]
    public void holdingStillChoosesTheItemAndMovingCancelsIt()
    {
        press(90);
        for (int i = 0; i < 6; i++)
            drag(90);
        Assert.Equal(2, list.selected);
        Assert.True(release(90).tapped);

        press(90);
        for (int i = 0; i < 6; i++)
            drag(90);
        drag(120);
        Assert.False(release(120).tapped);
    }
}
