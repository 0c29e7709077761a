namespace Quorvane.Practice;

/// <summary>The bag, what is worn, and what lies on the ground.</summary>
static class ItemRequests
{
    const int PickUpReach = 60;
    const int InBag = 1;
    // what is done with an item of a list
    const int Use = 0, Wear = 4, TakeOff = 5;

    public static readonly RequestTable table = new()
    {
        [-20] = pickUp,
        [-40] = move,
        [-43] = use,
    };

    public static readonly Text bagFull = new("Túi đầy mất rồi.", "Your bag is full.", "Tasmu penuh.");

    static readonly Text
        notYours = new("Món này của người khác.", "That belongs to somebody else.", "Itu milik orang lain."),
        notForYou = new("Bạn chưa dùng được món này.", "You can't use that yet.", "Kamu belum bisa memakainya."),
        stays = new("Cứ giữ lấy, biết đâu lại cần.", "Better keep it. You never know.", "Simpan saja, siapa tahu perlu.");

    // ---- lists

    public static void writeSlots(Packet packet, Stack?[] slots) => packet.b(slots.Length).each(slots, (p, stack) =>
    {
        if (stack == null)
            p.s(-1);
        else
            p.s(stack.item).i(stack.quantity).u("").u("").b(stack.kind.effects.Length).each(stack.kind.effects, (p, effect) => p.b(effect.option).i(effect.value));
    });

    public static void sendBag(Player player)
    {
        var packet = new Packet(-36).b(0);
        writeSlots(packet, player.character.bag);
        player.send(packet);
    }

    static void sendWorn(Player player)
    {
        var packet = new Packet(-37).b(0).s(player.head);
        writeSlots(packet, player.character.worn);
        player.send(packet);
    }

    /// <summary>The record that starts the game.</summary>
    public static Packet describe(Player player)
    {
        Character c = player.character;
        int level = Skills.levelFor(c.power);
        Packet p = new Packet(-30).b(0).i(c.id).b(0, c.race).s(c.head).u(c.name).b(0, 0).l(c.power).s(0, 0).b(c.race)
            .b(Skills.known(level)).each(Enumerable.Range(0, Skills.known(level)), (p, kind) => p.s(Skills.id(c.race, kind, level)))
            .l(c.gold).i(c.gems, 0);
        writeSlots(p, c.worn);
        writeSlots(p, c.bag);
        p.b(0); // no box
        int[] heads = [.. Ranks.heads.SelectMany(heads => heads)];
        return p.s(heads.Length).each(heads.Index(), (p, head) => p.s(head.Item, Ranks.FirstPortrait + head.Index))
            .s(-1, -1, -1).b(0).s(-1).b(-1).s(-1); // no disguise, aura, set or hat
    }

    // ---- requests

    static void pickUp(Session session, ByteReader r)
    {
        int id = r.readShort();
        if (session.player is not { isDead: false } player || player.zone.items.Find(item => item.id == id) is not { } item || !player.isNear(item.x, item.y, PickUpReach))
            return;
        if (item.owner != player.id && item.owner != -1)
            session.notify(notYours);
        else if (!item.kind.isMoney && !player.character.take(item.kind, item.quantity))
            session.notify(bagFull);
        else
            hand(player, item);
    }

    static void hand(Player player, GroundItem item)
    {
        player.zone.items.Remove(item);
        player.zone.tellOthers(player, new Packet(-19).s(item.id).i(player.id));
        Packet taken = new Packet(-20).s(item.id).u("").s(item.quantity);
        if (!item.kind.isMoney)
        {
            player.send(taken);
            sendBag(player);
            Errands.found(player, item.kind);
            return;
        }
        player.send(taken.s(item.quantity));
        if (item.kind.type == ItemType.Gold)
            player.character.gold += item.quantity;
        else
            player.character.gems += item.quantity;
    }

    /// <summary>Items of the bag go by their slot, or, with slot -1, by their kind.</summary>
    static void use(Session session, ByteReader r)
    {
        int action = r.readByte(), list = r.readByte(), slot = r.readByte();
        int kind = slot == -1 ? r.readShort() : -1;
        if (session.player is not { isDead: false } player)
            return;
        if (slot == -1)
            slot = Array.FindIndex(player.character.bag, stack => stack?.item == kind);
        if (list != InBag || (uint)slot >= (uint)player.character.bag.Length || player.character.bag[slot] is not { } stack)
            return;
        if (action != Use)
            session.notify(stays);
        else if (stack.kind.isWorn)
            wear(player, slot, stack);
        else if (stack.kind.type is ItemType.Bean or ItemType.Food)
            eat(player, slot, stack);
    }

    static void eat(Player player, int slot, Stack stack)
    {
        player.character.remove(slot);
        player.send(new Packet(-36).b(2, slot).i(stack.quantity - 1));
        player.heal(stack.kind.effect(Items.Heals), stack.kind.effect(Items.Refreshes));
    }

    static void move(Session session, ByteReader r)
    {
        int action = r.readByte(), slot = r.readByte();
        if (session.player is not { isDead: false, character: { } c } player)
            return;
        if (action == Wear && (uint)slot < (uint)c.bag.Length && c.bag[slot] is { kind.isWorn: true } stack)
            wear(player, slot, stack);
        else if (action == TakeOff && (uint)slot < (uint)c.worn.Length && c.worn[slot] is { } worn)
            takeOff(player, slot, worn);
    }

    /// <summary>Changes places with what was worn before.</summary>
    static void wear(Player player, int slot, Stack stack)
    {
        ItemKind item = stack.kind;
        if (item.power > player.character.power || item.race != Items.Everybody && item.race != player.race)
        {
            player.session.notify(notForYou);
            return;
        }
        (player.character.bag[slot], player.character.worn[(int)item.type]) = (player.character.worn[(int)item.type], stack);
        showChange(player);
    }

    /// <summary>Wears something that has just come into the bag.</summary>
    public static void putOn(Player player, ItemKind item)
    {
        int slot = Array.FindIndex(player.character.bag, stack => stack?.item == item.id);
        wear(player, slot, player.character.bag[slot]!);
    }

    static void takeOff(Player player, int slot, Stack worn)
    {
        if (!player.character.take(worn.kind))
        {
            player.session.notify(bagFull);
            return;
        }
        player.character.worn[slot] = null;
        showChange(player);
    }

    static void showChange(Player player)
    {
        sendWorn(player);
        sendBag(player);
        player.refresh();
        player.zone.tellOthers(player, new Packet(-30).b(11).i(player.id, player.hp, player.maxHp).s(0, 0, player.body));
        player.zone.tellOthers(player, new Packet(-30).b(12).i(player.id, player.hp, player.maxHp).s(0, 0, player.legs));
    }
}
