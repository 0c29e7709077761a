namespace Quorvane.Tests;

/// <summary>What the automation asks the server for when it picks up, uses, buys, sells and turns the wheel.</summary>
public sealed class ItemAutomationTests : InTalk
{
    const short Tonic = 60, Burr = 61, Ticket = 62, Ball = 375;
    const int Mine = 1, Nobody = -1, Other = 7;


    public ItemAutomationTests(ClientHost host) : base(host)
    {
        host.run(() =>
        {
            SmallWorld.map(60, "...", "=");
            Char.awaitingMap = false;
            GameScreen.resetView(true, -1, -1);
            GameScreen.getInstance().switchToMe();
            foreach (short id in (short[])[Tonic, Burr, Ticket, Ball, 380, 673])
                ItemTemplates.put(new ItemTemplate(id, 27, 0, "item " + id, "", 0, 0, (short)(1000 + id), 0, true));
        });
        carry();
        host.stopClock();
        server.requests();
    }

    /// <summary>The requests with these commands that come within so many half seconds; the client's other talk is left out.</summary>
    string asked(int halfSeconds, params int[] commands)
    {
        for (int i = 0; i < halfSeconds; i++)
        {
            host.pass(510);
            host.step();
        }
        return string.Join('|', server.requests().Where(request => commands.Contains(int.Parse(request.Split(' ')[0]))));
    }

    static Item item(short id, int slot, int quantity) => new() { template = ItemTemplates.get(id)!, index = slot, quantity = quantity };

    void carry(params (short id, int quantity)[] things) =>
        host.run(() => Char.myCharacter().bagItems = [null, .. things.Select((thing, i) => item(thing.id, i + 1, thing.quantity))]);

    [Theory]
    [InlineData(2, Burr, 50, Mine, true)]
    [InlineData(2, Burr, 50, Nobody, true)]
    [InlineData(2, Burr, 50, Other, false)]
    [InlineData(2, Burr, 51, Nobody, false)]
    [InlineData(2, 673, 5, Nobody, false)]
    [InlineData(88, Ball, 60, Nobody, true)]
    [InlineData(88, Ball, 61, Nobody, false)]
    [InlineData(88, 380, 5, Nobody, false)]
    public void whatLiesNearIsPickedUp(int map, int id, int distance, int owner, bool isTaken)
    {
        host.run(() =>
        {
            TileMap.mapId = map;
            AutoPickup.teleportToItem.isOn = AutoPickup.enabled.isOn = true;
            var me = Char.myCharacter();
            GameScreen.itemsOnMap.addElement(ItemMap.placed(owner, 9, (short)id, me.cx + distance, me.cy, 0));
        });
        Assert.Equal(isTaken ? "-20 0009" : "", asked(1, -20));
    }

    /// <summary>It must not keep the player there, and other things are still picked up.</summary>
    [Fact]
    public void whatCannotBePickedUpIsGivenUp()
    {
        host.run(() => AutoPickup.enabled.isOn = true);
        lay(9);
        Assert.Equal(10, asked(40, -20).Split('|').Length);
        lay(10);
        Assert.StartsWith("-20 000A", asked(3, -20));

        void lay(int id) => host.run(() =>
            GameScreen.itemsOnMap.addElement(ItemMap.placed(Nobody, id, Burr, Char.myCharacter().cx, Char.myCharacter().cy, 0)));
    }

    /// <summary>A monster in focus, right beside the thing, is neither struck on arrival nor forgotten.</summary>
    [Fact]
    public void whatWasMeantIsFetchedAndTheTargetStays()
    {
        Monster target = host.run(() =>
        {
            (AutoPickup.enabled.isOn, AutoPickup.pickDistance) = (true, 300);
            GameScreen.itemsOnMap.addElement(ItemMap.placed(Nobody, 9, Burr, Char.myCharacter().cx + 250, Char.myCharacter().cy, 0));
            return Char.myCharacter().mobFocus = SmallWorld.monster(Char.myCharacter().cx + 250, Char.myCharacter().cy);
        });
        host.pass(1000);
        host.step(120);
        Assert.Contains("-20 0009", server.requests());
        Assert.Same(target, Char.myCharacter().mobFocus);
    }

