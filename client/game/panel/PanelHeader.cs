namespace Quorvane.Game;

/// <summary>The headers that several panel types share. A list that has one of its own keeps it beside the list.</summary>
public static class PanelHeader
{
    const int TextX = 60, ZoneIcon = 561;
    /// <summary>Maps with storeys, which are their zones.</summary>
    const int FirstStorey = 135, LastStorey = 138;
    static readonly int[] lineY = [4, 17, 28, 38];

    /// <summary>Name, level and power of the player.</summary>
    public static void character(GamePanel panel, DrawContext g) => person(panel, g, Char.myCharacter());

    /// <summary>The same of the character that the panel is about.</summary>
    public static void viewed(GamePanel panel, DrawContext g)
    {
        if (panel.viewedChar is { } other)
            person(panel, g, other);
    }

    public static void person(GamePanel panel, DrawContext g, Char who)
    {
        avatar(panel, g, who.getAvatarImageId());
        line(panel, g, 0, who.name);
        if (who.maxStamina > 0)
            line(panel, g, 1, $"{TextTable.vitality}: {who.stamina}/{who.maxStamina}");
        if (who.power <= 0)
            return;
        line(panel, g, 2, titleOf(who));
        numbers(panel, g, 3, FormatUtil.formatThousands, number => $"{TextTable.power}: {number(who.power)}");
    }

    /// <summary>Others' titles come with their power; the own one tells how far the next is.</summary>
    static string titleOf(Char who) => who.infoText != "" || who.powerLevelNames.Length == 0 ? who.infoText : who.getPowerTitle();

    /// <summary>What the player can take and deal.</summary>
    public static void stats(GamePanel panel, DrawContext g)
    {
        var me = Char.myCharacter();
        avatar(panel, g, me.getAvatarImageId());
        numbers(panel, g, 0, plain, number => $"{TextTable.hp}: {number(me.hp)} / {number(me.hpMax)}");
        numbers(panel, g, 1, plain, number => $"{TextTable.ki}: {number(me.mp)} / {number(me.mpMax)}");
        line(panel, g, 2, $"{TextTable.attack}: {me.damage}");
        numbers(panel, g, 3, plain, number => $"{TextTable.armor}: {number(me.armor)}, {TextTable.critical}: {me.critical}%");
    }

    /// <summary>What the player has to spend.</summary>
    public static void rank(GamePanel panel, DrawContext g)
    {
        var me = Char.myCharacter();
        avatar(panel, g, me.getAvatarImageId());
        numbers(panel, g, 0, FormatUtil.formatThousands, number => $"{TextTable.potentialPoints}: {number(me.pointPool)}");
        numbers(panel, g, 1, FormatUtil.formatThousands, number => $"{TextTable.power}: {number(me.power)}");
        line(panel, g, 2, TextTable.activePoint.Trim() + ": " + me.activePoint);
        if (me.rank > 0)
            line(panel, g, 3, "Top " + me.rank);
    }

    /// <summary>A line whose numbers are rounded where there is no room for all their digits.</summary>
    /// <param name="exact">writes a number where there is room</param>
    /// <param name="text">the line, with its numbers written in the given way</param>
    public static void numbers(GamePanel panel, DrawContext g, int index, Func<long, string> exact, Func<Func<long, string>, string> text, bool isName = false)
    {
        var font = isName ? TextFont.boldWhite : TextFont.regularYellow;
        string full = text(exact);
        line(panel, g, index, font.getWidth(full) <= lineRoom(panel, index) ? full : text(GameUtil.formatMoney), isName);
    }

    public static string plain(long number) => number.ToString();

    /// <summary>Program, character, server and account. A guest has none, whatever the login form says.</summary>
    public static void account(GamePanel panel, DrawContext g)
    {
        avatar(panel, g, Char.myCharacter().getAvatarImageId());
        line(panel, g, 0, TextTable.gameTitle + " " + GameMidlet.version);
        line(panel, g, 1, TextTable.character + ": " + Char.myCharacter().name);
        line(panel, g, 2, TextTable.accountServer + " " + ServerListScreen.getSelectedName() + ":");
        string account = GameCanvas.getLoginScreen() is { isGuest: false } login ? login.accountField.text : "";
        line(panel, g, 3, account == "" ? TextTable.notRegistered : account);
    }

    /// <summary>Planet, map, and the place where the task goes on.</summary>
    public static void place(GamePanel panel, DrawContext g)
    {
        avatar(panel, g, Char.myCharacter().getAvatarImageId());
        line(panel, g, 0, TextTable.raceNames.ElementAtOrDefault(TileMap.planetId) ?? "");
        line(panel, g, 1, TileMap.mapId is >= FirstStorey and <= LastStorey ? TileMap.mapName + TextTable.levelPrefix + TileMap.zoneId : TileMap.mapName);
        int goal = GameScreen.taskMapValue();
        string where = TileMap.nameOf(goal);
        line(panel, g, 2, TextTable.questPlace + ":");
        line(panel, g, 3, where == "" ? TextTable.random : where);
    }

    /// <summary>The zone in which the player is.</summary>
    public static void zone(GamePanel panel, DrawContext g)
    {
        if (!panel.isLow)
        {
            IconImageStore.drawIcon(g, ZoneIcon, panel.x + 27, 27, 0, AnchorConst.VCENTER_HCENTER);
            TextFont.boldWhite.drawString(g, TileMap.zoneId.ToString(), panel.x + 27, 20, TextFont.alignCenter, TextFont.boldBrown);
        }
        line(panel, g, 0, TextTable.zone + " " + TileMap.zoneId);
        line(panel, g, 1, TileMap.mapName);
    }

    /// <summary>The icon stands on the header's lower edge; a low canvas has no room for it.</summary>
    public static void avatar(GamePanel panel, DrawContext g, int icon)
    {
        if (icon >= 0 && !panel.isLow)
            IconImageStore.drawIcon(g, icon, panel.x + 28, panel.headerHeight, 0, AnchorConst.BOTTOM_HCENTER);
    }

    /// <summary>Whoever the player deals with.</summary>
    public static void host(GamePanel panel, DrawContext g) => avatar(panel, g, Char.myCharacter().npcFocus?.avatar ?? Char.myCharacter().getAvatarImageId());

    static int lineLeft(GamePanel panel) => panel.x + (panel.isLow ? 6 : TextX);

    /// <summary>Up to the close button, which ends above the second line, or to the header's edge.</summary>
    static int lineRoom(GamePanel panel, int index) => (index == 0 ? panel.closeButton.x : panel.x + panel.width - 2) - lineLeft(panel);

    /// <summary>One of the four lines beside the icon; a name is white.</summary>
    public static void line(GamePanel panel, DrawContext g, int index, string text, bool isName = true)
    {
        if (panel.isLow && index > 0)
            return;
        int left = lineLeft(panel);
        if (index == 0 && isName)
            draw(TextFont.boldWhite, TextFont.boldBrown);
        else
            draw(TextFont.regularYellow, TextFont.regularGrey);

        void draw(TextFont font, TextFont shadow) => font.drawString(g, font.shorten(text, lineRoom(panel, index)), left, lineY[index], TextFont.alignLeft, shadow);
    }
}
