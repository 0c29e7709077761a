namespace Quorvane.Game;

/// <summary>What an item costs, at the right edge of its row.</summary>
static class PriceTag
{
    const int Room = 52, CoinRight = 8, TextRight = 17, SecondLine = 11, Gap = 3;

    /// <summary>The arrows of a list that scrolls lie at the edge.</summary>
    public static int margin(GamePanel panel) => PanelRow.rightMargin(panel) - PanelRow.EdgeMargin;

    static int rightOf(GamePanel panel) => panel.listX + panel.listWidth - margin(panel);

    /// <summary>What a price needs at most.</summary>
    public static int room(GamePanel panel) => Room + margin(panel);

    /// <summary>What the price beside the name of a ware takes.</summary>
    public static int roomBesideName(GamePanel panel, Item? item) => item == null ? 0 : margin(panel) + Gap + TextRight + TextFont.boldBrown.getWidth(GameUtil.formatMoney(
        item.hasSpecialPrice ? item.specialPrice : item.pricePotential > 0 ? item.pricePotential : item.priceGold > 0 ? item.priceGold : item.priceGem));

    public static void paint(DrawContext g, GamePanel panel, int y, Item item)
    {
        int right = rightOf(panel);
        if (item.hasSpecialPrice)
        {
            IconImageStore.drawIcon(g, item.specialId, right - CoinRight, y + 8, 0, AnchorConst.VCENTER_HCENTER);
            amount(g, TextFont.boldBlue, item.specialPrice, right, y + 1);
            return;
        }
        if (item.pricePotential > 0)
        {
            amount(g, TextFont.boldBlue, item.pricePotential, right + TextRight - 4, y + 1);
            return;
        }
        if (item.priceGold > 0)
            line(g, MoneySign.gold, TextFont.boldBrown, item.priceGold, right, y);
        if (item.priceGem > 0)
            line(g, MoneySign.gem, TextFont.boldDarkGreen, item.priceGem, right, item.priceGold > 0 ? y + SecondLine : y);
    }

    /// <summary>Below a word about the offer. Who sells for gems is paid in red ones.</summary>
    public static void paintOffer(DrawContext g, GamePanel panel, int y, Item item)
    {
        int right = rightOf(panel);
        if (item.priceGold > 0)
            line(g, MoneySign.gold, TextFont.boldBrown, item.priceGold, right, y + SecondLine);
        else if (item.priceGem > 0)
            line(g, MoneySign.ruby, TextFont.boldRed, item.priceGem, right, y + SecondLine);
    }

    /// <summary>Stands in an empty shop.</summary>
    public static void paintNothingToBuy(DrawContext g, GamePanel panel) => TextFont.regularGrey.drawString(g, TextTable.noItemsToBuy,
        panel.listX + panel.listWidth / 2, panel.listY + panel.listHeight / 2 - 10, TextFont.alignCenter);

    static void line(DrawContext g, SharedImage coin, TextFont font, long price, int right, int y)
    {
        g.drawImage(coin.get(), right - CoinRight, y + 7, AnchorConst.VCENTER_HCENTER);
        amount(g, font, price, right, y + 1);
    }

    static void amount(DrawContext g, TextFont font, long price, int right, int y) =>
        font.drawString(g, GameUtil.formatMoney(price), right - TextRight, y, TextFont.alignRight);
}