    /// <summary>Then only what has a place already; and what was refused for want of room counts anew.</summary>
    [Fact]
    public void withAFullBagOnlyWhatHasAPlaceIsPickedUp()
    {
        host.run(() =>
        {
            AutoPickup.enabled.isOn = true;
            Char.myCharacter().bagItems = [item(Tonic, 0, 1)];
            foreach (short id in (short[])[Burr, Tonic])
                GameScreen.itemsOnMap.addElement(ItemMap.placed(Nobody, id, id, Char.myCharacter().cx, Char.myCharacter().cy, 0));
        });
        Assert.Equal(10, asked(20, -20).Split("-20 003C").Length - 1);
        carry();
        Assert.Equal("-20 003D", asked(1, -20));
    }

    [Fact]
    public void aListedItemIsUsedWhenItsEffectHasEnded()
    {
        carry((Burr, 1), (Tonic, 3));
        host.run(() =>
        {
            AutoItemUse.toggleAutoUse(Char.myCharacter().bagItems[2]!);
            Char.timedIcons.addElement(new TimedEffectIcon(1000 + Tonic, 60));
        });
        Assert.Equal("", asked(4, -43));
        host.run(Char.timedIcons.removeAllElements);
        Assert.Equal("-43 000102", asked(4, -43));
    }

    /// <summary>An empty slot before it hides nothing; what is used up stays listed for the next one.</summary>
    [Fact]
    public void aChosenRowLeavesTheListWhileTheBagHoldsTheItem()
    {
        carry((Tonic, 1));
        var list = host.run(() =>
        {
            AutoItemUse.toggleAutoUse(Char.myCharacter().bagItems[1]!);
            ModPanelTab.open();
            return GameCanvas.panel.view<AutoItemList>();
        });
        carry((Burr, 1));
        host.run(() => list.choose(0));
        Assert.Equal(1, list.rowCount);
        carry((Burr, 1), (Tonic, 1));
        host.run(() => list.choose(0));
        Assert.Equal(0, list.rowCount);
    }

    void orderTonics(int count) => host.run(() =>
    {
        GameCanvas.panel.openShop(ShopKind.Goods, [new ShopTab(["", ""], [null, new() { template = ItemTemplates.get(Tonic)!, priceGem = 3 }], 1)]);
        ItemActionQueue.shared().perform(ItemActionQueue.BuyManyAction, new ItemActionEntry(Tonic, -1, false, false, 1));
        GameCanvas.panel.onChatFromMe(count.ToString(), "");
        GameCanvas.panel.close();
    });

    /// <summary>The next armful is ordered when the last one has come, whatever else the bag gets.</summary>
    [Fact]
    public void manyAreBoughtForTheMoneyThatTheShopAsks()
    {
        orderTonics(120);
        Assert.Equal("6 01003C0063", asked(2, 6));
        carry((Burr, 9));
        Assert.Equal("", asked(2, 6));
        carry((Burr, 9), (Tonic, 99));
        Assert.Equal("6 01003C0015", asked(2, 6));
    }

    /// <summary>Nothing comes over the line for some seconds.</summary>
    [Fact]
    public void anOrderOutlivesAStall()
    {
        orderTonics(120);
        Assert.Equal("6 01003C0063", asked(16, 6));
        carry((Tonic, 99));
        Assert.Equal("6 01003C0015", asked(2, 6));
    }

