using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>Places to which the server, or a capsule, brings the player; the journey begins when the panel has closed.</summary>
public sealed class DestinationList : PanelView
{
    public (string name, string place)[] destinations = [];

    public override int rowCount => destinations.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.plain(g, panel, y, isSelected);
        TextFont.boldBlue.drawString(g, destinations[row].name, panel.listX + 5, y + 1, TextFont.alignLeft);
        TextFont.regularGrey.drawString(g, destinations[row].place, panel.listX + 5, y + 11, TextFont.alignLeft);
    }

    public override void choose(int row)
    {
        if (row >= 0)
            leaveFor(() => XMapHooks.onTeleportChoice(row));
    }
}

public static class DestinationListOpener
{
    public static void openInfoLineList(this GamePanel panel, (string name, string place)[] destinations)
    {
        panel.view<DestinationList>().destinations = destinations;
        panel.open(PanelKind.Destinations);
    }
}
