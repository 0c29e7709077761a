namespace Quorvane.World;

/// <summary>A point that a character walks to.</summary>
public sealed class MovePoint
{
    public const int Stay = 1, Walk = 2, Up = 3, Down = 4;

    public int x, y, dir, kind;

    public MovePoint(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public MovePoint(int x, int y, int kind, int dir) : this(x, y)
    {
        this.kind = kind;
        this.dir = dir;
    }
}
