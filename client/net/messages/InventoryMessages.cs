namespace Quorvane.Net;

/// <summary>What the own character wears, carries and stores.</summary>
static class InventoryMessages
{
    public static readonly MessageTable table = new()
    {
        [-37, 0] = worn,
        [-36, 0] = bag,
        [-36, 2] = bagQuantity,
        [-35, 0] = box,
        [-35, 2] = boxQuantity,
        [-30, 19] = _ => Char.myCharacter().boxSort(),
        [-18] = thrownAway,
        [90] = itemDetails,
        [100] = oneItem,
    };

    static void worn(Message m)
    {
        short head = m.reader.readShort();
        Item?[] items = ItemReader.readSlots(m.reader, m.reader.readUnsignedByte());
        Char me = Char.myCharacter();
        me.head = head;
        me.setDefaultLegAndBody();
        ItemReader.wear(me, items);
        if (me.hasSavedParts) // new clothes aren't taken off with those that were tried on
            (me.savedHead, me.savedBody, me.savedLeg) = (me.head, me.body, me.leg);
        Item?[] offered = GameCanvas.panel.view<OwnOfferList>().theirs.items;
        foreach (Item? item in me.bagItems.Concat(me.boxItems).Concat(offered).Concat(me.shopTabItems.SelectMany(wares => wares)))
            item?.refreshCompareValue();
    }

    static void bag(Message m) => setBag(ItemReader.readSlots(m.reader, m.reader.readUnsignedByte()));

    public static void setBag(Item?[] items)
    {
        Char.myCharacter().bagItems = items;
        GameScreen.beanCount = 0;
        foreach (Item? item in items)
        {
            if (item is { options.Length: > 0 })
                item.refreshCompareValue();
            GameScreen.beanCount += beansIn(item);
        }
    }

    static int beansIn(Item? item) => item?.template.type == ItemTemplate.Bean ? item.quantity : 0;

    /// <summary>It lies on the map now, and beans can't be eaten any more.</summary>
    static void thrownAway(Message m)
    {
        ByteReader r = m.reader;
        sbyte slot = r.readByte();
        short id = r.readShort(), x = r.readShort(), y = r.readShort();
        Char me = Char.myCharacter();
        if (slot < 0 || slot >= me.bagItems.Length || me.bagItems[slot] is not { } item)
            return;
        GameScreen.itemsOnMap.addElement(ItemMap.dropped(id, item.template.id, me.cx, me.cy, x, y));
        GameScreen.beanCount -= beansIn(item);
        me.bagItems[slot] = null;
    }

    static void bagQuantity(Message m)
    {
        Item?[] bag = Char.myCharacter().bagItems;
        if (setQuantity(m.reader, bag) is ({ template.type: ItemTemplate.Bean }, < 0 and var change))
            GameScreen.beanCount += change;
    }

    static void box(Message m) => setBox(ItemReader.readSlots(m.reader, m.reader.readUnsignedByte()));

    public static void setBox(Item?[] items)
    {
        Char.myCharacter().boxItems = items;
        foreach (Item? item in items)
            item?.refreshCompareValue();
    }

    static void boxQuantity(Message m) => setQuantity(m.reader, Char.myCharacter().boxItems);

    /// <summary>The item whose quantity changed, and by how much. None left: the slot is empty.</summary>
    static (Item? item, int change) setQuantity(ByteReader r, Item?[] slots)
    {
        int slot = r.readByte(), quantity = r.readInt();
        if (slot < 0 || slot >= slots.Length || slots[slot] is not { } item)
            return (null, 0);
        int change = quantity - item.quantity;
        item.quantity = quantity;
        if (quantity == 0)
            slots[slot] = null;
        return (item, change);
    }

    /// <summary>Replaces what an item of the body (0) or the bag (1) is; an empty slot stays empty.</summary>
    static void oneItem(Message m)
    {
        ByteReader r = m.reader;
        sbyte list = r.readByte(), slot = r.readByte();
        short templateId = r.readShort();
        if (templateId == -1)
            return;
        int quantity = r.readInt();
        string info = r.readUTF(), content = r.readUTF();
        ItemOption[] options = ItemReader.readOptions(r);

        Char me = Char.myCharacter();
        Item?[] slots = list switch { 0 => me.bodyItems, 1 => me.bagItems, _ => [] };
        if (slot < 0 || slot >= slots.Length || slots[slot] is not { } item || ItemTemplates.get(templateId) is not { } template)
            return;
        int beans = beansIn(item);
        (item.template, item.quantity, item.info, item.content, item.index) = (template, quantity, info, content, slot);
        if (options.Length > 0)
            item.options = options;
        if (slots == me.bagItems)
            GameScreen.beanCount += beansIn(item) - beans;
    }

    /// <summary>The options of an item that another player wears, to the end of the message.</summary>
    static void itemDetails(Message m)
    {
        ByteReader r = m.reader;
        int slot = r.readUnsignedByte(), value = r.readInt();
        sbyte level = r.readByte();
        if (GameCanvas.panel.viewedChar is not { } c || slot >= c.bodyItems.Length || c.bodyItems[slot] is not { } item)
            return;
        (item.detailValue, item.detailLevel) = (value, level);
        item.detailOptions = new ObjectList<ItemOption>();
        while (r.available() >= 5)
            item.detailOptions.addElement(new ItemOption(r.readUnsignedByte(), r.readInt()));
    }
}
