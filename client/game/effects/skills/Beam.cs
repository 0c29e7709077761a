namespace Quorvane.Game;

/// <summary>A level beam that grows from the caster toward the aimed point, and fades.</summary>
public sealed class Beam : SkillEffectKind
{
    const int growth = 20, handGap = 10;
    static readonly byte[] growing = [0, 0, 0, 1, 1, 1], fading = [2, 2, 2, 3, 3, 3];

    readonly Char caster;
    readonly FrameStrip hand, tile, head;
    readonly int length;
    int visible;
    byte[] frames = growing;

    public Beam(EffectEnd effect) : base(effect)
    {
        caster = effect.owner!;
        (hand, tile, head) = (effect.strips[0], effect.strips[1], effect.strips[2]);
        visible = hand.frameWidth;
        length = Math.Abs(effect.x - effect.targetPoint!.x);
        play(SoundAndOptions.soundBeam, effect.x, effect.y);
    }

    bool facesLeft => effect.dir == -1;

    public override void update()
    {
        visible = Math.Min(length, visible + growth);
        effect.x = facesLeft ? caster.cx - visible - handGap : caster.cx + handGap;
        effect.y = caster.cy - 3;

        if (frames == growing && effect.hasLasted())
            (frames, effect.tick) = (fading, 0);
        if (effect.tick < frames.Length)
            return;
        if (frames == fading)
            effect.finished = true;
        else
            effect.tick = 0;
    }

    public override void paint(DrawContext g)
    {
        int frame = frames[effect.tick];
        int height = hand.frameHeight;
        g.setClip(effect.x, effect.y - height / 2, visible, height);
        paintBody(g, frame);
        if (facesLeft)
            part(g, head, frame, effect.x, DrawContext.TRANS_MIRROR);
        else
            part(g, head, frame, effect.x + visible - head.frameWidth, DrawContext.TRANS_NONE);
        GameCanvas.setWorldTranslate(g);

        if (facesLeft)
            part(g, hand, frame, caster.cx - hand.frameWidth - handGap, DrawContext.TRANS_MIRROR);
        else
            part(g, hand, frame, effect.x, DrawContext.TRANS_NONE);
    }

    /// <summary>Tiles between two caps; the last tile ends flush and may lie over its neighbour.</summary>
    void paintBody(DrawContext g, int frame)
    {
        int left = effect.x + hand.frameWidth, right = effect.x + length - head.frameWidth;
        int width = Math.Max(tile.frameWidth, 1);
        for (int x = left; x < right; x += width)
            part(g, tile, frame, Math.Min(x, right - width), DrawContext.TRANS_NONE);
        part(g, hand, frame, effect.x, DrawContext.TRANS_NONE);
        part(g, head, frame, right, DrawContext.TRANS_NONE);
    }

    void part(DrawContext g, FrameStrip strip, int frame, int x, int transform) =>
        strip.drawFrame(frame, x, effect.y - strip.frameHeight / 2, transform, 0, g);
}
