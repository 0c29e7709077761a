namespace Quorvane.Game;

/// <summary>What the server asks before it does something with an item.</summary>
public sealed class ItemQuestions : IActionListener
{
    const int UseAction = 2004, SellAction = 3003;
    /// <summary>Kinds of uses that answer a question: one for what was to be used, one for what was to be thrown away.</summary>
    const int ReallyUse = 3, ReallyDrop = 2;

    static readonly ItemQuestions listener = new();

    public static void askUse(int type, string question, int where, int index) => ask(question, UseAction, new(type, where, index, ItemPlace.at(where, index)));

    public static void askSale(int type, string question, int index) => ask(question, SellAction, new(type, where: 0, index, ItemPlace.at(type, index)));

    static void ask(string question, int actionId, PendingItemAction pending) =>
        GameCanvas.startYesNoDlg(question, new CommandButton(TextTable.yes, listener, actionId, pending));

    /// <summary>A yes to a thing that has gone meanwhile does nothing: another may lie in its place.</summary>
    public void perform(int actionId, object? parameter)
    {
        GameCanvas.endDlg();
        if (parameter is not PendingItemAction pending || pending.place is { isStillThere: false })
            return;
        ItemCommands.awaitAnswer();
        if (actionId == UseAction)
            RequestSender.gI().useItem(pending.type == 0 ? ReallyUse : ReallyDrop, pending.where, pending.index, -1);
        else
            RequestSender.gI().itemBoxAction(1, pending.type, pending.index);
    }
}
