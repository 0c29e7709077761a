namespace Quorvane.World;

/// <summary>What a question about an item will do with a yes.</summary>
/// <param name="place">what it was about; null for what the client doesn't know</param>
public sealed record PendingItemAction(int type, int where, int index, ItemPlace? place);
