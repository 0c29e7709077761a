namespace Quorvane.Game;

/// <summary>One or two bubbles that rise a little; type 10 and 11 show different ones.</summary>
public sealed class Bubbles : SkillEffectKind
{
    const int picture = 8, rise = 40;

    readonly FrameStrip strip = EffectEnd.builtInStrip(picture);
    readonly EffectSprite[] bubbles;
    readonly int lifetime = GameUtil.randomRange(23, 27);
    readonly int topY;

    public Bubbles(EffectEnd effect) : base(effect)
    {
        topY = effect.y - rise;
        bubbles = new EffectSprite[GameUtil.randomRange(1, 3)];
        for (int i = 0; i < bubbles.Length; i++)
            bubbles[i] = new EffectSprite
            {
                x = effect.x + GameUtil.randomSign(0, 20),
                y = effect.y + GameUtil.randomNonZero(7),
                vy = -GameUtil.randomRange(1, 4),
                frameIndex = GameUtil.random(2) + (effect.type == 10 ? 0 : 2),
            };
    }

    public override void update()
    {
        foreach (var bubble in bubbles)
            bubble.update();
        if (effect.tick >= lifetime)
            effect.finished = true;
    }

    public override void paint(DrawContext g)
    {
        foreach (var bubble in bubbles)
            if (bubble.y >= topY)
                strip.drawFrame(bubble.frameIndex, bubble.x, bubble.y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER, g);
    }
}
