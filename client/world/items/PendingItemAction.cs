namespace Quorvane.World;

/// <summary>What a question about an item will do with a yes.</summary>
public sealed record PendingItemAction(int type, int where, int index);
