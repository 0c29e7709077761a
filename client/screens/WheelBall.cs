namespace Quorvane.Screens;

/// <summary>A prize ball of the lucky wheel: it circles, falls when it is picked, and flies off or to the player. Places are map pixels.</summary>
public sealed class WheelBall
{
    const int NoTarget = -999;
    /// <summary>Above the map's upper edge: there a ball that flies off is gone.</summary>
    const int SkyY = -10;

    public int x, y;
    public int targetX = NoTarget, targetY = NoTarget;
    /// <summary>Place on the ring; the next ball is 25 points behind.</summary>
    public int pathIndex;
    public int vy;
    public int hSpeed = GameUtil.randomRange(2, 5), hDir = GameUtil.randomRange(-1, 2);
    /// <summary>What the ball may hold, later what it held.</summary>
    public int icon;
    public bool visible = true, landed, revealed;

    public bool isPicked => targetY != NoTarget;

    public void circle(WheelRing ring)
    {
        pathIndex = ring.next(pathIndex);
        (x, y) = ring.at(pathIndex);
    }

    /// <summary>One step down; true when it lands.</summary>
    public bool fall()
    {
        if (!isPicked || landed)
            return false;
        approach(ref y, ref vy, targetY);
        return landed = y == targetY;
    }

    /// <summary>Up and away: nobody wanted it.</summary>
    public void flyOff()
    {
        if (landed || y <= SkyY)
            return;
        vy = Math.Min(vy, 0);
        y += vy--;
        x += hDir * hSpeed;
        hSpeed -= 3;
        if (y == SkyY)
            visible = false;
    }

    public void flyToPlayer()
    {
        if (!visible)
            return;
        approach(ref x, ref hSpeed, targetX);
        visible = x != targetX;
    }

    /// <summary>Faster with each step; on the way back as well, when it has overshot the target.</summary>
    static void approach(ref int place, ref int speed, int target)
    {
        if (place < target)
        {
            speed = Math.Max(speed, 0);
            place = Math.Min(place + speed++, target);
        }
        else
        {
            speed = Math.Min(speed, 0);
            place += speed--;
        }
    }
}
