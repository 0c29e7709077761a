namespace Quorvane.Automation;

/// <summary>The players on the map, in groups by clan, at the right edge. A tap focuses a player, a second one goes there.</summary>
public static class PlayerListOverlay
{
    const int Ink = 0x38213A, LowScreen = 270;

    static readonly int[] flagColors = [0x71F4FC, 0xFF0000, 0xA641E0, 0xE3BE18, 0x61C32A, 0xE761E0, 0xEA6B17, 0x000000];

    public static readonly ObjectList<Char> players = new();
    static readonly List<CachedText<(int row, string name, int hp)>> rowTexts = [];
    /// <summary>Whose rows the last frame showed, and where.</summary>
    static readonly List<(Char player, Box place)> shown = [];

    /// <summary>On a low screen people stand in that height: the list keeps to the ground below them.</summary>
    public static int top => GameCanvas.screenHeight < LowScreen ? GameCanvas.screenHeight * 7 / 10 : 95;

    /// <summary>The rows' place at the right edge, and their height less one.</summary>
    static int panelWidth => DrawContext.zoomLevel == 1 ? 152 : 130;
    static int rowStep => DrawContext.zoomLevel == 1 ? 12 : 10;

    public static void update()
    {
        players.removeAllElements();
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
            if (GameScreen.charsOnMap.elementAt(i) is { } c && c != Char.myCharacter() && isPlayer(c))
                players.addElement(c);
        if (players.size() > 2)
            groupByClan();
    }

    /// <summary>Not the referee, and none of the server's own figures, whose names are marked.</summary>
    public static bool isPlayer(Char c) =>
        !c.nameDollar && !c.nameHash && c.name is { Length: > 0 } name && name[0] is not ('#' or '$') && name != "Trọng tài";

    /// <summary>Behind the first of each clan come its others, in their order.</summary>
    static void groupByClan()
    {
        for (int i = 0; i < players.size(); i++)
        {
            var tag = players.elementAt(i)!.getClanTag();
            for (int next = i + 1, j = next; j < players.size(); j++)
            {
                if (!players.elementAt(j)!.getClanTag().SequenceEqual(tag))
                    continue;
                var mate = players.elementAt(j)!;
                players.removeElementAt(j);
                players.insertElementAt(mate, next++);
                i = next - 1;
            }
        }
    }

    /// <summary>Above the running text at the bottom.</summary>
    static int shownRows => Math.Min(players.size(), (GameCanvas.screenHeight - 14 - top) / (rowStep + 1));

    /// <summary>Gives where the list ends.</summary>
    public static int paint(DrawContext g)
    {
        int rows = shownRows;
        shown.Clear();
        for (int i = 0; i < rows; i++)
        {
            if (players.elementAt(i) is not { } player)
                continue;
            int y = top + i * (rowStep + 1);
            if (rowTexts.Count <= i)
                rowTexts.Add(new(static row => $"{row.row}. {row.name} [{SystemUtil.formatMoneyShort(row.hp)}]"));
            string text = rowTexts[i].of((i + 1, player.name, player.hp));
            int width = TextFont.boldRed.getWidth(text), x = Math.Min(GameCanvas.screenWidth - panelWidth, GameScreen.freeRight(y) - width - 2);
            if (BubbleRoom.isTaken(x - 9, y, panelWidth, rowStep))
                continue;
            shown.Add((player, new Box(x - 9, y, width + 11, rowStep)));
            paintFlag(player, g, x - 9, y + 2);
            bool standsOut = Char.myCharacter().charFocus?.name == player.name || isCapitalisedName(player);
            if ((standsOut ? TextFont.regularRed : fontOf(player.race)) is { } font)
                WorldWriting.paintHudLine(g, font, text, x + 2, y, TextFont.alignLeft);
        }
        return top + rows * (rowStep + 1);
    }

    static TextFont? fontOf(int race) => race switch
    {
        0 => TextFont.regularWhite,
        1 => TextFont.regularGreen,
        2 => TextFont.regularYellow,
        _ => null,
    };

    static void paintFlag(Char player, DrawContext g, int x, int y)
    {
        if (player.flagId is < 1 or > 8)
            return;
        g.setColor(Ink);
        g.fillRect(x - 1, y - 1, 9, 9);
        g.setColor(flagColors[player.flagId - 1]);
        g.fillRect(x, y, 7, 7);
    }

    /// <summary>Such a name stands out: bosses have one.</summary>
    public static bool isCapitalisedName(Char c) => isPlayer(c) && char.IsUpper(c.name[0]);

    /// <summary>On a low screen the rows lie where people walk, and take nothing.</summary>
    public static bool takeTap((int x, int y) tap)
    {
        if (!ModFlags.showPlayerList || !GameScreen.ownCharAlive || GameCanvas.screenHeight < 200)
            return false;
        foreach (var (player, place) in shown)
        {
            if (!place.meets(new Box(tap.x, tap.y, 1, 1)))
                continue;
            if (Char.myCharacter().charFocus is { } focus && focus.name == player.name)
                AutoSkill.teleportToChar(focus.cx, focus.cy);
            else
                AutoSkill.focusCharById(player.charId);
            return true;
        }
        return false;
    }

    public static void reset()
    {
        players.removeAllElements();
        rowTexts.Clear();
        shown.Clear();
    }
}
