namespace Quorvane.Game;

/// <summary>A template animation that belongs to a scene of the panel: only that paints it.</summary>
public sealed class TemplateEffect : EffectInstance
{
    protected override ObjectList<OverlayEffect> home => panelEffects;

    /// <summary>The scene stands on the screen, wherever the camera is.</summary>
    protected override bool isSeen(int x, int y) => true;

    public static new void create(int templateId, int x, int y, int runCount)
    {
        if (templateOf(templateId) is { } template)
        {
            var effect = run(new TemplateEffect(), template, runCount);
            (effect.x, effect.y) = (x, y);
        }
    }
}
