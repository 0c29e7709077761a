namespace Quorvane.Automation;

/// <summary>What to buy, use or sell many times. A shop's item has no place in the bag: -1.</summary>
public sealed record ItemActionEntry(int templateId, int bagPosition, bool flagA, bool flagB, int quantity);

/// <summary>Buys, uses and sells in bulk, one request after the other.</summary>
public sealed class ItemActionQueue : IActionListener
{
    /// <summary>The parameter of each is an <see cref="ItemActionEntry"/>. Buying asks how many.</summary>
    public const int BuyManyAction = 3, SellAllAction = 5, UseAllAction = 8;
    const int PauseMillis = 500, MostAtOnce = 99;
    const int Gold = 0, Gems = 1, OtherMoney = 3;

    static readonly ItemActionQueue instance = new();

    /// <summary>Something is being bought, used or sold.</summary>
    public static readonly Switch working = new();
    /// <summary>Sends the next request; false when nothing is left to do.</summary>
    static Func<bool> job = static () => false;
    static long lastTime;
    /// <summary>The slot whose sale the server may want confirmed; -1 for none.</summary>
    static int soldSlot = -1;

    public static ItemActionQueue shared() => instance;

    /// <summary>A button for one of the actions with this item. A shop's item has no slot of the bag.</summary>
    public static CommandButton command(string caption, int actionId, Item item, int slot = -1) =>
        new(caption, instance, actionId, new ItemActionEntry(item.template.id, slot, false, false, item.quantity));

    public void perform(int actionId, object? parameter)
    {
        if (parameter is not ItemActionEntry entry)
            return;
        switch (actionId)
        {
            case BuyManyAction:
                GameCanvas.panel.askNumber(TextTable.enterQuantity, TextTable.quantity, TextTable.wrongQuantity, count => start(buying(entry.templateId, count)));
                break;
            case UseAllAction:
                start(usingUp(entry));
                break;
            case SellAllAction:
                start(selling(entry.templateId));
                break;
        }
    }

    static void start(Func<bool> newJob) => (job, working.isOn, soldSlot) = (newJob, true, -1);

    public static void stop() => (working.isOn, soldSlot) = (false, -1);

    public static void update()
    {
        if (!working || SystemUtil.currentTimeMillis() - lastTime < PauseMillis)
            return;
        lastTime = SystemUtil.currentTimeMillis();
        working.isOn = job();
    }

    static Func<bool> buying(int templateId, int count) => () =>
    {
        if (count <= 0 || findInShop(templateId) is not { } ware)
            return false;
        int money = ware.hasSpecialPrice ? OtherMoney : ware.priceGold > 0 ? Gold : Gems;
        int next = Math.Min(count, MostAtOnce);
        RequestSender.gI().buyItem(money, templateId, next);
        count -= next;
        return count > 0;
    };

    static Item? findInShop(int templateId)
    {
        foreach (var tab in Char.myCharacter().shopTabItems)
            foreach (var item in tab)
                if (item?.template.id == templateId)
                    return item;
        return null;
    }

    /// <summary>Until the entry is used up, or something else lies in its place.</summary>
    static Func<bool> usingUp(ItemActionEntry entry)
    {
        int left = entry.quantity;
        return () =>
        {
            if (left-- <= 0 || Char.myCharacter().isDying() || templateAt(entry.bagPosition) != entry.templateId)
                return false;
            RequestSender.gI().useFromBag(entry.bagPosition);
            return left > 0;
        };
    }

    /// <summary>Each slot once: what the server doesn't take stays.</summary>
    static Func<bool> selling(int templateId)
    {
        int slot = 0;
        return () =>
        {
            while (slot < Char.myCharacter().bagItems.Length && templateAt(slot) != templateId)
                slot++;
            if (slot >= Char.myCharacter().bagItems.Length)
                return false;
            soldSlot = slot++;
            RequestSender.gI().itemBoxAction(0, 1, soldSlot);
            return true;
        };
    }

    static int templateAt(int slot)
    {
        var bag = Char.myCharacter().bagItems;
        return slot >= 0 && slot < bag.Length && bag[slot] is { } item ? item.template.id : -1;
    }

    /// <summary>The server asks whether a thing shall be sold: the player has said so already, for these.</summary>
    public static bool confirmSale((int type, int slot) sale)
    {
        if (sale.slot != soldSlot)
            return false;
        soldSlot = -1;
        RequestSender.gI().itemBoxAction(1, sale.type, sale.slot);
        return true;
    }

    public static void reset() => (job, lastTime, soldSlot) = (static () => false, 0, -1);
}
