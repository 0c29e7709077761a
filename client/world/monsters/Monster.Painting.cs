namespace Quorvane.World;

// how a plain monster is drawn
public partial class Monster
{
    public virtual void paint(DrawContext g) { }
    public bool isInView() => false;
}
