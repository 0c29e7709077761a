namespace Quorvane.World;

// What accompanies a character: the follower, the pet and the flying mount.
public partial class Char
{
    public CharFollower? follower;
    public Monster? pet;
    public int petDelay;

    public short mountId;
    public bool hasMount;
    public bool mountVariant, mountDragon, mountMonster;
    public int mountFrameIndex, mountTick, mountTransform, mountType, mountOwnerId;
    public int mountX, mountY, mountDx, mountDy;
    public int liftOffX, flightDistance;
    public int mountSpeed;
    public bool mountArriving, mountOld, mountLeaving;
    public int monsterMountIndex, monsterMountFrame;

    public void updatePet() { }
    public bool refreshMount() => default;
    public void checkMountSummon() { }
    public void summonMount(int ownerId, int dir, int type) { }
    public void updateMount() { }
}
