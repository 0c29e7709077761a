/*
 * Moves the companions of a character and runs the flying mount as a small state machine.
 * checkMountSummon measures the flight and calls summonMount, which places the mount beyond the
 * camera's edge. updateMount then brings it to the rider, keeps it under him, and sends it off
 * when he nears the ground. The flags mountArriving, mountOld and mountLeaving hold the state, and
 * once all are cleared a new summons is possible.
 */
namespace Quorvane.World;

// What accompanies a character: the follower, the pet, the escort and the flying mount.
public partial class Char
{
    const int MountSpeed = 30, MountLeaveSpeed = 20;

    public CharFollower? follower;
    public Monster? pet;
    public int petDelay;
    /// <summary>Which side of the own character the escort walks to.</summary>
    public bool escortSide;

    public short mountId;
    public bool hasMount;
    public bool mountVariant, mountDragon, mountMonster;
    public int mountFrameIndex, mountTick, mountTransform, mountType, mountOwnerId;
    public int mountX, mountY, mountDx, mountDy;
    /// <summary>Where the character left the ground, and how far it has flown since.</summary>
    public int liftOffX, flightDistance;
    public int mountSpeed;
    /// <summary>A mount flies in, carries the character, flies away: one of the three, or no mount.</summary>
    public bool mountArriving, mountOld, mountLeaving;
    public int monsterMountIndex, monsterMountFrame;

    void updateFollower()
    {
        if (follower == null)
            return;
        if (everyTick(3))
        {
            // The inner Max keeps the upper bound from falling below 100, since Math.Clamp throws
            // when the bounds are reversed: a map 150 wide would give 50.
            follower.targetX = Math.Clamp(cx - 50 * myCharacter().dir, 100, Math.Max(100, TileMap.pixelWidth - 100));
            follower.targetY = cy - 60;
            follower.facing = cx < follower.x ? -1 : 1;
        }
        follower.update();
    }

    /// <summary>The pet hovers behind the shoulder.</summary>
    public void updatePet()
    {
        if (pet == null)
            return;
        // A delay of 3 skips two calls; the third brings it to 0 and moves the pet again.
        if (petDelay != 0 && --petDelay != 0)
            return;
        pet.xFirst = cx - 30 * dir;
        pet.yFirst = cy - 60;
        // A quarter of the rest at each call. Whole-number division makes that 0 below 4 pixels,
        // so the pet may rest up to 3 short.
        pet.x += (pet.xFirst - pet.x) / 4;
        pet.y += (pet.yFirst - pet.y) / 4;
        pet.dir = dir;
    }

    /// <summary>On map 50 the first character of the map walks around the player.</summary>
    void leadEscort()
    {
        if (GameScreen.charsOnMap.elementAt(0) is not { } escort)
            return;
        int x = cx + (escort.escortSide ? 45 : -45);
        // Within 10 pixels of its spot the escort changes sides, and a later call sends it to the
        // other one. While it runs, no new order is given.
        if (Math.Abs(escort.cx - x) <= 10)
            escort.escortSide = !escort.escortSide;
        else if (escort.statusMe != StateRun)
            escort.moveTo(x, cy, 0);
        escort.lastUpdateTime = SystemUtil.currentTimeMillis();
        if (everyTick(100))
            escort.addInfo("Cắc cùm cum");
    }

    // --- flying mount ---

    /// <summary>Reads the worn mount; false when none is worn.</summary>
    public bool refreshMount()
    {
        // The first worn mount counts. When none is found, the mount fields keep their values and
        // only the result tells.
        for (int i = 0; i < bodyItems.Length; i++)
        {
            if (bodyItems[i]?.template is { isMount: true } template)
            {
                setMount(template.part >= 0 ? template.part + mountNewBase : template.id);
                return true;
            }
        }
        return false;
    }

    /// <summary>Named mounts have ids from mountNewBase on, older ones that of their item; below 0 is none.</summary>
    public void setMount(int id)
    {
        hasMount = id >= 0;
        mountVariant = id is 349 or 350 or 351;
        mountDragon = id == 396;
        mountMonster = id == 532;
        mountId = id >= mountNewBase ? (short)id : (short)-1;
    }

