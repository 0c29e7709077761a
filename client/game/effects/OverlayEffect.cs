namespace Quorvane.Game;

/// <summary>A small picture that runs by itself in one of six lists and takes itself out when it is over.</summary>
public abstract class OverlayEffect
{
    public static ObjectList<OverlayEffect> panelEffects = new();
    public static ObjectList<OverlayEffect> mainEffects = new();
    /// <summary>Still in the main list, and to be taken out before its next update.</summary>
    public static ObjectList<OverlayEffect> removedEffects = new();
    public static ObjectList<OverlayEffect> topEffects = new();
    public static ObjectList<OverlayEffect> detailEffects = new();
    public static ObjectList<OverlayEffect> groundEffects = new();

    public static void reset()
    {
        panelEffects = new();
        mainEffects = new();
        removedEffects = new();
        topEffects = new();
        detailEffects = new();
        groundEffects = new();
    }

    public virtual void update() { }
    public virtual void paint(DrawContext g) { }

    public static void drainRemoved()
    {
        for (int i = removedEffects.size() - 1; i >= 0; i--)
        {
            mainEffects.removeElement(removedEffects.elementAt(i)!);
            removedEffects.removeElementAt(i);
        }
    }

    /// <summary>One that fails leaves its list. A speech popup stays: it holds the commands of a dialogue.</summary>
    public static void updateAll(ObjectList<OverlayEffect> effects)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            var effect = effects.elementAt(i)!;
            try
            {
                effect.update();
            }
            catch (Exception e)
            {
                ErrorLog.once("overlay effect update", e);
                if (effect is not SpeechPopup)
                    effects.removeElement(effect);
            }
        }
    }

    /// <summary>All but speech popups, which the canvas draws over everything. One that fails keeps running: a shot still has its hit to bring.</summary>
    public static void paintAll(ObjectList<OverlayEffect> effects, DrawContext g)
    {
        for (int i = 0; i < effects.size(); i++)
            if (effects.elementAt(i) is { } effect and not SpeechPopup)
                paintGuarded(effect, g);
    }

    static void paintGuarded(OverlayEffect effect, DrawContext g)
    {
        try
        {
            effect.paint(g);
        }
        catch (Exception e)
        {
            ErrorLog.once("overlay effect paint", e);
        }
    }
}
