namespace Quorvane.Automation;

/// <summary>Uses the listed items again whenever their effect has ended.</summary>
public static class AutoItemUse
{
    public static readonly Switch enabled = new(startsOn: true);
    public static readonly List<(int iconId, string name)> items = [];

    public static void update() { }

    public static bool contains(int iconId) => items.Exists(item => item.iconId == iconId);

    /// <summary>Quantity of the first item in the bag with that icon.</summary>
    public static int countByIcon(int iconId) => 0;

    /// <summary>Puts an item on the list, or takes it off.</summary>
    public static void toggleAutoUse(Item item) { }

    public static void reset() => items.Clear();
}
