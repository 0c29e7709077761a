namespace Quorvane.Game;

/// <summary>The storage box. While it is open, things of the bag beside it can be put into it.</summary>
public sealed class BoxList : SlotList, ITakesFromBag
{
    const int ChestIcon = 526;

    /// <summary>The server lets stored things be used and dropped, not only taken out.</summary>
    public bool offersUse;

    static Item?[] items => Char.myCharacter().boxItems;

    protected override int slotCount => items.Length;
    protected override int firstPageLabel => 0;

    protected override void paintSlot(DrawContext g, int slot, int y, bool isSelected) =>
        ItemRow.paint(g, panel, y, items[slot], isSelected, ItemRowStyle.Stored);

    protected override ItemPlace? placeAt(int slot) => ItemPlace.at(ItemPlace.Box, slot);

    protected override void offerFor(ItemPlace place, ObjectList<CommandButton> commands)
    {
        commands.addElement(ItemCommands.takeOut(place));
        if (!offersUse)
            return;
        commands.addElement(ItemCommands.use(place));
        commands.addElement(ItemCommands.drop(place));
    }

    void ITakesFromBag.offerFor(ItemPlace place, ObjectList<CommandButton> commands)
    {
        commands.addElement(ItemCommands.store(place));
        if (place.list == ItemPlace.Bag)
            commands.addElement(ItemCommands.use(place));
        if (offersUse)
            commands.addElement(ItemCommands.drop(place));
    }

    public static void header(GamePanel panel, DrawContext g)
    {
        PanelHeader.avatar(panel, g, ChestIcon);
        PanelHeader.line(panel, g, 0, TextTable.chest);
        PanelHeader.line(panel, g, 1, $"{TextTable.used}: {items.Count(static item => item != null)}/{items.Length} {TextTable.placeUnit}");
    }
}

public static class BoxListOpener
{
    public static void openBox(this GamePanel panel, bool offersUse)
    {
        panel.view<BoxList>().offersUse = offersUse;
        panel.open(PanelKind.Box);
    }
}
