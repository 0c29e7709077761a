namespace Quorvane.World;

/// <summary>What the accept and refuse buttons of an invitation send back.</summary>
public sealed class IntPair
{
    public int clanId;
    public int otherId;
}
