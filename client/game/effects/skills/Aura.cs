namespace Quorvane.Game;

/// <summary>The glow around a character that gathers or releases a great skill; it follows the character.</summary>
public sealed class Aura : SkillEffectKind
{
    static readonly byte[] gathering = [0, 0, 0, 1, 1, 1, 2, 2, 2], firing = [3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 6];

    readonly FrameStrip strip;
    /// <summary>Only the first skill family has two phases in one strip.</summary>
    readonly byte[]? frames;

    public Aura(EffectEnd effect) : base(effect)
    {
        strip = effect.strips[0];
        effect.frameDelay = 3;
        if (effect.type == 18)
            frames = effect.subType == 0 ? gathering : firing;
    }

    public override void update()
    {
        if (effect.owner is { } owner)
            (effect.x, effect.y) = (owner.cx, owner.cy + 13);
        if (frames != null && effect.duration < 1 ? effect.tick > frames.Length : effect.isOver())
            effect.finished = true;
    }

    public override void paint(DrawContext g)
    {
        int frame = frames != null ? frames[effect.tick % frames.Length] : stepFrame(strip);
        strip.drawFrame(frame, effect.x, effect.y, effect.transform, AnchorConst.BOTTOM_HCENTER, g);
    }
}
