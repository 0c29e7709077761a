namespace Quorvane.World;

/// <summary>What the boss kinds share: they act only on the server's word, strike lists of targets and always show a wide HP bar.</summary>
public abstract class ServerDrivenMob : Monster
{
    public int targetX, targetY;
    /// <summary>Characters struck by the current attack; one that has left the map is null.</summary>
    public Char?[] targets = [];
    public int[] damages = [];
    public sbyte attackKind;

    /// <summary>Takes the boss off the map; it stays in the monster list and keeps its status.</summary>
    public void vanish() { }
}
