namespace Quorvane.Practice;

/// <summary>Two sides who show each other what they would give. Nothing leaves a bag before both have said yes, and then all of it moves at once.</summary>
sealed class Deal
{
    /// <summary>What one of them puts down.</summary>
    public sealed class Side(Figure who)
    {
        public readonly Figure who = who;
        /// <summary>By their slots in the bag, as they were when they were shown.</summary>
        public readonly Dictionary<int, Stack> things = [];
        public long gold;
        public bool isLocked, isDone;

        public long worth => gold + things.Values.Sum(ShopRequests.worth);

        /// <summary>All of it is still there, unchanged.</summary>
        public bool canGive => who is not Player { character: { } c }
            || gold <= c.gold && things.All(thing => c.bag[thing.Key] is { } now && now.quantity >= thing.Value.quantity && now with { quantity = thing.Value.quantity } == thing.Value);
    }

    static readonly Text
        noRoom = new("Không giao dịch được: túi của ai đó đã đầy.", "No trade: somebody's bag is full.", "Gagal: tas salah satu penuh."),
        changed = new("Không giao dịch được: có món không còn như lúc bày ra.", "No trade: something isn't there any more.", "Gagal: ada barang yang sudah berubah."),
        waiting = new("Đợi người kia đồng ý nhé.", "Now the other one has to agree.", "Tinggal menunggu persetujuannya."),
        traded = new("Giao dịch xong!", "It's a deal!", "Sepakat!");

    readonly Side[] sides;

    public Deal(Figure first, Figure second)
    {
        sides = [new(first), new(second)];
        foreach (Side side in sides)
            if (side.who is Player player)
            {
                player.deal?.leave(player);
                player.deal = this;
                player.send(new Packet(-86).b(TradeRequests.Opens).i(other(side).who.id));
            }
    }

    public bool isWith(Figure who) => sides.Any(side => side.who == who);

    public Side sideOf(Figure who) => sides[0].who == who ? sides[0] : sides[1];

    public Side other(Side side) => side == sides[0] ? sides[1] : sides[0];

    public void layDown(Figure who, int slot, Stack thing) => change(who, side => side.things[slot] = thing);

    public void takeBack(Figure who, int slot) => change(who, side => side.things.Remove(slot));

    public void giveMoney(Figure who, long gold) => change(who, side => side.gold = gold);

    /// <summary>The other one sees it at once; what is locked stays as it is.</summary>
    void change(Figure who, Action<Side> change)
    {
        Side side = sideOf(who);
        if (side.isLocked)
            return;
        change(side);
        if (other(side).who is Player partner)
            partner.send(new Packet(-86).b(TradeRequests.Shows).i((int)side.gold).b(side.things.Count).each(side.things.Values,
                (p, thing) => ItemLists.writeOptions(p.s(thing.item).i(thing.quantity), thing)));
    }

    public void lockOffer(Figure who)
    {
        Side side = sideOf(who);
        side.isLocked = true;
        tell(other(side), TradeRequests.Locks);
    }

    public void agree(Figure who)
    {
        Side side = sideOf(who);
        if (!side.isLocked || !other(side).isLocked)
            return;
        side.isDone = true;
        if (other(side).isDone)
            exchange();
        else
            (who as Player)?.session.notify(waiting);
    }

    /// <summary>Nothing has changed hands. Who leaves knows it, unless something has gone wrong.</summary>
    public void leave(Figure who, bool tellSelf = false)
    {
        end();
        tell(other(sideOf(who)), TradeRequests.Leaves);
        if (tellSelf)
            tell(sideOf(who), TradeRequests.Leaves);
    }

    void end()
    {
        foreach (Side side in sides)
            if (side.who is Player player && player.deal == this)
                player.deal = null;
    }

    static void tell(Side side, int what) => (side.who as Player)?.send(new Packet(-86).b(what));

    // ---- the exchange

    void exchange()
    {
        end();
        Stack?[]?[] bags = [.. sides.Select(bagAfter)];
        Text result = !sides.All(side => side.canGive) ? changed : bags.Contains(null) ? noRoom : traded;
        if (result == traded)
            for (int i = 0; i < sides.Length; i++)
                if (sides[i].who is Player { character: { } c })
                {
                    bags[i]!.CopyTo(c.bag, 0);
                    c.gold += other(sides[i]).gold - sides[i].gold;
                }
        foreach (Side side in sides)
            if (side.who is Player player)
                tellEnd(player, side, result);
        sides[0].who.zone.world.server.accounts.save(); // both or none, also after a crash
    }

    static void tellEnd(Player player, Side side, Text result)
    {
        tell(side, result == traded ? TradeRequests.IsDone : TradeRequests.Leaves);
        player.session.notify(result);
        ItemLists.sendBag(player);
        ItemLists.sendMoney(player);
    }

    /// <summary>Null when there is no room for what comes; an inhabitant's pockets are never full.</summary>
    Stack?[]? bagAfter(Side side)
    {
        if (side.who is not Player { character: { } c })
            return [];
        Stack?[] bag = [.. c.bag];
        foreach (var (slot, given) in side.things)
            Character.remove(bag, slot, given.quantity);
        return other(side).things.Values.All(thing => Character.put(bag, thing)) ? bag : null;
    }
}
