namespace Quorvane.World;

/// <summary>A skill option: its number and its name.</summary>
public sealed record IdNameEntry(int id, string name);
