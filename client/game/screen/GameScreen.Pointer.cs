namespace Quorvane.Game;

/// <summary>Mouse and finger: buttons, the skill bar, taps on the map and dragging the camera.</summary>
public sealed partial class GameScreen
{
    const int DoubleTapMs = 300;
    const int DragThreshold = 15;
    const int TouchButtonSize = 34, BigButtonSize = 40;
    /// <summary>A walk that ends so near to the map's side goes through it.</summary>
    const int EdgeWidth = 48;

    /// <summary>When the first of two taps came; 0 while none waits.</summary>
    public static long lastTapTime;
    public static bool dragging, dragMoved;
    public bool tapHitObject;
    public int tapCamX, tapCamY;
    int tapX, tapY;
    public int dragStartX, dragStartY, dragLastX, dragLastY, dragTicks;

    public int walkTargetX, walkTargetY;
    public bool walkGroundFound, walkMarkerOn;
    public int walkMarkerFrame, walkMarkerY, walkMarkerTicks;

    /// <summary>A click on the map waits for a second one. When something covers the map meanwhile, the hero would walk there afterwards.</summary>
    public static void forgetTap() => lastTapTime = 0;

    static bool isPointerOn(int x, int y, int size) => GameCanvas.isPointerHoldIn(x, y, size, size);

    /// <summary>The press belongs to a button: it neither drags the camera nor taps the map.</summary>
    static void keepFromMap() => GameCanvas.isPointerInUse = dragging = false;

    static void endTap()
    {
        Char.myCharacter().currentMovePoint = null;
        GameCanvas.clearAllPointerEvent();
    }

    /// <summary>For what others show on the screen: true when a tap ended there. A press that begins there doesn't reach the map.</summary>
    public static bool takeTap(int x, int y, int w, int h)
    {
        if (!GameCanvas.isPointerHoldIn(x, y, w, h))
            return false;
        keepFromMap();
        if (!Input.isTap)
            return false;
        GameCanvas.clearAllPointerEvent();
        return true;
    }

    void updateTouch()
    {
        if (touchButtonsHidden())
            return;
        pressedButton = -1;
        if (dragMoved)
            return; // whoever looks around presses nothing on the way
        GameEvents.touch.tell();
        if (GameCanvas.isWidthAbove239 && updateButtons())
            return;
        if (challengeMonster != null)
            updateChallengeTouch();
        else if (ownCharAlive && !isCharBusy() && !isFirstTask())
            updateSkillBarTouch();
        if (touchLayout != 0)
            releaseStick();
    }

    /// <summary>True when a button was tapped.</summary>
    bool updateButtons()
    {
        var me = Char.myCharacter();
        if (Input.isTap && GameCanvas.isPointerHoldIn(0, 0, 60, 50))
        {
            me.inspectButton?.performAction();
            endTap();
            panelPointerOn = true;
            panelPointerTicks = 5;
            return true;
        }
        if (infoBubbleA.takeTap())
        {
            endTap();
            return true;
        }
        if (Main.isPC)
            updateHover(me);
        return updateChatButton() || updateInspectButton(me) || updateTouchButtons(me) || updateBeanButton(me);
    }

    void updateHover(Char me)
    {
        hoveredButton = -1;
        bool alive = me.statusMe != Char.StateDead;
        if (!TileMap.inMapSetC() && GameCanvas.isMouseIn(chatButtonX, chatButtonY, TouchButtonSize, TouchButtonSize))
            hoveredButton = ButtonChat;
        else if (alive && GameCanvas.isMouseIn(menuButtonX, menuButtonY, BigButtonSize, BigButtonSize))
            hoveredButton = ButtonBean;
        else if (alive && touchLayout != 0 && GameCanvas.isMouseIn(attackButtonX, attackButtonY, BigButtonSize, BigButtonSize))
            hoveredButton = ButtonAttack;
        else if (left is { } command && GameCanvas.isMouseIn(command.x, command.y, command.w / 2, command.h))
            hoveredButton = ButtonLeftCommand;
    }

    bool updateChatButton()
    {
        if (TileMap.inMapSetC() || !isPointerOn(chatButtonX, chatButtonY, TouchButtonSize))
            return false;
        pressedButton = ButtonChat;
        keepFromMap();
        if (!Input.isTap)
            return false;
        ChatInputPopup.getInstance().openChat(this, "");
        SoundAndOptions.gI().playButton();
        endTap();
        return true;
    }

    static bool updateInspectButton(Char me)
    {
        if (me.inspectButton is not { } button || !isPointerOn(button.x - TouchButtonSize / 2, button.y - TouchButtonSize / 2, TouchButtonSize))
            return false;
        pressedButton = ButtonInspect;
        keepFromMap();
        if (!Input.isTap)
            return false;
        button.performAction();
        return true;
    }

