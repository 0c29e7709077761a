namespace Quorvane.Game;

/// <summary>All free-standing animations; their layer says when in the frame they are drawn.</summary>
public static class AnimEffectLayers
{
    public static ObjectList<AnimEffect> effects = new();

    public static void reset() { }
    public static void add(AnimEffect effect) { }
    public static AnimEffect? find(int id) => null;
    public static void removeById(int id) { }
    public static void updateAll() { }
    /// <summary>Layers 1 to 3 belong to the map, 4 lies over the screen.</summary>
    public static void paintLayer(DrawContext g, int layer) { }
    /// <summary>Effects inside background picture layer k + 1, shifted like it.</summary>
    public static void paintBackgroundLayer(DrawContext g, int dx, int dy, int k) { }
}
