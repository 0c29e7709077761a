namespace Quorvane.Practice;

/// <summary>Things that are used, thrown away and picked up.</summary>
static class ItemRequests
{
    const int PickUpReach = 60;
    // what is done with an item of a list; the last two answer a question
    const int Use = 0, ThrowAway = 1, ReallyThrowAway = 2;

    public static readonly RequestTable table = new()
    {
        [-20] = pickUp,
        [-43] = act,
    };

    /// <summary>What using a thing does, by its type; each gets the list and the slot where it lies.</summary>
    public static readonly Dictionary<ItemType, Action<Player, int, int>> uses = new()
    {
        [ItemType.Bean] = eat,
        [ItemType.Food] = eat,
        [ItemType.Tonic] = drink,
        [ItemType.Capsule] = CapsuleRequests.open,
        [ItemType.Card] = CardRequests.collect,
    };

    public static readonly Text bagFull = new("Hành trang đầy mất rồi.", "Your bag is full.", "Tasmu penuh.");

    static readonly Text
        notYours = new("Món này của người khác.", "That belongs to somebody else.", "Itu milik orang lain."),
        notHungry = new("Bạn đang khỏe re mà!", "You're as fit as can be!", "Kamu masih segar bugar!"),
        noUse = new("Món này không dùng ngay được.", "There's nothing to be done with it here.", "Ini tidak bisa dipakai di sini.");

    // ---- requests

    static void pickUp(Session session, ByteReader r)
    {
        int id = r.readShort();
        if (session.player is not { isDead: false } player || player.zone.items.Find(item => item.id == id) is not { } item || !player.isNear(item.x, item.y, PickUpReach))
            return;
        if (item.owner != player.id && item.owner != -1)
            session.notify(notYours);
        else if (!item.kind.isMoney && !Character.put(player.character.bag, item.stack))
            session.notify(bagFull);
        else
            hand(player, item);
    }

    static void hand(Player player, GroundItem item)
    {
        int quantity = item.stack.quantity;
        player.zone.items.Remove(item);
        player.zone.tellOthers(player, new Packet(-19).s(item.id).i(player.id));
        Packet taken = new Packet(-20).s(item.id).u("").s(quantity);
        if (item.kind.isMoney)
        {
            player.send(taken.s(quantity));
            player.character.earn(item.kind.type switch { ItemType.Gold => Money.Gold, ItemType.Gem => Money.Gems, _ => Money.Rubies }, quantity);
            return;
        }
        player.send(taken);
        ItemLists.sendBag(player);
        Errands.found(player, item.kind);
    }

    /// <summary>Things go by their slot, or, with slot -1, by their kind.</summary>
    static void act(Session session, ByteReader r)
    {
        int action = r.readByte(), list = r.readByte(), slot = r.readByte();
        int kind = slot == -1 ? r.readShort() : -1;
        if (session.player is not { isDead: false } player || ItemLists.find(player.character, list) is not { } slots)
            return;
        if (slot == -1)
            slot = Array.FindIndex(slots, stack => stack?.item == (action == Use ? beanFor(player, slots, kind) : kind));
        if ((uint)slot >= (uint)slots.Length || slots[slot] is not { } stack)
            return;
        switch (action)
        {
            case Use when list == ItemLists.Bag && stack.kind.isWorn:
                MoveRequests.wear(player, slot);
                break;
            case Use when uses.TryGetValue(stack.kind.type, out var use):
                use(player, list, slot);
                break;
            case Use:
                session.notify(noUse);
                break;
            case ThrowAway or ReallyThrowAway when LockRequests.keeps(player):
                break;
            case ThrowAway:
                askFirst(player, list, slot, stack);
                break;
            case ReallyThrowAway:
                throwAway(player, list, slot, stack);
                break;
        }
    }

    /// <summary>The client has one button for all beans: the golden ones are for those who need them.</summary>
    static int beanFor(Player player, Stack?[] slots, int kind)
    {
        int wanted = player.hp < player.maxHp / 3 ? Items.GoldenBean : Items.Bean;
        return kind is Items.Bean or Items.GoldenBean && Array.Exists(slots, stack => stack?.item == wanted) ? wanted : kind;
    }

    static void eat(Player player, int list, int slot)
    {
        bool isShared = ItemLists.find(player.character, list)![slot]!.kind.type == ItemType.Bean;
        if (player.hp == player.maxHp && player.mp == player.maxMp && !(isShared && player.pupil is { needsBean: true }))
        {
            player.session.notify(notHungry);
            player.correct(); // the client thinks otherwise
            return;
        }
        Stack stack = useUp(player, list, slot);
        player.heal(stack.effect(ItemOptions.Heals), stack.effect(ItemOptions.Refreshes));
        if (isShared)
            player.pupil?.refresh();
    }

    static void drink(Player player, int list, int slot) => player.drink(useUp(player, list, slot).kind);

    /// <summary>One less in the slot, here and in the client; gives what was there.</summary>
    public static Stack useUp(Player player, int list, int slot)
    {
        Stack?[] slots = ItemLists.find(player.character, list)!;
        Stack stack = slots[slot]!;
        Character.remove(slots, slot, 1);
        if (list == ItemLists.Worn)
            ItemLists.send(player, list);
        else
            player.send(new Packet(list == ItemLists.Bag ? -36 : -35).b(2, slot).i(stack.quantity - 1));
        return stack;
    }

    static void askFirst(Player player, int list, int slot, Stack stack)
    {
        Text name = stack.kind.name, question = new($"Vứt {name.vietnamese} xuống đất?", $"Throw away: {name.english}?", $"Buang {name.indonesian}?");
        player.send(new Packet(-43).b(ThrowAway, list, slot).u(question[player.session.language]));
    }

    /// <summary>It lies there for whoever wants it.</summary>
    static void throwAway(Player player, int list, int slot, Stack stack)
    {
        ItemLists.find(player.character, list)![slot] = null;
        GroundItem item = player.zone.lay(stack, player.x + Random.Shared.Next(-24, 25), player.y);
        if (list == ItemLists.Bag)
        {
            player.send(new Packet(-18).b(slot).s(item.id, item.x, item.y));
        }
        else
        {
            player.send(new Packet(68).s(item.id, item.kind.id, item.x, item.y).i(item.owner));
            ItemLists.send(player, list);
        }
        player.zone.tellOthers(player, new Packet(-14).i(player.id).s(item.id, item.kind.id, item.x, item.y));
        if (list == ItemLists.Worn)
            player.changeLook();
    }
}
