namespace Quorvane.Game;

/// <summary>How a list shows its items; see <see cref="ItemRow"/>.</summary>
/// <param name="body">ground of the text</param>
/// <param name="cell">ground of the icon</param>
/// <param name="options">how many of its options are named at most</param>
/// <param name="selectedCell">ground of the chosen row's icon</param>
/// <param name="isFrozen">one colour for all: nothing can be chosen, and no upgrade shines</param>
public sealed record ItemRowStyle(int body, int cell, int options = 2, int selectedCell = PanelRow.SelectedCell, bool isFrozen = false)
{
    const int FrozenGround = 0xD1C9BB;

    public static readonly ItemRowStyle
        Carried = new(PanelRow.Plain, PanelRow.PlainCell),
        Worn = new(PanelRow.Worn, PanelRow.WornCell),
        /// <summary>In a list of things that somebody has chosen or put away.</summary>
        Stored = Worn with { options = int.MaxValue },
        /// <summary>Already taken by the list beside the bag.</summary>
        Taken = Carried with { cell = 0x5C482D, selectedCell = 0x6B6F0B },
        Frozen = new(FrozenGround, FrozenGround, int.MaxValue, isFrozen: true);
}

/// <summary>One item as all lists show it: icon cell, name with its level, options, badges, running lights and quantity.</summary>
public static class ItemRow
{
    const int CellWidth = PanelRow.CellWidth;
    /// <summary>Right edge of the star slots, from the list's.</summary>
    const int StarSlotsRight = 3, StarSlotsWidth = 16;
    /// <summary>Cells of highly upgraded items, by their colour.</summary>
    static readonly int[] upgradeCells = [0, 0x2A8600, 0x6C0099, 0xBF4E02, 0x135D9A, 0xCAA200, 0xB10000];

    static readonly SharedImage[] badges =
        [new("/mainImage/o_0.png"), new("/mainImage/o_1.png"), new("/mainImage/o_2.png"), new("/mainImage/o_3.png")];
    /// <summary>The options with a badge, in the order of the badges after the first, which lies under each.</summary>
    const int FirstBadge = 34, LastBadge = 36;

    /// <summary>An empty slot is a row without a word.</summary>
    /// <param name="room">kept free at the right edge, as for a price</param>
    /// <param name="nameRoom">the same beside the name</param>
    public static void paint(DrawContext g, GamePanel panel, int y, Item? item, bool isSelected, ItemRowStyle style, int room = 0, int nameRoom = 0)
    {
        int x = panel.listX, height = panel.list.rowHeight - 1;
        g.setColor(isSelected && !style.isFrozen ? PanelRow.Selected : style.body);
        g.fillRect(x + CellWidth + 2, y, panel.listWidth - CellWidth - 2, height);
        g.setColor(isSelected && !style.isFrozen ? style.selectedCell : style.cell);
        g.fillRect(x, y, CellWidth, height);
        if (item == null)
            return;

        var label = ItemLabel.of(item);
        paintUpgrade(g, item, label, x, y, height, style);
        int width = panel.listWidth - PanelRow.TextLeft - 2;
        paintTexts(g, item, label, x + PanelRow.TextLeft, y + (height - 23) / 2, width - room, nameRoom > 0 ? label.nameIn(width - nameRoom) : label.name, style);
        PanelRow.icon(g, panel, y, item.template.iconId);
        foreach (var option in item.options ?? [])
            paintBadge(g, option.template.id, x, y + height + 1);
        foreach (var option in item.options ?? [])
            if (option.template.id == ItemLabel.Stars)
                RunningLights.paint(g, x, y, CellWidth, height, option.param - SpeechPopup.starLimit, ItemLabel.colourOfLevel(option.param));
        if (label.quantityText != "")
            TextFont.regularWhite.drawOverWorld(g, label.quantityText, x + CellWidth, y + height - TextFont.regularWhite.getHeight(), TextFont.alignRight);
    }

    static void paintUpgrade(DrawContext g, Item item, ItemLabel label, int x, int y, int height, ItemRowStyle style)
    {
        if (label.level <= 0 || style.isFrozen)
            return;
        if (label.colour == 0)
        {
            item.paintUpgradeEffect(g, x + 18, y + (height + 1) / 2, label.level);
            return;
        }
        g.setColor(upgradeCells[label.colour]);
        g.fillRect(x, y, CellWidth, height);
        item.paintSparkles(g, x + 18, y + (height + 1) / 2, label.level);
    }

    static void paintTexts(DrawContext g, Item item, ItemLabel label, int x, int y, int width, string name, ItemRowStyle style)
    {
        // a long name pushes the number of star slots down beside the options
        bool hasLongName = label.starSlots != "" && label.nameWidth > width - StarSlotsWidth;
        (item.consignFlag != 0 ? TextFont.boldGreen : label.nameFont).drawString(g, name, x, y + 1, TextFont.alignLeft);
        (ItemDetail.isWorse(item) ? TextFont.regularRed : TextFont.regularBlue)
            .drawString(g, label.optionLine(style.options, hasLongName ? width - StarSlotsWidth : width), x, y + 11, TextFont.alignLeft);
        if (label.starSlots != "")
            TextFont.boldWhite.drawStringBorder(g, label.starSlots, x + width - StarSlotsRight, hasLongName ? y + 11 : y, TextFont.alignRight, TextFont.boldBrown);
    }

    static void paintBadge(DrawContext g, int option, int x, int bottom)
    {
        if (option is < FirstBadge or > LastBadge)
            return;
        g.drawImage(badges[0].get(), x, bottom, AnchorConst.BOTTOM_LEFT);
        g.drawImage(badges[option - FirstBadge + 1].get(), x, bottom, AnchorConst.BOTTOM_LEFT);
    }
}
