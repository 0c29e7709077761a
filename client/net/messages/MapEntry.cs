namespace Quorvane.Net;

/// <summary>The last step onto a map: the screen is laid out anew, and the own character arrives.</summary>
static class MapEntry
{
    /// <summary>Feet this close to the map's lower edge mean an arrival from below, in pixels.</summary>
    const int LowerEdge = 100;

    public const int OnFoot = 0, InOwnShip = 1, ByTeleport = 2;

    public static void enter(int arrivalType)
    {
        Char me = Char.myCharacter();
        if (!GameScreen.dataLoaded && !CreateCharacterScreen.requested)
            GameScreen.reloadPartsAndIcons();

        GameScreen.resetView(true, arrivalType == InOwnShip ? me.cx : -1, arrivalType == OnFoot ? -1 : 0);
        TileMap.reloadTileImagesIfChanged();
        if (!TileMap.loadTileFlags(TileMap.tileSet))
            return;
        land(me);
        GameScreen.loadWaterImages();
        GameCanvas.loadBG(TileMap.backgroundId);

        GameScreen screen = GameScreen.getInstance();
        (screen.displayedHp, screen.displayedMp) = (me.hp, me.mp);
        showArrival(me, arrivalType);
        screen.showDragonIfHere();

        // this hides the wait box, too, so the map's name comes after it
        GameCanvas.endWaitDlg();
        GameScreen.hudHidden = false; // or a screen that hid it would keep the next line from telling the server
        Screen? open = GameCanvas.currentScreen;
        screen.switchToMe();
        if (open is { outlastsMap: true })
            open.switchToMe();
        WaitBox.show(TileMap.mapName, TextTable.zone + " " + TileMap.zoneId, 30);
        CreateCharacterScreen.requested = false;
    }

    static void land(Char me)
    {
        me.statusMe = Char.StateFall; // also from among the dead: a server may take them home without a word of it
        me.vx = me.vy = 0;
        forgetOldMap(me);
        Char.inputLocked = isHeldByBuff(me);
        GameCanvas.clearKeys();
        GameCanvas.clearAllPointerEvent();

        if (me.cy >= TileMap.pixelHeight - LowerEdge)
        {
            me.isLeavingUp = true;
            me.cx += GameUtil.randomRange(-80, 81);
            RequestSender.gI().charMove();
        }
    }

    /// <summary>Ways and targets stayed there, and so did whoever held the character or took it away by cloud, ship or hand.</summary>
    static void forgetOldMap(Char me)
    {
        me.comeBack();
        me.isLeavingUp = me.offScreenFlag = false;
        (me.currentMovePoint, me.exitButton, me.hideFlags) = (null, null, null);
        me.clearFocus();
        me.endHolds();
        (me.attackedMobs, me.attackedChars) = (null, null);
        me.forgetArrow();
        GameScreen.getInstance().walkMarkerOn = false;
        GameScreen.getInstance().endRepeatedAttack();
    }

    static bool isHeldByBuff(Char me)
    {
        for (int i = 0; i < me.buffs.size(); i++)
            if (me.buffs.elementAt(i)!.template.kind == BuffTemplate.BlocksInput)
                return true;
        return false;
    }

    static void showArrival(Char me, int arrivalType)
    {
        if (arrivalType == ByTeleport)
            me.showAfterEffect();
        else if (arrivalType != OnFoot && me.cy <= 10)
            arriveByShip(me, arrivalType);
    }

    public static void arriveByShip(Char who, int arrivalType)
    {
        addShip(who, arrivalType, arriving: true);
        who.isTravelling = true;
    }

    /// <summary>The ship of the character's own people for kind 1, else the one that the kind names.</summary>
    public static void addShip(Char who, int kind, bool arriving) =>
        FlyingShip.add(new FlyingShip(who.cx, who.cy, who.head, who.dir, arriving ? 1 : 0, who.isMe, kind == InOwnShip ? who.race : kind)
        {
            charId = who.charId,
        });
}
