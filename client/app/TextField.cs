namespace Quorvane.App;

/// <summary>Single-line text entry.</summary>
public class TextField : IActionListener
{
    public const int INPUT_ANY = 0, INPUT_NUMERIC = 1, INPUT_PASSWORD = 2, INPUT_ALPHANUMERIC = 3;

    public static int caretHeight, caretWidth = 1, blinkDivisor = 5, textMargin = 4, caretHoldFrames = 10;
    public static bool fullKeyboard = true;
    public static TextField? focusedField;
    public static Image? frameImage;
    public static ITouchKeyboard? keyboard;

    public bool isFocused;
    public int x, y, width, height;
    public string text = "";
    public string maskedText = "";
    public string paintedText = "";
    public int caretPos;
    public int maxLength = 500;
    public int offsetX;
    public int inputType;
    public bool showCaret = true;
    public string name = "";
    public CommandButton deleteCommand = null!;
    public bool caretAllowed;

    public void setText(string? s) { }
    public void setInputType(int type) { }
    public void setFocus(bool focus) { }
    public void setFocusNoKeyboard(bool focus) { }
    public void keyPressed(int code) { }
    public void textTyped(string typed) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void perform(int actionId, object? parameter) { }
    public void deleteBeforeCaret() { }
    public void clearText() { }
    public void insertChar(int c) { }
    public void clearKeyboardText() { }
    public void touchHook() { }
    public static void reset() { }
}
