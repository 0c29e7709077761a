namespace Quorvane.World;

// Short-lived modes: hit flash, sleep, special pose, recovery, idle effects, red eye.
public partial class Char
{
    public bool hitFlash;
    public int hitFlashTicks;
    /// <summary>Ticks left in the pose after a hit.</summary>
    public sbyte attackPoseTicks;
    /// <summary>Asleep: eyes closed.</summary>
    public bool blinkNow;
    public int sleepSeconds;
    public long sleepTickTime;
    /// <summary>In the special pose, eyes open.</summary>
    public bool noBlink;
    public int modeTicks;
    /// <summary>Recovering HP and MP.</summary>
    public bool isCharging;
    public long modeStartTime, modeNow;
    public int idleTicks;
    public bool labelVisible = true;
    public CommandButton? inspectButton;

    public void showHit() { }
    public void addInfo(string text) { }
    public void updateIdleEffects() { }
    public void updateLabelVisibility() { }
    public void updateRedEye() { }
    public void updateHeadAnimation() { }
    public void updateCharEffects() { }
}
