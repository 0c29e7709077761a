namespace Quorvane.World;

/// <summary>The icon that is drawn for characters with a given flag.</summary>
public sealed record FlagImageEntry(sbyte flag, int imageId);
