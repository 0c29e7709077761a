using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>The wares of a shop, of the market or of a box of gifts. Beside a shop the bag's rows can be sold.</summary>
public sealed class ShopList : PanelView, ITakesFromBag
{
    const int BuyWithGold = 3000, BuyWithGems = 3001, Learn = 3004, BuyWithOther = 3005,
        BuyOffer = 10016, BuyOfferWithGems = 10017, Take = 30001, Delete = 30002, TakeAll = 30003,
        // a stall of whole stacks asks as a box of gifts does: for a row
        BuyStack = Take, BuyStackWithGems = Delete;
    /// <summary>The pull hints stand this far inside the list.</summary>
    const int HintRoom = 15;

    public int kind;
    public (int page, int pages)[] pageByTab = [];
    /// <summary>The page that was asked for lies before (-1) or behind (1) the shown one; 0 when none was.</summary>
    int turned;
    /// <summary>The wares among which a row was last asked for, and when. Until they come anew nobody knows what has moved up.</summary>
    (Item?[][] wares, long time) asked = ([], 0);

    static Char me => Char.myCharacter();
    static RequestSender request => RequestSender.gI();

    static readonly Dictionary<int, Action<object?>> commands = new()
    {
        [BuyWithGold] = static item => buy(0, (Item)item!),
        [BuyWithGems] = static item => buy(1, (Item)item!),
        [Learn] = static item => buy(3, (Item)item!),
        [BuyWithOther] = static item => buy(3, (Item)item!),
        [BuyOffer] = static item => buyOffer((Item)item!, withGems: false),
        [BuyOfferWithGems] = static item => buyOffer((Item)item!, withGems: true),
        [Take] = static item => askForRow(0, (Item)item!),
        [Delete] = static item => askForRow(1, (Item)item!),
        [TakeAll] = static item => askForRow(2, (Item)item!),
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    static void buy(int money, Item item) => ask(money, item.template.id);

    /// <summary>The row is named, not the kind of thing: with a list that came while the menu was open it would be another one.</summary>
    static void askForRow(int what, Item item)
    {
        var shop = GameCanvas.panel.view<ShopList>();
        long now = SystemUtil.currentTimeMillis();
        bool mayHaveMoved = shop.asked.wares == me.shopTabItems && now - shop.asked.time < ServerWait.LongestSilence;
        bool deletes = what == 1 && shop.kind == ShopKind.Gifts;
        if (!isOnCounter(item) || deletes && mayHaveMoved)
            return;
        shop.asked = (me.shopTabItems, now);
        ask(what, item.index);
    }

    public static bool isOnCounter(Item item) => Array.Exists(me.shopTabItems, wares => wares.Contains(item));

    static void ask(int what, int ware)
    {
        WaitBox.awaitAnswer();
        request.buyItem(what, ware, 1);
    }

    static void buyOffer(Item item, bool withGems)
    {
        WaitBox.startOrder();
        request.kiGuiAction(3, item.entryId, withGems ? 1 : 0, withGems ? item.priceGem : item.priceGold, 0);
    }

    Item?[] wares => me.shopTabItems.ElementAtOrDefault(panel.currentTab) ?? [];

    public override int rowCount => wares.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        ItemRow.paint(g, panel, y, wares[row], isSelected, ItemRowStyle.Worn, PriceTag.room(panel), PriceTag.roomBesideName(panel, wares[row]));
        if (wares[row] is not { } item)
            return;
        PriceTag.paint(g, panel, y, item);
        if (item.shopFlag && GameCanvas.gameTick % 10 > 5)
            g.drawImage(PanelRow.newSign.get(), panel.listX + 17, y + 19, AnchorConst.VCENTER_HCENTER);
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        int centre = panel.listX + panel.listWidth / 2;
        if (wares.Length == 0)
            PriceTag.paintNothingToBuy(g, panel);
        else if (hasPages)
            paintPull(g, centre, panel.listY + HintRoom, panel.listY + panel.listHeight - HintRoom - 10);
    }

    /// <summary>A page turns when the list is pulled far enough.</summary>
    void paintPull(DrawContext g, int centre, int top, int bottom)
    {
        int above = -panel.scroll.offset, below = panel.scroll.offset - panel.scroll.max;
        if (above <= 0 && below <= 0)
            return;
        if (Math.Max(above, below) > GamePanel.PagePull)
            GameCanvas.paintSpinner(centre, above > 0 ? top : bottom, g);
        else
            TextFont.regularGrey.drawString(g, above > 0 ? TextTable.pullDownMore : TextTable.pullUpMore, centre, above > 0 ? top : bottom, TextFont.alignCenter);
    }

    (int page, int pages) pages => pageByTab.ElementAtOrDefault(panel.currentTab);
    public override bool hasPages => kind == ShopKind.Market && pages.pages > 1;

    public override bool turnPage(int step)
    {
        if (!hasPages)
            return false;
        WaitBox.startWait();
        request.kiGuiAction(4, -1, panel.currentTab, (pages.page + step + pages.pages) % pages.pages, -1);
        turned = step;
        return true;
    }

    /// <summary>The other page begins where the last one was left. Who pulls a page has chosen nothing.</summary>
    public void showPage()
    {
        if (turned == 0)
            panel.selected = -1; // what was chosen is sold: the next Enter would buy something else
        else if (panel.selected >= 0)
            panel.selected = turned < 0 ? rowCount - 1 : 0;
        panel.refreshRows();
        if (turned != 0)
            panel.scroll.moveTo(panel.selected * rowHeight);
        turned = 0;
    }

    public override void choose(int row)
    {
        if (row < 0 || wares[row] is not { } item)
            return;
        var offered = new ObjectList<CommandButton>();
        offerWays(item, offered);
        panel.openItemMenu(item, offered);
    }

