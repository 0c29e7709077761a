namespace Quorvane.World;

// The order of a character's step. A mode that holds the character ends it early.
public partial class Char
{
    public virtual void update()
    {
        if (drawAtFixed)
        {
            stayAtFixedPoint();
            return;
        }
        fixedTicks = 0;
        if (hiddenByEffect || cameraOnly)
            return;
        updateFollower();
        dieIfKilled();
        updateShownHp();
        updateCountdown();
        if (hideArrow)
        {
            updateScript();
            if (infoLoaded)
                findGround();
            return;
        }
        updateStatusEffects();
        if (charFocus is { cy: < 0 })
            charFocus = null;
        if (offScreenFlag)
        {
            finishTeleport();
            return;
        }
        playSkillSwing();
        // the dead fall, whatever held the living
        if (!isDying() && (isFrozenByServer || updateHoldingMode()))
            return;
        if (isMe && GameCanvas.isTouch)
            updateInspectButton();
        if (infoLoaded)
            findGround();
        if (isTravelling)
            return;
        chatBubble?.update();
        if (trailTicks > 0)
            trailTicks--;
        updateSkillInPlay();
        if (!isDying() && isHeld())
            return;
        updateBuffs();
        if (isMainChar)
            leadCamera();
        if (isMe)
        {
            if (!steerOwn())
                return;
        }
        else
        {
            updateLabelVisibility();
            steerOther();
        }
        stepState();
        updateAfterMove();
    }

    /// <summary>Before all that may hold a character: the server's death finds also who sleeps or is stunned.</summary>
    void dieIfKilled()
    {
        if (isKilled)
        {
            startDeathFlight(pendingDeathX, pendingDeathY);
            setPendingDeathPoint(0, 0);
        }
        else if (!isMe && hp < 1 && isMortal() && !isDying())
        {
            startDeathFlight((short)cx, (short)cy);
        }
    }

    const int BossClan = -100;

    /// <summary>Dies when its HP are gone; others die when the server says so.</summary>
    protected virtual bool isMortal() => clanId != BossClan;

    public bool isDying() => statusMe is StateDying or StateDead;

    /// <summary>Sleep, the special pose and the phases of a charged skill: only one of them runs.</summary>
    bool updateHoldingMode()
    {
        if (blinkNow)
            sleep();
        else if (noBlink)
            holdSpecialPose();
        else if (isChargingSkill)
            chargeOnTheGround();
        else if (isRising)
            chargeInTheAir();
        else
            return false;
        return true;
    }

    void updateSkillInPlay()
    {
        updateSkillAnimation();
        updatePet();
        projectile?.update();
        homingProjectile?.update();
        updateEffectSlots();
    }

    /// <summary>Held in place by what others did to it.</summary>
    bool isHeld()
    {
        if (heldBy is { } holder && (holder.isDying() || holder.leavingByShip || !holder.isOnMap()))
            heldBy = null; // nobody is left who would let go
        if (isPetrified != 0)
        {
            if (GameCanvas.gameTick % 5 == 0)
                AnimEffectLayers.add(new AnimEffect(32, cx, cy + 24, 3, 5, 1));
            return true;
        }
        if (isStunned || isTrapped)
            return true;
        if (showLink)
            holdLink();
        return showLink;
    }

    void updateAfterMove()
    {
        if (attackPoseTicks > 0)
        {
            frame = 23;
            attackPoseTicks--;
        }
        updateJumpRecord();
        if (statusMe != StateFly)
            bobOffset = 0;
        if (isCharging)
            recover();
        if (isLeavingUp && !isDying())
            leaveUpward();
        updateMount();
        updateCharEffects();
        updateRedEye();
        updateHeadAnimation();
    }
}