    /// <summary>Attack button, stick and target button of the phone layout.</summary>
    static bool updateTouchButtons(Char me)
    {
        if (touchLayout == 0 || me.statusMe == Char.StateDead)
            return false;
        if (isPointerOn(attackButtonX, attackButtonY, BigButtonSize))
        {
            pressedButton = ButtonAttack;
            if (GameCanvas.isPointerClick)
            {
                GameCanvas.keyPressed[KeySlot.fire] = true;
                GameCanvas.clearAllPointerEvent();
                return true;
            }
        }
        joystick.update();
        if (!isPointerOn(focusButtonX, focusButtonY, TouchButtonSize))
            return false;
        pressedButton = ButtonFocus;
        if (!Input.isTap)
            return false;
        me.findFocus();
        GameCanvas.clearAllPointerEvent();
        return true;
    }

    bool updateBeanButton(Char me)
    {
        int size = touchLayout != 0 ? TouchButtonSize : BigButtonSize;
        if (me.statusMe == Char.StateDead || challengeMonster != null || isFirstTask() || !isPointerOn(menuButtonX, menuButtonY, size))
            return false;
        pressedButton = ButtonBean;
        keepFromMap();
        if (!Input.isTap)
            return false;
        GameCanvas.keyPressed[KeySlot.star] = true;
        GameCanvas.clearAllPointerEvent();
        return true;
    }

    /// <summary>A finger that leaves the stick ends the walk.</summary>
    static void releaseStick()
    {
        if (GameCanvas.isPointerClick && (isHeld(1) || isHeld(3) || isHeld(KeySlot.up) || isHeld(KeySlot.left) || isHeld(KeySlot.right)))
            GameCanvas.isPointerClick = false;
    }

    void updateSkillBarTouch()
    {
        touchSkillHover = -1;
        if (skillSlotX.Length == 0 || !isPointerOnSkills(out bool upperRow))
            return;
        var bar = Main.isPC ? keySkills : touchSkills;
        int slot = (GameCanvas.pxFirst + skillSlotSize / 2 - skillBarX - skillSlotX[0] - 12) / skillSlotSize;
        // a press may have begun beside the bar
        int perRow = Math.Max(1, skillSlotX.Length / 2);
        slot = Math.Min(Math.Clamp(slot, 0, perRow - 1) + (upperRow ? perRow : 0), bar.Length - 1);
        // an empty slot can't be seen, but the map behind it can
        if (bar[slot] is not { } skill)
            return;
        keepFromMap();
        touchSkillHover = slot;
        if (!Input.takeTap())
            return;
        selectedSkillSlot = slot;
        useSkill(skill);
    }

    static bool isPointerOnSkills(out bool upperRow)
    {
        upperRow = false;
        if (isPointerOnRow(0))
            return true;
        upperRow = skillSlotX.Length > 5 && isPointerOnRow(5);
        return upperRow;
    }

    static bool isPointerOnRow(int first)
    {
        int size = skillSlotSize;
        return GameCanvas.isPointerHoldIn(skillBarX + skillSlotX[first] - size / 2 + 12, skillSlotY[first] - size / 2 + 12, 5 * size, size);
    }

    /// <summary>Taps on the characters that the challenge offers.</summary>
    void updateChallengeTouch()
    {
        if (!GameCanvas.isWidthAbove239)
            return;
        int cell = challengeCellSize, width = challengeChars.Length * cell;
        int left = (GameCanvas.screenWidth - width) / 2;
        Array.Fill(challengeMarks, -1);
        if (width == 0 || !GameCanvas.isPointerHoldIn(left, GameCanvas.screenHeight - 40, width, cell))
            return;
        int i = Math.Clamp((GameCanvas.px - left) / cell, 0, Math.Min(challengeChars.Length, challengeMarks.Length) - 1);
        if (i < 0)
            return;
        challengeMarks[i] = 1;
        keepFromMap();
        if (!Input.isTap)
            return;
        typeChallengeChar(challengeChars[i]);
        GameCanvas.clearAllPointerEvent();
    }

    /// <summary>Looks around: the camera follows the pointer until it is let go.</summary>
    void updateCameraDrag()
    {
        if (touchLayout == 1 && joystick.isTracking())
            return;
        var me = Char.myCharacter();
        me.isMainChar = true;
        if (cameraDragOff)
            return;
        if (GameCanvas.isPointerInUse)
            startDrag();
        // a dialog may have taken the release
        if (!GameCanvas.isPointerDown && !GameCanvas.isPointerClick)
            dragging = dragMoved = false;
        if (!dragging)
        {
            GameCanvas.isPointerClick = false; // it began on a button
            return;
        }
        followDrag(me);
        if (!GameCanvas.isPointerClick)
            return;
        // also a drag that came back to where it began is no tap
        if (dragMoved)
            GameCanvas.isPointerClick = false;
        dragging = dragMoved = false;
    }

