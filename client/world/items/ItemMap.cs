namespace Quorvane.World;

/// <summary>An item lying on the map: it hops out of a monster, and flies to whoever picks it up.</summary>
public sealed class ItemMap : IMapObject
{
    public static Image? flareImage => null;
    public static Image? auraImage1 => null;
    public static Image? auraImage2 => null;
    public static Image? auraImage3 => null;

    public int x, y, targetX, targetY, vx, vy;
    /// <summary>Owner as the server names it; 0 for nobody.</summary>
    public int playerId;
    public int itemMapId;
    public ItemTemplate template = null!;
    /// <summary>Below 1: hopping, and how far up it is drawn; 1: lying; 2: flying to a picker.</summary>
    public sbyte status;
    public int radius, centerX, centerY, angle, angleStep, pointCount;
    public int[]? pointDx, pointDy, pointX, pointY;
    public int markerIndex, pickAttempts, auraTick;

    /// <summary>Hops where it was dropped, then falls to its landing point.</summary>
    public static ItemMap dropped(int itemMapId, short templateId, int startX, int startY, int landingX, int landingY) => new();

    /// <summary>Already lying there; the radius is that of the circle around an item of type 22.</summary>
    public static ItemMap placed(int playerId, int itemMapId, short templateId, int x, int y, int radius) => new();

    public static void reset() { }
    public void flyTo(int x, int y) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void paintCircleMarker(DrawContext g) { }

    public int getX() => x;
    public int getY() => y;
    public int getW() => 20;
    public int getH() => 20;
    public void stopMoving() { }
    public bool isGone() => false;
}
