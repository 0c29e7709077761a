namespace Quorvane.Automation;

/// <summary>
/// What the player does by hand goes first: meanwhile nothing walks, strikes or turns to somebody else by itself.
/// Eating, getting up, harvesting and buying go on.
/// </summary>
static class PlayersTurn
{
    /// <summary>For the next menu of a talk to come, and for a word to whoever has just been chosen. In milliseconds.</summary>
    const int Pause = 2000;

    static long pauseEnd;
    /// <summary>The way that a click has begun isn't over.</summary>
    static bool isOnTheWay;
    /// <summary>Where the features themselves have sent the hero, and whom they have left in focus.</summary>
    static MovePoint? ownWay;
    static IMapObject? lastFocus;

    public static bool isNow { get; private set; }
    /// <summary>With keys or a click, and to nobody.</summary>
    public static bool isWalking { get; private set; }

    /// <summary>Whatever they haven't begun themselves, the player has.</summary>
    public static void beforeFeatures()
    {
        var me = Char.myCharacter();
        bool isTalking = me.npcFocus != null && (WaitBox.isWaiting || GameCanvas.menu.showing || SpeechPopup.current != null);
        if (isTalking || peacefulFocus(me) is { } chosen && chosen != lastFocus)
            pauseEnd = SystemUtil.currentTimeMillis() + Pause;
        isOnTheWay = me.currentMovePoint is { } way && way != ownWay;
        isWalking = GameScreen.isSteering || isOnTheWay && me.exitButton == null;
        isNow = isWalking || isOnTheWay || SystemUtil.currentTimeMillis() < pauseEnd || GameCanvas.panel is { isShown: true, type: PanelKind.Commands };
        // at its end the hero would act on whoever has been chosen meanwhile
        if (isNow && !isOnTheWay)
            (me.currentMovePoint, me.exitButton) = (null, null);
    }

    public static void afterFeatures()
    {
        var me = Char.myCharacter();
        if (!isOnTheWay)
            ownWay = me.currentMovePoint;
        lastFocus = peacefulFocus(me);
    }

    static IMapObject? peacefulFocus(Char me) => me.hasAttackTarget() ? null : me.npcFocus ?? me.charFocus ?? (IMapObject?)me.itemFocus;

    public static void reset() => (pauseEnd, isOnTheWay, ownWay, lastFocus, isNow, isWalking) = (0, false, null, null, false, false);
}
