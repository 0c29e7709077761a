namespace Quorvane.Practice;

/// <summary>What is kept of a character between two games.</summary>
public sealed class Character
{
    const int BagSize = 20, WornSize = 6;

    public int id { get; init; }
    public string name { get; init; } = "";
    public int race { get; init; }
    public int head { get; init; }

    public long power { get; set; }
    public long potential { get; set; }
    /// <summary>What potential was spent on: HP, MP, attack, armour.</summary>
    public int[] raises { get; init; } = new int[4];

    /// <summary>Null for a rested one.</summary>
    public int? hp { get; set; }
    public int? mp { get; set; }
    public long gold { get; set; } = 500;
    public int gems { get; set; } = 5;

    public int map { get; set; } = Maps.Village;
    public int x { get; set; }
    public int y { get; set; }

    /// <summary>Slots; an empty one is null.</summary>
    public Stack?[] bag { get; init; } = new Stack?[BagSize];
    /// <summary>By the type of the item.</summary>
    public Stack?[] worn { get; init; } = new Stack?[WornSize];
    /// <summary>Skill template in each of ten places, -1 for none; null before the first choice.</summary>
    public sbyte[]? skillBar { get; set; }

    /// <summary>What the village wants done next, and how much of it is done.</summary>
    public int errand { get; set; }
    public int errandCount { get; set; }

    /// <summary>When the beans were last counted, and how many there were.</summary>
    public DateTime beansAt { get; set; } = DateTime.UtcNow;
    public int beans { get; set; } = 3;

    /// <summary>In the clothes of its people, with a few beans for the road.</summary>
    public static Character create(int id, string name, int race, int head)
    {
        var newcomer = new Character { id = id, name = name, race = race, head = head };
        newcomer.worn[(int)ItemType.Shirt] = new Stack(race * 2, 1);
        newcomer.worn[(int)ItemType.Trousers] = new Stack(race * 2 + 1, 1);
        newcomer.take(Items.all[Items.Bean], 5);
        return newcomer;
    }

    /// <summary>False when there is no room.</summary>
    public bool take(ItemKind item, int quantity = 1)
    {
        int slot = item.isStacked ? Array.FindIndex(bag, stack => stack?.item == item.id) : -1;
        if (slot >= 0)
            bag[slot] = bag[slot]! with { quantity = bag[slot]!.quantity + quantity };
        else if ((slot = Array.IndexOf(bag, null)) >= 0)
            bag[slot] = new Stack(item.id, quantity);
        return slot >= 0;
    }

    public void remove(int slot, int quantity = 1)
    {
        if (bag[slot] is { } stack)
            bag[slot] = stack.quantity > quantity ? stack with { quantity = stack.quantity - quantity } : null;
    }
}

/// <summary>Equal items in one slot.</summary>
public sealed record Stack(int item, int quantity)
{
    internal ItemKind kind => Items.all[item];
}
