namespace Quorvane.App;

// Keys and pointer, as every screen and widget polls them.
public partial class GameCanvas
{
    /// <summary>A press that moves farther is a drag, no tap.</summary>
    const int DragDistance = 9;

    /// <summary>By <see cref="KeySlot"/>.</summary>
    public static bool[] keyPressed = new bool[30], keyHold = new bool[30];
    /// <summary>Code of the last printable key, 0 after any release.</summary>
    public static int lastPrintableKey;

    // the pointer: lists and other widgets below the game see it too
    public static ref bool isPointerDown => ref Pointer.isDown;
    public static ref bool isPointerClick => ref Pointer.isClick;
    public static ref int px => ref Pointer.x;
    public static ref int py => ref Pointer.y;
    /// <summary>Down and not dragged; dragged; used since the last clearing.</summary>
    public static bool isPointerJustDown, isPointerMove, isPointerInUse;
    /// <summary>Where the pointer went down.</summary>
    public static int pxFirst, pyFirst;
    /// <summary>Where the mouse hovers.</summary>
    public static int pxMouse, pyMouse;
    /// <summary>The last four drag positions, a ring.</summary>
    public static (int x, int y)[] dragPoints = new (int, int)[4];
    public static int dragIndex;

    /// <summary>What was typed while no field took it; it opens the game's chat.</summary>
    static string? unclaimedText;

    public void onKeyPressed(int code)
    {
        unclaimedText = null;
        if (code is (>= '0' and <= '9') or (>= 65 and <= 122) or 8 or 10 or 13 or 31 or 32)
            lastPrintableKey = code;
        if (code is -3 or -4 && fieldInUse() is { text: not "" } field)
            field.keyPressed(code == -3 ? TextField.CaretLeft : TextField.CaretRight);
        else if (code != -8 || openChatBox()?.erase() != true)
            mapKeyPress(code);
    }

    /// <summary>Something is written there already: the left and right keys belong to it.</summary>
    public static bool isEditing => fieldInUse() is { text: not "" };

    public void onKeyReleased(int code)
    {
        lastPrintableKey = 0;
        mapKeyRelease(code);
    }

    /// <summary>Where the input method is writing a word. It gets the word, whatever opens meanwhile.</summary>
    static TextField? composingField;

    /// <summary>What the input method makes of the keys so far; nothing when it has ended.</summary>
    public void textComposed(string word)
    {
        composingField?.compose("");
        composingField = word == "" ? null : fieldInUse();
        composingField?.compose(word);
    }

    /// <summary>The input method would go on with a word that is meant for another field, and make letters of a password that it can't take.</summary>
    internal static bool isWordOver => composingField is { } writing && (writing != fieldInUse() || writing.inputType == TextField.INPUT_PASSWORD);

    /// <summary>What the keyboard layout and the input method made of the keys; it goes to the focused text field.</summary>
    public void textTyped(string text)
    {
        var field = composingField ?? fieldInUse();
        textComposed("");
        if (field != null)
            field.type(text);
        else
            unclaimedText = text;
    }

    /// <summary>The field that takes what is typed. What is open over the screen comes before the screen's own fields.</summary>
    internal static TextField? fieldInUse()
    {
        if (currentDialog != null)
            return (currentDialog as InputDialog)?.textField;
        return menu.showing ? null : openChatBox()?.textField ?? TextField.getTypingField();
    }

    /// <summary>The chat line or question over panel and game, when neither dialog nor menu covers it.</summary>
    static ChatInputPopup? openChatBox()
    {
        if (currentDialog != null || menu.showing)
            return null;
        if (panel is { isShown: true, chatInput: { isOpen: true } inPanel })
            return inPanel;
        if (panel2 is { isShown: true, chatInput: { isOpen: true } inSidePanel })
            return inSidePanel;
        return ChatInputPopup.instance is { isOpen: true } chat ? chat : null;
    }

    /// <summary>What the last key typed, when no field took it.</summary>
    public static string? takeUnclaimedText()
    {
        string? text = unclaimedText;
        unclaimedText = null;
        return text;
    }

    static void mapKeyPress(int code)
    {
        if (currentDialog != null)
        {
            currentDialog.keyHook(code);
            lastPrintableKey = 0;
            return;
        }
        currentScreen?.keyHook(code);

        int slot = slotOf(code);
        if (slot < 0)
            return;
        if (isDirectionOrFire(code) && areDirectionsLocked())
        {
            clearKeys();
            return;
        }
        keyHold[slot] = keyPressed[slot] = true;
    }

    static void mapKeyRelease(int code)
    {
        if (slotOf(code) is >= 0 and var slot)
            keyHold[slot] = false;
    }

