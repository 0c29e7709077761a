namespace Quorvane.World;

// one step of a plain monster
public partial class Monster
{
    public virtual void update() { }
}
