namespace Quorvane.Automation;

/// <summary>Gets the fallen player up again; its other switch brings the hero back after a lost line.</summary>
public static class AutoReviveAndPickup
{
    const int StepFrames = 20;

    public static readonly Switch autoRevive = new();
    /// <summary>For <see cref="LostLine"/>.</summary>
    public static readonly Switch autoLogin = new();

    public static void reset() => autoLogin.reset();

    /// <summary>The server takes a gem for it; the client doesn't wait for its answer.</summary>
    public static void update()
    {
        var me = Char.myCharacter();
        if (!autoRevive || me.getGemTotal() < 1 || me.statusMe != Char.StateDead || me.hp > 0 || GameCanvas.gameTick % StepFrames != 0)
            return;
        RequestSender.gI().revive();
        me.revive();
    }
}
