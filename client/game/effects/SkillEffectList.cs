namespace Quorvane.Game;

/// <summary>A layer of skill effects: under the characters, over them in two steps, or over the whole screen.</summary>
public sealed class SkillEffectList : ObjectList<EffectEnd>
{
    public static SkillEffectList belowLayer = new();
    public static SkillEffectList aboveLayer = new();
    public static SkillEffectList topLayer = new();
    public static SkillEffectList screenLayer = new();

    public static void reset() { }
    public static void addBelow(EffectEnd effect) { }
    public static void addAbove(EffectEnd effect) { }
    public static void addTop(EffectEnd effect) { }
    public static void addScreen(EffectEnd effect) { }
    public static void updateAll() { }
    public static void clearAll() { }

    public void updateLayer() { }
    public void paintLayer(DrawContext g) { }
    public void clearLayer() { }
}
