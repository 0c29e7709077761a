/*
 * Makes the game screen current and moves it on by one frame per call of update(). A frame takes
 * the focus keys, runs the timed attacks and then updateWorld(), which steps the camera,
 * characters, monsters, NPCs, items and effects before the HUD values and the ticker. These stages
 * share static lists and counters, so their order decides what a later one sees in the same frame.
 * Item pickup starts from the q key and goes through pickUpFocusedItem() to pickUp(), which walks,
 * puts a question or asks for the item.
 */
namespace Quorvane.Game;

/// <summary>Life cycle and the step of each frame.</summary>
public sealed partial class GameScreen
{
    /// <summary>Item that is only picked up after a question.</summary>
    const int AskedItemTemplate = 673;
    const int QuestionIcon = 5820;
    const int GuideNpcTemplate = 5;

    /// <summary>Makes the game screen current; the server hears that the map is shown.</summary>
    public override void switchToMe()
    {
        tickerTexts.removeAllElements();
        tickerStarted = tickerDim = false;
        LoginScreen.isWaiting = false;
        Char.awaitingMap = false;
        // Here hudHidden still tells whether another full screen covered the game, and then
        // nothing is sent. It must be read before it is cleared below, or a return from such a
        // screen would report a loaded map again.
        if (!hudHidden)
            RequestSender.gI().finishLoadMap();
        // The pattern takes in all three ids before && applies, so the request flag is needed on
        // 39 and 40 as well as on 41.
        if (TileMap.mapId is 39 or 40 or 41 && CreateCharacterScreen.requested)
        {
            CreateCharacterScreen.requested = false;
            right = null;
        }
        infoBubbleA.enabled = infoBubbleB.enabled = true;
        resetFocus();
        dataLoaded = true;
        hudHidden = false;
        base.switchToMe();
    }

    public override void update()
    {
        GameEvents.step.tell();
        takeFocusKeys();
        if (GameCanvas.gameTick % 100 == 0 && TileMap.mapId == 137)
            shakeTicks = 30;
        if (autoAttackOn && GameCanvas.gameTick % 20 == 0)
            autoAttack();
        updateRepeatedAttack();
        updateNumberRoll();
        IconImageStore.update();
        LoginScreen.isWaiting = false;

        // An exception skips the remaining stages of the world step for this frame only; the cache
        // cleaning and skill effects below still run.
        try
        {
            updateWorld();
        }
        catch (Exception e)
        {
            ErrorLog.once("game screen update", e);
        }

        if (GameCanvas.gameTick % 4000 == 1000)
            NamedImageCache.cleanUp(NamedImageCache.entries, 10, false);
        SkillEffectList.updateAll();
    }

    /// <summary>Tab and the right soft key choose the next target, q goes for the nearest item.</summary>
    static void takeFocusKeys()
    {
        // while another screen runs the game behind it, the keys are that screen's
        if (GameCanvas.currentScreen is not GameScreen || ChatInputPopup.getInstance().isOpen)
            return;
        var me = Char.myCharacter();
        // && binds before ||: tab works with the panel open, the right soft key only with it
        // closed. Otherwise takeKey is not called for the soft key and the press stays untaken
        // here.
        if (Input.takeKey(KeySlot.tab) || !GameCanvas.panel.isShown && Input.takeKey(KeySlot.rightSoft))
        {
            me.findFocus();
            getInstance().lastFirePressTime = 0;
        }
        if (Input.takeKey(KeySlot.letterQ))
        {
            me.focusNearestItem();
            if (me.itemFocus != null)
                getInstance().pickUpFocusedItem();
        }
    }

    void updateWorld()
    {
        reportMovementTime();
        followCamera();
        ChatInputPopup.getInstance().update();
        updateCharacters();
        forEach("monster update", monstersOnMap, static monster => monster.update());
        dropFallenTarget();
        forEach("NPC update", npcsOnMap, static npc => npc.update());
        updateTouchBar();

        updateFlyTexts();
        PopupPainter.updateAll();
        updateSprites();
        updateListScroll();
        if (markerCooldown > 0)
            markerCooldown--;
        showWalkMarker();

        forEach("item update", itemsOnMap, static item => item.update());
        OverlayEffect.drainRemoved();
        OverlayEffect.updateAll(OverlayEffect.mainEffects);
        OverlayEffect.updateAll(OverlayEffect.topEffects);
        OverlayEffect.updateAll(OverlayEffect.detailEffects);
        OverlayEffect.updateAll(OverlayEffect.groundEffects);
        OverlayEffect.updateAll(OverlayEffect.panelEffects);
        BackgroundEffect.updateAll();
        infoBubbleA.update();
        infoBubbleB.update();
        // The own character was already stepped in updateCharacters(); without the second test it
        // would move twice in a frame while it is the held one.
        if (heldChar is { } held && held != Char.myCharacter())
            guard("character update", held, static c => c.update());

        SpeechPopup.showWaiting();
        SpeechPopup.endGuideNotice();
        updateHudValues();
        forEach("timed icon", Char.timedIcons, static icon => icon.update());
        forEach("timed icon", ownTimedIcons, static icon => icon.update());
        updateTicker();
    }