    void startDrag()
    {
        GameCanvas.isPointerInUse = false;
        dragging = true;
        dragTicks = 0;
        dragStartX = dragLastX = GameCanvas.px;
        dragStartY = dragLastY = GameCanvas.py;
    }

    void followDrag(Char me)
    {
        dragMoved |= Math.Abs(GameCanvas.px - dragStartX) > DragThreshold || Math.Abs(GameCanvas.py - dragStartY) > DragThreshold;
        int dx = GameCanvas.px - dragLastX, dy = GameCanvas.py - dragLastY;
        dragLastX = GameCanvas.px;
        dragLastY = GameCanvas.py;
        dragTicks++;
        if (!dragMoved)
            return;
        me.isMainChar = false;
        dragCamera(dx, dy);
    }

    static void dragCamera(int dx, int dy)
    {
        camX -= damped(dx, camX <= CamMinX - 1 ? CamMinX - camX : camX - camMaxX);
        camY -= damped(dy, camY < 0 ? -camY : camY - camMaxY);
        clampCamera();
        camTargetX = camX;
        camTargetY = camY;
    }

    /// <summary>Beyond the map's edge the camera follows more slowly.</summary>
    static int damped(int step, int overshoot) => overshoot >= 3 ? step / (overshoot / 3) : step;

    /// <summary>One tap chooses or walks, 0.3 seconds later; two taps attack, talk or pick up.</summary>
    void updateTap()
    {
        if (isCharBusy())
            return;
        if (challengeMonster != null && isTapOnChallenge())
            return;
        long now = SystemUtil.currentTimeMillis();
        if (lastTapTime != 0 && now - lastTapTime > DoubleTapMs)
        {
            lastTapTime = 0;
            if (!tapHitObject)
                tapSingle();
        }
        if (!GameCanvas.isPointerClick)
            return;
        GameCanvas.isPointerClick = false;
        tapX = GameCanvas.px;
        tapY = GameCanvas.py;
        // the list of people may lie over a villager, too: he is meant
        if (signAt(tapX + camX, tapY + camY) == null && !isOnVillager(tapX + camX, tapY + camY) && !isOnInfoBubble(tapX, tapY)
            && GameEvents.mapTap.isKept((tapX, tapY)))
        {
            lastTapTime = 0;
            return;
        }
        tapHitObject = tapSelect();
        if (lastTapTime != 0)
        {
            lastTapTime = 0;
            tapDouble();
            return;
        }
        lastTapTime = now;
        tapCamX = camX;
        tapCamY = camY;
    }

    static bool isTapOnChallenge()
    {
        int width = 5 * challengeCellSize;
        return GameCanvas.isPointerHoldIn((GameCanvas.screenWidth - width) / 2, GameCanvas.screenHeight - 40, width, challengeCellSize);
    }

    /// <summary>In a fight between players a peaceful bystander is no target: the tap is a walk.</summary>
    static bool isBystander(Char me, IMapObject target) =>
        me.isPkFlag() && me.charFocus != null && target is Char c && c != me.charFocus && c.typePk != Char.PkHostile && !c.isPkFlag();

    static bool isIgnoredNpc(Char me, IMapObject target) => TileMap.mapId == 51 && target == me.npcFocus;

    /// <summary>Puts what was tapped into focus; true when the tap attacked it.</summary>
    bool tapSelect()
    {
        var me = Char.myCharacter();
        int x = tapX + camX, y = tapY + camY;
        if (objectAt(x, y) is not { } target)
            return false;
        if (isBystander(me, target))
        {
            walkToPoint(x, y);
            return false;
        }
        if (!Main.isPC && (target == me.mobFocus || target == me.itemFocus))
        {
            attackTarget(target);
            return true;
        }
        if (isIgnoredNpc(me, target))
        {
            walkToPoint(x, y);
        }
        else if (!me.isBusyWithSkill())
        {
            me.focusObject(target);
            target.stopMoving();
            lastFirePressTime = 0;
        }
        return false;
    }

    void tapSingle()
    {
        int x = tapX + tapCamX, y = tapY + tapCamY;
        if (!isTapOnExitLabel(x, y) && !isTapOnInfoBubble(x, y))
            walkToPoint(x, y);
    }

