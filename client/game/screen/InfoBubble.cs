namespace Quorvane.Game;

/// <summary>A bubble that floats beside the player (notices) or in the top right corner (private chat).</summary>
public sealed class InfoBubble
{
    const int ParkedY = -40;
    const int LeaveFrames = 20;
    /// <summary>The height above the player's feet at which the portrait flies.</summary>
    const int PlayerTop = 40;
    const int PortraitBelowBox = 12;

    static InfoBubble? instance;

    /// <summary>For each race: two frames of the speaker's portrait, and the portrait of the race's guide.</summary>
    public readonly int[][] portraitIds = [new int[3], new int[3], new int[3]];
    public readonly InfoBubbleBox box = new();
    /// <summary>1 left of the player or level with it, -1 right of it.</summary>
    public int dir;
    public int frame, frameTicks;
    public int targetY, y, yFrac, targetX, x, xFrac;
    /// <summary>The last message is over and the bubble flies away.</summary>
    public bool leaving;
    public bool enabled = true;
    /// <summary>Frames until the main panel opens its chat view.</summary>
    public int openChatDelay;
    /// <summary>Who gets the reply.</summary>
    public int partnerId;
    public CommandButton? replyCommand;

    public static InfoBubble getInstance() => instance ??= new();
    public static void reset() => instance = null;

    bool isChatBubble => this == GameScreen.infoBubbleB;

    /// <summary>Posts a short notice to the player. Type 0 for nearly all; the text may begin with a colour prefix like "|5|".</summary>
    public void addInfo(string text, int type)
    {
        GameEvents.notice.tell(text);

        var queue = box.messages;
        if (queue.size() > 0 && queue.lastElement().text == text)
            return;
        if (queue.size() > 10)
            for (int i = 0; i < 5; i++)
                queue.removeElementAt(0);
        box.addInfo(text, type, null, false);
        if (queue.size() == 1)
        {
            y = 0;
            x = besidePlayer();
        }
        leaving = false;
    }

    public void addChatInfo(string text, Char sender, bool isHighlighted)
    {
        // a reply that is being written goes where it was meant to go
        if (ChatInputPopup.instance is not { isOpen: true } reply || reply.caption != TextTable.chatPlayer)
            partnerId = sender.charId;
        box.addInfo(text, InfoBubbleBox.TypeChat, sender, isHighlighted);
        leaving = false;
    }

    static int playerX() => Char.myCharacter().cx - GameScreen.camX;

    /// <summary>Behind the player's back.</summary>
    static int besidePlayer() => playerX() - 20 * Char.myCharacter().dir;

    public void update()
    {
        if (box.messages.size() == 0 && y != ParkedY && --box.idleCountdown <= 0)
        {
            box.finish();
            y = ParkedY;
        }
        if (!enabled || isChatBubble && (GameScreen.getInstance().inviteDialog != null || waitsForPanel()))
            return;
        ease();
        if (box.current == null || box.messages.size() == 0)
            return;
        if (!leaving)
            aim();
        stepQueue();
    }

    /// <summary>What somebody has written to the player alone is read once the panel, which hides it, is closed.</summary>
    bool waitsForPanel() => GameCanvas.panel.isShown && box.messages.size() > 0 && box.current is { isHighlighted: true };

    void ease()
    {
        if (targetY != y)
            y += GameScreen.easeStep(4 * (targetY - y), ref yFrac);
        if (targetX != x)
            x += GameScreen.easeStep(4 * (targetX - x), ref xFrac);
        if (++frameTicks == 5)
        {
            frameTicks = 0;
            frame ^= 1;
        }
    }

    void aim()
    {
        if (openChatDelay > 0 && --openChatDelay == 0)
        {
            GameCanvas.panel.openChatView();
            GameCanvas.panel.show();
        }
        if (GameCanvas.gameTick % 3 == 0)
        {
            if (box.current!.sender == null)
                aimAtPlayer();
            else
                aimAtCorner();
        }
        dir = x <= playerX() ? 1 : -1;
    }

    /// <summary>What is said keeps clear of the panel.</summary>
    internal static int leftEdge => GameCanvas.panel is { isShown: true } panel ? panel.x + panel.width : 0;

    void aimAtPlayer()
    {
        targetX = besidePlayer();
        targetX = Math.Max(targetX, leftEdge + 12);
        if (targetX <= 24)
            targetX += box.textWidth / 2;
        if (targetX >= GameCanvas.screenWidth - 24)
            targetX -= box.textWidth / 2;
        targetY = Char.myCharacter().cy - GameScreen.camY - PlayerTop;
        if (box.lines != null)
            targetY = Math.Max(targetY, 12 * box.lines.Length + 22);
    }

    void aimAtCorner()
    {
        int w = GameCanvas.screenWidth, h = GameCanvas.screenHeight;
        bool beside = box.hasRoomBesideButtons();
        targetX = w - box.boxWidth / 2 - (beside ? 60 : 20);
        targetY = box.boxHeight + (beside || w > h || w <= 219 ? 10 : 45);
    }

