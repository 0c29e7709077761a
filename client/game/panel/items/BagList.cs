namespace Quorvane.Game;

/// <summary>What the player wears, then what lies in the bag. A list beside it may say what its rows offer: see <see cref="ITakesFromBag"/>.</summary>
public sealed class BagList : SlotList
{
    const int WearAction = 2000, UseAction = 2001, TakeOffAction = 2002, DropAction = 2003, DiscipleAction = 2005, SellAction = 3002, AutoUseAction = 3144;
    // kinds of moves
    const int Wear = 4, TakeOff = 5, GiveToDisciple = 6;

    // Stacks of these are never used up at once.
    const int FirstSingleUse = 998, LastSingleUse = 999;
    const int TypeFood = 29;
    /// <summary>These ask where to go: the panel makes room.</summary>
    const int FirstCapsule = 193, LastCapsule = 194;

    static Char me => Char.myCharacter();

    /// <summary>The list beside the bag, or in another tab.</summary>
    static ITakesFromBag? taker => GameCanvas.panel.find<ITakesFromBag>();

    protected override int slotCount => me.bodyItems.Length + me.bagItems.Length;

    static ItemPlace? placeAt(int slot) =>
        slot < me.bodyItems.Length ? ItemPlace.at(ItemPlace.Worn, slot) : ItemPlace.at(ItemPlace.Bag, slot - me.bodyItems.Length);

    protected override void paintSlot(DrawContext g, int slot, int y, bool isSelected)
    {
        int worn = me.bodyItems.Length;
        Item? item = slot < worn ? me.bodyItems[slot] : me.bagItems[slot - worn];
        var style = slot < worn ? ItemRowStyle.Worn : item != null && taker?.hasTaken(item) == true ? ItemRowStyle.Taken : ItemRowStyle.Carried;
        ItemRow.paint(g, panel, y, item, isSelected, style);
    }

    protected override void chooseSlot(int slot)
    {
        if (me.isDying())
        {
            GameCanvas.startOKDlg(TextTable.notWhileDying);
            return;
        }
        panel.selectedItem = null;
        panel.itemInfoPopup = null;
        if (placeAt(slot) is not { } place)
            return;
        var commands = new ObjectList<CommandButton>();
        if (taker is { } list)
        {
            list.offerFor(this, place, commands);
        }
        else
        {
            offerUses(place, commands);
            commands.addElement(panel.position == 0 ? dropCommand(place) : sellCommand(place));
        }
        panel.openItemMenu(place.item, commands);
    }

    /// <summary>Whatever can be done with it without anybody else.</summary>
    public void offerUses(ItemPlace place, ObjectList<CommandButton> commands)
    {
        if (place.list == ItemPlace.Worn)
            commands.addElement(command(TextTable.getOut, TakeOffAction, place));
        else if (place.item.isWearable())
            offerWearing(place, commands);
        else
            offerUsing(place, commands);
    }

    void offerWearing(ItemPlace place, ObjectList<CommandButton> commands)
    {
        commands.addElement(command(TextTable.use, WearAction, place));
        if (me.hasDisciple)
            commands.addElement(command(TextTable.useForDisciple, DiscipleAction, place));
    }

    void offerUsing(ItemPlace place, ObjectList<CommandButton> commands)
    {
        var item = place.item;
        commands.addElement(command(TextTable.use, UseAction, place));
        if (item.quantity > 1 && item.template.id is < FirstSingleUse or > LastSingleUse)
            commands.addElement(new CommandButton(TextTable.useMany, ItemActionQueue.shared(), ItemActionQueue.UseAllAction,
                new ItemActionEntry(item.template.id, item.index, false, false, item.quantity)));
        if (item.template.type == TypeFood)
            commands.addElement(command(AutoItemUse.contains(item.template.iconId) ? TextTable.dontUseByItself : TextTable.useByItself, AutoUseAction, place));
    }

    public CommandButton sellCommand(ItemPlace place) => command(TextTable.sale, SellAction, place);

    public CommandButton dropCommand(ItemPlace place) => command(TextTable.moveOut, DropAction, place);

    protected override IReadOnlyDictionary<int, Action<object?>> actions => table;
    static readonly Dictionary<int, Action<object?>> table = new()
    {
        [WearAction] = onPlace(static place => RequestSender.gI().moveItem(Wear, place.slot)),
        [UseAction] = onPlace(use),
        [TakeOffAction] = onPlace(static place => RequestSender.gI().moveItem(TakeOff, place.slot)),
        [DropAction] = onPlace(static place => RequestSender.gI().useItem(1, place.list, place.slot, -1)),
        [DiscipleAction] = onPlace(static place => RequestSender.gI().moveItem(GiveToDisciple, place.slot)),
        [SellAction] = onPlace(static place => RequestSender.gI().itemBoxAction(0, place.list, place.slot)),
        [AutoUseAction] = onPlace(static place => AutoItemUse.toggleAutoUse(place.item)),
    };

    /// <summary>A command for a thing that has gone in the meantime does nothing.</summary>
    public static Action<object?> onPlace(Action<ItemPlace> action) => parameter =>
    {
        if (parameter is ItemPlace { isStillThere: true } place)
            action(place);
    };

    public static void use(ItemPlace place)
    {
        RequestSender.gI().useItem(0, place.list, place.slot, -1);
        if (place.item.template.id is >= FirstCapsule and <= LastCapsule)
            GameCanvas.panel.hide();
    }
}
