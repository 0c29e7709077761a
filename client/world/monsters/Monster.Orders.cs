namespace Quorvane.World;

// what the server and the skills do to a monster
public partial class Monster
{
    /// <summary>A blow lands with the monster's attack; at once while the last is still under way, or when the monster has fallen meanwhile.</summary>
    public void strike(Char target, int damage, int mpDamage = 0)
    {
        if (hitPending || isGone())
        {
            target.takeDamage(damage, mpDamage, false, true);
            return;
        }
        (hitDamage, hitMpDamage) = (damage, mpDamage);
        attackChar(target);
    }

    public virtual int damageUnderWayTo(Char target) => hitPending && targetChar == target ? hitDamage : 0;

    /// <summary>The damage must be in hitDamage and hitMpDamage before; it lands with the last frame of the attack.</summary>
    public void attackChar(Char target)
    {
        (targetChar, targetMob) = (target, null);
        startAttack(target.cx, target.cy);
    }

    public void attackMob(Monster target)
    {
        if (isGone())
            return;
        (targetChar, targetMob) = (null, target);
        startAttack(target.x, target.y);
    }

    /// <summary>Steps beside a target in reach, and throws something at any other.</summary>
    void startAttack(int targetX, int targetY)
    {
        hitPending = true;
        status = STATUS_ATTACK;
        vx = vy = frameIndex = 0;
        dir = x < targetX ? 1 : -1;
        bool inReach = Math.Abs(targetX - x) < 2 * w && Math.Abs(targetY - y) < 2 * h;
        rangedAttack = inReach ? 0 : 1;
        if (inReach)
            x = targetX - dir * w;
    }

    public void injure()
    {
        if (hp < 1 || status is STATUS_ATTACK or STATUS_HURT)
            return;
        hurtTimer = 4;
        status = STATUS_HURT;
        if (getTemplate() is { moveKind: not MOVE_STILL } && Math.Abs(x - xFirst) <= 29)
            x -= dir * 10;
    }

    public void startDie()
    {
        GameEvents.monsterDeath.tell(this);
        setHp(0);
        isDead = true;
        GameUtil.log("MOB DIEEEEEEEEEEEEEEEEEEEEEEEEEEEEEEe");
        beThrown(-3, -dir);
    }

    /// <summary>The body flies up; it falls, bounces and is gone.</summary>
    void beThrown(int upward, int sideways)
    {
        status = STATUS_DYING;
        rangedAttack = 0;
        vy = upward;
        vx = sideways;
    }

    public virtual void setIcon(short id) => (isIcon, iconId) = (true, id);
    public virtual void clearIcon() => isIcon = false;
    public void clearHoldEffect() => holdEffectId = 0;
    public void clearStun() => isStunned = false;
    public void clearTrap() => isTrapped = false;
}
