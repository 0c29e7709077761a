namespace Quorvane.World;

// What the server orders a character to do or to suffer.
public partial class Char
{
    public bool dieOnNextHit;
    /// <summary>-100 hides the damage numbers that nobody forces.</summary>
    public int hitTextMode;
    public bool lastHitForced, lastHitAltColour;

    public bool showLink;
    public Char? linkChar;
    public Monster? linkMonster;
    /// <summary>Not 0: held in place by a skill.</summary>
    public int isPetrified;
    public bool headEffectOn;
    public bool burstPending;
    public bool isStunned;
    public bool isTrapped;
    public bool isFrozenByServer;
    public bool isOccupied;
    public bool showBomb;

    /// <summary>A teleport is pending.</summary>
    public bool offScreenFlag;
    public int teleportWait;
    public short teleportX, teleportY;
    public sbyte teleportKind;
    /// <summary>A jump in progress: ticks, x, y.</summary>
    public short[]? hideFlags;

    public short arrowTargetX, arrowTargetY;

    public void takeDamage(int damage, int mpLoss, bool altColour, bool forceText) { }
    public void returnTo(int x, int y) { }
    public void revive() { }
    public void setPendingDeathPoint(int x, int y) { }
    public void setTrail(int x, int y, int ticks) { }
    public void startTeleport(int x, int y, int kind) { }
    public void linkToChar(Char other) { }
    public void linkToMonster(Monster mob) { }
    public void clearLink() { }
    public void endLinks() { }
    public void endHeadEffect() { }
    public void endBurst() { }
    public void endStun() { }
    public void endTrap() { }
}
