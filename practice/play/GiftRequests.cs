namespace Quorvane.Practice;

/// <summary>The chest at the village gate keeps what others have sent.</summary>
static class GiftRequests
{
    const int Gifts = 4, Delete = 1;

    public static readonly Text keptForYou = new("Hành trang đầy rồi! Quà nằm trong rương quà ở làng.", "Your bag is full! The gift chest in the village keeps it for you.", "Tasmu penuh! Peti hadiah di desa menyimpannya untukmu.");

    static readonly Text
        title = new("Quà", "Gifts", "Hadiah"),
        thanks = new("Nhận quà rồi nhé!", "It's yours!", "Sudah jadi milikmu!");

    /// <summary>What the buttons beside a gift mean, as the client sends them in place of a kind of money.</summary>
    static readonly Action<Character, int>[] acts = [(c, row) => take(c, row), (c, row) => c.gifts.RemoveAt(row), (c, _) => takeAll(c)];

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
        if ((uint)row >= (uint)c.gifts.Count || (uint)what >= (uint)acts.Length)
            return;
        int before = c.gifts.Count;
        acts[what](c, row);
        if (what != Delete)
            player.session.notify(c.gifts.Count < before ? thanks : ItemRequests.bagFull);
        ItemLists.sendBag(player);
        open(player);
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
