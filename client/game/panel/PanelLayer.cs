namespace Quorvane.Game;

/// <summary>Something that lies over the panel, or stands in its place, and takes all input until it is over.</summary>
public abstract class PanelLayer
{
    /// <summary>Nothing of the panel is painted.</summary>
    public virtual bool replacesPanel => false;

    public abstract void update();
    public virtual void updateKey() { }
    public abstract void paint(DrawContext g);
}
