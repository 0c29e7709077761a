namespace Quorvane.Game;

/// <summary>A point of the trail that a dart leaves behind.</summary>
public sealed class EffectPoint(int x, int y)
{
    public int age;
    public int x = x, y = y;
}
