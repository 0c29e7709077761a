namespace Quorvane.Game;

/// <summary>Skill bar, buttons and the lines at the bottom.</summary>
public sealed partial class GameScreen
{
    // ids of the on-screen buttons, for their pressed and hovered looks
    const int ButtonLeftCommand = 1, ButtonAttack = 5, ButtonBean = 10, ButtonFocus = 13, ButtonChat = 15, ButtonInspect = 20;
    const int BeanIcon = 542;

    static readonly string[] numberRowLabels = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "0"];
    static readonly string[] keypadLabels = ["7", "8", "9", "10", "11"];
    static readonly string[] keypadSlotLabels = ["7", "8", "9", "1", "3"];

    /// <summary>The own character lives: the skill bar is shown and can be touched.</summary>
    public static bool ownCharAlive;
    public int selectedSkillSlot = -1, pressedSkillSlot = -1, touchSkillHover = -1;

    /// <summary>The on-screen button under the held pointer, and the one under the mouse; -1 for none.</summary>
    static int pressedButton { get => selectedCommand; set => selectedCommand = value; }
    static int hoveredButton { get => touchedButton; set => touchedButton = value; }

    readonly CachedText beanText = new();
    string rollDigits = "";

    static void resetHud()
    {
        ownCharAlive = false;
        paintReady = true;
        infoPanelMode = 1;
        softKeyPointer = false;
        rightColumnTop = leftColumnTop = ageNoticeEnd = 0;
        serverTimeOffset = 0;
        dragonZone = 0;
        hpBarW = mpBarW = extraBarW = 0;
    }

    // windows and guides that would cover the buttons: none of them exists, so nothing is ever open
    public bool anyOverlayOpen() => false;
    public bool anyHintOpen() => false;

    /// <summary>The bar that the player sees: key skills on a desktop, touch skills on a phone.</summary>
    static Skill?[] shownSkills() => Main.isPC || !GameCanvas.isTouch ? keySkills : touchSkills;

    void paintSkillBar(DrawContext g)
    {
        if (challengeMonster != null)
        {
            paintChallenge(g);
            return;
        }
        if (isFirstTask() || isCoveredByDialog() || ChatInputPopup.getInstance().isOpen)
            return;
        if (!GameCanvas.isTouch)
            paintKeypadBean(g);
        else if (Char.myCharacter().statusMe != Char.StateDead)
            paintTouchBean(g);
        if (ownCharAlive)
            paintSkillSlots(g);
        paintJoystickPad(g);
    }

    /// <summary>Skills and beans come with the second task.</summary>
    static bool isFirstTask() => Char.myCharacter().task is { id: 0 };

    bool isCoveredByDialog() =>
        GameCanvas.currentDialog != null || SpeechPopup.current != null || GameCanvas.menu.showing || GameCanvas.panel.isShown
        || GameCanvas.currentScreen is FormScreen || anyOverlayOpen();

    void paintTouchBean(DrawContext g)
    {
        int x = menuButtonX, y = menuButtonY;
        bool pressed = pressedButton == ButtonBean;
        if (touchLayout == 1 && analogOn != 0)
        {
            paintSlotBean(g, x + skillBarX, y, pressed ? slotSelectedImage : slotFrameImage, 13, 20);
        }
        else if (touchLayout == 1)
        {
            g.drawImage(pressed ? beanCircleImage10 : beanCircleImage, x + 20, y + 14, AnchorConst.VCENTER_HCENTER);
            paintBeanState(g, x + 20, y + 13, 13);
        }
        else
        {
            int top = y - 6 + (analogOn != 0 ? 6 : 0);
            g.drawImage(pressed ? beanSquareImage10 : beanSquareImage, x, top, 0);
            paintBeanState(g, x + 20, top + 19, 16);
        }
    }

    /// <summary>How many there are, and a shade that runs off until the next one may be eaten.</summary>
    void paintBeanState(DrawContext g, int centreX, int centreY, int countRight)
    {
        long left = lastBeanTime + BeanPauseMs - SystemUtil.currentTimeMillis();
        if (left is > 0 and <= BeanPauseMs)
            CooldownShade.overBeans.paint(g, centreX, centreY, left, BeanPauseMs);
        TextFont.boldWhite.drawOverWorld(g, beanText.of(beanCount), centreX + countRight, centreY + 5, TextFont.alignRight);
    }

    void paintKeypadBean(DrawContext g)
    {
        int x = menuButtonX + skillBarX;
        paintSlotBean(g, x, menuButtonY, slotFrameImage, 15, 10);
        if (ownCharAlive)
            paintKeyCap(g, "*", x, menuButtonY - 4);
    }

    static void paintKeyCap(DrawContext g, string key, int x, int y)
    {
        g.setColor(0xAA2C11);
        g.fillRect(x + 2, y, 20, 10);
        TextFont.regularWhite.drawString(g, key, x + 12, y - 2, TextFont.alignCenter);
    }

    void paintSlotBean(DrawContext g, int x, int y, Image? frame, int countY, int coverHeight)
    {
        g.drawImage(frame, x - 1, y - 1, 0);
        IconImageStore.drawIcon(g, BeanIcon, x + 3, y + 3, 0, 0);
        TextFont.numberGrey.drawString(g, beanText.of(beanCount), x + 22, y + countY, TextFont.alignRight);
        if (SystemUtil.currentTimeMillis() - lastBeanTime >= BeanPauseMs)
            return;
        g.setColor(0x298861);
        g.fillRect(x + 3, y + 3, 20, coverHeight);
    }

    void paintSkillSlots(DrawContext g)
    {
        var bar = shownSkills();
        int count = GameCanvas.isTouch && !Main.isPC ? touchSkillCount : bar.Length;
        count = Math.Min(count, skillSlotX.Length);
        var selected = Char.myCharacter().mySkill;
        for (int i = 0; i < count; i++)
        {
            if (bar[i] is not { } skill)
                continue;
            int x = skillBarX + skillSlotX[i], y = skillSlotY[i];
            if (Main.isPC)
                paintSlotKey(g, i, count, x, y);
            else if (!GameCanvas.isTouch)
                paintKeyCap(g, keypadSlotLabels[Math.Min(i, keypadSlotLabels.Length - 1)], x, y - 2);
            g.drawImage(skill == selected ? slotSelectedImage : slotFrameImage, x - 1, y - 1, 0);
            if (skill == selected && touchLayout == 1)
                g.drawRegion(Monster.hpImage, 0, 12, 9, 6, 0, x + 8, y - 7, 0);
            skill.paint(x + 13, y + 13, g);
            if (i == pressedSkillSlot || i == selectedSkillSlot && !anyHintOpen() && GameCanvas.gameTick % 10 > 5)
                g.drawImage(ItemMap.flareImage, x + 13, y + 14, AnchorConst.VCENTER_HCENTER);
        }
    }

    static void paintSlotKey(DrawContext g, int slot, int count, int x, int y)
    {
        string[] labels = TextField.fullKeyboard ? numberRowLabels : keypadLabels;
        if (slot >= labels.Length)
            return;
        y += slot > 4 || count < 6 ? -13 : 27;
        TextFont.boldBrown.drawString(g, labels[slot], x + 14, y, TextFont.alignCenter);
        TextFont.boldWhite.drawString(g, labels[slot], x + 14, y + 1, TextFont.alignCenter);
    }

    /// <summary>The server's picture question and the characters it offers for the answer.</summary>
    void paintChallenge(DrawContext g)
    {
        var me = Char.myCharacter();
        MobCaptcha.paint(g, me.cx, me.cy);
        resetTranslateClip(g);
        if (GameCanvas.menu.showing || GameCanvas.panel.isShown || SpeechPopup.current != null || !GameCanvas.isTouch)
            return;
        int left = (GameCanvas.screenWidth - challengeChars.Length * challengeCellSize) / 2;
        for (int i = 0; i < challengeChars.Length && i < challengeMarks.Length; i++)
        {
            int x = left + challengeCellSize * i + challengeCellSize / 2;
            bool marked = challengeMarks[i] != -1;
            g.drawImage(marked ? challengeCellDoneImage : challengeCellImage, x, GameCanvas.screenHeight - 25, AnchorConst.VCENTER_HCENTER);
            (marked ? TextFont.boldDarkGreen : TextFont.boldBrown)
                .drawString(g, letterText(challengeChars[i]), x, GameCanvas.screenHeight - 30, TextFont.alignCenter);
        }
    }

    static readonly string[] letters = [.. Enumerable.Range(0, 128).Select(c => ((char)c).ToString())];

    static string letterText(char c) => c < letters.Length ? letters[c] : c.ToString();

    static void paintJoystickPad(DrawContext g)
    {
        if (touchLayout == 0 || Char.myCharacter().statusMe == Char.StateDead)
            return;
        bool attack = pressedButton == ButtonAttack;
        g.drawImage(attack ? attackButtonImage5 : attackButtonImage, attackButtonX + 20, attackButtonY + 20, AnchorConst.VCENTER_HCENTER);
        joystick.paint(g);
        bool focus = pressedButton == ButtonFocus;
        g.drawImage(focus ? focusButtonImage13 : focusButtonImage, focusButtonX + 20, focusButtonY + 20, AnchorConst.VCENTER_HCENTER);
    }

    public bool touchButtonsHidden() =>
        !GameCanvas.isTouch || !GameCanvas.isWidthAbove239 && GameCanvas.currentScreen == this
        || ChatInputPopup.getInstance().isOpen || WaitBox.isWaiting || isCoveredByDialog();

    void paintChatButton(DrawContext g)
    {
        if (touchButtonsHidden() || TileMap.inMapSetC() || isDuelView())
            return;
        bool pressed = pressedButton == ButtonChat;
        var image = Main.isPC
            ? pressed || hoveredButton == ButtonChat ? chatButtonImagePC15 : chatButtonImagePC
            : pressed ? charButtonImageAlt : charButtonImage;
        g.drawImage(image, chatButtonX + 17, chatButtonY + DrawContext.offsetY + 17, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Progress to the next power level along the bottom edge, in tenths.</summary>
    static void expBar(DrawContext g)
    {
        int w = GameCanvas.screenWidth, y = GameCanvas.screenHeight - 3;
        g.setColor(0x5A331C);
        g.fillRect(0, y, w, 3);
        g.setColor(0xB97B45);
        g.fillRect(0, y + 1, w, 2);
        g.setColor(0xFFD25A);
        g.fillRect(0, y + 1, barFill(Char.myCharacter().powerProgress, 10000, w), 2);
        g.setColor(0x5A331C);
        for (int k = 1; k <= 9; k++)
            g.fillRect(k * (w / 10), y + 1, 1, 2);
    }

    void paintTicker(DrawContext g)
    {
        if (!tickerStarted || tickerTexts.elementAt(0) is not { } text)
            return;
        int y = GameCanvas.screenHeight - 13;
        g.setClip(0, y, GameCanvas.screenWidth, 15);
        g.fillRect(0, y, GameCanvas.screenWidth, 15, 0, 50);
        TextFont.boldYellow.drawOverWorld(g, text, tickerX, y, TextFont.alignLeft);
        resetTranslateClip(g);
    }

    void paintNumberPopup(DrawContext g)
    {
        if (rollVisible == 0)
            return;
        if (GameCanvas.gameTick != rollPaintTick)
        {
            rollPaintTick = GameCanvas.gameTick;
            rollDigits = string.Join(' ', rollValues);
        }
        string title = TextTable.luckyNumberResult;
        int x = besideMenu, w = Math.Max(95, TextFont.boldBrown.getWidth(title) + 12);
        PopupPainter.paintPopupBox(g, x, 45, w, 35, 0xFFFFFF, false);
        TextFont.boldBrown.drawString(g, title, x + w / 2, 50, TextFont.alignCenter);
        TextFont.boldBrown.drawString(g, rollDigits, x + w / 2, 65, TextFont.alignCenter);
    }

    int rollPaintTick = -1;

    /// <summary>Left, repeated middle and right picture, 15 wide each, cut to clipW.</summary>
    public static void paintThreePartBar(Image? left, Image? middle, Image? right, float x, float y, int width, float clipW, DrawContext g)
    {
        const int Piece = 15;
        g.setClip((int)x, (int)y, (int)clipW, 13);
        for (int k = 1; k <= width / Piece - 2; k++)
            g.drawImage(middle, x + Piece * k, y, 0);
        g.drawImage(left, x, y, 0);
        g.drawImage(middle, x + width - 2 * Piece, y, 0);
        g.drawImage(right, x + width - Piece, y, 0);
        clipToScreen(g);
    }
}
