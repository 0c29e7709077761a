using System.Text;

namespace Quorvane.App;

/// <summary>Single-line text entry. Its owner places it, passes it the key codes, and reads <see cref="text"/>.</summary>
public class TextField : IActionListener
{
    /// <summary>Any text; numbers (the owner checks them); a password, shown as stars; letters and digits.</summary>
    public const int INPUT_ANY = 0, INPUT_NUMERIC = 1, INPUT_PASSWORD = 2, INPUT_ALPHANUMERIC = 3;

    /// <summary>Key codes.</summary>
    public const int CaretLeft = 14, CaretRight = 15;

    const int DeleteAction = 1000;
    const int PieceWidth = 29, PieceHeight = 27;
    /// <summary>At the right end: a tap there empties the field.</summary>
    const int ClearAreaWidth = 20;
    /// <summary>A longer text of the touch-screen keyboard is not taken over.</summary>
    const int LongestKeyboardText = 39;
    /// <summary>Of a field whose owner sets no other limit.</summary>
    public const int UsualLength = 500;
    public const int textMargin = 8;
    const int CaretWidth = 1;
    // the caret is steady for so many frames after a move, then changes after so many
    const int CaretHoldFrames = 10, BlinkFrames = 5;

    /// <summary>Not a phone's number pad.</summary>
    public static bool fullKeyboard = true;
    public static TextField? focusedField;
    public static Image? frameImage;
    /// <summary>Only phones have one.</summary>
    public static ITouchKeyboard? keyboard;

    // the last field that got the focus, or the first focused one that was updated in a tick, gets what is typed until the next
    static TextField? typingField;
    static int typingTick = -1;

    public bool isFocused;
    public int x, y, width, height;
    public string text = "";
    public int caretPos;
    public int maxLength = UsualLength;
    /// <summary>Horizontal scroll of the text, 0 or negative.</summary>
    public int offsetX;
    public int inputType;
    public bool showCaret = true;
    /// <summary>Shown while the field is empty.</summary>
    public string name = "";
    /// <summary>Owners may show it as a command of theirs.</summary>
    public readonly CommandButton deleteCommand;

    /// <summary>One star for each character of a password.</summary>
    string maskedText = "";
    string composed = "";
    int frameCounter;
    int caretHold = CaretHoldFrames;
    /// <summary>At most one character is deleted per frame.</summary>
    int desktopDeleteGuard;
    string? measuredText;
    int measuredCaret, caretOffset;

    public TextField()
    {
        deleteCommand = new CommandButton(TextTable.clear, this, DeleteAction, null);
        frameImage ??= GameCanvas.loadImage("/mainImage/myTexture2dtf.png");
    }

    public bool isEmpty => text == "" && composed == "";

    /// <summary>The field that the player types into, if any.</summary>
    public static TextField? getTypingField() => typingTick == GameCanvas.gameTick && typingField!.isFocused ? typingField : null;

    public void setText(string? s)
    {
        if (s == null)
            return;
        text = s;
        if (s == "")
            KeyboardOpener.clearShown();
        refreshMask();
        caretPos = s.Length;
        scrollToCaret();
    }

    public void setInputType(int type)
    {
        inputType = type;
        maxLength = UsualLength;
        refreshMask();
    }

    public void setFocus(bool focus)
    {
        isFocused = focus;
        if (focus)
            takeTyping();
        else if (focusedField == this)
            focusedField = null;

        if (focusedField == null || Thread.CurrentThread.Name != Main.mainThreadName)
            return;
        int layout = inputType == INPUT_NUMERIC ? 2 : 1;
        keyboard = KeyboardOpener.open(focusedField.text, layout, false, false, inputType == INPUT_PASSWORD, false, focusedField.name);
        setKeyboardText(focusedField.text);
    }

    public void setFocusNoKeyboard(bool focus)
    {
        isFocused = focus;
        if (!focus)
            return;
        takeTyping();
        setKeyboardText(text);
    }