    /// <summary>Money or another shop may come later: nothing is bought then.</summary>
    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 1)]
    public void aRefusedPurchaseOrAnotherShopEndsTheOrder(bool opensShop, int halfSeconds)
    {
        orderTonics(120);
        Assert.Equal("6 01003C0063", asked(1, 6));
        if (!opensShop)
            server.says(-25, new Bytes().u("Too dear"));
        Assert.Equal("", asked(halfSeconds, 6));
        if (opensShop)
            host.run(() => GameCanvas.panel.openShop(ShopKind.Goods, [new ShopTab(["", ""], [new() { template = ItemTemplates.get(Tonic)!, priceGold = 9999 }], 1)]));
        carry((Tonic, 99));
        Assert.Equal("", asked(8, 6));
    }

    /// <summary>The second order waits for the first; the next player has ordered nothing.</summary>
    [Fact]
    public void ordersFollowEachOtherAndEndWithTheGame()
    {
        carry((Tonic, 2), (Burr, 5), (Burr, 6));
        host.run(() =>
        {
            ItemActionQueue.shared().perform(ItemActionQueue.UseAllAction, new ItemActionEntry(Tonic, 1, false, false, 2));
            ItemActionQueue.shared().perform(ItemActionQueue.SellAllAction, new ItemActionEntry(Burr, 2, false, false, 5));
        });
        Assert.Equal("-43 000101", asked(2, 7, -43));
        carry((Tonic, 1), (Burr, 5), (Burr, 6));
        Assert.Equal("-43 000101", asked(2, 7, -43));
        carry((Burr, 5), (Burr, 6));
        Assert.Equal("7 00010001", asked(3, 7, -43));
        host.run(() => GameCanvas.doResetToLoginScr(null));
        Assert.False(ItemActionQueue.working);
    }

    /// <summary>Chosen again, a stack isn't used up any further; the order behind it goes on.</summary>
    [Fact]
    public void whoHasUsedEnoughOfAStackKeepsTheRest()
    {
        carry((Tonic, 9), (Burr, 5));
        CommandButton use = ItemActionQueue.command("", ItemActionQueue.UseAllAction, item(Tonic, 1, 9), 1);
        host.run(() =>
        {
            use.performAction();
            ItemActionQueue.command("", ItemActionQueue.UseAllAction, item(Burr, 2, 5), 2).performAction();
        });
        Assert.Equal("-43 000101", asked(1, -43));
        host.run(use.performAction);
        Assert.Equal("-43 000102", asked(1, -43));
    }

    /// <summary>Only for what the player wanted to sell is the server's question answered: neither for other things, nor for a worn one, nor for one that is forged.</summary>
    [Fact]
    public void allSlotsOfAKindAreSoldAndTheQuestionsAnswered()
    {
        carry((Burr, 99), (Tonic, 1), (Burr, 5), (Burr, 1));
        host.run(() => Char.myCharacter().bagItems[4]!.options = [new ItemOption(72, 5)]);
        host.run(() => ItemActionQueue.shared().perform(ItemActionQueue.SellAllAction, new ItemActionEntry(Burr, 1, false, false, 99)));
        Assert.Equal("7 00010001", asked(1, 7));
        server.says(7, new Bytes().b(0).s(1).u("Sell the hat?"));
        server.says(7, new Bytes().b(1).s(1).u("Sell it?"));
        server.says(7, new Bytes().b(1).s(2).u("Sell the tonic?"));
        server.says(-25, new Bytes().u("The first one stays where it is"));
        Assert.Equal("7 01010001|7 00010003", asked(8, 7));
        Assert.NotNull(GameCanvas.currentDialog);

        Assert.Equal("", asked(60, 7)); // the order is over
        server.says(7, new Bytes().b(1).s(3).u("Sell what lies there now?"));
        Assert.Equal("", asked(1, 7));
    }

    /// <summary>On a slow line the player puts on what is about to be sold; the question is about what was worn before.</summary>
    [Fact]
    public void whatComesToLieInTheChosenPlaceIsNotSold()
    {
        carry((Burr, 1));
        host.run(() => ItemActionQueue.shared().perform(ItemActionQueue.SellAllAction, new ItemActionEntry(Burr, 1, false, false, 1)));
        Assert.Equal("7 00010001", asked(1, 7));
        carry((Tonic, 1));
        server.says(7, new Bytes().b(1).s(1).u("Sell the tonic?"));
        Assert.Equal("", asked(8, 7));
        Assert.Null(GameCanvas.currentDialog);
    }

    [Fact]
    public void aStackIsUsedUntilSomethingElseLiesThere()
    {
        carry((Tonic, 5));
        host.run(() => ItemActionQueue.shared().perform(ItemActionQueue.UseAllAction, new ItemActionEntry(Tonic, 1, false, false, 5)));
        Assert.Equal("-43 000101", asked(2, -43));
        carry((Tonic, 4));
        Assert.Equal("-43 000101", asked(2, -43));
        carry((Burr, 1));
        Assert.Equal("", asked(4, -43));
    }

    /// <summary>A purse that grows meanwhile is no sign of work.</summary>
    [Fact]
    public void aSmithWhoRefusesIsAskedNoMore()
    {
        carry((Burr, 1));
        host.run(() =>
        {
            GameCanvas.panel.openCombine("Smith", "Lay something down");
            GameCanvas.panel.show();
            GameCanvas.panel.view<CombineList>().items.addElement(Char.myCharacter().bagItems[1]!);
            (BagLookup.armed.isOn, BagLookup.target, BagLookup.starCount) = (true, Char.myCharacter().bagItems[1], 3);
        });
        var blows = new List<string>();
        for (int i = 0; i < 10; i++)
        {
            blows.Add(asked(4, -81));
            Char.myCharacter().gold += 20;
        }
        Assert.Equal(3, blows.Count(blow => blow != ""));
    }

    /// <summary>Each blow brings the bag anew, with other objects in it.</summary>
    [Fact]
    public void thePieceThatTakesTheOthersPlaceGetsNoStars()
    {
        carry((Burr, 1), (Tonic, 1));
        var pieces = host.run(() =>
        {
            GameCanvas.panel.openCombine("Smith", "Lay something down");
            GameCanvas.panel.show();
            BagLookup.armed.isOn = true;
            return GameCanvas.panel.view<CombineList>().items;
        });
        host.run(() =>
        {
            pieces.addElement(Char.myCharacter().bagItems[1]!);
            (BagLookup.target, BagLookup.starCount) = (pieces.firstElement(), 3);
        });
        Assert.NotEqual("", asked(1, -81));
        carry((Burr, 1), (Tonic, 1));
        host.run(() =>
        {
            pieces.removeAllElements();
            pieces.addElement(Char.myCharacter().bagItems[2]!);
        });
        Assert.Equal("", asked(4, -81));
    }

    /// <summary>It says once that the wheel has to be opened; on another map its number is no longer known.</summary>
    [Fact]
    public void theWheelStopsWithItsMap()
    {
        carry((Ticket, 9));
        host.run(() =>
        {
            AutoLuckyWheel.gI().setWheelInfo(1, 4, Ticket);
            AutoLuckyWheel.turning.isOn = true;
            TileMap.mapId++;
        });
        Assert.Equal("", asked(8, -127));
        Assert.False(AutoLuckyWheel.turning);
    }

    /// <summary>Without a ticket the wheel would take gems.</summary>
    [Fact]
    public void theWheelTurnsForTicketsOnly()
    {
        carry((Ticket, 9));
        host.run(() =>
        {
            AutoLuckyWheel.gI().setWheelInfo(1, 4, Ticket);
            AutoLuckyWheel.turning.isOn = true;
        });
        Assert.Equal("-127 0207", asked(4, -127));
        carry((Ticket, 2));
        Assert.Equal("-127 0202", asked(4, -127));
        carry((Burr, 1));
        Assert.Equal("", asked(8, -127));
        Assert.False(AutoLuckyWheel.turning);
    }

    /// <summary>What the player said is said again, until the skill is at its best or nobody answers.</summary>
    [Fact]
    public void theSpecialSkillChangesByTheTalkThatChangedItLast()
    {
        const int elder = 0;
        const string talk = "33 0000|32 000001|32 000000";
        host.run(() =>
        {
            Char me = Char.myCharacter();
            Npc.templates = [new CharTemplate { id = elder }];
            me.npcFocus = new Npc(0, 1, me.cx, me.cy, elder, 0);
        });
        skillIs("KI +90");
        roll("HP +40-400");
        Assert.Equal("", asked(2, 32, 33)); // nobody knows yet how

        host.run(GameScreen.getInstance().prepareAttack);
        foreach (int line in (int[])[1, 0])
        {
            server.says(32, new Bytes().s(elder).u("What now?").b(2).u("a").u("b"));
            host.run(() =>
            {
                GameCanvas.menu.selected = line;
                GameCanvas.menu.items.elementAt(line)!.performAction();
            });
        }
        skillIs("HP +90");
        Assert.Equal(talk, asked(1, 32, 33));

        host.run(() => SpeechPopup.current = null);
        roll("HP +40-400");
        Assert.Equal(talk, asked(4, 32, 33));
        server.says(38, new Bytes().s(elder).u("I have it!"));
        Assert.Null(SpeechPopup.current);
        skillIs("KI +400");
        Assert.Equal(talk, asked(1, 32, 33));
        skillIs("HP +400");
        Assert.Equal("", asked(8, 32, 33));

        roll("KI +40-400");
        Assert.Equal($"{talk}|{talk}|{talk}", asked(30, 32, 33));

        void skillIs(string text) => server.says(112, new Bytes().b(0).s(1).u(text));
        void roll(string option) => host.run(() => AutoOptionRoll.getInstance().perform(AutoOptionRoll.StartAction, option));
    }
}