    void stepQueue()
    {
        var message = box.current!;
        bool last = box.messages.size() == 1;
        if (message.countdownStart > 0)
        {
            if (!tick(message))
                return;
            if (last)
                leaveAtOnce();
            else
                box.showNext();
        }
        else if (++box.shownFrames >= message.time)
        {
            if (last)
                flyAway(message);
            else
                box.showNext();
        }
    }

    /// <summary>Counts tenths of a second; true when they are over.</summary>
    static bool tick(InfoMessage message)
    {
        message.now = SystemUtil.currentTimeMillis();
        if (message.now - message.lastTick >= 100 && message.countdown > 0)
        {
            message.lastTick = message.now;
            message.countdown--;
        }
        return message.countdown == 0;
    }

    void leaveAtOnce()
    {
        leaving = true;
        targetY = ParkedY;
        targetX = besidePlayer();
        box.clear();
        box.shownFrames = 0;
        replyCommand = null;
    }

    void flyAway(InfoMessage message)
    {
        leaving = true;
        targetY = ParkedY;
        if (box.shownFrames == message.time)
            targetX = besidePlayer();
        if (box.shownFrames >= message.time + LeaveFrames)
            box.finish();
    }

    /// <summary>The portrait flies beside the player's head, the box above the name.</summary>
    (int x, int y) noticePlace()
    {
        Char me = Char.myCharacter();
        int lift = me.nameTop() + me.nameLift - PlayerTop - GameScreen.TailGap;
        var place = box.insideView(x, y - lift);
        if (leaving)
            return (place.x, y - lift);
        // at the view's upper edge it would cover the player: there it stands behind the back
        bool isAbove = place.y + box.boxTop + box.boxHeight <= me.cy - me.height - GameScreen.camY;
        return isAbove ? place : box.insideView(x - me.dir * box.boxWidth / 2, place.y);
    }

    public bool canClose() => box.messages.size() > 0 && box.current is { sender: null } && !leaving && isPaintable();

    /// <summary>A tap on the notice closes it.</summary>
    public bool takeTap()
    {
        if (!canClose() || !Sight.isTapFor(this))
            return false;
        var (boxX, boxY) = noticePlace();
        if (!Input.takeTap(boxX + box.boxLeft, boxY + box.boxTop, box.boxWidth, box.boxHeight))
            return false;
        if (!box.showNext())
        {
            box.finish();
            Sight.endPress();
        }
        return true;
    }

    public void paint(DrawContext g)
    {
        if (!isPaintable())
            return;
        GameCanvas.resetTranslate(g);
        if (box.current is { sender: null } && box.messages.size() > 0)
        {
            var (boxX, boxY) = noticePlace();
            box.paint(g, boxX, boxY, dir);
            paintPortrait(g, leaving ? y : Math.Max(y, boxY + box.boxTop + box.boxHeight + PortraitBelowBox));
        }
        else
        {
            box.paint(g, x, y, dir);
            if (canReply() && replyCommand is { } reply)
                paintReply(g, reply);
        }
        GameCanvas.resetTranslate(g);
    }

    /// <summary>The private message is shown together with its reply button; not over a line that is being written.</summary>
    public bool canReply() => replyCommand != null && ChatInputPopup.instance is not { isOpen: true }
        && box.current is { sender: not null, countdown: > 0 } && box.messages.size() > 0 && isPaintable();

    /// <summary>The HUD, which is painted before it, writes nothing under a private message and its button.</summary>
    public void takeRoom()
    {
        if (box.current is { sender: not null } && box.messages.size() > 0 && isPaintable())
            box.takeRoom(x, y, canReply() ? Screen.commandHeight + 4 : 0);
    }

    void paintReply(DrawContext g, CommandButton reply)
    {
        reply.x = x + box.boxLeft + (box.boxWidth - reply.w) / 2 - 10;
        reply.y = y + box.windowBottom + 4;
        reply.paint(g);
    }

    bool isPaintable()
    {
        if (!enabled || !GameScreen.bubblesShown || SpeechPopup.modal != null || Char.awaitingMap)
            return false;
        if (GameCanvas.currentScreen is not (GameScreen or LuckyWheelScreen))
            return false;
        return !isChatBubble
            || !GameScreen.isDuelView() && GameScreen.getInstance().inviteDialog == null && !GameCanvas.panel.isShown;
    }

    /// <summary>Never over its own words, as it would be at the upper edge.</summary>
    void paintPortrait(DrawContext g, int y)
    {
        int race = Math.Clamp(Char.myCharacter().race, 0, portraitIds.Length - 1);
        int bob = GameCanvas.gameTick % 10 > 5 ? 1 : 0;
        IconImageStore.drawIcon(g, portraitIds[race][frame], x, y + 3 + bob,
            dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR, DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_VCENTER);
    }

    public void clear() => box.clear();

    public void resetPortraits()
    {
        foreach (int[] row in portraitIds)
            Array.Clear(row);
    }
}