    void takeTyping()
    {
        focusedField = typingField = this;
        typingTick = GameCanvas.gameTick;
    }

    /// <summary>Keys that edit; what a key types arrives through <see cref="type"/>.</summary>
    public void keyPressed(int code)
    {
        switch (code)
        {
            case -8 when Main.isPC:
                if (desktopDeleteGuard > 0)
                    return;
                desktopDeleteGuard = 1;
                deleteBeforeCaret();
                break;
            case -8 or 8 or 19 or 204:
                deleteBeforeCaret();
                break;
            case CaretLeft when caretPos > 0:
                moveCaret(-lengthBeforeCaret());
                break;
            case CaretRight when caretPos < text.Length:
                moveCaret(char.IsHighSurrogate(text[caretPos]) ? 2 : 1);
                break;
        }
    }

    void moveCaret(int step)
    {
        caretPos += step;
        scrollToCaret();
        caretHold = CaretHoldFrames;
    }

    /// <summary>Takes what the keyboard layout and the input method made of the keys.</summary>
    public void type(string typed)
    {
        foreach (Rune c in typed.EnumerateRunes())
            insertChar(c.Value);
    }

    public void insertChar(int c)
    {
        if (!Rune.IsValid(c) || !isAccepted(c))
            return;
        string added = char.ConvertFromUtf32(c);
        if (caretPos > 0 && VietnameseLetters.compose(text[caretPos - 1], c) is { } toned)
        {
            text = text.Remove(caretPos - 1, 1).Insert(caretPos - 1, toned.ToString());
            scrollToCaret();
        }
        else if (text.Length + added.Length <= maxLength)
        {
            text = text.Insert(caretPos, added);
            caretPos += added.Length;
            refreshMask();
            scrollToCaret();
        }
        setKeyboardText(text);
    }

    bool isAccepted(int c) => inputType switch
    {
        INPUT_ALPHANUMERIC => c <= '~' && char.IsAsciiLetterOrDigit((char)c),
        INPUT_PASSWORD => c is > ' ' and <= '~',
        _ => !Rune.IsControl(new Rune(c)),
    };

    public void deleteBeforeCaret()
    {
        if (caretPos < 1 || text == "")
            return;
        int count = lengthBeforeCaret();
        caretPos -= count;
        text = text.Remove(caretPos, count);
        refreshMask();
        scrollToCaret();
        setKeyboardText(text);
    }

    /// <summary>An emoji takes two places of the text.</summary>
    int lengthBeforeCaret() => caretPos > 1 && char.IsLowSurrogate(text[caretPos - 1]) ? 2 : 1;

    public void clearText()
    {
        text = "";
        caretPos = 0;
        refreshMask();
        scrollToCaret();
        clearKeyboardText();
    }

    public void clearKeyboardText() => setKeyboardText("");

    static void setKeyboardText(string s) => keyboard?.text = s;

    void refreshMask()
    {
        if (inputType == INPUT_PASSWORD && maskedText.Length != text.Length)
            maskedText = new string('*', text.Length);
    }

    string paintedText => inputType == INPUT_PASSWORD ? maskedText : composed == "" ? text : text.Insert(caretPos, composed);

    /// <summary>What an input method is still working on stands at the caret, as far as there is room for it.</summary>
    public void compose(string word)
    {
        composed = word[..Math.Clamp(maxLength - text.Length, 0, word.Length)];
        scrollToCaret();
    }

    /// <summary>Keeps the caret left of the clear icon when the text is longer than the field.</summary>
    void scrollToCaret() => offsetX = Math.Min(0, textWidth() - widthBeforeCaret() - 2);

    /// <summary>Of the part in which text is shown.</summary>
    int textWidth() => width - textMargin - ClearAreaWidth;

