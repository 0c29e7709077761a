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
        int near = facesLeft ? effect.x + visible - hand.frameWidth : effect.x;
        int far = facesLeft ? effect.x : effect.x + visible - head.frameWidth;

        int left = facesLeft ? far + head.frameWidth : near + hand.frameWidth;
        int gap = visible - hand.frameWidth - head.frameWidth;
        if (gap > 0)
            drawBeamBody(g, frame, left, gap);

        // the ends of a short beam overlap; they join where both are still as thick as the body
        int fromHand = Math.Max(visible - head.frameWidth + 12, 30);
        int joint = facesLeft ? effect.x + visible - fromHand : effect.x + fromHand;
        if (gap < 0)
            clipBeside(g, joint, leftSide: !facesLeft);
        paintPart(g, hand, frame, near);
        if (gap < 0)
            clipBeside(g, joint, leftSide: facesLeft);
        paintPart(g, head, frame, far);
        MapView.resetClip(g);
    }

    /// <summary>Whole tiles from the hand on; the head covers the cut end of the last.</summary>
    void drawBeamBody(DrawContext g, int frame, int left, int width)
    {
        int step = Math.Max(tile.frameWidth, 1);
        g.setClip(left, effect.y - tile.frameHeight / 2, width, tile.frameHeight);
        for (int done = 0; done < width; done += step)
            paintPart(g, tile, frame, facesLeft ? left + width - done - step : left + done);
        MapView.resetClip(g);
    }

    void clipBeside(DrawContext g, int x, bool leftSide) =>
        g.setClip(leftSide ? x - visible : x, effect.y - hand.frameHeight, visible, 2 * hand.frameHeight);

    void paintPart(DrawContext g, FrameStrip strip, int frame, int x) =>
        strip.drawFrame(frame, x, effect.y - strip.frameHeight / 2, effect.transform, 0, g);
}
