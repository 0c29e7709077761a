namespace Quorvane.World;

/// <summary>A point that a character walks to.</summary>
public sealed class MovePoint
{
    public const int Stay = 1, Walk = 2, Up = 3, Down = 4;

    public int x, y, dir, kind;

    /// <summary>What the way there has gained so far: the smallest distances, and the greatest height.</summary>
    int nearestX = int.MaxValue, nearestY = int.MaxValue, highest = int.MaxValue;
    int stepsWithoutGain;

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

    /// <summary>Asked in each step of the way there; true when a whole second has gained nothing.</summary>
    public bool isOutOfReach(int fromX, int fromY)
    {
        int dx = Math.Abs(x - fromX), dy = Math.Abs(y - fromY);
        stepsWithoutGain = dx < nearestX || dy < nearestY || fromY < highest ? 0 : stepsWithoutGain + 1;
        (nearestX, nearestY, highest) = (Math.Min(dx, nearestX), Math.Min(dy, nearestY), Math.Min(fromY, highest));
        return stepsWithoutGain >= Main.StepsPerSecond;
    }
}
