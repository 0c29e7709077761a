namespace Quorvane.Game;

/// <summary>All free-standing animations; their layer says when in the frame they are drawn.</summary>
public static class AnimEffectLayers
{
    public static ObjectList<AnimEffect> effects = new();

    public static void reset() => effects = new();

    public static void add(AnimEffect effect) => effects.addElement(effect);

    public static void remove(AnimEffect effect) => effects.removeElement(effect);

    public static AnimEffect? find(int id)
    {
        for (int i = 0; i < effects.size(); i++)
            if (effects.elementAt(i) is { } effect && effect.effectId == id)
                return effect;
        return null;
    }

    public static void removeById(int id)
    {
        if (find(id) is { } effect)
            remove(effect);
    }

    /// <summary>An effect that leaves during its update lets the next one wait a frame.</summary>
    public static void updateAll()
    {
        for (int i = 0; i < effects.size(); i++)
            effects.elementAt(i)!.update();
    }

    /// <summary>Layers 1 to 3 belong to the map, 4 lies over the screen.</summary>
    public static void paintLayer(DrawContext g, int layer)
    {
        for (int i = 0; i < effects.size(); i++)
            if (effects.elementAt(i) is { } effect && effect.layer == layer)
                effect.paint(g);
    }

    /// <summary>Effects inside background picture layer k + 1, shifted like it.</summary>
    public static void paintBackgroundLayer(DrawContext g, int dx, int dy, int k)
    {
        for (int i = 0; i < effects.size(); i++)
            if (effects.elementAt(i) is { } effect && effect.layer == -k)
                effect.paintAt(g, dx, dy);
    }
}