    void offerWays(Item item, ObjectList<CommandButton> offered)
    {
        bool sellsStacks = kind == ShopKind.Stacks, isMarket = kind == ShopKind.Market;
        if (kind == ShopKind.Gifts)
        {
            add(TextTable.receive, Take);
            add(TextTable.clear, Delete);
            add(TextTable.receiveAll, TakeAll);
        }
        else if (item.hasSpecialPrice)
        {
            add(price(item.specialPrice, ""), BuyWithOther);
            addMany(item.specialPrice, "/1");
        }
        else if ((isMarket || sellsStacks) && (item.priceGold > 0 || item.priceGem > 0))
        {
            if (item.priceGold > 0)
                add(price(item.priceGold, TextTable.gold), isMarket ? BuyOffer : BuyStack);
            if (item.priceGem > 0)
                add(price(item.priceGem, TextTable.gem), isMarket ? BuyOfferWithGems : BuyStackWithGems);
        }
        else if (item.priceGold > 0)
        {
            add(price(item.priceGold, TextTable.gold), BuyWithGold);
            addMany(item.priceGold, perPiece(TextTable.gold));
        }
        else if (item.priceGem > 0)
        {
            add(price(item.priceGem, TextTable.gem), BuyWithGems);
            addMany(item.priceGem, perPiece(TextTable.gem));
        }
        else if (item.pricePotential > 0)
            add($"{TextTable.learnWith}\n{GameUtil.formatMoneyCoarse(item.pricePotential)}\n{TextTable.potential}", Learn);
        else
            add(TextTable.receive + "\n" + TextTable.free, BuyWithGold);

        void add(string caption, int action) => offered.addElement(command(caption, action, item));

        void addMany(int amount, string unit) =>
            offered.addElement(ItemActionQueue.command($"{TextTable.buyMany}\n{GameUtil.formatMoney(amount)}{unit}", ItemActionQueue.BuyManyAction, item));
    }

    /// <summary>As in "Vàng/1".</summary>
    static string perPiece(string money) => $" {char.ToUpperInvariant(money[0])}{money[1..]}/1";

    static string price(int amount, string money) => $"{TextTable.buyWith}\n{GameUtil.formatMoney(amount)}\n{money}";

    /// <summary>A shop buys what the player carries or wears. In the panel beside it everything can be used as well, new clothes above all.</summary>
    void ITakesFromBag.offerFor(ItemPlace place, ObjectList<CommandButton> offered)
    {
        if (GameCanvas.panel2 != null)
            ItemCommands.offerUses(place, offered);
        offered.addElement(ItemCommands.sell(place));
        if (place.list == ItemPlace.Bag)
            offered.addElement(ItemActionQueue.command(TextTable.saleMany, ItemActionQueue.SellAllAction, place.item, place.slot));
    }

    /// <summary>Who sells, and what is asked; then what the chosen thing needs.</summary>
    public static void header(GamePanel panel, DrawContext g)
    {
        var shop = panel.view<ShopList>();
        PanelHeader.host(panel, g);
        if (shop.hasPages)
            PanelHeader.line(panel, g, panel.isLow ? 0 : 3, $"{TextTable.page} {shop.pages.page + 1}/{shop.pages.pages}");
        if (shop.hasPages && panel.isLow)
            return;
        if (panel.selected >= 0 && panel.selected < shop.wares.Length && shop.wares[panel.selected] is { } item)
        {
            PanelHeader.line(panel, g, 0, item.template.name);
            if (item.template.powerRequired > 1)
                PanelHeader.numbers(panel, g, 1, FormatUtil.formatThousands, number => $"{TextTable.powerRequired} {number(item.template.powerRequired)}");
        }
        else
        {
            PanelHeader.line(panel, g, 0, TextTable.hello);
            if (shop.kind != ShopKind.Gifts)
                PanelHeader.line(panel, g, 2, shop.kind == ShopKind.Lessons ? TextTable.whatToLearn : TextTable.whatToBuy);
        }
    }
}

public static class ShopOpener
{
    /// <summary>In the market the fifth tab holds what the player sells.</summary>
    const int MarketTabs = 4;

    public static void openShop(this GamePanel panel, int kind, ShopTab[] tabs)
    {
        var shop = panel.view<ShopList>();
        shop.kind = kind;
        shop.pageByTab = Array.ConvertAll(tabs, static tab => (0, tab.pages));
        Char.myCharacter().shopTabItems = Array.ConvertAll(tabs, static tab => tab.wares);

        bool hasSidePanel = 2 * GamePanel.panelWidth < GameCanvas.screenWidth;
        string[][] titles = Array.ConvertAll(tabs, static tab => tab.title);
        int type = kind == ShopKind.Market ? PanelKind.Market : PanelKind.Shop;
        if (type == PanelKind.Market)
            panel.tabNamesByType[type] = [.. titles.Take(hasSidePanel ? MarketTabs : MarketTabs + 1)];
        else
            panel.tabNamesByType[type] = hasSidePanel ? titles : [.. titles, TextTable.inventoryTab];
        panel.openAtFirstTab(type);
    }

    public static void showMarketPage(this GamePanel panel, int tab, Item?[] wares, int page, int pages)
    {
        var tabs = Char.myCharacter().shopTabItems;
        var known = panel.view<ShopList>().pageByTab;
        if ((uint)tab >= (uint)tabs.Length || (uint)tab >= (uint)known.Length)
            return;
        tabs[tab] = wares;
        known[tab] = (page, pages);
        if (panel.isShown && panel.currentTab == tab)
            panel.view<ShopList>().showPage();
    }
}
