/*
 * Maps the number pairs of trade messages to handlers that update the trade view held by
 * GameCanvas.panel. An invitation goes to the game screen, a start opens the panel, and later
 * messages change the partner's side of the OwnOfferList. Leaving and completion both finish in
 * end.
 */
namespace Quorvane.Net;

/// <summary>A trade with another player, from the invitation to the end.</summary>
static class TradeMessages
{
    public static readonly MessageTable table = new()
    {
        [-86, 0] = invited,
        [-86, 1] = begun,
        [-86, 3] = partnerLeft,
        [-86, 5] = static _ => trade.theirs.isLocked = true,
        [-86, 6] = partnerOffers,
        [-86, 7] = done,
    };

    static OwnOfferList trade => GameCanvas.panel.view<OwnOfferList>();

    static void invited(Message m) => GameScreen.getInstance().showTradeInvite(m.reader.readInt());

    /// <summary>
    /// When the partner's id matches no known character, no panel opens.
    /// </summary>
    static void begun(Message m)
    {
        if (GameScreen.findChar(m.reader.readInt()) is { } partner)
            GameCanvas.panel.openTrade(partner);
    }

    /// <summary>Also after the own side has agreed and closed its panel.</summary>
    static void partnerLeft(Message m)
    {
        GameScreen.infoBubbleA.addInfo($"{TextTable.trade}: {TextTable.cancel}", 0);
        end();
    }

    static void partnerOffers(Message m)
    {
        ByteReader r = m.reader;
        int money = r.readInt();
        Item?[] items = r.readEach(r.readUnsignedByte(), 7, (entry, row) =>
        {
            short templateId = entry.readShort();
            var item = new Item { index = row, quantity = entry.readInt(), options = ItemReader.readOptions(entry) };
            // Checked only after quantity and options are read, so an unknown template still uses
            // up its bytes and the next row starts in the right place. The null keeps the slot, so
            // later items hold their row numbers.
            if (ItemTemplates.get(templateId) is not { } template)
                return null;
            item.template = template;
            item.refreshCompareValue();
            return item;
        });
        (trade.theirs.money, trade.theirs.items) = (money, items);
    }

    static void done(Message m) => end();

    /// <summary>Nothing is left to call off: the panel just closes.</summary>
    static void end()
    {
        // Taken before trade.end() so that it describes the panel as the message found it. The
        // trade ends even when another panel, or none, is showing.
        bool isOpen = GameCanvas.panel is { isShown: true, type: PanelKind.Trade };
        trade.end();
        if (isOpen)
            GameCanvas.panel.close();
    }
}
