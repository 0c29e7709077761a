namespace Quorvane.Automation;

/// <summary>
/// What the player does by hand goes first: meanwhile nothing walks, strikes or turns to somebody else by itself.
/// Eating, getting up, harvesting and buying go on.
/// </summary>
static class PlayersTurn
{
    /// <summary>After a talk, a step or a choice, for what the player does next. In milliseconds.</summary>
    const int Pause = 2000;
    /// <summary>Whoever leaves a talk or a list open for so long has gone away, and wants to find something earned.</summary>
    const int Patience = 60_000;

    static long talkEnd, walkEnd, choiceEnd;
    /// <summary>The way that a click has begun isn't over.</summary>
    static bool isOnTheWay;
    /// <summary>Where the features themselves have sent the hero, and who was in focus after their last step.</summary>
    static MovePoint? ownWay;
    static IMapObject? lastFocus;

    public static bool isNow { get; private set; }
    /// <summary>Somebody or something, a moment ago: they may be struck, but nobody else is chosen.</summary>
    public static bool hasChosen { get; private set; }
    /// <summary>With the keys or to a place, not to somebody.</summary>
    public static bool isWalking { get; private set; }
    /// <summary>The keys that steer the hero stop no blow at whoever is in reach.</summary>
    public static bool allowsBlows { get; private set; }

    /// <summary>Finds out what the player is doing: a way or a focus that the features haven't left behind is the player's.</summary>
    public static void beforeFeatures()
    {
        var me = Char.myCharacter();
        long now = SystemUtil.currentTimeMillis();
        if (me.focus is { } chosen && chosen != lastFocus)
        {
            choiceEnd = now + Pause;
            talkEnd = me.hasAttackTarget() ? 0 : choiceEnd;
        }
        bool isThere = now - Sight.lastActTime < Patience;
        if (isThere && isTalking(me))
            talkEnd = now + Pause;

        bool mayClickTwice = now - GameScreen.lastTapTime < Pause;
        bool isWithSomebody = now < talkEnd || mayClickTwice || isThere && isDealing;
        isOnTheWay = me.currentMovePoint is { } way && way != ownWay;
        isWalking = GameScreen.isSteering || isOnTheWay && me.exitButton == null;
        if (isWalking)
            walkEnd = now + Pause;
        hasChosen = now < choiceEnd;
        allowsBlows = !isOnTheWay && !isWithSomebody;
        isNow = !allowsBlows || now < walkEnd;
        // the features' way: at its end the hero would act on whoever has been chosen meanwhile
        if (!isOnTheWay && (isWithSomebody || GameScreen.isSteering))
            (me.currentMovePoint, me.exitButton) = (null, null);
    }

    static bool isTalking(Char me) => me.npcFocus != null && (WaitBox.isWaiting || GameCanvas.menu.showing || SpeechPopup.current != null);

    /// <summary>The panel shows what somebody offers who stands here.</summary>
    static bool isDealing => GameCanvas.panel is
    {
        isShown: true,
        type: PanelKind.Commands or PanelKind.Trade or PanelKind.Shop or PanelKind.Market or PanelKind.Box or PanelKind.Combine
    };

    public static void afterFeatures()
    {
        var me = Char.myCharacter();
        if (!isOnTheWay)
            ownWay = me.currentMovePoint;
        lastFocus = me.focus;
    }

    public static void reset()
    {
        talkEnd = walkEnd = choiceEnd = 0;
        (ownWay, lastFocus) = (null, null);
        isOnTheWay = isNow = hasChosen = isWalking = false;
        allowsBlows = true;
    }
}
