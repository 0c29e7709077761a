/*
 * Leads the player through the first tasks with a tapping hand and a blinking arrow at the
 * screen's edge. On update the target is chosen from the task's step, the map and whatever panel,
 * menu or speech is open, and then the hand is moved through its pause and gesture; paint only
 * draws what the static fields hold. The point is in map or screen pixels depending on inWorld, so
 * code that points at something on the map must set that flag too. The progress flags carry over
 * from task to task until reset.
 */
namespace Quorvane.Game;

/// <summary>The hand that shows a new player where to go or tap next.</summary>
public static class QuestGuidePointer
{
    const int PauseFrames = 50;
    /// <summary>The quest item of the third task.</summary>
    const int QuestItemTemplate = 73;
    const int FlyTextStyle = 7;

    /// <summary>In map pixels when inWorld is set, else on the screen.</summary>
    public static int x, y;
    /// <summary>1 taps and says "double tap"; 0 nudges.</summary>
    public static int tapStyle;
    /// <summary>
    /// Counts the frames of the pause while animating is false, then those of the gesture; it
    /// restarts from 0 at each change.
    /// </summary>
    public static int animTick;
    /// <summary>0: left of the point; 1: mirrored, right of it.</summary>
    public static int handKind;
    public static bool animating;
    /// <summary>How far the second and third task have come.</summary>
    public static bool step2Pending, step2Seen, step3Ready;
    /// <summary>
    /// visible governs the hand and arrowEnabled the edge arrow, so a step can show one without the
    /// other.
    /// </summary>
    public static bool visible, inWorld, pressed, arrowEnabled;

    static Monster? marked;

    public static Image? handImage;

    public static void loadImages() => handImage = GameCanvas.loadImage("/mainImage/myTexture2dbantay.png");

    public static void reset()
    {
        x = y = tapStyle = animTick = handKind = 0;
        animating = step2Pending = step2Seen = step3Ready = false;
        visible = inWorld = pressed = arrowEnabled = false;
        marked = null;
    }

    public static bool isStep(int taskId, int index) => Char.myCharacter().task is { } task && task.id == taskId && task.step == index;

    public static void update()
    {
        // The target must come first, because animate shifts the point chosen here; in the other
        // order a new choice would overwrite the shift before it is painted.
        chooseTarget();
        animate();
    }

    /// <summary>
    /// While style and side hold, the shifts of one gesture cancel out, so a point that isn't
    /// chosen anew ends where it began. With d = 2 a nudge moves by (4, -4) and (-4, 4); a double
    /// tap by (4, -4), (-2, 2), (2, -2), (-2, 2) and (-2, 2).
    /// </summary>
    static void animate()
    {
        if (!animating)
        {
            pressed = false;
            // From 0, 49 calls return here and the 50th starts the gesture.
            if (++animTick < PauseFrames)
                return;
            animTick = 0;
            animating = true;
            return;
        }
        animTick++;
        // the position is chosen anew in each frame, so every shift lasts one frame
        int d = handKind == 0 ? 2 : -2;
        // Both styles press at frame 2. The ends are tested with >= because tapStyle may change in
        // mid-gesture: a tap that turns into a nudge at frame 7 still comes to rest.
        if (animTick == 2)
            press(d);
        else if (tapStyle == 1)
            tap(d);
        else if (animTick >= 4)
            rest(2 * d, 4);
    }

    static void press(int d)
    {
        pressed = true;
        shift(2 * d, -4);
        // Frame 2 comes once in a gesture, so one text covers both presses of a double tap.
        if (tapStyle == 1 && GameCanvas.isTouch && visible)
            GameScreen.startFlyText(TextTable.doubleTap, x, y + 10, 0, 20, FlyTextStyle);
    }

