namespace Quorvane.Game;

/// <summary>Coloured streaks that shoot through a point from both sides, burst after burst.</summary>
public sealed class StreakBurst : SkillEffectKind
{
    // yellow, green, blue; each with its pale tone and white
    static readonly int[][] palettes =
    [
        [0xF8E020, 0xF8B048, 0xFFFFFF], [0x6B8000, 0xC0EE78, 0xFFFFFF], [0x24BBFF, 0xB6E8FF, 0xFFFFFF],
    ];
    static readonly int[] directions = [40, 85, 130, 175];
    const int slowest = 5, shortest = 10, longest = 20;

    readonly int[] palette;
    /// <summary>Thousandths of a pixel, as in the streaks.</summary>
    readonly int centerX, centerY;
    /// <summary>One for each pair of streaks.</summary>
    readonly int[] colors = new int[directions.Length];
    readonly EffectPart[] streaks = new EffectPart[2 * directions.Length];
    int lifetime;

    public StreakBurst(EffectEnd effect) : base(effect)
    {
        palette = palettes[effect.subType];
        (centerX, centerY) = (effect.x * 1000, effect.y * 1000);
        for (int i = 0; i < streaks.Length; i++)
            streaks[i] = new EffectPart();
        burst();
    }

    void burst()
    {
        lifetime = GameUtil.randomRange(4, 6);
        effect.tick = 0;
        for (int i = 0; i < directions.Length; i++)
        {
            colors[i] = GameUtil.random(2) == 0 ? palette[2] : palette[GameUtil.random(3)];

            int length = GameUtil.randomRange(shortest, longest);
            int speed = GameUtil.randomRange(slowest, slowest + 3);
            int angle = GameUtil.normalizeAngle(GameUtil.randomRange(directions[i] - 35, directions[i]));
            int gap = GameUtil.randomRange(13, 23);
            bool thick = GameUtil.random(4) == 0;
            int opposite = GameUtil.normalizeAngle((angle + GameUtil.randomSign(2, 5) + 180) % 360);
            aim(streaks[2 * i], angle, length, gap, speed, thick);
            aim(streaks[2 * i + 1], opposite, length, gap, speed, thick);
        }
    }

    void aim(EffectPart streak, int angle, int length, int gap, int speed, bool thick)
    {
        int sin = GameUtil.sin(angle), cos = GameUtil.cos(angle);
        int far = length + gap;
        streak.set(centerX - sin * far, centerY - cos * far, centerX - sin * gap, centerY - cos * gap, sin * speed, cos * speed, thick);
    }

    public override void update()
    {
        foreach (var streak in streaks)
            streak.update();
        if (effect.tick < lifetime)
            return;
        if (effect.hasLasted())
            effect.finished = true;
        else
            burst();
    }

    public override void paint(DrawContext g)
    {
        for (int i = 0; i < streaks.Length; i++)
        {
            var streak = streaks[i];
            g.setColor(colors[i / 2]);
            g.drawLine(streak.x1 / 1000, streak.y1 / 1000, streak.x2 / 1000, streak.y2 / 1000);
            if (streak.thick)
                g.drawLine(streak.x1 / 1000 + 1, streak.y1 / 1000, streak.x2 / 1000 + 1, streak.y2 / 1000);
        }
    }
}
