namespace Quorvane.Game;

/// <summary>The HUD in its painting order, and its smaller lines.</summary>
public sealed partial class GameScreen
{
    const int FlashEnd = 99;
    /// <summary>Below the menu button begins a column of names and notices.</summary>
    const int ColumnTop = 88, BossBarEnd = 110;
    /// <summary>Where the names at the right edge may begin; whoever paints there moves it down.</summary>
    public static int rightColumnTop;
    /// <summary>The same for the column beside the menu button.</summary>
    public static int leftColumnTop;
    /// <summary>Where the age notice beside the info panel ends; 0 while there is none.</summary>
    public static int ageNoticeEnd;

    /// <summary>Filled width of the boss bar on maps 127 and 128; 0 hides it.</summary>
    public static sbyte bossBarValue;
    /// <summary>A pointer blinks at the left command.</summary>
    public static bool softKeyPointer;
    public static long serverTimeOffset;

    public string noticeText = "";
    public string[] noticeLines = [];

    static readonly CachedText clockText = new(static minute => FormatUtil.formatClock(minute * 60000));

    void paintHud(DrawContext g)
    {
        resetTranslateClip(g);
        infoBubbleB.takeRoom();
        inviteDialog?.takeRoom();
        paintAgeNotice(g);
        paintBossBar(g);
        paintFusionFlash(g);
        int column = paintTimedIcons(g);
        GameEvents.hudPaint.tell(g);
        resetTranslateClip(g);
        paintSkillBar(g);
        resetTranslateClip(g);
        if (GameCanvas.isWidthAbove239)
            paintChatButton(g);
        paintTicker(g);
        paintCommands(g);
        resetTranslateClip(g);
        column = paintParty(g, column);
        column = paintNotice(g, column);
        paintNumberPopup(g);
        ChatInputPopup.getInstance().paint(g);
        resetTranslateClip(g);
        if (softKeyPointer && !GameCanvas.panel.isShown && (GameCanvas.gameTick & 3) != 0)
            g.drawImage(ItemMap.flareImage, (left?.x ?? 0) + 15, (left?.y ?? 0) + 30, AnchorConst.BOTTOM_HCENTER);
        paintPowerFlash(g);
        paintClock(g, column);
    }

    static void paintShadowed(DrawContext g, string text, int x, int y, int align = TextFont.alignLeft) =>
        TextFont.boldWhite.drawString(g, text, x, y, align, TextFont.boldBrown);

    static readonly string[]
        ageNotice = ["Dành cho người chơi trên 12 tuổi.", "Chơi quá 180 phút mỗi ngày ", "sẽ hại sức khỏe."],
        narrowAgeNotice = [ageNotice[0], "Chơi quá 180 phút mỗi ngày sẽ hại sức khỏe."];

    /// <summary>In a duel both plates need the place.</summary>
    public static bool isAgeNoticeShown => GameCanvas.showAgeNotice && !isDuelView();

    /// <summary>Beside the info panel, or below it where the chat button leaves too little room; on a narrow screen above the skills.</summary>
    static void paintAgeNotice(DrawContext g)
    {
        ageNoticeEnd = 0;
        if (!isAgeNoticeShown)
            return;
        bool isWide = GameCanvas.screenWidth > 250;
        string[] lines = isWide ? ageNotice : narrowAgeNotice;
        int x = isWide ? 160 : 5, y = isWide ? 3 : GameCanvas.screenHeight - 70, width = 0;
        foreach (string line in lines)
            width = Math.Max(width, TextFont.regularWhite.getWidth(line));

        if (isWide && x + width + 26 > freeRight(y))
            (x, y) = (getInstance().besideMenu + 4, 45);
        else if (isWide)
            ageNoticeEnd = x + width + 26;
        PopupPainter.paintPopupBox(g, x - 4, y - 2, width + 30, lines.Length * 10 + 6, 0x5A331C, imageFramed: false);
        g.drawImage(GameCanvas.ageIcon, x, y + 4, 0);
        for (int i = 0; i < lines.Length; i++)
            TextFont.regularWhite.drawString(g, lines[i], x + 20, y + 10 * i, TextFont.alignLeft);
    }

    static bool isBossBarShown => TileMap.mapId is 127 or 128 && bossBarValue != 0;

    static void paintBossBar(DrawContext g)
    {
        if (!isBossBarShown)
            return;
        g.setColor(0);
        g.fillRect(3, 88, 54, 8);
        g.setColor(0xFF0000);
        g.fillRect(5, 90, Math.Clamp((int)bossBarValue, 0, 50), 4);
        paintShadowed(g, "Gorvash", 30, 98, TextFont.alignCenter);
    }

    /// <summary>The screen flickers while a visible character fuses; its time is counted here alone.</summary>
    static void paintFusionFlash(DrawContext g)
    {
        bool isFusing = countFusion(Char.myCharacter());
        for (int i = 0; i < charsOnMap.size(); i++)
            if (charsOnMap.elementAt(i) is { hiddenBody: true } c && Char.isInView(c))
                isFusing |= countFusion(c);
        if (isFusing && GameCanvas.gameTick % 3 == 0)
            GameCanvas.paintGlare(g);
    }

    static bool countFusion(Char c)
    {
        if (c.hiddenBody && ++c.fusionTicks > FlashEnd)
            c.endFusionBody();
        return c.hiddenBody;
    }

