using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>What the player can do with things that are worn, carried or stored. Any list may offer these commands.</summary>
public sealed class ItemCommands : IActionListener
{
    const int TakeOutAction = 1000, StoreAction = 1001, StoreWornAction = 1002;
    const int WearAction = 2000, UseAction = 2001, TakeOffAction = 2002, DropAction = 2003, DiscipleAction = 2005, TakeFromDiscipleAction = 2006;
    const int SellAction = 3002, AutoUseAction = 3144;

    /// <summary>Kinds of moves, as requests name them.</summary>
    const int BoxToBag = 0, BagToBox = 1, WornToBox = 3, BagToBody = 4, BodyToBag = 5, BagToDisciple = 6, DiscipleToBag = 7;

    /// <summary>A stack of these is never used up at once.</summary>
    const int FirstSingleUse = 998, LastSingleUse = 999;
    /// <summary>These ask where to go: the panel makes room.</summary>
    const int FirstCapsule = 193, LastCapsule = 194;

    static readonly Dictionary<int, Action<ItemPlace>> actions = new()
    {
        [TakeOutAction] = moves(BoxToBag),
        [StoreAction] = moves(BagToBox),
        [StoreWornAction] = moves(WornToBox),
        [WearAction] = moves(BagToBody),
        [TakeOffAction] = moves(BodyToBag),
        [DiscipleAction] = moves(BagToDisciple),
        [TakeFromDiscipleAction] = moves(DiscipleToBag),
        [UseAction] = asks(useOne),
        [DropAction] = asks(static place => RequestSender.gI().useItem(1, place.list, place.slot, -1)),
        [SellAction] = asks(static place => RequestSender.gI().itemBoxAction(0, place.list, place.slot)),
        [AutoUseAction] = static place => AutoItemUse.toggleAutoUse(place.item),
    };

    static readonly ItemCommands listener = new();

    /// <summary>A command for a thing that has gone while its menu was open does nothing.</summary>
    public void perform(int actionId, object? parameter)
    {
        if (parameter is ItemPlace { isStillThere: true } place && actions.TryGetValue(actionId, out var action))
            action(place);
    }

    static Action<ItemPlace> moves(int kind) => asks(place => RequestSender.gI().moveItem(kind, place.slot));

    static Action<ItemPlace> asks(Action<ItemPlace> request) => place =>
    {
        awaitAnswer();
        request(place);
    };

    /// <summary>Nobody answers the fallen.</summary>
    public static void awaitAnswer()
    {
        if (!Char.myCharacter().isDying())
            WaitBox.awaitAnswer();
    }

    static void useOne(ItemPlace place)
    {
        RequestSender.gI().useItem(0, place.list, place.slot, -1);
        if (place.item.template.id is >= FirstCapsule and <= LastCapsule)
            GameCanvas.panel.slideOut();
    }

    static CommandButton command(string caption, int action, ItemPlace place) => new(caption, listener, action, place);

    public static CommandButton takeOut(ItemPlace place) => command(TextTable.getOut, TakeOutAction, place);
    public static CommandButton takeFromDisciple(ItemPlace place) => command(TextTable.moveOut, TakeFromDiscipleAction, place);
    public static CommandButton sell(ItemPlace place) => command(TextTable.sale, SellAction, place);
    public static CommandButton drop(ItemPlace place) => command(TextTable.throwItem, DropAction, place);

    public static CommandButton store(ItemPlace place) => place.list == ItemPlace.Worn
        ? command(TextTable.moveToChest, StoreWornAction, place)
        : command(TextTable.moveToChestCaption, StoreAction, place);

    /// <summary>Wears what can be worn.</summary>
    public static CommandButton use(ItemPlace place) =>
        command(TextTable.use, place.list == ItemPlace.Bag && place.item.isWearable() ? WearAction : UseAction, place);

    /// <summary>Whatever can be done with it without anybody else.</summary>
    public static void offerUses(ItemPlace place, ObjectList<CommandButton> commands)
    {
        if (place.list == ItemPlace.Worn)
        {
            commands.addElement(command(TextTable.getOut, TakeOffAction, place));
            return;
        }
        commands.addElement(use(place));
        if (!place.item.isWearable())
            offerAutomaticUse(place, commands);
        else if (Char.myCharacter().hasDisciple)
            commands.addElement(command(TextTable.useForDisciple, DiscipleAction, place));
    }

    static void offerAutomaticUse(ItemPlace place, ObjectList<CommandButton> commands)
    {
        var (item, kind) = (place.item, place.item.template);
        if (item.quantity > 1 && kind.id is < FirstSingleUse or > LastSingleUse)
            commands.addElement(ItemActionQueue.command(TextTable.useMany, ItemActionQueue.UseAllAction, item, item.index));
        if (kind.type == ItemTemplate.Tonic)
            commands.addElement(command(AutoItemUse.contains(kind.iconId) ? TextTable.dontUseByItself : TextTable.useByItself, AutoUseAction, place));
    }
}