    /// <summary>-1 for a key without a slot.</summary>
    internal static int slotOf(int code) => code switch
    {
        '0' or '7' or '9' => code - '0',
        >= '1' and <= '8' => takesDigits() ? code - '0' : -1,
        '*' => KeySlot.star,
        '#' => KeySlot.hash,
        -6 or -21 => KeySlot.leftSoft,
        -7 or -22 => KeySlot.rightSoft,
        -8 => KeySlot.clear,
        -26 => KeySlot.tab,
        'q' => KeySlot.letterQ,
        -1 or -38 => KeySlot.up,
        -2 or -39 => KeySlot.down,
        -3 => KeySlot.left,
        -4 => KeySlot.right,
        -5 or 10 => KeySlot.fire,
        _ => -1,
    };

    static bool isDirectionOrFire(int code) => code is (>= -5 and <= -1) or 10 or -38 or -39;

    /// <summary>Most digits are hotkeys of the game and the lucky wheel only.</summary>
    static bool takesDigits() => currentScreen is LuckyWheelScreen || currentScreen is GameScreen && ChatInputPopup.instance is not { isOpen: true };

    /// <summary>They don't steer a hero who is held, but whoever writes needs them to send the line.</summary>
    static bool areDirectionsLocked() => Char.inputLocked && fieldInUse() == null && currentScreen is GameScreen or LuckyWheelScreen;

    public void pointerPressed(int x, int y)
    {
        isPointerInUse = isPointerDown = isPointerJustDown = true;
        isPointerClick = isPointerMove = false;
        (pxFirst, pyFirst) = (px, py) = (x, y);
        Sight.pointerPressed(x, y);
    }

    public void pointerDragged(int x, int y)
    {
        if (!isPointerDown)
            return; // somebody has used the press up
        if (Math.Abs(x - pxFirst) > DragDistance || Math.Abs(y - pyFirst) > DragDistance)
        {
            isPointerDown = isPointerMove = true;
            isPointerJustDown = false;
        }
        (px, py) = (x, y);
        dragIndex = (dragIndex + 1) % dragPoints.Length;
        dragPoints[dragIndex] = (x, y);
    }

    public void pointerReleased(int x, int y)
    {
        isPointerClick = isPointerDown;
        isPointerDown = isPointerMove = false;
        Screen.selectedCommand = -1;
        (px, py) = (x, y);
    }

    public void pointerHover(int x, int y) => (pxMouse, pyMouse) = (x, y);

    public void scrollWheel(int delta)
    {
        if (currentDialog != null)
        {
            (currentDialog as MessageDialog)?.scrollBy(-delta);
        }
        else if (menu.showing)
        {
            PopupMenu.scrollDetails(-delta);
        }
        else if (panel is { isShown: true })
        {
            panel.wheelScroll(delta);
            panel2?.wheelScroll(delta);
        }
    }

    public static void clearKeyPressed()
    {
        Array.Clear(keyPressed);
        isPointerClick = false;
    }

    /// <summary>What was pressed since the last step acts nowhere; what is held stays held.</summary>
    public static void dropKeys()
    {
        Array.Clear(keyPressed);
        lastPrintableKey = 0;
    }

    public static void clearKeyHold() => Array.Clear(keyHold);

    public static void clearKeys()
    {
        clearKeyPressed();
        clearKeyHold();
    }

    /// <summary>The tap that fired a command reaches nothing else.</summary>
    public static void clearAllPointerEvent()
    {
        isPointerJustDown = isPointerClick = isPointerDown = isPointerInUse = false;
        GameScreen.lastTapTime = 0;
        GameScreen.dragging = false;
    }

    /// <summary>The pointer is down or was released in this frame, and lies in the rectangle; edges count.</summary>
    public static bool isPointerHoldIn(int x, int y, int w, int h) => Pointer.isIn(x, y, w, h);

    public static bool isMouseIn(int x, int y, int w, int h) => x <= pxMouse && pxMouse <= x + w && y <= pyMouse && pyMouse <= y + h;

    /// <summary>The map point can be seen on the game screen.</summary>
    public static bool isInGameView(int x, int y) =>
        GameScreen.camX <= x && x <= GameScreen.camX + GameScreen.screenW
        && GameScreen.camY <= y && y <= GameScreen.camY + GameScreen.screenH + 30;

    static void resetInput()
    {
        Array.Clear(keyPressed);
        Array.Clear(keyHold);
        Array.Clear(dragPoints);
        lastPrintableKey = dragIndex = 0;
        isPointerDown = isPointerJustDown = isPointerClick = isPointerMove = isPointerInUse = false;
        px = py = pxFirst = pyFirst = pxMouse = pyMouse = 0;
        unclaimedText = null;
        composingField = null;
    }
}
