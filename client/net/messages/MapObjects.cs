namespace Quorvane.Net;

/// <summary>Finds who and what a message speaks of, and lets numbers rise from them.</summary>
static class MapObjects
{
    /// <summary>The own character, or another one on the map.</summary>
    public static Char? character(int id) => GameScreen.findCharOrMe(id);

    /// <summary>A pet bears the number of its owner, whether the owner is there or not.</summary>
    public static Monster? pet(int ownerId) => GameScreen.monstersOnMap.find(monster => monster.isPet && monster.mobId == ownerId);

    /// <summary>A number or word that rises from somebody's head; the styles are the kinds of TextFont.</summary>
    public static void flyText(Char from, string text, int style, int rise = -2, int lift = 0) =>
        GameScreen.startFlyText(text, from.cx, from.cy - from.height - lift, 0, rise, style);

    public static void flyText(Monster from, string text, int style) =>
        GameScreen.startFlyText(text, from.x, from.y - from.h, 0, -2, style);

    public static string signed(long amount) => amount > 0 ? "+" + amount : amount.ToString();

    /// <summary>Who is struck and how hard. Somebody who isn't on the map leaves an empty place.</summary>
    public static (Char?[] targets, int[] damages) readTargets(ByteReader r)
    {
        int count = r.checkedCount(r.readByte(), 8);
        var targets = new Char?[count];
        var damages = new int[count];
        for (int i = 0; i < count; i++)
        {
            targets[i] = character(r.readInt());
            damages[i] = r.readInt();
        }
        return (targets, damages);
    }
}
