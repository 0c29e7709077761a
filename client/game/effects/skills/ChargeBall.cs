namespace Quorvane.Game;

/// <summary>The ball that grows at a character's hands while a great skill is gathered; it stays where it began.</summary>
public sealed class ChargeBall : SkillEffectKind
{
    readonly FrameStrip strip;

    public ChargeBall(EffectEnd effect) : base(effect)
    {
        strip = effect.strips[0];
        var (dx, dy, sound) = effect.type switch
        {
            21 => (-3 * effect.dir, 0, SoundAndOptions.soundChargeWind),
            22 => (20 * effect.dir, -4, SoundAndOptions.soundChargeStrings),
            _ => (0, -50, SoundAndOptions.soundChargeHum),
        };
        effect.x += dx;
        effect.y += dy;
        play(sound, effect.x, effect.y);
    }

    public override void update()
    {
        if (effect.isOver())
            effect.finished = true;
    }

    public override void paint(DrawContext g) =>
        strip.drawFrame(stepFrame(strip), effect.x, effect.y, effect.transform, AnchorConst.VCENTER_HCENTER, g);
}
