using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

public sealed unsafe partial class Window
{
    /// <summary>The keyboard layout and the input method turn keys into text.</summary>
    public bool takesText { get; private set; }
    /// <summary>In the window, which the player may resize meanwhile.</summary>
    (int x, int y, int w, int h) textPlace;
    /// <summary>Presses that came before the text was taken, and still wait.</summary>
    int keysWithoutText;
    /// <summary>The left button is down, as far as the game has heard.</summary>
    bool isPressed;

    /// <summary>While on, keys also arrive as text; the input method opens its list beside the given place of the picture.</summary>
    public void takeText(bool on, int x = 0, int y = 0, int w = 0, int h = 0)
    {
        if (on)
            placeText(x, y, w, h);

        if (on == takesText)
            return;
        takesText = on;
        if (!on)
        {
            SDL_StopTextInput(window);
            return;
        }
        lentKeys.Clear();
        const uint KeyDown = (uint)SDL_EventType.SDL_EVENT_KEY_DOWN;
        keysWithoutText = SDL_PeepEvents(null, 0, SDL_EventAction.SDL_PEEKEVENT, KeyDown, KeyDown);
        SDL_StartTextInput(window);
    }

    void placeText(int x, int y, int w, int h)
    {
        var (left, top) = toWindow(x, y);
        var (right, bottom) = toWindow(x + w, y + h);
        var area = new SDL_Rect { x = (int)left, y = (int)top, w = (int)(right - left), h = (int)(bottom - top) };
        if (textPlace == (area.x, area.y, area.w, area.h))
            return;
        textPlace = (area.x, area.y, area.w, area.h);
        SDL_SetTextInputArea(window, &area, 0);
    }

    /// <summary>On X11 SDL never hears of a button that was let go over another window, and swallows the next press.</summary>
    bool isReleaseMissed => isPressed && (SDL_GetGlobalMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) == 0;

