namespace Quorvane.Net;

/// <summary>Reads items as bags, bodies and boxes list them.</summary>
static class ItemReader
{
    const int EmptySlot = -1;

    /// <summary>A list of slots; an empty one is null.</summary>
    public static Item?[] readSlots(ByteReader r, int count)
    {
        var slots = new Item?[r.checkedCount(count, 2)];
        for (int i = 0; i < slots.Length; i++)
            if (readItem(r) is { } item)
            {
                item.index = i;
                slots[i] = item;
            }
        return slots;
    }

    /// <summary>Null for an empty slot, and for an item of a kind that the client doesn't know.</summary>
    static Item? readItem(ByteReader r)
    {
        short templateId = r.readShort();
        if (templateId == EmptySlot)
            return null;
        var item = new Item { quantity = r.readInt(), info = r.readUTF(), content = r.readUTF() };
        item.options = readOptions(r);
        if (ItemTemplates.get(templateId) is not { } template)
        {
            ErrorLog.once("item in a list", new KeyNotFoundException("no item kind " + templateId));
            return null;
        }
        item.template = template;
        return item;
    }

    /// <summary>Their number is -1 where there are none.</summary>
    public static ItemOption[] readOptions(ByteReader r) =>
        r.readEach(Math.Max(0, (int)r.readByte()), 5, (entry, _) => new ItemOption(entry.readUnsignedByte(), entry.readInt()));

    /// <summary>Shirt and trousers are seen on their wearer.</summary>
    public static void wear(Char c, Item?[] items)
    {
        c.bodyItems = items;
        foreach (Item? item in items)
        {
            if (item?.template.type == ItemTemplate.Jacket)
                c.body = item.template.part;
            if (item?.template.type == ItemTemplate.Trousers)
                c.leg = item.template.part;
        }
    }
}
