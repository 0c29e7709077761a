namespace Quorvane.App;

/// <summary>A touch-screen keyboard opened for a titled prompt; its text goes to a waiting command.</summary>
public static class NativeKeyboard
{
    public const int TEXT = 0;

    const int PasswordType = 2;
    /// <summary>The platform's own numbers of its layouts.</summary>
    const int LetterLayout = 1, NumberLayout = 2;

    public static ITouchKeyboard? keyboard;
    public static CommandButton? doneCommand;

    /// <summary>The type is that of a text field.</summary>
    public static void open(string title, int type, string text, CommandButton? doneCommand)
    {
        NativeKeyboard.doneCommand = doneCommand;
        int layout = type is TEXT or PasswordType ? LetterLayout : NumberLayout;
        keyboard = KeyboardOpener.open(text, layout, false, false, type == PasswordType, false, title);
    }

    /// <summary>Once a step: delivers the text when the player has finished.</summary>
    public static void update()
    {
        if (keyboard is not { done: true } finished)
            return;
        string text = finished.text;
        finished.text = "";
        // forgotten first: a command that fails isn't called again in every step
        keyboard = null;
        try
        {
            doneCommand?.invokeCallback(text);
        }
        catch (Exception e)
        {
            ErrorLog.once("text of the touch keyboard", e);
        }
    }

    public static void reset() => (keyboard, doneCommand) = (null, null);
}
