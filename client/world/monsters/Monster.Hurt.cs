/*
 * Takes a monster through its hurt pose to recovery or death. updateHurt pushes it along until
 * hurtTimer has run down and the pose is over, then picks dieOfHit or recover. A thrown body is
 * moved by updateDying until bounceOrFall sets deathDone, and the update after that calls beGone.
 * While dying, vx and vy are its speed and rangedAttack counts its last updates.
 */
namespace Quorvane.World;

// the hurt pose and the last flight
public partial class Monster
{
    /// <summary>Kinds that have a sequence for it play that; the others change between two frames and die in the second.</summary>
    int[]? hurtSequence => usesStoredFrames() ? hurtFrames : templateId == plantTemplate ? attackNearFrames : null;
    int hurtBegin => isGroupA ? 1 : 10;
    int hurtEnd => isGroupA ? 15 : 11;

    void updateHurt()
    {
        if (!hitPending && GameCanvas.gameTick % 4 == 0)
            frame = nextHurtFrame();

        // injure sets the timer to 4, so three updates drift and the fourth can end the pose;
        // kinds without a sequence go on until hurtEnd is shown.
        bool timeLeft = hurtTimer-- >= 2;
        if (timeLeft || !isHurtPoseOver())
            driftFromAttacker();
        else if (isDead && lastAttacker != null || hp == 0)
            dieOfHit();
        else
            recover();
    }

    int nextHurtFrame() =>
        hurtSequence is { } frames ? frameNow(frames) : frame == hurtBegin ? hurtEnd : hurtBegin;

    bool isHurtPoseOver() => hurtSequence != null || frame == hurtEnd;

    void driftFromAttacker()
    {
        var template = getTemplate()!;
        if (template.moveKind != MOVE_STILL && lastAttacker != null && Math.Abs(x - xFirst) < template.range)
            x += 2 * lastAttacker.dir;
    }

    void dieOfHit()
    {
        beThrown(-3, 2 * (lastAttacker?.dir ?? 0));
        lastAttacker = null;
    }

    void recover()
    {
        status = STATUS_WALK;
        if (lastAttacker != null)
        {
            dir = -lastAttacker.dir;
            if (Math.Abs(x - lastAttacker.cx) <= 23)
                status = STATUS_STAND;
        }
        // Other states use these as counters, speeds or phases, so they start from zero.
        rangedAttack = vy = vx = hurtTimer = 0;
        lastAttacker = null;
    }

    void updateDying()
    {
        y += vy;
        mapFlag1 = rooted = mapFlag3 = frozen = stayInPlace = false;
        if (GameCanvas.gameTick % 2 == 0 && Math.Abs(vx) > 1)
            vx -= Math.Sign(vx);
        x += vx;
        frame = hurtSequence is { } frames ? frameNow(frames) : hurtEnd;

        if (deathDone)
            beGone();
        else
            bounceOrFall();
    }

    void beGone()
    {
        deathDone = false;
        if (isPet)
            GameScreen.monstersOnMap.removeWhere(other => other.isPet && other.mobId == mobId);
        vy = vx = x = y = hurtTimer = 0;
        // A pet has left the list by now; any other monster stays in it as STATUS_GONE, with the
        // full hp of its kind.
        hp = getTemplate()!.hp;
        status = STATUS_GONE;
    }

    void bounceOrFall()
    {
        if (TileMap.hasFlagsAt(x, y, TileMap.GROUND))
        {
            // A body falling at 3 rebounds at 3, one falling at 7 only at 4.
            vy = vy < 5 ? -vy : -4;
            if (rangedAttack == 0)
            {
                // The first touch of ground starts a countdown of 15 updates, which runs in the
                // air too; paint makes the body blink meanwhile.
                rangedAttack = 15;
                return;
            }
        }
        else
        {
            vy++;
        }

        // over a gap there is no ground to bounce on
        if (rangedAttack >= 1 && --rangedAttack == 0 || y > TileMap.pixelHeight + 200)
            deathDone = true;
    }
}
