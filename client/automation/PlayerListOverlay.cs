namespace Quorvane.Automation;

/// <summary>The list of players on the map, drawn at the right edge.</summary>
public static class PlayerListOverlay
{
    public static readonly ObjectList<Char> players = new();
    public static int rowWidth, rowHeight;

    public static void update() { }

    public static void reset()
    {
        players.removeAllElements();
        rowWidth = rowHeight = 0;
    }
}
