using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>Bag and box of a player without a server: pages, details, and the menu beside a row.</summary>
[Collection("client")]
public sealed class ItemListTests
{
    readonly ClientHost host;
    static Char me => Char.myCharacter();

    public ItemListTests(ClientHost host)
    {
        this.host = host;
        start(1024, 600);
    }

    void start(int width, int height)
    {
        host.start(width, height);
        host.run(() =>
        {
            TextTable.selectLanguage(TextTable.ENGLISH);
            GameScreen.itemOptionTemplates = [.. Enumerable.Range(0, 110).Select(id => new ItemOptionTemplate { id = id, name = id == 50 ? "$Glows" : "Value #" })];
            GameScreen.getInstance().switchToMe();
            (me.bodyItems, me.power, me.race) = (new Item?[7], 999, 0);
        });
    }

    static Item item(string name = "Cap", int type = 2, int power = 0, int slot = 0, params (int id, int value)[] options) => new()
    {
        index = slot, quantity = 1, options = [.. options.Select(option => new ItemOption(option.id, option.value))],
        template = new ItemTemplate((short)(100 + slot), (sbyte)type, 3, name, "Warm.", 1, power, 5, -1, false),
    };

    [Theory]
    [InlineData(33, 1, 20, 0)] // 40 slots: two full pages
    [InlineData(34, 2, 1, 33)]
    [InlineData(58, 3, 5, 53)]
    public void theLastPageShowsWhatIsLeft(int bag, int lastPage, int rows, int firstBagSlot)
    {
        host.run(() =>
        {
            me.bagItems = [.. Enumerable.Range(0, bag).Select(slot => item("Thing " + slot, slot: slot))];
            GameCanvas.panel.open(PanelKind.SideBag);
        });
        host.step(30);
        host.key(Keys.down);
        for (int i = 0; i < 5; i++)
            host.key(Keys.right);
        Assert.Equal(1 + rows, host.run(() => GameCanvas.panel.list.rowCount));
        host.key(Keys.down);
        host.key(Keys.enter);
        host.step(10);
        Assert.Equal("Thing " + (lastPage == 1 ? 13 : firstBagSlot), host.run(() => GameCanvas.panel.selectedItem!.template.name));
    }

    public static TheoryData<string, (int, int)[], int, string> details => new()
    {
        { "level and colour of the name", [(72, 3), (41, 2)], 0, "|2|1|Cap [+3]\n|1|1|Value 2\n--\n|6|Warm." },
        { "stars have no line", [(102, 9), (107, 9)], 0, "|0|1|Cap\n\n--\n|6|Warm." },
        { "a switch is on, off or hidden", [(50, 1), (50, 0), (50, 2)], 0, "|0|1|Cap\n|1|1|Glows\n|0|1|Glows\n--\n|6|Warm." },
        { "enough power", [], 999, "|0|1|Cap\n|4|1|Power required: 999\n--\n|6|Warm." },
        { "too little power", [], 1000, "|0|1|Cap\n|3|1|Power required: 1.000\n|3|1|Your power: 999\n--\n|6|Warm." },
    };

    [Theory]
    [MemberData(nameof(details))]
    public void detailsTellWhatAnItemIsGoodFor(string what, (int, int)[] options, int power, string text) =>
        Assert.Equal((what, text), (what, host.run(() => ItemDetail.textOf(item(power: power, options: options)))));

    /// <summary>Values of 22 come in thousands and are compared as those of 6.</summary>
    [Fact]
    public void comparesWithTheWornThingOfTheSameKind() => host.run(() =>
    {
        me.bodyItems[2] = item(options: (6, 4000));
        int compare(Item? other) => GameCanvas.panel.compareWithWorn(other);
        Assert.Equal([1000, -1, 7, 0, -1], [compare(item(options: (22, 5))), compare(item()), compare(item(type: 3, options: (0, 7))), compare(item(type: 29, options: (3, 5))), compare(null)]);
    });

    /// <summary>What the bag offers for a hat that is worn, and for one that is carried, depends on the list beside it.</summary>
    [Theory]
    [InlineData(PanelKind.Character, "Take out, Throw", "Use, Throw")]
    [InlineData(PanelKind.Shop, "Take out, Sell", "Use, Sell, Sell many")]
    [InlineData(PanelKind.Box, "Move to chest", "Move to chest, Use")]
    [InlineData(PanelKind.Combine, "Take out", "Use for combine")]
    [InlineData(PanelKind.Trade, "Take out", "Use for trade")]
    public void theBagServesTheListBesideIt(int kind, string forWorn, string forCarried)
    {
        host.run(() =>
        {
            me.bodyItems[2] = item(slot: 2);
            (me.bagItems, me.shopTabItems) = ([item()], [[]]);
            GameCanvas.panel.open(kind);
            if (kind == PanelKind.Character)
                GameCanvas.panel.selectTab(1);
        });
        Assert.Equal((forWorn, forCarried), host.run(() => (offered(3), offered(8))));

        static string offered(int row)
        {
            var panel = GameCanvas.panel2 is { list: BagList } side ? side : GameCanvas.panel;
            GameCanvas.menu.showing = false;
            panel.list.choose(row);
            return string.Join(", ", Enumerable.Range(0, GameCanvas.menu.items.size()).Select(i => GameCanvas.menu.items.elementAt(i)!.caption!.Replace('\n', ' ')));
        }
    }

    /// <summary>The keys go from list to list; a row that looks chosen in the other one would promise what Enter doesn't do.</summary>
    [Fact]
    public void ofTwoListsOnlyTheOneWithTheKeysMarksARow()
    {
        host.run(() =>
        {
            me.bagItems = me.boxItems = [item()];
            GameCanvas.panel.openBox(offersUse: true);
        });
        host.step(30);
        host.key(Keys.down);
        host.key(Keys.down);
        Assert.Equal((1, -1), marked());
        host.key(Keys.right);
        host.key(Keys.down);
        Assert.Equal((-1, 1), marked());
        host.key(Keys.left);
        Assert.Equal((1, -1), marked());

        (int, int) marked() => host.run(() => (GameCanvas.panel.markedRow, GameCanvas.panel2!.markedRow));
    }

    /// <summary>In a low window the text is longer than its box, beside either panel.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aLongDetailScrollsUnderAMenuThatStaysOnTheScreen(bool inSidePanel)
    {
        start(720, 320);
        host.run(() =>
        {
            me.bodyItems = [];
            me.bagItems = me.boxItems = [item(options: [.. Enumerable.Range(0, 12).Select(id => (id, id))])];
            GameCanvas.panel.openBox(offersUse: true);
        });
        host.step(30);
        var panel = host.run(() => inSidePanel ? GameCanvas.panel2! : GameCanvas.panel);
        host.tap(panel.listX + 80, panel.listY + 30);
        host.step(40);
        var menu = host.run(() => GameCanvas.menu);
        Assert.True(menu.showing && menu.menuX >= 0 && menu.menuX + menu.visibleWidth <= GameCanvas.screenWidth);

        var text = panel.itemInfoPopup!;
        host.tap(text.x + 50, text.y + 20);
        host.key(Keys.down);
        Assert.Equal(12, SpeechPopup.dragScrollY);
        host.step(30);
        Assert.True(menu.showing);
    }
}
