namespace Quorvane.Game;

/// <summary>The HUD in its painting order, and its smaller lines.</summary>
public sealed partial class GameScreen
{
    const int FlashEnd = 99;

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
        paintAgeNotice(g);
        paintBossBar(g);
        paintFusionFlash(g);
        ModHud.paint(g);
        resetTranslateClip(g);
        paintSkillBar(g);
        resetTranslateClip(g);
        if (GameCanvas.isWidthAbove239)
            paintChatButton(g);
        paintTicker(g);
        paintCommands(g);
        resetTranslateClip(g);
        paintParty(g);
        ChatInputPopup.getInstance().paint(g);
        resetTranslateClip(g);
        if (softKeyPointer && !GameCanvas.panel.isShown && (GameCanvas.gameTick & 3) != 0)
            g.drawImage(ItemMap.flareImage, (left?.x ?? 0) + 15, (left?.y ?? 0) + 30, AnchorConst.BOTTOM_HCENTER);
        paintPowerFlash(g);
        paintTimedIcons(g);
        paintNumberPopup(g);
        paintClock(g);
        for (int i = 0; i < noticeLines.Length && noticeText.Length > 0; i++)
            paintShadowed(g, noticeLines[i], 5, 85 + 18 * i);
    }

    static void paintShadowed(DrawContext g, string text, int x, int y, int align = TextFont.alignLeft) =>
        TextFont.boldWhite.drawString(g, text, x, y, align, TextFont.boldBrown);

    static void paintAgeNotice(DrawContext g)
    {
        if (!GameCanvas.showAgeNotice)
            return;
        var font = TextFont.regularWhite;
        if (GameCanvas.screenWidth > 250)
        {
            g.drawImage(GameCanvas.ageIcon, 160, 6, 0);
            font.drawString(g, "Dành cho người chơi trên 12 tuổi.", 180, 2, TextFont.alignLeft);
            font.drawString(g, "Chơi quá 180 phút mỗi ngày ", 180, 12, TextFont.alignLeft);
            font.drawString(g, "sẽ hại sức khỏe.", 180, 22, TextFont.alignLeft);
            return;
        }
        int h = GameCanvas.screenHeight;
        g.drawImage(GameCanvas.ageIcon, 5, h - 67, 0);
        font.drawString(g, "Dành cho người chơi trên 12 tuổi.", 25, h - 70, TextFont.alignLeft);
        font.drawString(g, "Chơi quá 180 phút mỗi ngày sẽ hại sức khỏe.", 25, h - 60, TextFont.alignLeft);
    }

    static void paintBossBar(DrawContext g)
    {
        if (TileMap.mapId is not (127 or 128) || bossBarValue == 0)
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
        flashFusion(g, Char.myCharacter());
        for (int i = 0; i < charsOnMap.size(); i++)
            if (charsOnMap.elementAt(i) is { hiddenBody: true } c && Char.isInView(c))
                flashFusion(g, c);
    }

    static void flashFusion(DrawContext g, Char c)
    {
        if (!c.hiddenBody)
            return;
        if (GameCanvas.gameTick % 3 == 0)
        {
            g.setColor(0xFFFFFF);
            g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        }
        if (++c.fusionTicks > FlashEnd)
            c.endFusionBody();
    }

    void paintCommands(DrawContext g)
    {
        if (GameCanvas.panel.isShown || GameCanvas.currentDialog != null || GameCanvas.currentScreen != this
            || SpeechPopup.current != null || SpeechPopup.pendingText != null)
            return;
        base.paint(g);
        if (hoveredButton == ButtonLeftCommand && left is { } command)
            g.drawImage(ItemMap.flareImage, command.x + 7, command.y + 15, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Clan members outside the view, each at the side where it is.</summary>
    static void paintParty(DrawContext g)
    {
        var me = Char.myCharacter();
        if (me.clan is not { } clan)
            return;
        bool icons = Char.timedIcons.size() > 0;
        int top = icons ? 12 * ownTimedIcons.size() : 0;
        int limit = (GameCanvas.screenHeight - 160) / 12;
        int leftRow = 0, rightRow = 0;
        for (int i = 0; i < charsOnMap.size(); i++)
        {
            if (charsOnMap.elementAt(i) is not { } c || c.clanId == -1 || c.clanId != clan.id || !c.isOutOfScreenX())
                continue;
            if (c.cx < me.cx)
            {
                if (icons)
                    limit -= ownTimedIcons.size();
                if (limit >= leftRow)
                    paintMember(g, c, 20, 10, top + 12 * leftRow, TextFont.alignLeft);
                leftRow++;
            }
            else if (limit >= rightRow && c.cx > me.cx)
            {
                int w = GameCanvas.screenWidth;
                paintMember(g, c, w - 25, w - 15, top + 12 * rightRow, TextFont.alignRight);
                rightRow++;
            }
        }
    }

    static void paintMember(DrawContext g, Char c, int nameX, int markX, int row, int align)
    {
        TextFont.regularGreen.drawString(g, c.name, nameX, row + 88, align, TextFont.regularGrey);
        c.paintHpBar(g, markX, row + 95);
    }

    /// <summary>Icons beside the menu button, running texts below them.</summary>
    void paintTimedIcons(DrawContext g)
    {
        int x = left?.x ?? 0;
        for (int i = 0; i < Char.timedIcons.size(); i++)
            Char.timedIcons.elementAt(i)?.paint(g, 32 + x + 24 * i, 55);
        bool empty = Char.timedIcons.size() == 0;
        for (int i = 0; i < ownTimedIcons.size(); i++)
            ownTimedIcons.elementAt(i)?.paintText(g, x + 5 + (empty ? 20 : 0), 90 + 12 * i - (empty ? 45 : 0));
    }

    static void paintClock(DrawContext g)
    {
        if (TextTable.language == TextTable.ENGLISH)
            paintShadowed(g, clockText.of((SystemUtil.currentTimeMillis() + serverTimeOffset) / 60000), 10, GameCanvas.screenHeight - 65);
    }
}
