namespace Quorvane.Game;

/// <summary>Keys: what they do, in the order in which they are asked.</summary>
public sealed partial class GameScreen
{
    const int RepeatPressMs = 799, StrikePauseMs = 2000;
    const int JumpSpeed = -10;

    /// <summary>0, or from 10 down to 1 while the attack repeats by itself.</summary>
    public int repeatAttackTicks;
    /// <summary>0 when the player has chosen somebody since: the next press is the first one for them.</summary>
    public long lastFirePressTime;
    long lastStrikeTime;
    int lastStrikeX;

    // the server's character challenge; open while challengeMonster is set
    public Monster? challengeMonster;
    public string challengeChars = "", challengeTyped = "";
    /// <summary>For each offered character: 1 under the pointer, else -1.</summary>
    public int[] challengeMarks = [];
    public static int challengeCellSize;
    /// <summary>A letter that is typed for it by mistake may cost the answer.</summary>
    public override object? choices => challengeMonster ?? (object)this;

    static void resetInput()
    {
        challengeCellSize = 0;
        lastTapTime = 0;
        dragging = dragMoved = false;
        attackEngaged = false;
        fireCount = 0;
        chatHistoryOpen = chatInputOpen = false;
        chatHistoryIndex = -1;
        chatLines.removeAllElements();
        selectedZone = 0;
    }

    static bool isHeld(int slot) => GameCanvas.keyHold[slot];

    public override void updateKey()
    {
        int fired = fireCount;
        updateChatHistory();
        if (ChatInputPopup.getInstance() is { isOpen: true } chat)
        {
            forgetTap();
            updateChatBox(chat);
            return;
        }
        // also while the next map is awaited: what is typed after it would act as keys
        if (GameCanvas.lastPrintableKey == 'r' && challengeMonster == null)
        {
            Input.takePrintableKey();
            ChatInputPopup.getInstance().openChat(this, "");
            return;
        }
        if (isInputPaused())
        {
            forgetTap();
            return;
        }
        if (GameCanvas.isTouch)
            updateTouch();
        updateRepeatPress();
        updateCommands();
        var me = Char.myCharacter();
        if (me.currentMovePoint != null && Array.IndexOf(GameCanvas.keyPressed, true) >= 0)
            me.currentMovePoint = null;
        if (Char.inputLocked)
            return;

        if (challengeMonster == null && GameCanvas.lastPrintableKey != 0)
            GameEvents.keyTyped.tell();
        updateShortcuts();
        updateCameraDrag();
        if (!me.isRising)
            updateTap();
        if (me.inspectButton is { } inspect && inspect.isTouched())
            inspect.performAction();
        if (!me.lockMove)
        {
            updateTypedKey();
            if (fireCount == fired)
                updateMovement(me);
            if (GameCanvas.lastPrintableKey != '8' && Input.takeKey(KeySlot.down))
                me.hoverTicks = 0;
        }
        if (fireCount != fired)
            endFormerOrders(me);
    }

    /// <summary>The player has fired: no walk follows the click that chose for whom, and whoever sets out or strikes no longer goes where a held key sent him.</summary>
    void endFormerOrders(Char me)
    {
        if (objectAt(tapX + tapCamX, tapY + tapCamY) != null)
            forgetTap();
        if (me.currentMovePoint != null || me.skillPaint != null || WaitBox.isWaiting)
            GameCanvas.clearKeyHold();
    }

    static bool isInputPaused()
    {
        var me = Char.myCharacter();
        return Controller.holdMessages || me.isTravelling || me.hideArrow || WaitBox.isWaiting;
    }

    /// <summary>A second press of fire within 0.8 seconds keeps the attack going.</summary>
    void updateRepeatPress()
    {
        var me = Char.myCharacter();
        if (GameCanvas.keyPressed[KeySlot.up] || GameCanvas.keyPressed[KeySlot.left] || GameCanvas.keyPressed[KeySlot.right]
            || !Main.isPC && (GameCanvas.keyPressed[1] || GameCanvas.keyPressed[3]))
        {
            endRepeatedAttack();
            attackEngaged = false;
        }
        if (GameCanvas.keyPressed[KeySlot.fire] && !anyOverlayOpen())
        {
            long now = SystemUtil.currentTimeMillis();
            if (repeatAttackTicks != 0 || autoAttackOn)
            {
                endRepeatedAttack();
                GameCanvas.keyPressed[KeySlot.left] = GameCanvas.keyPressed[KeySlot.right] = false;
            }
            else if (now - lastFirePressTime <= RepeatPressMs && hasManaForSkill() && me.hasAttackTarget())
            {
                repeatAttackTicks = 10;
                autoAttackOn = autoAttackAllowed;
                GameCanvas.keyPressed[KeySlot.fire] = false;
                repeatAttack(me);
            }
            lastFirePressTime = now;
        }
    }