    void tapDouble()
    {
        var me = Char.myCharacter();
        int x = tapX + tapCamX, y = tapY + tapCamY;
        if (objectAt(x, y) is not { } target)
        {
            if (!isTapOnExitLabel(x, y) && !isTapOnInfoBubble(x, y))
                walkToPoint(x, y);
            return;
        }
        if (target is Monster monster && !canAttackMonster(monster) || isIgnoredNpc(me, target))
        {
            walkToPoint(x, y);
            return;
        }
        if (isTargetAboveCeiling(target) || challengeMonster != null && target != me.npcFocus)
            return;
        if (isBystander(me, target))
            walkToPoint(x, y);
        else
            attackTarget(target);
    }

    static bool isTapOnExitLabel(int x, int y)
    {
        if (signAt(x, y) is not { } label)
            return false;
        label.fireCountdown = PopupPainter.FireDelay;
        return true;
    }

    /// <summary>The sign at a point of the map.</summary>
    static PopupPainter? signAt(int x, int y)
    {
        for (int i = 0; i < PopupPainter.labels.size(); i++)
        {
            if (PopupPainter.labels.elementAt(i) is not { } label || x < label.x || x > label.x + label.w || y < label.y || y > label.y + label.h)
                continue;
            if (label.y <= 24 && TileMap.inMapSetA() && Char.myCharacter().typePk != 0)
                return null;
            if (label.visible && !label.offScreen)
                return label;
        }
        return null;
    }

    bool isTapOnInfoBubble(int x, int y)
    {
        if (!isOnInfoBubble(x - camX, y - camY))
            return false;
        infoBubbleB.openChatDelay = 10;
        return true;
    }

    bool isOnInfoBubble(int x, int y)
    {
        var bubble = infoBubbleB;
        if (inviteDialog != null || bubble.box.messages.size() == 0 || !Sight.isTapFor(bubble.box.current!))
            return false;
        int left = Math.Abs(bubble.x) + bubble.box.boxLeft, top = Math.Abs(bubble.y) + bubble.box.boxTop;
        return x >= left - 40 && x <= left + 160 && y >= top && y <= top + bubble.box.boxHeight;
    }

    /// <summary>Sends the own character to a tapped point, or to the ground below or above it.</summary>
    public void walkToPoint(int x, int y)
    {
        if (joystick.isTracking())
            return;
        var me = Char.myCharacter();
        y = Math.Max(y, Char.highestFlight());
        if (x > 0 && x < EdgeWidth || x > TileMap.pixelWidth - EdgeWidth && x < TileMap.pixelWidth)
        {
            me.currentMovePoint = new MovePoint(x < EdgeWidth ? 0 : TileMap.pixelWidth, y);
            me.exitButton = null;
            endRepeatedAttack();
            return;
        }
        // also a tap right below: who hovers comes down
        me.hoverTicks = 0;
        if (Math.Abs(x - me.cx) < 12 && y > me.cy)
            return;

        int tapped = y;
        walkGroundFound = findGround(x, ref y, canRise(me) ? 0 : 1000);
        y = surfaceAbove(x, y);
        walkTargetX = x;
        walkTargetY = y;
        walkMarkerOn = true;
        walkMarkerY = walkGroundFound ? Math.Min(tapped, y) : 30;
        walkMarkerFrame = 0;
        walkMarkerTicks = 30;
        if (!walkGroundFound && y < me.cy - 50)
            me.hoverTicks = 20;
        endRepeatedAttack();
        if (me.showLink)
            me.clearLink();
        me.currentMovePoint = new MovePoint(x, y);
        me.dir = me.cx - x < 1 ? 1 : -1;
        me.exitButton = null;
        attackEngaged = false;
    }

    /// <summary>A point inside the earth means the place above it; the rock of a cave's roof has none.</summary>
    static int surfaceAbove(int x, int y)
    {
        int top = y;
        while (TileMap.hasFlagsAt(x, top, TileMap.GROUND) && TileMap.hasFlagsAt(x, top - TileMap.tileSize, TileMap.GROUND))
            top -= TileMap.tileSize;
        return top >= TileMap.tileSize ? top : y;
    }

    /// <summary>Who can't fly looks deep below the point; then the surface is sought upward.</summary>
    static bool findGround(int x, ref int y, int depth)
    {
        const int Tile = TileMap.tileSize;
        bool found = false;
        int start = y;
        for (int offset = 0; offset < depth + 60 && start + offset < TileMap.pixelHeight - Tile; offset += Tile)
        {
            if (!TileMap.hasFlagsAt(x, start + offset, TileMap.GROUND))
                continue;
            y = TileMap.snapToTile(start + offset);
            found = true;
            break;
        }
        start = y;
        for (int offset = 0; offset < depth + 40; offset += Tile)
        {
            if (!TileMap.hasFlagsAt(x, start - offset, TileMap.GROUND))
                continue;
            y = TileMap.snapToTile(start - offset);
            return true;
        }
        return found;
    }
}
