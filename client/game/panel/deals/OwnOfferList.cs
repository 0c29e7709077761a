namespace Quorvane.Game;

/// <summary>What the player gives in a trade, and the buttons that close the deal. Things come from the bag beside it.</summary>
public sealed class OwnOfferList : OfferList, ITakesFromBag
{
    const int Offer = 7000, Accept = 7002;
    /// <summary>Requests of a trade.</summary>
    const int LayDown = 2, Cancel = 3, Lock = 5, Done = 7;
    const int MoneyIndex = -1, WholePlace = 0;
    /// <summary>Whoever goes on clicking "lock" doesn't mean the "cancel" that takes its place. In milliseconds.</summary>
    const int LockPause = 1000;

    public readonly TradeOffer mine = new(), theirs = new();
    public Char? partner;
    /// <summary>Nothing is left to be called off.</summary>
    public bool isOver = true;
    long lockPressTime;

    readonly Dictionary<int, Action<object?>> commands;

    public OwnOfferList() => commands = new()
    {
        [Offer] = place => layDown((ItemPlace)place!),
        [Accept] = _ => accept(),
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    protected override TradeOffer side => mine;
    protected override bool isFrozen => mine.isLocked;

    int doneRow => lockRow + 1;
    public override int rowCount => doneRow + 1;

    public void begin(Char partner)
    {
        end();
        this.partner = partner;
        isOver = false;
        foreach (var side in new[] { mine, theirs })
            (side.items, side.money, side.isLocked) = ([], 0, false);
    }

    /// <summary>Whoever has ended it: the last question asks for nothing any more.</summary>
    public void end()
    {
        isOver = true;
        if (GameCanvas.currentDialog?.left is { actionId: Accept } yes && yes.actionListener == this)
            GameCanvas.endDlg();
    }

    /// <summary>Whoever leaves the panel leaves the trade.</summary>
    public void cancel()
    {
        if (isOver)
            return;
        end();
        RequestSender.gI().trade(Cancel, -1, -1, -1);
    }

    public bool hasTaken(Item item) => Array.Exists(mine.items, offered => offered?.index == item.index);

    public void offerFor(ItemPlace place, ObjectList<CommandButton> offered)
    {
        if (place.list == ItemPlace.Bag)
            offered.addElement(command(TextTable.useForTrade, Offer, place));
        else
            ItemCommands.offerUses(place, offered);
    }

    void layDown(ItemPlace place)
    {
        if (isOver)
            return;
        if (mine.isLocked)
            GameCanvas.startOKDlg(TextTable.unlockBeforeTrade);
        else if (hasTaken(place.item))
            GameCanvas.startOKDlg(TextTable.alreadyHaveItem);
        else if (place.item.quantity > 1)
            panel.askNumber(TextTable.enterTradeQuantity, TextTable.enterQuantity, TextTable.wrongQuantity, count => add(place, count), largest: place.item.quantity);
        else
            add(place, WholePlace);
    }

    /// <param name="quantity">of a stack; <see cref="WholePlace"/> for a thing that lies alone</param>
    void add(ItemPlace place, int quantity)
    {
        if (isOver || mine.isLocked || !place.isStillThere)
            return;
        var item = place.item;
        mine.items = [.. mine.items, new Item { template = item.template, options = item.options, index = item.index, quantity = quantity }];
        RequestSender.gI().trade(LayDown, -1, item.index, quantity);
    }

    protected override void paintLock(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.plain(g, panel, y, false);
        if (row == lockRow)
        {
            state(TextTable.you, mine.isLocked);
            button(mine.isLocked ? TextTable.cancel : TextTable.@lock);
            return;
        }
        state(TextTable.opponent, theirs.isLocked);
        if (mine.isLocked && theirs.isLocked)
            button(TextTable.done);

        void state(string who, bool isLocked) => TextFont.regularGrey.drawString(g, who + (isLocked ? TextTable.lockedSuffix : TextTable.notLockedSuffix),
            panel.listX + 5, y + 6, TextFont.alignLeft);

        void button(string caption) => PanelRow.button(g, caption, PanelRow.rightEnd(panel) - PanelRow.ButtonWidth / 2, y, isSelected);
    }

    public override void choose(int row)
    {
        if (row == lockRow)
            turnLock();
        else if (row == doneRow)
            askToAccept();
        else if (row == moneyRow && !mine.isLocked)
            panel.askNumber(TextTable.enterMoneyToTrade, TextTable.enterMoney, TextTable.wrongAmount, giveMoney, smallest: 0, largest: int.MaxValue);
        else if (!mine.isLocked)
            inspect(row);
        if (row >= moneyRow)
            panel.selected = -1;
    }

    void giveMoney(int amount)
    {
        if (amount > Char.myCharacter().gold)
        {
            panel.refuse(TextTable.notEnoughMoney);
            return;
        }
        mine.money = amount;
        RequestSender.gI().trade(LayDown, -1, MoneyIndex, amount);
    }

    /// <summary>What was locked is only taken back with the whole trade.</summary>
    void turnLock()
    {
        long now = SystemUtil.currentTimeMillis();
        bool goesOn = now - lockPressTime < LockPause;
        lockPressTime = now;
        if (mine.isLocked)
        {
            if (!goesOn)
                panel.slideOut();
            return;
        }
        mine.isLocked = true;
        RequestSender.gI().trade(Lock, -1, -1, -1);
    }

    void askToAccept()
    {
        if (mine.isLocked && theirs.isLocked && !isOver)
            GameCanvas.startYesNoDlg(TextTable.confirmTradeItems, command(TextTable.yes, Accept));
    }

    void accept()
    {
        GameCanvas.endDlg();
        if (isOver)
            return;
        isOver = true;
        RequestSender.gI().trade(Done, -1, -1, -1);
        panel.slideOut();
    }

    public static void header(GamePanel panel, DrawContext g)
    {
        PanelHeader.avatar(panel, g, Char.myCharacter().getAvatarImageId());
        PanelHeader.line(panel, g, 0, TextTable.selectItem, isName: false);
        PanelHeader.line(panel, g, 1, TextTable.lockTrade);
        PanelHeader.line(panel, g, 2, TextTable.waitOpponentLock);
        PanelHeader.line(panel, g, 3, TextTable.pressDone);
    }

    public static void partnerHeader(GamePanel panel, DrawContext g)
    {
        if (GameCanvas.panel.view<OwnOfferList>().partner is { } partner)
            PanelHeader.person(panel, g, partner);
    }
}

public static class TradeOpener
{
    public static void openTrade(this GamePanel panel, Char partner)
    {
        GamePanel.interruptWriting();
        GameScreen.getInstance().forgetInvitationOf(partner.charId);
        panel.view<OwnOfferList>().begin(partner);
        panel.openAtFirstTab(PanelKind.Trade);
    }
}
