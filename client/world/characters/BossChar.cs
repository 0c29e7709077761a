namespace Quorvane.World;

/// <summary>A character that the server can turn into a boss with attacks of its own.</summary>
public sealed class BossChar : Char
{
    public const int None = -1, Cast = 0, Rise = 1, Stance = 2, Dash = 3;

    const int ShotLeavesAt = 11, ShotStep = 30;
    /// <summary>From this frame on the grabbing effect flies back with its prey.</summary>
    const int GrabTurnsAt = 30;

    static readonly int[] castSequence = [0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5];
    static readonly int[] riseSequence = [0, 0, 6, 6, 7, 7, 8, 8, 9, 9, 9, 9, 9, 10, 10];
    static readonly int[] stanceSequence = [0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 11, 12, 12];
    static readonly int[] dashSequence = [13, 13, 14, 14, 15, 15, 16, 16];
    static readonly int[][] actionSequences = [castSequence, riseSequence, stanceSequence, dashSequence];

    /// <summary>For casting and rising, and for the stance and the dash.</summary>
    public static EffectData? sprite, sprite2;

    public sbyte action = None;
    public int frameIndex;
    public new int frame;
    public int savedDir;
    public bool shotFlying;
    public int shotOffset;
    public new int targetX, targetY;
    public Char?[] targets = [];
    public int[] damages = [];
    public int targetIndex;
    public AnimEffect? grabEffect;
    public Char? grabbed;

    public BossChar()
    {
        sprite ??= EffectData.loadPacked(102);
        sprite2 ??= EffectData.loadPacked(103);
        GameUtil.log("read xong data");
    }

    public static new void reset() => sprite = sprite2 = null;

    /// <summary>Starts an attack toward a point; the animation goes on from the frame where the last one stopped.</summary>
    public void setAttack(sbyte action, int x, int y, Char?[] targets, int[] damages)
    {
        if (action is < None or > Dash)
            return;
        if (shotFlying)
            landShot();
        this.action = action;
        targetX = (short)x;
        targetY = (short)y;
        savedDir = dir;
        dir = cx < x ? 1 : -1;
        this.targets = targets;
        this.damages = damages;
        targetIndex = 0;
    }

    /// <summary>An effect flies to a character and brings it here.</summary>
    public void grab(int targetId)
    {
        grabEffect = new AnimEffect(105, cx, cy + 20, 2, 1, -1);
        AnimEffectLayers.add(grabEffect);
        grabbed = GameScreen.findCharOrMe(targetId);
    }

    /// <summary>Lets go of a grabbed character.</summary>
    public void dropGrab()
    {
        grabbed = null;
        grabEffect = null;
    }

    public override void update()
    {
        pullGrabbed();
        if (isKilled)
            endAction();
        if (action != None)
            findGround();
        switch (action)
        {
            case None:
                base.update();
                break;
            case Cast or Stance when shotFlying:
                flyShot();
                break;
            case Dash:
                dash();
                break;
        }
    }

    void pullGrabbed()
    {
        if (grabbed is not { } prey || grabEffect is not { } hand)
            return;
        bool effectGone = !AnimEffectLayers.effects.contains(hand);
        bool brought = prey.cameraOnly && Math.Abs(hand.x - cx) < 4 && Math.Abs(hand.y - cy) < 4;
        if (!prey.isOnMap() || (effectGone && (brought || hand.seqPos < GrabTurnsAt)))
        {
            dropGrab();
            return;
        }
        if (hand.seqPos < GrabTurnsAt)
        {
            hand.trans = prey.cx < hand.x ? 1 : 0;
            hand.x += (prey.cx - hand.x) / 3;
            hand.y += (prey.cy - hand.y) / 3;
            return;
        }
        hand.x += (cx - hand.x) / 4;
        hand.y += (cy - hand.y) / 4;
        prey.cx = hand.x;
        prey.cy = hand.y;
        prey.cameraOnly = true;
    }

    /// <summary>The shot leaves a trail of effects and strikes all targets at its aim.</summary>
    void flyShot()
    {
        if (GameCanvas.gameTick % 2 != 0)
            return;
        bool right = targetX > cx;
        shotOffset += right ? ShotStep : -ShotStep;
        AnimEffectLayers.add(new AnimEffect(103, cx + shotOffset, cy + 20, 2, 1, -1) { trans = right ? 0 : 1 });
        int x = cx + shotOffset;
        if (dir == 1 ? x >= targetX : x <= targetX)
            landShot();
    }

    /// <summary>Back to the ways of an ordinary character, who can also die.</summary>
    void endAction()
    {
        shotFlying = false;
        action = None;
        shotOffset = frameIndex = targetIndex = 0;
    }

    void landShot()
    {
        endAction();
        dir = savedDir;
        for (int i = 0; i < targets.Length; i++)
            strike(i);
    }

    protected override int damageUnderWayTo(Char target)
    {
        if (!shotFlying && action is (None or Stance))
            return base.damageUnderWayTo(target);
        int sum = 0;
        for (int i = targetIndex; i < targets.Length; i++)
            if (targets[i] == target)
                sum += damages[i];
        return sum;
    }

    void strike(int index)
    {
        if (index < damages.Length)
            targets[index]?.takeDamage(damages[index], 0, false, false);
    }

    void dash()
    {
        while (targetIndex < targets.Length && targets[targetIndex] == null)
            targetIndex++;
        if (targetIndex < targets.Length)
            dashTo(targets[targetIndex]!);
        if (targetIndex < targets.Length)
            return;
        action = None;
        targetIndex = 0;
    }

    void dashTo(Char target)
    {
        targetX = target.cx;
        targetY = target.cy;
        cx += (targetX - cx) / 3;
        cy += (targetY - cy) / 3;
        if (GameCanvas.gameTick % 5 == 0)
            AnimEffectLayers.add(new AnimEffect(19, cx, cy, 2, 1, -1));
        if (Math.Abs(cx - targetX) > 20 || Math.Abs(cy - targetY) > 20)
            return;
        cx = targetX;
        cy = targetY;
        strike(targetIndex++);
    }

    /// <summary>While he acts, his frames are those of another picture.</summary>
    protected override int posture => action == None ? base.posture : 0;

    /// <summary>The frames of a boss advance with each picture, not with each step.</summary>
    public override void paint(DrawContext g)
    {
        if (action == None)
        {
            base.paint(g);
            return;
        }
        paintShadow(g);
        // without it the names beside him would come down, and go up again on the numbers that his blow has left there
        if (isInScreen())
            paintNameAndBars(g);
        g.translate(0, GameCanvas.groundOffset);
        advance();
        var shown = action is Cast or Rise ? sprite : sprite2;
        shown?.paintFrame(g, frame, cx, cy + bobOffset, dir == 1 ? 0 : 1, 2);
        g.translate(0, -GameCanvas.groundOffset);
    }

    void advance()
    {
        var sequence = actionSequences[action];
        int last = sequence.Length - 1;
        if (action == Cast)
        {
            if (frameIndex == ShotLeavesAt)
            {
                shotFlying = true;
                AnimEffectLayers.add(new AnimEffect(19, cx, cy + 20, 2, 1, -1));
            }
            if (frameIndex >= last)
            {
                action = Stance;
                return;
            }
        }
        else if (action == Rise && frameIndex == last)
        {
            action = Dash;
            cy -= 15;
            return;
        }
        if (++frameIndex > last)
            frameIndex = 0;
        frame = sequence[frameIndex];
    }
}
