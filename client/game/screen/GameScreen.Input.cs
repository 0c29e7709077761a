namespace Quorvane.Game;

/// <summary>Keys and pointer.</summary>
public sealed partial class GameScreen
{
    /// <summary>0, or from 10 down to 1 while the attack repeats by itself.</summary>
    public int repeatAttackTicks;
    public long lastFirePressTime;
    public bool attackStartedThisFrame;

    public static long lastTapTime;
    public static bool dragging, dragMoved;
    public bool tapHitObject;
    public int tapCamX, tapCamY;
    public int dragStartX, dragStartY, dragLastX, dragLastY, dragTicks;

    public int walkTargetX, walkTargetY;
    public bool walkGroundFound, walkMarkerOn;
    public int walkMarkerFrame, walkMarkerY, walkMarkerTicks;

    // the server's character challenge; open while challengeMonster is set
    public Monster? challengeMonster;
    public string challengeChars = "", challengeTyped = "";
    public int[] challengeMarks = [];
    public static int challengeCellSize;

    public override void updateKey() { }
    public void walkToPoint(int x, int y) { }
    public void jumpWithSpeed(int vx) { }
}
