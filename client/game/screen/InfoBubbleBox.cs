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

    /// <summary>Where the tail points, relative to the paint position.</summary>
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
        if (sender != null)
            placeReplyButton();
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
            GameScreen.infoBubbleB.replyCommand = new CommandButton(TextTable.chat, this, 1000, message);
    }

    void placeReplyButton()
    {
        if (GameScreen.infoBubbleB.replyCommand is not { } reply || !hasRoomBesideButtons())
            return;
        reply.x = GameCanvas.screenWidth - boxWidth - 50;
        reply.y = 35;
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
            markedLines = MarkedLine.read(lines);
            chatLines = TextFont.regularWhite.splitFontArray(markedLines[0].text, ChatWrapWidth);
            count = DrawContext.zoomLevel == 1 ? 1 : chatLines.Length;
        }
        else
        {
            lines = TextFont.regularBlack.splitFontArray(message.text, textWidth - 10);
            markedLines = MarkedLine.read(lines);
            count = lines.Length;
        }
        tailDy = 7;
        boxLeft = anchorX - textWidth / 2 - 1;
        boxTop = anchorY - LineHeight * count - anchorLift - 23;
        boxWidth = textWidth + (message.sender == null ? 2 : 32);
        boxHeight = LineHeight * count + (message.sender == null ? 13 : 18);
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

    public void paint(DrawContext g, int x, int y, int dir)
    {
        if (messages.size() == 0 || lines is not { Length: > 0 } || type == TypePersistent || current is not { } message)
            return;
        g.translate(x, y);
        if (message.sender is { } sender)
            paintChat(g, message, sender);
        else
            paintNotice(g, dir);
        g.translate(-x, -y);
    }

    void paintNotice(DrawContext g, int dir)
    {
        PopupPainter.paintPopupBox(g, boxLeft, boxTop, boxWidth, boxHeight, 0xFFFFFF, false);
        g.drawRegion(tailImage, 0, 0, 9, 8, dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR,
            anchorX + (dir == 1 ? -18 : 17), anchorY + tailDy - anchorLift - 18, DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_TOP);
        int top = anchorY + tailDy - anchorLift - 24 - markedLines.Length * LineHeight;
        for (int i = 0; i < markedLines.Length; i++)
        {
            ref readonly MarkedLine line = ref markedLines[i];
            // yellow can't be read on white
            var font = line.colour == 8 ? TextFont.regularBlack : line.font;
            font.drawString(g, line.text, anchorX, top + i * LineHeight, TextFont.alignCenter);
        }
    }

    void paintChat(DrawContext g, InfoMessage message, Char sender)
    {
        int extra = DrawContext.zoomLevel == 1 ? 0 : 10, hint = GameCanvas.isTouch ? 0 : 14;
        int left = boxLeft - 23;
        SystemUtil.paintShade(g, left, boxTop - extra / 2, boxWidth + 15, boxHeight + extra + hint);

        int barY = boxTop + boxHeight + extra / 2 + hint;
        int barWidth = boxWidth + (SystemUtil.clientType == SystemUtil.JAVA ? 28 : 25);
        g.setColor(0x442211);
        g.fillRect(left, barY, barWidth, 2);
        int leftTime = message.countdownStart == 0 ? 0 : Math.Max(0, barWidth * message.countdown / message.countdownStart);
        g.setColor(0x00AAEE);
        g.fillRect(left, barY, leftTime, 2);
        if (message.countdown == 0)
            return;

        sender.paintHeadIcon(g, boxLeft + 5, boxTop + boxHeight / 2, false);
        paintSender(g, message, sender);
        if (!GameCanvas.isTouch)
            TextFont.boldDarkGreen.drawString(g, TextField.fullKeyboard ? "Nhấn Y để chat" : "Nhấn # để chat",
                boxLeft + boxWidth / 2 + 10, boxTop + boxHeight, TextFont.alignCenter);
        paintChatText(g);
    }

    void paintSender(DrawContext g, InfoMessage message, Char sender)
    {
        bool small = DrawContext.zoomLevel == 1;
        var font = message.isHighlighted ? TextFont.regularYellow : TextFont.boldGreen;
        font.drawString(g, sender.name, boxLeft + 12, boxTop + (small ? 3 : -3), TextFont.alignLeft);
        if (sender.nameIcon >= 1)
            IconImageStore.drawIcon(g, sender.nameIcon, boxLeft + 13 + font.getWidth(sender.name), boxTop + (small ? 5 : -1), 0, 0);
    }

    void paintChatText(DrawContext g)
    {
        if (DrawContext.zoomLevel == 1)
        {
            MarqueeText.paint(g, markedLines[0].text, boxLeft + 14, boxTop + boxHeight / 2 + 2, boxWidth - 16, boxHeight, TextFont.regularWhite);
            return;
        }
        for (int i = 0; i < chatLines.Length; i++)
            TextFont.regularWhite.drawString(g, chatLines[i], boxLeft + 12, boxTop + 9 + LineHeight * i, TextFont.alignLeft);
    }

    public void perform(int actionId, object? parameter)
    {
        if (actionId == 1000)
            ChatInputPopup.getInstance().openChat(GameScreen.getInstance(), TextTable.chatPlayer);
    }
}
