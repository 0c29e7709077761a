namespace Quorvane.Game;

/// <summary>The small missile of a character's skill; on arrival the character applies the skill.</summary>
public sealed class Projectile(Char owner, ProjectileKind kind)
{
    /// <summary>Updates left.</summary>
    public int life;
    public int x, y, targetX, targetY;
    /// <summary>What the last step left over, in sixteenths of a pixel.</summary>
    public int remX, remY;
    public Char owner = owner;
    public ProjectileKind kind = kind;

    public void update()
    {
        int width, height;
        if (owner.mobFocus is { } mob)
            (targetX, targetY, width, height) = (mob.x, mob.y - mob.h / 4, mob.w, mob.h);
        else if (owner.charFocus is { } c)
            (targetX, targetY, width, height) = (c.cx, c.cy - c.height / 4, c.getW(), c.height);
        else
        {
            finish();
            return;
        }

        int dx = targetX - x, dy = targetY - y;
        int shift = dx + dy > 59 ? 4 : 3;
        stepAxis(ref x, ref remX, dx, shift);
        stepAxis(ref y, ref remY, dy, shift);

        bool hits = Math.Abs(x - targetX) <= width / 4 && Math.Abs(y - targetY) <= height / 4;
        if (--life <= 0 || hits)
            finish();
    }

    /// <summary>A quarter of the way, or half of it when near; the last four pixels at once.</summary>
    static void stepAxis(ref int position, ref int rest, int way, int shift)
    {
        if (way is >= -4 and <= 4)
        {
            position += way;
            return;
        }
        int sixteenths = rest + 4 * way;
        position += sixteenths >> shift;
        rest = sixteenths & 15;
    }

    public void finish()
    {
        owner.projectile = null;
        x = y = targetX = targetY = remX = remY = 0;
        owner.dealSkillHit();
    }

    public void paint(DrawContext g)
    {
        int sector = MonsterShot.directionIndex(GameUtil.angleOf(targetX - x, y - targetY));
        IconImageStore.drawIcon(g, kind.imageIds[MonsterShot.directionFrames[sector]], x, y,
            MonsterShot.directionTransforms[sector], AnchorConst.VCENTER_HCENTER);
    }
}
