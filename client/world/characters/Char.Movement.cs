namespace Quorvane.World;

// Where a character is and where it goes: walk targets, queued positions, map exits.
public partial class Char
{
    /// <summary>Foot point in map pixels.</summary>
    public int cx = 24, cy = 24;
    public int vx, vy;
    /// <summary>1 right, -1 left.</summary>
    public int dir = 1;
    public int statusMe = StateFollow;
    /// <summary>Body frame shown, 0 to 32.</summary>
    public int frame;
    public int animTicks;
    /// <summary>End point of the dying and return flights; counters in the states that don't fly to a point.</summary>
    public int targetX, targetY;
    public int runSpeed = 4;
    /// <summary>Extra run speed from the keys, until the run or fly counter wraps.</summary>
    public int speedBonus;
    public int bodyHalfWidth = 11, wallProbeHeight = 16;
    public int flyStartY;
    public int hoverTicks;
    public int autoJumpStep;
    public bool bobUp;
    public int bobTicks, bobOffset;
    /// <summary>Ground below the feet.</summary>
    public int groundX, groundY;

    public readonly ObjectList<MovePoint> movePoints = new();
    public MovePoint? currentMovePoint;
    /// <summary>Performed when the walk target is reached.</summary>
    public CommandButton? exitButton;
    public int stateBeforeMove;

    /// <summary>Position last sent to the server.</summary>
    public int xSent, ySent;
    public bool lockMove;
    /// <summary>No position reports, as during a dash.</summary>
    public bool moveBlocked;
    public bool canFly = true;
    /// <summary>Aboard an airship.</summary>
    public bool isTravelling;
    /// <summary>A ship takes the character off the map.</summary>
    public bool leavingByShip;
    public bool isLeavingUp;

    public int trailX, trailY, trailTicks;
    public short pendingDeathX, pendingDeathY;

    public void moveTo(int x, int y, int type) { }
    public void startDeathFlight(short x, short y) { }
    public void findGround() { }
    public void setGroundToFeet() { }
    public bool isAtMapExit() => default;
    public Waypoint? enterExitUnder() => null;
    public Waypoint? offlineExitUnder() => null;
    public void startFly() { }
    public void hoverIfNoGround() { }
    public void markGrass() { }
    public float runSoundVolume() => default;
    /// <summary>Takes the command that waited for the arrival and performs it.</summary>
    public void dropExitButton() { }
}
