namespace Quorvane.Practice;

/// <summary>What is kept of a character between two games.</summary>
public sealed class Character
{
    const int BagSize = 30, BoxSize = 40;

    public int id { get; init; }
    public string name { get; init; } = "";
    public int race { get; init; }
    public int head { get; init; }

    public long power { get; set; }
    public long potential { get; set; }
    /// <summary>What potential was spent on: HP, MP, attack, armor.</summary>
    public int[] raises { get; init; } = new int[4];

    /// <summary>Knows what to do after a fall.</summary>
    public bool hasFallen { get; set; }
    /// <summary>Null for a rested one.</summary>
    public int? hp { get; set; }
    public int? mp { get; set; }
    // less than none can only come from an old file
    public long gold { get; set => field = Math.Max(value, 0); } = 500;
    public int gems { get; set => field = Math.Max(value, 0); } = 5;
    public int rubies { get; set => field = Math.Max(value, 0); } = 3;

    public int map { get; set => field = Maps.all.Any(kind => kind.id == value) ? value : Maps.Village; } = Maps.Village;
    public int x { get; set; }
    public int y { get; set; }

    // slots; an empty one is null
    public Stack?[] bag { get; init => field = atLeast(BagSize, value); } = new Stack?[BagSize];
    /// <summary>By the slot of the kind of item.</summary>
    public Stack?[] worn { get; init => field = atLeast(ItemKind.WornSlots, value); } = new Stack?[ItemKind.WornSlots];
    /// <summary>What the storage keeper looks after.</summary>
    public Stack?[] box { get; init => field = atLeast(BoxSize, value); } = new Stack?[BoxSize];
    public Disciple? disciple { get; set; }
    /// <summary>The code that keeps all these things where they are; null while they may go.</summary>
    public Secret? lockCode { get; set; }
    /// <summary>When the next try to unlock them counts: also after a new login, but never in the file.</summary>
    internal long nextCode;
    /// <summary>Skill template in each of ten places, -1 for none; null before the first choice.</summary>
    public sbyte[]? skillBar { get; set => field = value == null ? null : Array.ConvertAll(value, Skills.templateNow); }

    /// <summary>How far books have brought each skill; power brings them on by itself.</summary>
    public int[] lessons { get; init; } = new int[Skills.Whirl + 1];
    public OwnSpecial? special { get; set => field = (uint?)value?.kind < SpecialSkill.all.Length ? value : null; }
    /// <summary>See <see cref="Flags"/>.</summary>
    public int flag { get; set; }

    /// <summary>What others have sent and nobody has fetched yet.</summary>
    public List<Gift> gifts { get; init => field = value.FindAll(gift => isKnown(gift.stack)); } = [.. Gift.welcome];
    /// <summary>What lies in the market for this one, sold or not.</summary>
    public List<Offer> offers { get; init => field = value.FindAll(offer => isKnown(offer.stack)); } = [];

    /// <summary>What the village wants done next, and how much of it is done.</summary>
    public int errand { get; set => field = Math.Min(value, Errands.last); }
    public int errandCount { get; set; }

    public List<int> friends { get; init; } = [];
    /// <summary>Whoever has ever won against this one, and didn't keep quiet about it.</summary>
    public List<int> enemies { get; init; } = [Inhabitants.FirstId + 2];
    public int beansGiven { get; set; }
    /// <summary>Rewards that were claimed, by their places.</summary>
    public List<int> claimed { get; init; } = [];

    /// <summary>When the beans were last counted, and how many there were.</summary>
    public DateTime beansAt { get; set; } = DateTime.UtcNow;
    public int beans { get; set => field = Math.Max(value, 0); } = 3;

    /// <summary>By the number of the card.</summary>
    public Dictionary<int, OwnedCard> cards { get; init; } = [];
    /// <summary>When the gift chest opened last.</summary>
    public DateOnly giftDay { get; set; }

