namespace Quorvane.Game;

/// <summary>What happens in the game, told to whoever listens. The game never asks who that is.</summary>
public static class GameEvents
{
    /// <summary>A step of the game screen begins.</summary>
    public static Action? step;
    /// <summary>The game is about to look at the pointer, or at a key that no field and no menu gets. What a listener takes is gone.</summary>
    public static Action? touch, keyTyped;
    /// <summary>A point of the screen was tapped, and nothing but the map lies there; a listener that gives true keeps it.</summary>
    public static Func<(int x, int y), bool>? mapTap;
    /// <summary>The HUD is being painted, in screen coordinates.</summary>
    public static Action<DrawContext>? hudPaint;

    /// <summary>The player sent a line from the chat box.</summary>
    public static Action<string>? lineTyped;
    /// <summary>A line is about to be said to the map; a listener that gives true keeps it.</summary>
    public static Func<string, bool>? chatSending;
    /// <summary>A text is about to run along the bottom line; a listener that gives true keeps it.</summary>
    public static Func<string, bool>? serverNotice;
    /// <summary>The server wants a sale confirmed: its type, and the slot of the bag. A listener that gives true has answered.</summary>
    public static Func<(int type, int slot), bool>? saleQuestion;
    /// <summary>A short notice to the player, before it is queued. Listeners may post notices themselves.</summary>
    public static Action<string>? notice;

    /// <summary>The own character has come into the game.</summary>
    public static Action<Char>? heroEntered;
    /// <summary>The hero has left the game, or the line was lost.</summary>
    public static Action? heroLeft;

    public static Action<Monster>? monsterStep;
    /// <summary>A monster is about to die: its state is still the one before.</summary>
    public static Action<Monster>? monsterDeath;

    /// <summary>The player's disciple cried for help.</summary>
    public static Action? discipleCall;

    /// <summary>The places that a capsule can reach, before they are shown; a listener that gives true keeps them.</summary>
    public static Func<(string name, string place)[], bool>? teleportList;

    /// <summary>The player speaks to a person (line -1), or chooses a line of their menu.</summary>
    public static Action<(int person, int line)>? talk;
    /// <summary>A person is about to speak or to offer a menu; a listener that gives true keeps it.</summary>
    public static Func<int, bool>? talkAnswer;
    /// <summary>The panel asks what the special skill is, which the server may also tell unasked.</summary>
    public static Action? specialSkillAsked;
    public static Action<string>? specialSkillTold;

    public static void reset()
    {
        step = touch = keyTyped = discipleCall = heroLeft = specialSkillAsked = null;
        heroEntered = null;
        hudPaint = null;
        lineTyped = notice = specialSkillTold = null;
        chatSending = serverNotice = null;
        saleQuestion = null;
        teleportList = null;
        mapTap = null;
        talk = null;
        talkAnswer = null;
        monsterStep = monsterDeath = null;
    }

    /// <summary>Tells each listener; one that fails costs neither the game nor the others anything.</summary>
    public static void tell(this Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            guard(static listener => { listener(); return false; }, listener);
    }

    public static void tell<T>(this Action<T>? listeners, T what)
    {
        foreach (Action<T> listener in Delegate.EnumerateInvocationList(listeners))
            guard(static call => { call.listener(call.what); return false; }, (listener, what));
    }

    /// <summary>Whether a listener keeps it for itself; the others don't hear of it then.</summary>
    public static bool isKept<T>(this Func<T, bool>? listeners, T what)
    {
        foreach (Func<T, bool> listener in Delegate.EnumerateInvocationList(listeners))
            if (guard(static call => call.listener(call.what), (listener, what)))
                return true;
        return false;
    }

    static bool guard<T>(Func<T, bool> call, T argument)
    {
        try
        {
            return call(argument);
        }
        catch (Exception e)
        {
            ErrorLog.once("listener", e);
            return false;
        }
    }
}