    /// <summary>Goes on under a message; a panel or another screen holds it up.</summary>
    void updateRepeatedAttack()
    {
        var me = Char.myCharacter();
        if (GameCanvas.currentScreen != this || GameCanvas.panel.isShown || isInputPaused())
            return;
        if (GameCanvas.gameTick % 5 == 0 && repeatAttackTicks > 0 && me.currentMovePoint == null)
            repeatAttack(me);
        if (repeatAttackTicks > 1)
            repeatAttackTicks--;
    }

    /// <summary>Whoever walks, jumps or leaves strikes no more by itself.</summary>
    public void endRepeatedAttack()
    {
        repeatAttackTicks = 0;
        autoAttackOn = false;
    }

    void repeatAttack(Char me)
    {
        if (me.mySkill is { isCooling: false } skill && !skill.template.isSelf() && me.hasAttackTarget())
            doFire(attackOnly: true);
    }

    /// <summary>Whoever writes neither walks nor looks around.</summary>
    static void updateChatBox(ChatInputPopup chat)
    {
        Input.performBar(chat.left, chat.center, chat.right);
        chat.keyPressed(Input.takePrintableKey());
    }

    void updateCommands()
    {
        Input.performBar(left, center, right);
        if (infoBubbleB.canReply() && infoBubbleB.replyCommand!.isTouched() && Sight.isTapFor(infoBubbleB.box.current!))
            infoBubbleB.replyCommand.performAction();
    }

    /// <summary>Star and space eat a bean; hash and y answer a private message.</summary>
    void updateShortcuts()
    {
        int typed = TextField.fullKeyboard ? GameCanvas.lastPrintableKey : 0;
        if (Input.takeKey(KeySlot.star) || typed == ' ')
        {
            useBean();
            Input.takePrintableKey();
        }
        if (challengeMonster == null && (Input.takeKey(KeySlot.hash) || typed == 'y') && answerMessage())
        {
            Input.takePrintableKey();
        }
    }

    static bool answerMessage()
    {
        if (infoBubbleB.box.messages.size() == 0 || infoBubbleB.box.current?.sender == null)
            return false;
        GameCanvas.panel.openChatView();
        GameCanvas.panel.show();
        return true;
    }

    void updateTypedKey()
    {
        if (GameCanvas.lastPrintableKey == 0)
            return;
        int key = Input.takePrintableKey();
        if (challengeMonster != null)
            typeChallengeChar((char)key);
        else if (!TextField.fullKeyboard)
            ChatInputPopup.getInstance().openChatWithKey(key, this, "");
        else if (pressedSkillKey() is >= 0 and var slot)
            useSkill(keySkills[slot]);
    }

    /// <summary>Keys 1 to 9 and 0 stand for the slots 0 to 9; -1 for none.</summary>
    static int pressedSkillKey()
    {
        for (int i = 0; i < 10; i++)
            if (Input.takeKey((i + 1) % 10))
                return i;
        return -1;
    }

    /// <summary>The answer keeps its length: the new character pushes the oldest one out.</summary>
    internal void typeChallengeChar(char c)
    {
        if (c is '\0' or '\n' or '\r')
            c = '-';
        if (challengeTyped.Length > 0)
            challengeTyped = (challengeTyped[1..] + c).ToUpperInvariant();
        RequestSender.gI().sendChallengeChar(c);
    }

    // on a desktop 1 and 3 are skill keys
    bool isJumpLeftHeld => !Main.isPC && challengeMonster == null && isHeld(1);
    bool isJumpRightHeld => !Main.isPC && challengeMonster == null && isHeld(3);

    void updateMovement(Char me)
    {
        switch (me.statusMe)
        {
            case Char.StateStand: moveStanding(me); break;
            case Char.StateRun: moveRunning(me); break;
            case Char.StateJump: moveJumping(me); break;
            case Char.StateFall: moveFalling(me); break;
            case Char.StateFly: moveFlying(me); break;
            case StateLanding:
                Input.takeKey(KeySlot.fire);
                steer(me, me.runSpeed - 2);
                break;
        }
    }

    const int StateLanding = 7;

    /// <summary>Where the player steers: -1 left, 1 right, 0 nowhere.</summary>
    static int steeredDir => isHeld(KeySlot.left) ? -1 : isHeld(KeySlot.right) ? 1 : 0;

