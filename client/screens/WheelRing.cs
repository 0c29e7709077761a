namespace Quorvane.Screens;

/// <summary>The way of the balls round the wheel, computed once for each spin: from the right over the top, two degrees a point.</summary>
public sealed class WheelRing
{
    const int PointCount = 175, DegreesPerPoint = 2, PointsPerStep = 2;

    readonly (int x, int y)[] points = new (int, int)[PointCount];

    public WheelRing(int centreX, int centreY, int radius)
    {
        for (int i = 0; i < PointCount; i++)
            points[i] = (centreX + radius * GameUtil.cos(i * DegreesPerPoint) / 1024, centreY - radius * GameUtil.sin(i * DegreesPerPoint) / 1024);
    }

    public int next(int index) => index + PointsPerStep >= PointCount ? 0 : index + PointsPerStep;

    public (int x, int y) at(int index) => points[index];
}
