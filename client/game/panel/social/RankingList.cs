namespace Quorvane.Game;

/// <summary>The best players at something. A row is challenged, or only told to the server when it wants to know.</summary>
public sealed class RankingList : PanelView
{
    const int Challenge = 9999;

    public string title = "";
    public PlayerListEntry[] players = [];
    /// <summary>The server itself answers whatever is chosen, nothing included.</summary>
    public bool tellsChoice;

    public override int rowCount => players.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        PlayerListEntry player = players[row];
        bool isMe = player.playerId == Char.myCharacter().charId;
        PersonRow.paint(g, panel, y, isSelected, player.head, player.headIcon, player.name,
            isMe ? TextFont.boldRed : TextFont.boldGreen, player.rankText, TextFont.regularDarkGreen);
        PersonRow.right(g, panel, y, player.score, TextFont.regularBlue, TextFont.regularDarkGreen.getWidth(player.rankText));
    }

    public override void choose(int row)
    {
        if (tellsChoice)
        {
            RequestSender.gI().listChoice(title, row);
            return;
        }
        if (players.ElementAtOrDefault(row) is not { } player)
            return;
        offer(command(TextTable.playerMenu[0], Challenge, player));
        PersonRow.showDetail(panel, player.figure(), $"|0|1|{player.name}\n|1|Top {player.rank}\n|1|{player.score}\n|2|{player.detail}");
    }

    protected override IReadOnlyDictionary<int, Action<object?>> actions => playerActions;

    static readonly Dictionary<int, Action<object?>> playerActions = new()
    {
        [Challenge] = static player => RequestSender.gI().challenge(((PlayerListEntry)player!).playerId),
    };
}

public static class RankingListOpener
{
    public static void openPlayerList(this GamePanel panel, string title, PlayerListEntry[] players, bool tellsChoice)
    {
        RankingList list = panel.view<RankingList>();
        (list.title, list.players, list.tellsChoice) = (title, players, tellsChoice);
        panel.open(PanelKind.Ranking);
    }
}