    /// <summary>In the clothes of its people, with a few beans for the road.</summary>
    public static Character create(int id, string name, int race, int head)
    {
        var newcomer = new Character { id = id, name = name, race = race, head = head };
        newcomer.worn[(int)ItemType.Shirt] = new Stack(race * 2, 1);
        newcomer.worn[(int)ItemType.Trousers] = new Stack(race * 2 + 1, 1);
        newcomer.take(Items.find(Items.Bean), 5);
        return newcomer;
    }

    /// <summary>Those who were saved with fewer slots get the new ones. What is no longer known would keep its owner out of the world, and less than none is none.</summary>
    internal static Stack?[] atLeast(int size, Stack?[] slots)
    {
        slots = Array.ConvertAll(slots, stack => isKnown(stack) ? stack : null);
        if (slots.Length < size)
            Array.Resize(ref slots, size);
        return slots;
    }

    static bool isKnown(Stack? stack) => stack is { quantity: > 0 } && Items.tryFind(stack.item) != null;

    /// <summary>Equal things share a row: the client counts the rows in one byte.</summary>
    internal void receive(Gift gift)
    {
        int row = gift.stack.kind.isStacked ? gifts.FindIndex(kept => kept.stack.item == gift.stack.item && kept.line == gift.line) : -1;
        if (row < 0)
            gifts.Add(gift);
        else
            gifts[row] = gift with { stack = gift.stack with { quantity = gifts[row].stack.quantity + gift.stack.quantity } };
    }

    /// <summary>Where such a thing lies in the bag; -1 for nowhere.</summary>
    public int slotOf(int item) => Array.FindIndex(bag, stack => stack?.item == item);

    /// <summary>The picture of what is worn in a place; null for nothing.</summary>
    internal int? wornPart(ItemType type) => worn.FirstOrDefault(stack => stack?.kind.type == type)?.kind.part;

    /// <summary>False when there is no room in the bag.</summary>
    public bool take(ItemKind item, int quantity = 1)
    {
        if (item.isStacked)
            return put(bag, new Stack(item.id, quantity));
        if (bag.Count(stack => stack == null) < quantity)
            return false;
        for (; quantity > 0; quantity--)
            put(bag, new Stack(item.id, 1));
        return true;
    }

    /// <summary>False when there is no room.</summary>
    public static bool put(Stack?[] slots, Stack added)
    {
        int slot = added.kind.isStacked ? Array.FindIndex(slots, stack => stack?.item == added.item) : -1;
        if (slot >= 0)
            slots[slot] = added with { quantity = slots[slot]!.quantity + added.quantity };
        else if ((slot = Array.IndexOf(slots, null)) >= 0)
            slots[slot] = added;
        return slot >= 0;
    }

    public long purse(Money money) => money switch { Money.Gold => gold, Money.Gems => gems, _ => rubies };

    /// <summary>Changes nothing when there is too little.</summary>
    public bool pay(Money money, long amount)
    {
        if (amount < 0 || amount > purse(money))
            return false;
        earn(money, -amount);
        return true;
    }

    /// <summary>What the client calls gems on a journey, at the wheel, in the world chat and after a fall.</summary>
    internal long allGems => (long)gems + rubies;

    /// <summary>Rubies stand in for missing gems. Changes nothing when there is too little of both.</summary>
    public bool payAnyGems(int amount)
    {
        int fromGems = Math.Min(amount, gems);
        return amount <= allGems && pay(Money.Gems, fromGems) && pay(Money.Rubies, amount - fromGems);
    }

    public void earn(Money money, long amount)
    {
        switch (money)
        {
            case Money.Gold: gold += amount; break;
            case Money.Gems: gems = (int)Math.Min(gems + amount, int.MaxValue); break;
            case Money.Rubies: rubies = (int)Math.Min(rubies + amount, int.MaxValue); break;
        }
    }

    /// <summary>From the bag.</summary>
    public void remove(int slot, int quantity = 1) => remove(bag, slot, quantity);

    /// <summary>At most what lies there.</summary>
    public static void remove(Stack?[] slots, int slot, int quantity)
    {
        if (slots[slot] is { } stack)
            slots[slot] = stack.quantity > quantity ? stack with { quantity = stack.quantity - quantity } : null;
    }
}
