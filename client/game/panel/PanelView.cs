namespace Quorvane.Game;

/// <summary>
/// One list of the panel: its rows, how a row looks, and what choosing it offers. Each panel has one of each kind that it showed,
/// so a view keeps the fields that only it needs. Main thread only.
/// </summary>
public abstract class PanelView : IActionListener
{
    /// <summary>The panel that shows this list.</summary>
    public GamePanel panel = null!;

    public abstract int rowCount { get; }
    public virtual int rowHeight => 24;

    /// <summary>Row 0 is a bar of buttons: the up key stops above it instead of starting again from the end.</summary>
    public virtual bool hasButtonBar => false;

    /// <summary>Behind its first and its last row another page comes.</summary>
    public virtual bool hasPages => false;

    /// <summary>What the list keeps free below its rows, for a button of its own.</summary>
    public virtual int bottomRoom => 0;
    public int visibleHeight => panel.listHeight - bottomRoom;

    /// <summary>The list's tab is shown, or shown again: fill the rows, ask the server for them.</summary>
    public virtual void open() { }

    /// <summary>The panel has closed over the list.</summary>
    public virtual void closed() { }

    /// <summary>Every step while the list is shown and nothing lies over it.</summary>
    public virtual void update() { }

    /// <summary>Paints the list; without an own picture its visible rows, moved by the scroll offset, and the arrows.</summary>
    public virtual void paint(DrawContext g)
    {
        g.setClip(panel.listX, panel.listY, panel.listWidth, visibleHeight);
        g.translate(0, -panel.scroll.offset);
        int first = Math.Max(0, panel.scroll.offset / rowHeight), end = (panel.scroll.offset + visibleHeight) / rowHeight + 1;
        for (int row = first; row < end && row < rowCount; row++)
            paintRow(g, row, panel.listY + row * rowHeight, row == panel.markedRow);
        g.translate(0, panel.scroll.offset);
        panel.paintScrollArrows(g);
    }

    /// <summary>A row fills the list's width from listX, and its height less the line below it.</summary>
    protected virtual void paintRow(DrawContext g, int row, int y, bool isSelected) { }

    /// <summary>Keys and pointer of the list; rows scroll and are chosen.</summary>
    public virtual void updateInput() => panel.updateRows();

    /// <summary>The row under a pointer in the list; one that doesn't exist stands for none.</summary>
    public virtual int rowAt(int y) => (y + panel.scroll.offset - panel.listY) / rowHeight;

    /// <summary>The fire key chooses the selected row.</summary>
    public virtual void fire()
    {
        if (panel.selected >= 0)
            panel.chooseSoon();
    }

    /// <summary>The pointer chose the row at this x: a list with buttons in its rows finds the one under it.</summary>
    public virtual void touched(int row, int pointerX) { }

    /// <summary>A key moved the selection to this row.</summary>
    public virtual void stepped(int row) { }

    /// <summary>A left (-1) or right (1) key; false lets it change the tab.</summary>
    public virtual bool moveColumn(int step) => false;

    /// <summary>The list was pulled or stepped past its first (-1) or last (1) row; true when it turns a page instead of starting over.</summary>
    public virtual bool turnPage(int step) => false;

    /// <summary>The player chose the row.</summary>
    public virtual void choose(int row) { }

    /// <summary>The number of a command that only closes its menu.</summary>
    protected const int CloseMenu = 8000;

    /// <summary>What the commands of this list do, by their numbers.</summary>
    protected virtual IReadOnlyDictionary<int, Action<object?>> actions => noActions;
    static readonly Dictionary<int, Action<object?>> noActions = [];

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out var action))
            action(parameter);
    }

    protected CommandButton command(string caption, int actionId, object? parameter = null) => new(caption, this, actionId, parameter);

    /// <summary>Changes rows from this one on while the selection stays on what it was on: a new row in front moves it.</summary>
    /// <param name="identity">what an entry keeps when a new state of it takes its place; without one the entry itself</param>
    public void change<T>(ObjectList<T> rows, int firstRow, Action change, Func<T, object>? identity = null) where T : class
    {
        identity ??= static entry => entry;
        int row = panel.selected - firstRow;
        object? chosen = shows(rows) && row >= 0 && rows.elementAt(row) is { } entry ? identity(entry) : null;
        change();
        if (chosen == null)
            return;
        panel.selected = -1;
        for (int i = 0; i < rows.size(); i++)
            if (identity(rows.elementAt(i)!).Equals(chosen))
                panel.selected = firstRow + i;
    }

    /// <summary>These are the rows that the player sees, and chooses from.</summary>
    protected virtual bool shows(object rows) => panel.list == this;

    /// <summary>Closes the panel and asks the server to take the player elsewhere; the fallen stay where they are.</summary>
    protected void leaveFor(Action request) => panel.closeAnd(() =>
    {
        if (Char.myCharacter().isDying())
            return;
        WaitBox.startWait();
        request();
    });

    /// <summary>Offers commands for the chosen row in the menu beside it.</summary>
    protected void offer(params ReadOnlySpan<CommandButton> commands)
    {
        var items = new ObjectList<CommandButton>();
        foreach (var item in commands)
            items.addElement(item);
        panel.openRowMenu(items);
    }
}
