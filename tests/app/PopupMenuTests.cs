using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class PopupMenuTests : IActionListener
{
    readonly ClientHost host;
    readonly List<int> fired = [];

    public PopupMenuTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            new Screen().switchToMe();
            TextTable.talk = "Chat";
        });
    }

    void IActionListener.perform(int actionId, object? parameter) => fired.Add(actionId);

    static PopupMenu menu => GameCanvas.menu;

    void open(int count, bool noCancel = false, int steps = 30)
    {
        host.run(() =>
        {
            var items = new ObjectList<CommandButton>();
            for (int i = 1; i <= count; i++)
                items.addElement(new CommandButton("Item " + i, this, i, null));
            if (noCancel)
                menu.openNoCancel(items, 3);
            else
                menu.open(items, 3);
        });
        host.step(steps);
    }

    void tapItem(int index) => host.tap(menu.menuX + 60 * index + 30, menu.menuY + 30);

    [Fact]
    public void aTappedItemFiresOnceWhenTheMenuIsGone()
    {
        open(4);
        tapItem(2);
        Assert.Empty(fired);
        Assert.True(host.stepUntil(() => !menu.showing, 60));
        host.step(5);
        Assert.Equal([3], fired);
    }

    /// <summary>Each tap put the choice off.</summary>
    [Fact]
    public void whoGoesOnTappingAnItemIsHeard()
    {
        open(4);
        host.stopClock();
        tapItem(0);
        for (int i = 0; i < 10; i++)
        {
            host.step(4);
            host.tapAgain(menu.menuX + 30, menu.menuY + 30);
        }
        Assert.Equal([1], fired);
    }

    /// <summary>Quick hands don't wait for it: the first square did what was meant for the third. But where its squares will be, something else is still seen.</summary>
    [Fact]
    public void aMenuThatSlidesInHearsKeysAndClicksBesideIt()
    {
        open(4, steps: 2);
        host.key(Keys.right);
        host.key(Keys.right);
        host.key(Keys.enter);
        host.step(60);
        Assert.Equal([3], fired);

        open(4, steps: 2);
        tapItem(1);
        Assert.True(menu.isOpen);
        host.tap(200, 50);
        Assert.False(menu.isOpen);
        host.step(60);
        Assert.Equal([3], fired);
    }

    /// <summary>The chosen square is seen for a moment before it acts: what was pressed meanwhile took the choice back, or made it another.</summary>
    [Theory]
    [InlineData(Keys.right)]
    [InlineData(Keys.escape)]
    [InlineData(null)]
    public void whoHasChosenAndGoesOnIsHeard(int? key)
    {
        open(4);
        tapItem(2);
        if (key != null)
            host.key(key.Value);
        else
            host.tap(200, 50);
        host.step(60);
        Assert.Equal([3], fired);
    }

    /// <summary>While it slid away it took every key and click: who closed it and ran on stood still.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoHasClosedItAndGoesOnIsHeard(bool byKey)
    {
        host.run(() => GameCanvas.currentScreen!.center = new CommandButton("Go on", this, 9, null, 20, 20));
        open(4);
        host.key(Keys.escape);
        host.paint();
        if (byKey)
            host.key(Keys.enter);
        else
            host.tap(30, 30);
        Assert.Equal([9], fired);
    }

    [Fact]
    public void theWholeLastItemCanBeTapped()
    {
        open(8);
        host.tap(menu.menuX + 60 * 7 + 50, menu.menuY + 55);
        host.step(60);
        Assert.Equal([8], fired);
    }

    [Fact]
    public void aTapBesideItClosesTheMenuUnlessTheServerWantsAnAnswer()
    {
        open(3);
        open(2, noCancel: true); // comes too late
        host.tap(200, 50);
        host.step(40);
        Assert.False(menu.showing);

        open(3, noCancel: true);
        host.tap(200, 50);
        host.key(Keys.f1 + 1);
        host.step(40);
        Assert.True(menu.showing);
        Assert.Empty(fired);
    }

    [Fact]
    public void theArrowKeysGoRoundAndEnterChooses()
    {
        open(3);
        host.key(Keys.left);
        Assert.Equal(2, menu.selected);
        host.key(Keys.right);
        host.key(Keys.right);
        host.key(Keys.enter);
        host.step(40);
        Assert.Equal([2], fired);
    }

    [Fact]
    public void aLongRowScrollsToItsEnd()
    {
        open(12);
        host.press(400, menu.menuY + 20);
        for (int x = 390; x >= 40; x -= 10)
        {
            host.move(x, menu.menuY + 20);
            host.step();
        }
        host.release(40, menu.menuY + 20);
        host.step(60);
        Assert.Empty(fired);
        int lastItem = host.run(() => GameCanvas.screenWidth) - 30;
        host.tap(lastItem, menu.menuY + 20);
        host.step(60);
        Assert.Equal([12], fired);
    }

    /// <summary>In a small window whole squares fill the width: only the arrow tells of the others.</summary>
    [Fact]
    public void theArrowInTheCornerLeadsToTheLastItem()
    {
        open(12);
        int right = host.run(() => GameCanvas.screenWidth) - 5;
        host.tap(right, menu.menuY + 5);
        host.step(60);
        Assert.Empty(fired);
        host.tap(right, menu.menuY + 5);
        host.step(60);
        Assert.Equal([12], fired);
    }

    [Fact]
    public void aMenuOfNothingButTalkIsLeftOut()
    {
        host.run(() =>
        {
            var items = new ObjectList<CommandButton>();
            items.addElement(new CommandButton("Chat", this, 7, null));
            menu.open(items, 3);
        });
        Assert.Equal([7], fired);
        Assert.False(menu.showing);
        Assert.True(WaitBox.isWaiting);
    }
}
