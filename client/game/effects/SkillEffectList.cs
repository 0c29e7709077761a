namespace Quorvane.Game;

/// <summary>A layer of skill effects: under the characters, over them in two steps, or over the whole screen.</summary>
public sealed class SkillEffectList : ObjectList<EffectEnd>
{
    public static SkillEffectList belowLayer = new();
    public static SkillEffectList aboveLayer = new();
    public static SkillEffectList topLayer = new();
    /// <summary>In screen pixels, over the HUD.</summary>
    public static SkillEffectList screenLayer = new();

    public static void reset()
    {
        belowLayer = new();
        aboveLayer = new();
        topLayer = new();
        screenLayer = new();
    }

    public static void addBelow(EffectEnd effect) => belowLayer.addElement(effect);
    public static void addAbove(EffectEnd effect) => aboveLayer.addElement(effect);
    public static void addTop(EffectEnd effect) => topLayer.addElement(effect);
    public static void addScreen(EffectEnd effect) => screenLayer.addElement(effect);

    public static void updateAll()
    {
        screenLayer.updateLayer();
        aboveLayer.updateLayer();
        topLayer.updateLayer();
        belowLayer.updateLayer();
    }

    public static void clearAll()
    {
        screenLayer.clearLayer();
        clearMapLayers();
    }

    /// <summary>For a change of map: only what lies over the screen goes on.</summary>
    public static void clearMapLayers()
    {
        belowLayer.clearLayer();
        topLayer.clearLayer();
        aboveLayer.clearLayer();
    }

    /// <summary>Backwards, so that an effect that ends doesn't hide its neighbour from the walk.</summary>
    public void updateLayer()
    {
        for (int i = size() - 1; i >= 0; i--)
        {
            if (elementAt(i) is not { } effect)
                continue;
            effect.update();
            if (effect.finished)
                removeElementAt(i);
        }
    }

    public void paintLayer(DrawContext g)
    {
        for (int i = 0; i < size(); i++)
            if (elementAt(i) is { finished: false } effect)
                effect.paint(g);
    }

    public void clearLayer()
    {
        for (int i = size() - 1; i >= 0; i--)
        {
            if (elementAt(i) is { } effect)
            {
                effect.finished = true;
                effect.release();
            }
            removeElementAt(i);
        }
    }
}
