namespace Quorvane.App;

/// <summary>A box with one text field and two commands: a chat line, or the answer to a prompt, for its listener.</summary>
public class ChatInputPopup : IActionListener
{
    const int SendAction = 8000, DeleteOrCloseAction = 8001;
    const int SendPauseMillis = 1000;

    /// <summary>The one that the game chat and all prompts share; panels have their own.</summary>
    public static ChatInputPopup? instance;

    public readonly TextField textField;
    /// <summary>The shared one belongs to the game's screen: on others, a line that was begun waits until the game is back.</summary>
    public bool isOpen { get => field && (this != instance || GameCanvas.currentScreen is GameScreen); set; }
    public IChatListener? listener;
    public long lastSendTime;
    long lastEraseTime;
    public CommandButton left, right;
    public CommandButton? center;
    /// <summary>They receive the text of a touch-screen keyboard.</summary>
    public CommandButton chatKeyboardCommand, promptKeyboardCommand;
    public int x, y, w, h;
    /// <summary>Addressee of a chat line; shown after the title.</summary>
    public string? caption;
    public string title = "Chat";

    public ChatInputPopup()
    {
        int width = GameCanvas.screenWidth - 26;
        if (Main.isPC)
            width = Math.Min(250, width);
        textField = new TextField
        {
            name = "chat",
            width = width,
            height = Screen.itemHeight + 2,
            x = GameCanvas.screenWidth / 2 - width / 2,
            isFocused = true,
            maxLength = 80,
            showCaret = !Main.isIPhone,
        };
        left = new CommandButton(TextTable.ok, this, SendAction, null);
        right = new CommandButton(TextTable.close, this, DeleteOrCloseAction, null);
        chatKeyboardCommand = new CommandButton { textCallback = onChatKeyboardDone };
        promptKeyboardCommand = new CommandButton { textCallback = onPromptKeyboardDone };
    }

    public static ChatInputPopup getInstance() => instance ??= new();

    /// <summary>Fits box and commands to the field; called after the field has been placed.</summary>
    public void layout()
    {
        int screenW = GameCanvas.screenWidth, screenH = GameCanvas.screenHeight;
        w = textField.width + 20;
        h = textField.height + 26;
        x = screenW / 2 - w / 2;
        y = textField.y - 18;
        if (Main.isPC)
            w = Math.Min(320, w);
        (left.x, right.x) = (screenW / 2 - CommandButton.ButtonWidth - 2, screenW / 2 + 2);
        left.y = right.y = screenH - 30;
        center = null;

        if (GameCanvas.isTouch)
        {
            textField.y -= 5;
            y -= 20;
            h += 30;
        }
    }

    /// <summary>Opens for a prompt. Only chat lines keep a pause between them.</summary>
    public void open(IChatListener listener, string caption)
    {
        lastSendTime = 0;
        open(listener, caption, promptKeyboardCommand);
    }

    /// <summary>Opens for a chat line.</summary>
    public void openChat(IChatListener listener, string caption)
    {
        labelForChat();
        open(listener, caption, chatKeyboardCommand);
    }

    /// <summary>A prompt may have left its title, however it was closed.</summary>
    public void labelForChat() => (title, textField.name) = ("Chat", "chat");

    void open(IChatListener listener, string caption, CommandButton keyboardCommand)
    {
        this.caption = caption;
        this.listener = listener;
        textField.setFocus(true);
        textField.setText("");
        refreshCaptions();
        if (GameCanvas.currentDialog != null)
            return;
        isOpen = true;
        if (!Main.isPC)
            NativeKeyboard.open(title, NativeKeyboard.TEXT, "", keyboardCommand);
    }

