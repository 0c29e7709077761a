namespace Quorvane.Game;

/// <summary>Fifteen balls thrown one after another around the aimed point; the last is big, hits it exactly and pushes the caster back.</summary>
public sealed class Volley : SkillEffectKind
{
    const int ballCount = 15, muzzleFlash = 17, pushSteps = 9;

    readonly EffectSprite[] balls = new EffectSprite[ballCount];
    /// <summary>Milliseconds between two balls.</summary>
    readonly int interval;

    public Volley(EffectEnd effect) : base(effect)
    {
        effect.x += 20 * effect.dir;
        interval = effect.duration / ballCount;
        if (effect.targetPoint is not { } target)
        {
            effect.finished = true;
            return;
        }
        for (int i = 0; i < ballCount; i++)
            balls[i] = makeBall(target, isBig(i));
    }

    static bool isBig(int i) => i == ballCount - 1;

    EffectSprite makeBall(EffectSprite target, bool big)
    {
        bool scatters = !big && effect.spread > 0;
        var ball = new EffectSprite
        {
            x = effect.x,
            y = effect.y,
            targetX = target.x + (scatters ? GameUtil.randomSign(0, effect.spread) : 0),
            targetY = target.y + (scatters ? GameUtil.randomSign(0, effect.spread) : 0),
            strip = effect.strips[big ? 1 : 0],
            endStrip = effect.strips[big ? 3 : 2],
        };
        ball.aimAt(big ? 9 : GameUtil.randomRange(9, 12));
        return ball;
    }

    public override void update()
    {
        if (effect.finished)
            return;
        int done = 0;
        for (int i = 0; i < ballCount; i++)
        {
            var ball = balls[i];
            if (!ball.launched)
                launchWhenDue(ball, i);
            if (ball.launched && !ball.done)
                step(ball, isBig(i));
            if (ball.done)
                done++;
        }
        if (done == ballCount)
            effect.finished = true;
    }

    void launchWhenDue(EffectSprite ball, int i)
    {
        if (GameCanvas.timeNow - effect.startTime < i * interval)
            return;
        ball.launched = true;
        if (effect.owner is { } caster)
            GameScreen.createSkillEffect(muzzleFlash, 0, effect.imageLevel, caster.cx, caster.cy - 3, 2, effect.transform, -1, null);
        play(isBig(i) ? SoundAndOptions.soundBigBallLaunch : SoundAndOptions.soundBallLaunch, ball.x, ball.y);
    }

    void step(EffectSprite ball, bool big)
    {
        ball.tick++;
        if (!ball.arrived)
        {
            if (big && ball.tick <= pushSteps)
                pushCaster();
            ball.moveToward(ball.targetX, ball.targetY);
            if (ball.x != ball.targetX)
                return;
            ball.arrived = true;
            ball.tick = 0;
        }
        ball.done = ball.tick >= effect.frameDelay * ball.endStrip!.frameCount;
    }

    void pushCaster()
    {
        if (effect.owner is not { } caster)
            return;
        int wall = caster.dir == 1 ? TileMap.WALL_LEFTWARD : TileMap.WALL_RIGHTWARD;
        if (!TileMap.hasFlagsAt(caster.cx - (caster.bodyHalfWidth + 1) * caster.dir, caster.cy, wall))
            caster.cx -= caster.dir;
    }

    public override void paint(DrawContext g)
    {
        foreach (var ball in balls)
        {
            if (!ball.launched || ball.done)
                continue;
            if (ball.arrived)
                ball.endStrip!.drawFrame(wrap(ball.tick / effect.frameDelay, ball.endStrip), ball.x, ball.y,
                    effect.transform, AnchorConst.VCENTER_HCENTER, g);
            else
                ball.paintMoving(g, ball.strip, AnchorConst.VCENTER_HCENTER, false);
        }
    }
}
