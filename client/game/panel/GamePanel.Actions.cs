namespace Quorvane.Game;

/// <summary>What the panel's commands do, and the questions about items that lead to some of them.</summary>
public partial class GamePanel
{
    const int UseItem = 2004, ActOnItem = 3003, Refuse = 4005;

    static readonly Dictionary<int, Action<object?>> actions = new()
    {
        [UseItem] = parameter => useItem((PendingItemAction)parameter!),
        [ActOnItem] = parameter => actOnItem((PendingItemAction)parameter!),
        [Refuse] = _ => GameCanvas.endDlg(),
    };

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out var action))
            action(parameter);
    }

    /// <summary>The server asks before an item is used.</summary>
    public void confirmItemUse(int type, string question, int where, int index) =>
        confirm(question, UseItem, new PendingItemAction(type, where, index));

    /// <summary>The server asks before an item is sold or dropped.</summary>
    public void confirmItemBoxAction(int type, string question, int index) =>
        confirm(question, ActOnItem, new PendingItemAction(type, where: 0, index));

    void confirm(string question, int actionId, PendingItemAction pending) =>
        GameCanvas.startYesNoDlg(question, new CommandButton(TextTable.yes, this, actionId, pending), new CommandButton(TextTable.no, this, Refuse, null));

    static void useItem(PendingItemAction pending)
    {
        GameCanvas.endDlg();
        RequestSender.gI().useItem(pending.type == 0 ? 3 : 2, pending.where, pending.index, -1);
    }

    static void actOnItem(PendingItemAction pending)
    {
        GameCanvas.endDlg();
        RequestSender.gI().itemBoxAction(1, pending.type, pending.index);
    }
}
