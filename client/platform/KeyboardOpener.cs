namespace Quorvane.Platform;

/// <summary>The touch-screen keyboard of a phone.</summary>
public interface ITouchKeyboard
{
    string text { get; set; }
    /// <summary>The player has finished.</summary>
    bool done { get; }
    void deactivate();
}

/// <summary>The only place that opens the touch-screen keyboard; desktops have none.</summary>
public static class KeyboardOpener
{
    public static bool keyboardShown;

    public static ITouchKeyboard? open(string text, int layout, bool autocorrect, bool multiline, bool secure, bool alert, string placeholder) => null;

    public static void clearShown() => keyboardShown = false;

    public static void reset() => keyboardShown = false;
}
