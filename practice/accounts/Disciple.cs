namespace Quorvane.Practice;

/// <summary>What is kept of the pupil who lives with a character.</summary>
public sealed class Disciple
{
    public const int MostStamina = 1000;

    /// <summary>Some are saved with a capital letter, as neighbours and pupils once had it.</summary>
    public string name { get; init => field = value.ToLowerInvariant(); } = "";
    public int head { get; init; }
    public long power { get; set; } = 800;
    /// <summary>The last one given; see <see cref="Order"/>.</summary>
    public Order order { get; set; }
    public int stamina { get; set; } = MostStamina;
    /// <summary>Null for a rested one.</summary>
    public int? hp { get; set; }
    /// <summary>By the slot of the kind of item, as with its master.</summary>
    public Stack?[] worn { get; init => field = Character.atLeast(ItemKind.WornSlots, value); } = new Stack?[ItemKind.WornSlots];
}

/// <summary>The client sends them by number.</summary>
public enum Order { Follow, Protect, Attack, GoHome, Fuse, FuseForever }
