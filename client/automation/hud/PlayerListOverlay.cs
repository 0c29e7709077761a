namespace Quorvane.Automation;

/// <summary>The players on the map, in groups by clan, at the right edge. A tap focuses a player, a second one goes there.</summary>
public static class PlayerListOverlay
{
    const int Ink = 0x38213A;
    public const int UsualTop = 95;
    /// <summary>On a low screen people stand in the list's usual height; on the lowest they stand everywhere.</summary>
    const int LowScreen = 270, LowestScreen = 200;
    /// <summary>From a row's flag to its text.</summary>
    const int FlagRoom = 11;

    static readonly int[] flagColors = [0x71F4FC, 0xFF0000, 0xA641E0, 0xE3BE18, 0x61C32A, 0xE761E0, 0xEA6B17, 0x000000];

    public static readonly ObjectList<Char> players = new();
    static readonly List<CachedText<(int row, string name, int hp)>> rowTexts = [];
    /// <summary>Whose rows the last frame showed, and where.</summary>
    static readonly List<(Char player, Box place)> shown = [];

    /// <summary>On a low screen the list keeps to the ground below the people.</summary>
    public static int top => GameCanvas.screenHeight < LowScreen ? GameCanvas.screenHeight * 7 / 10 : UsualTop;
    /// <summary>The running text begins there.</summary>
    static int bottom => GameCanvas.screenHeight - 14;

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

    /// <summary>As many as there is room for; below a sign the list goes on. Gives where it ends.</summary>
    public static int paint(DrawContext g)
    {
        int y = top;
        shown.Clear();
        for (int i = 0; i < players.size(); i++, y += rowStep + 1)
        {
            if (players.elementAt(i) is not { } player)
                continue;
            if (rowTexts.Count <= i)
                rowTexts.Add(new(static row => $"{row.row}. {row.name} [{SystemUtil.formatMoneyShort(row.hp)}]"));
            string text = rowTexts[i].of((i + 1, player.name, player.hp));
            int textWidth = TextFont.boldRed.getWidth(text);
            var place = placeOf(player, textWidth, y);
            while (BubbleRoom.hasSign(place))
                place = placeOf(player, textWidth, y += rowStep + 1);
            if (y + rowStep >= bottom)
                break;
            if (!BubbleRoom.isTaken(place)) // somebody's words cover the row for a moment
                paintRow(g, player, text, place);
        }
        return y;
    }

    static Box placeOf(Char player, int textWidth, int y)
    {
        int width = textWidth + flagRoomOf(player);
        int right = Math.Min(GameCanvas.screenWidth - panelWidth + 2 + textWidth, GameScreen.freeRight(y));
        return new Box(right - width, y, width, rowStep);
    }

    static int flagRoomOf(Char player) => player.flagId is < 1 or > 8 ? 0 : FlagRoom;

    static void paintRow(DrawContext g, Char player, string text, in Box place)
    {
        shown.Add((player, place));
        paintFlag(player, g, place.left, place.top + 2);
        bool standsOut = Char.myCharacter().charFocus?.name == player.name || isCapitalisedName(player);
        if ((standsOut ? TextFont.regularRed : fontOf(player.race)) is { } font)
            WorldWriting.paintHudLine(g, font, text, place.left + flagRoomOf(player), place.top, TextFont.alignLeft);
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
        if (flagRoomOf(player) == 0)
            return;
        g.setColor(Ink);
        g.fillRect(x - 1, y - 1, 9, 9);
        g.setColor(flagColors[player.flagId - 1]);
        g.fillRect(x, y, 7, 7);
    }

    /// <summary>Such a name stands out: bosses have one.</summary>
    public static bool isCapitalisedName(Char c) => isPlayer(c) && char.IsUpper(c.name[0]);

    /// <summary>On the lowest screens the rows lie where people walk, and take nothing.</summary>
    public static bool takeTap((int x, int y) tap)
    {
        if (!ModFlags.showPlayerList || !GameScreen.ownCharAlive || GameCanvas.screenHeight < LowestScreen)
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
