namespace Quorvane.Tests;

[Collection("client")]
public class ItemTests
{
    readonly ClientHost host;

    public ItemTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static ItemTemplate template(short id, sbyte type = 0, string name = "Jacket", int power = 0)
    {
        var made = new ItemTemplate(id, type, 0, name, "Warm.", 1, power, 5, -1, false);
        ItemTemplates.put(made);
        return made;
    }

    static List<(int x, int y)> flight(ItemMap item, int steps)
    {
        var places = new List<(int, int)>();
        for (int i = 0; i < steps; i++)
        {
            item.update();
            places.Add((item.x, item.y));
        }
        return places;
    }

    [Fact]
    public void aDropHopsThenFallsOntoItsLandingPoint() => host.run(() =>
    {
        template(7);
        var item = ItemMap.dropped(1, 7, 100, 200, 140, 220);
        Assert.Equal((140, 200), (item.x, item.y));
        var places = flight(item, 12);
        Assert.Equal([200, 200, 200, 188, 193, 198, 203, 208, 213, 218, 220, 220], places.Select(p => p.y));
        Assert.All(places, p => Assert.Equal(140, p.x));
    });

    [Fact]
    public void aDropThatLandsHigherUpDoesNotFallThroughItsPlace() => host.run(() =>
    {
        template(7);
        var item = ItemMap.dropped(1, 7, 100, 200, 140, 150);
        Assert.Equal(150, flight(item, 5)[^1].y);
    });

    [Theory]
    [InlineData(7, 0, 7)]
    [InlineData(-7, 0, 4)]
    [InlineData(100, -60, 4)]
    public void aPickedItemFliesToThePickerAndLeavesTheMap(int dx, int dy, int stepsToArrive) => host.run(() =>
    {
        template(7);
        GameScreen.itemsOnMap.removeAllElements();
        var item = ItemMap.placed(0, 1, 7, 300, 200, 0);
        GameScreen.itemsOnMap.addElement(item);
        Char.myCharacter().itemFocus = item;

        item.flyTo(300 + dx, 200 + dy);
        var places = flight(item, stepsToArrive);
        Assert.Equal((300 + dx, 200 + dy), places[^1]);
        Assert.NotEqual((300 + dx, 200 + dy), places[^2]);

        item.update();
        Assert.Equal(0, GameScreen.itemsOnMap.size());
        Assert.Null(Char.myCharacter().itemFocus);
    });

    [Fact]
    public void anItemOfAnUnknownKindLiesThereAndHarmsNothing()
    {
        var item = host.run(() => ItemMap.dropped(1, 999, 50, 50, 60, 60));
        host.run(() => flight(item, 20));
        host.draw(item.paint);
    }

    [Fact]
    public void theMarkerRunsAroundTheCircleOnce() => host.run(() =>
    {
        template(22, type: ItemTemplate.CircledItem);
        var item = ItemMap.placed(-2, 1, 22, 300, 200, 50);
        var places = new HashSet<(int, int)>();
        for (int i = 0; i < 120; i++)
        {
            item.update();
            int x = item.pointX![item.markerIndex] - 300, y = item.pointY![item.markerIndex] - 200;
            Assert.InRange(Math.Sqrt(x * x + y * y), 48, 51);
            places.Add((x, y));
        }
        Assert.Contains((50, 0), places);
        Assert.Contains((0, -50), places);
        Assert.Contains((-50, 0), places);
        Assert.Contains((0, 50), places);
    });

    [Fact]
    public void aDescriptionTellsTheUpgradeInTheNameAndEachOptionOnce() => host.run(() =>
    {
        GameScreen.itemOptionTemplates = [.. Enumerable.Range(0, 100).Select(i => new ItemOptionTemplate { id = i, name = "" })];
        GameScreen.itemOptionTemplates[6].name = "HP +#";
        GameScreen.itemOptionTemplates[50].name = "Attack +#%";
        GameScreen.itemOptionTemplates[60].name = "$Never drops";
        GameScreen.itemOptionTemplates[72].name = "Level #";
        TextTable.powerRequired = "Power";
        var item = new Item
        {
            template = template(7, power: 1200),
            options = [new(50, 10), new(72, 3), new(60, 1), new(60, 2), new(22, 5)],
        };
        Assert.Equal("Jacket [+3]\nAttack +10%\nNever drops\nHP +5000\nPower: 1200\nWarm.", item.getDescription());
    });

    /// <summary>The head of the first light: it crosses in 128 steps and sinks and rises in 88.</summary>
    [Theory]
    [InlineData(128 * 11 + 16, 16, 0)]
    [InlineData(128 * 11 + 32, 32, 10)]
    [InlineData(128 * 11 + 64, 32, 22)]
    [InlineData(128 * 11 + 80, 16, 8)]
    [InlineData(128 * 11 + 110, 0, 0)]
    public void theLightsOfAnUpgradedItemStayInItsSlot(int tick, int across, int down)
    {
        var item = new Item { template = template(7) };
        host.run(() => GameCanvas.gameTick = tick);
        host.draw(g => item.paintUpgradeEffect(g, 100, 100, 2));
        int zoom = DrawContext.zoomLevel;
        int blue = host.pixel((100 - 18 + across) * zoom, (100 - 13 + down) * zoom) & 0xFF;
        Assert.InRange(blue, 0xF8, 0xFF);
    }

    [Theory]
    [InlineData(0, "Jacket", true)]
    [InlineData(5, "Ring", true)]
    [InlineData(6, "Bean", false)]
    [InlineData(75, "Cloak", true)]
    [InlineData(27, "Stone", false)]
    [InlineData(27, "Mèo Black (7 days)", true)]
    [InlineData(12, "Mèo Black", false)]
    [InlineData(-1, "PET Hulk", true)]
    public void onlyWhatCanBeWornIsWearable(sbyte type, string name, bool wearable) =>
        Assert.Equal(wearable, new Item { template = template(7, type, name) }.isWearable());

    [Theory]
    [InlineData(59, "59s", 59, "1s")]
    [InlineData(60, "1'", 1, "60s")]
    [InlineData(90, "1'", 30, "60s")]
    public void aCountdownShowsMinutesAndThenSeconds(int seconds, string first, int secondsLater, string then) => host.run(() =>
    {
        var icon = new TimedEffectIcon(5, seconds);
        Char.timedIcons.addElement(icon);
        Assert.Equal(first, shown(icon));
        pass(icon, secondsLater - (then == "1s" ? 1 : 0));
        Assert.Equal(then, shown(icon));
        pass(icon, 60);
        Assert.False(TimedEffectIcon.hasIcon(5));
    });

    static string shown(TimedEffectIcon icon) => icon.minutes == 0 ? icon.seconds + "s" : icon.minutes + "'";

    static void pass(TimedEffectIcon icon, int seconds)
    {
        for (int i = 0; i < seconds; i++)
        {
            icon.lastTick -= 1000;
            icon.update();
        }
    }

    [Fact]
    public void aPermanentTextStays() => host.run(() =>
    {
        var text = new TimedEffectIcon();
        text.setText(3, "War", -1);
        GameScreen.ownTimedIcons.addElement(text);
        pass(text, 200);
        Assert.True(TimedEffectIcon.hasText(3));
    });
}
