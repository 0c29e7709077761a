namespace Quorvane.Game;

/// <summary>What one kind of skill effect does; made when the effect begins.</summary>
public abstract class SkillEffectKind(EffectEnd effect)
{
    protected readonly EffectEnd effect = effect;

    /// <summary>One step; the effect's tick has been counted.</summary>
    public abstract void update();
    public abstract void paint(DrawContext g);

    /// <summary>Null for a type that does nothing.</summary>
    public static SkillEffectKind? of(EffectEnd effect) => effect.type switch
    {
        0 or 1 or 2 => new ResultBanner(effect),
        3 => new Sparkles(effect),
        9 => new StreakBurst(effect),
        10 or 11 => new Bubbles(effect),
        16 or 17 => new Flash(effect),
        18 or 19 or 20 => new Aura(effect),
        21 or 22 or 23 => new ChargeBall(effect),
        24 => new Beam(effect),
        25 => new Volley(effect),
        26 => new EnergyBall(effect),
        _ => null,
    };

    protected static void play(int sound, int x, int y) => SoundAndOptions.playAt(x, y, sound, SoundAndOptions.effectVolume);

    protected int stepFrame(FrameStrip strip) => wrap(effect.tick / effect.frameDelay, strip);

    /// <summary>A strip whose picture is missing has no frames, and draws nothing.</summary>
    protected static int wrap(int frame, FrameStrip strip) => frame % Math.Max(strip.frameCount, 1);
}
