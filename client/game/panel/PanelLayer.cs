namespace Quorvane.Game;

/// <summary>Something that lies over the panel and takes its input, or stands in its place, until it is over.</summary>
public abstract class PanelLayer
{
    /// <summary>Nothing of the panel is painted, and no tap closes it.</summary>
    public virtual bool replacesPanel => false;

    public abstract void update();
    public virtual void updateKey() { }
    public abstract void paint(DrawContext g);
}
