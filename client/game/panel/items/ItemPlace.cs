namespace Quorvane.Game;

/// <summary>One of the player's things and where it lies: what a command for it needs.</summary>
/// <param name="list">as requests name it</param>
public sealed record ItemPlace(int list, Item item)
{
    public const int Worn = 0, Bag = 1, Box = 2, Disciple = 3;

    /// <summary>The server may make another thing of the same item.</summary>
    readonly ItemTemplate kind = item.template;

    public int slot => item.index;

    static Item?[] itemsOf(int list) => list switch
    {
        Worn => Char.myCharacter().bodyItems,
        Bag => Char.myCharacter().bagItems,
        Box => Char.myCharacter().boxItems,
        _ => Char.myDisciple().bodyItems,
    };

    /// <summary>The server may have sent the list anew while a menu was open: something else may lie there now.</summary>
    public bool isStillThere => itemsOf(list).ElementAtOrDefault(slot) is { } now && now.template == kind && now.isLike(item);

    /// <summary>Null for an empty slot.</summary>
    public static ItemPlace? at(int list, int slot) => itemsOf(list).ElementAtOrDefault(slot) is { } item ? new ItemPlace(list, item) : null;
}
