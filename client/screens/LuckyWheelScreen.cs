using Quorvane.Automation;

namespace Quorvane.Screens;

/// <summary>
/// The lucky wheel: prize balls circle beside the player, who picks some of them and strikes. What they held flies to the player.
/// The game goes on behind it.
/// </summary>
public sealed partial class LuckyWheelScreen : Screen
{
    /// <summary>From the turning ring to the prizes. In the last phase the prizes fly to the player and are listed.</summary>
    public const int Turning = 0, Picking = 1, Striking = 2, Revealing = 3, Collecting = 4, Finished = 5;

    // buttons: strike and, after it, once more; back to the game
    const int Strike = 0, Back = 1;
    const int NoButton = -1, ButtonSize = 36;
    /// <summary>Where the player stands, on the floor of the hall, and the wheel beside it, on which the balls circle.</summary>
    const int PlayerX = 470, FloorY = 408, WheelX = 348, WheelY = FloorY - 58, RingRadius = 36;
    const int BallDistance = 25, BallKeys = 7;
    const int StrikeAnimation = 13;
    const int LandingEffect = 19;
    // the player gathers strength for 20 frames, then holds the beam
    const int GatherFrame = 19, BeamFrame = 20, GatherSteps = 20;
    // steps of the beam: it flickers between the first two pictures, and fades through the others
    const int FlickerSteps = 6, FadeSteps = 12, StepsPerPicture = 3;

    public static LuckyWheelScreen? instance;

    public WheelBall[] balls = [];
    public int phase;
    /// <summary>0: a ball without a ticket costs gold, else gems.</summary>
    public int currencyKind;
    public int price, totalCost, ticketCount;
    public int focusedButton = NoButton;
    short ticketTemplateId;
    short[] prizeIcons = [];

    WheelRing ring = new(0, 0, 0);
    int landingY;
    /// <summary>When the ring stops; the earliest moment to ask for the prizes.</summary>
    long introEndTime, requestTime;
    bool beamShown, requestSent;
    int gathered, beamStep;
    int resultBoxY, resultDropSpeed;

    public static LuckyWheelScreen gI() => instance ??= new LuckyWheelScreen();
    public static new void reset() => instance = null;

    // ---- a spin

    /// <summary>Begins a spin with what the balls may hold.</summary>
    public void open(short[] icons, int currencyKind, int price, short ticketTemplateId)
    {
        AutoLuckyWheel.gI().setWheelInfo(currencyKind, price, ticketTemplateId);
        if (icons.Length == 0)
            return;
        (this.currencyKind, this.price, this.ticketTemplateId) = (currencyKind, price, ticketTemplateId);
        placePlayer();
        landingY = Char.myCharacter().cy - 10;
        placeRing();
        balls = new WheelBall[icons.Length];
        for (int i = 0; i < balls.Length; i++)
            balls[i] = new WheelBall { icon = icons[i], pathIndex = BallDistance * i };

        introEndTime = GameCanvas.timeNow + GameUtil.randomRange(1000, 2000);
        (phase, focusedButton, totalCost) = (Turning, NoButton, 0);
        beamShown = requestSent = false;
        gathered = beamStep = resultDropSpeed = 0;
        resultBoxY = -ResultBoxHeight;
        ticketCount = 0;
        countTickets();
        switchToMe();
        SoundAndOptions.gI().playSkillSoundB();
    }

    void placeRing()
    {
        // a little high: in a low window the purse would cover a prize
        GameScreen.holdCamera(GameScreen.camMaxX / 2, FloorY - 12);
        ring = new WheelRing(WheelX, WheelY, RingRadius);
    }

    static void placePlayer()
    {
        Char me = Char.myCharacter();
        me.moveTo(PlayerX, FloorY, 1);
        (me.dir, me.statusMe) = (-1, Char.StateStand);
    }

    public override void switchToMe()
    {
        base.switchToMe();
        GameScreen.hudHidden = GameScreen.dimBackground = true;
    }

    public override void onHide() => GameScreen.dimBackground = false;

    /// <summary>What the picked balls held.</summary>
    public void setResult(short[] icons) => (prizeIcons, phase) = (icons, Revealing);

    void countTickets()
    {
        foreach (Item? item in Char.myCharacter().bagItems)
            if (item?.template.id == ticketTemplateId)
            {
                ticketCount = item.quantity;
                return;
            }
    }

    int landedCount()
    {
        int count = 0;
        foreach (WheelBall ball in balls)
            if (ball.landed)
                count++;
        return count;
    }

    public int ticketsUsed() => Math.Min(ticketCount, landedCount());

    public int paidPicks() => landedCount() - ticketsUsed();

    // ---- steps

    public override void update()
    {
        totalCost = price * paidPicks();
        countTickets();
        GameScreen.getInstance().update();
        if (introEndTime > GameCanvas.timeNow)
        {
            foreach (WheelBall ball in balls)
                ball.circle(ring);
            return;
        }
        if (phase == Turning)
            phase = Picking;
        if (phase == Picking)
            dropBalls();
        if (phase == Striking)
            strike();
        if (phase == Revealing)
            reveal();
        if (phase == Collecting)
            collect();
        if (phase == Finished)
            finish();
    }

