namespace Quorvane.World;

/// <summary>The ship that brings a character down onto the map or carries one away.</summary>
public sealed class FlyingShip
{
    public static ObjectList<FlyingShip> ships = new("ships");

    public int x;
    public int y;
    public int groundY;
    public int partId;

    /// <summary>1 brings the character, 0 takes it away.</summary>
    public int arriving;
    public bool isMe;

    /// <summary>The carried character, when it isn't the player's own.</summary>
    public int charId;
    public int dir;

    /// <summary>0 to 2 small ships, 3 and above the large one.</summary>
    public int kind;
    public bool moving;

    public FlyingShip(int x, int y, int partId, int dir, int arriving, bool isMe, int kind) { }

    public static void add(FlyingShip ship) { }
    public void update() { }
    public void paintHole(DrawContext g) { }
    public void paint(DrawContext g) { }
    public static void reset() { }
}
