namespace Quorvane.Automation;

/// <summary>What to buy, use or sell many times. A shop's item has no place in the bag: -1.</summary>
public sealed record ItemActionEntry(int templateId, int bagPosition, bool flagA, bool flagB, int quantity);

/// <summary>Buys, uses and sells in bulk, one order after the other. The next request goes out when the last one has changed the bag.</summary>
public sealed class ItemActionQueue : IActionListener
{
    /// <summary>The parameter of each is an <see cref="ItemActionEntry"/>. Buying asks how many.</summary>
    public const int BuyManyAction = 3, SellAllAction = 5, UseAllAction = 8;
    const int PauseMillis = 500, PatienceMillis = 3000, LongestStall = 10_000, MostAtOnce = 99;
    const int Gold = 0, Gems = 1, OtherMoney = 3;

    /// <summary>An order. Others change the bag as well: it looks at one kind of thing only.</summary>
    /// <param name="direction">1 when the things come into the bag, -1 when they leave it</param>
    /// <param name="sendNext">false when nothing is left to do</param>
    /// <param name="outlivesRefusal">what the server leaves unanswered ends the order, unless it is one of many different requests</param>
    /// <param name="usedSlot">the stack of the bag that is being used up</param>
    sealed record Job(int templateId, int direction, Func<bool> sendNext, bool outlivesRefusal = false, int usedSlot = -1);

    static readonly ItemActionQueue instance = new();

    /// <summary>Something is being bought, used or sold.</summary>
    public static readonly Switch working = new();
    static readonly List<Job> jobs = [];
    static long lastTime;
    /// <summary>How many of the job's things the bag held in the last step.</summary>
    static int carried;
    static bool isAnswered = true;
    /// <summary>The server has said something since the last request: what doesn't follow soon is refused.</summary>
    static bool isTold;
    /// <summary>The server may want its sale confirmed.</summary>
    static ItemPlace? sold;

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
            case BuyManyAction when findInShop(entry.templateId) is { } ware:
                GameCanvas.panel.askNumber(TextTable.enterQuantity, TextTable.enterQuantity, TextTable.wrongQuantity,
                    count => order(new Job(entry.templateId, 1, buying(ware, count))));
                break;
            case UseAllAction when jobs.Find(job => (job.templateId, job.usedSlot) == (entry.templateId, entry.bagPosition)) is { } running:
                end(running); // chosen again: that's enough
                break;
            case UseAllAction:
                order(new Job(entry.templateId, -1, usingUp(entry), usedSlot: entry.bagPosition));
                break;
            case SellAllAction when ItemPlace.at(ItemPlace.Bag, entry.bagPosition)?.item is { } chosen && chosen.template.id == entry.templateId:
                order(new Job(entry.templateId, -1, selling(chosen), outlivesRefusal: true));
                break;
        }
    }

    static void order(Job job)
    {
        jobs.Add(job);
        working.isOn = true;
    }

    /// <summary>The next one waits for no answer to the last.</summary>
    static void end(Job job)
    {
        if (job == jobs[0])
            (isAnswered, sold) = (true, null);
        jobs.Remove(job);
        working.isOn = jobs.Count > 0;
    }

    public static void update()
    {
        if (!working || jobs is not [var job, ..])
            return;
        int now = countInBag(job.templateId);
        isAnswered |= (now - carried) * job.direction > 0;
        carried = now;

        long waited = SystemUtil.currentTimeMillis() - lastTime;
        if (waited < (isAnswered ? PauseMillis : isTold ? PatienceMillis : LongestStall))
            return;
        (lastTime, isTold) = (SystemUtil.currentTimeMillis(), false);
        bool goesOn = (isAnswered || job.outlivesRefusal) && job.sendNext();
        isAnswered = !goesOn;
        if (!goesOn)
            end(job);
    }

    /// <summary>Another shop may sell it too, at its own price.</summary>
    static Func<bool> buying(Item ware, int count) => () =>
    {
        if (count <= 0 || !ShopList.isOnCounter(ware))
            return false;
        int money = ware.hasSpecialPrice ? OtherMoney : ware.priceGold > 0 ? Gold : Gems;
        int next = Math.Min(count, MostAtOnce);
        RequestSender.gI().buyItem(money, ware.template.id, next);
        count -= next;
        return true;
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
            return true;
        };
    }

    /// <summary>Each slot once: what the server doesn't take stays.</summary>
    static Func<bool> selling(Item chosen)
    {
        int slot = 0;
        return () =>
        {
            var bag = Char.myCharacter().bagItems;
            while (slot < bag.Length && bag[slot]?.isLike(chosen) != true)
                slot++;
            if (slot >= bag.Length)
                return false;
            sold = ItemPlace.at(ItemPlace.Bag, slot++)!;
            RequestSender.gI().itemBoxAction(0, sold.list, sold.slot);
            return true;
        };
    }

    static int templateAt(int slot)
    {
        var bag = Char.myCharacter().bagItems;
        return slot >= 0 && slot < bag.Length && bag[slot] is { } item ? item.template.id : -1;
    }

    static int countInBag(int templateId)
    {
        int count = 0;
        foreach (var item in Char.myCharacter().bagItems)
            if (item?.template.id == templateId)
                count += item.quantity;
        return count;
    }

    /// <summary>
    /// The server asks whether a thing shall be sold: the player has said so already, for these.
    /// Whoever has put one on meanwhile keeps what came off.
    /// </summary>
    public static bool confirmSale((int type, int slot) sale)
    {
        if (sold is not { } place || sale != (place.list, place.slot))
            return false;
        (sold, lastTime) = (null, SystemUtil.currentTimeMillis());
        if (place.isStillThere)
            RequestSender.gI().itemBoxAction(1, place.list, place.slot);
        return true;
    }

    public static void onNotice(string text) => isTold = true;

    /// <summary>The game is left: what this player ordered is nobody's any more.</summary>
    public static void reset()
    {
        jobs.Clear();
        (lastTime, carried, isAnswered, isTold, sold) = (0, 0, true, false, null);
        working.reset();
    }
}