    bool pollSystem(out InputEvent input)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            input = translate(e);
            if (input.kind == InputKind.pointerUp && !isPressed)
            {
                SDL_PushEvent(&e); // the press was swallowed: both come now
                input = input with { kind = InputKind.pointerDown };
            }
            if (input.kind is InputKind.pointerDown or InputKind.pointerUp)
                isPressed = input.kind == InputKind.pointerDown;
            if (input.kind != InputKind.none)
                return true;
        }
        input = default;
        return false;
    }

    /// <summary>Does as if the player did it: the event takes the whole way through the window system's queue.</summary>
    public void push(in InputEvent input)
    {
        SDL_Event e = default;
        switch (input.kind)
        {
            case InputKind.pointerDown or InputKind.pointerUp:
                e.type = (uint)(input.kind == InputKind.pointerDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
                e.button.button = (byte)SDLButton.SDL_BUTTON_LEFT;
                (e.button.x, e.button.y) = toWindow(input.x, input.y);
                break;
            case InputKind.pointerMove:
                e.type = (uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION;
                (e.motion.x, e.motion.y) = toWindow(input.x, input.y);
                break;
            case InputKind.wheel:
                e.type = (uint)SDL_EventType.SDL_EVENT_MOUSE_WHEEL;
                e.wheel.y = input.wheel;
                break;
            case InputKind.keyDown or InputKind.keyUp:
                e.type = (uint)(input.kind == InputKind.keyDown ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP);
                e.key.key = toKeycode(input.key);
                if (input.text != null)
                    e.key.scancode = SDL_GetScancodeFromKey(e.key.key, null);
                e.key.mod = input.shift ? SDL_Keymod.SDL_KMOD_LSHIFT : 0;
                e.key.repeat = input.repeat;
                break;
            case InputKind.text:
                e.type = (uint)SDL_EventType.SDL_EVENT_TEXT_INPUT;
                e.text.text = keep(input.text);
                break;
            case InputKind.composing:
                e.type = (uint)SDL_EventType.SDL_EVENT_TEXT_EDITING;
                e.edit.text = keep(input.text);
                break;
            case InputKind.leave:
                e.type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST;
                break;
            case InputKind.quit:
                e.type = (uint)SDL_EventType.SDL_EVENT_QUIT;
                break;
            default:
                return;
        }
        SDL_PushEvent(&e);
    }

    // SDL frees no text that others push, so the few pushed texts (of tests) are kept
    readonly List<IntPtr> pushedTexts = [];

    byte* keep(string? text)
    {
        var bytes = Marshal.StringToCoTaskMemUTF8(text ?? "");
        pushedTexts.Add(bytes);
        return (byte*)bytes;
    }

    InputEvent translate(in SDL_Event e) => (SDL_EventType)e.type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT => at(InputKind.pointerDown, e.button.x, e.button.y),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT => at(InputKind.pointerUp, e.button.x, e.button.y),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when isReleaseMissed => new InputEvent(InputKind.pointerUp) { x = -width, y = -height }, // on nothing
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => at(InputKind.pointerMove, e.motion.x, e.motion.y),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new InputEvent(InputKind.wheel) { wheel = e.wheel.y },
        SDL_EventType.SDL_EVENT_KEY_DOWN => key(InputKind.keyDown, e.key) with { text = takesText && keysWithoutText-- <= 0 ? null : textOf(e.key) },
        SDL_EventType.SDL_EVENT_KEY_UP => key(InputKind.keyUp, e.key),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new InputEvent(InputKind.text) { text = e.text.GetText() },
        SDL_EventType.SDL_EVENT_TEXT_EDITING => new InputEvent(InputKind.composing) { text = Marshal.PtrToStringUTF8((nint)e.edit.text) ?? "" },
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => new InputEvent(InputKind.leave),
        SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND => new InputEvent(InputKind.pause),
        SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND => new InputEvent(InputKind.resume),
        SDL_EventType.SDL_EVENT_QUIT => new InputEvent(InputKind.quit),
        _ => default,
    };

    static InputEvent key(InputKind kind, in SDL_KeyboardEvent e) => new(kind)
    {
        key = fromKeycode(e.key, e.scancode), shift = (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, repeat = e.repeat,
    };

    /// <summary>Keys tell all their letters also while no text is taken. Elsewhere, or of a dead key with its accent, the system alone knows them.</summary>
    public static bool keysHaveLetters => OperatingSystem.IsLinux() && !hasDeadKeys;

    static bool hasDeadKeys
    {
        get
        {
            for (var position = SDL_Scancode.SDL_SCANCODE_A; position <= SDL_Scancode.SDL_SCANCODE_SLASH; position++)
                if (position is < SDL_Scancode.SDL_SCANCODE_RETURN or > SDL_Scancode.SDL_SCANCODE_SPACE && (isDead(position, 0) || isDead(position, SDL_Keymod.SDL_KMOD_LSHIFT)))
                    return true;
            return false;
        }
    }

    static bool isDead(SDL_Scancode position, SDL_Keymod modifiers) => ((uint)SDL_GetKeyFromScancode(position, modifiers, false) & SDLK_SCANCODE_MASK) != 0;

    static string? textOf(in SDL_KeyboardEvent e)
    {
        if ((e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI)) != 0)
            return null;
        var code = SDL_GetKeyFromScancode(e.scancode, e.mod, false);
        if (SDL_GetKeyName(code) is ['K', 'e', 'y', 'p', 'a', 'd', ' ', var sign])
            return (e.mod & SDL_Keymod.SDL_KMOD_NUM) != 0 || sign is '/' or '*' or '-' or '+' ? sign.ToString() : null;
        return (int)code is >= ' ' and < 0x10000 and not 127 and var c ? ((char)c).ToString() : null;
    }

    InputEvent at(InputKind kind, float windowX, float windowY)
    {
        var place = pictureInWindow();
        float density = SDL_GetWindowPixelDensity(window);
        return new InputEvent(kind)
        {
            x = (windowX * density - place.x) * width / place.w,
            y = (windowY * density - place.y) * height / place.h,
        };
    }

    (float x, float y) toWindow(float x, float y)
    {
        var place = pictureInWindow();
        float density = SDL_GetWindowPixelDensity(window);
        return ((x * place.w / width + place.x) / density, (y * place.h / height + place.y) / density);
    }

    static readonly (SDL_Keycode sdl, int key)[] specialKeys =
    [
        (SDL_Keycode.SDLK_UP, Keys.up), (SDL_Keycode.SDLK_DOWN, Keys.down),
        (SDL_Keycode.SDLK_LEFT, Keys.left), (SDL_Keycode.SDLK_RIGHT, Keys.right),
    ];

    static int fromKeycode(SDL_Keycode code, SDL_Scancode position)
    {
        // some layouts have letters or signs on the digit row; hotkeys go by the key's place there
        if (position is >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_0)
            return '0' + ((int)position - (int)SDL_Scancode.SDL_SCANCODE_1 + 1) % 10;
        if (code is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12)
            return Keys.f1 + (int)(code - SDL_Keycode.SDLK_F1);
        if (code == SDL_Keycode.SDLK_KP_ENTER)
            return Keys.enter;
        foreach (var (sdl, key) in specialKeys)
            if (sdl == code)
                return key;
        return (uint)code < 128 ? (int)code : 0;
    }

    static SDL_Keycode toKeycode(int key)
    {
        if (key is >= Keys.f1 and <= Keys.f12)
            return SDL_Keycode.SDLK_F1 + (uint)(key - Keys.f1);
        foreach (var (sdl, code) in specialKeys)
            if (code == key)
                return sdl;
        return (SDL_Keycode)key;
    }
}