    void paintCommands(DrawContext g)
    {
        if (GameCanvas.panel.isShown || GameCanvas.currentDialog != null || GameCanvas.currentScreen != this
            || SpeechPopup.current != null || SpeechPopup.pendingText != null)
            return;
        base.paint(g);
        if (hoveredButton == ButtonLeftCommand && !areCommandsCovered && left is { } command)
            g.drawImage(ItemMap.flareImage, command.x + 7, command.y + 15, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Where something at that height may begin: at the edge, or beside the menu button.</summary>
    internal int freeLeft(int y, int height) =>
        left is { image: { } image } menu && y + height > menu.y && y < menu.y + image.getHeight() ? besideMenu : 0;

    /// <summary>Where a round button is seen whole: in a low window people stand as high as the info panel.</summary>
    internal static int besideInfoPanel(int x, int y)
    {
        Image? frame = isNarrowScreen() ? compactFrameImage : panelFrameImage;
        return y - TouchButtonSize / 2 < DrawContext.getImageHeight(frame) ? Math.Max(x, DrawContext.getImageWidth(frame) + TouchButtonSize / 2) : x;
    }

    /// <summary>Where a line at that height, or something higher, must end: at the edge, or at the button that stands there.</summary>
    internal static int freeRight(int y, int height = 11)
    {
        const int Gap = 2, BeanTop = 8, ChatButtonHeight = 34;
        int right = GameCanvas.screenWidth;
        if (y < chatButtonY + ChatButtonHeight)
            right = chatButtonX;
        else if (menuRightImage is { } image && y + height > automationButtonY && y < automationButtonY + image.getHeight())
            right -= image.getWidth();
        else if (y + height > menuButtonY - BeanTop)
            right = menuButtonX;
        return right - Gap;
    }

    /// <summary>Of the button at the right edge that opens the automation's menu; its picture is <see cref="menuRightImage"/>.</summary>
    public static int automationButtonY => GameCanvas.screenHeight / 3;

    /// <summary>Right of the menu button.</summary>
    public int besideMenu => left is { image: { } image } menu ? menu.x + image.getWidth() + 4 : 4;

    /// <summary>Icons beside the menu button, running texts below them or in their place. Gives where the column at the left goes on.</summary>
    int paintTimedIcons(DrawContext g)
    {
        const int IconWidth = 24, IconHeight = 40;
        int x = besideMenu, y = Math.Max(left?.y ?? ColumnTop, leftColumnTop);
        var (first, end) = Turns.of(Char.timedIcons.size(), (freeRight(y, IconHeight) - x) / IconWidth);
        for (int i = first; i < end; i++)
            Char.timedIcons.elementAt(i)?.paint(g, x + 14 + IconWidth * (i - first), y + 9);
        if (end > 0)
        {
            BubbleRoom.take(x, y, IconWidth * (end - first), IconHeight);
            y += IconHeight;
        }
        for (int i = 0; i < ownTimedIcons.size(); i++, y += 12)
            ownTimedIcons.elementAt(i)?.paintText(g, x, y);
        return Math.Max(y, ColumnTop);
    }

    /// <summary>Clan members outside the view, each at the side where it is.</summary>
    static int paintParty(DrawContext g, int top)
    {
        var me = Char.myCharacter();
        if (me.clan is not { } clan)
            return top;
        int leftY = top, rightY = Math.Max(ColumnTop, rightColumnTop), bottom = GameCanvas.screenHeight - 100, w = GameCanvas.screenWidth;
        for (int i = 0; i < charsOnMap.size(); i++)
        {
            if (charsOnMap.elementAt(i) is not { } c || c.clanId == -1 || c.clanId != clan.id || !c.isOutOfScreenX())
                continue;
            bool atLeft = c.cx < me.cx;
            ref int y = ref atLeft ? ref leftY : ref rightY;
            if (y > bottom)
                continue;
            WorldWriting.paintHudLine(g, TextFont.regularGreen, c.name, atLeft ? 20 : w - 25, y, atLeft ? TextFont.alignLeft : TextFont.alignRight);
            c.paintHpBar(g, atLeft ? 10 : w - 15, y + 7);
            y += 12;
        }
        return leftY;
    }

    int paintNotice(DrawContext g, int top)
    {
        for (int i = 0; i < noticeLines.Length && noticeText.Length > 0; i++, top += 18)
            paintShadowed(g, noticeLines[i], besideMenu, top);
        return top;
    }

    /// <summary>On a low screen the column at the left may reach down to the clock, which then gives way.</summary>
    static void paintClock(DrawContext g, int columnEnd)
    {
        int y = clockTop();
        if (isBossBarShown)
            columnEnd = Math.Max(columnEnd, BossBarEnd);
        if (TextTable.language == TextTable.ENGLISH && columnEnd <= y)
            paintShadowed(g, clockText.of((SystemUtil.timeOfDay() + serverTimeOffset) / 60000), 10, y);
    }

    /// <summary>Above the skills; the first slot of their upper row may be in the way.</summary>
    static int clockTop()
    {
        const int FirstAbove = 5, SlotKeyAndClock = 27;
        int y = GameCanvas.screenHeight - 65;
        bool isTaken = skillSlotY.Length > FirstAbove && shownSkills() is { Length: > FirstAbove } bar && bar[FirstAbove] != null;
        return isTaken ? Math.Min(y, skillSlotY[FirstAbove] - SlotKeyAndClock) : y;
    }
}
