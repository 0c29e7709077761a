namespace Quorvane.Game;

/// <summary>Three or four stars that pop up again and again around a point.</summary>
public sealed class Sparkles : SkillEffectKind
{
    const int picture = 7, lifetime = 90;
    const int halfWidth = 45, height = 34;

    readonly EffectSprite[] stars;

    public Sparkles(EffectEnd effect) : base(effect)
    {
        var strip = EffectEnd.builtInStrip(picture);
        stars = new EffectSprite[GameUtil.randomRange(3, 5)];
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i] = new EffectSprite { strip = strip };
            place(i);
        }
    }

    /// <summary>By turns left and right of the point.</summary>
    void place(int i)
    {
        stars[i].delay = GameUtil.random(10);
        stars[i].x = effect.x + (i % 2 == 0 ? -1 : 1) * GameUtil.random(halfWidth);
        stars[i].y = effect.y - GameUtil.random(height);
    }

    public override void update()
    {
        for (int i = 0; i < stars.Length; i++)
        {
            var star = stars[i];
            star.update();
            if (star.tick == star.delay)
                play(SoundAndOptions.soundSparkle, star.x, star.y);
            if (star.tick - star.delay < 3 * star.strip!.frameCount)
                continue;
            star.tick = 0;
            place(i);
        }
        if (effect.tick >= lifetime)
            effect.finished = true;
    }

    public override void paint(DrawContext g)
    {
        foreach (var star in stars)
            if (star.tick >= star.delay)
                star.strip!.drawFrame((star.tick - star.delay) / 3, star.x, star.y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER, g);
    }
}
