namespace Quorvane.Automation;

/// <summary>On-screen information of the automation layer.</summary>
public static class ModHud
{
    const int MenuTapSize = 30, NoticeTop = 37;

    static readonly CachedText<(string name, int zone)> mapText = new(static map => $"Map: {map.name} [{map.zone}]");
    static readonly CachedText timeText = new(static second =>
        "Time: " + new DateTime(second * TimeSpan.TicksPerSecond).ToString("HH:mm:ss dd/MM/yyyy", System.Globalization.CultureInfo.InvariantCulture));
    static readonly CachedText hpText = new(FormatUtil.formatThousands), mpText = new(FormatUtil.formatThousands);
    static readonly CachedText<(string name, int hp, int maxHp)> targetText = new(static target =>
        $"{target.name} [{FormatUtil.formatThousands(target.hp)}/{FormatUtil.formatThousands(target.maxHp)}]");

    /// <summary>On a low screen the target stands in the logo's place, above the notices.</summary>
    static bool isLow => GameCanvas.screenHeight < 220;
    /// <summary>Between the plate with the bars and the chat button.</summary>
    static int topLeft => DrawContext.getImageWidth(GameScreen.panelFrameImage) + 4;
    static int topRight => GameCanvas.screenWidth - 45;

    /// <summary>A duel and a war have bars of their own there.</summary>
    static bool hasBarsOnTop => GameScreen.isDuelView() || GameScreen.isCompactWarMap();

    public static void paint(DrawContext g)
    {
        QuickButtonBar.paint(g);
        if (BossNotice.drawBossLines)
            paintBossLines(g);
        GameScreen.leftColumnTop = 0;
        if (!hasBarsOnTop && !GameCanvas.panel.isShown)
            paintTop(g);
        paintMenuButton(g);
        int below = paintTarget(g);
        if (ModHub.showBossNotices)
            paintBossNotices(g, isLow ? Math.Max(NoticeTop, below) : NoticeTop);
        int listEnd = ModFlags.showPlayerList ? PlayerListOverlay.paint(g) : 0;
        GameScreen.rightColumnTop = Math.Max(listEnd, GameScreen.automationButtonY + MenuTapSize + 2);
    }

    /// <summary>The newest, where there isn't room for all in the sky. A low screen has one line for all: they take turns.</summary>
    static void paintBossNotices(DrawContext g, int y)
    {
        int width = 0;
        for (int i = 0; i < ModHub.bossNotices.size(); i++)
            width = Math.Max(width, TextFont.regularYellow.getWidth(ModHub.bossNotices.elementAt(i)!.text()));
        if (isLow)
        {
            // lower down stand the players' names
            if (y <= NoticeTop + 2 && isFree(y))
                ModHub.bossNotices.elementAt(Turns.of(ModHub.bossNotices.size(), room: 1).first)?.paint(g, GameScreen.freeRight(y), y, TextFont.alignRight);
            return;
        }
        int end = PlayerListOverlay.UsualTop - 10, room = 0;
        for (int line = y; line <= end; line += 10)
            if (isFree(line))
                room++;
        for (int i = Math.Max(0, ModHub.bossNotices.size() - room); i < ModHub.bossNotices.size(); i++, y += 10)
        {
            while (!isFree(y))
                y += 10;
            ModHub.bossNotices.elementAt(i)?.paint(g, GameScreen.freeRight(y), y, TextFont.alignRight);
        }

        bool isFree(int y) => !BubbleRoom.isTaken(GameScreen.freeRight(y) - width, y, width, 10);
    }

    /// <summary>From belt to belt: between the feet the ground's edge would hide them.</summary>
    static void paintBossLines(DrawContext g)
    {
        var me = Char.myCharacter();
        int camX = GameScreen.camX, camY = GameScreen.camY;
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
        {
            if (GameScreen.charsOnMap.elementAt(i) is not { typePk: Char.PkHostile } boss)
                continue;
            g.setColor(boss == me.charFocus ? 0x7DBE4B : 0xE4573D);
            g.drawLine(me.cx - camX, me.cy - me.height / 2 - camY, boss.cx - camX, boss.cy - boss.height / 2 - camY);
        }
    }

