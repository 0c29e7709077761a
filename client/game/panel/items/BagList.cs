namespace Quorvane.Game;

/// <summary>What the player wears, then what lies in the bag. A list beside it may say what its rows offer: see <see cref="ITakesFromBag"/>.</summary>
public sealed class BagList : SlotList
{
    static Char me => Char.myCharacter();

    static ITakesFromBag? taker => GameCanvas.panel.find<ITakesFromBag>();

    protected override int slotCount => me.bodyItems.Length + me.bagItems.Length;

    protected override void paintSlot(DrawContext g, int slot, int y, bool isSelected)
    {
        int worn = me.bodyItems.Length;
        Item? item = slot < worn ? me.bodyItems[slot] : me.bagItems[slot - worn];
        var style = slot < worn ? ItemRowStyle.Worn : item != null && taker?.hasTaken(item) == true ? ItemRowStyle.Taken : ItemRowStyle.Carried;
        ItemRow.paint(g, panel, y, item, isSelected, style);
    }

    protected override ItemPlace? placeAt(int slot) =>
        slot < me.bodyItems.Length ? ItemPlace.at(ItemPlace.Worn, slot) : ItemPlace.at(ItemPlace.Bag, slot - me.bodyItems.Length);

    protected override void offerFor(ItemPlace place, ObjectList<CommandButton> commands)
    {
        if (taker is { } list)
        {
            list.offerFor(place, commands);
            return;
        }
        ItemCommands.offerUses(place, commands);
        if (panel.type != PanelKind.Disciple)
            commands.addElement(panel.position == 0 ? ItemCommands.drop(place) : ItemCommands.sell(place));
    }
}
