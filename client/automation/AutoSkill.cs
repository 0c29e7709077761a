namespace Quorvane.Automation;

/// <summary>Fights for the player.</summary>
public static class AutoSkill
{
    /// <summary>Places the own character and reports it; the server accepts the jump after the third report.</summary>
    public static void teleportTo(int x, int y)
    {
        var me = Char.myCharacter();
        me.cx = x;
        me.cy = y;
        RequestSender.gI().charMove();
        me.cy = y + 1;
        RequestSender.gI().charMove();
        me.cy = y;
        RequestSender.gI().charMove();
    }

    /// <summary>Focuses a character on the map and drops every other focus.</summary>
    public static void focusPlayer(int charId)
    {
        var me = Char.myCharacter();
        me.mobFocus = null;
        me.npcFocus = null;
        me.itemFocus = null;
        me.charFocus = GameScreen.findChar(charId);
    }
}
