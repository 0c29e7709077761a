namespace Quorvane.Automation;

/// <summary>Star forging: the item chosen in the bag is upgraded until it has the wanted stars.</summary>
public static class BagLookup
{
    public static readonly Switch armed = new();
    public static Item? target;
    public static int starCount;

    public static void openMenu() { }

    public static void reset()
    {
        armed.reset();
        (target, starCount) = (null, 0);
    }
}
