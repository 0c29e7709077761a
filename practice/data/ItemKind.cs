namespace Quorvane.Practice;

/// <summary>The client knows these by number; what is worn lies in the slot of that number, a pack in the one behind them.</summary>
public enum ItemType
{
    Shirt, Trousers, Gloves, Shoes, Charm, Hat, Bean = 6, Book = 7, Gold = 9, Gem = 10, Pack = 11, WindStone = 14, Trophy = 27, Capsule = 28, Tonic = 29,
    StarStone = 30, Ticket = 31, Card = 33, Ruby = 34, Food = 36, Flag = 80,
}

/// <summary>What things cost, by the number that the client sends with a purchase.</summary>
public enum Money { Gold = 0, Gems = 1, Rubies = 3 }

/// <summary>A kind of item. Bags that were saved hold its id: it never changes.</summary>
/// <param name="race">who can wear it: 0 to 2, or 3 for everybody</param>
/// <param name="part">what shirt and trousers look like on their wearer; the number of a hat or a pack</param>
/// <param name="picture">its place among the item icons; that of its id where nothing else is said</param>
/// <param name="effects">option and value</param>
public sealed record ItemKind(int id, ItemType type, Text name, Text description, int race = Items.Everybody, int part = -1,
    int gold = 0, int gems = 0, int rubies = 0, int power = 0, int picture = -1, params (int option, int value)[] effects)
{
    const int PackSlot = 6;
    public const int WornSlots = PackSlot + 1;

    public int icon => Items.FirstIcon + (picture >= 0 ? picture : id);
    public bool isMoney => type is ItemType.Gold or ItemType.Gem or ItemType.Ruby;
    /// <summary>Where it is worn; -1 for what isn't.</summary>
    public int wornSlot => type switch { <= ItemType.Hat => (int)type, ItemType.Pack => PackSlot, _ => -1 };
    public bool isWorn => wornSlot >= 0;
    public bool isStacked => !isWorn;

    /// <summary>What one costs, and in which money; nothing for what nobody sells.</summary>
    public (Money money, int amount) price => gold > 0 ? (Money.Gold, gold) : gems > 0 ? (Money.Gems, gems) : (Money.Rubies, rubies);

    /// <summary>The gold that a trader gives for one: a quarter of its price, and all of it for trophies.</summary>
    public long worth => type == ItemType.Trophy ? gold : Math.Max(1, (gold + gems * 100 + rubies * 200) / 4);

    public int effect(int option) => effects.Where(effect => effect.option == option).Sum(effect => effect.value);
}
