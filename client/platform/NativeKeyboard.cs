namespace Quorvane.Platform;

/// <summary>A touch-screen keyboard opened for a titled prompt; its text goes to a waiting command.</summary>
public static class NativeKeyboard
{
    public const int TEXT = 0;

    public static ITouchKeyboard? keyboard;
    public static CommandButton? doneCommand;

    public static void open(string title, int type, string text, CommandButton? doneCommand) { }
    public static void update() { }

    public static void reset() => (keyboard, doneCommand) = (null, null);
}
