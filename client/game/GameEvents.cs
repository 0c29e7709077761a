namespace Quorvane.Game;

/// <summary>What happens in the game, told to whoever listens. The game never asks who that is.</summary>
public static class GameEvents
{
    /// <summary>A step of the game screen begins.</summary>
    public static Action? step;
    /// <summary>The game is about to look at the pointer, or at a key that no field and no menu gets. What a listener takes is gone.</summary>
    public static Action? touch, keyTyped;
    /// <summary>The HUD is being painted, in screen coordinates.</summary>
    public static Action<DrawContext>? hudPaint;

    /// <summary>The player sent a line from the chat box.</summary>
    public static Action<string>? lineTyped;
    /// <summary>A line is about to be said to the map; a listener that gives true keeps it.</summary>
    public static Func<string, bool>? chatSending;
    /// <summary>A text is about to run along the bottom line; a listener that gives true keeps it.</summary>
    public static Func<string, bool>? serverNotice;
    /// <summary>The server wants a sale confirmed: its type, and the slot of the bag. A listener that gives true has answered.</summary>
    public static Func<int, int, bool>? saleQuestion;
    /// <summary>A short notice to the player, before it is queued. Listeners may post notices themselves.</summary>
    public static Action<string>? notice;

    public static Action<Monster>? monsterStep;
    /// <summary>A monster is about to die: its state is still the one before.</summary>
    public static Action<Monster>? monsterDeath;

    /// <summary>The player's disciple cried for help.</summary>
    public static Action? discipleCall;

    /// <summary>The list of places that a capsule can reach has been filled and opened.</summary>
    public static Action? teleportList;

    public static void reset()
    {
        step = touch = keyTyped = discipleCall = teleportList = null;
        hudPaint = null;
        lineTyped = notice = null;
        chatSending = serverNotice = null;
        saleQuestion = null;
        monsterStep = monsterDeath = null;
    }

    /// <summary>Tells the listeners; one that fails costs the game nothing.</summary>
    public static void tell(this Action? listeners)
    {
        try
        {
            listeners?.Invoke();
        }
        catch (Exception e)
        {
            ErrorLog.once("listener", e);
        }
    }

    public static void tell<T>(this Action<T>? listeners, T what)
    {
        try
        {
            listeners?.Invoke(what);
        }
        catch (Exception e)
        {
            ErrorLog.once("listener", e);
        }
    }

    /// <summary>Whether a listener keeps the text for itself.</summary>
    public static bool isKept(this Func<string, bool>? listener, string text)
    {
        try
        {
            return listener?.Invoke(text) == true;
        }
        catch (Exception e)
        {
            ErrorLog.once("listener", e);
            return false;
        }
    }
}