    static void tap(int d)
    {
        // The hand lifts at 4 and 8, presses again at 6 and rests from 10 on; the frames between
        // keep the last state of pressed.
        if (animTick is 4 or 8)
        {
            pressed = false;
            shift(-d, 2);
        }
        else if (animTick == 6)
        {
            pressed = true;
            shift(d, -2);
        }
        else if (animTick >= 10)
        {
            rest(d, 2);
        }
    }

    static void rest(int back, int down)
    {
        animating = pressed = false;
        animTick = 0;
        shift(-back, down);
    }

    static void shift(int dx, int dy)
    {
        x += dx;
        y += dy;
    }

    /// <summary>Where the current task step leads.</summary>
    public static void chooseTarget()
    {
        if (Char.myCharacter().task is not { } task || GameCanvas.currentScreen is not GameScreen)
        {
            hide();
            return;
        }
        // Defaults for this frame; the branches below set only what differs from them.
        handKind = tapStyle = 0;
        visible = arrowEnabled = true;
        inWorld = false;
        if (task.id > 0 && GameCanvas.menu.showing)
            visible = false;
        // Speech or death takes precedence over the step in these tasks. The point is in screen
        // pixels, as inWorld has just been cleared.
        if (task.id is >= 0 and <= 3 && (SpeechPopup.current != null || Char.myCharacter().statusMe == Char.StateDead))
        {
            point(GameCanvas.screenWidth / 2, GameCanvas.screenHeight - 15);
            return;
        }
        // Tasks 2 and 3 are guided only in step 0 and task 9 only in step 2; their other steps
        // fall through to the default and hide hand and arrow.
        switch (task.id)
        {
            case 0: firstTask(task.step); break;
            case 1: secondTask(task.step); break;
            case 2 when task.step == 0: collect(); break;
            case 3 when task.step == 0: bringBack(); break;
            case 9 when task.step == 2: pointAtTopLabel(); break;
            default: hide(); break;
        }
    }

    static void hide() => visible = arrowEnabled = false;

    static void point(int px, int py)
    {
        x = px;
        y = py;
    }

    static void firstTask(int step)
    {
        var panel = GameCanvas.panel;
        // The guarded cases must stand before the shared one. In step 4 an open panel wins over a
        // menu, and with neither the hand goes to the NPC.
        switch (step)
        {
            case 0:
                if (TileMap.waypoints.elementAt(0) is not { } exit)
                    return;
                inWorld = true;
                point(exit.minX - 100, exit.minY + 40);
                break;
            case 1:
                pointAtPopup(0);
                break;
            case 3 when panel.isShown:
                pointIntoPanel(panel);
                break;
            case 4 when panel.isShown:
                pointAtCloseButton(panel);
                break;
            case 4 when GameCanvas.menu.showing:
                point(GameCanvas.screenWidth / 2, GameCanvas.screenHeight - 20);
                break;
            case 2 or 3 or 4 or 5:
                pointAtTaskNpc();
                break;
        }
    }

    static void pointIntoPanel(GamePanel panel)
    {
        // An open menu wins over the panel's list.
        if (GameCanvas.menu.showing)
            point(GameCanvas.menu.menuX + 25, GameCanvas.menu.menuY + 25);
        else if (panel.list is BagList)
            pointAtFirstTab(panel);
        else
            point(panel.listX + panel.listWidth / 2, panel.listY + 20);
    }

    static void pointAtFirstTab(GamePanel panel) => point(panel.tabBarX + 10, panel.tabBarY + 13);

    /// <summary>The map is reached from the panel's first tab.</summary>
    static void pointAtMapButton(GamePanel panel)
    {
        // Asked again in each frame, this leads on tap by tap: another kind of panel is to be
        // closed, another tab of the character panel left for the first, and on the task tab the
        // button itself is shown.
        if (panel.list is TaskTab tab)
            point(tab.buttonX, tab.buttonY);
        else if (panel.type == PanelKind.Character)
            pointAtFirstTab(panel);
        else
            pointAtCloseButton(panel);
    }

    static void pointAtCloseButton(GamePanel panel)
    {
        if (panel.closeButton is { } close)
            point(close.x + 5, close.y + 5);
    }

