using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>The panel's frame, with lists that need nothing but the client: it slides, scrolls, chooses, asks and closes.</summary>
public sealed class PanelTests : InTheWorld
{
    public PanelTests(ClientHost host) : base(host) =>
        host.run(() => TextTable.selectLanguage(TextTable.ENGLISH));

    static GamePanel panel => GameCanvas.panel;
    static Char me => Char.myCharacter();

    /// <summary>Longer than the panel, with names that say their row.</summary>
    void openDestinations(int count = 30)
    {
        var list = new Bytes().b(count);
        for (int i = 0; i < count; i++)
            list.u("Place " + i).u("");
        server.says(-91, list);
    }

    void tapRow(int row) => host.tap(host.run(() => panel.listX + 20), host.run(() => panel.listY + row * panel.list.rowHeight - panel.scroll.offset + 5));

    [Fact]
    public void thePanelSlidesInAndOutAndWhatWasChosenHappensAtTheEnd()
    {
        openDestinations();
        var places = new List<int>();
        while (host.run(() => panel.slideX) > 0 && places.Count < 20)
        {
            places.Add(host.run(() => panel.slideX));
            host.step();
        }
        Assert.InRange(places.Count, 4, 7);
        host.step(20);
        server.requests();
        tapRow(2);
        host.step(10);
        Assert.True(host.run(() => panel.isShown), "the panel vanished instead of sliding");
        Assert.DoesNotContain("-91", server.requests());
        host.step(10);
        Assert.False(host.run(() => panel.isShown));
        Assert.Contains("-91 02", server.requests());
    }

    /// <summary>The other one's yes comes at any time: what closed something else would call the trade off.</summary>
    [Fact]
    public void aTradeThatBeginsOutlastsWhatWasMeantForSomethingElse()
    {
        host.run(() => panel.openTrade(GameScreen.findChar(SampleMessages.Other)!));
        host.step(8);
        host.paint();
        host.key(Keys.escape);
        host.tap(GameCanvas.screenWidth / 2, 300);
        Assert.True(host.run(() => panel.isShown && !panel.isSliding));
    }

    /// <summary>A choice is a choice. One that waits for the slide gives way to another list.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whoIsQuickerThanThePanelLosesNoChoice(bool anotherListOpens)
    {
        openDestinations();
        host.step(8);
        host.key(Keys.down);
        host.key(Keys.enter);
        host.step(3);
        Assert.True(host.run(() => panel.isSliding));
        if (anotherListOpens)
            openDestinations();
        for (int i = 0; i < 2; i++) // to the character's list, and out
        {
            host.step(30);
            host.key(Keys.escape);
        }
        host.step(10);
        Assert.False(host.run(() => panel.isShown));
        Assert.Equal(!anotherListOpens, server.requests().Contains("-91 00"));
    }

    /// <summary>A glance at the own things, at somebody who stood in the way, or at the wrong list; and from one list back through another to the map.</summary>
    [Fact]
    public void whatThePlayerHasOpenedCanBeClosedAtOnce()
    {
        foreach (var open in new[]
        {
            () => panel.open(PanelKind.Character), () => panel.openCommandList(GameScreen.findChar(SampleMessages.Other)!),
            () => panel.openShop(ShopKind.Goods, [new ShopTab(["", ""], threeTeas(), 1)]),
        })
        {
            host.run(open);
            host.step(5);
            host.paint();
            host.key(Keys.escape);
            host.step(10);
            Assert.False(host.run(() => panel.isShown));
        }

        host.key(Keys.f1);
        host.run(() => panel.switchTo(PanelKind.Account));
        for (int i = 0; i < 2; i++)
        {
            host.key(Keys.escape);
            host.step(8);
        }
        Assert.False(host.run(() => panel.isShown));
    }

    /// <summary>A server may send the shop anew after each purchase.</summary>
    [Fact]
    public void theCrossOfTheBagClosesAShopWhoseWaresHaveJustChanged()
    {
        openShop(ShopKind.Goods);
        host.run(() => panel.openShop(ShopKind.Goods, [new ShopTab(["", ""], threeTeas(), 1)]));
        host.step(5);
        host.tap(host.run(() => GameCanvas.panel2!.closeButton.x + 10), 10);
        host.step(10);
        Assert.False(host.run(() => panel.isShown));
    }

    /// <summary>The row's menu would open on its way out, and hold it there.</summary>
    [Fact]
    public void whoClosesThePanelRightAfterAClickSeesItGo()
    {
        for (int pause = 0; pause < 9; pause++)
        {
            openShop(ShopKind.Goods);
            tapRow(0);
            host.step(pause);
            host.key(Keys.escape);
            host.step(10);
            Assert.False(host.run(() => panel.isShown));
        }
    }

