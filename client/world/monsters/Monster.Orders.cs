namespace Quorvane.World;

// what the server and the skills do to a monster
public partial class Monster
{
    public void attackChar(Char target) { }
    public void attackMob(Monster target) { }
    public void injure() { }
    public void startDie() { }
    public virtual void setIcon(short id) { }
    public virtual void clearIcon() { }
    public void clearHoldEffect() { }
    public void clearStun() { }
    public void clearTrap() { }
}
