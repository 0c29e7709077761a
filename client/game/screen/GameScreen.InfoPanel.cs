/*
 * Paints the plate at the top left, or the two plates of a duel, and keeps the duel's countdown.
 * paintInfoPanel chooses one layout per frame: the duel pair, the compact plate, or the normal
 * plate with its focus lines; countdown and pointer come on top. initPanelLayout has to run first,
 * since bar widths of 0 make every fill 0 and no bar appears. Bars are whole pictures cut by a
 * clip, so each plate painter opens the clip again when it is done. Texts are kept between frames
 * and rebuilt only when their values change.
 */
namespace Quorvane.Game;

/// <summary>The plate with HP, MP and the focus in the top left corner, and the two plates of a duel.</summary>
public sealed partial class GameScreen
{
    /// <summary>The bars of the plate begin here.</summary>
    const int BarX = 83, HpBarY = 5, HpBarH = 10, MpBarY = 20, MpBarH = 6;
    /// <summary>Width of the part of the plate that carries the bars.</summary>
    const int BarPartW = 95;
    /// <summary>
    /// On this map the duel view also opens for two duelists found among charsOnMap, even when the
    /// player's own character is not in a duel.
    /// </summary>
    const int DuelMap = 130;
    const int CountdownSeconds = 180;

    public int infoPanelW;
    public static int hpBarW, mpBarW, extraBarW;
    /// <summary>
    /// Goes down only in paintCountdown, so it stands still while no duel view is painted.
    /// </summary>
    public int countdownSeconds;
    public long countdownStart, countdownLast;
    public bool panelPointerOn;
    public int panelPointerTicks;

    readonly CachedText focusValue = new(plateNumber), countdownText = new();
    string gaugeText = "", gaugeLabel = "";
    /// <summary>
    /// Starts at -1 so that a first value of 0 still counts as a change; the bean numbers below do
    /// the same.
    /// </summary>
    int gaugeValue = -1, gaugeMax = -1;
    string beanTreeText = "";
    int shownTreeBeans = -1, shownTreeMax = -1;

    public void initPanelLayout()
    {
        infoPanelW = 84;
        hpBarW = 66;
        mpBarW = 61;
        extraBarW = 59;
    }

    /// <summary>
    /// Both times start at now, so the first step comes a full second later and not at once.
    /// </summary>
    public void startCountdown()
    {
        countdownStart = countdownLast = SystemUtil.currentTimeMillis();
        countdownSeconds = CountdownSeconds;
    }

    static bool inDuel(Char c) => c.typePk == Char.PkDuel;

    public static Char? firstDuelist() => nextDuelist(null);

    public static Char? secondDuelist() => firstDuelist() is { } first ? nextDuelist(first) : null;

    /// <summary>
    /// Searches in list order and skips empty entries. With duelists at places 2 and 5, the first
    /// search gives 2; the second, told to pass over that one, gives 5. With only one duelist the
    /// second result is null.
    /// </summary>
    static Char? nextDuelist(Char? except)
    {
        for (int i = 0; i < charsOnMap.size(); i++)
            if (charsOnMap.elementAt(i) is { } c && c != except && inDuel(c))
                return c;
        return null;
    }

    /// <summary>
    /// The &amp;&amp; binds tighter than the ||: either the player duels, or this is DuelMap with
    /// two duelists. TileMap.inMapSetE() must hold in both cases.
    /// </summary>
    public static bool isDuelView() =>
        TileMap.inMapSetE() && (inDuel(Char.myCharacter()) || TileMap.mapId == DuelMap && secondDuelist() != null);

    /// <summary>
    /// True on a war map when there is no warInfo, or when its flagByte is 0.
    /// </summary>
    public static bool isCompactWarMap() => TileMap.isWarMap() && warInfo is not { flagByte: not 0 };

    public static bool isNarrowScreen() => GameCanvas.screenWidth < 321;

