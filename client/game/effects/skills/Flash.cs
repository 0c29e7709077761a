namespace Quorvane.Game;

/// <summary>A flash at a point: type 16 belongs to the energy ball (sub-type 0 a splash on the ground), 17 to each shot of a volley.</summary>
public sealed class Flash : SkillEffectKind
{
    readonly FrameStrip strip;
    readonly int anchor;

    public Flash(EffectEnd effect) : base(effect)
    {
        strip = effect.strips[0];
        bool isMuzzle = effect.type == 17;
        if (isMuzzle && effect.dir != 0)
            effect.x -= strip.frameWidth;
        anchor = isMuzzle ? DrawContext.ANCHOR_VCENTER : effect.subType == 0 ? AnchorConst.BOTTOM_HCENTER : AnchorConst.VCENTER_HCENTER;
    }

    public override void update()
    {
        if (effect.isOver())
            effect.finished = true;
    }

    // the creators of a flash give it a transform for its direction
    public override void paint(DrawContext g) => strip.drawFrame(stepFrame(strip), effect.x, effect.y, effect.dir, anchor, g);
}
