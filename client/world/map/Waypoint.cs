namespace Quorvane.World;

/// <summary>An exit of the current map, with a name label above it.</summary>
public sealed class Waypoint : IActionListener
{
    public short minX;
    public short minY;
    public short maxX;
    public short maxY;
    public bool canEnter;

    /// <summary>Chooses the enter request.</summary>
    public bool enterAlt;

    /// <summary>Null when the exit is closed to this character.</summary>
    public PopupPainter? label;

    public Waypoint(short minX, short minY, short maxX, short maxY, bool canEnter, bool enterAlt, string name) { }

    public void perform(int actionId, object? parameter) { }
}
