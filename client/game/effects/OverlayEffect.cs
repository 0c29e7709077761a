namespace Quorvane.Game;

/// <summary>A small picture that runs by itself in one of six lists and takes itself out when it is over.</summary>
public abstract class OverlayEffect
{
    public static ObjectList<OverlayEffect> panelEffects = new();
    public static ObjectList<OverlayEffect> mainEffects = new();
    public static ObjectList<OverlayEffect> removedEffects = new();
    public static ObjectList<OverlayEffect> topEffects = new();
    public static ObjectList<OverlayEffect> detailEffects = new();
    public static ObjectList<OverlayEffect> groundEffects = new();

    public static void reset() { }

    public virtual void update() { }
    public virtual void paint(DrawContext g) { }

    /// <summary>Takes what was marked for removal out of the main list.</summary>
    public static void drainRemoved() { }
    /// <summary>Updates a list, each effect under its own guard: one that fails leaves it, a speech popup stays.</summary>
    public static void updateAll(ObjectList<OverlayEffect> effects) { }
    /// <summary>Paints a list without its speech popups, each effect under its own guard.</summary>
    public static void paintAll(ObjectList<OverlayEffect> effects, DrawContext g) { }
}
