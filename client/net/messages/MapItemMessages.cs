namespace Quorvane.Net;

/// <summary>Items that lie on the map: dropped, picked up, gone.</summary>
static class MapItemMessages
{
    public static readonly MessageTable table = new()
    {
        [-21] = removed,
        [-20] = pickedUp,
        [-19] = pickedUpByOther,
        [-14] = droppedByOther,
        [68] = placed,
    };

    public static ItemMap? findItem(int itemMapId) => GameScreen.itemsOnMap.find(item => item.itemMapId == itemMapId);

    static void removed(Message m) => findItem(m.reader.readShort())?.leave();

    static void placed(Message m) => GameScreen.itemsOnMap.addElement(readPlaced(m.reader));

    /// <summary>Only an item of owner -2 has a radius, that of the circle around it.</summary>
    public static ItemMap readPlaced(ByteReader r)
    {
        short id = r.readShort(), templateId = r.readShort(), x = r.readShort(), y = r.readShort();
        int owner = r.readInt(), radius = owner == -2 ? r.readShort() : 0;
        return ItemMap.placed(owner, id, templateId, x, y, radius);
    }

    static void droppedByOther(Message m)
    {
        ByteReader r = m.reader;
        int charId = r.readInt();
        short id = r.readShort(), templateId = r.readShort(), x = r.readShort(), y = r.readShort();
        if (GameScreen.findChar(charId) is { } c)
            GameScreen.itemsOnMap.addElement(ItemMap.dropped(id, templateId, c.cx, c.cy, x, y));
    }

    static void pickedUpByOther(Message m)
    {
        short id = m.reader.readShort();
        int charId = m.reader.readInt();
        if (findItem(id) is not { } item)
            return;
        if (GameScreen.findChar(charId) is not { } c)
        {
            // taken all the same, by somebody who has gone already
            item.leave();
            return;
        }
        item.flyTo(c.cx, c.cy - 10);
        if (item.x != c.cx)
            c.dir = item.x < c.cx ? -1 : 1;
    }

    /// <summary>Money carries its amount as a second number.</summary>
    static void pickedUp(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        if (findItem(r.readShort()) is not { } item)
            return;
        if (me.itemFocus == item)
            me.itemFocus = null;
        string text = r.readUTF();
        int quantity = r.readShort();
        bool isMoney = item.template.isMoney;
        if (isMoney)
            quantity = r.readShort();

        item.flyTo(me.cx, me.cy - 10);
        if (isMoney)
            takeMoney(me, item.template.type, quantity, shown: text == "");
        else if (text == "")
            GameScreen.infoBubbleA.addInfo($"{TextTable.youReceived} {(quantity >= 1 ? quantity + " " : "")}{item.template.name}", 0);
        if (text.Length > 1)
            GameScreen.infoBubbleA.addInfo(text, 0);
        if (text != "")
            return;
        SoundAndOptions.gI().playPickUp();
        if (quantity >= 1 && me.follower is { imageId: 4683 } follower)
            rejoice(me, follower);
    }

    static void takeMoney(Char me, sbyte type, int amount, bool shown)
    {
        (int gold, int gems, int rubies, int style) = type switch
        {
            ItemTemplate.Gold => (amount, 0, 0, TextFont.kindYellow),
            ItemTemplate.Gem => (0, amount, 0, TextFont.kindGreen),
            _ => (0, 0, amount, TextFont.kindRed),
        };
        OwnCharacterMessages.addMoney(me, gold, gems, rubies);
        if (shown)
            MapObjects.flyText(me, (amount >= 0 ? "+" : "") + amount, style);
    }

    /// <summary>Some followers take a share in their owner's luck.</summary>
    public static void rejoice(Char me, CharFollower follower)
    {
        EffectInstance.create(55, follower.x, follower.y, 1);
        EffectInstance.create(55, me.cx, me.cy, 1);
    }
}