    void dropBalls()
    {
        foreach (WheelBall ball in balls)
            if (ball.fall())
            {
                AnimEffectLayers.add(new AnimEffect(LandingEffect, ball.x - 5, ball.targetY + 25, 2, 1, -1));
                SoundAndOptions.gI().playLanding();
            }
    }

    void strike()
    {
        foreach (WheelBall ball in balls)
            ball.flyOff();
        if (gathered < GatherSteps)
        {
            gathered++;
        }
        else
        {
            beamShown = true;
            SoundAndOptions.gI().playWheelTick();
            askForPrizes();
        }
        Char.myCharacter().frame = gathered < GatherSteps ? GatherFrame : BeamFrame;
        beamStep = (beamStep + 1) % FlickerSteps;
    }

    void askForPrizes()
    {
        if (requestSent || GameCanvas.timeNow <= requestTime)
            return;
        requestSent = true;
        RequestSender.gI().luckyWheelAction(2, landedCount());
    }

    /// <summary>The beam fades, and the balls show what they held.</summary>
    void reveal()
    {
        beamStep = Math.Max(beamStep, FlickerSteps - 1) + 1;
        if (beamStep < FadeSteps)
            return;
        beamStep = FadeSteps - 1;
        beamShown = false;
        phase = Collecting;
        int next = 0;
        foreach (WheelBall ball in balls)
            if (ball is { landed: true, revealed: false } && next < prizeIcons.Length)
                (ball.revealed, ball.icon) = (true, prizeIcons[next++]);
    }

    void collect()
    {
        foreach (WheelBall ball in balls)
            ball.targetX = Char.myCharacter().cx;
        phase = Finished;
    }

    void finish()
    {
        resultDropSpeed++;
        resultBoxY = Math.Max(resultBoxY, Math.Min(restY, resultBoxY + resultDropSpeed));
        foreach (WheelBall ball in balls)
            ball.flyToPlayer();
    }

    /// <summary>Here the box with the prizes comes to rest.</summary>
    static int restY => GameCanvas.halfHeight / 3;

    // ---- what the player does

    public override void updateKey()
    {
        if (WaitBox.isWaiting)
            return;
        if (GameCanvas.isTouch)
            followTaps();
        for (int key = 1; key <= BallKeys; key++)
            if (Input.takeKey(key))
                pickBall(key - 1);
        if (Input.takeKey(KeySlot.leftSoft))
            pressButton(Strike);
        if (Input.takeKey(KeySlot.rightSoft))
            pressButton(Back);
    }

    void followTaps()
    {
        if (phase == Picking)
            for (int i = 0; i < balls.Length; i++)
                if (Input.takeTap(balls[i].x - GameScreen.camX - 20, balls[i].y - GameScreen.camY - 10, 30, 30))
                    pickBall(i);
        for (int i = 0; i < buttonX.Length; i++)
            if (Input.takeTap(buttonX[i], buttonY, ButtonSize, ButtonSize))
                pressButton(i);
    }

    /// <summary>Tickets first, then gold or gems; the ball falls as soon as the ring stands.</summary>
    public void pickBall(int index)
    {
        if (index >= balls.Length || balls[index].landed)
            return;
        SoundAndOptions.gI().playPickUp();
        Char me = Char.myCharacter();
        long money = currencyKind == 0 ? me.gold : me.getGemTotal();
        if (ticketCount <= ticketsUsed() && money < (long)price + totalCost)
            GameScreen.infoBubbleA.addInfo($"{TextTable.notEnough} {(currencyKind == 0 ? TextTable.gold : TextTable.gem)}", 0);
        else
            balls[index].targetY = landingY + GameUtil.randomRange(-3, 3);
    }

    /// <summary>The first press chooses a button, the second uses it.</summary>
    public void pressButton(int button)
    {
        if (button != focusedButton)
            focusedButton = button;
        else if (button == Back)
            GameScreen.getInstance().switchToMe();
        else if (phase < Striking)
            startStrike();
        else if (resultBoxY == restY && !WaitBox.holdsBack())
            askForNextSpin();
    }

    /// <summary>Once: a second answer would take away the balls that were picked after the first.</summary>
    void askForNextSpin()
    {
        WaitBox.awaitAnswer();
        RequestSender.gI().luckyWheelAction(currencyKind, 0);
    }

    void startStrike()
    {
        if (landedCount() == 0)
            return;
        phase = Striking;
        SoundAndOptions.gI().playSkillSoundC();
        // only its looks: the blow costs no energy and has no pause
        if (GameScreen.skillAnimations.Length > StrikeAnimation && GameScreen.skillAnimations[StrikeAnimation] is { } animation)
            Char.myCharacter().setSkillPaint(animation, 0);
        requestTime = GameCanvas.timeNow + GameUtil.randomRange(2000, 3000);
    }
}