    /// <summary>A form, a ship or the wheel would lie under it.</summary>
    [Fact]
    public void anotherScreenClosesThePanelWholeAndANewMapDoesNot()
    {
        host.run(() => panel.open(PanelKind.Friends));
        host.run(GameScreen.getInstance().switchToMe);
        Assert.True(panel.isShown);
        host.run(RadarScreen.gI().switchToMe);
        Assert.False(panel.isShown);
    }

    /// <summary>A real server may have nothing to sell.</summary>
    [Fact]
    public void aShopWithoutAnyTabIsEmptyAndCloses()
    {
        server.says(-44, new Bytes().b(0).b(0));
        host.step(30);
        Assert.Equal((typeof(ShopList), 0), host.run(() => (panel.list.GetType(), panel.list.rowCount)));
        host.key(Keys.escape);
        host.step(10);
        Assert.False(panel.isShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void giftsAreShownWhetherOrNotTheyAreCounted(bool areCounted)
    {
        Bytes box = new Bytes().b(4, 1).u("Gifts").b(2);
        foreach (string from in (string[])["the elder", "Mai"])
            (areCounted ? box.s(0).i(3) : box.s(0)).u(from).b(1, 0).i(20).b(0, 0);
        server.says(-44, box);
        Assert.Equal("the elder, Mai", host.run(() => string.Join(", ", me.shopTabItems[0].Select(gift => gift?.info))));
        Assert.Equal(areCounted ? 3 : 0, me.shopTabItems[0][1]!.quantity);
    }

    [Fact]
    public void aDragMovesTheRowsAndChoosesNone()
    {
        openDestinations();
        host.step(25);
        int x = host.run(() => panel.listX + 20), y = host.run(() => panel.listY + 150);
        host.press(x, y);
        for (int moved = 0; moved <= 90; moved += 15)
        {
            host.move(x, y - moved);
            host.step();
        }
        host.release(x, y - 90);
        host.step(60);
        Assert.True(host.run(() => panel.isShown && panel.scroll.offset > 60), "the rows stand still, or one was chosen");
        host.run(() => panel.scroll.moveTo(100_000));
        host.step();
        Assert.Equal(host.run(() => 30 * 24 - panel.listHeight), host.run(() => panel.scroll.offset));

        // a shorter list pulls the rows back
        openDestinations(2);
        host.step(2);
        Assert.Equal((0, 0), host.run(() => (panel.scroll.offset, panel.scroll.max)));
    }

    static readonly ItemTemplate tea = new(9, 27, 3, "Tea", "", 0, 0, 5, -1, true);

    static Item?[] threeTeas() => [.. Enumerable.Range(0, 3).Select(row => new Item { index = row, priceGold = 5, options = [], template = tea })];

    void openShop(int kind)
    {
        host.run(() => panel.openShop(kind, [new ShopTab(["", ""], threeTeas(), 1)]));
        host.step(25);
    }

    /// <summary>Chooses a ware, and the first command for it.</summary>
    void buy()
    {
        host.key(Keys.down);
        host.key(Keys.enter);
        host.step(20);
        host.key(Keys.enter);
        host.step(20);
    }

    /// <summary>Whoever clicks impatiently during "Please wait" would buy, or leave for another map.</summary>
    [Fact]
    public void noClickFallsOnAListThatHasComeMeanwhile()
    {
        host.run(() => panel.open(PanelKind.Options));
        host.step(25);
        var (x, y) = host.run(() => (panel.listX + 20, panel.listY + 5));
        host.press(x, y);
        openShop(ShopKind.Goods);
        host.release(x, y);
        host.step(25);
        Assert.False(host.run(() => GameCanvas.menu.showing));
        tapRow(0);
        host.step(25);
        Assert.True(host.run(() => GameCanvas.menu.showing));
    }

    /// <summary>Whoever clicks on while he works would pay for the next piece at its end.</summary>
    [Fact]
    public void noClickFallsOnTheAnvilWhenTheSmithIsDone()
    {
        openShop(ShopKind.Goods);
        var (x, y) = host.run(() => (panel.listX + 20, panel.listY + 5));
        host.run(() => panel.layer = new CombineScene(CombineScene.Everything, succeeds: false, new(), -1, -1));
        host.step();
        host.press(x, y);
        host.run(() => panel.layer = null);
        host.release(x, y);
        host.step(25);
        Assert.False(host.run(() => GameCanvas.menu.showing));
    }

    /// <summary>Their clicks are one series, which began on the anvil. Whoever goes on although they see that he is done means the next piece.</summary>
    [Fact]
    public void whoClicksUntilTheSmithIsDonePaysOnce()
    {
        const int risen = 2;
        host.run(() =>
        {
            me.bagItems = threeTeas();
            panel.openCombine("", "");
            panel.setCombineRows([0]);
        });
        host.step(25);
        host.stopClock();
        tapRow(1);
        host.step(25);
        server.says(-81, new Bytes().b(risen).s(-1));
        var (x, y) = host.run(() => (panel.listX + 20, panel.listY + panel.list.rowHeight + 5));
        for (bool hasWorked = false; !hasWorked || host.run(() => panel.layer != null); clickOn())
            hasWorked |= host.run(() => panel.layer != null);
        for (int i = 0; i < 4; i++)
            clickOn();
        Assert.Equal(1, paid());
        for (int i = 0; i < 4; i++)
            clickOn();
        Assert.Equal(1, paid());

        void clickOn()
        {
            host.pass(300);
            host.tapAgain(x, y);
            host.step(6);
            host.paint();
        }

        int paid() => server.requests().Count(static request => request.StartsWith("-81 "));
    }

    /// <summary>The answer is on its way, and it may be a notice only.</summary>
    [Fact]
    public void whoPressesAgainOnASlowLineBuysOnce()
    {
        openShop(ShopKind.Goods);
        server.requests();
        buy();
        server.says(92, new Bytes().u("Long").u("Who wants a tea?").i(SampleMessages.Other).s(6, -1, 57, -1, 58).b(0).s(-1, -1));
        server.says(-51, new Bytes().b(0).i(1, SampleMessages.Other).u("Long").b(0).i(700_000_000).u("Me!").b(0));
        server.says(-80, new Bytes().b(3).i(SampleMessages.Other).b(0));
        buy();
        Assert.Single(server.requests(), request => request.StartsWith("6 "));
        server.says(-25, new Bytes().u("Too dear"));
        buy();
        host.step(200); // the line stalls
        buy();
        host.step(100); // no answer at all: it may be lost
        buy();
        Assert.Equal(2, server.requests().Count(request => request.StartsWith("6 ")));
    }

    /// <summary>The panel stayed dead for ten seconds: these answers counted for nothing, and the fallen get none.</summary>
    [Theory]
    [InlineData("thrown away")]
    [InlineData("put into the chest")]
    [InlineData("kept by the fallen")]
    [InlineData("kept by who fell over the question")]
    public void whoseThingHasGoneCanChooseTheNextAtOnce(string what)
    {
        host.run(() =>
        {
            me.bagItems = threeTeas();
            me.statusMe = what.StartsWith("kept") ? Char.StateDead : Char.StateStand;
            if (what.EndsWith("question"))
                ItemQuestions.askUse(1, "Throw it away?", ItemPlace.Bag, 0);
            (GameCanvas.currentDialog?.left ?? ItemCommands.drop(ItemPlace.at(ItemPlace.Bag, 0)!)).performAction();
        });
        if (what == "thrown away")
            server.says(-18, new Bytes().b(0).s(1, 300, 312));
        else if (what == "put into the chest")
            server.says(-35, new Bytes().b(0, 0));
        Assert.False(host.run(WaitBox.holdsBack));
    }

    /// <summary>The first row's menu still lay over the next one: the click took the choice back.</summary>
    [Fact]
    public void whoChoosesAndClicksTheNextRowIsHeardTwice()
    {
        openShop(ShopKind.Goods);
        tapRow(0);
        host.step(25);
        server.requests();
        host.tap(host.run(() => GameCanvas.menu.menuX + 30), host.run(() => GameCanvas.menu.menuY + 30));
        host.paint();
        host.tap(host.run(() => panel.listX + 150), host.run(() => panel.listY + 2 * panel.list.rowHeight + 5));
        Assert.Single(server.requests(), request => request.StartsWith("6 "));
        server.says(-25, new Bytes().u("Here you are"));
        host.step(25);
        Assert.Equal((2, true), host.run(() => (panel.selected, GameCanvas.menu.isOpen)));
    }

    /// <summary>The first click on the next row closes the menu of the last one, the second opens its own; a double click does both.</summary>
    [Theory]
    [InlineData(100)]
    [InlineData(350)]
    public void whoLooksAtOneThingAfterAnotherNeedsTwoClicksForEach(int pause)
    {
        openShop(ShopKind.Goods);
        host.stopClock();
        tapRow(0);
        for (int row = 1; row < 3; row++)
        {
            host.step(25);
            host.paint();
            var (x, y) = host.run(() => (panel.listX + 150, panel.listY + row * panel.list.rowHeight + 5));
            host.tap(x, y);
            host.step(pause * Main.StepsPerSecond / 1000);
            host.paint();
            host.pass(pause);
            host.tapAgain(x, y);
            host.step(25);
            Assert.Equal((row, true), host.run(() => (panel.selected, GameCanvas.menu.isOpen)));
        }
    }

    /// <summary>The bag may change while the menu is open.</summary>
    [Theory]
    [InlineData("more of it", true)]
    [InlineData("a better one", false)]
    [InlineData("something else", false)]
    public void onlyTheChosenThingIsThrownAway(string liesThere, bool isThrownAway)
    {
        host.run(() =>
        {
            me.bagItems = threeTeas();
            var command = ItemCommands.drop(ItemPlace.at(ItemPlace.Bag, 0)!);
            if (liesThere == "something else")
                me.bagItems[0]!.template = new ItemTemplate(10, 27, 3, "Coffee", "", 0, 0, 5, -1, true);
            else
                me.bagItems[0] = new Item { template = tea, quantity = 7, options = liesThere == "a better one" ? [new ItemOption(0, 5)] : [] };
            command.performAction();
        });
        Assert.Equal(isThrownAway, server.requests().Any(request => request.StartsWith("-43 ")));
    }

    /// <summary>Most rows that come next lie where the menu was, and it takes half a second to go.</summary>
    [Fact]
    public void whoHasBoughtMayClickTheRowUnderTheMenu()
    {
        openShop(ShopKind.Goods);
        tapRow(0);
        host.step(25);
        host.paint();
        PopupMenu menu = GameCanvas.menu;
        var (x, y) = host.run(() => (menu.menuX + 5, menu.menuY + 5));
        host.tap(x, y);
        host.step(12);
        host.paint();
        server.requests();
        Assert.True(menu is { showing: true, isOpen: false });
        host.tap(x + menu.itemWidth, y);
        host.step(25);
        Assert.Single(server.requests(), request => request.StartsWith("6 "));
        Assert.Equal(host.run(() => (y - panel.listY) / panel.list.rowHeight), panel.selected);
    }

    /// <summary>The menu that slid away took the arrow: the next Enter bought the same thing again.</summary>
    [Fact]
    public void whoBuysByKeyAndStepsOnIsAtTheNextRow()
    {
        openShop(ShopKind.Goods);
        host.key(Keys.down);
        host.key(Keys.enter);
        host.step(25);
        host.paint();
        host.key(Keys.enter);
        host.step(2);
        host.paint();
        server.requests();
        host.key(Keys.down);
        Assert.Single(server.requests(), request => request.StartsWith("6 "));
        Assert.Equal((1, false), host.run(() => (panel.selected, GameCanvas.menu.showing)));
    }

    /// <summary>Escape only closed the menu, whose choice was made: who bought and ran on stood still before an open shop.</summary>
    [Fact]
    public void whoBuysAndLeavesIsBackInTheGame()
    {
        openShop(ShopKind.Goods);
        host.run(() => panel.list.choose(0));
        host.step(25);
        host.paint();
        server.requests();
        host.tap(GameCanvas.menu.menuX + 30, GameCanvas.menu.menuY + 30);
        host.step(4);
        host.paint();
        host.key(Keys.escape);
        host.step(10);
        Assert.Single(server.requests(), request => request.StartsWith("6 "));
        Assert.False(host.run(() => panel.isShown));
    }

    /// <summary>Some servers open a list and let its keeper say a word, which many click away twice.</summary>
    [Fact]
    public void aSpeechThatComesWithAListLeavesItOpen()
    {
        host.run(() => panel.openShop(ShopKind.Goods, [new ShopTab(["", ""], threeTeas(), 1)]));
        server.says(38, new Bytes().s(0).u("What can I do for you?").s(9));
        host.step(25);
        host.stopClock();
        host.paint();
        var (x, y) = host.run(() => (SpeechPopup.current!.centreCommand!.x + 9, SpeechPopup.current.centreCommand.y + 9));
        host.tap(x, y);
        host.step(2);
        host.paint();
        Assert.Null(SpeechPopup.current);
        host.pass(400);
        host.tapAgain(x, y);
        host.step(25);
        Assert.True(host.run(() => panel.isShown));
    }

    void layThreeTeasOnTheAnvil()
    {
        host.run(() =>
        {
            me.bagItems = threeTeas();
            panel.openCombine("", "");
            panel.setCombineRows([0, 1, 2]);
        });
        host.step(25);
    }

    /// <summary>
    /// The second click carries out the first choice: the rows moved up under it, and the smith set to work on what was left.
    /// Where the last thing lay only the smith can be meant.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    public void whoTakesOneThingAfterAnotherOffTheAnvilPaysNobody(int takenRow, int paid)
    {
        layThreeTeasOnTheAnvil();
        tapRow(takenRow);
        host.step(25);
        host.paint();
        host.tap(host.run(() => GameCanvas.menu.menuX + 30), host.run(() => GameCanvas.menu.menuY + 30));
        host.step(4);
        host.paint();
        host.tap(host.run(() => panel.listX + 150), host.run(() => panel.listY + 2 * panel.list.rowHeight + 5));
        host.step(25);
        Assert.Equal(2, host.run(() => panel.view<CombineList>().items.size()));
        Assert.Equal(paid, server.requests().Count(request => request.StartsWith("-81 ")));
    }

    /// <summary>In the small window the menu lies over the last row, and whoever clicks twice on its entry finds the smith's button there.</summary>
    [Theory]
    [InlineData(30, 0)]
    [InlineData(100, 1)]
    public void aSecondClickOnWhatAMenuOfferedPaysNobody(int clickX, int paid)
    {
        layThreeTeasOnTheAnvil();
        host.stopClock();
        tapRow(2);
        host.step(25);
        host.paint();
        int rowY = host.run(() =>
        {
            panel.itemInfoPopup = null; // it would lie over the menu
            return GameCanvas.menu.menuY = panel.listY + 2 * panel.list.rowHeight;
        }) + 5;
        host.step(10);
        host.pass(1000);
        host.tap(30, rowY);
        host.pass(550);
        host.step(25);
        host.paint();
        Assert.Equal(2, host.run(() => panel.view<CombineList>().items.size()));
        host.pass(100);
        host.tapAgain(clickX, rowY);
        host.step(25);
        Assert.Equal(paid, server.requests().Count(request => request.StartsWith("-81 ")));
    }

    /// <summary>He takes gold and stones each time, and somebody always chats meanwhile.</summary>
    [Fact]
    public void theSmithIsPaidOnceOnASlowLine()
    {
        host.run(() =>
        {
            me.bagItems = threeTeas();
            panel.openCombine("", "");
            panel.setCombineRows([0]);
        });
        host.step(25);
        server.requests();
        for (int i = 0; i < 3; i++)
        {
            tapRow(1);
            host.step(25);
            server.says(92, new Bytes().u("Long").u("Who wants a tea?").i(SampleMessages.Other).s(6, -1, 57, -1, 58).b(0).s(-1, -1));
        }
        Assert.Single(server.requests(), request => request.StartsWith("-81 "));
        server.says(-25, new Bytes().u("Too dear"));
        tapRow(1);
        host.step(25);
        Assert.Single(server.requests(), request => request.StartsWith("-81 "));
    }

    /// <summary>The next presses would use up what is being sold, or what comes to lie in its place.</summary>
    [Fact]
    public void whoGoesOnSayingYesToASaleDoesNothingElse()
    {
        openShop(ShopKind.Goods);
        host.run(() => me.bagItems = threeTeas());
        server.says(7, new Bytes().b(ItemPlace.Bag).s(0).u("Sell a tea?"));
        server.requests();
        host.key(Keys.f1);
        buy();
        Assert.Equal(["7 01010000"], server.requests());
    }

    /// <summary>With the keys alone every ware of the market can be reached.</summary>
    [Theory]
    [InlineData(Keys.down, 1, 0)]
    [InlineData(Keys.up, 2, 1)]
    public void theMarketsNextPageBeginsWhereTheLastOneEnds(int key, int page, int selected)
    {
        host.run(() => panel.openShop(ShopKind.Market, [new ShopTab(["", ""], threeTeas(), 3)]));
        host.step(25);
        for (int i = 0; i < (key == Keys.down ? 3 : 1); i++)
            host.key(Keys.down);
        server.requests();
        host.key(key);
        Assert.Contains($"-100 0400{page:X2}", server.requests());
        host.run(() => panel.showMarketPage(0, threeTeas()[..2], page, 3));
        Assert.Equal(selected, panel.selected);
        host.run(() => panel.showMarketPage(0, threeTeas()[..1], page, 3)); // one is sold
        Assert.Equal(-1, panel.selected);
    }

    /// <summary>Enter would begin the smith's work, or lay the same thing down twice.</summary>
    [Fact]
    public void whatIsTakenOffTheAnvilLeavesNothingSelected() => host.run(() =>
    {
        var list = panel.view<CombineList>();
        me.bagItems = threeTeas();
        panel.openCombine("", "");
        panel.setCombineRows([0, 1]);
        me.bagItems = threeTeas(); // as the server sends it anew
        Assert.Equal([true, true, false], me.bagItems.Select(item => list.hasTaken(item!)));
        panel.selected = 1;
        list.choose(1);
        GameCanvas.menu.items.elementAt(0)!.performAction();
        Assert.Equal((1, -1), (list.items.size(), panel.selected));
    });

    /// <summary>Gifts are named by their rows.</summary>
    [Fact]
    public void aListOfGiftsThatComesLateKeepsWhatLiesInItsRows()
    {
        openShop(ShopKind.Gifts);
        host.run(() => panel.list.choose(1));
        CommandButton[] commands = host.run(() => new[] { GameCanvas.menu.items.elementAt(0)!, GameCanvas.menu.items.elementAt(1)! });
        host.run(() => me.shopTabItems = [threeTeas()]);
        server.requests();
        host.run(() => Array.ForEach(commands, command => command.performAction()));
        Assert.DoesNotContain(server.requests(), request => request.StartsWith("6 "));
    }

    /// <summary>The next one has moved up on the server, and would be lost.</summary>
    [Fact]
    public void onASlowLineOneGiftIsDeletedAtATime()
    {
        host.stopClock();
        openShop(ShopKind.Gifts);
        var asked = new List<int>();
        foreach (bool hasList in (bool[])[false, false, true])
        {
            if (hasList)
                openShop(ShopKind.Gifts);
            server.requests();
            host.run(() =>
            {
                panel.list.choose(1);
                GameCanvas.menu.items.elementAt(1)!.performAction();
                GameCanvas.menu.drop();
            });
            asked.Add(server.requests().Count(request => request == "6 010001"));
            host.pass(5000);
        }
        Assert.Equal([1, 0, 1], asked);
    }

    /// <summary>What is no number from 1 to 5 is refused, and the question stays; its own answer hears the rest.</summary>
    [Theory]
    [InlineData("5", 5)]
    [InlineData("0", null)]
    [InlineData("6", null)]
    [InlineData("-2", null)]
    [InlineData("abc", null)]
    [InlineData("4294967297", null)]
    public void aNumberIsAskedForUntilItIsOne(string typed, int? heard)
    {
        int? answer = null;
        openDestinations();
        host.run(() => panel.askNumber("How many?", "Number", "Wrong", number => answer = number, largest: 5));
        host.run(() => panel.chatInput!.textField.setText(typed));
        host.key(Keys.enter);
        host.step(2);
        Assert.Equal(heard, answer);
        Assert.Equal((heard == null, heard == null), host.run(() => (GameCanvas.currentDialog != null, panel.isPrompting)));
        if (heard != null)
            return;
        host.key(Keys.enter);
        host.type("4");
        host.key(Keys.enter);
        Assert.Equal(4, answer);
    }

    /// <summary>Without its last digit it would be another price.</summary>
    [Fact]
    public void aPriceThatIsTooHighIsRefusedWhole()
    {
        int? answer = null;
        openDestinations();
        host.run(() => panel.askNumber("How much?", "Gold", "Wrong", price => answer = price));
        host.type("1500000000");
        host.key(Keys.enter);
        host.step(2);
        Assert.Null(answer);
        Assert.True(host.run(() => panel.isPrompting));
    }

    /// <summary>Only what was tried on in a shop is taken off when it closes, or gives way to another list: a new hat and bare legs stay, the pack goes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whatWasPutOnInAShopStaysOn(bool givesWay)
    {
        host.run(() =>
        {
            (me.race, me.head, me.body, me.leg, me.bag) = (0, 1, 2, 3, -1);
            panel.open(PanelKind.Shop);
            me.setParts(50, 51, 52, 53);
        });
        server.says(-37, new Bytes().b(0).s(5).b(1).s(-1));
        host.run(() => me.setParts(50, 51, 52, 53));
        host.run(() =>
        {
            if (givesWay)
                panel.open(PanelKind.Friends);
            else
                panel.close();
        });
        Assert.Equal((5, 57, 58, -1), host.run(() => (me.head, me.body, me.leg, me.bag)));
    }

    /// <summary>Potential, and how many ways to raise HP (220 now) are offered; 1 is a question.</summary>
    [Theory]
    [InlineData(1219, 0)]
    [InlineData(1220, 1)]
    [InlineData(13_099, 1)]
    [InlineData(13_100, 2)]
    [InlineData(221_000, 3)]
    public void potentialDecidesWhichRaisesAreOffered(int potential, int offered)
    {
        host.run(() =>
        {
            (me.pointPool, me.baseHp, me.hpPerRaise, me.hp) = (potential, 220, 20, 100);
            panel.open(PanelKind.Character);
            panel.selectTab(2);
            panel.list.choose(0);
        });
        bool isQuestion = host.run(() => GameCanvas.msgDlg.left != null && GameCanvas.currentDialog != null);
        int menu = host.run(() => GameCanvas.menu.showing ? GameCanvas.menu.items.size() : 0);
        Assert.Equal(offered, isQuestion ? 1 : menu);
    }

    /// <summary>The step at hand stands out, later ones stay secret, and counts stand where there is one.</summary>
    [Theory]
    [InlineData(1, 2, "- Talk|- Posts (2/5)|- ...|- ...")]
    [InlineData(1, 5, "- Talk|- Posts (5/5)|- Home|- ...")]
    [InlineData(3, 1, "- Talk|- Posts (5/5)|- Home|- Burrs (1/3)")]
    public void theTaskTellsItsStepsAsTheyCome(int step, int count, string told)
    {
        string lines = host.run(() =>
        {
            me.missions.removeAllElements();
            me.task = new PanelTextRecord(20, (sbyte)step, "Quest", "", ["Talk", "Posts", "Home", "Burrs"], [-1, 5, 1, 3], (short)count, []);
            panel.open(PanelKind.Character);
            panel.selectTab(0);
            return string.Join('|', panel.view<TaskTab>().text.Where(line => line.StartsWith('-')));
        });
        Assert.Equal(told, lines);
    }

    [Fact]
    public void aTabThatATaskBringsAppearsInTheOpenPanelAndMovesNobody()
    {
        startTask(11);
        host.run(() =>
        {
            panel.open(PanelKind.Character);
            panel.selectTab(3);
        });
        startTask(12);
        Assert.Equal((5, 4, typeof(OptionTab)), host.run(() => (panel.tabNames.Length, panel.currentTab, panel.list.GetType())));
    }

    void startTask(int task) => server.says(40, new Bytes().s(task).b(0).u("Quest").u("").b(1).u("Find the way").b(5).s(0).u("").s(0).s(-1));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoSpeaksSendsThePanelAwayButNoHalfTypedAnswer(bool isAnswering)
    {
        host.run(() => panel.open(PanelKind.Character));
        host.step(25);
        if (isAnswering)
        {
            host.run(() => panel.askNumber("How many?", "", "", _ => { }));
            host.type("12");
        }
        server.says(38, new Bytes().s(0).u("Hello").s(9));
        host.step(25);
        Assert.Equal((true, isAnswering), host.run(() => (SpeechPopup.current != null, panel.isShown)));
        host.key(Keys.enter);
        Assert.Equal(isAnswering ? "12" : null, host.run(() => panel.isPrompting ? panel.chatInput!.textField.text : null));
    }

    /// <summary>While a price is written beside the market. Another list comes when the line is done; only a trade doesn't wait.</summary>
    [Fact]
    public void nothingThatHappensMeanwhileTakesALineAway()
    {
        string[] answers = [.. new Action[]
        {
            () => me.startFusion(1),
            () => me.startTeleport(300, 300, 0),
            () => openMarket(),
            () => panel.openFriendList([]),
            () => panel.openTrade(GameScreen.findChar(SampleMessages.Other)!),
        }.Select(happens =>
        {
            string? heard = null;
            host.run(() =>
            {
                openMarket();
                GameCanvas.panel2!.ask("Price", "", text => heard = text);
            });
            host.type("12");
            host.run(happens);
            host.step(25);
            int besideTheLine = panel.type;
            host.type("3");
            host.key(Keys.enter);
            return $"{heard} {panel.isShown} {besideTheLine} {panel.type}";
        })];
        const int market = PanelKind.Market;
        Assert.Equal([$"123 True {market} {market}", $"123 True {market} {market}", $"123 True {market} {market}",
            $"123 True {market} {PanelKind.Friends}", $" True {PanelKind.Trade} {PanelKind.Trade}"], answers);
    }

    /// <summary>The next digits would choose and use skills.</summary>
    [Fact]
    public void whoTypesOnWhileATradeEndsPressesNoKeyOfTheGame()
    {
        host.stopClock();
        host.run(() =>
        {
            panel.openTrade(GameScreen.findChar(SampleMessages.Other)!);
            panel.askNumber("How much?", "", "", _ => { });
        });
        host.key('1');
        host.pass(2000);
        server.says(-86, new Bytes().b(3));
        var heard = new List<int>();
        host.run(() => GameEvents.keyTyped += () => heard.Add(GameCanvas.lastPrintableKey));
        foreach (char digit in "234")
        {
            host.pass(400);
            host.hammer(digit);
        }
        Assert.False(host.run(() => panel.isShown));
        Assert.Empty(heard);
        host.pass(500);
        host.hammer('5');
        Assert.Equal(['5'], heard);
    }

    /// <summary>Whoever said yes to them agreed to nothing any more.</summary>
    [Fact]
    public void aTradeLeavesNoQuestionOpen()
    {
        server.says(-86, new Bytes().b(0).i(SampleMessages.Other));
        host.step();
        Assert.NotNull(host.run(() => GameScreen.getInstance().inviteDialog));
        server.says(-86, new Bytes().b(1).i(SampleMessages.Other)); // both have asked
        Assert.Null(host.run(() => GameScreen.getInstance().inviteDialog));
        Action[] ends =
        [
            () => server.says(-86, new Bytes().b(3)),
            () => panel.open(PanelKind.Friends),
            () => server.says(-86, new Bytes().b(1).i(SampleMessages.Other)), // the next one
        ];
        foreach (Action end in ends)
        {
            server.says(-86, new Bytes().b(1).i(SampleMessages.Other));
            server.says(-86, new Bytes().b(5));
            host.run(() => panel.view<OwnOfferList>().choose(1));
            host.run(() => panel.view<OwnOfferList>().choose(2));
            Assert.NotNull(host.run(() => GameCanvas.currentDialog));
            host.run(end);
            Assert.Null(host.run(() => GameCanvas.currentDialog));
        }
    }

    /// <summary>"Cancel" takes the place of "lock", and would end the trade.</summary>
    [Fact]
    public void whoGoesOnLockingATradeDoesNotCallItOff()
    {
        host.stopClock();
        host.run(() => panel.openTrade(GameScreen.findChar(SampleMessages.Other)!));
        foreach (var (pause, isOver) in new[] { (0, false), (700, false), (700, false), (1000, true) })
        {
            host.pass(pause);
            host.run(() => panel.view<OwnOfferList>().choose(1));
            host.step(30);
            Assert.Equal(isOver, host.run(() => panel.view<OwnOfferList>().isOver));
        }
    }

    /// <summary>Each click put the choice off, and a late one was taken for another.</summary>
    [Fact]
    public void whoGoesOnClickingTheLockLocksAtOnce()
    {
        host.stopClock();
        host.run(() => panel.openTrade(GameScreen.findChar(SampleMessages.Other)!));
        host.step(25);
        var (x, y) = host.run(() =>
        {
            panel.selectTab(1);
            return (panel.listX + 60, panel.listY + panel.list.rowHeight + 10);
        });
        host.tap(x, y);
        for (int i = 0; i < 20; i++)
        {
            host.step(4);
            host.pass(200);
            host.tapAgain(x, y);
            Assert.Equal(i > 0, host.run(() => panel.view<OwnOfferList>().mine.isLocked));
        }
        Assert.False(host.run(() => panel.view<OwnOfferList>().isOver));
    }

    static void openMarket() => panel.openShop(ShopKind.Market, [.. Enumerable.Repeat(new ShopTab(["", ""], threeTeas(), 1), 5)]);

    /// <summary>Longer than the panel, and nothing in it can be chosen.</summary>
    [Fact]
    public void aHeldKeyScrollsATextToItsEnd()
    {
        server.says(50, new Bytes().b(1).s(7).u("A long story").u(string.Join('\n', Enumerable.Range(0, 60))));
        host.run(() => panel.open(PanelKind.News));
        host.step(25);
        host.keyDown(Keys.down);
        host.step(300);
        host.keyUp(Keys.down);
        Assert.Equal(host.run(() => panel.scroll.max), host.run(() => panel.scroll.offset));
        Assert.True(host.run(() => panel.scroll.max) > 300);
    }

    /// <summary>One thing for each press: the message, the question with its text, the list, the panel.</summary>
    [Fact]
    public void escapeClosesWhatLiesOnTop()
    {
        host.run(() => panel.open(PanelKind.Account));
        host.step(25);
        host.run(() =>
        {
            panel.list.choose(0);
            panel.chatInput!.textField.setText("123");
            GameCanvas.startOKDlg("No");
        });
        var open = new List<(bool, bool, int, bool)>();
        for (int i = 0; i < 4; i++)
        {
            host.key(Keys.escape);
            host.step(25);
            open.Add(host.run(() => (GameCanvas.currentDialog != null, panel.isPrompting, panel.type, panel.isShown)));
        }
        Assert.Equal([(false, true, PanelKind.Account, true), (false, false, PanelKind.Account, true),
            (false, false, PanelKind.Character, true), (false, false, PanelKind.Character, false)], open);
    }

    [Fact]
    public void twoQuickEscapesLeaveTheMenuAndTheShopBelowIt()
    {
        openShop(ShopKind.Goods);
        host.run(() => panel.list.choose(0));
        host.step(25);
        host.paint();
        host.key(Keys.escape);
        Assert.True(host.run(() => GameCanvas.menu.showing)); // it slides away
        host.hammer(Keys.escape);
        host.step(25);
        Assert.Equal((false, false), host.run(() => (GameCanvas.menu.showing, panel.isShown)));
    }

    /// <summary>A server may open a form, a ship or the wheel at any time, and a friend may agree to trade.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void theMenuOfARowGoesWithItsList(bool isTrade)
    {
        openShop(ShopKind.Goods);
        host.run(() => panel.list.choose(0));
        host.step(25);
        if (isTrade)
            host.run(() => panel.openTrade(GameScreen.findChar(SampleMessages.Other)!));
        else
            host.run(() => new Screen().switchToMe());
        Assert.Equal((false, isTrade), host.run(() => (GameCanvas.menu.showing, panel.isShown)));
    }

    /// <summary>From the menu button over a wrong tab to the map, and out again.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void whoTapsWhereTheHandPointsSeesTheMapAndComesBack(int task)
    {
        startTask(task);
        host.run(() =>
        {
            (me.hp, me.mp, SpeechPopup.current, TileMap.mapId) = (100, 100, null, 21);
            QuestGuidePointer.reset();
            panel.open(PanelKind.Character);
            panel.selectTab(2);
            panel.close();
        });
        var seen = new List<int>();
        do
        {
            host.step(30);
            (int x, int y) = host.run(() => { QuestGuidePointer.chooseTarget(); return (QuestGuidePointer.x, QuestGuidePointer.y); });
            host.tap(x, y);
            host.step(30);
            seen.Add(host.run(() => panel.isShown ? panel.type : -1));
        }
        while (seen[^1] != -1 && seen.Count < 9);
        Assert.Contains(PanelKind.PlanetMap, seen);
        Assert.Equal(-1, seen[^1]);
    }

    [Fact]
    public void theOtherWindowSizeIsStoredEachTimeAndNoRecordIsLost() => host.run(() =>
    {
        RecordStore.saveString("acc", "mai");
        bool wasSmall = Main.isSmallWindowStored;
        Main.storeOtherWindowSize();
        Assert.Equal(!wasSmall, Main.isSmallWindowStored);
        Main.storeOtherWindowSize();
        Assert.Equal((wasSmall, "mai"), (Main.isSmallWindowStored, RecordStore.loadString("acc")));
    });
}