    /// <summary>Opens with the first character typed; a key that types nothing opens nothing.</summary>
    public void openChatWithKey(int key, IChatListener listener, string caption)
    {
        labelForChat();
        this.caption = caption;
        textField.type(GameCanvas.takeUnclaimedText() ?? (key >= ' ' ? ((char)key).ToString() : ""));
        refreshCaptions();
        if (textField.text == "" || GameCanvas.currentDialog != null)
            return;
        this.listener = listener;
        textField.isFocused = true;
        isOpen = true;
    }

    public void close()
    {
        textField.setText("");
        isOpen = false;
    }

    public void keyPressed(int key)
    {
        if (isOpen)
            textField.keyPressed(key);
    }

    public void update()
    {
        if (!isOpen)
            return;
        textField.update();
        // a tap beside the field doesn't leave the popup deaf
        textField.isFocused = true;
        if (Main.isPC)
            updateKeys();
        refreshCaptions();
    }

    void updateKeys()
    {
        if (Input.takeKey(KeySlot.fire) && textField.text != "")
            left.performAction();
        if (Input.takeKey(KeySlot.clear))
            right.performAction();
    }

    /// <summary>
    /// The delete key takes a letter at once: input methods erase several in a burst. False when it may close the empty box:
    /// whoever holds or hammers it goes on writing, and the next letters would be hotkeys.
    /// </summary>
    public bool erase()
    {
        const int OwnPress = 500;
        long now = SystemUtil.currentTimeMillis();
        if (textField.text == "" && now - lastEraseTime >= OwnPress)
            return false;
        lastEraseTime = now;
        textField.deleteBeforeCaret();
        return true;
    }

    /// <summary>The right command deletes while there is text, and closes the empty popup.</summary>
    void refreshCaptions()
    {
        left.caption = TextTable.ok;
        right.caption = textField.isEmpty ? TextTable.close : TextTable.clear;
    }

    public void paint(DrawContext g)
    {
        if (!isOpen || Main.isIPhone)
            return;
        if (Main.isWindowsPhone)
            PopupPainter.paintPopupBox(g, 0, textField.y - 5, GameCanvas.screenWidth, h, -1, true);
        else
            PopupPainter.paintPopupBox(g, x, y, w, h, -1, true);
        if (Main.isPC)
        {
            int titleY = textField.y - (GameCanvas.isTouch ? 17 : 12);
            TextFont.boldDarkGreen.drawString(g, shownTitle(), textField.x, titleY, TextFont.alignLeft);
            GameCanvas.framePainter.paintCommandBar(g, left, center, right);
        }
        textField.paint(g);
    }

    /// <summary>Some captions say themselves what the title says.</summary>
    string shownTitle() => caption?.StartsWith(title, StringComparison.Ordinal) == true ? caption : title + caption;

    public void perform(int actionId, object? parameter)
    {
        if (SystemUtil.isDebug)
            DebugLog.log("perform chat " + actionId);
        if (actionId == SendAction)
            send();
        else if (actionId == DeleteOrCloseAction)
            deleteOrClose();
    }

    void send()
    {
        long now = SystemUtil.currentTimeMillis();
        if (listener == null || now - lastSendTime < SendPauseMillis)
            return;
        lastSendTime = now;
        deliver(textField.text);
        textField.clearKeyboardText();
    }

    void deliver(string text)
    {
        listener?.onChatFromMe(text, caption ?? "");
        textField.setText("");
        refreshCaptions();
    }

    void deleteOrClose()
    {
        if (textField.text == "")
            cancel();
        textField.deleteBeforeCaret();
        refreshCaptions();
    }

    /// <summary>Closes with whatever was typed; the listener hears of no text.</summary>
    public void cancel()
    {
        close();
        listener?.onCancelChat();
    }

    public void onChatKeyboardDone(string? text) => deliver(text ?? "");

    public void onPromptKeyboardDone(string? text)
    {
        if (listener != null)
        {
            deliver(text ?? "");
            textField.clearKeyboardText();
            right.performAction();
        }
        isOpen = false;
    }

    public static void reset() => instance = null;
}