    static void secondTask(int step)
    {
        // Step 0 leads out through label 0 and then to a monster; step 1 leads back through label
        // 1 and then to the NPC.
        bool home = TileMap.inMapSetC();
        if (step == 0 && home)
            pointAtPopup(0);
        else if (step == 0)
            pointAtMonster();
        else if (step == 1 && home)
            pointAtTaskNpc();
        else if (step == 1)
            pointAtPopup(1);
    }

    static void collect()
    {
        // Being outside these maps counts like having opened the map, and still does after a
        // return.
        if (!TileMap.inMapSetC())
            step2Pending = true;
        var panel = GameCanvas.panel;
        if (!panel.isShown)
            pointWithoutPanel(step2Pending);
        else if (step2Pending)
            pointAtCloseOrHide(panel);
        else
            pointAtMapButton(panel);
        // Comes last, so that it overrides the target chosen above.
        pointAtBeansWhenOutOfMp();
    }

    static void bringBack()
    {
        var panel = GameCanvas.panel;
        if (!panel.isShown)
            pointWithoutPanel(step3Ready);
        else if (step3Ready)
            pointAtCloseOrHide(panel);
        else
            pointAtMapButton(panel);
        pointAtBeansWhenOutOfMp();
    }

    /// <summary>The player has looked at the map: two tasks go on from there.</summary>
    public static void onMapOpened()
    {
        if (isStep(2, 0))
        {
            step2Pending = true;
            GameScreen.infoBubbleA.addInfo(TextTable.goFlashingPoint, 0);
        }
        if (isStep(3, 0))
            step3Ready = true;
    }

    static void pointAtCloseOrHide(GamePanel panel)
    {
        // Tasks 2 and 3 share this flag: once the hand has led on without a panel, an open panel
        // is no longer pointed at.
        if (step2Seen)
            hide();
        else
            pointAtCloseButton(panel);
    }

    static void pointWithoutPanel(bool ready)
    {
        // Until the map has been looked at, the hand shows the menu button, mirrored; returning
        // here also keeps step2Seen unset.
        if (!ready)
        {
            if (GameScreen.getInstance().commandButton is not { } menu)
                return;
            point(menu.x, menu.y + 13);
            handKind = 1;
            return;
        }
        // The right map comes first, then an item already dropped for the player, and a monster
        // only when there is none.
        if (GameScreen.taskMapValue() != TileMap.mapId)
            pointAtPopup(0);
        else if (!pointAtOwnItem())
            pointAtMonster();
        if (step2Pending)
            step2Seen = true;
    }

    static void pointAtBeansWhenOutOfMp()
    {
        if (Char.myCharacter().mp > 0)
            return;
        var screen = GameScreen.getInstance();
        // This corner is in screen pixels, so inWorld must be cleared or paint would subtract the
        // camera from it.
        point(screen.guideCornerX + 5, screen.guideCornerY + 13);
        inWorld = false;
    }

    /// <summary>Only the arrow at the screen edge leads to the exit upward.</summary>
    static void pointAtTopLabel()
    {
        // arrowEnabled stays set, so paint can still draw the arrow while the hand is hidden.
        visible = false;
        for (int i = 0; i < PopupPainter.labels.size(); i++)
        {
            if (PopupPainter.labels.elementAt(i) is not { y: <= 24 } label)
                continue;
            point(label.x + label.w / 2, label.y + 30);
            inWorld = true;
            return;
        }
        hide();
    }

    public static void pointAtPopup(int i)
    {
        if (GameCanvas.panel.isShown || PopupPainter.labels.elementAt(i) is not { } label)
            return;
        point(label.x + label.w / 2, label.y + 30);
        // Without touch, or with the label out of view, the hand is hidden; arrowEnabled is left
        // alone, so the arrow can still show the way.
        visible = label.visible && !label.offScreen && GameCanvas.isTouch;
        tapStyle = handKind = 0;
        inWorld = true;
    }

