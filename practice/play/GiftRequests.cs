namespace Quorvane.Practice;

/// <summary>The chest at the village gate keeps what others have sent.</summary>
static class GiftRequests
{
    const int Gifts = 4;
    // what the buttons beside a gift mean, as the client sends them in place of a kind of money
    const int Take = 0, Delete = 1, TakeAll = 2;

    public static readonly Text keptForYou = new("Hành trang đầy rồi! Quà nằm trong rương quà ở làng.", "Your bag is full! The gift chest in the village keeps it for you.", "Tasmu penuh! Peti hadiah di desa menyimpannya untukmu.");

    static readonly Text
        title = new("Quà", "Gifts", "Hadiah"),
        thanks = new("Nhận quà rồi nhé!", "It's yours!", "Sudah jadi milikmu!"),
        keep = new("Giữ lại", "Keep it", "Simpan"),
        throwAway = new("Vứt đi", "Throw it away", "Buang");

    public static void open(Player player)
    {
        int language = player.session.language;
        List<Gift> gifts = player.character.gifts;
        player.counter = act;
        player.send(new Packet(-44).b(Gifts, 1).u(title[language]).b(gifts.Count).each(gifts, (p, gift) =>
        {
            string quantity = gift.stack.quantity > 1 ? $" (x{gift.stack.quantity})" : "";
            ItemLists.writeOptions(p.s(gift.stack.item).u(gift.line[language] + quantity), gift.stack).b(0);
            ShopRequests.writeLook(p, player, gift.stack.kind);
        }));
    }

    static void act(Player player, int what, int row, int quantity)
    {
        Character c = player.character;
        if ((uint)row >= (uint)c.gifts.Count)
            return;
        int before = c.gifts.Count;
        switch (what)
        {
            case Take: take(c, row); break;
            case Delete: askFirst(player, c.gifts[row]); return;
            case TakeAll: takeAll(c); break;
            default: return;
        }
        player.session.notify(c.gifts.Count < before ? thanks : ItemRequests.bagFull);
        ItemLists.sendBag(player);
        open(player);
    }

    /// <summary>The button stands between the two that take it.</summary>
    static void askFirst(Player player, Gift gift)
    {
        open(player); // the client clears nothing else before a new list comes, and whoever presses Escape gives no answer
        Talk.offer(player, Creatures.GiftChest, gift.stack.kind.name,
        [
            new(keep, _ => { }),
            new(throwAway, p =>
            {
                p.character.gifts.Remove(gift);
                open(p);
            }),
        ]);
    }

    static bool take(Character c, int row)
    {
        if (!Character.put(c.bag, c.gifts[row].stack))
            return false;
        c.gifts.RemoveAt(row);
        return true;
    }

    /// <summary>What finds no room stays.</summary>
    static void takeAll(Character c)
    {
        for (int row = c.gifts.Count - 1; row >= 0; row--)
            take(c, row);
    }
}