    /// <summary>With keys or stick; it goes before all that moves the character by itself.</summary>
    public static bool isSteering => isHeld(KeySlot.up) || steeredDir != 0 || !Main.isPC && (isHeld(1) || isHeld(3));

    /// <summary>Turns first, then moves; true when it moves.</summary>
    static bool steer(Char me, int speed, int dir)
    {
        if (dir == 0)
            return false;
        if (me.dir != dir)
        {
            attackEngaged = false;
            me.dir = dir;
            return false;
        }
        me.vx = dir * speed;
        me.leavePeopleBehind(dir);
        return true;
    }

    static bool steer(Char me, int speed) => steer(me, speed, steeredDir);

    void moveStanding(Char me)
    {
        if (Input.takeKey(KeySlot.fire))
        {
            me.focusNearest(withPeople: !goesOnStriking());
            if (me.npcFocus == null || !Sight.isKeyForTalk)
                doFire(attackOnly: false);
        }
        else if (isHeld(KeySlot.up))
        {
            jumpWithSpeed(0);
        }
        else if (isJumpLeftHeld)
        {
            me.dir = -1;
            jumpWithSpeed(-4);
        }
        else if (!Main.isPC && challengeMonster == null && isHeld(KeySlot.fire))
        {
            me.dir = 1;
            jumpWithSpeed(4);
        }
        else if (steeredDir != 0)
        {
            attackEngaged = false;
            me.showLink = false;
            if (!steer(me, me.runSpeed))
                return;
            if (me.cx != me.xSent)
                RequestSender.gI().charMove();
            me.statusMe = Char.StateRun;
        }
    }

    /// <summary>Whoever has struck and goes on pressing means no talk with those who stand around, unless the player has led him away from there.</summary>
    bool goesOnStriking()
    {
        const int TwoSteps = 24;
        long now = SystemUtil.currentTimeMillis();
        if (now - lastStrikeTime >= StrikePauseMs || !attackEngaged && Math.Abs(Char.myCharacter().cx - lastStrikeX) > TwoSteps)
            return false;
        lastStrikeTime = now;
        return true;
    }

    void moveRunning(Char me)
    {
        if (Input.takeKey(KeySlot.fire))
        {
            doFire(attackOnly: true);
        }
        else if (isHeld(KeySlot.up))
        {
            jumpWithSpeed(me.vx);
        }
        else if (isJumpRightHeld)
        {
            me.dir = 1;
            jumpWithSpeed(4);
        }
        else if (steer(me, me.runSpeed))
        {
            me.vx += me.speedBonus;
        }
    }

    void moveJumping(Char me)
    {
        attackEngaged = false;
        if (Input.takeKey(KeySlot.fire))
            doFire(attackOnly: true);
        steer(me, me.runSpeed, isJumpLeftHeld ? -1 : isJumpRightHeld ? 1 : steeredDir);
        bool climbs = isHeld(KeySlot.up) || isJumpLeftHeld || isJumpRightHeld;
        if (!climbs || !canRise(me) || me.animTicks > 7 || me.vy < -3)
            return;
        me.animTicks++;
        me.vy = -7;
    }

    void moveFalling(Char me)
    {
        if (Input.takeKey(KeySlot.fire))
            doFire(attackOnly: true);
        if (isHeld(KeySlot.up) && canRise(me))
        {
            climb(me);
        }
        else if (steer(me, me.runSpeed) && ++me.animTicks > 5 && me.vy > 6)
        {
            me.statusMe = Char.StateFly;
            me.animTicks = me.vy = 0;
        }
    }

    void moveFlying(Char me)
    {
        if (Input.takeKey(KeySlot.fire))
            doFire(attackOnly: true);
        if (!canRise(me))
            return;
        if (isHeld(KeySlot.up))
            climb(me);
        else
            steer(me, me.runSpeed + 1);
    }

    static bool canRise(Char me) => me.canFly && me.mp > 0;

    /// <summary>A new leap out of the air.</summary>
    static void climb(Char me)
    {
        attackEngaged = false;
        me.reportFlight();
        leap(me, me.vx);
    }

    static void leap(Char me, int vx)
    {
        me.vy = JumpSpeed;
        me.vx = vx;
        me.statusMe = Char.StateJump;
        me.animTicks = 0;
    }

    public void jumpWithSpeed(int vx)
    {
        var me = Char.myCharacter();
        me.sendMoveIfChanged();
        leap(me, vx);
    }
}
