namespace Quorvane.Game;

/// <summary>A queue of messages and the speech bubble that shows the first of them.</summary>
public sealed class InfoBubbleBox : IActionListener
{
    const int LineHeight = 12;
    const int ChatWrapWidth = 120;
    const int MaxQueued = 10;
    const int ShortestTime = 70;
    const int IdleFrames = 200;
    public const int TypeNotice = 0, TypePersistent = 1, TypeChat = 3;
    public const int PersistentTime = 10_000_000;

    static Image? tail;
    public static Image? tailImage => tail ??= GameCanvas.loadImage("/mainImage/myTexture2dgocnhon.png");

    public readonly ObjectList<InfoMessage> messages = new();
    /// <summary>The message shown; the first of the queue once laid out.</summary>
    public InfoMessage? current;
    public int textWidth = 100, tailDy;
    public string[]? lines;
    MarkedLine[] markedLines = [];
    string[] chatLines = [];

    /// <summary>Relative to the paint position: the text's middle, the height above which the bubble stands, and how much higher it is lifted.</summary>
    public int anchorX, anchorY, anchorLift;
    public int shownFrames, idleCountdown;
    /// <summary>Of the message added last.</summary>
    public int type;
    public int boxLeft, boxTop, boxWidth, boxHeight;

    public static void reset() => tail = null;

    public void addInfo(string text, int type, Char? sender, bool isHighlighted)
    {
        this.type = type;
        if (messages.size() > MaxQueued)
            messages.removeElementAt(0);

        var message = new InfoMessage(text) { time = Math.Max(ShortestTime, type == TypeNotice ? text.Length : 20) };
        if (type == TypeChat)
        {
            message.time = 300;
            message.lastTick = SystemUtil.currentTimeMillis();
            message.countdown = message.countdownStart = Math.Clamp(4 * text.Length, 30, 200);
        }
        else if (type == TypePersistent)
        {
            message.time = PersistentTime;
        }

        if (sender == null)
            messages.addElement(message);
        else
            addPrivate(message, sender, isHighlighted);

        if (messages.size() == 1)
        {
            current = messages.firstElement();
            layout();
        }
    }

    void addPrivate(InfoMessage message, Char sender, bool isHighlighted)
    {
        message.sender = sender;
        message.isHighlighted = isHighlighted;
        GameCanvas.panel.addChatLine(message);
        if (!GameCanvas.panel.chatViewToggle)
            return;
        messages.addElement(message);
        if (GameCanvas.isTouch)
            GameScreen.infoBubbleB.replyCommand = sender.charId == Char.myCharacter().charId ? null // the player's own line to the world
                : new CommandButton(TextTable.chat, this, 1000, message);
    }

    /// <summary>The chat window fits left of the buttons in the top right corner.</summary>
    public bool hasRoomBesideButtons() => GameCanvas.screenWidth - 50 > boxWidth + 155;

    /// <summary>Wraps the current message and sizes the box.</summary>
    public void layout()
    {
        if (current is not { } message)
            return;
        textWidth = GameCanvas.screenWidth == 128 ? 128 : 100;
        int count;
        if (message.sender != null)
        {
            lines = [message.text];
            markedLines = MarkedLine.read(lines, mayCountDown: false);
            chatLines = TextFont.regularBlack.splitFontArray(markedLines[0].text, ChatWrapWidth);
            if (chatLines.Length > mostLines) // the panel's list has the rest
                chatLines = [.. chatLines[..(mostLines - 1)], "..."];
            count = DrawContext.zoomLevel == 1 ? 1 : chatLines.Length;
        }
        else
        {
            lines = takePage(message);
            markedLines = MarkedLine.read(lines, mayCountDown: false);
            count = lines.Length;
        }
        tailDy = 7;
        boxLeft = anchorX - textWidth / 2 - 1;
        boxTop = anchorY - LineHeight * count - anchorLift - 23;
        boxWidth = textWidth + (message.sender == null ? 2 : 32);
        boxHeight = LineHeight * count + (message.sender == null ? 13 : 18);
    }

    /// <summary>Nothing that is said hides more than half of the game.</summary>
    static int mostLines => GameCanvas.screenHeight / 2 / LineHeight;

    /// <summary>A long one gets a wider box, and what still doesn't fit follows as the next message.</summary>
    string[] takePage(InfoMessage message)
    {
        int most = mostLines;
        string[] wrapped = TextFont.regularBlack.splitFontArray(message.text, textWidth - 10);
        while (wrapped.Length > most && textWidth < GameCanvas.screenWidth - 60)
        {
            textWidth += 50;
            wrapped = TextFont.regularBlack.splitFontArray(message.text, textWidth - 10);
        }
        if (wrapped.Length <= most)
            return TextFont.regularBlack.splitEvenly(message.text, textWidth - 10);

        string rest = string.Join('\n', wrapped[most..]);
        messages.insertElementAt(new InfoMessage(rest) { time = readingTime(rest) }, 1);
        message.time = readingTime(message.text) - rest.Length;
        return wrapped[..most];
    }

    static int readingTime(string text) => Math.Max(ShortestTime, text.Length);

    /// <summary>Where the box is wholly in the view, and under no button at its sides, as near to the place as can be.</summary>
    public (int x, int y) insideView(int x, int y)
    {
        y = Math.Max(y, 1 - boxTop);
        int top = y + boxTop, left = Math.Max(InfoBubble.leftEdge, GameScreen.getInstance().freeLeft(top, boxHeight));
        return (Math.Max(left + 1 - boxLeft, Math.Min(x, GameScreen.freeRight(top, boxHeight) - boxLeft - boxWidth)), y);
    }

