namespace Quorvane.Screens;

/// <summary>A vehicle crosses the screen while the player travels far away. It stays until the server shows the next place.</summary>
public sealed class TransportScreen : Screen, IActionListener
{
    const int SpeedUp = 1, Pay = 2;
    public const int Spaceship = 0, Submarine = 1;
    const int ParticleCount = 20;
    /// <summary>A particle that has left the screen comes back at its right edge.</summary>
    const int GoneX = -21;
    const int StartSpeed = 5, FastestSpeed = 25, FastestPaidSpeed = 80, TicksPerSpeed = 3;
    const int SubmarineStep = 2, PaidStep = 3;
    /// <summary>The vehicle has arrived so far behind the middle.</summary>
    const int ArrivalRoom = 30;

    /// <summary>Wind, or bubbles: far off and near.</summary>
    static readonly (JourneyScenery scenery, int far, int near)[] places =
        [(JourneyScenery.Clouds, 0xC8F0FF, 0xFFFFFF), (JourneyScenery.Lake, 0x8FDCEB, 0xD6F6F8)];

    public static TransportScreen? instance;
    public static Image? shipImage, submarineImage;

    public sbyte mode;
    /// <summary>Pixels that near particles move in a step; far ones move half of it.</summary>
    public int speed = StartSpeed;
    int travelled;
    readonly int[] farX = new int[ParticleCount], nearX = new int[ParticleCount], particleY = new int[ParticleCount];
    /// <summary>The vehicle eases from the left to the middle, and its way is added to that.</summary>
    public int baseX, offsetX;
    public short elapsedSeconds, totalSeconds;
    long lastSecondTime;
    /// <summary>A gem was paid to arrive now.</summary>
    public bool speedUp;
    public bool arrivalSent;

    public TransportScreen()
    {
        for (int i = 0; i < ParticleCount; i++)
        {
            farX[i] = GameUtil.randomRange(0, GameCanvas.screenWidth);
            nearX[i] = GameUtil.randomRange(0, GameCanvas.screenWidth);
            particleY[i] = GameCanvas.screenHeight / ParticleCount * i;
        }
    }

    public static TransportScreen gI() => instance ??= new TransportScreen();
    public static new void reset() => (instance, shipImage, submarineImage) = (null, null, null);

    /// <summary>A new trip of so many seconds.</summary>
    public void start(short seconds, sbyte mode)
    {
        (elapsedSeconds, totalSeconds, this.mode) = (0, seconds, mode);
        lastSecondTime = SystemUtil.currentTimeMillis();
        switchToMe();
    }

    public override void switchToMe()
    {
        shipImage ??= GameCanvas.loadImage("/mainImage/myTexture2dfutherShip.png");
        submarineImage ??= GameCanvas.loadImage("/mainImage/taungam.png");
        speedUp = arrivalSent = false;
        center = hasGem && mode == Spaceship ? speedUpButton() : null;
        offsetX = 0;
        base.switchToMe();
    }

    /// <summary>In the command bar, or, when its caption is too long for that, as a wide button in the same place.</summary>
    CommandButton speedUpButton()
    {
        var button = new CommandButton(TextTable.speedUp, this, SpeedUp, null);
        if (CommandButton.hasRoomFor(TextTable.speedUp))
            return button;
        button.setWide();
        (button.x, button.y) = (GameCanvas.halfWidth - CommandButton.WideWidth / 2, GameCanvas.screenHeight - commandHeight - 1);
        return button;
    }

    static bool hasGem => Char.myCharacter().getGemTotal() >= 1;

    public override void update()
    {
        moveVehicle();
        moveParticles();
        countSeconds();
        bool takesNoTime = mode != Submarine && totalSeconds <= 0;
        if ((takesNoTime || offsetX >= GameCanvas.halfWidth + ArrivalRoom) && !arrivalSent)
        {
            arrivalSent = true;
            RequestSender.gI().transportNow();
        }
    }

    void moveVehicle()
    {
        int middle = GameCanvas.halfWidth;
        if (mode == Submarine)
            offsetX += SubmarineStep;
        else if (speedUp)
            offsetX += PaidStep;
        else
            offsetX = totalSeconds == 0 ? 0 : elapsedSeconds * middle / totalSeconds;
        // an eighth of the way that is left, in whole pixels
        baseX = mode == Submarine ? 0 : (baseX + (baseX + (baseX + middle) / 2) / 2) / 2;
    }

    void moveParticles()
    {
        travelled += speed;
        for (int i = 0; i < ParticleCount; i++)
        {
            farX[i] = moved(farX[i], speed / 2);
            nearX[i] = moved(nearX[i], speed);
        }
        if (GameCanvas.gameTick % TicksPerSpeed == 0)
            speed = speedUp ? Math.Min(speed + 2, FastestPaidSpeed) : Math.Min(speed + 1, FastestSpeed);
    }

    /// <summary>The part of its way that the ship has made since the last full second.</summary>
    int glide() => mode != Spaceship || speedUp || totalSeconds == 0 ? 0
        : (int)Math.Min(SystemUtil.currentTimeMillis() - lastSecondTime, 1000) * GameCanvas.halfWidth / totalSeconds / 1000;

    static int moved(int x, int step) => x - step <= GoneX ? GameCanvas.screenWidth : x - step;

    void countSeconds()
    {
        long now = SystemUtil.currentTimeMillis();
        if (now - lastSecondTime < 1000)
            return;
        lastSecondTime = now;
        elapsedSeconds++;
    }

    public override void paint(DrawContext g)
    {
        var (scenery, far, near) = places[mode == Spaceship ? 0 : 1];
        scenery.paint(g, travelled);
        paintParticles(g, far, farX, 10, 2);
        int x = baseX + offsetX + glide(), y = GameCanvas.halfHeight;
        if (mode == Spaceship)
            g.drawRegion(shipImage, 0, 0, 72, 95, DrawContext.TRANS_MIRROR_ROT90, x, y, AnchorConst.VCENTER_HCENTER);
        else if (mode == Submarine)
            g.drawRegion(submarineImage, 0, 0, 144, 79, DrawContext.TRANS_MIRROR, x, y, AnchorConst.VCENTER_HCENTER);
        paintParticles(g, near, nearX, 18, 3);
        base.paint(g);
    }

    void paintParticles(DrawContext g, int colour, int[] x, int width, int height)
    {
        g.setColor(colour);
        for (int i = 0; i < ParticleCount; i++)
        {
            // round ends
            g.fillRect(x[i] + 1, particleY[i], width - 2, height);
            g.fillRect(x[i], particleY[i] + 1, width, height - 2);
        }
    }

    public void perform(int actionId, object? parameter)
    {
        switch (actionId)
        {
            case SpeedUp:
                GameCanvas.startYesNoDlg(TextTable.goToFutureAsk, new CommandButton(TextTable.yes, this, Pay, null));
                break;
            case Pay when hasGem:
                offsetX += glide();
                speedUp = true;
                center = null;
                GameCanvas.endDlg();
                break;
        }
    }
}
