namespace Quorvane.World;

/// <summary>
/// The ship that brings a character down onto the map or carries one away. Either way it lands, waits and climbs;
/// a rider who has left the map meanwhile is not missed.
/// </summary>
public sealed class FlyingShip
{
    const int LargeKind = 3;
    const int ParkedY = -80;
    const int ParkedTicks = 80;
    const int LiftOffTicks = 30;
    const int BoardingTicks = 13;
    const int ExhaustEffect = 1;
    const int LandingEffect = 92;
    const int DustEffect = 19;
    const int Nobody = int.MinValue;

    public static ObjectList<FlyingShip> ships = new("ships");

    // three small ships, then the two poses of the large one
    static readonly SharedImage[] images =
    [
        new("/mainImage/myTexture2dmaybay1.png"), new("/mainImage/myTexture2dmaybay2.png"), new("/mainImage/myTexture2dmaybay3.png"),
        new("/mainImage/myTexture2dmaybay4a.png"), new("/mainImage/myTexture2dmaybay4b.png"),
    ];
    static readonly SharedImage holeImage = new("/mainImage/hole.png");

    // where the rider's head shows, by kind
    static readonly (int beside, int above)[] seats = [(15, 40), (7, 55), (18, 52)];

    public int x;
    public int y = 5;
    public int groundY;

    /// <summary>The rider's head.</summary>
    public int partId;

    /// <summary>1 brings the character, 0 takes it away.</summary>
    public int arriving;
    public bool isMe;

    /// <summary>The carried character, when it isn't the player's own.</summary>
    public int charId;

    /// <summary>1 right, -1 left.</summary>
    public int dir;

    /// <summary>0 to 2 small ships, 3 and above the large one.</summary>
    public int kind;
    public bool moving;

    bool descending = true;
    bool takingOff;
    bool landed;
    bool riderVisible;

    /// <summary>On the ground, then since the start.</summary>
    int counter;
    int speed = 1;

    /// <summary>A large ship stays above the map for a while, and so does its crater.</summary>
    int parkedTicks;

    public FlyingShip(int x, int y, int partId, int dir, int arriving, bool isMe, int kind)
    {
        (this.x, this.partId, this.dir, this.arriving, this.isMe, this.kind) = (x, partId, dir, arriving, isMe, Math.Max(kind, 0));
        groundY = findGround(x, y) + (isLarge() ? 4 : 0);

        bool isInView = GameScreen.camX < x && x < GameScreen.camX + GameCanvas.screenWidth;
        if (isInView && groundY > 100 && !SoundAndOptions.gI().isSoundLocked())
            SoundAndOptions.gI().playShipSound();
    }

    public static void add(FlyingShip ship) => ships.addElement(ship);

    public void update()
    {
        if (isLarge() && moving && y != ParkedY && GameCanvas.gameTick % 3 == 0)
            EffectInstance.create(ExhaustEffect, x, takingOff ? y + 16 : y, 1);
        if (descending)
            descend();
        else if (takingOff)
            takeOff();
        if (!isLarge() && moving && Math.Abs(groundY - y) < 50 && GameCanvas.gameTick % 5 == 0)
            AnimEffectLayers.add(new AnimEffect(DustEffect, x, groundY + 20, 2, 1, -1));
    }

    /// <summary>The crater under a large ship.</summary>
    public void paintHole(DrawContext g)
    {
        if (isLarge() && landed)
            g.drawImage(holeImage.get(), x, groundY - 5, AnchorConst.TOP_HCENTER);
    }

    public void paint(DrawContext g)
    {
        if (Char.awaitingMap || x < GameScreen.camX || x > GameScreen.camX + GameCanvas.screenWidth)
            return;
        if (isLarge())
        {
            bool isOpen = descending ? counter > 10 : counter >= 20;
            paintShip(g, images[isOpen ? 4 : 3].get(), isOpen ? x - 11 * dir : x, isOpen ? y + 2 : y);
            return;
        }
        if (riderVisible)
            paintRider(g);
        paintShip(g, images[kind].get(), x, y);
    }

    public static void reset() => ships.removeAllElements();

    /// <summary>From the order on until it is out of sight. Whoever is on another screen doesn't wait for it.</summary>
    public static bool takesPlayerAway =>
        GameCanvas.currentScreen is GameScreen && ships.find(static ship => ship is { isMe: true, arriving: 0, parkedTicks: 0 }) != null;

    bool isLarge() => kind >= LargeKind;