    /// <summary>The first message is over; the next one, if any, is laid out.</summary>
    public bool showNext()
    {
        shownFrames = 0;
        messages.removeElementAt(0);
        if (messages.size() == 0)
            return false;
        current = messages.firstElement();
        layout();
        return true;
    }

    /// <summary>The step of a character's own bubble: its last text vanishes at once.</summary>
    public void update()
    {
        if (messages.size() == 0 || current is not { countdown: 0 } message)
            return;
        if (++shownFrames >= message.time)
            showNext();
    }

    public void clear()
    {
        lines = null;
        messages.removeAllElements();
    }

    /// <summary>Empties the box and waits before it is parked again.</summary>
    public void finish()
    {
        clear();
        shownFrames = 0;
        idleCountdown = IdleFrames;
    }

    /// <param name="aside">how far right of its speaker the place already is</param>
    public void paint(DrawContext g, int x, int y, int dir, int aside = 0)
    {
        if (messages.size() == 0 || lines is not { Length: > 0 } || type == TypePersistent || current is not { } message)
            return;
        if (message.sender == null)
        {
            var wanted = new Box(g.getTranslateX() + x + boxLeft, g.getTranslateY() + y + boxTop, boxWidth, boxHeight);
            Box free = BubbleRoom.roomFor(wanted);
            int shift = free.left - wanted.left;
            (x, y, aside) = (x + shift, y + free.top - wanted.top, aside + shift);
        }
        g.translate(x, y);
        if (message.sender is { } sender)
            paintChat(g, message, sender);
        else
            paintNotice(g, dir, aside);
        g.translate(-x, -y);
    }

    /// <summary>The tail stays as near to the speaker as the box allows.</summary>
    void paintNotice(DrawContext g, int dir, int aside)
    {
        const int cornerRoom = 9;
        int tailX = Math.Clamp(anchorX + (dir == 1 ? -18 : 17) - aside, boxLeft + cornerRoom, boxLeft + boxWidth - cornerRoom);
        PopupPainter.paintPopupBox(g, boxLeft, boxTop, boxWidth, boxHeight, 0xFFFFFF, false);
        g.drawRegion(tailImage, 0, 0, 9, 8, dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR,
            tailX, anchorY + tailDy - anchorLift - 18, DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_TOP);
        int top = anchorY + tailDy - anchorLift - 24 - markedLines.Length * LineHeight;
        for (int i = 0; i < markedLines.Length; i++)
        {
            ref readonly MarkedLine line = ref markedLines[i];
            // yellow can't be read on white
            var font = line.colour == 8 ? TextFont.regularBlack : line.font;
            font.drawString(g, line.text, anchorX, top + i * LineHeight, TextFont.alignCenter);
        }
    }

    /// <summary>Size of the chat window without its time bar.</summary>
    int windowLeft => boxLeft - 23;
    int windowWidth => boxWidth + 25;
    /// <summary>Where the bar of the remaining time lies; a reply button may stand below it.</summary>
    public int windowBottom => boxTop + boxHeight + (DrawContext.zoomLevel == 1 ? 0 : 5) + (GameCanvas.isTouch ? 0 : 14);

    int windowTop => boxTop - (DrawContext.zoomLevel == 1 ? 0 : 5);

    public void takeRoom(int x, int y, int below) =>
        BubbleRoom.take(x + windowLeft, y + windowTop, windowWidth, windowBottom - windowTop + 2 + below);

    void paintChat(DrawContext g, InfoMessage message, Char sender)
    {
        PopupPainter.paintPopupBox(g, windowLeft, windowTop, windowWidth, windowBottom - windowTop, 0, true);
        g.setColor(0x442211);
        g.fillRect(windowLeft, windowBottom, windowWidth, 2);
        g.setColor(0x00AAEE);
        g.fillRect(windowLeft, windowBottom, GameScreen.barFill(message.countdown, message.countdownStart, windowWidth), 2);
        if (message.countdown == 0)
            return;

        sender.paintHeadIcon(g, boxLeft + 9, boxTop + boxHeight / 2, false);
        paintSender(g, message, sender);
        if (!GameCanvas.isTouch)
            TextFont.boldDarkGreen.drawString(g, TextField.fullKeyboard ? "Nhấn Y để chat" : "Nhấn # để chat",
                boxLeft + boxWidth / 2 + 10, boxTop + boxHeight, TextFont.alignCenter);
        paintChatText(g);
    }

    void paintSender(DrawContext g, InfoMessage message, Char sender)
    {
        var font = message.isHighlighted ? TextFont.boldRed : TextFont.boldDarkGreen;
        font.drawString(g, sender.name, boxLeft + 12, boxTop + 1, TextFont.alignLeft);
        if (sender.nameIcon >= 1)
            IconImageStore.drawIcon(g, sender.nameIcon, boxLeft + 13 + font.getWidth(sender.name), boxTop + 3, 0, 0);
    }

    // black: the window is sand-coloured
    void paintChatText(DrawContext g)
    {
        if (DrawContext.zoomLevel == 1)
        {
            MarqueeText.paint(g, markedLines[0].text, boxLeft + 14, boxTop + boxHeight / 2 + 2, boxWidth - 16, boxHeight, TextFont.regularBlack);
            return;
        }
        for (int i = 0; i < chatLines.Length; i++)
            TextFont.regularBlack.drawString(g, chatLines[i], boxLeft + 12, boxTop + 13 + LineHeight * i, TextFont.alignLeft);
    }

    public void perform(int actionId, object? parameter)
    {
        if (actionId != 1000)
            return;
        // others may have written since
        if (current?.sender is { } shown)
            GameScreen.infoBubbleB.partnerId = shown.charId;
        ChatInputPopup.getInstance().openChat(GameScreen.getInstance(), TextTable.chatPlayer);
    }
}
