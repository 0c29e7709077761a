namespace Quorvane.Practice;

/// <summary>What a character wears, carries, stores and owns, as the client lists it.</summary>
static class ItemLists
{
    /// <summary>As requests name them.</summary>
    public const int Worn = 0, Bag = 1, Box = 2;

    /// <summary>Null for a list that nobody has.</summary>
    public static Stack?[]? find(Character c, int list) => list switch { Worn => c.worn, Bag => c.bag, Box => c.box, _ => null };

    public static void writeSlots(Packet packet, Stack?[] slots) => packet.b(slots.Length).each(slots, (p, stack) =>
    {
        if (stack == null)
            p.s(-1);
        else
            writeOptions(p.s(stack.item).i(stack.quantity).u("").u(""), stack);
    });

    public static Packet writeOptions(Packet packet, Stack stack)
    {
        (int option, int value)[] options = [.. stack.options()];
        return packet.b(options.Length).each(options, (p, effect) => p.b(effect.option).i(effect.value));
    }

    /// <summary>After anything in the list has changed.</summary>
    public static void send(Player player, int list)
    {
        Packet packet = list switch { Worn => new Packet(-37).b(0).s(player.head), Bag => new Packet(-36).b(0), _ => new Packet(-35).b(0) };
        writeSlots(packet, find(player.character, list)!);
        player.send(packet);
    }

    public static void sendBag(Player player) => send(player, Bag);

    /// <summary>Ends the client's waiting, too.</summary>
    public static void sendMoney(Player player) => player.send(new Packet(6).l(player.character.gold).i(player.character.gems, player.character.rubies));

    /// <summary>The record that starts the game.</summary>
    public static Packet describe(Player player)
    {
        Character c = player.character;
        (int kind, int level)[] skills = [.. Skills.of(c)];
        Packet p = new Packet(-30).b(0).i(c.id).b(0, c.race).s(player.head).u(c.name).b(0, 0).l(c.power).s(0, 0).b(c.race)
            .b(skills.Length).each(skills, (p, skill) => p.s(Skills.id(c.race, skill.kind, skill.level)))
            .l(c.gold).i(c.gems, c.rubies);
        writeSlots(p, c.worn);
        writeSlots(p, c.bag);
        writeSlots(p, c.box);
        return p.s(Ranks.portraits.Length).each(Ranks.portraits, (p, portrait) => p.s(portrait.head, portrait.icon))
            .s(-1, -1, -1).b(0).s(player.aura).b(-1).s(-1); // no disguise, set or hat of its own
    }
}