    /// <summary>A fallen monster is nowhere until it comes back, and then it is another one to the player.</summary>
    static void dropFallenTarget()
    {
        var me = Char.myCharacter();
        if (me.mobFocus is { status: Monster.STATUS_GONE })
            me.mobFocus = null;
    }

    /// <summary>Tells the server how long a hundred movement requests took.</summary>
    static void reportMovementTime()
    {
        if (moveReportCount == 0)
            return;
        // The clock starts at the first frame that finds a request counted; a start of 0 means it
        // is not running.
        if (moveReportStart == 0)
            moveReportStart = SystemUtil.currentTimeMillis();
        if (moveReportCount < 100)
            return;
        moveReportCount = 0;
        moveReportEnd = SystemUtil.currentTimeMillis();
        // The cast covers only the difference, and the whole-number division cuts the rest: 12700
        // ms are sent as 12.
        RequestSender.gI().reportMoveTime((int)(moveReportEnd - moveReportStart) / 1000);
        moveReportStart = 0;
    }

    void updateCharacters()
    {
        forEach("character update", charsOnMap, static c => c.update());
        forEach("ship update", FlyingShip.ships, static ship => ship.update());
        guard("own character update", Char.myCharacter(), static c => c.update());
        updateInvitations();
        AnimEffectLayers.updateAll();
    }

    void updateTouchBar()
    {
        // Counts up to the last filled slot, gaps included: skill, null, skill, null gives 3.
        touchSkillCount = touchSkills.Length;
        while (touchSkillCount > 0 && touchSkills[touchSkillCount - 1] == null)
            touchSkillCount--;
        // a desktop shows the key skills in its place
        if (touchSkillCount == 1 && !Main.isPC)
            skillBarX = -200;
        else if (skillBarX < 0)
            layoutSkillBar();
    }

    void updateHudValues()
    {
        var me = Char.myCharacter();
        frameCycle4 = (frameCycle4 + 1) & 3;
        follow(ref displayedHp, me.hp, ref hpFlash, ref hpFlashTicks);
        follow(ref displayedMp, me.mp, ref mpFlash, ref mpFlashTicks);
        // Runs after followCamera() and overrides its result: the view is raised until dragonY
        // lies at least 100 pixels below the top edge. The camera's target stays as it was.
        if (dragonCalled)
            camY = Math.Min(camY, dragonY - 100);
    }

    /// <summary>After a loss the old value stands for 20 frames, then sinks by half of the difference.</summary>
    static void follow(ref int shown, int value, ref bool flash, ref int flashTicks)
    {
        if (flash)
        {
            if (++flashTicks >= 20)
            {
                flash = false;
                flashTicks = 0;
            }
            return;
        }
        // A rise shows at once. A fall from 100 to 60 goes 80, 70, 65, 63, 62, 61, 60; the minimum
        // of 1 is needed because a difference of 1 halves to 0 and would never close.
        shown = shown > value ? shown - Math.Max(1, (shown - value) >> 1) : value;
    }

    public void pickUpFocusedItem()
    {
        if (Char.myCharacter().itemFocus is { isAskedFor: false } item)
            pickUp(item);
    }

    /// <summary>Walks to it first where it lies out of reach.</summary>
    public void pickUp(ItemMap item)
    {
        var me = Char.myCharacter();
        face(me, item.x);
        // Reach is tested before the template, so a distant item that needs the question is walked
        // to first. The command keeps the item and the point where the walk began.
        if (!isInPickUpReach(item))
            approach(me, item.x, item.y, new CommandButton(null, ScreenCommand.PickUpOnArrival, (item, new MovePoint(me.cx, me.cy))));
        else if (item.template.id == AskedItemTemplate)
            askAboutItem(me);
        else
            item.askFor();
    }

    /// <summary>
    /// Both limits are inclusive: 40 pixels sideways and 39 up or down are still in reach.
    /// </summary>
    public static bool isInPickUpReach(ItemMap item) =>
        Math.Abs(Char.myCharacter().cx - item.x) <= 40 && Math.Abs(Char.myCharacter().cy - item.y) <= 39;

    void askAboutItem(Char me)
    {
        int portrait = infoBubbleA.portraitIds[me.race][2];
        var guide = new Npc(GuideNpcTemplate, 0, -100, 100, GuideNpcTemplate, portrait) { linkedId = AskedItemTemplate };
        showNpcMenu([TextTable.yes, TextTable.no], guide);
        SpeechPopup.showWithIcon(TextTable.confirmPickItem, 100000, guide, QuestionIcon);
    }
}
