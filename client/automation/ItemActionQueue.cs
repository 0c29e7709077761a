namespace Quorvane.Automation;

/// <summary>What to buy, use or sell many times. A shop's item has no place in the bag: -1.</summary>
public sealed record ItemActionEntry(int templateId, int bagPosition, bool flagA, bool flagB, int quantity);

/// <summary>Buys, uses and sells in bulk, one request after the other.</summary>
public sealed class ItemActionQueue : IActionListener
{
    /// <summary>The parameter of both is an <see cref="ItemActionEntry"/>.</summary>
    public const int BuyManyAction = 3, UseAllAction = 8;

    static ItemActionQueue? instance;

    public static readonly Switch working = new();

    public static ItemActionQueue shared() => instance ??= new();

    public static void update() { }

    public void perform(int actionId, object? parameter) { }
}
