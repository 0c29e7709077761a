namespace Quorvane.World;

/// <summary>All item kinds by id.</summary>
public static class ItemTemplates
{
    public static HashMap<short, ItemTemplate> templates = new();

    public static void reset() => clear();
    public static ItemTemplate? get(short id) => null;
    public static void put(ItemTemplate template) { }
    public static void clear() { }
}
