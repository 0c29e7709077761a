namespace Quorvane.App;

/// <summary>The on-screen stick: a drag in the lower left becomes direction keys.</summary>
public class VirtualJoystick
{
    public int centerX, centerY, knobX, knobY;
    public int zoneLeft, zoneTop, zoneRight, zoneBottom;
    public bool isActive;
    public bool isLarge;

    public void update() { }
    public void paint(DrawContext g) { }
    public bool isInZone() => default;
    public bool isTracking() => default;
    public void releaseKeys() { }
    public bool isSteady(int limit) => default;
}
