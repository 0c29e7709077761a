using Quorvane.Engine;

namespace Quorvane.App;

// From the window's events to the canvas.
public partial class Main
{
    InputEvent? waiting;
    bool pointerHeld;
    float pointerX, pointerY;

    /// <summary>Lists move by 12 pixels for each of these: a notch is one and a half rows.</summary>
    const int ScrollPerNotch = 3;
    // touchpads send parts of a notch
    float unscrolled;

    void pollInput()
    {
        var canvas = GameMidlet.gameCanvas;
        bool pressedNow = false, releasedNow = false, keyedNow = false;
        while (next(out var input))
        {
            // a held key may repeat faster than steps follow each other: what waited for its repeats would come seconds late
            bool isKeyPress = input is { kind: InputKind.keyDown, repeat: false };
            // a tap of the pointer or of a key that is shorter than a step is still seen as press, then release,
            // and a double click during a hitch as two clicks
            if (input.kind is InputKind.pointerUp or InputKind.keyUp && pressedNow || input.kind == InputKind.pointerDown && releasedNow
                || isKeyPress && keyedNow)
            {
                waiting = input;
                break;
            }
            pressedNow |= isKeyPress || input.kind == InputKind.pointerDown;
            releasedNow |= input.kind == InputKind.pointerUp;
            // the first of two keys may open the box for the second
            keyedNow |= isKeyPress && keyCode(input) != 0 && GameCanvas.fieldInUse() == null;
            pass(canvas, input);
        }

        if (pointerHeld)
            canvas.pointerDragged(toCanvasX(), toCanvasY());
        canvas.pointerHover(toCanvasX(), toCanvasY() - DrawContext.offsetY);
        canvas.scrollWheel((int)unscrolled); // what the pointer is on now
        unscrolled -= (int)unscrolled;
    }

    void pass(GameCanvas canvas, in InputEvent input)
    {
        switch (input.kind)
        {
            case InputKind.pointerDown:
                (pointerX, pointerY, pointerHeld) = (input.x, input.y, true);
                canvas.pointerPressed(toCanvasX(), toCanvasY());
                break;
            case InputKind.pointerMove:
                (pointerX, pointerY) = (input.x, input.y);
                break;
            case InputKind.pointerUp:
                (pointerX, pointerY, pointerHeld) = (input.x, input.y, false);
                canvas.pointerReleased(toCanvasX(), toCanvasY());
                break;
            case InputKind.wheel:
                unscrolled += input.wheel * ScrollPerNotch;
                break;
            case InputKind.keyDown:
                Sight.keyPressed(input.key);
                if (input.key == Keys.escape)
                    GameCanvas.keyPressed[KeySlot.escape] = true; // it types nothing, so it has no code
                keyDown(canvas, input);
                if (input.text != null && GameCanvas.fieldInUse() != null)
                    canvas.textTyped(input.text);
                break;
            case InputKind.keyUp when KeyCodeMap.map(input.key) is var code and not 0:
                // without shift, which may have come or gone since the press
                canvas.onKeyReleased(code);
                break;
            case InputKind.composing:
                canvas.textComposed(input.text!);
                endStrayWord();
                break;
            case InputKind.text:
                canvas.textTyped(input.text!);
                break;
            case InputKind.pause or InputKind.resume:
                pause(input.kind == InputKind.pause);
                break;
            case InputKind.quit:
                quit();
                break;
        }
    }

    bool next(out InputEvent input)
    {
        if (waiting is not { } late)
            return window.poll(out input);
        (input, waiting) = (late, null);
        return true;
    }

    static void keyDown(GameCanvas canvas, in InputEvent input)
    {
        int code = keyCode(input);
        // held keys repeat only where the player expects it: in a text. Whoever has deleted all of it doesn't mean to close its box
        if (code != 0 && (!input.repeat || input.key is Keys.backspace or Keys.left or Keys.right && GameCanvas.isEditing))
            canvas.onKeyPressed(code);
    }

    static int keyCode(in InputEvent input) => (input.shift, input.key) switch
    {
        (true, '-') => '_',
        (true, '2') when input.text != "2" => '@', // French digits need shift
        _ => KeyCodeMap.map(input.key),
    };

    int toCanvasX() => (int)(pointerX / DrawContext.zoomLevel);
    int toCanvasY() => DrawContext.offsetY + (int)(pointerY / DrawContext.zoomLevel);

    /// <summary>The input method would eat the hotkeys of the game, so it is off there until a text field is open.</summary>
    static void takeText()
    {
        endStrayWord();
        if (GameCanvas.fieldInUse() is not { } field)
        {
            window.takeText(GameCanvas.currentScreen is not GameScreen);
            return;
        }
        // it would hide a password's letters until the word ends, and make others of them
        bool isOn = field.inputType != TextField.INPUT_PASSWORD || !Window.keysHaveLetters;
        int zoom = DrawContext.zoomLevel;
        window.takeText(isOn, field.x * zoom, field.y * zoom, field.width * zoom, field.height * zoom);
    }

    static void endStrayWord()
    {
        if (GameCanvas.isWordOver)
            window.endWord();
    }
}
