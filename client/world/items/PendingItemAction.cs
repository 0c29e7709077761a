namespace Quorvane.World;

/// <summary>What a confirm dialog about an item asks for.</summary>
public sealed class PendingItemAction
{
    public int id, index, type;
}
