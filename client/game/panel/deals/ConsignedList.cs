namespace Quorvane.Game;

/// <summary>The player's own things in the market: what can be put up for sale, what is on sale, and what has found a buyer.</summary>
public sealed class ConsignedList : PanelView
{
    const int SellForGold = 10012, SellForGems = 10013, TakeBack = 10014, FetchMoney = 10015, ToTheTop = 10018, Confirm = 11001;
    const int Unlisted = 0, OnSale = 1, Sold = 2;
    /// <summary>Things with this property are sold for gems.</summary>
    const int GemOption = 87;
    const int OwnTab = 4, StateMargin = 5;

    readonly Dictionary<int, Action<object?>> commands;

    public ConsignedList() => commands = new()
    {
        [SellForGold] = item => askPrice((Item)item!, forGems: false),
        [SellForGems] = item => askPrice((Item)item!, forGems: true),
        [TakeBack] = static item => ask(1, item),
        [FetchMoney] = static item => ask(2, item),
        [ToTheTop] = static item => ask(5, item),
        [Confirm] = static offer => { GameCanvas.endDlg(); offerForSale((Offer)offer!); },
    };

    sealed record Offer(Item item, bool forGems, int price, int quantity);

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    static Item?[] items => Char.myCharacter().shopTabItems.ElementAtOrDefault(OwnTab) ?? [];

    public override int rowCount => items.Length;

    static void ask(int action, object? item)
    {
        WaitBox.startOrder(); // the way to the top has its price
        RequestSender.gI().kiGuiAction(action, ((Item)item!).entryId, 0, 0, 0);
    }

    static void offerForSale(Offer offer)
    {
        WaitBox.startOrder();
        RequestSender.gI().kiGuiAction(0, offer.item.entryId, offer.forGems ? 1 : 0, offer.price, offer.quantity);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (items[row] is not { consignStatus: OnSale or Sold } offer)
        {
            ItemRow.paint(g, panel, y, items[row], isSelected, ItemRowStyle.Worn);
            return;
        }
        var (state, font) = offer.consignStatus == Sold ? (TextTable.sold, TextFont.boldBlue) : (TextTable.selling, TextFont.regularDarkGreen);
        ItemRow.paint(g, panel, y, offer, isSelected, ItemRowStyle.Worn, PriceTag.room(panel), nameRoom: font.getWidth(state) + 2 * StateMargin + PriceTag.margin(panel));
        font.drawString(g, state, panel.listX + panel.listWidth - StateMargin - PriceTag.margin(panel), y + 1, TextFont.alignRight);
        PriceTag.paintOffer(g, panel, y, offer);
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (items.Length == 0)
            PriceTag.paintNothingToBuy(g, panel);
    }

    public override void choose(int row)
    {
        if (row < 0 || items[row] is not { } item)
            return;
        var offered = new ObjectList<CommandButton>();
        switch (item.consignStatus)
        {
            case Sold:
                offered.addElement(command(TextTable.getMoney, FetchMoney, item));
                break;
            case OnSale:
                offered.addElement(command(TextTable.cancelConsign, TakeBack, item));
                offered.addElement(command(TextTable.upTop, ToTheTop, item));
                break;
            case Unlisted when item.hasOption(GemOption):
                offered.addElement(command(TextTable.consignGemCaption, SellForGems, item));
                break;
            case Unlisted:
                offered.addElement(command(TextTable.consignGoldCaption, SellForGold, item));
                break;
        }
        panel.openItemMenu(item, offered);
    }

    /// <summary>How many of a stack, then for how much; for gems the player is warned of what will be paid.</summary>
    void askPrice(Item item, bool forGems)
    {
        if (item.quantity > 1)
            panel.askNumber(TextTable.enterQuantity, TextTable.enterQuantity, TextTable.wrongQuantity, count => askPrice(count), largest: item.quantity);
        else
            askPrice(1);

        void askPrice(int quantity) =>
            panel.askNumber(forGems ? TextTable.consignByGem : TextTable.consignByGold, TextTable.enterMoney, TextTable.wrongAmount, price =>
            {
                var offer = new Offer(item, forGems, price, quantity);
                if (forGems)
                    GameCanvas.startYesNoDlg(TextTable.consignRubyNotice, command(TextTable.yes, Confirm, offer));
                else
                    offerForSale(offer);
            });
    }
}