    /// <summary>Somebody is back before the ship that took them has gone.</summary>
    public static void leaveWithout(int charId)
    {
        for (int i = 0; i < ships.size(); i++)
            if (ships.elementAt(i) is { isMe: false, arriving: 0 } ship && ship.charId == charId)
                ship.charId = Nobody;
    }

    Char? rider() => isMe ? Char.myCharacter() : GameScreen.findChar(charId);

    void descend()
    {
        if (!landed)
        {
            moving = true;
            riderVisible = arriving != 0;
            sink();
            if (arriving != 0)
                carryRider(y - 30);
            if (y >= groundY)
                land();
            return;
        }
        if (++counter < (isLarge() ? 30 : 10))
            return;
        (counter, takingOff, descending) = (0, true, false);
    }

    void sink()
    {
        if (isLarge())
        {
            if (GameCanvas.gameTick % 2 == 0)
                speed++;
            y = Math.Min(y + speed, groundY);
        }
        else
            y = Math.Min(y + Math.Max((groundY - y) / 8, 1), groundY);
    }

    void land()
    {
        landed = true;
        moving = false;
        SoundAndOptions.gI().shipArrivedHook();
        if (isLarge())
        {
            EffectInstance.create(LandingEffect, x + 4, groundY + 14, 1);
            GameScreen.shakeTicks = 10;
        }
        if (arriving == 0)
            return;
        riderVisible = false;
        if (rider() is { } passenger)
            passenger.isTravelling = false;
        if (isMe)
            GameScreen.infoBubbleA.enabled = true;
    }

    void takeOff()
    {
        counter++;
        if (counter == BoardingTicks)
            SoundAndOptions.gI().shipLeftHook();
        if (arriving == 0 && parkedTicks == 0)
            board();
        if (counter < LiftOffTicks)
            return;

        moving = true;
        int height = groundY - y + 24;
        y = Math.Max(y - (height < 248 ? height / 8 : 30), ParkedY);
        if (y != ParkedY)
            return;
        if (parkedTicks++ == 0)
            takePassengerAway();
        if (!isLarge() || parkedTicks > ParkedTicks)
            ships.removeElement(this);
    }

    /// <summary>The passenger jumps, and is inside before the ship climbs.</summary>
    void board()
    {
        if (rider() is not { } passenger)
        {
            riderVisible = false;
            return;
        }
        if (counter == 1)
        {
            passenger.isTravelling = false;
            passenger.vy = -3;
            if (!passenger.isDying())
                passenger.statusMe = Char.StateJump;
        }
        else if (counter >= BoardingTicks)
        {
            riderVisible = passenger.isTravelling = true;
            carryRider(y);
        }
    }

    void carryRider(int riderY)
    {
        if (rider() is not { } passenger)
            return;
        (passenger.cx, passenger.cy) = (x, riderY);
        if (arriving != 0 && !passenger.isDying())
            passenger.statusMe = Char.StateFall;
        if (!isMe)
            return;
        GameScreen.camTargetX = x - GameScreen.halfScreenW;
        GameScreen.camTargetY = riderY - GameScreen.twoThirdScreenH;
        GameScreen.infoBubbleA.enabled = false;
    }

    void takePassengerAway()
    {
        if (arriving != 0)
            return;
        if (isMe)
        {
            // the next map is on its way
            Char.waitingMapChange = true;
            GameScreen.infoBubbleA.enabled = true;
        }
        else if (rider() is { } passenger)
            GameScreen.charsOnMap.removeElement(passenger);
    }

    void paintShip(DrawContext g, Image? image, int x, int y) => g.drawRegion(image, 0, 0, DrawContext.getImageWidth(image),
        DrawContext.getImageHeight(image), dir == 1 ? DrawContext.TRANS_MIRROR : DrawContext.TRANS_NONE, x, y, AnchorConst.BOTTOM_HCENTER);

    void paintRider(DrawContext g)
    {
        if ((uint)partId >= (uint)GameScreen.parts.Length || GameScreen.parts[partId]?.pieces is not { Length: > 0 } pieces)
            return;
        (int beside, int above) = seats[kind];
        IconImageStore.drawIcon(g, pieces[0].id, x + beside * dir, y - above, dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR,
            AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>The top of the first ground tile below; over a bottomless column the lowest height that was tried.</summary>
    static int findGround(int x, int y)
    {
        for (int i = 0; i < 100; i++)
        {
            if (TileMap.hasFlagsAt(x, y, TileMap.GROUND))
                return TileMap.snapToTile(y);
            y += 12;
        }
        return y;
    }
}