    static void paintTop(DrawContext g)
    {
        var me = Char.myCharacter();
        int textWidth = paintPlaceAndTime(g);
        paintBarValue(g, hpText.of(me.hp), 5);
        paintBarValue(g, mpText.of(me.mp), 17);

        if (isLow || LoginScreen.logoImage is not { } logo || GameScreen.isAgeNoticeShown || WaitBox.isSeen)
            return;
        int width = logo.getWidth(), height = logo.getHeight();
        var place = new Box(GameCanvas.halfWidth - width / 2, 25 - height / 2, width, height);
        var hero = new Box(me.cx - 12 - GameScreen.camX, me.cy - me.nameTop() - GameScreen.camY, 24, me.nameTop());
        if (place.left >= topLeft && place.left + width <= topRight - textWidth && !place.meets(hero) && !isInFocus(place)
            && !BubbleRoom.isTaken(place))
            g.drawImage(logo, GameCanvas.halfWidth, 25, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Whoever the hero looks at is there, with their name or bar.</summary>
    static bool isInFocus(in Box place)
    {
        const int BarRoom = 15;
        return Char.myCharacter().focus is { } focus
            && place.meets(new Box(focus.getX() - focus.getW() / 2, focus.getY() - focus.getH() - BarRoom, focus.getW(), focus.getH() + BarRoom).onScreen);
    }

    /// <summary>On a low screen somebody's words may hide the bar.</summary>
    static void paintBarValue(DrawContext g, string text, int y)
    {
        if (!BubbleRoom.isTaken(90, y, TextFont.regularWhite.getWidth(text), 10))
            TextFont.regularWhite.drawOverWorld(g, text, 90, y, TextFont.alignLeft);
    }

    /// <summary>Beside the chat button, or beside the menu when the bars or the age notice reach that far. Gives its width.</summary>
    static int paintPlaceAndTime(DrawContext g)
    {
        string map = mapText.of((TileMap.mapName, TileMap.zoneId)), time = timeText.of(DateTime.Now.Ticks / TimeSpan.TicksPerSecond);
        int width = Math.Max(TextFont.regularWhite.getWidth(map), TextFont.regularWhite.getWidth(time));
        var screen = GameScreen.getInstance();
        var (left, top) = (topRight - width, 8);
        if (isLow && left < topLeft)
            return width; // there is only room on the bars, or on people's names
        if (Math.Max(topLeft, GameScreen.ageNoticeEnd) > left)
        {
            (left, top) = (screen.besideMenu, screen.left?.y ?? NoticeTop);
            GameScreen.leftColumnTop = top + 22;
        }
        // the sign of an exit may hang there on a low screen
        if (!BubbleRoom.isTaken(left, top, width, 20))
        {
            WorldWriting.paintHudLine(g, TextFont.regularWhite, map, left + width, top, TextFont.alignRight);
            WorldWriting.paintHudLine(g, TextFont.regularWhite, time, left + width, top + 10, TextFont.alignRight);
        }
        return width;
    }

    static void paintMenuButton(DrawContext g)
    {
        if (GameScreen.menuRightImage is not { } image)
            return;
        int w = image.getWidth(), x = GameCanvas.screenWidth - w, y = GameScreen.automationButtonY;
        g.drawImage(image, x, y, AnchorConst.TOP_LEFT);
        if (GameCanvas.isMouseIn(x, y, w, MenuTapSize))
            g.drawImage(ItemMap.flareImage, x + w / 2, y + image.getHeight() / 2, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>The whole button, and some room beside it.</summary>
    public static void updateTouch()
    {
        if (GameScreen.menuRightImage is not { } image)
            return;
        int width = image.getWidth() + 15;
        if (GameScreen.takeTap(GameCanvas.screenWidth - width, GameScreen.automationButtonY, width, MenuTapSize))
            ModMenu.openMenu();
    }

    /// <summary>Name and HP of who is in focus, and what ails it. Gives where the lines end.</summary>
    static int paintTarget(DrawContext g)
    {
        var me = Char.myCharacter();
        if (me.mobFocus is { } monster && me.charFocus == null)
            return paintTarget(g, (monster.getTemplate()?.name ?? "", monster.hp, monster.maxHp),
                monster.isTrapped, monster.isStunned, false, monster.holdEffectId != 0);
        if (me.charFocus is { } c && me.mobFocus == null)
            return paintTarget(g, (c.name, c.hp, c.hpMax), c.isTrapped, c.isStunned, c.blinkNow, c.isPetrified != 0);
        return 0;
    }

    static int paintTarget(DrawContext g, (string, int, int) target, bool isHypnotised, bool isStunned, bool isBlinded, bool isBound)
    {
        int x = isLow ? (topLeft + topRight) / 2 : GameCanvas.halfWidth, y = !isLow ? 62 : hasBarsOnTop || GameScreen.isAgeNoticeShown ? 38 : 28;
        string text = targetText.of(target);
        int width = TextFont.regularRed.getWidth(text);
        if (belowSign(x, y, width) is { } free)
            WorldWriting.paintHudLine(g, TextFont.regularRed, text, x, y = free, TextFont.alignCenter);
        int end = paintStates(g, x, y + 10, [isHypnotised, isStunned, isBlinded, isBound]);
        BubbleRoom.take(x - width / 2, y, width, end - y); // the notices of bosses reach so far in a narrow window
        return end;
    }

    /// <summary>Timed effects may stand there; on a low screen an exit's sign reaches a little into the line. Null when there is no room: the plate names the target, too.</summary>
    static int? belowSign(int x, int y, int width)
    {
        for (int lower = y; lower < y + (isLow ? 12 : 60); lower++)
            if (!BubbleRoom.isTaken(x - width / 2, lower, width, 10))
                return lower;
        return null;
    }

    static readonly string[] stateNames = ["Bị Thôi Miên", "Bị Choáng", "Bị TDHS", "Bị Trói"];

    /// <summary>One below the other; on a low screen side by side, above the people's names.</summary>
    static int paintStates(DrawContext g, int x, int y, ReadOnlySpan<bool> holds)
    {
        const int Gap = 6;
        int width = -Gap;
        for (int i = 0; i < holds.Length; i++)
            if (holds[i])
                width += TextFont.regularRed.getWidth(stateNames[i]) + Gap;
        int left = x - width / 2;
        for (int i = 0; i < holds.Length; i++)
        {
            if (!holds[i])
                continue;
            WorldWriting.paintHudLine(g, TextFont.regularRed, stateNames[i], isLow ? left : x, y, isLow ? TextFont.alignLeft : TextFont.alignCenter);
            if (isLow)
                left += TextFont.regularRed.getWidth(stateNames[i]) + Gap;
            else
                y += 10;
        }
        return isLow && width > 0 ? y + 10 : y;
    }
}