    int widthBeforeCaret()
    {
        if (measuredText != paintedText || measuredCaret != caretPos)
        {
            (measuredText, measuredCaret) = (paintedText, caretPos);
            // the added letter makes trailing blanks count
            caretOffset = TextFont.mainFont.getWidth(string.Concat(paintedText.AsSpan(0, Math.Min(caretPos + composed.Length, paintedText.Length)), "a"))
                - TextFont.mainFont.getWidth("a");
        }
        return caretOffset;
    }

    public void update()
    {
        desktopDeleteGuard = Math.Max(0, desktopDeleteGuard - 1);
        if (keyboard != null && focusedField == this && isFocused && keyboard.text.Length <= LongestKeyboardText)
            setText(keyboard.text);
        frameCounter++;
        if (caretHold > 0)
            caretHold--;
        if (GameCanvas.isPointerClick)
            followTap();
        if (isFocused && typingTick != GameCanvas.gameTick)
            (typingField, typingTick) = (this, GameCanvas.gameTick);
    }

    void followTap()
    {
        if (GameCanvas.isPointerHoldIn(x + width - ClearAreaWidth, y, ClearAreaWidth, height))
        {
            clearText();
            isFocused = true;
        }
        else if (GameCanvas.isPointerHoldIn(x, y, width - ClearAreaWidth, height))
        {
            setFocus(true);
        }
        else
        {
            setFocusNoKeyboard(false);
        }
    }

    public void paint(DrawContext g)
    {
        g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
        int textX = x + textMargin + offsetX;
        int textY = y + (height - TextFont.mainFont.getHeight()) / 2 + 2;
        paintFrame(g, isFocused, x, y - 1, width, height + 5, textX, textY, textWidth(), paintedText, name);

        if (isCaretVisible())
        {
            g.setClip(x + textMargin - 2, y + 1, textWidth() + 4, height - 2);
            g.setColor(0x7A1125);
            int before = widthBeforeCaret();
            int caretHeight = Screen.itemHeight + 1;
            g.fillRect(textX + (before > 0 ? before : -2), y + (height - caretHeight) / 2 + 5, CaretWidth, caretHeight);
        }
        GameCanvas.resetTranslate(g);
        if (!isEmpty && GameCanvas.isTouch)
            g.drawImage(GameCanvas.clearIconImage, x + width - 13, y + height / 2 + 3, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Steady for a while after a move, else on for a quarter of the time.</summary>
    bool isCaretVisible() => isFocused && showCaret && (caretHold > 0 || frameCounter / BlinkFrames % 4 == 0);

    public static void paintFrame(DrawContext g, bool focused, int x, int y, int w, int h, int textX, int textY, int textWidth, string? s, string? placeholder)
    {
        int firstPiece = focused ? 3 : 0;
        int right = x + w - PieceWidth;
        paintPiece(g, firstPiece, x, y);
        paintPiece(g, firstPiece + 2, right, y);
        paintPiece(g, firstPiece + 1, right - PieceWidth, y);
        for (int pieceX = x + PieceWidth; pieceX + PieceWidth <= right; pieceX += PieceWidth)
            paintPiece(g, firstPiece + 1, pieceX, y);

        g.setClip(x + textMargin - 1, y + 1, textWidth + 1, h);
        if (!string.IsNullOrEmpty(s))
            TextFont.mainFont.drawString(g, s, textX, textY, TextFont.alignLeft);
        else if (placeholder != null)
            (focused ? TextFont.boldFocus : TextFont.boldUnfocus).drawString(g, placeholder, textX, textY, TextFont.alignLeft);
    }

    static void paintPiece(DrawContext g, int index, int x, int y) =>
        g.drawRegion(frameImage, 0, index * PieceHeight, PieceWidth, PieceHeight, DrawContext.TRANS_NONE, x, y, AnchorConst.TOP_LEFT);

    public void perform(int actionId, object? parameter)
    {
        if (actionId == DeleteAction)
            deleteBeforeCaret();
    }

    public static void reset()
    {
        focusedField = typingField = null;
        typingTick = -1;
        frameImage = null;
        keyboard = null;
    }
}
