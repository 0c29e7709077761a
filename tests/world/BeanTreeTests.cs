/*
 * Drives a bean tree step by step and checks its harvest, its request for the next bean and its
 * countdown label. Each test builds a plant with tree(), changes the fields that a server order
 * would set, and calls update by hand.
 */
namespace Quorvane.Tests;

[Collection("client")]
public class BeanTreeTests
{
    readonly ClientHost host;

    public BeanTreeTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static BeanTree tree(int beans, int maxBeans, int seconds)
    {
        SmallWorld.map(40, ".", ".", ".", ".", "=");
        Npc.templates = [.. Enumerable.Range(0, 5).Select(_ => new CharTemplate { name = "tree" })];
        // One place for each possible bean, since beans can grow up to maxBeans.
        int[] places = [.. Enumerable.Range(0, maxBeans).Select(i => 10 * i)];
        return new BeanTree(0, 1, 200, 96, 4, 0)
        {
            beans = beans, maxBeans = maxBeans, timerSeconds = seconds, beanDx = places, beanDy = places, popupDirty = true,
            timerLastTick = SystemUtil.currentTimeMillis(),
        };
    }

    static void update(BeanTree tree, int steps)
    {
        for (int i = 0; i < steps; i++)
            tree.update();
    }

    /// <summary>
    /// Beans fall to harvestStop, but a stop above the present number, 9 with 5 beans, leaves them
    /// alone. The limit of 10 steps turns an endless harvest into a failure.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(5, 3, 3)]
    [InlineData(5, 5, 5)]
    [InlineData(5, 9, 5)]
    public void aHarvestEndsAndNeverTakesMoreBeansThanTheServerSays(int beans, int stop, int left) => host.run(() =>
    {
        var plant = tree(beans, 7, 100);
        (plant.harvestStop, plant.harvesting) = (stop, true);
        for (int i = 0; plant.harvesting && i < 10; i++)
            plant.update();
        Assert.Equal((left, false, true), (plant.beans, plant.harvesting, plant.popup.visible));
        Assert.Equal(left + "/7", plant.popup.lines![0]);
    });

    /// <summary>
    /// With no seconds left the delay counts to 19 and returns to 0 on step 20. A full tree, 7 of
    /// 7, does not count unless it is upgrading.
    /// </summary>
    [Theory]
    [InlineData(5, false, 1)]
    [InlineData(7, false, 0)]
    [InlineData(7, true, 1)]
    public void theServerIsAskedWhenTheNextBeanIsDue(int beans, bool upgrading, int pending) => host.run(() =>
    {
        var plant = tree(beans, 7, 0);
        plant.upgrading = upgrading;
        update(plant, 19);
        Assert.Equal(pending == 1 ? 19 : 0, plant.requestDelay);
        update(plant, 1);
        Assert.Equal((0, false), (plant.requestDelay, plant.requestPending));
    });

    [Fact]
    public void theLabelCountsDown() => host.run(() =>
    {
        var plant = tree(5, 7, 65);
        update(plant, 1);
        Assert.Equal(["5/7", FormatUtil.formatDuration(65)], plant.popup.lines!);
        // Moving the last tick back 1000 ms lets a second pass without waiting.
        plant.timerLastTick -= 1000;
        update(plant, 1);
        Assert.Equal(["5/7", FormatUtil.formatDuration(64)], plant.popup.lines!);
    });
}