    public static void pointAtTaskNpc()
    {
        hideBehindPanel();
        if (GameScreen.findTaskNpc() is not { } npc)
            return;
        point(npc.cx, npc.cy);
        handKind = 0;
        inWorld = true;
        tapStyle = GameCanvas.isTouch ? 1 : 0;
    }

    static void hideBehindPanel()
    {
        if (GameCanvas.panel.isShown)
            visible = false;
    }

    /// <summary>
    /// False means that no target was set, and the caller may choose another.
    /// </summary>
    public static bool pointAtOwnItem()
    {
        hideBehindPanel();
        for (int i = 0; i < GameScreen.itemsOnMap.size(); i++)
        {
            // Items of the same template that belong to other players are passed over.
            if (GameScreen.itemsOnMap.elementAt(i) is not { } item || item.template.id != QuestItemTemplate || item.playerId != Char.myCharacter().charId)
                continue;
            tapStyle = 1;
            point(item.x, item.y + 5);
            inWorld = true;
            return true;
        }
        return false;
    }

    /// <summary>Keeps to one monster until it is gone.</summary>
    public static void pointAtMonster()
    {
        tapStyle = 1;
        hideBehindPanel();
        // A monster taken off the map's list is replaced at once, even if its status never changed
        // to gone.
        if (marked == null || !GameScreen.monstersOnMap.contains(marked))
            marked = firstMonster();
        if (marked == null)
            return;
        point(marked.x, marked.y + 5);
        inWorld = true;
        // A monster that is gone is pointed at for this last frame; the next call picks another.
        if (marked.status == Monster.STATUS_GONE)
            marked = null;
    }

    static Monster? firstMonster()
    {
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            if (GameScreen.monstersOnMap.elementAt(i) is { } monster && monster.status != Monster.STATUS_GONE)
                return monster;
        return null;
    }

    public static void paint(DrawContext g)
    {
        var me = Char.myCharacter();
        if (SpeechPopup.modal != null || me.hideArrow || me.isTravelling)
            return;
        // Drawn before the test of visible, since a target may have an arrow but no hand.
        if (arrowEnabled && inWorld)
            paintArrow(g, me);
        // && binds tighter than ||, so an open menu hides the hand only while it slides, as does
        // the panel.
        if (!visible || GameCanvas.menu.showing && GameCanvas.menu.isSliding() || SpeechPopup.scroll != null || Char.awaitingMap || GameCanvas.currentScreen is not GameScreen
            || GameCanvas.panel is { isShown: true, isSliding: true })
            return;

        GameCanvas.resetTranslate(g);
        if (inWorld)
            g.translate(-GameScreen.camX, -GameScreen.camY);
        // Both hands reach 15 pixels from the point: the plain one starts at x - 15, the mirrored
        // one ends at x + 15.
        if (handKind == 0)
            g.drawImage(handImage, x - 15, y, 0);
        else
            g.drawRegion(handImage, 0, 0, 14, 16, DrawContext.TRANS_MIRROR, x + 15, y, DrawContext.ANCHOR_RIGHT | DrawContext.ANCHOR_TOP);
        if (pressed)
            g.drawImage(ItemMap.flareImage, x, y, DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_VCENTER);
        GameCanvas.resetTranslate(g);
    }

    /// <summary>At the edge nearest to a target outside the view; it blinks.</summary>
    static void paintArrow(DrawContext g, Char me)
    {
        // Hidden for ticks 0 to 4 of each ten and shown for 5 to 9.
        if (GameScreen.isOnScreen(x, y) || GameCanvas.gameTick % 10 < 5 || SpeechPopup.current != null || GameCanvas.panel.isShown)
            return;
        GameCanvas.resetTranslate(g);
        // The direction is taken from the player to the target, both in map pixels: a target at
        // 500 with the player at 300 gives 200, to the right.
        GameScreen.paintEdgeArrow(g, x - me.cx, y - me.cy);
    }
}