    /// <summary>A long flight calls the mount.</summary>
    public void checkMountSummon()
    {
        // The own character's mount is read from his items at each call, so hasMount follows a
        // change of equipment; for others it stays as setMount left it.
        if (isMe)
            hasMount = refreshMount() && !TileMap.inMapSetE();
        if (!hasMount)
            return;
        int above = groundY - cy;
        // Near the ground the starting point moves along with him, so only the way flown above 20
        // pixels counts.
        if (above <= 20)
            liftOffX = cx;
        // Measured anew up to 99, then kept, even if he turns back, until rideMount sets it to 0.
        // At 60 no mount comes; at 75 it may.
        if (flightDistance <= 99)
        {
            flightDistance = Math.Abs(liftOffX - cx);
            if (flightDistance < 70)
                return;
        }
        if (above > 30 && !mountArriving && !mountLeaving)
        {
            summonMount(charId, dir, race);
            mountArriving = true;
        }
    }

    /// <summary>
    /// Leaves mountArriving to the caller; without that flag updateMount would park the mount
    /// instead of bringing it.
    /// </summary>
    public void summonMount(int ownerId, int dir, int type)
    {
        mountOwnerId = ownerId;
        mountType = type;
        mountSpeed = MountSpeed;
        if (dir == 1)
        {
            mountTransform = DrawContext.TRANS_MIRROR;
            mountX = GameScreen.camX - 100;
            mountDx = -33;
        }
        else
        {
            mountTransform = DrawContext.TRANS_NONE;
            mountX = GameScreen.camX + GameScreen.screenW + 50;
            mountDx = -19;
        }
        mountDy = -17;
        mountFrameIndex = mountTick = 0;
        mountY = cy;
        mountOld = mountLeaving = false;
    }

    public void updateMount()
    {
        mountFrameIndex = (mountFrameIndex + 1) % mountFrames.Length;
        mountTick = (mountTick + 1) % 1001;
        // Tested first because mountArriving stays true during the ride, where it also keeps
        // checkMountSummon from calling a second mount.
        if (mountOld)
            rideMount();
        else if (mountArriving)
            bringMount();
        else
            sendMountAway();
    }

    void bringMount()
    {
        mountY = cy;
        int rest = cx - mountX;
        // From 70 pixels away at speed 30 the rest shrinks to 40, then 10, and the third call sets
        // the mount on the rider.
        if (Math.Abs(rest) > mountSpeed)
        {
            mountX += mountSpeed * Math.Sign(rest);
            return;
        }
        mountX = cx;
        mountOld = true;
        mountLeaving = false;
    }

    void sendMountAway()
    {
        int left = GameScreen.camX - 100;
        if (!mountLeaving)
        {
            // With no mount in use it waits beyond the upper left corner of the view.
            mountX = left;
            mountY = GameScreen.camY - 100;
            return;
        }
        // It leaves the way it faces, and the flags are cleared only once it is out of view.
        mountX += mountTransform == DrawContext.TRANS_MIRROR ? MountLeaveSpeed : -MountLeaveSpeed;
        if (mountX > GameScreen.camX + GameScreen.screenW + 50 || mountX <= left)
            mountArriving = mountOld = mountLeaving = false;
    }

    void rideMount()
    {
        // Landing starts the departure, and the zeroed distance demands another long flight before
        // the next summons. The limit lies below the 30 pixels needed to call a mount, so one just
        // called is not dismissed at the same height.
        if (groundY - cy < 24 && !mountLeaving)
        {
            mountArriving = mountOld = false;
            mountLeaving = true;
            flightDistance = 0;
        }
        frame = animTicks % 15 > 4 ? 1 : 0;
        updateIdleEffects();
        if (dir == 1)
        {
            mountTransform = DrawContext.TRANS_MIRROR;
            mountDx = mountDragon ? -38 : -31;
        }
        else
        {
            mountTransform = DrawContext.TRANS_NONE;
            mountDx = -19;
        }
        mountDy = getSkillFrames() != null ? -15 : -17;
        mountX = cx;
        mountY = cy;
    }
}
