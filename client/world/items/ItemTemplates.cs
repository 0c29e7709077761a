namespace Quorvane.World;

/// <summary>All item kinds by id.</summary>
public static class ItemTemplates
{
    public static HashMap<short, ItemTemplate> templates = new();

    public static void reset() => templates = new();

    public static ItemTemplate? get(short id) => templates.get(id);
    public static void put(ItemTemplate template) => templates.put(template.id, template);
    public static void clear() => templates.clear();
}
