namespace Quorvane.Tests;

[Collection("client")]
public class OwnCharacterTests
{
    const int Ground = 192;

    readonly ClientHost host;

    public OwnCharacterTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static Char player()
    {
        var me = SmallWorld.map(40, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (me.cx, me.cy, me.statusMe) = (200, Ground, Char.StateStand);
        return me;
    }

    [Fact]
    public void theFocusGoesRoundAllThatIsOnScreen() => host.run(() =>
    {
        var me = player();
        var near = SmallWorld.character(7, 240, Ground);
        SmallWorld.character(8, 240, Ground).isInvisible = true;
        var mob = SmallWorld.monster(300, Ground);
        SmallWorld.monster(320, Ground).status = Monster.STATUS_DYING;
        var npc = new Npc(0, 1, 350, Ground, 0, 0);
        GameScreen.npcsOnMap.addElement(npc);

        for (int round = 0; round < 2; round++)
        {
            me.findFocus();
            Assert.Equal((near, null, null), (me.charFocus, me.mobFocus, me.npcFocus));
            me.findFocus();
            Assert.Equal((null, mob, null), (me.charFocus, me.mobFocus, me.npcFocus));
            me.findFocus();
            Assert.Equal((null, null, npc), (me.charFocus, me.mobFocus, me.npcFocus));
        }
        GameScreen.clearMapObjects();
        me.findFocus();
        Assert.Equal((null, null, null), (me.charFocus, me.mobFocus, me.npcFocus));
    });

    [Fact]
    public void theNearestItemInReachIsTaken() => host.run(() =>
    {
        var me = player();
        foreach (var (x, owner) in new[] { (249, 0), (230, 0), (205, me.charId + 1), (170, me.charId) })
        {
            ItemTemplates.put(new ItemTemplate(1, 0, 0, "", "", 1, 0, 0, 0, false));
            GameScreen.itemsOnMap.addElement(ItemMap.placed(owner, x, 1, x, Ground, 0));
        }
        foreach (int x in new[] { 230, 170, 205 }) // the last one is a friend's
        {
            me.focusNearestItem();
            Assert.Equal(x, me.itemFocus!.x);
            me.itemFocus.askFor();
        }
    });

    /// <summary>Who strikes with Enter would try to pick it up for ever.</summary>
    [Fact]
    public void whatCannotBeTakenIsInNobodysWay() => host.run(() =>
    {
        var me = player();
        ItemTemplates.put(new ItemTemplate(1, 0, 0, "", "", 1, 0, 0, 0, false));
        GameScreen.itemsOnMap.addElement(ItemMap.placed(0, 1, 1, 205, Ground, 0));
        var monster = SmallWorld.monster(240, Ground);
        me.bagItems = [new Item()];
        me.focusNearest(withPeople: true);
        Assert.Same(monster, me.focus);
        me.clearFocus();
        me.bagItems = [null];
        me.focusNearest(withPeople: true);
        Assert.IsType<ItemMap>(me.focus);
        me.itemFocus!.playerId = 7; // somebody else's
        me.clearFocus();
        me.focusNearest(withPeople: true);
        Assert.Same(monster, me.focus);
    });

    [Theory]
    [InlineData(50, 0, 0, "a+0.0%")]
    [InlineData(1000, 1, 0, "b+0.0%")]
    [InlineData(1241, 1, 1205, "b+12.5%")]
    [InlineData(9_000_000_000, 2, 89_999_970_000_000, "c+899999700000.0%")]
    public void thePowerLevelFollowsTheThresholds(long power, int level, long progress, string text) => host.run(() =>
    {
        var me = player();
        GameScreen.levelThresholds = [100, 1000, 3000];
        me.powerLevelNames = ["a", "b", "c"];
        me.power = power;
        me.updatePowerLevel();
        Assert.Equal((level, progress, text), (me.powerLevel, me.powerProgress, me.getPowerText()));
    });

    [Fact]
    public void theBoxMergesEqualStacksAndClosesItsGaps() => host.run(() =>
    {
        var me = player();
        var stackable = new ItemTemplate(1, 0, 0, "", "", 1, 0, 0, 0, true);
        var single = new ItemTemplate(2, 0, 0, "", "", 1, 0, 0, 0, false);
        Item item(ItemTemplate t, int quantity, bool flag = false, bool separate = false) =>
            new() { template = t, quantity = quantity, stackFlag = flag, keepSeparate = separate };
        me.boxItems =
        [
            null, item(single, 1), item(stackable, 2), null, item(stackable, 3, flag: true), item(stackable, 4),
            item(stackable, 5, separate: true), item(single, 1), item(stackable, 6),
        ];
        me.boxSort();
        Assert.Equal([1, 12, 3, 5, 1], me.boxItems.TakeWhile(i => i != null).Select(i => i!.quantity));
        Assert.Equal([0, 1, 2, 3, 4], me.boxItems.Where(i => i != null).Select(i => i!.index));
    });

    [Fact]
    public void aTaskWithoutHintsAndOneThatEndsDoNoHarm() => host.run(() =>
    {
        var me = player();
        me.task = new PanelTextRecord(20, 2, "t", "d", ["a"], [-1], 0, []);
        Char.applyTaskStep(true);
        Assert.True(me.pastIntroTasks);
        Assert.Equal("aa", RecordStore.loadString("fake"));

        me.bagItems = [new Item { template = new ItemTemplate(1, 8, 0, "", "", 1, 0, 0, 0, false) }, null];
        me.clearTask();
        Assert.Equal((null, null), (me.task, me.bagItems[0]));
    });

    [Fact]
    public void partsTriedOnGoBack() => host.run(() =>
    {
        var me = player();
        (me.head, me.body, me.leg, me.bag) = (1, 2, 3, -1);
        me.restoreParts();
        me.saveParts();
        me.setParts(10, -1, 30, 40);
        Assert.Equal((10, 2, 30, 40), (me.head, me.body, me.leg, me.bag));
        me.restoreParts();
        Assert.Equal((1, 2, 3, -1), (me.head, me.body, me.leg, me.bag));
    });
}
