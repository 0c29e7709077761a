namespace Quorvane.Game;

/// <summary>Won, lost or drawn: a banner that drops from the top of the screen to a third of its height.</summary>
public sealed class ResultBanner(EffectEnd effect) : SkillEffectKind(effect)
{
    const int firstPicture = 4, lifetime = 100, topSpeed = 15;

    readonly FrameStrip strip = EffectEnd.builtInStrip(effect.type + firstPicture);
    readonly int restY = GameCanvas.screenHeight / 3 + 10;
    int nextY;
    int speed = 10;
    bool landed;

    public override void update()
    {
        (effect.x, effect.y) = (GameCanvas.halfWidth, nextY);
        if (effect.tick > lifetime)
            effect.finished = true;

        speed = Math.Min(speed + 1, topSpeed);
        nextY = Math.Min(nextY + speed, restY);
        if (nextY < restY || landed)
            return;
        landed = true;
        if (effect.subType != -1)
            GameScreen.createSkillEffect(effect.subType, 0, 0, effect.x, effect.y, effect.layer, 0, -1, null);
    }

    public override void paint(DrawContext g) =>
        strip.drawFrame(wrap(effect.tick / 5, strip), effect.x, effect.y, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER, g);
}
