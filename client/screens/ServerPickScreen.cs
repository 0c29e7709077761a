namespace Quorvane.Screens;

/// <summary>A grid with one button for each server.</summary>
public class ServerPickScreen : Screen, IActionListener
{
    public int focusIndex;
    public CommandButton[] buttons = [];
    public CommandButton? selectCommand;
    public int cellWidth = 76, cellHeight, gap = 5, columns = 2, rows;

    public void perform(int actionId, object? parameter) { }
}
