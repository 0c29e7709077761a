namespace Quorvane.Game;

/// <summary>The built-in auto attack, beans, and the start of every attack.</summary>
public sealed partial class GameScreen
{
    public static bool autoAttackOn, autoAttackAllowed, autoAttackBlocked;
    public int attackCooldown, markerCooldown;
    public long lastBeanTime;
    /// <summary>Healing beans in the bag.</summary>
    public static int beanCount;

    public void autoAttack() { }
    public void useBean() { }
    public void attackTarget(IMapObject target) { }
    public void showTargetMarker(IMapObject? target) { }
    public static IMapObject? objectAt(int x, int y) => null;
}
