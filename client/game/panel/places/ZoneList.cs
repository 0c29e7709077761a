namespace Quorvane.Game;

/// <summary>The zones of this map, with their crowd and their best; the chosen one is entered when the panel has closed.</summary>
public sealed class ZoneList : PanelView
{
    /// <summary>By how full a zone is: room, busy, full.</summary>
    static readonly int[] loadColours = [0x7DBE4B, 0xFFD25A, 0xE4573D];
    const int Hidden = -1;
    /// <summary>Of "15/15", with a gap behind it.</summary>
    const int CrowdWidth = 32;

    public override int rowCount => GameScreen.zoneIds.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        int load = Math.Clamp(GameScreen.zoneColours[row], 0, loadColours.Length - 1);
        PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, loadColours[load]);
        if (GameScreen.zoneIds[row] != Hidden)
        {
            TextFont.regularWhite.drawOverWorld(g, GameScreen.zoneIds[row].ToString(), panel.listX + PanelRow.CellWidth / 2, y + 6, TextFont.alignCenter);
            TextFont.regularDarkGreen.drawString(g, $"{GameScreen.zonePlayers[row]}/{GameScreen.zoneMaxPlayers[row]}",
                panel.listX + PanelRow.TextLeft, y + 6, TextFont.alignLeft);
        }
        paintLeader(g, GameScreen.zoneTopName1[row], GameScreen.zoneTopRank1[row], y + 1);
        paintLeader(g, GameScreen.zoneTopName2[row], GameScreen.zoneTopRank2[row], y + 11);
    }

    void paintLeader(DrawContext g, string? name, int rank, int y)
    {
        if (name == null)
            return;
        var font = TextFont.regularGrey;
        string place = $"(Top {rank})", text = PanelRow.shorten(name, font, CrowdWidth + font.getWidth(place)) + place;
        font.drawString(g, text, PanelRow.rightEnd(panel), y, TextFont.alignRight);
    }

    public override void choose(int row)
    {
        if (row >= 0)
            leaveFor(() => RequestSender.gI().changeZone(row));
    }
}

public static class ZoneListOpener
{
    public static void openZoneList(this GamePanel panel) => panel.open(PanelKind.Zones);
}
