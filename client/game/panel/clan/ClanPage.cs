namespace Quorvane.Game;

/// <summary>A button of the bar above a clan's list: its lines, and what it does.</summary>
public sealed record ClanButton(string[] lines, Action act);

/// <summary>What the clan's tab shows below its bar of buttons and its title.</summary>
public abstract class ClanPage(ClanTab tab)
{
    protected readonly ClanTab tab = tab;
    protected GamePanel panel => tab.panel;

    public abstract int count { get; }

    /// <summary>The list behind the rows, where it changes while it is shown.</summary>
    public virtual object? rows => null;
    public abstract string title { get; }
    public abstract ClanButton[] buttons { get; }

    /// <summary>Stands in an empty list.</summary>
    public virtual string[] note => [];

    /// <summary>Labels of the buttons in a row.</summary>
    public virtual string[] buttonsOf(int row) => [];

    public virtual void paintRow(DrawContext g, int row, int y, bool isSelected) { }

    /// <summary>The row was chosen, by the button in this column or beside them all (-1).</summary>
    public abstract void choose(int row, int column);

    public virtual void chooseTitle() { }
}
