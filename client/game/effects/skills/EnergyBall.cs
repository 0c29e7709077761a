namespace Quorvane.Game;

/// <summary>A ball above the aimed point that whirls its targets in, swallows them, drops, explodes and burns until its time is over.</summary>
public sealed class EnergyBall : SkillEffectKind
{
    enum State { Pull, Drop, Impact, Explosion, Burning }

    const int flash = 16, splash = 0, forming = 1;
    const short formingTime = 2945;
    const int pullFrom = 14, lift = 25;

    static readonly byte[] fireGrows = [0, 0, 0, 1, 1, 1, 2, 2, 2];
    static readonly byte[] ballHangs = [1, 1, 0, 0, 0, 0, 1, 1, 1, 1, 0, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 2];
    static readonly byte[] ballBursts = [3, 3, 3, 3, 3, 4, 4, 4, 5, 5, 5];
    static readonly byte[] fireFlares = [2, 2, 1, 1, 0, 0, 3, 3, 3, 0, 0, 0, 4, 4, 4, 0, 0];
    static readonly byte[] fireBurns =
    [
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 3, 3, 3, 0, 0, 0, 4, 4, 4,
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 3, 3, 0, 0, 4, 4,
    ];

    readonly FrameStrip fire, ball;
    readonly int impactX, impactY;
    /// <summary>How far the ball falls: into the middle of the fire below it.</summary>
    readonly int fallEnd;
    readonly int[] orbitX, orbitY;

    State state = State.Pull;
    byte[] fireFrames = fireGrows, ballFrames = ballHangs;
    int fireIndex, ballIndex;
    int radius = 90, baseAngle = 25, spin = 1;
    int fall = 1, acceleration = 1;

    public EnergyBall(EffectEnd effect) : base(effect)
    {
        (fire, ball) = (effect.strips[0], effect.strips[1]);
        (impactX, impactY) = (effect.x, effect.y + 12);
        int size = effect.subType switch { 1 => 21, 2 => 31, _ => 19 };
        int height = ball.frameHeight - size + 50;
        effect.y = impactY - height;
        fallEnd = height + size - fire.frameHeight - lift;
        orbitX = new int[effect.targets.Length];
        orbitY = new int[effect.targets.Length];

        makeFlash(splash, impactX, impactY, layer: 1, duration: -1);
        play(SoundAndOptions.soundBallForms, effect.x, effect.y);
    }

    /// <summary>Where a swallowed target is whirled.</summary>
    public (int x, int y) placeOf(int target) => (orbitX[target], orbitY[target]);

    void makeFlash(int subType, int x, int y, int layer, short duration) =>
        GameScreen.createSkillEffect(flash, subType, effect.imageLevel, x, y, layer, 0, duration, null);

    public override void update()
    {
        switch (state)
        {
            case State.Pull:
                pull();
                break;
            case State.Drop:
                drop();
                break;
            case State.Impact:
                if (++ballIndex >= ballFrames.Length)
                    burn(State.Explosion, fireFlares);
                break;
            case State.Explosion:
                if (fireIndex == 2)
                    play(SoundAndOptions.soundBallBursts, effect.x, effect.y);
                if (++fireIndex >= fireFrames.Length)
                    burn(State.Burning, fireBurns);
                break;
            case State.Burning:
                fireIndex = (fireIndex + 1) % fireFrames.Length;
                if (effect.hasLasted())
                    end();
                break;
        }
    }

    void pull()
    {
        if (effect.tick == 3)
            play(SoundAndOptions.soundBallBursts, effect.x, effect.y);
        fireIndex = Math.Min(fireIndex + 1, fireFrames.Length - 1);
        if (effect.tick == pullFrom)
            makeFlash(forming, effect.x, effect.y, layer: 3, formingTime);
        if (effect.tick <= pullFrom)
            return;

        if (--radius >= 0)
        {
            whirl();
            effect.holdTargets(true);
        }
        else
        {
            effect.hideTargets(true);
            state = State.Drop;
        }
    }

    /// <summary>Spreads the targets over a circle that shrinks and turns faster and faster.</summary>
    void whirl()
    {
        if (spin <= 39)
            spin += 2;
        baseAngle = GameUtil.normalizeAngle(baseAngle - spin);
        int angle = baseAngle;
        for (int i = 0; i < orbitX.Length; i++)
        {
            angle = GameUtil.normalizeAngle(angle);
            orbitX[i] = effect.x + radius * GameUtil.cos(angle) / 1024;
            orbitY[i] = effect.y - radius * GameUtil.sin(angle) / 1024;
            angle -= 360 / orbitX.Length;
        }
    }

    void drop()
    {
        if (++ballIndex < ballFrames.Length)
            return;
        ballIndex = ballFrames.Length - 1;
        if (GameCanvas.gameTick % 2 == 0)
            acceleration++;
        fall += acceleration;
        if (fall < fallEnd)
            return;
        fall = fallEnd;
        (state, ballFrames, ballIndex) = (State.Impact, ballBursts, 0);
    }

    void burn(State next, byte[] frames) => (state, fireFrames, fireIndex) = (next, frames, 0);

    void end()
    {
        makeFlash(splash, impactX, impactY, layer: 1, duration: -1);
        effect.holdTargets(false);
        effect.finished = true;
    }

    public override void paint(DrawContext g)
    {
        fire.drawFrame(fireFrames[fireIndex], impactX, impactY, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER, g);
        if (state is not (State.Drop or State.Impact))
            return;
        int frame = ballFrames[ballIndex];
        // falling and bursting pictures stand on the lower end of their cell
        if (frame > 1)
            ball.drawFrame(frame, effect.x, effect.y + fall + lift, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER, g);
        else
            ball.drawFrame(frame, effect.x, effect.y + fall, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER, g);
    }
}
