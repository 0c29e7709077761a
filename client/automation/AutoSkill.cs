namespace Quorvane.Automation;

/// <summary>Fights for the player.</summary>
public sealed class AutoSkill : IActionListener
{
    static AutoSkill? instance;

    public static readonly Switch autoAttack = new();
    /// <summary>Strikes when the disciple calls for help.</summary>
    public static readonly Switch attackForDisciple = new();
    /// <summary>Strikes the players of a list in turn.</summary>
    public static readonly Switch switchTargets = new();
    /// <summary>Training jumps to monsters instead of walking.</summary>
    public static readonly Switch teleportToMonster = new(startsOn: true);

    public static AutoSkill getInstance() => instance ??= new();

    public static void update() { }
    public static void openMenu() { }
    public static void onDiscipleCall() { }

    public void perform(int actionId, object? parameter) { }

    /// <summary>Places the own character and reports it.</summary>
    public static void teleportTo(int x, int y)
    {
        var me = Char.myCharacter();
        (me.cx, me.cy) = (x, y);
        RequestSender.gI().charMove();
    }

    /// <summary>The server accepts a jump to a player after the third report.</summary>
    public static void teleportToChar(int x, int y)
    {
        teleportTo(x, y);
        teleportTo(x, y + 1);
        teleportTo(x, y);
    }

    /// <summary>Focuses a character on the map and drops every other focus; nothing changes when it has left.</summary>
    public static void focusCharById(int charId)
    {
        if (GameScreen.findChar(charId) is not { } player)
            return;
        var me = Char.myCharacter();
        (me.mobFocus, me.npcFocus, me.itemFocus, me.charFocus) = (null, null, null, player);
    }

    public static void reset() => teleportToMonster.reset();
}
