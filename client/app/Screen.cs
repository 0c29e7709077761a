namespace Quorvane.App;

/// <summary>Base of every full screen, with the commands of the bottom bar.</summary>
public class Screen
{
    public static int itemHeight;
    public static int commandWidth = 68;
    public static int commandHeight = 26;
    public static int selectedCommand = -1;
    public static int touchedButton = -1;

    public CommandButton? left, center, right;

    public virtual void update() { }
    public virtual void updateKey() { }
    public virtual void paint(DrawContext g) { }
    public virtual void onHide() { }
    public virtual void keyHook(int keyCode) { }
    public virtual void textHook(string text) { }
    public virtual void switchToMe() { }
    public static bool isCommandTouched(CommandButton? command) => default;

    public static void reset() { }
}