    void paintInfoPanel(DrawContext g)
    {
        resetTranslateClip(g);
        var me = Char.myCharacter();
        bool duel = isDuelView();
        // The order matters: a pair on DuelMap comes before the player's own duel. A duel without
        // a focused character has no opponent to show and falls through to the compact or normal
        // plate.
        if (TileMap.mapId == DuelMap && firstDuelist() is { } first && secondDuelist() is { } second)
        {
            paintDuel(g, first, second);
        }
        else if (duel && me.charFocus is { } opponent)
        {
            paintDuel(g, opponent, me);
        }
        else if (isCompactWarMap() && isNarrowScreen())
        {
            paintCompactPanel(g, 1, 1, me);
        }
        else
        {
            paintCharPanel(g, true, me);
            paintFocusLines(g, me);
        }
        // paintDuel returns with the translation still shifted; without this reset the countdown
        // and pointer would be painted off their places.
        resetTranslateClip(g);
        if (duel && countdownSeconds > 0)
            paintCountdown(g);
        if (panelPointerOn)
            paintPanelPointer(g);
    }

    void paintDuel(DrawContext g, Char left, Char right)
    {
        int half = GameCanvas.screenWidth / 2;
        // The two shifts add up, and 3 remains for the second plate and the faces. At a width of
        // 400 the first plate is shifted by 138, so its bars begin at 221, right of the centre;
        // the second plate's bars end at 180, left of it. The parameter names therefore do not
        // tell the side of the bars.
        g.translate(half - 62, 0);
        paintCharPanel(g, true, left);
        g.translate(65 - half, 0);
        paintDuelOpponentPanel(g, right);
        // the faces stand for the names: mine left, the other's right
        var me = Char.myCharacter();
        var (face, otherFace) = right == me ? (me, left) : (left, right);
        face.paintFaceIcon(g, half - 107, 26, DrawContext.TRANS_NONE);
        otherFace.paintFaceIcon(g, half + 105, 26, DrawContext.TRANS_MIRROR);
    }

    /// <summary>Two lines on the plate: an exit under the player, or who is in focus and how much it has.</summary>
    void paintFocusLines(DrawContext g, Char me)
    {
        int line1 = DrawContext.offsetY + 9, line2 = DrawContext.offsetY + 22;
        // The first match wins: an exit hides any focus, then come monster, NPC and character.
        if ((me.offlineExitUnder() ?? me.enterExitUnder()) != null)
        {
            TextFont.regularDarkGreen.drawString(g, TextTable.enter, infoPanelW / 2, line1 - 1, TextFont.alignCenter);
        }
        else if (me.mobFocus is { } monster)
        {
            paintPlateLine(g, fitted(monster.getTemplate()?.name ?? ""), line1);
            // A monster of a special kind shows only its name once its HP is 0; others show the 0
            // as well.
            if (!monster.isSpecialKind() || monster.hp > 0)
                paintPlateLine(g, focusValue.of(monster.hp), line2);
        }
        else if (me.npcFocus is { } npc)
        {
            paintPlateLine(g, fitted(npc.npcTemplate?.name ?? ""), line1);
            if (npc is BeanTree tree)
                paintPlateLine(g, treeText(tree), line2);
        }
        else
        {
            // Without any focus the plate shows the player's own name and power; with a focused
            // character, that one's name and HP.
            paintPlateLine(g, fitted((me.charFocus ?? me).name), line1);
            paintPlateLine(g, focusValue.of(me.charFocus?.hp ?? me.power), line2);
        }
    }

    void paintPlateLine(DrawContext g, string text, int y) =>
        TextFont.boldDarkGreen.drawString(g, text, infoPanelW / 2, y, TextFont.alignCenter);

    /// <summary>
    /// Leaves 4 pixels free at each side of the 84 that infoPanelW gives.
    /// </summary>
    const int PlateTextWidth = 76;
    string plateName = "", fittedName = "";

    /// <summary>A name too long for the plate is cut.</summary>
    string fitted(string name)
    {
        // Remembers one name only, so measuring and cutting happen when the focus changes and not
        // in every frame.
        if (name == plateName)
            return fittedName;
        plateName = name;
        return fittedName = TextFont.boldDarkGreen.shorten(name, PlateTextWidth);
    }

    /// <summary>Rounded when it is too long for the plate.</summary>
    static string plateNumber(long value) =>
        FormatUtil.formatThousands(value) is var exact && TextFont.boldDarkGreen.getWidth(exact) <= PlateTextWidth ? exact : GameUtil.formatMoney(value);

    /// <summary>
    /// Compares the numbers and not the tree, so two trees that both hold 5 of 10 share the text
    /// "5/10".
    /// </summary>
    string treeText(BeanTree tree)
    {
        if (tree.beans != shownTreeBeans || tree.maxBeans != shownTreeMax)
        {
            (shownTreeBeans, shownTreeMax) = (tree.beans, tree.maxBeans);
            beanTreeText = tree.beans + "/" + tree.maxBeans;
        }
        return beanTreeText;
    }

