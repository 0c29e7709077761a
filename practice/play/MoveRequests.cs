namespace Quorvane.Practice;

/// <summary>Things that change their place between body, bag and storage box.</summary>
static class MoveRequests
{
    public static readonly RequestTable table = new()
    {
        [-40] = move,
    };

    /// <summary>By the kind of move; each gets the slot where the thing lies.</summary>
    static readonly Dictionary<int, Action<Player, int>> moves = new()
    {
        [0] = (player, slot) => carry(player, ItemLists.Box, slot, ItemLists.Bag),
        [1] = (player, slot) => carry(player, ItemLists.Bag, slot, ItemLists.Box),
        [3] = (player, slot) => carry(player, ItemLists.Worn, slot, ItemLists.Box),
        [4] = wear,
        [5] = (player, slot) => carry(player, ItemLists.Worn, slot, ItemLists.Bag),
        [6] = dressPupil,
        [7] = undressPupil,
    };

    static readonly Text
        boxFull = new("Rương đã đầy.", "Your chest is full.", "Petimu penuh."),
        notForYou = new("Bạn chưa dùng được món này.", "You can't use that yet.", "Kamu belum bisa memakainya.");

    static void move(Session session, ByteReader r)
    {
        int kind = r.readByte(), slot = r.readByte();
        if (session.player is { isDead: false } player && moves.TryGetValue(kind, out var way))
            way(player, slot);
    }

    static void carry(Player player, int from, int slot, int to)
    {
        Stack?[] source = ItemLists.find(player.character, from)!;
        if ((uint)slot >= (uint)source.Length || source[slot] is not { } stack)
            return;
        if (!Character.put(ItemLists.find(player.character, to)!, stack))
        {
            player.session.notify(to == ItemLists.Box ? boxFull : ItemRequests.bagFull);
            return;
        }
        source[slot] = null;
        ItemLists.send(player, from);
        ItemLists.send(player, to);
        if (from == ItemLists.Worn)
            player.changeLook();
    }

    public static void wear(Player player, int slot)
    {
        if (!exchange(player, slot, player.character.worn, player.character.power))
            return;
        ItemLists.send(player, ItemLists.Worn);
        ItemLists.send(player, ItemLists.Bag);
        player.changeLook();
        Errands.did(player, Errands.Dressing);
    }

    /// <summary>Something of the bag changes places with what was worn before; false when that can't be.</summary>
    static bool exchange(Player player, int slot, Stack?[] worn, long power)
    {
        Stack?[] bag = player.character.bag;
        if ((uint)slot >= (uint)bag.Length || bag[slot] is not { kind: { isWorn: true } item } stack)
            return false;
        if (item.power > power || item.race != Items.Everybody && item.race != player.race)
        {
            player.session.notify(notForYou);
            return false;
        }
        (bag[slot], worn[item.wornSlot]) = (worn[item.wornSlot], stack);
        return true;
    }

    static void dressPupil(Player player, int slot)
    {
        if (player.character.disciple is { } disciple && exchange(player, slot, disciple.worn, disciple.power))
            showPupil(player);
    }

    static void undressPupil(Player player, int slot)
    {
        if (player.character.disciple?.worn is not { } worn || (uint)slot >= (uint)worn.Length || worn[slot] is not { } stack)
            return;
        if (!Character.put(player.character.bag, stack))
        {
            player.session.notify(ItemRequests.bagFull);
            return;
        }
        worn[slot] = null;
        showPupil(player);
    }

    static void showPupil(Player player)
    {
        player.pupil!.changeLook();
        player.send(player.pupil.describe());
        ItemLists.send(player, ItemLists.Bag);
    }

    /// <summary>The client opens the box, and lets things in it be used and thrown away.</summary>
    public static void openBox(Player player)
    {
        ItemLists.send(player, ItemLists.Box);
        player.send(new Packet(-35).b(1, 1));
    }
}
