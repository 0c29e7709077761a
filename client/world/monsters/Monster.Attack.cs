/*
 * Plays a monster's attack over several updates, after startAttack has set the target and zeroed
 * vx, vy and frameIndex. While vy is 0, stepStrike counts updates in vx and lands the hit; it then
 * sets vy to 1, and from the next update on goHome takes the monster back and lets it stand.
 * hitPending stays set until the hit has landed.
 */
namespace Quorvane.World;

// strike and return of a plain monster
public partial class Monster
{
    /// <summary>A monster can't be the target of a shot; this id marks the character that stands in for it.</summary>
    const int standInId = -100;

    void updateAttack()
    {
        int[] sequence = rangedAttack == 1 ? attackFarFrames : attackNearFrames;
        // frameIndex stops at the sequence's length, so the last frame is held on the way home
        // instead of the sequence starting over.
        if (frameIndex < sequence.Length)
        {
            advanceFrame(sequence);
            if (rangedAttack == 0 && GameCanvas.gameTick % 2 == 0 && MapView.containsX(x))
                SoundAndOptions.gI().playAttackSwing(false, 0.05f);
        }

        if (vy == 1)
            goHome(finished: frameIndex >= sequence.Length);
        else if (vy == 0)
            stepStrike(sequence.Length);
    }

    void goHome(bool finished)
    {
        bool canWalk = getTemplate()!.moveKind != MOVE_STILL && !rooted && !frozen && !stayInPlace;
        if (canWalk)
        {
            // Covers a quarter of the way each time: from 40 away to 30, then 23. The division
            // drops the remainder, so under 4 nothing moves, hence the tolerance below.
            x += (xFirst - x) / 4;
            y += (yFirst - y) / 4;
        }
        // one that can't walk never gets nearer, and stands where it struck
        bool isHome = !canWalk || Math.Abs(xFirst - x) <= 4 && Math.Abs(yFirst - y) <= 4;
        if (isHome && finished)
        {
            vx = vy = frameIndex = 0;
            status = STATUS_STAND;
        }
    }

    void stepStrike(int steps)
    {
        int targetX, targetY;
        if (targetChar != null)
            (targetX, targetY) = (targetChar.cx, targetChar.cy);
        else if (targetMob != null)
            (targetX, targetY) = (targetMob.x, targetMob.y);
        else
            return;

        var template = getTemplate()!;
        bool keepsToItsStrip = templateId < firstLaterTemplate || templateId == plantTemplate;
        // Out of the strip the strike is cut short, and the hit lands in this same update.
        if (keepsToItsStrip && Math.Abs(x - xFirst) > template.range)
            vy = 1;
        if (template.moveKind is MOVE_FLY or MOVE_HOP && !rooted)
            y += (targetY - y) / 20;

        // With 3 steps the hit lands in the third update, which shows the last frame.
        if (++vx > steps - 1 || vy == 1)
        {
            vy = 1;
            landHit(template);
            hitPending = false;
        }
        faceTo(targetX);
    }

    void landHit(MobTemplate template)
    {
        if (rangedAttack != 1)
        {
            hitTarget();
            return;
        }
        var target = targetChar ?? new Char { charId = standInId, cx = targetMob!.x, cy = targetMob.y };
        MonsterShot.create(x + dir * w, y, throwsBig, hitDamage, hitMpDamage, target, template.shotKind);
    }

    void hitTarget()
    {
        // A character takes the damage; a monster gets at most the hurt pose and loses no hp.
        if (targetChar != null)
            targetChar.takeDamage(hitDamage, hitMpDamage, false, true);
        else
            targetMob?.injure();
    }
}