    void paintCountdown(DrawContext g)
    {
        long now = SystemUtil.currentTimeMillis();
        // Takes off at most one second per painting and counts on from now, so a gap of five
        // seconds costs one step. The frame that reaches 0 still shows it; after that
        // paintInfoPanel no longer calls here.
        if (now - countdownLast > 999)
        {
            countdownLast = now;
            countdownSeconds--;
        }
        TextFont.boldDarkGreen.drawString(g, countdownText.of(countdownSeconds), GameCanvas.screenWidth / 2, 13, TextFont.alignCenter);
    }

    void paintPanelPointer(DrawContext g)
    {
        g.drawImage(ItemMap.flareImage, 40, 35, AnchorConst.BOTTOM_HCENTER);
        // Counted after painting, so a value of 3 gives four paintings and 0 still gives one.
        if (--panelPointerTicks >= 0)
            return;
        panelPointerTicks = 0;
        panelPointerOn = false;
    }

    /// <summary>Part of a width; nothing of an unknown maximum.</summary>
    internal static int barFill(long value, long max, int width) => max <= 0 ? 0 : (int)Math.Clamp(value * width / max, 0, width);

    /// <summary>
    /// For other characters the fill comes from mpPercent: 50 gives 61 * 50 / 100 = 30 pixels.
    /// </summary>
    static int mpFill(Char c) => c.isMe ? barFill(c.mp, c.mpMax, mpBarW) : barFill(c.mpPercent, 100, mpBarW);

    void paintCharPanel(DrawContext g, bool left, Char? character)
    {
        if (character is not { } c)
            return;
        bool own = c == Char.myCharacter();
        if (own)
            paintGauge(g, c);
        // Of another character's plate only the right end with the bars is painted; the part for
        // face and text stays out.
        if (!own)
            g.setClip(DrawContext.getImageWidth(panelFrameImage) - BarPartW, 0, BarPartW, 100);
        g.drawImage(panelFrameImage, 0, 0, 0);

        // Fractions are dropped: 30 of 100 HP fill 19 of 66 pixels, and 1 of 100 fills none.
        int hp = barFill(c.hp, c.hpMax, hpBarW), mp = mpFill(c);
        // The trail has to come before the bar, which covers all but the part just lost. With 80
        // still displayed and 50 left of 100, the trail is 52 wide and the bar 33, so 19 pixels of
        // trail show.
        paintBar(g, hpTrailImage, barFill(own ? displayedHp : c.hpShown, c.hpMax, hpBarW), hpBarW, HpBarY, HpBarH, left);
        paintBar(g, hpImage, hp, hpBarW, HpBarY, HpBarH, left);
        // For others the trail is as long as the bar and so stays hidden beneath it.
        paintBar(g, mpTrailImage, own ? barFill(displayedMp, c.mpMax, mpBarW) : mp, mpBarW, MpBarY, MpBarH, left);
        paintBar(g, mpImage, mp, mpBarW, MpBarY, MpBarH, left);
        // An empty MP bar blinks as a stub 2 pixels wide, in four of every ten ticks.
        if (own && c.mp == 0 && GameCanvas.gameTick % 10 > 5)
            paintBar(g, mpTrailImage, 2, mpBarW, MpBarY, MpBarH, true);
        // Otherwise the focus lines painted next would be cut to the last bar's clip.
        clipToScreen(g);
    }

    static void paintBar(DrawContext g, Image? image, int fill, int width, int y, int height, bool fromLeft)
    {
        if (fill <= 0)
            return;
        // The picture stays in place and only the clip moves. For a fill of 19 of 66 it begins at
        // 83 from the left, or at 83 + 47 = 130 when the right end is to remain.
        g.setClip(BarX + (fromLeft ? 0 : width - fill), y, fill, height);
        g.drawImage(image, BarX, y, 0);
    }

    /// <summary>A clip over the whole screen, whatever the translation.</summary>
    static void clipToScreen(DrawContext g) =>
        g.setClip(-g.getTranslateX(), -g.getTranslateY(), GameCanvas.screenWidth, GameCanvas.screenHeight);

