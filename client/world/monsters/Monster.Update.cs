/*
 * Advances a plain monster by one step. Unless it is held, update first handles what lies outside
 * the states, such as stored frames, hold effects and an interrupted blow; if the monster is
 * ready, updateStatus then runs the method for its status, and findGround places the shadow last,
 * at the position reached. The states share vx, vy and frameIndex: vy counts updates while
 * standing or resting but is a speed while falling, so a change of status must leave it fit for
 * the next state.
 */
namespace Quorvane.World;

// one step of a plain monster
public partial class Monster
{
    const int stunEffect = 113, trapAnimation = 41;
    /// <summary>What monsters throw at a character that gathers power in the air.</summary>
    const int chargingShotKind = 25;
    const int risingPose = 32;

    /// <summary>
    /// Covers just the holds that pause a state as a whole; rooted and frozen are tested where the
    /// monster would move, in updateWalk and goHome.
    /// </summary>
    bool canAct => holdEffectId == 0 && !isStunned && !isTrapped;

    public virtual void update()
    {
        GameEvents.monsterStep.tell(this);
        if (isHeld)
            return;

        takeStoredFrames();
        if (status != STATUS_GONE)
            showHolds();
        // The period depends on the id, which spreads the shots out: id 3 tries every 21 ticks.
        if (!GameCanvas.lowGraphic && status >= STATUS_STAND && GameCanvas.gameTick % (mobId * 2 + 15) == 0)
            shootAtRisingChars();
        // a blow at a character lands even when its monster has vanished
        if (hitPending && status != STATUS_ATTACK && (isReady() || targetChar != null))
            landInterruptedHit();
        if (!isReady())
            return;
        if (eliteLevel > 0)
            updateEliteAura();
        updateStatus();
        if (shadowOn)
            findGround();
    }

    void updateStatus()
    {
        // Dying, falling and hurt go on under a hold; a monster that is gone has no case here.
        switch (status)
        {
            case STATUS_DYING:
                updateDying();
                break;
            case STATUS_STAND when canAct:
                updateStand();
                break;
            case STATUS_ATTACK when canAct:
                updateAttack();
                break;
            case STATUS_REST when canAct:
                updateRest();
                break;
            case STATUS_WALK when canAct:
                updateWalk();
                break;
            case STATUS_FALL:
                updateFall();
                break;
            case STATUS_HURT:
                updateHurt();
                break;
        }
    }

    void showHolds()
    {
        int tick = GameCanvas.gameTick;
        if (isStunned && tick % 5 == 0)
            EffectInstance.create(stunEffect, x, y, 1);
        if (isTrapped && tick % 10 == 0)
            AnimEffectLayers.add(new AnimEffect(trapAnimation, x, y, 3, 1, 1));
        if (holdEffectId != 0 && tick % 5 == 0)
            AnimEffectLayers.add(new AnimEffect(holdEffectId, x, y + 24, 3, 5, 1));
    }

    void shootAtRisingChars()
    {
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
            shootIfRising(GameScreen.charsOnMap.elementAt(i)!);
        shootIfRising(Char.myCharacter());
    }

    void shootIfRising(Char c)
    {
        if (c is not { isRising: true, frame: risingPose, race: Char.RaceEarth })
            return;
        var head = new Char { cx = c.cx, cy = c.cy - c.height };
        MonsterShot.create(x + dir * w, y, throwsBig, MonsterShot.hitOnly, MonsterShot.hitOnly, head, chargingShotKind);
    }

    bool throwsBig => isBig || eliteLevel > 0;

    /// <summary>
    /// stepStrike runs only in the attack state, so a blow cut off by a change of status lands
    /// here, as a direct hit even if it was to be a shot.
    /// </summary>
    void landInterruptedHit()
    {
        hitTarget();
        hitPending = false;
    }

    void updateEliteAura()
    {
        var (period, effect) = eliteEffect switch { 0 => (25, 114), 1 => (4, 132), _ => (7, 131) };
        if (GameCanvas.gameTick % period == 0)
            EffectInstance.create(effect, this, 1);
    }

    void updateStand()
    {
        hurtTimer = 0;
        advanceFrame(standFrames);
        vy++;
        // A walker with id 13 may leave once vy passes 13; fliers and hoppers have a limit of 0 to
        // 2.
        int limit = getTemplate()!.moveKind < MOVE_FLY ? mobId % 10 + 10 : mobId % 3;
        // A strike leaves its target set, so the monster goes on standing while that target is
        // near.
        if (vy > limit && !isTargetNear())
            status = STATUS_WALK;

        // whoever is far away would lead it farther from home at each rest
        if (GameCanvas.gameTick % (vy % 20 + 10) == 0 && isTargetNear())
        {
            if (targetChar != null)
                faceTo(targetChar.cx);
            else if (targetMob != null)
                faceTo(targetMob.x);
        }

        // Must come last: it overrides the STATUS_WALK set above until the timer has run out.
        if (standTimer > 0)
        {
            standTimer--;
            status = STATUS_STAND;
        }
    }

    /// <summary>Someone who has left the map keeps no monster waiting.</summary>
    bool isTargetNear() =>
        targetChar != null && Math.Abs(targetChar.cx - x) <= 80 && targetChar.isOnMap() ||
        targetMob != null && Math.Abs(targetMob.x - x) <= 80;

    void faceTo(int targetX) => dir = x < targetX ? 1 : -1;

    /// <summary>A hopper on the ground takes off again after a while.</summary>
    void updateRest()
    {
        hurtTimer = 0;
        if (++vy <= mobId % 5 + 40)
            return;
        // Lifts it off the height hopAbout snapped it to, where it could find the same ground
        // again.
        y -= 2;
        status = STATUS_WALK;
        vy = 0;
    }

    protected void updateFall()
    {
        hurtTimer = 0;
        // Starting with vy at 0, it has dropped 1, 3, 6, then 10 pixels; it stops at yFirst
        // without looking at the tiles.
        y += ++vy;
        if (y < yFirst)
            return;
        y = yFirst;
        status = STATUS_WALK;
        vy = 0;
    }
}
