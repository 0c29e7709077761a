namespace Quorvane.Net;

/// <summary>The wares of a shop, and the pages of the market.</summary>
static class ShopMessages
{
    const int Empty = -1, WearsParts = 1;
    /// <summary>No kind of its own: some servers also tell how many of each gift there are.</summary>
    const int CountedGifts = -ShopKind.Gifts;

    public static readonly MessageTable table = new()
    {
        [-44] = shop,
        [-100] = marketPage,
    };

    static void shop(Message m)
    {
        ByteReader r = m.reader;
        int kind = r.readByte();
        ShopTab[] tabs = kind == ShopKind.Gifts
            ? r.readEither(static gifts => readTabs(gifts, ShopKind.Gifts), static gifts => readTabs(gifts, CountedGifts))
            : readTabs(r, kind);
        GameCanvas.panel.openShop(kind, tabs);
    }

    static ShopTab[] readTabs(ByteReader r, int kind) => r.readEach(r.readUnsignedByte(), 3, (entry, _) => readTab(entry, kind));

    static ShopTab readTab(ByteReader r, int kind)
    {
        string title = r.readUTF();
        int pages = kind == ShopKind.Market ? r.readUnsignedByte() : 1;
        return new ShopTab(title.Split('\n') is [var first, var second] ? [first, second] : [title, ""],
            r.readEach(r.readUnsignedByte(), 2, (entry, row) => readWare(entry, kind, row)), pages);
    }

    /// <summary>Null for an empty place, and for an item of a kind that the client doesn't know.</summary>
    static Item? readWare(ByteReader r, int kind, int row)
    {
        short templateId = r.readShort();
        if (templateId == Empty)
            return null;
        var item = new Item { index = row };
        readPrice(r, kind, item);
        item.options = ItemReader.readOptions(r);
        item.shopFlag = r.readByte() != 0;
        return finish(r, item, templateId);
    }

    static void readPrice(ByteReader r, int kind, Item item)
    {
        switch (kind)
        {
            case ShopKind.Goods:
                (item.priceGold, item.priceGem) = (r.readInt(), r.readInt());
                break;
            case ShopKind.Lessons:
                item.pricePotential = r.readLong();
                break;
            case ShopKind.Market:
                readOffer(r, item);
                break;
            case ShopKind.OtherMoney:
                (item.hasSpecialPrice, item.specialId, item.specialPrice) = (true, r.readShort(), r.readInt());
                break;
            case ShopKind.Gifts:
                item.info = r.readUTF();
                break;
            case CountedGifts:
                (item.quantity, item.info) = (r.readInt(), r.readUTF());
                break;
            case ShopKind.Stacks:
                (item.priceGold, item.priceGem, item.quantity) = (r.readInt(), r.readInt(), r.readInt());
                break;
        }
    }

    /// <summary>What a player has put up for sale.</summary>
    static void readOffer(ByteReader r, Item item)
    {
        (item.entryId, item.priceGold, item.priceGem) = (r.readShort(), r.readInt(), r.readInt());
        (item.consignStatus, item.quantity, item.consignFlag) = (r.readByte(), r.readInt(), r.readByte());
    }

    static Item? finish(ByteReader r, Item item, short templateId)
    {
        if (r.readByte() == WearsParts)
            item.setPreviewParts(r.readShort(), r.readShort(), r.readShort(), r.readShort());
        if (ItemTemplates.get(templateId) is not { } template)
        {
            ErrorLog.once("ware of a shop", new KeyNotFoundException("no item kind " + templateId));
            return null;
        }
        item.template = template;
        item.refreshCompareValue();
        return item;
    }

    static void marketPage(Message m)
    {
        ByteReader r = m.reader;
        int tab = r.readByte(), pages = r.readByte(), page = r.readByte();
        Item?[] wares = r.readEach(r.readUnsignedByte(), 2, (entry, row) =>
        {
            short templateId = entry.readShort();
            if (templateId == Empty)
                return null;
            var item = new Item { index = row };
            readOffer(entry, item);
            item.options = ItemReader.readOptions(entry);
            return finish(entry, item, templateId);
        });
        GameCanvas.panel.showMarketPage(tab, wares, page, pages);
    }
}