    /// <summary>A gauge that the server fills for some seconds; the plate lies over its back.</summary>
    void paintGauge(DrawContext g, Char c)
    {
        // This is the character's own countdownSeconds, not the duel countdown of the screen.
        if (c.countdownSeconds <= 0)
            return;
        g.drawImage(extraBarBackImage, 58, 29, 0);
        g.setClip(BarX, 31, barFill(c.progressValue, c.progressMax, extraBarW), 10);
        g.drawImage(extraBarImage, BarX, 31, 0);
        clipToScreen(g);
        // The label is compared by reference, which is cheap; an equal text in a new object merely
        // causes one more rebuild.
        if (c.progressValue != gaugeValue || c.progressMax != gaugeMax || !ReferenceEquals(c.progressText, gaugeLabel))
        {
            (gaugeLabel, gaugeValue, gaugeMax) = (c.progressText, c.progressValue, c.progressMax);
            gaugeText = $"{gaugeLabel}:{gaugeValue}/{gaugeMax}";
        }
        TextFont.regularWhite.drawString(g, gaugeText, 115, 31, TextFont.alignCenter);
    }

    /// <summary>The left plate mirrored; its bars grow to the left.</summary>
    void paintDuelOpponentPanel(DrawContext g, Char c)
    {
        int half = GameCanvas.screenWidth / 2, right = half - 23;
        bool own = c == Char.myCharacter();
        // Mirroring brings the bar part to the picture's left end, so the clip begins there. With
        // half at 200 and a picture 200 wide, the picture runs from 60 to 260 and the clip from 58
        // to 153.
        g.setClip(half - DrawContext.getImageWidth(panelFrameImage) + 58, 0, BarPartW, 100);
        g.drawRegion(panelFrameImage, 0, 0, DrawContext.getImageWidth(panelFrameImage), DrawContext.getImageHeight(panelFrameImage),
            DrawContext.TRANS_MIRROR, half + 60, 0, AnchorConst.TOP_RIGHT);
        int hp = barFill(c.hp, c.hpMax, hpBarW), mp = mpFill(c);
        paintRightBar(g, hpTrailImage, barFill(own ? displayedHp : c.hpShown, c.hpMax, hpBarW), right, HpBarY, HpBarH);
        paintRightBar(g, hpImage, hp, right, HpBarY, HpBarH);
        paintRightBar(g, mpTrailImage, own ? barFill(displayedMp, c.mpMax, mpBarW) : mp, right, MpBarY, MpBarH);
        paintRightBar(g, mpImage, mp, right, MpBarY, MpBarH);
        clipToScreen(g);
    }

    static void paintRightBar(DrawContext g, Image? image, int fill, int right, int y, int height)
    {
        if (fill <= 0)
            return;
        // The right edge stays fixed for clip and picture, so a shrinking bar loses its left end:
        // with right at 177, a fill of 33 shows 144 to 177.
        g.setClip(right - fill, y, fill, height);
        g.drawImage(image, right, y, AnchorConst.TOP_RIGHT);
    }

    /// <summary>A small plate for narrow screens during a war.</summary>
    public static void paintCompactPanel(DrawContext g, int x, int y, Char c)
    {
        g.drawImage(compactFrameImage, x, y, 0);
        int barWidth = DrawContext.getImageWidth(compactBarsImage), barHeight = DrawContext.getImageHeight(compactBarsImage) / 2;
        // At least one pixel is drawn, so an empty bar keeps a thin mark and the region never has
        // a width of 0.
        g.drawRegion(compactBarsImage, 0, barHeight, Math.Max(1, barFill(c.hp, c.hpMax, barWidth)), barHeight, 0, x + 3, y + 19, 0);
        g.drawRegion(compactBarsImage, 0, 0, Math.Max(1, barFill(c.mp, c.mpMax, barWidth)), barHeight, 0, x + 3, y + 25, 0);

        // From here x is the middle of the frame for the centred texts, so the bars, which need
        // the left edge, must be painted before.
        x += DrawContext.getImageWidth(compactFrameImage) / 2 + 1;
        TextFont.regularDarkGreen.drawString(g, c.name, x, y + 4, TextFont.alignCenter);
        string focus = c.mobFocus?.getTemplate()?.name ?? c.npcFocus?.npcTemplate?.name ?? c.charFocus?.name ?? "";
        TextFont.regularDarkGreen.drawString(g, focus, x, y + 32, TextFont.alignCenter);
    }
}
