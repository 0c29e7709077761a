namespace Quorvane.Platform;

/// <summary>The touch-screen keyboard of a phone.</summary>
public interface ITouchKeyboard
{
    string text { get; set; }
    /// <summary>The player has finished.</summary>
    bool done { get; }
    void deactivate();
}

/// <summary>The only place that opens the touch-screen keyboard.</summary>
public static class KeyboardOpener
{
    public delegate ITouchKeyboard? Platform(string text, int layout, bool autocorrect, bool multiline, bool secure, bool alert, string placeholder);

    public static bool keyboardShown;

    /// <summary>What opens it on a phone; a desktop has none.</summary>
    public static Platform? platform;

    public static ITouchKeyboard? open(string text, int layout, bool autocorrect, bool multiline, bool secure, bool alert, string placeholder) =>
        platform?.Invoke(text, layout, autocorrect, multiline, secure, alert, placeholder);

    public static void clearShown() => keyboardShown = false;

    public static void reset() => (keyboardShown, platform) = (false, null);
}
